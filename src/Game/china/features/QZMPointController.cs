namespace QZM;

/// <summary>The player's pearls as the server last told them. Asking it is not available yet.</summary>
public partial class QZMPointController(double amount)
{
    /// <summary>-1 until it is known.</summary>
    public double pointAmount { get; set; } = amount;
}
