/*
 * Carries the shark through a wall in two states. While the power is on and no glide runs, Frame
 * calls CheckTeleport, which looks for a wall and a free exit and, if it finds both, calls
 * StartCrossing. From then on DoTeleport moves the body in a straight line until EndCrossing gives
 * control back. During the glide the shark's collider, controls and physics rest, and a second
 * camera draws it over the rock. FirstFrame must have noted the first scale and the materials
 * before any of this.
 */
namespace ZELK;

/// <summary>While it is on, the shark glides through the wall before it, if there is room behind. A glide is always finished.</summary>
public sealed partial class CrossWallsAbility : AbilityControl
{
    public enum State { CheckTeleport, DoTeleport }

    [Record]
    public sealed class TargetMaterial
    {
        public View m_renderer = null!;

        /// <summary>How it looks within the wall.</summary>
        public Material m_targetMaterial = null!;
        [Optional("it is noted at the start")] public Material? m_originalMaterial;
    }

    private const float SecondsBetweenQuips = 5, TrailStays = 0.2f;

    [Stored] public float m_maxTeleportingTimeAtMaxDistance = 1, m_maxDistanceJump = 32;

    /// <summary>So near a wall must be, from the middle of the shark at its first size.</summary>
    [Stored, Varies("it grows with the shark")] public float m_distanceToStartCrossing = 3;
    [Stored] public TargetMaterial[] m_targetMaterials = [];
    [Stored] public TrailView m_trail = null!;
    [Stored] public SoundSource m_glideSound = null!;
    /// <summary>
    /// Both are noted once in FirstFrame, and growth is reckoned from them.
    /// </summary>
    private float m_distanceToStartCrossingOriginal, m_originalScale;
    private CapsuleCollider m_capsuleCollider = null!;
    private PlayerMovementControl m_movementControl = null!;
    private Body m_rigidBody = null!;
    private Player m_player = null!;
    private InvulnerableTimer m_invulnerableTimer = null!;
    /// <summary>
    /// Seconds that the present glide takes, and seconds gone. At 1 second for a distance of 32, a
    /// glide of 8 takes 0.25 seconds.
    /// </summary>
    private float m_maxTeleportingTime, m_currentTeleportingTime;
    /// <summary>
    /// Set only when the thing being crossed has a cage; EndCrossing blows it up and forgets it.
    /// </summary>
    private SharkCage? m_sharkCage;
    private Vector3 m_exitPoint, m_startPoint;
    private State m_state;
    private bool m_canBeDisabled = true;

    /// <summary>Draws the shark over the rock that it is in.</summary>
    private Camera? m_ghostCam;
    private bool m_ghostCamEnabled;

    /// <summary>Half its length at the start.</summary>
    private float m_sharkSize;
    private bool m_canShowQuip = true;
    private float m_showQuipCoolDown = SecondsBetweenQuips;

    public bool IsCrossing { get; private set; }

    /// <summary>Of the glide. The body itself rests meanwhile.</summary>
    public Vector3 Velocity => IsCrossing ? (m_exitPoint - m_startPoint) / m_maxTeleportingTime : default;

    /// <summary>
    /// 1 at the start, 1.5 once the shark is half as large again. It multiplies m_sharkSize and the
    /// starting distance to fit the present body.
    /// </summary>
    private float Grown => Thing.LocalScale.X / m_originalScale;
    private static Camera? GameEye => GameLogic.gameCamera?.NorvCamera;

    protected override void FirstFrame()
    {
        m_capsuleCollider = Get<CapsuleCollider>()!;
        m_movementControl = Get<PlayerMovementControl>()!;
        m_rigidBody = Get<Body>()!;
        (m_player, m_invulnerableTimer) = (Get<Player>()!, Get<InvulnerableTimer>()!);
        On = m_trail.Grows = false;
        (m_originalScale, m_distanceToStartCrossingOriginal) = (Thing.LocalScale.X, m_distanceToStartCrossing);
        // The bounds of the body would depend on how it is turned as it drops into the sea.
        m_sharkSize = m_capsuleCollider.Height / 2 * m_originalScale;
        // EndCrossing puts these back, so they must be noted before the first glide swaps them.
        foreach (var look in m_targetMaterials) look.m_originalMaterial = look.m_renderer.Material;
    }

    public override bool SetAbility(bool turnOn)
    {
        // It can't be switched off during a glide, which would leave the shark in the rock with
        // its collider off. A request for the present state is refused too.
        if (!turnOn && !m_canBeDisabled || turnOn == On) return false;
        On = turnOn;
        if (!turnOn) return true;
        if (!m_ghostCam.Alive()) m_ghostCam = MakeGhostCamera();
        m_state = State.CheckTeleport;
        // Taken from the first value, not the last one, so that growth isn't counted twice: 3 at a
        // scale of 1.5 times gives 4.5.
        m_distanceToStartCrossing = m_distanceToStartCrossingOriginal * Grown;
        return true;
    }

