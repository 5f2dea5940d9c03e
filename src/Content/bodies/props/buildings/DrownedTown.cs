/*
 * Builds a cottage, a chapel tower and the glow of a lamp as sculptors. House and Tower raise
 * Walls, put a Roof on them and set the openings a little before the front, which lies at negative
 * z. A house number picks a row of looks, mirrors the front and seeds the noise for tiles, stains
 * and shutters. LampIn reads the same window list as House, so both need the same number for the
 * light to fall in a window.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.buildings;

/// <summary>What is left of a village that the sea took. It stands on y = 0, with foundations below that, and faces the player.</summary>
public static class DrownedTown
{
    /// <summary>
    /// Front and flanks both start this far below 0, so a height share of 0 is the buried foot, not
    /// the ground.
    /// </summary>
    private const float Foundations = 2.4f;

    private static readonly Colour slime = Hex("70B078"), inside = Hex("283040"), timber = Hex("C89C70"), brick = Hex("D08C70");

    /// <summary>
    /// Hole and Torn are shares of the roof: x runs across it, y from the eaves at 0 to the ridge
    /// at 1.
    /// </summary>
    private sealed record Look(Colour Wall, Colour Roof, float High, float Rise, Vector2 Hole, float Torn);

    private static readonly Look[] houses =
    [
        new(Hex("FFE8BC"), Hex("F08058"), 2.5f, 1.7f, new(0.75f, 0.6f), 0.22f),
        new(Hex("E4FFE0"), Hex("B49CD0"), 2, 1.5f, new(0.2f, 0.9f), 0.5f),
        new(Hex("FFC8B0"), Hex("E8B060"), 3.1f, 1.6f, new(0.45f, 0.25f), 0.2f),
        new(Hex("D8ECFF"), Hex("E87460"), 2.2f, 1.9f, new(0.9f, 1), 0.42f),
    ];

    public static int Houses => houses.Length;

    /// <summary>A cottage, 4 wide, whose roof has lost some of its tiles.</summary>
    public static Sculptor House(int number)
    {
        var s = new Sculptor { IsFarBehind = true };
        // Even numbers give -1 and odd ones 1: house 0 has its door at x -0.95 and its windows at
        // 1.2 and 0.2.
        var (look, side) = (houses[number], number % 2 * 2 - 1);
        Walls(s, new Vector3(1.9f, look.High, 1.4f), look.Wall, number);
        Roof(s, new Vector3(2.25f, look.High, 1.85f), look, number);
        Door(s, new Vector3(side * 0.95f, 0, -1.42f), look.Wall);
        foreach (var at in WindowsOf(number)) Window(s, at, number + at.X);
        s.Box(new(-side * 1.2f, look.High + look.Rise * 0.75f, 0.3f), new(0.26f, 0.8f, 0.26f), static _ => brick);
        return s;
    }

    private static Vector3[] WindowsOf(int number)
    {
        var side = number % 2 * 2 - 1;
        return [new(-side * 1.2f, 1.25f, -1.42f), new(-side * 0.2f, 1.25f, -1.42f)];
    }

    /// <summary>Somebody has left a lamp on.</summary>
    public static Sculptor LampIn(int house)
    {
        var s = new Sculptor();
        // The size must match the constants in Window. Even houses light the outer window, odd
        // ones the inner.
        Glow(s, WindowsOf(house)[house % 2], 0.3f, 0.38f);
        return s;
    }

    /// <summary>The tower of its chapel, 9 high: the bell still hangs there.</summary>
    public static Sculptor Tower()
    {
        var s = new Sculptor { IsFarBehind = true };
        var look = new Look(Hex("FFF4E0"), Hex("70C0B8"), 6, 3, new(0.85f, 0.35f), 0.3f);
        Walls(s, new Vector3(1.25f, look.High, 1.2f), look.Wall, 7);
        foreach (var y in (float[])[3.7f, 6]) s.Box(new(0, y, 0), new(1.42f, 0.13f, 1.4f), _ => look.Wall * 1.05f);
        Roof(s, new Vector3(1.55f, look.High + 0.1f, 1.5f), look, 7, narrows: 1);
        Arch(s, new Vector3(0, 4.15f, -1.23f), 0.62f, 0.95f, look.Wall);
        // The bell is flattened and tilted round 0 before it moves. Place must return to identity
        // afterwards, or the doorway and window would be shifted too.
        s.Place = Matrix4x4.CreateScale(1, 1, 0.4f) * Matrix4x4.CreateRotationZ(0.06f) * Matrix4x4.CreateTranslation(0.2f, 0, -1.32f);
        s.Lathe([(0.03f, 5.7f), (0.04f, 5.2f), (0.2f, 5.1f), (0.27f, 4.7f), (0.42f, 4.4f), (0, 4.4f)], 8,
            static p => Hex("FFC860") * (0.6f + 0.4f * Maths.Between(4.4f, 5, p.Y)));
        s.Place = Matrix4x4.Identity;
        Arch(s, new Vector3(0, 0, -1.23f), 0.5f, 1.2f, look.Wall);
        Window(s, new Vector3(0, 2.75f, -1.22f), 3);
        return s;
    }

    /// <summary>Green with age from the ground up, and below its eaves.</summary>
    private static Colour Aged(Colour paint, float up, int chance) =>
        Lerp(paint * (0.66f + 0.34f * Maths.SmoothStep(0, 1, up)), slime, 0.65f * Contour.Noise(chance) * (1.1f - up)).WithAlpha(0.6f);

    private static void Walls(Sculptor s, Vector3 half, Colour paint, int seed)
    {
        const int rows = 4, columns = 5;
        s.NewSurface();
        // Each of the 20 corners has its own chance; with seeds 41 apart, house 0 uses 0 to 19 and
        // house 1 uses 41 to 60.
        s.Sheet(rows, columns, (r, c) =>
        {
            var up = r / (rows - 1f);
            var at = new Vector3(half.X * (2 * c / (columns - 1f) - 1), float.Lerp(-Foundations, half.Y, up), -half.Z);
            return (at, Aged(paint, up, seed * 41 + r * columns + c));
        });
        for (var side = -1; side <= 1; side += 2)
        {
            s.NewSurface();
            // Multiplying z by side reverses the order of the corners, so the same Quad call faces
            // outward on both flanks.
            int At(float up, float z) => s.Corner(new Vector3(side * half.X, float.Lerp(-Foundations, half.Y, up), -side * z * half.Z),
                Aged(paint * 0.8f, up, seed + 3));
            s.Quad(At(0, 1), At(0, -1), At(1, -1), At(1, 1));
        }
    }

    /// <summary>The slope that one sees: rows of tiles on a frame that has sunk in the middle.</summary>
    private static void Roof(Sculptor s, Vector3 half, Look look, int seed, float narrows = 0)
    {
        const int rows = 4, columns = 9;
        // Turns shares of the slope into a point, and above lifts it up and forward alike. The
        // ridge of house 0 lies at 2.5 - 0.15 + 1.7 = 4.05 at its ends and 0.3 lower in the
        // middle.
        Vector3 On(float x, float up, float above = 0) => new((2 * x - 1) * half.X * (1 - narrows * up),
            half.Y - 0.15f + look.Rise * up - 0.3f * (1 - narrows) * up * MathF.Sin(x * MathF.PI) + above, half.Z * (up - 1) - above);
        int At(float x, float up, float above, Colour colour) => s.Corner(On(x, up, above), colour.WithAlpha(0.35f));
        void Patch(float left, float right, float low, float high, float above, Colour atFoot, Colour atTop)
        {
            s.NewSurface();
            // The top edge keeps 0.3 of the lift, so the foot of a tile stands out over the head
            // of the one below.
            s.Quad(At(left, low, above, atFoot), At(right, low, above, atFoot), At(right, high, above * 0.3f, atTop), At(left, high, above * 0.3f, atTop));
        }
        // The dark layer lies lowest, the rafters at 0.04 and the tiles at 0.12, so a missing tile
        // shows the frame.
        for (var c = 0; c < 3; c++) Patch(c / 3f, (c + 1) / 3f, 0, 1, 0, inside, inside * 0.8f);
        for (var c = 0; c <= 6; c++) Patch(MathF.Max(0, c / 6f - 0.015f), MathF.Min(1, c / 6f + 0.015f), 0, 1, 0.04f, timber, timber * 0.8f);
        for (var r = 0; r < rows; r++)
            for (var c = 0; c < columns; c++)
            {
                var (chance, middle) = (seed * 97 + r * columns + c, new Vector2((c + 0.5f) / columns, (r + 0.5f) / rows));
                // Noise frays the edge of the hole: if it runs from 0 to 1, a Torn of 0.22 reaches
                // between 0.154 and 0.286. The second test drops stray tiles elsewhere.
                if ((middle - look.Hole).Length() < look.Torn * (0.7f + 0.6f * Contour.Noise(chance + 500)) || Contour.Noise(chance + 900) < 0.04f) continue;
                // Whole-number division gives blocks of two by two tiles the same chance, so slime
                // grows in patches.
                var grown = 0.7f * Maths.Between(0.45f, 1, Contour.Noise(seed + c / 2 + r / 2 * 7));
                var tone = Lerp(look.Roof * (0.75f + 0.4f * Contour.Noise(chance)), slime, grown);
                var slip = 0.05f * Contour.Noise(chance + 300);
                Patch(c / (float)columns, (c + 0.96f) / columns, r / (float)rows - 0.03f - slip, (r + 1f) / rows, 0.12f, tone, tone * 0.62f);
            }
        for (var side = -1; side <= 1; side += 2)
        {
            s.NewSurface();
            var (wall, end) = (look.Wall * 0.75f, side > 0 ? 1 : 0);
            // A z of -1 mirrors the front corner to the back. The 0.86 tucks the gable under the
            // overhang: 2.25 becomes 1.935 on a cottage, just outside its wall at 1.9.
            var (front, back, top) = (s.Corner(On(end, 0) * new Vector3(0.86f, 1, 1), wall), s.Corner(On(end, 0) * new Vector3(0.86f, 1, -1), wall),
                s.Corner(On(end, 1) * new Vector3(0.86f, 1, 1), wall));
            if (side > 0) s.Triangle(front, back, top);
            else s.Triangle(back, front, top);
        }
        if (narrows == 0) s.Tube([On(0, 1), On(0.33f, 1), On(0.67f, 1), On(1, 1)], 5, static _ => 0.13f, _ => look.Roof * 0.8f);
        else s.Rod(On(0.5f, 0.95f), On(0.5f, 1) + new Vector3(0.15f, 0.9f, 0), 0.05f, timber, 4);
    }

    private static void Window(Sculptor s, Vector3 at, float chance)
    {
        const float wide = 0.3f, high = 0.38f;
        // Overlapping panes step forward so that they don't share a plane. Glow, at -0.05, fits
        // between the dark pane and the bars.
        s.Pane(at + new Vector3(0, 0, -0.01f), wide + 0.09f, high + 0.09f, timber);
        s.Pane(at + new Vector3(0, 0, -0.03f), wide, high, inside);
        s.Pane(at + new Vector3(0, 0, -0.07f), 0.025f, high, timber);
        s.Pane(at + new Vector3(0, 0.08f, -0.07f), wide, 0.025f, timber);
        s.Pane(at + new Vector3(0, -high - 0.12f, -0.08f), wide + 0.14f, 0.05f, timber * 1.1f);
        // One shutter is left, and hangs from a single hinge.
        var lean = (Contour.Noise((int)(chance * 13) + 60) - 0.5f) * 0.7f;
        s.Place = Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(at + new Vector3(-wide - 0.22f, 0, -0.09f));
        s.Pane(Vector3.Zero, 0.16f, high + 0.05f, Hex("6C9098"));
        s.Place = Matrix4x4.Identity;
    }

    private static void Door(Sculptor s, Vector3 at, Colour wall)
    {
        s.Pane(at + new Vector3(0, 0.55f, -0.01f), 0.5f, 1.1f, wall * 0.55f);
        s.Pane(at + new Vector3(0, 0.55f, -0.03f), 0.38f, 1, inside);
        // It stands open.
        s.NewSurface();
        // Here open is 0 at the hinge and 1 at the free edge, which swings 0.6 forward and is
        // darker.
        int At(float open, float y) => s.Corner(at + new Vector3(0.38f - open * 0.3f, y, -0.04f - open * 0.6f), timber * (0.8f - 0.2f * open));
        s.Quad(At(1, -0.45f), At(0, -0.45f), At(0, 1.5f), At(1, 1.4f));
    }

    /// <summary>A round opening with a rim of hewn stones.</summary>
    private static void Arch(Sculptor s, Vector3 foot, float half, float high, Colour wall)
    {
        // The wider rim comes first and the dark opening lies before it, which leaves a band 0.14
        // wide.
        foreach (var (more, before, colour) in ((float, float, Colour)[])[(0.14f, 0.01f, wall * 1.1f), (0, 0.03f, inside)])
        {
            s.NewSurface();
            var middle = s.Corner(foot + new Vector3(0, high / 2, -before), colour);
            var first = s.CornerCount;
            for (var i = 0; i <= 6; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
                s.Corner(foot + new Vector3(cos * (half + more), high + sin * (half + more), -before), colour);
            }
            s.Corner(foot + new Vector3(-half - more, 0, -before), colour);
            s.Corner(foot + new Vector3(half + more, 0, -before), colour);
            // Seven corners on the arc and two at the feet make nine, and the remainder closes the
            // fan. Change the arc steps and this nine must follow.
            for (var i = 0; i < 9; i++) s.Triangle(middle, first + i, first + (i + 1) % 9);
        }
    }

    /// <summary>Brightest where the lamp stands on the sill, and darker towards the corners.</summary>
    private static void Glow(Sculptor s, Vector3 at, float wide, float high)
    {
        s.NewSurface();
        s.Sheet(4, 3, (r, c) =>
        {
            // The light is strongest at x 0, y -0.6. A top corner gives the length of (0.6, 0.8),
            // which is 1 and so the full dark tone.
            var (x, y) = (c - 1f, r * 2 / 3f - 1);
            return (at + new Vector3(x * wide, y * high, -0.05f),
                Lerp(Hex("E8A050"), Hex("8C4820"), new Vector2(0.6f * x, 0.5f * (y + 0.6f)).Length()).WithAlpha(0));
        });
    }
}
