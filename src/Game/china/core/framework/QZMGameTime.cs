namespace QZM;

/// <summary>For how long the game has been open on this computer, over all starts. Time spent minimised does not count.</summary>
public sealed class QZMGameTime
{
    private const string Key = "QZMGameTime";

    private double timeBeginPoint = Clock.SinceStart;
    private float savedTime = Preferences.Float(Key);
    private bool isAway;

    /// <summary>Seconds. A window can be closed while it is minimised, so the count stands still there.</summary>
    public float PlayedTime => savedTime + (isAway ? 0 : (float)(Clock.SinceStart - timeBeginPoint));

    /// <summary>Writes the total to the disk.</summary>
    public void saveTime()
    {
        (savedTime, timeBeginPoint) = (PlayedTime, Clock.SinceStart);
        Preferences.SetFloat(Key, savedTime);
        Preferences.Flush();
    }

    public void gamePause()
    {
        saveTime();
        isAway = true;
    }

    public void gameResume() { if (isAway) (timeBeginPoint, isAway) = (Clock.SinceStart, false); }
    public void gameQuit() => gamePause();
}
