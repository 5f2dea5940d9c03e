namespace ZELK.MissionSystem;

/// <summary>Tells the missions what happens in a run. There are no missions yet.</summary>
public sealed partial class MissionEventManager
{
    private static MissionEventManager? instance;

    public static MissionEventManager Instance => instance ??= new MissionEventManager();

    public void FireKillEvent(Edible edible) { }
    public void FireKillEvent(TypeAttributes? attrib, Edible.DeathCause causeOfDeath) { }
    public void FireTravelEvent(int distanceDelta) { }
    public void FireTimeEvent() { }
    public void FireCriticHealthTimeEvent() { }
    public void FireStealhTimeEvent() { }
    public void FireSurviveDepthTimeEvent() { }
}
