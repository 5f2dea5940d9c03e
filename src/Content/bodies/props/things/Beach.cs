/*
 * Builds things for the beach out of simple shapes with fixed measures. Each method stands alone:
 * it makes a new Sculptor, adds its parts and hands it to the caller. Heights count from the
 * ground at 0, save for the football, whose middle lies there. Place moves what is added after it
 * is set, so in the castle the order of steps matters.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>What people bring to the beach.</summary>
public static class Beach
{
    public static Sculptor Umbrella(Colour one, Colour two)
    {
        var s = new Sculptor();
        s.Tube([new(0, -0.1f, 0), new(0, 2.15f, 0)], 5, _ => 0.035f, _ => Hex("F2EBDD"));
        for (var c = 0; c < 10; c++)
        {
            var colour = c % 2 == 0 ? one : two;
            s.NewSurface();
            // Neighbours share an angle, as c + 1 with k = 0 is c with k = 1, so no gap opens
            // between them. The last row drops 0.12 but goes out only 0.02: that is the hanging
            // hem.
            s.Sheet(4, 2, (r, k) =>
            {
                var angle = (c + k) * MathF.Tau / 10;
                var (far, up) = r switch { 0 => (0.01f, 2.25f), 1 => (0.5f, 2.12f), 2 => (0.95f, 1.84f), _ => (0.97f, 1.72f) };
                return (new Vector3(MathF.Cos(angle) * far, up, -MathF.Sin(angle) * far), colour);
            });
        }
        return s;
    }

    /// <summary>A deck chair with striped cloth.</summary>
    public static Sculptor Chair(Colour cloth)
    {
        var s = new Sculptor();
        foreach (var z in new[] { -0.3f, 0.3f })
        {
            s.Tube([new(-0.55f, 0.95f, z), new(0.6f, 0.1f, z)], 4, _ => 0.03f, _ => Hex("C9935A"));
            s.Tube([new(-0.45f, 0.05f, z), new(0.45f, 0.5f, z)], 4, _ => 0.03f, _ => Hex("B5804A"));
        }
        for (var band = 0; band < 5; band++)
        {
            s.NewSurface();
            // The sine lets the cloth sag between its ends, by about 0.1 in both middle rows. Five
            // bands of 0.112 fill z -0.28 to 0.28, just inside the rails at 0.3.
            s.Sheet(4, 2, (r, c) => (new Vector3(-0.5f + r * 0.32f, 0.92f - r * 0.25f - 0.12f * MathF.Sin(r / 3f * MathF.PI), -0.28f + (band + c) * 0.112f),
                band % 2 == 0 ? cloth : Colour.White));
        }
        return s;
    }

    public static Sculptor Towel(Colour one, Colour two)
    {
        var s = new Sculptor();
        // Stripes lie 0.3 apart and reach 0.15 to each side, so they touch. The lambdas share one
        // i: Box has to ask for colours before it returns.
        for (var i = 0; i < 6; i++) s.Box(new(-0.75f + i * 0.3f, 0.015f, 0), new(0.15f, 0.015f, 0.4f), _ => i % 2 == 0 ? one : two);
        return s;
    }

    public static Sculptor Ball()
    {
        var s = new Sculptor();
        Colour[] colours = [Hex("FF4A4A"), Colour.White, Hex("2E8CFF"), Colour.White, Hex("FFD22E"), Colour.White];
        var outline = new Section[7];
        for (var i = 0; i < 7; i++)
        {
            var a = i * MathF.PI / 6; var r = MathF.Max(0.004f, 0.3f * MathF.Sin(a));
            outline[i] = new Section(-0.3f * MathF.Cos(a), 0.3f + r, 0.3f - r, r);
        }
        // The turn about the x axis picks one of six colours: straight above the middle it is
        // 0.25, times 6 is 1.5, so field 1, white. The last remainder keeps a full turn from
        // reading past the array.
        s.Patchwork(outline, 12,
            (p, _) => colours[(int)MathF.Floor(Maths.Repeat(MathF.Atan2(p.Y - 0.3f, p.Z) / MathF.Tau, 1) * 6) % 6]);
        return s;
    }

    public static Sculptor Football()
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, 0.4f, 10, Colour.White);
        // Twelve black fields, where the corners of an icosahedron lie.
        const float Golden = 1.618f;
        var black = Hex("1E2430");
        foreach (var a in new[] { -1, 1 })
        {
            foreach (var b in new[] { -Golden, Golden })
            {
                Vector3[] ways = [new(0, a, b), new(a, b, 0), new(b, 0, a)];
                // At 0.409 the fields lie just outside the white ball of 0.4, which would hide
                // them otherwise.
                foreach (var way in ways) s.Cap(Vector3.Zero, 0.409f, way, 21, 5, black, black);
            }
        }
        return s;
    }

    public static Sculptor Castle()
    {
        var s = new Sculptor();
        Colour sand = Hex("F0D493"), dark = Hex("D6B36A");
        s.Lathe([(0.01f, 0.2f), (0.5f, 0.2f), (0.62f, 0)], 8, _ => sand);
        foreach (var (x, z, tall) in new[] { (0f, 0f, 0.75f), (-0.33f, 0.1f, 0.5f), (0.32f, 0.12f, 0.55f), (0.1f, -0.3f, 0.42f) })
        {
            s.Place = Matrix4x4.CreateTranslation(x, 0, z);
            // The brim ends at tall - 0.08, just above the limit for light sand. The foot ends at
            // 0.1, sunk in the base, whose top is at 0.2.
            s.Lathe([(0.01f, tall), (0.15f, tall), (0.15f, tall - 0.07f), (0.12f, tall - 0.08f), (0.14f, 0.1f)], 8,
                p => p.Y > tall - 0.09f ? sand : dark);
        }
        // Without this the flag would move along with the last tower, off the middle one.
        s.Place = Matrix4x4.Identity;
        s.Tube([new(0, 0.7f, 0), new(0, 1.1f, 0)], 4, _ => 0.012f, _ => Hex("8A5E38"));
        s.Leaf(Hex("FF4A4A"), Hex("FF4A4A"), new(0, 1.1f, 0), new(0.2f, 1.03f, 0), new(0, 0.95f, 0));
        return s;
    }
}
