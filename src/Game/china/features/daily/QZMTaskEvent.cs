namespace QZM;

public enum GameMode { Init, PVE, PVP }

/// <summary>What the daily tasks hear: the figures of a run, or the time at which the player looks in.</summary>
public sealed class QZMTaskEvent
{
    public int coin, score, second, prey, save, treasure;
    public GameMode gameMode;
    public DateTime serverTime;
}
