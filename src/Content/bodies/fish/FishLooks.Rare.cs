/*
 * Describes fish as plain data: outline, colours, fins and, where numbers are not enough, an Extra
 * function that adds shapes to the Sculptor. Nothing is built here. The properties make a new
 * FishLook at every read, and ClockFish and KingTuna copy another look and replace parts of it, so
 * a change to RewardFish or Tuna reaches them too. Paint functions test their cases in order and
 * the first that fits wins. Looks that set Mouth have bones, and an Extra may then pick one by its
 * index.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.fish;

/// <summary>Fish of the deep, of the open sea and of other worlds.</summary>
public static partial class FishLooks
{
    /// <summary>
    /// The outline shrinks quickly after x = 0.2, and the long thin rest up to 0.5 is the bill; the
    /// negative Underbite keeps the lower jaw short of it. Upper stays empty because Sail draws the
    /// back fin. The light bars come from sin(x * 70) &gt; 0.5, true for a third of a period of
    /// 0.09, so a bar is about 0.03 wide.
    /// </summary>
    private static FishLook Sailfish => new()
    {
        Name = "sailfish",
        Length = 3,
        Rings = 12,
        Around = 9,
        Tail = 0.155f,
        Fork = 0.95f,
        TailRoot = -0.40f,
        SideFin = 0.09f,
        EyeSize = 0.02f,
        Eye = new(0.245f, 0.015f),
        Beat = 9,
        Mouth = 0.235f,
        Lip = -0.008f,
        Underbite = -0.06f,
        Outline = [new(-0.42f, 0.012f, -0.012f, 0.011f), new(-0.2f, 0.045f, -0.045f, 0.03f), new(0.05f, 0.075f, -0.07f, 0.05f),
            new(0.2f, 0.058f, -0.055f, 0.042f), new(0.29f, 0.022f, -0.026f, 0.02f), new(0.36f, 0.01f, -0.010f, 0.008f),
            new(0.5f, 0.005f, -0.002f, 0.002f)],
        Paint = static (p, up) =>
            up > 0.25f ? Hex("1B2F8C") : up > -0.2f ? (MathF.Sin(p.X * 70) > 0.5f ? Hex("7AC8F5") : Hex("2E6AD6"))
                : Hex("E8F2FA"),
        Fin = Hex("2438A8"),
        FinRim = Hex("7A4AE0"),
        Lower = [new(-0.15f, -0.22f, 0.05f, 0.06f)],
        Extra = Sail,
    };

    /// <summary>Rays from the neck to the tail: it rises in a bow behind the head, and runs out towards the tail.</summary>
    private static void Sail(Sculptor s)
    {
        (float Foot, float X, float Y)[] rays = [(0.2f, 0.185f, 0.05f), (0.16f, 0.165f, 0.16f), (0.12f, 0.11f, 0.235f), (0.07f, 0.045f, 0.26f),
            (0.02f, -0.02f, 0.235f), (-0.04f, -0.09f, 0.185f), (-0.1f, -0.155f, 0.13f), (-0.16f, -0.21f, 0.085f), (-0.22f, -0.26f, 0.045f)];
        // Joins every ray to the next, so nine rays give eight fields; stopping one early keeps i
        // + 1 inside the array. Neighbouring fields share a ray, which leaves no gap between them.
        for (var i = 0; i + 1 < rays.Length; i++)
        {
            var (a, b) = (rays[i], rays[i + 1]);
            // The corners go round the field: up the front ray, across, and down the rear one. The
            // feet lie at 0.03, below the line of the back (0.045 or more for most of the sail),
            // so that the lower edge is hidden in the body.
            s.Leaf(Hex("2438A8"), Hex(i % 2 == 0 ? "3E62E8" : "5A82FF"), new(a.Foot, 0.03f, 0), new(a.X, a.Y, 0), new(b.X, b.Y, 0), new(b.Foot, 0.03f, 0));
        }
    }

    /// <summary>
    /// The body is at its deepest close behind the corner of the mouth, which leaves a wide head
    /// for teeth of 0.085. The lower jaw reaches 0.045 beyond the upper one, and Fork = 0 gives the
    /// tail no notch.
    /// </summary>
    private static FishLook Angler => new()
    {
        Name = "angler",
        Length = 1.2f,
        Rings = 10,
        Around = 10,
        Tail = 0.14f,
        Fork = 0,
        SideFin = 0.12f,
        EyeSize = 0.036f,
        Eye = new(0.2f, 0.12f),
        EyeColour = Hex("B9FFE8") with { A = 0 },
        Beat = 7,
        Mouth = 0.1f,
        Lip = 0.02f,
        Underbite = 0.045f,
        Teeth = 7,
        ToothSize = 0.085f,
        Outline = [new(-0.34f, 0.05f, -0.05f, 0.025f), new(-0.12f, 0.17f, -0.17f, 0.12f), new(0.1f, 0.235f, -0.24f, 0.18f),
            new(0.28f, 0.2f, -0.2f, 0.17f), new(0.4f, 0.12f, -0.14f, 0.12f), new(0.46f, 0.04f, -0.05f, 0.04f)],
        Paint = static (_, up) => up < -0.4f ? Hex("6A4A5E") : up > 0.5f ? Hex("2A1A38") : Hex("452C52"),
        Fin = Hex("3A2448"),
        FinRim = Hex("C24A8A"),
        Upper = [new(-0.05f, -0.24f, 0.12f, 0.1f)],
        Lower = [new(-0.08f, -0.24f, 0.1f, 0.1f)],
        Extra = static s =>
        {
            // Ties the whole lure to bone 1, so that it moves as one stiff piece. It must be set
            // before the shapes below are added, and the number has to match the order in which
            // the skeleton for fish with a Mouth is made.
            s.Bones = static _ => Pull.One(1);
            // The rod starts at height 0.2, just under the skin, which is about 0.216 high there,
            // so no open end shows.
            s.Tube([new(0.2f, 0.2f, 0), new(0.3f, 0.36f, 0), new(0.44f, 0.4f, 0), new(0.52f, 0.31f, 0)], 4, static t => 0.011f,
                static _ => Hex("452C52"));
            // The centre lies about 0.03 from the end of the rod and the radius is 0.042, so the
            // ball swallows the rod's end. Move one and the other has to follow.
            s.Ball(new(0.53f, 0.28f, 0), 0.042f, 5, Hex("FFF36B") with { A = 0 });
        },
    };

    /// <summary>
    /// The throat makes the shape: between x = 0.18 and 0.34 the underside hangs to -0.14 while the
    /// top stays at 0.065, and behind it the body thins out to a thread. SideFin = 0 leaves the
    /// side fins without size. The bright rings need sin(x * 55) &gt; 0.8, about a fifth of a
    /// period of 0.114, and stop short of the back and the belly.
    /// </summary>
    private static FishLook Gulper => new()
    {
        Name = "gulper",
        Length = 2,
        Rings = 12,
        Around = 8,
        Tail = 0.03f,
        Fork = 0,
        TailRoot = -0.46f,
        SideFin = 0,
        EyeSize = 0.017f,
        Eye = new(0.38f, 0.045f),
        EyeColour = Hex("FFB0F0") with { A = 0 },
        Beat = 7,
        Mouth = 0.16f,
        Lip = 0.005f,
        Underbite = 0.02f,
        Teeth = 9,
        ToothSize = 0.022f,
        Outline = [new(-0.48f, 0.006f, -0.006f, 0.005f), new(-0.25f, 0.022f, -0.022f, 0.018f), new(0, 0.04f, -0.045f, 0.035f),
            new(0.18f, 0.065f, -0.13f, 0.07f), new(0.34f, 0.065f, -0.14f, 0.075f), new(0.45f, 0.04f, -0.08f, 0.05f),
            new(0.5f, 0.01f, -0.02f, 0.015f)],
        Paint = static (p, up) =>
            up < -0.5f ? Hex("5A2A7A") : MathF.Sin(p.X * 55) > 0.8f && up < 0.5f ? Hex("FF5FD0") with { A = 0.03f }
                : Hex("1E1438"),
        Fin = Hex("2A1A48"),
        FinRim = Hex("FF5FD0"),
    };

    /// <summary>
    /// The waves are in the outline itself: the middle between top and bottom goes from 0.03 at the
    /// tail down to -0.035 at x = -0.18 and up again to 0.035 at x = 0.13. Top and bottom must
    /// therefore be shifted together, or the body changes thickness instead of place. 28 rings are
    /// needed to keep such curves smooth. The four back fins follow one another almost without a
    /// gap, and their tip width of 0.9 lets them look like one ribbon.
    /// </summary>
    private static FishLook ElectricEel => new()
    {
        Name = "electricEel",
        Length = 2.2f,
        Rings = 28,
        Around = 7,
        Tail = 0.025f,
        Fork = 0,
        TailRoot = -0.46f,
        SideFin = 0.05f,
        EyeSize = 0.016f,
        Eye = new(0.42f, 0.02f),
        Beat = 9,
        Mouth = 0.40f,
        Lip = -0.008f,
        Teeth = 3,
        ToothSize = 0.015f,
        // It lies in waves: a straight one looks like a rod.
        Outline = [new(-0.48f, 0.038f, 0.022f, 0.006f), new(-0.33f, 0.037f, -0.009f, 0.015f), new(-0.18f, -0.001f, -0.069f, 0.025f),
            new(-0.02f, 0.038f, -0.038f, 0.03f), new(0.13f, 0.077f, -0.007f, 0.035f), new(0.28f, 0.05f, -0.032f, 0.037f),
            new(0.4f, 0.037f, -0.04f, 0.038f), new(0.48f, 0.02f, -0.022f, 0.024f), new(0.5f, 0.004f, -0.006f, 0.008f)],
        Paint = static (p, up) =>
            up < -0.4f ? Hex("FFC23A") : MathF.Abs(up) < 0.35f && MathF.Sin(p.X * 44) > 0 ? Hex("7AF0FF") with { A = 0 }
                : Hex("2E4A6B"),
        Fin = Hex("3A6A9A"),
        FinRim = Hex("7AF0FF"),
        Upper = [new(0.22f, 0.07f, 0.03f, 0.03f, 0.9f), new(0.07f, -0.08f, 0.03f, 0.03f, 0.9f),
            new(-0.08f, -0.22f, 0.035f, 0.03f, 0.9f), new(-0.22f, -0.4f, 0.03f, 0.02f, 0.9f)],
    };

    /// <summary>
    /// SideFin is 0 because Extra draws the wings in its place; with both, there would be two pairs
    /// at the same spot. Mouth is not set, so this fish has no bones and the wings name none.
    /// </summary>
    private static FishLook FlyingFish => new()
    {
        Name = "flyingFish",
        Length = 0.6f,
        Rings = 7,
        Around = 7,
        Tail = 0.15f,
        Fork = 0.8f,
        SideFin = 0,
        EyeSize = 0.045f,
        Eye = new(0.38f, 0.02f),
        Bend = 0.16f,
        Beat = 15,
        Outline = [new(-0.36f, 0.018f, -0.018f, 0.01f), new(-0.1f, 0.075f, -0.08f, 0.06f), new(0.15f, 0.09f, -0.095f, 0.075f),
            new(0.38f, 0.06f, -0.065f, 0.055f), new(0.5f, 0.005f, -0.015f, 0.01f)],
        Paint = static (_, up) => up > 0.2f ? Hex("2E50D0") : Hex("DDF3FF"),
        Fin = Hex("4A7AF0"),
        FinRim = Hex("BFEBFF"),
        Upper = [new(-0.12f, -0.26f, 0.08f, 0.06f)],
        Lower = [new(-0.14f, -0.26f, 0.06f, 0.06f)],
        Extra = static s =>
        {
            foreach (var side in new[] { -1, 1 })
            {
                // The main wing. Multiplying z by side mirrors it, and its tip at 0.42 to each
                // side gives a span of 0.84 of the fish's length.
                s.Leaf(Hex("4A7AF0"), Hex("CFF3FF"), new(0.22f, 0.02f, side * 0.07f), new(0.02f, 0.16f, side * 0.42f),
                    new(-0.14f, 0.13f, side * 0.40f), new(-0.2f, 0.07f, side * 0.24f), new(0.06f, 0.01f, side * 0.07f));
                // The smaller rear wing, set further back and a little lower, reaching 0.18 to the
                // side.
                s.Leaf(Hex("4A7AF0"), Hex("CFF3FF"), new(-0.1f, -0.02f, side * 0.05f), new(-0.22f, 0.02f, side * 0.18f),
                    new(-0.28f, 0, side * 0.15f), new(-0.2f, -0.02f, side * 0.04f));
            }
        },
    };

    /// <summary>
    /// The tail is small and the body is widest close to the front, 0.2 to each side at x = 0.3, so
    /// that nearly all of its bulk is head.
    /// </summary>
    private static FishLook Blobfish => new()
    {
        Name = "blobfish",
        Length = 0.9f,
        Rings = 9,
        Around = 11,
        Tail = 0.09f,
        Fork = 0,
        SideFin = 0.16f,
        EyeSize = 0.04f,
        Eye = new(0.32f, 0.08f),
        Bend = 0.12f,
        Beat = 6,
        Outline = [new(-0.34f, 0.04f, -0.05f, 0.03f), new(-0.15f, 0.1f, -0.13f, 0.09f), new(0.1f, 0.18f, -0.21f, 0.18f),
            new(0.3f, 0.19f, -0.2f, 0.2f), new(0.44f, 0.11f, -0.13f, 0.14f), new(0.5f, 0.01f, -0.04f, 0.05f)],
        Paint = static (_, up) => up < -0.5f ? Hex("FFE0D8") : Hex("F2A8A8"),
        Fin = Hex("E08A92"),
        FinRim = Hex("FFD0D0"),
        Upper = [new(0.0f, -0.25f, 0.05f, 0.06f)],
        Extra = static s =>
        {
            // The nose is a ball centred on the very front of the body, so it sticks out to x =
            // 0.575, past the usual limit of 0.5.
            s.Ball(new(0.5f, 0.02f, 0), new Vector3(0.075f, 0.08f, 0.065f), 5, 8, static _ => Hex("FFB8B0"));
            // The mouth is a mere lip without a jaw. Its middle lies further forward and higher
            // than its two ends (-0.075 against -0.13), which turns the corners down.
            s.Tube([new(0.42f, -0.13f, -0.13f), new(0.5f, -0.075f, 0), new(0.42f, -0.13f, 0.13f)], 4, static _ => 0.018f,
                static _ => Hex("C25A6A"));
        },
    };

    /// <summary>
    /// Paint lays a chequered pattern: the number of the field along x, plus one on the upper half,
    /// is tested for odd or even. At x = 0.05 the field is 20, so the lower half is blue and the
    /// upper half, at 21, is violet. A field is a ninth of a unit long. With just six sides around,
    /// the body keeps hard edges like a cut stone.
    /// </summary>
    private static FishLook Gemfish => new()
    {
        Name = "gemfish",
        Length = 0.7f,
        Rings = 7,
        Around = 6,
        Tail = 0.17f,
        Fork = 0.5f,
        SideFin = 0.14f,
        EyeSize = 0.05f,
        Eye = new(0.34f, 0.03f),
        Bend = 0.13f,
        Beat = 13,
        Outline = [new(-0.34f, 0.03f, -0.03f, 0.015f), new(-0.05f, 0.2f, -0.2f, 0.12f), new(0.2f, 0.19f, -0.19f, 0.13f),
            new(0.5f, 0, -0.01f, 0.01f)],
        Paint = static (p, up) =>
            (((int)MathF.Floor(p.X * 9 + 20) + (up > 0 ? 1 : 0)) & 1) == 0 ? Hex("3AE0FF") with { A = 0.04f }
                : Hex("9A5BFF") with { A = 0.04f },
        Fin = Hex("7AF5FF"),
        FinRim = Hex("FFFFFF"),
        Upper = [new(0.15f, -0.12f, 0.14f, 0.1f)],
        Lower = [new(0.1f, -0.12f, 0.11f, 0.1f)],
    };

    /// <summary>
    /// At the nose the top is 0 and the bottom -0.07, so the snout hangs below the middle line,
    /// with a heavy chin of -0.13 behind it. The dark bars need sin(x * 30) &gt; 0.6, a little
    /// under a third of a period of 0.21. Two back fins stand one behind the other, with a gap of
    /// 0.01 between them.
    /// </summary>
    private static FishLook PimboBass => new()
    {
        Name = "pimboBass",
        Length = 1,
        Rings = 9,
        Around = 9,
        Tail = 0.17f,
        Fork = 0.2f,
        SideFin = 0.15f,
        EyeSize = 0.055f,
        Eye = new(0.32f, 0.07f),
        Bend = 0.15f,
        Beat = 9,
        Outline = [new(-0.34f, 0.05f, -0.05f, 0.02f), new(-0.12f, 0.14f, -0.15f, 0.08f), new(0.1f, 0.2f, -0.22f, 0.125f),
            new(0.3f, 0.16f, -0.2f, 0.125f), new(0.45f, 0.05f, -0.13f, 0.085f), new(0.5f, 0, -0.07f, 0.04f)],
        Paint = static (p, up) => up < -0.4f ? Hex("F5F0B8") : MathF.Sin(p.X * 30) > 0.6f ? Hex("2A5A2E") : Hex("6BAA3A"),
        Fin = Hex("8AC24A"),
        FinRim = Hex("E8502E"),
        Upper = [new(0.18f, -0.02f, 0.14f, 0.05f, 0.7f), new(-0.03f, -0.24f, 0.1f, 0.08f)],
        Lower = [new(-0.05f, -0.22f, 0.09f, 0.08f)],
    };

    /// <summary>
    /// EyeSize is more than twice that of any other look here, and the outline is built to carry
    /// it: close to the eye, at x = 0.1, the body is 0.23 high above the middle and 0.2 wide to
    /// each side. A slimmer outline would need a smaller eye.
    /// </summary>
    private static FishLook Eyefish => new()
    {
        Name = "eyefish",
        Length = 0.7f,
        Rings = 8,
        Around = 10,
        Tail = 0.14f,
        Fork = 0.4f,
        SideFin = 0.13f,
        EyeSize = 0.15f,
        Eye = new(0.18f, 0.02f),
        EyeColour = Hex("FFFDF0"),
        Bend = 0.14f,
        Beat = 11,
        Outline = [new(-0.34f, 0.03f, -0.03f, 0.02f), new(-0.14f, 0.14f, -0.14f, 0.12f), new(0.1f, 0.23f, -0.23f, 0.2f),
            new(0.3f, 0.16f, -0.16f, 0.15f), new(0.42f, 0.02f, -0.03f, 0.03f)],
        Paint = static (_, up) => up > 0.3f ? Hex("B02ED0") : Hex("E88AF5"),
        Fin = Hex("7A1EB0"),
        FinRim = Hex("FFB8FF"),
        Upper = [new(0.02f, -0.2f, 0.12f, 0.1f)],
    };

    /// <summary>
    /// The stripes are confined to the back by up &gt; 0.3. Where the sine is not positive, the
    /// back falls through to the last colour, the same as on the flanks, so the stripes seem to run
    /// out of the body. A tip width of 0.1 draws the two upper fins out into thin horns.
    /// </summary>
    private static FishLook AlienFish => new()
    {
        Name = "alienFish",
        Length = 0.6f,
        Rings = 8,
        Around = 8,
        Tail = 0.2f,
        Fork = 0.9f,
        SideFin = 0.18f,
        EyeSize = 0.065f,
        Eye = new(0.3f, 0.05f),
        EyeColour = Hex("FFF36B") with { A = 0 },
        Bend = 0.16f,
        Beat = 13,
        Outline = [new(-0.34f, 0.025f, -0.025f, 0.015f), new(-0.1f, 0.11f, -0.1f, 0.07f), new(0.14f, 0.19f, -0.14f, 0.11f),
            new(0.34f, 0.16f, -0.1f, 0.1f), new(0.46f, 0.03f, -0.04f, 0.04f)],
        Paint = static (p, up) =>
            up > 0.3f && MathF.Sin(p.X * 40) > 0 ? Hex("2EF0B0") with { A = 0 } : up < -0.3f ? Hex("C8FF8A") : Hex("4A2EB0"),
        Fin = Hex("2EF0B0"),
        FinRim = Hex("E03CFF"),
        Upper = [new(0.2f, 0.1f, 0.2f, 0.02f, 0.1f), new(0.05f, -0.04f, 0.17f, 0.04f, 0.1f)],
    };

    /// <summary>
    /// Tail is 0 because the feathers in Extra take its place. From x = 0.25 forward the underside
    /// rises from -0.1 to 0.01 while the top stays high, which forms the neck, and the red begins
    /// at 0.28 to set off the head.
    /// </summary>
    private static FishLook TurkeyFish => new()
    {
        Name = "turkeyFish",
        Length = 0.7f,
        Rings = 9,
        Around = 9,
        Tail = 0,
        SideFin = 0.16f,
        EyeSize = 0.045f,
        Eye = new(0.37f, 0.09f),
        Beat = 11,
        TailRoot = -0.3f,
        Mouth = 0.36f,
        Lip = 0.03f,
        Teeth = 2,
        ToothSize = 0.025f,
        Outline = [new(-0.32f, 0.05f, -0.05f, 0.03f), new(-0.12f, 0.16f, -0.17f, 0.14f), new(0.08f, 0.18f, -0.2f, 0.16f),
            new(0.25f, 0.13f, -0.1f, 0.1f), new(0.38f, 0.13f, -0.03f, 0.08f), new(0.5f, 0.04f, 0.01f, 0.02f)],
        Paint = static (p, up) => p.X > 0.28f ? Hex("E0483A") : up < -0.3f ? Hex("D9A06B") : Hex("8A4A2A"),
        Fin = Hex("B5602E"),
        FinRim = Hex("FFD23A"),
        Extra = static s =>
        {
            // Ties the feathers to bone 3, so the fan moves as a whole. The index depends on the
            // order of the fish skeleton, and the line must come before the leaves.
            s.Bones = static _ => Pull.One(3);
            for (var i = 0; i < 9; i++)
            {
                // Runs from -1.25 to 1.25 radians, and feather 4 stands upright at 0. The divisor
                // is one less than the count, so a different number of feathers needs both
                // changed; 8f also keeps the division from being cut to whole numbers.
                var a = (i / 8f * 2 - 1) * 1.25f;
                // The fixed -0.35 tilts the whole fan backwards, and 0.8 makes it slightly
                // narrower than it is high.
                var way = new Vector3(-0.35f, MathF.Cos(a), MathF.Sin(a) * 0.8f);
                // The feathers grow from one point, are widest at 0.25 along their way and end at
                // 0.33. The shift of 0.03 is along z, so they show their flat side to the front
                // and rear.
                s.Leaf(Hex("8A2E1E"), i % 2 == 0 ? Hex("FFD23A") : Hex("FF7A2E"), new(-0.25f, 0.02f, 0),
                    new Vector3(-0.25f, 0.02f, -0.03f) + way * 0.25f, new Vector3(-0.26f, 0.02f, 0) + way * 0.33f,
                    new Vector3(-0.25f, 0.02f, 0.03f) + way * 0.25f);
            }
        },
    };

    /// <summary>
    /// Adding up * 3 to the sine slants the bands: from belly to back the phase moves by 6, close
    /// to a full turn, so a band shifts by about 0.16 along the body. ClockFish takes over its
    /// outline, eye, tail and lower fin.
    /// </summary>
    private static FishLook RewardFish => new()
    {
        Name = "rewardFish",
        Length = 0.8f,
        Rings = 8,
        Around = 9,
        Tail = 0.2f,
        Fork = 0.3f,
        SideFin = 0.17f,
        EyeSize = 0.06f,
        Eye = new(0.33f, 0.04f),
        Bend = 0.15f,
        Beat = 11,
        Outline = [new(-0.34f, 0.05f, -0.05f, 0.02f), new(-0.12f, 0.17f, -0.17f, 0.1f), new(0.1f, 0.22f, -0.22f, 0.14f),
            new(0.32f, 0.16f, -0.16f, 0.12f), new(0.46f, 0.04f, -0.06f, 0.05f)],
        Paint = static (p, up) =>
            MathF.Sin(p.X * 38 + up * 3) > 0.3f ? Hex("FFF3A0") with { A = 0.05f } : Hex("FFC21E") with { A = 0.05f },
        Fin = Hex("FFB01E"),
        FinRim = Hex("FFF7C8"),
        Upper = [new(0.16f, -0.2f, 0.15f, 0.14f, 0.5f)],
        Lower = [new(0.02f, -0.2f, 0.11f, 0.1f)],
    };

    /// <summary>An alarm clock with fins.</summary>
    private static FishLook ClockFish => RewardFish with
    {
        Name = "clockFish",
        Paint = static (_, up) => up > 0.35f ? Hex("D92E4A") : up > -0.4f ? Hex("FF5A5F") : Hex("FFD9C8"),
        Fin = Hex("FFC21E"),
        FinRim = Hex("FFF3A0"),
        Upper = [],
        Extra = static s =>
        {
            // One pass per flank. The body is about 0.125 wide to each side here, so a dial that
            // begins at 0.13 stands just clear of the skin.
            foreach (var side in (float[])[-1, 1])
            {
                var dial = new Vector3(0.02f, 0, side * 0.13f);
                var out1 = new Vector3(0, 0, side * 0.02f);
                s.Drum(dial, dial + out1, 0.185f, Hex("FFC21E"));
                // The white face lies on the gold drum, from 0.15 to 0.16, and its smaller radius
                // leaves a gold rim showing.
                s.Drum(dial + out1, dial + 1.5f * out1, 0.15f, White);
                // The hands lie at 0.17 with a radius of 0.014, so they sink slightly into the
                // face and do not float before it. Their lengths, 0.11 and about 0.08, stay within
                // its radius of 0.15.
                s.Rod(dial + 2 * out1, dial + 2 * out1 + new Vector3(0, 0.11f, 0), 0.014f, Hex("2A3442"), 4);
                s.Rod(dial + 2 * out1, dial + 2 * out1 + new Vector3(0.075f, -0.03f, 0), 0.014f, Hex("2A3442"), 4);
                // Here side moves the bell along x and not across: one pass sets the front bell,
                // the other the rear one, both on the middle line. Upper is empty, so no back fin
                // stands in their way.
                s.Egg(new(0.02f + side * 0.09f, 0.25f, 0), new(0.075f, 0.06f, 0.075f), Hex("FFC21E"));
            }
        },
    };

    /// <summary>Nobody else in the sea wears a crown.</summary>
    private static FishLook KingTuna => Tuna with
    {
        Name = "kingTuna",
        Paint = static (_, up) => up > 0.3f ? Hex("5A1E9A") : up > -0.25f ? Hex("9A4BE0") : Hex("FFE9A0"),
        FinRim = Hex("FF8A1F"),
        Extra = static s =>
        {
            // The place of the crown is given in plain numbers and does not follow Tuna's outline;
            // if that changes, brow has to be moved by hand.
            var (gold, brow) = (Hex("FFC21E") with { A = 0.05f }, new Vector3(0.29f, 0.115f, 0));
            s.Drum(brow, brow + new Vector3(0, 0.035f, 0), 0.062f, gold);
            for (var i = 0; i < 6; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
                // The points stand at radius 0.055 inside a band of 0.062, and begin 0.005 below
                // its upper edge, so their roots are hidden in it.
                var foot = brow + new Vector3(0.055f * cos, 0.03f, 0.055f * sin);
                // The points lean outward by 0.03 over a height of 0.08. The vector (-sin, 0, cos)
                // runs along the ring, so their broad side faces outward: for i = 0 the point
                // stands at the front and its width lies along z.
                s.Spike(foot, foot + new Vector3(0.03f * cos, 0.08f, 0.03f * sin), new(-sin, 0, cos), 0.03f, 0.012f, gold, Hex("FFF3A0"));
            }
        },
    };
}
