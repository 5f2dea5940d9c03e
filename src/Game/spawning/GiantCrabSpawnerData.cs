/// <summary>The giant crab grows each time it is beaten.</summary>
public enum GiantCrabType { none, small, medium, large, largeFinal }

/// <summary>On the place of a giant crab.</summary>
public partial class GiantCrabSpawnerData : Component
{
    /// <summary>The last one that was beaten: it decides which one comes next.</summary>
    public static GiantCrabType ms_lastKilledType;
}
