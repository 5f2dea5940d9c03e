namespace SharkTide.Content.core;

/// <summary>
/// The scenes that the game walks through. Each holds only what the way itself needs; whoever has more to put into one adds a
/// builder with the same name.
/// </summary>
internal static class GameScenes
{
    /// <summary>Stands between two scenes, so that the old one is gone before the new one comes.</summary>
    [Scene("Empty")]
    private static void Empty() => new Thing("Empty scene");

    [Scene("MainMenu")]
    private static void MainMenu()
    {
        new Thing("Deza").Add<Deza>();
        // Apart from the root, because a second root takes its whole object away.
        new Thing("Localization").Add<Localization>();
        new Thing("ReportExceptions").Add<ReportExceptions>();
    }

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Master()
    {
        new Thing("App").Add<App>();
        new Thing("PrefabLoader").Add<PrefabLoader>().prefabs = [Templates.Get("GoldCoin"), Templates.Get("PF_Gem")];
    }

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void Spawners() => new Thing("Spawners scene");

    [Scene("Effects")]
    private static void Effects() => new Thing("Effects scene");
}
