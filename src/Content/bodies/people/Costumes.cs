/*
 * Adds clothes and props to a person shaped elsewhere, each piece tied by a Pull to the bone it
 * must move with: head, chest, hips, hand or Ride. A costume is either a method that takes a
 * Sculptor or one that takes colours and returns such an action, so callers can hand both on as
 * the same type. The person looks towards positive x with the sides along z, so hoods leave that
 * way open and sacks lie at negative x. Hoop, Hat and Sunglasses are shared by several costumes.
 * Things in the hand are placed from Fist and ridden boards from Soles, which come from
 * PersonMaker.
 */
using static SharkTide.Content.bodies.people.PersonMaker;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.people;

/// <summary>What tells one person from the other at a glance. The head is a ball of radius 0.24 at a height of 0.6.</summary>
internal static class Costumes
{
    private static readonly Pull head = Pull.One(Head), chest = Pull.One(Chest), hips = Pull.One(Hips), hand = Pull.One(HandNear);
    private static readonly Colour gold = Hex("FFD22E"), ink = Hex("1A1A22"), red = Hex("E8402E"), steel = Hex("DCE6EE");
    private static readonly Vector3 skull = new(0, 0.61f, 0);

    /// <summary>A ring about y, or about x; its colour goes by the number of its twelve pieces.</summary>
    private static void Hoop(Sculptor s, Vector3 at, float radius, float thick, Func<int, Colour> colour, Pull pull, bool upright = false)
    {
        s.NewSurface();
        s.Sheet(13, 5, (r, c) =>
        {
            // The last row and column wrap to the first, so the ring closes both ways. Its section
            // has four corners.
            float a = r % 12 * MathF.Tau / 12, b = c % 4 * MathF.Tau / 4;
            var far = radius + thick * MathF.Cos(b);
            var p = new Vector3(MathF.Cos(a) * far, thick * MathF.Sin(b), -MathF.Sin(a) * far);
            // Swapping x and y with one sign changed is a quarter turn, not a reflection, so the
            // faces still point outwards. Colour gets 0 for the closing row too, so a pattern
            // should repeat within twelve.
            return (at + (upright ? new Vector3(p.Y, -p.X, p.Z) : p), colour(r % 12), pull);
        });
    }

    // ---- at the beach

    public static void Sunglasses(Sculptor s)
    {
        foreach (var side in (int[])[-1, 1])
        {
            s.Ball(new Vector3(0.19f, 0.63f, side * 0.115f), new Vector3(0.075f, 0.07f, 0.1f), 3, 6, _ => ink, head);
        }
    }

    public static void SummerCrown(Sculptor s)
    {
        Sunglasses(s);
        Hoop(s, new Vector3(0, 0.8f, 0), 0.18f, 0.05f, _ => gold, head);
        for (var i = 0; i < 6; i++)
        {
            var way = new Vector3(MathF.Cos(i * MathF.Tau / 6), 0, MathF.Sin(i * MathF.Tau / 6));
            // The spikes lean out from radius 0.17 to 0.24. The cross product gives the direction
            // along the ring, so that each is broad side out.
            s.Spike((way * 0.17f).WithY(0.8f), (way * 0.24f).WithY(1.1f), Vector3.Cross(way, Vector3.UnitY), 0.08f, 0.04f, gold, gold, head);
        }
    }

    public static void SwimRing(Sculptor s)
    {
        s.NewSurface();
        // Sixteen pieces in pairs make eight bands of alternating colour. The ring goes with Ride,
        // not with the hips, so it does not bend with the body.
        s.Sheet(17, 7, static (r, c) =>
        {
            float a = r % 16 * MathF.Tau / 16, b = c % 6 * MathF.Tau / 6;
            var far = 0.52f + 0.2f * MathF.Cos(b);
            return (new Vector3(MathF.Cos(a) * far, -0.2f + 0.19f * MathF.Sin(b), -MathF.Sin(a) * far),
                r / 2 % 2 == 0 ? Hex("FF3F8E") : White, Pull.One(Ride));
        });
        s.Tube([Fist + new Vector3(-0.08f, 0, 0), Fist + new Vector3(0.16f, 0, 0)], 5, _ => 0.05f, _ => gold, _ => hand);
        Sunglasses(s);
    }

