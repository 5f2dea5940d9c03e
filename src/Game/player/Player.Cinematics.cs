namespace ZELK;

/// <summary>Portals and areas take the shark over, lead it, and give it back.</summary>
public partial class Player
{
    private readonly DoorSwim doorSwim;
    private Emitter? m_portalBubbles;

    public CinematicState cinematicState { get => doorSwim.State; set => doorSwim.State = value; }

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
        doorSwim.Enter(p);
        velocity = Vector3.Zero;
    }

    public void OnPortalExit(Portal p)
    {
        doorSwim.Leave(p);
        // Out of the door the nose points to the right.
        m_transform.Rotation = Quaternion.Identity;
        m_transform.MarkTeleported();
    }

    public void OnPortalAllowFasterMovement() => doorSwim.Hurry();

    // ---- taking over and giving back

    public void PrepareEnterCinematic()
    {
        AbortShake();
        poison.End();
        StopBoost();
        doorSwim.Restart();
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
        SharkCanMove = true;
        doorSwim.Forget();
        DetachProjectiles();
        DetachEdibles();
    }

    private void SetSteered(bool on)
    {
        if (m_movementControl.Alive()) m_movementControl.On = on;
        if (m_rigidbody.Alive()) m_rigidbody.FreezePosition = on ? Axes.Z : Axes.None;
        if (m_cachedCollider.Alive()) m_cachedCollider.On = on;
        if (Thing.GetBelow<HeadCollision>()?.Get<Collider>() is { } head) head.On = on;
        if (GameLogic.gameCamera is { } camera) camera.m_state = on ? GameCamera.State.ahead : GameCamera.State.playerFixed;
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

    public void UpdateCinematicMovement() { if (m_sharkCanMove) doorSwim.Update(); }
    public void UpdateCinematicBehaviour() { if (doorSwim.IsOut) EndDoorSwim(); }

    /// <summary>The player steers again.</summary>
    public void EndDoorSwim()
    {
        doorSwim.State = CinematicState.none;
        PrepareExitCinematic();
        if (CurrentArea != AreaTransitionManager.Area.CrabCave && UIHudManager.Instance is { } hud) hud.HideAbilityButton(false);
    }
}
