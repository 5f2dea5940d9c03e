namespace SharkTide.Engine;

/// <summary>
/// The rectangle of an object on the canvas, measured from its parent's rectangle, y up. Both the object's pose and
/// this rectangle may be written; the other follows at once.
/// </summary>
public sealed class Area : Component
{
    [Stored] private Vector2 anchorLow = Side.Centre, anchorHigh = Side.Centre, pivot = Side.Centre;
    [Stored] private Vector2 extra = new(100, 100), offset, placed, size = new(100, 100), hungPivot = Side.Centre;

    /// <summary>The parent's corner fractions to which the lower left corner is tied.</summary>
    public Vector2 AnchorLow { get => anchorLow; set => Change(ref anchorLow, value); }

    /// <summary>The parent's corner fractions to which the upper right corner is tied.</summary>
    public Vector2 AnchorHigh { get => anchorHigh; set => Change(ref anchorHigh, value); }

    /// <summary>The point of the rectangle that <see cref="Offset"/> places, and about which it turns and grows.</summary>
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>How much larger the rectangle is than the span between its anchors.</summary>
    public Vector2 Extra
    {
        get { Arranging.SettleIfDue(); return extra; }
        set => Change(ref extra, value);
    }

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Offset
    {
        get { Arranging.SettleIfDue(); NoticeMove(); return offset; }
        set { NoticeMove(); Change(ref offset, value); }
    }

    public Vector2 Size
    {
        get { Arranging.SettleIfDue(); return size; }
        set => Extra = value - ParentSize * (anchorHigh - anchorLow);
    }

    public float Width { get => Size.X; set => Size = new Vector2(value, size.Y); }
    public float Height { get => Size.Y; set => Size = new Vector2(size.X, value); }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 LowOffset
    {
        get => Offset - extra * pivot;
        set
        {
            var change = value - LowOffset;
            extra -= change;
            offset += change * (Vector2.One - pivot);
            Refresh();
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 HighOffset
    {
        get => Offset + extra * (Vector2.One - pivot);
        set
        {
            var change = value - HighOffset;
            extra += change;
            offset += change * pivot;
            Refresh();
        }
    }

    /// <summary>The rectangle as seen from the pivot.</summary>
    public Rect Local { get { var s = Size; return new Rect(-pivot.X * s.X, -pivot.Y * s.Y, s.X, s.Y); } }

    /// <summary>The upright rectangle on the canvas that holds all four corners.</summary>
    public Rect OnCanvas
    {
        get
        {
            Vector2 low = new(float.MaxValue), high = new(float.MinValue);
            for (var i = 0; i < 4; i++)
            {
                var corner = Corner(i);
                low = Vector2.Min(low, corner);
                high = Vector2.Max(high, corner);
            }
            return Rect.Between(low, high);
        }
    }

    /// <summary>0 lower left, 1 upper left, 2 upper right, 3 lower right; in canvas units, which are the world's too.</summary>
    public Vector2 Corner(int index)
    {
        var r = Local;
        return ToCanvas(new Vector2(index is 0 or 1 ? r.X : r.X + r.Width, index is 0 or 3 ? r.Y : r.Y + r.Height));
    }

    public Vector2 ToCanvas(Vector2 local) => Thing.PointToWorld(local.XY0()).XY();

    /// <summary>A point of the canvas as seen from the pivot.</summary>
    public Vector2 FromCanvas(Vector2 point)
    {
        var m = Thing.ToWorld;
        var (x, y) = (point.X - m.M41, point.Y - m.M42);
        var det = m.M11 * m.M22 - m.M12 * m.M21;
        return det == 0 ? new Vector2(float.MaxValue) : new Vector2((x * m.M22 - y * m.M21) / det, (y * m.M11 - x * m.M12) / det);
    }

    public bool Contains(Vector2 canvasPoint) => Local.Contains(FromCanvas(canvasPoint));

    /// <summary>Ties anchor and pivot to one place of the parent (see <see cref="Side"/>) and moves it from there.</summary>
    public Area Pin(Vector2 side, float x = 0, float y = 0)
    {
        var kept = Size;
        anchorLow = side;
        anchorHigh = side;
        pivot = side;
        offset = new Vector2(x, y);
        extra = kept;
        Refresh();
        return this;
    }

    /// <summary>Fills the parent but for these margins.</summary>
    public Area Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (anchorLow, anchorHigh) = (Vector2.Zero, Vector2.One);
        extra = new Vector2(-left - right, -bottom - top);
        offset = new Vector2(left, bottom) + extra * pivot;
        Refresh();
        return this;
    }

    private Vector2 ParentSize => Thing.Parent?.area is { } above ? above.size : Interface.Size;
    private Vector2 ParentPivot => Thing.Parent?.area?.pivot ?? Side.Centre;

    /// <summary>The anchor point as the parent's pose sees it.</summary>
    private Vector2 Anchor => ParentSize * (anchorLow + (anchorHigh - anchorLow) * pivot - ParentPivot);

    protected internal override void Wake() => Refresh();

    internal void ParentChanged(bool keepWorldPose)
    {
        if (keepWorldPose) (offset, placed) = (Thing.RawPosition.XY() - Anchor, Thing.RawPosition.XY());
        Refresh();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        NoticeMove();
        field = value;
        Refresh();
    }

    /// <summary>Somebody may have written the object's position: then that is where it is wanted.</summary>
    private void NoticeMove()
    {
        var now = Thing.RawPosition.XY();
        if (now == placed) return;
        offset += now - placed;
        placed = now;
    }

    private void Refresh()
    {
        NoticeMove();
        placed = Anchor + offset;
        Thing.RawPosition = placed.XY0().WithZ(Thing.RawPosition.Z);
        var old = size;
        size = ParentSize * (anchorHigh - anchorLow) + extra;
        if (old == size && hungPivot == pivot) return;
        // Children hang on the rectangle's corners, which move with size and pivot.
        hungPivot = pivot;
        foreach (var child in Thing.children) child.area?.Refresh();
        if (old != size) Arranging.SizeChanged(Thing);
    }
}
