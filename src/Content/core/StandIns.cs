namespace SharkTide.Content;

/// <summary>A shark and cameras for menu and run as long as nobody else has put any there.</summary>
internal static class StandIns
{
    /// <summary>The open sea behind the menu.</summary>
    [Scene("MainMenu", 1000)]
    private static void Sea()
    {
        if (!IsThere("MainCamera")) new Thing("Camera", null, new Vector3(0, -6, -20)) { Tag = "MainCamera" }.Add<Camera>();
    }

    [Scene("Master_low", 1000), Scene("Master_medium", 1000), Scene("Master_high", 1000)]
    private static void Actors()
    {
        if (!IsThere("MainCamera"))
        {
            var eye = new Thing("Camera", null, new Vector3(0, -5, -30)) { Tag = "MainCamera" };
            eye.Add<Camera>();
            eye.Add<SoundSource>();
            eye.Add<GameCamera>();
            eye.Add<MotionBlur>().On = false;
        }
        if (IsThere("Player")) return;
        var chosen = Deza._Instance.Alive() ? Deza._Instance._SharkStats.sharkPrefab : null;
        Templates.Make(chosen.OrNone() ?? Templates.Get("Prefabs/Sharks/PF_PlayerSharkReef")!, new Vector3(0, -5, 0));
    }

    private static bool IsThere(string tag)
    {
        foreach (var root in World.Roots) if (!root.IsTemplate && IsBelow(root, tag)) return true;
        return false;
    }

    private static bool IsBelow(Thing thing, string tag)
    {
        if (thing.Tag == tag) return true;
        foreach (var child in thing.Children) if (IsBelow(child, tag)) return true;
        return false;
    }
}
