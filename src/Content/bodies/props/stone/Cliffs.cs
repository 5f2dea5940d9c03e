using SharkTide.Content.world;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>Rock that stands behind the play: it has broken along flat faces, in steps on which weed has settled.</summary>
public static class Cliffs
{
    private static readonly Colour stone = Hex("C8BCCC"), grown = Hex("C8D4A4"), sand = Hex("E4DCB8");

    /// <summary>The sea has worn its edges: cut clean, a large rock would seem to be a block of paper.</summary>
    private const float RoundEdges = 0.8f;

    private static float Chance(int seed, int step) => Contour.Noise(seed * 131 + step * 17);

    /// <summary>
    /// Joins rings of corners, from the top down, by faces that are flat. The grain of the stone runs on round its edges and from one face into
    /// the next; its two ends meet behind it.
    /// </summary>
    private static void Hew(Sculptor s, int rings, int around, Func<int, int, Vector3> corner, Func<int, int, Colour> tone)
    {
        var wide = new float[around + 1];
        float Wide(int r, int c) => Vector3.Distance(corner(r, c), corner(r, (c + 1) % around));
        for (var c = 0; c < around; c++) wide[c + 1] = wide[c] + 0.5f * (Wide(2, c) + Wide(rings - 1, c));
        // Pieces of a pillar have the same grain where they meet, as long as it follows their height. A bevel is too flat for that.
        float Down(int r, int c) => 1.4f * (r > 1 ? corner(r, c).Y : corner(2, c).Y + Vector3.Distance(corner(1, c), corner(2, c)));
        // What leans on another stone goes on with the grain of that, as if it had only just come off.
        var (start, front) = (-corner(2, 0).X, corner(1, 0));
        for (var r = 0; r + 1 < rings; r++)
        {
            // The faces of one ring pass into each other: parted by a line of light and shade, straight from top to foot, they would be planks.
            s.NewSurface();
            for (var c = 0; c < around; c++)
            {
                Vector3[] at = [corner(r, c), corner(r, (c + 1) % around), corner(r + 1, (c + 1) % around), corner(r + 1, c)];
                var (light, seen) = (tone(r, c), new int[4]);
                var (left, right) = (Lerp(light, tone(r, (c + around - 1) % around), 0.5f), Lerp(light, tone(r, (c + 1) % around), 0.5f));
                for (var i = 0; i < 4; i++)
                {
                    var edge = i is 0 or 3 ? c : c + 1;
                    var grain = r == 0 ? new Vector2(-at[i].X, Down(1, 0) + 1.4f * (at[i].Z - front.Z))
                        : new Vector2(start + wide[edge] - (c < around / 2 ? 0 : wide[around]), Down(i < 2 ? r : r + 1, edge % around));
                    // A little darker below: a large face of one tone would be paper.
                    seen[i] = s.Corner(at[i], (i is 0 or 3 ? left : right) * (i < 2 ? 1 : 0.84f), grain + new Vector2(0, 0.01f));
                }
                s.Quad(seen[0], seen[1], seen[2], seen[3]);
            }
        }
    }

    /// <summary>One column of a cliff, with a chipped top that lies aslant.</summary>
    /// <param name="Top">Middle of its top.</param>
    /// <param name="Foot">Middle of its foot.</param>
    /// <param name="Chipped">How far down the edge of its top has come off, for a radius of 1.</param>
    public readonly record struct Column(Vector3 Top, Vector3 Foot, float Radius, float RadiusOfFoot, int Around, int Beds, int Seed, float Chipped = 0.5f);

