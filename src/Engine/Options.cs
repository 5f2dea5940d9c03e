namespace SharkTide.Engine;

/// <summary>What the player asked for on the command line.</summary>
public static class Options
{
    /// <summary>How much the machine can carry: low, medium, high or ultra.</summary>
    public static string Tier { get; set; } = "ultra";
}
