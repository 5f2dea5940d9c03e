using SharkTide.Content.bodies.props.plants;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.wrecks;

/// <summary>Wooden ships that went down under sail, and what is left of them.</summary>
public static class SailingShips
{
    private static readonly Colour wood = Hex("B87048"), ember = Hex("C88840").WithAlpha(0), cream = Hex("FFF0CC");

    // How their sails are sewn: the colour of a cloth by its column and row.

    /// <summary>Broad stripes: by them one knows a sail from afar.</summary>
    public static Colour Striped(int column, int row) => column % 2 == 0 ? cream : Hex("E04830");

    /// <summary>Blue, with a broad pale band down the middle.</summary>
    public static Colour Banded(int column, int row) => column is 2 or 3 ? cream : Hex("2C78E0");

    /// <summary>Golden above and orange below, so bright that blue water does not make them grey.</summary>
    public static Colour Golden(int column, int row) => row == 0 ? new Colour(2, 1.35f, 0.35f) : new Colour(1.7f, 0.62f, 0.2f);

    /// <summary>A sailing ship, 14 long, with rags on its three masts.</summary>
    public static Sculptor Galleon(Func<int, int, Colour> cloth)
    {
        var s = new Sculptor();
        HullOfGalleon(s);
        s.Rod(new(5.5f, 3.5f, 0), new(9, 5, 0), 0.1f, wood);
        // Its ropes are made fast on deck, the last one on the bowsprit.
        foreach (var (x, high, end) in ((float, float, float)[])[(-4.2f, 9.5f, 2.4f), (-0.4f, 12.5f, 2.9f), (3.4f, 10.5f, 4.5f)])
        {
            s.Rod(new(x, 2.5f, 0), new(x, high, 0), 0.13f, wood * 0.8f);
            s.Rod(new(x, high - 0.4f, 0), new(x + 4.5f, end, 0), 0.03f, wood * 0.5f, 3);
            for (var y = high - 1; y > 6; y -= 3) Rag(s, new(x, y, -0.2f), 1.2f + (high - y) * 0.14f, cloth);
        }
        return Weathered(s);
    }

    /// <summary>One that went down long ago: its masts have broken off, and corals grow where its sails were.</summary>
    public static Sculptor OldGalleon()
    {
        var s = new Sculptor();
        HullOfGalleon(s);
        s.Rod(new(5.5f, 3.5f, 0), new(7.4f, 4.2f, 0), 0.1f, wood);
        foreach (var (x, high, lean) in ((float, float, float)[])[(-4.2f, 6.4f, 0.2f), (-0.4f, 9.2f, -0.5f), (3.4f, 5.2f, 0.3f)])
        {
            s.Rod(new(x, 2.5f, 0), new(x + lean, high, 0), 0.16f, wood * 0.8f);
            // It splintered.
            s.Spike(new(x + lean, high - 0.1f, 0), new(x + lean * 1.3f, high + 0.8f, 0), Vector3.UnitX, 0.26f, 0.2f, wood, wood);
        }
        // The top of the highest one still has its basket, and a yard hangs there by one end.
        s.Place = Matrix4x4.CreateTranslation(-0.8f, 0, 0);
        s.Lathe([(0, 7.9f), (0.48f, 7.9f), (0.68f, 8.5f), (0.78f, 8.5f), (0.55f, 7.8f), (0.15f, 7.6f)], 8, static p => wood * (p.Y > 8 ? 1.1f : 0.6f));
        s.Place = Matrix4x4.Identity;
        s.Rod(new(-1.2f, 7.6f, -0.3f), new(2.6f, 4.6f, -0.5f), 0.08f, wood);
        (float X, float Y, float Size, string Tone)[] grown =
        [
            (-5.2f, 4.3f, 1.9f, "FF7898"), (-2.6f, 2.5f, 1.7f, "FFB040"), (0.8f, 2.5f, 2.1f, "F85888"), (2.2f, 2.6f, 1.4f, "B070F0"),
            (4.6f, 3.1f, 1.5f, "FFC048"),
        ];
        foreach (var (x, y, size, tone) in grown)
        {
            s.Place = Matrix4x4.CreateTranslation(x, y, -0.4f);
            s.Add(Plants.Fingers((int)(x * 2) + 20, 6, Hex(tone) * 0.6f, Hex(tone), size));
        }
        s.Place = Matrix4x4.Identity;
        return Weathered(s);
    }

