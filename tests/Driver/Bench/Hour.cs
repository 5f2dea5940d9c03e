using System.Linq;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>
/// An hour of good play in four like laps, each with six sharks in six areas, their deaths, and the menus. The first laps
/// load everything once; what still grows after them is kept by mistake. Only the game itself asks for collections.
/// </summary>
internal sealed class Hour
{
    public const string Name = "hour";
    private const int Laps = 4, SecondsOfRun = 150, FramesAPicture = 20;

    /// <summary>Of what the game itself reserves: 275 in the first lap, in which all land is made and planted, and 235 in the later ones.</summary>
    private const int MostMegabytes = 350;

    /// <summary>The share by which a figure of the last lap may exceed that of the one before.</summary>
    private const double Tolerance = 0.03;

    /// <summary>These may grow: each lap sees some land that none saw before, the canvas comes and goes within its room, and memory is reserved in large pieces.</summary>
    private const string Buffers = "buffers and textures", Canvas = "MB of canvas", Reserved = "MB of them reserved for objects";

    /// <summary>
    /// With the libraries and whatever the graphics driver keeps, which without a graphics card is more than the game itself: only its growth is judged.
    /// </summary>
    private const string Resident = "MB resident at most";

    private static readonly (SharkType Shark, string Area)[] runs =
    [
        (SharkType.reef, "MainMap"), (SharkType.ice, "Arctic"), (SharkType.greatWhite, "CrabCave"), (SharkType.alien, "AlienWorld"),
        (SharkType.vudivuzed, "Titanic"), (SharkType.pyro, "VolcanoIsland"),
    ];

    private readonly HashSet<string> seen = [];
    private long mostResident, mostReserved;
    private int collections, framesInRuns;
    private TimeSpan longestPause;

    public static bool Run()
    {
        Content.world.LandScenes.Prepare();
        Scenes.LoadNow(Assembling.FirstScene);
        var hour = new Hour();
        var laps = Enumerable.Range(1, Laps).Select(hour.Lap).ToList();
        var grown = laps[^1].Keys.Except([Buffers, Canvas, Reserved]).Where(what => laps[^1][what] > laps[^2][what] * (1 + Tolerance)).ToList();
        Console.WriteLine($"seen: {string.Join(", ", hour.seen.Order())}");
        Console.WriteLine($"{hour.collections} collections in {hour.framesInRuns / 1800} minutes of runs, the longest took "
            + $"{hour.longestPause.TotalMilliseconds:0} ms; every {FramesAPicture}th frame was drawn");
        Console.WriteLine(grown.Count == 0 ? "Memory is flat" : "STILL GROWING: " + string.Join(", ", grown));
        var isSmall = laps.TrueForAll(static lap => lap[Reserved] < MostMegabytes);
        if (!isSmall) Console.WriteLine($"MORE THAN {MostMegabytes} {Reserved}");
        return grown.Count == 0 && isSmall;
    }

    private Dictionary<string, double> Lap(int number)
    {
        mostResident = mostReserved = 0;
        foreach (var (shark, area) in runs)
        {
            Swim(shark, area, number);
            Die();
        }
        Browse();
        var heap = GC.GetGCMemoryInfo(GCKind.FullBlocking);
        var figures = new Dictionary<string, double>
        {
            [Resident] = mostResident / 1e6,
            [Reserved] = mostReserved / 1e6,
            ["MB of objects"] = (heap.HeapSizeBytes - heap.FragmentedBytes) / 1e6,
            ["things"] = World.ThingCount,
            ["components"] = World.ComponentCount,
            [Buffers] = Stage.OnCard.Objects,
            [Canvas] = Stage.OnCard.CanvasBytes / 1e6,
        };
        Console.WriteLine($"minute {Clock.FrameCount / 1800}: {string.Join(", ", figures.Select(static one => $"{one.Value:0.#} {one.Key}"))}");
        return figures;
    }

    private void Swim(SharkType shark, string area, int seed)
    {
        GameCommands.Run(shark.ToString(), [], Step);
        Step(30);
        if (area != runs[0].Area) GameCommands.Area(area, Step);
        var pilot = new Pilot(Pilot.Good, seed);
        for (var i = 0; i < SecondsOfRun * 30 && !GameLogic.IsGameOver; i++, framesInRuns++)
        {
            var (count, paused) = (GC.CollectionCount(0), GC.GetTotalPauseDuration());
            if (GameLogic.player is { isDead: false } player) player.healthPower = player.healthPowerMax;
            if (App.paused && GameCommands.HasWindow) GameCommands.Close();
            pilot.Steer();
            Step(1);
            collections += GC.CollectionCount(0) - count;
            if (GC.GetTotalPauseDuration() - paused is var pause && pause > longestPause) longestPause = pause;
        }
        Pilot.LetGo();
    }

    private void Die()
    {
        if (!GameLogic.IsGameOver) GameLogic.OnPlayerDeath();
        BackToMenu();
    }

    /// <summary>Every button of the main menu once.</summary>
    private void Browse()
    {
        var pressed = new HashSet<string>();
        while (World.FindAll<Button>().Find(button => IsSeen(button) && pressed.Add(button.Thing.Name)) is { } next)
        {
            Input.SetPointer(CentreOf(next));
            Step(1);
            Press(Key.MouseLeft);
            Step(60);
            BackToMenu();
        }
    }

    private static Vector2 CentreOf(Control control) => control.Get<SharkTide.Engine.Area>()!.OnCanvas.Centre;

    private static bool IsSeen(Control control) => control.CanUse && Interface.At(CentreOf(control))?.Thing.GetAbove<Control>() == control;

    private void BackToMenu()
    {
        for (var tries = 0; !IsAtHome; tries++)
        {
            if (tries > 40) throw new ScriptException($"There is no way back from {Place}");
            seen.Add(Place);
            if (GameCommands.State != "InGame") Press(Key.Escape);
            else if (GameCommands.HasWindow) GameCommands.Close();
            else if (!GameLogic.IsGameOver) GameLogic.OnPlayerDeath();
            Step(45);
        }
    }

    private static bool IsAtHome => GameCommands.State == "InFrontEnd" && !GameCommands.HasWindow
        && World.FindAll<Button>().Exists(static one => one.Thing.Name == "BtnOptions" && IsSeen(one));

    private static string Place => PopupManager.Instance.GetCurrentPopup<UIPopup>()?.GetType().Name
        ?? (GameCommands.State == "InFrontEnd" ? MenuManager.Instance.CurrentMenuType.ToString() : GameCommands.State);

    private void Press(Key key)
    {
        Input.Set(key, true);
        Step(2);
        Input.Set(key, false);
    }

    private void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Loop.Frame();
            if (Clock.FrameCount % FramesAPicture == 0) Window.Draw(1);
            Loop.EndFrame();
            if (Clock.FrameCount % 30 != 0) continue;
            mostResident = Math.Max(mostResident, Environment.WorkingSet);
            mostReserved = Math.Max(mostReserved, GC.GetGCMemoryInfo().TotalCommittedBytes);
        }
    }
}
