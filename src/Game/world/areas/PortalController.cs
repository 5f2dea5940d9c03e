using ZELK.MissionSystem;
using Area = AreaTransitionManager.Area;

/// <summary>
/// The power of one shark: it opens a portal before itself and comes out of another one far away. In a gold rush the way leads
/// through hyperspace, and lasts as long as the rush.
/// </summary>
public sealed partial class PortalController : Component
{
    public enum EState { None, OpenPortal, EnterPortal, MoveCamera, ExitHyperspace, OpenExitPortal, ExitPortal, ClosePortal }

    private const float StepSeconds = 0.5f, CameraSeconds = 0.05f, DoubleTapSeconds = 2;

    private static readonly string[] exitGroups =
        ["RurorUxitPortals", "Titanic_Map/TitanicPortalsRuroru", "VolcanoIsland/VolcanoPortalsRuroru"];

    private static PortalController? instance;

    [Stored] public Thing m_portalPrefab = null!;

    /// <summary>Kept before the camera while the shark is in hyperspace.</summary>
    [Stored] public Thing m_hyperspaceEffect = null!;
    [Stored] public float m_openPortalDistance = 5;

    /// <summary>Hyperspace is for gold rushes that have more seconds left than this.</summary>
    [Stored] public float m_minTimeForGoldRush = 3;

    /// <summary>From where to where along itself a shark of size 1 must swim to be through.</summary>
    [Stored] public float m_startDesappear = 1.7f, m_endDesappear = -8.7f;

    /// <summary>Exits nearer than this are not worth the journey.</summary>
    [Stored] public float m_maxDistancePortal = 100;

    private readonly List<Collider> m_exitPortals = [];
    private List<View> m_renderers = [];
    private ZELK.Player m_player = null!;
    private Thing m_portalInstance = null!, m_portalPoint = null!, m_startPoint = null!;
    private Thing? m_hyperSpace, m_seamotion1, m_seamotion2;
    private Area m_currentArea = Area.MainMap;
    private Vector3 m_exitPortalPos, m_posOrigin, swimVelocity;
    private float m_stateTime, m_desappearSize, m_tapsTime;
    private bool m_isGoldRush, m_oldTapPos;
    private int m_tapsDone;

    /// <summary>There only in runs of the shark that has this power.</summary>
    [NeverGone] public static PortalController? Instance => instance.OrNone();

    /// <summary>Somebody is on the way through: bites and gold rushes wait.</summary>
    public static bool IsTravelling => instance.Alive() && instance.State != EState.None;

    public EState State { get; private set; }
    public bool m_isInHyperSpace { get; private set; }

    /// <summary>From the opening until the shark is back in the sea, a stay in hyperspace included.</summary>
    public bool PortalIsInUse { get; private set; }

    private static Area CurrentArea => AreaTransitionManager.Instance?.currentArea ?? Area.MainMap;

    protected override void Wake()
    {
        var isNeeded = App.sharkStats.currentShark == SharkType.ruroru;
        foreach (var path in exitGroups)
        {
            if (World.Find(path) is not { } group) continue;
            if (isNeeded) m_exitPortals.AddRange(group.GetAllBelow<Collider>(withInactive: true)); else group.Remove();
        }
        m_startPoint = Thing.FindBelow("StartPoint") ?? Thing;
        if (isNeeded) instance = this; else Remove();
    }

    // ---- opening

    /// <summary>Nothing happens to a shark that is on some way already.</summary>
    public void OpenPortal()
    {
        if (State != EState.None || m_isInHyperSpace || GameLogic.player is not { } shark) return;
        if (!m_player.Alive()) Meet(shark);
        if (!shark.CanEnterPortal()) return;
        if (shark.CloakingDev.Alive() && shark.CloakingDev.IsCloaking()) shark.CloakingDev.DisableDevice();
        (m_posOrigin, m_currentArea) = (shark.position, CurrentArea);
        shark.PrepareEnterCinematic();
        ActivateColliders(false);
        m_isGoldRush = shark.IsGoldRush && shark.GoldRushDuration - shark.GoldRushTimer > m_minTimeForGoldRush;
        if (UIHudManager.Instance is { } hud) hud.AbilityAmount = 0;
        PlaceEntrance();
        (shark.ConstantForce.On, shark.ConstantForce.Force) = (false, Vector3.Zero);
        StopShark();
        shark.SetAction(false);
        Begin(EState.OpenPortal);
        Play(Sfx.sfx_portal_open);
        MissionEventManager.Instance.EventFired(new CreatePortalMissionEvent());
        shark.IsGodMode = PortalIsInUse = true;
    }

