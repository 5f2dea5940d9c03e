/// <summary>Deep water makes the shark hungry; how deep, its kind decides.</summary>
public sealed class PressureHealthDrainer : Component
{
    /// <summary>The key of what the screen says down there.</summary>
    [Stored] public string WarningText = "IG_TEXTPULSE_PRESSURE";

    private ZELK.Player? player;

    public bool ShouldFlashWarning { get; set; }

    protected override void FirstFrame() => ShouldFlashWarning = false;

    public float GetHealthDrainMultiplier()
    {
        if (!player.Alive()) player = Get<ZELK.Player>();
        if (!player.Alive() || !App.sharkStats.Alive()) return 1;
        var stats = App.sharkStats.CurrentStats;
        var depth = player.GetCurrentDepth();
        ShouldFlashWarning = depth >= stats.healthDrainDepthMin;
        if (!ShouldFlashWarning) return stats.healthDrainMultiplierMin;
        return Util.Remap(depth, stats.healthDrainDepthMin, stats.healthDrainDepthMax, stats.healthDrainMultiplierMin,
            stats.healthDrainMultiplierMax);
    }
}
