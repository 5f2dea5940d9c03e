/*
 * Opens a window with a throwaway profile, brings the game into a chosen scene and prints what its
 * frames cost. Run first hands the special scenes to their own checks; for the others Prepare sets
 * the stage, some frames are played to settle, and then logic, physics, pictures and garbage are
 * measured one after another. Play and Show drive the loop for all of it, and both steer through
 * the shared field busy. Each way out of Run goes through Close, which empties the file writer and
 * deletes the profile.
 */
using System.Diagnostics;
using System.IO;
using System.Linq;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>What a frame of a full sea costs on this machine, and how much of the frame's time that is.</summary>
public static class Bench
{
    public const string Home = "home";
    private const string Harbour = "harbour", Invaders = "invaders", Power = "power";
    private const SharkType HeaviestShark = SharkType.vudivuzed;
    /// <summary>
    /// The budget is 33.3 ms, as the game is measured at 30 frames a second.
    /// </summary>
    private const float FrameMilliseconds = 1000f / 30;

    /// <summary>
    /// Stays null unless Prepare picks the power, harbour or invaders scene. It is set after
    /// StartRun, so nothing steers on the way through the menu, and Run also takes it as the sign
    /// that longer measuring is needed.
    /// </summary>
    private static HeavyPlay? busy;

    /// <summary>
    /// Returns the exit code: 0 when measured or passed, 1 when a check failed, 2 for an unknown
    /// scene. The seconds must be above zero, because the garbage is divided by the number of
    /// frames as whole numbers.
    /// </summary>
    public static int Run(string scene, string? shark, int seconds, string tier)
    {
        Loop.Reset();
        Options.Tier = tier;
        // A new folder for each run keeps saves of earlier runs out of the measurement; together
        // with the fixed seed and date it makes two runs comparable.
        var profile = Directory.CreateTempSubdirectory("bench-").FullName;
        Preferences.UserFolder = profile;
        Dice.Seed(1);
        Clock.Source = new SteadyTime(new DateTime(2026, 6, 1));
        Window.Open("bench", 1280, 720);
        Input.IsScripted = true;
        if (scene == Goals.Name)
        {
            var isCheap = Goals.Run(Play);
            Close(profile);
            return isCheap ? 0 : 1;
        }
        if (scene == Pictures.Name)
        {
            StartRun(shark ?? nameof(SharkType.reef));
            Pictures.Run(Play);
            Pictures.Finish(Play);
            Close(profile);
            return 0;
        }
        if (scene == Swimmers.Name)
        {
            Swimmers.Run(Play);
            Close(profile);
            return 0;
        }
        // Only the crowds need a shark in the sea before they start; Hour is called without a run
        // having begun here.
        if (scene is Crowds.Name or Hour.Name)
        {
            if (scene == Crowds.Name) StartRun(shark ?? nameof(SharkType.reef));
            var isSound = scene == Crowds.Name ? Crowds.Run(Play, Show) : Hour.Run();
            Close(profile);
            return isSound ? 0 : 1;
        }
        if (scene is WorstFrames.Name or WorstFrames.ShopName or Dangers.Name)
        {
            // The shop is measured from the menu, the other two from a run with a tiger shark.
            if (scene == WorstFrames.ShopName) ReachMenu(); else StartRun(nameof(SharkType.tiger));
            var isSound = scene == Dangers.Name ? Dangers.Run(Play) : scene == WorstFrames.Name ? WorstFrames.Run() : WorstFrames.Shop();
            Close(profile);
            return isSound ? 0 : 1;
        }
        if (!Prepare(scene, shark))
        {
            Console.Error.WriteLine($"What does '{scene}' mean? ./bench --help");
            Close(profile);
            return 2;
        }
        // Two seconds to settle, or twenty when HeavyPlay steers, before anything is counted.
        Play(busy == null ? 60 : 600);

        var frames = seconds * 30;
        // Loop.Spent only adds up, so a cost is the difference of two readings. Physics is part of
        // the whole and is taken off to get the logic: 3000 ms with 900 of physics over 300 frames
        // give 3 for physics and 7 for logic.
        var (all, physics) = Loop.Spent;
        var garbage = GC.GetTotalAllocatedBytes(precise: true);
        var collections = GC.CollectionCount(0);
        Play(frames);
        garbage = GC.GetTotalAllocatedBytes(precise: true) - garbage;
        collections = GC.CollectionCount(0) - collections;
        var physicsCost = (Loop.Spent.Physics - physics).TotalMilliseconds / frames;
        var logicCost = (Loop.Spent.Frames - all).TotalMilliseconds / frames - physicsCost;

        // Collections are counted anew here, so that those caused by drawing show up apart from
        // those of the frames played without a picture.
        var whileDrawn = GC.CollectionCount(0);
        var pictures = TimePictures(busy == null ? 60 : 1000);
        whileDrawn = GC.CollectionCount(0) - whileDrawn;
        var rate = 1000 / pictures.Average();
        var drawing = Stage.Measure(40);

        Console.WriteLine($"{scene}: {World.FindAll<Edible>().Count} creatures, {World.ThingCount} objects, "
            + $"{World.ComponentCount} components, {frames} frames");
        if (scene == Invaders)
            Console.WriteLine($"invaders   {busy!.MeanOfInvaders,7:0.00} in the sea on average, "
                + $"{SharkInvadersManager.Instance.GetKillsInCurrentRUN()} eaten");
        Line("logic", logicCost);
        Line("physics", physicsCost);
        Line("drawing", drawing.Whole);
        Console.WriteLine($"drawing    {drawing.Ratio,7:0.00} times a bare loop with the same {drawing.Triangles} triangles");
        // GetTotalMemory(true) forces a collection, which does no harm here because the
        // collections were counted before.
        Console.WriteLine($"memory     {Environment.WorkingSet / 1_000_000,7} MB, {GC.GetTotalMemory(true) / 1_000_000} MB of it objects");
        Console.WriteLine($"garbage    {garbage / frames,7} bytes a frame, {collections} collections, and {whileDrawn} during the pictures");
        Console.WriteLine($"pictures   {rate,7:0} a second at 1280x720; {pictures.Count(static ms => ms > FrameMilliseconds)} "
            + $"of {pictures.Length} took over 33 ms, the slowest {pictures.Max():0}");
        // Comes last, since SaveCost hands the player everything and plays on. A scene loaded by
        // itself may have no Deza to save.
        if (Deza._Instance.Alive()) Console.WriteLine(SaveCost());
        Close(profile);
        return 0;
    }

