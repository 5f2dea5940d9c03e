/*
 * Plays the game as a seeded player who looks before he presses. Stroll hands the iterator Lines
 * to a Session, which carries out each line before it asks for the next, so every choice is made
 * on the world that the last command left. In each round LookAround names the place, Choose picks
 * a button, and IsFree ends the stroll when he is stuck. Faults come from the log and from checks
 * here, and are joined with those of the session at the end.
 */
using System.Linq;
using SharkTide.Desktop;
using SharkTide.Outside.common;

namespace SharkTide.Driver;

/// <summary>
/// A rich player who presses whatever he sees, what he has pressed least first, while the days go by. Chance alone would
/// seldom get three windows deep.
/// </summary>
public sealed class Stroller(int seed)
{
    private const int SecondsWithoutButton = 90, PressesInOnePlace = 400, Remembered = 6;

    /// <summary>Errors that are part of ordinary play: a contest's post that comes too soon, and a payment that he called off or let fail.</summary>
    private static readonly string[] ordinary = ["CooldownError", "SDK Error: \"statusCode: 1"];

    private readonly Random random = new(seed);
    private readonly Dictionary<string, int> pressed = [];
    private readonly SortedSet<string> reached = [];
    /// <summary>
    /// The key is the bare text and the value adds place and last buttons, so a fault is kept once,
    /// as it was first met.
    /// </summary>
    private readonly Dictionary<string, string> faults = [];
    private readonly Queue<string> last = new();
    private string place = "";
    private int pressesHere;
    private double lastPress;

    public static IReadOnlyList<string> Stroll(int presses, int seed, Action<string> say)
    {
        var stroller = new Stroller(seed);
        // The seed also moves the date: seed 400 starts 34 days after the usual start. With
        // ComesBack, leaving the game does not end the stroll.
        var session = new Session { Scene = Assembling.FirstScene, Seed = seed, Say = say, ComesBack = true, Start = Session.UsualStart.AddDays(seed % 366) };
        Log.Faulted += stroller.Hear;
        try { session.Play(stroller.Lines(presses)); }
        finally { Log.Faulted -= stroller.Hear; }
        say($"seed {seed}: {stroller.pressed.Count} different buttons in {string.Join(", ", stroller.reached)}");
        // The session hears the log as well; its bare texts are dropped where the fuller note
        // exists.
        return [.. stroller.faults.Values, .. session.Faults.Where(fault => !stroller.faults.ContainsKey(fault))];
    }

    private void Hear(LogLine line) { if (!ordinary.Any(line.Text.Contains)) Note(line.Text); }

    private void Note(string fault) => faults.TryAdd(fault, $"{fault}\n    in {place} after {string.Join(", ", last)}");

    private IEnumerable<string> Lines(int presses)
    {
        yield return "run reef";
        // Runs only after the session has carried out "run reef".
        Enrich();
        for (var i = 0; i < presses && IsFree(); i++)
        {
            // Must come before Choose, because button names begin with the place.
            LookAround();
            if (random.Next(60) == 0) yield return $"date {random.Next(-3600, 30_000)}";
            if (place == Soak.InRun && random.Next(4) == 0) yield return "die";
            else if (random.Next(12) == 0) yield return "press Cancel";
            else if (Choose() is { } at) yield return $"click {(int)at.X} {(int)(Interface.Size.Y - at.Y)}";
            // Now and then faster than a window opens.
            yield return $"step {(random.Next(5) == 0 ? 1 : random.Next(10, 30))}";
            if (App.sharkStats is { Currency: < 0 } or { PremiumCurrency: < 0 }) Note("The purse is below nothing");
        }
    }

    /// <summary>The first six sharks open all menus, and leave something to buy.</summary>
    private static void Enrich()
    {
        var sharks = Deza._Instance._SharkStats;
        (sharks.Currency, sharks.PremiumCurrency) = (200_000, 3000);
        foreach (var shark in sharks.AllStats.Where(static shark => shark.sharkType <= SharkType.megalodon))
        {
            shark.progress.buyLocked = shark.progress.playLocked = false;
        }
    }

    private void LookAround()
    {
        var now = Sheet.Current.OrNone() is { } sheet ? "sheet " + sheet.Title : Soak.Place;
        // The first round in a place counts 0, so more than 400 is reached in the 402nd round
        // there.
        pressesHere = now == place ? pressesHere + 1 : 0;
        reached.Add(place = now);
    }

    private bool IsFree()
    {
        if (Clock.RealNow - lastPress > SecondsWithoutButton) Note("There is nothing to press");
        else if (pressesHere > PressesInOnePlace) Note("There is no way out");
        else return true;
        return false;
    }

    private Vector2? Choose()
    {
        var seen = World.FindAll<Control>().FindAll(IsSeen);
        // Up to 4 is added by chance: a new button with 3.6 loses to one pressed twice with 2.4,
        // but never to one pressed four times more often. With nothing in sight MinBy gives null.
        if (seen.MinBy(control => pressed.GetValueOrDefault(NameOf(control)) + 4 * random.NextDouble()) is not { } chosen) return null;
        var name = NameOf(chosen);
        (pressed[name], lastPress) = (pressed.GetValueOrDefault(name) + 1, Clock.RealNow);
        last.Enqueue(name);
        if (last.Count > Remembered) last.Dequeue();
        return CentreOf(chosen);
    }

    private string NameOf(Control control) => $"{place}/{control.Thing.Parent?.Name}/{control.Thing.Name}";

    private static Vector2 CentreOf(Control control) => control.Get<SharkTide.Engine.Area>()!.OnCanvas.Centre;

    /// <summary>
    /// What Interface.At finds at the centre must belong to this control, so a button covered there
    /// by another is passed over. Has&lt;Area&gt; is asked first because CentreOf relies on it.
    /// </summary>
    private static bool IsSeen(Control control) => control.CanUse && control.Thing.Has<SharkTide.Engine.Area>()
        && Interface.At(CentreOf(control))?.Thing.GetAbove<Control>() == control;
}
