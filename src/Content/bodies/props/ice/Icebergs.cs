using SharkTide.Content.bodies.props.stone;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.ice;

/// <summary>
/// Ice as it breaks: along few large planes, with snow on what is level. Alpha of a corner says how much snow may lie there, and its free coordinate
/// how far from the edge of a plane it is.
/// </summary>
public static class Icebergs
{
    /// <summary>About so large they will be.</summary>
    private const float Size = 2.5f;

    /// <summary>On steeper planes no snow stays, but a little hangs over their upper edge.</summary>
    private const float Level = 0.46f, Overhang = 0.56f;

    /// <summary>A plane of ice: all that was beyond it has broken off.</summary>
    private readonly record struct Side(Vector3 Out, float Far)
    {
        public static Side Through(Vector3 at, Vector3 way) => new(way.Unit(), Vector3.Dot(at, way.Unit()));

        public float Beyond(Vector3 at) => Vector3.Dot(at, Out) - Far;
    }

    /// <summary>One piece of ice, from its peak over its widest place down to a worn point.</summary>
    /// <param name="Crown">How wide it still is below its peak, as a share of its girth.</param>
    /// <param name="Slope">How steep the planes of its top are: 0 is level.</param>
    private readonly record struct Piece(Vector3 Top, Vector3 Widest, Vector3 Tip, float Girth, float Crown, float Slope, int Sides, int Seed);

    private static float Chance(int seed, int step) => Contour.Noise(seed * 131 + step * 17);

    private static void Break(Sculptor s, Piece piece, Func<Vector3, Vector3, Colour> tone)
    {
        var (top, widest, tip, girth, crown, slope, count, seed) = piece;
        var sides = new List<Side>();
        for (var i = 0; i < count; i++)
        {
            var turn = (i + 0.7f * Chance(seed, i)) / count;
            var (foot, away) = (widest + Contour.RoundFromFront(turn, girth * (0.82f + 0.3f * Chance(seed, 20 + i)), 0), Contour.RoundFromFront(turn, 1, 0));
            // Up to the crown it is a cliff. Down to the tip it bulges first.
            void Add(Vector3 end) => sides.Add(Side.Through(foot, Vector3.Cross(Vector3.Cross(away, end - foot), end - foot) is var way
                && Vector3.Dot(way, away) > 0 ? way : -way));
            Add(top + Contour.RoundFromFront(turn, girth * crown * (0.6f + 0.8f * Chance(seed, 40 + i)), 0));
            if (tip.Y >= widest.Y) continue;
            var bulge = Vector3.Lerp(widest, tip, 0.4f + 0.25f * Chance(seed, 60 + i)) + Contour.RoundFromFront(turn, 0.64f * girth, 0);
            Add(bulge);
            foot = bulge;
            Add(tip + Contour.RoundFromFront(turn, 0.05f * girth, 0));
        }
        var roofs = count < 6 ? 3 : 5;
        for (var i = 0; i < roofs; i++)
        {
            var way = Contour.RoundFromFront((i + 0.6f * Chance(seed, 80 + i)) / roofs + 0.1f * seed, slope * (0.6f + 0.7f * Chance(seed, 90 + i)), 1);
            sides.Add(Side.Through(top + Contour.RoundFromFront(0.2f * i, 0.15f * girth * Chance(seed, 85 + i), 0), way));
        }
        // What stands in the ground ends there, where nobody looks.
        var (seen, stands) = (sides.Count, tip.Y >= widest.Y);
        if (stands) sides.Add(Side.Through(widest, -Vector3.UnitY));
        for (var i = 0; i < seen; i++) Face(s, sides[i], sides, tone);
    }

