namespace SharkTide.GameTests;

/// <summary>Rectangles of the plane of play.</summary>
public sealed class RectangleTests
{
    private static FastBounds2D Edges(float x0, float y0, float x1, float y1)
    {
        var box = new FastBounds2D();
        box.SetMinMax(x0, y0, x1, y1);
        return box;
    }

    private static readonly Dictionary<string, Action<FastBounds2D>> changes = new()
    {
        ["size"] = static box => box.UpdateSize(4, 2),
        ["scale"] = static box => box.ApplyScale(2),
        ["centre"] = static box => box.UpdateCentre(0, 1),
        ["expand"] = static box => box.ExpandBy(-3, 2),
        ["expand by nothing"] = static box => box.ExpandBy(0, 0),
        ["take in a point"] = static box => box.Encapsulate(12, -1),
        ["follow a small one"] = static box => box.EncapsulateFixedSize(Edges(-2, 4, 1, 11)),
        ["follow a wide one"] = static box => box.EncapsulateFixedSize(Edges(-5, 0, 20, 1)),
        ["clip"] = static box => box.ClipTo(Edges(5, -5, 20, 5)),
        ["clip to one far away"] = static box => box.ClipTo(Edges(20, 0, 30, 10)),
        ["clamp"] = static box => box.ClampTo(Edges(-1, 2, 3, 4), Edges(-9, 1, 9, 9)),
    };

    [Theory]
    [InlineData("size", 3, 4, 7, 6)]
    [InlineData("scale", -5, -5, 15, 15)]
    [InlineData("centre", -5, -4, 5, 6)]
    [InlineData("expand", -3, 0, 10, 12)]
    [InlineData("expand by nothing", 0, 0, 10, 10)]
    [InlineData("take in a point", 0, -1, 12, 10)]
    [InlineData("follow a small one", -2, 1, 8, 11)]
    [InlineData("follow a wide one", 10, 0, 20, 10)]
    [InlineData("clip", 5, 0, 10, 5)]
    [InlineData("clip to one far away", 20, 0, 20, 10)]
    [InlineData("clamp", -1, 1, 9, 9)]
    public void They_move_and_grow(string change, float x0, float y0, float x1, float y1)
    {
        var box = Edges(0, 0, 10, 10);
        changes[change](box);
        Assert.Equal((x0, y0, x1, y1), (box.x0, box.y0, box.x1, box.y1));
    }

    [Fact]
    public void Their_edges_belong_to_them()
    {
        var box = Edges(0, 0, 10, 10);
        Assert.True(box.Contains(10, 0) && box.Contains(box) && box.Intersects(Edges(10, 10, 12, 12)));
        Assert.False(box.Contains(10.001f, 0) || box.Intersects(Edges(10.001f, 0, 12, 12)));
        Assert.Equal((25, 0), (box.GetSqDistanceToPoint(new Vector2(13, 14)), box.GetSqDistanceToPoint(new Vector2(10, 3))));
    }
}
