namespace ZELK;

/// <summary>Water runs off a leaping shark for a moment, and off a beached one all the time.</summary>
internal sealed class Drops(Player shark)
{
    private const float SecondsToDry = 0.7f;

    private Emitter? m_beachedDrops;
    private float m_wetTime;

    public void Prepare(Emitter? emitter) => m_beachedDrops = emitter;

    public void Update()
    {
        if (!m_beachedDrops.Alive()) return;
        m_beachedDrops.Thing.LocalRotation = Quaternion.Inverse(shark.Thing.Rotation);
        m_wetTime = shark.position.Y < 0 ? SecondsToDry : m_wetTime - Clock.Delta;
        Player.SetRunning(m_beachedDrops, !shark.IsGhostShark && (shark.isBeached ? !shark.CanWalk : shark.position.Y > 0 && m_wetTime > 0));
    }
}
