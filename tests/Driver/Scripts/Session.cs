using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Text.RegularExpressions;
using System.Threading;

namespace SharkTide.Driver;

/// <summary>One game played by a script, from a fresh start to the last line.</summary>
public sealed partial class Session
{
    private const int UsualPatience = 60 * 30;

    public static readonly DateTime UsualStart = new(2026, 6, 1, 10, 0, 0);

    private readonly List<string> faults = [];
    private readonly List<(int frame, Action act)> later = [];
    private readonly Stopwatch pace = new();
    private Watches? watches;

    public string? Profile { get; init; }
    public int Seed { get; init; } = 1;
    public string Scene { get; init; } = "";
    public string Tier { get; init; } = "ultra";

    /// <summary>The computer's date at the start; its zone is UTC.</summary>
    public DateTime Start { get; init; } = UsualStart;

    /// <summary>Settings of the outside, each as key=value.</summary>
    public IReadOnlyList<string> Outside { get; init; } = [];

    /// <summary>There is a window, for pictures.</summary>
    public bool Draws { get; init; }

    /// <summary>Somebody watches: play at the speed of the game.</summary>
    public bool Shows { get; init; }

    /// <summary>What must always hold is looked after, and a broken promise is a fault.</summary>
    public bool IsWatched { get; init; }

    /// <summary>What went wrong, in order; empty after a clean run.</summary>
    public IReadOnlyList<string> Faults => faults;

    /// <summary>Where "print" writes.</summary>
    public Action<string> Say { get; init; } = Console.WriteLine;

    /// <summary>Whoever leaves the game goes on as if he had not.</summary>
    public bool ComesBack { get; init; }

    private bool ComeBack()
    {
        if (!ComesBack) return false;
        Window.WantsToClose = false;
        GUIRoot.Instance.SetSpinner(false);
        return true;
    }

    public bool Play(IEnumerable<string> lines)
    {
        var profile = Profile ?? Directory.CreateTempSubdirectory("shark-tide-").FullName;
        try
        {
            Window.WantsToClose = false;
            Begin(profile);
            var number = 0;
            var isOpen = false;
            foreach (var line in lines)
            {
                number++;
                var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
                if (words.Length == 0 || words[0][0] == '#') continue;
                if (!isOpen && (isOpen = words[0] is not ("outside" or "fault"))) OpenFirstScene();
                try { Do(words); }
                catch (ScriptException e) { Fail($"line {number}, '{line.Trim()}': {e.Message}"); break; }
                if (Window.WantsToClose && !ComeBack()) break;
            }
            if (!isOpen && faults.Count == 0) OpenFirstScene();
        }
        catch (ScriptException e) { Fail(e.Message); }
        finally
        {
            Sounds.StopRecording();
            Window.Close();
            Log.Written -= Hear;
            if (Profile == null) Remove(profile);
        }
        return faults.Count == 0;
    }

    private static void Remove(string profile)
    {
        // The last save may still be on its way into the folder.
        FileWriter.Finish();
        Directory.Delete(profile, recursive: true);
    }

    private void Begin(string profile)
    {
        Loop.Reset();
        Log.Written += Hear;
        Preferences.UserFolder = profile;
        Options.Tier = Tier;
        Dice.Seed(Seed);
        Clock.Source = new SteadyTime(Start);
        if (Draws && !Window.IsOpen) Window.Open("鲨潮");
        if (Shows) Sounds.Open();
        Input.IsScripted = true;
        foreach (var setting in Outside) SetOutside(setting);
    }

    private void OpenFirstScene()
    {
        if (!Scenes.Exists(Scene)) throw NoScene(Scene);
        if (IsWatched) Loop.LateWork += Watch;
        Scenes.LoadNow(Scene);
        pace.Restart();
    }

    private void Watch()
    {
        if (GameCommands.State != "" && (watches != null || MenuManager.Instance.GetCurrentMenu.Alive()))
            (watches ??= new Watches(Fail, static _ => { })).Look();
    }

    private static ScriptException NoScene(string name) =>
        new($"There is no scene '{name}'; there are {string.Join(", ", Scenes.Names)}");

    private void Hear(LogLine line) { if (TellsOfException(line)) faults.Add(line.Text); }

    /// <summary>Some are caught, and logged as errors. Only those of a disk are no fault of the game.</summary>
    internal static bool TellsOfException(LogLine line) =>
        line.Kind == LogKind.Exception || line.Kind == LogKind.Error && ExceptionOfGame().IsMatch(line.Text);

    [GeneratedRegex(@"\b(?!IOException)[A-Z]\w+Exception\b(?!: Specified file length)")]
    private static partial Regex ExceptionOfGame();

    private void Fail(string text)
    {
        faults.Add(text);
        Console.Error.WriteLine(text);
    }

    private void Step(int frames = 1)
    {
        for (var i = 0; i < frames && !Window.WantsToClose; i++)
        {
            for (var j = 0; j < later.Count; j++)
            {
                if (later[j].frame > Clock.FrameCount) continue;
                var act = later[j].act;
                later.RemoveAt(j--);
                act();
            }
            Loop.Frame();
            talk?.Listen();
            if (Shows) Show();
            // A real host needs real time.
            else if (Web.Transfers > 0) Thread.Sleep(TimeSpan.FromSeconds(Clock.FrameSeconds));
            Loop.EndFrame();
        }
    }

    private void Show()
    {
        Window.Draw(1);
        var ahead = Clock.RealNow - pace.Elapsed.TotalSeconds;
        if (ahead > 0) Thread.Sleep((int)(ahead * 1000));
    }

    private void StepTo(int frame) { while (Clock.FrameCount < frame && !Window.WantsToClose) Step(); }

    private void Until(string[] words)
    {
        var patience = UsualPatience;
        if (words.Length > 1 && int.TryParse(words[0], CultureInfo.InvariantCulture, out var seconds))
        {
            patience = seconds * 30;
            words = words[1..];
        }
        for (var i = 0; !Holds(words); i++)
        {
            if (i == patience) throw new ScriptException($"did not come within {patience / 30} seconds");
            if (Window.WantsToClose) return;
            Step();
        }
    }
}

/// <summary>The script asked for something that cannot be done, or that did not happen.</summary>
public sealed class ScriptException(string message) : Exception(message);
