/*
 * Builds two trees, each in a new Sculptor that goes to the caller. The palm varies with its seed
 * and height; the fir takes no input. The palm's trunk path comes first, since leaves, fruits and
 * sway are all placed from its last point.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.plants;

/// <summary>What grows above the water.</summary>
public static class Trees
{
    private static readonly Colour wood = Hex("B87048");

    /// <summary>A leaning trunk with rings and leaves that hang.</summary>
    public static Sculptor Palm(int seed, float tall = 4.2f)
    {
        var s = new Sculptor();
        var lean = (Contour.Noise(seed) - 0.4f) * 1.6f;
        var path = new Vector3[8];
        // The square of t keeps the foot upright and bends the trunk more towards the top.
        for (var i = 0; i < 8; i++) { var t = i / 7f; path[i] = new Vector3(lean * t * t, tall * t - 0.1f, 0); }
        s.Tube(path, 7, t => 0.17f * (1 - 0.42f * t) * (1 + 0.06f * MathF.Cos(t * 7 * MathF.Tau)),
            t => (int)(t * 7 + 0.5f) % 2 == 0 ? Hex("A8794A") : Hex("8A5E38"));
        var top = path[^1];
        for (var i = 0; i < 8; i++)
        {
            var turn = (i + 0.3f * Contour.Noise(seed + i)) * MathF.Tau / 8;
            var away = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn));
            var across = new Vector3(-away.Z, 0, away.X);
            var length = 1.5f + 0.4f * Contour.Noise(seed * 3 + i);
            s.NewSurface();
            s.Sheet(6, 3, (r, c) =>
            {
                var t = r / 5f;
                var middle = top + away * length * t + new Vector3(0, 0.55f * MathF.Sin(t * 2.2f) - 1.25f * t * t, 0);
                // At the tip 0.9 + 0.12 passes 1; the cap makes the sine 0 there, so the leaf ends
                // in a point instead of turning its edges over.
                var wide = 0.27f * MathF.Sin(MathF.Min(1, t * 0.9f + 0.12f) * MathF.PI) * (r % 2 == 0 ? 1 : 0.82f);
                return (middle + across * wide * (c - 1) - new Vector3(0, c == 1 ? 0 : wide * 0.55f, 0),
                    Colour.Lerp(Hex("1F7A3A"), Hex("8ED64A"), t * 0.7f + (c == 1 ? 0.25f : 0)));
            });
        }
        for (var i = 0; i < 3; i++) s.Ball(top + new Vector3(MathF.Cos(i * 2.1f) * 0.17f, -0.14f, MathF.Sin(i * 2.1f) * 0.17f), 0.12f, 4, Hex("6B4226"));
        // Sway grows with the distance sideways from the top. Without the limit in height, the
        // foot of a leaning trunk would sway too.
        return s.Sway(p =>
            p.Y > tall - 1.6f ? MathF.Max(0, (new Vector2(p.X, p.Z) - new Vector2(top.X, 0)).Length() - 0.2f) * 0.35f : 0);
    }

    public static Sculptor Fir()
    {
        var s = new Sculptor();
        s.Rod(new(0, -0.2f, 0), new(0, 0.8f, 0), 0.14f, wood);
        for (var i = 0; i < 4; i++)
        {
            var foot = 0.6f + i * 0.7f;
            // Each cone's tip ends 0.6 above the foot of the next, which hides it.
            s.Lathe([(0, foot + 1.3f), (0.6f - i * 0.11f, foot + 0.55f), (1.15f - i * 0.22f, foot), (0, foot)], 7,
                p => p.Y > foot + 0.1f ? White : Hex("187858"));
        }
        return s;
    }
}
