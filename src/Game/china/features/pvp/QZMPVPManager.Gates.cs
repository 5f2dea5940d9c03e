using static QZM.QZMPopupMessage;

namespace QZM;

/// <summary>The ways into the lobby and into the point shop.</summary>
public sealed partial class QZMPVPManager
{
    /// <summary>False when the player was told why the lobby stays shut.</summary>
    public bool TryOpenPVPMenu()
    {
        if (!CanReachServer()) return false;
        MenuManager.Instance.OpenPVP();
        return true;
    }

    /// <summary>Opens the lobby; a player without a profile is asked for a name first.</summary>
    public IEnumerator CheckPlayerData()
    {
        if (QZMPVPAPITaskBase.IsTaskFailed(currentGetUserDataTask))
        {
            BFOAPI.isSpinnerRunning = true;
            yield return FetchProfile();
            BFOAPI.isSpinnerRunning = false;
        }
        if (QZMPVPAPITaskBase.IsTaskFailed(currentGetUserDataTask)) Popup_UpdateName.Open(needPVPUI: true);
        else MenuManager.Instance.OpenPVP();
    }

    public void TryOpenPVPShop(MenuManager.EMenuType from)
    {
        if (!CanReachServer()) return;
        BFOAPI.isSpinnerRunning = true;
        var shop = QZMPointShopManager.Instance;
        shop.checkPoint(_ =>
        {
            if (QZMManager.Instance.pointController.hasPoint) shop.requestShopInfo(Enter);
            else Enter(false);
        });

        void Enter(bool isReady)
        {
            BFOAPI.isSpinnerRunning = false;
            if (!isReady) { QZMPointShopManager.Refuse(TextKey.pointShopTip); return; }
            // What he has seen on the shelves from which he comes is no news in the next game.
            BFOAPI.savePlayerData();
            MenuManager.Instance.OpenPVPPointShop(from);
        }
    }

    private bool CanReachServer()
    {
        if (!IsOnlineOrTold()) return false;
        if (!HasUserID) Warn(TextKey.connectError, TextKey.connectErrorMessage);
        return HasUserID;
    }

    /// <summary>Without a network the player is told so.</summary>
    public static bool IsOnlineOrTold(Action<UIPopup.ECloseAction>? closed = null)
    {
        if (ZELK.ZELKUtilities.InternetReachable(false)) return true;
        Warn(TextKey.pvp, TextKey.pvpNeedNet, closed);
        return false;
    }

    public static void Warn(string titleKey, string messageKey, Action<UIPopup.ECloseAction>? closed = null) =>
        show(titleKey, messageKey, ContentIconType.Insular, TextKey.confirm, TitleIconType.Warning, alwaysShowCloseButton: true, closed);
}
