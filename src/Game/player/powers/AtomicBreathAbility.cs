namespace ZELK;

/// <summary>A burning beam from the mouth. It does not burn yet.</summary>
public sealed class AtomicBreathAbility : AbilityControl
{
    public bool IsFiring { get; private set; }
    public override bool SetAbility(bool turnOn) => false;
    public void OnFireAtomicBreath() { }
}
