namespace SharkTide.GameTests;

/// <summary>A player in the main menu who owns the reef shark, the mako, the hammerhead and the ice shark; the tiger is for sale.</summary>
public abstract class MainMenuGame : FreshGame
{
    protected MainMenuGame()
    {
        Scenes.LoadNow("MenuShow");
        Frames(20);
        FramesToAnswer = 9;
    }

    protected static SharksCarouselManager Row => SharksCarouselManager.Instance!;
    protected static UIMenu_Main Menu => (UIMenu_Main)MenuManager.Instance.GetCurrentMenu!;
    protected static UIMenu_Main_SharkNavigator Strip => Menu.m_sharkNavigator!;
    protected static SharkStats Sharks => Deza._Instance._SharkStats;
    protected static SharkStats.SharkProgress Of(SharkType shark) => Sharks.GetStats(shark)!.progress;

    protected static void Swipe(float way, int frames)
    {
        var from = new Vector2(960, 700);
        Input.SetPointer(from);
        Frames(1);
        Input.Set(Key.MouseLeft, true);
        Frames(1);
        for (var i = 1; i <= frames; i++)
        {
            Input.SetPointer(from + new Vector2(way * i / frames, 0));
            Frames(1);
        }
        Input.Set(Key.MouseLeft, false);
        Frames(1);
    }
}
