namespace SharkTide.Engine;

/// <summary>The one selected element, and how keys and gamepad move from one to the next.</summary>
public static partial class Interface
{
    private const float FirstRepeat = 0.4f, NextRepeat = 0.13f, SecondsOfCalm = 0.7f;

    /// <summary>The second is what a held direction has selected last, the third where the player was before.</summary>
    private static Thing? selected, ledTo, selectedBefore;
    private static bool isByKeys, isLeftOver;
    private static Control? lastClicked;
    private static Vector2 held;
    private static float untilRepeat;

    /// <summary>A key or the cross, unlike a stick, is pressed on purpose: the last one counts, whatever else is held.</summary>
    private static readonly (string Button, Vector2 Way)[] steps =
    [
        ("DPadLeft", -Vector2.UnitX), ("DPadRight", Vector2.UnitX), ("DPadUp", Vector2.UnitY), ("DPadDown", -Vector2.UnitY),
        ("Button5", -Vector2.UnitX), ("Button6", Vector2.UnitX), ("Button7", Vector2.UnitY), ("Button8", -Vector2.UnitY),
    ];

    /// <summary>Its number, as long as it is held.</summary>
    private static int step = -1;

    /// <summary>Raised for every button that is clicked, by whatever device: the place for a sound.</summary>
    public static event Action<Button>? ButtonClicked;

    /// <summary>Raised before keys or a gamepad look for an element to select.</summary>
    public static event Action? KeysUsed;

    /// <summary>The element that keys and gamepad work on. It is told, and so is the one before it.</summary>
    public static Thing? Selected
    {
        get => selected is { isGone: false, isActive: true } ? selected : null;
        set
        {
            var old = selected.OrNone();
            if (old == value) return;
            if (old.Alive()) selectedBefore = old;
            selected = value;
            Tell<ISelected>(old, static (c, _) => c.GotDeselected());
            Tell<ISelected>(value, static (c, _) => c.GotSelected());
            if (!isByKeys || !value.Alive() || value.Get<Area>() is not { } area) return;
            if (value.GetAbove<ScrollView>() is { FollowsSelection: true } scroll) scroll.Show(area);
        }
    }

    /// <summary>Where the player was before: it tells a screen from which side he comes.</summary>
    public static Thing? SelectedBefore => selectedBefore.OrNone();

    /// <summary>The player last used keys or a gamepad, or has just plugged one in, so the selected element has to stand out.</summary>
    public static bool IsByKeys { get => isByKeys; set => isByKeys = value; }

    /// <summary>
    /// Selects the next element in this direction (y up). Without a selection, or when it is covered, the one to begin with; and
    /// whoever comes from the mouse is first shown where he is.
    /// </summary>
    public static void Go(Vector2 direction)
    {
        var wasSeen = isByKeys;
        isByKeys = true;
        KeysUsed?.Invoke();
        var from = Selected?.Get<Control>();
        if (from == null || !IsReachable(from))
        {
            // Who changes from the mouse to the keys goes on where the mouse was.
            if (lastClicked.Alive() && lastClicked.Navigation != Navigation.None && IsReachable(lastClicked)) Selected = lastClicked.Thing;
            else SelectFirst(isAskedFor: true);
            return;
        }
        if (from.Turn(direction) || !wasSeen && !from.IsSigned) return;
        if ((from.Neighbour(direction) ?? Nearest(from, from.Thing.area!.OnCanvas, direction) ?? BesideList(from, direction)) is { } next)
            Selected = next.Thing;
    }

