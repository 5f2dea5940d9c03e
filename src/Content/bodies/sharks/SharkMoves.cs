using static SharkTide.Content.bodies.sharks.SharkBones;

namespace SharkTide.Content.bodies.sharks;

/// <summary>Movements of the sharks with powers and of those that walk. t runs from 0 to 1 over each clip.</summary>
public static class SharkMoves
{
    private const float Upright = 62;

    /// <summary>Rises from the ground onto the hind legs; played backwards it lies down.</summary>
    public static SharkMove Rise(string name) =>
        new(name, 1.1f, Wrap.Once, (pose, t, body) => Stand(pose, body, Maths.SmoothStep(0, 1, t), 0, 0));

    public static SharkMove StandStill(string name) => new(name, 2.4f, Wrap.Loop, (pose, t, body) =>
    {
        Stand(pose, body, 1, 0, 0);
        pose.Turn(Neck, 0, 10 * MathF.Sin(t * MathF.Tau), 2 * MathF.Sin(t * MathF.Tau * 2));
        pose.Turn(Jaw, 0, 0, -6 - 4 * MathF.Sin(t * MathF.Tau * 2));
        Sway(pose, t * MathF.Tau, 9);
    });

    public static SharkMove WalkUpright(string name) => new(name, 1.2f, Wrap.Loop, (pose, t, body) =>
    {
        Stand(pose, body, 1, t * MathF.Tau, 30);
        Sway(pose, t * MathF.Tau, 12);
    });

    /// <summary>On four or two short legs, the belly near the ground.</summary>
    public static SharkMove Crawl(string name) => new(name, 0.9f, Wrap.Loop, (pose, t, body) =>
    {
        var p = t * MathF.Tau;
        Steps(pose, body, p, 32);
        pose.Turn(Chest, 3 * MathF.Sin(p), 10 * MathF.Sin(p), 2 * MathF.Sin(p * 2));
        pose.Turn(Neck, 0, -15 * MathF.Sin(p + 0.4f), 5);
        pose.Turn(FinNear, 0, 24 * MathF.Sin(p), 0);
        pose.Turn(FinFar, 0, 24 * MathF.Sin(p), 0);
        Sway(pose, p, 13);
    });

    /// <summary>Holds the mouth wide open: a beam, a scream or a pull comes out of it.</summary>
    public static SharkMove Breath(string name, bool upright = false, bool walks = false) =>
        new(name, 0.6f, Wrap.Loop, (pose, t, body) =>
    {
        var p = t * MathF.Tau;
        if (upright) Stand(pose, body, 1, p, walks ? 30 : 0);
        else Sway(pose, p, 8);
        pose.Turn(Jaw, 0, 0, -40 + 2 * MathF.Sin(p * 3));
        pose.Turn(Neck, 1.5f * MathF.Sin(p * 4), 1.5f * MathF.Cos(p * 5), upright ? 4 : 9);
        Glare(pose);
    });

    /// <summary>The jaws fly open and the shot throws the body back.</summary>
    public static SharkMove Recoil(string name) => new(name, 0.22f, Wrap.Once, (pose, t, body) =>
    {
        var kick = 1 - t * t;
        pose.Move(Chest, new Vector3(-0.05f * body.Look.Length * kick, 0, 0));
        pose.Turn(Neck, 0, 0, 10 * kick);
        pose.Turn(Jaw, 0, 0, -4 - 38 * kick);
        Glare(pose);
    });

    /// <summary>Draws back, then roars.</summary>
    public static SharkMove Roar(string name, float length = 1.4f) => new(name, length, Wrap.Once, (pose, t, _) =>
    {
        var back = Contour.Bump(t, 0.18f, 0.2f);
        var open = Maths.SmoothStep(0, 1, (t - 0.22f) * 7) * (1 - Maths.SmoothStep(0, 1, (t - 0.8f) * 5));
        pose.Turn(Chest, 0, 0, -8 * back + 8 * open);
        pose.Turn(Neck, 3 * open * MathF.Sin(t * 90), 5 * open * MathF.Cos(t * 60), -12 * back + 16 * open);
        pose.Turn(Jaw, 0, 0, -46 * open - 3);
        pose.Turn(Tongue, 0, 6 * MathF.Sin(t * 70), 16 * open);
        Sway(pose, t * MathF.Tau * 2, 9);
        Glare(pose);
    });

