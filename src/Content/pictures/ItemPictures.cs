/*
 * Finds the picture for a shop icon by its id, on request through the registered family. Make
 * tries the kinds in turn: babies, skins, the drawn things, then what is worn, and gifts for the
 * rest. The first match wins, so the order decides for an id that fits more than one. A skin is
 * shown on the shark that the shop settings name for it.
 */
using System.Linq;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.economy;
using SharkTide.Content.player.accessories;
using SharkTide.Content.player.babies;

namespace SharkTide.Content.pictures;

/// <summary>The pictures of the shop's items.</summary>
internal static partial class ItemPictures
{
    /// <summary>
    /// Constants, because the tables in the other files of this partial class use them: the order
    /// in which static fields of different files are set is not defined, but constants need no
    /// setting.
    /// </summary>
    private const string Paper = "M8 20L36 12L64 20L92 12V78L64 86L36 78L8 86Z", Folds = "M36 13V77M64 21V85",
        Sea = "M16 34L34 28V54L16 60ZM66 32L86 26V60L66 66Z";

    /// <summary>The shark for which each skin is made.</summary>
    private static readonly Lazy<Dictionary<string, SharkType>> wearers = new(static () => Settings_ShopItems.Load().mShopItems
        .Where(static item => item.itemtype == ItemType.Skin)
        .ToDictionary(static item => item.id, static item => item.sharkExclusivityID, StringComparer.OrdinalIgnoreCase));

    [Registers]
    private static void Register() => Sprites.RegisterFamily("Textures/ShopIcons/", Make);

    private static Sprite? Make(string id)
    {
        if (id.StartsWith("Baby ", StringComparison.OrdinalIgnoreCase)) return SharkPictures.Baby(id, BabyLooks.Of(id));
        // The shop settings are loaded at the first id that has skin colours, and kept. Two skins
        // whose ids differ only in case would make that load throw. An id with colours but no skin
        // in the shop goes on to the tables below.
        if (Accessories.SkinColours.TryGetValue(id, out var skin) && wearers.Value.TryGetValue(id, out var shark))
        {
            // Needs at least three colours for a skin, in the order back, belly, fins.
            var (back, belly, fins) = (Colour.Hex(skin[0]), Colour.Hex(skin[1]), Colour.Hex(skin[2]));
            var look = SkinLooks.Of(id, SharkLooks.Get(shark.ToString()), back, belly, fins);
            // One that the player dyes is white below its dye.
            if (look.Back == Colour.White) look = look with { Back = back, Spine = back * 0.6f, Belly = belly, FinTips = fins, Pattern = fins };
            return SharkPictures.Picture(id, shark, look);
        }
        if (things.TryGetValue(id, out var shapes)) return Drawn.Picture(id, shapes);
        return Wardrobe.Names.Contains(id, StringComparer.OrdinalIgnoreCase) ? WornPictures.Of(id) : GiftPictures.Of(id);
    }
}
