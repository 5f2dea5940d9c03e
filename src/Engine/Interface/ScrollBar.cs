namespace SharkTide.Engine;

/// <summary>The track of a scroll view's bar: dragged by the pointer, and turned by keys and gamepad while it is selected.</summary>
public sealed class ScrollBar : Control, IDragged
{
    /// <summary>Canvas units for one press of a key.</summary>
    private const float KeyStep = 120;

    [Stored] public ScrollView View = null!;
    [Stored] public bool IsHorizontal;

    /// <summary>Shows which part of the content is seen; it lies within the track.</summary>
    [Stored] public Area Knob = null!;

    public ScrollBar() => (Moves, ComesLast) = (false, true);

    private int Axis => IsHorizontal ? 0 : 1;
    private float Seen => View.Thing.Get<Area>()!.Size[Axis];
    private float Whole => MathF.Max(Seen, View.Content!.Size[Axis]);

    public override void PointerPressed(Pointer pointer)
    {
        base.PointerPressed(pointer);
        Follow(pointer);
    }

    public void DragBegan(Pointer pointer) => Follow(pointer);
    public void Dragged(Pointer pointer) => Follow(pointer);
    public void DragEnded(Pointer pointer) { }

    /// <summary>At its ends it lets the selection go on to a neighbour.</summary>
    internal override bool Turn(Vector2 direction)
    {
        if (Whole == Seen) return false;
        var before = Maths.Clamp01(View.Part[Axis]);
        MoveTo(before + direction[Axis] * KeyStep / (Whole - Seen));
        return MathF.Abs(View.Part[Axis] - before) > 0.0001f;
    }

    private void Follow(Pointer pointer)
    {
        if (!CanUse || Whole == Seen) return;
        var track = Thing.Get<Area>()!;
        var share = Seen / Whole;
        var along = (track.FromCanvas(pointer.Position) - track.Local.Low)[Axis] / track.Size[Axis];
        MoveTo((along - share / 2) / (1 - share));
    }

    private void MoveTo(float part)
    {
        var both = View.Part;
        both[Axis] = Maths.Clamp01(part);
        View.Part = both;
    }

    protected internal override void AfterFrame()
    {
        var share = Seen / Whole;
        var (low, high) = (Vector2.Zero, Vector2.One);
        low[Axis] = Maths.Clamp01(View.Part[Axis]) * (1 - share);
        high[Axis] = low[Axis] + share;
        (Knob.AnchorLow, Knob.AnchorHigh) = (low, high);
    }
}