    /// <summary>
    /// The middle of the board reaches 0.04 above Soles, so the feet sink in a little and no gap
    /// shows. The white ends start at 0.8 * 1.25 = 1 from the middle.
    /// </summary>
    public static Action<Sculptor> Surfboard(Colour colour) => s => s.Ball(new Vector3(0, Soles - 0.04f, 0),
        new Vector3(1.25f, 0.08f, 0.34f), 5, 12, p => MathF.Abs(p.X) > 0.8f ? White : colour, Pull.One(Ride));

    /// <summary>His face looks out between the teeth.</summary>
    public static void SharkSuit(Sculptor s)
    {
        var grey = Hex("5A8AB8");
        // The cap opens to the front and slightly down, since its axis points back and up. Its
        // radius of 0.3 clears the head at 0.24.
        s.Cap(skull, 0.3f, new Vector3(-0.8f, 0.6f, 0), 112, 10, grey, grey, head, 3);
        // With t squared the snout stays thick for long and narrows late, to a radius of 0.005 at
        // the tip.
        s.Tube([new(-0.04f, 0.76f, 0), new(0.14f, 0.92f, 0), new(0.42f, 1.02f, 0)], 7, t => 0.25f * (1.02f - t * t), _ => grey, _ => head);
        foreach (var side in (int[])[-1, 1])
        {
            s.Ball(new Vector3(0.16f, 0.95f, side * 0.17f), 0.04f, 3, ink, head);
            for (var i = 0; i < 3; i++)
            {
                // The teeth run back, down and outwards along the edge of the hood: from x = 0.29,
                // z = 0.06 for the first to x = 0.14, z = 0.23 for the third.
                var root = new Vector3(0.29f - i * 0.075f, 0.84f - i * 0.035f, side * (0.06f + i * 0.085f));
                s.Spike(root, root + new Vector3(0.03f, -0.12f, 0), Vector3.UnitX, 0.04f, 0.02f, White, White, head);
            }
        }
        s.Spike(new(-0.12f, 0.1f, 0), new(-0.6f, 0.3f, 0), Vector3.UnitY, 0.2f, 0.05f, grey, grey, chest);
        // The tail goes with the hips while the back fin goes with the chest, so they part when
        // the body bends.
        s.Tube([new(-0.05f, -0.15f, 0), new(-0.3f, -0.4f, 0), new(-0.55f, -0.5f, 0)], 5, t => 0.14f * (1.2f - t), _ => grey, _ => hips);
        foreach (var up in (float[])[0.32f, -0.22f])
        {
            s.Spike(new(-0.52f, -0.5f, 0), new(-0.76f, -0.5f + up, 0), Vector3.UnitX, 0.09f, 0.03f, grey, grey, hips);
        }
        s.Ball(new Vector3(0.07f, 0.05f, 0), new Vector3(0.12f, 0.26f, 0.13f), 4, 6, _ => White, chest);
    }

    /// <summary>A singer with a bow tie, a hat and a microphone.</summary>
    public static void Showman(Sculptor s)
    {
        Hat(s, White, Hex("B8246E"), 0.17f, 0.36f);
        Sunglasses(s);
        foreach (var side in (int[])[-1, 1])
        {
            // Both halves of the bow tie run from a broad outer end to a tip on the middle line.
            s.Spike(new(0.16f, 0.3f, side * 0.13f), new(0.17f, 0.3f, 0), Vector3.UnitY, 0.06f, 0.03f, ink, ink, chest);
        }
        s.Tube([Fist, Fist + new Vector3(0.16f, -0.03f, 0)], 4, _ => 0.025f, _ => ink, _ => hand);
        s.Ball(Fist + new Vector3(0.2f, -0.04f, 0), 0.065f, 4, steel, hand);
    }

    /// <summary>A skirt of leaves, and flowers round the neck and in the hair.</summary>
    public static Action<Sculptor> Flowers(Colour bloom, Colour skirt) => s =>
    {
        s.NewSurface();
        s.Sheet(2, 17, (r, c) =>
        {
            var (sin, cos) = MathF.SinCos(c % 16 * MathF.Tau / 16);
            // The waist is even, but every second point of the hem is 0.1 higher, which cuts the
            // skirt into leaves.
            var (far, y) = r == 0 ? (0.17f, -0.06f) : (0.32f, -0.52f + c % 2 * 0.1f);
            return (new Vector3(cos * far, y, -sin * far), c % 2 == 0 ? skirt : skirt * 0.75f, hips);
        });
        Hoop(s, new Vector3(0.02f, 0.3f, 0), 0.17f, 0.055f, i => i % 2 == 0 ? bloom : gold, chest);
        Hoop(s, new Vector3(-0.02f, 0.78f, 0), 0.21f, 0.055f, i => i % 3 == 0 ? White : bloom, head);
    };

