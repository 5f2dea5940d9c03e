/// <summary>A beat that strikes everything around. It does not beat yet.</summary>
public sealed class HeartBeatAbility : Component
{
    public bool IsInUse { get; private set; }
    public void FireHeatBeat() { }
}
