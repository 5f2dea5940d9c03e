/// <summary>
/// The eye of a run. It stands on a rig that follows the shark, and after every frame it tells what it shows of the plane of play:
/// by these rectangles creatures come and go. Until then everybody reads those of the frame before.
/// </summary>
[FrameOrder(90)]
public sealed partial class GameCamera : Component
{
    public enum State
    {
        /// <summary>Follows the shark and looks ahead of it.</summary>
        ahead,

        /// <summary>Stays right before the shark while something leads it.</summary>
        playerFixed,

        /// <summary>Shows the shark together with what threatens it.</summary>
        distributed,

        megaBreach,
        intro,

        /// <summary>Somebody else moves the camera.</summary>
        cinematic,

        cinematicPaused,
    }

    private const int BackgroundFishQueue = 2010;

    /// <summary>How far the background lies behind the play.</summary>
    private const float BackgroundDepth = 100, BackgroundKeepAliveShare = 0.75f;

    // ---- what everybody reads

    /// <summary>Where the camera was after the last frame, shaking included.</summary>
    public static Vector3 position { get; private set; }
    public static float positionX { get; private set; }
    public static float positionY { get; private set; }
    public static float positionZ { get; private set; }

    /// <summary>What is shown of the plane of play, and the larger piece in which places stay awake. None before there is a camera.</summary>
    public static FastBounds2D? screenWorldBoundsFast { get; private set; }
    public static FastBounds2D? keepAliveWorldBoundsFast { get; private set; }

    private static Material? m_backgroundFishMaterial;

    /// <summary>Shapes in the haze far behind the play.</summary>
    public static Material? BackgroundFishMaterial => m_backgroundFishMaterial;

    private readonly FastBounds2D m_screenWorldBounds = new(), m_keepAliveWorldBounds = new();
    private readonly FastBounds2D m_screenBackgroundBounds = new(), m_keepAliveBackgroundBounds = new();
    private readonly Vector4[] m_frustumPlanes = new Vector4[6];

    public FastBounds2D ScreenWorldBounds => m_screenWorldBounds;
    public FastBounds2D KeepAliveWorldBounds => m_keepAliveWorldBounds;
    public FastBounds2D ScreenBackgroundBounds => m_screenBackgroundBounds;
    public FastBounds2D KeepAliveBackgroundBounds => m_keepAliveBackgroundBounds;

    /// <summary>Width and height that are seen at distance 1.</summary>
    public float fovFracX => m_fovFracX;
    public float fovFracY => m_fovFracY;

    /// <summary>It has found the shark; before that nothing comes to life.</summary>
    public bool hasInitialized => !m_firstTime;

    public Camera? NorvCamera => m_norvCamera.OrNone() ?? Get<Camera>();
    [NeverGone] public Body? RigidBody => m_rigidBody.OrNone();

    /// <summary>Short pieces of music that celebrate something play here.</summary>
    [NeverGone] public SoundSource? jingleSource => m_jingleAudioSource.OrNone();

    /// <summary>The tunes of gold rushes and of hyperspace play here, where no fanfare cuts them off.</summary>
    [NeverGone] public SoundSource? tuneSource => m_tuneAudioSource.OrNone();

    // ---- its parts

    private Thing m_transform = null!;
    private Camera m_norvCamera = null!;
    private Body? m_rigidBody;
    private Thing? m_target;
    private Body? m_targetRigidbody;
    private bool m_firstTime = true;
    private float m_fovFracX = 1, m_fovFracY = 1;
    private float m_keepAliveBoundsScale = 2;
    private float m_cameraShake;
    private SoundSource? m_musicAudioSource, m_jingleAudioSource, m_tuneAudioSource, m_aboveWaterAudioSource, m_underWaterAudioSource;

    /// <summary>The depth at which the sea sounds at its fullest.</summary>
    [Stored] public float m_underwaterSoundAttenuationDistance = 30;

    /// <summary>One of these hears the game when this camera is gone.</summary>
    [Stored] public Camera?[] otherCameras = [];

    // ---- where it goes

    public State m_state;
    private State m_lastState;
    private bool m_requestSnap;
    private Vector3 m_updatedPos, m_trackAhead, m_desiredPosition, m_targetPosition;
    private Quaternion m_updatedRot = Quaternion.Identity, m_desiredRotation = Quaternion.Identity;
    private IntroCinematic? m_intro;
    private ICameraCustomControl? m_cameraController;
    private Vector3? m_overrideDesiredPosition;
    private float m_aspectRatioModifier, m_FOVCurrent, m_lastZoomOffset, m_zoomShare, m_persistentVelocityScale = 1;

    [Stored] public float m_defaultDistance = 15, m_vortexExtraZOffset = 5, m_maxAspectRatioDistanceModifier = 10;
    [Stored] public float m_FOVDefault = 30, m_FOVMega = 35;
    [Stored] public float m_trackAheadTime = 0.5f, m_zoomLerpUnitsPerSecond = 5, m_airJawsHeightThreshold = 40;
    [Stored] public float m_bossCamBoundsMargin = 10, m_maxBossCamRange = 10;
    [Stored] public int m_maxNumberToTrack = 4;

    private Thing[] m_bossList = [];
    private float[] m_bossWeightsList = [];
    private Thing[] m_splineRootList = [];
    private int m_numBosses, m_numSplines;

    // ---- hooks

    protected override void Wake()
    {
        m_backgroundFishMaterial = new Material("creature", "background fish") { Queue = BackgroundFishQueue }
            .Keyword("TINT_ON").Set("_Tint", Colour.Hex("1C527E")).Set("_TintIntensity", 0.8f);
        screenWorldBoundsFast = m_screenWorldBounds;
        keepAliveWorldBoundsFast = m_keepAliveWorldBounds;
    }

    protected override void FirstFrame()
    {
        if (Get<Camera>() is not { } eye)
        {
            On = false;
            return;
        }
        m_transform = Thing;
        m_norvCamera = eye;
        if (Deza._Instance.Alive()) m_keepAliveBoundsScale = KeepAliveScale(PlatformUtils.Instance.deviceType);
        MakeRig();
        FindTarget();
        SetFieldOfView();
        m_intro = Get<IntroCinematic>();
        m_state = m_intro is { On: true } ? State.intro : State.ahead;
        m_bossList = new Thing[m_maxNumberToTrack];
        m_bossWeightsList = new float[m_maxNumberToTrack];
        m_splineRootList = new Thing[m_maxNumberToTrack];
        UpdatePosition();
        Apply();
        SetFramingConstants();
        StartSounds();
        if (GUIRoot.Instance.OrNone() is { } ui) ui.EnableAudioListener = false;
    }

    private static float KeepAliveScale(PlatformUtils.DeviceType tier) => tier switch
    {
        PlatformUtils.DeviceType.low => 1.5f,
        PlatformUtils.DeviceType.medium => 1.75f,
        _ => 2,
    };

    protected override void AfterFrame()
    {
        UpdateSounds();
        // A way through a portal ends behind the results, too.
        if (App.paused && !m_requestSnap) return;
        UpdatePosition();
        Apply();
        m_numBosses = m_numSplines = 0;
    }

    /// <summary>For whoever has just put the shark somewhere else.</summary>
    public void ForceUpdate() => AfterFrame();

    protected override void SwitchedOff()
    {
        foreach (var other in otherCameras)
        {
            if (other.Alive() && other.Thing.Layer == GameLayers.GUI && !other.Thing.Has<SoundListener>()) other.Add<SoundListener>();
        }
    }
}
