/// <summary>A loose piece of something eaten: it drifts and spins for a while, then fades.</summary>
public sealed class CorpseGib : Component
{
    /// <summary>
    /// Both times are one second, so a piece loosened by its corpse begins to fade in its first
    /// running frame.
    /// </summary>
    private const float FadeSeconds = 1, FloatSeconds = 1, BehindEater = 1;

    /// <summary>What the pieces of one corpse have in common. The last one frees the material that fades for all.</summary>
    public sealed class SharedData
    {
        public Material? FadeMaterial;
        /// <summary>
        /// Goes up with each loosened piece and down with each removed one.
        /// </summary>
        public int Pieces;
    }

    private Body? m_rigidbody;
    private Corpse? m_parent;
    private float m_floatingTimer;
    /// <summary>
    /// True when the float time was given from outside; coming off then does not draw a random one.
    /// </summary>
    private bool m_setFloatTime;
    private Vector3 m_rotAxis = Vector3.UnitY;
    private float m_rotSpeed;
    private bool m_doFX, m_noBlood, m_fading;
    private View? m_cachedRenderer;
    private SharedData? m_sharedData;

    public SharedData? TheSharedData => m_sharedData;

    /// <summary>It bursts bubbles where it comes off.</summary>
    public bool DoesEffects => m_doFX && !m_noBlood;

    /// <summary>
    /// Until it comes off, the piece is held still by being kinematic and follows its parent.
    /// </summary>
    protected override void Wake()
    {
        m_rigidbody = Thing.GetOrAdd<Body>();
        m_rigidbody.OwnGravity = false;
        m_rigidbody.Kinematic = true;
        m_cachedRenderer = Get<View>();
    }

    /// <summary>Comes off its corpse at once.</summary>
    public void Loosen(Corpse corpse, SharedData group, bool doFX, bool noBlood)
    {
        m_parent = corpse;
        m_sharedData = group;
        // Counted before it comes off, and matched by the count in its removal. A piece loosened
        // twice would keep the material referenced.
        group.Pieces++;
        (m_floatingTimer, m_setFloatTime) = (FloatSeconds, true);
        (m_doFX, m_noBlood) = (doFX, noBlood);
        Detach();
    }

    private void Detach()
    {
        var corpse = m_parent;
        // Cleared first, because a living parent makes the next frame detach the piece again.
        m_parent = null;
        // Without this the piece would go down the throat together with the body.
        Thing.Parent = null;
        // Behind the eater's head, not across its face.
        if (corpse.Alive() && corpse.attacker.Alive()) Thing.Teleport(Thing.Position.WithZ(BehindEater));
        if (!m_rigidbody.Alive()) m_rigidbody = Thing.GetOrAdd<Body>();
        m_rigidbody.Kinematic = false;
        var speed = Util.RandRange(0.3f, 1.1f);
        // Three parts add up: a random drift, a quarter of the eater's speed, and a push away from
        // the eater, or from the corpse if there is no eater. At speed 1 and an eater moving at 8,
        // that is 0.3, 2 and 1.
        var velocity = Dice.OnSphere() * (speed * 0.3f);
        if (corpse.Alive() && corpse.attacker is { } eater)
        {
            if (eater.Get<Body>() is { } body) velocity += body.Velocity * 0.25f;
            velocity += (Thing.Position - eater.Thing.Position).Unit() * speed;
        }
        else if (corpse.Alive()) velocity += (Thing.Position - corpse.position).Unit() * speed;
        m_rigidbody.Velocity = velocity;
        if (!m_setFloatTime) m_floatingTimer = Util.RandRange(1f, 2f);
        m_rotSpeed = Util.RandRange(0f, 200f);
        m_rotAxis = Dice.OnSphere();
        // Bubbles only make sense below the surface, which lies at height 0.
        if (DoesEffects && Thing.Position.Y < 0)
        {
            ParticleManager.EmitBatchedParticle(ParticleManager.ID.batchedBubble, Thing.Position);
        }
    }

    protected override void Frame()
    {
        if (App.paused) return;
        if (m_parent.Alive()) { Detach(); return; }
        Thing.LocalRotation *= Maths.About(m_rotAxis, m_rotSpeed * Clock.Delta);
        // Checked each frame, since a piece may cross the surface: it falls in the air and floats
        // in the water.
        if (m_rigidbody.Alive()) m_rigidbody.OwnGravity = Thing.Position.Y > 0;
        m_floatingTimer -= Clock.Delta;
        // The end is tested before the fade, so the opacity written below stays above 0 and below
        // 1.
        if (m_floatingTimer <= 0) SpawnerManager.KillObject(Thing, false);
        else if (m_floatingTimer < FadeSeconds && m_sharedData != null && m_cachedRenderer.Alive())
        {
            Fade(m_cachedRenderer, m_sharedData);
        }
    }

    private void Fade(View view, SharedData group)
    {
        // The first piece to fade makes the see-through material from its own looks, and the
        // others take it over. If it shows no material, this is tried again in the next frame.
        group.FadeMaterial ??= view.Material is { } shown ? AutoDeleter.SeeThrough(shown, Thing) : null;
        if (group.FadeMaterial is not { } material) return;
        // The swap happens once per piece; after that only the opacity changes.
        if (!m_fading)
        {
            m_fading = true;
            view.Materials = Array.ConvertAll(view.Materials, _ => material);
        }
        // This writes to the material of the whole group. Pieces of one corpse start with the same
        // time and count down alike, so they agree on the value.
        material.Set("_Alpha", m_floatingTimer / FadeSeconds);
    }

    protected override void Removed()
    {
        // Only pieces that were loosened belong to a group and are counted.
        if (m_sharedData != null && --m_sharedData.Pieces <= 0) m_sharedData.FadeMaterial = null;
    }
}
