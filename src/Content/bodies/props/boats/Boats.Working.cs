/*
 * Builds the larger working and pleasure boats, and two separate pieces, the harpoon gun and the
 * hanging catch, that are modelled about their own origins. A boat method makes a Sculptor, lets
 * Hull lay the body, adds cabins, masts and gear in boat coordinates, and returns it. Order
 * matters: Hull leaves Region at 0, so belts, rings and oars that hang outside are added before
 * it, while Region is still Outside. Trawler instead takes the finished boat from Fishing and
 * dresses it. LifeBelts and Pennants are shared helpers that only add to the Sculptor they are
 * given.
 */
using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.boats;

/// <summary>The boats that have people aboard. Their decks are kept free where these stand.</summary>
public static partial class Boats
{
    private static readonly Colour planks = Hex("D2A468"), red = Hex("E8402E"), yellow = Hex("FFC21E");

    /// <summary>
    /// Puts one belt on either side, at -z and z. They take the Region that is set at the time of
    /// the call, which is why most boats call this before Hull. In Trawler the hull is already
    /// made, so there the belts get Region 0.
    /// </summary>
    private static void LifeBelts(Sculptor s, float x, float y, float z)
    {
        foreach (var side in (float[])[-z, z]) s.Ring(new(x, y, side), 0.27f, 0.09f, red, White);
    }

    /// <summary>
    /// Hangs flags on a straight line in the plane z = 0.5. The line is cut into equal slots, one
    /// for each flag, so a longer line needs a higher count or its flags grow wider. With a count
    /// of 0 only the line is drawn.
    /// </summary>
    private static void Pennants(Sculptor s, Vector2 from, Vector2 to, int count)
    {
        Colour[] tones = [red, yellow, Hex("2EC98A"), Hex("2E8CFF")];
        s.Rod(new(from, 0.5f), new(to, 0.5f), 0.015f, White);
        for (var i = 0; i < count; i++)
        {
            // A flag fills its slot from 15% to 85%, which leaves a gap to its neighbour. From x =
            // 0.7 to 4.3 with 6 flags a slot is 0.6 wide, and the first flag runs from 0.79 to
            // 1.21.
            var (a, b) = (Vector2.Lerp(from, to, (i + 0.15f) / count), Vector2.Lerp(from, to, (i + 0.85f) / count));
            // Its third corner hangs 0.42 below the middle of the upper edge, straight down even
            // where the line slopes.
            s.Plate(tones[i % tones.Length], 0.5f, a, b, (a + b) / 2 - new Vector2(0, 0.42f));
        }
    }

    /// <summary>A fisherman's boat that is dressed for a day out.</summary>
    public static Sculptor Trawler(Colour paint)
    {
        var s = Fishing(paint, yellow);
        // The top of this pole is where the line of pennants ends, z = 0.5 included. Move both
        // together, or the line ends in the air.
        s.Rod(new(4.7f, 1.9f, 0.1f), new(4.8f, 3.3f, 0.5f), 0.04f, White);
        Pennants(s, new(-2.4f, 3.9f), new(4.8f, 3.3f), 12);
        LifeBelts(s, 0.5f, 1.25f, 1.02f);
        return s;
    }

