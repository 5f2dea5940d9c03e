/*
 * Models a ray at unit scale from two sheets, a tube and eyes, then scales it to the wanted length
 * and gives it a skeleton with five clips. Make shapes the wings and the tail under different
 * rules for which bone pulls a point, so each rule must be set before its shapes are added. The
 * clips share Beat, which turns a phase into a pose, and some then turn a few bones further. Their
 * time t is in the same unit as the clip length, so t divided by that length gives the share of
 * the loop.
 */
namespace SharkTide.Content.bodies.fish;

/// <summary>
/// A flat ray with wings that beat and a tail like a whip. It lies tilted, so that its back can be seen from the side.
/// </summary>
public static class Stingray
{
    private const int Body = 0, NearIn = 1, NearOut = 2, FarIn = 3, FarOut = 4, Tail1 = 5, Tail2 = 6;
    private const float Tilt = -38;

    public static Critter Make(float length, Colour back, Colour spots, Colour belly, string name)
    {
        var s = new Sculptor { HasBones = true };
        // Points within 0.07 of the middle line stay with the body; negative z is the near wing,
        // positive z the far one.
        s.Bones = p => MathF.Abs(p.Z) < 0.07f ? Pull.One(Body) : p.Z < 0 ? Wing(-p.Z, NearIn, NearOut) : Wing(p.Z, FarIn, FarOut);
        const int Along = 9, Across = 9;
        // Half width of the wings at a place along the body, widest before the middle.
        static float Wide(float t) =>
            0.40f * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.Min(1, t * 1.02f) * MathF.PI)), 0.85f) * (0.75f + 0.5f * t);
        Vector3 At(int r, int c, int up)
        {
            var t = r / (Along - 1f);
            var side = c / (Across - 1f) * 2 - 1;
            // The square of side sweeps the wing tips back by 0.13. In the middle of the grid (r =
            // 4, c = 4) t is 0.5 and side 0, so x is 0.11 and the back is 0.098 high.
            var x = -0.2f + 0.62f * t - 0.13f * side * side;
            // The thickness falls to 0 where side is -1 or 1, so back and belly meet along the
            // rim.
            var thick = 0.085f * MathF.Pow(MathF.Sin(Math.Clamp(t, 0.02f, 0.98f) * MathF.PI), 0.6f)
                * MathF.Pow(MathF.Max(0, 1 - side * side), 1.3f);
            return new Vector3(x, thick * (up > 0 ? 1.15f : -0.6f), -side * Wide(t));
        }
        s.NewSurface();
        s.Sheet(Along, Across,
            (r, c) => (At(r, c, 1), (c is 2 or 6 && r is 2 or 4 or 6) || (c == 4 && r is 3 or 5) ? spots : c is 0 or 8 ? back * 0.6f : back));
        s.NewSurface();
        // The columns run the other way here, which turns the winding round so that the belly
        // faces down.
        s.Sheet(Along, Across, (r, c) => (At(r, Across - 1 - c, -1), belly));

        // The tail needs its own rule, as the wing rule would give its points to the body. Tail1
        // passes to Tail2 between x = -0.33 and x = -0.43.
        s.Bones = static p => p.X > -0.2f ? Pull.One(Body) : Pull.Between(Tail1, Tail2, (-0.33f - p.X) / 0.1f);
        Vector3[] tail = [new(-0.1f, 0.01f, 0), new(-0.2f, 0.01f, 0), new(-0.33f, 0.005f, 0), new(-0.46f, 0, 0), new(-0.6f, 0, 0)];
        s.Tube(tail, 5, t => 0.025f * (1 - t * 0.93f), t => Colour.Lerp(back, back * 0.5f, t));
        s.Spike(new(-0.36f, 0.01f, 0), new(-0.44f, 0.05f, 0), Vector3.UnitX, 0.012f, 0.008f, Colour.White, Colour.White);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = new Vector3(0.24f, 0.075f, side * 0.07f);
            var looks = new Vector3(0.3f, 0.75f, side * 0.8f).Unit();
            s.Ball(eye, 0.035f, 4, back, Pull.One(Body));
            // The radii grow from 0.035 to 0.037 and 0.039, so each layer of the eye lies clear of
            // the one below.
            s.Cap(eye, 0.037f, looks, 62, 6, Colour.Hex("FFF0A0"), Colour.Hex("FFF0A0"), Pull.One(Body));
            s.Cap(eye, 0.039f, looks, 34, 6, Colour.Hex("10151E"), Colour.Hex("10151E"), Pull.One(Body));
        }
        s.Resize(length, Vector3.Zero);
        var l = length;
        // Rest places count from the parent and are scaled by hand to match Resize. Tail2 thus
        // lies at -0.2 - 0.14 = -0.34, close to where its pull begins.
        var rig = new Rig(new BoneRest("Body", -1, Vector3.Zero),
            new BoneRest("WingNearIn", Body, new Vector3(0.08f, 0, -0.08f) * l),
            new BoneRest("WingNearOut", NearIn, new Vector3(-0.02f, 0, -0.15f) * l),
            new BoneRest("WingFarIn", Body, new Vector3(0.08f, 0, 0.08f) * l),
            new BoneRest("WingFarOut", FarIn, new Vector3(-0.02f, 0, 0.15f) * l),
            new BoneRest("Tail1", Body, new Vector3(-0.2f, 0, 0) * l),
            new BoneRest("Tail2", Tail1, new Vector3(-0.14f, 0, 0) * l));
        return new Critter(s.Build(name, l * 0.3f), Clips(rig), l * 0.75f);
    }

    /// <summary>
    /// Body gives way to inner from 0.07 to 0.15, inner to outer from 0.2 to 0.28. The share can
    /// leave 0 to 1 (z = 0.4 gives 2.5) and is not clamped here.
    /// </summary>
    private static Pull Wing(float z, int inner, int outer) =>
        z < 0.2f ? Pull.Between(Body, inner, (z - 0.07f) / 0.08f) : Pull.Between(inner, outer, (z - 0.2f) / 0.08f);

    private static void Beat(Pose pose, float p, float degrees)
    {
        pose.Turn(Body, Tilt, 0, 3 * MathF.Sin(p + 1));
        pose.Move(Body, new Vector3(0, 0.02f * MathF.Sin(p + 2.6f), 0));
        // The outer wing lags 1.1 radians behind and swings a fifth wider, which sends a wave out
        // to the tip. The far wing takes opposite signs, as it is a mirror image, so both rise
        // together.
        var (inner, outer) = (degrees * MathF.Sin(p), degrees * 1.2f * MathF.Sin(p - 1.1f));
        pose.Turn(NearIn, inner, 0, 0);
        pose.Turn(NearOut, outer, 0, 0);
        pose.Turn(FarIn, -inner, 0, 0);
        pose.Turn(FarOut, -outer, 0, 0);
        pose.Turn(Tail1, 0, 9 * MathF.Sin(p * 1 - 1), 4 * MathF.Sin(p));
        pose.Turn(Tail2, 0, 14 * MathF.Sin(p * 1 - 2), 5 * MathF.Sin(p - 1));
    }

    private static ClipSet Clips(Rig rig) => new(rig,
        new Clip("swim", 1.5f, Wrap.Loop, static (pose, t) => Beat(pose, t / 1.5f * MathF.Tau, 26)),
        new Clip("fastSwim", 0.8f, Wrap.Loop, static (pose, t) => Beat(pose, t / 0.8f * MathF.Tau, 32)),
        new Clip("attack", 0.5f, Wrap.Once, static (pose, t) =>
        {
            // The tail strikes fully at 0.25 and is back at 0.5, just as Beat ends one whole turn.
            var strike = MathF.Sin(MathF.Min(1, t / 0.5f) * MathF.PI);
            Beat(pose, t * MathF.Tau * 2, 14);
            pose.Turn(Tail1, 0, 0, -95 * strike);
            pose.Turn(Tail2, 0, 0, -60 * strike);
        }),
        new Clip("shake", 0.4f, Wrap.Loop,
            static (pose, t) =>
                { Beat(pose, t / 0.4f * MathF.Tau, 38); pose.Turn(Body, 0, 12 * MathF.Sin(t / 0.4f * MathF.Tau), 0); }),
        new Clip("die", 1.3f, Wrap.Once, static (pose, t) =>
        {
            // The wings come to rest at 1.1, before the clip ends; the sway of body and tail in
            // Beat does not depend on degrees and goes on.
            var limp = Maths.SmoothStep(0, 1, t / 1.1f);
            Beat(pose, t * MathF.Tau * 1.5f, 24 * (1 - limp));
            pose.Turn(Body, 170 * limp, 0, -12 * limp);
            pose.Turn(NearOut, 24 * limp, 0, 0);
            pose.Turn(FarOut, -24 * limp, 0, 0);
        }));
}
