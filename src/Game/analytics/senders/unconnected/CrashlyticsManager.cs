/// <summary>The place of a crash reporter. This edition has none.</summary>
public static class CrashlyticsManager
{
    /// <summary>Only for an adult who allows marketing.</summary>
    public static void InitialiseAndStart() { }
}
