/// <summary>On a piece of a boat or machine: passes the wish to wreck it on to the whole.</summary>
[Unplaced("bites and blasts tell the whole boat at once")]
public sealed class SelfDestruct : Component
{
    [Stored] public float m_health;

    public void OnDestruct(KillAccumulator killAccumulator) => Thing.TellAbove("OnSelfDestruct", killAccumulator);
}
