namespace SharkTide.Engine;

/// <summary>Puts the children of an object in order, in that of their siblings. Those that are off take no space.</summary>
public abstract class Arrangement : Component, IWish
{
    [Stored] private Vector2 spacing, align = Side.Centre;
    [Stored] private float left, bottom, right, top;
    private readonly List<Area> children = [];

    /// <summary>Between two children.</summary>
    public Vector2 Spacing { get => spacing; set { spacing = value; Changed(); } }

    /// <summary>Where the children stand when they do not fill the space; see <see cref="Side"/>.</summary>
    public Vector2 Align { get => align; set { align = value; Changed(); } }

    public Arrangement Padding(float left, float bottom, float right, float top)
    {
        this.left = left;
        this.bottom = bottom;
        this.right = right;
        this.top = top;
        Changed();
        return this;
    }

    public Arrangement Padding(float all) => Padding(all, all, all, all);

    /// <summary>Lays out now; reading any position does the same when something changed.</summary>
    public void LayOut() { Arranging.SizeChanged(Thing); Arranging.SettleIfDue(); }

    protected void Changed() => Arranging.SizeChanged(Thing);

    protected internal override void SwitchedOn() => Changed();

    protected Vector2 Edges => new(left + right, bottom + top);

    internal void Place()
    {
        if (!On || Thing.area is not { } area) return;
        var inside = area.Local;
        inside = new Rect(inside.X + left, inside.Y + bottom, inside.Width - left - right, inside.Height - bottom - top);
        Place(Children(), inside);
    }

    protected abstract void Place(List<Area> children, Rect inside);
    public abstract float WishWidth { get; }
    public abstract float WishHeight(float width);

    protected List<Area> Children()
    {
        children.Clear();
        foreach (var child in Thing.children)
        {
            if (child is { isOn: true, area: { } area } && child.Get<Cell>() is not { IsFree: true }) children.Add(area);
        }
        return children;
    }

    /// <summary>Puts the lower left corner of a child to this point, as the object's pivot sees it.</summary>
    protected static void Put(Area child, float x, float y, Vector2 size)
    {
        child.Size = size;
        var scale = child.Thing.LocalScale.XY();
        child.Thing.LocalPosition = new Vector3(x + size.X * child.Pivot.X * scale.X, y + size.Y * child.Pivot.Y * scale.Y, child.Thing.RawPosition.Z);
    }
}
