/*
 * Watches up to three points of an object against the surface at height 0 and answers with
 * particles and sound. FirstFrame looks up the points, drops the effects that the device is too
 * weak for, and borrows a paused emitter for foam and one for bubbles. From then on Frame reads
 * the body's velocity, lets Run pause or release each emitter by its own frame counter, and ends
 * with Splash, which compares the splash point's height with that of the last frame. Splashes are
 * single bursts through ParticleManager and need no borrowed emitter.
 */
using ID = ParticleManager.ID;

/// <summary>What the water does around anything but the player's shark: splashes, foam behind it, and bubbles below.</summary>
[FrameOrder(-20)]
public sealed class Splasher : Component
{
    /// <summary>
    /// The number of a size is the index into m_splashExitFX and m_splashEnterFX, so the order here
    /// and there must agree; WakeSize goes with m_wakeFX in the same way.
    /// </summary>
    public enum SplashSize { small, medium, large }
    public enum WakeSize { small, medium, large }

    /// <summary>Whatever is higher than this did not just leave the water.</summary>
    private const float HighestExit = 10;

    private static readonly ID[] m_splashExitFX = [ID.splashJumpSmall, ID.splashJumpMedium, ID.splashJumpLarge];
    private static readonly ID[] m_splashEnterFX = [ID.splashSmall, ID.splashMedium, ID.splashLarge];
    private static readonly ID[] m_wakeFX = [ID.surfaceTrailSmall, ID.surfaceTrailMedium, ID.surfaceTrailLarge];

    [Stored] public bool m_doExitSplash = true, m_doEnterSplash = true, m_doSurfaceWake, m_doUnderWaterBubbles;
    [Stored] public SplashSize m_splashSize = SplashSize.medium;
    [Stored] public WakeSize m_wakeSize = WakeSize.medium;

    /// <summary>Slower ones slip through the surface without a splash.</summary>
    [Stored] public float m_exitSplashMinSpeedY = 4, m_enterSplashMinSpeedY = 4;

    /// <summary>Foam needs this speed, between these heights, for so many frames.</summary>
    [Stored] public float m_wakeMinSpeedX = 4, m_wakeTop = 0.5f, m_wakeBottom = -1;
    [Stored] public int m_wakeMinFrames = 16;

    [Stored] public float m_bubbleMinSpeed = 4, m_bubbleTop = -1.5f;
    [Stored] public int m_bubbleMinFrames = 16;

    [Stored] public PlatformUtils.DeviceType m_minDeviceQualityForSplash, m_minDeviceQualityForWake, m_minDeviceQualityForBubbles;

    /// <summary>Objects below this one; without a name it is this one itself.</summary>
    [Stored] public string m_splashPointName = "", m_wakePointName = "", m_bubblePointName = "";

    private Thing m_transform = null!, m_splashPoint = null!, m_wakePoint = null!, m_bubblePoint = null!;
    private Body? m_rigidbody;
    private Emitter? m_wakeEmitter, m_bubbleEmitter;
    private int m_wakeEnableFrames, m_bubbleEnableFrames;
    private float m_oldSplashPointY;

    protected override void FirstFrame()
    {
        m_transform = Thing;
        // The body at the root goes first, as this component may sit on a child. With no body at
        // all Frame takes the velocity as zero.
        m_rigidbody = m_transform.Root.Get<Body>() ?? Get<Body>();
        m_splashPoint = Find(m_splashPointName);
        m_wakePoint = Find(m_wakePointName);
        m_bubblePoint = Find(m_bubblePointName);
        // Must come before the emitters are borrowed, because it clears the flags that decide
        // whether they are.
        FitToComputer();
        if (m_doSurfaceWake) m_wakeEmitter = Borrow(m_wakeFX[(int)m_wakeSize], m_wakePoint);
        if (m_doUnderWaterBubbles) m_bubbleEmitter = Borrow(ID.bubbleSphere, m_bubblePoint);
        // Without this the old height would be 0, and an object that starts at height 5 and moves
        // fast would splash in its first frame.
        m_oldSplashPointY = m_splashPoint.Position.Y;
    }

    /// <summary>
    /// A name that is not found also falls back to this object, so the lookup costs a wrong place
    /// at worst and not a null.
    /// </summary>
    private Thing Find(string name) => name == "" ? m_transform : Util.FindSubObjectTransform(m_transform, name) ?? m_transform;

