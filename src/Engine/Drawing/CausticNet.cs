namespace SharkTide.Engine;

/// <summary>Paints the net of bright lines that waves throw on the ground; it repeats in both directions.</summary>
internal static class CausticNet
{
    private const int Size = 256, Cells = 7;

    public static Picture Make()
    {
        var random = new Random(5);
        var points = new Vector2[Cells * Cells];
        for (var i = 0; i < points.Length; i++)
        {
            points[i] = new Vector2(i % Cells + random.NextSingle(), i / Cells + random.NextSingle()) / Cells;
        }
        return Picture.Paint(Size, Size, (x, y) =>
        {
            // Bent first, so that the cells lose their straight edges.
            var at = new Vector2(
                x + 0.018f * MathF.Sin(MathF.Tau * (y * 3 + x)) + 0.008f * MathF.Sin(MathF.Tau * 7 * y),
                y + 0.018f * MathF.Sin(MathF.Tau * (x * 3 - y)) + 0.008f * MathF.Sin(MathF.Tau * 8 * x));
            var (first, second) = Nearest(points, at);
            var line = 1 - Maths.Clamp01((second - first) * Cells * 1.5f);
            var v = MathF.Pow(line, 3.2f) * 0.85f + 0.10f * line;
            return new Colour(v, v, v);
        }, repeats: true);
    }

    private static (float, float) Nearest(Vector2[] points, Vector2 at)
    {
        float first = 9, second = 9;
        var (column, row) = ((int)MathF.Floor(at.X * Cells), (int)MathF.Floor(at.Y * Cells));
        for (var dy = -2; dy <= 2; dy++)
        for (var dx = -2; dx <= 2; dx++)
        {
            var (cx, cy) = (column + dx, row + dy);
            var point = points[(cy + Cells * 2) % Cells * Cells + (cx + Cells * 2) % Cells];
            var turn = new Vector2(MathF.Floor((float)cx / Cells), MathF.Floor((float)cy / Cells));
            var distance = Vector2.Distance(point + turn, at);
            if (distance < first) (first, second) = (distance, first);
            else if (distance < second) second = distance;
        }
        return (first, second);
    }
}
