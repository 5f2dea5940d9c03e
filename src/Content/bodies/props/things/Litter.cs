/*
 * Builds small pieces of rubbish, each in a new Sculptor. Bottle and Can stack turned profiles
 * from top to bottom, one for each colour, under a tilted Place that they set back at the end.
 * Tyre computes a ring point by point instead.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>What nobody has taken home. The middle of each is the origin.</summary>
public static class Litter
{
    public static Sculptor Bottle(Colour glass, Colour label, Colour cap)
    {
        var s = new Sculptor();
        s.Place = Matrix4x4.CreateRotationZ(-0.5f);
        s.Lathe([(0.005f, 0.42f), (0.05f, 0.41f), (0.055f, 0.34f)], 8, _ => cap);
        s.Lathe([(0.042f, 0.35f), (0.045f, 0.22f), (0.12f, 0.10f), (0.125f, 0.06f)], 9, _ => glass);
        // The label is 0.003 wider than the glass, so it stands clear of it.
        s.Lathe([(0.128f, 0.06f), (0.128f, -0.14f)], 9, _ => label);
        s.Lathe([(0.125f, -0.14f), (0.12f, -0.29f), (0.01f, -0.31f)], 9, _ => glass);
        s.Place = Matrix4x4.Identity;
        return s;
    }

    public static Sculptor Tyre()
    {
        var s = new Sculptor();
        s.NewSurface();
        s.Sheet(15, 8, (r, c) =>
        {
            // The last row and column fall on the first and close the ring. Fourteen is even, so
            // the light and dark treads still alternate across the join.
            float a = r % 14 * MathF.Tau / 14, b = c % 7 * MathF.Tau / 7;
            var far = 0.34f + 0.13f * MathF.Cos(b);
            return (new Vector3(MathF.Cos(a) * far, MathF.Sin(a) * far, 0.12f * MathF.Sin(b)),
                c % 7 == 0 && r % 2 == 0 ? Hex("3A3E48") : Hex("20232B"));
        });
        return s;
    }

    public static Sculptor Can(Colour paint)
    {
        var s = new Sculptor();
        s.Place = Matrix4x4.CreateRotationZ(0.7f);
        s.Lathe([(0.005f, 0.19f), (0.085f, 0.19f), (0.11f, 0.16f)], 9, _ => Hex("D5DEE8"));
        s.Lathe([(0.11f, 0.16f), (0.11f, -0.16f)], 9, p => p.X > 0 ? paint : Colour.Lerp(paint, Colour.White, 0.4f));
        s.Lathe([(0.11f, -0.16f), (0.085f, -0.19f), (0.005f, -0.19f)], 9, _ => Hex("D5DEE8"));
        s.Place = Matrix4x4.Identity;
        return s;
    }
}
