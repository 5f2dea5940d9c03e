/*
 * Runs the lobby from its loading to the start of a duel. After the first frame doStart goes
 * through the server tasks one by one, picks a shark that may duel and hands it to ShowSharks; any
 * failure on the way leads back to the main menu. From then on each finished scroll of the row
 * calls onSharkSelect, which makes the middle shark the game's current one and loads its wager for
 * Enter. Because the lobby changes the current shark, Duels.standIn remembers the player's own,
 * and leaving must go through backMenuMain, which restores it.
 */
using static QZM.PVPUIManager;
using static QZM.QZMPopupMessage;

namespace QZM;

/// <summary>The lobby of the duels: the sharks that may take part, and the two wagers of the one in the middle.</summary>
public sealed class Menu_PVP : Menu
{
    private const float TipHeight = -320;

    [Stored] public Label m_textRewardAmountCoins = null!, m_textPointCoins = null!, m_textCostAmountCoins = null!;
    [Stored] public Label m_textRewardAmountGems = null!, m_textPointGems = null!, m_textCostAmountGems = null!;

    /// <summary>On the panel with both wagers.</summary>
    [Stored] public Tween m_EnterGridAnimation = null!;

    /// <summary>Marks the records while a reward waits there.</summary>
    [Stored] public Thing m_tips = null!;

    [Stored] public Thing arrowLeft = null!, arrowRight = null!;

    /// <summary>
    /// The wager of the shark in the middle; null until the first selection, and Enter does nothing
    /// while it is null.
    /// </summary>
    private QZMPvpSharkConfig? m_pvpSharkConfig;
    private DiscoveringTip? discoveringTip;
    private PubTaskTip? m_PubTaskTip;
    private SharksCarouselManager row = null!;

    private static QZMPVPManager Duels => QZMPVPManager.Instance;
    private static SharkStats Sharks => Deza._Instance._SharkStats;

    protected override bool IsBusy => row.IsScrolling;

    /// <summary>
    /// IsOwnedDuellist comes first because it fails on missing stats, so the second lookup cannot
    /// be null.
    /// </summary>
    public static bool canSharkBeSelected(SharkType shark) => IsOwnedDuellist(shark) && !Sharks.GetStats(shark)!.IsEvolved;

    private static bool IsOwnedDuellist(SharkType shark) => shark != SharkType.reef && !SharkStats.IsNoveltyShark(shark)
        && Duels.GetSharkConfig(shark) != null && Sharks.GetStats(shark) is { progress.playLocked: false };

    protected override void Wake()
    {
        base.Wake();
        MountTips(m_EnterGridAnimation.Thing);
        row = SharksCarouselManager.Instance!;
        row.OnScrollFinished += onSharkSelect;
        row.OnHideMenuButtons += hiddenUI;
    }

    protected override void Frame()
    {
        base.Frame();
        var way = PagedWay;
        if (way == 0 || BFOAPI.isPopupShowing) return;
        if (way < 0) onArrowLeft(); else onArrowRight();
    }

    private void MountTips(Thing wagers)
    {
        // The tips hang beside the wagers, under the same parent: as children of the panel they
        // hide, they would vanish with it.
        discoveringTip = DiscoveringTip.createOn(wagers.Parent!, this);
        discoveringTip.OrNone()?.addHidden(wagers);
        discoveringTip.OrNone()?.setOffset(null, TipHeight);
        m_PubTaskTip = PubTaskTip.createOn(wagers.Parent!, this);
        m_PubTaskTip.OrNone()?.addHidden(wagers);
        m_PubTaskTip.OrNone()?.setOffset(null, TipHeight);
    }

    protected override void Removed()
    {
        // The row is a shared instance that is still used after this menu has gone, so its events
        // must not keep calling here.
        row.OnScrollFinished -= onSharkSelect;
        row.OnHideMenuButtons -= hiddenUI;
        // It may go while it still waits, and its routine with it.
        if (Window.KeepsPicture) BFOAPI.isSpinnerRunning = Window.KeepsPicture = false;
    }

