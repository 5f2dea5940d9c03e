/*
 * Builds drifting and flying objects, from mines and rockets to crates and tyres, each in a fresh
 * Sculptor that is handed to the caller. The methods share no state and do not call one another. A
 * part is described in its own simple frame, and s.Place turns or shifts what is added after it is
 * set, so the order of statements matters. Mine, Rocket and Spear scale with an argument; the rest
 * have fixed sizes.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Things that float, fly or blow up; their middle is the origin, what flies points to +x.</summary>
public static class Dangers
{
    /// <summary>A ball with horns and a warning band.</summary>
    public static Sculptor Mine(float radius, Colour shell, Colour band, Colour horn, int horns)
    {
        var s = new Sculptor();
        var outline = new Section[10];
        for (var i = 0; i < 10; i++)
        {
            // Ten cuts run from pole to pole in steps of 20 degrees. At both poles the sine is 0,
            // so the floor of 0.002 keeps a cut from shrinking to nothing.
            var a = i * MathF.PI / 9; var r = MathF.Max(0.002f, radius * MathF.Sin(a));
            outline[i] = new Section(-radius * MathF.Cos(a), r, -r, r);
        }
        // The cuts are strung along x; a quarter turn stands that axis upright, so the band, which
        // is measured along x, lies level round the ball.
        s.Place = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        s.Patchwork(outline, 12, (p, _) => (MathF.Abs(p.X) < radius * 0.2f ? band : shell).WithAlpha(0.9f));
        s.Place = Matrix4x4.Identity;
        for (var i = 0; i < horns; i++)
        {
            // Spreads any number of horns evenly: equal steps in the cosine give equal areas of
            // the ball, and 2.4 radians is close to the golden angle, so neighbours do not line
            // up. With 8 horns the first has a cosine of 0.875, about 29 degrees from the top.
            // With 0 the loop does nothing.
            var down = MathF.Acos(1 - 2 * (i + 0.5f) / horns);
            var way = new Vector3(MathF.Sin(down) * MathF.Cos(i * 2.4f), MathF.Cos(down), MathF.Sin(down) * MathF.Sin(i * 2.4f));
            // Two points share the place at 1.22, so the width jumps there from 0.07 to 0.11 and
            // makes a shoulder. The root at 0.95 is sunk in the shell, which hides its open end.
            s.Tube([way * radius * 0.95f, way * radius * 1.22f, way * radius * 1.22f, way * radius * 1.34f, way * radius * 1.36f], 5,
                t => radius * t switch { < 0.3f => 0.07f, < 0.6f => 0.11f, < 0.8f => 0.10f, _ => 0 }, t => t < 0.4f ? shell * 0.7f : horn);
        }
        return s;
    }

    public static Sculptor Crate(Colour wood, Colour edge)
    {
        var s = new Sculptor();
        s.Box(Vector3.Zero, new(0.36f, 0.36f, 0.36f), _ => wood);
        foreach (var a in new[] { -0.33f, 0.33f })
            foreach (var b in new[] { -0.33f, 0.33f })
            {
                // Twelve beams, four along each axis. 0.33 + 0.065 is 0.395, the same as their
                // long measure, so they end flush at the corners and stand 0.035 proud of the
                // panels.
                s.Box(new(a, b, 0), new(0.065f, 0.065f, 0.395f), _ => edge);
                s.Box(new(a, 0, b), new(0.065f, 0.395f, 0.065f), _ => edge);
                s.Box(new(0, a, b), new(0.395f, 0.065f, 0.065f), _ => edge);
            }
        foreach (var z in new[] { -0.365f, 0.365f })
        {
            // Turned first and moved afterwards, so the brace stays in the middle of its side. Its
            // outer face is at 0.385, between panel (0.36) and beams (0.395), and its ends vanish
            // under the beams.
            s.Place = Matrix4x4.CreateRotationZ(MathF.PI / 4) * Matrix4x4.CreateTranslation(0, 0, z);
            s.Box(Vector3.Zero, new(0.42f, 0.055f, 0.02f), _ => edge * 0.95f);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    public static Sculptor Bottle(Colour glass, Colour label, Colour cap)
    {
        var s = new Sculptor();
        s.Place = Matrix4x4.CreateRotationZ(-0.5f);
        s.Lathe([(0.005f, 0.42f), (0.05f, 0.41f), (0.055f, 0.34f)], 8, _ => cap);
        s.Lathe([(0.042f, 0.35f), (0.045f, 0.22f), (0.12f, 0.10f), (0.125f, 0.06f)], 9, _ => glass);
        // The glass leaves out this stretch, so the label is the wall here. It is 0.003 wider than
        // the glass, which gives it a visible edge.
        s.Lathe([(0.128f, 0.06f), (0.128f, -0.14f)], 9, _ => label);
        s.Lathe([(0.125f, -0.14f), (0.12f, -0.29f), (0.01f, -0.31f)], 9, _ => glass);
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>A torpedo or rocket with four fins.</summary>
    public static Sculptor Rocket(float length, Colour body, Colour nose)
    {
        var s = new Sculptor();
        var r = length * 0.085f;
        (float x, float thick)[] line = [(-0.5f, 0), (-0.48f, 0.6f), (-0.36f, 1), (0.28f, 1), (0.40f, 0.8f), (0.5f, 0.05f)];
        // The six points have t of 0, 0.2 and so on to 1, so t * 5 rounds back to the index in the
        // line; a point more or less needs another factor. The nose colour begins at the fifth
        // point, where t is 0.8.
        s.Tube(Array.ConvertAll(line, l => new Vector3(l.x * length, 0, 0)), 9, t => r * line[(int)MathF.Round(t * 5)].thick,
            t => t > 0.65f ? nose : body);
        for (var i = 0; i < 4; i++)
        {
            // Moved out from the axis first, then turned about it, which carries the fins round
            // the body. The extra eighth of a turn sets them crosswise, and at 0.7 of the radius
            // their roots are buried in the hull.
            s.Place = Matrix4x4.CreateTranslation(-0.3f * length, r * 0.7f, 0)
                * Matrix4x4.CreateRotationX(i * MathF.PI / 2 + MathF.PI / 4);
            s.Fin(new FinShape(0.18f * length, 0.13f * length, 0.09f * length, 0.6f, 0.012f * length), 2, _ => nose);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    public static Sculptor Spear(float length, Colour shaft, Colour tip)
    {
        var s = new Sculptor();
        s.Tube([new(-length / 2, 0, 0), new(length * 0.4f, 0, 0)], 5, _ => length * 0.016f, _ => shaft);
        // Starts 0.03 lengths before the shaft ends, so that no gap shows between them.
        s.Spike(new(length * 0.37f, 0, 0), new(length / 2, 0, 0), Vector3.UnitY, length * 0.05f, length * 0.018f, tip, Colour.White);
        foreach (var up in new[] { 1, -1 })
            s.Leaf(Hex("E8402E"), Hex("E8402E"), new(-length * 0.38f, 0, 0), new(-length * 0.5f, up * length * 0.05f, 0), new(-length * 0.46f, 0, 0));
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
                // Shifting the same three numbers round gives three corners for each pair of
                // signs. The caps reach 0.409, just outside the ball's 0.4, or they would be lost
                // in its surface.
                Vector3[] ways = [new(0, a, b), new(a, b, 0), new(b, 0, a)];
                foreach (var way in ways) s.Cap(Vector3.Zero, 0.409f, way, 21, 5, black, black);
            }
        }
        return s;
    }

    public static Sculptor Tyre()
    {
        var s = new Sculptor();
        s.NewSurface();
        s.Sheet(15, 8, (r, c) =>
        {
            // The last row and column wrap to the first, which closes the ring both ways. Lighter
            // tread sits on every other row of the outermost column; an even 14 lets that pattern
            // meet itself at the seam.
            float a = r % 14 * MathF.Tau / 14, b = c % 7 * MathF.Tau / 7;
            var far = 0.34f + 0.13f * MathF.Cos(b);
            return (new Vector3(MathF.Cos(a) * far, -MathF.Sin(a) * far, 0.12f * MathF.Sin(b)),
                c % 7 == 0 && r % 2 == 0 ? Hex("3A3E48") : Hex("20232B"));
        });
        return s;
    }

    public static Sculptor Can(Colour paint)
    {
        var s = new Sculptor();
        s.Place = Matrix4x4.CreateRotationZ(0.7f);
        s.Lathe([(0.005f, 0.19f), (0.085f, 0.19f), (0.11f, 0.16f)], 9, _ => Hex("D5DEE8"));
        // Shares its rims with the two lids, so the body closes while the colour still changes
        // sharply at the edge.
        s.Lathe([(0.11f, 0.16f), (0.11f, -0.16f)], 9, p => p.X > 0 ? paint : Colour.Lerp(paint, Colour.White, 0.4f));
        s.Lathe([(0.11f, -0.16f), (0.085f, -0.19f), (0.005f, -0.19f)], 9, _ => Hex("D5DEE8"));
        s.Place = Matrix4x4.Identity;
        return s;
    }
}
