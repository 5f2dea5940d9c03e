using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>What came from the stars, and one of them.</summary>
public static class FromTheStars
{
    public static Sculptor Saucer()
    {
        var s = new Sculptor();
        // Plates, each of its own age, with a dark joint round every third ring.
        s.Place = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        s.Patchwork([new(-0.85f, 1.2f, -1.2f, 1.2f), new(-0.8f, 2, -2, 2), new(-0.74f, 2.15f, -2.15f, 2.15f), new(-0.45f, 3.4f, -3.4f, 3.4f),
            new(-0.2f, 4.3f, -4.3f, 4.3f), new(0, 4.4f, -4.4f, 4.4f), new(0.14f, 4.05f, -4.05f, 4.05f), new(0.45f, 3.2f, -3.2f, 3.2f),
            new(0.52f, 2.9f, -2.9f, 2.9f), new(0.8f, 1.7f, -1.7f, 1.7f)], 20, static (p, _) =>
        {
            var (far, plate) = (MathF.Sqrt(p.Y * p.Y + p.Z * p.Z), (int)((MathF.Atan2(p.Z, p.Y) / MathF.Tau + 0.5f) * 10));
            if (MathF.Abs(far - 2.06f) < 0.05f || MathF.Abs(far - 3.03f) < 0.08f) return Hex("2C2860");
            var tone = p.X > 0.05f ? Hex("B8B0E0") : p.X > -0.15f ? Hex("E0D8FF") : Hex("7460BC");
            return tone * (0.62f + 0.5f * Contour.Noise(plate * 5 + (int)far));
        });
        s.Place = Matrix4x4.Identity;
        s.Lathe([(0, 2.2f), (0.9f, 1.95f), (1.5f, 1.4f), (1.75f, 0.75f)], 12,
            static p => Lerp(Hex("2878B8"), Hex("A0FFF8"), Maths.Between(0.8f, 2.2f, p.Y)).WithAlpha(0.15f));
        s.Lathe([(1.2f, -0.85f), (0.8f, -1.1f), (0, -1.3f)], 12,
            static p => Lerp(Hex("FFFFD8"), Hex("D08838"), Maths.Between(-1.2f, -0.85f, p.Y)).WithAlpha(0));
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            var light = i % 2 == 0 ? Hex("FF70D0") : Hex("F8E870");
            s.Ball(new(cos * 4.25f, 0.03f, sin * 4.25f), new Vector3(0.22f, 0.16f, 0.22f), 4, 7,
                p => Lerp(light * 0.55f, Lerp(light, White, 0.4f), 0.5f + 0.5f * p.Y).WithAlpha(0));
        }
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