    /// <summary>
    /// Selects the main element that can be used, or else the largest one; what is scrolled away has to wait for what is in sight, and
    /// among equal ones it is the first that is read. What comes last waits until there is nothing else. What is costly is selected only
    /// when the player has pressed a direction and finds nothing else. Whose own button has gone from a place is led to the nearest of the
    /// others instead of the largest, and never to what leads away. Tells whether there is one.
    /// </summary>
    public static bool SelectFirst(Control? wanted = null, Vector2? gone = null, bool isAskedFor = false)
    {
        KeysUsed?.Invoke();
        if (wanted.Alive() && wanted is { Navigation: not Navigation.None, IsCostly: false } && IsReachable(wanted))
        {
            Selected = wanted.Thing;
            return true;
        }
        Control? best = null;
        var most = float.MinValue;
        foreach (var control in Control.Running)
        {
            if (control.Navigation == Navigation.None || control.IsCostly && !isAskedFor || control.LeadsAway && gone != null || !IsReachable(control))
                continue;
            var rect = control.Thing.area!.OnCanvas;
            var weight = (2 * Willingness(control) + (IsScrolledAway(control.Thing) ? 0 : 1)) * Size.X * Size.Y
                + (gone is { } place && !control.IsMain ? -Vector2.Distance(rect.Centre, place) : rect.Width * rect.Height);
            var isEqual = best != null && MathF.Abs(weight - most) < 1;
            if (isEqual ? IsReadBefore(rect, best!.Thing.area!.OnCanvas) : weight > most) (best, most) = (control, weight);
        }
        if (best != null) Selected = best.Thing;
        return best != null;
    }

    private static int Willingness(Control control) => control.IsCostly ? 0 : control.IsMain ? control.LeadsAway ? 3 : 4 : control.ComesLast ? 1 : 2;

    private static bool IsReadBefore(Rect a, Rect b) => MathF.Abs(a.Y - b.Y) < 1 ? a.X < b.X : a.Y > b.Y;

    /// <summary>Presses the selected element, as the enter key does.</summary>
    public static bool Submit()
    {
        if (Selected?.Get<Control>() is not { } control || !IsReachable(control)) return false;
        isByKeys = true;
        control.Submit();
        return true;
    }

    private static float calm, deafFor;

    /// <summary>Until then each press that does not count makes the calm begin anew.</summary>
    private static double hammeringEnds;

    /// <summary>
    /// After something that the player has done: his button has gone, and another is selected. Who goes on tapping still means the old one,
    /// so for a moment no press counts. Directions do, and whoever has chosen a button by them, or has moved the mouse, may press it at once.
    /// </summary>
    public static void Calm(float seconds = SecondsOfCalm)
    {
        calmAt = pointer.Position;
        calm = MathF.Max(calm, seconds);
        hammeringEnds = 0;
    }

    /// <summary>
    /// After a press that others may follow, as level by level: only the second of a double click does not count, nor does hammering.
    /// </summary>
    public static void CalmDoubleClicks()
    {
        calm = MathF.Min(calm, SecondsOfDoubleClick);
        hammeringEnds = Clock.RealNow + MostSecondsOfHammering;
    }

    private static void HammerOn() { if (Clock.RealNow < hammeringEnds) calm = SecondsOfDoubleClick; }

    /// <summary>
    /// For what comes by itself while he may be steering: neither presses nor directions count, or a turn of the shark would choose a button
    /// and its sprint press it.
    /// </summary>
    public static void Deafen(float seconds)
    {
        // A window may ask for this in every frame, while the mouse already moves to its button.
        if (calm <= 0 && deafFor <= 0) calmAt = pointer.Position;
        deafFor = MathF.Max(deafFor, seconds);
    }

    internal static void TellClicked(Button button)
    {
        lastClicked = button;
        Handlers.Call(ButtonClicked, button, button);
    }

    /// <summary>From a row with nothing beside it the player leaves the whole list, which may stand beside much more.</summary>
    private static Control? BesideList(Control from, Vector2 direction) =>
        MathF.Abs(direction.X) > 0.5f && from.Thing.GetAbove<ScrollView>() is { IsHorizontal: false } list
            ? Nearest(from, list.Thing.area!.OnCanvas, direction, list.Thing) : null;

