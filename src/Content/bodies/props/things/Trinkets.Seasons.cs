/*
 * Models the seasonal props out of balls, lathed profiles, tubes, boxes and spikes that a builder
 * adds to the Sculptor it is given. OfSeasons pairs names with builders, and nothing is modelled
 * until a builder is called; Garland stands apart, for it makes and returns a Sculptor of its own.
 * The builders share the palette and the helpers declared beside All, and they put their fronts
 * towards negative Z. Their common state is the sculptor's Place, a transform for the shapes that
 * follow: whoever sets it must put it back or add nothing after.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>What the seasons hide in the sea, and what they dress it with.</summary>
internal static partial class Trinkets
{
    /// <summary>
    /// A property, so every read makes a new array; keep the result rather than read it in a loop.
    /// Entries may share a builder and differ in its arguments, as the silver and the red star do.
    /// </summary>
    public static (string Name, Action<Sculptor> Make)[] OfSeasons =>
    [
        ("easter-egg", static s => Egg(s, default, 1, Hex("FF7AB8"), Hex("FFF08A"))), ("golden-egg", static s => Egg(s, default, 1, gold, red)),
        ("pudding", Pudding), ("chocolate", Chocolate), ("star-silver", static s => Star(s, 5, 0.5f, 0.23f, snow)),
        ("star-red", static s => Star(s, 5, 0.5f, 0.23f, red)), ("pumpkin", static s => Pumpkin(s, Hex("FF7A14"))),
        ("map-piece", MapPiece), ("santa-bomb", SantaBomb),
        ("xmas-tree", XmasTree), ("stocking", Stocking), ("snowflake", Snowflake), ("bunny", Bunny), ("chick", Chick),
        ("blossom-pink", static s => Blossom(s, Hex("FF9AC8"))), ("blossom-white", static s => Blossom(s, snow)), ("blossom-tree", BlossomTree),
        ("lifebuoy", static s => Lifebuoy(s, red)), ("lifebuoy-yellow", static s => Lifebuoy(s, gold)),
        ("cauldron", Cauldron), ("ghost", Ghost), ("spider", Spider), ("tombstone", Tombstone), ("clover", Clover),
        ("green-hat", GreenHat),
        ("horseshoe", Horseshoe), ("rainbow", Rainbow), ("lantern", Lantern), ("full-moon", FullMoon),
        ("charm", Charm), ("compass", Compass), ("signpost", Signpost),
        ("rope", static s => s.Tube([default, -Vector3.UnitY], 6, static _ => 0.035f, static _ => Hex("F0D8A0"))),
        ("hook", static s => Oval(s, new(0, -0.13f, 0), new(0.17f, 0.11f, 0.17f), Hex("8C6A48"))),
    ];

    /// <summary>Shines by itself.</summary>
    private static Colour Lit(string hex) => Hex(hex).WithAlpha(0);

    /// <summary>
    /// The radius is given per axis: new(0.18f) makes a round ball, and a small Z makes a flat disc
    /// that looks to the front.
    /// </summary>
    private static void Oval(Sculptor s, Vector3 at, Vector3 radius, Colour colour) => s.Ball(at, radius, 6, 8, _ => colour);

    /// <summary>
    /// The eyes are balls at middle plus and minus apart along X, so middle belongs at the front
    /// surface of the head; further in they would sink out of sight.
    /// </summary>
    private static void Face(Sculptor s, Vector3 middle, float apart, float radius) =>
        Dots(s, radius, coal, middle - Vector3.UnitX * apart, middle + Vector3.UnitX * apart);

    /// <summary>
    /// Counts the lamps and also the stretches of string between them, so the string has one point
    /// more than this. OnGarland divides by it, so it must not be 0.
    /// </summary>
    public const int LampsOfGarland = 12;

    /// <summary>Where a lamp sits on its string.</summary>
    public static Vector3 OnGarland(int lamp, float sag) => new(lamp / (float)LampsOfGarland, -sag * MathF.Sin(MathF.PI * lamp / LampsOfGarland), 0);

    /// <summary>A sagging string of lamps, 1 long, in these colours by turns.</summary>
    public static Sculptor Garland(Colour[] colours, float sag)
    {
        var (s, path) = (new Sculptor(), new Vector3[LampsOfGarland + 1]);
        // X runs from 0 to 1 while Y follows half a sine wave. With a sag of 0.2, point 3 lies at
        // (0.25, -0.14), point 6 at (0.5, -0.2), and point 12 is level with point 0 again.
        for (var i = 0; i < path.Length; i++) path[i] = OnGarland(i, sag);
        s.Tube(path, 3, static _ => 0.004f, static _ => coal);
        // Stops short of the last point, which gets string but no lamp, so garlands hung end to
        // end do not double the lamp at the joint. The colours must not be empty, for the modulo
        // below would divide by zero.
        for (var i = 0; i < LampsOfGarland; i++)
        {
            // A bulb in its socket: brightest low in its glass, where the wire glows.
            var light = colours[i % colours.Length];
            s.Place = Matrix4x4.CreateTranslation(path[i]);
            // The socket reaches down to -0.013 and the glass begins at -0.012, so the two overlap
            // and leave no gap.
            s.Lathe([(0.006f, 0), (0.008f, -0.013f)], 5, static _ => coal);
            // The heights of the profile pick the glow: -0.012 gets half the light, -0.027 is
            // mixed half with white, and -0.039 and -0.048 get 0.8 of the light.
            s.Lathe([(0.008f, -0.012f), (0.017f, -0.027f), (0.014f, -0.039f), (0, -0.048f)], 7,
                p => (p.Y > -0.02f ? light * 0.5f : p.Y > -0.03f ? Lerp(light, White, 0.5f) : light * 0.8f).WithAlpha(0));
        }
        // Without this, whatever a caller adds to the returned sculptor would land at the last
        // lamp.
        s.Place = Matrix4x4.Identity;
        return s;
    }

    // ---- winter

    private static void Pudding(Sculptor s)
    {
        // A ball asks for its colour with a point on the unit ball, not with the real size. The
        // edge of the icing therefore waves between 0.1 and 0.5 of the radius, which is 0.04 to
        // 0.2 in height here.
        s.Ball(default, new Vector3(0.44f, 0.4f, 0.44f), 10, 12, static p => p.Y > 0.3f + 0.2f * MathF.Sin(9 * p.X) ? snow : Hex("7A3E1A"));
        // The cast gives the bracketed list a type, which foreach needs. Here and below, side
        // mirrors a part by the sign of its X.
        foreach (var side in (int[])[-1, 1]) Oval(s, new(side * 0.15f, 0.43f, 0), new(0.15f, 0.04f, 0.09f), green);
        Dots(s, 0.07f, red, new(-0.04f, 0.48f, -0.05f), new(0.06f, 0.47f, -0.07f));
        Dots(s, 0.035f, coal, new(-0.2f, -0.1f, -0.38f), new(0.1f, -0.18f, -0.38f), new(0.27f, -0.02f, -0.34f));
    }

    private static void Chocolate(Sculptor s)
    {
        // Whole-number division gives the row and the remainder the column: i = 3 lands at (0.14,
        // 0.36). Box takes half sizes, so pieces 0.28 apart and 0.125 to a side leave a groove of
        // 0.03.
        for (var i = 0; i < 4; i++) s.Box(new(i % 2 * 0.28f - 0.14f, 0.12f + i / 2 * 0.24f, 0), new(0.125f, 0.105f, 0.07f), static _ => Hex("6A3416"));
        s.Box(new(0, -0.24f, 0), new(0.3f, 0.26f, 0.09f), static _ => red);
        // Hides the upper edge of the wrapper at 0.02. It is 0.01 larger in X and Z, so that its
        // faces do not coincide with the red ones and flicker.
        s.Box(new(0, 0, 0), new(0.31f, 0.05f, 0.1f), static _ => gold);
    }

    private static void SantaBomb(Sculptor s)
    {
        s.Ball(default, 0.38f, 8, coal);
        // The ball has a radius of 0.38 and the ring reaches 0.42, so the red shows as a rim
        // around the outline.
        Ring(s, default, 0.37f, 0.05f, static _ => red, 12);
        Bow(s, new Vector3(0, 0.38f, -0.1f), red);
        Rod(s, new(0, 0.3f, 0), new(0.1f, 0.62f, 0), 0.03f, brown);
        Dots(s, 0.09f, Lit("FFD22E"), new Vector3(0.11f, 0.66f, 0));
    }

    private static void XmasTree(Sculptor s)
    {
        Rod(s, new(0, -0.6f, 0), new(0, -0.3f, 0), 0.07f, brown);
        Colour[] lamps = [Lit("FF3A3A"), Lit("FFE24A"), Lit("FFFFFF")];
        // Tiers rise by 0.25 but are 0.42 high, so the tip of a lower one is hidden inside the
        // next. Change one of these numbers alone and gaps may open between them.
        for (var tier = 0; tier < 4; tier++)
        {
            var (y, radius) = (-0.38f + 0.25f * tier, 0.48f - 0.095f * tier);
            s.Lathe([(0.02f, y + 0.42f), (radius, y), (0, y + 0.03f)], 9, p => p.Y > y + 0.3f ? snow : Hex("14883A"));
            for (var i = 0; i < 4; i++)
            {
                // SinCos gives the sine first, so x is sideways and z, negated below, points to
                // the front. The angles run from -1.1 to 1.2 radians at most, which keeps the
                // lamps on the front half; odd tiers are turned by 0.2 so that lamps do not line
                // up.
                var (x, z) = MathF.SinCos(-1.1f + 0.7f * i + 0.2f * (tier % 2));
                Dots(s, 0.042f, lamps[(i + tier) % 3], new Vector3(x * radius * 0.9f, y + 0.06f, -z * radius * 0.9f));
            }
        }
        // The star comes last because Place stays set: a shape added after it would be built
        // around the top of the tree.
        s.Place = Matrix4x4.CreateTranslation(0, 0.86f, 0);
        Star(s, 5, 0.16f, 0.07f, Lit("FFE24A"));
    }

    private static void Stocking(Sculptor s)
    {
        s.Tube([new(-0.1f, 0.4f, 0), new(-0.1f, -0.15f, 0), new(0, -0.33f, 0), new(0.25f, -0.36f, 0)], 7, static _ => 0.17f, static _ => red);
        // Slightly wider than the tube's 0.17, so the toe covers the end of the tube.
        Oval(s, new(0.25f, -0.36f, 0), new(0.18f), snow);
        Oval(s, new(-0.1f, 0.38f, 0), new(0.24f, 0.12f, 0.22f), snow);
    }

    private static void Snowflake(Sculptor s)
    {
        void Needle(Vector3 from, Vector3 to) => s.Tube([from, to], 3, static _ => 0.045f, static _ => Hex("D8F4FF"));
        for (var i = 0; i < 6; i++)
        {
            var way = Round(i / 6f).XY0();
            Needle(default, way * 0.5f);
            // Twigs leave the arm at 0.26 of its way out and turn off by 0.14 of a full turn,
            // about 50 degrees. For the upright arm and side 1 the twig runs from (0, 0.26) to
            // about (-0.15, 0.39).
            foreach (var side in (int[])[-1, 1]) Needle(way * 0.26f, way * 0.26f + Round(i / 6f + side * 0.14f).XY0() * 0.2f);
        }
    }

    // ---- spring

    /// <summary>Five petals that look at the player.</summary>
    private static void Blossom(Sculptor s, Colour petal)
    {
        // Neighbouring centres are about 0.32 apart and the petals 0.4 wide, so they overlap and
        // the flower has no holes.
        for (var i = 0; i < 5; i++) Oval(s, Round(i / 5f).XY0() * 0.27f, new(0.2f, 0.2f, 0.07f), petal);
        Dots(s, 0.12f, gold, new Vector3(0, 0, -0.06f));
    }

    private static void BlossomTree(Sculptor s)
    {
        // A crooked old trunk that forks, and flat clouds of blossoms, each of many tufts. They are redder than in air, for the water takes that away.
        var bark = Hex("8C4030");
        // The radius is asked for with the share of the way along the tube, so the trunk thins
        // from 0.1 at the ground to 0.03.
        s.Tube([new(-0.1f, -0.6f, 0), new(0.02f, -0.42f, 0), new(0.1f, -0.25f, 0), new(0, -0.06f, 0), new(0.02f, 0.2f, 0)], 6, static t => 0.1f - 0.07f * t,
            _ => bark);
        (float X, float Y, float Wide)[] clouds = [(-0.4f, 0.08f, 0.2f), (0.42f, 0, 0.2f), (0.28f, 0.28f, 0.19f), (-0.2f, 0.34f, 0.2f), (0.06f, 0.5f, 0.17f)];
        for (var i = 0; i < clouds.Length; i++)
        {
            var (x, y, wide) = clouds[i];
            // Branches start inside the trunk, 0.05 higher for each cloud, and end in the middle
            // of their cloud, so neither end is seen loose.
            s.Tube([new(0.05f, -0.2f + 0.05f * i, 0), new(0.5f * x + 0.05f, 0.5f * y - 0.06f, 0), new(x, y, 0)], 4, static t => 0.04f - 0.02f * t, _ => bark);
            for (var k = 0; k < 5; k++)
            {
                // 1.257 radians is a fifth of a turn, so five tufts go once around the cloud;
                // adding i turns each cloud differently.
                var (sin, cos) = MathF.SinCos(k * 1.257f + i);
                var high = k % 2 * 0.07f;
                // Odd tufts sit 0.07 higher. With five tufts to a cloud, i * 5 + k is a different
                // number for each of the 25, and so is the i * 9 + k below, so that no two tufts
                // ask for the same noise within one use.
                var tuft = new Vector3(x + cos * wide * 0.75f, y + high + 0.04f * Contour.Noise(i * 5 + k), sin * wide * 0.6f);
                s.Ball(tuft, new Vector3(0.13f, 0.095f, 0.12f) * (0.85f + 0.4f * Contour.Noise(i * 9 + k)), 3, 6,
                    p => Lerp(Hex("F03080"), Hex("FFA8D0"), 0.5f + 0.6f * p.Y));
            }
        }
    }

    private static void Egg(Sculptor s, Vector3 at, float size, Colour shell, Colour band)
    {
        s.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(at);
        // Both eggs of the table stand at the origin with size 1, where the test becomes |y -
        // 0.01| < 0.1. Heights 0.1 and -0.08 get the band, while 0.12 and -0.1 get the shell;
        // these close pairs in the profile keep the edges of the band sharp.
        s.Lathe([(0, 0.5f), (0.14f, 0.46f), (0.27f, 0.28f), (0.33f, 0.12f), (0.335f, 0.1f), (0.37f, -0.08f), (0.37f, -0.1f), (0.34f, -0.28f),
            (0.2f, -0.45f), (0, -0.5f)], 10, p => MathF.Abs(p.Y - at.Y - 0.01f * size) < 0.1f * size ? band : shell);
        // The dots are added before Place is put back, so they scale and move with the shell.
        Dots(s, 0.055f, snow, new(-0.13f, 0.27f, -0.22f), new(0.11f, 0.27f, -0.23f), new(0, -0.27f, -0.32f), new(-0.22f, -0.27f, -0.24f),
            new(0.22f, -0.27f, -0.24f));
        s.Place = Matrix4x4.Identity;
    }

    private static void Bunny(Sculptor s)
    {
        var pink = Hex("FF9AC0");
        Oval(s, new(0, -0.3f, 0), new(0.24f, 0.22f, 0.2f), snow);
        Oval(s, new(0, 0.02f, -0.03f), new(0.21f, 0.18f, 0.18f), snow);
        foreach (var side in (int[])[-1, 1])
        {
            Oval(s, new(side * 0.1f, 0.35f, 0), new(0.07f, 0.22f, 0.04f), snow);
            // Its front lies at -0.05 and that of the ear at -0.04, so the pink shows from the
            // front only.
            Oval(s, new(side * 0.1f, 0.35f, -0.025f), new(0.035f, 0.15f, 0.025f), pink);
            Oval(s, new(side * 0.14f, -0.37f, -0.18f), new(0.09f, 0.08f, 0.1f), snow);
        }
        Face(s, new(0, 0.06f, -0.19f), 0.08f, 0.03f);
        Dots(s, 0.03f, pink, new Vector3(0, -0.01f, -0.21f));
        Bow(s, new Vector3(0, -0.17f, -0.17f), pink);
    }

    private static void Chick(Sculptor s)
    {
        var down = Hex("FFE23A");
        Oval(s, new(0, -0.12f, 0), new(0.36f, 0.32f, 0.3f), down);
        Oval(s, new(0, 0.25f, -0.04f), new(0.24f), down);
        s.Spike(new(0, 0.21f, -0.25f), new(0, 0.17f, -0.42f), Vector3.UnitX, 0.07f, 0.06f, Hex("FF7A14"), Hex("FF7A14"));
        Face(s, new(0, 0.31f, -0.25f), 0.1f, 0.035f);
        foreach (var side in (int[])[-1, 1]) Oval(s, new(side * 0.37f, -0.05f, 0), new(0.14f, 0.08f, 0.1f), gold);
    }

    private static void Clover(Sculptor s)
    {
        // The stem is drawn first, before the loop sets Place, or it would be squeezed and turned
        // with a leaf.
        s.Tube([default, new(0.03f, -0.3f, 0.03f), new(0.14f, -0.55f, 0.03f)], 4, static _ => 0.035f, static _ => Hex("14783A"));
        for (var leaf = -1; leaf <= 1; leaf++)
        {
            // The order matters: shrink, lift, then turn about the origin. The tip of a heart is
            // at about -0.53, so halved and lifted by 0.26 it meets the origin, where the three
            // leaves join. They stand about 100 degrees apart, which leaves the wide gap below for
            // the stem.
            s.Place = Matrix4x4.CreateScale(0.5f, 0.5f, 0.3f) * Matrix4x4.CreateTranslation(0, 0.26f, 0) * Matrix4x4.CreateRotationZ(leaf * 1.75f);
            Heart(s, Hex("14A83A"));
        }
    }

    private static void GreenHat(Sculptor s)
    {
        s.Lathe([(0, 0.4f), (0.32f, 0.4f), (0.26f, -0.2f), (0.5f, -0.22f), (0.5f, -0.28f), (0, -0.28f)], 10, static _ => Hex("14883A"));
        // The band follows the slope of the hat about 0.014 further out, so it is not swallowed by
        // it.
        s.Lathe([(0.29f, -0.04f), (0.275f, -0.2f)], 10, static _ => coal);
        s.Box(new(0, -0.11f, -0.28f), new(0.1f, 0.1f, 0.02f), static _ => gold);
    }

    /// <summary>
    /// From and to are shares of a turn as Round counts them, and the way between them decides
    /// which side stays open. From 0.1 to 0.9 passes the bottom and opens upwards, as in Horseshoe;
    /// from -0.27 to 0.27 passes the top, as in Rainbow.
    /// </summary>
    private static Vector3[] Arc(float radius, float from, float to, Vector3 middle)
    {
        var path = new Vector3[11];
        for (var i = 0; i < path.Length; i++) path[i] = middle + Round(float.Lerp(from, to, i / 10f)).XY0() * radius;
        return path;
    }

    /// <summary>Its gold shines a little: in the haze it would be grey.</summary>
    private static void Horseshoe(Sculptor s)
    {
        s.Tube(Arc(0.34f, 0.1f, 0.9f, Vector3.UnitY * 0.15f), 5, static t => 0.115f - 0.03f * MathF.Abs(2 * t - 1),
            static t => Lerp(Hex("FFD050"), Hex("E08C10"), MathF.Abs(2 * t - 1)).WithAlpha(0));
        // A shorter arc on the front of the iron. The loop takes its odd points, 1 to 9, which
        // makes five nails and leaves the ends free.
        var nails = Arc(0.34f, 0.17f, 0.83f, new(0, 0.15f, -0.09f));
        for (var i = 1; i < nails.Length; i += 2) Dots(s, 0.03f, Hex("6A3A10"), nails[i]);
    }

    private static void Rainbow(Sculptor s)
    {
        Colour[] bands = [Lit("FF3A3A"), Lit("FF9A2E"), Lit("FFE24A"), Lit("3AE86A"), Lit("3A8CFF"), Lit("B05AFF")];
        // Bands are 0.075 apart and 0.084 thick, so they touch. The colour function reads the loop
        // variable itself, so it relies on Tube asking for colours before i moves on.
        for (var i = 0; i < bands.Length; i++) s.Tube(Arc(1.1f - 0.075f * i, -0.27f, 0.27f, new(0, -0.5f, 0)), 4, static _ => 0.042f, _ => bands[i]);
    }

    // ---- autumn

    private static void Pumpkin(Sculptor s, Colour rind)
    {
        for (var i = 0; i < 8; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 8);
            Oval(s, new(x * 0.22f, -0.05f, z * 0.22f), new(0.26f, 0.38f, 0.26f), i % 2 == 0 ? rind : Lerp(rind, red, 0.25f));
        }
        s.Tube([new(0, 0.25f, 0), new(0.01f, 0.42f, 0), new(0.1f, 0.52f, 0)], 5, static t => 0.07f - 0.03f * t, static _ => Hex("3A7A2A"));
        var light = Lit("FFF06A");
        foreach (var side in (int[])[-1, 1]) s.Spike(new(side * 0.17f, 0, -0.46f), new(side * 0.15f, 0.19f, -0.41f), Vector3.UnitX, 0.11f, 0.04f, light, light);
        // The square of i bends the row: the outer teeth start 0.06 higher than the middle one,
        // which makes a grin, and lie 0.064 further back, to follow the round front.
        for (var i = -2; i <= 2; i++)
        {
            var top = new Vector3(i * 0.11f, -0.13f + 0.015f * i * i, -0.485f + 0.016f * i * i);
            s.Spike(top, top + new Vector3(0, -0.15f, 0.04f), Vector3.UnitX, 0.08f, 0.04f, light, light);
        }
    }

    /// <summary>Of black iron, with a rim, a riveted band, two handles and feet. Its brew boils.</summary>
    private static void Cauldron(Sculptor s)
    {
        var (iron, edge) = (Hex("2C2448"), Hex("7C6CB0"));
        // The profile starts inside the mouth, goes over the rim and down the belly. The brew
        // below is 0.32 wide against the 0.3 of the opening, so it closes the hole.
        s.Lathe([(0.3f, -0.02f), (0.36f, 0.06f), (0.44f, 0.03f), (0.43f, -0.06f), (0.36f, -0.1f), (0.47f, -0.24f), (0.49f, -0.34f), (0.4f, -0.48f),
            (0, -0.54f)], 14, p => p.Y > -0.08f ? edge : iron);
        s.Lathe([(0.46f, -0.2f), (0.5f, -0.22f), (0.51f, -0.28f), (0.47f, -0.3f)], 14, _ => edge * 0.7f);
        foreach (var side in (int[])[-1, 1])
        {
            Ring(s, new(side * 0.54f, -0.14f, 0), 0.1f, 0.03f, _ => edge, 8);
            Rod(s, new(side * 0.26f, -0.42f, -0.2f), new(side * 0.34f, -0.66f, -0.24f), 0.07f, iron);
        }
        Oval(s, default, new(0.32f, 0.07f, 0.32f), Lit("5CC83E"));
        foreach (var (x, size) in ((float, float)[])[(-0.15f, 0.09f), (0.03f, 0.13f), (0.2f, 0.07f)])
            s.Ball(new(x, 0.06f, -0.08f), new Vector3(size), 6, 10, static way => Lerp(Lit("4CB032"), Lit("D0F5A8"), Maths.Between(-0.2f, 1, way.Y)));
    }

    private static void Ghost(Sculptor s)
    {
        var sheet = Lit("F0F4FF");
        s.Lathe([(0, 0.5f), (0.18f, 0.44f), (0.28f, 0.25f), (0.3f, -0.1f), (0.38f, -0.38f), (0, -0.3f)], 10, _ => sheet);
        // Five tufts along the hem; the square of i moves the outer ones back to follow its curve.
        for (var i = -2; i <= 2; i++) Oval(s, new(i * 0.15f, -0.39f, -0.28f + 0.05f * i * i), new(0.09f, 0.11f, 0.08f), sheet);
        foreach (var side in (int[])[-1, 1]) Oval(s, new(side * 0.37f, 0.08f, 0), new(0.15f, 0.07f, 0.07f), sheet);
        Face(s, new(0, 0.24f, -0.25f), 0.1f, 0.06f);
        Oval(s, new(0, 0.04f, -0.28f), new(0.06f, 0.09f, 0.03f), coal);
    }

    private static void Spider(Sculptor s)
    {
        var fur = Hex("2A1440");
        Oval(s, new(0, 0.2f, 0), new(0.22f, 0.28f, 0.2f), fur);
        Oval(s, new(0, -0.12f, -0.04f), new(0.16f), fur);
        Dots(s, 0.055f, Lit("FF8A1F"), new(-0.06f, -0.12f, -0.18f), new(0.06f, -0.12f, -0.18f));
        // Legs run from the middle over a knee to a foot, all at Z = 0, so that all eight are seen
        // from the front. Leg 0 ends at (0.55, 0.08) and leg 3 at (0.4, -0.49).
        foreach (var side in (int[])[-1, 1])
            for (var leg = 0; leg < 4; leg++)
                s.Tube([default, new(side * 0.36f, 0.25f - 0.15f * leg, 0), new(side * (0.55f - 0.05f * leg), 0.08f - 0.19f * leg, 0)], 3,
                    static _ => 0.028f, _ => fur);
    }

    /// <summary>On a plinth, or it would be a card in the sand. That is a block, of which a slope leaves enough on both sides.</summary>
    private static void Tombstone(Sculptor s)
    {
        var (slate, edge) = (Hex("8A84AC"), Hex("5A5478"));
        s.Box(new(0, -0.44f, 0), new(0.36f, 0.2f, 0.17f), p => edge * (p.Y > -0.4f ? 1.1f : 0.7f));
        // The narrower slab stands 0.05 further forward, so the darker one frames it. The ball is
        // centred on the upper edge of its box and equally wide, and its upper half makes the
        // rounded top.
        foreach (var (wide, z, colour) in ((float, float, Colour)[])[(0.28f, 0, edge), (0.23f, -0.05f, slate)])
        {
            s.Box(new(0, -0.2f, z), new(wide, 0.3f, 0.07f), _ => colour);
            s.Ball(new(0, 0.1f, z), new(wide, wide, 0.07f), 8, 14, _ => colour);
        }
        Oval(s, new(0, 0.04f, -0.12f), new(0.13f, 0.12f, 0.04f), snow);
        s.Box(new(0, -0.09f, -0.12f), new(0.07f, 0.05f, 0.02f), static _ => snow);
        Face(s, new(0, 0.03f, -0.15f), 0.055f, 0.035f);
    }

    // ---- summer, festivals and the treasure week

    private static void Lifebuoy(Sculptor s, Colour paint) => Ring(s, default, 0.36f, 0.13f, t => (int)(t * 8 + 0.5f) % 2 == 0 ? paint : snow, 16);

    private static void Lantern(Sculptor s)
    {
        s.Ball(new(0, 0.1f, 0), new Vector3(0.44f, 0.35f, 0.44f), 7, 12, static p => MathF.Abs(p.X) < 0.3f ? Lit("FF5A2A") : Lit("E8201C"));
        // The caps are centred on 0.45 and -0.25, the poles of the ball, and so hide them.
        foreach (var y in (float[])[0.45f, -0.25f]) s.Lathe([(0, y + 0.05f), (0.18f, y + 0.05f), (0.18f, y - 0.05f), (0, y - 0.05f)], 8, static _ => gold);
        s.Lathe([(0.02f, -0.3f), (0.03f, -0.42f), (0.08f, -0.7f), (0, -0.7f)], 5, static _ => gold);
    }

    private static void FullMoon(Sculptor s)
    {
        s.Ball(default, 0.5f, 9, Lit("FFF0A8"));
        // 0.245 is about 0.495 squared, so the craters sit just under the surface of radius 0.5:
        // the first one gets a Z of about -0.443. X and Y must stay within that circle, or the
        // root is not a number.
        foreach (var (x, y, size) in ((float, float, float)[])[(-0.17f, 0.14f, 0.13f), (0.16f, -0.08f, 0.16f), (-0.12f, -0.24f, 0.09f), (0.16f, 0.25f, 0.07f)])
            Oval(s, new(x, y, -MathF.Sqrt(0.245f - x * x - y * y)), new(size, size, 0.03f), Lit("E0BC60"));
    }

    private static void Charm(Sculptor s)
    {
        // The card is only 0.01 thick to each side, and the red stroke lies on its front alone.
        s.Box(default, new(0.19f, 0.5f, 0.01f), static _ => Lit("FFE04A"));
        s.Tube([new(-0.1f, 0.38f, -0.02f), new(0.1f, 0.3f, -0.02f), new(-0.1f, 0.15f, -0.02f), new(0.11f, 0.02f, -0.02f), new(-0.08f, -0.14f, -0.02f),
            new(0.04f, -0.2f, -0.02f), new(0, -0.42f, -0.02f)], 3, static _ => 0.025f, static _ => red);
    }

    /// <summary>
    /// The rim reaches furthest at points 1, 4, 7 and 10, a quarter turn apart, which gives four
    /// corners with ragged edges between them. The pale sheet is smaller than the singed one but
    /// thicker, so it comes through on both faces.
    /// </summary>
    private static void MapPiece(Sculptor s)
    {
        // Singed edges make paper of it, and old.
        foreach (var (size, thickness, colour) in ((float, float, string)[])[(1.08f, 0.022f, "7A4A1E"), (0.88f, 0.034f, "E6BC74")])
            Cushion(s, 12, i => Round(i / 12f) * (size * (i % 12 % 3 == 1 ? 0.55f : i % 2 == 0 ? 0.36f : 0.43f)), thickness, Hex(colour));
        // It turns, and an empty back would be a yellow patch.
        foreach (var side in (int[])[-1, 1])
        {
            // The two strokes cross at (0.14, 0.12), and the dots below lead up to them.
            foreach (var lean in (int[])[-1, 1])
                Rod(s, new(0.02f, 0.12f - lean * 0.12f, 0.04f * side), new(0.26f, 0.12f + lean * 0.12f, 0.04f * side), 0.04f, red);
            Dots(s, 0.035f, brown, new(-0.26f, -0.2f, 0.02f * side), new(-0.17f, -0.11f, 0.03f * side), new(-0.05f, -0.12f, 0.03f * side),
                new(0.03f, -0.05f, 0.03f * side));
        }
    }

    private static void Compass(Sculptor s)
    {
        Disc(s, 0.42f, 0.05f, gold);
        // Narrower but deeper than the gold disc, so the face stands out of its rim.
        Disc(s, 0.34f, 0.06f, snow);
        foreach (var up in (int[])[-1, 1])
            s.Spike(new(0, 0, -0.07f), new(up * 0.12f, up * 0.28f, -0.07f), Vector3.UnitX, 0.08f, 0.03f, up > 0 ? red : blue, up > 0 ? red : blue);
        Hang(s, 0.42f);
    }

    /// <summary>An arrow of old planks: a pale board with a cross would look like a picture that is missing.</summary>
    private static void Signpost(Sculptor s)
    {
        Rod(s, new(0, -0.6f, 0), new(0.02f, 0.42f, 0), 0.045f, brown);
        // The sign in way mirrors a board. The upper one ends at 0.04 + 0.3 = 0.34, where its
        // point begins, and the point reaches 0.5.
        foreach (var (y, way, length, wood) in ((float, int, float, string)[])[(0.24f, 1, 0.3f, "C98A4A"), (0, -1, 0.24f, "B0713A")])
        {
            s.Box(new(way * 0.04f, y, -0.06f), new(length, 0.085f, 0.02f), _ => Hex(wood));
            s.Spike(new(way * (0.04f + length), y, -0.06f), new(way * (0.2f + length), y, -0.06f), Vector3.UnitY, 0.13f, 0.02f, Hex(wood), Hex(wood));
        }
        Dots(s, 0.03f, gold, new(-0.12f, 0.24f, -0.09f), new(0, 0.25f, -0.09f), new(0.12f, 0.24f, -0.09f));
        foreach (var lean in (int[])[-1, 1]) Rod(s, new(0.2f, 0.24f - lean * 0.05f, -0.09f), new(0.3f, 0.24f + lean * 0.05f, -0.09f), 0.022f, red);
    }
}
