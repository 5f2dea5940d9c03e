namespace SharkTide.Content.china;

/// <summary>What every full screen of the edition has.</summary>
internal static class MenuChrome
{
    [Template("prefabs/MenuBase")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var chrome = root.Add<QZM.MenuBase>();
        Ui.IconButton(root, Icons.Return, Skin.Back, Side.TopLeft.At(36, -30), 116, chrome.OnBack, "ButtonBack");
    }
}
