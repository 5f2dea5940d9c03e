using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.bones;

/// <summary>What is left of the great and the small. They stand on 0.</summary>
public static class Skeletons
{
    private static readonly Colour bone = Hex("F4ECD4"), oldBone = Hex("B0A48C"), ivory = Hex("FFE4B0");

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
        s.Corals((new(12.4f, 7.4f, -0.8f), 2, "D83C88", "FFB8E0"), (new(-3, 8.6f, -0.3f), 1.6f, "E8642C", "FFD080"),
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
        // The hollow lies a little before the bone, which is narrower towards the nose, and its ring hides where it ends.
        Vector3 Socket(int turn, float share)
        {
            var (sin, cos) = MathF.SinCos(turn % 12 * MathF.Tau / 12);
            return new Vector3(2.6f, 0.45f, -2) + share * new Vector3(1.06f * cos, 0.9f * sin, 0.2f * cos);
        }
        s.NewSurface();
        s.Sheet(2, 13, (r, c) => (Socket(12 - c, r), hollow));
        var rim = new Vector3[13];
        for (var i = 0; i < rim.Length; i++) rim[i] = Socket(i, 1);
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

    /// <summary>The skeleton of a whale, 16 long.</summary>
    public static Sculptor WhaleBones()
    {
        var s = new Sculptor { IsFarBehind = true, Region = WithoutGrain };
        Colour bone = Hex("FFF0D4"), old = Hex("C8B0D0"), hollow = Hex("2C2450");
        var back = Contour.Through((-9, 0.3f), (-5.5f, 1.9f), (-1, 3.1f), (3, 2.8f), (5.4f, 1.7f));
        Vector3 Spine(float x) => new(x, back.At(x), 0);
        // Spools with dark gaps between them. The middle ones bear a pair of ribs each.
        const int bones = 11;
        var spools = new Vector3[3 * bones + 1];
        for (var i = 0; i < spools.Length; i++) spools[i] = Spine(-9 + 14.4f * (i / 3 + (i % 3) switch { 0 => 0.05f, 1 => 0.25f, _ => 0.8f }) / bones);
        s.Tube(spools, 6, t => (int)MathF.Round(t * 3 * bones) % 3 == 0 ? 0.12f : 0.2f + 0.16f * Contour.Bump(t, 0.7f, 0.9f),
            t => (int)MathF.Round(t * 3 * bones) % 3 == 0 ? old * 0.6f : bone);
        for (var i = 4; i < bones; i++)
            foreach (var z in (int[])[-1, 1])
            {
                var (root, reach) = (spools[3 * i + 1], 1 + 1.1f * Contour.Bump(i, 7, 6));
                var path = new Vector3[6];
                for (var k = 0; k < path.Length; k++)
                {
                    var t = k / 5f;
                    path[k] = new Vector3(root.X + 0.5f * MathF.Sin(t * 2.6f), root.Y * (1 - 0.95f * t) + 0.5f * MathF.Sin(t * MathF.PI),
                        z * reach * MathF.Sin(MathF.Pow(t, 0.7f) * 2.5f));
                }
                s.Tube(path, 4, static t => t < 1 ? 0.19f - 0.06f * t : 0, t => Lerp(bone, old, 0.7f * t));
            }
        // A long skull with hollow eyes over two bowed jaws, which lie on the ground.
        s.Place = Matrix4x4.CreateTranslation(0, -0.72f, 0);
        s.Loft([new(5, 2.3f, 1.9f, 0.2f), new(5.3f, 3, 1.4f, 0.8f), new(6.2f, 3.25f, 1.4f, 1.05f), new(7.2f, 2.75f, 1.5f, 0.75f), new(8.6f, 2, 1.25f, 0.5f),
            new(10.3f, 1.1f, 0.8f, 0.1f)], 9, (_, up) => Lerp(old, bone, 0.7f + 0.4f * up));
        foreach (var z in (int[])[-1, 1])
        {
            s.Ball(new(6.5f, 2.35f, 0.93f * z), new Vector3(0.42f, 0.36f, 0.16f), 4, 9, _ => hollow);
            // It hangs from the cheek, and its tip is almost shut.
            s.Tube([new(5.7f, 2.5f, z * 0.75f), new(6.3f, 1.45f, z * 1.05f), new(8, 0.85f, z * 0.9f), new(10.1f, 0.72f, z * 0.12f)], 5,
                static t => 0.34f - 0.2f * t, _ => bone);
        }
        s.Place = Matrix4x4.Identity;
        s.Shade(static (_, way, colour) =>
            (colour * Lerp(Hex("98A8E8"), White, Maths.Clamp01(0.75f + 0.5f * way.Y - 0.3f * way.X))).WithAlpha(OfItself));
        return s;
    }

    public static Sculptor FishBones()
    {
        var bone = Hex("EFE6CC");
        var s = new Sculptor();
        s.Rod(new(-1.2f, 0.35f, 0), new(0.8f, 0.5f, 0), 0.05f, bone, 4);
        for (var i = 0; i < 5; i++) s.Arc(new(i * 0.3f - 0.5f, 0.42f, 0), new(0.15f, 0.22f + i * 0.06f), 100, 260, 0.03f, bone, 3);
        s.Ball(new(1.05f, 0.5f, 0), new Vector3(0.42f, 0.36f, 0.16f), 8, 12, _ => bone);
        s.Ball(new(1.15f, 0.6f, -0.12f), 0.09f, 6, Hex("282030"));
        s.Leaf(bone, bone, new(-1.1f, 0.35f, 0), new(-1.6f, 0.8f, 0), new(-1.45f, 0.35f, 0), new(-1.6f, -0.05f, 0));
        return s;
    }
}
