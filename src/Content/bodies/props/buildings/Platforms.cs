using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.buildings;

/// <summary>What people have built far from any shore, to float there.</summary>
public static class Platforms
{
    /// <summary>How far its legs stand from its middle, and how deep the floats below them lie.</summary>
    private const float Wide = 6.6f, Back = 4.2f, Deep = 9.6f;

    private static readonly Colour lamp = Hex("FFE08C").WithAlpha(0), red = Hex("FF4828"), yellow = Hex("FFC030"), white = Hex("F8F4E8"), steel = Hex("5C7088");

    /// <summary>An oil platform, 20 wide, that floats on two red hulls. The surface is at 0.</summary>
    public static Sculptor OilPlatform()
    {
        var s = new Sculptor { IsFarBehind = true };
        foreach (var z in (float[])[Back, -Back])
        {
            Colour Skin(Vector3 p, float up) => up < -0.45f ? Hex("A83038") : up > 0.75f ? Hex("FF8858") : red;
            s.Loft([new(-10.2f, -Deep + 0.5f, -Deep - 0.5f, 0.3f), new(-9.2f, -Deep + 1.3f, -Deep - 1.2f, 1.5f), new(-3, -Deep + 1.5f, -Deep - 1.5f, 1.8f),
                new(3, -Deep + 1.5f, -Deep - 1.5f, 1.8f), new(9.2f, -Deep + 1.3f, -Deep - 1.2f, 1.5f), new(10.2f, -Deep + 0.5f, -Deep - 0.5f, 0.3f)], 10, Skin, 0.7f);
            foreach (var x in (float[])[-Wide, Wide]) Leg(s, new Vector3(x, 0, z));
        }
        // Braces between the legs, and a walk with lamps that light up the water.
        s.Rod(new(-Wide, -5.4f, -Back), new(Wide, -5.4f, -Back), 0.34f, red, 6);
        foreach (var x in (int[])[-1, 1]) s.Rod(new(x * Wide, -5.4f, -Back), new(0, 3.4f, -Back), 0.26f, yellow, 6);
        for (var i = -2; i <= 2; i++) s.Ball(new(i * 2.1f, -5.2f, -Back - 0.25f), 0.2f, 3, lamp);
        Deck(s);
        Drill(s);
        return s;
    }

    /// <summary>Yellow above the water, red below, with the marks of its draught between them.</summary>
    private static void Leg(Sculptor s, Vector3 at)
    {
        (float Y, Colour Tone)[] rings = [(3.8f, yellow), (1.1f, yellow), (1.1f, white), (0.2f, white), (0.2f, red), (-4, red), (-Deep, Hex("C83C34"))];
        for (var i = 0; i + 1 < rings.Length; i++)
            if (rings[i].Y > rings[i + 1].Y)
                s.Tube([at with { Y = rings[i + 1].Y }, at with { Y = rings[i].Y }], 9, static _ => 1.25f, _ => rings[i].Tone);
        if (at.Z > 0) return;
        for (var y = -0.6f; y > -4; y -= 0.75f) s.Pane(at + new Vector3(-0.1f, y, -1.3f), 0.26f, 0.12f, white);
        // Collars, and a pipe that goes down into the deep.
        foreach (var (y, tone) in ((float, Colour)[])[(3.1f, steel), (1.7f, steel), (-4.6f, Hex("B83830")), (-7.4f, Hex("B83830"))])
            Collar(s, at, 1.42f, y, tone);
        s.Rod(at + new Vector3(0.75f, -Deep, -1.2f), at + new Vector3(0.75f, 3.8f, -1.2f), 0.16f, steel, 5);
    }

