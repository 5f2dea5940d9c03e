/// <summary>Spikes that stop a bite. They do not come out yet.</summary>
public sealed class SpikeMail : Component
{
    /// <summary>True when the spikes stopped the attack.</summary>
    public bool UseMail(Thing attacker) => false;
}
