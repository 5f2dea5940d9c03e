using TransitionFramework;

/// <summary>Knows in which part of the world the shark is.</summary>
public sealed partial class AreaTransitionManager : Component
{
    public enum Area { None, MainMap, Arctic, AlienWorld, CrabCave, VolcanoIsland, Titanic, Hyperspace }

    private static AreaTransitionManager? instance;

    public static AreaTransitionManager? Instance => instance.OrNone();

    public Area currentArea { get; private set; } = Area.MainMap;

    public Subject<Area> CurrentAreaSubject { get; } = new(Area.MainMap);

    protected override void Wake() => instance = this;

    public void EnterArea(Area area)
    {
        currentArea = area;
        CurrentAreaSubject.SetValue(area).Begin();
    }
}
