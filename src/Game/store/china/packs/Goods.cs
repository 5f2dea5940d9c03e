using System.Linq;
using ZELK.IAP;

namespace QZM;

/// <summary>The contents of a pack. No shark and no item stands in it twice.</summary>
public sealed class Goods
{
    public SharkType[] sharks = [];
    public ShopItemIAP[] shopItemIaps = [];
    public int gems, coins;

    public IReadOnlyList<SharkType> Sharks => sharks;
    public IReadOnlyList<ShopItemIAP> ShopItems => shopItemIaps;
    public int Gems => gems;
    public int Coins => coins;
    public Sfx SoundToPlayOnPurchase => sharks.Length > 0 ? Sfx.sfx_BuyShark : gems > 0 ? Sfx.sfx_BuyGems : Sfx.sfx_BuyCoins;

    /// <summary>The player has none of its sharks and none of its items.</summary>
    public bool needPurchase => !Array.Exists(sharks, IsOwned) && Array.TrueForAll(shopItemIaps, static item => item.needPurchase);

    /// <summary>It has sharks, and the player has them all.</summary>
    public bool AreSharksOwned => sharks.Length > 0 && Array.TrueForAll(sharks, IsOwned);

    /// <summary>Clothes in a pack belong to the shark that comes with them.</summary>
    private SharkType Wearer => sharks.Length > 0 ? sharks[0] : SharkType.none;

    private static bool IsOwned(SharkType shark) => !QZMTool.sharkStats(shark).progress.playLocked;
    private static string NameOf(SharkType shark) => QZMTool.sharkStats(shark).LocalisedName;

    public void addToInventory(ZELKAnalytics.CURRENCY_SOURCES source)
    {
        foreach (var shark in sharks) QZMTool.UnlockShark(shark, "IAP");
        foreach (var item in shopItemIaps) item.addToInventory(Wearer);
        if (gems > 0) Currency.addGems(gems, source, SharkStats.EAddCurrencyMode.Animated);
        if (coins > 0) Currency.addCoins(coins, source, SharkStats.EAddCurrencyMode.Animated);
    }

    /// <summary>The worth of the items that the player could not carry now.</summary>
    public void back(out int coinsBack, out int gemsBack)
    {
        coinsBack = gemsBack = 0;
        foreach (var item in shopItemIaps)
        {
            item.back(out var itemCoins, out var itemGems);
            (coinsBack, gemsBack) = (coinsBack + itemCoins, gemsBack + itemGems);
        }
    }

    public ReconcilableIAP generateReconcilableIAP(ReconcilableIAP.EType type, string transactionID) =>
        new(type, transactionID, coins, gems, SharkType.none, shopItemIaps.ToDictionary(static item => item.ID, static item => item.Amount),
            sharks.ToDictionary(static shark => shark.ToString(), static _ => 1), null);

    public string getTitle() => Listed([
        .. sharks.Select(NameOf), .. shopItemIaps.Select(static item => item.getTitle()),
        gems > 0 ? StoreWords.Amount(gems, isGems: true) : "", coins > 0 ? StoreWords.Amount(coins, isGems: false) : ""]);

    /// <summary>For the sheet of rewards.</summary>
    public IEnumerable<QZMTipItemView.TipItem> Rewards()
    {
        static string Sum(int amount, bool isGems) => Amounts.Before(StoreWords.CurrencyName(isGems)) + "x" + Amounts.Of(amount);
        foreach (var shark in sharks) yield return new() { sprite = Atlas.GetSharkMuseum(shark), info = NameOf(shark) };
        foreach (var item in shopItemIaps) yield return new() { sprite = Atlas.GetShopItem(item.ID), info = item.getTitle() };
        if (gems > 0) yield return new() { sprite = QZMSprite.Instance.gem(gems), info = Sum(gems, isGems: true) };
        if (coins > 0) yield return new() { sprite = QZMSprite.Instance.coin(coins), info = Sum(coins, isGems: false) };
    }

    /// <summary>Gives sharks and items again, but nothing that can be spent, and lists them.</summary>
    public string doRestore()
    {
        var unlocked = Array.FindAll(sharks, static shark => QZMTool.UnlockShark(shark, "IAPRestore"));
        foreach (var item in shopItemIaps) item.addToInventory(Wearer);
        return Listed([.. unlocked.Select(NameOf), .. shopItemIaps.Select(static item => item.getTitle())]);
    }

    /// <summary>What stands between a list so far and its next entry.</summary>
    public static string separator(string? str) => string.IsNullOrEmpty(str) ? "" : ", ";

    private static string Listed(string[] names) =>
        names.Where(static name => name != "").Aggregate("", static (list, name) => list + separator(list) + name);
}
