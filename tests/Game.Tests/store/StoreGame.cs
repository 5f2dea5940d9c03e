using System.Linq;
using SharkTide.Outside.partner;
using ZELK.IAP;

namespace SharkTide.GameTests;

/// <summary>A saved game without a menu, on a fresh profile, whose partner takes every payment without asking.</summary>
public abstract class StoreGame : FreshGame
{
    protected const string Prefix = "com.zelk.BrinefangOrigins.";

    protected StoreGame() => Open();

    protected static InAppPurchase Store => InAppPurchase.Instance;
    protected static SharkStats Purse => Deza._Instance._SharkStats;
    protected static InventoryManager Inventory => Deza._Instance._InventoryManager;
    protected static List<Ledger.Order> Orders => Parties.Get<Ledger>().Orders;
    protected static int OpenOrders => Orders.Count(order => order.State == Ledger.Stage.Paid);

    /// <summary>How the purchases have ended so far.</summary>
    protected List<IAPResult> Results { get; } = [];

    protected static ILocalStoreProduct Product(string name) => Store.getByAnalyticsName(name)!;

    private static void Open()
    {
        OutsideSettings.Set("partner.checkout", "pay");
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
        Frames(5);
    }

    protected void Begin(string name) => Store.MakePurchase(Product(name), ZELKAnalytics.EIAPOrigin.QZM, Results.Add);

    protected void Buy(string name)
    {
        Begin(name);
        Seconds(1.5f);
    }

    /// <summary>The names of what it has granted.</summary>
    protected static string Consolidate()
    {
        var names = "no answer";
        Store.ConsolidatePurchases((_, granted) => names = string.Join(" ", granted?.Select(product => product.AnalyticsName) ?? ["failed"]));
        Seconds(2);
        return names;
    }

    /// <summary>The game ends without a last save, starts again and asks for lost orders. True when it tells of one.</summary>
    protected static bool Restart()
    {
        EndGame();
        Open();
        IAPCNManager.Instance.SpreadsInquire();
        Frames(15);
        return PopupManager.Instance.GetCurrentPopup<Popup_Message>()?.Thing.FindBelow("Title")!.Get<Label>()!.Text
            == Localization.Get("QZM_REISSUE_TITLE");
    }
}