    /// <param name="tone">The colour of a face: how far down it lies from 0 to 1, less than 0 on the top; and a chance of its own.</param>
    public static void Raise(Sculptor s, Column column, Func<float, float, Colour> tone)
    {
        var (around, seed, high) = (column.Around, column.Seed, column.Top.Y - column.Foot.Y);
        var slant = Contour.RoundFromFront(Chance(seed, 1), MathF.Min(0.5f, 0.2f / column.Radius), 0);
        Vector3 At(int r, int c)
        {
            // Its edges run down from top to foot. Beds of stone jut out or stand back, each side by itself.
            var (edge, bed) = (0.82f + 0.36f * Chance(seed, 20 + c), 0.6f * Chance(seed, 40 + r * around + c) + 0.7f * Chance(seed, 10 + r) - 0.65f);
            var down = r < 3 ? 0 : MathF.Min(1, (r - 2 + 0.5f * bed * (r - 2 < column.Beds ? 1 : 0)) / column.Beds);
            var wide = float.Lerp(column.Radius, column.RadiusOfFoot, down) * edge
                * (r switch { 0 => 0, 1 => 0.82f - 0.2f * column.Chipped, 2 => 1, _ => 1 + 0.5f * bed });
            var at = Vector3.Lerp(column.Top, column.Foot, down) + Contour.RoundFromFront((c + 0.5f * Chance(seed, 60 + c) + 0.3f * bed) / around, wide, 0);
            if (r >= 3) return at;
            var rises = Vector3.Dot(at - column.Top, slant);
            return at with { Y = at.Y + rises - (r == 2 ? MathF.Min(column.Chipped * column.Radius, 0.2f * high) * (0.5f + Chance(seed, 80 + c)) : 0) };
        }
        Hew(s, column.Beds + 3, around, At, (r, c) => tone(r < 2 ? r - 2 : (r - 2f) / column.Beds, Chance(seed, 100 + r * around + c)));
    }

    private static Colour Stone(float down, float chance) => down < -1 ? grown * 1.1f : down < 0 ? Lerp(stone, grown, 0.55f) * 1.08f
        : Lerp(stone, Lerp(Hex("A8A4E0"), Hex("E8B498"), chance), 0.45f) * ((0.74f + 0.34f * chance) * (1 - 0.18f * down));

    /// <summary>How wide a crag is so far below its top, as a share of its foot; the way down is 1 as well.</summary>
    public static float GirthOfCrag(float down) => 0.3f + 0.7f * MathF.Pow(down, 0.8f);

    /// <summary>How high a crag is whose foot has a radius of 1.</summary>
    public const float HeightOfCrag = 9;

    /// <summary>
    /// A weathered mountain whose highest horn ends at 0. What has not yet fallen of its mantle leans against it, in steps of different height;
    /// none behind it, where nobody looks.
    /// </summary>
    public static Sculptor Crag(int seed) => Crag(seed, Stone);

    public static Sculptor Crag(int seed, Func<float, float, Colour> tone)
    {
        var s = new Sculptor { IsFarBehind = true, Worn = RoundEdges };
        const int steps = 8;
        var lean = 0.3f * (Chance(seed, 3) - 0.5f);
        for (var i = 0; i < steps; i++)
        {
            var (top, side) = (i == 0 ? 0 : 0.85f * MathF.Pow((i - 0.5f * Chance(seed, i)) / steps, 1.4f), (i + seed) % 2 == 0 ? 1 : -1);
            var (girth, turn) = (GirthOfCrag(top), i == 0 ? 0 : side * (0.08f + 0.2f * Chance(seed, 200 + i)));
            Raise(s, new Column(Contour.RoundFromFront(turn, i == 0 ? 0 : 0.06f + 0.74f * girth, -HeightOfCrag * top) + new Vector3(lean * (1 - top), 0, 0),
                Contour.RoundFromFront(turn, i == 0 ? 0 : 0.95f, -HeightOfCrag), i == 0 ? 0.3f : 0.18f + 0.22f * girth, i == 0 ? 0.56f : 0.55f,
                i == 0 ? 7 : 6, i == 0 ? 7 : Math.Max(1, (int)(4.5f * (1 - top))), seed * 40 + i, i == 0 ? 2.2f : 0.5f), tone);
        }
        return s;
    }

    /// <summary>So many slabs lean on a piece of a pillar.</summary>
    public const int Slabs = 3;

    /// <summary>The next piece of a pillar covers all above: of a higher slab only a splinter would come out there.</summary>
    private const float HighestSlab = 1.3f;

    private static (float Turn, float Top) Slab(int seed, int i) =>
        (0.24f * (i - 1) + 0.12f * (Chance(seed, 90 + i) - 0.5f), MathF.Min(0.6f + 1.9f * Chance(seed, 95 + i), HighestSlab));

    /// <summary>What of a slab's top juts out of the pillar: its middle.</summary>
    public static Vector3 StepOfDrum(int seed, int i)
    {
        var (turn, top) = Slab(seed, i);
        return Contour.RoundFromFront(turn, 1.12f, top);
    }