    /// <summary>The corners of what the other planes leave of one; none if that is nothing.</summary>
    private static List<Vector3> Corners(Side side, List<Side> others)
    {
        const float endless = 40;
        var across = Vector3.Cross(MathF.Abs(side.Out.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, side.Out).Unit() * endless;
        var (up, on) = (Vector3.Cross(side.Out, across), side.Out * side.Far);
        List<Vector3> rim = [on - across - up, on - across + up, on + across + up, on + across - up];
        foreach (var other in others)
        {
            if (other == side) continue;
            var left = new List<Vector3>();
            for (var i = 0; i < rim.Count; i++)
            {
                var (a, b) = (rim[i], rim[(i + 1) % rim.Count]);
                var (from, to) = (other.Beyond(a), other.Beyond(b));
                if (from <= 0) left.Add(a);
                if (from <= 0 != to <= 0) left.Add(Vector3.Lerp(a, b, from / (from - to)));
            }
            rim = left;
        }
        return rim;
    }

    private static void Face(Sculptor s, Side side, List<Side> others, Func<Vector3, Vector3, Colour> tone)
    {
        var rim = Corners(side, others);
        if (rim.Count < 3) return;
        var isLevel = side.Out.Y > Level;
        float Snow(Vector3 at) => isLevel ? 1 : others.Exists(other => other.Out.Y > Level && MathF.Abs(other.Beyond(at)) < 1e-3f) ? Overhang : 0;
        Fill(s, rim, isLevel ? 1 : 0.1f, at => tone(at, side.Out).WithAlpha(Snow(at)));
    }

    /// <summary>Joins the corners of one plane in its middle, which is the only place that knows how far from an edge it lies.</summary>
    private static void Fill(Sculptor s, List<Vector3> rim, float snow, Func<Vector3, Colour> tone)
    {
        var (middle, inside) = (Vector3.Zero, 0f);
        foreach (var at in rim) middle += at / rim.Count;
        for (var i = 0; i < rim.Count; i++)
            inside += Vector3.Cross(middle - rim[i], (rim[(i + 1) % rim.Count] - rim[i]).Unit()).Length() / rim.Count;
        s.NewSurface();
        var centre = s.Corner(middle, tone(middle).WithAlpha(snow), new Vector2(Size, inside));
        var first = s.CornerCount;
        foreach (var at in rim) s.Corner(at, tone(at), new Vector2(Size, 0));
        for (var i = 0; i < rim.Count; i++) s.Triangle(centre, first + i, first + (i + 1) % rim.Count);
    }

    /// <summary>Turquoise where the sun comes in, blue below, and violet on the side that lies in the shade.</summary>
    private static Colour Afloat(Vector3 at, Vector3 way)
    {
        var (deep, shade) = (Maths.Clamp01(-0.26f * at.Y), Maths.Clamp01(0.5f + 0.6f * way.X - 0.4f * way.Y));
        var tone = at.Y > 0 ? Lerp(Hex("B0F0FC"), Hex("F4FCFF"), 0.5f * at.Y) : Lerp(Hex("A4FFF0"), Hex("5C94FC"), deep);
        return Lerp(tone, Lerp(Hex("78B4F8"), Hex("6C58E0"), deep), 0.75f * shade * shade);
    }

    /// <summary>A mountain of ice that broke off in steps, with snow on what is level. Its foot hangs below in worn points.</summary>
    public static Sculptor Berg(int seed)
    {
        var s = new Sculptor { IsFarBehind = true };
        var lean = 1.6f * (Chance(seed, 1) - 0.5f);
        Break(s, new(new(lean, 3.3f, 0), new(0, -0.5f, 0), new(-0.6f * lean, -4.4f, 0), 1.9f, 0.72f, 1.4f, 7, seed * 10), Afloat);
        for (var i = 0; i < 7; i++)
        {
            // Three of them rise beside the peak, the others only hang.
            var (side, chance, rises) = ((i + seed) % 2 == 0 ? 1 : -1, Chance(seed, 10 + i), i < 3);
            var at = Contour.RoundFromFront(side * (0.25f - 0.03f * i + 0.04f * chance), rises ? 1.9f : 1.7f, 0);
            var (high, deep) = (rises ? 2.2f - 0.7f * i + 0.5f * chance : -0.4f, rises ? 2.2f + chance : 1.7f + 1.6f * chance);
            Break(s, new(at * 0.85f + new Vector3(0, high, 0), at + new Vector3(0, -0.7f - 0.4f * chance, 0), at * 0.9f - new Vector3(0, deep, 0),
                rises ? 1.05f : 0.42f, 0.75f, 1.1f, rises ? 6 : 5, seed * 10 + 1 + i), Afloat);
        }
        return s;
    }

    /// <summary>A floe of several plates under snow, from which long points of ice hang.</summary>
    public static Sculptor Floe(int seed)
    {
        var s = new Sculptor { IsFarBehind = true };
        for (var i = 0; i < 6; i++)
        {
            var (side, chance) = ((i + seed) % 2 == 0 ? 1 : -1, Chance(seed + 20, i));
            var at = i == 0 ? Vector3.Zero : Contour.RoundFromFront(side * (0.08f + 0.045f * i + 0.05f * chance), 1.1f + 0.12f * i, 0);
            var (high, deep) = (i < 4 ? 0.35f + 0.5f * chance : -0.15f, i == 0 ? 4.2f : 3.2f - 0.35f * i - 0.7f * chance);
            Break(s, new(at + new Vector3(0, high, 0), at - new Vector3(0, 0.5f + 0.3f * chance, 0), at * 0.8f - new Vector3(0, deep, 0),
                i == 0 ? 1.35f : i < 4 ? 1 : 0.6f, 0.9f, 0.14f, i == 0 ? 7 : 5, seed * 10 + 200 + i), Afloat);
        }
        return s;
    }

    /// <summary>What stands on the ground shines at its points, and is violet where it lies in the shade.</summary>
    private static Colour Standing(Vector3 way, float down) => Lerp(Lerp(Hex("C8FFF4"), Hex("5A88F4"), Maths.Clamp01(down)), Hex("8C68EC"),
        0.75f * Maths.Clamp01(0.3f + 0.7f * way.X) * Maths.Clamp01(0.3f + down));

    /// <summary>A block of clear ice, 2 wide, high and deep. Its edges are white, or it would be a bag.</summary>
    public static Sculptor Cube()
    {
        var s = new Sculptor();
        var sides = new List<Side>();
        for (var i = 0; i < 27; i++)
        {
            Vector3 way = new(i % 3 - 1, i / 3 % 3 - 1, i / 9 - 1);
            var dent = new Vector3(Chance(i, 1), Chance(i, 2), Chance(i, 3)) - new Vector3(0.5f);
            // Some edges are whole.
            if (i == 13 || way.LengthSquared() == 2 && i % 4 == 0) continue;
            sides.Add(new((way + 0.55f * dent).Unit(), 0.81f + 0.12f * (way.LengthSquared() + dent.X)));
        }
        foreach (var side in sides)
        {
            var rim = Corners(side, sides);
            if (rim.Count < 3) continue;
            var middle = Vector3.Zero;
            foreach (var at in rim) middle += at / rim.Count;
            var tone = Lerp(Hex("1C7CE4"), Hex("7CE4FC"), Maths.Clamp01(0.45f + 0.4f * side.Out.Y - 0.3f * side.Out.X));
            s.NewSurface();
            var first = s.CornerCount;
            foreach (var at in rim)
            {
                s.Corner(at, Hex("F4FFFF"));
                var inside = Vector3.Lerp(at, middle, 0.04f + 0.12f * Chance(s.CornerCount, 4));
                s.Corner(inside, Hex("C8F8FF"));
                s.Corner(inside, tone);
            }
            for (var i = 0; i < rim.Count; i++)
            {
                var (a, b) = (first + 3 * i, first + 3 * ((i + 1) % rim.Count));
                s.Quad(a, b, b + 1, a + 1);
                if (i > 0 && i + 1 < rim.Count) s.Triangle(first + 2, a + 2, b + 2);
            }
        }
        return s;
    }

    /// <summary>Spires of ice that lean on each other, as high as a mountain.</summary>
    public static Sculptor Peak(int seed)
    {
        var s = new Sculptor { IsFarBehind = true };
        for (var i = 0; i < 7; i++)
        {
            var (side, chance) = ((i + seed) % 2 == 0 ? 1 : -1, Chance(seed + 40, i));
            var (foot, down) = i == 0 ? (Vector3.Zero, 0)
                : (Contour.RoundFromFront(side * (0.26f - 0.03f * i + 0.04f * chance), 0.78f, 0), 0.1f + 0.1f * i - 0.1f * chance);
            var top = foot * (0.5f + 0.5f * down) - new Vector3(0, Cliffs.HeightOfCrag * down, 0);
            foot.Y = -Cliffs.HeightOfCrag;
            Break(s, new(top, foot, foot, i == 0 ? 0.62f : 0.4f, 0.45f, 3.4f, i == 0 ? 6 : 5, seed * 10 + 300 + i),
                (at, way) => Standing(way, 0.4f * (top.Y - at.Y)));
        }
        return s;
    }

    /// <summary>Splinters of ice that sank to the ground and lean on each other there: a block would be taken for a boulder.</summary>
    public static Sculptor Heap(int seed)
    {
        var s = new Sculptor();
        for (var i = 0; i < 4; i++)
        {
            var (turn, chance) = ((i + 0.7f * Chance(seed, i)) / 4, Chance(seed, 10 + i));
            var (foot, high) = (Contour.RoundFromFront(turn, 0.45f, -3.4f), 3.4f - 0.6f * i + 0.5f * chance);
            Break(s, new(Contour.RoundFromFront(turn, 0.5f + 0.22f * i + 0.3f * chance, high), foot, foot, 0.5f, 0.6f, 1.6f, 5, seed * 10 + 400 + i),
                (at, way) => Standing(way, 0.9f - 0.24f * at.Y));
        }
        return s;
    }

    /// <summary>A row of them, long and short, which hangs from its own height 0. Their feet are in what they hang from.</summary>
    public static Sculptor Icicles()
    {
        var s = new Sculptor();
        for (var i = 0; i < 7; i++)
        {
            // The longest is not quite in the middle, and each melts into its neighbours above. Where it begins it is as blue as the ice that it hangs
            // from: white there, too, it would seem to be cut off.
            var (aside, chance) = (0.36f * (i - 3) + 0.2f * Chance(i, 120), Chance(i, 121));
            var (foot, down) = (new Vector3(aside, 0.7f, 0.5f * (Chance(i, 122) - 0.5f)), 0.5f + 1.5f * chance * chance + 0.8f / (1 + 2 * MathF.Abs(i - 2)));
            s.Spike(foot, new Vector3(aside + 0.1f * (chance - 0.5f), -down, foot.Z), Vector3.UnitX, 0.2f + 0.07f * down, 0.16f,
                Hex("0A50B8").WithAlpha(0), White.WithAlpha(0));
        }
        s.MeasureAlong(static _ => 4);
        return s;
    }

    /// <summary>
    /// Ice that the water has worn to an arch round an opening of radius 1. Snow lies on its back, icicles hang below, and it grows wide towards
    /// its feet.
    /// </summary>
    public static Sculptor Arch()
    {
        const int blocks = 9, around = 7;
        var s = new Sculptor { IsFarBehind = true };
        for (var i = 0; i < blocks; i++)
        {
            static Vector3 On(int joint)
            {
                var (sin, cos) = MathF.SinCos((joint + (joint is > 0 and < blocks ? 0.6f * (Chance(joint, 1) - 0.5f) : 0)) * MathF.PI / blocks);
                return new Vector3(1.3f * cos, 1.3f * sin, 0);
            }
            var (from, to, chance) = (On(i), On(i + 1), Chance(i, 2));
            var (along, middle, thick) = ((to - from).Unit(), (from + to) / 2, 0.3f + 0.05f * chance);
            // Each reaches into the next, and its sides lean, or the arch would be a bent beam.
            var askew = Contour.RoundFromFront(chance, 0.3f, 0);
            List<Side> sides = [Side.Through(to + along * 0.1f, askew + along), Side.Through(from - along * 0.1f, askew - along)];
            for (var c = 0; c < around; c++)
            {
                var (sin, cos) = MathF.SinCos((c + 0.7f * Chance(i + 20, c)) * MathF.Tau / around);
                var way = Vector3.Cross(along, Vector3.UnitZ) * cos + Vector3.UnitZ * sin;
                sides.Add(Side.Through(middle + way * thick * (0.86f + 0.26f * Chance(i + 40, c)), way + along * (0.5f * Chance(i + 60, c) - 0.25f)));
            }
            foreach (var side in sides) Face(s, side, sides, static (at, way) => Standing(way, 0.45f - 0.3f * at.Y));
            if (i < 1 || i >= blocks - 1) continue;
            for (var k = 0; k < 2; k++)
            {
                var foot = Vector3.Lerp(middle, to, 0.9f * k) * (1 - 0.55f * thick);
                var tip = foot - new Vector3(0, 0.2f + 0.45f * Chance(i, 80 + k), 0);
                s.Spike(foot, tip, Vector3.UnitX, 0.08f, 0.06f, Hex("9CE0FF").WithAlpha(0), White.WithAlpha(0));
            }
        }
        // It rises from spires.
        for (var i = 0; i < 8; i++)
        {
            var (side, chance) = (i < 4 ? 1 : -1, Chance(i, 90));
            var foot = new Vector3(side * (1.28f + (i % 4 - 1) * 0.24f), -2.1f, i % 4 == 1 ? 0 : -0.14f - 0.1f * chance);
            var top = new Vector3(foot.X * (i % 4 == 1 ? 0.98f : 1.04f), i % 4 == 1 ? 1.1f : -0.1f - 0.7f * chance, foot.Z);
            Break(s, new(top, foot, foot, i % 4 == 1 ? 0.52f : 0.27f, 0.72f, 1.6f, 6, 600 + i), static (at, way) => Standing(way, 0.45f - 0.3f * at.Y));
        }
        s.MeasureAlong(static _ => 10);
        return s;
    }
}
