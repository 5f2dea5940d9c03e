using Area = AreaTransitionManager.Area;
using AreaSubject = TransitionFramework.Subject<AreaTransitionManager.Area>;

/// <summary>
/// Ties an object to the place that it came from: tells it of the object's end, and takes the object away once nobody sees it and
/// its place sleeps. Whoever makes an object through the spawner manager gets one; templates never have their own.
/// </summary>
public partial class SpawnedObject : Component
{
    private const float DiagonalOfSquare = 1.4142f;

    protected readonly FastBounds2D m_cullingBounds = new();
    protected bool m_isOnScreen;
    private Spawner? m_spawner, m_parentSpawner;
    private AttachedChildSpawner? m_childSpawner;
    private bool m_restore, m_requestKill, m_initialized, m_beingCulled, m_isReported;
    private Vector2 m_requestedExtraCullingSize;
    private Thing m_transform = null!;
    private Body? m_rigidbody;
    private Collider? m_collider;
    private View? m_cullingDependent;
    private Area m_area = Area.MainMap;
    private AreaSubject? m_areas;

    [NeverGone] public Spawner? spawner => m_spawner.OrNone();
    [NeverGone] public AttachedChildSpawner? childSpawner => m_childSpawner.OrNone();

    /// <summary>For one of a crew: the place that the boat came from.</summary>
    [NeverGone] public Spawner? parentSpawner => m_parentSpawner.OrNone();

    /// <summary>Its body sleeps while it is out of view.</summary>
    public bool physicsCull { get; set; }

    /// <summary>It may be taken away out of view.</summary>
    public bool offScreenCull { get; set; } = true;

    /// <summary>It was made for a place that slept, and should be as the one before was.</summary>
    public bool restore => m_restore;

    /// <summary>However it goes, it counts as dead.</summary>
    public bool requestKill { set => m_requestKill = value; }

    /// <summary>In view at the last look.</summary>
    public bool isOnScreen => m_isOnScreen;

    /// <summary>It goes because nobody sees it, not because it died.</summary>
    public bool beingCulled => m_beingCulled;

    /// <summary>Its end has been told; it is gone at the end of this frame.</summary>
    public bool IsLeaving => m_isReported;

    public void Init(Spawner? spawnedBy, AttachedChildSpawner? child)
    {
        m_spawner = spawnedBy;
        m_childSpawner = child;
        if (child.Alive()) m_parentSpawner = child.Get<Spawner>();
        if (!spawnedBy.Alive()) return;
        m_area = spawnedBy.m_area;
        m_restore = spawnedBy.IsGivingBack;
        FollowArea();
    }

    // ---- set-up

    protected override void FirstFrame()
    {
        m_transform = Thing;
        m_rigidbody = Get<Body>();
        m_collider = Get<Collider>();
        m_cullingBounds.UpdateCentre(m_transform.Position);
        var size = CullingSize();
        m_cullingBounds.UpdateSize(size + m_requestedExtraCullingSize.X, size + m_requestedExtraCullingSize.Y);
        m_isOnScreen = IsInView();
        m_initialized = true;
    }

    /// <summary>The square that holds it however it turns; the further behind the play, the larger.</summary>
    private float CullingSize()
    {
        if (FindView() is not { } view) return 1;
        var box = view.Bounds.Size;
        var size = MathF.Max(box.X, MathF.Max(box.Y, box.Z)) * DiagonalOfSquare;
        if (m_transform.Position.Z <= 1 || GameLogic.gameCamera is not { } camera) return size;
        var distance = m_transform.Position.Z - GameCamera.positionZ;
        var screen = camera.ScreenWorldBounds;
        return size + MathF.Max(distance * camera.fovFracX - screen.w, distance * camera.fovFracY - screen.h);
    }

    private View? FindView()
    {
        if (Get<View>() is { } own) return own;
        foreach (var child in Thing.Children) if (child.Get<View>() is { } view) return view;
        return null;
    }

    /// <summary>Before the first frame only the last wish counts.</summary>
    public void IncreaseCullingSize(float incX, float incY)
    {
        if (m_initialized) m_cullingBounds.UpdateSize(m_cullingBounds.w + incX, m_cullingBounds.h + incY);
        else m_requestedExtraCullingSize = new Vector2(incX, incY);
    }

    /// <summary>As long as this one is seen, the object counts as seen.</summary>
    public void SetCullingDependent(View? renderer) => m_cullingDependent = renderer;

    // ---- culling

    protected override void Frame() { if (!App.paused) UpdateCulling(); }

    protected virtual void UpdateCulling()
    {
        m_cullingBounds.UpdateCentre(m_transform.Position);
        m_isOnScreen = IsInView() || m_cullingDependent.Alive() && GameLogic.gameCamera is { } camera && camera.IsVisible(m_cullingDependent.Bounds);
        if (physicsCull && m_rigidbody.Alive()) LetBodySleep(m_rigidbody);
        if (!m_isOnScreen && offScreenCull && !IsActive(m_spawner) && !IsActive(m_parentSpawner) && !m_transform.Parent.Alive())
        {
            SpawnerManager.KillObject(Thing, true);
        }
    }

    private static bool IsActive(Spawner? place) => place.Alive() && place.state == Spawner.State.active;

    private bool IsInView() => GameCamera.screenWorldBoundsFast is { } view && view.Intersects(m_cullingBounds);

    private void LetBodySleep(Body body)
    {
        if (body.Kinematic != m_isOnScreen) return;
        body.Kinematic = !m_isOnScreen;
        if (m_collider.Alive()) m_collider.On = m_isOnScreen;
    }

    // ---- areas

    private void FollowArea()
    {
        if (AreaTransitionManager.Instance is not { } areas) return;
        m_areas = areas.CurrentAreaSubject;
        m_areas.Changed += HandleCurrentAreaChanged;
    }

    private void LeaveArea()
    {
        if (m_areas != null) m_areas.Changed -= HandleCurrentAreaChanged;
        m_areas = null;
    }

    private void HandleCurrentAreaChanged(object? sender, AreaSubject.SubjectChangedEventArgs change)
    {
        // The first call only tells where the shark is, while this object is still being made.
        if (change.Initialising || change.NewValue == m_area || !this.Alive() || Thing.Parent.Alive()) return;
        SpawnerManager.KillObject(Thing, true);
    }

    // ---- the end

    /// <summary>Tells whoever counts it, once.</summary>
    public virtual void OnKilled(bool onlyCulled)
    {
        if (m_isReported) return;
        m_isReported = true;
        m_beingCulled = onlyCulled && !m_requestKill;
        if (m_spawner.Alive()) m_spawner.OnSpawnedObjectKilled(this, m_beingCulled);
        if (m_childSpawner.Alive()) m_childSpawner.OnSpawnedObjectKilled(this, m_beingCulled);
        LeaveArea();
    }

    /// <summary>It goes untold: another object counts in its place from now on.</summary>
    public void HandOver() => (m_spawner, m_childSpawner) = (null, null);

    protected override void Removed() => LeaveArea();
}