    /// <summary>False if there is no such thing to measure.</summary>
    private static bool Prepare(string scene, string? shark)
    {
        // The four names below begin a run of the real game; any other name must be that of a
        // scene, which is loaded on its own.
        if (scene == Home)
        {
            StartRun(shark ?? nameof(SharkType.reef));
            // The place is remembered because Pictures.Run comes in between, and FillSea puts its
            // fish around wherever the shark is.
            var start = GameLogic.player!.position;
            Pictures.Run(Play);
            GameCommands.Go(start);
            FillSea();
        }
        else if (scene == Power)
        {
            StartRun(shark ?? HeaviestShark.ToString());
            FillSea();
            busy = new HeavyPlay(new Vector2(GameLogic.player!.position.X, -12), Rages: true);
        }
        else if (scene == Harbour)
        {
            StartRun(shark ?? nameof(SharkType.greatWhite));
            GameCommands.Go(new Vector3(110, -4, 0));
            busy = new HeavyPlay(new Vector2(105, -3), Rages: false);
        }
        else if (scene == Invaders)
        {
            StartRun(shark ?? nameof(SharkType.tiger), hasInvaders: true);
            // An assassin stays with the shark, where a runaway would be gone at once.
            var lair = SharkInvadersManager.Instance.GetInvadersByArchetype(SharkInvadersManager.AI.Assassin)[0].mSpawner!.Thing.Position;
            // The shark starts 40 units left of the lair, and HeavyPlay is given the lair itself.
            GameCommands.Go(lair - new Vector3(40, 0, 0));
            busy = new HeavyPlay(lair.XY(), Rages: false, CallsInvaders: true);
        }
        else if (Scenes.Exists(scene)) Scenes.LoadNow(scene);
        else return false;
        return true;
    }

