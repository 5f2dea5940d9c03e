/// <summary>Fish that belong together.</summary>
public partial class Shoal : Component
{
    /// <summary>Members eaten since the shoal came, and their coins.</summary>
    public int numKilled, cashEarned;
}
