namespace SharkTide.Engine;

/// <summary>Children one after the other; what a row and a column have in common.</summary>
public abstract class Line(int along) : Arrangement
{
    [Stored] private bool fillAlong, fillAcross;
    private Vector2[] room = [];

    /// <summary>Children get the size they wish along the line, and share what is left as their <see cref="Cell"/> says.</summary>
    public bool FillAlong { get => fillAlong; set { fillAlong = value; Changed(); } }

    /// <summary>Children become as wide as the column or as high as the row.</summary>
    public bool FillAcross { get => fillAcross; set { fillAcross = value; Changed(); } }

    private int Across => 1 - along;

    public override float WishWidth => along == 0 ? Sum(float.MaxValue) : Largest(0, float.MaxValue);

    public override float WishHeight(float width) => along == 1 ? Sum(width) : Largest(1, width);

    protected override void Place(List<Area> children, Rect inside)
    {
        if (children.Count == 0) return;
        if (room.Length < children.Count) room = new Vector2[children.Count * 2];
        var sizes = room.AsSpan(0, children.Count);
        float used = Spacing[along] * (children.Count - 1), shares = 0;
        for (var i = 0; i < sizes.Length; i++)
        {
            sizes[i] = WishOf(children[i], inside.Width);
            if (fillAcross) sizes[i][Across] = inside.Size[Across];
            used += sizes[i][along];
            shares += ShareOf(children[i]);
        }
        var left = inside.Size[along] - used;
        if (fillAlong && shares > 0 && left != 0)
        {
            for (var i = 0; i < sizes.Length; i++) sizes[i][along] += MathF.Max(-sizes[i][along], left * ShareOf(children[i]) / shares);
            left = 0;
        }
        var at = inside.Low;
        at[along] += left * Align[along];
        for (var n = 0; n < sizes.Length; n++)
        {
            // Columns begin at the top.
            var i = along == 0 ? n : sizes.Length - 1 - n;
            at[Across] = inside.Low[Across] + (inside.Size[Across] - sizes[i][Across]) * Align[Across];
            Put(children[i], at.X, at.Y, sizes[i]);
            children[i].Thing.Get<Cell>()?.Give(children[i].Size);
            at[along] += sizes[i][along] + Spacing[along];
        }
    }

    private float Sum(float width)
    {
        var children = Children();
        var sum = Edges[along] + Spacing[along] * Math.Max(0, children.Count - 1);
        for (var i = 0; i < children.Count; i++) sum += WishOf(children[i], width - Edges.X)[along];
        return sum;
    }

    private float Largest(int axis, float width)
    {
        var children = Children();
        var largest = 0f;
        for (var i = 0; i < children.Count; i++) largest = MathF.Max(largest, WishOf(children[i], width - Edges.X)[axis]);
        return largest + Edges[axis];
    }

    private float ShareOf(Area child) => child.Thing.Get<Cell>()?.Share[along] ?? 0;

    /// <summary>The size a child would have; scaled ones take the space they are seen to take.</summary>
    private Vector2 WishOf(Area child, float width)
    {
        var thing = child.Thing;
        var size = thing.Get<Cell>()?.Own(child.Size) ?? child.Size;
        var fit = thing.Get<Fit>();
        var wishes = fillAlong || fit is { On: true };
        if (wishes && (fit is { Width: true } || fillAlong && along == 0 && fit == null)) size.X = Wish.WidthOf(thing) is > 0 and var w ? w : size.X;
        if (fillAcross && along == 1 && width < float.MaxValue) size.X = width;
        if (wishes && (fit is { Height: true } || fillAlong && along == 1 && fit == null)) size.Y = Wish.HeightOf(thing, size.X) is > 0 and var h ? h : size.Y;
        if (fit is { On: true }) size = Vector2.Clamp(size, fit.Least, fit.Most);
        return thing.Get<Cell>() is { } cell ? Vector2.Max(size, cell.Least) : size;
    }
}

/// <summary>Children from left to right.</summary>
public sealed class Row() : Line(0);

/// <summary>Children from top to bottom.</summary>
public sealed class Column() : Line(1);
