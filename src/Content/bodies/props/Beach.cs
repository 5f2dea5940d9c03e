/*
 * Sculpts the scenery of the shore out of simple solids and sheets, coloured point by point. The
 * public methods stand alone: each starts a Sculptor of its own, fills it and hands it back
 * unbuilt, so the caller makes the mesh and places it. Only Barrels adds to a sculptor it is
 * given, the pier's. Sheets that close into a ring repeat their first column at the end, by a
 * remainder or a full turn, and strips that must not blend their colours get points of their own.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>What stands above the water: palms, umbrellas, piers, huts, toys.</summary>
public static class Beach
{
    /// <summary>A leaning trunk with rings and leaves that hang.</summary>
    public static Sculptor Palm(int seed, float tall = 4.2f)
    {
        var s = new Sculptor();
        // Noise from 0 to 1 gives a lean of -0.64 to 0.96, so more palms lean to +x than to -x.
        var lean = (Contour.Noise(seed) - 0.4f) * 1.6f;
        var path = new Vector3[8];
        // The square of t lets the trunk leave the ground upright and bend more towards the top;
        // the foot is sunk 0.1 so that no gap shows on uneven ground.
        for (var i = 0; i < 8; i++) { var t = i / 7f; path[i] = new Vector3(lean * t * t, tall * t - 0.1f, 0); }
        s.Tube(path, 7, t => 0.17f * (1 - 0.42f * t) * (1 + 0.06f * MathF.Cos(t * 7 * MathF.Tau)),
            t => (int)(t * 7 + 0.5f) % 2 == 0 ? Hex("A8794A") : Hex("8A5E38"));
        var top = path[^1];
        for (var i = 0; i < 8; i++)
        {
            var turn = (i + 0.3f * Contour.Noise(seed + i)) * MathF.Tau / 8;
            var away = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn));
            var across = new Vector3(-away.Z, 0, away.X);
            var length = 1.5f + 0.4f * Contour.Noise(seed * 3 + i);
            s.NewSurface();
            s.Sheet(6, 3, (r, c) =>
            {
                var t = r / 5f;
                // The sine lifts the leaf and the square pulls it down: about 0.22 above the crown
                // at t = 0.4, but 0.8 below it at the tip.
                var middle = top + away * length * t + new Vector3(0, 0.55f * MathF.Sin(t * 2.2f) - 1.25f * t * t, 0);
                // Widest near t = 0.42. Min stops the sine at half a turn, so the tip closes to a
                // point; beyond that the width would turn negative and the edges would cross. Odd
                // rows are narrower, which makes the edge ragged.
                var wide = 0.27f * MathF.Sin(MathF.Min(1, t * 0.9f + 0.12f) * MathF.PI) * (r % 2 == 0 ? 1 : 0.82f);
                return (middle + across * wide * (c - 1) - new Vector3(0, c == 1 ? 0 : wide * 0.55f, 0),
                    Colour.Lerp(Hex("1F7A3A"), Hex("8ED64A"), t * 0.7f + (c == 1 ? 0.25f : 0)));
            });
        }
        for (var i = 0; i < 3; i++) s.Ball(top + new Vector3(MathF.Cos(i * 2.1f) * 0.17f, -0.14f, MathF.Sin(i * 2.1f) * 0.17f), 0.12f, 4, Hex("6B4226"));
        // Sway grows with the distance from the trunk's top, not from the origin, so a leaning
        // palm moves about its own crown. A leaf point 1.5 out gets (1.5 - 0.2) * 0.35 = 0.455;
        // below tall - 1.6 nothing moves.
        return s.Sway(p =>
            p.Y > tall - 1.6f ? MathF.Max(0, (new Vector2(p.X, p.Z) - new Vector2(top.X, 0)).Length() - 0.2f) * 0.35f : 0);
    }

    public static Sculptor Umbrella(Colour one, Colour two)
    {
        var s = new Sculptor();
        s.Tube([new(0, -0.1f, 0), new(0, 2.15f, 0)], 5, _ => 0.035f, _ => Hex("F2EBDD"));
        for (var c = 0; c < 10; c++)
        {
            var colour = c % 2 == 0 ? one : two;
            // A surface for each of the ten panels, so the two colours meet in a sharp edge. The
            // last row falls steeply and makes the hanging rim.
            s.NewSurface();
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
            // Five bands of 0.112 fill z -0.28 to 0.28, just inside the rails. The sine sags the
            // cloth between its fixed ends: row 1 lies at 0.92 - 0.25 - 0.10 = 0.57.
            s.Sheet(4, 2, (r, c) => (new Vector3(-0.5f + r * 0.32f, 0.92f - r * 0.25f - 0.12f * MathF.Sin(r / 3f * MathF.PI), -0.28f + (band + c) * 0.112f),
                band % 2 == 0 ? cloth : Colour.White));
        }
        return s;
    }

    public static Sculptor Towel(Colour one, Colour two)
    {
        var s = new Sculptor();
        // The lambdas share the one variable i, so the stripes need Box to ask for its colours
        // before the loop moves on.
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
            // The rings run along x from pole to pole about a centre 0.3 high, so the ball rests
            // on y = 0. The least radius keeps the poles from shrinking to nothing.
            var a = i * MathF.PI / 6; var r = MathF.Max(0.004f, 0.3f * MathF.Sin(a));
            outline[i] = new Section(-0.3f * MathF.Cos(a), 0.3f + r, 0.3f - r, r);
        }
        // The angle about the x axis, as a share of a turn, picks one of six panels: straight up
        // is 0.25, times 6 is 1.5, so panel 1, white. The last remainder catches a share that
        // rounds up to 1.
        s.Patchwork(outline, 12,
            (p, _) => colours[(int)MathF.Floor(Maths.Repeat(MathF.Atan2(p.Y - 0.3f, p.Z) / MathF.Tau, 1) * 6) % 6]);
        return s;
    }

    /// <summary>A section of a wooden pier, 4 long, that floats on barrels; its deck lies at the given height.</summary>
    public static Sculptor Pier(float high = 2.4f)
    {
        var s = new Sculptor { IsFarBehind = true };
        // Planks 0.47 wide at steps of 0.5 leave gaps of 0.03 and end at 1.985, so sections set 4
        // apart carry on the same spacing.
        for (var i = 0; i < 8; i++)
            s.Box(new(-1.75f + i * 0.5f, high, 0), new(0.235f, 0.06f, 1.1f), _ => Colour.Lerp(Hex("B98550"), Hex("8F6238"), Contour.Noise(i * 3)));
        foreach (var z in new[] { -0.85f, 0.85f })
        {
            s.Box(new(0, high - 0.14f, z), new(2, 0.08f, 0.08f), _ => Hex("7A5230"));
            foreach (var x in new[] { -1.3f, 1.3f })
            {
                s.Tube([new(x, high - 1.1f, z), new(x, high + 0.55f, z)], 5, _ => 0.12f, t => Colour.Lerp(Hex("4A5E4A"), Hex("8A6038"), t * 1.4f));
            }
        }
        Barrels(s, high - 1.1f, -0.85f);
        return s;
    }

    /// <summary>Two old drums in a row carry it; those behind them would hardly be seen. They rust at their hoops, and weed hangs from them.</summary>
    private static void Barrels(Sculptor s, float y, float z)
    {
        (float X, float Radius, float Light)[] rings = [(0.05f, 0, 0.5f), (0.06f, 0.36f, 0.6f), (0.5f, 0.42f, 1), (0.58f, 0.46f, 0.5f), (0.66f, 0.42f, 1),
            (1.1f, 0.42f, 0.9f), (1.18f, 0.46f, 0.45f), (1.7f, 0.36f, 0.6f), (1.71f, 0, 0.5f)];
        for (var side = -1; side <= 1; side += 2)
        {
            var paint = Lerp(Hex("D07848"), Hex("8C9CA0"), side < 0 ? 0.1f : 0.75f);
            s.NewSurface();
            s.Sheet(rings.Length, 9, (r, c) =>
            {
                // The left drum mirrors x, so its rings are read backwards: both drums then run
                // from low x to high x and their faces turn the same way. Rings of radius 0 close
                // the ends.
                var ((x, radius, light), (sin, cos)) = (rings[side > 0 ? r : rings.Length - 1 - r], MathF.SinCos(c % 8 * MathF.Tau / 8));
                // Green creeps in from cos 0.35 near the middle down to -0.5, and covers the
                // underside fully.
                var tone = Colour.Lerp(paint * light, Hex("3C5C40") * (0.7f + 0.3f * light), Maths.Between(0.35f, -0.5f, cos)).WithAlpha(0.4f);
                return (new Vector3(side * x, y + radius * cos, z - radius * sin), tone);
            });
        }
        for (var i = 0; i < 13; i++)
        {
            // The product of two noises makes short weed commoner than long; lengths run from 0.2
            // to 1.1.
            var (down, aside) = (0.2f + 0.9f * Contour.Noise(i + 20) * Contour.Noise(i + 40), 0.3f * (Contour.Noise(i + 60) - 0.5f));
            // The roots lie about 0.34 from the drum's axis, inside its narrowest hoop of 0.36, so
            // no strand starts in the open.
            var foot = new Vector3(1.6f * (2 * Contour.Noise(i + 5) - 1), y - 0.27f, z - 0.2f);
            s.Leaf(Hex("3C6040"), Hex("84A050"), foot + new Vector3(0.07f, 0, 0), foot - new Vector3(0.07f, 0, 0), foot + new Vector3(aside, -down, 0));
        }
    }

    /// <summary>A bar under a roof of straw.</summary>
    public static Sculptor Hut()
    {
        var s = new Sculptor();
        foreach (var x in new[] { -1.2f, 1.2f })
            foreach (var z in new[] { -0.7f, 0.7f }) s.Tube([new(x, -0.1f, z), new(x, 2, z)], 6, _ => 0.08f, _ => Hex("A8794A"));
        s.Box(new(0, 0.5f, -0.7f), new(1.3f, 0.5f, 0.12f), p => p.Y > 0.6f ? Hex("FFB35A") : Hex("D9804A"));
        s.Box(new(0, 1.05f, -0.72f), new(1.45f, 0.06f, 0.28f), _ => Hex("8A5E38"));
        for (var layer = 0; layer < 3; layer++)
        {
            // Each layer hangs 0.18 below the top of the one beneath, 2.07 against 2.25, so no gap
            // shows between them. Odd columns drop 0.1 further and fray the edge.
            var (low, high) = (1.75f + layer * 0.32f, 2.25f + layer * 0.32f);
            s.NewSurface();
            s.Sheet(2, 17, (r, c) =>
            {
                var angle = c % 16 * MathF.Tau / 16;
                var far = (r == 0 ? 0.75f : 1.9f - layer * 0.35f) - layer * 0.2f;
                return (new Vector3(MathF.Cos(angle) * far, r == 0 ? high : low - (c % 2) * 0.1f, -MathF.Sin(angle) * far * 0.75f),
                    c % 2 == 0 ? Hex("E8C46A") : Hex("C99A42"));
            });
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
            // Moves the lathe's axis to the tower; it must be put back before the flag, or that
            // would stand on the last tower.
            s.Place = Matrix4x4.CreateTranslation(x, 0, z);
            s.Lathe([(0.01f, tall), (0.15f, tall), (0.15f, tall - 0.07f), (0.12f, tall - 0.08f), (0.14f, 0.1f)], 8,
                p => p.Y > tall - 0.09f ? sand : dark);
        }
        s.Place = Matrix4x4.Identity;
        s.Tube([new(0, 0.7f, 0), new(0, 1.1f, 0)], 4, _ => 0.012f, _ => Hex("8A5E38"));
        s.Leaf(Hex("FF4A4A"), Hex("FF4A4A"), new(0, 1.1f, 0), new(0.2f, 1.03f, 0), new(0, 0.95f, 0));
        return s;
    }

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
                    // Course k runs from k/4 to (k+1)/4 of its section. Neighbours meet at the
                    // same height but have their own points, so the dark foot of one stands hard
                    // against the light head of the next.
                    var (t, (sin, cos)) = ((k + row) / 4f, MathF.SinCos(c % 14 * MathF.PI / 7));
                    var radius = float.Lerp(r, wide, t);
                    return (new Vector3(radius * cos, float.Lerp(y, low, t), -radius * sin),
                        (i % 2 == 0 ? Hex("F04830") : Hex("FFF8EC")) * (row == 0 ? 1 : 0.84f));
                });
            }
        s.Lathe([(1.2f, 0.35f), (1.38f, 0.3f), (1.42f, -0.2f)], 14, static p => Hex("C0B09C") * (p.Y > 0.3f ? 1.1f : 0.8f));
        // A door, and windows up the stairs.
        s.Box(new(0.15f, 0.75f, -1.14f), new(0.34f, 0.52f, 0.07f), static _ => White);
        s.Box(new(0.15f, 0.72f, -1.18f), new(0.25f, 0.45f, 0.07f), static p => Hex("2C7CA8") * (p.Y > 0.8f ? 1 : 0.7f));
        for (var i = 0; i < 3; i++)
        {
            // Each window steps inwards by 0.095 because the tower narrows: at y 2.3 the wall is
            // about 1.01 in radius, which at x 0.25 puts it at z -0.98.
            var at = new Vector3(0.25f - 0.2f * i, 2.3f + 1.45f * i, -0.98f + 0.095f * i);
            s.Box(at, new(0.19f, 0.27f, 0.05f), i % 2 == 0 ? static _ => White : static _ => Hex("D83828"));
            s.Box(at - new Vector3(0, 0, 0.03f), new(0.12f, 0.2f, 0.05f), static p => Hex("FFD878").WithAlpha(0));
        }
        s.Lathe([(0.01f, 6.75f), (1.0f, 6.75f), (1.0f, 6.6f), (0.72f, 6.4f)], 14, static p => Hex("3A4658") * (p.Y > 6.7f ? 1.3f : 0.9f));
        for (var i = 0; i < 10; i++)
        {
            // The rail runs from this post to the next, and the tenth reaches a full turn and
            // closes the ring. Even steps add the five bars round the lamp, at 0.54, clear of its
            // glass at 0.48.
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
}
