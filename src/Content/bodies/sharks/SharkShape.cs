namespace SharkTide.Content.bodies.sharks;

/// <summary>
/// The skin of a shark as a smooth surface that can be asked for any point. The nose is at x = 2, the root of the tail
/// fin at -2; an angle of 0 is the middle of the back, pi the middle of the belly.
/// </summary>
public sealed class SharkShape
{
    public const float Nose = 2, TailRoot = -2, MouthCorner = 0.84f;

    private readonly SharkLook look;
    private readonly Curve top, bottom, middle, width, bellyLine, lip;

    /// <summary>Where the lower jaw ends.</summary>
    public float Chin { get; }

    public SharkShape(SharkLook look)
    {
        this.look = look;
        var (h, hh, t) = (look.Height, look.Height * look.HeadHeight, look.TailRoot);
        top = Contour.Through((-2, 0.10f * t), (-1.7f, 0.145f * t), (-1.25f, 0.265f * h), (-0.85f, 0.40f * h), (-0.4f, 0.53f * h),
            (0, 0.605f * h),
            (0.35f, 0.625f * h), (0.7f, 0.60f * hh), (1.0f, 0.545f * hh), (1.25f, 0.485f * hh), (1.5f, 0.40f * hh),
            (1.72f, 0.335f * hh),
            (1.88f, 0.295f * hh), (2, 0.26f * hh));
        var j = look.Jaw * look.Height;
        bottom = Contour.Through((-2, -0.05f * t), (-1.7f, -0.085f * t), (-1.25f, -0.175f * h), (-0.85f, -0.31f * h),
            (-0.4f, -0.45f * h), (0, -0.525f * h),
            (0.35f, -0.55f * h), (0.7f, -0.545f * j), (1.0f, -0.52f * j), (1.25f, -0.465f * j), (1.5f, -0.35f * j),
            (1.72f, -0.16f), (1.88f, -0.05f), (2, 0));
        middle = Contour.Through((-2, 0.025f), (-1, 0.03f), (0, 0.02f), (0.8f, 0), (1.3f, 0.04f), (1.7f, 0.09f), (2, 0.115f));
        var (w, hw, sw) = (look.Width, look.Width * look.HeadWidth, look.Width * look.SnoutWidth);
        width = Contour.Through((-2, 0.035f * t), (-1.7f, 0.07f * t), (-1.25f, 0.15f * w), (-0.85f, 0.25f * w), (-0.4f, 0.355f * w),
            (0, 0.425f * w), (0.35f, 0.455f * w),
            (0.7f, 0.455f * hw), (1.0f, 0.435f * hw), (1.25f, 0.40f * hw), (1.5f, 0.335f * sw), (1.72f, 0.255f * sw),
            (1.88f, 0.205f * sw), (2, 0.17f * sw));
        bellyLine = Contour.Through((-2, 95), (-1.5f, 92), (-0.9f, 100), (-0.3f, 108), (0.25f, 101), (0.6f, 88), (0.9f, 92),
            (1.2f, 101), (1.6f, 99), (2, 92));
        Chin = 1.62f;
        lip = Contour.Through((0.6f, -0.17f), (MouthCorner, -0.185f), (1.0f, -0.225f), (1.2f, -0.215f), (1.4f, -0.145f),
            (1.6f, -0.06f), (1.8f, 0.015f), (2, 0.085f));
    }

    /// <summary>The height at which the body is widest.</summary>
    public float Middle(float x) => middle.At(x);

    public float LipHeight(float x) => lip.At(x);

    /// <summary>Where the eyes sit.</summary>
    public (float X, float Angle) Eye => (1.37f, look.EyeLine * Maths.ToRadians);

    /// <summary>Where back and belly meet, as an angle.</summary>
    public float BellyLine(float x) => bellyLine.At(x) * Maths.ToRadians;

    /// <summary>Where the mouth line runs; behind the mouth it fades into the belly.</summary>
    public float LipLine(float x)
    {
        var atMouth = AngleAtHeight(MathF.Max(x, MouthCorner), lip.At(MathF.Max(x, MouthCorner)));
        if (x >= MouthCorner) return atMouth;
        var natural = Maths.LerpFree(BellyLine(x), MathF.PI, 0.36f);
        return Maths.SmoothStep(atMouth, natural, (MouthCorner - x) / 0.9f);
    }

    private float AngleAtHeight(float x, float y)
    {
        var part = Math.Clamp((middle.At(x) - y) / (middle.At(x) - bottom.At(x)), 0, 0.98f);
        return MathF.PI / 2 + MathF.Asin(part);
    }

    /// <summary>A point of the skin. Side -1 is the one towards the camera.</summary>
    public Vector3 Point(float x, float angle, int side)
    {
        var (up, away) = (Soften(MathF.Cos(angle)), Soften(MathF.Sin(angle)));
        var c = middle.At(x);
        var reach = up > 0 ? top.At(x) - c : c - bottom.At(x);
        var tip = Rounding(x - 1.74f, Nose - 1.74f) * Rounding(-1.9f - x, -1.9f - TailRoot);
        var at = new Vector3(x, c + up * reach * tip, away * width.At(x) * tip);
        var lift = Sculpt(x, angle * Maths.ToDegrees);
        at += new Vector3(0, up, away) * lift;
        return at with { Z = at.Z * side };
    }

    /// <summary>Closes the ends of the body: 1 up to the start of the cap, 0 at its end.</summary>
    private static float Rounding(float into, float length) =>
        into <= 0 ? 1 : MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(into / length, 2.2f)));

    /// <summary>What makes a face of it: brows, eye sockets, cheeks, the dent of the snout.</summary>
    private float Sculpt(float x, float degrees)
    {
        var lift = 0.060f * look.Brow * Contour.Bump(x, 1.24f, 0.34f) * Contour.Bump(degrees, 50, 27);
        lift -= 0.035f * Contour.Bump(x, 1.40f, 0.2f) * Contour.Bump(degrees, 76, 18);
        lift += 0.030f * Contour.Bump(x, 0.98f, 0.32f) * Contour.Bump(degrees, 112, 34);
        lift -= 0.022f * Contour.Bump(x, 1.62f, 0.22f) * Contour.Bump(degrees, 38, 46);
        lift += 0.016f * Contour.Bump(x, 1.78f, 0.16f) * Contour.Bump(degrees, 90, 40);
        return lift;
    }

    private float Soften(float v) => look.Roundness == 1 ? v : MathF.Sign(v) * MathF.Pow(MathF.Abs(v), look.Roundness);

    public Vector3 Normal(float x, float angle, int side)
    {
        const float Step = 0.01f;
        var along = Point(MathF.Min(x + Step, Nose), angle, side) - Point(x - Step, angle, side);
        var around = Point(x, angle + Step, side) - Point(x, angle - Step, side);
        var normal = Vector3.Cross(along, around).Unit();
        return Vector3.Dot(normal, new Vector3(0, MathF.Cos(angle), MathF.Sin(angle) * side)) < 0 ? -normal : normal;
    }
}
