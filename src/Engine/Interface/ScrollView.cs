namespace SharkTide.Engine;

/// <summary>
/// A window on content that is larger than itself: dragged, wheeled, and gliding on after it was let go. Its object
/// needs a <see cref="Mask"/> to cut the content off, and a graphic that catches the pointer.
/// </summary>
public class ScrollView : Component, IDragged, IWheeled
{
    private const float WheelSpeed = 130, Friction = 0.12f, SpringTime = 0.1f, Stretch = 0.55f;

    /// <summary>The room for the ring around the selected element.</summary>
    private const float Ring = 20;

    [Stored] private Area? content;
    [Stored] private Image? bar;
    [Stored] public bool IsHorizontal;
    [Stored] public bool IsVertical = true;

    /// <summary>The content may stand anywhere: it has no ends from which it springs back.</summary>
    [Stored] public bool IsUnrestricted;

    /// <summary>The last element of a row ends where the content does: so much further it goes, for the ring around that element.</summary>
    [Stored] public bool HasRoomForRing;

    public float RoomAtEnd => HasRoomForRing && content.Alive() && content.Width > Thing.Get<Area>()!.Width ? Ring : 0;

    /// <summary>Scrolls to whatever keys or gamepad select below it.</summary>
    [Stored] public bool FollowsSelection = true;

    /// <summary>Hears whenever the content was moved.</summary>
    [field: Stored] public event Action<ScrollView>? Moved;

    private bool isHeld;
    private Vector2 heldAt, contentAt, lastSeen;
    private Vector2? goal;

    public Area? Content
    {
        get => content;
        set
        {
            content = value;
            if (value.Alive()) value.Thing.GetOrAdd<Afloat>().IsWithinParent = true;
        }
    }

    /// <summary>Shows where the content stands; its rectangle is placed within that of its parent.</summary>
    public Image? Bar { get => bar; set => bar = value; }

    /// <summary>Units a second at which the content glides; set to zero to stop it.</summary>
    public Vector2 Velocity { get; set { field = value; goal = null; } }

    /// <summary>The pointer is down on it. What glides waits for that, or the press would end on another element than it began on, and click neither.</summary>
    public bool IsPressed => Interface.Pointer is { IsDown: true, PressedOn: var pressed } && Interface.IsWithin(pressed, Thing);

    /// <summary>0 left and bottom, 1 right and top.</summary>
    public Vector2 Part
    {
        get
        {
            if (!content.Alive()) return Vector2.Zero;
            var (low, high) = Limits();
            var at = Low;
            return new Vector2(low.X == high.X ? 0 : (high.X - at.X) / (high.X - low.X), low.Y == high.Y ? 1 : (high.Y - at.Y) / (high.Y - low.Y));
        }
        set
        {
            if (!content.Alive()) return;
            var (low, high) = Limits();
            MoveTo(high - (high - low) * value);
            Velocity = Vector2.Zero;
        }
    }

    /// <summary>Scrolls so that this element below the content can be seen. What is in view already stays where it is.</summary>
    public void Show(Area element, float margin = 30)
    {
        if (!content.Alive() || Thing.Get<Area>() is not { } window) return;
        var (low, high, view) = (window.FromCanvas(element.OnCanvas.Low), window.FromCanvas(element.OnCanvas.High), window.Local);
        var way = new Vector2(Way(low.X, high.X, view.Low.X, view.High.X), Way(low.Y, high.Y, view.Low.Y, view.High.Y));
        (Velocity, goal) = (Vector2.Zero, Inside(Low + Allowed(way)));

        float Way(float low, float high, float from, float to) => low - Ring >= from && high + Ring <= to ? 0
            : MathF.Max(0, from - low + margin) - MathF.Max(0, high + margin - to);
    }

    /// <summary>The content's lower left corner as the window's pivot sees it.</summary>
    private Vector2 Low => content!.Thing.LocalPosition.XY() + content.Local.Low;

    void IDragged.DragBegan(Pointer pointer)
    {
        if (!content.Alive()) return;
        isHeld = true;
        heldAt = Thing.Get<Area>()!.FromCanvas(pointer.Position);
        // What still springs back is taken where it is.
        contentAt = Inside(Low) + (Low - Inside(Low)) / Stretch;
        Velocity = Vector2.Zero;
    }

    void IDragged.Dragged(Pointer pointer)
    {
        if (!isHeld || !content.Alive()) return;
        MoveTo(HeldAt(pointer.Position));
        content.Get<Afloat>()!.SetOut();
    }