    private void FitToComputer()
    {
        // With no living Deza._Instance the device counts as ultra, and PlatformUtils is not
        // asked.
        var tier = Deza._Instance.Alive() ? PlatformUtils.Instance.deviceType : PlatformUtils.DeviceType.ultra;
        if (tier < m_minDeviceQualityForSplash) m_doEnterSplash = m_doExitSplash = false;
        // The flag can only be cleared here: an effect switched off in the stored data stays off
        // on every device.
        m_doSurfaceWake &= tier >= m_minDeviceQualityForWake;
        m_doUnderWaterBubbles &= tier >= m_minDeviceQualityForBubbles;
    }

    private static Emitter? Borrow(ID effect, Thing point)
    {
        var emitter = ParticleManager.SpawnAttached(effect, point, Emitter.InfiniteLife);
        // Paused at once, so that nothing shows until Run has counted enough frames.
        if (emitter.Alive()) emitter.Pause();
        return emitter;
    }

    protected override void Frame()
    {
        var velocity = m_rigidbody.Alive() ? m_rigidbody.Velocity : Vector3.Zero;
        var wake = m_wakePoint.Position;
        if (m_wakeEmitter.Alive())
        {
            // Foam follows the wake point sideways but is held at the surface, whatever the
            // point's height.
            m_wakeEmitter.Thing.Position = new Vector3(wake.X, 0, wake.Z);
            var wanted = wake.Y >= m_wakeBottom && wake.Y <= m_wakeTop && MathF.Abs(velocity.X) >= m_wakeMinSpeedX;
            Run(m_wakeEmitter, wanted, ref m_wakeEnableFrames, m_wakeMinFrames);
        }
        if (m_bubbleEmitter.Alive())
        {
            var wanted = wake.Y <= m_bubbleTop && velocity.Length() >= m_bubbleMinSpeed;
            Run(m_bubbleEmitter, wanted, ref m_bubbleEnableFrames, m_bubbleMinFrames);
        }
        Splash(m_splashPoint.Position, MathF.Abs(velocity.Y));
    }

    /// <summary>
    /// Counts the frames in a row in which the effect is wanted. With needed 16 the first sixteen
    /// only count and the seventeenth releases the emitter; one unwanted frame pauses it and starts
    /// the count again from 0.
    /// </summary>
    private static void Run(Emitter emitter, bool wanted, ref int frames, int needed)
    {
        if (!wanted)
        {
            frames = 0;
            if (!emitter.isPaused) emitter.Pause();
        }
        else if (frames < needed) frames++;
        else if (emitter.isPaused) emitter.UnPause();
    }

    private void Splash(Vector3 point, float speed)
    {
        var before = m_oldSplashPointY;
        // Stored whether or not a splash follows, so that one crossing is seen in one frame only.
        m_oldSplashPointY = point.Y;
        // Height 0 counts as under water in both tests. At speed 6, going from -0.5 to 0.4 is an
        // exit and from 0.4 to 0 an entry. A jump from -3 to 12 ends above HighestExit and stays
        // silent.
        if (m_doExitSplash && point.Y > 0 && point.Y < HighestExit && speed > m_exitSplashMinSpeedY && before <= 0)
        {
            Burst(m_splashExitFX[(int)m_splashSize], Sfx.sfx_water_splash_breach_01, point);
        }
        if (m_doEnterSplash && point.Y <= 0 && speed > m_enterSplashMinSpeedY && before > 0)
        {
            Burst(m_splashEnterFX[(int)m_splashSize], Sfx.sfx_water_splash_01, point);
        }
    }

    private static void Burst(ID effect, Sfx sound, Vector3 point)
    {
        ParticleManager.EmitBatchedParticle(effect, point with { Y = 0 });
        // The sound is placed at the player's shark and not at the splash; without a shark there
        // are drops but no sound.
        if (App.soundPlayer.Alive() && GameLogic.player is { } shark) App.soundPlayer.PlaySoundEffectAtPos(sound, shark.position);
    }

    protected override void SwitchedOff()
    {
        if (m_wakeEmitter.Alive()) m_wakeEmitter.Pause();
        if (m_bubbleEmitter.Alive()) m_bubbleEmitter.Pause();
        // Foam and bubbles must earn their full count of frames again after the object is switched
        // back on.
        m_wakeEnableFrames = m_bubbleEnableFrames = 0;
    }

    protected override void Removed() { if (m_wakeEmitter.Alive()) m_wakeEmitter.SwitchOff(); }
}
