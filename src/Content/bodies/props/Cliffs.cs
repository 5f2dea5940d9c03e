using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Rock that stands behind the play: it has broken along flat faces, in steps on which weed has settled.</summary>
public static class Cliffs
{
    private static readonly Colour stone = Hex("C8BCCC"), grown = Hex("C8D4A4"), sand = Hex("E4DCB8");

    private static float Chance(int seed, int step) => Contour.Noise(seed * 131 + step * 17);

    /// <summary>
    /// Joins rings of corners, from the top down, by faces that are flat. The grain of the stone lies on each as if it had been cut out of it;
    /// laid through the whole body it would be drawn out on some sides.
    /// </summary>
    /// <param name="isInside">Whether a place lies inside another rock: a face there is left out.</param>
    private static void Hew(Sculptor s, int rings, int around, Func<int, int, Vector3> corner, Func<int, int, Colour> tone,
        Predicate<Vector3>? isInside = null)
    {
        for (var r = 0; r + 1 < rings; r++)
            for (var c = 0; c < around; c++)
            {
                Vector3[] at = [corner(r, c), corner(r, (c + 1) % around), corner(r + 1, (c + 1) % around), corner(r + 1, c)];
                if (isInside != null && Array.TrueForAll(at, isInside)) continue;
                var face = Vector3.Cross(at[2] - at[0], at[1] - at[3]);
                var along = new Vector3(-face.Z, 0, face.X);
                along = along.LengthSquared() > 0.2f * face.LengthSquared() ? along.Unit() : Vector3.UnitX;
                var (light, seen) = (tone(r, c), new int[4]);
                s.NewSurface();
                for (var i = 0; i < 4; i++)
                {
                    // A little darker at its lower right: a large face of one tone would be paper.
                    seen[i] = s.Corner(at[i], light * ((i < 2 ? 1 : 0.82f) * (i is 0 or 3 ? 1 : 0.88f)),
                        new Vector2(Vector3.Dot(at[i], along) + 3.7f * c, 0.01f + 1.4f * at[i].Y + 0.9f * at[i].Z));
                }
                s.Quad(seen[0], seen[1], seen[2], seen[3]);
            }
    }

    private static Vector3 Round(float turn, float radius, float height) =>
        new(-MathF.Sin(turn * MathF.Tau) * radius, height, -MathF.Cos(turn * MathF.Tau) * radius);

    /// <summary>One column of a cliff, with a chipped top that lies aslant.</summary>
    /// <param name="Top">Middle of its top.</param>
    /// <param name="Foot">Middle of its foot.</param>
    public readonly record struct Column(Vector3 Top, Vector3 Foot, float Radius, float RadiusOfFoot, int Around, int Beds, int Seed);

