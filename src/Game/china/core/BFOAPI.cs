namespace QZM;

/// <summary>What the edition's screens ask of the game.</summary>
public static partial class BFOAPI
{
    /// <summary>Starts a run. A shark that is not owned can be replaced by the last one played.</summary>
    public static void startGame(bool checkShark)
    {
        var sharks = Deza._Instance._SharkStats;
        if (checkShark && sharks.CurrentStats.progress.playLocked) sharks.currentShark = sharks.lastPlayedBasicShark;
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
    }

    public static void modifyFontSize(Label label, float size) => (label.Fits, label.TextSize) = (false, size);
    public static void savePlayerData() => Deza.SaveGame();

    /// <summary>A message window with this template in it.</summary>
    public static Thing? showOnPopup(string pathPrefab, string titleKey, Action<UIPopup.ECloseAction>? onCloseCallback,
        bool alwaysShowCloseButton) =>
        Templates.Make(pathPrefab, under: PopupManager.Instance.showMessage(titleKey, "", onCloseCallback, alwaysShowCloseButton).Content);

    public static void showNotification(string message) => PopupManager.Instance.ShowNotification(message, null);
}