    /// <summary>A junk, 13 long: a broad bow with eyes, a high stern, and three sails that open like fans.</summary>
    public static Sculptor Junk()
    {
        var s = new Sculptor();
        var rail = Contour.Through((-6.4f, 4.7f), (-4, 3.5f), (-1, 2.6f), (2.5f, 2.7f), (5, 3.4f), (6.2f, 4));
        var keel = Contour.Through((-6.4f, 1.9f), (-4, 0.3f), (0, -0.1f), (3, 0.1f), (5, 1.2f), (6.2f, 2.5f));
        var wide = Contour.Through((-6.4f, 1.35f), (-4, 1.75f), (0, 1.85f), (3, 1.65f), (5, 1.15f), (6.2f, 0.8f));
        Vector3 Side(float x, float up) => new(x, float.Lerp(keel.At(x), rail.At(x), up), wide.At(x) * Round(up));
        Planks(s, [-6.4f, -5, -3.6f, -2.2f, -0.8f, 0.6f, 2, 3.4f, 4.8f, 6.2f], 8, Side, 140);
        Colour red = Hex("E04830"), green = Hex("2C9C84");
        (float Across, float Up, float Away, Colour Tone)[] eye = [(0.56f, 0.4f, 0, red), (0.46f, 0.3f, 0.05f, White), (0.2f, 0.24f, 0.1f, Hex("141020"))];
        foreach (var side in (int[])[-1, 1])
        {
            Vector3 Out(float x, float up) => Side(x, up) with { Z = (Side(x, up).Z + 0.04f) * side };
            foreach (var (up, thick, tone) in ((float, float, Colour)[])[(0.72f, 0.08f, green), (1, 0.13f, red)])
                s.Tube(Array.ConvertAll<float, Vector3>([-6.4f, -4, -1, 2, 4.6f, 6.2f], x => Out(x, up)), 4, _ => thick, _ => tone);
            // With these it finds its way.
            foreach (var (across, up, away, tone) in eye)
                s.Ball(Out(5, 0.5f) + new Vector3(0, 0, away * side), new Vector3(across, up, 0.1f), 4, 12, _ => tone);
        }
        // What closes it at both ends, its decks, and the cabin on its stern.
        s.Box(new(6.1f, 3.3f, 0), new(0.08f, 0.65f, 0.75f), static p => wood * (p.Y > 3.3f ? 1 : 0.5f));
        s.Box(new(-6.3f, 3.4f, 0), new(0.08f, 1.25f, 1.3f), p => p.Y > 3.4f ? red * 0.9f : wood * 0.5f);
        s.Box(new(0, 1.9f, 0), new(4.6f, 0.45f, 1.25f), static p => wood * (p.Y > 1.9f ? 0.6f : 0.3f));
        s.Box(new(-4.9f, 3.9f, 0), new(1.3f, 0.7f, 1.15f), static p => wood * (p.Y > 3.9f ? 0.9f : 0.5f));
        s.Box(new(-4.9f, 4.7f, 0), new(1.55f, 0.1f, 1.4f), _ => green);
        for (var i = 0; i < 3; i++) s.Pane(new(-5.7f + 0.8f * i, 4.1f, -1.18f), 0.25f, 0.3f, ember);
        Fan(s, -3.4f, 4.6f, 3.6f, 1.7f);
        Fan(s, 0.6f, 3.4f, 7.6f, 3);
        Fan(s, 4.2f, 3.8f, 4.4f, 1.8f);
        return Weathered(s);
    }

