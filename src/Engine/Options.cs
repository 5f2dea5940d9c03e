namespace SharkTide.Engine;

/// <summary>What the player asked for on the command line.</summary>
public static class Options
{
    public const string UsualTier = "ultra", AutomaticTier = "auto";

    /// <summary>How much the machine can carry: low, medium, high, ultra, or auto for what its hardware suggests.</summary>
    public static string Tier { get; set; } = UsualTier;
}
