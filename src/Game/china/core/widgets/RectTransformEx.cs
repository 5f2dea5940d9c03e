namespace QZM;

/// <summary>Changes of one side of a rectangle, which can be chained. What is left out stays.</summary>
public static class RectTransformEx
{
    public static Area setPos(this Area t, float? x = null, float? y = null)
    {
        t.Offset = new Vector2(x ?? t.Offset.X, y ?? t.Offset.Y);
        return t;
    }

    /// <summary>A stretched rectangle becomes so much larger than the span between its anchors.</summary>
    public static Area setSize(this Area t, float? width = null, float? height = null)
    {
        t.Extra = new Vector2(width ?? t.Extra.X, height ?? t.Extra.Y);
        return t;
    }

    public static Area addPos(this Area t, float x = 0, float y = 0) => t.setPos(t.Offset.X + x, t.Offset.Y + y);
    public static Area addSize(this Area t, float width = 0, float height = 0) => t.setSize(t.Extra.X + width, t.Extra.Y + height);

    public static Area setLeft(this Area t, float left) => Low(t, t.LowOffset with { X = left });
    public static Area setBottom(this Area t, float bottom) => Low(t, t.LowOffset with { Y = bottom });
    public static Area setRight(this Area t, float right) => High(t, t.HighOffset with { X = -right });
    public static Area setTop(this Area t, float top) => High(t, t.HighOffset with { Y = -top });

    private static Area Low(Area t, Vector2 offset)
    {
        t.LowOffset = offset;
        return t;
    }

    private static Area High(Area t, Vector2 offset)
    {
        t.HighOffset = offset;
        return t;
    }
}
