namespace SharkTide.Content.bodies;

/// <summary>The plain shapes of which machines are put together.</summary>
internal static class Fittings
{
    public static readonly Colour Glass = Colour.Hex("5FC8E8"), Iron = Colour.Hex("2A3442"), Steel = Colour.Hex("A9B6C4");

    public static void Slab(this Sculptor s, Vector3 middle, Vector3 half, Colour colour) => s.Box(middle, half, _ => colour);
    public static void Egg(this Sculptor s, Vector3 middle, Vector3 radius, Colour colour) =>
        s.Ball(middle, radius, 6, 10, _ => colour);
    public static void Rod(this Sculptor s, Vector3 from, Vector3 to, float radius, Colour colour) =>
        s.Tube([from, to], radius < 0.05f ? 4 : 7, _ => radius, _ => colour);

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

    /// <summary>A row of panes on both sides of a cabin.</summary>
    public static void Windows(this Sculptor s, Vector3 first, int count, float apart, Vector2 half, Colour colour)
    {
        for (var i = 0; i < count; i++) s.Slab(new(first.X + i * apart, first.Y, 0), new(half, first.Z + 0.02f), colour);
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
