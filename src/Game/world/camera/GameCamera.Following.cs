/*
 * Works out where the camera should stand and how it is turned, while the rig's physics step does
 * the moving. UpdatePosition finds the shark, then lets the current state choose a goal in
 * m_desiredPosition. GoTowardsDesired either puts the rig there at once or leaves m_updatedPos,
 * m_targetPosition and m_zoomShare for the physics steps that follow. Intro and custom control
 * return before that hand-over. The field of view must be set before any framing, since the limits
 * around the shark are shares of the picture.
 */
using Area = AreaTransitionManager.Area;

/// <summary>Where the camera wants to be.</summary>
public sealed partial class GameCamera
{
    private const float MostTrackAhead = 12, TrackAheadShare = 0.1f, MostOfWidth = 0.5f, MostOfHeight = 0.3f, SecondsBehind = 0.2f;
    private const float MostAsideWide = 0.35f, MostAsideHigh = 0.22f, SecondsOfGliding = 0.33f;
    private const float FastShare = 0.9f, SpeedZoom = 20, ZoomPerSecond = 10, CalmWater = -2;
    private const float MegaBreachDistance = 25, HyperspaceZoom = 1.25f, DegreesPerSecond = 75;
    /// <summary>
    /// ScreenRange is WideScreen less OldScreen, 1.77 - 1.33 = 0.44, and has to change with them.
    /// </summary>
    private const float WideScreen = 1.77f, OldScreen = 1.33f, ScreenRange = 0.44f;

    /// <summary>The next time it follows the shark, it is there at once.</summary>
    public void Snap() => m_requestSnap = true;

    public Vector3 DesiredPosition => m_desiredPosition;

    /// <summary>So far beside the middle of what it would show there is more to see.</summary>
    public Vector2 LookAside { get; set; }

    /// <summary>The middle of what it would show without looking aside.</summary>
    public Vector2 StraightView { get; private set; }

    /// <summary>As long as there is one, the rig goes there.</summary>
    public Vector3? OverrideDesiredPosition { get => m_overrideDesiredPosition; set => m_overrideDesiredPosition = value; }

    /// <summary>From this speed on the shark counts as fast.</summary>
    public float ZoomThresholdVel
    {
        get
        {
            var stats = App.sharkStats.CurrentStats;
            return stats.speedMin + 0.6f * (stats.speedMax - stats.speedMin);
        }
    }

    /// <summary>1 at the usual distance.</summary>
    public float PerspectiveScaleFactor => m_rigidBody.Alive() ? -m_rigidBody.Thing.Position.Z / m_defaultDistance : 1;

    /// <summary>In a glide through rock the camera must keep up as well, or the ghost is gone from the picture.</summary>
    private Vector3 TargetVelocity => GameLogic.player?.Ability is ZELK.CrossWallsAbility { IsCrossing: true } glide
        ? glide.Velocity : m_targetRigidbody!.Velocity;

    private static bool IsInHyperspace => AreaTransitionManager.Instance is { currentArea: Area.Hyperspace };

    // ---- somebody else leads

    public void StartCustomControl(ICameraCustomControl controller)
    {
        // Whoever leads first keeps the lead: another controller is turned away until
        // EndCustomControl has run.
        if (m_state == State.cinematic) return;
        if (GameLogic.player is { } shark) shark.PrepareEnterCinematic();
        m_cameraController = controller;
        m_state = State.cinematic;
    }

    public void EndCustomControl()
    {
        if (m_state != State.cinematic) return;
        m_cameraController = null;
        // An interrupted intro is not taken up again. The next UpdatePosition turns this into
        // distributed if bosses have reported.
        m_state = State.ahead;
        if (GameLogic.player is { } shark) shark.PrepareExitCinematic();
    }

    // ---- set-up

    private void FindTarget()
    {
        // A living target is kept, so a new shark is taken up only once the old Thing is gone.
        if (m_target.Alive() || GameLogic.player is not { } shark) return;
        m_target = shark.Thing;
        m_targetRigidbody = m_target.GetAbove<Body>();
    }

    private void SetFieldOfView()
    {
        m_FOVCurrent = App.sharkStats.OrNone()?.CurrentStats is { isSeenFromFurther: true } ? m_FOVMega : m_FOVDefault;
        m_norvCamera.FieldOfView = m_FOVCurrent;
        // The height seen at distance 1; times a distance it gives the height seen there. At 30
        // degrees it is 2 * tan(15°) = 0.536, so about 8 units at distance 15.
        m_fovFracY = 2 * MathF.Tan(m_FOVCurrent * 0.5f * Maths.ToRadians);
        m_fovFracX = m_fovFracY * m_norvCamera.Aspect;
    }

