using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Large sights of the open and the deep sea, each of which fills a picture. They stand on 0 and face the player.</summary>
public static class Wonders
{
    private static readonly Colour lamp = Hex("FFD878").WithAlpha(0), fire = Hex("FF8A2E").WithAlpha(0), spirit = Hex("70FFE0").WithAlpha(0),
        bone = Hex("F4ECD4"), oldBone = Hex("B0A48C"), ivory = Hex("FFE4B0"), marble = Hex("F0E8D4"), moss = Hex("7CA074"), steel = Hex("5C7486"),
        rust = Hex("B0663C"), ember = Hex("C88840").WithAlpha(0);

    /// <summary>So far off on the pattern of stone lies what has none of its cracks and grain, such as bone, marble and gold.</summary>
    internal const float WithoutGrain = 60;

    /// <summary>Alpha of what is pale and would be grey in dim water: it shines a little by itself.</summary>
    internal const float OfItself = 0.055f;

    /// <summary>Old stone is green where the light falls on it, and darker towards the ground.</summary>
    private static Colour Weathered(Colour stone, float height, int chance) =>
        Lerp(stone * (0.72f + 0.28f * Maths.Clamp01(height)), moss, 0.45f * Contour.Noise(chance));

    /// <summary>A tuft of something that glows in the dark.</summary>
    private static void Bloom(Sculptor s, Vector3 at, float size, Colour light)
    {
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            s.Ball(at + new Vector3(cos * 0.6f, 0.3f + 0.4f * Contour.Noise(i), sin * 0.5f) * size, size * (0.22f + 0.2f * Contour.Noise(i + 9)), 3, light);
        }
    }

    /// <summary>Corals that have settled on it.</summary>
    internal static void Corals(Sculptor s, params ReadOnlySpan<(Vector3 At, float Size, string Low, string High)> all)
    {
        foreach (var (at, size, low, high) in all)
        {
            s.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(at);
            s.Add(Plants.Fingers((int)(size * 10), 3, Hex(low).WithAlpha(0.04f), Hex(high).WithAlpha(0.04f)));
        }
        s.Place = Matrix4x4.Identity;
    }

    // ---- bones

    /// <summary>Ivory in the light, and blue below and on the side that lies in the shade: white bones would be brighter than any shark.</summary>
    private static Colour Ivory(Vector3 at, Vector3 way, Colour colour) =>
        (colour * Lerp(Hex("5888C0"), Hex("FFE0AC"), Maths.Clamp01(0.3f + 0.07f * at.Y + 0.35f * way.Y - 0.25f * way.X))).WithAlpha(OfItself);

    /// <summary>A whale that has lain here for a hundred years, 38 long: its ribs stand like the pillars of a hall.</summary>
    public static Sculptor GreatBones()
    {
        var s = new Sculptor { IsFarBehind = true, Region = WithoutGrain };
        var back = Contour.Through((-19, 0.5f), (-14, 2), (-7, 6.6f), (1, 9.4f), (7, 9), (11, 7));
        Vector3 Spine(float x) => new(x, back.At(x), 0);
        // Spools with round brims, with dark gaps between them. On each stands a short blunt ridge, and most bear a pair of ribs.
        const int bones = 16;
        const float apart = 1.85f;
        var spools = new Vector3[4 * bones];
        float Size(float x) => 0.26f + 0.42f * Contour.Bump(x, 2, 24);
        for (var i = 0; i < spools.Length; i++)
            spools[i] = Spine(-18.9f + apart * (i / 4 + (i % 4) switch { 0 => 0.06f, 1 => 0.16f, 2 => 0.5f, _ => 0.84f }));
        float Thick(int i) => Size(spools[i].X) * ((i % 4) switch { 0 => 0.6f, 2 => 0.8f, _ => 1.15f });
        int At(float t) => (int)MathF.Round(t * (spools.Length - 1));
        s.Tube(spools, 6, t => Thick(At(t)), t => At(t) % 4 == 0 ? oldBone * 0.6f : bone);
        for (var i = 0; i < bones; i++)
        {
            var ridge = spools[4 * i + 2];
            var size = Size(ridge.X);
            s.Tube([ridge, ridge + new Vector3(-0.5f, 1.7f, 0) * size, ridge + new Vector3(-0.65f, 2, 0) * size], 5,
                t => size * (t < 0.5f ? 0.5f : t < 1 ? 0.34f : 0), static _ => bone);
            if (i is < 6 or > 14) continue;
            var reach = 2 + 3.2f * Contour.Bump(ridge.X, 2, 12);
            foreach (var z in (int[])[-1, 1])
            {
                // Some have broken off.
                var whole = Contour.Noise(i * 2 + z + 40) < 0.2f ? 0.6f : 1;
                var path = new Vector3[8];
                for (var k = 0; k < path.Length; k++)
                {
                    var t = k / 7f * whole;
                    path[k] = new Vector3(ridge.X + 0.9f * MathF.Sin(t * 2.6f) - 0.5f * t, ridge.Y * (1 - t) + 1.3f * MathF.Sin(t * MathF.PI),
                        z * reach * MathF.Sin(MathF.Pow(t, 0.7f) * 2.5f));
                }
                s.Tube(path, z < 0 ? 6 : 4, t => t < 1 ? 0.36f - 0.1f * t : 0, static t => Lerp(bone, oldBone, 0.6f * t));
            }
        }
        Skull(s);
        s.Shade(Ivory);
        Corals(s, (new(12.4f, 7.4f, -0.8f), 2, "D83C88", "FFB8E0"), (new(-3, 8.6f, -0.3f), 1.6f, "E8642C", "FFD080"),
            (new(8, 0, -4.8f), 2.2f, "18A0A0", "A0FFE8"));
        return s;
    }

    /// <summary>Hollow eyes and long teeth, or one would take the head for that of something alive.</summary>
    private static void Skull(Sculptor s)
    {
        var hollow = Hex("1C1430");
        s.Place = Matrix4x4.CreateRotationZ(-0.3f) * Matrix4x4.CreateTranslation(11, 6.6f, 0);
        s.Loft(Sculptor.Sections(12, new(-1, 0.6f, -0.4f, 0.3f), new(-0.5f, 1.5f, -1.1f, 1.1f), new(1.4f, 2.3f, -1.4f, 2),
            new(3.2f, 1.9f, -0.8f, 1.75f), new(5.4f, 1, -0.6f, 1.2f), new(8.2f, 0.7f, -0.7f, 0.95f),
            new(9.2f, 0.1f, -0.5f, 0.4f)), 11, static (p, up) => up < -0.5f ? oldBone : Lerp(oldBone, bone, 0.6f + 0.4f * up));
        // Nobody sees the other cheek.
        var eye = new Vector3(2.6f, 0.4f, -1.7f);
        s.Ball(eye, new Vector3(0.95f, 0.8f, 0.32f), 4, 12, _ => hollow);
        var rim = new Vector3[13];
        for (var i = 0; i < rim.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i % 12 * MathF.Tau / 12);
            rim[i] = eye + new Vector3(1.06f * cos, 0.9f * sin + 0.06f, 0.16f * MathF.Abs(sin) - 0.1f);
        }
        s.Tube(rim, 4, static t => 0.2f + 0.1f * MathF.Sin(t * MathF.Tau), static _ => bone);
        s.Ball(new(7.3f, 0.35f, -0.86f), new Vector3(0.6f, 0.2f, 0.2f), 4, 8, _ => hollow);
        foreach (var z in (int[])[-1, 1])
        {
            Vector3[] jaw = [new(0.6f, -1.3f, z * 1.6f), new(2.6f, -3, z * 1.6f), new(6, -3.6f, z * 1.2f), new(8.8f, -3.5f, z * 0.3f)];
            s.Tube(jaw, 6, static t => 0.62f - 0.2f * t, static t => Lerp(oldBone, bone, 0.4f + 0.6f * t));
            for (var i = 0; i < 7; i++)
            {
                var (x, length) = (3.6f + i * 0.75f, 0.9f + 0.5f * Contour.Noise(i + 60));
                var side = z * float.Lerp(1.35f, 0.75f, i / 6f);
                s.Spike(new(x, -0.5f, side), new(x - 0.15f, -0.6f - length, side), Vector3.UnitX, 0.3f, 0.2f, bone, White);
                s.Spike(new(x - 0.4f, -3.2f, side), new(x - 0.5f, -3.1f - 0.05f * i + 0.8f * length, side), Vector3.UnitX, 0.26f, 0.2f, bone, White);
            }
        }
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>The jaws of a shark of old times, 16 wide: one looks through them.</summary>
    public static Sculptor GreatJaws()
    {
        var s = new Sculptor { IsFarBehind = true, Region = WithoutGrain };
        for (var half = 0; half < 2; half++)
        {
            // The lower one stands in the sand, the upper one leans back over it.
            var (from, to, lean) = half == 0 ? (188f, 352f, 0f) : (-4f, 184f, 1.6f);
            Vector3 At(float degrees, float size)
            {
                var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
                return new Vector3(cos * 8 * size, 6.4f + sin * 6.6f * size, half == 0 ? -0.8f * sin * sin : lean * sin * sin);
            }
            JawBone(s, t => At(float.Lerp(from, to, t), 1.04f), half);
            var gums = new Vector3[17];
            for (var i = 0; i < gums.Length; i++) gums[i] = At(float.Lerp(from, to, i / 16f), 0.95f) - new Vector3(0, 0, 0.3f);
            s.Tube(gums, 6, static t => 0.24f + 0.36f * MathF.Sin(t * MathF.PI), static t => Hex("D85848") * (0.82f + 0.18f * MathF.Sin(t * 40)));
            // The next teeth wait behind those in use.
            for (var row = 0; row < 2; row++)
                for (var i = 1; i < 16; i++)
                {
                    if (Contour.Noise(i * 7 + row + half * 50) < 0.1f) continue;
                    var degrees = float.Lerp(from, to, (i + row * 0.5f) / 16.5f);
                    var length = (1 - row * 0.35f) * (0.15f + 0.18f * MathF.Sin(i / 16f * MathF.PI)) * (0.8f + 0.35f * Contour.Noise(i + row * 9));
                    var back = new Vector3(0, 0, row * 0.7f - 0.5f);
                    Tooth(s, At(degrees, 0.93f) + back, At(degrees, 0.93f - length) + back, (At(degrees + 1, 1) - At(degrees - 1, 1)).Unit() * 0.62f,
                        row == 0 ? 1 : 0.66f);
                }
        }
        // Two knuckles on each side, with a sinew between them.
        foreach (var x in (int[])[-1, 1])
        {
            s.Ball(new(x * 8.25f, 7, 0.1f), new Vector3(1.05f, 0.95f, 0.95f), 5, 9, static p => Lerp(oldBone, ivory, 0.6f + 0.5f * p.Y));
            s.Ball(new(x * 8.2f, 5.45f, 0), new Vector3(0.95f, 0.85f, 0.9f), 5, 9, static p => Lerp(oldBone, ivory, 0.6f + 0.5f * p.Y));
            s.Ball(new(x * 8.2f, 6.2f, -0.15f), new Vector3(0.8f, 0.5f, 0.85f), 4, 8, static p => Hex("B84C3C") * (0.8f + 0.3f * p.Y));
        }
        s.Shade(static (at, way, colour) => Ivory(at, way, colour).WithAlpha(0.6f * OfItself));
        Corals(s, (new(-4.6f, 1.2f, -0.9f), 2.1f, "E8642C", "FFD080"), (new(3.2f, 0.7f, -1.1f), 1.8f, "D83C88", "FFB8E0"),
            (new(7.9f, 7.2f, -0.2f), 1.5f, "8C48E0", "E0B8FF"), (new(-5.2f, 11.6f, 0.9f), 1.3f, "18A0A0", "A0FFE8"));
        return s;
    }

    /// <summary>A keel outside, a furrow with pits before it, and a seam in the middle, where its two halves have grown together.</summary>
    private static void JawBone(Sculptor s, Func<float, Vector3> at, int seed)
    {
        // Round the bone: from its back over the inner side and the front to the keel.
        (float Degrees, float Size, float Light)[] round =
            [(0, 0.8f, 0.2f), (75, 0.4f, 0.3f), (135, 0.85f, 0.9f), (182, 0.7f, 0), (222, 1, 0.8f), (262, 1.2f, 1), (312, 1, 0.4f)];
        const int last = 24;
        s.NewSurface();
        s.Sheet(last + 1, round.Length + 1, (r, c) =>
        {
            var t = r / (float)last;
            var (degrees, size, light) = round[c % round.Length];
            var (isPit, isSeam, swell) = (light == 0 && r % 3 == 1, r == last / 2, MathF.Sin(t * MathF.PI));
            var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
            size *= (isPit ? 0.8f : isSeam ? 0.84f : 1) * (0.95f + 0.1f * Contour.Noise(r * 3 + c + seed * 40));
            var (middle, way) = (at(t), (at(t + 0.01f) - at(t - 0.01f)).XY().Unit());
            var outward = new Vector3(way.Y, -way.X, 0);
            var tone = Lerp(oldBone, ivory, light * (0.7f + 0.3f * Contour.Noise(r + 20 * seed))) * (isPit ? 0.55f : isSeam ? 0.7f : 1);
            return (middle - outward * (sin * size * (0.5f + 0.62f * swell)) + new Vector3(0, 0, cos * size * (0.5f + 0.4f * swell)), tone);
        });
    }

    /// <summary>With an edge down its front: one face lies in the light and one in the shade.</summary>
    private static void Tooth(Sculptor s, Vector3 foot, Vector3 tip, Vector3 half, float light)
    {
        var edge = foot - new Vector3(0, 0, 0.3f);
        foreach (var side in (int[])[-1, 1])
        {
            var isLit = half.X * side < 0 || half.X * side == 0 && half.Y * side > 0;
            var tone = (isLit ? White : Hex("A8B4D8")) * light;
            s.NewSurface();
            var (a, b, top) = (s.Corner(foot + half * side, tone * Hex("E8C088")), s.Corner(edge, tone * Hex("E8C088")), s.Corner(tip, tone));
            if (side > 0) s.Triangle(b, a, top); else s.Triangle(a, b, top);
        }
    }

    // ---- what people have built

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
        s.Block(new(-5.8f, 11, 1), new(3.8f, 0.45f, 4), marble * 0.6f);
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
        s.Lathe([(0, 6.2f), (0.5f, 4.8f), (0.95f, 4), (0.7f, 3.4f)], 7, static p => p.Y > 4.5f ? White.WithAlpha(0) : spirit);
        for (var i = 0; i < 7; i++) Bloom(s, new(-11 + i * 3.7f, 0.9f, -5), 0.6f, i % 2 == 0 ? spirit : Hex("FF9CE0").WithAlpha(0));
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
            // Of those behind only shafts in the shade are seen.
            s.Rod(new(-7.25f + i * 2.9f, 1, 3.5f), new(-7.25f + i * 2.9f, 8, 3.5f), 0.7f, marble * 0.7f, 8);
        }
        Course(s, new(-8.5f, 8.1f, -3.1f), new(17, 0.7f, 2.2f), 7, 37);
        foreach (var side in (int[])[-1, 1]) Gable(s, new(side * 7.7f, 8.9f, -2.9f), 0, side);
        // A golden shell stands where the two halves meet.
        for (var i = -3; i <= 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.42f);
            s.Spike(new(0, 12.3f, -3.2f), new(2.1f * sin, 12.6f + 2.1f * cos, -3.3f), new Vector3(cos, -sin, 0), 0.42f, 0.35f, Hex("B87830"), Hex("FFE090"));
        }
        for (var i = 0; i < 5; i++) Bloom(s, new(-8 + i * 3.9f, 0.7f, -4.6f), 0.5f, i % 2 == 0 ? spirit : Hex("FF9CE0").WithAlpha(0));
        s.Shade(static (_, colour) => colour.A == 0 ? colour : colour.WithAlpha(0.2f));
        Corals(s, (new(-5.4f, 10.9f, -2.7f), 2.3f, "D83C88", "FFB8E0"), (new(-2.9f, 11.9f, -2.7f), 1.4f, "E8642C", "FFD080"),
            (new(3.3f, 11.8f, -2.7f), 1.8f, "E8642C", "FFD080"), (new(6.6f, 10.4f, -2.7f), 2.4f, "8C48E0", "E0B8FF"),
            (new(4.3f, 4, -2), 1.5f, "18A0A0", "A0FFE8"));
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

    /// <summary>So far below the road its piers have shelves on which things grow.</summary>
    private static readonly float[] ViaductShelves = [26, 37];

    /// <summary>A bay of a road on high arches, 12 wide; the road lies at 0.</summary>
    public static Sculptor Viaduct()
    {
        var s = new Sculptor();
        var stone = Hex("C8BEB0");
        s.Block(new(0, -0.5f, 0), new(6.05f, 0.5f, 2.6f), stone);
        s.Block(new(0, 0.3f, -2.4f), new(6.05f, 0.3f, 0.2f), stone * 1.1f);
        // Two storeys of arches, each stone cut by itself.
        foreach (var (top, radius, pier) in ((float, float, float)[])[(-1, 4.4f, 9), (-16, 4.2f, 42)])
        {
            for (var i = 0; i < 10; i++)
            {
                var (from, to) = (i * MathF.PI / 10, (i + 1) * MathF.PI / 10);
                Vector3 In(float angle, float z) => new(MathF.Cos(angle) * radius, top - radius - 0.9f + MathF.Sin(angle) * radius, z);
                Vector3 Above(float angle) => In(angle, -2.2f) with { Y = top };
                var tone = Weathered(stone, 0.8f, i + (int)top * 30);
                s.NewSurface();
                s.Quad(s.Corner(Above(from), tone), s.Corner(Above(to), tone), s.Corner(In(to, -2.2f), tone), s.Corner(In(from, -2.2f), tone));
                s.NewSurface();
                s.Quad(s.Corner(In(from, 2.2f), tone * 0.6f), s.Corner(In(to, 2.2f), tone * 0.6f), s.Corner(In(to, -2.2f), tone * 0.6f),
                    s.Corner(In(from, -2.2f), tone * 0.6f));
            }
            foreach (var x in (int[])[-1, 1])
                s.Block(new(x * (6 + radius) / 2, top - (radius + 0.9f + pier) / 2, 0), new((6 - radius) / 2, (radius + 0.9f + pier) / 2, 2.2f), stone * 0.85f);
            // Each bay clothes the pier to its right, below the arch, in stones that the sea has shifted.
            for (var (y, i) = (top - radius - 0.9f, (int)-top); y > top - radius - 0.9f - pier; y -= 2.6f, i++)
            {
                var half = new Vector3(6 - radius + 0.15f + 0.5f * Contour.Noise(i), 1.3f, 2.35f + 0.4f * Contour.Noise(i + 50));
                var tone = Weathered(stone, 0.85f, i);
                s.Hewn(new(6 + 0.3f * (Contour.Noise(i + 90) - 0.5f), y - 1.3f, 0), half, i, _ => tone);
            }
        }
        foreach (var down in ViaductShelves) s.Hewn(new(6, -down - 0.35f, -1.2f), new(2.7f, 0.35f, 2.6f), (int)down, _ => stone);
        s.Block(new(0, -15.6f, 0), new(6.05f, 0.4f, 2.5f), stone);
        // A lamp with a roof, whose glass narrows towards its post.
        s.Place = Matrix4x4.CreateTranslation(-5.9f, 0.5f, -2.4f);
        s.Lathe([(0.09f, 1.95f), (0.09f, 0.7f), (0.2f, 0.5f), (0.3f, 0.1f), (0.34f, 0)], 8, static _ => rust);
        s.Lathe([(0, 3.45f), (0.08f, 3.2f), (0.26f, 2.98f), (0.6f, 2.76f), (0.5f, 2.7f)], 6, static _ => rust);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 3);
            s.Rod(new(cos * 0.22f, 1.95f, sin * 0.22f), new(cos * 0.49f, 2.76f, sin * 0.49f), 0.035f, rust, 3);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>The glass of its lamp, which shines.</summary>
    public static Sculptor LampOfViaduct()
    {
        var s = new Sculptor { Place = Matrix4x4.CreateTranslation(-5.9f, 0.5f, -2.4f) };
        s.Lathe([(0.46f, 2.75f), (0.45f, 2.6f), (0.33f, 2.3f), (0.2f, 1.95f)], 6,
            static p => Lerp(spirit, White, Maths.Between(1.95f, 2.6f, p.Y) * 0.7f).WithAlpha(0));
        return s;
    }

    /// <summary>A submarine that never came home, 34 long. Its lamps burn, and its side is torn open.</summary>
    public static Sculptor LostSubmarine()
    {
        var s = new Sculptor();
        Colour Plate(Vector3 p, float up)
        {
            // Rust creeps up from the keel. From plate to plate it changes little, or the hull would look like a chessboard.
            var tone = up < -0.35f ? Hex("B04838") : up < -0.1f ? Hex("D8D0B8") : Lerp(Hex("4C88A0"), rust, 0.3f * Maths.Clamp01(0.5f - up));
            return tone * (0.92f + 0.12f * Contour.Noise((int)(p.X * 1.4f + 40)));
        }
        Section[] knots = [new(-17, 2.9f, 2.3f, 0.15f), new(-12, 4, 1, 1.5f), new(-5, 4.9f, 0, 2.5f), new(8, 4.9f, 0, 2.5f), new(14, 4.4f, 0.5f, 1.9f),
            new(17, 3, 2, 0.2f)];
        Curve Of(Func<Section, float> value) => Contour.Through(Array.ConvertAll(knots, knot => (knot.X, value(knot))));
        var hull = (top: Of(static knot => knot.Top), low: Of(static knot => knot.Bottom), wide: Of(static knot => knot.HalfWidth));
        s.Patchwork(Sculptor.Sections(15, knots), 14, Plate);
        // Its frames show through the plates, and a line was painted where it once floated.
        for (var i = 0; i < 9; i++)
        {
            var x = -12.6f + i * 3.15f;
            var (top, low, wide) = (hull.top.At(x), hull.low.At(x), hull.wide.At(x));
            var path = new Vector3[11];
            for (var k = 0; k < path.Length; k++)
            {
                var (sin, cos) = MathF.SinCos(0.3f + k * 0.568f);
                path[k] = new Vector3(x, (top + low) / 2 + (top - low) / 2 * 1.02f * cos, -wide * 1.02f * sin);
            }
            s.Tube(path, 3, static _ => 0.09f, static t => Lerp(steel * 0.6f, rust, 1 - MathF.Abs(2 * t - 1)));
        }
        foreach (var side in (int[])[-1, 1])
        {
            foreach (var y in (float[])[5.5f, 5.95f]) s.Rod(new(-11.5f, y, side * 0.95f), new(-1.4f, y, side * 0.95f), 0.045f, steel * 0.8f, 3);
            for (var i = 0; i < 8; i++) s.Rod(new(-11.5f + i * 1.44f, 5, side * 0.95f), new(-11.5f + i * 1.44f, 5.95f, side * 0.95f), 0.05f, steel * 0.8f, 3);
        }
        Corals(s, (new(-9, 5, 0), 1.3f, "D83C88", "FFB8E0"), (new(6.4f, 5, 0), 1.5f, "E8642C", "FFD080"), (new(11.4f, 4.7f, 0), 1.1f, "8C48E0", "E0B8FF"));
        s.Block(new(0, 4.9f, 0), new(12, 0.18f, 1.1f), Hex("8C6848"));
        Tower(s);
        s.Block(new(2, 6.2f, 0), new(0.9f, 0.1f, 2.9f), steel * 0.8f);
        s.Tube([new(2.6f, 8.4f, 0), new(2.6f, 11.4f, 0), new(3, 11.7f, 0), new(3.6f, 11.7f, 0)], 6, static _ => 0.16f, static _ => steel * 0.8f);
        s.Rod(new(1.2f, 8.4f, 0), new(1, 10.4f, 0), 0.1f, rust);
        s.Rod(new(9, 5, 0), new(9, 6.2f, 0), 0.5f, steel * 0.8f, 8);
        s.Rod(new(8, 6.1f, 0), new(12.4f, 6.9f, 0), 0.2f, steel * 0.7f, 6);
        s.Tube([new(-13, 4, 0), new(0.4f, 8.2f, 0)], 3, static _ => 0.05f, static _ => Hex("303844"));
        for (var i = 0; i < 7; i++) Porthole(s, new(-8.6f + i * 1.5f, 3.3f, -2.3f), 0.3f, i % 3 == 1 ? 0 : 0.45f + 0.55f * Contour.Noise(i + 30));
        // The wound: bent plates round a warm light, and the frames behind it.
        s.Ball(new(7.6f, 2.6f, -2.15f), new Vector3(2.3f, 1.5f, 0.45f), 4, 12, static _ => Hex("30141C"));
        s.Ball(new(7.6f, 2.5f, -2.4f), new Vector3(1.7f, 1, 0.3f), 4, 10,
            static p => Lerp(ember * 0.85f, Hex("38140C"), Maths.Between(-0.9f, 0.6f, p.Y)).WithAlpha(0));
        s.Block(new(7.6f, 2.75f, -2.62f), new(1.65f, 0.07f, 0.12f), Hex("5C3424"));
        for (var i = 0; i < 4; i++) s.Rod(new(6.2f + i * 0.95f, 1.2f, -2.5f), new(6.3f + i * 0.95f, 3.9f, -2.55f), 0.1f, Hex("30141C"), 4);
        for (var i = 0; i < 13; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 13);
            var foot = new Vector3(7.6f + cos * 2.2f, 2.6f + sin * 1.45f, -2.3f);
            s.Spike(foot, foot + new Vector3(cos, sin, -0.9f) * (0.5f + 0.7f * Contour.Noise(i)), new Vector3(-sin, cos, 0), 0.5f, 0.08f, rust, steel);
        }
        for (var i = 0; i < 4; i++)
        {
            s.Place = Matrix4x4.CreateRotationX(i * MathF.PI / 2 + 0.5f) * Matrix4x4.CreateTranslation(-17.2f, 2.6f, 0);
            s.Ball(new(0, 1.3f, 0), new Vector3(0.14f, 1.2f, 0.5f), 5, 6, static _ => Hex("D8A848"));
            s.Place = Matrix4x4.CreateRotationX(i * MathF.PI / 2) * Matrix4x4.CreateTranslation(-14.6f, 2.6f, 0);
            s.Fin(new(2, 3, 0.8f, 0.6f, 0.18f), 3, static _ => steel * 0.8f);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>Of plates in three rows, from whose seams rust runs.</summary>
    private static void Tower(Sculptor s)
    {
        float[] along = [-1.1f, -0.5f, 0.6f, 1.8f, 3, 4.2f, 4.9f], up = [4.6f, 5.8f, 7, 8, 8.4f];
        Vector3 At(int row, int column, int side)
        {
            var x = along[column];
            return new Vector3(x + 0.1f * (up[row] - 4.6f), up[row], side * (1.05f - 0.95f * MathF.Pow(MathF.Abs(x - 1.9f) / 3, 5)));
        }
        foreach (var side in (int[])[-1, 1])
        {
            s.NewSurface();
            for (var r = 0; r + 1 < up.Length; r++)
                for (var c = 0; c + 1 < along.Length; c++)
                {
                    var paint = (r == 3 ? steel * 0.62f : steel * (0.78f + 0.2f * Contour.Noise(r * 7 + c / 2 * 3))).WithAlpha(0.4f);
                    int Corner(int row, int column) => s.Corner(At(row, column, side),
                        Lerp(paint, rust * 0.7f, (row == r ? 0.55f : 0.1f) * Contour.Noise(column * 3 + row)).WithAlpha(0.4f));
                    var (a, b, over, under) = (Corner(r, c), Corner(r, c + 1), Corner(r + 1, c + 1), Corner(r + 1, c));
                    if (side < 0) s.Quad(a, b, over, under);
                    else s.Quad(b, a, under, over);
                }
        }
        s.NewSurface();
        for (var c = 0; c + 1 < along.Length; c++)
        {
            int Top(int column, int side) => s.Corner(At(up.Length - 1, column, side), steel * 0.9f);
            s.Quad(Top(c, -1), Top(c + 1, -1), Top(c + 1, 1), Top(c, 1));
        }
        // A rail runs round the bridge, and steps lead up to it.
        s.Tube([new(-0.4f, 8.9f, -0.8f), new(4.8f, 8.9f, -0.8f)], 3, static _ => 0.05f, static _ => steel * 0.7f);
        for (var i = 0; i < 5; i++) s.Rod(new(-0.3f + i * 1.25f, 8.3f, -0.8f), new(-0.3f + i * 1.25f, 8.9f, -0.8f), 0.04f, steel * 0.7f, 3);
        for (var i = 0; i < 6; i++) s.Pane(new(4.1f, 5.1f + i * 0.55f, -1.08f), 0.26f, 0.06f, Hex("303C48"));
        for (var side = -1; side <= 1; side += 2)
            for (var i = 0; i < 3; i++) Porthole(s, new(0.5f + i * 1.15f, 7.35f, side * 1.06f), 0.27f, i == 1 ? 0.5f : 0.9f);
    }

    /// <summary>Thick glass in a ring of brass. Its lamp may burn low, or not at all.</summary>
    private static void Porthole(Sculptor s, Vector3 at, float radius, float light)
    {
        var towards = at.Z < 0 ? -Vector3.UnitZ : Vector3.UnitZ;
        s.Cap(at - towards * radius * 1.9f, radius * 2.75f, towards, 30, 8, Hex("8C7448"), Hex("4C4438"));
        if (light > 0) s.Cap(at - towards * radius * 1.2f, radius * 2.1f, towards, 28, 8, ember * light, (Hex("5C2C14") * light).WithAlpha(0));
        else s.Cap(at - towards * radius * 1.2f, radius * 2.1f, towards, 28, 8, Hex("2C4458"), Hex("101C2C"));
    }

    /// <summary>A house on the sea floor that its people left in a hurry, 24 wide: domes on legs, with the lights still on.</summary>
    public static Sculptor SeaHouse()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour wall = Hex("F0ECE0"), orange = Hex("F08038"), glass = Hex("8CF4FF").WithAlpha(0), dark = Hex("405468");
        foreach (var (x, size, z) in ((float, float, float)[])[(-7.5f, 3.1f, 0), (0.5f, 4.6f, 1), (8.6f, 2.7f, -0.6f)])
        {
            s.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(x, 3.2f, z);
            // Shells of steel: every second one is darker, and each a little at its foot, where weed begins.
            (float Wide, float Up)[] dome = [(0, 1), (0.26f, 0.97f), (0.27f, 0.965f), (0.5f, 0.87f), (0.71f, 0.71f), (0.72f, 0.7f), (0.87f, 0.5f),
                (0.97f, 0.25f), (1, 0)];
            s.NewSurface();
            for (var gore = 0; gore < 16; gore++)
            {
                s.Sheet(dome.Length, 2, (r, c) =>
                {
                    var (sin, cos) = MathF.SinCos((gore + c) % 16 * MathF.PI / 8);
                    var tone = r < 2 ? orange : Lerp(Hex("5C9C80"), wall, 0.55f + 0.7f * dome[r].Up) * (gore / 2 % 2 == 0 ? 1 : 0.84f);
                    return (new Vector3(dome[r].Wide * cos, dome[r].Up, -dome[r].Wide * sin), tone);
                });
            }
            s.Lathe([(1, 0), (1.07f, -0.03f), (1.07f, -0.16f), (0.8f, -0.32f), (0, -0.36f)], 16, p => p.Y > -0.2f ? orange : dark);
            for (var i = 0; i < 5; i++)
            {
                // Windows look out of the wall all along the side that one sees.
                var turn = (i - 2) * 0.62f;
                var towards = new Vector3(MathF.Sin(turn) * 0.92f, 0.42f, -MathF.Cos(turn) * 0.92f);
                s.Cap(towards * 0.86f, 0.2f, towards, 75, 10, dark, dark);
                s.Cap(towards * 0.91f, 0.16f, towards, 70, 10, i == 3 ? lamp : glass, i == 3 ? fire : glass * 0.8f);
            }
            for (var i = 0; i < 4; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 + 0.78f);
                s.Rod(new(cos * 0.7f, -0.2f, sin * 0.7f), new(cos * 1.05f, -3.4f / size, sin * 1.05f), 0.06f, dark, 6);
            }
        }
        s.Place = Matrix4x4.Identity;
        foreach (var (from, to) in ((float, float)[])[(-4.8f, -3.6f), (4.8f, 6.3f)])
        {
            s.Tube([new(from, 4, 0), new(to, 4, 0)], 10, static _ => 1, _ => wall * 0.9f);
            s.Tube([new((from + to) / 2 - 0.2f, 4, 0), new((from + to) / 2 + 0.2f, 4, 0)], 10, static _ => 1.12f, _ => orange);
        }
        s.Rod(new(0.5f, 7.6f, 1), new(0.5f, 11.5f, 1), 0.12f, dark);
        s.Ball(new(0.5f, 11.7f, 1), 0.4f, 5, Hex("FF5A48").WithAlpha(0));
        s.Lathe([(1.2f, 10.2f), (0.5f, 9.7f), (0, 9.6f)], 10, _ => wall);
        s.Rod(new(-7.5f, 6, 0), new(-7.5f, 8, 0), 0.1f, dark);
        s.Ball(new(-7.5f, 8.1f, 0), 0.3f, 4, lamp);
        for (var i = 0; i < 5; i++)
            s.Rod(new(-1.2f, 2.6f - i * 0.6f, -3.8f - i * 0.3f), new(1.2f, 2.6f - i * 0.6f, -3.8f - i * 0.3f), 0.09f, orange, 4);
        foreach (var x in (float[])[-1.2f, 1.2f]) s.Rod(new(x, 3, -3.6f), new(x, -0.2f, -5.2f), 0.1f, dark, 4);
        Corals(s, (new(-4.2f, 4.9f, -0.5f), 1.3f, "E8642C", "FFD080"), (new(5.6f, 4.9f, -0.6f), 1.3f, "D83C88", "FFB8E0"),
            (new(3.9f, 2.9f, -3.2f), 1.2f, "8C48E0", "E0B8FF"));
        return s;
    }

    /// <summary>A lighthouse that went down with its rock, 19 high, and shines on.</summary>
    public static Sculptor DrownedLight()
    {
        var s = new Sculptor { IsFarBehind = true };
        static float Wide(float y) => 2.6f - 0.085f * y;
        // Courses of stone under old paint, which has come off here and there. Weed creeps up from below.
        s.NewSurface();
        for (var i = 0; i < 18; i++)
            for (var c = 0; c < 16; c++)
            {
                var chance = Contour.Noise(i * 37 + c * 5);
                var paint = chance < 0.1f ? Hex("A8907C") : i / 3 % 2 == 0 ? Hex("F0503C") : Hex("FFF8EC");
                paint = Lerp(paint, moss, Maths.Clamp01(0.75f - i * 0.07f) * Contour.Noise(i / 2 * 11 + c / 2)) * (0.92f + 0.1f * chance);
                int At(int row, int column)
                {
                    var (y, (sin, cos)) = ((i + row) * 13.8f / 18, MathF.SinCos((c + column) % 16 * MathF.PI / 8));
                    return s.Corner(new(Wide(y) * cos, y, -Wide(y) * sin), paint * (row == 0 ? 0.78f : 1));
                }
                s.Quad(At(1, 0), At(1, 1), At(0, 1), At(0, 0));
            }
        for (var i = 0; i < 3; i++)
        {
            var at = new Vector3(0.2f, 3.5f + 4.6f * i, -Wide(3.5f + 4.6f * i));
            s.Block(at, new(0.46f, 0.64f, 0.1f), Hex("C8B8A0"));
            s.Box(at, new(0.3f, 0.47f, 0.14f), static p => Lerp(ember, lamp, Maths.Between(-0.4f, 0.5f, MathF.Sin(p.Y * 3))).WithAlpha(0));
        }
        Corals(s, (new(-2.7f, 0, -1.4f), 2, "D83C88", "FFB8E0"), (new(1.2f, 0.1f, -2.8f), 1.5f, "E8642C", "FFD080"),
            (new(-1.2f, 14.2f, -1.5f), 0.9f, "18A0A0", "A0FFE8"));
        s.Lathe([(0, 14.2f), (2.1f, 14.2f), (2.1f, 13.8f), (1.4f, 13.4f)], 14, static _ => Hex("405468"));
        // A lens of many rings: white in its heart, amber towards its sides.
        var lens = new (float, float)[9];
        for (var i = 0; i < lens.Length; i++) lens[i] = (0.55f + 0.42f * MathF.Sin(i * MathF.PI / 8) + 0.06f * (i % 2), 16.75f - i * 0.3f);
        s.Lathe(lens, 14, static p =>
        {
            var heart = Maths.Between(1.05f, 0.1f, MathF.Abs(p.X)) * Maths.Between(1.5f, 0.1f, MathF.Abs(p.Y - 15.5f));
            return (Lerp(Hex("B85C20"), Hex("FFF0B8"), 1.3f * heart) * ((int)((16.8f - p.Y) / 0.3f) % 2 == 0 ? 1 : 0.8f)).WithAlpha(0);
        });
        foreach (var y in (float[])[14.9f, 16.1f]) s.Lathe([(1.17f, y + 0.06f), (1.17f, y - 0.06f)], 12, static _ => Hex("405468"));
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            s.Rod(new(cos * 1.15f, 14.2f, sin * 1.15f), new(cos * 1.15f, 16.9f, sin * 1.15f), 0.08f, Hex("405468"), 4);
            s.Rod(new(cos * 2, 14.2f, sin * 2), new(cos * 2, 15.1f, sin * 2), 0.06f, White, 4);
        }
        s.Lathe([(0, 19), (0.12f, 18.4f), (0.9f, 17.5f), (1.5f, 16.8f), (0, 16.8f)], 12, static _ => Hex("E8503C"));
        s.Lathe([(2.7f, 0.5f), (3.4f, 0), (3.7f, -1)], 9, static _ => Hex("A89C94"));
        s.Block(new(3.4f, 1.3f, 0), new(1.7f, 1.3f, 1.5f), Hex("F0E4CC"));
        s.Spike(new(3.4f, 2.5f, 0), new(3.4f, 4.4f, 0), Vector3.UnitX, 2.5f, 2.3f, Hex("C84A38"), Hex("E8503C"));
        s.Pane(new(3.6f, 1.3f, -1.53f), 0.4f, 0.45f, ember);
        return s;
    }

    // ---- what lives and burns

    /// <summary>One that hot water has built, each time it broke out a little higher.</summary>
    /// <param name="s">What it is added to.</param>
    /// <param name="foot">Its middle on the ground.</param>
    /// <param name="high">How high it is.</param>
    /// <param name="wide">How wide, near its foot.</param>
    /// <param name="brims">The way from one brim to the next.</param>
    /// <param name="around">Its sides.</param>
    /// <param name="roots">How it widens at the ground and goes on in it.</param>
    internal static void Chimney(Sculptor s, Vector3 foot, float high, float wide, float brims, int around, ReadOnlySpan<(float, float)> roots)
    {
        Colour stone = Hex("4C3848").WithAlpha(0.2f), crust = Hex("A8684C").WithAlpha(0.2f), brimstone = Hex("F0B040").WithAlpha(0.2f);
        // Each eruption has left a brim.
        var (rims, part) = ((int)(high / brims), brims / 1.9f);
        var outline = new List<(float, float)> { (0.05f, high - 0.6f), (wide * 0.3f, high - 0.3f), (wide * 0.42f, high) };
        for (var i = rims; i > 0; i--)
        {
            var (y, grown) = (high * i / (rims + 0.4f), wide * (0.45f + 0.55f * (1 - i / (float)rims)));
            outline.AddRange([(grown * 1.02f, y), (grown * (1.05f + 0.25f * Contour.Noise(i)), y - 0.5f * part), (grown * 0.86f, y - 1.1f * part)]);
        }
        var ground = outline.Count;
        outline.AddRange(roots);
        s.NewSurface();
        s.Sheet(outline.Count, around + 1, (row, column) =>
        {
            var (side, (radius, y)) = (column % around, outline[row]);
            var chance = row * 37 + side + (int)(high * 90);
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / around);
            radius *= 0.8f + 0.4f * Contour.Noise(chance);
            // The mouth glows, and so do cracks that run down from it.
            var isHot = row < 2 || row > 3 && Contour.Noise(side * 7 + (int)high) > 0.6f && Contour.Noise(chance + 900) > 0.5f;
            // What the water brings up lies round its foot, or that would be lost on dark ground.
            var dry = Lerp(stone, crust, Contour.Noise(chance + 70) * 0.8f);
            return (foot + new Vector3(cos * radius, y + 0.3f * Contour.Noise(chance + 400), -sin * radius),
                isHot ? Formations.Melt(row < 2 ? 0.9f : 0.3f + 0.4f * Contour.Noise(chance))
                    : row < ground ? dry : Lerp(dry, brimstone, 0.1f + 0.6f * Contour.Noise(chance + 30)));
        });
    }

    /// <summary>Black chimneys of the hot ground, 17 high, with worms that live on their warmth.</summary>
    public static Sculptor Chimneys()
    {
        var s = new Sculptor();
        foreach (var (x, z, high, wide) in ((float, float, float, float)[])
            [(0, 0.5f, 16, 2), (-3.4f, -0.2f, 10.5f, 1.6f), (3.2f, 0, 12.4f, 1.5f), (5.9f, -0.6f, 6.2f, 1.3f), (-6, 0, 5.4f, 1.2f)])
            Chimney(s, new(x, 0, z), high, wide, 1.9f, 9, [(wide * 1.7f, -0.4f)]);
        // The worms sit together in tufts, and bow away from each other.
        for (var i = 0; i < 17; i++)
        {
            var (tuft, aside) = (i % 5, 0.5f * (i / 5) - 0.7f + 0.3f * Contour.Noise(i + 20));
            var foot = new Vector3(-8.2f + 4.1f * tuft + 1.2f * Contour.Noise(tuft + 7) + 0.45f * aside, -1.3f,
                -2.9f - Contour.Noise(tuft) - 0.4f * Contour.Noise(i));
            var tip = foot + new Vector3(1.3f * aside, 2.6f + 1.9f * Contour.Noise(i + 90) - 0.8f * MathF.Abs(aside), 0);
            s.Place = Matrix4x4.Identity;
            s.Tube([foot, Vector3.Lerp(foot, tip, 0.6f) - new Vector3(0.35f * aside, 0, 0), tip], 4, static t => 0.2f - 0.07f * t,
                static t => Lerp(Hex("583A68"), Hex("F4E4E0"), 1.6f * t - 0.5f));
            s.Ball(tip, new Vector3(0.27f, 0.5f, 0.27f), 3, 5, static _ => Hex("FF4A50").WithAlpha(0.3f));
        }
        return s;
    }

    /// <summary>A giant octopus, 22 wide, that sleeps with its arms round its rock. They stir in the water.</summary>
    public static Sculptor Octopus()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour skin = Hex("D85C6C"), pale = Hex("FFC0A8"), dark = Hex("8C2C58");
        s.Place = Matrix4x4.CreateRotationZ(0.35f) * Matrix4x4.CreateTranslation(0, 5.2f, 0);
        s.Ball(new(0, 4, 0.5f), new Vector3(3.3f, 4.6f, 3.1f), 10, 12,
            p => Lerp(dark, Lerp(skin, Hex("FF8C70"), Maths.Clamp01(-p.Z)), 0.55f + 0.5f * p.Y));
        // Rings that pale towards their rims, smaller ones between them.
        for (var i = 0; i < 15; i++)
        {
            var (up, turn) = (0.95f - 1.35f * i / 14, (i * 0.382f % 1 - 0.5f) * 2.7f);
            var flat = MathF.Sqrt(1 - up * up);
            var way = new Vector3(flat * MathF.Sin(turn), up, -flat * MathF.Cos(turn));
            var (size, at) = (i % 3 == 0 ? 0.62f : 0.36f, new Vector3(0, 4, 0.5f) + way * new Vector3(3.3f, 4.6f, 3.1f));
            var outward = way / new Vector3(3.3f, 4.6f, 3.1f);
            s.Cap(at - outward.Unit() * size * 1.9f, size * 2, outward, 30, 9, pale, dark, rings: 2);
        }
        s.Ball(new(0, -0.6f, 0), new Vector3(2.7f, 2.3f, 2.4f), 8, 14, _ => skin);
        foreach (var x in (int[])[-1, 1])
        {
            s.Ball(new(x * 1.45f, 0.2f, -1.75f), 1, 8, pale);
            s.Cap(new(x * 1.5f, 0.15f, -1.95f), 0.95f, new(x * 0.25f, -0.1f, -1), 52, 14, Hex("FFE070").WithAlpha(0), fire);
            s.Block(new(x * 1.55f, 0.12f, -2.93f), new(0.42f, 0.11f, 0.05f), Hex("281028"));
            s.Tube([new(x * 0.6f, 0.9f, -2.4f), new(x * 1.5f, 1.15f, -2.65f), new(x * 2.3f, 0.7f, -2)], 6,
                static t => 0.1f + 0.28f * MathF.Sin(t * MathF.PI), _ => dark);
        }
        s.Place = Matrix4x4.Identity;
        for (var i = 0; i < 8; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            var (reach, rise, front) = (5 + i * 0.95f, i % 4 < 2 ? 4.5f + i * 0.6f : 0.6f, i < 5 ? -1.6f - i * 0.35f : 1);
            const int steps = 16;
            var path = new Vector3[steps + 1];
            var at = new Vector3(side * 0.8f, 4.4f, front * 0.4f);
            for (var k = 0; k <= steps; k++)
            {
                // Down from the head, out over the rock, up again, and rolled in at the end.
                var t = k / (float)steps;
                path[k] = at;
                var turn = t < 0.22f ? -1.2f + t * 3
                    : t < 0.6f ? -0.54f + (t - 0.22f) * (1.6f + rise * 0.35f)
                    : 0.07f + rise * 0.133f + MathF.Pow(t - 0.6f, 1.35f) * 21;
                var (sin, cos) = MathF.SinCos(turn);
                at += new Vector3(side * cos, sin, front * 0.12f * (0.6f - t)) * (reach / steps * (t < 0.6f ? 2.1f : 1.75f - t));
                at.Y = MathF.Max(at.Y, 0.5f);
            }
            s.Tube(path, 5, static t => t < 1 ? 1.1f * MathF.Pow(1 - t, 0.8f) + 0.09f : 0, t => Lerp(skin, dark, t * 0.6f));
            for (var k = 4; k < steps && i < 5; k += 2)
                s.Ball(path[k] + new Vector3(0, -0.2f, -0.9f * MathF.Pow(1 - k / (float)steps, 0.8f)), 0.34f * (1.1f - k / (float)steps), 3, pale);
        }
        // Light falls from above on its front and the crown of its head; between its arms it is nearly dark.
        s.Shade(static (p, c) =>
        {
            var light = p.Y < 5 ? 0.1f + 0.16f * p.Y - 0.16f * p.Z - 0.05f * MathF.Abs(p.X) : 0.45f + 0.13f * (p.Y - 8) + 0.1f * (p.X + 2);
            return Lerp(new Colour(c.R * 0.42f, c.G * 0.3f, c.B * 0.62f, c.A), c, Maths.SmoothStep(0, 1, Maths.Clamp01(light)));
        });
        return s.Sway(static p => 0.35f * MathF.Max(0, MathF.Abs(p.X) - 4));
    }

    /// <summary>Weed as high as a house, 21, with golden floats.</summary>
    public static Sculptor KelpTree()
    {
        var s = new Sculptor();
        for (var stem = 0; stem < 3; stem++)
        {
            var path = new Vector3[8];
            for (var i = 0; i < path.Length; i++)
            {
                path[i] = new Vector3(MathF.Sin(i * 0.9f + stem * 2.1f) * 0.6f + (stem - 1) * (0.5f + i * 0.16f), i * (3 - stem * 0.35f) - 0.3f,
                    MathF.Cos(i * 0.8f + stem) * 0.5f);
            }
            s.Place = Matrix4x4.Identity;
            s.Tube(path, 3, static t => 0.14f - 0.06f * t, static t => Lerp(Hex("1C5C3C"), Hex("8CB040"), t));
            for (var i = 0; i < 18; i++)
            {
                var along = i * 0.385f;
                var at = Vector3.Lerp(path[(int)along], path[Math.Min((int)along + 1, 7)], along % 1);
                var grown = 1 + 0.5f * Contour.Noise(i + stem * 30);
                s.Place = Matrix4x4.CreateScale(grown) * Matrix4x4.CreateRotationZ(0.9f * Contour.Noise(i * 3 + stem) - 0.3f)
                    * Matrix4x4.CreateRotationY(i * 2.4f + stem) * Matrix4x4.CreateTranslation(at);
                // Little floats carry them, close to the stem.
                if (i % 3 == 0) s.Spike(new(0, 0, 0), new(0.5f, 0.12f, 0), Vector3.UnitY, 0.13f, 0.13f, Hex("F0D050"), Hex("F0D050"));
                var (tip, length) = (Lerp(Hex("4CA050"), Hex("D0E060"), along / 7), 2.4f + 0.9f * Contour.Noise(i * 5 + stem));
                s.Ribbon([(Vector3.Zero, 0.05f), (new(0.2f * length, 0.2f, 0.1f), 0.17f), (new(0.5f * length, 0.24f, 0.25f), 0.2f),
                    (new(0.78f * length, -0.05f, 0.1f), 0.13f), (new(length, -0.55f, -0.1f), 0)], new Vector3(0.1f, 0.8f, 0.6f),
                    t => Lerp(Hex("2C7C48"), tip, 1.4f * t));
            }
        }
        return s.Sway(static p => 0.09f * MathF.Max(0, p.Y));
    }

    /// <summary>A clam, 14 wide, that opens for its pearl.</summary>
    public static Sculptor Pearl()
    {
        var s = new Sculptor();
        for (var half = 0; half < 2; half++)
        {
            // The lid leans back; both have the same folds.
            s.Place = half == 0 ? Matrix4x4.CreateTranslation(0, 1.6f, 0)
                : Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(0, 0, -3.4f) * Matrix4x4.CreateRotationX(1.15f)
                    * Matrix4x4.CreateTranslation(0, 1.8f, 3.4f);
            const int folds = 27;
            (Vector3, Colour) Fold(int r, int c, float lift)
            {
                var (sin, cos) = MathF.SinCos((c / (folds - 1f) - 0.5f) * 3.3f);
                var (far, wave) = (r / 5f, c % 4 < 2 ? 1 : 0);
                var depth = -2.6f * (1 - far * far) + wave * 0.75f * far * far + lift;
                // Dark furrows: without them a shell seen from near would be a disc of glass.
                return (new Vector3(sin * 7 * far, depth, 3.4f - cos * 6.4f * far),
                    (lift > 0 ? Lerp(Hex("FFD8E8"), Hex("B078E0"), far) : Lerp(Hex("8070B8"), Hex("FFE8D8"), far)) * (wave > 0 ? 1.05f : 1 - 0.4f * far));
            }
            s.NewSurface();
            s.Sheet(6, folds, (r, c) => Fold(r, folds - 1 - c, 0.12f));
            s.NewSurface();
            s.Sheet(6, folds, (r, c) => Fold(r, c, -0.12f));
        }
        s.Place = Matrix4x4.Identity;
        s.Ball(new(0, 1.3f, 0.2f), new Vector3(4.6f, 0.9f, 2.6f), 5, 12, static _ => Hex("FF88A8"));
        s.Ball(new(0, 3.1f, -0.2f), new Vector3(1.9f), 11, 15, static p => Lerp(Hex("FFB8F0"), White, 0.55f + 0.45f * p.Y).WithAlpha(0.15f));
        return s;
    }

    // ---- land that floats

    /// <summary>A small island, 16 wide, whose root hangs down into the water like a tooth; the surface of the sea is at 0.</summary>
    public static Sculptor Islet()
    {
        var s = new Sculptor();
        const int around = 15;
        (float Radius, float Height)[] outline = [(0, 3.3f), (2.4f, 2.9f), (4.9f, 1.7f), (6.9f, 0.5f), (7.8f, -0.7f), (7.4f, -2.2f), (5.5f, -3.4f), (0, -4)];
        s.NewSurface();
        s.Sheet(outline.Length, around + 1, (r, c) =>
        {
            var chance = r * 31 + c % around;
            var (sin, cos) = MathF.SinCos(c % around * MathF.Tau / around);
            var radius = outline[r].Radius * (0.8f + 0.4f * Contour.Noise(chance));
            return (new Vector3(cos * radius, outline[r].Height + (r is > 4 and < 7 ? 1.4f * (Contour.Noise(chance + 500) - 0.5f) : 0), -sin * radius * 0.75f),
                r < 2 ? Hex("B4E070") : r < 4 ? Hex("FFE0A0") : Hex("D0C0B8") * (1.12f - 0.05f * r));
        });
        // What hangs below has broken off in splinters, long ones and short ones, with roots between them. They are raised head downwards.
        s.Place = Matrix4x4.CreateScale(1, -1, 1);
        for (var i = 0; i < 9; i++)
        {
            var (turn, chance) = (i * 0.382f * MathF.Tau, Contour.Noise(i * 7 + 3));
            var (away, wide) = (i == 0 ? 0 : 2 + 0.42f * i, 2.9f - 0.16f * i);
            var foot = new Vector3(MathF.Cos(turn) * away * 1.1f, 1.2f, MathF.Sin(turn) * away * 0.7f);
            var tip = foot * new Vector3(0.75f, 0, 0.75f) + new Vector3(0, 13 - 1.1f * i + 4 * (chance - 0.5f), 0);
            Cliffs.Raise(s, new(tip, foot, 0.09f * wide, wide, 6, 3, i + 300),
                static (down, chance) => Hex("D0C0B8") * ((0.7f + 0.4f * chance) * (0.62f + 0.38f * MathF.Max(0, down))));
            var (sin, cos) = MathF.SinCos(turn + 1.2f);
            var from = new Vector3(cos * (away + 1.6f), 2.4f, 0.7f * sin * (away + 1.6f));
            s.Tube([from, from + new Vector3(0.5f * cos, 2 + chance, 0), from + new Vector3(0.9f * sin, 4 + 4 * chance, 0)], 3,
                static t => 0.16f * (1 - t), static t => Lerp(Hex("B08860"), Hex("88B048"), t));
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }
}