    /// <summary>White and low, with a striped awning over a bench.</summary>
    public static Sculptor Yacht()
    {
        var s = new Sculptor { Region = Outside };
        var teal = Hex("18B8B0");
        LifeBelts(s, -1.2f, 0.5f, 1.42f);
        // At 7.4 long it stays under Hull's limit of 8 and so gets no propeller.
        Hull(s, 7.4f, 1.35f, 0.7f, 0.85f, White, teal, Hex("1E4A8A"), planks, 0.45f);
        s.Patchwork(Sculptor.Sections(8, new Section(0.6f, 1.55f, 0.4f, 0.9f), new Section(1.7f, 1.6f, 0.4f, 0.92f), new Section(3.3f, 0.95f, 0.6f, 0.3f)), 12,
            (p, up) => up is > 0.2f and < 0.75f && p.X < 2.6f ? Hex("1E6A9A") : White, 0.55f);
        s.Slab(new(0.6f, 1, 0), new(0.04f, 0.55f, 0.85f), White);
        s.Slab(new(-2.3f, 0.7f, 0.1f), new(0.85f, 0.25f, 0.4f), Hex("FF6B8A"));
        s.Slab(new(-2.3f, 1.15f, 0.55f), new(0.85f, 0.4f, 0.08f), Hex("FF6B8A"));
        // The posts stand near the first and the last strip of the awning, whose middles lie at x
        // = -3.3 and 0.55.
        foreach (var x in (float[])[-3.4f, 0.55f]) s.Rod(new(x, 0.5f, 0.8f), new(x, 2.8f, 0.8f), 0.05f, White);
        for (var i = 0; i < 8; i++)
        {
            // The sine lifts the strips into a shallow arch: nothing at either end, and about 0.14
            // for the two in the middle.
            s.Egg(new(-3.3f + i * 0.55f, 2.82f + 0.14f * MathF.Sin(i / 7f * MathF.PI), 0), new(0.34f, 0.17f, 1.15f),
                i % 2 == 0 ? teal : White);
        }
        s.Rod(new(4.2f, 1.2f, 0.1f), new(4.3f, 1.9f, 0.5f), 0.03f, White);
        Pennants(s, new(0.7f, 2.85f), new(4.3f, 1.9f), 6);
        return s;
    }

    /// <summary>Dark and sharp, with teeth painted on the bow and a pulpit for the gun.</summary>
    public static Sculptor Harpooner()
    {
        var s = new Sculptor { Region = Outside };
        LifeBelts(s, -3.2f, 0.65f, 1.42f);
        // Being longer than 8, this hull gets a propeller and a keel that rises towards the stern
        // to make room for it.
        Hull(s, 8.4f, 1.45f, 1, 1.1f, Hex("36465E"), Hex("FF7A2A"), Hex("B8321E"), Hex("8896A6"), 0.6f);
        s.Cabin(new(-1.2f, 1.4f, 0), new(1.7f, 0.85f, 0.9f), Hex("DCE6EE"));
        s.Cabin(new(-0.4f, 2.7f, 0), new(0.85f, 0.5f, 0.75f), White, 5);
        s.Slab(new(-0.35f, 3.25f, 0), new(1.05f, 0.08f, 0.9f), Hex("FF7A2A"));
        s.Windows(new(-0.85f, 2.78f, 0.75f), 3, 0.48f, new(0.18f, 0.2f), Hex("1E4A6A"));
        s.Windows(new(-2.3f, 1.7f, 0.9f), 3, 0.7f, new(0.16f, 0.16f), Hex("1E4A6A"));
        // The profile starts on the axis, runs out along the top at 1.5 and then down to 0. The
        // radius of 0 at its start closes the top.
        s.Turned(new(-2.1f, 2.2f, 0), 9, (0, 1.5f, "15131A"), (0.42f, 1.5f, "15131A"), (0.42f, 1.15f, "FF7A2A"),
            (0.42f, 0.8f, "36465E"), (0.45f, 0, ""));
        s.Rod(new(-0.3f, 3.3f, 0), new(-0.3f, 4.4f, 0), 0.05f, Steel);
        // Two corners lie on the mast, at 4.4 and 3.9, and the third points to the stern.
        s.Plate(red, 0, new(-0.3f, 4.4f), new(-0.3f, 3.9f), new(-1.2f, 4.15f));
        s.Slab(new(4.7f, 1.2f, 0), new(1, 0.07f, 0.55f), Hex("FF7A2A"));
        foreach (var z in (float[])[-0.36f, 0.36f]) s.Drum(new(5.2f, 1.2f, z), new(5.9f, 1.6f, z), 0.1f, Iron);
        for (var i = 0; i < 3; i++) s.Rod(new(1.2f + i * 0.35f, 0.8f, 0.7f), new(1.5f + i * 0.35f, 2.6f, 0.7f), 0.04f, planks);
        for (var i = 0; i < 3; i++)
        {
            // Each head starts exactly where its shaft ends and leans nearly as much, so a change
            // to the shafts above must be made here too.
            s.Spike(new(1.5f + i * 0.35f, 2.6f, 0.7f), new(1.57f + i * 0.35f, 3, 0.7f), Vector3.UnitX, 0.12f, 0.04f, Steel, White);
        }
        return s;
    }

