/*
 * Turns the records of a data file into one accessory template each, with its effects, trail,
 * model, gear and skin. Register ties each path to a call of Build and notes skin colours at once,
 * so SkinColours is filled before any accessory is built. Build then sends babies to Babies and
 * the rest to Wardrobe, adds a skin where the record has colours, and swaps materials last, when
 * the models exist.
 */
using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.effects;
using SharkTide.Content.player.accessories;
using SharkTide.Content.player.babies;

namespace SharkTide.Content.economy;

/// <summary>One template for each item that a shark can wear or take along, from the data's list of them.</summary>
internal static class Accessories
{
    /// <summary>
    /// The initial values stand for whatever a record leaves unset, which is why Build can test
    /// lengths without looking for null.
    /// </summary>
    private sealed class Entry
    {
        public string id = "";
        public Accessory.AttachType m_attachType = Accessory.AttachType.hat;
        public Accessory.GameplayEffects m_gameplayEffects = new();

        /// <summary>Back, belly, fins.</summary>
        public string[] skin = [];

        /// <summary>What it leaves behind the shark.</summary>
        public string trail = "";

        public Gear gear = Gear.none;

        /// <summary>What a baby shark eats even where its shark cannot.</summary>
        public TypeAttributes.TypeID[] eats = [];
    }

    private const string Prefix = "Prefabs/Accessories/PF_";

    /// <summary>
    /// Filtered anew at each enumeration and not stored.
    /// </summary>
    public static IEnumerable<string> Paths => Templates.Paths.Where(static path => path.StartsWith(Prefix, StringComparison.Ordinal));

    /// <summary>Back, belly and fins of each skin, as six digits.</summary>
    [Cache] public static readonly Dictionary<string, string[]> SkinColours = new(StringComparer.OrdinalIgnoreCase);

    [Registers]
    private static void Register()
    {
        foreach (var entry in DataFile.Records<Entry>("economy/accessories.json"))
        {
            // Spaces are dropped from the path only: "Flak Jacket" is registered as PF_FlakJacket,
            // while SkinColours and the comparisons in Build keep the id as written. Two ids that
            // differ just by spaces would share a path.
            Templates.Register(Prefix + entry.id.Replace(" ", ""), root => Build(root, entry));
            if (entry.skin.Length > 0) SkinColours[entry.id] = entry.skin;
        }
    }

    private static void Build(Thing root, Entry entry)
    {
        var accessory = root.Add<Accessory>();
        accessory.m_attachType = entry.m_attachType;
        // A copy, because the trail is written into it below and the entry is kept for later
        // builds.
        accessory.m_gameplayEffects = entry.m_gameplayEffects.Copy();
        (accessory.m_isFlakJacket, accessory.m_isAntidoteSyringe) = (entry.id == "Flak Jacket", entry.id == "Antidote");
        accessory.m_gameplayEffects.m_TrailPrefab = PlayerEffects.Trail(entry.trail);
        if (entry.m_attachType is Accessory.AttachType.primaryBaby or Accessory.AttachType.secondaryBaby)
            Babies.Build(accessory, entry.id, entry.gear, entry.eats);
        else if (Wardrobe.Dress(root, entry.id)) Wardrobe.Equip(accessory, entry.gear);
        if (entry.skin.Length > 0) BuildSkin(root, accessory, entry);
        // Must stay last, so that it also reaches views added by the steps above, inactive ones
        // included.
        foreach (var view in root.GetAllBelow<View>(withInactive: true)) if (view.Material == Bodies.Skin) view.Material = Bodies.Worn;
    }

    private static void BuildSkin(Thing root, Accessory accessory, Entry entry)
    {
        // Needs three colours in this order; Build calls it only when the list is not empty.
        var (back, belly, fins) = (entry.skin[0], entry.skin[1], entry.skin[2]);
        accessory.m_skinMaterial = Bodies.HeroSkin.OwnCopy();
        // Runs later, when a shark is given, with the colours and id held from this entry.
        accessory.m_fitSkin = shark => Bodies.Dress(shark, entry.id, Colour.Hex(back), Colour.Hex(belly), Colour.Hex(fins));
        if (entry.id == "Sharkinator") player.powers.SkinPowers.AddFlashingEye(root);
        if (entry.gear == Gear.cape) Wardrobe.AddCape(root);
        accessory.m_skinColor = Colour.Hex(back);
        // The assignment is also the test: the flag is stored either way, and only ids containing
        // "Painter" go on to the colour mask, where red, green and blue stand for back, belly and
        // fins.
        if (!(accessory.m_editableSkinColor = entry.id.Contains("Painter"))) return;
        accessory.m_skinMaterial.Keyword("COLOUR_MASK")
            .Set("_ColorR", Colour.Hex(back)).Set("_ColorG", Colour.Hex(belly)).Set("_ColorB", Colour.Hex(fins));
    }
}
