using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.plants;

/// <summary>What grows in the strange sea, about 20 high: each has an outline of its own, drawn by rings and lamps that shine of themselves.</summary>
public static class AlienPlants
{
    private static readonly Colour root = Hex("3C2478"), skin = Hex("7048C8"), bloom = Hex("D070E8");

    /// <summary>Light and dark rings, as the stem grew.</summary>
    private static Colour Bark(float up) =>
        (up < 0.5f ? Lerp(root, skin, up * 2) : Lerp(skin, bloom, up * 2 - 1)) * (0.55f + 0.85f * Contour.Noise((int)(up * 36.01f)));

    /// <summary>A path from the ground up; its bends are asked with the way gone, 0 to 1.</summary>
    private static Vector3[] Path(int steps, Func<float, Vector3> at)
    {
        var path = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++) path[i] = at(i / (float)steps);
        return path;
    }

    /// <summary>Of how many blocks a ring is built, and where the corners of each lie, in degrees from its clasp.</summary>
    private const int Blocks = 7;
    private static readonly float[] blockCorners = [-2.6f, -1.8f, 1.8f, 2.6f, 10, 25.7f, 41.4f];

    /// <summary>How thick the ring is at each of them: a block is narrow beside its clasp.</summary>
    private static readonly float[] girths = [0.92f, 1.16f, 1.16f, 0.92f, 1.08f, 1.14f, 1.08f];

    private static int RingCorners => Blocks * blockCorners.Length;

    private static float AngleOf(int corner) =>
        (corner / blockCorners.Length * 360f / Blocks + blockCorners[corner % blockCorners.Length]) * Maths.ToRadians;

    private static Vector3 Round(float angle) => new(MathF.Cos(angle), MathF.Sin(angle), 0);

    /// <summary>Hoops round a bent stem, each smaller than the one below it: vines that spokes hold, with round lamps on them.</summary>
    public static Sculptor HoopTree()
    {
        const int lamps = 6;
        var s = new Sculptor();
        // It winds only above its roots.
        static Vector3 Stem(float up) => new(1.8f * MathF.Sin(up * 3.4f) * Maths.SmoothStep(0, 1, Maths.Between(0.1f, 0.5f, up)), 21 * up - 1, 0);
        // On a slope one would see where it ends.
        s.Tube([Stem(0) - new Vector3(0, 3, 0), .. Path(9, Stem)], 6, static up => up < 1 ? 1.3f * (1 - up) * (1 - up) + 0.22f : 0, Bark);
        for (var i = 0; i < 4; i++)
        {
            var (wide, light) = (4.7f - 0.9f * i, Lerp(Hex("30B8C8"), Hex("A8F8C8"), i / 3f));
            s.Place = Matrix4x4.CreateRotationX(1.22f) * Matrix4x4.CreateRotationZ(0.28f * MathF.Cos(i * 1.3f))
                * Matrix4x4.CreateTranslation(Stem(0.38f + 0.15f * i));
            s.Tube(Path(3 * lamps, turn => Round(turn * MathF.Tau) * wide), 3, static _ => 0.13f, _ => (light * 0.45f).WithAlpha(0));
            for (var k = 0; k < lamps; k++)
            {
                var at = Round((k + 0.4f * (i % 2)) / lamps * MathF.Tau) * wide;
                s.Ball(at, new Vector3(0.5f - 0.05f * i), 3, 6, p => Lerp(light * 0.7f, Lerp(light, White, 0.4f), 0.5f - 0.5f * p.Z).WithAlpha(0));
                if (k % 2 == 0) s.Spike(Vector3.Zero, at, Vector3.UnitZ, 0.2f, 0.2f, skin, (light * 0.5f).WithAlpha(0));
            }
        }
        s.Place = Matrix4x4.Identity;
        s.Ball(Stem(1), new Vector3(0.9f), 6, 12, static p => Lerp(Hex("3CB8A8"), Hex("B8F0B0"), 0.5f + 0.5f * p.Y).WithAlpha(0));
        return s;
    }

    /// <summary>Where the horn comes out of the ground, beside its middle.</summary>
    public static readonly Vector3 FootOfHorn = new(3.7f, 0, -1.1f);

    private const int Ridges = 70;

    private static bool IsRidge(float up) => (int)MathF.Round(up * (Ridges + 2)) % 2 == 0;

    /// <summary>A horn that winds up like a shell, ridge upon ridge, with a seam of light along its outside.</summary>
    public static Sculptor Horn()
    {
        var s = new Sculptor();
        Vector3 Winding(float up, float wider)
        {
            var (sin, cos) = MathF.SinCos(up * 17);
            var away = 3.4f * (1 - up) + wider;
            // Its first winding rises most, or it would lie on the sand.
            return new Vector3(cos * away + 2 * up, 19 * MathF.Pow(up, 0.6f) - 0.5f, sin * away);
        }
        // Its root goes down into the ground, wherever that is.
        var foot = Winding(0, 0);
        s.Tube([foot - new Vector3(-0.6f, 7, 2.4f), foot - new Vector3(-0.2f, 2.2f, 1.6f), .. Path(Ridges, up => Winding(up, 0))], 7,
            static up => up < 1 ? (1.25f * (1 - up) + 0.12f) * (IsRidge(up) ? 1.12f : 0.84f) : 0,
            static up => Lerp(Hex("4C2C94"), Hex("F070C0"), up) * (IsRidge(up) ? 1.35f : 0.5f));
        s.Tube(Path(34, up => Winding(up, 1.3f * (1 - up) + 0.12f)), 3, static up => 0.27f - 0.15f * up,
            static up => Lerp(Hex("B04CA8"), Hex("F0A0D8"), up).WithAlpha(0));
        return s;
    }

    /// <summary>Three stems that bow under their lamps.</summary>
    public static Sculptor LampTree()
    {
        var s = new Sculptor();
        for (var i = 0; i < 3; i++)
        {
            var (side, high, far) = (i == 1 ? -1 : 1, 19 - 5 * i, 7 - 1.2f * i);
            var path = Path(12, up => new Vector3(side * far * up * up * up, high * MathF.Sin(up * 2.3f) - 0.5f, i - 1));
            // Its root widens into the ground: a post would seem to stand on that.
            s.Tube([path[0] - new Vector3(0, 2.5f, 0), .. path], 6, static up => up < 0.05f ? 2.4f : up < 0.1f ? 1.7f : 0.8f * (1 - up) + 0.16f, Bark);
            var lamp = path[^1] - new Vector3(0, 1.9f, 0);
            s.Place = Matrix4x4.CreateTranslation(lamp);
            // Ribs hold a skin through which it shines, the brightest in its heart.
            (float Wide, float Up)[] skin = [(0.15f, 2.1f), (0.7f, 1.75f), (1.25f, 1), (1.5f, 0.1f), (1.3f, -0.8f), (0.75f, -1.5f), (0.95f, -1.95f)];
            s.NewSurface();
            s.Sheet(skin.Length, 17, (r, c) =>
            {
                var (sin, cos) = MathF.SinCos(c % 16 * MathF.PI / 8);
                var wide = skin[r].Wide * (c % 2 == 0 ? 1 : 0.88f);
                var tone = Lerp(Hex("D04830"), Hex("FFE088"), MathF.Sin(r * 0.55f) * (c % 2 == 0 ? 0.65f : 1));
                return (new Vector3(wide * cos, skin[r].Up, -wide * sin), tone.WithAlpha(0));
            });
            for (var k = 0; k < 3; k++) s.Rod(new(0.3f * k - 0.3f, -1.4f, 0), new(0.4f * k - 0.4f, -3.1f + 0.4f * (k % 2), 0), 0.06f,
                Hex("FFC870").WithAlpha(0), 3);
            s.Place = Matrix4x4.Identity;
        }
        return s;
    }

    /// <summary>Two rings of a stone that nobody knows, one through the other, half sunk into the ground.</summary>
    public static Sculptor RingGate()
    {
        var s = new Sculptor();
        for (var i = 0; i < 2; i++)
        {
            var radius = 8.5f - 2.2f * i;
            s.Place = Matrix4x4.CreateRotationY(i == 0 ? 0.35f : -0.9f) * Matrix4x4.CreateRotationZ(i == 0 ? 0.1f : -0.3f)
                * Matrix4x4.CreateTranslation(2.5f * i, radius - 4.5f, 0);
            var (stone, seed) = (i == 0 ? Hex("5C3CA8") : Hex("7850C8"), i * 40);
            static int CornerAt(float turn) => (int)MathF.Round(turn * RingCorners);
            Vector3[] Circle(float far) => Path(RingCorners, turn => Round(AngleOf(CornerAt(turn))) * far);
            // Blocks of different age, held together by clasps of light: two corners for each clasp, one at either side, and the block, which is
            // lighter in its middle.
            s.Tube(Circle(radius), 5, static turn => girths[CornerAt(turn) % girths.Length], turn =>
            {
                var (block, corner) = Math.DivRem(CornerAt(turn), blockCorners.Length);
                if (corner is 1 or 2) return Hex(corner == 1 ? "B47CDC" : "54308C").WithAlpha(0);
                var age = 0.5f + 0.7f * Contour.Noise(seed + (corner == 0 ? block + Blocks - 1 : block) % Blocks);
                return (stone * (age * (corner is 0 or 3 ? 0.35f : corner == 5 ? 1.2f : 0.9f))).WithAlpha(0.2f);
            });
            s.Tube(Circle(radius - 1), 3, static _ => 0.2f,
                static turn => Hex(CornerAt(turn) % blockCorners.Length is 1 or 2 ? "48C4C8" : "1C6078").WithAlpha(0));
        }
        return s;
    }
}
