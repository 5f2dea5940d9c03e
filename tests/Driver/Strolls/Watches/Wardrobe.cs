/*
 * Tells what the sharks wear from three sides, so that they can be held against each other: the
 * live inventory (Worn, Owned), the data to be saved (Saved) and the bodies in the scene (Seen).
 * It keeps no state, so an answer holds only for the moment of the call. Worn and Saved give the
 * same pairs of shark and item, and Of picks one shark's items from either.
 */
using System.Linq;

namespace SharkTide.Driver;

/// <summary>Who wears what, and what of it can be seen.</summary>
public static class Wardrobe
{
    private static InventoryManager Bag => Deza._Instance._InventoryManager;

    public static HashSet<(SharkType Shark, string Item)> Worn()
    {
        HashSet<(SharkType, string)> worn = [];
        foreach (var item in Bag.TheInventory.GetAllItems())
        {
            // The place in isEquipped is the number of the shark, so an item that three sharks
            // wear gives three pairs.
            for (var shark = 0; shark < item.isEquipped.Length; shark++) if (item.isEquipped[shark]) worn.Add(((SharkType)shark, item.name));
        }
        return worn;
    }

    /// <summary>
    /// Sorted by ordinal value, since a set has no order to rely on when two lists are compared or
    /// printed.
    /// </summary>
    public static IEnumerable<string> Of(this IEnumerable<(SharkType Shark, string Item)> worn, SharkType shark) =>
        worn.Where(one => one.Shark == shark).Select(static one => one.Item).Order(StringComparer.Ordinal);

    public static HashSet<string> Owned() =>
        [.. Bag.TheInventory.GetAllItems().Where(static item => item is { quantity: > 0, IsLent: false }).Select(static item => item.name)];

    /// <summary>As the next start of the game will find it.</summary>
    public static (HashSet<(SharkType Shark, string Item)> Worn, Dictionary<string, string> Colours)? Saved()
    {
        var save = Deza._PersistenceManager.qzmPersistenceData;
        // Null says that the save holds no count of items at all, which differs from a count of
        // zero with its empty sets.
        if (save["NumInventoryItems"] is not { } count) return null;
        var (worn, colours) = (new HashSet<(SharkType, string)>(), new Dictionary<string, string>());
        for (var i = 0; i < Convert.ToInt32(count, System.Globalization.CultureInfo.InvariantCulture); i++)
        {
            var (key, name) = ($"Inventory[{i}].", (string)save[$"Inventory[{i}].Name"]!);
            for (var shark = 0; shark < SharkStats.numPlayerSharkTypes; shark++)
            {
                if (save[$"{key}IsEquipped[{shark}]"] is true) worn.Add(((SharkType)shark, name));
            }
            // Only an item with colours of its own in the shop gets an entry, so a missing key
            // means there is nothing to compare.
            if (ColoursOf(name) != "") colours[name] = $"{save[key + "skinColor1"]}{save[key + "skinColor2"]}{save[key + "skinColor3"]}";
        }
        return (worn, colours);
    }

    public static string ColoursOf(string item) => Deza._Instance._ShopManager.GetItemFromName(item) is { m_isEditableSkin: true } skin
        ? $"{skin.m_skinColor1}{skin.m_skinColor2}{skin.m_skinColor3}".ToUpperInvariant() : "";

    /// <summary>Items of the shop whose bodies are seen on these things or below them.</summary>
    public static HashSet<string> Seen(params IEnumerable<Thing> wearers)
    {
        // Body and item meet by name: a path "Hats/Crown" matches a body "Crown(Clone)", and a
        // path without a slash counts as a whole.
        var templates = wearers.SelectMany(static wearer => wearer.GetAllBelow<Accessory>()).Where(IsSeen)
            .Select(static body => Util.RemoveCloneSuffix(body.Thing.Name)).ToHashSet();
        return [.. Deza._Instance._ShopManager.m_shopItems.Where(item => item.PrefabResourcePath is { } path
            && templates.Contains(path[(path.LastIndexOf('/') + 1)..])).Select(static item => item.id)];
    }

    /// <summary>
    /// A skin has no views of its own to look for: it is seen when its material is on the body of
    /// its parent.
    /// </summary>
    private static bool IsSeen(Accessory body) => body.Thing.IsActive && (body.m_attachType == Accessory.AttachType.skin
        ? body.Thing.Parent?.GetBelow<SkinnedView>()?.Material?.Name == body.m_skinMaterial?.Name
        : body.Thing.GetAllBelow<View>().Exists(static view => view.Visible && view.Thing.IsActive));
}
