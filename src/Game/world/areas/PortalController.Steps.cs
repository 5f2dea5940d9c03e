/*
 * Drives the journey as a chain of timed steps: Frame adds up m_stateTime and picks the work by
 * State, and Begin names the next step and sets the time back to 0. The way through the sea is
 * OpenPortal, EnterPortal, MoveCamera, OpenExitPortal, ExitPortal and None, about 2.05 seconds in
 * all. In a gold rush MoveCamera goes straight to ExitPortal, and the shark then stays in
 * hyperspace with State None. When the rush ends, ExitHyperspace leads back to MoveCamera and the
 * rest of the sea way. A single m_portalInstance is moved about to serve as entrance and exit.
 */
using ZELK.MissionSystem;
using Area = AreaTransitionManager.Area;

/// <summary>The way from one portal to the other, step by step.</summary>
public sealed partial class PortalController
{
    /// <summary>How far beyond the edge of the picture hyperspace ends.</summary>
    private const float ExitAhead = 10;

    private static GameCamera Eye => GameLogic.gameCamera!;

    protected override void Frame()
    {
        if (App.paused) return;
        m_stateTime += Clock.Delta;
        switch (State)
        {
            case EState.None when CurrentArea != Area.Hyperspace: CheckInput(); break;
            // None means two things: free in the sea, or staying in hyperspace. There no new
            // portal can be opened, and the end of the rush starts the way back.
            case EState.None when m_isInHyperSpace && !m_player.IsGoldRush: StartLeavingHyperspace(); break;
            case EState.OpenPortal when IsOver(StepSeconds): SwimIn(EState.EnterPortal); break;
            case EState.OpenExitPortal when IsOver(StepSeconds): SwimIn(EState.ExitPortal); break;
            case EState.EnterPortal when IsOver(StepSeconds): PassThrough(); break;
            case EState.MoveCamera: PlaceAnew(); break;
            case EState.ExitHyperspace: LeaveHyperspace(); break;
            case EState.ExitPortal: Emerge(); break;
        }
        if (CurrentArea == Area.Hyperspace) m_hyperspaceEffect.Position = GameCamera.position.WithZ(m_hyperspaceEffect.Position.Z);
    }

    /// <summary>Frames add up to half a second only nearly.</summary>
    private bool IsOver(float seconds) => m_stateTime >= seconds - 0.001f;

    private void SwimIn(EState next)
    {
        Begin(next);
        // SwimTo picks the speed that covers the distance in StepSeconds, just as long as the next
        // step lasts. At the exit PlaceAnew has put the shark one length before the portal, so it
        // swims two: with the default values and size 1 that is 20.8 units, at 41.6 a second.
        SwimTo(m_portalInstance.Position + m_player.Thing.Right * m_desappearSize);
        Eye.m_state = GameCamera.State.cinematic;
        Cut(m_portalInstance.Right);
    }

    private void PassThrough()
    {
        Begin(EState.MoveCamera);
        StopShark();
        if (m_isGoldRush) EnterHyperspace(); else GoToExit();
        m_portalInstance.On = false;
        SnapCamera();
        Eye.ForceUpdate();
    }

    private static void SnapCamera()
    {
        Eye.m_state = GameCamera.State.ahead;
        Eye.Snap();
    }

    private void EnterHyperspace()
    {
        // m_currentArea is left alone here: it still holds the area where the portal was opened,
        // and LeaveHyperspace returns to it.
        AreaTransitionManager.Instance!.EnterArea(Area.Hyperspace);
        // The three objects are looked up together on the first visit, and again only if the first
        // of them has gone.
        if (!m_hyperSpace.Alive())
        {
            m_hyperSpace = World.Find("HyperSpace") ?? m_startPoint;
            m_seamotion1 = World.Find("sfx_part_seamotion_ingame_regular");
            m_seamotion2 = World.Find("sfx_part_seamotion_ingame_watercurrent");
        }
        ShowSeaMotion(false);
        m_player.ActivateSnakeMovement(false);
        m_player.Thing.Teleport(m_startPoint.Position, Quaternion.Identity);
        PlacePortal(m_player.position + Vector3.UnitX * m_desappearSize, 0);
        Cut(-m_portalInstance.Position);
    }

    private void ShowSeaMotion(bool on)
    {
        Show(m_seamotion1, on);
        Show(m_seamotion2, on);
    }

    // ---- coming out

    private void GoToExit()
    {
        m_exitPortalPos = ChooseExit();
        // Only the side survives the journey: a shark that went in at a slant comes out level,
        // turned by 0 or 180 degrees.
        var facesLeft = m_player.Thing.Right.X < 0;
        m_player.ActivateSnakeMovement(false);
        m_player.Thing.Teleport(m_exitPortalPos, Maths.About(Vector3.UnitY, facesLeft ? 180 : 0));
        PlacePortal(m_exitPortalPos, facesLeft ? 180 : 0);
        // Stays hidden through MoveCamera and OpenExitPortal, until Emerge switches it on.
        m_player.Thing.On = false;
    }

