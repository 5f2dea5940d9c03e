/*
 * Models small props and worn pieces as coloured solids, and holds the palette and shape helpers
 * that the seasonal builders use too. All pairs a name with a builder, which adds its shapes to
 * the Sculptor it is handed. Round is the root of the curved helpers: Star and Ring get their
 * outlines from it, and Star passes its own on to Cushion. Place on the sculptor moves whatever is
 * added next, so builders that set it do so for their last part or reset it. CoinFountain goes its
 * own way and returns an animated puppet.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>Treats of the seasons, litter, and what odd creatures wear. Each is about 1 high and shows its face to the player.</summary>
internal static partial class Trinkets
{
    /// <summary>
    /// The seasonal builders paint with these as well, so a change here recolours both tables.
    /// </summary>
    private static readonly Colour red = Hex("E8322E"), gold = Hex("FFC21E"), snow = Hex("FAFDFF"), coal = Hex("232A36");
    private static readonly Colour green = Hex("2EB85A"), brown = Hex("B8702E"), steel = Hex("B8C4D0"), blue = Hex("2E8CFF");

    /// <summary>
    /// Holds builders, not models: the colours and sizes in a lambda are read when it is called,
    /// and a second call adds the shapes again to whatever sculptor it gets.
    /// </summary>
    public static readonly (string Name, Action<Sculptor> Make)[] All =
    [
        ("present", Present), ("star", static s => Star(s, 5, 0.5f, 0.23f, gold)), ("envelope", Envelope),
        ("heart", static s => Heart(s, Hex("FF4A8A"))), ("festive-heart", FestiveHeart), ("pinata", Pinata), ("scroll", Scroll),
        ("target", Target), ("birthday-cake", Cake), ("statue-piece", StatuePiece), ("gold-pot", GoldPot),
        ("mooncake", Mooncake), ("ice-cream", IceCream), ("wreath", Wreath), ("bell", Bell), ("shark-ornament", SharkOrnament),
        ("star-ornament", static s => Hang(Star(s, 8, 0.45f, 0.2f, Hex("BFF0FF")), 0.45f)), ("red-ball", RedBall), ("candy-cane", CandyCane),
        ("gingerbread", Gingerbread), ("snow-body", SnowBody), ("snow-nose", Carrot), ("snow-hat", TopHat), ("snow-scarf", Scarf),
        ("snow-arms", Twigs),
        ("litter-bottle", static s => Bottle(s, 0.15f, Hex("9AE0F5"), blue)), ("litter-soda", static s => Bottle(s, 0.2f, Hex("5A2E1E"), red)),
        ("litter-can", static s => Can(s, 0.27f, 0.2f, Hex("FF8A1F"))), ("litter-tall-can", static s => Can(s, 0.16f, 0.42f, green)),
        ("litter-cup", Cup), ("litter-bag", BinBag), ("litter-jug", Jug), ("litter-rings", Rings),
        ("weak-point", static s => s.Ball(default, new Vector3(0.5f, 0.42f, 0.5f), 8, 12, static _ => Hex("FFF0C0"))),
        ("evil-football", EvilFootball), ("zombie-hat", ZombieHat), ("control-helmet", Helmet), ("control-bulbs", Bulbs),
        ("jet-engines", JetEngines),
    ];

    // ---- shapes

    /// <summary>A cushion whose rim is asked for with the angle, anticlockwise from the top.</summary>
    internal static Sculptor Cushion(Sculptor s, int corners, Func<int, Vector2> rim, float thickness, Colour colour)
    {
        foreach (var side in (int[])[-1, 1])
        {
            s.NewSurface();
            // The middle is pushed out by the thickness and lightened, while the rim stays at Z =
            // 0, where the two halves meet.
            var middle = s.Corner(new Vector3(0, 0, side * thickness), Lerp(colour, White, 0.25f));
            for (var i = 0; i < corners; i++)
            {
                // The last step asks for rim(corners), so the rim must give the same point there
                // as for 0, or the outline stays open.
                var (a, b) = (s.Corner(rim(i).XY0(), colour), s.Corner(rim(i + 1).XY0(), colour));
                // The halves look opposite ways, so the order of corners is swapped for one of
                // them; otherwise one side would be turned inside out.
                if (side < 0) s.Triangle(middle, a, b); else s.Triangle(middle, b, a);
            }
        }
        return s;
    }

    /// <summary>
    /// Takes a share of a full turn: 0 is the top (0, 1), 0.25 is (-1, 0), 0.5 is the bottom and
    /// 0.75 is (1, 0). Shares below 0 or above 1 simply go on around.
    /// </summary>
    private static Vector2 Round(float share) => new(-MathF.Sin(share * MathF.Tau), MathF.Cos(share * MathF.Tau));

    /// <summary>
    /// Even corners are tips and odd ones notches, so five points take ten corners and the first
    /// tip is at the top. The number of corners is even, so the closing one is a tip again.
    /// </summary>
    internal static Sculptor Star(Sculptor s, int points, float far, float near, Colour colour) =>
        Cushion(s, points * 2, i => Round(i / (points * 2f)) * (i % 2 == 0 ? far : near), far * 0.35f, colour);

    /// <summary>
    /// Lies upright, facing the front. The thickness is the radius of the tube, so the ring reaches
    /// radius + thickness outwards, and the colour is asked for with the share of the way around.
    /// </summary>
    private static void Ring(Sculptor s, Vector3 middle, float radius, float thickness, Func<float, Colour> colour, int steps = 10)
    {
        // One point more than steps, because the last repeats the first to close the ring. Steps
        // of 0 would divide by zero and give points that are not numbers.
        var path = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++) path[i] = middle + Round(i / (float)steps).XY0() * radius;
        s.Tube(path, 4, _ => thickness, colour);
    }

    private static void Disc(Sculptor s, float radius, float depth, Colour colour)
    {
        // A lathe turns around Y, and this lays its axis along Z so that the flat side looks to
        // the front.
        s.Place = Matrix4x4.CreateRotationX(MathF.PI / 2);
        s.Lathe([(0, depth), (radius * 0.92f, depth), (radius, 0), (radius * 0.92f, -depth), (0, -depth)], 14, _ => colour);
        // Goes back to Identity and not to the former value, so a caller that wants a Place of its
        // own must set it after calling Disc.
        s.Place = Matrix4x4.Identity;
    }

    private static void Rod(Sculptor s, Vector3 from, Vector3 to, float radius, Colour colour) => s.Tube([from, to], 5, _ => radius, _ => colour);
    /// <summary>
    /// The ring's lowest edge is 0.04 below top, so it bites into the thing and does not float
    /// above it.
    /// </summary>
    private static void Hang(Sculptor s, float top) => Ring(s, new Vector3(0, top + 0.06f, 0), 0.08f, 0.02f, _ => gold, 6);

    /// <summary>
    /// The knot and loops lie slightly in front of at, so at should be on the front surface or on
    /// top. The narrow ends pass the middle by 0.02, so the two loops overlap under the knot, and
    /// they are darker there to give depth.
    /// </summary>
    private static void Bow(Sculptor s, Vector3 at, Colour colour)
    {
        // Flat loops that widen away from the knot: round ones would be two balls.
        foreach (var side in (int[])[-1, 1])
            s.Spike(at + new Vector3(side * 0.25f, 0.02f, -0.02f), at - new Vector3(side * 0.02f, 0, 0.03f), Vector3.UnitY, 0.11f, 0.035f, colour, colour * 0.6f);
        s.Ball(at - new Vector3(0, 0, 0.04f), new Vector3(0.045f, 0.05f, 0.04f), 4, 6, _ => colour * 0.7f);
    }

    private static void Dots(Sculptor s, float radius, Colour colour, params Vector3[] places)
    {
        foreach (var at in places) s.Ball(at, radius, 3, colour);
    }

    // ---- treats

    private static void Present(Sculptor s)
    {
        s.Box(default, new Vector3(0.34f), _ => red);
        // The ribbons reach 0.35 against the box's 0.34, so they stand out of its sides.
        s.Box(default, new(0.07f, 0.35f, 0.35f), _ => gold);
        s.Box(default, new(0.35f, 0.35f, 0.07f), _ => gold);
        Bow(s, new Vector3(0, 0.4f, 0), gold);
    }

    private static void Envelope(Sculptor s)
    {
        s.Box(default, new(0.3f, 0.48f, 0.04f), _ => red);
        s.Tube([new(-0.3f, 0.4f, -0.04f), new(0, 0.14f, -0.05f), new(0.3f, 0.4f, -0.04f)], 4, _ => 0.02f, _ => gold);
        s.Ball(new(0, 0.12f, -0.04f), new Vector3(0.12f, 0.12f, 0.04f), 5, 8, _ => gold);
    }

    /// <summary>
    /// This is the well-known heart curve, divided by 32. It is 1 wide; its notch is at 5/32, about
    /// 0.16, and its tip at -17/32, about -0.53. X is negated to run the same way around as Round,
    /// which the corner order in Cushion relies on.
    /// </summary>
    private static void Heart(Sculptor s, Colour colour) => Cushion(s, 24, static i =>
    {
        var t = i * MathF.Tau / 24;
        return new Vector2(-16 * MathF.Pow(MathF.Sin(t), 3), 13 * MathF.Cos(t) - 5 * MathF.Cos(2 * t) - 2 * MathF.Cos(3 * t) - MathF.Cos(4 * t)) / 32;
    }, 0.2f, colour);

    private static void FestiveHeart(Sculptor s)
    {
        Heart(s, red);
        foreach (var side in (int[])[-1, 1]) s.Tube([new(0, -0.5f, 0), new(side * 0.12f, -0.62f, 0), new(side * 0.08f, -0.8f, 0)], 4, _ => 0.035f, _ => gold);
        // The heart is 0.2 thick in the middle, so the star sits half sunk in its front. Place
        // stays set, so the star must be last.
        s.Place = Matrix4x4.CreateTranslation(0, -0.03f, -0.19f);
        Star(s, 5, 0.17f, 0.07f, gold);
    }

    private static void Pinata(Sculptor s)
    {
        Colour[] bands = [Hex("FF4A8A"), gold, green, blue];
        // The layers are 0.11 apart and twice 0.055 high, so they touch. The lambda reads i
        // itself, which works as long as Box asks for colours before it returns.
        for (var i = 0; i < 3; i++) s.Box(new(0, -0.12f + i * 0.11f, 0), new(0.3f, 0.055f, 0.13f), _ => bands[i]);
        foreach (var x in (float[])[-0.22f, 0.22f]) s.Box(new(x, -0.33f, 0), new(0.07f, 0.16f, 0.12f), _ => bands[3]);
        s.Box(new(0.23f, 0.24f, 0), new(0.08f, 0.1f, 0.1f), _ => bands[3]);
        s.Box(new(0.32f, 0.38f, 0), new(0.17f, 0.08f, 0.1f), _ => bands[0]);
        s.Spike(new(0.2f, 0.44f, 0), new(0.16f, 0.66f, 0), Vector3.UnitX, 0.06f, 0.06f, gold, gold);
        Rod(s, new(-0.3f, 0.1f, 0), new(-0.46f, -0.14f, 0), 0.04f, gold);
        Dots(s, 0.035f, coal, new Vector3(0.32f, 0.4f, -0.1f));
    }

    private static void Scroll(Sculptor s)
    {
        s.Box(default, new(0.3f, 0.36f, 0.015f), _ => Hex("FFF0C8"));
        foreach (var y in (float[])[-0.38f, 0.38f]) s.Ball(new(0, y, 0), new Vector3(0.44f, 0.075f, 0.075f), 4, 8, _ => brown);
        // The strokes are thicker than the paper, 0.02 against 0.015, and so show on both faces.
        // The square of i lifts the outer two.
        for (var i = -1; i <= 1; i++) s.Box(new(i * 0.15f, 0.04f * i * i, 0), new(0.025f, 0.2f, 0.02f), _ => i == 0 ? red : coal);
    }

    private static void Target(Sculptor s)
    {
        Colour[] rings = [snow, blue, red, gold];
        // The radius shrinks from 0.5 to 0.125 while the depth grows from 0.05 to 0.095, so the
        // smaller discs come through the larger ones.
        for (var i = 0; i < rings.Length; i++) Disc(s, 0.5f - i * 0.125f, 0.05f + i * 0.015f, rings[i]);
    }

    private static void Cake(Sculptor s)
    {
        // Of the heights in the profile, 0.2 and -0.05 turn out as snow and -0.35 as pink, so the
        // icing lies on top of both tiers.
        s.Lathe([(0, 0.2f), (0.28f, 0.2f), (0.28f, -0.05f), (0.45f, -0.05f), (0.45f, -0.35f), (0, -0.35f)], 12,
            static p => p.Y is > 0.1f or (> -0.1f and < 0) ? snow : Hex("FF6AA8"));
        for (var i = -1; i <= 1; i++)
        {
            Rod(s, new(i * 0.16f, 0.2f, 0), new(i * 0.16f, 0.42f, 0), 0.025f, blue);
            // An alpha of 0 makes the flame shine, as Lit does for the seasonal things.
            s.Ball(new(i * 0.16f, 0.48f, 0), new Vector3(0.04f, 0.07f, 0.04f), 3, 5, _ => gold with { A = 0 });
        }
    }

    private static void StatuePiece(Sculptor s)
    {
        var patina = Hex("6AD0B0");
        s.Box(new(0, -0.36f, 0), new(0.42f, 0.1f, 0.2f), _ => steel);
        s.Place = Matrix4x4.CreateTranslation(0.34f, -0.28f, 0);
        s.Fin(new FinShape(0.68f, 0.8f, 0.62f, 0.08f, 0.12f), 6, _ => patina);
    }

    private static void GoldPot(Sculptor s)
    {
        s.Lathe([(0.3f, 0.2f), (0.41f, 0.22f), (0.33f, 0.12f), (0.46f, -0.1f), (0.36f, -0.36f), (0, -0.42f)], 10, _ => Hex("2E4A3C"));
        // The heap is 0.33 wide and the opening 0.3, so it closes the mouth of the pot and rises
        // out of it to 0.36.
        s.Ball(new(0, 0.18f, 0), new Vector3(0.33f, 0.18f, 0.33f), 4, 8, _ => gold);
        Dots(s, 0.09f, Hex("FFE66A"), new(-0.15f, 0.33f, -0.1f), new(0.05f, 0.38f, 0), new(0.18f, 0.3f, -0.14f));
        Dots(s, 0.075f, green, new(-0.07f, -0.12f, -0.43f), new(0.07f, -0.12f, -0.43f), new(0, -0.01f, -0.42f));
    }

    /// <summary>They lie in the pot's heap, or leap out of it one after the other and fall back.</summary>
    public static fish.Critter CoinFountain()
    {
        const int count = 7;
        var p = new fish.Puppet();
        var heap = p.Bone("Heap", -1, 0, 0);
        var coins = new int[count];
        for (var i = 0; i < count; i++)
        {
            // The index of the bone is stored in passing, because Leap needs it to move the coin.
            // The coin is modelled around its bone, so it spins about its own middle.
            p.On(coins[i] = p.Bone("Coin" + i, heap, 0, 0)).Ball(default, new Vector3(0.11f, 0.11f, 0.035f), 4, 8, static _ => Hex("FFE66A"));
        }
        // Works out a coin's place from t alone and keeps nothing between calls. Whenever t grows
        // by 1 the pose is the same, so the loop has no seam.
        void Leap(Pose pose, float t)
        {
            for (var i = 0; i < count; i++)
            {
                // As 3 and 7 have no common divisor, the seven coins start at seven different
                // moments, a seventh apart, and neighbours do not leap together. Aside spreads
                // them from -1 for the first coin over 0 for the fourth to 1 for the last; it
                // needs a count above 1.
                var (share, aside) = ((t + i * 3f / count) % 1, 2f * i / (count - 1) - 1);
                var arc = MathF.Sin(share * MathF.PI);
                // Height peaks at half the leap but the sideways way only at about 0.71, so a coin
                // rises steeply and falls further out; both are 0 at the ends, back in the heap.
                // Halfway, the last coin is at about (0.39, 0.9).
                pose.Move(coins[i], new(0.55f * aside * MathF.Sin(share * share * MathF.PI), (1.25f - 0.35f * MathF.Abs(aside)) * arc, 0));
                // One whole turn to a leap, so the angle does not jump when the next one starts.
                pose.Turn(coins[i], 0, 360 * share, 0);
            }
        }
        // Idle moves nothing, which leaves the coins where their bones were set up, in the heap.
        return p.Finish("coin fountain", 1, ("Idle", 1, Wrap.Loop, static (_, _) => { }), ("Burst", 0.8f, Wrap.Loop, Leap));
    }

    private static void Mooncake(Sculptor s)
    {
        Disc(s, 0.4f, 0.14f, Hex("E09A3A"));
        for (var i = 0; i < 12; i++) s.Ball(Round(i / 12f).XY0() * 0.38f, new Vector3(0.11f, 0.11f, 0.14f), 3, 5, _ => Hex("D0852E"));
        Ring(s, new Vector3(0, 0, -0.14f), 0.26f, 0.025f, _ => Hex("9A5420"));
        // Has to come after Disc, which resets Place. The star then lies on the front face, inside
        // the ring.
        s.Place = Matrix4x4.CreateTranslation(0, 0, -0.15f);
        Star(s, 6, 0.19f, 0.1f, Hex("9A5420"));
    }

    private static void IceCream(Sculptor s)
    {
        s.Lathe([(0.22f, 0.02f), (0.12f, -0.28f), (0, -0.6f)], 8, _ => Hex("E8B060"));
        // At the height of the cone's mouth, 0.02, this ball is still about 0.23 wide against
        // 0.22, so it closes the cone.
        s.Ball(new Vector3(0, 0.12f, 0), 0.25f, 6, Hex("FF9AC8"));
        s.Ball(new Vector3(0.02f, 0.38f, 0), 0.2f, 6, Hex("B0F5C8"));
        Dots(s, 0.07f, red, new Vector3(0.04f, 0.61f, 0));
    }

    // ---- for the tree, and of the snowman

    private static void Wreath(Sculptor s)
    {
        Ring(s, default, 0.35f, 0.13f, _ => green, 12);
        // Starts at 1, because the place at the top belongs to the bow.
        for (var i = 1; i < 6; i++) Dots(s, 0.06f, red, (Round(i / 6f) * 0.35f).XY0().WithZ(-0.11f));
        Bow(s, new Vector3(0, 0.35f, -0.12f), gold);
    }

    private static void Bell(Sculptor s)
    {
        s.Lathe([(0, 0.38f), (0.17f, 0.32f), (0.25f, 0.05f), (0.3f, -0.18f), (0.42f, -0.32f), (0, -0.3f)], 10, _ => gold);
        Dots(s, 0.1f, brown, new Vector3(0.05f, -0.38f, 0));
        Bow(s, new Vector3(0, 0.38f, -0.05f), red);
    }

    private static void SharkOrnament(Sculptor s)
    {
        // Ball colours are asked for on the unit ball: -0.3 means 0.06 below the middle of this
        // 0.2 high body, not a point beneath it.
        s.Ball(default, new Vector3(0.42f, 0.2f, 0.16f), 6, 9, static p => p.Y < -0.3f ? snow : blue);
        s.Spike(new(0, 0.15f, 0), new(-0.12f, 0.4f, 0), Vector3.UnitX, 0.13f, 0.04f, blue, blue);
        foreach (var up in (int[])[-1, 1]) s.Spike(new(-0.36f, 0, 0), new(-0.58f, up * 0.25f, 0), Vector3.UnitX, 0.09f, 0.04f, blue, blue);
        Dots(s, 0.04f, coal, new Vector3(0.25f, 0.05f, -0.12f));
        Hang(s, 0.36f);
    }

    private static void RedBall(Sculptor s)
    {
        s.Ball(default, new Vector3(0.38f), 9, 10, static p => MathF.Abs(p.Y) < 0.2f ? snow : red);
        Rod(s, new(0, 0.34f, 0), new(0, 0.45f, 0), 0.09f, gold);
        Hang(s, 0.45f);
    }

    private static void CandyCane(Sculptor s)
    {
        // Points 0 to 5 climb the stick in steps of 0.14 up to 0.15. Point 6 is (0.18, 0.29),
        // another 0.14 on, and from there the hook goes over the top in tenths of a turn, ending
        // at point 12, about (-0.15, 0.18).
        Vector3 At(int i) => i < 6 ? new(0.18f, -0.55f + i * 0.14f, 0) : new Vector3(0, 0.29f, 0) + Round(0.75f + (i - 6) * 0.1f).XY0() * 0.18f;
        // Balls sit halfway between neighbouring points, so twelve of them need point 12 too. One
        // ball is one stripe.
        for (var i = 0; i < 12; i++) s.Ball(Vector3.Lerp(At(i), At(i + 1), 0.5f), 0.1f, 4, i % 2 == 0 ? red : snow);
    }

    private static void Gingerbread(Sculptor s)
    {
        s.Ball(new(0, 0.32f, 0), new Vector3(0.19f, 0.19f, 0.08f), 5, 8, _ => brown);
        s.Ball(new(0, -0.05f, 0), new Vector3(0.2f, 0.26f, 0.08f), 5, 8, _ => brown);
        foreach (var side in (int[])[-1, 1])
        {
            Rod(s, new(0, 0.08f, 0), new(side * 0.38f, 0.12f, 0), 0.075f, brown);
            Rod(s, new(side * 0.07f, -0.15f, 0), new(side * 0.22f, -0.48f, 0), 0.08f, brown);
            Dots(s, 0.08f, snow, new(side * 0.38f, 0.12f, 0), new(side * 0.22f, -0.48f, 0));
            // The first dot is an eye. The second uses side for its height instead, which puts two
            // buttons under each other at 0.03 and -0.11.
            Dots(s, 0.035f, snow, new(side * 0.07f, 0.35f, -0.07f), new(0, side * 0.07f - 0.04f, -0.08f));
        }
    }

    private static void SnowBody(Sculptor s)
    {
        // Only the body: nose, hat, scarf and arms are entries of their own in All, and moving
        // these balls moves the body away from them.
        s.Ball(new Vector3(0, -0.2f, 0), 0.34f, 7, snow);
        s.Ball(new Vector3(0, 0.26f, 0), 0.24f, 6, snow);
        Dots(s, 0.045f, coal, new(0, 0.26f, -0.23f), new(0, -0.05f, -0.3f), new(0, -0.24f, -0.33f));
    }

    private static void Carrot(Sculptor s)
    {
        // The radius is 0 at the very start, which closes the thick end, and jumps to nearly full
        // width at the close second point. 1.02 leaves a trace of width at the tip.
        s.Tube([new(-0.32f, 0.1f, 0), new(-0.28f, 0.09f, 0), new(0.1f, 0, 0), new(0.5f, -0.12f, 0)], 7, static t => t == 0 ? 0 : 0.24f * (1.02f - t),
            _ => Hex("FF8A1F"));
        for (var i = -1; i <= 1; i++) s.Spike(new(-0.3f, 0.1f, 0), new(-0.58f, 0.18f + i * 0.15f, 0), Vector3.UnitY, 0.05f, 0.03f, green, green);
    }

    /// <summary>
    /// Heights -0.04 and -0.16 fall into the red band, while their neighbours -0.02 and -0.18 stay
    /// dark. These pairs are close together to keep the edges of the band crisp.
    /// </summary>
    private static void TopHat(Sculptor s) =>
        s.Lathe([(0, 0.35f), (0.3f, 0.35f), (0.27f, -0.02f), (0.27f, -0.04f), (0.27f, -0.16f), (0.27f, -0.18f), (0.48f, -0.2f), (0, -0.26f)], 10,
            static p => p.Y is < -0.03f and > -0.17f ? red : Hex("3A4256"));

    private static void Scarf(Sculptor s)
    {
        Ring(s, new Vector3(0, 0.25f, 0), 0.22f, 0.09f, _ => red);
        // The first four boxes hang left and the last four right, each 0.14 lower and 0.04 further
        // out than the one before: i = 6 lies at (0.14, -0.3). Half a height of 0.07 makes them
        // touch.
        for (var i = 0; i < 8; i++)
            s.Box(new((i / 4 * 2 - 1) * (0.06f + i % 4 * 0.04f), -0.02f - i % 4 * 0.14f, -0.05f), new(0.09f, 0.07f, 0.03f), _ => i % 2 == 0 ? snow : red);
    }

    private static void Twigs(Sculptor s)
    {
        foreach (var side in (int[])[-1, 1])
        {
            // Each arm starts on the other side, so the two cross at (0, -0.1).
            Rod(s, new(-side * 0.3f, -0.45f, 0), new(side * 0.3f, 0.25f, 0), 0.04f, Hex("8A5630"));
            s.Ball(new Vector3(side * 0.34f, 0.32f, 0), 0.14f, 4, red);
            Dots(s, 0.07f, red, new Vector3(side * 0.19f, 0.36f, 0));
        }
    }

    // ---- litter

    private static void Bottle(Sculptor s, float radius, Colour glass, Colour label) =>
        s.Lathe([(0, 0.5f), (0.07f, 0.5f), (0.07f, 0.42f), (0.055f, 0.4f), (radius, 0.15f), (radius, 0.08f), (radius, 0.06f), (radius * 0.85f, -0.16f),
            (radius * 0.85f, -0.18f), (radius, -0.42f), (0, -0.44f)], 7, p => p.Y is > 0.41f or (< 0.07f and > -0.17f) ? label : glass);

    /// <summary>
    /// The waist point is written as exactly 0, so the test for equality finds it and nothing else
    /// in the profile. With a half of 0.2, the points at 0.16 are steel and those at 0.14 carry the
    /// label. Half must stay above 0.06, or the profile runs back over itself.
    /// </summary>
    private static void Can(Sculptor s, float radius, float half, Colour label) =>
        s.Lathe([(0, half), (radius * 0.9f, half + 0.02f), (radius, half - 0.04f), (radius, half - 0.06f), (radius * 0.85f, 0), (radius, 0.06f - half),
            (radius, 0.04f - half), (0, -half)], 8, p => MathF.Abs(p.Y) > half - 0.05f ? steel : p.Y == 0 ? snow : label);

    private static void Cup(Sculptor s)
    {
        s.Lathe([(0, 0.3f), (0.27f, 0.28f), (0.27f, 0.22f), (0.24f, 0.2f), (0.21f, -0.05f), (0.16f, -0.38f), (0, -0.38f)], 8,
            static p => p.Y is < 0.21f and > -0.1f ? Hex("FF4A8A") : snow);
        s.Tube([new(0, 0.28f, 0), new(0.03f, 0.52f, 0), new(0.2f, 0.58f, 0)], 4, _ => 0.028f, _ => gold);
    }

    private static void BinBag(Sculptor s)
    {
        // The narrowest spot, 0.06 at a height of 0.28, is the neck where the bow ties the bag;
        // above it the plastic flares again.
        s.Lathe([(0.05f, 0.4f), (0.2f, 0.48f), (0.06f, 0.28f), (0.3f, 0.08f), (0.4f, -0.2f), (0.28f, -0.4f), (0, -0.42f)], 7, _ => Hex("4A5468"));
        Bow(s, new Vector3(0, 0.26f, -0.04f), gold);
    }

    private static void Jug(Sculptor s)
    {
        s.Box(new(0, -0.1f, 0), new(0.28f, 0.32f, 0.17f), _ => Hex("FFD84A"));
        // Narrower than the jug but 0.01 deeper, so the label shows on the front and the back.
        s.Box(new(0, -0.12f, 0), new(0.18f, 0.16f, 0.18f), _ => snow);
        s.Tube([new(-0.24f, 0.2f, 0), new(-0.2f, 0.38f, 0), new(0.02f, 0.38f, 0), new(0.06f, 0.2f, 0)], 4, _ => 0.045f, _ => Hex("FFD84A"));
        s.Box(new(0.19f, 0.29f, 0), new Vector3(0.075f), _ => red);
    }

    private static void Rings(Sculptor s)
    {
        // Three columns and two rows, spaced by twice the radius so that the rings touch: i = 4
        // lies at (0, 0.15).
        for (var i = 0; i < 6; i++) Ring(s, new Vector3((i % 3 - 1) * 0.3f, i / 3 * 0.3f - 0.15f, 0), 0.15f, 0.032f, _ => snow, 8);
    }

    // ---- for odd creatures

    private static void EvilFootball(Sculptor s)
    {
        // On the unit ball, 0.8 marks the caps at both poles, although the ball itself has a
        // radius of 0.4.
        s.Ball(default, new Vector3(0.4f), 8, 10, static p => MathF.Abs(p.Y) > 0.8f ? coal : red);
        foreach (var side in (int[])[-1, 1])
        {
            s.Spike(new(side * 0.2f, 0.3f, 0), new(side * 0.34f, 0.58f, 0), Vector3.UnitX, 0.08f, 0.08f, snow, snow);
            s.Ball(new(side * 0.14f, 0.06f, -0.35f), new Vector3(0.09f, 0.07f, 0.04f), 4, 6, _ => gold with { A = 0 });
            // The inner ends of the brows are lower than the outer ones, and that makes the scowl.
            Rod(s, new(side * 0.03f, 0.1f, -0.4f), new(side * 0.25f, 0.2f, -0.29f), 0.03f, coal);
        }
        s.Tube([new(-0.2f, -0.1f, -0.34f), new(0, -0.2f, -0.36f), new(0.2f, -0.1f, -0.34f)], 4, _ => 0.03f, _ => coal);
    }

    private static void ZombieHat(Sculptor s)
    {
        s.Lathe([(0, 0.3f), (0.2f, 0.22f), (0.24f, 0.14f), (0.36f, 0.2f), (0.26f, -0.06f)], 10, static p => p.Y > 0.21f ? red : coal);
        Dots(s, 0.06f, gold, new Vector3(0, 0.34f, 0));
        // Turns the slip about its own middle and then moves it to the side; the other way round
        // it would swing about the hat. Place stays set, so the slip comes last.
        s.Place = Matrix4x4.CreateRotationZ(-0.55f) * Matrix4x4.CreateTranslation(0.52f, 0.06f, 0);
        s.Box(default, new(0.24f, 0.025f, 0.12f), _ => Hex("FFE24A"));
    }

    /// <summary>Swept wings with a burning turbine on each.</summary>
    private static void JetEngines(Sculptor s)
    {
        foreach (var side in (int[])[-1, 1])
        {
            var at = new Vector3(0, 0.3f, side * 0.75f);
            // The wing is given in the creature's own coordinates, so it has to be added while
            // Place is still Identity.
            s.Leaf(steel, gold, new(0.6f, 0, side * 0.3f), new(-0.5f, 0.95f, side * 1.3f), new(-0.85f, 0.95f, side * 1.3f), new(-0.4f, 0, side * 0.3f));
            // Lays the engine down: its top points to positive X and its flame back to negative X.
            // The heights in the colour tests below are those of the upright profile.
            s.Place = Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(at);
            s.Lathe([(0, 0.55f), (0.1f, 0.36f), (0.23f, 0.42f), (0.26f, 0.3f), (0.24f, -0.3f), (0.17f, -0.55f), (0, -0.5f)], 9,
                static p => p.Y is > 0.35f or < -0.4f ? coal : steel);
            s.Lathe([(0.15f, -0.55f), (0.19f, -0.75f), (0, -1.5f)], 7, static p => (p.Y > -0.6f ? snow : Hex("FF9A1E")) with { A = 0 });
            // Without this the second wing would be built in the frame of the first engine.
            s.Place = Matrix4x4.Identity;
        }
    }

    private static void Helmet(Sculptor s)
    {
        s.Lathe([(0, 0.26f), (0.2f, 0.2f), (0.31f, 0.03f), (0.35f, 0.01f), (0.35f, -0.1f)], 10, static p => p.Y < 0.02f ? Hex("7A3AD0") : steel);
        // The rods end at (±0.26, 0.54), where Bulbs puts two of its lamps; change them together.
        foreach (var side in (int[])[-1, 1]) Rod(s, new(side * 0.12f, 0.18f, 0), new(side * 0.26f, 0.54f, 0), 0.025f, coal);
    }

    private static void Bulbs(Sculptor s) => Dots(s, 0.07f, snow, new(0.26f, 0.56f, 0), new(-0.26f, 0.56f, 0), new(0, 0.1f, -0.28f), new(0, 0.1f, 0.28f));
}
