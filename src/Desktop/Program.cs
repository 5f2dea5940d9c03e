/*
 * Starts the game from the command line and turns each way of ending into an exit code. Main reads
 * the options, and either answers at once (help, check, a refusal) or hands over to Play. Play
 * holds the profile, puts the game together beside the opening of the window, loads the first
 * scene and stays in the window's loop until that ends. A CannotStartException thrown on the way
 * comes back to Main, which tells its message and returns 1; Refuse returns 2.
 */
using System.Globalization;
using System.Runtime;
using System.Threading.Tasks;
using SharkTide.Content.world;
using SharkTide.Desktop.checking;

namespace SharkTide.Desktop;

public static class Program
{
    internal const string Title = "鲨潮";

    private const string Help = """
        鲨潮  Shark Tide

          --profile DIR   keep settings and saves in this folder
          --seed N        the same seed gives the same sea
          --tier NAME     low, medium, high, ultra (usual) or auto (by the hardware): how much the sea holds
          --outside K=V   a setting of servers, partner or plug-ins for this start; data/outside/settings lists them
          --scene NAME    open this scene instead of the beginning
          --check         build every template and scene, name what is broken or missing, and end
        """;

    public static int Main(string[] args)
    {
        string? scene = null, profile = null;
        var outside = new List<string>();
        var seed = Dice.AnySeed();
        for (var i = 0; i < args.Length; i++)
        {
            var option = args[i];
            // Moves i on to the value only if there is one: a missing or empty argument, or one
            // that begins with "--", leaves i where it is and gives null. So "--seed -5" is read
            // as -5, but "--seed --check" is a seed without a value.
            bool Has([NotNullWhen(true)] out string? value) =>
                (value = i + 1 < args.Length && args[i + 1] != "" && !args[i + 1].StartsWith("--") ? args[++i] : null) != null;
            switch (option)
            {
                case "--help" or "-h":
                    Complaint.FindTerminal();
                    Console.WriteLine(Help);
                    return 0;
                case "--check":
                    Complaint.FindTerminal();
                    return Check.Run();
                case "--scene" when Has(out scene): break;
                case "--profile" when Has(out profile): break;
                case "--outside" when Has(out var setting): outside.Add(setting); break;
                case "--tier" when Has(out var tier) && tier is "low" or "medium" or "high" or "ultra" or "auto": Options.Tier = tier; break;
                case "--seed" when Has(out var number) && int.TryParse(number, CultureInfo.InvariantCulture, out seed): break;
                // Reached only when a guard above has failed, be it for want of a value or for a
                // wrong one, as in "--tier huge".
                case "--scene" or "--profile" or "--outside" or "--tier" or "--seed":
                    return Refuse($"{option} lacks a value that it understands.\n\n{Help}");
                default: return Refuse($"What does '{option}' mean?\n\n{Help}");
            }
        }
        // Show and not Tell, because the runtime itself writes an unhandled exception to the
        // terminal.
        AppDomain.CurrentDomain.UnhandledException += static (_, e) => Complaint.Show($"游戏出错了，只能关闭。已经保存的进度不会丢失。\n\n{e.ExceptionObject}");
        CannotStartException.Tell = Complaint.Tell;
        // Null means that this process goes on to play; any number is already the exit code.
        if (RoomyStart.Again(args) is { } code) return code;
        try { return Play(profile ?? Preferences.UsualUserFolder, scene ?? Assembling.FirstScene, seed, outside); }
        catch (CannotStartException e)
        {
            Complaint.Tell(e.Message);
            return 1;
        }
    }

    private static int Refuse(string why)
    {
        Complaint.FindTerminal();
        Complaint.Tell($"游戏的启动参数有误，请直接打开游戏。\n{why}");
        return 2;
    }

    private static int Play(string? profile, string scene, int seed, List<string> outside)
    {
        if (profile == null)
            throw new CannotStartException("找不到可以保存进度的文件夹。", "There is no home folder to save in. Name a folder with --profile DIR.");
        if (!System.IO.Directory.Exists(GameData.Folder))
            throw new CannotStartException("游戏文件不完整，请把下载的文件全部解压后再打开。", $"There is no folder {GameData.Folder}.");
        // Disposed in reverse order: the signal handlers go first, and the profile is held until
        // after that.
        using var held = ProfileLock.Take(profile);
        using var endings = new Endings();
        Preferences.UserFolder = profile;
        Clock.Source = new SystemTime(ProfileLock.FirstHeld, Preferences.LastWritten);
        CompileAhead(profile);
        // Opening the window is mostly waiting for the graphics driver, and the game is put together meanwhile.
        var assembling = Task.Factory.StartNew(Assembling.Start, TaskCreationOptions.LongRunning);
        // Another scene's name must be checked first, and that needs the assembled game; a
        // mistyped one is thus refused before a window opens.
        if (scene == Assembling.FirstScene) Window.OpenAsLeft(Title);
        // Throws what the task threw as it was, not wrapped in an AggregateException, so Main can
        // still catch a CannotStartException.
        assembling.GetAwaiter().GetResult();
        foreach (var setting in outside) OutsideSettings.Set(setting);
        if (!Scenes.Exists(scene)) return Refuse($"There is no scene '{scene}'. There are: {string.Join(", ", Scenes.Names)}");
        // Must precede the preparing of the land and the loading of the scene, or what they draw
        // would not follow from the seed.
        Dice.Seed(seed);
        LandScenes.Prepare();
        if (!Window.IsOpen) Window.OpenAsLeft(Title);
        Scenes.LoadNow(scene);
        LogTheWay();
        Sounds.Open();
        Window.Run();
        return 0;
    }

    /// <summary>The log says where the player was when something went wrong.</summary>
    private static void LogTheWay()
    {
        FlowManager.EState? last = null;
        Loop.LateWork += () =>
        {
            // Runs with each round of late work but writes only on a change; last begins as null,
            // so the first state is logged too.
            if (!Deza._Instance.Alive() || Deza._FlowManager.State == last) return;
            last = Deza._FlowManager.State;
            Log.Info($"Now: {last}");
        };
    }

    /// <summary>The runtime notes which code a start needs, and the next start compiles that on a spare processor.</summary>
    private static void CompileAhead(string profile)
    {
        // The root has to be set first: without it StartProfile does nothing.
        ProfileOptimization.SetProfileRoot(profile);
        ProfileOptimization.StartProfile("start.cache");
    }
}
