namespace QZM;

/// <summary>
/// The main menu's button for the pack of the weekend, and afterwards for its bonus gems. All that it knows stands in the save,
/// under the weekend's Friday; the computer's own calendar counts.
/// </summary>
public sealed class QZMRandomPack : Component
{
    private const int DaysOfWeekend = 3;

    /// <summary>The weekend that the button stands for.</summary>
    public static QZMDateBlock? currentDateBlock;

    [Stored, Optional("without a countdown")] public DateTimeObserver? endDateObserver;
    [Stored, Optional("without these words")] public Label? xDiscount, packName;
    [Stored, Optional("without these pictures")] public Thing? packIcon, gemsIcon;

    /// <summary>The badge of gems that wait.</summary>
    [Stored] public Thing reminder = null!;

    [Stored] public RandomInt randomGems = new();
    [Stored] public RandomString randomPID = new();

    private bool isClaimGemsShow;
    private int gachaGems;
    private Thing? popup;

    public IReadOnlyList<int> allGemsItems => randomGems.allValues;

    protected override void FirstFrame() { if (endDateObserver.Alive()) endDateObserver.CooldownComplete += hideButton; }
    protected override void Removed() { if (endDateObserver.Alive()) endDateObserver.CooldownComplete -= hideButton; }

    // ---- what the button shows

    /// <summary>Its panel calls this in every frame: hidden, the button gets no frames of its own.</summary>
    public void checkRandomPack()
    {
        // An open window keeps its weekend, also past midnight and after the purchase.
        if (popup.Alive()) return;
        if ((currentDateBlock = checkClaimGems()) is { } bought) showButton(true, deadlineClaimGems(bought.startString()));
        else if ((currentDateBlock = checkPack()) is { } running) showButton(false, running.EndDateTime);
        else hideButton();
    }

    /// <summary>The smallest date for a weekend without a purchase.</summary>
    public DateTime deadlineClaimGems(string dateKey) =>
        PurchaseTime(dateKey) is var time && time != DateTime.MinValue ? time + QZMConfigValues.randomPackClaimGemsTimeSpan : time;

    private static DateTime PurchaseTime(string dateKey) =>
        QZMTool.getUserDataByKey(UserDataKey.randomPackPurchaseDateTime(dateKey), DateTime.MinValue);

    private static bool IsClaimed(string dateKey) => QZMTool.getUserDataByKey(UserDataKey.randomPackGemsClaimed(dateKey), false);

    /// <summary>The first weekend whose gems wait to be claimed.</summary>
    public QZMDateBlock? checkClaimGems()
    {
        if (QZMTool.getUserDataDictionaryByKey(UserDataKey.randomPackRoot) is not { } weekends) return null;
        foreach (var key in weekends.Keys)
        {
            if (!IsClaimed(key) && Clock.LocalNow < deadlineClaimGems(key) && QZMDate.TryParseExact(key, out var friday)) return Weekend(friday);
        }
        return null;
    }

    /// <summary>The running weekend, while it has a pack to offer. The pack is drawn once.</summary>
    public QZMDateBlock? checkPack()
    {
        var today = Clock.LocalNow.Date;
        var sinceFriday = (today.DayOfWeek - DayOfWeek.Friday + 7) % 7;
        if (sinceFriday >= DaysOfWeekend) return null;
        var weekend = Weekend(today.AddDays(-sinceFriday));
        var key = UserDataKey.randomPackPID(weekend.startString());
        if (QZMTool.getUserDataByKey(key, "") is not "" and var known) return isNeedPurchasePID(known) ? weekend : null;
        var drawn = randomPID.random("", candidate => isNeedPurchasePID(candidate.Value));
        if (drawn == "") return null;
        QZMTool.setUserDataByKey(key, drawn);
        Deza.SaveGame(false);
        return weekend;
    }

    private static QZMDateBlock Weekend(DateTime friday) => new(friday, friday.AddDays(DaysOfWeekend));

    public bool isNeedPurchasePID(string pid) => PackOf(pid) is { Goods.needPurchase: true };

    private static PackLocalStoreProduct? PackOf(string pid) =>
        pid == "" ? null : ZELK.IAP.InAppPurchase.Instance.GetByProductId(pid) as PackLocalStoreProduct;

    public void showButton(bool isGems, DateTime endDateTime)
    {
        (isClaimGemsShow, Thing.On, reminder.On) = (isGems, true, isGems);
        Write(xDiscount, Localization.Get(isGems ? "HP_BUTTON_RANDOM_D" : "HP_BUTTON_RANDOM_S"));
        Write(packName, Localization.Get(isGems ? "HP_BUTTON_RANDOM_GEMS" : "HP_BUTTON_RANDOM"));
        Show(gemsIcon, isGems);
        Show(packIcon, !isGems);
        if (endDateObserver.Alive() && endDateObserver.Model != endDateTime) endDateObserver.Model = endDateTime;
    }

    public void hideButton() => Thing.On = false;

    // ---- its window

    public void onClicked(QZMMenu menu)
    {
        if (menu.IsMenuTouchBlocked()) return;
        if (isClaimGemsShow) showClaimPopup();
        else showPurchasePopup();
    }

    public void showPurchasePopup()
    {
        QZMTracking.Instance.IAPPackClick($"{getCurrentPackProduct()?.AnalyticsName}_{gems()}", "MainMenu", "IAPShow");
        PopupManager.Instance.tryOpenIAP(() =>
        {
            // The store may just have handed out this very pack.
            checkRandomPack();
            if (isClaimGemsShow) showClaimPopup();
            else OpenPopup().showPackContent(this);
        });
    }

    public void showClaimPopup() => OpenPopup().showClaimGems(this);

    private QZMPopupRandomPack OpenPopup() =>
        (popup = BFOAPI.showOnPopup(PrefabPath.popupRandomPack, packName.OrNone()?.Text ?? "", null, true)).Get<QZMPopupRandomPack>()!;

    // ---- pack and gems of the current weekend

    public static PackLocalStoreProduct? getCurrentPackProduct() =>
        currentDateBlock is { } weekend ? PackOf(QZMTool.getUserDataByKey(UserDataKey.randomPackPID(weekend.startString()), "")) : null;

    /// <summary>0 until they are drawn.</summary>
    public static int gems() => currentDateBlock is { } weekend ? QZMTool.getUserDataByKey(UserDataKey.randomPackGems(weekend.startString()), 0) : 0;

    public int generateOneRandomGems() => gachaGems = randomGems.random(0);

    public void saveTheGachaGems()
    {
        if (currentDateBlock is not { } weekend) return;
        QZMTool.setUserDataByKey(UserDataKey.randomPackGems(weekend.startString()), gachaGems);
        Deza.SaveGame(false);
    }

    /// <summary>The time of the purchase has normally been saved with the goods.</summary>
    public static void randomPackPurchased()
    {
        if (currentDateBlock?.startString() is not { } key) return;
        if (PurchaseTime(key) == DateTime.MinValue) QZMTool.setUserDataByKey(UserDataKey.randomPackPurchaseDateTime(key), Clock.LocalNow);
        QZMTracking.Instance.purchasedRandomPack(getCurrentPackProduct()?.AnalyticsName ?? "", gems());
    }

    public void claimGems()
    {
        if (currentDateBlock?.startString() is not { } key || IsClaimed(key)) return;
        Currency.addGems(gems(), ZELKAnalytics.CURRENCY_SOURCES.Reward, SharkStats.EAddCurrencyMode.Animated);
        QZMTool.setUserDataByKey(UserDataKey.randomPackGemsClaimed(key), true);
        Deza.SaveGame(false);
    }
}
