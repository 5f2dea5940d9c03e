/*
 * Sculpts hats for the wardrobe. Dress finds a method by item name in `all`, and Show hands it a
 * new Sculptor, which gathers the pieces and is built into one mesh afterwards, so the methods
 * return nothing. Positions are the hat's own: x points to the nose, y up and z to the flank.
 * Round crowns come from Turned, as rings of radius and height told from below; balls, tubes and
 * spikes are laid over them. At and BothSides change the sculptor's place only while their
 * callback runs.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

public static partial class Wardrobe
{
    private static void PartyHat(Sculptor s)
    {
        var (pink, yellow) = (Glossy("FF4F9A"), Glossy("FFE14A"));
        // The height term winds the stripes round the cone: from -0.06 to 0.66 they shift by 0.72
        // * 0.9, about 0.65 of a turn. Adding 1 keeps the share positive and, being eight whole
        // bands, leaves the pattern as it is.
        Turned(s, 16, (height, angle) => Stripes(angle + height * 0.9f + 1, 8) == 0 ? pink : yellow,
            (0.27f, -0.06f), (0.235f, 0.08f), (0.175f, 0.24f), (0.115f, 0.4f), (0.06f, 0.54f), (0.012f, 0.66f));
        Frill(s, 0.27f, -0.02f, Glossy("FFFFFF"));
        s.Ball(new Vector3(0, 0.69f, 0), 0.085f, 6, Glossy("5CE0FF"));
    }

    /// <summary>A ring of small balls.</summary>
    private static void Frill(Sculptor s, float radius, float height, Colour colour)
    {
        // Twelve steps of 30 degrees, beginning at the front. Both callers pass the radius of
        // their lowest ring, so that the balls follow the hat's lower edge.
        for (var i = 0; i < 12; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / 12);
            s.Ball(new Vector3(x * radius, height, z * radius), 0.06f, 4, colour);
        }
    }

    /// <summary>A fool's cap: two horns with bells, one nodding forwards, one backwards.</summary>
    private static void CarnivalHat(Sculptor s)
    {
        var (violet, gold, green) = (Glossy("8A3FE0"), Glossy("FFC62E", 1), Glossy("2FCB7A"));
        // Angle 0 is the front, so four bands make quarters with seams at the front, the back and
        // both flanks.
        Turned(s, 14, (_, angle) => Stripes(angle, 4) == 0 ? violet : green, (0.29f, -0.06f), (0.31f, 0.05f), (0.26f, 0.18f),
            (0.12f, 0.28f), (0.01f, 0.3f));
        Frill(s, 0.29f, -0.03f, gold);
        foreach (var way in (float[])[1, -1])
        {
            // The path starts inside the cap, whose top is at 0.3, and so hides the root of the
            // horn. Beyond its peak at 0.47 it sinks to 0.3 again, where the bell hangs.
            Vector3[] path = [new(0.02f * way, 0.1f, 0), new(0.12f * way, 0.34f, 0), new(0.28f * way, 0.47f, 0),
                new(0.46f * way, 0.45f, 0), new(0.56f * way, 0.3f, 0)];
            var colour = way > 0 ? violet : green;
            s.Tube(path, 10, static t => 0.17f * (1 - 0.8f * t), _ => colour);
            s.Ball(path[^1], 0.075f, 6, gold);
        }
    }

    /// <summary>An admiral's hat, worn along the body, with a skull for those who boarded him.</summary>
    private static void Bicorne(Sculptor s)
    {
        var (cloth, gold, bone) = (Glossy("26304F"), Glossy("FFC62E", 1), Glossy("FFFBEC"));
        // A section holds x, upper edge, lower edge and half width, just as Lying fills them. The
        // ends lie between 0.12 and 0.20, the middle between -0.08 and 0.50, and so the tips curl
        // up.
        Section[] brim = Sculptor.Sections(15, new Section(-0.56f, 0.20f, 0.12f, 0.02f), new Section(-0.4f, 0.30f, -0.01f, 0.12f),
            new Section(0, 0.50f, -0.08f, 0.24f), new Section(0.4f, 0.30f, -0.01f, 0.12f),
                new Section(0.56f, 0.20f, 0.12f, 0.02f));
        s.Patchwork(brim, 12, (_, up) => up > 0.8f ? gold : cloth);
        BothSides(s, () =>
        {
            s.Ball(new Vector3(0, 0.23f, -0.225f), new Vector3(0.1f, 0.095f, 0.05f), 6, 9, _ => bone);
            s.Ball(new Vector3(0, 0.145f, -0.22f), new Vector3(0.055f, 0.045f, 0.045f), 5, 7, _ => bone);
            // BothSides mirrors z alone. The two eyes of one skull lie apart along x, so they need
            // this loop of their own.
            foreach (var x in (float[])[-0.038f, 0.038f]) s.Ball(new Vector3(x, 0.235f, -0.262f), 0.027f, 4, Glossy("1A1A28"));
        });
        s.Ball(new Vector3(0, 0.53f, 0), new Vector3(0.06f, 0.05f, 0.06f), 5, 8, _ => Glossy("E8344E"));
    }

    /// <summary>A cap that is a small shark itself: it has bitten into the head and will not let go.</summary>
    private static void JawsomeHat(Sculptor s)
    {
        var (back, belly) = (Glossy("FF8A2E", 0.9f), Glossy("FFF6E4"));
        // The colour is asked for a point of the unit ball, so 0.12 is a share of the ball's
        // height: the belly ends at about 0.03 + 0.12 * 0.31 = 0.067.
        s.Ball(new Vector3(0, 0.03f, 0), new Vector3(0.37f, 0.31f, 0.33f), 10, 16, unit => unit.Y < 0.12f ? belly : back);
        s.Ball(new Vector3(0.31f, 0.06f, 0), new Vector3(0.24f, 0.10f, 0.22f), 7, 12, unit => unit.Y < -0.1f ? belly : back);
        // Seven teeth on an arc of about 58 degrees to each side. The middle one stands at x =
        // 0.51, the outermost at x = 0.41 and z = 0.16 either way; the range is symmetric already,
        // so BothSides is not needed.
        for (var i = -3; i <= 3; i++)
        {
            var (z, x) = MathF.SinCos(i * 0.34f);
            var foot = new Vector3(0.31f + x * 0.2f, 0.02f, z * 0.19f);
            s.Spike(foot, foot - new Vector3(0, 0.10f, 0), Vector3.UnitZ, 0.035f, 0.02f, Glossy("FFFFFF"), Glossy("FFFFFF"));
        }
        // The fin stands on the centre line, outside BothSides, which would lay it twice in the
        // same place.
        At(s, new Vector3(0.12f, 0.29f, 0), default, () => s.Fin(new FinShape(0.3f, 0.26f, 0.2f, 0.15f, 0.04f), 4, _ => back));
        BothSides(s, () =>
        {
            s.Ball(new Vector3(0.21f, 0.19f, -0.23f), 0.065f, 6, Glossy("FFFFFF", 1));
            s.Ball(new Vector3(0.235f, 0.19f, -0.272f), 0.034f, 5, Glossy("16202E", 1));
        });
    }

    /// <summary>
    /// A comb of eight spikes from brow (x = 0.42) to nape (x = -0.525), with two pairs of colours
    /// taking turns.
    /// </summary>
    private static void PunkWig(Sculptor s)
    {
        for (var i = 0; i < 8; i++)
        {
            var x = 0.42f - i * 0.135f;
            // Half a sine wave sets the heights: 0.38 at the brow, 0.56 at the fifth spike, 0.42
            // at the nape. Dividing by 9.5 instead of 9 moves the peak slightly backwards.
            var size = 0.30f + 0.26f * MathF.Sin((i + 1) * MathF.PI / 9.5f);
            var lean = -0.24f + 0.16f * (1 - i / 7f);
            // Only feet ahead of x = 0 are lowered, the first by 0.057, to follow the slope of the
            // brow. Each spike then starts another 0.12 deeper, so its base does not show.
            var foot = new Vector3(x, 0.05f - 0.045f * MathF.Max(0, x) * 3, 0);
            s.Spike(foot - new Vector3(0, 0.12f, 0), foot + new Vector3(lean, size, 0), Vector3.UnitX, 0.12f, 0.075f,
                Glossy(i % 2 == 0 ? "FF2E8F" : "C41FD6"), Glossy(i % 2 == 0 ? "FFC23D" : "5CF0FF"));
        }
    }

    private static void BaseballCap(Sculptor s)
    {
        var (red, white) = (Glossy("F0483E", 0.3f), Glossy("FFFFFF", 0.3f));
        // An eighth of a turn is half a panel, and centres a red one on the front: angle 0 gives
        // 0.125 * 4 = 0.5, band 0. The peak below is red too, so the two join without a seam.
        Turned(s, 16, (_, angle) => Stripes(angle + 0.125f, 4) == 0 ? red : white, (0.33f, -0.1f), (0.34f, 0.04f), (0.3f, 0.18f), (0.19f, 0.29f),
            (0.01f, 0.33f));
        At(s, new Vector3(0.38f, 0.03f, 0), new Vector3(0, 0, 12), () => s.Ball(Vector3.Zero, new Vector3(0.32f, 0.045f, 0.28f), 6, 12, _ => red));
        s.Ball(new Vector3(0, 0.34f, 0), 0.05f, 5, Glossy("FFC62E", 1));
    }

    /// <summary>Two twigs that nearly meet above the brow.</summary>
    private static void LaurelWreath(Sculptor s)
    {
        var (leaf, light) = (Glossy("E8A81E", 1), Glossy("FFE27A", 1));
        const int pairs = 9;
        BothSides(s, () =>
        {
            for (var i = 0; i < pairs; i++)
            {
                // The nine places run from 18 to 162 degrees, which leaves a gap of 36 degrees
                // between the twigs at the front and at the back.
                var degrees = 18 + i * 18f;
                var (z, x) = MathF.SinCos(degrees * Maths.ToRadians);
                foreach (var up in (float[])[1, -1])
                {
                    // The extra 90 degrees lay a leaf along the circle instead of pointing it
                    // outwards; the tilt of 38 degrees, up and down, opens each pair.
                    At(s, new Vector3(0.34f * x, 0.03f, -0.34f * z), new Vector3(0, degrees + 90, 38 * up), () =>
                        s.Ball(new Vector3(-0.09f, 0, 0), new Vector3(0.13f, 0.05f, 0.022f), 5, 8, _ => up > 0 ? light : leaf));
                }
            }
        });
        // This berry sits in the rear gap, at negative x.
        s.Ball(new Vector3(-0.35f, 0.03f, 0), 0.06f, 5, Glossy("E8344E", 1));
    }

    private static void StrawHat(Sculptor s)
    {
        var (straw, band) = (Glossy("F7D67A", 0.15f), Glossy("2FB8C8"));
        // Colour is given to whole fields, so the band can only begin and end at a ring. The rings
        // at 0.07 and 0.16 are there for it; move them together with these limits.
        Turned(s, 18, (height, angle) => height is > 0.07f and < 0.16f ? band : Stripes(angle, 18) == 0 ? straw : Glossy("E8BE5C", 0.15f),
            (0.2f, -0.06f), (0.6f, -0.03f), (0.61f, 0), (0.3f, 0.07f), (0.29f, 0.16f), (0.25f, 0.3f), (0.01f, 0.35f));
        BothSides(s, () =>
        {
            // 1.257 is a fifth of a full turn in radians, so five petals close the flower. Its
            // heart lies 0.035 further out, in front of them.
            for (var i = 0; i < 5; i++)
                s.Ball(new Vector3(0.075f * MathF.Cos(i * 1.257f), 0.16f + 0.075f * MathF.Sin(i * 1.257f), -0.3f), 0.055f, 4, Glossy("FF5F8F"));
            s.Ball(new Vector3(0, 0.16f, -0.335f), 0.045f, 4, Glossy("FFE14A"));
        });
    }

    /// <summary>
    /// As on the straw hat, two rings, at 0.07 and 0.19, carry the edges of the red band.
    /// </summary>
    private static void TopHat(Sculptor s) =>
        Turned(s, 16, static (height, _) => height is > 0.06f and < 0.19f ? Glossy("E8344E") : Glossy("2A2E44", 0.9f), (0.2f, -0.07f), (0.44f, -0.01f),
            (0.45f, 0.04f), (0.25f, 0.05f), (0.245f, 0.07f), (0.245f, 0.19f), (0.29f, 0.62f), (0.28f, 0.63f), (0.01f, 0.635f));

    private static void HornedHelmet(Sculptor s)
    {
        var (steel, brass) = (Glossy("B9C6D6", 1), Glossy("E0A030", 1));
        Turned(s, 16, (height, _) => height < 0.05f ? brass : steel, (0.34f, -0.1f), (0.35f, 0.05f), (0.31f, 0.06f), (0.26f, 0.22f), (0.14f, 0.33f),
            (0.01f, 0.38f));
        foreach (var way in (float[])[1, -1])
        {
            // The horns point forwards and backwards, so that both show from the side. They start
            // within the shell and thin from 0.115 to 0.009.
            s.Tube([new(0.2f * way, 0.14f, 0), new(0.42f * way, 0.22f, 0), new(0.54f * way, 0.42f, 0), new(0.48f * way, 0.66f, 0)], 8,
                static t => 0.115f * (1 - 0.92f * t), static _ => Glossy("FFF3D6"));
        }
    }
}
