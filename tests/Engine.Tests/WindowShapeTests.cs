/*
 * Checks which size the window opens in, what is kept between runs, and that a real window comes
 * back from full screen as it was. The first tests work on WindowShape and Preferences alone; the
 * last opens a window and waits for the desktop with ComesWithin.
 */
using Raylib_cs;

namespace SharkTide.EngineTests;

public sealed class WindowShapeTests : FreshGame
{
    /// <summary>
    /// Width and height count only together: if one is missing, no number, or too small or large,
    /// both fall back to 1280 x 720.
    /// </summary>
    [Theory]
    [InlineData("1600", "900", 1600, 900)]
    [InlineData("1600", "", 1280, 720)]
    [InlineData("wide", "900", 1280, 720)]
    [InlineData("1600", "1", 1280, 720)]
    [InlineData("-1600", "-900", 1280, 720)]
    [InlineData("2000000000", "900", 1280, 720)]
    public void A_window_opens_in_its_last_size_if_that_has_sense(string keptWidth, string keptHeight, int width, int height)
    {
        Preferences.Set("Window.Width", keptWidth);
        Preferences.Set("Window.Height", keptHeight);
        // No yes or no, so it must be passed over without spoiling the size.
        Preferences.Set("Window.IsFull", "perhaps");
        Assert.Equal(new WindowShape(width, height), WindowShape.Read());
    }

    /// <summary>
    /// Scale 2 gives 2560 x 1440 on the large screen. At 1.5 the window would fill 1920 x 1080, so
    /// it gets four fifths of it, 1536 x 864. It does not go below 1280 x 720, even if the screen
    /// is small or its size unknown.
    /// </summary>
    [Theory]
    [InlineData(2, 3840, 2160, 2560, 1440)]
    [InlineData(1, 3840, 2160, 1280, 720)]
    [InlineData(1.5f, 1920, 1080, 1536, 864)]
    [InlineData(1.5f, 1366, 768, 1280, 720)]
    [InlineData(2, 0, 0, 1280, 720)]
    public void The_first_window_takes_the_scale_of_the_screen_if_that_has_room(float scale, int screenWidth, int screenHeight, int width, int height) =>
        Assert.Equal(new WindowShape(width, height), WindowShape.Usual.Scaled(scale, screenWidth, screenHeight));

    [Fact]
    public void A_full_screen_keeps_the_size_that_the_window_goes_back_to()
    {
        var left = new WindowShape(1600, 900, IsMaximised: true, IsFull: true);
        left.Write();
        Assert.Equal(left, WindowShape.Read());
    }

    /// <summary>Whoever makes it: the desktop, or, as in CI, the window itself.</summary>
    [Fact]
    public void A_window_leaves_its_full_screen_in_its_old_size()
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "") Assert.Skip("There is no screen");
        Window.Open("test", 640, 360);
        try
        {
            var size = Window.Size;
            // Waits the full half second when nothing changes. A desktop that resizes windows by
            // itself would make the comparisons below meaningless.
            if (ComesWithin(500, () => Window.Size != size)) Assert.Skip("This desktop gives windows a size of its own");
            Window.ToggleFullscreen();
            Assert.True(ComesWithin(10_000, () => Window.IsFullscreen && Window.Size.Width > size.Width));
            Assert.False(Raylib.IsWindowState(ConfigFlags.TopmostWindow), "It hides the program to which the player goes");
            Window.ToggleFullscreen();
            Assert.True(ComesWithin(10_000, () => !Window.IsFullscreen && Window.Size == size));
            Raylib.MaximizeWindow();
            Window.ToggleFullscreen();
            // Full screen must take the maximised state off, and leaving it must put that back.
            Assert.False(Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) && Raylib.IsWindowMaximized(), "Windows shows its bar beside it");
            Window.ToggleFullscreen();
            Assert.True(Raylib.IsWindowMaximized());
        }
        finally { Window.Close(); }
    }

    /// <summary>A desktop takes its time.</summary>
    private static bool ComesWithin(int milliseconds, Func<bool> isSo) => System.Threading.SpinWait.SpinUntil(() =>
    {
        Window.Draw(1);
        return isSo();
    }, milliseconds);
}
