namespace QZM;

/// <summary>Trial runs with a shark that is not owned.</summary>
public static partial class DataVaderEdu
{
    public static bool isTrial;

    private static ValueMap kept = [];

    /// <summary>Its part of the save, which nothing here changes yet.</summary>
    public static void load(ValueMap data) => kept = data;
    public static ValueMap save() => kept;

    public static void gotoVaderEduMenuFromGame() => isTrial = false;
}
