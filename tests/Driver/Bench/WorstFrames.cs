/*
 * Plays and draws frame after frame around a costly moment and fails if the dearest one exceeds a
 * limit. Run sets off a chain of mines, then enters four areas and a cave; Shop fills the
 * inventory, opens the shop and goes through its categories. Both leave the timing to Measure,
 * which reads the clock through Worked. The moments build on each other's state: the areas are
 * entered by the player of the running game, and the shop needs the main menu to be the current
 * one.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Driver;

/// <summary>The dearest frame of the moments that could make the game stutter. Drawing is told apart, but counts.</summary>
internal static class WorstFrames
{
    public const string Name = "worst", ShopName = "shop";
    /// <summary>
    /// In milliseconds. A chain may fill one frame at 30 a second; entering a place may take about
    /// three.
    /// </summary>
    private const double ChainLimit = 33, EntryLimit = 100;
    private static readonly Vector3 beforeMines = new(470, -93, 0), firstMine = new(470, -100, 0);

    public static bool Run()
    {
        var isSmooth = Chain();
        // The compound operator calls Enter even after a failure, so every area is measured and
        // printed. The single ampersand below does the same for the cave.
        foreach (var area in (Area[])[Area.Arctic, Area.VolcanoIsland, Area.Titanic, Area.AlienWorld]) isSmooth &= Enter(area);
        return EnterCave() & isSmooth;
    }

    /// <summary>The shop of a player who has every item: its opening, a glide to each category, and one from end to end.</summary>
    public static bool Shop()
    {
        // As at a later start, when no run has warmed anything up.
        Dangers.Later(static () => MenuManager.Instance.OpenMenu(MenuManager.EMenuType.Main));
        // With this limit a measurement cannot fail; it prints a figure to compare with and lets
        // the menu settle.
        Measure("main menu", 40, double.MaxValue);
        foreach (var item in Deza._Instance._ShopManager.m_shopItems)
        {
            if (!UIMenu_Main_SharkEquip.shopItemPIDs.ContainsKey(item.id))
                Deza._Instance._InventoryManager.AddItemToInventory(item.id, 1, false, SharkType.none);
        }
        Measure("calm menu", 30, double.MaxValue);
        var menu = (UIMenu_Main)MenuManager.Instance.GetCurrentMenu!;
        Dangers.Later(menu.OnButton_Edit);
        var isSmooth = Measure("opening", 30, EntryLimit);
        Console.WriteLine($"{menu.m_sharkEquip!.Items.Count} items");
        // The closing 0 and 9 give the glide from end to end.
        foreach (var category in (int[])[1, 2, 3, 4, 5, 6, 7, 8, 9, 0, 9])
        {
            Dangers.Later(() => menu.m_sharkEquip.OnButton_CategoryBar(category));
            isSmooth &= Measure($"category {category}", 15, ChainLimit);
        }
        return isSmooth;
    }

    private static bool Chain()
    {
        Dangers.Put(beforeMines);
        Measure("calm sea", 90, double.MaxValue);
        Measure("calm sea", 60, double.MaxValue);
        // Takes the mines less than 1 above or below the first and from X 469 to 487, both ends
        // excluded.
        var row = World.FindAll<AIMine>().FindAll(static mine => MathF.Abs(mine.Thing.Position.Y - firstMine.Y) < 1
            && mine.Thing.Position.X - firstMine.X is > -1 and < 17);
        Dangers.Later(() => row[0].Explode(false, true));
        var isSmooth = Measure($"{row.Count} mines", 90, ChainLimit);
        // Speed alone is not enough: exactly five mines must have been found, and none may be left
        // after the 90 frames. Otherwise a chain that broke off early would pass as a quick one.
        return isSmooth && row.Count == 5 && !row.Exists(static mine => mine.Alive());
    }

    private static bool Enter(Area area)
    {
        var areas = AreaTransitionManager.Instance!;
        areas.CreateVortexAreaTransition(areas.GetAreaTransition(area), false, GameLogic.player!.position, null).Begin();
        return Measure(area.ToString(), 75, EntryLimit);
    }

    private static bool EnterCave()
    {
        Dangers.Later(static () => World.Find("CrabCaveDoor")!.Get<Portal>()!.ComeOut());
        return Measure(nameof(Area.CrabCave), 60, EntryLimit);
    }

    /// <summary>
    /// The two printed maxima may come from different frames, so the sum is tracked apart. With
    /// frames of 20 + 5 and 10 + 18 ms it prints 20 and 18, but judges 28.
    /// </summary>
    private static bool Measure(string what, int frames, double limit)
    {
        double rules = 0, drawing = 0, whole = 0;
        for (var i = 0; i < frames; i++)
        {
            var start = Worked();
            Loop.Frame();
            var played = Worked();
            Window.Draw(1);
            var drawn = Worked();
            // What EndFrame costs is added to logic, not to drawing.
            Loop.EndFrame();
            (rules, drawing) = (Math.Max(rules, played - start + Worked() - drawn), Math.Max(drawing, drawn - played));
            whole = Math.Max(whole, Worked() - start);
        }
        Console.WriteLine($"{what,-14} {rules,6:0.0} ms of logic and physics at most, {drawing,6:0.0} of drawing{(whole > limit ? "  TOO SLOW" : "")}");
        return whole <= limit;
    }

    /// <summary>Milliseconds that this thread has worked, so that a busy machine does not count; elsewhere than on Linux, those that passed.</summary>
    public static double Worked()
    {
        const int clockOfThread = 3;
        // Counted from timestamp zero, so only the difference between two calls means anything.
        if (!OperatingSystem.IsLinux() || clock_gettime(clockOfThread, out var time) != 0) return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
        return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
    }

    /// <summary>
    /// The native call writes into this struct, so the order and width of the fields must stay as
    /// they are.
    /// </summary>
    private readonly record struct Time(nint Seconds, nint Nanoseconds);

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out Time time);
}
