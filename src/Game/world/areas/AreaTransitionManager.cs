using TransitionFramework;

/// <summary>
/// Knows in which part of the world the shark is and tells everybody when that changes. It carries the shark over, and brings it
/// home from places where it may only stay for a while.
/// </summary>
public sealed partial class AreaTransitionManager : Component
{
    public enum Area { None, MainMap, Arctic, AlienWorld, CrabCave, VolcanoIsland, Titanic, Hyperspace }

    private static AreaTransitionManager? instance;

    [NeverGone] public static AreaTransitionManager? Instance => instance.OrNone();

    /// <summary>One for each area that can be reached.</summary>
    [Stored] public List<AreaTransition> m_areaTransitions = [];

    private Area m_currentArea = Area.MainMap;
    private AreaTransition? m_currentTransition, m_lastTransition;
    private Vector3 m_originalPlayerPosition, m_originalSharkScale;
    private float m_timeRestriction;

    public Area currentArea => m_currentArea;

    public Subject<Area> CurrentAreaSubject { get; } = new(Area.MainMap);

    /// <summary>The transition under way, or none.</summary>
    public AreaTransition? currentTransition => m_currentTransition;

    /// <summary>Seconds left in an area that may only be visited for a while; never more than the visit began with.</summary>
    public float TimeRestriction
    {
        get => m_timeRestriction;
        set => m_timeRestriction = Visit == null ? value : MathF.Min(value, Visit.m_timeRestriction);
    }

    /// <summary>How the shark got here: it may already eat while it still grows back to its size.</summary>
    private AreaTransition? Visit => m_currentTransition?.area == m_currentArea ? m_currentTransition : m_lastTransition;

    protected override void Wake()
    {
        LockPortals();
        if (instance.Alive() && instance != this)
        {
            ZELK.ZELKLogger.LogError("AreaTransitionManager instance already exists");
            Thing.Remove();
            return;
        }
        instance = this;
    }

    protected override void FirstFrame()
    {
        var settings = RemoteConfigManager.Instance;
        foreach (var way in m_areaTransitions)
        {
            way.m_timeRestriction = (float)settings.GetVariableDouble("Portals." + way.area + ".AreaDuration", way.m_timeRestriction);
        }
    }

    /// <summary>Changes the area without any animation.</summary>
    public void EnterArea(Area area)
    {
        m_currentArea = area;
        CurrentAreaSubject.SetValue(area).Begin();
    }

    public AreaTransition GetAreaTransition(Area area) => m_areaTransitions.Find(way => way.area == area)
        ?? throw new InvalidOperationException("AreaTransition not found for area: " + area);

    public void Reset() { if (m_currentTransition != null) m_timeRestriction = m_currentTransition.m_timeRestriction; }

    // ---- time

    protected override void Frame()
    {
        if (App.paused || m_currentArea is not (Area.VolcanoIsland or Area.Titanic) || m_timeRestriction <= 0) return;
        var left = m_timeRestriction - Clock.Delta;
        // Whoever is just on the way goes home afterwards. A stay without a limit never ends by itself.
        m_timeRestriction = m_currentTransition != null || PortalController.IsTravelling ? MathF.Max(left, float.Epsilon) : left;
        if (m_timeRestriction <= 0) GoBack();
    }

    /// <summary>From an area that may only be visited for a while it goes home instead of dying.</summary>
    public bool SparesShark => m_lastTransition is { IsTimedTransition: true };

    public bool TryGoBack()
    {
        if (!SparesShark) return false;
        GoBack();
        return true;
    }

    /// <summary>A way into another area.</summary>
    [Record]
    public class AreaTransition
    {
        public Vector3 targetPos;
        public Area area;
        public ParticleManager.ID m_particleEffect = ParticleManager.ID.none;

        /// <summary>Seconds that the shark may stay; 0 for as long as it likes.</summary>
        public float m_timeRestriction;

        public bool IsTimedTransition => m_timeRestriction > 0;
    }
}