    /// <param name="tone">The colour of a face: how far down it lies from 0 to 1, less than 0 on the top; and a chance of its own.</param>
    public static void Raise(Sculptor s, Column column, Func<float, float, Colour> tone)
    {
        var (around, seed, high) = (column.Around, column.Seed, column.Top.Y - column.Foot.Y);
        var slant = Round(Chance(seed, 1), MathF.Min(0.5f, 0.2f / column.Radius), 0);
        Vector3 At(int r, int c)
        {
            // Its edges run down from top to foot. Beds of stone jut out or stand back, each side by itself.
            var (edge, bed) = (0.82f + 0.36f * Chance(seed, 20 + c), 0.6f * Chance(seed, 40 + r * around + c) + 0.7f * Chance(seed, 10 + r) - 0.65f);
            var down = r < 3 ? 0 : MathF.Min(1, (r - 2 + 0.5f * bed * (r - 2 < column.Beds ? 1 : 0)) / column.Beds);
            var wide = float.Lerp(column.Radius, column.RadiusOfFoot, down) * edge * (r switch { 0 => 0, 1 => 0.72f, 2 => 1, _ => 1 + 0.5f * bed });
            var at = Vector3.Lerp(column.Top, column.Foot, down) + Round((c + 0.5f * Chance(seed, 60 + c) + 0.3f * bed) / around, wide, 0);
            if (r >= 3) return at;
            var rises = Vector3.Dot(at - column.Top, slant);
            return at with { Y = at.Y + rises - (r == 2 ? MathF.Min(0.5f * column.Radius, 0.2f * high) * (0.5f + Chance(seed, 80 + c)) : 0) };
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
        var s = new Sculptor { IsFarBehind = true };
        const int steps = 8;
        var lean = 0.3f * (Chance(seed, 3) - 0.5f);
        for (var i = 0; i < steps; i++)
        {
            var (top, side) = (i == 0 ? 0 : 0.85f * MathF.Pow((i - 0.5f * Chance(seed, i)) / steps, 1.4f), (i + seed) % 2 == 0 ? 1 : -1);
            var (girth, turn) = (GirthOfCrag(top), i == 0 ? 0 : side * (0.08f + 0.2f * Chance(seed, 200 + i)));
            Raise(s, new Column(Round(turn, i == 0 ? 0 : 0.06f + 0.74f * girth, -HeightOfCrag * top) + new Vector3(lean * (1 - top), 0, 0),
                Round(turn, i == 0 ? 0 : 0.95f, -HeightOfCrag), i == 0 ? 0.3f : 0.18f + 0.22f * girth, i == 0 ? 0.56f : 0.55f,
                i == 0 ? 7 : 6, i == 0 ? 7 : Math.Max(1, (int)(4.5f * (1 - top))), seed * 40 + i), tone);
        }
        return s;
    }

    /// <summary>So many slabs lean on a piece of a pillar.</summary>
    public const int Slabs = 3;

    private static (float Turn, float Top) Slab(int seed, int i) =>
        (0.24f * (i - 1) + 0.12f * (Chance(seed, 90 + i) - 0.5f), 0.6f + 1.9f * Chance(seed, 95 + i));

    /// <summary>What of a slab's top juts out of the pillar: its middle.</summary>
    public static Vector3 StepOfDrum(int seed, int i)
    {
        var (turn, top) = Slab(seed, i);
        return Round(turn, 1.05f, top);
    }

    /// <summary>
    /// A piece of a pillar. Its edges run on in the next one, because all have the same rim. Slabs that came loose lean on it, where the player sees
    /// them, and reach over the joint.
    /// </summary>
    public static Sculptor Drum(int seed)
    {
        const int around = 8;
        var s = new Sculptor { IsFarBehind = true };
        float[] heights = [2.4f, 2.28f, 1.95f, 1.35f, 0.7f, -0.25f];
        Hew(s, heights.Length, around, (r, c) =>
        {
            var (edge, bed) = (0.84f + 0.26f * Chance(9, c), Chance(seed, r * around + c) - 0.5f);
            var juts = r is 3 or 4 ? bed : r == 1 ? 0.4f * bed : 0;
            return Round((c + 0.5f * Chance(9, 20 + c)) / around,
                edge * (r switch { 0 => 0, 1 => 0.74f + juts, _ => 1 + 0.22f * juts }), heights[r] + 0.5f * juts);
        }, (r, c) => r < 2 ? grown : stone * (0.78f + 0.3f * Chance(seed, 70 + r * around + c)));
        for (var i = 0; i < Slabs; i++)
        {
            var (turn, top) = Slab(seed, i);
            Raise(s, new Column(Round(turn, 0.72f, top), Round(turn, 0.6f, top - 1.5f - Chance(seed, 97 + i)), 0.42f + 0.12f * Chance(seed, 99 + i), 0.2f, 5, 2,
                seed * 50 + i), Stone);
        }
        return s;
    }

    /// <summary>
    /// Rings from the top down, of which the lower ones lie further back: so a shelf grows out of the rock behind it. Some parts of its lower
    /// side hang deeper than others.
    /// </summary>
    private static Sculptor Shelf((float Radius, float Height, float Back)[] rings, int around, float hangs)
    {
        var s = new Sculptor { IsFarBehind = true };
        Hew(s, rings.Length, around, (r, c) =>
        {
            var ((radius, height, back), lump) = (rings[r], Chance(around, c));
            return Round((c + 0.5f * lump) / around, radius * (0.84f + 0.26f * lump + (r > 2 ? 0.2f * (Chance(around, r * around + c) - 0.5f) : 0)),
                height - (r < 3 ? 0 : hangs * (Chance(around, 50 + c) - 0.3f))) + new Vector3(0, 0, back);
        }, (r, c) => r == 0 ? sand : r == 1 ? Lerp(sand, grown, 0.6f) : stone * (1 - 0.06f * r) * (0.74f + 0.4f * Chance(around, 80 + r * around + c)));
        return s;
    }

    /// <summary>A shelf of radius 1 whose top lies at 0. The rock that carries it is behind it.</summary>
    public static Sculptor Ledge() =>
        Shelf([(0, 0.05f, 0), (0.86f, 0.02f, 0), (1, -0.14f, 0), (0.94f, -0.46f, 0.1f), (0.6f, -0.95f, 0.45f), (0.14f, -1.6f, 0.95f)], 7, 0.25f);

    /// <summary>The rim of a terrace is a little squarer than a circle: a row of houses has room up to its corners.</summary>
    private static float Rim(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return 1 / MathF.Cbrt(MathF.Abs(sin * sin * sin) + MathF.Abs(cos * cos * cos));
    }

    /// <summary>So many blocks of its rim have sunk, and are steps on which something grows.</summary>
    public const int Steps = 3;

    private const float StepHeight = -0.17f;

    /// <summary>The middle of what is seen of a step.</summary>
    public static Vector3 StepOfTerrace(int i) => Round(TurnOfBlock(BlockOfStep(i)), 1.06f * Rim(TurnOfBlock(BlockOfStep(i))), StepHeight);

    private const int BlocksOfRim = 11;

    private static int BlockOfStep(int i) => 2 + 3 * i;

    private static float TurnOfBlock(int i) => 0.62f * ((i + 0.3f * Chance(i, 7)) / (BlocksOfRim - 0.7f) - 0.5f);

    /// <summary>
    /// A terrace of radius 1 whose top lies at 0. Who swims below it sees that it has broken into blocks: short ones hang from its rim, and longer
    /// ones from its middle, down to the pillar that carries it.
    /// </summary>
    public static Sculptor Terrace()
    {
        var s = new Sculptor { IsFarBehind = true };
        const int around = 16;
        (float Radius, float Height)[] rings = [(0, 0.02f), (0.92f, 0.01f), (0.97f, -0.03f), (0.58f, -0.6f)];
        Hew(s, rings.Length, around, (r, c) =>
        {
            var turn = (c + 0.4f * Chance(around, c)) / around;
            return Round(turn, rings[r].Radius * Rim(turn) * (0.96f + 0.08f * Chance(around, 30 + c)), rings[r].Height);
        }, static (r, c) => (r == 0 ? sand : r == 1 ? Lerp(sand, grown, 0.6f) * 1.1f : stone) * (0.92f + 0.12f * Chance(around, 60 + r * around + c)));
        for (var i = 0; i < BlocksOfRim; i++)
        {
            var (turn, isStep) = (TurnOfBlock(i), Array.Exists([0, 1, 2], step => BlockOfStep(step) == i));
            Hang(s, Round(turn, (isStep ? 0.96f : 0.83f + 0.05f * Chance(i, 5)) * Rim(turn), isStep ? StepHeight : 0.012f - 0.05f * Chance(i, 2)),
                Round(turn, 0.62f, -0.56f - 0.28f * Chance(i, 3)), isStep ? 0.21f : 0.2f, i);
        }
        for (var i = 0; i < 4; i++)
        {
            var turn = 0.16f * (i - 1.5f);
            Hang(s, Round(turn, 0.5f, -0.2f), Round(turn, 0.3f, -0.95f - 0.45f * Chance(i, 4)) + new Vector3(0, 0, 0.2f), 0.33f, 20 + i);
        }
        return s;
    }

    /// <summary>A block that hangs down and ends in a splinter. Its upper edge catches the light.</summary>
    private static void Hang(Sculptor s, Vector3 top, Vector3 foot, float radius, int seed)
    {
        const int around = 5;
        (float Down, float Wide)[] rings = [(0, 0), (0, 0.86f), (0.07f, 1), (0.55f, 0.86f), (1, 0.12f)];
        Hew(s, rings.Length, around, (r, c) =>
        {
            var (chance, (down, wide)) = (Chance(seed, 20 + r * around + c), rings[r]);
            if (r == 3) (down, wide) = (down + 0.4f * (chance - 0.5f), wide + 0.2f * (chance - 0.5f));
            var away = radius * wide * (0.88f + 0.24f * Chance(seed, 10 + c));
            return Vector3.Lerp(top, foot, down) + Round((c + 0.5f * Chance(seed, c)) / around, away, 0);
        }, (r, c) => r == 0 ? grown : r == 1 ? Lerp(stone, grown, 0.5f) * 1.15f
            : Stone(0, Chance(seed, 70 + r * around + c)) * (r == 2 ? 1.35f : 1.2f), IsInPlate);
    }

    /// <summary>Whether a place lies in the plate of a terrace, from which its blocks hang.</summary>
    private static bool IsInPlate(Vector3 p)
    {
        var away = p.WithY(0).Length() / Rim(MathF.Atan2(-p.X, -p.Z) / MathF.Tau);
        return p.Y < 0.005f && away < 0.9f - 0.6f * MathF.Max(0, -p.Y - 0.03f) && p.Y > -0.25f;
    }
}