    /// <summary>A run opens from afar and closes in.</summary>
    private void SetFramingConstants()
    {
        var shape = Math.Clamp(m_norvCamera.Aspect, OldScreen, WideScreen);
        // A narrower picture is seen from further away: with a modifier of 10, a shape of 1.55
        // adds 5, one of 1.33 or less the full 10, and one of 1.77 or more nothing.
        m_aspectRatioModifier = m_maxAspectRatioDistanceModifier * (WideScreen - shape) / ScreenRange;
        m_lastZoomOffset = SpeedZoom;
    }

    // ---- every frame

    private void UpdatePosition()
    {
        FindTarget();
        m_desiredRotation = Quaternion.Identity;
        switch (m_state)
        {
            case State.ahead or State.distributed:
                // Chosen anew from the bosses reported since the last update. AfterFrame sets the
                // count back to 0, so whoever stops reporting is dropped.
                m_state = m_numBosses > 0 ? State.distributed : State.ahead;
                if (m_numBosses > 0) FrameBosses(); else LookAhead();
                break;
            case State.playerFixed: StayBefore(); break;
            case State.megaBreach: FollowMouth(); break;
            case State.intro: TakeFromIntro(); return;
            case State.cinematic:
                // PhysicsStep leaves a kinematic rig alone, so it does not pull against the
                // controller. GoTowardsDesired frees it again.
                if (m_rigidBody.Alive()) m_rigidBody.Kinematic = true;
                m_cameraController?.OnUpdate();
                return;
            default: return;
        }
        m_lastState = m_state;
        if (m_target.Alive()) GoTowardsDesired();
    }

    private void GoTowardsDesired()
    {
        if (m_firstTime || m_requestSnap)
        {
            // Cleared only here, so a requested snap outlasts an intro, a cinematic or a time
            // without a shark. From now on hasInitialized is true.
            m_firstTime = m_requestSnap = false;
            m_rigidBody!.Kinematic = true;
            m_rigidBody.Thing.Teleport(m_desiredPosition);
            (m_updatedPos, m_updatedRot) = (m_desiredPosition, m_desiredRotation);
            m_targetPosition = m_target!.Position;
            FogController.UpdateNow();
            return;
        }
        m_rigidBody!.Kinematic = false;
        m_updatedPos = m_desiredPosition;
        // Belongs to the m_updatedPos just set: Goal adds what the shark has swum since. A goal of
        // 13 made with the shark at 10 becomes 13.5 once the shark is at 10.5.
        m_targetPosition = m_target!.Position;
        // The share of the remaining depth that each physics step covers, not a distance: 5 at
        // 1/60 second gives 0.083.
        m_zoomShare = Clock.Delta * m_zoomLerpUnitsPerSecond;
        m_updatedRot = TurnTowards(m_transform.Rotation, m_desiredRotation, DegreesPerSecond * Clock.Delta);
    }

    private static Quaternion TurnTowards(Quaternion from, Quaternion to, float mostDegrees)
    {
        var angle = Maths.AngleBetween(from, to);
        // Equal rotations end here too, so the division never meets an angle of 0. At 10 degrees
        // apart with 1.25 allowed, the share is 0.125.
        return angle <= mostDegrees ? to : Maths.Slerp(from, to, mostDegrees / angle);
    }

    private void LookAhead()
    {
        if (!m_target.Alive()) return;
        m_desiredPosition = m_target.Position;
        var distance = m_defaultDistance + m_aspectRatioModifier;
        if (m_targetRigidbody.Alive())
        {
            TrackAhead(TargetVelocity);
            m_desiredPosition += m_trackAhead;
            if (GameLogic.player is { } shark && shark.Thing == m_target) distance += ZoomFor(shark, TargetVelocity.Length());
        }
        // Hyperspace drops the zoom for speed and height as well as CameraZoom: a distance of 15
        // becomes 18.75.
        if (IsInHyperspace) distance = (m_defaultDistance + m_aspectRatioModifier) * HyperspaceZoom;
        else distance *= CameraZoom;
        KeepInView(m_target.Position, distance);
        StraightView = m_desiredPosition.XY();
        if (!IsInHyperspace) TurnAside(m_target.Position, distance);
        // Depth comes last. KeepInView leaves no play in Z, so until here it is the shark's own,
        // whatever m_trackAhead.Z has added.
        m_desiredPosition.Z -= distance;
    }

