/*
 * Builds boats out of one parametric hull and simple fittings, and a submarine that has a body of
 * its own. A public method makes a Sculptor, calls Hull, adds seats, masts or cabins in boat
 * coordinates and returns it; Propeller, Tyre and Sail add to the Sculptor they are given. Region
 * and Place on that Sculptor are the shared state, and they hold for what is added after them.
 * Hull lays its outside in the caller's Region and then sets it to 0, so what hangs outside must
 * come first. Place must be back at identity before parts in boat coordinates follow.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.boats;

/// <summary>Chunky boats with stripes. The water line is y = 0, the bow points to +x.</summary>
public static partial class Boats
{
    /// <summary>
    /// Marks the corners of a hull, and of what hangs on it and so is made before it: they hide who is behind them. Whoever leaps over the deck is seen
    /// before all that is aboard, and over a submarine before its tower.
    /// </summary>
    private const float Outside = -1;

    /// <summary>
    /// A hull of planks that lie over one another, with a stripe, a rail of pale wood and an open deck inside. Larger ones have a propeller under
    /// their stern, which sharks see more often than the deck.
    /// </summary>
    private static void Hull(Sculptor s, float length, float width, float depth, float side, Colour paint, Colour stripe,
        Colour keel, Colour deck, float sheer = 0.35f)
    {
        // Stations along the hull, from t = 0 at the stern to t = 1 at the bow, so r is divided by
        // 7.
        const int Rings = 8;
        // Decides both on the propeller and on the raised keel in Deep: 8.4 has them, 7.4 does
        // not.
        var hasEngine = length > 8;
        // Half the width at t. It widens from 85% at the stern to full at t = 0.2, stays so to
        // about 0.47, and then closes to 0 at the bow. Both Max calls keep negative numbers out of
        // a fractional power, which would give NaN.
        float Wide(float t) =>
            width * MathF.Pow(MathF.Max(0, 1 - MathF.Pow(MathF.Max(0, t * 1.9f - 0.9f), 2.2f)), 0.7f)
                * (0.85f + 0.15f * MathF.Min(1, t * 5));
        // The rail is nearly level aft and sweeps up late: halfway along it has gained about 18%
        // of the sheer, at the bow all of it.
        float Rail(float t) => side + sheer * MathF.Pow(t, 2.5f);
        // Room for the propeller.
        float Deep(float t) => depth * (1 - 0.7f * MathF.Pow(t, 3)) * (hasEngine ? 0.35f + 0.65f * Maths.SmoothStep(0, 1, Maths.Between(0.02f, 0.24f, t)) : 1);
        // The planks from the rail to the keel.
        var wood = Colour.Lerp(deck, White, 0.35f);
        var foul = Colour.Lerp(keel, Hex("2C6848"), 0.35f);
        (float Wide, float High, Colour Below)[] ring = [(0.95f, 1, wood), (1.02f, 0.99f, wood), (1.02f, 0.9f, paint * 0.5f), (0.99f, 0.88f, paint),
            (1, 0.7f, stripe), (0.99f, 0.5f, paint), (0.96f, 0.26f, paint), (0.91f, 0.04f, Colour.Lerp(White, keel, 0.12f)), (0.89f, -0.06f, keel),
            (0.78f, -0.42f, keel), (0.5f, -0.76f, foul), (0, -1, foul)];
        // Turns a station, a row of the ring table and a side into a point. Rows with a positive
        // High are measured against the rail, those with a negative one against the keel, so both
        // can curve on their own while the table stays the same. The last row has width 0, where
        // the two sides meet.
        Vector3 At(float t, int c, int z)
        {
            var (wide, high, _) = ring[c];
            // Only rows above the water lean forward. On a hull of 8.4 the keel ends at x = 4.2
            // and the rail at about 5.21.
            return new Vector3((t - 0.5f) * length + (high > 0 ? high * 0.12f * length * t * t : 0), high > 0 ? high * Rail(t) : high * Deep(t),
                z * Wide(t) * wide);
        }
        foreach (var z in new[] { -1, 1 })
        {
            s.NewSurface();
            for (var c = 0; c + 1 < ring.Length; c++)
            {
                // Each plank lies in the shadow of the one above it.
                s.Sheet(Rings, 2, (r, k) =>
                {
                    // The columns swap places between the two sides. Mirroring alone would reverse
                    // the winding, and one side would face inwards.
                    var isLower = (k == 0) == (z > 0);
                    // Neighbouring strips do not share corners, so the bright lower edge of one
                    // meets the dark upper edge of the next without blending.
                    return (At(r / (Rings - 1f), isLower ? c + 1 : c, z),
                        (ring[c].Below * ((isLower ? 1.06f : 0.8f) - 0.1f * Contour.Noise(r * 13 + c * 7))).WithAlpha(0.5f));
                });
            }
        }
        // Stern, deck, and the rail's inner side.
        s.NewSurface();
        // Closes the stern at t = 0 with one quad from side to side for each strip. The last one
        // is a triangle in effect, as both its lower corners lie on the keel.
        for (var c = 0; c + 1 < ring.Length; c++)
        {
            int Of(int row, int z) => s.Corner(At(0, row, z), (ring[c].Below * (row == c ? 0.7f : 0.95f)).WithAlpha(0.5f));
            s.Quad(Of(c, -1), Of(c, 1), Of(c + 1, 1), Of(c + 1, -1));
        }
        // This must come before Region changes, as it belongs to the outside. Propeller also
        // leaves Place at identity, so a long hull has to be built with Place at identity, or its
        // deck would part from its planks.
        if (hasEngine) Propeller(s, new(-0.445f * length, -0.55f * depth, 0), 0.44f * depth);
        // From here on it holds for the deck and for what the caller adds later, unless the caller
        // sets it again.
        s.Region = 0;
        s.NewSurface();
        s.Sheet(Rings, 2,
            (r, k) =>
                {
                    var t = r / (Rings - 1f);
                    // The deck lies 45% of the side height below the rail and at 93% of the width,
                    // inside the planks.
                    return (new Vector3((t - 0.5f) * length + 0.05f * length * t * t, Rail(t) - side * 0.45f, (1 - k * 2) * Wide(t) * 0.93f), deck);
                });
        foreach (var z in new[] { -1, 1 })
        {
            s.NewSurface();
            s.Sheet(Rings, 2,
                (r, k) =>
                    {
                        // The test is the opposite of the one for the planks, so these faces look
                        // inwards over the deck.
                        var t = r / (Rings - 1f); var low = (k == 0) != (z > 0);
                        // The low edge repeats the deck's numbers (0.05, 0.45, 0.93) and the high
                        // edge those of the first ring (0.12, 0.95). Change one without the other
                        // and a gap opens.
                        return (new Vector3((t - 0.5f) * length + (low ? 0.05f : 0.12f) * length * t * t,
                            Rail(t) - (low ? side * 0.45f : 0), z * Wide(t) * (low ? 0.93f : 0.95f)),
                            paint * (low ? 0.5f : 0.85f));
                    });
        }
    }

    /// <summary>Brass blades on a shaft, and the rudder behind them.</summary>
    private static void Propeller(Sculptor s, Vector3 at, float radius)
    {
        var brass = Hex("F0B840");
        s.Tube([at + new Vector3(5 * radius, 0.3f * radius, 0), at - new Vector3(0.2f * radius, 0, 0)], 5, _ => 0.15f * radius, _ => Hex("5C6878"));
        for (var i = 0; i < 4; i++)
        {
            // The order counts: the blade is first twisted about its own length, then turned round
            // the shaft in quarter turns, and only then moved to the hub.
            s.Place = Matrix4x4.CreateRotationY(0.8f) * Matrix4x4.CreateRotationX(i * MathF.PI / 2 + 0.4f) * Matrix4x4.CreateTranslation(at);
            s.Ball(new(0, 0.6f * radius, 0), new Vector3(0.32f, 0.44f, 0.06f) * radius, 3, 4, p => brass * (0.75f + 0.3f * p.Y));
        }
        // The hub and the rudder already contain the position, and would be moved twice under the
        // last blade's Place.
        s.Place = Matrix4x4.Identity;
        s.Ball(at, new Vector3(0.3f, 0.2f, 0.2f) * radius, 3, 5, _ => brass);
        s.Box(at - new Vector3(0.75f * radius, 0, 0), new Vector3(0.25f, 1, 0.08f) * radius, _ => Hex("8C3028"));
    }

    public static Sculptor Dinghy(Colour paint, Colour stripe)
    {
        var s = new Sculptor();
        Hull(s, 3.2f, 0.72f, 0.35f, 0.5f, paint, stripe, Hex("F4EFE2"), Hex("C9935A"), 0.2f);
        foreach (var x in new[] { -0.8f, 0.25f }) s.Box(new(x, 0.40f, 0), new(0.14f, 0.035f, 0.66f), _ => Hex("E0B070"));
        s.Box(new(-1.72f, 0.45f, 0), new(0.13f, 0.2f, 0.12f), _ => Hex("3A4658"));
        // The motor hangs behind the stern at x = -1.6, and its shaft reaches below the keel,
        // which is 0.35 deep.
        s.Tube([new(-1.72f, 0.3f, 0), new(-1.76f, -0.45f, 0)], 5, _ => 0.05f, _ => Hex("8896A6"));
        return s;
    }

    /// <summary>A fisherman's boat with cabin, crane and nets: 9 long.</summary>
    public static Sculptor Fishing(Colour paint, Colour stripe)
    {
        var s = new Sculptor { Region = Outside };
        // The tyres come before Hull so that they count as outside. At z = 1.56 they touch the
        // side, whose half width is 1.55.
        for (var i = 0; i < 4; i++) foreach (var z in new[] { -1, 1 }) Tyre(s, new(-2.9f + i * 1.25f, 0.62f, z * 1.56f), z);
        Hull(s, 8.4f, 1.55f, 1.0f, 1.15f, paint, stripe, Hex("8E2F2A"), Hex("D2A468"), 0.9f);
        s.Cabin(new(0.6f, 1.55f, 0), new(1.15f, 0.95f, 0.95f), Hex("FFFAF0"));
        s.Box(new(0.65f, 2.58f, 0), new(1.4f, 0.10f, 1.15f), _ => stripe);
        s.Windows(new(0.05f, 1.85f, 0.95f), 2, 0.9f, new(0.3f, 0.27f), Hex("3CA8D8"));
        s.Box(new(1.76f, 1.85f, 0), new(0.02f, 0.3f, 0.7f), p => p.Y > 1.85f ? Hex("B8F0FF") : Hex("2C7CA8"));
        // Under the eaves hang a lamp and a coiled rope, and a light stands on the roof.
        s.Ball(new(1.5f, 2.78f, 0), 0.13f, 3, Hex("FFE890").WithAlpha(0));
        s.Box(new(0.65f, 2.45f, 0), new(1.28f, 0.05f, 1.05f), _ => stripe * 0.55f);
        s.Lathe([(0.01f, 3.4f), (0.19f, 3.4f), (0.19f, 3.2f), (0.17f, 2.6f)], 8,
            p => p.Y > 3.15f ? Hex("2A3442") : Hex("FF7A2A"));
        s.Tube([new(-2.3f, 0.8f, 0), new(-2.4f, 3.9f, 0)], 6, _ => 0.09f, _ => Hex("F2EBDD"));
        s.Tube([new(-2.35f, 2.6f, 0), new(-4.3f, 3.5f, 0)], 5, _ => 0.06f, _ => Hex("F2EBDD"));
        // The stay runs from near the top of the mast to the end of the boom at (-4.3, 3.5); move
        // that point in both.
        s.Tube([new(-2.4f, 3.85f, 0), new(-4.3f, 3.5f, 0)], 3, _ => 0.018f, _ => Hex("3A4658"));
        s.Ball(new(-3.2f, 0.95f, 0.2f), new Vector3(0.55f, 0.35f, 0.6f), 3, 7, p => p.Y > 0 ? Hex("3FA08A") : Hex("2A7A6A"));
        return s;
    }

    /// <summary>An old tyre that keeps a hull from the quay. Its back is never seen.</summary>
    private static void Tyre(Sculptor s, Vector3 middle, int side)
    {
        s.NewSurface();
        s.Sheet(3, 9, (r, c) =>
        {
            // The radii are 0.29, 0.205 and 0.12, and the middle row bulges out by 0.14. Column 8
            // repeats column 0 to close the ring, and -side reverses the turn so that the front
            // faces outwards on either side.
            var ((sin, cos), radius) = (MathF.SinCos(c % 8 * MathF.PI / 4 * -side), 0.29f - 0.085f * r);
            return (middle + new Vector3(cos * radius, sin * radius, r == 1 ? 0.14f * side : 0), Hex("2C3440") * (r == 1 ? 1.3f : 0.8f));
        });
    }

    public static Sculptor Speedboat(Colour paint, Colour stripe)
    {
        var s = new Sculptor();
        Hull(s, 5, 0.95f, 0.5f, 0.75f, paint, stripe, Hex("FFFFFF"), Hex("F4EFE2"), 0.25f);
        s.NewSurface();
        s.Sheet(2, 6,
            (r, c) =>
                {
                    var a = (c / 5f * 2 - 1) * 1.15f;
                    return (new Vector3(0.35f + MathF.Cos(a) * 0.55f - r * 0.30f, 0.72f + r * 0.42f, -MathF.Sin(a) * 0.8f), Hex("8FE0F5"));
                });
        s.NewSurface();
        s.Sheet(2, 6,
            (r, c) =>
                {
                    // The same curve as above, walked the other way, gives the windscreen its
                    // second face in a paler tone. Keep both formulas alike, or the faces come
                    // apart.
                    var a = (1 - c / 5f * 2) * 1.15f;
                    return (new Vector3(0.35f + MathF.Cos(a) * 0.55f - r * 0.30f, 0.72f + r * 0.42f, -MathF.Sin(a) * 0.8f), Hex("CFF3FF"));
                });
        foreach (var z in new[] { -0.4f, 0.4f })
        {
            s.Box(new(-0.55f, 0.62f, z), new(0.28f, 0.09f, 0.28f), _ => stripe);
            s.Box(new(-0.85f, 0.85f, z), new(0.07f, 0.28f, 0.28f), _ => stripe);
        }
        s.Box(new(-2.6f, 0.65f, 0), new(0.24f, 0.34f, 0.26f), p => p.Y > 0.8f ? Hex("2A3442") : paint);
        return s;
    }

    public static Sculptor Sailboat(Colour paint, Colour sail)
    {
        var s = new Sculptor();
        Hull(s, 5.4f, 0.95f, 0.6f, 0.7f, paint, Hex("FFFFFF"), Hex("2A4A7A"), Hex("D2A468"), 0.35f);
        s.Tube([new(0.3f, 0.4f, 0), new(0.3f, 6, 0)], 6, _ => 0.06f, _ => Hex("F2EBDD"));
        s.Tube([new(0.3f, 1.15f, 0), new(-2.2f, 1.15f, 0)], 5, _ => 0.045f, _ => Hex("F2EBDD"));
        // At up = 1 the width is 0, so the mainsail ends in a point at 5.85. The sine bellies the
        // cloth between its edges and is 0 on both.
        Sail(s, 5, 3, static (up, along) => new(0.2f - 2.3f * along * (1 - up), 1.25f + 4.6f * up, -0.28f * MathF.Sin(along * MathF.PI) * (1 - up)),
            row => row is 1 or 3 ? Hex("FFFFFF") : sail);
        // Here the after edge stands upright at x = 0.45, while the fore edge slopes from 2.65 up
        // to meet it.
        Sail(s, 5, 2, static (up, along) => new(2.65f - 2.2f * (along + up * (1 - along)), 1 + 4.2f * up, -0.22f * MathF.Sin(along * MathF.PI) * (1 - up)),
            row => row == 0 ? sail : Hex("FFFFFF"));
        return s;
    }

    /// <summary>The sun stands behind most sails and shines through them.</summary>
    private const float Translucent = 0.05f;

    /// <summary>Cloths sewn one above the other, each of one colour, with a seam between them.</summary>
    private static void Sail(Sculptor s, int cloths, int fields, Func<float, float, Vector3> at, Func<int, Colour> colour)
    {
        // The cloth is laid twice with opposite winding, so that it can be seen from both sides.
        for (var side = 0; side < 2; side++)
        {
            s.NewSurface();
            for (var r = 0; r < cloths; r++)
                for (var c = 0; c < fields; c++)
                {
                    // Each field makes its own corners, so colours do not blend across cloths. The
                    // lower edge of a cloth is darkened to 84%, which draws the seam.
                    int At(int row, int column) => s.Corner(at(row / (float)cloths, column / (float)fields),
                        (colour(r) * (row == r ? 0.84f : 1)).WithAlpha(Translucent));
                    var (a, b, d, e) = (At(r, c), At(r, c + 1), At(r + 1, c + 1), At(r + 1, c));
                    if (side == 0) s.Quad(e, d, b, a);
                    else s.Quad(a, b, d, e);
                }
        }
    }

    /// <summary>A wave runner with a seat.</summary>
    public static Sculptor JetSki(Colour paint, Colour stripe)
    {
        var s = new Sculptor();
        Hull(s, 2.5f, 0.42f, 0.25f, 0.35f, paint, stripe, Hex("FFFFFF"), paint * 0.8f, 0.12f);
        s.Loft(Sculptor.Sections(7, new Section(-1.0f, 0.45f, 0.2f, 0.2f), new Section(-0.4f, 0.68f, 0.2f, 0.24f),
            new Section(0.15f, 0.72f, 0.2f, 0.22f), new Section(0.6f, 0.72f, 0.2f, 0.3f), new Section(1.15f, 0.4f, 0.25f, 0.12f)), 9,
            (p, up) => p.X < 0.1f && up > 0.5f ? Hex("20242C") : up > 0.2f ? stripe : paint);
        s.Tube([new(0.35f, 0.9f, -0.34f), new(0.45f, 0.98f, 0), new(0.35f, 0.9f, 0.34f)], 5, _ => 0.04f, _ => Hex("20242C"));
        // The column ends just short of the middle of the handlebar, at (0.45, 0.98).
        s.Tube([new(0.6f, 0.65f, 0), new(0.44f, 0.98f, 0)], 5, _ => 0.06f, _ => paint);
        return s;
    }

    /// <summary>A round yellow submarine with bull's-eyes.</summary>
    public static Sculptor Submarine(Colour paint, Colour stripe)
    {
        var s = new Sculptor { Region = Outside };
        // Plates of steel, riveted together, round a blunt nose.
        Section[] hull = [new(-5.2f, 0.3f, -0.3f, 0.3f), new(-4.4f, 0.75f, -0.75f, 0.75f), new(-3.4f, 1.15f, -1.15f, 1.15f), new(-2.3f, 1.42f, -1.42f, 1.42f),
            new(-1, 1.57f, -1.57f, 1.57f), new(0.3f, 1.6f, -1.6f, 1.6f), new(1.7f, 1.6f, -1.6f, 1.6f), new(3, 1.52f, -1.52f, 1.52f), new(4, 1.3f, -1.3f, 1.3f),
            new(4.8f, 0.92f, -0.92f, 0.92f), new(5.25f, 0.5f, -0.5f, 0.5f), new(5.4f, 0.03f, -0.03f, 0.03f)];
        // Noise is taken once per cell, so a plate has one tone. Adding 9 keeps x positive from
        // the stern at -5.2 on; the cast cuts towards 0 and would otherwise make the cell around 0
        // twice as long.
        s.Patchwork(hull, 16, (p, up) => (MathF.Abs(up) < 0.2f ? stripe : up > 0 ? paint : Colour.Lerp(paint, stripe, 0.45f))
                * (0.9f + 0.14f * Contour.Noise((int)(p.X + 9) * 5 + (int)(up * 2 + 3))));
        s.Region = 0;
        // The tower starts at y = 1.2, well inside the hull of radius 1.6, so no gap shows at its
        // foot.
        s.Loft([new(-0.9f, 2.7f, 1.2f, 0.5f), new(-0.85f, 2.75f, 1.2f, 0.55f), new(0.8f, 2.75f, 1.2f, 0.55f), new(1.1f, 2.6f, 1.2f, 0.4f)], 10,
            (_, up) => up > 0.7f ? stripe : paint, 0.6f);
        s.Tube([new(0.3f, 2.6f, 0), new(0.3f, 3.6f, 0), new(0.75f, 3.6f, 0)], 6, _ => 0.1f, _ => Hex("3A4658"));
        // The tower and its periscope got Region 0; the portholes and fins belong to the outside
        // again.
        s.Region = Outside;
        // The portholes take the hull's width from its own sections, and so follow it when those
        // change.
        var wide = Contour.Through(Array.ConvertAll(hull, static it => (it.X, it.HalfWidth)));
        foreach (var z in new[] { -1, 1 })
            for (var i = 0; i < 4; i++)
            {
                // The rims lie in the hull all round: who looks from its nose would see them float beside it.
                var (x, away) = (-1.35f + i * 1.4f, new Vector3(0, 0.3f, z).Unit());
                // The middle lies 0.46 below the surface: where the hull is about 1.6 wide, at
                // 1.14. The rim of 0.55 then stands out by 0.09 and its edge sinks into the hull;
                // the pane, at 0.57, lies just before the rim.
                var at = new Vector3(x, 0, 0) + away * (wide.At(x) - 0.46f);
                s.Cap(at, 0.55f, away, 50, 9, Hex("B5763A"), Hex("8A5526"));
                s.Cap(at, 0.57f, away, 36, 9, Hex("BFF5FF") with { A = 0.02f }, Hex("5FC8E8"));
            }
        for (var i = 0; i < 4; i++)
        {
            s.Place = Matrix4x4.CreateRotationX(i * MathF.PI / 2) * Matrix4x4.CreateTranslation(-4.2f, 0, 0);
            s.Fin(new FinShape(1.2f, 1.7f, 0.6f, 0.6f, 0.08f), 3, _ => stripe);
            // Four blades behind the hull's end, turned 0.6 further than the fins so that the fins
            // do not hide them in line.
            s.Place = Matrix4x4.CreateRotationX(i * MathF.PI / 2 + 0.6f) * Matrix4x4.CreateTranslation(-5.3f, 0, 0);
            s.Fin(new FinShape(0.16f, 1.0f, 0, 1.2f, 0.12f), 3, _ => Hex("D9A441"));
        }
        // Otherwise whatever the caller adds would be moved along with the last blade.
        s.Place = Matrix4x4.Identity;
        return s;
    }
}