    // ---- opening

    protected override void FirstFrame() => StartRoutine(doStart());

    private IEnumerator doStart()
    {
        if (!QZMPVPManager.IsOnlineOrTold(_ => backMenuMain())) yield break;
        // Until the server has answered this is an empty sea.
        BFOAPI.isSpinnerRunning = Window.KeepsPicture = true;
        // Started on Duels and not on this menu, so that if the player leaves, only the waiting
        // ends with the menu.
        yield return Duels.StartRoutine(SendKeptScore());
        yield return Duels.recordsTask.running();
        if (Duels.recordsTask.State != NetProtocol.EState.Success) { promptBackMenuMain(); yield break; }
        checkHasUnClaimedReward();
        QZMPointShopManager.Instance.checkPoint(null);
        yield return Duels.StartRoutine(Duels.PrepareDataThenOpenPVPMenu());
        if (Duels.IsAllPrepareTaskSuccessed() && FirstShark() is { } shark) ShowSharks(shark);
        else promptBackMenuMain();
    }

    /// <summary>
    /// The current shark is preferred, then the first in the basic order that may duel. Only when
    /// none qualifies is an evolved one taken back to its first form; if that fails too, doStart
    /// shows the error.
    /// </summary>
    private SharkType? FirstShark() => First(Sharks.currentShark, canSharkBeSelected) ?? InFirstForm();

    private static SharkType? First(SharkType chosen, Predicate<SharkType> mayDuel) => mayDuel(chosen) ? chosen
        : Array.FindAll(Sharks.m_basicSharksOrder, mayDuel) is [var first, ..] ? first : null;

    /// <summary>Evolved forms do not duel. Whoever has nobody else goes as it was before; the main menu evolves it again.</summary>
    private SharkType? InFirstForm()
    {
        // This search drops the test for IsEvolved. A shark found through the basic order had
        // therefore failed the first search for being evolved, and so has the evolved form looked
        // up below.
        if (First(SharkStats.GetBasicSharkFromEvolved(Sharks.currentShark), IsOwnedDuellist) is not { } shark) return null;
        var basic = Sharks.GetStats(shark)!;
        var evolved = Sharks.GetStats(basic.evolvedSharkType)!;
        UIMenu_Main.TakeFirstForm(evolved, basic);
        row.LoadUnevolveShark(evolved, setActive: false);
        return shark;
    }

    private void ShowSharks(SharkType shark)
    {
        // Must be noted before onSharkSelect below overwrites currentShark.
        if (shark != Sharks.currentShark) Duels.standIn = (Sharks.currentShark, shark);
        MenuManager.Instance.showSharkCarousel = true;
        row.ActiveShark = shark;
        row.reloadSharks(canSharkBeSelected);
        // The screens after this one leave the camera far from the row, and a run leaves swiping off.
        row.SetShark(shark);
        row.SharkDragEnabled = true;
        // It stands in the middle already: its wagers come with it.
        onSharkSelect();
        m_EnterGridAnimation.Play();
        BFOAPI.isSpinnerRunning = Window.KeepsPicture = false;
    }

    private void checkHasUnClaimedReward() =>
        m_tips.On = Duels.IsRewardWaiting;

    // ---- the shark in the middle

    private void hiddenUI() => m_EnterGridAnimation.Thing.On = false;

    private void onSharkSelect()
    {
        var shark = Sharks.currentShark = row.ActiveShark;
        Deza._Instance._InventoryManager.SetCurrentMenuShark(shark);
        Duels.ChangeSelectPVPShark(shark);
        m_pvpSharkConfig = Duels.GetSharkConfig(shark);
        if (m_pvpSharkConfig is { } wager) ShowWagers(wager);
        (arrowLeft.On, arrowRight.On) = (row.ActiveSharkIndex > 0, row.ActiveSharkIndex + 1 < row.GetSharksCount());
        // The tips hide the wagers again when the shark is busy.
        m_EnterGridAnimation.Thing.On = true;
        m_PubTaskTip.OrNone()?.hide();
        // The first tip has precedence: if its check returns false, the second stays hidden. If
        // there is no first tip, the result is null, which is not false, and the second is
        // checked.
        if (discoveringTip.OrNone()?.check() != false) m_PubTaskTip.OrNone()?.check();
    }

