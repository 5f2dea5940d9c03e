using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.buildings;

/// <summary>One on its cliff, and one that went down with it.</summary>
public static class Lighthouses
{
    private static readonly Colour lamp = Hex("FFD878").WithAlpha(0), moss = Hex("8C8C48"), ember = Hex("C88840").WithAlpha(0);

    /// <summary>A white and red tower with a lamp.</summary>
    public static Sculptor Lighthouse()
    {
        var s = new Sculptor { IsFarBehind = true };
        (float r, float y)[] outline = [(0.72f, 6.6f), (0.80f, 5.3f), (0.88f, 4), (0.98f, 2.7f), (1.08f, 1.4f), (1.2f, 0)];
        // Courses of brick, each a little darker at its foot, on a base of stone.
        s.NewSurface();
        for (var i = 0; i + 1 < outline.Length; i++)
            for (var k = 0; k < 4; k++)
            {
                var ((r, y), (wide, low)) = (outline[i], outline[i + 1]);
                s.Sheet(2, 15, (row, c) =>
                {
                    var (t, (sin, cos)) = ((k + row) / 4f, MathF.SinCos(c % 14 * MathF.PI / 7));
                    var radius = float.Lerp(r, wide, t);
                    return (new Vector3(radius * cos, float.Lerp(y, low, t), -radius * sin),
                        (i % 2 == 0 ? Hex("F04830") : Hex("FFF8EC")) * (row == 0 ? 1 : 0.84f));
                });
            }
        // That goes down into the slope of a beach, on which the door stands clear of the sand.
        s.Lathe([(1.2f, 0.35f), (1.38f, 0.3f), (1.42f, -0.2f), (1.44f, -1.6f)], 14, static p => Hex("C0B09C") * (p.Y > 0.3f ? 1.1f : 0.8f));
        // A door, and windows up the stairs.
        s.Box(new(0.15f, 0.75f, -1.14f), new(0.34f, 0.52f, 0.07f), static _ => White);
        s.Box(new(0.15f, 0.72f, -1.18f), new(0.25f, 0.45f, 0.07f), static p => Hex("2C7CA8") * (p.Y > 0.8f ? 1 : 0.7f));
        for (var i = 0; i < 3; i++)
        {
            var at = new Vector3(0.25f - 0.2f * i, 2.3f + 1.45f * i, -0.98f + 0.095f * i);
            s.Box(at, new(0.19f, 0.27f, 0.05f), i % 2 == 0 ? static _ => White : static _ => Hex("D83828"));
            s.Box(at - new Vector3(0, 0, 0.03f), new(0.12f, 0.2f, 0.05f), static p => Hex("FFD878").WithAlpha(0));
        }
        s.Lathe([(0.01f, 6.75f), (1.0f, 6.75f), (1.0f, 6.6f), (0.72f, 6.4f)], 14, static p => Hex("3A4658") * (p.Y > 6.7f ? 1.3f : 0.9f));
        for (var i = 0; i < 10; i++)
        {
            var (from, to) = (MathF.SinCos(i * MathF.PI / 5), MathF.SinCos((i + 1) * MathF.PI / 5));
            s.Tube([new(0.94f * from.Cos, 6.7f, 0.94f * from.Sin), new(0.94f * from.Cos, 7.1f, 0.94f * from.Sin)], 3, static _ => 0.03f, static _ => White);
            s.Tube([new(0.94f * from.Cos, 7.1f, 0.94f * from.Sin), new(0.94f * to.Cos, 7.1f, 0.94f * to.Sin)], 3, static _ => 0.025f, static _ => White);
            if (i % 2 == 0) s.Tube([new(0.54f * from.Cos, 6.75f, 0.54f * from.Sin), new(0.54f * from.Cos, 7.5f, 0.54f * from.Sin)], 3, static _ => 0.03f,
                static _ => Hex("3A4658"));
        }
        s.Lathe([(0.34f, 7.5f), (0.48f, 7.3f), (0.48f, 6.95f), (0.34f, 6.75f)], 10,
            static p => Lerp(Hex("FFB848"), Hex("FFF8D0"), p.Y is > 6.9f and < 7.4f ? 1 : 0).WithAlpha(0));
        s.Lathe([(0.01f, 8.2f), (0.1f, 8), (0.32f, 7.78f), (0.64f, 7.55f), (0.6f, 7.45f)], 12, static p => Hex("F04830") * (p.Y > 7.6f ? 1 : 0.7f));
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
                var paint = chance < 0.1f ? Hex("A8907C") : i / 3 % 2 == 0 ? Hex("F0503C") : Hex("FFDCA4");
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
            s.Slab(at, new(0.46f, 0.64f, 0.1f), Hex("C8B8A0"));
            s.Box(at, new(0.3f, 0.47f, 0.14f), static p => Lerp(ember, lamp, Maths.Between(-0.4f, 0.5f, MathF.Sin(p.Y * 3))).WithAlpha(0));
        }
        s.Corals((new(-2.7f, 0, -1.4f), 2, "D83C88", "FFB8E0"), (new(1.2f, 0.1f, -2.8f), 1.5f, "E8642C", "FFD080"),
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
        // Wider below, it would come out through the lip of a shelf.
        s.Lathe([(2.7f, 0.5f), (3.3f, 0.05f), (3, -0.25f), (1.8f, -1)], 9, static _ => Hex("A89C94"));
        // Askew as all of it stands, one corner would hang over the rock.
        s.Slab(new(3.4f, 0.8f, 0), new(1.7f, 1.8f, 1.5f), Hex("F0E4CC"));
        // Its eaves stand out over all four walls.
        s.Slab(new(3.4f, 2.55f, 0), new(2, 0.08f, 1.8f), Hex("A84030"));
        s.Spike(new(3.4f, 2.6f, 0), new(3.4f, 4.4f, 0), new(1, 0, 1), 2.75f, 2.75f, Hex("C84A38"), Hex("E8503C"));
        s.Pane(new(3.6f, 1.3f, -1.53f), 0.4f, 0.45f, ember);
        return s;
    }
}
