/*
 * Holds an RGBA colour and blends or multiplies it through Vector4; only the weight in Lerp is
 * clamped, so products can go above 1.
 */
namespace SharkTide.Engine;

/// <summary>A colour with parts from 0 to 1.</summary>
public record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    /// <summary>From "RRGGBB" or "RRGGBBAA".</summary>
    public static Colour Hex(string hex)
    {
        hex = hex.TrimStart('#');
        // Two hex digits read as 0 to 255: "80" gives 128 / 255, about 0.5. Too few digits throw.
        float Part(int i) => Convert.ToInt32(hex.Substring(i, 2), 16) / 255f;
        return new Colour(Part(0), Part(2), Part(4), hex.Length >= 8 ? Part(6) : 1);
    }

    public readonly Colour WithAlpha(float a) => this with { A = a };
    public readonly Vector4 AsVector => new(R, G, B, A);
    public static Colour From(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
    public static Colour Lerp(Colour a, Colour b, float t) => From(Vector4.Lerp(a.AsVector, b.AsVector, Maths.Clamp01(t)));
    public static Colour operator *(Colour a, Colour b) => From(a.AsVector * b.AsVector);
    /// <summary>
    /// Alpha stays as it is, unlike in the product of two colours.
    /// </summary>
    public static Colour operator *(Colour a, float f) => new(a.R * f, a.G * f, a.B * f, a.A);
}
