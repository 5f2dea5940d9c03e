namespace QZM;

/// <summary>What the edition does when the game starts, is minimised, comes back and ends.</summary>
public sealed class QZMGame : QZMMonoSingleton<QZMGame>
{
    public QZMGameTime GameTime { get; private set; } = null!;

    /// <summary>The other games that are promoted.</summary>
    public BFOCrossPromotion cross { get; private set; } = null!;

    public void gameLaunch()
    {
        GameTime = new QZMGameTime();
        ServerTimeManager.Instance.init();
        Native.init();
        cross = new BFOCrossPromotion();
        cross.init();
    }

    public void gamePause()
    {
        GameTime?.gamePause();
        AutonymManager.Instance.reportBehaviourOff(QZMPVPManager.Instance.UserID);
    }

    public void gameResume() => GameTime?.gameResume();
    public void gameQuit() => gamePause();

    protected override void WindowMinimised() => gamePause();
    protected override void WindowRestored() => gameResume();
    protected override void GameClosing() => gameQuit();
}
