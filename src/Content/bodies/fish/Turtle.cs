/*
 * Models a turtle at unit scale, with the head towards positive x, then scales it to the wanted
 * length and gives it six bones and five clips. Make shapes the shell under a rule that ties it to
 * the body, changes the rule for the neck, and adds eyes and flippers side by side with bones
 * named outright. Row poses the whole animal for a phase in radians, and the clips differ in
 * speed, width of stroke and the turns they make after it. Negative z is the near side.
 */
namespace SharkTide.Content.bodies.fish;

/// <summary>A sea turtle: shell with fields, a friendly head, four flippers that row.</summary>
public static class Turtle
{
    private const int Body = 0, Head = 1, FrontNear = 2, FrontFar = 3, BackNear = 4, BackFar = 5;

    public static Critter Make(float length)
    {
        var s = new Sculptor { HasBones = true, Bones = static _ => Pull.One(Body) };
        Colour dark = Colour.Hex("2C6E49"), light = Colour.Hex("7CC46A"), rim = Colour.Hex("E7C65A"), skin = Colour.Hex("9ED36A"),
            spot = Colour.Hex("4E9A52"), belly = Colour.Hex("F6E7A6");
        // The shell in fields, like a football cut in half.
        Section[] shell = [new(-0.34f, 0.02f, -0.02f, 0.03f), new(-0.3f, 0.055f, -0.045f, 0.12f),
            new(-0.16f, 0.145f, -0.07f, 0.235f), new(0, 0.185f, -0.08f, 0.275f), new(0.16f, 0.15f, -0.07f, 0.235f),
            new(0.27f, 0.06f, -0.045f, 0.13f), new(0.3f, 0.02f, -0.02f, 0.03f)];
        s.Patchwork(Sculptor.Sections(9, shell), 14,
            (p, up) =>
                up < -0.1f ? belly : up < 0.3f ? rim
                    : ((int)MathF.Floor((p.X + 0.4f) * 9.5f) + (MathF.Abs(p.Z) > 0.1f ? 1 : 0)) % 2 == 0 ? dark : light);
        var neck = new Section[] { new(0.2f, 0.035f, -0.045f, 0.05f), new(0.3f, 0.05f, -0.04f, 0.055f),
            new(0.38f, 0.085f, -0.035f, 0.07f), new(0.46f, 0.075f, -0.025f, 0.06f), new(0.5f, 0.02f, -0.01f, 0.02f) };
        // The neck starts at x = 0.2 inside the shell, where it still follows the body, and
        // belongs wholly to the head from 0.32 on.
        s.Bones = static p => Pull.Between(Body, Head, (p.X - 0.24f) / 0.08f);
        s.Patchwork(neck, 8, (p, up) => up < -0.4f ? belly : p.X is > 0.33f and < 0.42f && up > 0.5f ? spot : skin);
        foreach (var side in new[] { -1, 1 })
        {
            var looks = new Vector3(0.3f, 0.1f, side).Unit();
            var eye = new Vector3(0.425f, 0.04f, side * 0.05f);
            s.Cap(eye, 0.03f, looks, 88, 7, Colour.White, Colour.White, Pull.One(Head));
            // The pupil lies on a slightly larger radius than the white, so it stays in front of
            // it.
            s.Cap(eye, 0.033f, looks, 45, 6, Colour.Hex("10151E"), Colour.Hex("10151E"), Pull.One(Head));
            Flipper(s, new Vector3(0.19f, -0.02f, side * 0.17f), side, 0.36f, 0.15f, skin, spot, side < 0 ? FrontNear : FrontFar);
            Flipper(s, new Vector3(-0.22f, -0.02f, side * 0.13f), side, 0.17f, 0.1f, skin, spot, side < 0 ? BackNear : BackFar);
        }
        s.Resize(length, Vector3.Zero);
        // The joints get the same scale as the shape; without it they would stay at unit size and
        // the flippers would turn about the wrong points.
        Vector3 At(float x, float y, float z) => new Vector3(x, y, z) * length;
        var rig = new Rig(new BoneRest("Body", -1, Vector3.Zero), new BoneRest("Head", Body, At(0.26f, 0, 0)),
            new BoneRest("FrontNear", Body, At(0.17f, -0.02f, -0.17f)), new BoneRest("FrontFar", Body, At(0.17f, -0.02f, 0.17f)),
            new BoneRest("BackNear", Body, At(-0.22f, -0.02f, -0.13f)), new BoneRest("BackFar", Body, At(-0.22f, -0.02f, 0.13f)));
        return new Critter(s.Build("turtle", length * 0.2f), Clips(rig), length * 0.7f);
    }