    /// <summary>It hangs on the game's camera, and so sees exactly what that one does.</summary>
    private static Camera? MakeGhostCamera()
    {
        if (GameEye.OrNone() is not { } eye) return null;
        var ghost = new Thing("GhostCamera", eye.Thing) { LocalPosition = default, LocalRotation = Quaternion.Identity }.Add<Camera>();
        // Drawn after the game's camera, and clearing only depth, it keeps that picture and puts
        // the shark on top of it.
        ghost.Depth = eye.Depth + 1;
        ghost.LayerMask = GameLogic.layerBitPlayer;
        ghost.Clearing = Clearing.DepthOnly;
        ghost.FieldOfView = eye.FieldOfView;
        ghost.Near = eye.Near;
        ghost.Far = eye.Far;
        ghost.Thing.On = false;
        return ghost;
    }

    protected override void Frame()
    {
        // This comes before the check for a pause, so that the ghost picture also goes off while
        // the game is paused.
        if (m_ghostCam.Alive()) m_ghostCam.Thing.On = m_ghostCamEnabled && !App.paused;
        if (App.paused) return;
        if (m_state == State.CheckTeleport) CheckTeleport(); else DoTeleport();
    }

    protected override void PhysicsStep()
    {
        // The countdown runs only after Refuse has used up the quip, so two of them are at least
        // five seconds apart.
        if (m_canShowQuip || (m_showQuipCoolDown -= Clock.Delta) > 0) return;
        (m_canShowQuip, m_showQuipCoolDown) = (true, SecondsBetweenQuips);
    }

    // ---- the glide

    private void StartCrossing(Vector3 exit, float distance)
    {
        // A length of zero would make the glide's time zero, by which DoTeleport and Velocity
        // divide.
        if (distance <= 0) return;
        EnableComponents(false);
        m_startPoint = Thing.Position;
        m_exitPoint = exit;
        m_state = State.DoTeleport;
        IsCrossing = true;
        (m_maxTeleportingTime, m_currentTeleportingTime) = (m_maxTeleportingTimeAtMaxDistance * distance / m_maxDistanceJump, 0);
        m_trail.Grows = true;
        App.soundPlayer.PlayOwnClip(m_glideSound);
        foreach (var look in m_targetMaterials) look.m_renderer.Material = look.m_targetMaterial;
    }

    /// <summary>
    /// False at the start of a glide, true at its end. The player's layer moves from the game's
    /// camera to the ghost and back, so the shark isn't drawn by both. Without either camera the
    /// layers stay as they are.
    /// </summary>
    private void EnableComponents(bool value)
    {
        // A portal that has taken the shark over switches these two on itself.
        m_capsuleCollider.On = m_movementControl.On = value && !m_player.isInCinematic;
        m_player.On = m_canBeDisabled = value;
        m_rigidBody.Kinematic = m_ghostCamEnabled = !value;
        if (!m_ghostCam.Alive() || GameEye.OrNone() is not { } eye) return;
        (m_ghostCam.Thing.On, m_ghostCam.FieldOfView) = (!value, eye.FieldOfView);
        eye.LayerMask = value ? eye.LayerMask | GameLogic.layerBitPlayer : eye.LayerMask & ~GameLogic.layerBitPlayer;
    }

    private void DoTeleport()
    {
        // Capped at the full time, so the last step has a share of exactly 1 and ends on the exit
        // point.
        m_currentTeleportingTime = MathF.Min(m_currentTeleportingTime + Clock.Delta, m_maxTeleportingTime);
        // If a cinematic has the shark, the glide ends at once and leaves its position alone.
        if (!m_player.isInCinematic)
        {
            Thing.Position = Maths.Lerp(m_startPoint, m_exitPoint, m_currentTeleportingTime / m_maxTeleportingTime);
            if (m_currentTeleportingTime < m_maxTeleportingTime) return;
        }
        EndCrossing();
    }

    private void EndCrossing()
    {
        EnableComponents(true);
        (m_state, IsCrossing) = (State.CheckTeleport, false);
        StartRoutine(EndTrail());
        foreach (var look in m_targetMaterials) look.m_renderer.Material = look.m_originalMaterial;
        m_invulnerableTimer.StartInvulnerability();
        if (m_sharkCage.Alive()) m_sharkCage.RequestExplode(false);
        m_sharkCage = null;
        MissionSystem.MissionEventManager.Instance.FirePlayerCrossWall();
        (m_player.ConstantForce.Force, m_player.ConstantForce.On) = (Vector3.Zero, false);
    }

    private IEnumerator EndTrail()
    {
        yield return Wait.Seconds(TrailStays);
        // If a new glide began during the wait, the trail must go on growing, hence IsCrossing and
        // not false.
        m_trail.Grows = IsCrossing;
    }
}
