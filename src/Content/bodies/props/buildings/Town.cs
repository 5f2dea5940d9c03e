/*
 * Builds houses, a hotel, a warehouse, a crane, stacked containers and a fairground wheel out of
 * simple solids with fixed measures. Each public method makes a Sculptor of its own, adds part
 * after part to it and hands it back. The private methods add a roof, a door, a window or a
 * container to the Sculptor they are given. The front looks towards negative z, so a detail is set
 * a few hundredths further that way than what lies behind it. Variety comes from the arguments and
 * from Contour.Noise, which is fed with loop counters and, mostly, one of those arguments.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.buildings;

/// <summary>Houses and machines of harbours and holiday islands. They stand on y = 0 and look at the player.</summary>
public static class Town
{
    /// <summary>Lit from inside, so that it is seen at night.</summary>
    private static readonly Colour lamp = Hex("FFE9A8") with { A = 0 };

    /// <summary>A small house of boards under a tiled roof, 4 wide, with shutters and flowers at its windows.</summary>
    public static Sculptor House(Colour wall, Colour roof, int seed)
    {
        var s = new Sculptor { IsFarBehind = true };
        // The remainders of seed choose the shape: walls are 2.1, 2.6 or 3.1 high, and shutters
        // take the colour of the roof for an even seed or blue for an odd one. Seed must not be
        // negative: -1 would put the door at x = -2.25, beyond the wall, which ends at 1.9.
        var (high, shutters) = (2.1f + 0.5f * (seed % 3), Lerp(roof, Hex("2C7CA8"), seed % 2));
        s.Cabin(new(0, high / 2, 0), new(1.9f, high / 2, 1.5f), wall, 9);
        s.Box(new(0, 0, 0), new(1.98f, 0.22f, 1.58f), static p => Hex("B0A090") * (p.Y > 0 ? 1 : 0.7f));
        Roof(s, high, 2.25f, 1.85f, 1.35f, roof);
        Door(s, -0.75f + seed % 2 * 1.5f, shutters, roof);
        // The windows make room for the door. With an even seed it is at -0.75 and they are at
        // -0.1 and 0.95; with an odd one it is at 0.75 and they are at -1.2 and -0.1.
        foreach (var x in new[] { -0.1f + seed % 2 * -1.1f, 0.95f - seed % 2 * 1.05f })
        {
            Window(s, x, 1.4f, -1.53f, 0.25f, 0.33f);
            foreach (var side in (int[])[-1, 1]) s.Box(new(x + side * 0.42f, 1.4f, -1.55f), new(0.1f, 0.38f, 0.03f),
                p => shutters * (p.Y > 1.4f ? 1.05f : 0.8f));
            s.Box(new(x, 0.95f, -1.66f), new(0.36f, 0.07f, 0.1f), static _ => Hex("A86838"));
            for (var i = 0; i < 4; i++)
                s.Ball(new(x - 0.27f + i * 0.18f, 1.05f, -1.68f), new Vector3(0.1f), 2, 4,
                    p => ((i + seed) % 2 == 0 ? Hex("FF4878") : Hex("FFD048")) * (0.9f + 0.1f * p.Y));
        }
        // The shaft starts at high + 0.5, below the ridge at high + 1.35, and stands behind it, so
        // the front slope hides its lower end and 0.35 looks out on top.
        s.Box(new(1.1f, high + 1.1f, 0.3f), new(0.2f, 0.6f, 0.2f), static _ => Hex("C0684A"));
        s.Box(new(1.1f, high + 1.66f, 0.3f), new(0.26f, 0.07f, 0.26f), static _ => Hex("F0E4D0"));
        return s;
    }

    /// <summary>With a little roof of its own over two steps.</summary>
    private static void Door(Sculptor s, float x, Colour paint, Colour roof)
    {
        // Frame, leaf and pane end at z = -1.57, -1.6 and -1.62, each in front of the last, as the
        // wall itself ends at -1.5. Whoever moves one has to keep that order.
        s.Box(new(x, 0.82f, -1.53f), new(0.4f, 0.72f, 0.04f), static _ => White);
        s.Box(new(x, 0.78f, -1.56f), new(0.32f, 0.66f, 0.04f), p => paint * (p.Y > 0.8f ? 0.9f : 0.65f));
        s.Box(new(x, 1.15f, -1.6f), new(0.2f, 0.16f, 0.02f), static _ => lamp);
        s.Box(new(x, 0.06f, -1.72f), new(0.5f, 0.1f, 0.24f), static _ => Hex("C8B8A0"));
        s.NewSurface();
        s.Quad(s.Corner(new(x - 0.55f, 1.62f, -2), roof * 1.05f), s.Corner(new(x + 0.55f, 1.62f, -2), roof * 1.05f),
            s.Corner(new(x + 0.5f, 1.86f, -1.5f), roof * 0.8f), s.Corner(new(x - 0.5f, 1.86f, -1.5f), roof * 0.8f));
    }

    /// <summary>Rows of tiles that lie over one another; no two have quite the same colour.</summary>
    private static void Roof(Sculptor s, float foot, float halfWidth, float halfDepth, float high, Colour colour)
    {
        const int rows = 5, tiles = 9;
        // Under the tiles lie dark laths.
        s.NewSurface();
        // Here up runs from 0 at the eaves to 1 at the ridge, where z is nearly 0. The laths lie
        // 0.03 lower and further back than the slope of the tiles, so that they do not cut through
        // them.
        int Lath(float x, float up) => s.Corner(new(x * halfWidth, foot + high * up - 0.03f, -halfDepth * (1 - up) + 0.03f), colour * 0.45f);
        s.Quad(Lath(-1, 0), Lath(1, 0), Lath(1, 1), Lath(-1, 1));
        for (var r = 0; r < rows; r++)
        {
            s.NewSurface();
            for (var c = 0; c < tiles; c++)
            {
                var tone = colour * (0.86f + 0.22f * Contour.Noise(r * 17 + c * 5 + (int)(foot * 10)));
                // Columns 0 to 9 become -1 to 1 times halfWidth; along is a float, so the division
                // keeps its fraction. Lift raises a corner and also brings it forward: the lower
                // edge of a row, lifted by 0.07, stands out over the upper edge of the row below,
                // which is not lifted.
                int At(float along, float up, float lift, float light) =>
                    s.Corner(new((along / tiles * 2 - 1) * halfWidth, foot + high * up + lift, -halfDepth * (1 - up) - lift), tone * light);
                var (low, top) = (r / (float)rows, (r + 1f) / rows);
                s.Quad(At(c, low, 0.07f, 1.06f), At(c + 1, low, 0.07f, 1.06f), At(c + 1, top, 0, 0.72f), At(c, top, 0, 0.72f));
            }
        }
        s.Box(new(0, foot - 0.03f, -halfDepth), new(halfWidth, 0.06f, 0.03f), static _ => Hex("FFF8EC"));
        s.Box(new(0, foot + high, 0), new(halfWidth, 0.07f, 0.1f), _ => colour * 0.8f);
        foreach (var side in new[] { -1, 1 })
        {
            s.NewSurface();
            // The gable is drawn in to 0.84 of the roof's width and depth. For a house that is
            // 1.89, just within the wall at 1.9, so the roof juts out over it.
            var (e, f, g) = (new Vector3(halfWidth * 0.84f * side, foot, -halfDepth * 0.84f),
                new Vector3(halfWidth * 0.84f * side, foot, halfDepth * 0.84f),
                new Vector3(halfWidth * 0.84f * side, foot + high * 0.9f, 0));
            var gable = Hex("FFF3DC");
            // The two ends mirror each other, which would turn the order of the corners round.
            // Swapping e and f on one side makes both triangles look outwards.
            if (side > 0) s.Triangle(s.Corner(e, gable), s.Corner(f, gable), s.Corner(g, gable));
            else s.Triangle(s.Corner(f, gable), s.Corner(e, gable), s.Corner(g, gable));
        }
    }

    /// <summary>Lit from inside, behind a cross of white wood.</summary>
    private static void Window(Sculptor s, float x, float y, float z, float halfWidth, float halfHeight)
    {
        s.Box(new(x, y, z), new(halfWidth + 0.07f, halfHeight + 0.07f, 0.03f), _ => Colour.White);
        // The lower half is blended towards orange, and its alpha is then set to 0 again, so that
        // it counts as lit just like the upper half.
        s.Box(new(x, y, z - 0.03f), new(halfWidth, halfHeight, 0.03f), p => p.Y > y ? lamp : Lerp(lamp, Hex("F0A048"), 0.7f).WithAlpha(0));
        // The bars lie 0.01 in front of the glass, which ends at z - 0.06. The caller gives a z
        // just before its wall, such as -1.53 for a wall that ends at -1.5.
        s.Pane(new(x, y, z - 0.07f), 0.025f, halfHeight, White);
        s.Pane(new(x, y, z - 0.07f), halfWidth, 0.025f, White);
    }

    /// <summary>A white tower full of balconies.</summary>
    public static Sculptor Hotel(Colour wall, Colour trim, int floors)
    {
        var s = new Sculptor { IsFarBehind = true };
        // The 0.8 leaves room above the top floor: with 4 floors the house is 6.2 high, and the
        // highest awning ends at 5.25 + 0.62 = 5.87.
        var high = floors * 1.35f + 0.8f;
        s.Box(new(0, high / 2, 0), new(3.3f, high / 2, 1.8f), _ => wall);
        for (var floor = 0; floor < floors; floor++)
        {
            var y = 1.2f + floor * 1.35f;
            s.Box(new(0, y - 0.42f, -2.05f), new(3.4f, 0.07f, 0.3f), _ => trim);
            s.Box(new(0, y - 0.16f, -2.32f), new(3.4f, 0.05f, 0.03f), _ => trim * 0.85f);
            for (var i = 0; i < 5; i++)
            {
                // Five windows but steps of 7 for each floor: no two windows of a hotel share a
                // number, so the lights do not repeat from floor to floor.
                var isLit = Contour.Noise(floor * 7 + i + floors) > 0.45f;
                s.Box(new(-2.6f + i * 1.3f, y + 0.05f, -1.83f), new(0.4f, 0.42f, 0.04f), p => isLit ? lamp : p.Y > y ? Hex("A0E0F4") : Hex("2C6C9C"));
                // Some have pulled out their awnings.
                if (Contour.Noise(floor * 5 + i * 3 + floors) < 0.4f) continue;
                // From here on only windows with an awning are left, so whatever each window needs
                // has to come before the check above.
                s.NewSurface();
                var cloth = (floor + i) % 3 == 0 ? Hex("FF7A48") : (floor + i) % 3 == 1 ? Hex("FFD050") : trim;
                // x and up count from the middle of this window, but z is a place in the whole
                // model. The front edge at -2.4 reaches just past the railing, which ends at
                // -2.35.
                int At(float x, float up, float z, float light) => s.Corner(new(-2.6f + i * 1.3f + x, y + up, z), cloth * light);
                s.Quad(At(-0.5f, 0.34f, -2.4f, 1), At(0.5f, 0.34f, -2.4f, 1), At(0.46f, 0.62f, -1.85f, 0.8f), At(-0.46f, 0.62f, -1.85f, 0.8f));
            }
        }
        s.Box(new(0, high + 0.15f, 0), new(3.5f, 0.15f, 2), _ => trim);
        s.Box(new(-1.2f, high + 0.8f, 0), new(0.9f, 0.55f, 0.8f), _ => wall * 0.92f);
        return s;
    }

    /// <summary>A hall with a round roof and a gate.</summary>
    public static Sculptor Warehouse(Colour wall, Colour roof)
    {
        var s = new Sculptor();
        Colour white = Hex("FFF4DC"), blue = Hex("2070C8");
        s.Slab(new(0, 0.1f, 0), new(4.35f, 0.25f, 2.35f), Hex("C8B8A0"));
        s.Cabin(new(0, 1.55f, 0), new(4.2f, 1.3f, 2.2f), wall, 12);
        foreach (var x in (float[])[-4.2f, 0.15f, 4.2f]) s.Slab(new(x, 1.55f, 0), new(0.09f, 1.3f, 2.27f), white);
        s.Slab(new(0, 2.8f, 0), new(4.35f, 0.1f, 2.42f), white);
        // Sheets of tin, bent over the hall.
        for (var i = 0; i < 9; i++)
        {
            s.NewSurface();
            var tone = roof * (i % 2 == 0 ? 1.05f : 0.84f);
            s.Sheet(7, 2, (r, c) =>
            {
                var (sin, cos) = MathF.SinCos(r / 6f * MathF.PI);
                // The rows go in a half circle from the front eaves over the top at 4.1 to the
                // back. A sheet ends at i + 1, where the next begins, so nine of them fill -4.4 to
                // 4.4 without a gap.
                return (new Vector3((i + c) * 8.8f / 9 - 4.4f, 2.85f + sin * 1.25f, -cos * 2.45f), tone * (0.75f + 0.25f * sin));
            });
        }
        // The gate is rolled up half way over what is stored, below a gable that says what that is.
        s.Slab(new(-2, 1.2f, -2.2f), new(1.35f, 1.15f, 0.08f), white);
        s.Slab(new(-2, 1.1f, -2.25f), new(1.15f, 1.05f, 0.06f), Hex("2C2038"));
        for (var i = 0; i < 4; i++)
            s.Slab(new(-2, 1.35f + i * 0.24f, -2.3f), new(1.15f, 0.1f, 0.06f + 0.02f * (i % 2)), i % 2 == 0 ? Hex("FFC83A") : Hex("E8A020"));
        // The upper crate ends at 1.15 and the lowest slat of the gate at 1.25, so the goods stay
        // clear of it.
        foreach (var (x, y) in ((float, float)[])[(-2.6f, 0.38f), (-1.95f, 0.38f), (-2.3f, 0.9f)])
            s.Slab(new(x, y, -2.3f), new(0.27f, 0.25f, 0.05f), Hex("D89850"));
        Vector2[] gable = [new(-3.6f, 2.8f), new(-0.4f, 2.8f), new(-0.4f, 3.6f), new(-2, 4.75f), new(-3.6f, 3.6f)];
        s.Plate(wall * 1.1f, -2.5f, gable);
        // Starting at 1 leaves out the lower edge, from point 0 to point 1, which lies on the
        // white beam. The remainder leads the last point back to the first.
        for (var i = 1; i < gable.Length; i++) s.Rod(new(gable[i], -2.5f), new(gable[(i + 1) % gable.Length], -2.5f), 0.09f, white);
        s.Ball(new(-2, 3.6f, -2.52f), new Vector3(0.68f, 0.68f, 0.06f), 4, 14, _ => blue);
        s.Ball(new(-1.92f, 3.6f, -2.58f), new Vector3(0.38f, 0.2f, 0.05f), 4, 10, _ => white);
        // This triangle is the tail of a fish whose body is the white ball before it. Its corners
        // go round the same way as those of the gable; keep that for both.
        s.Plate(white, -2.6f, new(-2.2f, 3.6f), new(-2.5f, 3.82f), new(-2.5f, 3.38f));
        foreach (var x in (float[])[1.2f, 2.9f]) Window(s, x, 1.75f, -2.22f, 0.5f, 0.36f);
        return s;
    }

    /// <summary>Unloads ships: a tower on four legs with a long arm over the water.</summary>
    public static Sculptor Crane(Colour paint)
    {
        var s = new Sculptor();
        var dark = paint * 0.72f;
        foreach (var x in new[] { -1.2f, 1.2f })
            foreach (var z in new[] { -1f, 1f }) s.Tube([new(x, -0.2f, z), new(x * 0.7f, 7, z * 0.7f)], 4, _ => 0.16f, _ => paint);
        for (var i = 0; i < 4; i++)
        {
            // Each brace starts at the height where the one before it ended, and is 0.07 shorter
            // at both ends, because the legs lean inwards.
            var (low, high) = (0.4f + i * 1.6f, 2 + i * 1.6f);
            foreach (var z in new[] { -0.9f, 0.9f }) s.Tube([new(-1.1f + i * 0.07f, low, z), new(1.1f - i * 0.07f, high, z)], 3, _ => 0.07f, _ => dark);
        }
        // The engine room with its louvres, and the driver's cabin, which hangs in front of it.
        s.Cabin(new(-0.5f, 7.5f, 0), new(1.1f, 0.6f, 0.95f), paint, 6);
        s.Box(new(-0.2f, 8.15f, 0), new(1.6f, 0.09f, 1.15f), _ => White);
        s.Box(new(-0.2f, 6.85f, 0), new(1.6f, 0.1f, 1.1f), _ => dark);
        s.Box(new(1.05f, 7.45f, -0.35f), new(0.45f, 0.6f, 0.85f), _ => Hex("E84830"));
        Window(s, 1.05f, 7.6f, -1.22f, 0.3f, 0.3f);
        foreach (var y in new[] { 8.3f, 9f }) s.Tube([new(-3.6f, y - 0.2f, 0), new(8.5f, y + 0.5f, 0)], 4, _ => 0.09f, _ => paint);
        // The struts climb 0.058 for each step of 1, as both beams do: 0.7 over a length of 12.1.
        // If the slope of the beams changes, this number has to follow.
        for (var i = 0; i < 12; i++) s.Tube([new(-3.4f + i, 8.1f + i * 0.058f, 0), new(-2.9f + i, 8.85f + i * 0.058f, 0)], 3, _ => 0.05f, _ => dark);
        // The counterweight: slabs of concrete with a warning stripe.
        for (var i = 0; i < 4; i++) s.Box(new(-3.75f + i * 0.3f, 7.85f, 0), new(0.13f, 0.6f, 0.6f), _ => i % 2 == 0 ? Hex("F0503C") : Hex("FFF4DC"));
        // A container hangs on four ropes.
        s.Tube([new(6.5f, 8.8f, 0), new(6.5f, 5.1f, 0)], 3, _ => 0.035f, _ => Hex("3A4658"));
        // The ropes part at 5.1 and end at 4.3, just inside the container, whose top is at 3.9 +
        // 0.42 = 4.32. They have to move together with it.
        foreach (var x in new[] { -0.9f, 0.9f }) s.Tube([new(6.5f, 5.1f, 0), new(6.5f + x, 4.3f, 0)], 3, _ => 0.03f, _ => Hex("3A4658"));
        Container(s, new(6.5f, 3.9f, 0), new(0.95f, 0.42f, 0.42f), Hex("F0502E"));
        return s;
    }

    /// <summary>Ribs of steel between four posts.</summary>
    private static void Container(Sculptor s, Vector3 middle, Vector3 half, Colour paint)
    {
        s.Box(middle, half, p => paint * (p.Y > middle.Y ? 0.95f : 0.75f));
        const int ribs = 7;
        // The middles of the ribs go from -6/7 to 6/7 of the width, evenly round 0; 1f keeps the
        // division from dropping fractions. All measures are shares of half, so containers of any
        // size get the same pattern. Ribs, posts and label lie 0.02, 0.03 and 0.035 before the
        // front, so that none shares a plane with another.
        for (var i = 0; i < ribs; i++)
            s.Pane(middle + new Vector3((2 * i + 1f - ribs) / ribs * half.X * 0.94f, 0, -half.Z - 0.02f), half.X * 0.07f, half.Y * 0.84f, paint * 0.6f);
        foreach (var x in (int[])[-1, 1]) s.Pane(middle + new Vector3(x * half.X * 0.97f, 0, -half.Z - 0.03f), half.X * 0.05f, half.Y, paint * 1.15f);
        s.Pane(middle + new Vector3(half.X * 0.3f, half.Y * 0.3f, -half.Z - 0.035f), half.X * 0.35f, half.Y * 0.25f, White);
    }

    /// <summary>Containers in all colours, stacked.</summary>
    public static Sculptor Containers(int seed)
    {
        var s = new Sculptor();
        Colour[] colours = [Hex("E8502E"), Hex("2E8CD6"), Hex("3AB06A"), Hex("F2B52E"), Hex("8A5CC4"), Hex("E8E8E0")];
        for (var i = 0; i < 5; i++)
        {
            // The factor 5.99 instead of 6 keeps the index at 5 or below even if the noise reaches
            // 1. It has to change with the number of colours.
            var paint = colours[(int)(Contour.Noise(seed * 11 + i) * 5.99f)];
            // The first three stand on the ground; numbers 3 and 4 become places 0 and 1 of the
            // upper level, shifted by 0.55 so that they rest across the gaps below.
            var (row, level) = (i < 3 ? i : i - 3, i < 3 ? 0 : 1);
            Container(s, new(-1.5f + row * 1.25f + level * 0.55f, 0.55f + level * 1.1f, -row * 0.1f), new(0.6f, 0.53f, 1.4f), paint);
        }
        return s;
    }

    /// <summary>A wooden wheel on a tall frame, as at fairs.</summary>
    public static Sculptor Wheel()
    {
        var s = new Sculptor();
        const float radius = 5, middle = 6.4f;
        Colour[] colours = [Hex("FF5A4A"), Hex("FFC82E"), Hex("3AB8E8"), Hex("5AD06A")];
        foreach (var z in new[] { -0.6f, 0.6f })
        {
            var ring = new Vector3[25];
            // There are 24 steps but 25 points: the last falls on the first and closes the ring.
            for (var i = 0; i < 25; i++) ring[i] = new Vector3(MathF.Cos(i * MathF.Tau / 24) * radius, middle + MathF.Sin(i * MathF.Tau / 24) * radius, z);
            s.Tube(ring, 3, _ => 0.08f, _ => Colour.White);
            // The legs stand at 0.96 and meet the axle at 0.78, outside the rings at 0.6, so the
            // wheel has room between them.
            foreach (var x in new[] { -2.4f, 2.4f }) s.Tube([new(x, -0.2f, z * 1.6f), new(0, middle, z * 1.3f)], 4, _ => 0.14f, _ => Hex("E8F2FA"));
        }
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            s.Tube([new(0, middle, 0), new(cos * radius, middle + sin * radius, 0)], 3, _ => 0.05f, _ => Hex("D6E4F0"));
            // The cabins hang 0.35 below the ends of their spokes and stay upright. The lowest has
            // its middle at 1.05 and clears the ground by 0.63. The bands of colour count from the
            // middle of a cabin, not from the ground.
            s.Ball(new(cos * radius, middle + sin * radius - 0.35f, 0), new Vector3(0.5f, 0.42f, 0.5f), 6, 9,
                p => p.Y > 0.3f ? White : p.Y > -0.2f ? lamp : colours[i % 4]);
        }
        return s;
    }
}
