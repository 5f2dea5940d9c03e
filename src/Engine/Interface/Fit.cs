namespace SharkTide.Engine;

/// <summary>Whatever knows how large it would like to be: a label, a picture, a row of things.</summary>
internal interface IWish
{
    float WishWidth { get; }
    float WishHeight(float width);
}

/// <summary>Makes a rectangle as large as its content would like to be.</summary>
public sealed class Fit : Component
{
    [Stored] private bool width, height = true;
    [Stored] private Vector2 least, most = new(float.MaxValue);

    public bool Width { get => width; set { width = value; Arranging.SizeChanged(Thing); } }
    public bool Height { get => height; set { height = value; Arranging.SizeChanged(Thing); } }

    /// <summary>It never becomes smaller than this.</summary>
    public Vector2 Least { get => least; set { least = value; Arranging.SizeChanged(Thing); } }

    /// <summary>It never becomes larger than this.</summary>
    public Vector2 Most { get => most; set { most = value; Arranging.SizeChanged(Thing); } }

    internal void Apply()
    {
        if (!On || Thing.area is not { } area) return;
        var size = area.Size;
        if (width) size.X = Math.Clamp(Wish.WidthOf(Thing), least.X, most.X);
        if (height) size.Y = Math.Clamp(Wish.HeightOf(Thing, size.X), least.Y, most.Y);
        area.Size = size;
    }
}

internal static class Wish
{
    public static float WidthOf(Thing thing)
    {
        var width = 0f;
        foreach (var c in thing.components) if (c is IWish wish && c.On) width = MathF.Max(width, wish.WishWidth);
        return width;
    }

    public static float HeightOf(Thing thing, float width)
    {
        var height = 0f;
        foreach (var c in thing.components) if (c is IWish wish && c.On) height = MathF.Max(height, wish.WishHeight(width));
        return height;
    }
}
