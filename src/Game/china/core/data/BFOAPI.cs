using System.Linq;
using CloseHandler = System.Action<UIPopup.ECloseAction>;

namespace QZM;

/// <summary>What the edition's screens ask of the game.</summary>
public static class BFOAPI
{
    /// <summary>Starts a run. A shark that is not owned can be replaced by the last one played.</summary>
    public static void startGame(bool checkShark)
    {
        var sharks = Deza._Instance._SharkStats;
        if (checkShark && sharks.CurrentStats.progress.playLocked) sharks.currentShark = sharks.lastPlayedBasicShark;
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
    }

    public static int sharksPlayerOwned =>
        Deza._Instance._SharkStats.AllStats.Count(static stats => !stats.progress.playLocked && SharkStats.isSelectable(stats));

    public static bool isSpinnerRunning
    {
        get => GUIRoot.Instance.IsSpinnerEnabled();
        set => GUIRoot.Instance.SetSpinner(value);
    }

    public static bool isPopupShowing => PopupManager.Instance.IsPopupShowing();

    /// <summary>Ask once per press: a "no" makes the next presses, for a moment, not count.</summary>
    public static bool ignoreButtonDoubleClick => Deza.ShouldIgnoreButtonClick();

    public static Vector2 canvasSize => Interface.Size;

    /// <summary>Opens a message with a copy of this template in place of its text, and gives back that copy.</summary>
    public static Thing showOnPopup(string pathPrefab, string titleKey, CloseHandler? onCloseCallback, bool alwaysShowCloseButton) =>
        PopupManager.Instance.showMessage(titleKey, "", onCloseCallback, alwaysShowCloseButton).AddBody(pathPrefab);

    public static Thing showOnPopup(string pathPrefab, string titleKey, string buttonKey, CloseHandler? onCloseCallback,
        bool alwaysShowCloseButton) =>
        PopupManager.Instance.showMessage(titleKey, "", buttonKey, onCloseCallback, alwaysShowCloseButton).AddBody(pathPrefab);

    public static Thing showOnPopup(string pathPrefab, string titleKey, string acceptKey, string cancelKey, CloseHandler? onCloseCallback,
        bool alwaysShowCloseButton) =>
        PopupManager.Instance.showMessage(titleKey, "", acceptKey, cancelKey, onCloseCallback, alwaysShowCloseButton).AddBody(pathPrefab);

    /// <summary>The window in which this body lies.</summary>
    public static UIPopup? getUIPopup(Thing qzmPopup) => qzmPopup.Parent?.Parent?.Parent?.Get<UIPopup>();

    public static void savePlayerData() => Deza.SaveGame(false);

    public static void showNotification(string message) => PopupManager.Instance.ShowNotification(message, null);

    public static void setColorFXRamp(UIColorFX colorFX, bool enabled)
    {
        if (colorFX.colorRampEnabled == enabled) return;
        colorFX.colorRampEnabled = enabled;
        colorFX.SetMaterialDirty();
    }

    public static bool isFlakJacketEquipable(SharkType sharkType, ShopManager.ShopItem shopItem) =>
        sharkType <= SharkType.megalodon && shopItem.itemtype == ItemType.FlakJacket && Deza._Instance._InventoryManager.HasBoughtItem(shopItem.id);

    public static void modifyFontSize(Label label, float size) => (label.Fits, label.TextSize) = (false, size);
}