    /// <summary>Along x, from its pivot.</summary>
    public static Sculptor HarpoonGun()
    {
        var s = new Sculptor();
        // The ball sits on the origin, about which the gun turns; shift the parts and it would
        // swing off its mount. The barrel reaches back to -0.45 and forward to 0.95, where the
        // harpoon begins.
        s.Ball(default, 0.34f, 6, red);
        s.Drum(new(-0.45f, 0, 0), new(0.95f, 0, 0), 0.17f, Iron);
        s.Drum(new(0.75f, 0, 0), new(0.95f, 0, 0), 0.23f, yellow);
        s.Spike(new(0.95f, 0, 0), new(1.55f, 0, 0), Vector3.UnitY, 0.2f, 0.08f, Steel, White);
        return s;
    }

    /// <summary>A rusty tub with a gallows for its catch.</summary>
    public static Sculptor Finner()
    {
        var s = new Sculptor { Region = Outside };
        var rust = Hex("B5591E");
        foreach (var x in (float[])[-3, -1.4f, 0.2f])
        {
            // These hang on the sides, hence before Hull and still in the Region Outside.
            foreach (var z in (float[])[-1.6f, 1.6f]) s.Ring(new(x, 0.55f, z), 0.22f, 0.09f, Iron, Iron);
        }
        Hull(s, 8.4f, 1.55f, 1, 1.05f, Hex("5E7A4A"), rust, Hex("3A2A24"), Hex("8A6A48"), 0.7f);
        s.Cabin(new(2.1f, 1.7f, 0.1f), new(0.8f, 0.9f, 0.75f), Hex("E0D2B0"));
        s.Slab(new(2.15f, 2.66f, 0.1f), new(1, 0.08f, 0.95f), rust);
        s.Windows(new(1.75f, 2.1f, 0.7f), 2, 0.7f, new(0.22f, 0.22f), Hex("2A4A4A"));
        s.Drum(new(1.8f, 2.7f, 0), new(1.7f, 3.4f, 0), 0.14f, Iron);
        foreach (var x in (float[])[-3.9f, 0.9f]) s.Drum(new(x, 0.5f, 0.9f), new(x, 4.5f, 0.9f), 0.1f, rust);
        // The beam crosses both posts 0.1 below their tops and stands out 0.3 beyond either.
        s.Drum(new(-4.2f, 4.4f, 0.9f), new(1.2f, 4.4f, 0.9f), 0.1f, rust);
        s.Slab(new(-0.6f, 0.95f, 0), new(0.4f, 0.4f, 0.45f), Hex("A8703C"));
        for (var i = 0; i < 3; i++)
        {
            s.Spike(new(-0.85f + i * 0.25f, 1.35f, 0), new(-0.95f + i * 0.25f, 1.7f, 0), Vector3.UnitX, 0.14f, 0.04f, Steel, Steel);
        }
        return s;
    }

