using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

/// <summary>What is seen on the way to a duel. Needs a screen, if only a virtual one.</summary>
public sealed class LobbyPictureTests : DuelGame, IDisposable
{
    public LobbyPictureTests()
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "") Assert.Skip("There is no screen");
        Window.Open("test", 640, 360);
    }

    public void Dispose() => Window.Close();

    [Fact]
    public void No_picture_shows_the_lobby_without_its_shark()
    {
        var (pictures, wasBare, bare, left) = (0, false, 0, 60);
        Duels.TryOpenPVPMenu();
        Loop.LateWork += () =>
        {
            // The last frame may have been drawn since.
            if (wasBare && Window.PictureCount > pictures) bare++;
            pictures = Window.PictureCount;
            wasBare = Shown == Screen.Menu_PVP && !SharksCarouselManager.Instance!.IsRunning;
            Window.WantsToClose = --left <= 0;
        };
        Window.Run();
        Assert.Equal((Screen.Menu_PVP, false), (Shown, wasBare));
        Assert.Equal(0, bare);
    }
}
