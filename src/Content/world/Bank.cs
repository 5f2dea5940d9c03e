namespace SharkTide.Content.world;

/// <summary>
/// The broken rock behind the mouth of a cave. There no slope goes on from the edge of the land, so that one would look at the bare end of the far ground:
/// a sheet of sand, cut off with a ruler.
/// </summary>
internal static class Bank
{
    /// <summary>It reaches so far under the ground to both sides, where its crags go down.</summary>
    private const int Beside = 7;
    private const float Step = 1.25f;

    /// <summary>From its crest, which hides the end of the far ground, to its foot it goes down and comes forward so far.</summary>
    private const float High = 15, Deep = 12, Crest = FarGround.Foot - 0.5f;

    /// <summary>Its corners, as a share of the way from the crest to the foot. The first ones lie behind that, in the far ground.</summary>
    private static readonly float[] rows = [-0.3f, -0.12f, 0, 0.07f, 0.16f, 0.27f, 0.41f, 0.6f, 0.8f, 1];

    /// <summary>Its stones are as small as those of the slopes beside it.</summary>
    private const float Stones = 1.45f;

    /// <summary>So long is its way from crest to foot. With the true way over all its ledges, the pattern would break off from one column to the next.</summary>
    private const float Way = 19, Pattern = 30;

    /// <summary>Only so much light is left at its foot and its sides, behind the walls of the cave: a bright one would be a torn sheet.</summary>
    private const float LeftAtFoot = 0.7f;

    /// <summary>Those behind all mouths that begin between two places along the land.</summary>
    public static IEnumerable<Mesh> Between(Land land, int from, int to)
    {
        for (var x = from; x < to; x++)
        {
            if (!FarGround.IsMouth(land, x) || FarGround.IsMouth(land, x - 1)) continue;
            var end = x;
            while (end < land.Left + land.Columns && FarGround.IsMouth(land, end)) end++;
            yield return Make(land, x - Beside, end - 1 + Beside);
        }
    }

    private static Mesh Make(Land land, float left, float right)
    {
        var (maker, columns) = (new MeshMaker(), (int)MathF.Ceiling((right - left) / Step) + 1);
        for (var i = 0; i < columns; i++)
        {
            var x = float.Lerp(left, right, i / (columns - 1f));
            var (far, slope) = (new FarGround(land, x), new Slope(land, land.FloorEdge(x)));
            var tone = slope.ToneAt(3, land.AwayAt(land.FloorEdge(x)).Y);
            foreach (var down in rows)
            {
                var at = Point(far, down, MathF.Min(x - left, right - x));
                // Sand lies on its top only.
                var bare = Maths.Between(-0.1f, 0.1f, down);
                var middle = Maths.Between(Beside, 2 * Beside, MathF.Min(x - left, right - x)) * Maths.Between(0.5f, 0, down);
                var light = down < 0 ? 1 : Maths.SmoothStep(0, 1, middle);
                var stone = (tone * float.Lerp(LeftAtFoot, 1, light)) with { A = 0.35f * MathF.Max(light, LeftAtFoot) };
                maker.Corner(at, Colour.Lerp(land.Map.ToneAt(x).Sand, stone, down < 0 ? bare : MathF.Max(bare, 1 - light)), new Vector2(x, Pattern + down * Way) * Stones);
            }
        }
        for (var i = 0; i + 1 < columns; i++)
            for (var k = 0; k + 1 < rows.Length; k++)
            {
                var a = i * rows.Length + k;
                maker.Quad(a + 1, a + 1 + rows.Length, a + rows.Length, a);
            }
        var mesh = maker.Build("bank");
        mesh.KeepsShape = true;
        return mesh;
    }

    private static Vector3 Point(FarGround far, float down, float inside)
    {
        var (x, stands) = (far.X, Maths.SmoothStep(0, 1, inside / Beside));
        // Boulders and gaps along its crest, ledges on its face.
        // Steep ones would stand side by side like the teeth of a saw.
        var crags = 0.4f + 3 * (Roughness.At(x * 0.1f, 3 + down * 2) - 0.32f) + 1.2f * (Roughness.At(x * 0.37f + 7, down * 5) - 0.5f);
        var steps = 5 * (Roughness.At(x * 0.2f + 11, down * 4) - 0.5f) + 2.2f * (Roughness.At(x * 0.5f, down * 11 + 5) - 0.5f);
        var y = far.Point(FarGround.Begins).Y - High * MathF.Abs(down) * (down < 0 ? 0.8f : 1);
        var z = Crest - Deep * down + stands * steps * Maths.Between(-0.3f, 0.1f, down);
        // Where a ledge steps back behind its crest, the bare end of the far ground would show through it.
        if (down >= 0) z = MathF.Min(z, Crest);
        return new Vector3(x, y + float.Lerp(-0.5f, MathF.Max(crags, 0.3f), stands), z);
    }
}
