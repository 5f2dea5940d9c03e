namespace SharkTide.Engine;

/// <summary>Pictures that all shaders know. All repeat in both directions.</summary>
internal static class CommonPictures
{
    private const int Size = 256, Cells = 7, StoneSize = 512, Blocks = 6, Chips = 16;

    /// <summary>The net of bright lines that waves throw on the ground.</summary>
    public static Picture Caustics { get; } = Picture.Later(Size, Size, PaintCaustics, repeats: true);

    /// <summary>Four different soft noises, one a channel: from large to small patches, and a very soft one in alpha.</summary>
    public static Picture Noise { get; } = Picture.Later(Size, Size, PaintNoise, repeats: true);

    /// <summary>Broken rock: how closed its cracks are, a tone for each block, the light from above on its planes, its grain.</summary>
    public static Picture Stones { get; } = Picture.Later(StoneSize, StoneSize, PaintStones, repeats: true);

    private static byte[] PaintStones()
    {
        var (blocks, chips) = (Scatter(Blocks, 21, 0.95f), Scatter(Chips, 22, 0.95f));
        var (grain, soft, askew) = (Cloudy(24, 3, 9), Cloudy(5, 4, 11), Cloudy(6, 4, 21));
        var closed = new float[StoneSize * StoneSize];
        var planes = Picture.Bytes(StoneSize, StoneSize, (x, y) =>
        {
            var (at, rough) = (new Vector2(x, y), At(soft, x, y));
            var bend = new Vector2(At(askew, x, y) - 0.5f, At(askew, x + 0.37f, y + 0.61f) - 0.5f);
            var (first, second, block, middle) = Nearest(blocks, Blocks, at + bend * 0.12f);
            var (near, next, chip, heart) = Nearest(chips, Chips, at + bend * 0.06f);
            // Few cracks gape, most of those between chips have closed.
            var gap = Maths.SmoothStep(0, 1, Maths.Between(0, 0.16f, (second - first) * Blocks + 0.1f * (rough - 0.22f)));
            var seam = Maths.SmoothStep(0, 1, Maths.Between(0, 0.14f, (next - near) * Chips + 0.9f * (rough - 0.31f)));
            closed[(int)(y * StoneSize) * StoneSize + (int)(x * StoneSize)] = gap * (0.6f + 0.4f * seam);
            // Blocks and chips are a little round, and each of them leans its own way. The picture's y points down.
            var (outwards, bulge) = ((at + bend * 0.12f - middle) * Blocks, (at + bend * 0.06f - heart) * Chips);
            // Seen from near, a sharp edge between two of them would be a row of steps.
            var inside = Maths.SmoothStep(0, 1, Maths.Between(0, 0.16f, (next - near) * Chips));
            var chipped = inside * Maths.SmoothStep(0, 1, Maths.Between(0.25f, 0.6f, At(soft, x + 0.5f, y + 0.3f)));
            var light = 0.5f + 0.3f * Lean(block) - 0.16f * outwards.Y - 0.08f * outwards.X
                + (0.36f * Lean(chip) - 0.14f * bulge.Y) * chipped + 0.22f * (rough - 0.5f);
            return new Colour(0, 0.15f + 0.6f * Share(block, 1) + 0.25f * float.Lerp(0.5f, Share(chip, 1), inside), Maths.Clamp01(light), At(grain, x, y));
        }, sideBySide: true);
        for (var i = 0; i < closed.Length; i++)
        {
            // The lower lip of a crack catches the light, and its upper one lies in the shade.
            var lip = Math.Clamp(1.1f * (closed[i] - closed[(i + closed.Length - StoneSize) % closed.Length]), -0.25f, 0.3f);
            planes[i * 4] = (byte)(closed[i] * 255);
            planes[i * 4 + 2] = (byte)Math.Clamp(planes[i * 4 + 2] + lip * 255, 0, 255);
        }
        return planes;
    }

    /// <summary>A number between 0 and 1 for each piece of rock.</summary>
    private static float Share(int which, float step) => which * 0.618034f * step % 1;

    private static float Lean(int which) => 0.8f * (Share(which, 2.7f) - 0.5f) + 0.5f * (Share(which, 1.9f) - 0.5f);

    /// <summary>Reads a layer of <see cref="Cloudy"/> between its points.</summary>
    private static float At(float[] layer, float x, float y)
    {
        var (fx, fy) = (x % 1 * Size, y % 1 * Size);
        var (ix, iy) = ((int)fx, (int)fy);
        var (jx, jy) = ((ix + 1) % Size, (iy + 1) % Size);
        float Row(int y) => float.Lerp(layer[y * Size + ix], layer[y * Size + jx], fx - ix);
        return float.Lerp(Row(iy), Row(jy), fy - iy);
    }

    private static Vector2[] Scatter(int cells, int seed, float freedom)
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
    private static (float First, float Second, int Which, Vector2 Middle) Nearest(Vector2[] points, int cells, Vector2 at)
    {
        float first = 9, second = 9;
        var (which, middle) = (0, Vector2.Zero);
        var (column, row) = ((int)MathF.Floor(at.X * cells), (int)MathF.Floor(at.Y * cells));
        for (var dy = -2; dy <= 2; dy++)
            for (var dx = -2; dx <= 2; dx++)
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
    private static float[] Cloudy(int cells, int octaves, int seed)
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
