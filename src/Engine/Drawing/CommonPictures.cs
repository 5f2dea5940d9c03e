namespace SharkTide.Engine;

/// <summary>Pictures that all shaders know. All repeat in both directions.</summary>
internal static class CommonPictures
{
    private const int Size = 256, Cells = 7, StoneSize = 1024;

    /// <summary>The net of bright lines that waves throw on the ground.</summary>
    public static Picture Caustics { get; } = Picture.Later(Size, Size, PaintCaustics, repeats: true);

    /// <summary>Four different soft noises, one a channel: from large to small patches, and a very soft one in alpha.</summary>
    public static Picture Noise { get; } = Picture.Later(Size, Size, PaintNoise, repeats: true);

    /// <summary>Broken rock: how closed its cracks are, a tone for each block, the light from above on its planes, its grain.</summary>
    public static Picture Stones { get; } = Picture.Later(StoneSize, StoneSize, static () => new BrokenRock(StoneSize).Paint(), repeats: true);

    /// <summary>The clouds of the sky, see <see cref="CloudHeaps"/>.</summary>
    public static Picture Heaps { get; } =
        Picture.Later(CloudHeaps.Width, CloudHeaps.Height, static () => new CloudHeaps().Paint(), repeats: true);

    /// <summary>Reads a layer of <see cref="Cloudy"/> between its points.</summary>
    public static float Read(float[] layer, float x, float y)
    {
        // None of them is negative, and a division for the rest would take most of the time.
        var (fx, fy) = ((x - (int)x) * Size, (y - (int)y) * Size);
        var (ix, iy) = ((int)fx, (int)fy);
        var (jx, jy) = ((ix + 1) % Size, (iy + 1) % Size);
        float Row(int y) => float.Lerp(layer[y * Size + ix], layer[y * Size + jx], fx - ix);
        return float.Lerp(Row(iy), Row(jy), fy - iy);
    }

    public static Vector2[] Scatter(int cells, int seed, float freedom)
    {
        var random = new Random(seed);
        var points = new Vector2[cells * cells];
        for (var i = 0; i < points.Length; i++)
        {
            var shift = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * freedom;
            points[i] = (new Vector2(i % cells + 0.5f, i / cells + 0.5f) + shift) / cells;
        }
        return points;
    }

    private static byte[] PaintCaustics()
    {
        var points = Scatter(Cells, 5, 1);
        return Picture.Bytes(Size, Size, (x, y) =>
        {
            // Bent first, so that the cells lose their straight edges.
            var at = new Vector2(
                x + 0.018f * MathF.Sin(MathF.Tau * (y * 3 + x)) + 0.008f * MathF.Sin(MathF.Tau * 7 * y),
                y + 0.018f * MathF.Sin(MathF.Tau * (x * 3 - y)) + 0.008f * MathF.Sin(MathF.Tau * 8 * x));
            var (first, second, _, _) = Nearest(points, Cells, at);
            var line = 1 - Maths.Clamp01((second - first) * Cells * 1.5f);
            var v = MathF.Pow(line, 3.2f) * 0.85f + 0.10f * line;
            return new Colour(v, v, v);
        });
    }

    /// <summary>Distances to the nearest two points, the number of the nearest, and where it lies.</summary>
    public static (float First, float Second, int Which, Vector2 Middle) Nearest(Vector2[] points, int cells, Vector2 at)
    {
        float first = 9, second = 9;
        var (which, middle) = (0, Vector2.Zero);
        var (column, row) = ((int)MathF.Floor(at.X * cells), (int)MathF.Floor(at.Y * cells));
        var (left, above) = (at.X * cells - column, at.Y * cells - row);
        // So far away, in cells, is the nearest place outside of the nine around it. Seldom anything beyond that matters.
        var room = 1 + MathF.Min(MathF.Min(left, 1 - left), MathF.Min(above, 1 - above));
        for (var ring = 1; ring == 1 || ring == 2 && second * cells > room; ring++)
            for (var dy = -ring; dy <= ring; dy++)
                for (var dx = -ring; dx <= ring; dx += ring == 2 && dy is > -2 and < 2 ? 4 : 1)
                {
                    var (cx, cy) = (column + dx, row + dy);
                    var index = (cy + cells * 2) % cells * cells + (cx + cells * 2) % cells;
                    var point = points[index] + new Vector2(MathF.Floor((float)cx / cells), MathF.Floor((float)cy / cells));
                    var distance = Vector2.Distance(point, at);
                    if (distance < first) (first, second, which, middle) = (distance, first, index, point);
                    else if (distance < second) second = distance;
                }
        return (first, second, which, middle);
    }

    private static byte[] PaintNoise()
    {
        var layers = new[] { Cloudy(4, 5, 1), Cloudy(8, 4, 2), Cloudy(16, 3, 3), Cloudy(3, 2, 4) };
        var bytes = new byte[Size * Size * 4];
        for (var i = 0; i < bytes.Length; i++) bytes[i] = (byte)(layers[i & 3][i >> 2] * 255);
        return bytes;
    }

    /// <summary>Octaves of smoothed random grids, stretched to the full range from 0 to 1.</summary>
    public static float[] Cloudy(int cells, int octaves, int seed)
    {
        var sum = new float[Size * Size];
        var strength = 1f;
        for (var o = 0; o < octaves; o++, cells *= 2, strength *= 0.5f)
        {
            var random = new Random(seed * 100 + o);
            var grid = new float[cells * cells];
            for (var i = 0; i < grid.Length; i++) grid[i] = random.NextSingle();
            for (var y = 0; y < Size; y++)
                for (var x = 0; x < Size; x++)
                {
                    var (fx, fy) = ((float)x / Size * cells, (float)y / Size * cells);
                    var (ix, iy) = ((int)fx, (int)fy);
                    var (tx, ty) = (Maths.SmoothStep(0, 1, fx - ix), Maths.SmoothStep(0, 1, fy - iy));
                    var (jx, jy) = ((ix + 1) % cells, (iy + 1) % cells);
                    sum[y * Size + x] += strength * float.Lerp(
                        float.Lerp(grid[iy * cells + ix], grid[iy * cells + jx], tx),
                        float.Lerp(grid[jy * cells + ix], grid[jy * cells + jx], tx), ty);
                }
        }
        float low = float.MaxValue, high = float.MinValue;
        foreach (var v in sum) { low = Math.Min(low, v); high = Math.Max(high, v); }
        for (var i = 0; i < sum.Length; i++) sum[i] = (sum[i] - low) / (high - low);
        return sum;
    }
}
