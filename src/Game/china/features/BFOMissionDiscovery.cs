namespace QZM;

/// <summary>Sharks on expeditions. None has left.</summary>
public partial class BFOMissionDiscovery : Component
{
    public List<MissionData> missions { get; } = [];

    public bool isExploring(string shark) => false;

    private ValueMap kept = [];

    /// <summary>Its part of the save, which nothing here changes yet.</summary>
    public void load(ValueMap data) => kept = data;
    public ValueMap save() => kept;
}
