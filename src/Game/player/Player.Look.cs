namespace ZELK;

/// <summary>The colours that tell how the shark is.</summary>
public partial class Player
{
    private void UpdateTint() { }
    private void UpdateWaterEffects() { }
}
