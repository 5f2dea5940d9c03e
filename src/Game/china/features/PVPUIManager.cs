namespace QZM;

/// <summary>The matches between players.</summary>
public partial class PVPUIManager
{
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
