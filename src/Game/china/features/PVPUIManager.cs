namespace QZM;

/// <summary>The matches between players.</summary>
public partial class PVPUIManager
{
    /// <summary>The present run is a match.</summary>
    public static bool isPVP;

    private static ValueMap kept = [];

    /// <summary>Its part of the save, which nothing here changes yet.</summary>
    public static void load(ValueMap data) => kept = data;
    public static ValueMap save() => kept;

    /// <summary>Sends the score of a match on, then calls back.</summary>
    public static void checkResultPopup(Action close) => close();

    public static void gotoPVPFromGame() => isPVP = false;

    public static SharkType minSharkType => SharkType.mako;

    /// <summary>Open to whoever owns a basic shark beside the first one.</summary>
    public static bool isEnablePVPMode()
    {
        foreach (var shark in SharkStats.basicTypes)
        {
            if (shark != SharkType.reef && Deza._Instance._SharkStats.GetStats(shark) is { progress.playLocked: false }) return true;
        }
        return false;
    }
}
