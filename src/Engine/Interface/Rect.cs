/*
 * Immutable rectangle arithmetic, with X and Y as the lower left corner; operations return new
 * values.
 */
namespace SharkTide.Engine;

/// <summary>An upright rectangle, y up.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public static Rect Between(Vector2 low, Vector2 high) => new(low.X, low.Y, high.X - low.X, high.Y - low.Y);

    public Vector2 Low => new(X, Y);
    public Vector2 High => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);
    public bool IsEmpty => Width <= 0 || Height <= 0;

    /// <summary>
    /// Edges count as inside here, while Touches compares strictly: (0, 0, 10, 10) and (10, 0, 10,
    /// 10) both contain the point (10, 5), yet do not touch.
    /// </summary>
    public bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X <= X + Width && p.Y <= Y + Height;
    public bool Touches(Rect o) => X < o.X + o.Width && o.X < X + Width && Y < o.Y + o.Height && o.Y < Y + Height;

    public bool TouchesAny(List<Rect> others)
    {
        foreach (var other in others) if (Touches(other)) return true;
        return false;
    }

    public Rect Grown(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    /// <summary>What both have in common; empty when they do not touch.</summary>
    public Rect And(Rect o)
    {
        var low = Vector2.Max(Low, o.Low);
        // The high corner is kept from falling below the low one: X from 0 to 10 and from 20 to 30
        // gives width 0, not -10.
        return Between(low, Vector2.Max(low, Vector2.Min(High, o.High)));
    }
}