    /// <summary>A sail that battens hold, so high and half as wide as told, on its own mast. Some of its cloths have gone.</summary>
    private static void Fan(Sculptor s, float x, float foot, float high, float half)
    {
        const int battens = 6, seams = 3;
        s.Rod(new(x, 2, 0), new(x, foot + high + 0.9f, 0), 0.15f, wood * 0.8f);
        // The higher one of them, the steeper it stands.
        Vector3 On(float batten, float along)
        {
            var (up, (sin, cos)) = (batten / battens, MathF.SinCos(0.05f + 0.95f * batten / battens));
            var from = new Vector3(x + 0.7f * half, foot + 0.62f * high * up, -0.2f);
            return from + new Vector3(-cos, sin, 0) * (1.7f * half * along * (1 + 0.1f * up)) - new Vector3(0, 0, 0.3f * MathF.Sin(along * MathF.PI));
        }
        for (var i = 0; i <= battens; i++) s.Tube([On(i, -0.03f), On(i, 0.5f), On(i, 1.04f)], 4, static _ => 0.06f, static _ => wood * 0.55f);
        // Ships lie with either side towards the player.
        for (var side = 0; side < 2; side++)
        {
            s.NewSurface();
            for (var i = 0; i < battens; i++)
                for (var c = 0; c < seams; c++)
                {
                    var chance = Contour.Noise((int)(x * 9) + i * 7 + c * 3 + 260);
                    if (chance < 0.13f) continue;
                    var tone = Lerp(i % 2 == 0 ? Hex("FF4468") : Hex("E83078"), Hex("8C5C6C"), 0.4f * chance);
                    int At(int batten, int seam) => s.Corner(On(batten, seam / (float)seams), tone * (batten == i ? 0.78f : 1.08f));
                    var (a, b, d, e) = (At(i, c + 1), At(i, c), At(i + 1, c), At(i + 1, c + 1));
                    if (side == 0) s.Quad(a, b, d, e);
                    else s.Quad(e, d, b, a);
                }
        }
    }

    /// <summary>Old wood and wet cloth do not shine.</summary>
    private static Sculptor Weathered(Sculptor s)
    {
        s.Shade(static (_, colour) => colour.A == 0 ? colour : colour.WithAlpha(0.15f));
        return s;
    }

    private static void HullOfGalleon(Sculptor s)
    {
        var rail = Contour.Through((-6, 3.2f), (-3.8f, 2.95f), (0, 2.75f), (2.5f, 2.95f), (5, 3.6f), (6.4f, 4.1f));
        var keel = Contour.Through((-6, 1.3f), (-4, 0.1f), (0, -0.1f), (2.5f, 0), (5, 0.8f), (6.4f, 3.1f));
        var wide = Contour.Through((-6, 1.2f), (-4, 1.6f), (0, 1.75f), (2.5f, 1.65f), (5, 0.95f), (6.4f, 0.04f));
        Vector3 Side(float x, float up) => new(x, float.Lerp(keel.At(x), rail.At(x), up), wide.At(x) * Round(up));
        Vector3 Castle(float x, float up) => new(x, rail.At(x) + up * (1.5f - 0.12f * (x + 6)), wide.At(x) * (0.97f - 0.1f * up));
        Planks(s, [-6, -4.6f, -3.2f, -1.8f, -0.4f, 1, 2.4f, 3.8f, 5.2f, 6.4f], 8, Side, 5);
        Planks(s, [-6.2f, -5, -3.7f], 3, Castle, 90);
        foreach (var side in (int[])[-1, 1])
        {
            Vector3 Out(Vector3 at) => at with { Z = (at.Z + 0.03f) * side };
            foreach (var (up, thick) in ((float, float)[])[(0.56f, 0.07f), (1, 0.11f)])
                s.Tube(Array.ConvertAll<float, Vector3>([-6, -3.8f, -1, 2, 4.4f, 6.4f], x => Out(Side(x, up))), 4, _ => thick, _ => wood * (0.5f + 0.6f * up));
            s.Rod(Out(Castle(-6.3f, 1)), Out(Castle(-3.6f, 1)), 0.1f, wood * 1.1f, 4);
            // Seen from its other side, it has the same ports and windows.
            s.Place = side < 0 ? Matrix4x4.Identity : Matrix4x4.CreateScale(1, 1, -1);
            for (var x = -2.9f; x < 3; x += 1.15f)
            {
                var at = new Vector3(x, float.Lerp(keel.At(x), rail.At(x), 0.74f), -wide.At(x) - 0.05f);
                s.Pane(at, 0.3f, 0.27f, wood * 1.15f);
                s.Pane(at - new Vector3(0, 0.01f, 0.03f), 0.2f, 0.18f, Hex("120C18"));
            }
            for (var i = 0; i < 3; i++)
            {
                var at = new Vector3(-5.55f + i * 0.65f, 3.85f, -1.55f - 0.06f * i);
                s.Pane(at, 0.24f, 0.36f, wood * 0.4f);
                s.Pane(at - new Vector3(0, 0, 0.03f), 0.15f, 0.26f, ember);
            }
        }
        s.Place = Matrix4x4.Identity;
        // The decks, and the walls that close the stern and the castle on it.
        s.Box(new(-4.95f, 4.1f, 0), new(1.2f, 0.3f, 1.2f), static p => wood * (p.Y > 4.1f ? 0.7f : 0.4f));
        s.Box(new(-4.9f, 3.2f, 0), new(1.15f, 0.9f, 1.3f), static _ => wood * 0.4f);
        s.Box(new(-0.6f, 2, 0), new(5.3f, 0.5f, 1.1f), static p => wood * (p.Y > 2 ? 0.55f : 0.3f));
        s.Box(new(-5.85f, 2.7f, 0), new(0.12f, 0.9f, 1.05f), static p => wood * (p.Y > 2.7f ? 0.7f : 0.45f));
    }

