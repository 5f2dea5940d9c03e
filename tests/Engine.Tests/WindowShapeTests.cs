namespace SharkTide.EngineTests;

public sealed class WindowShapeTests : FreshGame
{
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
        Preferences.Set("Window.IsFull", "perhaps");
        Assert.Equal(new WindowShape(width, height), WindowShape.Read());
    }

    [Fact]
    public void A_full_screen_keeps_the_size_that_the_window_goes_back_to()
    {
        var left = new WindowShape(1600, 900, IsMaximised: true, IsFull: true);
        left.Write();
        Assert.Equal(left, WindowShape.Read());
    }
}
