/// <summary>The kraken's whip; on while it strikes. It does not strike yet.</summary>
public sealed class WhipOfChaos : Component
{
    protected override void Wake() => On = false;
    public void OnActivateWhipOfChaos() { }
}