    private static void Flipper(Sculptor s, Vector3 root, int side, float span, float chord, Colour skin, Colour spot, int bone)
    {
        // Transforms apply from left to right: mirror, lay flat, move to the root. The turn brings
        // height y to side * z, so the flipper points outwards, and the mirror makes the two sides
        // true reflections.
        s.Place = Matrix4x4.CreateScale(1, 1, side) * Matrix4x4.CreateRotationX(side * MathF.PI / 2)
            * Matrix4x4.CreateTranslation(root + new Vector3(chord * 0.4f, 0, 0));
        s.Fin(new FinShape(chord, span, span * 0.55f, 0.35f, 0.02f) { Bow = 1.6f, Hollow = 1.3f }, 4,
            t => Colour.Lerp(skin, spot, t), _ => Pull.One(bone));
        // Place holds for what is added next. Without the reset, the eyes of the second side would
        // be moved by the last flipper of the first.
        s.Place = Matrix4x4.Identity;
    }

    private static void Row(Pose pose, float p, float degrees)
    {
        pose.Turn(Body, -22, 0, 4 * MathF.Sin(p + 0.5f));
        // Sine and cosine are a quarter turn apart, so a flipper tip goes round an oval instead of
        // up and down one line.
        var (up, back) = (degrees * MathF.Sin(p), degrees * 0.6f * MathF.Cos(p));
        pose.Turn(FrontNear, up, back, 0);
        pose.Turn(FrontFar, -up, -back, 0);
        // The back flippers lift against the front ones, at 0.4 of their width.
        pose.Turn(BackNear, -up * 0.4f, back * 0.5f, 0);
        pose.Turn(BackFar, up * 0.4f, -back * 0.5f, 0);
        // The head hangs on the body, so 18 takes back most of the body's tilt of -22.
        pose.Turn(Head, 18, 0, 5 * MathF.Sin(p + 2));
    }

    private static ClipSet Clips(Rig rig) => new(rig,
        new Clip("swim", 1.8f, Wrap.Loop, static (pose, t) => Row(pose, t / 1.8f * MathF.Tau, 34)),
        new Clip("fastSwim", 0.9f, Wrap.Loop, static (pose, t) => Row(pose, t / 0.9f * MathF.Tau, 42)),
        new Clip("attack", 0.5f, Wrap.Once,
            static (pose, t) => { Row(pose, t * MathF.Tau, 20); pose.Turn(Head, 0, 0, 24 * MathF.Sin(t * MathF.Tau)); }),
        new Clip("shake", 0.4f, Wrap.Loop,
            static (pose, t) =>
                { Row(pose, t / 0.4f * MathF.Tau, 44); pose.Turn(Body, 10 * MathF.Sin(t / 0.4f * MathF.Tau), 0, 0); }),
        new Clip("die", 1.4f, Wrap.Once, static (pose, t) =>
        {
            // The stroke has died away at 1.2, while the clip lasts 1.4.
            var limp = Maths.SmoothStep(0, 1, t / 1.2f);
            Row(pose, t * MathF.Tau, 30 * (1 - limp));
            pose.Turn(Body, 175 * limp, 0, 0);
            pose.Turn(Head, 0, 0, -25 * limp);
        }));
}