    /// <summary>Milliseconds of each frame with its picture.</summary>
    private static double[] TimePictures(int count)
    {
        // One second of drawing goes by untimed, so that the costs of the first pictures stay out
        // of the result.
        Show(30);
        var times = new double[count];
        for (var i = 0; i < count; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Show(1);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times;
    }

    private static void Close(string profile)
    {
        // The writer must be done before the folder goes, as it may still have files to write
        // there.
        FileWriter.Finish();
        Window.Close();
        Directory.Delete(profile, recursive: true);
    }

    /// <summary>What the frame pays in which a player saves who owns everything; the disk is waited for elsewhere.</summary>
    private static string SaveCost()
    {
        SaveChecks.Own();
        // This first save after everything was handed out is left out of the figures.
        Deza.SaveGame();
        var costs = new List<double>();
        var garbage = GC.GetTotalAllocatedBytes(precise: true);
        for (var i = 0; i < 40; i++)
        {
            var watch = Stopwatch.StartNew();
            Deza.SaveGame();
            costs.Add(watch.Elapsed.TotalMilliseconds);
            // The garbage of these three frames is counted along with that of the save.
            Play(3);
        }
        garbage = GC.GetTotalAllocatedBytes(precise: true) - garbage;
        FileWriter.Finish();
        costs.Sort();
        // The list is sorted, so the middle entry, number 20 of 0 to 39, is the typical cost and
        // the last one the worst.
        return $"saving     {costs[costs.Count / 2],7:0.00} ms in its frame, {costs[^1]:0.00} at most, {garbage / costs.Count / 1024} KB of garbage";
    }

    private static void ReachMenu()
    {
        var watch = Stopwatch.StartNew();
        Content.world.LandScenes.Prepare();
        Scenes.LoadNow(Assembling.FirstScene);
        while (GameCommands.State != "InFrontEnd") Show(1);
        Console.WriteLine($"menu       {watch.Elapsed.TotalSeconds,7:0.00} s after the start, with the splash above it");
        // Until the splash has gone, and whoever comes for the first time has found the button.
        Show(90);
        Play(300);
        // Frames are faster here than for a player, who has seen the splash for this long.
        var splash = TimeSpan.FromSeconds(6.5) - watch.Elapsed;
        // Sleeps only for what is left: after 2 seconds it waits another 4.5. A negative time
        // would make Sleep throw, hence the check.
        if (splash > TimeSpan.Zero) System.Threading.Thread.Sleep(splash);
    }

    /// <summary>A run of the real game, begun as a player begins it, with a shark that nothing hurts.</summary>
    private static void StartRun(string shark, bool hasInvaders = false)
    {
        ReachMenu();
        // The season has to begin before the run does, so that the run finds it under way.
        if (hasInvaders) ManyRuns.BeginSeason();
        var watch = Stopwatch.StartNew();
        GameCommands.Run(shark, [], Show);
        Console.WriteLine($"sea        {watch.Elapsed.TotalSeconds,7:0.00} s after the press on play");
        Members.Write("Player.IsGodMode", "true");
    }

    /// <summary>As many creatures around the shark as the sea may ever hold.</summary>
    private static void FillSea() => Crowds.Add(World.FindAll<Edible>().Count, BenchSea.Creatures);

    /// <summary>
    /// A cost of 5 ms is printed as 15 per cent of the 33.3 ms.
    /// </summary>
    private static void Line(string what, double cost) =>
        Console.WriteLine($"{what,-10} {cost,7:0.00} ms a frame, {cost / FrameMilliseconds,4:0%} of its time");

    /// <summary>
    /// The picture is drawn between Frame and EndFrame; apart from that this is the same as Play.
    /// </summary>
    private static void Show(int frames) { for (var i = 0; i < frames; i++) { busy?.Steer(); Loop.Frame(); Window.Draw(1); Loop.EndFrame(); } }

    private static void Play(int frames) { for (var i = 0; i < frames; i++) { busy?.Steer(); Loop.Frame(); Loop.EndFrame(); } }
}
