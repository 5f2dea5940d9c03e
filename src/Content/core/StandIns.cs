namespace SharkTide.Content;

/// <summary>A camera for the menu as long as nobody else has put any there.</summary>
internal static class StandIns
{
    /// <summary>The open sea behind the menu.</summary>
    [Scene("MainMenu", 1000)]
    private static void Sea()
    {
        foreach (var root in World.Roots) if (!root.IsTemplate && root.Tag == "MainCamera") return;
        new Thing("Camera", null, new Vector3(0, -6, -20)) { Tag = "MainCamera" }.Add<Camera>();
    }
}
