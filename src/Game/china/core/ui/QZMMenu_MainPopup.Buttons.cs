/*
 * Handles the taps on the main menu's buttons. Each handler first asks IsMenuTouchBlocked and does
 * nothing while that is true; then it checks what its target needs, such as a shark, a network or
 * a user id. If something is lacking, the player gets a notification or a popup; otherwise the
 * menu, shop or page opens. The two ways into player matches and the pearl shop also report to
 * QZMTracking.
 */
using static QZM.QZMPopupMessage;

namespace QZM;

/// <summary>Where its buttons lead.</summary>
public sealed partial class QZMMenu_MainPopup
{
    /// <summary>
    /// Read at each use, so it follows the carousel; the carousel must exist by then.
    /// </summary>
    private static SharkType SharkInTheMiddle => SharksCarouselManager.Instance!.ActiveShark;

    // ---- other ways to play

    public void OnPVPButtonClick()
    {
        if (IsMenuTouchBlocked()) return;
        if (!PVPUIManager.isEnablePVPMode()) TellWhatOpens(TextKey.pvpLockDes, PVPUIManager.minSharkType);
        else QZMKidsValidate.checkAutonym(static () =>
        {
            // Opening and reporting both sit in the callback, so an entrance is counted only if
            // checkAutonym runs it.
            QZMPVPManager.Instance.TryOpenPVPMenu();
            QZMTracking.Instance.entrancePVP("main");
        });
    }

    public void OnModeButtonClick()
    {
        if (IsMenuTouchBlocked()) return;
        if (!QZMModeButton.IsModeEnabled())
        {
            TellWhatOpens(TextKey.modeLockDesc, QZMModeButton.minREZUnlockSharkType);
            return;
        }
        var invaders = SharkInvadersManager.Instance;
        // TryEnableIt must run while the flag is true. It is lowered right after, so the setting
        // does not stay on beyond this call.
        invaders.mEnabledInSettings = true;
        invaders.TryEnableIt();
        invaders.mEnabledInSettings = false;
        MenuManager.Instance.OpenMenuSharkInvaders();
    }

    public void OnSharkRadioButtonClick()
    {
        if (IsMenuTouchBlocked()) return;
        if (QZMHomeButton.IsModeEnabled()) MenuManager.Instance.OpenMenuSharkRadio();
        else TellWhatOpens(TextKey.modeLockDesc, QZMHomeButton.minRadioUnlockSharkType);
    }

    /// <summary>
    /// The text under the key needs a {0}, where the name of the needed shark goes.
    /// </summary>
    public static void TellWhatOpens(string key, SharkType needed) =>
        BFOAPI.showNotification(string.Format(Localization.Get(key), QZMTool.sharkStats(needed).LocalisedName));

    // ---- things to buy

    public void OnCardButtonClick()
    {
        if (IsMenuTouchBlocked()) return;
        // The network is checked first, so a player who is offline reads about that and not about
        // the missing user id.
        if (!ZELK.ZELKUtilities.InternetReachable(false)) Refuse(TextKey.noNet, TextKey.overTimePrevilegeCard);
        else if (!QZMPVPManager.Instance.HasUserID) Refuse(TextKey.connectError, TextKey.connectErrorMessage);
        else
        {
            // Cleared before the save, and only when the card really opens; a refused tap leaves
            // the mark in place.
            CardButton.hasExclamation = false;
            BFOAPI.savePlayerData();
            MenuManager.Instance.OpenPrivilegeCard();
        }
    }

    private static void Refuse(string titleKey, string messageKey) =>
        show(titleKey, messageKey, ContentIconType.Insular, TextKey.confirm, TitleIconType.Warning, alwaysShowCloseButton: true);

    public void OnRechargePackButtonClick() { if (!IsMenuTouchBlocked()) MenuManager.Instance.OpenRechargePackage(); }
    public void onGetSharkViaRechargeClcik() { if (!IsMenuTouchBlocked()) MenuManager.Instance.tryOpenRecharge(); }

    public void onGiftSharkClick()
    {
        // The blocked check comes first, so no pack is looked up during a block. A shark without a
        // gift pack makes the tap do nothing.
        if (IsMenuTouchBlocked() || GiftPackOf(SharkInTheMiddle) is not { } pack) return;
        // The popup is built only when tryOpenIAP runs the callback. The pack was fixed at the
        // tap, so turning the carousel meanwhile does not change the offer.
        PopupManager.Instance.tryOpenIAP(() =>
            BFOAPI.showOnPopup(PrefabPath.popupSharkCoinGem, pack.PackName, null, true).Get<IAPPackSharkCoinGem>()!.setup(pack));
    }

    public void pvpPointClick()
    {
        if (IsMenuTouchBlocked()) return;
        // Main tells the shop which menu it was opened from, while the report below names the
        // shark on show.
        QZMPVPManager.Instance.TryOpenPVPShop(MenuManager.EMenuType.Main);
        QZMTracking.Instance.entrancePointShop(SharkInTheMiddle.ToString());
    }

    // ---- services

    public void OnPrivacyButtonClick()
    {
        if (!IsMenuTouchBlocked()) BFOAPI.showOnPopup(PrefabPath.popupPrivacyPolicy, TextKey.privacyPolicy, null, true);
    }

    public void OnCustomerServiceButtonClick() { if (!IsMenuTouchBlocked()) BFOAPI.showOnPopup(PrefabPath.support, TextKey.support, null, true); }

    public void OnParentButtonClick() { if (!IsMenuTouchBlocked()) ZELKNativeBinding.OpenLink(ParentsPage); }

    // Other platforms have these.
    public void showWechatStore() { }
    public void showBBS() { }
    public void appleSignIn() { }
}
