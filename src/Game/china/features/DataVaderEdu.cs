namespace QZM;

/// <summary>Trial runs with a shark that is not owned.</summary>
public static partial class DataVaderEdu
{
    public static bool isTrial;

    public static void gotoVaderEduMenuFromGame() => isTrial = false;
}