    /// <summary>The fore part of a ship that broke in two: planks, a deck, and bare ribs where the rest is missing.</summary>
    public static Sculptor Bow()
    {
        var s = new Sculptor();
        var rail = Contour.Through((-3.4f, 2.3f), (-1, 2.2f), (1, 2.35f), (2.8f, 2.9f), (3.6f, 3.3f));
        var keel = Contour.Through((-3.4f, 0), (0, -0.05f), (1.2f, 0.05f), (2.8f, 0.75f), (3.6f, 2.6f));
        var wide = Contour.Through((-3.4f, 1.3f), (0, 1.25f), (1.5f, 1), (2.8f, 0.55f), (3.6f, 0.03f));
        Vector3 Side(float x, float up) => new(x, float.Lerp(keel.At(x), rail.At(x), up), wide.At(x) * Round(up));
        // Each board broke off at its own place.
        Planks(s, [-2.2f, -1.2f, -0.2f, 0.8f, 1.8f, 2.8f, 3.6f], 7, (x, up) => Side(x > -2 ? x : x - 1.1f * Contour.Noise((int)(up * 7.1f) + 3), up), 40);
        s.Box(new(0.2f, 1.5f, 0), new(1.7f, 0.12f, 0.95f), static p => wood * (p.Y > 1.5f ? 0.8f : 0.4f));
        foreach (var side in (int[])[-1, 1])
        {
            Vector3 Out(float x, float up) => Side(x, up) * new Vector3(1, 1, side);
            s.Tube(Array.ConvertAll<float, Vector3>([-1.6f, 0.2f, 2, 3.6f], x => Out(x, 1)), 4, static _ => 0.1f, static _ => wood * 1.15f);
            for (var x = -2.55f; x < -1; x += 0.75f)
                s.Tube([Out(x, 0), Out(x, 0.3f), Out(x, 0.7f), Out(x, 1.05f + 0.2f * Contour.Noise((int)(x * 9) + side))], 4,
                    static t => 0.11f - 0.05f * t, static _ => wood * 0.7f);
        }
        s.Rod(new(-3.6f, 0, 0), new(0.8f, -0.05f, 0), 0.14f, wood * 0.6f);
        s.Rod(new(2.9f, 2.8f, 0), new(5, 3.9f, 0), 0.1f, wood);
        // Under water brown wood would be grey.
        s.Shade(static (_, colour) => (colour * new Colour(1.8f, 1.3f, 1)).WithAlpha(0.15f));
        return s;
    }

    /// <summary>The middle of a ship that broke apart, 5 long. Its mast still stands in it, with what is left of its sail.</summary>
    public static Sculptor Mast()
    {
        var s = new Sculptor();
        static Vector3 Side(float x, float up) => new(x, 2.1f * up - 0.3f, 1.25f * Round(up));
        // Each board broke off at its own place, at both ends.
        Planks(s, [-1.9f, -0.9f, 0, 0.9f, 1.9f], 6, static (x, up) =>
            Side(MathF.Abs(x) < 1.8f ? x : x * (0.75f + 0.5f * Contour.Noise((int)(up * 6.1f) + (x > 0 ? 3 : 19))), up), 70);
        s.Box(new(0, 1.25f, 0), new(1.5f, 0.1f, 1), static p => wood * (p.Y > 1.25f ? 0.85f : 0.4f));
        for (var x = -1.6f; x < 1.7f; x += 0.8f)
            foreach (var side in (int[])[-1, 1])
            {
                Vector3 Out(float up) => Side(x, up) * new Vector3(1, 1, side);
                s.Tube([Out(0), Out(0.3f), Out(0.7f), Out(1 + 0.25f * Contour.Noise((int)(x * 9) + side + 40))], 4,
                    static t => 0.11f - 0.05f * t, static _ => wood * 0.7f);
            }
        s.Rod(new(-2.7f, -0.25f, 0), new(2.6f, -0.3f, 0), 0.14f, wood * 0.6f);
        s.Rod(new(0, 0, 0), new(0.32f, 6.2f, 0), 0.15f, wood);
        s.Rod(new(0.3f, 6, 0), new(2, 1.4f, -0.9f), 0.03f, wood * 0.5f, 3);
        Rag(s, new(0.25f, 5.2f, -0.16f), 1.5f, Golden);
        return Weathered(s);
    }

