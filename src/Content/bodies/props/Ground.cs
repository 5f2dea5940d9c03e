/*
 * Builds loose things for the sea floor, with y up and -z as the front, each in a new Sculptor
 * that goes back to the caller. Rock, Starfish and Scallop bend grids of corners into shape, while
 * the others join tubes, boxes, balls and turned outlines. Place and Warp are state of the
 * Sculptor and act on the pieces added after them, so they must be set before a piece. Methods
 * that use them put them back before they add unmoved pieces or return.
 */
using SharkTide.Content.world;

namespace SharkTide.Content.bodies.props;

/// <summary>What lies on the ground of the sea: stones, shells, starfish, and what people lost.</summary>
public static class Ground
{
    /// <summary>A weathered boulder with ledges; weed gives its top a green tone.</summary>
    public static Sculptor Rock(int seed, Vector3 size, int rows = 8)
    {
        var s = new Sculptor();
        var around = rows + 5;
        Colour stone = Colour.Lerp(Colour.Hex("9C90A8"), Colour.Hex("A89684"), Contour.Noise(seed * 3)), weed = Colour.Hex("A4B487");
        s.NewSurface();
        // One column more than there are sides: the last wraps to angle 0 and closes the seam.
        s.Sheet(rows + 1, around + 1, (r, c) =>
        {
            // The rows stop at 0.72 of a half turn, about 130 degrees from the top, so the boulder
            // is open below, where the ground hides it.
            var (down, angle) = (r * MathF.PI * 0.72f / rows, c % around * MathF.Tau / around);
            var unit = new Vector3(MathF.Sin(down) * MathF.Cos(angle), MathF.Cos(down), -MathF.Sin(down) * MathF.Sin(angle));
            var wide = 0.72f + 0.55f * Smooth(unit * 1.5f, seed) + 0.22f * Smooth(unit * 3.7f, seed + 5);
            // Layers of stone stand out like steps.
            var ledge = 0.08f * MathF.Sin(unit.Y * 9 + seed);
            var at = new Vector3(unit.X * (wide + ledge), unit.Y * wide + 0.1f, unit.Z * (wide + ledge)) * size;
            // The share of weed falls from 1.1 at the crown to 0 near unit.Y = 0.08, so the flanks
            // stay bare stone.
            return (at, Colour.Lerp(stone, weed, unit.Y * 1.2f - 0.1f) * (0.9f + 0.2f * Smooth(unit * 3, seed + 9)));
        });
        return s;
    }

    /// <summary>Chance that changes softly over a body.</summary>
    private static float Smooth(Vector3 p, int seed) =>
        (Roughness.At(p.X + seed * 7.3f, p.Y + 3) + Roughness.At(p.Y * 1.1f + seed * 3.1f, p.Z)
            + Roughness.At(p.Z + 20, p.X - seed)) / 3;

    /// <summary>
    /// A low tent of three rings: the middle at height 0.09, a small ring at 0.075 and the outline
    /// on the ground. Its outline swings between 0.30 and 0.11, which makes five arms.
    /// </summary>
    public static Sculptor Starfish(Colour colour, Colour dots)
    {
        var s = new Sculptor();
        s.NewSurface();
        s.Sheet(3, 11, (r, c) =>
        {
            var angle = c % 10 * MathF.Tau / 10;
            // Even columns are tips and odd ones notches. Column 10 repeats column 0, and as 10 is
            // even too, the test agrees at the seam; an odd number of spokes would break it.
            var far = r switch { 0 => 0, 1 => 0.10f, _ => c % 2 == 0 ? 0.30f : 0.11f };
            return (new Vector3(MathF.Cos(angle) * far, r switch { 0 => 0.09f, 1 => 0.075f, _ => 0.0f }, -MathF.Sin(angle) * far),
                r == 1 && c % 2 == 0 ? dots : colour);
        });
        return s;
    }

