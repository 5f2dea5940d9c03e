using System.IO;
using System.Runtime.CompilerServices;
using SharkTide.Desktop;
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>Tests that play run one after the other, each from a fresh game.</summary>
[CollectionDefinition("game", DisableParallelization = true)]
public sealed class GameCollection;

/// <summary>A game that nobody has played yet: every static as at the start, an empty folder for its files, a date that
/// goes on with the frames.</summary>
[Collection("game")]
public abstract class FreshGame
{
    static FreshGame() => AppDomain.CurrentDomain.ProcessExit += static (_, _) =>
    {
        // The last test may end while its game is being saved.
        FileWriter.Finish();
        if (Directory.Exists(Profile)) Directory.Delete(Profile, recursive: true);
    };

    protected FreshGame()
    {
        Assembling.Start();
        Loop.Reset();
        Clock.Source = Date = new SteadyTime(new DateTime(2026, 6, 1, 4, 0, 0));
        if (Profile != "") Directory.Delete(Profile, recursive: true);
        Preferences.UserFolder = Profile = Directory.CreateTempSubdirectory("shark-tide-").FullName;
        FramesToAnswer = 1;
    }

    /// <summary>Where this test's game keeps its settings and saves.</summary>
    protected static string Profile { get; private set; } = "";

    /// <summary>The calendar; set its Start to travel.</summary>
    protected static SteadyTime Date { get; private set; } = null!;

    /// <summary>So many pass after a press or a click. Menus need some before they hear the next one.</summary>
    protected static int FramesToAnswer { get; set; }

    /// <summary>The game ends, and the next one begins with the same profile. It has loaded nothing yet.</summary>
    protected static void EndGame()
    {
        FileWriter.Finish();
        Loop.Reset();
        (Clock.Source, Preferences.UserFolder) = (Date, Profile);
    }

    protected static void Frames(int count) { for (var i = 0; i < count; i++) { Loop.Frame(); Loop.EndFrame(); } }

    protected static void Seconds(float seconds) => Frames((int)MathF.Ceiling(seconds * 30 - 0.001f));

    /// <summary>Plays on for so long at most, and gives whether it has come to that.</summary>
    protected static bool Within(float seconds, Func<bool> isSo)
    {
        for (var i = 0; i < seconds * 30 && !isSo(); i++) Frames(1);
        return isSo();
    }

    /// <summary>Plays on until it has come to that, and gives the seconds that it took.</summary>
    protected static float Until(Func<bool> isSo, float mostSeconds = 90, [CallerArgumentExpression(nameof(isSo))] string expected = "")
    {
        var from = Clock.FrameCount;
        if (!Within(mostSeconds, isSo)) Assert.Fail($"It did not come to this in {mostSeconds} seconds: {expected}\n{Stand}");
        return (Clock.FrameCount - from) / 30f;
    }

    private static string Stand => $"The game stands at '{Places.Top}', the shark at {GameLogic.player?.position}";

    /// <summary>A short press of a key.</summary>
    protected static void Press(Key key) => Press(key, FramesToAnswer);

    protected static void Press(Key key, int thenFrames)
    {
        Input.Set(key, true);
        Frames(1);
        Input.Set(key, false);
        Frames(thenFrames);
    }

    /// <summary>A click where this object is seen.</summary>
    protected static void Click(Thing? thing) => Click(thing, FramesToAnswer);

    protected static void Click(Thing? thing, int thenFrames)
    {
        Assert.NotNull(thing);
        Assert.True(thing.IsActive, $"'{thing.Name}' is not seen");
        var at = thing.Get<Area>()!.OnCanvas.Centre;
        Interface.ClickAt(at.X, Interface.Size.Y - at.Y);
        Frames(thenFrames);
    }

    /// <summary>It lies on the screen, and nothing covers its middle.</summary>
    protected static bool IsSeen(Thing thing)
    {
        var at = thing.Get<Area>()!.OnCanvas.Centre;
        if (at != Vector2.Clamp(at, default, Interface.Size)) return false;
        for (var top = Interface.At(at)?.Thing; top.Alive(); top = top.Parent) if (top == thing) return true;
        return false;
    }

    /// <summary>The topmost active object of this name on the game's canvases, or below another one.</summary>
    protected static Thing? Seen(string name, Thing? below = null) =>
        Array.FindLast(QZMUtil.FindSubObjects(below.OrNone() ?? GUIRoot.Instance.Thing, name, isRecursive: true) ?? [], thing => thing.IsActive);

    /// <summary>Somebody plays this effect.</summary>
    protected static bool IsHeard(Sfx sound) =>
        World.FindAll<SoundSource>().Exists(source => source.IsPlaying && source.Clip!.Name == sound.ToString());
}
