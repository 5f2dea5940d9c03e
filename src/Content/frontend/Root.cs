namespace SharkTide.Content.frontend;

/// <summary>The root of the interface and what always belongs to it.</summary>
internal static class Root
{
    [Template("UIPrefabs/GUIRoot")]
    private static void Build(Thing root)
    {
        root.Add<Group>();
        root.Add<UIFontLoader>();
        root.Add<GUIRoot>().m_camAudioListener = new Thing("Ears", root).Add<SoundListener>();
    }

    /// <summary>Stops the pointer, so that nothing can be pressed twice while the player waits.</summary>
    [Template("UIPrefabs/Nested/BusySign")]
    private static void BusySign(Thing root)
    {
        root.Add<Area>().Stretch();
        root.Add<Group>();
        Ui.Veil(root, 0.35f);
        root.Add<BusySign>().m_wheel = Wheel(root, 160);
    }

    [Template("UIPrefabs/Menus/Menu_loading_spinner")]
    private static void LoadingSpinner(Thing root)
    {
        root.Add<Area>().Size = new Vector2(180);
        root.Add<Menu_LoadingSpinner>();
        Wheel(root, 180);
    }

    private static Thing Wheel(Thing root, float size)
    {
        var wheel = Ui.Image(root, Icons.Wait, default, new Vector2(size), "Wheel");
        wheel.IsTouchable = false;
        return wheel.Thing;
    }
}
