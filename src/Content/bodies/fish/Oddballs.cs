/*
 * Builds five creatures that do not come from a FishLook. They follow one path: add bones to a
 * Puppet, hang shapes on them, then call Finish with the clips. The Puppet has a single Sculptor,
 * and On returns that same one after changing which bone new shapes follow, so the order of On
 * calls and shapes decides what moves with what. Places are for a creature of length 1, which
 * Finish scales. Clip functions receive the share of the clip that has passed, from 0 to 1, and
 * two of the monsters share Face and Monster.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.fish;

/// <summary>The octopus, the monsters made of rubbish, and the float of the summer's boss.</summary>
internal static class Oddballs
{
    private static readonly Colour maw = Hex("4A0D1E");

    /// <summary>
    /// Counts in whole turns, so Sin(0) equals Sin(1). A looping clip joins up without a jump as
    /// long as t is multiplied by whole numbers; a phase such as t - 0.2 does no harm.
    /// </summary>
    private static float Sin(float t) => MathF.Sin(t * MathF.Tau);

    /// <summary>Swims head first, with a ribbon round its head like a present.</summary>
    public static Critter Octopus()
    {
        var p = new Puppet();
        int body = p.Bone("Body", -1, 0.1f, 0);
        // Eight arms share two chains of bones, one for the upper four and one for the lower four.
        int[] arms = [p.Bone("ArmsUp", body, 0, 0.03f), p.Bone("ArmsDown", body, 0, -0.03f)];
        int[] tips = [p.Bone("TipsUp", arms[0], -0.25f, 0.12f), p.Bone("TipsDown", arms[1], -0.25f, -0.12f)];
        Colour skin = Hex("B04AE0"), pink = Hex("FFB0E0"), ribbon = Hex("FFD22E");
        var s = p.On(body);
        s.Patchwork(Sculptor.Sections(9, new Section(-0.05f, 0.02f, -0.02f, 0.02f), new Section(0.03f, 0.13f, -0.13f, 0.13f),
            new Section(0.3f, 0.2f, -0.2f, 0.19f), new Section(0.45f, 0.12f, -0.12f, 0.12f), new Section(0.5f, 0, 0, 0)), 10,
            (at, _) => at.X is > 0.27f and < 0.35f ? ribbon : skin);
        foreach (var side in (int[])[-1, 1]) s.Ball(new(0.31f + side * 0.07f, 0.24f, 0), new Vector3(0.075f, 0.05f, 0.04f), 4, 5, _ => ribbon);
        p.Eyes(body, new Vector3(0.11f, 0.03f, 0.12f), 0.07f);
        for (var i = 0; i < 8; i++)
        {
            // The half step keeps the arms off the horizontal, where sin would be 0: the angles
            // are 22.5, 67.5 degrees and so on. So i from 0 to 3 falls to the upper chain and 4 to
            // 7 to the lower.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            var (way, half) = (new Vector3(0, sin, cos), sin > 0 ? 0 : 1);
            Vector3 At(float x, float far) => Vector3.UnitX * x + way * far;
            // The share of the tip bone grows from 0 at X -0.15 to 1 at X -0.35, which bends the
            // arm softly. It must be set before each Tube, because half changes.
            s.Bones = at => Pull.Between(arms[half], tips[half], (-at.X - 0.15f) / 0.2f);
            // The radius shrinks from 0.054 to 0.004, and the last two points turn outwards to
            // curl the end.
            s.Tube([At(0.04f, 0.07f), At(-0.1f, 0.13f), At(-0.25f, 0.13f), At(-0.4f, 0.15f), At(-0.5f, 0.24f), At(-0.44f, 0.3f)], 4,
                static t => 0.05f * (1.08f - t), t => Lerp(skin, pink, t));
        }
        // The factor half * 2 - 1 is -1 for the upper arms and 1 for the lower, so they open and
        // close as mirror images. The arms swing between -0.6 and 1.4 times far, and the tips
        // follow a fifth of a turn later. The body gets longer while it gets flatter.
        void Stroke(Pose pose, float t, float far)
        {
            pose.Grow(body, new Vector3(1 + 0.06f * Sin(t), 1 - 0.06f * Sin(t), 1));
            for (var half = 0; half < 2; half++)
            {
                pose.Turn(arms[half], 0, 0, (half * 2 - 1) * far * (0.4f - Sin(t)));
                pose.Turn(tips[half], 0, 0, (half * 2 - 1) * far * -1.4f * Sin(t - 0.2f));
            }
        }
        // "shoot" runs the phase from 0.6 to 1.25, less than a full turn: the arms start almost
        // fully spread and end closed, at -0.6 * 36. "die" makes three strokes whose reach fades
        // to 0, and since Sin(3) is 0 the body also ends at its normal size.
        return p.Finish("giftopus", 1.7f, ("swim", 1.4f, Wrap.Loop, (pose, t) => Stroke(pose, t, 18)),
            ("shoot", 0.5f, Wrap.Once, (pose, t) => Stroke(pose, 0.6f + t * 0.65f, 36)),
            ("die", 1, Wrap.Once, (pose, t) => Stroke(pose, t * 3, 30 * (1 - t))));
    }

    /// <summary>A heap of bin bags, tyres and cans with a lid for a jaw.</summary>
    public static Critter TrashBoss()
    {
        var p = new Puppet();
        int body = p.Bone("Body", -1, 0, 0), jaw = p.Bone("Jaw", body, 0.1f, -0.06f), tail = p.Bone("Tail", body, -0.2f, 0);
        var s = p.On(body);
        // Ball passes its paint a place on a ball of radius 1, not one on the creature. So -0.6
        // means the lowest fifth of the ball, whatever its size, and that part becomes the roof of
        // the mouth.
        s.Ball(new(0.1f, 0.06f, 0), new Vector3(0.34f, 0.25f, 0.24f), 6, 9, static at => at.Y < -0.6f ? maw : Hex("4A6A4E"));
        string[] junk = ["E8402E", "FFC21E", "2E8CFF", "F2F5F7", "FF8A1F", "2EC98A"];
        // The first six pieces go on one side and the other six opposite, at the same angles. i *
        // 5 % 6 walks through the colours backwards (0, 5, 4, 3, 2, 1), and every third piece is a
        // box.
        for (var i = 0; i < 12; i++)
        {
            var (angle, colour) = (0.9f + i % 6 * 0.42f, Hex(junk[i * 5 % 6]));
            // The feet lie on an ellipse of 0.27 by 0.18, inside the heap's 0.34 by 0.25, so the
            // junk sticks out of it.
            var foot = new Vector3(0.06f + 0.27f * MathF.Cos(angle), 0.06f + 0.18f * MathF.Sin(angle), (i < 6 ? -1 : 1) * (0.07f + i % 2 * 0.09f));
            // Taking off a quarter turn (1.57) makes a piece's own up point outwards at its angle,
            // and i % 3 tilts it further by 0, 0.3 or 0.6. The turn must come before the move, or
            // the piece would swing round the creature's middle.
            s.Place = Matrix4x4.CreateRotationZ(angle - 1.57f + i % 3 * 0.3f) * Matrix4x4.CreateTranslation(foot);
            if (i % 3 == 0) s.Box(new(0, 0.05f, 0), new(0.055f, 0.06f, 0.04f), _ => colour);
            else s.Lathe([(0.002f, 0.17f), (0.018f, 0.17f), (0.04f, 0.1f), (0.04f, -0.02f)], 5, _ => colour);
        }
        // Place stays set on the shared Sculptor, so without this the face and tail would be
        // placed like the last piece of junk.
        s.Place = Matrix4x4.Identity;
        Face(p, body, jaw, Hex("9AA6B4"));
        s = p.On(tail);
        s.Ball(new(-0.26f, -0.02f, 0), new Vector3(0.16f, 0.15f, 0.15f), 5, 7, static _ => Hex("2E3440"));
        s.Leaf(Hex("2E3440"), Hex("6A7688"), new(-0.38f, -0.02f, 0), new(-0.54f, 0.16f, 0), new(-0.48f, 0, 0), new(-0.54f, -0.17f, 0));
        return Monster(p, "rez_trashBoss", 5, body, jaw, tail);
    }

    /// <summary>A slick of oil that drips as it goes.</summary>
    public static Critter SpillMonster()
    {
        var p = new Puppet();
        int body = p.Bone("Body", -1, 0, 0), jaw = p.Bone("Jaw", body, 0.1f, -0.06f), tail = p.Bone("Tail", body, -0.15f, 0);
        Colour oil = Hex("2A2040"), sheen = Hex("7A4AD0");
        p.On(body).Ball(new(0.14f, 0.05f, 0), new Vector3(0.3f, 0.22f, 0.2f), 7, 10, at => at.Y > 0.75f ? Hex("3AE0C0") : at.Y > 0.4f ? sheen : oil);
        Face(p, body, jaw, oil);
        var s = p.On(tail);
        // The term i * i is 0 for the middle strand and 1 for the outer two, which makes those
        // shorter: they end at -0.30, the middle one at -0.36.
        for (var i = -1; i <= 1; i++)
        {
            s.Tube([new(0, 0.04f + i * 0.09f, 0), new(-0.2f, 0.05f + i * 0.13f, 0), new(-0.36f + i * i * 0.06f, i * 0.2f, 0)], 6,
                static t => 0.1f * (1.05f - t), t => Lerp(oil, sheen, t * 0.6f));
            // The drop hangs clear of its strand: in the middle the strand ends at -0.36, while
            // the drop reaches from -0.42 to -0.50.
            s.Ball(new Vector3(-0.46f + i * i * 0.07f, i * 0.24f, 0), 0.04f, 4, sheen);
        }
        return Monster(p, "rez_spillMonster", 2.4f, body, jaw, tail);
    }

    /// <summary>
    /// On return the Sculptor still follows the jaw, so the caller has to choose a bone again
    /// before it adds anything; both callers go on to the tail.
    /// </summary>
    private static void Face(Puppet p, int body, int jaw, Colour chin)
    {
        p.Eyes(body, new Vector3(0.28f, 0.13f, 0.15f), 0.06f, Hex("E8FF5A") with { A = 0 });
        foreach (var side in (int[])[-1, 1])
        {
            p.On(body).Tube([new(0.36f, 0.155f, side * 0.17f), new(0.22f, 0.225f, side * 0.19f)], 4, static _ => 0.02f, static _ => Hex("15131A"));
            for (var i = 0; i < 4; i++)
            {
                // The square root spreads the teeth along a rounded jaw: 0.05, 0.12, 0.15 and 0.17
                // from the middle. Dividing by 2f matters, as whole numbers would give pairs of
                // teeth the same spread.
                var foot = new Vector3(0.44f - i * 0.075f, -0.13f, side * (0.05f + 0.1f * MathF.Sqrt(i / 2f)));
                p.On(jaw).Spike(foot, foot + new Vector3(0, 0.11f, 0), Vector3.UnitX, 0.028f, 0.015f, Hex("E0F0E0"), White);
            }
        }
        // The upper part of the chin, above 0.6 of its radius, is the floor of the mouth and shows
        // when the jaw drops.
        p.On(jaw).Ball(new(0.24f, -0.16f, 0), new Vector3(0.27f, 0.075f, 0.21f), 5, 9, at => at.Y > 0.6f ? maw : chin);
    }

    private static Critter Monster(Puppet p, string name, float length, int body, int jaw, int tail)
    {
        // A negative turn about Z lowers what points ahead, so gape is subtracted. With gape 0 the
        // jaw moves between 0 and -10 and never rises above its rest.
        void Swim(Pose pose, float t, float gape, float reel = 0)
        {
            pose.Turn(body, 0, 4 * Sin(t) + reel, 3 * Sin(t + 0.2f) + reel);
            pose.Turn(tail, 0, 22 * Sin(t - 0.2f), 8 * Sin(t));
            pose.Turn(jaw, 0, 0, -gape - 5 - 5 * Sin(t));
        }
        // The reel of "hitReact" makes two sways that fade out by the end. In "die" gape and reel
        // grow steadily and stay at their largest, 30 and 40.
        return p.Finish(name, length, ("swim", 1.4f, Wrap.Loop, (pose, t) => Swim(pose, t, 0)),
            ("attack", 0.5f, Wrap.Once, (pose, t) => Swim(pose, t, 34 * Contour.Bump(t, 0.25f, 0.25f))),
            ("hitReact", 0.5f, Wrap.Once, (pose, t) => Swim(pose, t, 20, 20 * Sin(t * 2) * (1 - t))),
            ("die", 1, Wrap.Once, (pose, t) => Swim(pose, t, 30 * t, 40 * t)));
    }

    /// <summary>A carrier bag that has learnt to swim.</summary>
    public static Critter BagJelly()
    {
        var p = new Puppet();
        int body = p.Bone("Body", -1, 0, 0.1f), handles = p.Bone("Handles", body, 0, 0);
        var s = p.On(body);
        // These sections go in as they are, without Sculptor.Sections between. The first and last
        // have no height or width and close the sides of the bag.
        s.Patchwork([new(-0.31f, 0.2f, 0.2f, 0), new(-0.3f, 0.42f, 0, 0.1f), new(-0.1f, 0.46f, -0.03f, 0.17f), new(0.1f, 0.43f, 0, 0.17f),
            new(0.3f, 0.48f, -0.02f, 0.1f), new(0.31f, 0.2f, 0.2f, 0)], 10, static (_, up) => up is > 0.5f and < 0.9f ? Hex("FF5A4A") : Hex("EEF5F8"), 0.5f);
        foreach (var side in (int[])[-1, 1])
        {
            // Both eyes are on the side of negative Z, since the bag faces that way and not along
            // X.
            s.Ball(new Vector3(side * 0.09f, 0.2f, -0.17f), 0.04f, 4, Hex("10151E"));
            p.On(handles).Tube([new(side * 0.27f, 0.04f, 0), new(side * 0.26f, -0.3f, 0), new(side * 0.17f, -0.42f, 0), new(side * 0.08f, -0.3f, 0),
                new(side * 0.08f, 0.04f, 0)], 4, static _ => 0.028f, static _ => Hex("DCE8EE"));
            // The handle moved the shared Sculptor to another bone; without this the second eye
            // would swing with the handles.
            s = p.On(body);
        }
        void Pulse(Pose pose, float t, float lean)
        {
            pose.Grow(body, new Vector3(1 - 0.1f * Sin(t), 1 + 0.1f * Sin(t), 1));
            pose.Turn(body, 0, 0, lean + 4 * Sin(t));
            pose.Turn(handles, 0, 0, 12 * Sin(t - 0.25f));
        }
        return p.Finish("rez_jellyfish", 1.2f, ("swim", 1.8f, Wrap.Loop, (pose, t) => Pulse(pose, t, -14)),
            ("custom0", 1.8f, Wrap.Loop, (pose, t) => Pulse(pose, t, 14)));
    }

    /// <summary>A blow-up crocodile with real teeth.</summary>
    public static Critter Crocodile()
    {
        var p = new Puppet();
        int body = p.Bone("Body", -1, 0, 0), snout = p.Bone("Snout", body, 0.24f, 0.04f), tail = p.Bone("Tail", body, -0.2f, 0.03f);
        Colour green = Hex("4AD03A"), yellow = Hex("FFF07A");
        var s = p.Shape;
        // Blends from body to tail between X -0.2 and -0.35. The spikes on the back are made while
        // this still holds, so they bend with the skin under them; On replaces it afterwards.
        s.Bones = at => Pull.Between(body, tail, (-at.X - 0.2f) / 0.15f);
        // The front of this shape is the lower jaw, pink on top from X 0.28. The upper jaw is a
        // ball of its own on the snout bone, and so can lift.
        s.Patchwork(Sculptor.Sections(11, new Section(-0.52f, 0.13f, 0.12f, 0.005f), new Section(-0.32f, 0.09f, 0, 0.06f),
            new Section(-0.05f, 0.125f, -0.07f, 0.14f), new Section(0.24f, 0.08f, -0.05f, 0.1f), new Section(0.48f, 0.02f, -0.03f, 0.06f),
            new Section(0.5f, 0, 0, 0)), 8, (at, up) => up < -0.3f ? yellow : at.X > 0.28f && up > 0.5f ? Hex("F0788A") : green);
        for (var i = 0; i < 4; i++) s.Spike(new(-0.22f - i * 0.07f, 0.09f, 0), new(-0.24f - i * 0.07f, 0.17f, 0), Vector3.UnitX, 0.03f, 0.015f, green, yellow);
        foreach (var side in (int[])[-1, 1])
        {
            foreach (var x in (float[])[-0.15f, 0.13f]) p.On(body).Ball(new(x, 0.01f, side * 0.16f), new Vector3(0.06f, 0.04f, 0.07f), 4, 6, _ => green);
            for (var i = 0; i < 4; i++)
            {
                // The roots are inside the snout, whose underside is at Y 0.03, and the teeth
                // point down to 0.005. They stand closer together towards the nose, as the snout
                // narrows.
                var foot = new Vector3(0.31f + i * 0.05f, 0.06f, side * (0.078f - i * 0.008f));
                p.On(snout).Spike(foot, foot - new Vector3(0, 0.055f, 0), Vector3.UnitX, 0.018f, 0.01f, White, White);
            }
        }
        p.On(snout).Ball(new(0.36f, 0.08f, 0), new Vector3(0.17f, 0.05f, 0.09f), 5, 8, _ => green);
        p.Eyes(snout, new Vector3(0.26f, 0.14f, 0.045f), 0.04f);
        void Ride(Pose pose, float t, float gape)
        {
            pose.Turn(tail, 0, 18 * Sin(t), 0);
            // When swimming the angle stays between 2 and 12, so the mouth is always a little
            // open. Here a positive turn opens it, because it is the upper jaw that moves.
            pose.Turn(snout, 0, 0, 7 + 5 * Sin(t) + gape);
        }
        return p.Finish("dezaOfSummer", 4.6f, ("swim", 1.2f, Wrap.Loop, (pose, t) => Ride(pose, t, 0)),
            ("attack", 0.5f, Wrap.Once, (pose, t) => Ride(pose, t, 48 * Contour.Bump(t, 0.55f, 0.45f))));
    }
}
