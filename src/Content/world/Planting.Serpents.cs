using SharkTide.Content.bodies;

namespace SharkTide.Content.world;

/// <summary>The bones of something huge that run on through the cut rock, wherever one looks: whoever follows them finds its head.</summary>
internal sealed partial class Planting
{
    /// <summary>So deep below the edge it lies on average, and at least; so far around it the edge is evened for it.</summary>
    private const float SerpentBelow = 1.9f, SerpentDeeper = 1.35f, SerpentEvens = 7;

    /// <summary>How large its bones are from the head to the tail, and which of them bear ribs.</summary>
    private static readonly Curve girthOfSerpent = Contour.Through((0, 0.85f), (0.12f, 0.9f), (0.4f, 1.35f), (0.7f, 0.95f), (1, 0.25f));
    private const float FirstRib = 0.14f, LastRib = 0.72f, LengthOfHead = 4;

    private void LaySerpent(float head, float tail)
    {
        Vector2 Spine(float x)
        {
            var (sum, least) = (0f, float.MaxValue);
            for (var i = -SerpentEvens; i <= SerpentEvens; i++)
            {
                var y = land.FloorEdge(x + i).Y;
                (sum, least) = (sum + y, MathF.Min(least, y + 0.16f * i * i));
            }
            return new Vector2(x, MathF.Min(sum / (2 * SerpentEvens + 1) - SerpentBelow, least - SerpentDeeper));
        }
        for (var x = head; x < tail;)
        {
            var share = (x - head) / (tail - head);
            var (at, size) = (Spine(x), girthOfSerpent.At(share));
            var way = Spine(x + 0.5f) - Spine(x - 0.5f);
            var prop = x == head ? "serpent-head" : share is > FirstRib and < LastRib ? "serpent-rib" : "serpent-spool";
            x += size * way.X / way.Length();
            // Where there is too little stone, its bones were lost.
            if (land.OpenAt(at) > -StoneAround - 0.5f * size) continue;
            buried.Add((at - new Vector2(0, 0.8f * size), new Vector2(0.5f, 1.6f) * size));
            if (share == 0) buried.Add((at - new Vector2(LengthOfHead / 2, 0), new Vector2(LengthOfHead / 2, 1.5f)));
            Add(prop, 0, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(MathF.Atan2(way.Y, way.X)) * Matrix4x4.CreateTranslation(at.XY0()));
        }
    }
}
