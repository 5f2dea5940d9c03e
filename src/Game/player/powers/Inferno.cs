/// <summary>Fire all around in a gold rush. It does not burn yet.</summary>
public sealed class Inferno : Component
{
    public void StartInferno() { }
    public void StopInferno() { }
}