    /// <summary>The jaws fly open at once, and the head shakes.</summary>
    public static SharkMove Snarl(string name, float length) => new(name, length, Wrap.Once, (pose, t, _) =>
    {
        var open = 1 - Maths.SmoothStep(0, 1, (t - 0.75f) * 4);
        pose.Turn(Neck, 3 * open * MathF.Sin(t * length * 70), 5 * open * MathF.Cos(t * length * 45), 18 * open);
        pose.Turn(Jaw, 0, 0, -50 * open - 3);
        pose.Turn(Tongue, 0, 0, 16 * open);
        Sway(pose, t * length * 12, 11);
        Glare(pose);
    });

    /// <summary>Turns about its own long axis like a drill: at one go and fastest on its back, so that its face is seen nearly all the time.</summary>
    public static SharkMove Drill(string name) => new(name, 1.3f, Wrap.Loop, (pose, t, body) =>
    {
        var over = Maths.SmoothStep(0, 1, Maths.SmoothStep(0, 1, (t - 0.78f) * 5));
        pose.Turn(Chest, 360 * over + 9 * MathF.Sin(t * MathF.Tau * 3), 0, 0);
        Fold(pose, body, 24);
        Glare(pose);
    });

    /// <summary>Arms and tail whirl round the body like a saw.</summary>
    public static SharkMove Whirl(string name, float length = 0.7f) => new(name, length, Wrap.Loop, (pose, t, body) =>
    {
        pose.Turn(Chest, 0, 0, -360 * t);
        Fold(pose, body, -38);
        pose.Turn(Jaw, 0, 0, -24);
    });

    /// <summary>Lashes forward with whatever hangs behind.</summary>
    public static SharkMove Whip(string name) => new(name, 1, Wrap.Loop, (pose, t, body) =>
    {
        var p = t * MathF.Tau;
        pose.Turn(Chest, 14 * MathF.Sin(p), 26 * MathF.Sin(p), 6 * MathF.Cos(p));
        pose.Turn(Tail1, 0, 24 * MathF.Sin(p - 0.6f), 0);
        pose.Turn(Tail2, 0, 34 * MathF.Sin(p - 1.2f), 0);
        Fold(pose, body, 30 * MathF.Sin(p - 1.6f));
        Glare(pose);
    });

    /// <summary>Curls up, trembles and bursts open.</summary>
    public static SharkMove Charge(string name, float length, bool upright = false) =>
        new(name, length, Wrap.Once, (pose, t, body) =>
    {
        var tight = Maths.SmoothStep(0, 1, t * 1.8f) * (1 - Maths.SmoothStep(0, 1, (t - 0.84f) * 12));
        var burst = Contour.Bump(t, 0.93f, 0.07f);
        if (upright) Stand(pose, body, 0.4f, 0, 0);
        pose.Turn(Chest, 2.5f * tight * MathF.Sin(t * 240), 0, -8 * tight + 10 * burst);
        pose.Turn(Neck, 0, 0, -20 * tight + 20 * burst);
        pose.Turn(Tail1, 0, 0, 12 * tight);
        pose.Turn(Tail2, 0, 0, 16 * tight);
        pose.Turn(Jaw, 0, 0, -4 - 42 * burst);
        pose.Grow(Chest, 1 - 0.07f * tight + 0.12f * burst);
        Glare(pose);
    });

    /// <summary>Swells like a ball and sinks back.</summary>
    public static SharkMove Inflate(string name) => new(name, 0.8f, Wrap.Once, (pose, t, _) =>
    {
        var round = MathF.Sqrt(MathF.Min(t * 1.4f, 1)) * (1 - Maths.SmoothStep(0, 1, (t - 0.75f) * 5));
        pose.Grow(Chest, new Vector3(1 - 0.05f * round, 1 + 0.42f * round, 1 + 0.5f * round));
        pose.Turn(Jaw, 0, 0, -8 - 12 * round);
        Sway(pose, t * MathF.Tau, 6);
    });

