using System.Text;

namespace SharkTide.Engine;

/// <summary>
/// One press does one thing. Who taps twice means the same button twice: what has come to its place in between, he cannot have seen.
/// </summary>
public static partial class Interface
{
    /// <summary>Within this time the next press belongs to the last one.</summary>
    private const double SecondsOfTapping = 0.6;

    /// <summary>Nobody means two things by two presses as quick as these. Whoever means one after the other presses three times a second.</summary>
    public const float SecondsOfDoubleClick = 0.25f;

    /// <summary>Whoever taps as fast as a double click has not looked up: his next tap is left over too, but not for ever.</summary>
    private const double MostSecondsOfHammering = 2;

    /// <summary>What a press was meant for. Without an object it was the game itself, or nothing.</summary>
    private readonly record struct Tap(Thing? On, string Name, string Words, string Numbers, double Time)
    {
        private double Until { get; init; } = Time + SecondsOfTapping;

        public static Tap Of(Thing? thing) => new(thing, thing?.Name ?? "", SignsOn(thing, areNumbers: false), SignsOn(thing, areNumbers: true), Clock.RealNow);

        public bool IsFollowedBy(Tap next) => Time > 0 && next.Time <= Until && !IsLike(next);

        /// <summary>After a tap that was left over.</summary>
        public Tap GoesOn() => this with { Until = Math.Max(Until, Math.Min(Clock.RealNow + SecondsOfDoubleClick, Time + MostSecondsOfHammering)) };

        /// <summary>
        /// Where the same button comes anew, such as for the next reward in a list, it is meant too. But nothing except its price tells one
        /// ware's button from another's.
        /// </summary>
        private bool IsLike(Tap next) => Words == next.Words && (On == next.On
            || Name == next.Name && (Words != "" || Numbers == next.Numbers) && next.On?.Get<Control>() != null);
    }

    private static Tap lastClick, lastSubmit;
    private static bool wasBySpace;

    /// <summary>Where the pointer was when the last click ended, and when the last calm was asked for.</summary>
    private static Vector2 clickedAt, calmAt;

    /// <summary>A click where the pointer has rested since the last one, or since something has changed below it.</summary>
    private static bool IsLeftOver(Thing? thing)
    {
        bool Rested(Vector2 since) => Vector2.Distance(pointer.PressedAt, since) <= DragAfter;
        var click = Tap.Of(thing);
        if (thing != null && ((calm > 0 || deafFor > 0) && Rested(calmAt) || Rested(clickedAt) && lastClick.IsFollowedBy(click)))
        {
            lastClick = lastClick.GoesOn();
            if (calm > 0) HammerOn();
            return true;
        }
        (lastClick, clickedAt) = (click, pointer.Position);
        return false;
    }

    /// <summary>Presses what is selected, unless the key was meant for what had been selected before.</summary>
    private static void SubmitByKey()
    {
        var submit = Tap.Of(Selected?.Get<Control>() is { } chosen && IsReachable(chosen) ? chosen.Thing : null);
        var isBySpace = Input.IsDown(Key.Space);
        if (submit.On != null && isBySpace == wasBySpace && lastSubmit.IsFollowedBy(submit))
        {
            lastSubmit = lastSubmit.GoesOn();
            return;
        }
        (lastSubmit, wasBySpace) = (submit, isBySpace);
        Submit();
    }

    /// <summary>Numbers apart: they count on by themselves.</summary>
    private static string SignsOn(Thing? thing, bool areNumbers)
    {
        if (thing?.Get<Control>() == null) return "";
        var signs = new StringBuilder();
        foreach (var label in thing.GetAllBelow<Label>())
        {
            foreach (var sign in label.Text) if (char.IsDigit(sign) == areNumbers && !char.IsPunctuation(sign)) signs.Append(sign);
        }
        return signs.ToString();
    }

    /// <summary>Whoever has aimed means what he hits.</summary>
    private static void ForgetTaps()
    {
        lastClick = lastSubmit = default;
        calmAt = new Vector2(float.NaN);
    }
}
