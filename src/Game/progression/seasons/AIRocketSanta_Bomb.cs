/// <summary>Santa's bomb falls, floats for a while and fades. What it does to the shark is its shot's business.</summary>
public sealed class AIRocketSanta_Bomb : Component
{
    private const float SecondsAfloat = 5, SecondsOfFade = 0.5f;

    [Stored] public float m_gravityScale = 1, m_buoyancy = 20, m_buoyancyMaxDepth = 20, m_fadeOutDepth = 5;

    private bool m_doneFallSplash;
    private float m_killTimer;
    private Body m_cachedRigidbody = null!;
    private AutoDeleter deleter = null!;

    protected override void Wake()
    {
        (m_cachedRigidbody, deleter) = (Get<Body>()!, Get<AutoDeleter>()!);
        deleter.Initialize(new AutoDeleter.SharedData(SecondsOfFade, SecondsOfFade));
    }

    protected override void Frame() { if (!App.paused) UpdateFalling(); }

    public void UpdateFalling()
    {
        var depth = FallAndFloat(m_cachedRigidbody, m_gravityScale, m_buoyancy, m_buoyancyMaxDepth, ref m_doneFallSplash);
        // Depth is 0 in the air, so the seconds of the fall count towards the five as well.
        if (depth < m_fadeOutDepth) m_killTimer += Clock.Delta;
        // Sinking below the fade depth ends it at once, without waiting for the timer.
        if (depth > m_fadeOutDepth || m_killTimer >= SecondsAfloat) deleter.On = true;
    }

    /// <summary>One frame of a thing that drops into the sea; gives back how deep it is.</summary>
    internal static float FallAndFloat(Body body, float gravityScale, float buoyancy, float maxDepth, ref bool hasSplashed)
    {
        (body.OwnGravity, body.Kinematic) = (true, false);
        var (at, force) = (body.Thing.Position, Physics.Gravity * gravityScale);
        // The surface is y = 0: at y = -3 the depth is 3, and anywhere above it is 0.
        var depth = MathF.Max(-at.Y, 0);
        if (depth > 0)
        {
            // The flag belongs to the caller, so each bomb or rocket splashes once, at the surface
            // above it.
            if (!hasSplashed) Splash(at.WithY(0));
            hasSplashed = true;
            // Lift grows with depth up to maxDepth: 3 deep at 20 gives 60 upwards. Drag grows with
            // the square of the speed: at 4 units a second it is 16 against the motion.
            force += Vector3.UnitY * (MathF.Min(depth, maxDepth) * buoyancy) - body.Velocity * body.Velocity.Length();
        }
        body.AddAcceleration(force);
        return depth;
    }

    private static void Splash(Vector3 at)
    {
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.splashMedium, at);
        Surroundings.Play(Sfx.sfx_water_splash_01, at);
    }
}
