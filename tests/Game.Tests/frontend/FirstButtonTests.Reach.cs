/*
 * Searches each visited screen for buttons that the four directions cannot reach. VisitAll opens
 * the screens one after another, Reached walks from the first selection to all that can be
 * selected from there, and what is seen but neither reached nor excused by HasOtherWay becomes a
 * fault. Faults are gathered and compared once at the end, so a single run names all the screens
 * concerned.
 */
using System.Linq;

namespace SharkTide.GameTests;

public sealed partial class FirstButtonTests
{
    private static readonly Vector2[] ways = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    /// <summary>For the pointer alone: the ring turns these pages, shelves and tiles by itself, and bars only show something.</summary>
    private static readonly string[] turnedByTheRing = ["BtnUp", "BtnDown", "Left", "Right", "Day", "Own", "Sibling", "BarOld"];

    [Theory, InlineData(false), InlineData(true)]
    public void Directions_lead_to_every_button_that_is_seen_or_its_key_stands_on_it(bool hasPad)
    {
        if (hasPad) PlugIn();
        var faults = new List<string>();
        VisitAll(screen =>
        {
            var reached = Reached();
            var missing = GUIRoot.Instance.Thing.GetAllBelow<Control>().Where(control => (control.CanUse || IsBrightForNothing(control))
                && IsSeen(control.Thing) && !reached.Contains(control.Thing) && !HasOtherWay(control));
            if (missing.Any()) faults.Add($"{screen}: {string.Join(' ', missing.Select(static control => control.Thing.Name))}");
        });
        Assert.Equal("", string.Join("\n", faults));
    }

    /// <summary>Only the lines on an expedition's card may be read without being buttons for now.</summary>
    private static bool IsBrightForNothing(Control control)
    {
        // Group opacity counts all the way up, so a control below a half-faded parent is not taken
        // for bright.
        for (var t = control.Thing; t.Alive(); t = t.Parent) if (t.Get<Group>() is { Opacity: < 1 }) return false;
        return control is { IsRunning: true, LooksDisabled: false } && !control.Thing.GetAbove<QZM.ViewMissionDiscovery>().Alive();
    }

    /// <summary>
    /// An active PadSign is enough by itself; the names and the item view excuse only controls
    /// whose navigation is None.
    /// </summary>
    private static bool HasOtherWay(Control control) => control.Thing.FindBelow("PadSign") is { IsActive: true }
        || control.Navigation == Navigation.None && (turnedByTheRing.Contains(control.Thing.Name) || control.Thing.Name.StartsWith("Slot_")
            || control.Thing.GetAbove<MenuEdit_ItemView>() != null);

    /// <summary>
    /// A breadth-first search: a thing joins the queue only when it is new to the set, so circles
    /// between buttons end.
    /// </summary>
    private static HashSet<Thing> Reached()
    {
        PressKey(Key.Up);
        HashSet<Thing> reached = [];
        Queue<Thing> open = [];
        Add();
        while (open.TryDequeue(out var from))
        {
            foreach (var way in ways)
            {
                // Go moves the selection, so it has to be put back before the next direction is
                // tried.
                Interface.Selected = from;
                Interface.Go(way);
                Add();
            }
        }
        return reached;

        void Add() { if (Interface.Selected.OrNone() is { } thing && reached.Add(thing)) open.Enqueue(thing); }
    }
}
