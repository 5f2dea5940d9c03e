namespace QZM;

/// <summary>The one hour that somebody may play before he gives his name. It is kept in the save.</summary>
public sealed class SandrelGuest
{
    public const float TimeSeconds = 3600;

    public static bool DisableGuest => ChannelFeatureManager.isActive(ChannelFeature.noGuest);

    public bool IsStart => QZMTool.getUserDataByKey(UserDataKey.guestStart, false);

    /// <summary>Never below 0: a save may come from a computer on which more was played.</summary>
    public float playedTime => MathF.Max(0, QZMGame.Instance.GameTime.PlayedTime - QZMTool.getUserDataByKey(UserDataKey.guestTime, 0f));

    public bool IsTimeOver => IsStart && playedTime >= TimeSeconds;

    public void onButtonClick()
    {
        if (!IsStart) Begin();
        QZMTracking.Instance.guestClick();
    }

    public void onAutonym()
    {
        if (!IsStart || QZMTool.getUserDataByKey(UserDataKey.guestEnd, false)) return;
        QZMTool.setUserDataByKey(UserDataKey.guestEnd, true);
        QZMTracking.Instance.guestEnd((int)playedTime);
    }

    private void Begin()
    {
        var time = QZMGame.Instance.GameTime;
        // After a crash the total must not lie before the start that the save holds.
        time.saveTime();
        QZMTool.setUserDataByKey(UserDataKey.guestStart, true);
        QZMTool.setUserDataByKey(UserDataKey.guestTime, time.PlayedTime);
        QZMTracking.Instance.guestStart((int)playedTime);
    }
}
