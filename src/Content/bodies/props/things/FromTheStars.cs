using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>What came from the stars, and one of them.</summary>
public static class FromTheStars
{
    /// <summary>How far its rim is from its middle.</summary>
    public const float Radius = 4.4f;

    private const int Windows = 24;

    /// <summary>Some of its windows are dark: not all of them could land.</summary>
    public static Sculptor Saucer()
    {
        var s = new Sculptor();
        // Plates, each of its own age, with a dark joint between their rings. Round its rim runs a wall with windows.
        s.Place = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        s.Patchwork([new(-1.15f, 1.2f, -1.2f, 1.2f), new(-1.05f, 2, -2, 2), new(-1, 2.15f, -2.15f, 2.15f), new(-0.72f, 3.3f, -3.3f, 3.3f),
            new(-0.68f, 3.45f, -3.45f, 3.45f), new(-0.42f, 4.25f, -4.25f, 4.25f), new(-0.34f, Radius, -Radius, Radius), new(0.26f, Radius, -Radius, Radius),
            new(0.34f, 4.25f, -4.25f, 4.25f), new(0.56f, 3.3f, -3.3f, 3.3f), new(0.6f, 3.1f, -3.1f, 3.1f),
            new(0.95f, 1.7f, -1.7f, 1.7f)], Windows, static (p, _) =>
        {
            var (far, plate) = (MathF.Sqrt(p.Y * p.Y + p.Z * p.Z), (int)((MathF.Atan2(p.Z, p.Y) / MathF.Tau + 0.5f) * Windows) / 2);
            if (MathF.Abs(far - 2.06f) < 0.05f || MathF.Abs(far - 3.35f) < 0.06f || MathF.Abs(far - 3.18f) < 0.06f) return Hex("2C2860");
            var tone = MathF.Abs(p.X) < 0.3f ? Hex("5C50A8") : p.X > 0 ? Hex("C8C0F0") : Hex("8C78D0");
            return tone * (0.55f + 0.65f * Contour.Noise(plate * 5 + (int)far));
        });
        s.Place = Matrix4x4.Identity;
        // Ribs hold the glass of its cabin.
        s.Lathe([(0, 2.6f), (0.6f, 2.5f), (1.15f, 2.1f), (1.55f, 1.5f), (1.75f, 0.8f)], 12,
            static p => Lerp(Hex("2878B8"), Hex("A0FFF8"), Maths.Between(0.8f, 2.6f, p.Y)).WithAlpha(0.06f));
        s.Ball(new(0, 2.55f, 0), new Vector3(0.42f, 0.16f, 0.42f), 3, 10, static _ => Hex("B8B0E0"));
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            s.Tube([new(0.3f * cos, 2.58f, 0.3f * sin), new(1.18f * cos, 2.13f, 1.18f * sin), new(1.58f * cos, 1.54f, 1.58f * sin),
                new(1.8f * cos, 0.8f, 1.8f * sin)], 3, static _ => 0.09f, static _ => Hex("8478C8"));
        }
        s.Lathe([(1.2f, -1.15f), (0.8f, -1.4f), (0, -1.6f)], 12,
            static p => Lerp(Hex("FFFFD8"), Hex("D08838"), Maths.Between(-1.5f, -1.15f, p.Y)).WithAlpha(0));
        for (var i = 0; i < Windows; i++)
        {
            var (turn, isLit) = ((i + 0.5f) * MathF.Tau / Windows, Contour.Noise(i * 3 + 1) > 0.3f);
            s.Place = Matrix4x4.CreateRotationY(turn);
            s.Box(new(Radius, -0.04f, 0), new(0.06f, 0.19f, 0.32f),
                p => isLit ? Lerp(Hex("E88838"), Hex("FFF0A0"), 0.5f + 2 * p.Y).WithAlpha(0) : Hex("1C1840"));
            if (i % 4 == 0) s.Ball(new(4.1f, 0.42f, 0), new Vector3(0.17f, 0.14f, 0.17f), 3, 6,
                static p => Lerp(Hex("B02C80"), Hex("FFA0E0"), 0.5f + 0.5f * p.Y).WithAlpha(0));
            // Seams run from ring to ring.
            if (i % 2 == 0) s.Rod(new(3.2f, 0.62f, 0), new(4.2f, 0.38f, 0), 0.04f, Hex("2C2860"), 3);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    public static Sculptor Planet()
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, Vector3.One, 12, 18, static p => Lerp(Hex("FFC060"), Hex("F06890"), 0.5f + 0.5f * MathF.Sin(p.Y * 9)).WithAlpha(0));
        // It is lit from one side, as every planet is.
        s.Shade(static (p, c) => Lerp(c * Hex("8C6CC0"), c, Maths.SmoothStep(0, 1, 0.55f + 0.5f * (0.8f * p.Y - 0.6f * p.X))).WithAlpha(0));
        s.Place = Matrix4x4.CreateRotationX(1.3f);
        foreach (var (radius, tone) in new[] { (1.5f, "B05C98"), (1.7f, "5C9CB0") })
            s.Arc(Vector3.Zero, new(radius), 0, 360, 0.06f, Hex(tone).WithAlpha(0), 24);
        return s;
    }
}