    /// <summary>
    /// A piece of a pillar. Its edges run on in the next one, because all have the same rim. Slabs that came loose lean on it, where the player sees
    /// them, and reach over the joint.
    /// </summary>
    public static Sculptor Drum(int seed)
    {
        const int around = 8;
        var s = new Sculptor { IsFarBehind = true, Worn = RoundEdges };
        // Below, each side ends at its own height and runs back into the next piece: where that is slimmer it would be cut off flat.
        // Its shoulders are steep: seen from beside, a flat one would be a sliver of another stone between two pieces.
        float[] heights = [2.4f, 2.3f, 1.6f, 1.2f, 0.7f, -0.2f, -0.65f];
        Hew(s, heights.Length, around, (r, c) =>
        {
            var (edge, bed) = (0.84f + 0.26f * Chance(9, c), Chance(seed, r * around + c) - 0.5f);
            var juts = r is 3 or 4 ? bed : r == 1 ? 0.4f * bed : 0;
            var broken = r > 4 ? 0.3f * (Chance(seed, 120 + c) - 0.5f) : 0;
            return Contour.RoundFromFront((c + 0.5f * Chance(9, 20 + c)) / around,
                edge * (r switch { 0 => 0, 1 => 0.74f + juts, 6 => 0.7f, _ => 1 + 0.4f * juts }), heights[r] + 0.5f * juts + broken);
            // Only its top is overgrown: shoulders come out between two pieces, and would seem to be a pane of glass before them.
        }, (r, c) => r == 0 ? grown : stone * (0.78f + 0.3f * Chance(seed, 70 + Math.Max(r, 2) * around + c)));
        for (var i = 0; i < Slabs; i++)
        {
            var (turn, top) = Slab(seed, i);
            Raise(s, new Column(Contour.RoundFromFront(turn, 0.85f, top),
                Contour.RoundFromFront(turn, 0.36f, top - 1.7f - Chance(seed, 97 + i)), 0.42f + 0.12f * Chance(seed, 99 + i), 0.24f,
                5, 2, seed * 50 + i, 0.25f), Stone);
        }
        return s;
    }

    /// <summary>
    /// A rib of the rock behind it that has broken off at 0, with a radius of 1: far below it has grown into that rock again. A thin shelf would seem
    /// to be nailed on. It is slender there, or its foot would be cut off flat before a pillar that draws back. It is whole: beside a slender piece of a
    /// pillar one sees the side that looks at the rock.
    /// </summary>
    public static Sculptor Ledge()
    {
        var s = new Sculptor { Worn = RoundEdges };
        Raise(s, new Column(new Vector3(0, 0.06f, 0), new Vector3(0, -4.5f, 1.5f), 0.94f, 0.36f, 6, 3, 84), Stone);
        return s;
    }

    /// <summary>The rim of a terrace is a little squarer than a circle: a row of houses has room up to its corners.</summary>
    private static float Rim(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return 1 / MathF.Cbrt(MathF.Abs(sin * sin * sin) + MathF.Abs(cos * cos * cos));
    }

    /// <summary>So many pieces of its second bed jut out, and are steps on which something grows.</summary>
    public const int Steps = 3;

    /// <summary>The middle of what is seen of a step.</summary>
    public static Vector3 StepOfTerrace(int i) => Contour.RoundFromFront(TurnOfStep(i), 1.08f * Rim(TurnOfStep(i)), -0.2f);

    private static float TurnOfStep(int i) => i switch { 0 => -0.19f, 1 => -0.035f, _ => 0.13f };

    /// <summary>
    /// The outline of a terrace from its middle down to the pillar: beds of stone, each with a round lip, under which the next one stands back.
    /// Where a new one begins, its edge is sharp.
    /// </summary>
    private static readonly (float Radius, float Height, int Bed)[] beds =
    [
        (0, 0.02f, 0), (0.9f, 0.012f, 0), (0.985f, -0.02f, 0), (1, -0.065f, 0), (0.95f, -0.13f, 0), (0.7f, -0.17f, 0),
        (0.78f, -0.1f, 1), (0.93f, -0.185f, 1), (0.95f, -0.25f, 1), (0.86f, -0.36f, 1), (0.58f, -0.44f, 1),
        (0.64f, -0.3f, 2), (0.77f, -0.42f, 2), (0.75f, -0.56f, 2), (0.62f, -0.72f, 2), (0.35f, -0.8f, 2),
        (0.42f, -0.62f, 3), (0.53f, -0.78f, 3), (0.44f, -1, 3), (0.14f, -1.32f, 3),
    ];

