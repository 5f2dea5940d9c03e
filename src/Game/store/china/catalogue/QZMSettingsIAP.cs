/*
 * Loads the product lists of the edition from data files and can check them for mistakes. Each
 * list is read once, when the object is made, so a change to a file shows only in a new object.
 * Read drops records that cannot be used and logs that, while Faults changes nothing and returns
 * its findings as lines of text. FaultsOf and Twice supply the parts of that report.
 */
using System.Linq;
using ZELK.IAP;

namespace QZM;

/// <summary>The edition's catalogue, as the files of "data/store" list it.</summary>
public sealed class QZMSettingsIAP
{
    private readonly CoinsLocalStoreProduct[] coins = Read<CoinsLocalStoreProduct>("coins");
    private readonly GemsLocalStoreProduct[] gems = Read<GemsLocalStoreProduct>("gems");
    /// <summary>
    /// Goes past Read, so the test for an identifier is not applied to these, and Faults does not
    /// look at them either.
    /// </summary>
    private readonly TierPackLocalStoreProduct[] tierPacks = [.. DataFile.Records<TierPackLocalStoreProduct>("store/tier-packs.json")];
    private readonly OneKeyFullLocalStoreProduct[] oneKeyFulls = Read<OneKeyFullLocalStoreProduct>("full-upgrades");
    private readonly BackLocalStoreProduct[] packsBack = Read<BackLocalStoreProduct>("pay-back-packs");
    private readonly PackLocalStoreProduct[] packs = Read<PackLocalStoreProduct>("packs"),
        packsRedeemOnly = Read<PackLocalStoreProduct>("gift-packs"), packsLegacy = Read<PackLocalStoreProduct>("legacy-packs");

    public CoinsLocalStoreProduct[] Coins => coins;
    public GemsLocalStoreProduct[] Gems => gems;
    public TierPackLocalStoreProduct[] TierPacks => tierPacks;
    public OneKeyFullLocalStoreProduct[] OneKeyFulls => oneKeyFulls;
    public BackLocalStoreProduct[] PacksBack => packsBack;
    public PackLocalStoreProduct[] Packs => packs;

    /// <summary>Only gift codes bring these.</summary>
    public PackLocalStoreProduct[] PacksRedeemOnly => packsRedeemOnly;

    /// <summary>Sold no more; lost orders and gift codes still bring them.</summary>
    public PackLocalStoreProduct[] PacksLegacy => packsLegacy;

    private static T[] Read<T>(string name) where T : class, ILocalStoreProduct, new()
    {
        var products = DataFile.Records<T>($"store/{name}.json");
        // RemoveAll gives the number removed, so three bad records in one file make one log line,
        // and the good ones are still returned. The shark test matters only when T is
        // OneKeyFullLocalStoreProduct.
        if (products.RemoveAll(static product => product.ProductIdentifier == "" || product is OneKeyFullLocalStoreProduct { Shark: SharkType.none }) > 0)
        {
            ZELK.ZELKLogger.LogError($"data/store/{name}.json: a product without its identifier or its shark is left out");
        }
        return [.. products];
    }

    /// <summary>What is wrong with its products: the player would pay for something that the game cannot give or name.</summary>
    public IEnumerable<string> Faults()
    {
        // Coins and gems are not in this array; they join only the checks of texts and prop ids,
        // through records.
        LocalStoreProduct[] all = [.. packs, .. packsBack, .. oneKeyFulls, .. packsRedeemOnly, .. packsLegacy];
        Sandrel[] records = [.. coins.Select(static p => p.sandrel), .. gems.Select(static p => p.sandrel), .. all.Select(static p => p.sandrel)];
        var keys = records.SelectMany(static record => (string[])[record.PropName, record.PropDes])
            .Concat(all.SelectMany(static product => (string[])[product.packName, product.description]));
        // Distinct comes first, so a missing key that five products share is reported once.
        return keys.Distinct().Where(static key => !Localization.Has(key)).Select(static key => $"the text \"{key}\" is missing")
            .Concat(Twice(records.Select(static record => record.PropID).Where(static id => id != ""), "the prop id"))
            .Concat(Twice(all.Select(static product => product.ProductIdentifier), "the product"))
            .Concat(all.OfType<PackLocalStoreProduct>().SelectMany(FaultsOf));
    }

    /// <summary>
    /// Looks into one pack and puts its identifier before each fault. Repeated items or sharks
    /// matter because Goods.generateReconcilableIAP makes dictionaries keyed by them, and
    /// ToDictionary throws on a second equal key. The game's shark stats must be loaded before this
    /// runs.
    /// </summary>
    private static IEnumerable<string> FaultsOf(PackLocalStoreProduct pack) =>
        pack.Goods.ShopItems.Where(static item => item.Item == null).Select(static item => $"the shop has no item \"{item.ID}\"")
            .Concat(pack.Goods.Sharks.Where(static shark => Deza._Instance._SharkStats.GetStats(shark) == null).Select(static shark => $"{shark} is no shark"))
            .Concat(Twice(pack.Goods.ShopItems.Select(static item => item.ID), "the item"))
            .Concat(Twice(pack.Goods.Sharks.Select(static shark => shark.ToString()), "the shark"))
            .Select(fault => $"{pack.ProductIdentifier}: {fault}");

    /// <summary>
    /// Gives one line for each repeated name: "a", "b", "a" gives one line for "a", and a third "a"
    /// would not add another. Names that differ only in case count as different.
    /// </summary>
    private static IEnumerable<string> Twice(IEnumerable<string> names, string what) =>
        names.CountBy(static name => name).Where(static count => count.Value > 1).Select(count => $"{what} \"{count.Key}\" stands there twice");
}
