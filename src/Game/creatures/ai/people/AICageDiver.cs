/*
 * Ties a diver's life to the cage that holds him. Init hands over the cage and his point in it;
 * castaways from a wreck call it themselves with neither. While the cage lives he keeps to his
 * point, panics for a few seconds when it is jolted, and cannot be bitten, lured or sucked away.
 * OnCageDestroyed lets go of both references, which turns every later IsCaged test and sends him
 * fleeing to the surface. Two timers run from that moment, one for culling and one for a short
 * invincibility.
 */
using TypeID = TypeAttributes.TypeID;

/// <summary>Somebody in a diving cage: safe while it holds, and off to the surface when it breaks.</summary>
public class AICageDiver : AIAdrift
{
    private const float m_noCullTime = 5;
    /// <summary>
    /// Scales his offset from the cage's centre: a point 1 to the right and 0.5 above moves his
    /// safe place by 1.5 and 2.5.
    /// </summary>
    private static readonly Vector3 apart = new(1.5f, 5, 0);

    [Stored] public float m_invincibleTimeWhenCageBreaks = 1;

    private SharkCage? m_parentCage;
    private Thing? m_cagePoint;
    private SpawnedObject? m_spawnedObject;
    private TriggerBossCam? m_triggerBossCam;
    private float m_cullingTimer, m_invincibleTime;

    public bool isInvincible => m_invincibleTime > 0;

    protected override Thing? Cage => m_parentCage.OrNone()?.Thing;
    protected override bool BlowsBubbles => IsCaged;
    private bool IsOutOfReach => isInvincible || IsCaged;

    protected override void FirstFrame()
    {
        if (Get<Edible>() is { TypeID: TypeID.titanicShipwreckedFemale or TypeID.titanicShipwreckedMale }) Init(null, null);
    }

    public void Init(SharkCage? initParentCage, Thing? initCagePoint)
    {
        (m_parentCage, m_cagePoint) = (initParentCage, initCagePoint);
        m_triggerBossCam = Get<TriggerBossCam>();
        // While the cage holds, it decides when its divers go.
        m_spawnedObject = Add<SpawnedObject>();
        m_spawnedObject.On = false;
        m_cullingTimer = 0;
        SetUp(m_cagePoint.Alive() ? m_cagePoint.Position : Thing.Position);
    }

    public void OnCageDestroyed()
    {
        // Those who stay and shoot give each other room.
        if (m_parentCage.Alive() && m_cagePoint.Alive()) m_safePosition += (m_cagePoint.Position - m_parentCage.Thing.Position) * apart;
        (m_parentCage, m_cagePoint) = (null, null);
        // The cage must be forgotten first, or SetStateEvade would start a caged panic instead of
        // the flight to the surface. One who is stunned is left as he is and flees when the stun
        // ends.
        if (m_state is State.idle or State.evade) SetStateEvade(Shark);
        m_cullingTimer = m_noCullTime;
        m_invincibleTime = m_invincibleTimeWhenCageBreaks;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        // The timer passes zero on a single frame, so this happens once, 5 seconds after the cage
        // broke.
        if (m_cullingTimer > 0 && (m_cullingTimer -= Clock.Delta) <= 0 && m_spawnedObject.Alive()) m_spawnedObject.On = true;
        m_invincibleTime = MathF.Max(m_invincibleTime - Clock.Delta, 0);
        if (m_triggerBossCam.Alive()) m_triggerBossCam.On = !IsCaged;
        base.Frame();
    }

    protected override void UpdateIdle()
    {
        KeepPlace(m_cagePoint.Alive() ? m_cagePoint.Position : m_safePosition);
        var isAtEase = m_animControl.state is AnimControl.State.swim or AnimControl.State.idle;
        // The clip is asked as well as the state, so that a jolt does not break off an attack.
        if (isAtEase && m_parentCage.Alive() && m_parentCage.recentlyJolted) SetStateEvade(Shark);
    }

    protected override void UpdateEvade()
    {
        if (!IsCaged) { FleeToSurface(); return; }
        if (!m_cagePoint.Alive() || !m_targetObject.Alive()) return;
        ShrinkFrom(m_targetObject, m_cagePoint.Position);
        FaceCamera();
        // A caged panic lasts 5 seconds and then gives way to idle; outside the cage no time limit
        // applies.
        if (m_stateTime > PanicTime) SetStateIdle();
    }

    protected override Vector3 WithinReach(Vector3 place) => m_parentCage.Alive() ? m_parentCage.Inside(place) : place;

    private void FleeToSurface()
    {
        MoveTo(m_desiredSurfacePos);
        // The first frame near the surface takes the branch below, which changes clip and pace and
        // splashes once. Afterwards he faces the camera and keeps moving to his spot.
        if (m_atSurface)
        {
            FaceCamera();
            if (!App.LowOrMediumDevice) SplashNowAndThen();
        }
        else if (TouchesSurface)
        {
            m_atSurface = true;
            m_animControl.PlaySurfacePanic();
            SetMovementControlForFacingForwards(true);
            SplashAtOnce();
        }
    }

    /// <summary>
    /// The assignment inside the call stores the time in m_medusaStunTime and passes the same value
    /// on to Hold.
    /// </summary>
    public override void OnMedusaStun(float stunTime) => Hold(State.medusaStunned, m_medusaStunTime = stunTime, 0, stops: true);

    public override bool CanBeBitten() => !IsOutOfReach && base.CanBeBitten();
    public override bool CanBeVortexStunned() => !IsOutOfReach && base.CanBeVortexStunned();
    public override bool CanBeLured() => !IsOutOfReach && base.CanBeLured();
    /// <summary>
    /// Laser and frost reach him through the bars, so only the moment of invincibility keeps them
    /// off, unlike bites, vortex and lures.
    /// </summary>
    public override bool CanBeLaserStunned() => !isInvincible && base.CanBeLaserStunned();
    public override bool CanBeFrozen() => !isInvincible && base.CanBeFrozen();
}
