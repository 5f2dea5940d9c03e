using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.buildings;

/// <summary>Temples of a sunken town, and the columns that are left of others.</summary>
public static class Temples
{
    private static readonly Colour marble = Hex("F0E8D4");

    /// <summary>
    /// A row of stones from its lower left front corner. Each has its own colour and lies a little further out or in than its neighbours, and is
    /// darker at its foot, so that one sees the joints. Nobody ever stands behind it.
    /// </summary>
    private static void Course(Sculptor s, Vector3 from, Vector3 size, int stones, int seed, float light = 1, Colour? paint = null)
    {
        for (var i = 0; i < stones; i++)
        {
            float Joint(int number) => size.X * (number + (number == 0 || number == stones ? 0 : 0.5f * (Contour.Noise(seed + number) - 0.5f))) / stones;
            var (left, right, front) = (Joint(i), Joint(i + 1), -0.16f * Contour.Noise(seed * 3 + i));
            var tone = Weathered(paint ?? marble, Contour.Noise(seed * 7 + i), seed + i * 3) * light;
            int At(float x, float y, float z, float shade) => s.Corner(from + new Vector3(x, y, z), tone * shade);
            s.NewSurface();
            s.Quad(At(left, 0, front, 0.5f), At(right, 0, front, 0.42f), At(right, size.Y, front, 0.8f), At(left, size.Y, front, 0.95f));
            s.NewSurface();
            s.Quad(At(left, size.Y, front, 1.05f), At(right, size.Y, front, 1.05f), At(right, size.Y, size.Z, 0.6f), At(left, size.Y, size.Z, 0.6f));
            s.NewSurface();
            s.Quad(At(left, 0, size.Z, 0.3f), At(right, 0, size.Z, 0.3f), At(right, 0, front, 0.45f), At(left, 0, front, 0.45f));
            s.NewSurface();
            if (i == 0) s.Quad(At(0, 0, size.Z, 0.4f), At(0, 0, front, 0.5f), At(0, size.Y, front, 0.8f), At(0, size.Y, size.Z, 0.7f));
            if (i == stones - 1)
                s.Quad(At(right, 0, front, 0.5f), At(right, 0, size.Z, 0.4f), At(right, size.Y, size.Z, 0.7f), At(right, size.Y, front, 0.8f));
        }
    }

