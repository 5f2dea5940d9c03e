/*
 * Sculpts what is worn round the neck: a tie, a chain and a bow. Dress reaches these methods
 * through `all`, like the hats, and each adds its pieces to the Sculptor it is given. All three
 * first lay something round an ellipse of NeckHigh by NeckWide, then hang or set an ornament at
 * its bottom or top, so a change of these two numbers moves both together.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

/// <summary>Worn behind the gills: there the plain shark is 1.15 high and 0.92 wide.</summary>
public static partial class Wardrobe
{
    /// <summary>
    /// Half sizes with a little air: 1.15 / 2 + 0.02 and 0.92 / 2 + 0.01.
    /// </summary>
    private const float NeckHigh = 0.595f, NeckWide = 0.47f;

    private static void Tie(Sculptor s)
    {
        // The lean moves the top of the collar 0.05 forwards and the bottom 0.05 back, close to
        // where the tie starts.
        Band(s, 0, NeckHigh, NeckWide, 0.05f, 0.17f, static _ => Glossy("FFFFFF"), lean: 0.05f);
        var (red, gold) = (Glossy("E8344E"), Glossy("FFC62E"));
        // It hangs from the throat and is broad for those who look from the side.
        At(s, new Vector3(-0.04f, -NeckHigh - 0.02f, 0), new Vector3(0, 0, -96), () =>
            s.Patchwork([new(-0.04f, 0.05f, -0.05f, 0.05f), new(0, 0.085f, -0.085f, 0.07f), new(0.10f, 0.06f, -0.06f, 0.05f),
                new(0.12f, 0.06f, -0.06f, 0.025f),
                new(0.22f, 0.08f, -0.08f, 0.025f), new(0.32f, 0.1f, -0.1f, 0.025f), new(0.42f, 0.12f, -0.12f, 0.025f),
                    new(0.50f, 0.13f, -0.13f, 0.025f), new(0.62f, 0.01f, -0.01f, 0.01f)],
                8, (p, _) => p.X > 0.12f && Stripes(p.X * 5 + 1, 2) == 0 ? gold : red, 0.6f));
    }

    /// <summary>The larger the links, the better the run.</summary>
    private static void Chain(Sculptor s)
    {
        var (gold, shade) = (Glossy("FFCE3D", 1), Glossy("E09A12", 1));
        const int links = 24;
        for (var i = 0; i < links; i++)
        {
            // The half step leaves the very bottom between two links, above the medal. The number
            // of links must stay even, or two of one kind would meet where the ring closes.
            var (z, y) = MathF.SinCos((i + 0.5f) * MathF.Tau / links);
            var size = i % 2 == 0 ? new Vector3(0.05f, 0.075f, 0.075f) : new Vector3(0.075f, 0.045f, 0.045f);
            s.Ball(new Vector3(0.05f * y, y * (NeckHigh + 0.03f), z * (NeckWide + 0.03f)), size, 5, 7,
                _ => i % 2 == 0 ? gold : shade);
        }
        // A quarter turn about x makes the faces of the medal look to the flanks. The profile is
        // the same from both ends, so both faces match.
        At(s, new Vector3(-0.05f, -NeckHigh - 0.22f, 0), new Vector3(90, 0, 0), () =>
            Turned(s, 16, (height, _) => height is > -0.04f and < 0.04f ? shade : gold, (0.01f, -0.055f), (0.12f, -0.05f),
                (0.13f, -0.065f), (0.18f, -0.05f), (0.18f, 0.05f),
                (0.13f, 0.065f), (0.12f, 0.05f), (0.01f, 0.055f)));
        BothSides(s, () => At(s, new Vector3(0.02f, -NeckHigh - 0.29f, -0.055f), default,
            () => s.Fin(new FinShape(0.15f, 0.15f, 0.1f, 0.1f, 0.02f), 3, _ => Glossy("FFF3B0", 1))));
    }

    private static void Ribbon(Sculptor s)
    {
        var (pink, deep) = (Glossy("FF6FB0", 0.9f), Glossy("E0408A", 0.9f));
        Band(s, 0, NeckHigh, NeckWide, 0.035f, 0.14f, _ => pink);
        At(s, new Vector3(0, NeckHigh + 0.09f, 0), default, () =>
        {
            // The loops spread along the body to be seen from the side; the ball below covers the
            // place where they meet.
            foreach (var way in (float[])[1, -1])
            {
                s.Patchwork([new(0, 0.03f, -0.03f, 0.03f), new(0.1f * way, 0.09f, -0.08f, 0.07f),
                    new(0.24f * way, 0.17f, -0.11f, 0.1f), new(0.33f * way, 0.13f, -0.08f, 0.08f),
                    new(0.35f * way, 0.02f, 0, 0.01f)], 10, (_, up) => up > 0.2f ? pink : deep);
            }
            s.Ball(new Vector3(0, 0.01f, 0), new Vector3(0.075f, 0.08f, 0.08f), 6, 9, _ => deep);
        });
    }
}
