/// <summary>The giant crab.</summary>
public partial class AIGiantCrab : AI
{
    /// <summary>Not available yet.</summary>
    public void OnHitByPlayer() { }
}
