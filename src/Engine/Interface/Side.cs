namespace SharkTide.Engine;

/// <summary>Places within a rectangle, as fractions from its lower left corner.</summary>
public static class Side
{
    public static readonly Vector2 BottomLeft = new(0, 0), Bottom = new(0.5f, 0), BottomRight = new(1, 0),
        Left = new(0, 0.5f), Centre = new(0.5f, 0.5f), Right = new(1, 0.5f),
        TopLeft = new(0, 1), Top = new(0.5f, 1), TopRight = new(1, 1);

    /// <summary>A spot measured from this place of the parent to the same place of the element.</summary>
    public static Spot At(this Vector2 side, float x = 0, float y = 0) => Spot.Of(side, x, y);
}