    /// <summary>A ribbed shell that stands a little open, with a pearl.</summary>
    public static Sculptor Scallop(Colour light, Colour dark)
    {
        var s = new Sculptor();
        foreach (var up in new[] { 1, -1 })
        {
            s.NewSurface();
            // The scale mirrors the second half downwards. The turn then lifts the front edge of
            // the upper half, at z = -0.18, far more than the hinge, so the shell opens towards
            // the player.
            s.Place = Matrix4x4.CreateScale(1, up, 1) * Matrix4x4.CreateRotationX(up > 0 ? 0.42f : 0)
                * Matrix4x4.CreateTranslation(0, 0.09f, 0);
            s.Sheet(4, 10, (r, c) =>
            {
                // t runs from 0 at the hinge to 1 at the rim, and the ten columns fan from -1.35
                // to 1.35 radians. Odd columns are a fifth lower, which makes the ribs.
                var t = r / 3f;
                var angle = (c / 9f * 2 - 1) * 1.35f;
                return (new Vector3(MathF.Sin(angle) * 0.3f * t, 0.10f * MathF.Sin(t * 2.6f) * (c % 2 == 0 ? 1 : 0.8f), 0.12f - MathF.Cos(angle) * 0.3f * t),
                    c % 2 == 0 ? light : dark);
            });
        }
        // Without this the pearl would take the place of the lower half.
        s.Place = Matrix4x4.Identity;
        s.Ball(new Vector3(0, 0.12f, -0.03f), 0.05f, 5, Colour.Hex("FFF8F0"));
        return s;
    }

