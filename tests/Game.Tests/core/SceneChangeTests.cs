/*
 * Leaves the reef for the front end and judges a picture from each round of late work until the
 * main menu stands, so the constructor must have loaded the scene and opened the window first.
 */
using System.IO;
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
        var (file, seen) = (Path.Combine(Profile, "seen.png"), new List<bool>());
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchFrontEnd_fromInGame());
        Loop.LateWork += () =>
        {
            if (File.Exists(file)) seen.Add(IsBright(file));
            // The old shot goes before a new one is ordered, so no picture is judged twice if the
            // next one fails to appear.
            File.Delete(file);
            Window.Shot(file);
            Window.WantsToClose = seen.Count > 0 && MenuManager.Instance.CurrentMenuType == MenuManager.EMenuType.Main;
        };
        Window.Run();
        Assert.DoesNotContain(false, seen);
        // With no picture at all the check above would pass without having seen anything.
        Assert.NotEmpty(seen);
    }

    private static bool IsBright(string file)
    {
        using var picture = SkiaSharp.SKBitmap.Decode(file);
        // Purse and wheel lie elsewhere.
        return Enumerable.Range(0, picture.Width).Any(x => picture.GetPixel(x, picture.Height / 4).Blue > 60);
    }
}
