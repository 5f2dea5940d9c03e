using System.Globalization;

namespace SharkTide.GameTests;

/// <summary>Runs a piece of a test as a player in another country would.</summary>
public static class OtherCultures
{
    public static readonly string[] Cultures = ["zh-CN", "de-DE", "tr-TR"];

    public static void In(string culture, Action run)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        try { run(); }
        finally { CultureInfo.CurrentCulture = before; }
    }

    public static void Everywhere(Action run) { foreach (var culture in Cultures) In(culture, run); }
}
