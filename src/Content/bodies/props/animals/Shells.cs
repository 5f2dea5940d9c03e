/*
 * Builds a starfish, a scallop and a conch as meshes for the sand. The methods share no state: a
 * call makes its own Sculptor, lays formula-driven sheets, lofts and balls into it and hands it to
 * the caller. Place moves what is added after it, so it is set before a part and put back to
 * identity before the next.
 */
namespace SharkTide.Content.bodies.props.animals;

/// <summary>What lies on the sand, alive or not.</summary>
public static class Shells
{
    public static Sculptor Starfish(Colour colour, Colour dots)
    {
        var s = new Sculptor();
        s.NewSurface();
        s.Sheet(3, 11, (r, c) =>
        {
            // Eleven columns take ten angles: column 10 wraps to angle 0 and closes the ring.
            var angle = c % 10 * MathF.Tau / 10;
            // Row 0 falls together in the middle. In the outer row even columns reach 0.30 and odd
            // ones 0.11, which makes five arms.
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
            s.Place = Matrix4x4.CreateScale(1, up, 1) * Matrix4x4.CreateRotationX(up > 0 ? 0.42f : 0)
                * Matrix4x4.CreateTranslation(0, 0.09f, 0);
            s.Sheet(4, 10, (r, c) =>
            {
                var t = r / 3f;
                var angle = (c / 9f * 2 - 1) * 1.35f;
                return (new Vector3(MathF.Sin(angle) * 0.3f * t, 0.10f * MathF.Sin(t * 2.6f) * (c % 2 == 0 ? 1 : 0.8f), 0.12f - MathF.Cos(angle) * 0.3f * t),
                    c % 2 == 0 ? light : dark);
            });
        }
        s.Place = Matrix4x4.Identity;
        s.Ball(new Vector3(0, 0.12f, -0.03f), 0.05f, 5, Colour.Hex("FFF8F0"));
        return s;
    }

    /// <summary>A spiral shell lying on its side.</summary>
    public static Sculptor Conch(Colour light, Colour dark)
    {
        var s = new Sculptor();
        s.Place = Matrix4x4.CreateRotationZ(0.25f) * Matrix4x4.CreateTranslation(0, 0.1f, 0);
        float[] thick = [0.005f, 0.03f, 0.05f, 0.045f, 0.075f, 0.07f, 0.105f, 0.10f, 0.14f, 0.12f, 0.005f];
        var outline = new Section[thick.Length];
        for (var i = 0; i < thick.Length; i++) outline[i] = new Section(-0.26f + i * 0.045f, thick[i], -thick[i], thick[i]);
        // This inverts the spacing of the sections: x = -0.17 gives 0.09 / 0.045 = 2, even, so
        // light. Rounding absorbs float error; change 0.26 and 0.045 in both lines together.
        s.Loft(outline, 8, (p, _) => (int)MathF.Round((p.X + 0.26f) / 0.045f) % 2 == 0 ? light : dark);
        s.Ball(new(0.16f, -0.02f, -0.06f), new Vector3(0.13f, 0.10f, 0.08f), 5, 8, _ => Colour.Hex("FF9FB0"));
        s.Place = Matrix4x4.Identity;
        return s;
    }
}