    // ---- in the cold

    public static Action<Sculptor> Parka(Colour cloth) => s =>
    {
        var fur = Hex("FFF6E4");
        s.Cap(skull, 0.3f, new Vector3(-1, 0.15f, 0), 108, 10, cloth, cloth, head, 3);
        // The hood ends about 0.09 in front of the middle of the head with a radius near 0.285.
        // The fur, at 0.1 and from 0.18 to 0.33, covers that edge.
        Hoop(s, skull + new Vector3(0.1f, 0, 0), 0.255f, 0.075f, _ => fur, head, upright: true);
        s.Lathe([(0.2f, 0.05f), (0.26f, -0.36f)], 9, _ => cloth, hips);
        Hoop(s, new Vector3(0, -0.37f, 0), 0.24f, 0.05f, _ => fur, hips);
    };

    public static Action<Sculptor> ElfHat(Colour cloth) => s =>
    {
        s.Tube([new(-0.01f, 0.74f, 0), new(-0.06f, 1, 0), new(-0.22f, 1.2f, 0), new(-0.42f, 1.18f, 0)], 7,
            t => 0.24f * (1.04f - t),
            _ => cloth, _ => head);
        Hoop(s, new Vector3(-0.01f, 0.76f, 0), 0.22f, 0.05f, _ => White, head);
        s.Ball(new Vector3(-0.45f, 1.15f, 0), 0.07f, 4, gold, head);
        var skin = Hex("FFD9B8");
        foreach (var side in (int[])[-1, 1])
        {
            s.Spike(new(0, 0.58f, side * 0.22f), new(-0.16f, 0.72f, side * 0.42f), Vector3.UnitY, 0.07f, 0.03f, skin, skin, head);
        }
        s.Lathe([(0.175f, -0.04f), (0.185f, -0.12f)], 9, _ => ink, hips);
    };

    /// <summary>A mask over the eyes, and a sack of loot.</summary>
    public static void Burglar(Sculptor s)
    {
        // The band follows the head about 0.01 outside its surface, so the mask does not sink into
        // it.
        s.Lathe([(0.235f, 0.69f), (0.245f, 0.57f)], 10, _ => ink, head);
        s.Ball(new Vector3(-0.52f, 0.3f, 0), new Vector3(0.3f, 0.33f, 0.28f), 5, 7, _ => Hex("B98550"), chest);
        s.Box(new Vector3(-0.52f, 0.66f, 0), new Vector3(0.12f), _ => Hex("2E8CFF"), chest);
        // The ribbon is narrow in x but larger than the box in y and z, so it stands out from the
        // faces it crosses.
        s.Box(new Vector3(-0.52f, 0.66f, 0), new Vector3(0.03f, 0.135f, 0.13f), _ => gold, chest);
    }

    public static void Rocket(Sculptor s)
    {
        // Lathe turns its outline about the upright axis at x = 0, so Place carries the rocket to
        // the back. It is set back afterwards, or later pieces would move too.
        s.Place = Matrix4x4.CreateTranslation(-0.24f, 0, 0);
        s.Lathe([(0.01f, 0.34f), (0.11f, 0.18f), (0.11f, -0.15f), (0.06f, -0.2f), (0.11f, -0.3f)], 6,
            static p => p.Y > 0.1f ? red : steel, chest);
        s.Place = Matrix4x4.Identity;
    }

    public static void Santa(Sculptor s)
    {
        var cloth = Hex("E8283C");
        s.Tube([new(-0.01f, 0.74f, 0), new(-0.06f, 1, 0), new(-0.24f, 1.14f, 0), new(-0.46f, 1.06f, 0)], 7, t => 0.24f * (1.04f - t), _ => cloth, _ => head);
        Hoop(s, new Vector3(-0.01f, 0.76f, 0), 0.23f, 0.07f, _ => White, head);
        s.Ball(new Vector3(-0.49f, 1.04f, 0), 0.09f, 4, White, head);
        s.Ball(new Vector3(0.14f, 0.4f, 0), new Vector3(0.19f, 0.2f, 0.22f), 5, 8, _ => White, head);
        s.Ball(new Vector3(-0.52f, 0.05f, 0), new Vector3(0.34f, 0.38f, 0.32f), 6, 8, _ => Hex("C9935A"), chest);
        s.Ball(new Vector3(-0.5f, 0.47f, 0), 0.11f, 4, gold, chest);
    }