    /// <summary>Where no exit will do, the shark comes out where it went in.</summary>
    private Vector3 ChooseExit()
    {
        var tooClose = new List<Collider>();
        // Measured from where the shark was when it opened the portal. In spite of its name,
        // m_maxDistancePortal is the least distance of an exit: what lies within it is struck off.
        Physics.Overlap(m_posOrigin, m_maxDistancePortal, tooClose, 1 << GameLayers.Environment);
        var exits = m_exitPortals.FindAll(exit => exit.Alive() && !tooClose.Contains(exit) && IsOffered(exit.Thing));
        if (exits.Count > 0) return Dice.Pick(exits).Thing.Position;
        // One length behind the old place: facing right at X 50 with a length of 10.4, the exit is
        // at 39.6, and facing left at 60.4.
        return m_posOrigin - Vector3.UnitX * (m_player.Thing.Right.X < 0 ? -m_desappearSize : m_desappearSize);
    }

    /// <summary>
    /// Exits above Y 0 need the jet pack. One without a PortalRuroru is open to any area; one with
    /// it must name the area of departure and also win its chance, which is rolled anew for each
    /// choice.
    /// </summary>
    private bool IsOffered(Thing exit) => (exit.Position.Y <= 0 || m_player.hasJetPack)
        && (exit.Get<PortalRuroru>() is not { } rule || rule.m_area == m_currentArea && Dice.Chance(rule.m_chance));

    private void PlaceAnew()
    {
        Cut(-m_portalInstance.Position);
        if (!IsOver(CameraSeconds)) return;
        Eye.m_state = GameCamera.State.cinematic;
        if (m_isGoldRush) ShootIntoHyperspace();
        else
        {
            Begin(EState.OpenExitPortal);
            m_player.Thing.Teleport(m_exitPortalPos - m_player.Thing.Right * m_desappearSize);
            Play(Sfx.sfx_portal_out);
        }
        Cut(-m_portalInstance.Right);
        m_portalInstance.On = true;
    }

    private void ShootIntoHyperspace()
    {
        Begin(EState.ExitPortal);
        var length = Vector3.UnitX * m_desappearSize;
        // The left edge of the picture is read only now, after SnapCamera has taken the camera to
        // the shark's new place.
        PlacePortal(m_player.position.WithX(Eye.ScreenWorldBounds.x0), 0);
        m_player.Thing.Teleport(m_portalInstance.Position - length);
        // SwimTo measures from where the shark is, so the teleport has to come first.
        SwimTo(m_hyperSpace!.Position - length / 2);
        m_player.ActivateSnakeMovement(true);
        if (UIHudManager.Instance is { } hud) hud.HideAbilityButton(true);
    }

    private void Emerge()
    {
        Cut(-m_portalInstance.Right);
        // On before the speed is set, and the speed again in each frame of this step: swimVelocity
        // keeps what SwimTo worked out while the shark was hidden.
        m_player.Thing.On = true;
        // A body forgets its speed while it is hidden, and while the map is open.
        m_player.velocity = swimVelocity;
        if (!IsOver(StepSeconds)) return;
        Begin(EState.None);
        Cut(Vector3.Zero);
        ReleaseShark();
        m_portalInstance.On = false;
        // From here on OpenPortal refuses, and Frame watches for the end of the rush.
        m_isInHyperSpace = m_isGoldRush;
        if (m_isGoldRush) ArriveInHyperspace(); else ArriveInSea();
        m_player.IsGodMode = false;
    }

    private void ReleaseShark()
    {
        if (m_player.m_touchControls.Alive()) m_player.m_touchControls.ReleaseTouch(true);
        m_player.PrepareExitCinematic();
        m_player.ActivateSnakeMovement(true);
        StopShark();
        if (m_player.MovementControl is { } movement) movement.movementSpeed = 0;
    }

    private void ArriveInHyperspace()
    {
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_hyperspace_music, Eye.tuneSource);
        MissionEventManager.Instance.EventFired(new EnterHyperSpaceMissionEvent());
        ActivateColliders(false);
    }

    private void ArriveInSea()
    {
        ShowSeaMotion(true);
        MissionEventManager.Instance.EventFired(new ExitPortalMissionEvent());
        if (UIHudManager.Instance is { } hud) hud.HideAbilityButton(false);
        // Cleared only here, so the portal counts as in use during the whole stay in hyperspace,
        // although IsTravelling is already false there.
        PortalIsInUse = false;
    }

    // ---- out of hyperspace

    private void StartLeavingHyperspace()
    {
        PlacePortal(new Vector3(Eye.ScreenWorldBounds.x1 + ExitAhead, m_player.position.Y, m_hyperSpace!.Position.Z), 0);
        m_portalInstance.On = true;
        m_player.PrepareEnterCinematic();
        m_player.SetAction(false);
        ActivateColliders(false);
        // Two lengths past the portal, in half a second from wherever the shark is: the further
        // left it was, the faster it shoots off.
        SwimTo(m_portalInstance.Position + Vector3.UnitX * (2 * m_desappearSize));
        Begin(EState.ExitHyperspace);
        Eye.m_state = GameCamera.State.cinematic;
    }

    private void LeaveHyperspace()
    {
        Cut(m_portalInstance.Right);
        if (!IsOver(StepSeconds)) return;
        Begin(EState.MoveCamera);
        GoToExit();
        // Must be false before the next frame: PlaceAnew would otherwise shoot the shark into
        // hyperspace again, and Emerge would not take it for back in the sea.
        m_isGoldRush = false;
        StopShark();
        SnapCamera();
        AreaTransitionManager.Instance!.EnterArea(m_currentArea);
    }
}
