namespace SharkTide.Engine;

/// <summary>The quality that the game asks for. It is only recorded: our shaders choose by the graphics card they find.</summary>
public static class ShaderQuality
{
    private const int UsualModel = 50;

    private static readonly HashSet<string> keywords = [];

    /// <summary>What the graphics card can do, in tenths of a shader model.</summary>
    public static int Model { get; set; } = UsualModel;

    public static string Level { get; set; } = "";

    public static bool Has(string keyword) => keywords.Contains(keyword);

    public static void Switch(string keyword, bool isOn) => _ = isOn ? keywords.Add(keyword) : keywords.Remove(keyword);

    internal static void Reset()
    {
        (Model, Level) = (UsualModel, "");
        keywords.Clear();
    }
}
