namespace SharkTide.Engine;

/// <summary>What the pointer is on, and who hears of it.</summary>
public static partial class Interface
{
    /// <summary>A press that moves further than this drags instead of clicking.</summary>
    private const float DragAfter = 14;

    private static Pointer pointer = new();
    private static Thing? under, pressed, dragged;

    /// <summary>The pointer, from the lower left corner of the canvas.</summary>
    public static Pointer Pointer => pointer;

    /// <summary>The topmost graphic that stops the pointer at this point, without touching anything.</summary>
    public static Graphic? At(Vector2 canvasPoint)
    {
        for (var i = Canvas.Shown.Count - 1; i >= 0; i--)
        {
            if (At(Canvas.Shown[i].Thing, canvasPoint) is { } found) return found;
        }
        return null;
    }

    private static Graphic? At(Thing thing, Vector2 p)
    {
        if (!thing.isActive || !IsOpenTo(thing, p)) return null;
        for (var i = thing.children.Count - 1; i >= 0; i--)
        {
            if (At(thing.children[i], p) is { } found) return found;
        }
        if (thing.area == null) return null;
        for (var i = thing.components.Count - 1; i >= 0; i--)
        {
            if (thing.components[i] is Graphic { isRunning: true, IsTouchable: true } graphic && graphic.Catches(p)) return graphic;
        }
        return null;
    }

    private static bool IsOpenTo(Thing thing, Vector2 p)
    {
        foreach (var c in thing.components)
        {
            if (c is Group { isRunning: true, IsTouchable: false } || c is Mask { isRunning: true } && !thing.area!.Contains(p)) return false;
        }
        return true;
    }

    /// <summary>Clicks as a player would, at canvas units from the UPPER left corner. Gives back what was clicked, or null.</summary>
    public static Thing? ClickAt(float x, float y)
    {
        var to = new Vector2(x, Size.Y - y);
        MoveTo(to);
        ForgetTaps();
        Press();
        return Release();
    }

    /// <summary>Presses, moves and releases within this call; canvas units from the UPPER left corner.</summary>
    public static void DragAt(float fromX, float fromY, float toX, float toY)
    {
        MoveTo(new Vector2(fromX, Size.Y - fromY));
        Press();
        for (var i = 1; i <= 4; i++) MoveTo(new Vector2(Maths.Lerp(fromX, toX, i / 4f), Size.Y - Maths.Lerp(fromY, toY, i / 4f)));
        Release();
    }

    internal static void Advance()
    {
        var modal = Modal.Open.Count > 0 ? Modal.Open[^1] : null;
        var (before, wasByKeys) = (pointer.Position, isByKeys);
        MoveTo(Input.Pointer);
        // A window that changes its size does so under a mouse that lies still.
        if (Window.IsOpen && (steadyFor < SteadyPictures || View.Height / Size.Y != newScale)) isByKeys = wasByKeys;
        pointer.Move = pointer.Position - before;
        pointer.Wheel = Input.Wheel / Input.WheelNotch;
        var isDown = Input.IsHeld(Key.MouseLeft);
        if (pointer.Wheel != 0) Tell<IWheeled>(Heard<IWheeled>(under), static (c, p) => c.WheelTurned(p));
        if (isDown && !pointer.IsDown) Press();
        if (!isDown && pointer.IsDown) Release();
        // Not under a finger that is on the boost key: its next tap would choose for the player.
        if (modal != null && isByKeys && Selected == null && !Input.IsHeld("Action"))
        {
            SelectFirst();
            // Nor shall the second of two quick taps close what the first has opened.
            Calm();
        }
        if (!AdvanceWriting()) AdvanceSelection();
        if (modal == null) return;
        if (modal.isRunning && (Input.IsDown("Submit") || Input.IsDown(Key.Space) || Input.IsDown(Key.MouseLeft))) modal.TellPressed();
        if (modal.isRunning && (Input.IsDown("Cancel") || Input.IsDown("Back"))) modal.Cancel();
        Input.TakeAll();
    }

