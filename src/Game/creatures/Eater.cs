/// <summary>
/// The mouth of whatever eats: where its prey is held, shaken and swallowed, and for how long. The player's shark, its babies and
/// predators have one.
/// </summary>
[FrameOrder(-20)]
public sealed partial class Eater : Component
{
    public const float GlobalTimePerShake = 0.3f;
    private const float MostBlood = 20, FullFlow = 5, LeastRate = 1.5f, HighestRate = 3.5f;

    private Thing? m_mouthPoint, m_shakePoint, m_swallowPoint, m_overridePoint;
    private float m_victimFadeAlpha = 1;
    private bool m_isPlayer, m_isBaby, m_isShaking, m_forcedShaking, m_swallowShaderActive;
    private Vector3 m_baseMouthPoint;
    private float m_shakeTimeDone, m_shakeTimeRequired;
    private List<TypeAttributes.TypeID>? m_overRideOnBitten;
    private AttachedParticleEmitter? m_bloodEmitter;

    /// <summary>Blood still to come from the mouth.</summary>
    public float LitresOfBloodToEmit { get; set; }

    [NeverGone] public Thing? mouthPoint { get => m_mouthPoint.OrNone(); set => m_mouthPoint = value; }
    [NeverGone] public Thing? shakePoint { get => m_shakePoint.OrNone(); set => m_shakePoint = value; }
    [NeverGone] public Thing? swallowPoint { get => m_swallowPoint.OrNone(); set => m_swallowPoint = value; }
    [NeverGone] public Thing? overridePoint { get => m_overridePoint.OrNone(); set => m_overridePoint = value; }

    /// <summary>Prey fades while it is shaken for the last second.</summary>
    public float victimFadeAlpha { get => m_victimFadeAlpha; set => m_victimFadeAlpha = value; }

    public bool isPlayer { get => m_isPlayer; set => m_isPlayer = value; }
    public bool isBaby { get => m_isBaby; set => m_isBaby = value; }
    public bool isShaking => m_isShaking;

    /// <summary>Shakes until told to stop.</summary>
    public bool forcedShaking { set => m_isShaking = m_forcedShaking = value; }

    /// <summary>In this frame an effect of swallowing rules the mouth point.</summary>
    public bool swallowShaderActive { set => m_swallowShaderActive = value; }

    public void Init(Thing? mouth, Thing? swallow, Thing? shake, bool emitsBlood, bool isPlayer, Thing? overridePoint = null,
        List<TypeAttributes.TypeID>? overRideOnBitten = null)
    {
        m_mouthPoint = mouth;
        m_swallowPoint = swallow;
        m_shakePoint = shake;
        m_overridePoint = overridePoint;
        m_isPlayer = isPlayer;
        m_overRideOnBitten = overRideOnBitten;
        if (mouth.Alive()) m_baseMouthPoint = mouth.LocalPosition;
        m_isBaby = Thing.Has<BabyShark>();
        if (!emitsBlood || m_bloodEmitter.Alive() || !mouth.Alive()) return;
        m_bloodEmitter = mouth.Add<AttachedParticleEmitter>();
        m_bloodEmitter.ParticlesToEmit = ParticleManager.ID.bloodTrail;
    }

    /// <summary>A type that it may eat however large it is.</summary>
    public bool CanEatThis(TypeAttributes.TypeID type) => m_overRideOnBitten != null && m_overRideOnBitten.Contains(type);

    /// <summary>A new bite never shortens a running shake.</summary>
    public void SetShakeTime(float seconds)
    {
        if (seconds <= 0) { StopShaking(); return; }
        if (m_isShaking) seconds = MathF.Max(m_shakeTimeRequired - m_shakeTimeDone, seconds);
        m_shakeTimeRequired = seconds;
        m_shakeTimeDone = 0;
        m_isShaking = true;
    }

    public void StopShaking()
    {
        m_shakeTimeDone = m_shakeTimeRequired = 0;
        m_isShaking = false;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        Bleed();
        if (m_forcedShaking)
        {
            m_isShaking = true;
            m_victimFadeAlpha = 1;
        }
        else if (m_isShaking)
        {
            m_shakeTimeDone += Clock.Delta;
            m_victimFadeAlpha = Maths.Clamp01(m_shakeTimeRequired - m_shakeTimeDone);
            if (m_shakeTimeDone >= m_shakeTimeRequired) m_isShaking = false;
        }
    }

    /// <summary>The more blood is left, the faster it comes.</summary>
    private void Bleed()
    {
        if (!m_bloodEmitter.Alive()) return;
        if (LitresOfBloodToEmit <= 0)
        {
            m_bloodEmitter.EmissionRate = 0;
            return;
        }
        LitresOfBloodToEmit = MathF.Min(LitresOfBloodToEmit - m_bloodEmitter.AmountEmitted, MostBlood);
        m_bloodEmitter.AmountEmitted = 0;
        m_bloodEmitter.EmissionRate = Maths.Lerp(LeastRate, HighestRate, LitresOfBloodToEmit / FullFlow) * GameLogic.BloodEmissionRate;
    }

    protected override void AfterFrame()
    {
        if (!m_mouthPoint.Alive()) return;
        if (m_overridePoint.Alive()) m_mouthPoint.Position = m_overridePoint.Position;
        if (!m_swallowShaderActive) return;
        m_mouthPoint.LocalPosition = m_baseMouthPoint;
        m_swallowShaderActive = false;
    }
}
