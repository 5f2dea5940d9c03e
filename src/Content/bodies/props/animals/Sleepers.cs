using SharkTide.Content.world;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.animals;

/// <summary>The largest that lie on the ground.</summary>
public static class Sleepers
{
    private static readonly Colour fire = Hex("FF8A2E").WithAlpha(0);

    /// <summary>
    /// The rings on the head of an octopus: how far aside and up they are, and how wide, in degrees. Who sees no more than its crown knows it by them.
    /// </summary>
    private static readonly (float Aside, float Up, float Wide)[] spots =
    [
        (-0.15f, 0.75f, 8), (0.6f, 0.45f, 6.5f), (-0.8f, 0.4f, 7), (0.1f, 0.2f, 6), (-0.45f, 0, 5), (0.75f, -0.1f, 5), (1.2f, 0.65f, 5.5f),
        (-1.2f, 0, 5), (0.5f, 1.15f, 7), (-1.1f, 1, 6),
    ];

    /// <summary>A giant octopus, 18 wide, that sleeps with its arms round its rock. They stir in the water.</summary>
    public static Sculptor Octopus()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour skin = Hex("D85C6C"), pale = Hex("FFC0A8"), dark = Hex("8C2C58");
        var head = Matrix4x4.CreateRotationZ(0.35f) * Matrix4x4.CreateTranslation(0, 5.2f, 0);
        // Smooth skin, darker towards the back and paler above the eyes.
        Colour Skin(Vector3 p) =>
            Lerp(dark, Lerp(skin, Hex("FF9C84"), Maths.Clamp01(-0.8f * p.Z)), 0.62f + 0.38f * p.Y - 0.16f * Roughness.At(3.1f * p.X + 5, 3.1f * p.Y));
        s.Place = Matrix4x4.CreateScale(3.3f, 4.6f, 3.1f) * Matrix4x4.CreateTranslation(0, 4, 0.5f) * head;
        s.Ball(Vector3.Zero, Vector3.One, 14, 20, Skin);
        foreach (var (aside, up, wide) in spots)
        {
            var towards = new Vector3(MathF.Sin(aside) * MathF.Cos(up), MathF.Sin(up), -MathF.Cos(aside) * MathF.Cos(up));
            var ground = Skin(towards);
            s.Cap(Vector3.Zero, 1.01f, towards, 1.6f * wide, 11, Lerp(ground, dark, 0.75f), ground);
            s.Cap(Vector3.Zero, 1.02f, towards, wide, 11, Lerp(ground, pale, 0.6f), Lerp(ground, dark, 0.5f), rings: 2);
        }
        s.Place = head;
        s.Ball(new(0, -0.6f, 0), new Vector3(2.7f, 2.3f, 2.4f), 8, 14, _ => skin);
        foreach (var x in (int[])[-1, 1])
        {
            s.Ball(new(x * 1.45f, 0.2f, -1.75f), 1.06f, 10, Lerp(skin, dark, 0.35f));
            s.Cap(new(x * 1.5f, 0.15f, -1.95f), 1.05f, new(x * 0.25f, -0.1f, -1), 56, 18, Hex("FFE070").WithAlpha(0), fire, rings: 2);
            s.Ball(new(x * 1.7f, 0.1f, -2.98f), new Vector3(0.52f, 0.2f, 0.14f), 6, 12, static _ => Hex("281028"));
            // Its lid lies round the eye, and ends above the pupil.
            s.Cap(new(x * 1.5f, 0.15f, -1.95f), 1.23f, new(x * 0.1f, 1, -0.5f), 45, 16, Lerp(skin, dark, 0.2f), Lerp(skin, dark, 0.6f), rings: 3);
        }
        s.Place = Matrix4x4.Identity;
        for (var i = 0; i < 8; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            var (reach, rise, front) = (5 + i * 0.55f, i % 4 < 2 ? 4.5f + i * 0.6f : 0.6f, i < 5 ? -1.6f - i * 0.35f : 1);
            const int steps = 16;
            var path = new Vector3[steps + 1];
            var at = new Vector3(side * 0.8f, 4.4f, front * 0.1f);
            for (var k = 0; k <= steps; k++)
            {
                // Down from the head, out over the rock, up again, and rolled in at the end.
                var t = k / (float)steps;
                path[k] = at;
                var turn = t < 0.22f ? -1.2f + t * 3
                    : t < 0.6f ? -0.54f + (t - 0.22f) * (1.6f + rise * 0.35f)
                    : 0.07f + rise * 0.133f + MathF.Pow(t - 0.6f, 1.35f) * 21;
                var (sin, cos) = MathF.SinCos(turn);
                at += new Vector3(side * cos, sin, front * 0.12f * (0.6f - t)) * (reach / steps * (t < 0.6f ? 2.1f : 1.75f - t));
                at.Y = MathF.Max(at.Y, 0.5f);
            }
            s.Tube(path, 7, static t => t < 1 ? 1.1f * MathF.Pow(1 - t, 0.8f) + 0.09f : 0, t => Lerp(skin, dark, t * 0.6f));
            // A row of suckers along each arm in front.
            for (var k = 3; k < steps && i < 5; k++)
            {
                var near = path[k] + new Vector3(0, -0.3f, -0.95f) * MathF.Pow(1 - k / (float)steps, 0.8f);
                s.Cap(near, 0.36f * (1.15f - k / (float)steps), new(0, -0.3f, -1), 80, 6, pale, pale);
            }
        }
        // Light falls from above on its front and the crown of its head; between its arms it is nearly dark.
        s.Shade(static (p, c) =>
        {
            var light = p.Y < 5 ? 0.1f + 0.16f * p.Y - 0.16f * p.Z - 0.05f * MathF.Abs(p.X) : 0.45f + 0.13f * (p.Y - 8) + 0.1f * (p.X + 2);
            return Lerp(new Colour(c.R * 0.42f, c.G * 0.3f, c.B * 0.62f, c.A), c, Maths.SmoothStep(0, 1, Maths.Clamp01(light)));
        });
        return s.Sway(static p => 0.35f * MathF.Max(0, MathF.Abs(p.X) - 4));
    }

    /// <summary>A clam, 14 wide, that opens for its pearl.</summary>
    public static Sculptor Clam()
    {
        var s = new Sculptor();
        // The lid leans back; both have the same folds.
        Matrix4x4[] halves =
        [
            Matrix4x4.CreateTranslation(0, 1.6f, 0),
            Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(0, 0, -3.4f) * Matrix4x4.CreateRotationX(1.15f)
                * Matrix4x4.CreateTranslation(0, 1.8f, 3.4f),
        ];
        const int folds = 27;
        static (Vector3, Colour) Fold(int r, int c, float lift)
        {
            var (sin, cos) = MathF.SinCos((c / (folds - 1f) - 0.5f) * 3.3f);
            var (far, wave) = (r / 5f, c % 4 < 2 ? 1 : 0);
            // Inside and outside meet at the rim.
            var depth = -2.6f * (1 - far * far) + wave * 0.75f * far * far + (r < 5 ? lift : 0);
            // Dark furrows: without them a shell seen from near would be a disc of glass.
            return (new Vector3(sin * 7 * far, depth, 3.4f - cos * 6.4f * far),
                (lift > 0 ? Lerp(Hex("FFD8E8"), Hex("B078E0"), far) : Lerp(Hex("8070B8"), Hex("FFE8D8"), far)) * (wave > 0 ? 1.05f : 1 - 0.4f * far));
        }
        foreach (var half in halves)
        {
            s.Place = half;
            s.NewSurface();
            s.Sheet(6, folds, static (r, c) => Fold(r, folds - 1 - c, 0.12f));
            s.NewSurface();
            s.Sheet(6, folds, static (r, c) => Fold(r, c, -0.12f));
        }
        s.Place = Matrix4x4.Identity;
        // Between the backs of both there is flesh: one would look out through the hinge.
        s.NewSurface();
        s.Sheet(4, 11, (r, c) =>
        {
            Vector3 Back(int half) => Vector3.Transform(Fold(Math.Abs(5 - c), c < 5 ? folds - 1 : 0, 0).Item1, halves[half]);
            return (Vector3.Lerp(Back(1), Back(0), r / 3f) + new Vector3(0, 0, r is 1 or 2 ? -0.7f : 0.1f),
                Lerp(Hex("FF88A8"), Hex("803878"), r is 0 or 3 ? 1 : 0.3f));
        });
        s.Ball(new(0, 1.3f, 0.2f), new Vector3(4.6f, 0.9f, 2.6f), 5, 12, static _ => Hex("FF88A8"));
        return s;
    }

    /// <summary>It shines by itself, but less below: of one brightness it would be a disc.</summary>
    public static Sculptor Pearl()
    {
        var s = new Sculptor();
        var sun = new Vector3(-0.42f, 0.7f, -0.58f);
        s.Ball(new(0, 3.1f, -0.2f), new Vector3(1.9f), 12, 18, p =>
        {
            var light = 0.5f + 0.5f * Vector3.Dot(p, sun);
            var tone = Lerp(Lerp(Hex("302868"), Hex("8C5898"), 2 * light), Hex("E0C8D8"), Maths.Between(0.5f, 1, light));
            return ((light > 0.97f ? White : tone) * 0.84f).WithAlpha(0);
        });
        return s;
    }
}
