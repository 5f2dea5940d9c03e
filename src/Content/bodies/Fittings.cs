namespace SharkTide.Content.bodies;

/// <summary>The plain shapes of which machines are put together.</summary>
internal static partial class Fittings
{
    public static readonly Colour Glass = Colour.Hex("5FC8E8"), Iron = Colour.Hex("2A3442"), Steel = Colour.Hex("A9B6C4");

    public static void Slab(this Sculptor s, Vector3 middle, Vector3 half, Colour colour) => s.Box(middle, half, _ => colour);
    public static void Egg(this Sculptor s, Vector3 middle, Vector3 radius, Colour colour) =>
        s.Ball(middle, radius, 6, 10, _ => colour);
    public static void Rod(this Sculptor s, Vector3 from, Vector3 to, float radius, Colour colour, int around = 5) =>
        s.Tube([from, to], around, _ => radius, _ => colour);

    /// <summary>A flat patch that faces the player.</summary>
    public static void Pane(this Sculptor s, Vector3 middle, float halfWidth, float halfHeight, Colour colour)
    {
        s.NewSurface();
        int At(float x, float y) => s.Corner(middle + new Vector3(x * halfWidth, y * halfHeight, 0), colour);
        s.Quad(At(-1, -1), At(1, -1), At(1, 1), At(-1, 1));
    }

    /// <summary>A part of a ring that faces the player; degrees count from the right.</summary>
    public static void Arc(this Sculptor s, Vector3 middle, Vector2 radius, float from, float to, float thick, Colour colour, int steps = 8)
    {
        var path = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(float.Lerp(from, to, i / (float)steps) * Maths.ToRadians);
            path[i] = middle + new Vector3(cos * radius.X, sin * radius.Y, 0);
        }
        s.Tube(path, 4, _ => thick, _ => colour);
    }

    /// <summary>A hoop round something that was turned on the lathe.</summary>
    public static void Band(this Sculptor s, float radius, float y, float half, Colour colour) =>
        s.Lathe([(radius, y + half), (radius + 0.025f, y + half * 0.7f), (radius + 0.025f, y - half * 0.7f), (radius, y - half)], 12, _ => colour);

    /// <summary>A rod that is closed at both ends.</summary>
    public static void Drum(this Sculptor s, Vector3 from, Vector3 to, float radius, Colour colour)
    {
        var cap = (to - from).Unit() * radius * 0.2f;
        s.Tube([from - cap, from, to, to + cap], 9, t => t is 0 or 1 ? 0 : radius, _ => colour);
    }

    /// <summary>A ring that faces the player, in quarters of two colours.</summary>
    public static void Ring(this Sculptor s, Vector3 middle, float radius, float thickness, Colour one, Colour other)
    {
        for (var quarter = 0; quarter < 4; quarter++)
        {
            var (path, tone) = (new Vector3[4], quarter % 2 == 0 ? one : other);
            for (var k = 0; k < path.Length; k++)
            {
                path[k] = middle + Util.RotateXYDegrees(Vector3.UnitX * radius, 45 + quarter * 90 + k * 30);
            }
            s.Tube(path, 5, _ => thickness, _ => tone);
        }
    }

    /// <summary>A row of panes on both sides of a cabin: each in a dark frame, with the sky in its upper part.</summary>
    public static void Windows(this Sculptor s, Vector3 first, int count, float apart, Vector2 half, Colour colour)
    {
        for (var i = 0; i < count; i++)
        {
            var middle = first with { X = first.X + i * apart, Z = 0 };
            s.Slab(middle, new(half * 1.18f, first.Z + 0.015f), colour * 0.35f);
            s.Box(middle, new(half, first.Z + 0.03f), p => p.Y > first.Y ? Colour.Lerp(colour, Colour.White, 0.55f) : colour * 0.7f);
        }
    }

    /// <summary>Walls of upright boards under a roof: in its shadow they are darker, and dirty at their foot.</summary>
    public static void Cabin(this Sculptor s, Vector3 middle, Vector3 half, Colour colour, int boards = 5)
    {
        var foot = middle.Y - half.Y;
        for (var i = 0; i < boards; i++)
        {
            var tone = colour * (i % 2 == 0 ? 1 : 0.93f);
            var at = middle with { X = middle.X + half.X * ((2 * i + 1f) / boards - 1) };
            (float Low, float High, float Light, float Above)[] rows = [(0, 0.82f, 0.72f, 1), (0.82f, 1, 1, 0.6f)];
            foreach (var (low, high, light, above) in rows)
                foreach (var z in (float[])[-1, 1])
                {
                    s.NewSurface();
                    int At(float x, float up, float shade) =>
                        s.Corner(new(at.X + x * half.X / boards, foot + 2 * half.Y * up, middle.Z + z * half.Z), tone * shade);
                    s.Quad(At(z, low, light), At(-z, low, light), At(-z, high, above), At(z, high, above));
                }
        }
        foreach (var x in (float[])[-1, 1])
        {
            s.NewSurface();
            int At(float z, float up, float shade) => s.Corner(new(middle.X + x * half.X, foot + 2 * half.Y * up, middle.Z + z * half.Z), colour * shade);
            s.Quad(At(-x, 0, 0.7f), At(x, 0, 0.7f), At(x, 1, 0.95f), At(-x, 1, 0.95f));
        }
    }

    /// <summary>A flat shape with a thickness, from its outline as the player sees it, which runs round a first corner.</summary>
    public static void Plate(this Sculptor s, Colour colour, float z, params Vector2[] outline) =>
        s.Leaf(colour, colour, Array.ConvertAll(outline, p => new Vector3(p, z)));

    /// <summary>
    /// Something round that stands on a place: (radius, height) from the top down, each band in its own colour.
    /// </summary>
    public static void Turned(this Sculptor s, Vector3 on, int around,
        params (float radius, float height, string below)[] outline)
    {
        var before = s.Place;
        s.Place = Matrix4x4.CreateTranslation(on) * before;
        for (var i = 0; i + 1 < outline.Length; i++)
        {
            var tone = Colour.Hex(outline[i].below);
            s.Lathe([(outline[i].radius, outline[i].height), (outline[i + 1].radius, outline[i + 1].height)], around, _ => tone);
        }
        s.Place = before;
    }
}