    /// <summary>A small shark that hangs by its tail from the origin.</summary>
    public static Sculptor Catch()
    {
        var s = new Sculptor();
        var back = Hex("6E92B4");
        s.Rod(default, new(0, -0.5f, 0), 0.025f, planks);
        // The shark is modelled along x with its tail at 0. The quarter turn sends +x to -y, so
        // its snout, at 1.8, ends up at y = -2.25. The rope is added before this and stays
        // upright; it reaches 0.05 past the tail, so that no gap shows.
        s.Place = Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -0.45f, 0);
        s.Patchwork(Sculptor.Sections(8, new Section(0, 0.05f, -0.05f, 0.04f), new Section(1.1f, 0.28f, -0.26f, 0.22f),
            new Section(1.8f, 0.02f, -0.02f, 0.02f)), 8, (_, up) => up < -0.3f ? White : back);
        s.Plate(back, 0, new(0.2f, 0), new(-0.25f, 0.4f), new(-0.05f, 0), new(-0.18f, -0.3f));
        s.Plate(back, 0, new(1.15f, 0.24f), new(0.75f, 0.62f), new(0.75f, 0.2f));
        foreach (var z in (float[])[-0.16f, 0.16f]) s.Ball(new(1.48f, 0.06f, z), 0.045f, 3, Iron);
        return s;
    }

    /// <summary>A sunny boat for tourists, with a crane over its stern.</summary>
    public static Sculptor DiveBoat()
    {
        var s = new Sculptor { Region = Outside };
        var blue = Hex("1E6AC9");
        LifeBelts(s, -1.5f, 0.6f, 1.56f);
        Hull(s, 8.4f, 1.5f, 0.9f, 1, yellow, blue, White, planks, 0.5f);
        s.Cabin(new(1.1f, 1.45f, 0), new(1.5f, 0.8f, 0.9f), White);
        s.Slab(new(1, 2.3f, 0), new(1.85f, 0.09f, 1.1f), blue);
        s.Windows(new(0.15f, 1.7f, 0.9f), 3, 0.92f, new(0.33f, 0.27f), Glass);
        s.Plate(Hex("6E92B4"), 0, new(1.9f, 2.35f), new(1.5f, 3.1f), new(0.5f, 3.6f), new(0.65f, 2.95f), new(0.3f, 2.35f));
        s.Drum(new(-2.9f, 0.5f, 0), new(-2.9f, 1.5f, 0), 0.3f, Iron);
        // The crane is a chain: this post starts inside its foot, the arm starts at the post's
        // upper end, and the wheel sits at the end of the arm with its axis across the boat.
        s.Drum(new(-2.9f, 1.3f, 0), new(-3.5f, 3.3f, 0), 0.15f, red);
        s.Drum(new(-3.5f, 3.3f, 0), new(-5, 3.2f, 0), 0.12f, red);
        s.Drum(new(-5, 3.1f, -0.1f), new(-5, 3.1f, 0.1f), 0.24f, Iron);
        for (var i = 0; i < 3; i++)
        {
            s.Drum(new(-2.2f + i * 0.36f, 0.6f, 0.8f), new(-2.2f + i * 0.36f, 1.5f, 0.8f), 0.14f, i == 1 ? red : Steel);
        }
        return s;
    }

    /// <summary>White, with oars and a lantern.</summary>
    public static Sculptor Lifeboat()
    {
        var s = new Sculptor { Region = Outside };
        LifeBelts(s, -2.1f, 0.42f, 1.06f);
        foreach (var x in (float[])[-1.1f, 0.5f])
        {
            foreach (var z in (float[])[-1, 1])
            {
                // The sign of z mirrors the oar. It runs from inside the boat, at 1.05, out and
                // aft to -0.1, so that its end dips just under the water line; the blade sits a
                // little beyond that end.
                s.Rod(new(x + 0.4f, 1.05f, z * 0.6f), new(x - 0.6f, -0.1f, z * 1.9f), 0.05f, planks);
                s.Egg(new(x - 0.65f, -0.15f, z * 1.95f), new(0.2f, 0.26f, 0.1f), planks);
            }
        }
        Hull(s, 5.6f, 1.05f, 0.55f, 0.75f, White, Hex("A8552A"), Hex("8A4A2A"), planks, 0.3f);
        s.Tube([new(2.9f, 0.8f, 0), new(3, 2.1f, 0), new(3.35f, 2.2f, 0)], 4, static _ => 0.035f, static _ => Iron);
        s.Egg(new(3.35f, 1.95f, 0), new(0.16f, 0.22f, 0.16f), Hex("FFF08A"));
        return s;
    }
}
