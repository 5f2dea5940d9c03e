namespace QZM;

/// <summary>Finds and opens other games. Not available yet.</summary>
public static partial class Native
{
    public static void init() { }
}