    private static Control? Nearest(Control from, Rect start, Vector2 direction, Thing? left = null)
    {
        Control? best = null, corner = null;
        var (least, isBesideRow, nearest) = (float.MaxValue, true, float.MaxValue);
        foreach (var control in Control.Running)
        {
            if (control == from || control.Navigation == Navigation.None || !IsReachable(control)) continue;
            if (left != null && IsWithin(control.Thing, left)) continue;
            var rect = control.Thing.area!.OnCanvas;
            var way = rect.Centre - start.Centre;
            var ahead = Vector2.Dot(way, direction);
            if (ahead < 2) continue;
            // A bar that runs along below or above is not beside it, wherever its middle lies.
            if (MathF.Abs(direction.X) > 0.5f && rect.X < start.X && rect.X + rect.Width > start.X + start.Width) continue;
            // Sideways counts from edge to edge, so that wide elements are not passed over.
            var aside = MathF.Abs(direction.X) > 0.5f
                ? Gap(start.Y, start.Y + start.Height, rect.Y, rect.Y + rect.Height)
                : Gap(start.X, start.X + start.Width, rect.X, rect.X + rect.Width);
            // Nor is what stands a little off the middle below or above; and what stands beside is neither below nor above.
            if (aside > 0 && IsLevelWith(start, rect, direction)) continue;
            if (aside > ahead * 2.5f)
            {
                // Up from the highest button leads to the cross in the corner, however far aside it is.
                if (MathF.Abs(direction.Y) > 0.5f && way.Length() < nearest) (corner, nearest) = (control, way.Length());
                continue;
            }
            // To the left and right the row goes on, however near a corner of the next row lies.
            var isBeside = MathF.Abs(direction.X) > 0.5f && aside > 0;
            if (isBeside && (!isBesideRow || aside > MathF.Max(start.Height, rect.Height))) continue;
            var cost = ahead + aside * 3 + MathF.Abs(way.X * direction.Y - way.Y * direction.X) * 0.2f;
            // What was scrolled out of sight lies behind others only by chance, and in no corner.
            if (IsScrolledAway(control.Thing, from.Thing))
            {
                if (isBeside) continue;
                cost += Size.X + Size.Y;
            }
            if (cost < least || isBesideRow && !isBeside) (best, least, isBesideRow) = (control, cost, isBeside);
        }
        return best ?? corner;
    }

    private static bool IsLevelWith(Rect start, Rect rect, Vector2 direction) => MathF.Abs(direction.X) > 0.5f
        ? rect.X < start.X + start.Width && start.X < rect.X + rect.Width
        : rect.Y < start.Y + start.Height && start.Y < rect.Y + rect.Height;

    private static float Gap(float a0, float a1, float b0, float b1) => MathF.Max(0, MathF.Max(b0 - a1, a0 - b1));

    /// <summary>A window above it does not show its middle at the moment. Whoever is in the same window gets there by scrolling.</summary>
    private static bool IsScrolledAway(Thing thing, Thing? from = null)
    {
        var centre = thing.area!.OnCanvas.Centre;
        for (var t = thing.parent; t != null && !IsWithin(from, t); t = t.parent)
        {
            if (t.Has<Mask>() && t.area is { } window && !window.Contains(centre)) return true;
        }
        return false;
    }

    /// <summary>It can be used, and nothing that lies above it keeps the pointer from it.</summary>
    public static bool IsReachable(Control control)
    {
        if (!control.CanUse || control.Thing.area is not { } area) return false;
        // What was scrolled away is covered when its window is.
        var seenIn = area;
        for (var t = control.Thing.parent; t != null; t = t.parent)
        {
            if (t.Has<Mask>() && t.area is { } window && !window.Contains(seenIn.OnCanvas.Centre)) seenIn = window;
        }
        var point = Vector2.Clamp(seenIn.OnCanvas.Centre, Vector2.One, Size - Vector2.One);
        var top = At(point)?.Thing;
        return top == null || IsWithin(top, control.Thing) || IsWithin(top, seenIn.Thing) || IsWithin(control.Thing, top);
    }

    /// <summary>Gives the keyboard to a selected text field. True when the player has left the field by a key.</summary>
    private static bool AdvanceWriting()
    {
        var keys = Modal.Open is [.., { YieldsToKeys: true } top] ? top : null;
        if (keys != null && IsWritingBegun()) keys.Close();
        var field = Selected?.Get<TextField>();
        var isWriting = field != null && IsReachable(field);
        // Over the keys on the screen too: it has to see the first letter of a word.
        InputMethod.Serve(isWriting || keys != null);
        if (!isWriting) return false;
        var way = Input.IsDown(Key.Up) ? Vector2.UnitY : Input.IsDown(Key.Down) || Input.IsDown(Key.Tab) ? -Vector2.UnitY : default;
        field!.Listen();
        Input.TakeKeyboard();
        if (way == default) return false;
        // Its caret has shown where the player is.
        held = way;
        untilRepeat = FirstRepeat;
        isByKeys = true;
        Lead(way);
        return true;
    }

