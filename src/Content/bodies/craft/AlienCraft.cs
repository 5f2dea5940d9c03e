/*
 * Puts together the aliens' craft, their buildings and an asteroid from simple shapes, each in a
 * fresh Sculptor that is handed back unbuilt. Lamps, Pilot and Nozzle add recurring details to the
 * sculptor they are given, under whatever Place and Warp it has at that moment. Place holds for
 * the shapes that follow it, so it returns to Identity before anything in the body's own axes. A
 * Warp is set at creation, because it bends only what is added later; Shade comes last, because it
 * recolours only what is already there.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.craft;

/// <summary>
/// What the aliens build: pale shells, violet trim, and green light. Noses point to +x; buildings stand on the origin.
/// </summary>
internal static class AlienCraft
{
    /// <summary>
    /// Kept as text because the rings of Turned take their colours so; the other shapes take the
    /// Colour values made from these below. A tone changed here changes in both.
    /// </summary>
    private const string Shell = "DCE4F4", Violet = "7A3AD9", Dark = "33285E", Light = "8CFF6A", Pink = "FF5AD2", Dome = "7AE8FF";

    private static readonly Colour shell = Hex(Shell), violet = Hex(Violet), dark = Hex(Dark), light = Hex(Light), pink = Hex(Pink);

    /// <summary>
    /// Sets the lamps on a level circle. Use an even count: with an odd one the last and the first
    /// would both be green, side by side.
    /// </summary>
    private static void Lamps(Sculptor s, Vector3 middle, float radius, int count, float size)
    {
        for (var i = 0; i < count; i++)
        {
            // The half step keeps the point straight ahead free: twelve lamps stand at 15, 45, 75
            // degrees and so on.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / count);
            s.Ball(middle + new Vector3(cos, 0, sin) * radius, size, 3, i % 2 == 0 ? light : pink);
        }
    }

    /// <summary>A green head with big black eyes.</summary>
    private static void Pilot(Sculptor s, Vector3 at, float size)
    {
        // Offsets and sizes are multiplied by size, so the head grows about its middle at the
        // given place. The face looks to +x.
        s.Egg(at, new Vector3(1, 1.1f, 1) * size, light);
        foreach (var z in (float[])[-1, 1])
        {
            s.Egg(at + new Vector3(0.45f, 0.1f, 0.7f * z) * size, new Vector3(0.36f, 0.42f, 0.25f) * size, Hex("10151E"));
            // One feeler leans back and the other forward, both at z 0: parted along z, they would
            // cover each other when seen from the side. They start in the middle of the head,
            // which hides their roots.
            s.Rod(at, at + new Vector3(-0.3f * z, 1.8f, 0) * size, 0.02f, light, 4);
            s.Ball(at + new Vector3(-0.3f * z, 1.8f, 0) * size, size * 0.2f, 3, pink);
        }
    }

    /// <summary>
    /// The given place is the rear opening. The drum goes two radii forward into the hull, and the
    /// glow reaches 1.9 radii back: with radius 0.45 at x -3.9, to about -4.76. It fits only craft
    /// whose nose points to +x.
    /// </summary>
    private static void Nozzle(Sculptor s, Vector3 at, float radius)
    {
        s.Drum(at, at + Vector3.UnitX * radius * 2, radius, dark);
        s.Egg(at - Vector3.UnitX * radius * 0.4f, new Vector3(1.5f, 0.7f, 0.7f) * radius, Hex(Dome));
    }

    public static Sculptor Fighter()
    {
        var s = new Sculptor();
        // Each ring gives radius, height and colour, from the top down. The upright rim at 1.8 is
        // where the lamps below sit, half sunk, so both radii must change together.
        s.Turned(default, 16, (0, 0.3f, Dark), (0.7f, 0.35f, Shell), (1.8f, 0, Violet), (1.8f, -0.18f, Shell),
            (0.7f, -0.55f, Light), (0, -0.7f, ""));
        Lamps(s, new(0, -0.08f, 0), 1.8f, 12, 0.13f);
        // The underside of the head is at 0.7 - 1.1 * 0.42, about 0.24, a little below the top of
        // the saucer, so no gap shows.
        Pilot(s, new(0.1f, 0.7f, 0), 0.42f);
        s.Plate(pink, 0, new(-0.7f, 0.3f), new(-1.7f, 1.2f), new(-1.6f, 0));
        s.Drum(new(0.7f, -0.45f, 0), new(2.1f, -0.45f, 0), 0.1f, dark);
        return s;
    }

    public static Sculptor Drone()
    {
        var s = new Sculptor();
        s.Ball(default, 0.65f, 8, shell);
        foreach (var z in (float[])[-1, 1])
        {
            // The eye lies just outside the ball and the pupil just outside the eye, 0.65, 0.67
            // and 0.69, so that none hides the next. The pupil points a little further forward,
            // which makes the drone look ahead.
            s.Cap(default, 0.67f, new(0.5f, 0, z), 40, 10, pink, violet, rings: 2);
            s.Cap(default, 0.69f, new(0.6f, 0, z), 15, 8, dark, dark);
            // Here z only serves as a sign: the two fins go up and down, not to the sides.
            s.Spike(new(-0.1f, 0.5f * z, 0), new(-1, 1.2f * z, 0), Vector3.UnitX, 0.35f, 0.1f, violet, light);
        }
        Nozzle(s, new(-0.9f, 0, 0), 0.22f);
        return s;
    }

    /// <summary>A hauler with a long back, which holds three glowing pods in its claws.</summary>
    public static Sculptor Cargo()
    {
        var s = new Sculptor();
        s.Patchwork(Sculptor.Sections(9, new Section(-3.7f, 1, 0.45f, 0.35f), new Section(-1, 1.3f, 0.45f, 0.55f), new Section(2.8f, 1.2f, 0.3f, 0.5f)), 12,
            (_, up) => up > 0.3f ? violet : up > -0.3f ? dark : shell);
        (string Deep, string Bright)[] loads = [("C01C90", "FF90E8"), ("E87810", "FFE868"), ("0C8C98", "80FFE8")];
        for (var i = 0; i < loads.Length; i++)
        {
            // The pods hang at x -2.25, -0.7 and 0.85. They are 1.4 long and 1.55 apart, which
            // leaves 0.15 between them; larger pods need a larger step.
            var (at, (deep, bright)) = (new Vector3(-2.25f + i * 1.55f, -0.3f, 0), loads[i]);
            s.Ball(at, new Vector3(0.7f, 0.74f, 0.72f), 8, 12, p => Lerp(Hex(deep), Hex(bright), 0.5f + 0.6f * p.Y).WithAlpha(0.15f));
            // The claws close round the pod from the back downwards.
            foreach (var x in (float[])[-0.42f, 0.42f])
                foreach (var z in (int[])[-1, 1])
                    s.Tube([at + new Vector3(x, 0.95f, 0.3f * z), at + new Vector3(x, 0.55f, 0.68f * z), at + new Vector3(x, 0, 0.8f * z),
                        at + new Vector3(x * 0.7f, -0.5f, 0.58f * z)], 5, static t => 0.11f * (1.05f - t * t), _ => shell);
            s.Rod(at + new Vector3(0, 1.55f, 0), at + new Vector3(-0.12f, 1.85f, 0), 0.05f, dark, 7);
            // The lamp on the back repeats the bright colour of the pod below it.
            s.Ball(at + new Vector3(-0.12f, 1.87f, 0), 0.1f, 4, Hex(bright).WithAlpha(0));
        }
        // The cabin: a dark collar in which the pilot sits, and a wide visor below it.
        s.Patchwork(Sculptor.Sections(10, new Section(1.9f, 0.75f, -0.45f, 0.6f), new Section(2.9f, 1.08f, -0.85f, 0.95f),
            new Section(4.2f, 0.1f, -0.3f, 0.1f)), 16, (_, up) => up > 0.55f ? violet : shell);
        s.Turned(new(2.75f, 0.95f, 0), 10, (0.3f, 0.2f, Dark), (0.5f, 0.16f, Pink), (0.6f, 0, ""));
        // The head reaches down to about 0.98, inside the collar that rises from 0.95, so the
        // pilot seems to sit in it.
        Pilot(s, new(2.75f, 1.35f, 0), 0.34f);
        foreach (var z in (int[])[-1, 1])
        {
            // Turned about its own middle first, then moved to the side. The sign of z swings the
            // front end inwards on both sides, along the narrowing nose.
            s.Place = Matrix4x4.CreateRotationY(z * 0.45f) * Matrix4x4.CreateTranslation(3.1f, 0.2f, 0.82f * z);
            s.Ball(Vector3.Zero, new Vector3(0.62f, 0.33f, 0.17f), 6, 12, static p => Lerp(Hex("1870C0"), Hex("B0FFFF"), 0.5f + 0.5f * p.Y).WithAlpha(0.1f));
            s.Place = Matrix4x4.Identity;
            s.Spike(new(-3, 0.7f, 0.3f * z), new(-4.1f, 1.7f, 0.8f * z), Vector3.UnitX, 0.5f, 0.1f, violet, pink);
        }
        foreach (var y in (float[])[0.75f, -0.3f]) Nozzle(s, new(-3.9f, y, 0), 0.45f);
        return s;
    }

    /// <summary>Round like a whale, with a ring about its waist.</summary>
    public static Sculptor Cruiser()
    {
        var s = new Sculptor();
        s.Patchwork(Sculptor.Sections(14, new Section(-6.5f, 0.6f, -0.6f, 0.6f), new Section(-2, 1.2f, -1.2f, 1.3f),
            new Section(3.5f, 1.9f, -1.6f, 1.8f), new Section(6.8f, 0.05f, -0.05f, 0.05f)), 14,
            (_, up) => MathF.Abs(up) < 0.15f ? dark : up > 0 ? violet : shell);
        foreach (var z in (float[])[-1, 1])
        {
            for (var i = 0; i < 7; i++)
            {
                // The windows follow the hull as it widens: z grows from 1.25 to 1.75 and then
                // stays, because the hull is widest at x 3.5 and the last window is at 4.1.
                s.Ball(new(-2.5f + i * 1.1f, 0.05f, z * (1.25f + MathF.Min(i, 5) * 0.1f)), 0.2f, 3, light);
            }
            s.Spike(new(-4.8f, 0.5f * z, 0), new(-7, 2.8f * z, 0), Vector3.UnitX, 1.1f, 0.2f, violet, pink);
        }
        s.Egg(new(3, 1.8f, 0), new(1.5f, 0.8f, 0.9f), Hex(Dome));
        // Turns the ring from facing the viewer to going round the hull. 1.25 is about 72 degrees;
        // at a full 90 it would be seen edge-on, as a mere bar.
        s.Place = Matrix4x4.CreateRotationY(1.25f) * Matrix4x4.CreateTranslation(-1.5f, 0, 0);
        s.Ring(default, 2.4f, 0.22f, pink, shell);
        s.Place = Matrix4x4.Identity;
        Nozzle(s, new(-7, 0, 0), 0.65f);
        return s;
    }

    /// <summary>An eye that watches from both sides, between wings of dark cells, with a dish that listens.</summary>
    public static Sculptor Satellite()
    {
        var s = new Sculptor();
        s.Ball(default, new Vector3(0.62f, 0.66f, 0.62f), 9, 14, static p => MathF.Abs(p.Y) > 0.75f ? violet : shell);
        foreach (var z in (int[])[-1, 1])
        {
            // Three caps, each smaller and slightly further out than the one before, so every rim
            // stays visible round the next: 42, 32 and 14 degrees.
            s.Cap(default, 0.66f, new(0, 0, z), 42, 12, violet, dark);
            s.Cap(default, 0.68f, new(0, 0, z), 32, 12, Hex("D8FFB0").WithAlpha(0), light.WithAlpha(0.1f));
            s.Cap(default, 0.7f, new(0, 0, z), 14, 8, Hex("10151E"), Hex("10151E"));
        }
        s.Rod(new(-2.4f, 0, 0), new(2.4f, 0, 0), 0.06f, pink, 7);
        foreach (var x in (float[])[-1.95f, -1.1f, 1.1f, 1.95f])
        {
            // The panels reach from 0.7 to 1.5 and from 1.55 to 2.35 on each side, all within the
            // beam that ends at 2.4.
            s.Slab(new(x, 0, 0), new(0.4f, 0.66f, 0.04f), shell);
            for (var cell = 0; cell < 6; cell++)
            {
                // Two columns and three rows. cell / 2 divides whole numbers before the float
                // comes in: cell 5 is column 1, row 2, and so lies at x + 0.18 and y 0.41.
                var at = new Vector3(x - 0.18f + cell % 2 * 0.36f, cell / 2 * 0.41f - 0.41f, 0);
                // Thicker than the panel, 0.07 against 0.04, so the cells stand out on both faces.
                // The upper half of each is lighter.
                s.Box(at, new(0.155f, 0.18f, 0.07f), p => p.Y > at.Y ? Hex("48B8FF") : Hex("2038A8"));
            }
        }
        s.Rod(new(0, 0.55f, 0), new(0, 0.95f, 0), 0.07f, dark, 7);
        // Tilts the dish towards the viewer and forward, then lifts it to the top of the mast at
        // 0.95. The feed and its lamp are added under the same Place and lean with it.
        s.Place = Matrix4x4.CreateRotationX(-0.7f) * Matrix4x4.CreateRotationZ(-0.35f) * Matrix4x4.CreateTranslation(0, 0.95f, 0);
        s.Turned(default, 14, (0, 0.06f, Violet), (0.35f, 0.14f, Shell), (0.72f, 0.4f, Pink), (0.76f, 0.36f, Shell), (0.3f, 0, ""));
        s.Rod(new(0, 0.05f, 0), new(0, 0.6f, 0), 0.03f, dark, 4);
        s.Ball(new(0, 0.62f, 0), 0.11f, 5, pink.WithAlpha(0));
        s.Place = Matrix4x4.Identity;
        return s;
    }

    public static Sculptor Asteroid()
    {
        // The Warp stretches each point along its line from the centre, by 0.79 to 1.21 at the
        // extremes. It depends on the place alone, so corners that meet still meet afterwards. The
        // crystals are bent by it too.
        var s = new Sculptor
        {
            Warp = static p =>
            p * (1 + 0.13f * MathF.Sin(p.X * 2.3f + 1) * MathF.Cos(p.Y * 2.9f) + 0.08f * MathF.Sin(p.Z * 3))
        };
        s.Ball(default, new Vector3(1.6f, 1.3f, 1.3f), 8, 11, static p => Lerp(Hex("6A5488"), Hex("B89CD0"), 0.5f + p.Y / 2));
        for (var i = 0; i < 7; i++)
        {
            var way = new Vector3(Util.RotateDegrees(Vector2.UnitX, i * 137.5f), i % 2 == 0 ? -0.9f : -0.1f).Unit();
            // Starts at 1.1, inside the rock, whose smallest half-width is 1.3; the same Warp
            // moves both, so the roots stay covered. The tips reach 1.9, 2.05 or 2.2 by turns.
            s.Spike(way * 1.1f, way * (1.9f + 0.15f * (i % 3)), new(0.3f, 0.5f, 0.8f), 0.28f, 0.28f, i % 3 == 0 ? light : pink, White);
        }
        return s;
    }

    public static Sculptor Platform()
    {
        var s = new Sculptor();
        s.Turned(default, 8, (0, 0.4f, Shell), (3, 0.4f, Violet), (3.2f, -0.1f, Dark), (1.2f, -0.9f, Dome), (0, -2, ""));
        // As many lamps as the deck has sides, so the spacing matches when both counts change
        // together.
        Lamps(s, new(0, 0.15f, 0), 2.95f, 8, 0.2f);
        // Its middle is at the height of the deck, so only the upper half shows, as a dome.
        s.Egg(new(-0.9f, 0.4f, 0), new(1.1f, 1.1f, 1.1f), Hex(Dome));
        s.Turned(new(1.5f, 0.4f, 0), 7, (0, 2.3f, Pink), (0.35f, 1.8f, Pink), (0.1f, 1.4f, Shell), (0.3f, 0, ""));
        return s;
    }

    /// <summary>Draws the foot of a building back onto the ground: half of it would hang before the cut rock. Its top stays in the plane of play.</summary>
    private static Func<Vector3, Vector3> Standing(float foot, float high) =>
        p => p + Vector3.UnitZ * (foot * Maths.SmoothStep(0, 1, Maths.Between(high, 0.2f * high, p.Y)));

    /// <summary>Little light comes down to the ground, and none below the eaves.</summary>
    private static void Shade(Sculptor s, float high) => s.Shade((p, c) =>
        (c * (0.72f + 0.28f * Maths.SmoothStep(0, 1, Maths.Between(-0.1f * high, 0.35f * high, p.Y)))).WithAlpha(c.A));

    /// <summary>A house like a mushroom.</summary>
    public static Sculptor House()
    {
        // Below y 0.56 the house is moved back by the full 1.5, at 1.68 by half of it, and from
        // 2.8 upwards not at all, so the roof stays in the plane of play.
        var s = new Sculptor { Warp = Standing(1.5f, 2.8f) };
        s.Turned(default, 12, (0, 4.4f, Pink), (1, 4.15f, Pink), (1.7f, 3.3f, Light), (1.7f, 3, Dark), (0.8f, 2.6f, Shell),
            (0.9f, 1, Shell),
            (1.3f, 0, Violet), (1.4f, -1.2f, ""));
        // Give z as if the house stood straight: the Warp carries door and window back together
        // with the wall.
        s.Egg(new(0, 0.6f, -0.95f), new(0.42f, 0.7f, 0.25f), dark);
        s.Egg(new(0, 1.95f, -0.75f), new(0.3f, 0.3f, 0.15f), light);
        s.Rod(new(0, 4.3f, 0), new(0.3f, 5.2f, 0), 0.04f, shell, 4);
        s.Ball(new(0.3f, 5.2f, 0), 0.16f, 3, light);
        // Darkens to 0.72 at y -0.44 and leaves the colours alone from 1.54 upwards. The Warp
        // changes only z, so these heights hold for the bent house as well.
        Shade(s, 4.4f);
        return s;
    }

    /// <summary>A tower of three saucers between two spires.</summary>
    public static Sculptor Citadel()
    {
        var s = new Sculptor { Warp = Standing(2.75f, 6) };
        s.Turned(default, 14, (0.5f, 9, Shell), (0.9f, 3, Shell), (2.4f, 0, Violet), (2.6f, -1.5f, ""));
        for (var i = 0; i < 3; i++)
        {
            // Saucers at 3.2, 5.7 and 8.2 with radii 2.8, 2.3 and 1.8. wide serves the rim and its
            // lamps alike, so they cannot drift apart.
            var (on, wide) = (new Vector3(0, 3.2f + i * 2.5f, 0), 2.8f - i * 0.5f);
            s.Turned(on, 14, (0.5f, 0.7f, Violet), (wide, 0.15f, Dome), (wide, -0.15f, Dark), (0.6f, -0.6f, ""));
            Lamps(s, on, wide, 10, 0.16f);
        }
        s.Ball(new(0, 9.6f, 0), 0.85f, 7, light);
        foreach (var x in (float[])[-2.9f, 2.9f])
        {
            // The spires begin below the ground and lean outwards, from 2.9 at the foot to 3.48 at
            // the tip.
            s.Spike(new(x, -1, 0), new(x * 1.2f, 5.5f, 0), Vector3.UnitX, 0.6f, 0.6f, violet, pink);
        }
        s.Egg(new(0, 0.7f, -1.8f), new(0.7f, 1, 0.45f), dark);
        return s;
    }

    /// <summary>A machine like a squid that swims backwards.</summary>
    public static Sculptor Sub()
    {
        var s = new Sculptor();
        s.Patchwork(Sculptor.Sections(11, new Section(-2.6f, 0.7f, -0.7f, 0.7f), new Section(0.3f, 1.5f, -1.5f, 1.4f), new Section(4.4f, 0.05f, -0.05f, 0.05f)),
            12, (p, up) => p.X > 3.2f ? pink : MathF.Abs(up) < 0.3f ? dark : up > 0 ? violet : shell);
        s.Egg(new(0.6f, 1.35f, 0), new(1.1f, 0.7f, 0.7f), Hex(Dome));
        for (var i = 0; i < 5; i++)
        {
            // One arm, turned about the long axis in steps of 72 degrees. Its root at x -2.2 is
            // inside the hull, which begins at -2.6, and it thins out to a point.
            s.Place = Matrix4x4.CreateRotationX(i * MathF.Tau / 5);
            s.Tube([new(-2.2f, 0.45f, 0), new(-3.3f, 0.8f, 0), new(-4.2f, 0.6f, 0), new(-5, 1.2f, 0)], 5, static t =>
                0.32f * (1 - t),
                static t => Lerp(violet, light, t));
        }
        s.Place = Matrix4x4.Identity;
        Nozzle(s, new(-2.9f, 0, 0), 0.55f);
        return s;
    }

    public static Sculptor MiniSub()
    {
        var s = new Sculptor();
        s.Ball(default, new Vector3(1.5f, 0.85f, 0.85f), 8, 12, static p => p.Y > -0.2f ? Hex("FF9A3C") : shell);
        s.Drum(new(0.1f, 0.6f, 0), new(0.1f, 0.85f, 0), 0.55f, dark);
        // The head reaches down to about 0.73, below the collar's upper edge at 0.85, so it sits
        // in the hatch without a gap.
        Pilot(s, new(0.1f, 1.15f, 0), 0.38f);
        s.Drum(new(1.2f, 0, 0), new(2, 0, 0), 0.14f, dark);
        foreach (var y in (float[])[-1, 1])
        {
            s.Spike(new(-0.9f, 0.4f * y, 0), new(-1.8f, 1.2f * y, 0), Vector3.UnitX, 0.45f, 0.1f, violet, pink);
        }
        Nozzle(s, new(-1.8f, 0, 0), 0.3f);
        return s;
    }
}
