using System.IO;
using SharkTide.Desktop;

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
    }

    /// <summary>Where this test's game keeps its settings and saves.</summary>
    protected static string Profile { get; private set; } = "";

    /// <summary>The calendar; set its Start to travel.</summary>
    protected static SteadyTime Date { get; private set; } = null!;

    protected static void Frames(int count) { for (var i = 0; i < count; i++) { Loop.Frame(); Loop.EndFrame(); } }

    /// <summary>A short press of a key, and so many frames after it.</summary>
    protected static void Press(Key key, int thenFrames)
    {
        Input.Set(key, true);
        Frames(1);
        Input.Set(key, false);
        Frames(thenFrames);
    }

    /// <summary>A click where this object is seen, and so many frames after it.</summary>
    protected static void Click(Thing thing, int thenFrames)
    {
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

    protected static void Seconds(float seconds) => Frames((int)MathF.Ceiling(seconds * 30 - 0.001f));

    /// <summary>Somebody plays this effect.</summary>
    protected static bool IsHeard(SoundPlayer.SoundEffect sound) =>
        World.FindAll<SoundSource>().Exists(source => source.IsPlaying && source.Clip!.Name == sound.ToString());
}
