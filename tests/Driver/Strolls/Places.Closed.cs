namespace SharkTide.Driver;

public static partial class Places
{
    /// <summary>What is built, and this edition gives no way into. Whoever gets there all the same has found a fault in this list.</summary>
    public static readonly (string Why, string[] Names)[] Closed =
    [
    ];
}
