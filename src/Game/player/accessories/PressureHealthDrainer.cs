/// <summary>Deep water makes the shark hungry. It does not yet.</summary>
public sealed class PressureHealthDrainer : Component
{
    [Stored] public string WarningText = "";

    public bool ShouldFlashWarning { get; set; }
    public float GetHealthDrainMultiplier() => 1;
}
