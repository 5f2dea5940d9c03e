namespace ZELK;

/// <summary>The powers of large sharks, as the display's button asks for them.</summary>
public partial class Player
{
    public bool IsAtomichBreathFiring => false;
    public bool IsVoidMouthEnabled => false;
    public bool IsWhipOfChaosEnabled => false;
    public bool IsHeartBeatEnabled => false;
    public bool IsSonicScreamEnabled => false;
    public bool IsRoarEnabled => false;
    public bool IsToxicAbilityEnabled => false;
    public void OnFireAtomicBreath() { }
    public void OnActiveVoidMouth() { }
    public void OnActiveWhipOfChaos() { }
    public void OnActivateHeartBeat() { }
    public void OnActivateGhostShark() { }
    public void OnGhostSharkReady() { }
    public void OnActivateSonicScream() { }
    public void OnActivateRoar() { }
    public void OnActivateToxicCloud() { }
}
