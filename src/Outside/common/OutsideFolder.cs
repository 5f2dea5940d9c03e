namespace SharkTide.Outside.common;

/// <summary>The folder of the profile in which the counterparts keep their files.</summary>
public static class OutsideFolder
{
    /// <summary>The full name of a file in it; null when there is no profile, and nothing may be written.</summary>
    public static string? File(string name) => Preferences.InUserFolder(System.IO.Path.Combine("outside", name));
}