    /// <summary>Looking ahead of a sprint must not lose the shark itself over the edge of the picture. The rig glides a little behind.</summary>
    private void KeepInView(Vector3 shark, float distance)
    {
        // Shares of half the picture: at distance 15 and 30 degrees half the height is 4.02, so
        // the goal may lie 1.2 above or below the shark. A climb at speed 10 allows 2 more.
        var most = new Vector3(m_fovFracX * MostOfWidth, m_fovFracY * MostOfHeight, 0) * (distance / 2);
        if (m_targetRigidbody.Alive()) most += Vector3.Abs(TargetVelocity).XY0() * SecondsBehind;
        m_desiredPosition = Vector3.Clamp(m_desiredPosition, shark - most, shark + most);
    }

    /// <summary>But the shark stays near the middle, and still sees where it swims, although the rig glides behind.</summary>
    private void TurnAside(Vector3 shark, float distance)
    {
        var most = new Vector3(m_fovFracX * MostAsideWide, m_fovFracY * MostAsideHigh, 0) * (distance / 2);
        if (m_targetRigidbody.Alive()) shark += TargetVelocity.XY0() * SecondsOfGliding;
        // The window is widened to take in the goal itself, so only the turn aside is limited and
        // a LookAside of zero moves nothing. With a goal of 4 and a window of -2.5 to 2.5 it
        // reaches to 4: 3 aside stays at 4, -3 gives 1.
        var (low, high) = (Vector3.Min(m_desiredPosition, shark - most), Vector3.Max(m_desiredPosition, shark + most));
        m_desiredPosition = Vector3.Clamp(m_desiredPosition + LookAside.XY0(), low, high);
    }

    private void TrackAhead(Vector3 velocity)
    {
        var raw = new Vector3(velocity.X * m_trackAheadTime, velocity.Y * m_trackAheadTime, velocity.Z);
        if (raw.LengthSquared() > MostTrackAhead * MostTrackAhead) raw = raw.Unit() * MostTrackAhead;
        // Each call covers a tenth of the rest, so a sudden turn does not jerk the picture:
        // towards 5 it goes 0, 0.5, 0.95. Z is taken over at once.
        m_trackAhead = Vector3.Lerp(m_trackAhead, raw, TrackAheadShare).WithZ(raw.Z);
    }

    /// <summary>The faster and the higher, the more of the sea is shown.</summary>
    private float ZoomFor(ZELK.Player shark, float speed)
    {
        var usual = App.sharkStats.Alive() ? App.sharkStats.sharkSpeed : 10;
        var height = m_target!.Position.Y;
        // With a usual speed of 10 the zoom begins above 9, reaches 10 units at 14 and the full 20
        // at 19. Near the surface and above it the goal is 0.
        var goal = speed > FastShare * usual && height < CalmWater ? SpeedZoom * Maths.Clamp01((speed - FastShare * usual) / usual) : 0;
        m_lastZoomOffset = Util.MoveTowardsWithDamping(m_lastZoomOffset, goal, Clock.Delta * ZoomPerSecond, 1, 0.125f);
        var altitude = shark.HighAltitudeZoomOut * Maths.Between(0, m_airJawsHeightThreshold, height);
        return m_lastZoomOffset + altitude + (shark.isVortexSuctionActive ? m_vortexExtraZOffset : 0);
    }

    private static float CameraZoom => GameLogic.player is { } shark ? shark.CameraZoom : 1;

    private void StayBefore()
    {
        // The depth counts from the plane at Z 0, not from the shark's own Z, and neither speed
        // nor CameraZoom changes it.
        if (m_target.Alive()) m_desiredPosition = m_target.Position.WithZ(-(m_defaultDistance + m_aspectRatioModifier));
    }

    private void FollowMouth()
    {
        if (GameLogic.player is not { } shark) return;
        var mouth = shark.mouthPoint.OrNone() ?? shark.Thing;
        m_desiredPosition = mouth.Position - new Vector3(0, 0, MegaBreachDistance);
    }

    /// <summary>
    /// Fills m_updatedPos and m_updatedRot itself, because this state skips GoTowardsDesired;
    /// otherwise PhysicsStep and Apply would hold on to the old ones.
    /// </summary>
    private void TakeFromIntro()
    {
        if (!m_intro.Alive()) return;
        (m_desiredPosition, m_desiredRotation) = (m_intro.OutputPosition, m_intro.OutputRotation);
        (m_updatedPos, m_updatedRot) = (m_desiredPosition, m_desiredRotation);
    }
}