    /// <summary>Letters count at once, as an input method may keep them. Space, Enter and the arrows work on what is selected.</summary>
    private static bool IsWritingBegun()
    {
        for (var key = Key.A; key <= Key.Z; key++) if (Input.IsDown(key)) return true;
        return Input.IsDown(Key.Backspace) || !string.IsNullOrWhiteSpace(Input.Typed);
    }

    /// <summary>Keys and gamepad are not heard in this frame.</summary>
    public static bool IsDeaf { get; private set; }

    private static void AdvanceSelection()
    {
        IsDeaf = deafFor > 0;
        if (IsDeaf)
        {
            // Whoever waits waits for both at once.
            (deafFor, calm) = (deafFor - Clock.RealDelta, calm - Clock.RealDelta);
            // A direction that is held all the while counts when it is pressed anew.
            (held, step, isLeftOver) = (default, -1, HeldDirection() != Vector2.Zero);
            isByKeys |= isLeftOver || Input.IsDown("Submit");
            // Whoever hammers on has not looked up, and is not heard right after it either.
            if (IsSubmitDown) lastSubmit = lastSubmit.GoesOn();
            return;
        }
        var isChosen = isByKeys && Selected != null;
        // Enter alone presses the main button. Keys that also steer the game never press what nobody has chosen.
        if (calm <= 0 && Input.IsDown(Key.Enter) && !(Selected?.Get<Control>() is { } chosen && IsReachable(chosen)))
        {
            // Who is told of the selection asks whether keys have made it.
            isByKeys = true;
            SelectFirst();
        }
        if (calm > 0)
        {
            if (IsSubmitDown)
            {
                lastSubmit = lastSubmit.GoesOn();
                HammerOn();
            }
            calm -= Clock.RealDelta;
        }
        else if (IsSubmitDown && (isChosen || !BringsIntoSight())) SubmitByKey();
        var direction = MeantDirection();
        if (direction == Vector2.Zero) held = default;
        if (direction == Vector2.Zero) return;
        if (direction == held && (untilRepeat -= Clock.RealDelta) > 0) return;
        untilRepeat = direction == held ? NextRepeat : FirstRepeat;
        held = direction;
        Lead(direction);
    }

    /// <summary>Who comes from the mouse presses nothing that he does not see: his first press only scrolls there.</summary>
    private static bool BringsIntoSight()
    {
        if (Selected?.Get<Control>() is not { } control || !IsReachable(control) || !IsScrolledAway(control.Thing)) return false;
        if (control.Thing.GetAbove<ScrollView>() is not { FollowsSelection: true } scroll) return false;
        isByKeys = true;
        scroll.Show(control.Thing.area!);
        Calm(SecondsOfDoubleClick);
        return true;
    }

    private static bool IsSubmitDown => Input.IsDown("Submit") || Input.IsDown(Key.Space);

    private static void Lead(Vector2 direction)
    {
        var before = Selected;
        Go(direction);
        ledTo = Selected;
        if (ledTo != before) (calm, lastSubmit) = (0, default);
    }

    private static Vector2 MeantDirection()
    {
        var all = HeldDirection();
        // A screen has selected something of its own: who still steers from before has to let go first, or press anew.
        if (held != Vector2.Zero && Selected != ledTo) (isLeftOver, step) = (true, -1);
        var pressed = Array.FindIndex(steps, static one => Input.IsDown(one.Button));
        if (pressed >= 0) step = pressed;
        else if (step >= 0 && !Input.IsHeld(steps[step].Button)) step = -1;
        isLeftOver &= all != Vector2.Zero;
        return step >= 0 ? steps[step].Way : isLeftOver ? default : all;
    }

    private static Vector2 HeldDirection()
    {
        var x = Input.AxisNow("Horizontal") + (Input.IsHeld("DPadRight") ? 1 : 0) - (Input.IsHeld("DPadLeft") ? 1 : 0);
        var y = Input.AxisNow("Vertical") + (Input.IsHeld("DPadUp") ? 1 : 0) - (Input.IsHeld("DPadDown") ? 1 : 0);
        if (MathF.Max(MathF.Abs(x), MathF.Abs(y)) < 0.5f) return Vector2.Zero;
        return MathF.Abs(x) > MathF.Abs(y) ? new Vector2(MathF.Sign(x), 0) : new Vector2(0, MathF.Sign(y));
    }
}