    private static Vector3 LeansBack(float height) => new(0, 0, 0.55f * height * height);

    /// <summary>The lower end of a terrace, which is to lie in the pillar that carries it.</summary>
    public static readonly Vector3 TipOfTerrace = new Vector3(0, beds[^1].Height, 0) + LeansBack(beds[^1].Height);

    /// <summary>
    /// A terrace of radius 1 whose top lies at 0. Who swims below it sees its beds, which the sea has worn round, down to the pillar that carries
    /// them.
    /// </summary>
    public static Sculptor Terrace()
    {
        var s = new Sculptor { IsFarBehind = true, Worn = RoundEdges };
        const int columns = 27;
        float Turn(int c) => 0.6f * (c / (columns - 1f) - 0.5f);

        Vector3 At(int row, int c)
        {
            var ((radius, height, bed), turn) = (beds[row], Turn(c));
            // Each bed has bays and noses of its own, and lies a little aslant.
            var worn = row < 2 ? 0 : (0.26f * Roughness.At(turn * 17 + bed * 7.3f, bed * 3.1f) + 0.1f * Chance(c, bed) - 0.18f) * (bed == 0 ? 0.4f : 1);
            var step = 0f;
            if (bed == 1) for (var i = 0; i < Steps; i++) step = MathF.Max(step, Contour.Bump(turn, TurnOfStep(i), 0.075f));
            var sinks = bed == 0 ? 0.02f * Chance(c, 3) * (row > 2 ? 1 : 0) : 0.12f * (Roughness.At(turn * 9 + bed * 5.1f, 7) - 0.5f) * (1 - step);
            return Contour.RoundFromFront(turn,
                (radius * (1 + worn * (1 - step)) + 0.24f * MathF.Min(1, 1.6f * step) * (row is 7 or 8 ? 1 : row == 9 ? 0.4f : 0)) * Rim(turn),
                height + sinks) + LeansBack(height);
        }

        Colour Tone(int row, int c)
        {
            var (radius, height, bed) = beds[row];
            if (row < 2) return sand;
            if (row == 2) return Lerp(sand, grown, 0.7f) * 1.1f;
            // Its lip catches the light, and below that it is dark.
            var isLip = beds[row - 1].Radius < radius || row == 3;
            var isUnder = row + 1 == beds.Length || beds[row + 1].Bed != bed || beds[row - 1].Bed != bed && bed > 0;
            var tone = Lerp(stone, Lerp(Hex("A8A4E0"), Hex("E8B498"), Roughness.At(Turn(c) * 13, bed * 2.3f)), 0.5f);
            return tone * ((isUnder ? 0.42f : isLip ? 1.22f : 0.86f) * (0.9f + 0.2f * Chance(row, c)));
        }

        for (var first = 0; first < beds.Length;)
        {
            var count = Array.FindAll(beds, bed => bed.Bed == beds[first].Bed).Length;
            var from = first;
            s.NewSurface();
            var corners = new int[count * columns];
            for (var i = 0; i < corners.Length; i++)
            {
                var at = At(from + i / columns, i % columns);
                corners[i] = s.Corner(at, Tone(from + i / columns, i % columns),
                    new Vector2(0.85f * MathF.Tau * Turn(i % columns), 0.01f + 1.4f * at.Y - 0.9f * at.Z));
                if (i >= columns && i % columns > 0) s.Quad(corners[i - columns - 1], corners[i - columns], corners[i], corners[i - 1]);
            }
            first += count;
        }
        // Who looks down on it also sees the ground behind its middle.
        s.NewSurface();
        int Top(Vector3 at) => s.Corner(at, sand, new Vector2(at.X, 0.01f - 0.9f * at.Z));
        var centre = Top(new Vector3(0, 0.02f, 0));
        var before = Top(Contour.RoundFromFront(0.3f, 0.95f * Rim(0.3f), 0.012f));
        for (var i = 1; i <= 6; i++)
        {
            var turn = 0.3f + 0.4f * i / 6;
            var next = Top(Contour.RoundFromFront(turn, 0.95f * Rim(turn), 0.012f));
            s.Triangle(centre, next, before);
            before = next;
        }
        return s;
    }
}