    /// <summary>A spiral shell lying on its side.</summary>
    public static Sculptor Conch(Colour light, Colour dark)
    {
        var s = new Sculptor();
        s.Place = Matrix4x4.CreateRotationZ(0.25f) * Matrix4x4.CreateTranslation(0, 0.1f, 0);
        // Radii along the axis, 0.045 apart. The small drops between the larger values form the
        // whorls, and 0.005 at both ends all but closes the shell.
        float[] thick = [0.005f, 0.03f, 0.05f, 0.045f, 0.075f, 0.07f, 0.105f, 0.10f, 0.14f, 0.12f, 0.005f];
        var outline = new Section[thick.Length];
        for (var i = 0; i < thick.Length; i++) outline[i] = new Section(-0.26f + i * 0.045f, thick[i], -thick[i], thick[i]);
        // Turns x back into the index of its section: -0.125 gives 3, which is odd and therefore
        // dark.
        s.Loft(outline, 8, (p, _) => (int)MathF.Round((p.X + 0.26f) / 0.045f) % 2 == 0 ? light : dark);
        s.Ball(new(0.16f, -0.02f, -0.06f), new Vector3(0.13f, 0.10f, 0.08f), 5, 8, _ => Colour.Hex("FF9FB0"));
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>
    /// Stands upright, with its lowest bend near y = 0.1 and its ring on top. The parts only
    /// overlap, so moving one means moving those that meet it.
    /// </summary>
    public static Sculptor Anchor(Colour iron)
    {
        var s = new Sculptor();
        s.Tube([new(0, 0.15f, 0), new(0, 1.45f, 0)], 6, _ => 0.065f, _ => iron);
        s.Tube([new(-0.32f, 1.2f, 0), new(0.32f, 1.2f, 0)], 6, _ => 0.05f, _ => iron);
        var arc = new Vector3[9];
        for (var i = 0; i < 9; i++)
        {
            // The angle runs from -1.2 to 1.2 around a centre at height 0.72, so the bend is
            // lowest at i = 4 and its ends rise to about 0.49, where the flukes sit.
            var a = (i / 8f * 2 - 1) * 1.2f;
            arc[i] = new Vector3(MathF.Sin(a) * 0.62f, 0.72f - MathF.Cos(a) * 0.62f, 0);
        }
        s.Tube(arc, 6, t => 0.07f * (0.6f + 0.4f * MathF.Sin(t * MathF.PI)), _ => iron * 0.9f);
        foreach (var side in new[] { -1, 1 }) s.Spike(new(side * 0.55f, 0.44f, 0), new(side * 0.66f, 0.78f, 0), Vector3.UnitX, 0.15f, 0.04f, iron, iron * 1.2f);
        var ring = new Vector3[9];
        for (var i = 0; i < 9; i++)
        {
            // The ninth point falls on the first and closes the ring. Its centre, 1.58, less its
            // radius, 0.13, is 1.45, the top of the shank.
            var a = i / 8f * MathF.Tau;
            ring[i] = new Vector3(MathF.Cos(a) * 0.13f, 1.58f + MathF.Sin(a) * 0.13f, 0);
        }
        s.Tube(ring, 4, _ => 0.03f, _ => iron);
        return s;
    }

    /// <summary>A chest full of gold that nobody closed.</summary>
    public static Sculptor Chest(Colour wood, Colour metal, Colour gold)
    {
        var s = new Sculptor();
        // Three planks high, with iron corners and a lock.
        for (var i = 0; i < 3; i++) s.Box(new(0, 0.065f + 0.125f * i, 0), new(0.36f - 0.008f * (i % 2), 0.063f, 0.24f),
            p => wood * (p.Y < 0.065f + 0.125f * i ? 0.7f : 1.05f));
        // The bands are 0.015 deeper than the planks on either side, so they stand out instead of
        // flickering in the same plane.
        foreach (var x in new[] { -0.33f, -0.16f, 0.16f, 0.33f }) s.Box(new(x, 0.195f, 0), new(0.035f, 0.2f, 0.255f), p => metal * (p.Y > 0.2f ? 1.1f : 0.75f));
        s.Box(new(0, 0.31f, -0.25f), new(0.07f, 0.08f, 0.03f), _ => metal * 1.2f);
        s.Box(new(0, 0.3f, -0.285f), new(0.015f, 0.03f, 0.005f), _ => wood * 0.3f);
        s.Ball(new(0, 0.36f, 0), new Vector3(0.30f, 0.1f, 0.19f), 4, 9, _ => gold * 0.75f);
        // Coins on edge and a few stones lie on the heap.
        for (var i = 0; i < 12; i++)
        {
            var (x, z) = (-0.25f + 0.5f * Contour.Noise(i + 4), -0.15f + 0.2f * Contour.Noise(i + 60));
            // Follows the top of the heap: 0.09 is its half width 0.30 squared, so x = 0 gives
            // 0.46. Max guards the root against x beyond the heap, and i % 3 lifts some coins over
            // others.
            var at = new Vector3(x, 0.36f + 0.1f * MathF.Sqrt(MathF.Max(0, 1 - x * x / 0.09f)) + 0.012f * (i % 3), z);
            // Rounds 3, 7 and 11 lay a stone, each in its own colour; the other nine lay coins.
            if (i % 4 == 3) s.Ball(at, new Vector3(0.045f), 3, 5,
                p => (i == 3 ? Colour.Hex("F03858") : i == 7 ? Colour.Hex("38C8F0") : Colour.Hex("48E078")) * (0.8f + 0.4f * p.Y));
            else s.Cap(at, 0.06f, new(Contour.Noise(i) - 0.5f, 0.5f + 0.4f * Contour.Noise(i + 9), -0.9f), 70, 8, Colour.Lerp(gold, Colour.White, 0.45f), gold);
        }
        // Tilts the lid by about 54 degrees first and then moves it to the back rim. In the other
        // order it would swing around the origin of the chest.
        s.Place = Matrix4x4.CreateRotationX(-0.95f) * Matrix4x4.CreateTranslation(0, 0.38f, 0.24f);
        s.Loft([new(-0.36f, 0.2f, 0, 0.22f), new(0.36f, 0.2f, 0, 0.22f)], 9, (_, up) => up > 0.9f ? metal : wood * 1.1f);
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>A barrel, a pot or a drum on its side or upright.</summary>
    public static Sculptor Barrel(Colour body, Colour hoop, float size = 1)
    {
        var s = new Sculptor();
        (float r, float y)[] outline = [(0, 0.9f), (0.24f, 0.9f), (0.305f, 0.7f), (0.325f, 0.45f), (0.305f, 0.2f), (0.24f, 0), (0, 0)];
        // The outline starts and ends at radius 0, which closes lid and bottom. Size scales radius
        // and height together, and the hoops must use it too or they would come off the body.
        s.Lathe(Array.ConvertAll(outline, o => (o.r * size, o.y * size)), 10, _ => body);
        // Each hoop starts at radius 0.31, just outside the body, which is about 0.308 at height
        // 0.24.
        foreach (var y in new[] { 0.72f, 0.24f })
            s.Lathe([(0.31f * size, y * size), (0.325f * size, (y - 0.01f) * size), (0.325f * size, (y - 0.06f) * size), (0.31f * size, (y - 0.07f) * size)],
                10, _ => hoop);
        return s;
    }

    /// <summary>A fluted column of a sunken town. A low one is a stump.</summary>
    public static Sculptor Column(Colour marble, float tall = 3)
    {
        var s = new Sculptor();
        var isWhole = tall > 2;
        // On a slope one sees how deep its base goes.
        s.Box(new(0, -0.4f, 0), new(0.54f, 0.62f, 0.54f), p => marble * (p.Y > 0 ? 0.9f : 0.5f));
        // Fluted drums, which the sea has shifted. The last one of a stump is broken aslant.
        var drums = isWhole ? 4 : 2;
        for (var i = 0; i < drums; i++)
        {
            // Shares the height above the base, 0.22, evenly: at tall = 3 each of four drums is
            // 0.695 high, and the first spans 0.22 to 0.915.
            var (low, top, isLast) = (0.22f + i * (tall - 0.22f) / drums, 0.22f + (i + 1) * (tall - 0.22f) / drums, i == drums - 1);
            var tone = Colour.Lerp(marble * (0.95f + 0.2f * Contour.Noise(i * 7 + drums)), Colour.Hex("90D0A0"), 0.3f * Contour.Noise(i * 3 + 5));
            s.Place = Matrix4x4.CreateTranslation(0.09f * (Contour.Noise(i * 5 + 1) - 0.5f), 0, 0.09f * (Contour.Noise(i * 9 + 2) - 0.5f));
            // Slants and roughens only what lies above low + 0.1, so the foot of the broken drum
            // still sits on the one below.
            if (isLast && !isWhole) s.Warp = p => p.Y > low + 0.1f ? p + Vector3.UnitY * (0.75f * p.X + 0.15f * MathF.Sin(9 * p.Z)) : p;
            (float, float)[] side = [(0.37f - 0.02f * i, top), (0.4f - 0.02f * i, low)];
            // A broken drum gets a middle point to close its top. Other drums need none, for the
            // next drum or the capital covers them.
            s.Lathe(isLast && !isWhole ? [(0, top - 0.05f), .. side] : side, 12,
                p => p.WithY(0).Length() < 0.1f ? marble * 1.1f
                    : tone * (p.Y > low + 0.1f ? 1 : 0.55f) * (MathF.Sin(MathF.Atan2(p.Z, p.X) * 6 + 0.8f) > 0 ? 1.25f : 0.85f));
            // Cleared so that the break cannot bend a piece added later.
            s.Warp = null;
        }
        s.Place = Matrix4x4.Identity;
        if (!isWhole) return s;
        s.Lathe([(0.52f, tall + 0.12f), (0.34f, tall - 0.08f), (0.4f, tall - 0.14f), (0.33f, tall - 0.2f)], 12, p => marble * (p.Y > tall ? 1.05f : 0.6f));
        s.Box(new(0, tall + 0.2f, 0), new(0.56f, 0.09f, 0.56f), p => marble * (p.Y > tall + 0.2f ? 1.1f : 0.65f));
        return s;
    }
}
