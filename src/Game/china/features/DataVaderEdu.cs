namespace QZM;

/// <summary>Trial runs with a shark that is not owned.</summary>
public static partial class DataVaderEdu
{
    public static bool isTrial;

    private static JsonNode kept = [];

    /// <summary>Its part of the save, which nothing here changes yet.</summary>
    public static void load(JsonNode data) => kept = data;
    public static JsonNode save() => kept;

    public static void gotoVaderEduMenuFromGame() => isTrial = false;
}