    private static void MoveTo(Vector2 position)
    {
        pointer.Move = position - pointer.Position;
        if (pointer.Move != Vector2.Zero) isByKeys = false;
        pointer.Position = position;
        Hover(At(position)?.Thing);
        if (!pointer.IsDown) return;
        if (!pointer.IsDragging && Vector2.Distance(position, pointer.PressedAt) > DragAfter) BeginDrag();
        if (pointer.IsDragging && pointer.Move != Vector2.Zero) Tell<IDragged>(dragged, static (c, p) => c.Dragged(p));
    }

    private static void Hover(Thing? now)
    {
        under = under.OrNone();
        if (under == now) return;
        var old = under;
        under = now;
        for (var t = old; t != null; t = t.parent) if (!IsWithin(now, t)) Tell<IHovered>(t, static (c, p) => c.PointerLeft(p));
        for (var t = now; t != null; t = t.parent) if (!IsWithin(old, t)) Tell<IHovered>(t, static (c, p) => c.PointerEntered(p));
    }

    private static void Press()
    {
        pointer.IsDown = true;
        pointer.IsDragging = false;
        pointer.PressedAt = pointer.Position;
        pointer.PressedOn = pressed = under;
        dragged = null;
        Tell<IPressed>(Heard<IPressed>(pressed), static (c, p) => c.PointerPressed(p));
    }

    private static void BeginDrag()
    {
        pointer.IsDragging = true;
        dragged = Heard<IDragged>(pressed.OrNone());
        if (dragged == null) return;
        // What scrolls or turns under the finger is not clicked as well.
        var control = Heard<IPressed>(pressed.OrNone());
        if (control != null && control != dragged && IsWithin(control, dragged))
        {
            Tell<IPressed>(control, static (c, p) => c.PointerReleased(p));
            pressed = null;
        }
        Tell<IDragged>(dragged, static (c, p) => c.DragBegan(p));
    }

    private static Thing? Release()
    {
        pointer.IsDown = false;
        var from = pressed.OrNone();
        pressed = null;
        Tell<IPressed>(Heard<IPressed>(from), static (c, p) => c.PointerReleased(p));
        // Also when it was hidden meanwhile, or it would hang on the pointer when it is seen again.
        if (pointer.IsDragging) Tell<IDragged>(dragged.OrNone(), static (c, p) => c.DragEnded(p), alsoHidden: true);
        var clicked = pointer.IsDragging && dragged != null ? null : Click(from);
        pointer.IsDragging = false;
        dragged = null;
        return clicked;
    }

    private static Thing? Click(Thing? from)
    {
        var listener = Heard<IClicked>(from);
        if (IsLeftOver(listener ?? from)) return null;
        if (from?.Get<Label>() is { } label && label.ClickLink(pointer.Position)) return from;
        if (listener == null || Heard<IClicked>(under.OrNone()) != listener) return null;
        Tell<IClicked>(listener, static (c, p) => c.Clicked(p));
        return listener;
    }

    /// <summary>The nearest object, from this one up, that hears such events.</summary>
    private static Thing? Heard<T>(Thing? thing) where T : class
    {
        for (var t = thing; t != null; t = t.parent)
        {
            foreach (var c in t.components) if (c is T && c.isRunning && (c as PointerEvents)?.Hears<T>() != false) return t;
        }
        return null;
    }

    private static void Tell<T>(Thing? thing, Action<T, Pointer> how, bool alsoHidden = false) where T : class
    {
        if (thing == null) return;
        for (var i = 0; i < thing.components.Count; i++)
        {
            var c = thing.components[i];
            if (c is not T listener || !c.isRunning && !alsoHidden) continue;
            try { how(listener, pointer); }
            catch (Exception e) { Log.Exception(e, c); }
        }
    }

    internal static bool IsWithin(Thing? thing, Thing parent)
    {
        for (var t = thing; t != null; t = t.parent) if (t == parent) return true;
        return false;
    }

    private static void ResetPointer()
    {
        pointer = new Pointer();
        under = pressed = dragged = null;
        ForgetTaps();
    }
}