    /// <summary>How far a side swells out on its way from the keel (0) to the rail (1).</summary>
    private static float Round(float up) => MathF.Pow(MathF.Sin((0.06f + 0.94f * up) * 1.8f), 0.6f);

    /// <summary>
    /// Both sides of a hull, of boards that overlap: each has its own colour and throws a shadow on the one below it. The place is asked with the
    /// way along the hull and up it, 0 to 1. Some boards have gone.
    /// </summary>
    private static void Planks(Sculptor s, float[] along, int boards, Func<float, float, Vector3> at, int seed)
    {
        foreach (var side in (int[])[-1, 1])
        {
            s.Place = Matrix4x4.CreateScale(1, 1, -side);
            s.NewSurface();
            for (var r = 0; r < boards; r++)
                for (var c = 0; c + 1 < along.Length; c++)
                {
                    // A board is two fields long, and its ends lie beside the middle of the next.
                    var board = seed + r * 23 + (c + r % 2) / 2 + side * 7;
                    var tone = Contour.Noise(board + 300) < 0.07f ? Hex("1C1420") : Lerp(wood, Hex("8C8080"), 0.5f * Contour.Noise(board + 90))
                        * (0.6f + 0.55f * Contour.Noise(board));
                    int At(int column, float up, float shade) =>
                        s.Corner(at(along[column], up / boards) * new Vector3(1, 1, -1), tone * ((column + r) % 2 == 1 ? shade : shade * 0.85f));
                    s.Quad(At(c, r, 0.95f), At(c + 1, r, 0.95f), At(c + 1, r + 1, 0.45f), At(c, r + 1, 0.45f));
                }
            // From above, and where it broke, one looks at the inside of the other side.
            s.NewSurface();
            s.Sheet(3, along.Length, (r, c) => (at(along[c], 1 - r / 2f) * new Vector3(1, 1, -0.97f), wood * (0.5f - 0.15f * r)));
        }
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>A sail sewn of narrow cloths, torn at its foot.</summary>
    private static void Rag(Sculptor s, Vector3 yard, float half, Func<int, int, Colour> cloth)
    {
        const int cloths = 6;
        s.Rod(yard - Vector3.UnitX * half * 1.15f, yard + Vector3.UnitX * half * 1.15f, 0.07f, wood);
        var seed = (int)(yard.X * 9) + (int)yard.Y * 5 + 150;
        // Ships lie with either side towards the player.
        for (var side = 0; side < 2; side++)
        {
            s.NewSurface();
            for (var r = 0; r < 2; r++)
                for (var c = 0; c < cloths; c++)
                {
                    if (r == 1 && Contour.Noise(seed + c * 3) < 0.12f) continue;
                    var tone = Lerp(cloth(c, r), Hex("8C7C5C"), 0.4f * Contour.Noise(seed + c * 7 + r)) * (1 - 0.1f * r);
                    int At(int column, int row)
                    {
                        var down = row == 2 ? 1.5f + 1.1f * Contour.Noise(seed + column) : row * 0.9f;
                        return s.Corner(yard + new Vector3((2f * column / cloths - 1) * half, -down, -0.35f * row * MathF.Sin(column * MathF.PI / cloths)),
                            tone * (column == c ? 0.68f : 1) * (row == 0 ? 0.7f : 1));
                    }
                    var (a, b, d, e) = (At(c, r + 1), At(c + 1, r + 1), At(c + 1, r), At(c, r));
                    if (side == 0) s.Quad(a, b, d, e);
                    else s.Quad(e, d, b, a);
                }
        }
    }
}