    private void Meet(ZELK.Player shark)
    {
        m_player = shark;
        m_renderers = (shark.Thing.FindBelow("ruroru") ?? shark.Thing).GetAllBelow<View>();
        foreach (var view in m_renderers) foreach (var material in view.OwnMaterials) material.Keyword("CUT_OUT");
        m_startDesappear *= shark.Thing.LocalScale.X;
        m_endDesappear *= shark.Thing.LocalScale.X;
        m_desappearSize = MathF.Abs(m_endDesappear - m_startDesappear);
        m_portalPoint = shark.Thing.FindBelow("PortalPoint") ?? shark.Thing;
        m_portalInstance = Templates.Make(m_portalPrefab);
        m_portalInstance.On = false;
    }

    /// <summary>Ahead of the shark, but never behind rock.</summary>
    private void PlaceEntrance()
    {
        var (from, way) = (m_portalPoint.Position, m_player.Thing.Right.XY0().Unit());
        var isBlocked = Physics.Ray(from, way, out var hit, m_openPortalDistance, 1 << GameLayers.Default);
        PlacePortal(from + way * (isBlocked ? hit.Distance : m_openPortalDistance), MathF.Atan2(way.Y, way.X) * Maths.ToDegrees);
        m_portalInstance.On = true;
    }

    private void CheckInput()
    {
        if (PlatformUtils.hack_ignoreJoystick || PlatformUtils.Instance.mIgnoreJoystickControl) return;
        if (UIHudManager.Instance?.IsAbilityAvailable() != true || ZELKControllerMapper.Instance is not { } pad) return;
        if (pad.ControllerConnected ? pad.GetButtonDown("BUTTON_R1") : pad.RemoteConnected && IsDoubleTap()) OpenPortal();
    }

    private bool IsDoubleTap()
    {
        if (m_tapsDone > 0) m_tapsTime += Clock.RealDelta;
        if (m_tapsTime > DoubleTapSeconds) (m_tapsDone, m_tapsTime) = (0, 0);
        var wasDown = m_oldTapPos;
        m_oldTapPos = App.gameInput.GetTapPosition();
        if (wasDown || !m_oldTapPos || CurrentArea is not (Area.MainMap or Area.Titanic or Area.VolcanoIsland)) return false;
        if (++m_tapsDone < 2) return false;
        m_tapsDone = 0;
        return true;
    }

    // ---- what all steps need

    public void ActivateColliders(bool on) { if (m_player.CachedCollider is { } collider) collider.On = on; }

    public void SetVectorToRenderers(string property, Vector3 value)
    {
        foreach (var view in m_renderers)
        {
            if (!view.Alive()) continue;
            foreach (var material in view.OwnMaterials) material.Set(property, new Vector4(value, 0));
        }
    }

    /// <summary>Nothing is seen of the shark on that side of the portal to which the normal points.</summary>
    private void Cut(Vector3 normal)
    {
        SetVectorToRenderers("_PlanePosition", m_portalInstance.Position);
        SetVectorToRenderers("_PlaneNormal", normal);
    }

    private void Begin(EState step) => (State, m_stateTime) = (step, 0);

    private void PlacePortal(Vector3 at, float degrees) => m_portalInstance.Teleport(at, Maths.About(Vector3.UnitZ, degrees));

    private void SwimTo(Vector3 goal) => m_player.velocity = swimVelocity = (goal - m_player.position) / StepSeconds;

    private void StopShark()
    {
        if (m_player.cachedRigidbody is { } body) body.Velocity = body.AngularVelocity = Vector3.Zero;
    }

    private void Play(Sfx sound) => App.soundPlayer.PlaySoundEffectAtPos(sound, m_player.position);
}
