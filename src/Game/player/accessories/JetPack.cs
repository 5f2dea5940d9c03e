/// <summary>Carries the shark through the air. Its jets do not light yet.</summary>
public sealed class JetPack : Component
{
    [Stored] public bool AdvancedFlightMode, UseJets = true, IsHeroSkin;

    public bool jetsEnabled { get; private set; }
    public void EnableJets(bool on, bool doSounds) => jetsEnabled = on;
    public bool CanEnableJets() => false;
    public void ForceStopSounds() { }
}