    private void ShowWagers(QZMPvpSharkConfig wager)
    {
        (m_textCostAmountCoins.Text, m_textCostAmountGems.Text) = (Amounts.Of(wager.coinCost), Amounts.Of(wager.gemCost));
        (m_textRewardAmountCoins.Text, m_textRewardAmountGems.Text) = (Amounts.Of(wager.coinReward), Amounts.Of(wager.gemReward));
        (m_textPointCoins.Text, m_textPointGems.Text) = (Amounts.Of(wager.pointCoin), Amounts.Of(wager.pointGem));
    }

    // ---- buttons

    public void onArrowLeft() { if (!IsMenuTouchBlocked()) row.StartSharkScroll(toRight: true); }
    public void onArrowRight() { if (!IsMenuTouchBlocked()) row.StartSharkScroll(toRight: false); }
    public void OnEnterCoinsClick() => Enter(isGems: false);
    public void OnEnterGemsClick() => Enter(isGems: true);

    /// <summary>The fee is taken only when an opponent is found.</summary>
    private void Enter(bool isGems)
    {
        if (IsMenuTouchBlocked() || m_pvpSharkConfig is not { } wager || !QZMPVPManager.IsOnlineOrTold()) return;
        // Exactly the cost is enough: 500 coins pay a wager of 500. Whoever has less is led to the
        // store tab of that currency.
        if ((isGems ? Currency.gems : Currency.coins) >= wager.Cost(isGems)) MenuManager.Instance.OpenPVPProcess(isGems, wager);
        else
        {
            PopupManager.Instance.OpenPromoOrIAP(isGems ? PopupManager.EIAPTab.Gems : PopupManager.EIAPTab.Coins,
                ZELKAnalytics.EIAPStoreOrigin.MenuButton, null);
        }
    }

    public void OnBattleRecordClick()
    {
        if (IsMenuTouchBlocked()) return;
        // The connection is tested before the list, so records loaded earlier are not shown
        // offline either.
        if (!ZELK.ZELKUtilities.InternetReachable(false)) QZMPVPManager.Warn(TextKey.pvpRecord, TextKey.pvpRecordFail);
        else if (Duels.historyMatchList.Count == 0) show(TextKey.pvpRecord, TextKey.pvpRecordEmpty, ContentIconType.Blank);
        else BFOAPI.showOnPopup(PrefabPath.pvpRecords, TextKey.pvpRecord, null, true);
    }

    public void OnBattleShopClick() { if (!IsMenuTouchBlocked()) Duels.TryOpenPVPShop(MenuManager.EMenuType.Menu_PVP); }

    public override void OnBackButtonClicked()
    {
        if (IsMenuTouchBlocked()) return;
        backMenuMain();
    }

    private void promptBackMenuMain()
    {
        // Ends the waiting state that doStart began, since the routine stops here without reaching
        // ShowSharks.
        BFOAPI.isSpinnerRunning = Window.KeepsPicture = false;
        PopupManager.Instance.showMessage(TextKey.pvp, TextKey.serverErrorRetryLater, _ => backMenuMain(), alwaysShowCloseButton: true);
    }

    /// <summary>Also for the screens behind this one. The row holds all sharks again.</summary>
    public static void backMenuMain()
    {
        SharksCarouselManager.Instance!.reloadSharks(null);
        if (Duels.standIn is var (own, duellist) && duellist == Sharks.currentShark) Sharks.currentShark = own;
        Duels.standIn = null;
        MenuManager.Instance.backMain(SharkType.none, false);
        isPVP = false;
    }
}
