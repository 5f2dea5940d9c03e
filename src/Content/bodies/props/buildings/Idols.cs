using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.buildings;

/// <summary>Heads of stone that look at the player.</summary>
public static class Idols
{
    /// <summary>
    /// The face of the idol from its crown down: the height of a row, half the width and the depth of the head there, and how far it stands out from
    /// the middle of the face to the temple.
    /// </summary>
    private static readonly (float Y, float Wide, float Deep, float[] Out)[] faceOfIdol =
    [
        (4.75f, 1, 0.95f, [0, 0, 0, 0, 0, 0, 0]), (4.2f, 1.2f, 1.12f, [0.04f, 0.04f, 0.04f, 0.04f, 0.02f, 0, 0]),
        (3.86f, 1.22f, 1.15f, [0.2f, 0.24f, 0.28f, 0.3f, 0.24f, 0.1f, 0]), (3.62f, 1.22f, 1.15f, [0.3f, 0.36f, 0.42f, 0.42f, 0.32f, 0.14f, 0]),
        (3.5f, 1.22f, 1.15f, [0.28f, 0.16f, 0, -0.08f, -0.06f, 0, 0]), (3.1f, 1.22f, 1.15f, [0.34f, 0.2f, -0.04f, -0.1f, -0.08f, 0, 0]),
        (2.84f, 1.23f, 1.15f, [0.42f, 0.26f, 0.02f, 0.02f, 0.08f, 0.06f, 0]), (2.4f, 1.25f, 1.15f, [0.56f, 0.42f, 0.1f, 0.02f, 0.1f, 0.06f, 0]),
        (2.1f, 1.26f, 1.16f, [0.68f, 0.6f, 0.34f, 0, 0.04f, 0.02f, 0]), (1.93f, 1.26f, 1.16f, [0.34f, 0.28f, 0.1f, -0.02f, 0, 0, 0]),
        (1.74f, 1.26f, 1.16f, [0.12f, 0.14f, 0.1f, 0.02f, -0.04f, 0, 0]), (1.56f, 1.26f, 1.16f, [0.32f, 0.34f, 0.3f, 0.16f, -0.02f, 0, 0]),
        (1.41f, 1.26f, 1.16f, [0.08f, 0.08f, 0.08f, 0.04f, -0.06f, 0, 0]), (1.27f, 1.26f, 1.16f, [0.3f, 0.3f, 0.26f, 0.12f, -0.02f, 0, 0]),
        (1.04f, 1.24f, 1.14f, [0, 0, 0, -0.02f, -0.04f, 0, 0]), (0.72f, 1.2f, 1.12f, [0.42f, 0.4f, 0.34f, 0.2f, 0.04f, 0, 0]),
        (0.36f, 1.05f, 0.95f, [0.1f, 0.08f, 0.04f, 0, 0, 0, 0]), (0, 1.25f, 1.15f, [0, 0, 0, 0, 0, 0, 0]),
        (-0.4f, 0.8f, 0.6f, [0, 0, 0, 0, 0, 0, 0]),
    ];

    /// <summary>A stern head of stone, 6 high, that looks at the player.</summary>
    public static Sculptor Idol()
    {
        var s = new Sculptor();
        Colour stone = Hex("F0D8A4"), dark = Hex("585088"), red = Hex("F08898");
        // Rows and columns lie along its features, so that each has a clear edge: from the right ear over the nose to the left one, and round the back.
        float[] across = [0, 0.13f, 0.25f, 0.43f, 0.66f, 0.86f, 1];
        var half = across.Length - 1;
        s.NewSurface();
        s.Sheet(faceOfIdol.Length, 2 * half + 4, (r, c) =>
        {
            var (y, wide, deep, far) = faceOfIdol[r];
            if (c == 2 * half + 3) c = 0;
            if (c > 2 * half) return (new Vector3((c == 2 * half + 1 ? -0.7f : 0.7f) * wide, y, 0.9f * deep), stone * 0.8f);
            var (place, side) = (Math.Abs(half - c), Math.Sign(half - c));
            var away = across[place];
            // The mouth and the hollows of the eyes are dark.
            var isHollow = r is 4 or 5 && place is > 1 and < 5 || r == 12 && place < 4;
            return (new Vector3(side * away * wide, y, -deep * MathF.Sqrt(1 - away * away * away) - far[place]),
                isHollow ? Lerp(stone, dark, 0.75f) : stone * (0.74f + 0.32f * Maths.Clamp01(far[place] * 3)));
        });
        // A hat of red stone with a worn brim and a knot. It has so much blue that the pattern of stone hardly lays embers on it.
        s.Lathe([(0, 5.95f), (0.36f, 5.92f), (0.42f, 5.7f), (0.46f, 5.52f), (0.95f, 5.46f), (1.16f, 5.3f), (1.3f, 4.85f), (1.2f, 4.6f), (0.9f, 4.58f)], 12,
            p => red * (p.Y is > 5.4f and < 5.6f ? 0.8f : p.Y > 5.2f ? 1.1f : 0.62f + 0.08f * p.Y));
        // Long ears with heavy lobes.
        foreach (var side in (int[])[-1, 1])
            s.Tube([new(side, 3.55f, -0.05f), new(side * 1.28f, 3.35f, -0.1f), new(side * 1.24f, 2.5f, -0.08f),
                new(side * 1.28f, 1.9f, -0.1f), new(side, 1.6f, -0.1f)], 6,
                static t => t switch { 0 or 1 => 0, < 0.3f => 0.3f, < 0.6f => 0.19f, _ => 0.27f }, _ => stone);
        // One side of it lies in the blue shade of the water.
        s.Shade(static (at, way, colour) => (Lerp(colour * Hex("6C80C8"), colour, Maths.SmoothStep(0, 1, Maths.Clamp01(0.62f + 0.5f * way.Y - 0.6f * way.X)))
            * (0.7f + 0.3f * Maths.Between(-0.4f, 3, at.Y))).WithAlpha(MathF.Min(colour.A, 0.2f)));
        return s;
    }

    /// <summary>
    /// They glow from deep inside their sockets: a light without a dark rim would be nothing but a lamp. They shine so little that the haze
    /// takes them with the face.
    /// </summary>
    public static Sculptor EyesOfIdol()
    {
        var s = new Sculptor();
        for (var side = -1; side <= 1; side += 2)
        {
            s.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateScale(1.25f, 0.9f, 1) * Matrix4x4.CreateRotationY(side * -0.39f)
                * Matrix4x4.CreateTranslation(side * 0.53f, 3.24f, -1.1f);
            s.Lathe([(0, 0.02f), (0.09f, 0.02f), (0.15f, 0.03f), (0.27f, 0.06f), (0.34f, -0.05f)], 12, static p =>
                (p.WithY(0).Length() switch { < 0.1f => Hex("0C4450"), < 0.2f => Hex("58E8D0"), < 0.3f => Hex("0C3440"), _ => Hex("181824") })
                    .WithAlpha(0.05f));
        }
        return s;
    }
}
