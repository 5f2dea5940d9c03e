/*
 * Builds the mesh of a wrecked submarine in code. LostSubmarine lays hull, ribs, deck, fittings,
 * torn side and propeller into one Sculptor, and hands the same Sculptor to Tower and Porthole for
 * their share. The table of hull sections is used twice, for the plates and for the curves that
 * the ribs follow, so both change together. The stern lies towards -x, and the wound and the
 * hull's portholes are on the -z side. Sculptor.Place stays in force until it is set again, so it
 * is reset after the propeller.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.wrecks;

/// <summary>What never came up again.</summary>
public static class Submarines
{
    private static readonly Colour steel = Hex("5C7486"), rust = Hex("B0663C"), ember = Hex("C88840").WithAlpha(0);

    /// <summary>A submarine that never came home, 34 long. Its lamps burn, and its side is torn open.</summary>
    public static Sculptor LostSubmarine()
    {
        var s = new Sculptor();
        // No rust is mixed in at up 0.5 or above; at up 0 the share is 0.3 * 0.5 = 0.15. Below
        // -0.1 a pale band takes over, and below -0.35 a red one.
        Colour Plate(Vector3 p, float up)
        {
            // Rust creeps up from the keel. From plate to plate it changes little, or the hull would look like a chessboard.
            var tone = up < -0.35f ? Hex("B04838") : up < -0.1f ? Hex("D8D0B8") : Lerp(Hex("4C88A0"), rust, 0.3f * Maths.Clamp01(0.5f - up));
            // The 40 keeps the noise index positive: the stern at x = -17 gives 16. Without it the
            // cast would round towards zero from both sides and make one double-wide step around x
            // = 0.
            return tone * (0.92f + 0.12f * Contour.Noise((int)(p.X * 1.4f + 40)));
        }
        // Listed from stern to bow with x rising. The stern's middle, (2.9 + 2.3) / 2 = 2.6, is
        // also the height of the shaft, blades and fins below, so move them together.
        Section[] knots = [new(-17, 2.9f, 2.3f, 0.15f), new(-12, 4, 1, 1.5f), new(-5, 4.9f, 0, 2.5f), new(8, 4.9f, 0, 2.5f), new(14, 4.4f, 0.5f, 1.9f),
            new(17, 3, 2, 0.2f)];
        Curve Of(Func<Section, float> value) => Contour.Through(Array.ConvertAll(knots, knot => (knot.X, value(knot))));
        var hull = (top: Of(static knot => knot.Top), low: Of(static knot => knot.Bottom), wide: Of(static knot => knot.HalfWidth));
        s.Patchwork(Sculptor.Sections(15, knots), 14, Plate);
        // Its frames show through the plates, and a line was painted where it once floated.
        for (var i = 0; i < 9; i++)
        {
            // Nine ribs from x = -12.6 to 12.6, which stays within the knots.
            var x = -12.6f + i * 3.15f;
            var (top, low, wide) = (hull.top.At(x), hull.low.At(x), hull.wide.At(x));
            var path = new Vector3[11];
            for (var k = 0; k < path.Length; k++)
            {
                // Angle 0 is the top. The path runs from 0.3 to 5.98, just short of a full turn,
                // and so leaves the rib open under the deck. The factor 1.02 lifts it 2% clear of
                // the hull's measures.
                var (sin, cos) = MathF.SinCos(0.3f + k * 0.568f);
                path[k] = new Vector3(x, (top + low) / 2 + (top - low) / 2 * 1.02f * cos, -wide * 1.02f * sin);
            }
            // The mix is 0 at both ends and 1 at t = 0.5, which is the keel, so the ribs are
            // rustiest below.
            s.Tube(path, 3, static _ => 0.09f, static t => Lerp(steel * 0.6f, rust, 1 - MathF.Abs(2 * t - 1)));
        }
        foreach (var side in (int[])[-1, 1])
        {
            foreach (var y in (float[])[5.5f, 5.95f]) s.Rod(new(-11.5f, y, side * 0.95f), new(-1.4f, y, side * 0.95f), 0.045f, steel * 0.8f, 3);
            // Eight posts, 1.44 apart, end at x = -1.42, where the rails stop at -1.4.
            for (var i = 0; i < 8; i++) s.Rod(new(-11.5f + i * 1.44f, 5, side * 0.95f), new(-11.5f + i * 1.44f, 5.95f, side * 0.95f), 0.05f, steel * 0.8f, 3);
        }
        s.Corals((new(-9, 5, 0), 1.3f, "D83C88", "FFB8E0"), (new(6.4f, 5, 0), 1.5f, "E8642C", "FFD080"), (new(11.4f, 4.7f, 0), 1.1f, "8C48E0", "E0B8FF"));
        s.Slab(new(0, 4.9f, 0), new(12, 0.18f, 1.1f), Hex("8C6848"));
        Tower(s);
        s.Slab(new(2, 6.2f, 0), new(0.9f, 0.1f, 2.9f), steel * 0.8f);
        s.Tube([new(2.6f, 8.4f, 0), new(2.6f, 11.4f, 0), new(3, 11.7f, 0), new(3.6f, 11.7f, 0)], 6, static _ => 0.16f, static _ => steel * 0.8f);
        s.Rod(new(1.2f, 8.4f, 0), new(1, 10.4f, 0), 0.1f, rust);
        s.Rod(new(9, 5, 0), new(9, 6.2f, 0), 0.5f, steel * 0.8f, 8);
        s.Rod(new(8, 6.1f, 0), new(12.4f, 6.9f, 0), 0.2f, steel * 0.7f, 6);
        s.Tube([new(-13, 4, 0), new(0.4f, 8.2f, 0)], 3, static _ => 0.05f, static _ => Hex("303844"));
        // Windows 1 and 4 get light 0 and stay dark; the others vary from 0.45 upwards by noise.
        for (var i = 0; i < 7; i++) Porthole(s, new(-8.6f + i * 1.5f, 3.3f, -2.3f), 0.3f, i % 3 == 1 ? 0 : 0.45f + 0.55f * Contour.Noise(i + 30));
        // The wound: bent plates round a warm light, and the frames behind it.
        s.Ball(new(7.6f, 2.6f, -2.15f), new Vector3(2.3f, 1.5f, 0.45f), 4, 12, static _ => Hex("30141C"));
        // The glow is smaller than the dark ball but reaches z = -2.7 where that ends at -2.6, so
        // it shows in front and leaves a dark rim. It is brightest at the bottom.
        s.Ball(new(7.6f, 2.5f, -2.4f), new Vector3(1.7f, 1, 0.3f), 4, 10,
            static p => Lerp(ember * 0.85f, Hex("38140C"), Maths.Between(-0.9f, 0.6f, p.Y)).WithAlpha(0));
        s.Slab(new(7.6f, 2.75f, -2.62f), new(1.65f, 0.07f, 0.12f), Hex("5C3424"));
        for (var i = 0; i < 4; i++) s.Rod(new(6.2f + i * 0.95f, 1.2f, -2.5f), new(6.3f + i * 0.95f, 3.9f, -2.55f), 0.1f, Hex("30141C"), 4);
        for (var i = 0; i < 13; i++)
        {
            // The feet stand on an ellipse of 2.2 by 1.45, just inside the dark ball's 2.3 by 1.5,
            // and the shards hide its edge. They point outwards and away from the hull, with their
            // breadth along the rim.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 13);
            var foot = new Vector3(7.6f + cos * 2.2f, 2.6f + sin * 1.45f, -2.3f);
            s.Spike(foot, foot + new Vector3(cos, sin, -0.9f) * (0.5f + 0.7f * Contour.Noise(i)), new Vector3(-sin, cos, 0), 0.5f, 0.08f, rust, steel);
        }
        for (var i = 0; i < 4; i++)
        {
            // Rotation comes first, then the move to the shaft. The other way round, the blades
            // would circle the world's x axis instead of the shaft at y = 2.6. The extra 0.5 turns
            // them out of line with the fins.
            s.Place = Matrix4x4.CreateRotationX(i * MathF.PI / 2 + 0.5f) * Matrix4x4.CreateTranslation(-17.2f, 2.6f, 0);
            s.Ball(new(0, 1.3f, 0), new Vector3(0.14f, 1.2f, 0.5f), 5, 6, static _ => Hex("D8A848"));
            s.Place = Matrix4x4.CreateRotationX(i * MathF.PI / 2) * Matrix4x4.CreateTranslation(-14.6f, 2.6f, 0);
            s.Fin(new(2, 3, 0.8f, 0.6f, 0.18f), 3, static _ => steel * 0.8f);
        }
        // Shaft and hub are given in the hull's own coordinates, so the last fin's placement must
        // not linger.
        s.Place = Matrix4x4.Identity;
        // The shaft, and the hub that holds its blades.
        s.Rod(new(-17.2f, 2.6f, 0), new(-14, 2.6f, 0), 0.3f, steel * 0.7f, 7);
        s.Ball(new(-17.3f, 2.6f, 0), new Vector3(0.8f, 0.52f, 0.52f), 6, 9, static _ => Hex("B88438"));
        return s;
    }

    /// <summary>Of plates in three rows, from whose seams rust runs.</summary>
    private static void Tower(Sculptor s)
    {
        // The foot at 4.6 lies below the middle of the deck at 4.9, so no gap shows there. The
        // roof is at 8.4, where periscope and mast begin.
        float[] along = [-1.1f, -0.5f, 0.6f, 1.8f, 3, 4.2f, 4.9f], up = [4.6f, 5.8f, 7, 8, 8.4f];
        Vector3 At(int row, int column, int side)
        {
            var x = along[column];
            // The tower leans forward by 0.38 at the roof. Half its width is 1.05 at x = 1.9 and
            // still 1.03 at x = 0.6, but falls to 0.1 at both ends, because the fifth power acts
            // only near them.
            return new Vector3(x + 0.1f * (up[row] - 4.6f), up[row], side * (1.05f - 0.95f * MathF.Pow(MathF.Abs(x - 1.9f) / 3, 5)));
        }
        foreach (var side in (int[])[-1, 1])
        {
            s.NewSurface();
            for (var r = 0; r + 1 < up.Length; r++)
                for (var c = 0; c + 1 < along.Length; c++)
                {
                    // Whole-number division gives two neighbouring columns one shade, so six
                    // columns look like three plates in a row. Row 3 is the narrow dark band under
                    // the roof.
                    var paint = (r == 3 ? steel * 0.62f : steel * (0.78f + 0.2f * Contour.Noise(r * 7 + c / 2 * 3))).WithAlpha(0.4f);
                    // Corners are made anew for each plate, so one point can carry two colours: up
                    // to 0.55 rust as a plate's lower edge, but only up to 0.1 as the upper edge
                    // of the plate below.
                    int Corner(int row, int column) => s.Corner(At(row, column, side),
                        Lerp(paint, rust * 0.7f, (row == r ? 0.55f : 0.1f) * Contour.Noise(column * 3 + row)).WithAlpha(0.4f));
                    var (a, b, over, under) = (Corner(r, c), Corner(r, c + 1), Corner(r + 1, c + 1), Corner(r + 1, c));
                    // The two sides mirror each other, so the corners are taken in opposite order
                    // to keep both faces turned outwards.
                    if (side < 0) s.Quad(a, b, over, under);
                    else s.Quad(b, a, under, over);
                }
        }
        s.NewSurface();
        for (var c = 0; c + 1 < along.Length; c++)
        {
            // The roof makes its own corners at the top row, so that it takes none of the walls'
            // rust.
            int Top(int column, int side) => s.Corner(At(up.Length - 1, column, side), steel * 0.9f);
            s.Quad(Top(c, -1), Top(c + 1, -1), Top(c + 1, 1), Top(c, 1));
        }
        // A rail runs round the bridge, and steps lead up to it.
        s.Tube([new(-0.4f, 8.9f, -0.8f), new(4.8f, 8.9f, -0.8f)], 3, static _ => 0.05f, static _ => steel * 0.7f);
        for (var i = 0; i < 5; i++) s.Rod(new(-0.3f + i * 1.25f, 8.3f, -0.8f), new(-0.3f + i * 1.25f, 8.9f, -0.8f), 0.04f, steel * 0.7f, 3);
        for (var i = 0; i < 6; i++) s.Pane(new(4.1f, 5.1f + i * 0.55f, -1.08f), 0.26f, 0.06f, Hex("303C48"));
        for (var side = -1; side <= 1; side += 2)
            for (var i = 0; i < 3; i++) Porthole(s, new(0.5f + i * 1.15f, 7.35f, side * 1.06f), 0.27f, i == 1 ? 0.5f : 0.9f);
    }

    /// <summary>Thick glass in a ring of brass. Its lamp may burn low, or not at all.</summary>
    private static void Porthole(Sculptor s, Vector3 at, float radius, float light)
    {
        // Outwards is read from the sign of z, so a porthole must lie on the side it faces; z = 0
        // counts as positive.
        var towards = at.Z < 0 ? -Vector3.UnitZ : Vector3.UnitZ;
        // The brass bulges to 0.85 of the radius (2.75 - 1.9) and the glass to 0.9 (2.1 - 1.2), so
        // the glass just breaks through the middle and leaves a ring.
        s.Cap(at - towards * radius * 1.9f, radius * 2.75f, towards, 30, 8, Hex("8C7448"), Hex("4C4438"));
        if (light > 0) s.Cap(at - towards * radius * 1.2f, radius * 2.1f, towards, 28, 8, ember * light, (Hex("5C2C14") * light).WithAlpha(0));
        else s.Cap(at - towards * radius * 1.2f, radius * 2.1f, towards, 28, 8, Hex("2C4458"), Hex("101C2C"));
    }
}
