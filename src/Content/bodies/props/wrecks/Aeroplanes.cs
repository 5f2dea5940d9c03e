using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.wrecks;

/// <summary>What fell into the sea.</summary>
public static class Aeroplanes
{
    /// <summary>An old fighter, 10 long, whose nose had the face of a shark. Weed has settled on its back, and one blade of its propeller is bent.</summary>
    public static Sculptor Aeroplane()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour paint = Hex("D47C20"), pale = Hex("B87434"), red = Hex("E04C34"), steel = Hex("5C6878"), cream = Hex("FFE8A8"), weed = Hex("5C9C58");
        // Plates of different age, a pale belly, and a cream band before the tail.
        Colour Plate(Vector3 p, float up)
        {
            if (p.X > 3.55f) return red;
            if (p.X is > -3.4f and < -2.7f) return cream;
            var tone = up < -0.25f ? pale : Contour.Noise((int)(p.X * 2 + 30) * 3 + (int)(up * 2 + 9)) < 0.22f && up > 0.3f ? Lerp(paint, weed, 0.5f) : paint;
            return (tone * (0.93f + 0.12f * Contour.Noise((int)(p.X * 2 + 30) * 7 + (int)(up * 3 + 9)))).WithAlpha(0.3f);
        }
        s.Patchwork([new(-5.2f, 1.55f, 1.15f, 0.04f), new(-4.6f, 1.62f, 0.95f, 0.22f), new(-3.4f, 1.75f, 0.62f, 0.45f), new(-2.7f, 1.82f, 0.45f, 0.56f),
            new(-1.6f, 1.9f, 0.22f, 0.7f), new(-0.4f, 1.92f, 0.08f, 0.8f), new(0.8f, 1.9f, 0, 0.86f), new(1.9f, 1.88f, 0, 0.88f),
            new(2.9f, 1.82f, 0.02f, 0.86f), new(3.55f, 1.7f, 0.1f, 0.78f), new(3.75f, 1.5f, 0.3f, 0.58f), new(3.76f, 0.9f, 0.9f, 0.01f)], 12, Plate);
        foreach (var z in (int[])[-1, 1])
        {
            // Wings taper, and have a cream tip. Flaps hang from their back edge.
            s.Place = Matrix4x4.CreateScale(1, 1, z);
            s.NewSurface();
            (float X, float Y)[] profile = [(1.7f, 0), (1.3f, 0.13f), (0.3f, 0.15f), (-0.75f, 0.01f), (0.3f, -0.06f), (1.3f, -0.07f), (1.7f, 0)];
            float[] span = [0.5f, 1.7f, 3, 4.2f, 4.25f, 5.2f, 5.45f];
            s.Sheet(span.Length, profile.Length, (r, column) =>
            {
                var c = profile.Length - 1 - column;
                var (away, wide) = (span[r], r == span.Length - 1 ? 0.3f : 1 - 0.11f * span[r]);
                var tone = away > 4.22f ? cream : c > 3 ? pale : paint * (0.85f + 0.25f * Contour.Noise(r * 5 + c + z));
                return (new Vector3(0.5f + (profile[c].X - 0.5f) * wide, 0.5f + 0.07f * away + profile[c].Y * wide, away), tone.WithAlpha(0.3f));
            });
            s.Ball(new(0.7f, 0.78f, 2.9f), new Vector3(0.5f, 0.04f, 0.5f), 3, 10, _ => cream);
            // The tail's own wings, and a row of exhausts along the nose.
            s.Place = Matrix4x4.CreateRotationX(z * MathF.PI / 2) * Matrix4x4.CreateTranslation(-3.9f, 1.45f, 0);
            s.Fin(new(1.1f, 1.9f, 0.35f, 0.5f, 0.09f), 3, t => t > 0.75f ? cream : paint);
            s.Place = Matrix4x4.Identity;
            for (var i = 0; i < 5; i++) s.Slab(new(1.9f + i * 0.33f, 1.6f, z * 0.62f), new(0.11f, 0.06f, 0.1f), steel * 0.5f);
            Grin(s, z);
        }
        s.Place = Matrix4x4.CreateTranslation(-3.7f, 1.5f, 0);
        s.Fin(new(1.5f, 1.9f, 0.55f, 0.5f, 0.1f), 5, t => t > 0.7f ? red : t > 0.5f ? cream : paint);
        s.Place = Matrix4x4.Identity;
        // Glass between frames.
        s.Patchwork([new(-1.5f, 1.86f, 1.7f, 0.1f), new(-0.9f, 2.25f, 1.6f, 0.4f), new(-0.8f, 2.32f, 1.6f, 0.42f), new(-0.1f, 2.5f, 1.6f, 0.47f),
            new(0, 2.5f, 1.6f, 0.47f), new(0.65f, 2.42f, 1.6f, 0.45f), new(0.75f, 2.38f, 1.6f, 0.44f), new(1.3f, 1.88f, 1.7f, 0.3f)], 10, (p, up) =>
            p.X is > -0.9f and < -0.8f or > -0.1f and < 0 or > 0.65f and < 0.75f || up < -0.2f ? steel * 0.8f : Lerp(Hex("183848"), Hex("88E0F0"), up));
        // The propeller: a red cone and three twisted blades with yellow tips. The lowest broke off on the ground.
        s.Place = Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(3.7f, 0.9f, 0);
        s.Lathe([(0, 0.95f), (0.22f, 0.75f), (0.38f, 0.35f), (0.42f, 0)], 10, _ => red);
        for (var i = 0; i < 3; i++)
        {
            s.Place = Matrix4x4.CreateRotationX(i * MathF.Tau / 3 + 0.35f) * Matrix4x4.CreateTranslation(3.95f, 0.9f, 0);
            s.NewSurface();
            var left = i == 1 ? 0.4f : 1;
            float[] along = [0.25f, 0.7f, 1.4f, 1.75f, 1.76f, 2.1f, 2.2f], wide = [0.08f, 0.17f, 0.21f, 0.19f, 0.19f, 0.13f, 0.02f];
            s.Sheet(along.Length, 5, (r, c) =>
            {
                var (far, (sin, cos)) = (left * along[r], MathF.SinCos(0.9f - 0.3f * along[r]));
                var (aside, thick) = c switch { 0 or 4 => (1, 0f), 2 => (-1, 0), 1 => (0, 0.04f), _ => (0, -0.04f) };
                // The last one struck the ground and is bent.
                var bent = i == 2 ? -0.45f * MathF.Max(0, far - 1) * MathF.Max(0, far - 1) : 0;
                return (new Vector3(aside * wide[r] * cos - thick * sin + bent, far, aside * wide[r] * sin + thick * cos),
                    r > 3 && left == 1 ? Hex("FFC830") : steel);
            });
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>A mouth full of teeth and an eye, painted on the side of a nose.</summary>
    private static void Grin(Sculptor s, int side)
    {
        // Each coat lies on the one before it, or that would come through.
        Vector3 On(float x, float y, int coat) =>
            new(x, y, side * (0.05f * coat + 0.86f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((y - 0.92f) / 0.93f, 2)))));
        void Patch(int coat, Colour tone, params ReadOnlySpan<(float X, float Y)> corners)
        {
            s.NewSurface();
            var first = s.CornerCount;
            foreach (var (x, y) in corners) s.Corner(On(x, y, coat), tone);
            for (var i = 1; i + 1 < corners.Length; i++)
                if (side < 0) s.Triangle(first, first + i, first + i + 1);
                else s.Triangle(first, first + i + 1, first + i);
        }
        // From its corner to the nose it opens; the teeth stand in it from above and from below.
        for (var i = 0; i < 4; i++)
        {
            var (x, next) = (2.1f + i * 0.36f, 2.46f + i * 0.36f);
            float Top(float at) => 0.72f + 0.12f * (at - 2.1f);
            float Low(float at) => 0.66f - 0.2f * (at - 2.1f);
            Patch(1, Hex("981C24"), (x, Low(x)), (next, Low(next)), (next, Top(next)), (x, Top(x)));
            Patch(2, White, (x, Top(x) + 0.03f), (x + 0.18f, Top(x) - 0.5f * (Top(x) - Low(x))), (next, Top(next) + 0.03f));
            Patch(2, White, (x, Low(x) - 0.03f), (next, Low(next) - 0.03f), (x + 0.18f, Low(x) + 0.3f * (Top(x) - Low(x))));
        }
        Patch(1, White, (2.62f, 1.2f), (2.95f, 1.12f), (3.12f, 1.25f), (2.95f, 1.42f), (2.7f, 1.42f));
        Patch(2, Hex("181828"), (2.82f, 1.2f), (2.98f, 1.18f), (3.04f, 1.28f), (2.94f, 1.36f), (2.84f, 1.34f));
    }
}