    /// <summary>Where the content stands while a pointer at this place holds it. Beyond its ends it follows the finger only halfway.</summary>
    private Vector2 HeldAt(Vector2 pointer)
    {
        var wanted = contentAt + Allowed(Thing.Get<Area>()!.FromCanvas(pointer) - heldAt);
        var inside = Inside(wanted);
        return inside + (wanted - inside) * Stretch;
    }

    /// <summary>How far the pointer has pulled the content since the last frame, for the pictures until the next one.</summary>
    internal Vector2 Ahead => isHeld ? HeldAt(Input.LatestPointer) - HeldAt(Interface.Pointer.Position) : default;

    void IDragged.DragEnded(Pointer pointer) => LetGo();

    /// <summary>A drag has ended, and the content glides on.</summary>
    protected virtual void LetGo() => isHeld = false;

    void IWheeled.WheelTurned(Pointer pointer)
    {
        if (!content.Alive()) return;
        var way = IsVertical ? new Vector2(0, -pointer.Wheel) : new Vector2(pointer.Wheel, 0);
        (Velocity, goal) = (Vector2.Zero, Inside((goal ?? Low) + way * WheelSpeed));
    }

    protected internal override void Frame()
    {
        if (!content.Alive()) return;
        var seconds = Clock.RealDelta;
        var at = Low;
        if (isHeld) Velocity = Vector2.Lerp(Velocity, (at - lastSeen) / seconds, 0.6f);
        else if (IsPressed) Velocity = Vector2.Zero;
        else at = Glide(at, seconds);
        lastSeen = at;
        ShowBar();
    }

    private Vector2 Glide(Vector2 at, float seconds)
    {
        if (goal is { } end)
        {
            var left = end - at;
            if (left.Length() < 0.5f) goal = null;
            return MoveTo(goal == null ? end : at + left * 0.35f);
        }
        var inside = Inside(at);
        if (at != inside)
        {
            Velocity = Vector2.Zero;
            var next = inside + (at - inside) * MathF.Exp(-seconds / SpringTime);
            return MoveTo((next - inside).Length() < 0.5f ? inside : next);
        }
        if (Velocity == Vector2.Zero) return at;
        Velocity *= MathF.Pow(Friction, seconds);
        if (Velocity.Length() < 12) { Velocity = Vector2.Zero; return at; }
        return MoveTo(at + Allowed(Velocity) * seconds);
    }

    private Vector2 MoveTo(Vector2 low)
    {
        var move = low - Low;
        if (move == Vector2.Zero) return low;
        content!.Offset += move;
        Handlers.Call(Moved, this, this);
        return Low;
    }

    private Vector2 Inside(Vector2 at)
    {
        if (IsUnrestricted) return at;
        var (low, high) = Limits();
        return Vector2.Clamp(at, low - new Vector2(RoomAtEnd, 0), high);
    }

    /// <summary>Where the content's lower left corner may stand. Content that fits stays at the left and at the top.</summary>
    private (Vector2 Low, Vector2 High) Limits()
    {
        var window = Thing.Get<Area>()!.Local;
        var spare = window.Size - content!.Size;
        var low = new Vector2(MathF.Min(0, spare.X), MathF.Min(0, spare.Y)) + window.Low;
        var high = new Vector2(0, MathF.Max(0, spare.Y)) + window.Low;
        if (spare.Y > 0) low.Y = high.Y;
        return (new Vector2(IsHorizontal ? low.X : Low.X, IsVertical ? low.Y : Low.Y), new Vector2(IsHorizontal ? high.X : Low.X, IsVertical ? high.Y : Low.Y));
    }

    private void ShowBar()
    {
        if (!bar.Alive()) return;
        var axis = IsVertical ? 1 : 0;
        var share = Thing.Get<Area>()!.Size[axis] / MathF.Max(1, content!.Size[axis]);
        bar.On = share < 0.999f;
        if (!bar.On) return;
        var start = Math.Clamp(Part[axis], 0, 1) * (1 - share);
        var area = bar.Area;
        area.AnchorLow = axis == 1 ? new Vector2(0, start) : new Vector2(start, 0);
        area.AnchorHigh = axis == 1 ? new Vector2(1, start + share) : new Vector2(start + share, 1);
    }

    private Vector2 Allowed(Vector2 way) => new(IsHorizontal ? way.X : 0, IsVertical ? way.Y : 0);
}
