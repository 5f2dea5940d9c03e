/*
 * Gives the player a minute before a duel, with the shark on show and a row of items to buy. The
 * method setup starts the countdown, then builds a tile for each item that suits the shark; the
 * tiles get this menu as their delegate for onBuy and onShowInfo. The play button and the end of
 * the countdown both come to StartRun, which lets the first of them through.
 */
namespace QZM;

/// <summary>The stop between a match that was found and its run: last purchases, and no way back.</summary>
public sealed class PVPEquip : Menu, MenuEdit_ItemView.ShopItemButtonDelegate
{
    public const int countdownSeconds = 60;

    [Stored] public SharkLoader sharkLoader = null!;
    [Stored] public QZMCountdownRealtime countdownRealtime = null!;
    [Stored] public Thing scrollViewContent = null!, playButton = null!;

    private bool hasStarted;

    private static InventoryManager Owned => Deza._Instance._InventoryManager;

    /// <summary>
    /// Relies on the order of SharkType: Antidote is offered to sharks before megalodon, FlakJacket
    /// to those before horror, so megalodon itself gets no Antidote.
    /// </summary>
    public static bool shopItemCanBePopulated(ShopManager.ShopItem item, SharkType shark) =>
        item.itemtype == ItemType.Antidote && shark < SharkType.megalodon || item.itemtype == ItemType.FlakJacket && shark < SharkType.horror;

    protected override void Wake()
    {
        base.Wake();
        Thing.GetBelow<MenuBase>()!.hideBackButton();
        countdownRealtime.CountdownComplete += onCountdownComplete;
    }

    protected override void Removed() => countdownRealtime.CountdownComplete -= onCountdownComplete;

    public void setup(SharkType sharkType)
    {
        countdownRealtime.setCountdownTime(countdownSeconds);
        sharkLoader.showShark(sharkType, QZMSharkPosition.center(sharkType));
        // Without the template there are no tiles, but countdown and shark are already set, so the
        // run can still start.
        if (Templates.Get(MenuEdit_ItemView.Template) is not { } tile) return;
        var items = Deza._Instance._ShopManager.m_shopItems.FindAll(item => shopItemCanBePopulated(item, sharkType));
        for (var i = 0; i < items.Count; i++)
        {
            var view = Templates.Make(tile, under: scrollViewContent).Get<MenuEdit_ItemView>()!;
            view.m_shopItem = items[i];
            view.m_shopItemIndex = i;
            view.shopItemButtonDelegate = this;
            // Reads m_shopItem, so it has to follow that assignment.
            Refresh(view);
            view.Thing.LocalPosition = new Vector3(i * view.m_itemRectTransform.Width, 0, 0);
        }
    }

    public override void OnBackButtonClicked() { }

    // ---- buying

    public void onBuy(MenuEdit_ItemView view)
    {
        if (view.m_shopItem is not { } item || IsFull(item)) return;
        BuyingProgress.Instance.UpsellWithX(item.premiumCurrencyPrice > 0, item.DiscountedPrice, ZELKAnalytics.ETopUpOrigin.BuyItem, canPay =>
        {
            // The limit is checked again because the stock may have changed by the time the answer
            // comes. Payment stands last, so it is not tried for an item that cannot be carried.
            if (!canPay || IsFull(item) || !Payment.ForItem(item)) return;
            Refresh(view);
            QZMTipText.show(TextKey.buySuccess);
        });
    }

    private static bool IsFull(ShopManager.ShopItem item) => Owned.GetItemQuantity(item.id) >= item.MaxCarryable;

    public void onShowInfo(MenuEdit_ItemView view)
    {
        var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem);
        popup.Setup(view.m_shopItem!, null, false, false);
        var held = Owned.GetItemQuantity(view.m_shopItem!.id);
        popup.ShowPopup(_ =>
        {
            Refresh(view);
            // One is enough for a run.
            if (Owned.GetItemQuantity(view.m_shopItem.id) > held) ButtonSelectedForJoystick = playButton;
        });
    }

    /// <summary>These items have no effect to read of, so there is room for how many the player has.</summary>
    private static void Refresh(MenuEdit_ItemView view)
    {
        if (!view.Alive()) return;
        view.UpdateButton(null);
        view.m_description.On = true;
        view.m_descriptionLabel.Text = string.Format(Localization.Get("TID_GAMEPLAY_EFFECT_OWNED"), Owned.GetItemQuantity(view.m_shopItem!.id));
    }

    // ---- starting

    public void onButtonPlay() { if (!IsMenuTouchBlocked()) StartRun(); }

    private void onCountdownComplete() => StartRoutine(StartWhenFree());

    /// <summary>
    /// The countdown can end during a purchase; the run then waits, frame by frame, until popup and
    /// spinner are gone.
    /// </summary>
    private IEnumerator StartWhenFree()
    {
        while (BFOAPI.isPopupShowing || BFOAPI.isSpinnerRunning) yield return null;
        StartRun();
    }

    private void StartRun()
    {
        if (hasStarted) return;
        hasStarted = true;
        BFOAPI.startGame(checkShark: false);
    }
}
