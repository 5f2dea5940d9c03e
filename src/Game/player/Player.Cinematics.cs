namespace ZELK;

/// <summary>Portals and areas take the shark over, lead it, and give it back.</summary>
public partial class Player
{
    private const float CloseEnough = 0.5f;

    /// <summary>A stream of bubbles around the shark on its way to another area.</summary>
    public bool EnablePortalBubbles
    {
        set
        {
            if (value && !m_portalBubbles.Alive())
            {
                m_portalBubbles = ParticleManager.SpawnAttached(ParticleManager.ID.bubbleSphereBoostMassive, Thing, float.PositiveInfinity);
            }
            else if (!value && m_portalBubbles.Alive()) m_portalBubbles.Thing.Remove();
        }
    }

    public bool CanEnterPortal() => !isDead && !isInCinematic;

    public void OnPortalEnter(Portal p)
    {
        PrepareEnterCinematic();
        m_cinematicState = CinematicState.portalEnter;
        SwimTo(p);
        m_cinematicEnterPos = position;
        m_portalEnterInitialStage = true;
        (m_cinematicSplineLerpValue, m_cinematicSplineLerpRate) = (0, 1);
        velocity = Vector3.Zero;
    }

    public void OnPortalExit(Portal p)
    {
        m_cinematicState = CinematicState.portalExit;
        SwimTo(p);
        // Out of the door the nose points to the right.
        m_transform.Rotation = Quaternion.Identity;
        m_transform.MarkTeleported();
        m_cinematicAtTargetPos = false;
        m_portalEnterInitialStage = false;
    }

    private void SwimTo(Portal p)
    {
        m_cinematicPortal = p;
        m_cinematicTargetPos = p.outsidePoint.Position;
        OnPortalAllowFasterMovement();
    }

    public void OnPortalAllowFasterMovement() => m_cinematicSwimSpeed = Math.Clamp(m_baseSpeed, m_portalSwimSpeedMin, m_portalSwimSpeedMax);

    // ---- taking over and giving back

    public void PrepareEnterCinematic()
    {
        AbortShake();
        poison.End();
        StopBoost();
        m_cinematicAtTargetPos = false;
        SetSteered(false);
        DetachProjectiles();
        DetachEdibles();
        if (m_jetPack.Alive()) m_jetPack.ForceStopSounds();
    }

    public void PrepareExitCinematic()
    {
        // From here on it cannot leave the plane it is in, so that must be the plane of play.
        if (position.Z != 0) Thing.Position = position.XY0();
        SetSteered(true);
        if (m_movementControl.Alive()) m_movementControl.MoveTowardsVelocity(Vector3.Zero, false, false);
        m_sharkCanMove = true;
        m_cinematicPortal = null;
        DetachProjectiles();
        DetachEdibles();
    }

    private void SetSteered(bool on)
    {
        if (m_movementControl.Alive()) m_movementControl.On = on;
        if (m_rigidbody.Alive()) m_rigidbody.FreezePosition = on ? Axes.Z : Axes.None;
        if (m_cachedCollider.Alive()) m_cachedCollider.On = on;
        if (Thing.GetBelow<HeadCollision>()?.Get<Collider>() is { } head) head.On = on;
        if (GameLogic.gameCamera.OrNone() is { } camera) camera.m_state = on ? GameCamera.State.ahead : GameCamera.State.playerFixed;
    }

    /// <summary>What sticks in the shark stays behind.</summary>
    public void DetachProjectiles()
    {
        foreach (var shot in Thing.GetAllBelow<Projectile>(withInactive: true)) shot.Thing.Parent = null;
    }

    public void DetachEdibles()
    {
        if (!m_mouthPoint.Alive()) return;
        foreach (var prey in m_mouthPoint.GetAllBelow<Edible>(withInactive: true)) prey.Thing.Parent = null;
    }

    // ---- the way

    public void UpdateCinematicMovement()
    {
        if (!m_sharkCanMove) return;
        if (m_portalEnterInitialStage && m_cinematicPortal.Alive()) FollowEntry(m_cinematicPortal);
        var way = m_cinematicTargetPos - position;
        if (way.Length() < CloseEnough)
        {
            m_cinematicAtTargetPos = true;
            return;
        }
        if (m_cinematicAtTargetPos || !m_rigidbody.Alive()) return;
        var v = m_rigidbody.Velocity;
        Util.MoveTowardsVector3WithDamping(ref v, way.Unit() * m_cinematicSwimSpeed, Clock.Delta * 100, 1, 0.125f);
        m_rigidbody.Velocity = v;
        var ahead = Maths.Look(way) * Maths.About(Vector3.UnitY, -90);
        m_rigidbody.AngularVelocity = Util.GetAngularVelocityForRotationBlend(m_transform.Rotation, ahead, 200, 45);
    }

    /// <summary>In a curve through the door.</summary>
    private void FollowEntry(Portal portal)
    {
        m_cinematicAtTargetPos = false;
        m_cinematicSplineLerpValue += m_cinematicSplineLerpRate * Clock.Delta;
        if (m_cinematicSplineLerpValue > 1)
        {
            m_cinematicSplineLerpValue = 1;
            m_portalEnterInitialStage = false;
        }
        m_cinematicTargetPos = Util.GetSimpleSplinePoint(m_cinematicEnterPos, portal.insideGuidePoint.Position, portal.insidePoint.Position, m_cinematicSplineLerpValue);
    }

    public void UpdateCinematicBehaviour()
    {
        if (m_cinematicState != CinematicState.portalExit || !m_cinematicAtTargetPos) return;
        EndDoorSwim();
    }

    /// <summary>The player steers again.</summary>
    public void EndDoorSwim()
    {
        m_cinematicState = CinematicState.none;
        PrepareExitCinematic();
        if (CurrentArea != AreaTransitionManager.Area.CrabCave && UIHudManager.Instance.OrNone() is { } hud) hud.HideAbilityButton(false);
    }
}
