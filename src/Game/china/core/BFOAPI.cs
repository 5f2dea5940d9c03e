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

    public static void showNotification(string message) => PopupManager.Instance.ShowNotification(message, null);
}
