/*
 * Sculpts what is worn around the body and brings the syringe to life. Most methods here only add
 * shapes to the Sculptor they are given, in the space of the body: X runs ahead, Y up, and a flank
 * is modelled at negative Z and repeated by BothSides. Bands and plates take their size from
 * BodyHigh and BodyWide, so these two decide how closely things fit. AddSyringe differs: it makes
 * bones, shows a mesh on each and binds a clip to them.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

/// <summary>Worn around the middle (1.15 high, 0.88 wide), on the back behind the fin, and below the belly.</summary>
public static partial class Wardrobe
{
    /// <summary>
    /// Half measures, a hair beyond the skin: 1.15 / 2 = 0.575 and 0.88 / 2 = 0.44, which leaves
    /// 0.01 and 0.005 between body and band.
    /// </summary>
    private const float BodyHigh = 0.585f, BodyWide = 0.445f;

    private static void Straps(Sculptor s, params float[] places)
    {
        foreach (var x in places) Band(s, x, BodyHigh, BodyWide, 0.03f, 0.08f, static _ => Glossy("5A3A26"));
    }

    private static void JetPack(Sculptor s)
    {
        Straps(s, 0.3f, -0.02f);
        var (red, white, steel, dark) = (Glossy("F0483E", 1), Glossy("F8FBFF", 1), Glossy("C5D0DC", 1), Glossy("48546A"));
        BothSides(s, () => At(s, new Vector3(0.05f, 0.36f, -0.42f), default, () =>
        {
            // Each pair is a radius and a place along X. The outline starts inside the bell at
            // -0.36, runs back to its rim at -0.48 and returns outside to the nose at 0.41, so the
            // bell is hollow.
            Lying(s, 14, (x, _) => x < -0.3f ? steel : x is > 0.02f and < 0.14f ? white : red, (0.01f, -0.36f), (0.075f, -0.37f),
                (0.13f, -0.48f), (0.14f, -0.48f), (0.1f, -0.32f),
                (0.16f, -0.27f), (0.17f, 0.02f), (0.17f, 0.14f), (0.165f, 0.24f), (0.11f, 0.35f), (0.01f, 0.41f));
            // A thin glowing disc inside the bell: at -0.44 the bell is about 0.11 wide from its
            // middle, which leaves room for a radius of 0.1.
            s.Ball(new Vector3(-0.44f, 0, 0), new Vector3(0.02f, 0.1f, 0.1f), 4, 9, static _ => Lamp("FFB03D"));
            At(s, new Vector3(-0.14f, 0.15f, 0), default, () => s.Fin(new FinShape(0.2f, 0.14f, 0.14f, 0.2f, 0.025f), 3, _ => dark));
        }));
    }

    /// <summary>Where the bubbles of the jets come from.</summary>
    private static readonly Vector3 nozzle = new(-0.45f, 0.36f, 0);

    private static void Fireworks(Sculptor s)
    {
        Straps(s, 0.12f);
        string[] tones = ["FF4F6E", "3FA9F5", "FFC23D"];
        for (var i = 0; i < 3; i++)
        {
            var tone = Glossy(tones[i], 0.9f);
            // The middle rocket rides at 0.60, just above the back at 0.585. The outer two lie
            // 0.36 to the sides, where the back curves down, and so sit at 0.44.
            At(s, new Vector3(0.12f - (i == 1 ? 0.04f : 0), 0.44f + (i == 1 ? 0.16f : 0), (i - 1) * 0.36f), new Vector3(0, 0, 6),
                () =>
            {
                // Adding x to the angle makes the stripes wind around the rocket. As x goes down
                // to -0.26, its share reaches -0.39, which the 1 outweighs.
                Lying(s, 10, (x, angle) => x > 0.2f ? Glossy("FFFFFF") : Stripes(angle + x * 1.5f + 1, 6) == 0 ? tone
                    : Glossy("FFF6DC"), (0.01f, -0.26f), (0.085f, -0.25f), (0.09f, -0.08f), (0.09f, 0.1f), (0.09f, 0.2f),
                    (0.12f, 0.205f), (0.06f, 0.32f), (0.005f, 0.42f));
                s.Tube([new(0, -0.1f, 0), new(-0.75f, -0.1f, 0)], 5, static _ => 0.018f, static _ => Glossy("C98A4A"));
            });
        }
    }

    /// <summary>A tooth older than the sea, in jade that glows.</summary>
    private static void Talisman(Sculptor s)
    {
        Band(s, 0.28f, BodyHigh + 0.01f, BodyWide + 0.02f, 0.025f, 0.05f, static share => Stripes(share, 28) == 0 ? Glossy("7A4A28") : Glossy("D9B98A"));
        BothSides(s, () => At(s, new Vector3(0.28f, -0.12f, -BodyWide - 0.06f), default, () =>
        {
            // Modelled on the flank at negative Z, so a unit.Z below -0.6 is the face turned away
            // from the body, and only that glows.
            s.Ball(Vector3.Zero, new Vector3(0.14f, 0.14f, 0.035f), 7, 14, static unit => unit.Z < -0.6f ? Lamp("4DF0A0") : Glossy("E0B040", 1));
            s.Spike(new Vector3(0, -0.12f, 0), new Vector3(0.03f, -0.36f, 0), Vector3.UnitX, 0.07f, 0.03f, Glossy("FFFBEC", 1), Glossy("FFE9B8", 1));
        }));
    }

    /// <summary>Draws back, stabs, and presses its plunger down.</summary>
    private static void AddSyringe(Thing root)
    {
        const int barrel = 0, plunger = 1;
        var clips = Bodies.Once("syringe clips", static () =>
        {
            // The unit vector from the needle's point towards the plunger. Moving along it draws
            // the syringe back, moving against it stabs.
            var along = new Vector3(MathF.Cos(SyringeLeans * Maths.ToRadians), MathF.Sin(SyringeLeans * Maths.ToRadians), 0);
            // The plunger is a child of the barrel, so it shares the stab and its own clip line
            // needs only the push.
            return new ClipSet(new Rig(new("Barrel", -1, new Vector3(0.42f, 0.86f, 0)), new("Plunger", barrel, default)),
                new Clip("use", 1.2f, Wrap.Hold, (pose, time) =>
                {
                    // Draws back 0.35 by 0.25 s, then takes 0.5 away between 0.3 and 0.42 s, which
                    // ends 0.15 deeper than at rest. Both terms rely on SmoothStep staying at its
                    // ends outside 0 to 1.
                    pose.Move(barrel, along * (0.35f * Maths.SmoothStep(0, 1, time / 0.25f) - 0.5f * Maths.SmoothStep(0, 1, (time - 0.3f) / 0.12f)));
                    // Starts at 0.5 s, after the stab has landed, and ends at 1.1 s, just inside
                    // the clip.
                    pose.Move(plunger, along * (-0.2f * Maths.SmoothStep(0, 1, (time - 0.5f) / 0.6f)));
                }));
        });
        var bones = clips.Rig.MakeBones(root);
        Show(bones[barrel], "syringe", Syringe);
        Show(bones[plunger], "plunger", Plunger);
        var player = root.Add<ClipPlayer>();
        player.Reach = 1.5f;
        player.Bind(clips, bones);
    }

    /// <summary>
    /// In degrees. Both meshes and the direction of the clip use it; with different angles the
    /// needle would slide sideways as it stabs.
    /// </summary>
    private const float SyringeLeans = 62;

    /// <summary>Large enough to be seen for the moment in which it helps.</summary>
    private static void Syringe(Sculptor s) => At(s, default, new Vector3(0, 0, SyringeLeans), () =>
    {
        var (glass, green, steel) = (Glossy("EAFBFF", 1), Lamp("5CF08A"), Glossy("C5D0DC", 1));
        Lying(s, 12, (x, _) => x < -0.06f ? green : glass, (0.01f, -0.26f), (0.10f, -0.24f), (0.105f, -0.06f), (0.105f, 0.22f),
            (0.15f, 0.225f), (0.15f, 0.26f), (0.01f, 0.265f));
        // Tapers from 0.02 to 0.002, a tenth, towards the point.
        s.Tube([new(-0.25f, 0, 0), new(-0.52f, 0, 0)], 5, static t => 0.02f * (1 - 0.9f * t), _ => steel);
    });

    private static void Plunger(Sculptor s) => At(s, default, new Vector3(0, 0, SyringeLeans), () =>
    {
        s.Tube([new(0.2f, 0, 0), new(0.46f, 0, 0)], 6, static _ => 0.03f, static _ => Glossy("C5D0DC", 1));
        // The thumb plate begins at 0.45. The clip's push of 0.2 brings it to 0.25, down on the
        // barrel's flange.
        Lying(s, 10, static (_, _) => Glossy("FF6F7E"), (0.01f, 0.45f), (0.12f, 0.455f), (0.12f, 0.49f), (0.01f, 0.495f));
    });

    /// <summary>With pockets, for whatever a shark needs in a minefield.</summary>
    private static void FlakJacket(Sculptor s)
    {
        var (cloth, dark) = (Glossy("7F9A4A", 0.15f), Glossy("55702F", 0.15f));
        // The bands lie 0.25 apart but are 0.27 wide, so they overlap and no skin shows between
        // them. Shifting the share by 0.03 for each band keeps the patches from lining up.
        for (var i = 0; i < 3; i++)
            Band(s, 0.42f - i * 0.25f, BodyHigh - 0.005f * i, BodyWide + 0.015f - 0.01f * i, 0.055f, 0.27f,
                share => Stripes(share + i * 0.03f, 9) == 0 ? cloth : dark);
        BothSides(s, () =>
        {
            foreach (var x in (float[])[0.36f, 0.06f])
            {
                s.Box(new Vector3(x, -0.16f, -BodyWide - 0.06f), new Vector3(0.1f, 0.1f, 0.035f), _ => cloth * 1.15f);
                // The flap lies 0.025 further out than its pocket, or the two would share a
                // surface.
                s.Box(new Vector3(x, -0.08f, -BodyWide - 0.085f), new Vector3(0.11f, 0.035f, 0.025f), _ => dark);
            }
        });
    }

    // ---- on the back

    /// <summary>Who is served crab should be equipped for it.</summary>
    private static void CrabFork(Sculptor s) => At(s, new Vector3(-0.1f, 0.16f, 0), new Vector3(0, 0, 22), () =>
    {
        var (steel, red) = (Glossy("DCE6F0", 1), Glossy("F0563E", 0.9f));
        s.Tube([new(0.42f, 0, 0), new(0.05f, 0, 0), new(-0.3f, 0, 0)], 8, static t => t < 0.5f ? 0.05f : 0.032f,
            t => t < 0.5f ? red : steel);
        s.Ball(new Vector3(0.44f, 0, 0), 0.07f, 6, red);
        s.Tube([new(-0.3f, 0.15f, 0), new(-0.27f, 0, 0), new(-0.3f, -0.15f, 0)], 6, static _ => 0.034f, _ => steel);
        // The square in the taper keeps a prong thick for long and sharpens it late: 0.034 at the
        // root, about 0.028 halfway, 0.0085 at the tip. The outer prongs lean in from 0.15 to
        // 0.135.
        foreach (var y in (float[])[-0.15f, 0, 0.15f])
            s.Tube([new(-0.29f, y, 0), new(-0.48f, y, 0), new(-0.62f, y * 0.9f, 0)], 6, static t => 0.034f * (1 - 0.75f * t * t), _ => steel);
    });

    /// <summary>A turbine that swallows the sea.</summary>
    private static void Turbine(Sculptor s)
    {
        var (yellow, dark, steel) = (Glossy("FFC62E", 1), Glossy("3A4254"), Glossy("C5D0DC", 1));
        s.Box(new Vector3(0, 0.03f, 0), new Vector3(0.14f, 0.08f, 0.1f), _ => dark);
        At(s, new Vector3(0, 0.33f, 0), default, () =>
        {
            // The outline ends where it began, at radius 0.16, so this is a ring with a thick wall
            // and an open middle. The outside comes first, then the way back through the inside.
            Lying(s, 16, (x, angle) => x > 0.2f || x < -0.2f ? yellow : Stripes(angle + x, 8) == 0 ? yellow : dark,
                (0.16f, -0.28f), (0.2f, -0.28f), (0.25f, -0.05f), (0.27f, 0.16f),
                (0.28f, 0.28f), (0.23f, 0.28f), (0.19f, 0), (0.16f, -0.28f));
            s.Ball(new Vector3(0.1f, 0, 0), new Vector3(0.13f, 0.07f, 0.07f), 6, 10, _ => steel);
            for (var i = 0; i < 6; i++)
            {
                // Place is state of the sculptor. It is kept here and put back after the blade, or
                // each blade would inherit the turn of the one before.
                var before = s.Place;
                // Applied from left to right: pitch the blade, move it out from the hub, then turn
                // it around the X axis by 60 degrees for each i, and only then apply the
                // surrounding place.
                s.Place = Matrix4x4.CreateRotationY(0.7f) * Matrix4x4.CreateTranslation(0.12f, 0.04f, 0)
                    * Matrix4x4.CreateRotationX(i * MathF.Tau / 6) * before;
                s.Fin(new FinShape(0.12f, 0.18f, 0, 1.2f, 0.012f), 2, _ => steel);
                s.Place = before;
            }
        });
    }

    private static void Vacuum(Sculptor s)
    {
        var (green, dark, clear) = (Glossy("3DCB7A", 1), Glossy("3A4254"), Glossy("BFF0FF", 1));
        At(s, new Vector3(-0.02f, 0.2f, 0), default, () =>
            Lying(s, 14, (x, _) => x is > -0.12f and < 0.1f ? clear : green, (0.01f, -0.34f), (0.16f, -0.31f), (0.21f, -0.12f),
                (0.21f, 0.1f), (0.2f, 0.22f), (0.1f, 0.32f), (0.01f, 0.34f)));
        // Leaves the tank, swings out to -0.62, clear of the flank at -0.445, and ends ahead of
        // and below the shark. The mouthpiece is placed at the last point, so it follows a change
        // to the end of the hose.
        Vector3[] hose = [new(0.28f, 0.22f, -0.04f), new(0.5f, 0.34f, -0.3f), new(0.8f, 0, -0.57f), new(1.1f, -0.42f, -0.62f),
            new(1.45f, -0.76f, -0.55f), new(1.78f, -0.92f, -0.4f)];
        s.Tube(hose, 8, static _ => 0.06f, t => Stripes(t, 16) == 0 ? dark : Glossy("5A657A"));
        At(s, hose[^1], new Vector3(0, 0, -10), () => Lying(s, 10, (_, _) => green, (0.05f, -0.05f), (0.07f, 0), (0.15f, 0.2f), (0.01f, 0.14f)));
    }

    // ---- below

    private static void BellyPouch(Sculptor s)
    {
        var (blue, yellow) = (Glossy("3F7FF0"), Glossy("FFC62E", 1));
        Band(s, 0.05f, BodyHigh - 0.01f, BodyWide, 0.03f, 0.09f, _ => yellow);
        At(s, new Vector3(0.05f, -BodyHigh - 0.08f, 0), default, () =>
        {
            s.Ball(Vector3.Zero, new Vector3(0.3f, 0.16f, 0.24f), 8, 14, unit => unit.Y > 0.3f ? blue * 0.8f : blue);
            // The middle of the piping lies at -0.252, just outside the pouch's own 0.24, so that
            // it isn't buried.
            BothSides(s, () => s.Tube([new(-0.24f, 0.03f, -0.16f), new(0, 0.045f, -0.252f), new(0.24f, 0.03f, -0.16f)], 5, static _ => 0.02f, _ => yellow));
        });
    }

    /// <summary>Plates like those of a lobster, riveted.</summary>
    private static void BellyArmour(Sculptor s) => Plates(s, Glossy("8FA0B5", 1), Glossy("E8F0F8", 1), Glossy("FFC62E", 1));

    /// <summary>The same plates in bronze, with portholes instead of rivets, and a lamp for the deep.</summary>
    private static void DivingArmour(Sculptor s)
    {
        Plates(s, Glossy("B8742E", 1), Glossy("FFD88A", 1), Lamp("8CF5FF"), 0.06f);
        At(s, new Vector3(0.62f, -BodyHigh - 0.1f, 0), default, () =>
        {
            Lying(s, 12, static (x, _) => x > 0.08f ? Lamp("FFFBD0") : Glossy("8A5220", 1), (0.01f, -0.12f), (0.08f, -0.1f), (0.12f, 0.08f),
                (0.1f, 0.1f), (0.01f, 0.12f));
        });
    }

    /// <summary>
    /// Sculpts five overlapping plates from front to back, each with one stud on either flank. The
    /// colours and the stud's size are all that sets one armour apart from another.
    /// </summary>
    private static void Plates(Sculptor s, Colour steel, Colour edge, Colour stud, float studSize = 0.034f)
    {
        for (var plate = 0; plate < 5; plate++)
        {
            var x = 0.56f - plate * 0.26f;
            // Follows the body as it narrows towards the tail: 1 for the first plate, 0.93 for the
            // third, 0.72 for the last.
            var slim = 1 - 0.05f * plate * plate * 0.35f;
            s.NewSurface();
            s.Sheet(3, 13, (r, c) =>
            {
                // Measured from straight up: the 13 columns go from 98 to 262 degrees, from just
                // below one flank under the belly to the other.
                var angle = (98 + c * 164f / 12) * Maths.ToRadians;
                // The rear edge stands out by 0.10 and the front by 0.03. As a plate reaches back
                // to x - 0.17 and the next begins at x - 0.10, each covers the front of the one
                // behind it.
                var bulge = r switch { 0 => 0.10f, 1 => 0.085f, _ => 0.03f };
                return (new Vector3(x + (r switch { 0 => -0.17f, 1 => 0.02f, _ => 0.16f }),
                    MathF.Cos(angle) * (BodyHigh + bulge) * slim, -MathF.Sin(angle) * (BodyWide + bulge) * slim),
                    r == 0 ? edge : steel);
            });
            BothSides(s, () => s.Ball(new Vector3(x - 0.08f, -0.16f, (-BodyWide - 0.085f) * slim), studSize, 5, stud));
        }
    }
}
