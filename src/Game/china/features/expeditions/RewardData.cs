namespace QZM;

/// <summary>One of the things that an expedition may bring home.</summary>
public sealed class RewardData
{
    /// <summary>"Coins"; anything else is gems.</summary>
    public string type = "", icon = "";
    public int amount;

    /// <summary>Its share of all draws.</summary>
    public float rate;

    public string trackingTier => FormattableString.Invariant($"{type}_{amount}");
}
