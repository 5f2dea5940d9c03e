/// <summary>The shark swells and leaves a poisonous cloud. It does not yet.</summary>
public sealed class ToxicCloud : Component
{
    public bool IsEnabled { get; private set; }
    public void StartSharkInflate() { }
    public void CloudFinished() => IsEnabled = false;
}
