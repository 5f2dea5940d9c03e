using TransitionFramework;

/// <summary>Knows in which part of the world the shark is.</summary>
public sealed partial class AreaTransitionManager : Component
{
    public enum Area { None, MainMap, Arctic, AlienWorld, CrabCave, VolcanoIsland, Titanic, Hyperspace }

    private static AreaTransitionManager? instance;

    public static AreaTransitionManager? Instance => instance.OrNone();

    public Area currentArea { get; private set; } = Area.MainMap;

    /// <summary>A way into another area.</summary>
    [Record]
    public class AreaTransition
    {
        public Area area;
        public float m_timeRestriction;
    }

    /// <summary>The transition under way, or none.</summary>
    public AreaTransition? currentTransition { get; private set; }

    /// <summary>Seconds left in an area that may only be visited for a while.</summary>
    public float TimeRestriction { get; set; }

    /// <summary>From such an area the shark goes home instead of dying.</summary>
    public bool TryGoBack() => false;

    public void Reset() { if (currentTransition != null) TimeRestriction = currentTransition.m_timeRestriction; }

    public Subject<Area> CurrentAreaSubject { get; } = new(Area.MainMap);

    protected override void Wake() => instance = this;

    public void EnterArea(Area area)
    {
        currentArea = area;
        CurrentAreaSubject.SetValue(area).Begin();
    }
}