    private static void Collar(Sculptor s, Vector3 at, float radius, float y, Colour tone)
    {
        s.Place = Matrix4x4.CreateTranslation(at);
        s.Lathe([(radius - 0.15f, y + 0.25f), (radius, y + 0.17f), (radius, y - 0.17f), (radius - 0.15f, y - 0.25f)], 9, p => tone * (p.Y > y ? 1.15f : 0.8f));
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>What holds the deck and who walks on it: a lattice below its edge, a rail above it, and boats for the worst day.</summary>
    private static void Edge(Sculptor s)
    {
        const float front = -5.7f;
        s.Rod(new(-8.8f, 2.5f, front), new(8.8f, 2.5f, front), 0.12f, yellow, 4);
        for (var i = 0; i < 12; i++)
        {
            var x = -8.8f + i * 8.8f / 6;
            s.Rod(new(x, i % 2 == 0 ? 3.7f : 2.5f, front), new(x + 8.8f / 6, i % 2 == 0 ? 2.5f : 3.7f, front), 0.09f, yellow, 3);
        }
        foreach (var y in (float[])[5.45f, 5.9f]) s.Rod(new(-9.2f, y, front), new(9.2f, y, front), 0.045f, white, 3);
        for (var i = 0; i <= 12; i++) s.Rod(new(-9.2f + i * 9.2f / 6, 5, front), new(-9.2f + i * 9.2f / 6, 5.9f, front), 0.05f, white, 3);
        s.Place = Matrix4x4.CreateTranslation(0, 0, front - 0.5f);
        foreach (var x in (float[])[-3, 3.4f])
        {
            s.Patchwork(Sculptor.Sections(8, new(x - 1.4f, 4, 3.8f, 0.05f), new(x - 1, 4.35f, 3.35f, 0.4f), new(x, 4.5f, 3.2f, 0.5f),
                new(x + 1, 4.35f, 3.35f, 0.4f), new(x + 1.4f, 4, 3.8f, 0.05f)), 10,
                (p, up) => up < -0.3f ? white : up is > 0 and < 0.5f && MathF.Abs(p.X - x) < 0.9f ? steel : Hex("FF7A28"));
            foreach (var end in (float[])[x - 0.9f, x + 0.9f])
                s.Tube([new(end, 4.3f, 0), new(end, 5.6f, 0), new(end, 5.7f, 0.6f)], 4, static _ => 0.07f, static _ => white);
        }
        s.Place = Matrix4x4.Identity;
    }

    private static void Deck(Sculptor s)
    {
        Edge(s);
        s.Slab(new(0, 4.2f, 0), new(9, 0.5f, 5.6f), steel);
        s.Slab(new(0, 4.85f, 0), new(9.3f, 0.16f, 5.9f), yellow);
        for (var i = 0; i < 3; i++)
        {
            var (x, high) = (-6.2f + i * 3.1f, 1.9f + i % 2 * 0.7f);
            s.Slab(new(x, 5 + high / 2, -2.6f), new(1.45f, high / 2, 2.4f), i == 1 ? red : white);
            for (var k = -1; k <= 1; k++) s.Pane(new(x + k * 0.85f, 5 + high * 0.62f, -5.04f), 0.26f, 0.26f, lamp);
            // The ribs of their walls, and what blows the air into them.
            for (var k = 0; k < 8; k++) s.Pane(new(x - 1.3f + k * 0.37f, 5 + high / 2, -5.02f), 0.06f, high / 2, (i == 1 ? red : white) * 0.78f);
            s.Slab(new(x - 0.5f, 5.25f + high, -3.4f), new(0.45f, 0.25f, 0.45f), steel);
        }
        // Where a helicopter can land, and the arm of a crane.
        s.Lathe([(0, 8.2f), (2.6f, 8.2f), (2.4f, 7.9f), (0.5f, 7.6f)], 10, static p => p.Y > 8 ? Hex("48A868") : white);
        s.Rod(new(7.4f, 5, -3), new(7.4f, 7.6f, -3), 0.5f, red, 7);
        s.Rod(new(7.2f, 7.4f, -3), new(12.6f, 11, -3), 0.16f, yellow, 4);
        s.Rod(new(12.5f, 11, -3), new(12.5f, 7, -3), 0.05f, steel, 3);
        s.Slab(new(12.5f, 6.7f, -3), new(0.6f, 0.4f, 0.4f), red);
    }

    /// <summary>The tower over the well, in red and white.</summary>
    private static void Drill(Sculptor s)
    {
        Vector3 Corner(int i, float up) => new(3.4f + (i is 1 or 2 ? 1 : -1) * float.Lerp(2, 0.5f, up), 5 + 12 * up, (i < 2 ? -1 : 1) * float.Lerp(2, 0.5f, up));
        for (var storey = 0; storey < 4; storey++)
            for (var i = 0; i < 4; i++)
            {
                var (low, high, tone) = (storey / 4f, (storey + 1) / 4f, storey % 2 == 0 ? red : white);
                s.Rod(Corner(i, low), Corner(i, high), 0.17f, tone, 4);
                if (i == 2) continue;
                s.Rod(Corner(i, low), Corner((i + 1) % 4, high), 0.08f, tone, 3);
                s.Rod(Corner(i, high), Corner((i + 1) % 4, high), 0.08f, tone, 3);
            }
        s.Slab(new(3.4f, 17.2f, 0), new(0.8f, 0.3f, 0.8f), yellow);
        s.Ball(new(3.4f, 17.9f, 0), 0.35f, 4, Hex("FF5A48").WithAlpha(0));
    }
}
