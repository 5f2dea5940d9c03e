/// <summary>On a large wreck: each of its bodies has an explosion of its own.</summary>
public sealed class MultipleExploder : Exploder
{
    /// <summary>The fire stands before the wreck.</summary>
    private const float DepthOfFire = -3;

    [Stored, Optional("each blows up like a mine")] public Thing? m_explosionParticle;
    [Stored] public Sfx m_sfx = Sfx.sfx_explosion;

    protected override void FirstFrame()
    {
        FindRigidBodies();
        foreach (var body in m_rigidBodies) SpawnDebris(body.Thing);
        Explode();
    }

    protected override void Explode()
    {
        foreach (var body in m_rigidBodies)
        {
            ThrowPart(body);
            var at = body.Thing.Position;
            if (m_explosionParticle.Alive()) Debris.Show(m_explosionParticle, at.WithZ(DepthOfFire), Quaternion.Identity, Thing);
            else ParticleManager.EmitMineExplosion(at);
        }
        Surroundings.Play(m_sfx, Thing.Position);
    }
}
