namespace SharkTide.Content;

/// <summary>The first thing that anybody sees of the game.</summary>
internal static class SplashScene
{
    [Scene("Splash")]
    private static void Build()
    {
        // Above everything else: the menu is made ready behind it.
        var canvas = Ui.Canvas("SplashCanvas", 1000);
        var splash = new Thing("Splash").Add<SplashLoader>();
        splash.m_splashCanvas = canvas;
        splash.m_imgBackground = KeyArt.Show(canvas);
        splash.m_title = Title(canvas);
    }

    private static Group Title(Thing canvas)
    {
        var title = Ui.Full(canvas, "Title").Thing;
        Ui.Label(title, "鲨潮", 270, Side.Left.At(100, 230), new Vector2(800, 330), Texts.Golden, "Name");
        Ui.Label(title, "SHARK TIDE", 74, Side.Left.At(100, 40), new Vector2(800, 100), Texts.Headline, "Second name");
        return title.Add<Group>();
    }

    [Template("QZMSplashLoader")]
    private static void Edition(Thing root) => root.Add<DontDestroyOnLoadComponent>();
}