    /// <summary>Fluted drums, one on the other, which the sea has shifted.</summary>
    private static void Column(Sculptor s, Vector3 foot, float high, bool isWhole, int chance)
    {
        s.Place = Matrix4x4.CreateTranslation(foot);
        s.Box(new(0, 0.2f, 0), new(0.95f, 0.2f, 0.95f), p => Weathered(marble, 0.3f, chance) * (p.Y > 0.2f ? 1 : 0.5f));
        var drums = (int)(high / 1.6f);
        for (var i = 0; i < drums; i++)
        {
            var (low, top) = (0.4f + i * (high - 0.4f) / drums, 0.4f + (i + 1) * (high - 0.4f) / drums);
            var tone = Weathered(marble, (i + 1f) / drums, chance + i) * (0.72f + 0.28f * Contour.Noise(chance * 3 + i));
            (float, float)[] side = [(0.66f, top), (0.75f, low)];
            s.Place = Matrix4x4.CreateTranslation(foot + 0.14f * new Vector3(Contour.Noise(chance + i * 5) - 0.5f, 0, Contour.Noise(chance + i * 9) - 0.5f));
            s.Lathe(isWhole || i < drums - 1 ? side : [(0, top - 0.25f), .. side], 10, p =>
                tone * (p.Y > low + 0.1f ? 1 : 0.5f) * (MathF.Sin(MathF.Atan2(p.Z, p.X) * 5 + 0.8f) > 0 ? 1 : 0.62f));
        }
        s.Place = Matrix4x4.CreateTranslation(foot);
        if (isWhole)
        {
            s.Lathe([(1.05f, high + 0.4f), (0.68f, high), (0.8f, high - 0.12f), (0.66f, high - 0.24f)], 10, p => marble * (p.Y > high + 0.1f ? 0.95f : 0.55f));
            s.Box(new(0, high + 0.55f, 0), new(1.05f, 0.18f, 1.05f), p => marble * (p.Y > high + 0.55f ? 1 : 0.6f));
        }
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>A temple whose gable has fallen, 26 wide. On its altar something still burns.</summary>
    public static Sculptor FallenTemple()
    {
        var s = new Sculptor { IsFarBehind = true };
        for (var i = 0; i < 4; i++)
        {
            var half = new Vector3(13 - i * 0.9f, 0.65f, 6 - i * 0.7f);
            Course(s, new Vector3(0, i * 0.5f - 0.4f, 1) - half, half * 2, 9 - i, i * 31 + 3, 0.8f + 0.07f * i);
        }
        for (var row = 0; row < 2; row++)
            for (var i = 0; i < 6; i++)
            {
                var isWhole = i < 4 - row && i != 2 - row * 3;
                Column(s, new(-8.5f + i * 3.4f, 1.7f, -2 + row * 6), isWhole ? 8 : 2.5f + 4 * Contour.Noise(i + row * 7), isWhole, i * 5 + row);
            }
        // What is left of the roof, and the half of the gable that slid down.
        Course(s, new(-10.1f, 10.4f, -3.1f), new(9.8f, 0.75f, 2.2f), 4, 71);
        Course(s, new(-10.3f, 11.15f, -3.35f), new(10.1f, 0.45f, 2.5f), 6, 83, 1.08f);
        s.Slab(new(-5.8f, 11, 1), new(3.8f, 0.45f, 4), marble * 0.6f);
        Gable(s, new(-10.4f, 11.6f, -2.9f), 0, -1);
        Gable(s, new(13.2f, 1.7f, -3.4f), -0.2f, 1);
        for (var i = 0; i < 4; i++)
        {
            var at = new Vector3(4 + i * 2.3f, 2 - i * 0.35f, -4.2f - 0.5f * Contour.Noise(i));
            var tone = Weathered(marble, 0.6f, i + 60);
            s.Tube([at, at + new Vector3(1.5f, 0.1f, 0.5f), at + new Vector3(1.501f, 0.1f, 0.5f)], 9, static t => t < 1 ? 0.72f : 0,
                t => tone * (t == 0 ? 0.55f : 0.95f));
        }
        s.Lathe([(0, 3.4f), (1.3f, 3.4f), (1.1f, 3), (0.7f, 2.2f), (1, 1.6f)], 8, static p => marble * (p.Y > 3.2f ? 0.95f : 0.6f));
        // Tongues of a cold fire, deeper in colour towards their tips. One white cone would be the brightest thing in the sea.
        foreach (var (x, z, high) in ((float, float, float)[])[(0, 0, 2.5f), (-0.6f, -0.2f, 1.5f), (0.55f, -0.35f, 1.8f), (0, -0.6f, 1.1f)])
        {
            s.Place = Matrix4x4.CreateTranslation(x, 3.35f, z);
            s.Lathe([(0, high), (0.16f, 0.68f * high), (0.36f, 0.28f * high), (0.26f, 0)], 6,
                p => Lerp(Hex("90D8C8"), Hex("10788C"), Maths.Between(0.1f, 1, p.Y / high)).WithAlpha(0));
        }
        s.Place = Matrix4x4.Identity;
        // Old stone does not shine.
        s.Shade(static (_, colour) => colour.A == 0 ? colour : colour.WithAlpha(0.2f));
        return s;
    }

    /// <summary>One that still stands, 19 wide. Corals have settled all along its roof.</summary>
    public static Sculptor Temple()
    {
        var s = new Sculptor { IsFarBehind = true };
        for (var i = 0; i < 3; i++)
        {
            var half = new Vector3(9.6f - i * 0.6f, 0.65f, 5.4f - i * 0.6f);
            Course(s, new Vector3(0, i * 0.5f - 0.6f, 1) - half, half * 2, 8 - i, i * 23 + 9, 0.8f + 0.07f * i);
        }
        for (var i = 0; i < 6; i++)
        {
            Column(s, new(-7.25f + i * 2.9f, 1, -2), i == 4 ? 3.2f : 6.4f, i != 4, i * 7);
            // Of those behind only shafts in the shade are seen, in drums as well.
            s.Place = Matrix4x4.CreateTranslation(-7.25f + i * 2.9f, 1, 3.5f);
            s.Lathe([(0.64f, 7), (0.7f, 4.7f), (0.66f, 4.6f), (0.74f, 2.4f), (0.7f, 2.3f), (0.78f, 0)], 10, static p =>
                marble * ((MathF.Sin(MathF.Atan2(p.Z, p.X) * 5 + 0.8f) > 0 ? 0.72f : 0.46f) * (p.Y is 4.6f or 2.3f ? 0.55f : 1)));
            s.Place = Matrix4x4.Identity;
        }
        Course(s, new(-8.5f, 8.1f, -3.1f), new(17, 0.7f, 2.2f), 7, 37);
        // From aside one sees that those behind bear something, too.
        Course(s, new(-8.5f, 7.95f, 2.4f), new(17, 0.7f, 2.2f), 7, 61, 0.7f);
        foreach (var side in (int[])[-1, 1]) Gable(s, new(side * 7.7f, 8.9f, -2.9f), 0, side);
        // A golden shell stands where the two halves meet.
        for (var i = -3; i <= 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.42f);
            s.Spike(new(0, 12.3f, -3.2f), new(2.1f * sin, 12.6f + 2.1f * cos, -3.3f), new Vector3(cos, -sin, 0), 0.42f, 0.35f, Hex("B87830"), Hex("FFE090"));
        }
        s.Shade(static (_, colour) => colour.A == 0 ? colour : colour.WithAlpha(0.2f));
        s.Corals((new(-5.4f, 10.9f, -2.7f), 2.3f, "D83C88", "FFB8E0"), (new(-2.9f, 11.9f, -2.7f), 1.4f, "E8642C", "FFD080"),
            (new(3.3f, 11.8f, -2.7f), 1.8f, "E8642C", "FFD080"), (new(6.6f, 10.4f, -2.7f), 2.4f, "8C48E0", "E0B8FF"),
            (new(4.3f, 4, -2), 1.5f, "18A0A0", "A0FFE8"));
        return s;
    }

