using System.Linq;

namespace SharkTide.Driver;

/// <summary>All that a shark can wear, in as few outfits as can be: each has one thing for every place that still has some.</summary>
internal static class Outfits
{
    public static IEnumerable<string[]> Of(SharkType shark)
    {
        if (SharkStats.IsNoveltyShark(shark)) return [];
        var places = Deza._Instance._ShopManager.m_shopItems.Where(item => IsFor(item, shark))
            .GroupBy(ShopManager.GetAccessoryAttachType, static item => item.id).ToLookup(static place => IsBaby(place.Key), static place => place.ToArray());
        // Babies eat as well, so they come without anything that might keep the shark from it.
        return Combine([.. places[false]]).Concat(Combine([.. places[true]]));
    }

    private static bool IsFor(ShopManager.ShopItem item, SharkType shark) =>
        (item.IsEquipable || item.itemtype == ItemType.BabyShark) && !item.removeFromInventory && !item.dontUseWithSharks.Contains(shark)
            && (item.sharkExclusivityID == SharkType.none || item.sharkExclusivityID == shark);

    private static bool IsBaby(Accessory.AttachType place) => place is Accessory.AttachType.primaryBaby or Accessory.AttachType.secondaryBaby;

    private static IEnumerable<string[]> Combine(List<string[]> places)
    {
        for (var i = 0; i < places.Select(static place => place.Length).DefaultIfEmpty().Max(); i++)
        {
            yield return [.. places.Where(place => i < place.Length).Select(place => place[i])];
        }
    }
}
