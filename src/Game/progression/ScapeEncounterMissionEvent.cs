namespace ZELK.MissionSystem;

/// <summary>The shark has got away from one of the great enemies.</summary>
public sealed class ScapeEncounterMissionEvent
{
    public int Count { get; set; } = 1;
}
