/// <summary>Sparkles and bubbles between the elements of the canvas, from a pool that is made once. Speeds are canvas units.</summary>
public sealed class UIParticlesSystem : Component
{
    public enum ShapeType { Circle, Rectangle, Cone }

    public enum EmissionType { Constant, RandomTwoValues }

    private const float ParticleEdge = 10;

    [Stored] public ShapeType m_currentShapeType;
    [Stored] public Sprite? m_sprite;
    [Stored] public float m_lifeTime = 2;
    [Stored] public EmissionType m_speedEmission, m_sizeEmission;
    [Stored] public float m_speed = 1, m_speedMin = 1, m_speedMax = 1, m_size = 1, m_sizeMin = 1, m_sizeMax = 1;
    [Stored] public bool m_speedOverTime, m_sizeOverTime;
    [Stored] public Curve m_speedOverTimeCurve = Curve.Constant(1), m_sizeOverTimeCurve = Curve.Constant(1);
    [Stored] public int m_numParticles = 10;

    /// <summary>Particles a second; at most one starts in a frame.</summary>
    [Stored] public float m_emissionOverTime = 3;
    [Stored] public float m_circleRadius = 1;

    /// <summary>The height is the cone's too.</summary>
    [Stored] public float m_rectWidth = 100, m_rectHeight = 100;
    [Stored] public float m_coneBaseWidth = 100, m_coneTopWidth = 200;
    [Stored] public bool m_playOnAwake = true;

    private UIParticle[] m_particles = [];
    /// <summary>
    /// The scale factor stays 1 until a launch finds a living canvas.
    /// </summary>
    private float m_timeToSpawn, m_currentSpawnTime, m_scaleFactor = 1;
    private Canvas? m_canvas;

    public bool IsPlaying { get; private set; }

    protected override void Wake()
    {
        // The pool has to exist before ApplyChanges, which only writes to particles already in it.
        CreateParticles();
        ApplyChanges();
        // A play that was asked for while the object was off has woken it.
        if (m_playOnAwake || IsPlaying) Play(); else Thing.On = false;
    }

    protected override void SwitchedOn() => m_canvas = Thing.GetAbove<Canvas>();

    public void Play()
    {
        // The rate is read only here, so a new m_emissionOverTime counts from the next Play. At 3
        // a second the wait is about 0.33 s. Time already waited before a Stop is kept.
        m_timeToSpawn = 1 / m_emissionOverTime;
        IsPlaying = true;
        Thing.On = true;
    }

    /// <summary>Particles in flight disappear, and go on from there with the next play.</summary>
    public void Stop() => Thing.On = IsPlaying = false;

    /// <summary>
    /// New particles have no sprite or lifetime yet, so ApplyChanges must follow before one is
    /// launched.
    /// </summary>
    public void CreateParticles()
    {
        RemoveParticles();
        m_particles = new UIParticle[m_numParticles];
        for (var i = 0; i < m_particles.Length; i++)
        {
            var image = Ui.Image(Thing, null, default, new Vector2(ParticleEdge), "Particle_" + i);
            image.IsTouchable = false;
            m_particles[i] = image.Thing.Add<UIParticle>();
            m_particles[i].m_image = image;
            image.Thing.On = false;
        }
    }

    /// <summary>
    /// Also reaches particles in flight: their speed, lifetime and scale change at once, and values
    /// drawn at random for them are overwritten.
    /// </summary>
    public void ApplyChanges()
    {
        foreach (var particle in m_particles)
        {
            (particle.m_image.Sprite, particle.m_lifeTime) = (m_sprite, m_lifeTime);
            particle.m_speed = m_speed;
            particle.m_speedOverTime = m_speedOverTime;
            particle.m_speedCurve = m_speedOverTimeCurve;
            particle.m_size = m_size;
            particle.m_sizeOverTime = m_sizeOverTime;
            particle.m_sizeCurve = m_sizeOverTimeCurve;
            particle.Thing.LocalScale = new Vector3(m_size);
        }
    }

    protected override void Removed() => RemoveParticles();

    /// <summary>Whatever else stands below the emitter goes with them.</summary>
    public void RemoveParticles()
    {
        m_particles = [];
        // Runs backwards so that a removal doesn't shift the children still to be visited.
        for (var i = Thing.Children.Count - 1; i >= 0; i--) Thing.Children[i].RemoveNow();
    }

    protected override void Frame()
    {
        m_currentSpawnTime += Clock.Delta;
        if (m_currentSpawnTime < m_timeToSpawn) return;
        // The excess over the wait is dropped rather than carried on, so the real rate is a little
        // below the one asked for.
        m_currentSpawnTime = 0;
        LaunchPartile();
    }

    public void LaunchPartile()
    {
        if (m_canvas.Alive()) m_scaleFactor = m_canvas.Thing.LocalScale.X;
        // A particle is free while its object is off, which it sees to itself at the end of its
        // life. With all of them in flight, this launch is skipped. Ten particles suffice for 3 a
        // second living 2 s, as about six fly at once.
        if (Array.Find(m_particles, static particle => !particle.Thing.On) is not { } free) return;
        free.m_direction = Place(free.Thing);
        // Drawn before Play, which takes the starting scale from m_size. In the constant mode the
        // value from ApplyChanges stays.
        if (m_sizeEmission == EmissionType.RandomTwoValues) free.m_size = Dice.Between(m_sizeMin, m_sizeMax);
        if (m_speedEmission == EmissionType.RandomTwoValues) free.m_speed = Dice.Between(m_speedMin, m_speedMax);
        free.Play();
        free.Thing.MarkTeleported();
    }

    /// <summary>Puts it where it starts, and tells where it flies.</summary>
    private Vector3 Place(Thing particle)
    {
        switch (m_currentShapeType)
        {
            case ShapeType.Rectangle:
                particle.Position = Thing.Position.XY0() + new Vector3(Across(m_rectWidth), Across(m_rectHeight), 0);
                return Vector3.UnitY;
            case ShapeType.Cone:
                // Starts on the lower edge and flies upwards. With height 100, top width 200 and
                // scale 1, it starts 50 below the centre, and its way has 50 up against at most
                // 100 sideways. Unit length keeps the speed independent of the slant.
                var half = m_rectHeight * m_scaleFactor / 2;
                particle.Position = Thing.Position + new Vector3(Across(m_coneBaseWidth), -half, 0);
                return new Vector3(Across(m_coneTopWidth), half, -Thing.Position.Z).Unit();
            default:
                // One random direction serves for both start and flight, so particles move
                // straight away from the centre. With radius 100 and scale 1 they start at most 50
                // from it.
                var way = Vector3.Transform(Thing.Right, Maths.About(Vector3.UnitZ, Dice.Int(0, 360))).Unit();
                particle.LocalPosition = way * (Dice.Between(0, m_circleRadius) * m_scaleFactor / 2);
                return way;
        }
    }

    /// <summary>
    /// A random offset to either side of the centre, with size as the full width: 100 at scale 1
    /// gives -50 to 50.
    /// </summary>
    private float Across(float size) => Dice.Between(-size, size) * m_scaleFactor / 2;
}