    /// <summary>Spins once, small in the middle: comes out as somebody else.</summary>
    public static SharkMove Transform(string name) => new(name, 2, Wrap.Once, (pose, t, _) =>
    {
        var middle = Contour.Bump(t, 0.5f, 0.3f);
        pose.Turn(Chest, 720 * Maths.SmoothStep(0, 1, t), 0, 12 * middle);
        pose.Grow(Chest, 1 - 0.35f * middle + 0.12f * Contour.Bump(t, 0.85f, 0.12f));
        pose.Turn(Jaw, 0, 0, -40 * Contour.Bump(t, 0.8f, 0.2f) - 3);
        Sway(pose, t * MathF.Tau * 3, 10);
    });

    /// <summary>Pulls back, then shoots off: the wind-up of a dash.</summary>
    public static SharkMove WindUp(string name) => new(name, 0.5f, Wrap.Once, (pose, t, body) =>
    {
        var back = MathF.Sin(t * MathF.PI * 0.9f);
        pose.Turn(Chest, 0, 0, 5 * back);
        pose.Turn(Neck, 0, 0, -10 * back);
        Sway(pose, t * MathF.Tau * 3, 22);
        Fold(pose, body, 10 * back);
        Glare(pose);
    });

    public static SharkMove Dash(string name) => new(name, 0.4f, Wrap.Loop, (pose, t, body) =>
    {
        Sway(pose, t * MathF.Tau, 9);
        Fold(pose, body, 26);
        pose.Turn(Neck, 0, 0, -3);
        Glare(pose);
    });

    // ---- parts

    private static void Stand(Pose pose, SharkBody body, float up, float step, float stride)
    {
        pose.Turn(Chest, 4 * MathF.Sin(step) * MathF.Sign(stride), 0, Upright * up);
        pose.Turn(Neck, 0, 0, -Upright * 0.78f * up);
        pose.Turn(Tail1, 0, 0, -Upright * 0.30f * up);
        pose.Turn(Tail2, 0, 0, -Upright * 0.55f * up);
        pose.Turn(Tail, 0, 0, -Upright * 0.2f * up);
        pose.Move(Chest, new Vector3(0, 0.10f * body.Look.Length * up, 0));
        pose.Turn(FinNear, -25 * up, -30 * up, 0);
        pose.Turn(FinFar, 25 * up, 30 * up, 0);
        // The legs hang straight down below the upright body.
        foreach (var (hip, _) in body.Legs) pose.Turn(hip, 0, 0, -Upright * 0.7f * up);
        Steps(pose, body, step, stride);
    }

    private static void Steps(Pose pose, SharkBody body, float p, float degrees)
    {
        for (var i = 0; i < body.Legs.Length; i++)
        {
            var (hip, knee) = body.Legs[i];
            var step = p + i * MathF.PI;
            pose.Turn(hip, 0, 0, degrees * MathF.Sin(step));
            pose.Turn(knee, 0, 0, -degrees * MathF.Max(0, MathF.Cos(step)));
        }
    }

    private static void Sway(Pose pose, float p, float degrees)
    {
        pose.Turn(Tail1, 0, degrees * 0.7f * MathF.Sin(p - 0.7f), 0);
        pose.Turn(Tail2, 0, degrees * MathF.Sin(p - 1.4f), 0);
        pose.Turn(Tail, 0, degrees * 1.4f * MathF.Sin(p - 2.1f), 0);
        pose.Turn(TailTip, 0, degrees * MathF.Sin(p - 2.8f), 0);
    }

    /// <summary>Lays fins and soft limbs against the body, or spreads them when negative.</summary>
    private static void Fold(Pose pose, SharkBody body, float degrees)
    {
        pose.Turn(FinNear, 0, degrees, 0);
        pose.Turn(FinFar, 0, -degrees, 0);
        foreach (var limb in body.Danglers) foreach (var bone in limb.Bones) pose.Turn(bone, 0, 0, degrees * 0.5f);
    }

    private static void Glare(Pose pose)
    {
        pose.Turn(LidNear, -14, 0, -14);
        pose.Turn(LidFar, 14, 0, -14);
    }
}
