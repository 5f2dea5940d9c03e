using System.Linq;

namespace SharkTide.GameTests;

/// <summary>What is seen while one scene gives way to the next. Needs a screen, if only a virtual one.</summary>
public sealed class SceneChangeTests : WorldGame, IDisposable
{
    public SceneChangeTests()
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "") Assert.Skip("There is no screen");
        Run("reef");
        Window.Open("test", 640, 360);
    }

    public void Dispose() => Window.Close();

    [Fact]
    public void No_picture_between_the_sea_and_the_menu_is_black()
    {
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchFrontEnd_fromInGame());
        Until(static () =>
        {
            var file = System.IO.Path.GetTempFileName();
            Window.Shot(file);
            Window.Draw(1);
            using var shot = SkiaSharp.SKBitmap.Decode(file);
            System.IO.File.Delete(file);
            // Purse and wheel lie elsewhere.
            Assert.Contains(Enumerable.Range(0, shot.Width), x => shot.GetPixel(x, shot.Height / 4).Blue > 60);
            return MenuManager.Instance.CurrentMenuType != MenuManager.EMenuType.None;
        });
    }
}
