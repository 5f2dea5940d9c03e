/// <summary>A shot of the laser hat. It ends at the first thing in its way, and stuns it if that can be done.</summary>
public sealed class LaserBolt : Component
{
    private const float LongestLife = 5;

    private Vector3 m_lastPos;
    private float m_stunTime, age;
    private LaserHat? m_shooter;

    public void Init(LaserHat shooter, float stunTime) => (m_shooter, m_stunTime) = (shooter, stunTime);

    protected override void FirstFrame() => m_lastPos = Thing.Position;

    protected override void Frame()
    {
        // The whole stretch covered since the last frame is tested, not just the new place, so a
        // fast bolt can't jump over something thin.
        var (from, to) = (m_lastPos.XY0(), Thing.Position.XY0());
        m_lastPos = to;
        age += Clock.Delta;
        if (from != to && Physics.Segment(from, to, out var hit, GameLogic.layerBitsLaserHit)) Strike(hit);
        else if (age < LongestLife && GameCamera.keepAliveWorldBoundsFast?.Contains(to) != false) return;
        SpawnerManager.KillObject(Thing, false);
    }

    private void Strike(Hit hit)
    {
        var struck = Util.GetRootPrefab(hit.Collider.Thing);
        // Only a creature that can be stunned is stunned, but whatever was struck gets a particle
        // and ends the bolt.
        if (struck.Get<Edible>() is { } edible && edible.CanBeLaserStunned(false)) edible.OnLaserStun(m_stunTime, false);
        var isSolid = (GameLogic.layerBitsSolid & 1 << struck.Layer) != 0;
        ParticleManager.EmitBatchedParticle(isSolid ? ParticleManager.ID.laserHit : ParticleManager.ID.laserFlash, hit.Point);
        // The bolt may outlive the hat that fired it.
        if (m_shooter.Alive()) m_shooter.AttemptPlayStunSound();
    }
}