    /// <summary>Plain courses below the steps of a temple: on a slope one sees them on one side.</summary>
    /// <param name="step">Half as wide and deep as its lowest step, whose lower side has this height.</param>
    public static Sculptor Foundation(Vector3 step)
    {
        var s = new Sculptor { IsFarBehind = true };
        for (var down = 0; down < 3; down++)
        {
            var half = new Vector3(step.X + 0.2f * (down + 1), 0.65f, step.Z + 0.2f * (down + 1));
            Course(s, new Vector3(0, step.Y - half.Y - 1.3f * down, 1) - half, half * 2, 8 + down, down * 29 + 11, 0.74f);
        }
        s.Shade(static (_, colour) => colour.WithAlpha(0.2f));
        return s;
    }

    /// <summary>
    /// One half, from its low corner to the broken edge: a field of painted stones with a golden shell on it, deep within a pale frame. Without its
    /// colours the half that fell would be a heap of slabs.
    /// </summary>
    private static void Gable(Sculptor s, Vector3 corner, float lean, int side)
    {
        const float slope = 0.39f;
        var place = Matrix4x4.CreateScale(-side, 1, 1) * Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(corner);
        s.Place = place;
        for (var row = 0; row < 3; row++)
            Course(s, new(0.5f + row * 2.2f, row * 0.95f, 0.7f), new(7.2f - row * 2 + 0.6f * Contour.Noise(row), 0.95f, 0.9f), 4 - row, row * 17 + 5, 0.9f,
                Hex("2868C0"));
        Course(s, new(-0.4f, -0.1f, -0.1f), new(8.3f, 0.42f, 1.7f), 5, 29, 1.15f);
        s.Place = Matrix4x4.CreateRotationZ(slope) * Matrix4x4.CreateTranslation(-0.5f, 0.2f, 0) * place;
        Course(s, new(0, 0, -0.15f), new(8.8f, 0.5f, 1.8f), 5, 41);
        Course(s, new(-0.3f, 0.5f, -0.4f), new(9.3f, 0.35f, 2.1f), 4, 53, 1.2f);
        // Teeth below the cornice.
        for (var i = 0; i < 9; i++) s.Pane(new(1.3f + i * 0.85f, -0.13f, 0.05f), 0.22f, 0.15f, marble * 0.85f);
        s.Place = place;
        Colour deep = Hex("B87018"), bright = Hex("FFD868");
        var root = new Vector3(5.4f, 0.5f, 0.5f);
        for (var i = -3; i <= 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.42f);
            s.Tube([root, root + new Vector3(sin, cos, -0.1f) * 0.8f, root + new Vector3(sin, cos, 0) * (1.5f - 0.04f * i * i)], 4,
                static t => 0.05f + 0.24f * t * (1.7f - t), t => Lerp(deep, bright, t));
        }
        s.Ball(root, new Vector3(0.45f, 0.2f, 0.25f), 4, 8, _ => bright);
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>A fluted column of a sunken town. A low one is a stump.</summary>
    public static Sculptor Column(Colour marble, float tall = 3)
    {
        var s = new Sculptor();
        var isWhole = tall > 2;
        // On a slope one sees how deep it goes: of a slab or a square block the ground would leave a wedge. A stump has sunk up to its first drum.
        s.Lathe(isWhole ? [(0.3f, 0.36f), (0.5f, 0.34f), (0.56f, 0.24f), (0.58f, -1.02f)] : [(0.4f, 0.24f), (0.41f, -1.02f)], 12,
            p => marble * (p.Y > 0 ? 0.9f : 0.5f));
        // Fluted drums, which the sea has shifted. The last one of a stump is broken aslant.
        var drums = isWhole ? 4 : 2;
        for (var i = 0; i < drums; i++)
        {
            var (low, top, isLast) = (0.22f + i * (tall - 0.22f) / drums, 0.22f + (i + 1) * (tall - 0.22f) / drums, i == drums - 1);
            var tone = Colour.Lerp(marble * (0.95f + 0.2f * Contour.Noise(i * 7 + drums)), Colour.Hex("90D0A0"), 0.3f * Contour.Noise(i * 3 + 5));
            s.Place = Matrix4x4.CreateTranslation(0.09f * (Contour.Noise(i * 5 + 1) - 0.5f), 0, 0.09f * (Contour.Noise(i * 9 + 2) - 0.5f));
            if (isLast && !isWhole) s.Warp = p => p.Y > low + 0.1f ? p + Vector3.UnitY * (0.75f * p.X + 0.15f * MathF.Sin(9 * p.Z)) : p;
            (float, float)[] side = [(0.37f - 0.02f * i, top), (0.4f - 0.02f * i, low)];
            s.Lathe(isLast && !isWhole ? [(0, top - 0.05f), .. side] : side, 12,
                p => p.WithY(0).Length() < 0.1f ? marble * 1.1f
                    : tone * (p.Y > low + 0.1f ? 1 : 0.55f) * (MathF.Sin(MathF.Atan2(p.Z, p.X) * 6 + 0.8f) > 0 ? 1.25f : 0.85f));
            s.Warp = null;
        }
        s.Place = Matrix4x4.Identity;
        if (!isWhole) return s;
        s.Lathe([(0.52f, tall + 0.12f), (0.34f, tall - 0.08f), (0.4f, tall - 0.14f), (0.33f, tall - 0.2f)], 12, p => marble * (p.Y > tall ? 1.05f : 0.6f));
        s.Box(new(0, tall + 0.2f, 0), new(0.56f, 0.09f, 0.56f), p => marble * (p.Y > tall + 0.2f ? 1.1f : 0.65f));
        return s;
    }
}