    public static void PotOfGold(Sculptor s)
    {
        // The top of the pot lies 0.01 under the fist, so it seems to hang from it. The gold is
        // the upper cap of the ball, where height on the unit ball passes 0.6.
        s.Ball(Fist + new Vector3(0.03f, -0.18f, 0), new Vector3(0.2f, 0.17f, 0.2f), 5, 7, static p => p.Y > 0.6f ? gold : ink, hand);
    }

    public static Action<Sculptor> TopHat(Colour cloth, Colour band, float tall) => s => Hat(s, cloth, band, tall, 0.36f);

    /// <summary>
    /// Height counts from about 0.85, near the top of the head, so tall moves only the crown. The
    /// band is wider than the crown and overlaps its foot, which hides the joint with the brim.
    /// </summary>
    private static void Hat(Sculptor s, Colour cloth, Colour band, float tall, float brim)
    {
        s.Lathe([(0.01f, 0.85f + tall), (0.22f, 0.84f + tall), (0.21f, 0.86f)], 9, _ => cloth, head);
        s.Lathe([(0.215f, 0.87f), (0.225f, 0.77f)], 9, _ => band, head);
        s.Lathe([(0.2f, 0.79f), (brim, 0.77f), (0.2f, 0.74f)], 9, _ => cloth, head);
    }

    // ---- at sea

    public static void LifeBelt(Sculptor s) =>
        Hoop(s, new Vector3(0, 0.06f, 0), 0.33f, 0.13f, static i => i / 2 % 3 == 0 ? White : Hex("FF6A1E"), chest);

    public static void LifeVest(Sculptor s) =>
        s.Lathe([(0.1f, 0.36f), (0.21f, 0.3f), (0.215f, 0), (0.15f, -0.03f)], 8, _ => Hex("FF8A1F"), chest);

    /// <summary>An apron and a chopper.</summary>
    public static void Butcher(Sculptor s)
    {
        s.Box(new Vector3(0.19f, -0.12f, 0), new Vector3(0.02f, 0.36f, 0.16f), _ => Hex("F2EBDD"), hips);
        s.Tube([Fist - new Vector3(0.07f, 0, 0), Fist + new Vector3(0.2f, 0, 0)], 4, _ => 0.03f, _ => Hex("6B4226"), _ => hand);
        // The colour function sees the height within the box, so the lower half becomes the bright
        // edge and the upper half the dark back of the blade.
        s.Box(Fist + new Vector3(0.38f, -0.08f, 0), new Vector3(0.22f, 0.13f, 0.015f),
            p => p.Y < 0 ? Hex("A9B6C4") : Hex("3A4252"), hand);
    }

    public static void FilmCamera(Sculptor s)
    {
        // The camera sits beside the head at z = -0.3 and goes with the chest, so it keeps its
        // place when the head turns.
        s.Box(new Vector3(0.14f, 0.44f, -0.3f), new Vector3(0.24f, 0.13f, 0.09f), _ => ink, chest);
        s.Tube([new(0.36f, 0.44f, -0.3f), new(0.56f, 0.44f, -0.3f)], 6, t => 0.07f + 0.06f * t,
            t => t > 0.6f ? Hex("9AEBFF") : ink, _ => chest);
        foreach (var x in (float[])[0.02f, 0.26f])
        {
            s.Ball(new Vector3(x, 0.68f, -0.3f), new Vector3(0.12f, 0.12f, 0.05f), 4, 6, _ => steel, chest);
        }
    }

    public static void Microphone(Sculptor s)
    {
        s.Tube([Fist, Fist + new Vector3(0.22f, 0, 0)], 4, _ => 0.028f, _ => ink, _ => hand);
        // The ball reaches back to 0.18 from the fist, past the end of the stick at 0.22, so the
        // two join.
        s.Ball(Fist + new Vector3(0.28f, 0, 0), 0.1f, 4, red, hand);
    }
}
