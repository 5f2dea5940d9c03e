/// <summary>On a wreck: in its first frame all its bodies fly apart with a bang, and after a while they fade.</summary>
public class Exploder : Component
{
    private const int Pieces = 16;
    private const float PiecesRadius = 2, SpinOfPieces = 300 * Maths.ToRadians, SpinOfParts = 100 * Maths.ToRadians;

    [Stored, Optional("only its own parts fly")] public Thing? m_debrisPrefab;
    [Stored] public float m_debrisLifetime = 2, m_debrisFadetime = 1;

    protected List<Body> m_rigidBodies = [];
    /// <summary>
    /// One instance goes to every AutoDeleter of the wreck and its extra pieces, so they all have
    /// the same lifetime and fade time.
    /// </summary>
    private AutoDeleter.SharedData m_sharedData = null!;

    /// <summary>
    /// The shared data must exist before FindRigidBodies, which hands it to the deleters.
    /// </summary>
    protected override void Wake()
    {
        m_sharedData = new AutoDeleter.SharedData(m_debrisLifetime, m_debrisFadetime);
        FindRigidBodies();
    }

    protected override void FirstFrame()
    {
        // The extra pieces get their speed inside SpawnDebris. Explode then throws only the bodies
        // listed by FindRigidBodies, at half that speed.
        SpawnDebris(Thing);
        Explode();
    }

    /// <summary>
    /// Each call replaces the list with the bodies that hang below at that moment, so a subclass
    /// may call it again before it throws them.
    /// </summary>
    protected void FindRigidBodies()
    {
        m_rigidBodies = Thing.GetAllBelow<Body>();
        foreach (var deleter in Thing.GetAllBelow<AutoDeleter>()) deleter.Initialize(m_sharedData);
    }

    protected void SpawnDebris(Thing around)
    {
        if (!m_debrisPrefab.Alive()) return;
        for (var i = 0; i < Pieces; i++)
        {
            var at = around.Position + Util.RandInsideUnitCircle() * PiecesRadius;
            var piece = SpawnerManager.Spawn(m_debrisPrefab, null, at, Quaternion.Identity, 1, -1);
            if (piece.Get<Body>() is { } body) ApplyExplosiveForce(body, SpinOfPieces, 5, 10);
            piece.Get<AutoDeleter>()?.Initialize(m_sharedData);
        }
    }

    /// <summary>
    /// An override replaces the sound and the blast effect as well as the throwing, so it has to
    /// supply its own.
    /// </summary>
    protected virtual void Explode()
    {
        foreach (var body in m_rigidBodies) ThrowPart(body);
        Surroundings.Play(Sfx.sfx_explosion, Thing.Position);
        ParticleManager.EmitMineExplosion(Thing.Position);
    }

    protected static void ThrowPart(Body body) => ApplyExplosiveForce(body, SpinOfParts, 2.5f, 5);

    /// <summary>
    /// Both velocities are set, not added to, so whatever motion the body had is lost. A direction
    /// of (0.6, 0.8) at speed 5 gives (3, 4). The spin limit is in radians a second, as the
    /// constants above are converted.
    /// </summary>
    public static void ApplyExplosiveForce(Body body, float maxRotSpeed, float speedMin, float speedMax)
    {
        body.Velocity = Util.RandOnUnitCircle() * Util.RandRange(speedMin, speedMax);
        body.AngularVelocity = Dice.OnSphere() * Util.RandRange(-maxRotSpeed, maxRotSpeed);
    }
}
