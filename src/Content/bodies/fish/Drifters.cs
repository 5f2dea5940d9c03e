/*
 * Builds three kinds of soft or swelling sea creature, mesh and clips together, out of code alone.
 * A builder first lays out the bones of a Puppet, then adds shapes that are tied to those bones,
 * and last passes Finish a list of clips. The clips share one local pose function per creature
 * (Pulse or Shape), which takes the time and one more number for lean, swelling or spread, so that
 * the clips differ mainly in what they feed it. Bones come first because the shapes and poses
 * refer to them by index.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.fish;

/// <summary>Jellyfish, and fish that make themselves big.</summary>
public static class Drifters
{
    /// <summary>
    /// Counts in whole turns: Sin(0.25f) is 1 and Sin(1) is back at 0. A looping clip therefore
    /// closes without a jump as long as t is multiplied by whole numbers; a fixed shift such as t -
    /// 0.2f does no harm.
    /// </summary>
    private static float Sin(float t) => MathF.Sin(t * MathF.Tau);

    public static Critter Jellyfish(string name, Colour bell, Colour spots, Colour arms)
    {
        var p = new Puppet();
        // A parent's index must exist before its child is made, hence the order; -1 stands for no
        // parent.
        int body = p.Bone("Body", -1, 0, 0.1f), upper = p.Bone("Arms1", body, 0, 0), lower = p.Bone("Arms2", upper, 0, -0.28f);
        var s = p.On(body);
        // The profile holds radius and height. It runs from the crown down the outside to the rim,
        // then turns inward and climbs to 0.19, which gives the bell a hollow underside.
        s.Lathe([(0.01f, 0.42f), (0.16f, 0.39f), (0.28f, 0.28f), (0.335f, 0.13f), (0.33f, 0.04f), (0.27f, 0.05f), (0.12f, 0.17f), (0.01f, 0.19f)], 12,
            at => at.Y < 0.09f ? spots with { A = 0.02f } : Colour.Lerp(bell, Colour.White, MathF.Max(0, at.Y - 0.2f)) with { A = 0.035f });
        for (var i = 0; i < 6; i++)
        {
            var a = i * MathF.Tau / 6 + 0.3f;
            s.Cap(new Vector3(MathF.Cos(a) * 0.15f, 0.215f, MathF.Sin(a) * 0.15f), 0.12f,
                new Vector3(MathF.Cos(a), 0.75f, MathF.Sin(a)), 27, 6, spots with { A = 0 }, spots with { A = 0 });
        }
        // Set after the bell and its spots, so that it governs the arms alone. At height 0.1 an
        // arm follows the body, at 0 the upper bone, and from -0.1 down to -0.35 it passes over to
        // the lower one.
        s.Bones = at => at.Y > 0 ? Pull.Between(upper, body, at.Y / 0.1f) : Pull.Between(upper, lower, (-at.Y - 0.1f) / 0.25f);
        for (var i = 0; i < 7; i++)
        {
            var a = i * MathF.Tau / 7;
            // Even arms are long-footed and thin, at radius 0.26 near the rim; odd ones are thick
            // and hang at 0.13. With seven arms, numbers 6 and 0 are neighbours of the same kind.
            var foot = new Vector3(MathF.Cos(a), 0, MathF.Sin(a)) * (i % 2 == 0 ? 0.26f : 0.13f);
            var path = new Vector3[6];
            // Steps down the arm while drawing it inward: at k = 5 half the foot's radius is left,
            // and an even arm has reached 0.1 - 5 * 0.125 * 0.9, about -0.46. The index i shifts
            // the waves so that the arms do not curl alike.
            for (var k = 0; k < 6; k++)
                path[k] = foot * (1 - 0.1f * k)
                    + new Vector3(0.035f * MathF.Sin(k * 1.9f + i), 0.1f - k * 0.125f * (i % 2 == 0 ? 0.9f : 1.1f), 0.03f * MathF.Cos(k * 1.7f + i));
            s.Tube(path, 3, t => (i % 2 == 0 ? 0.016f : 0.038f) * (1.05f - t),
                t => Colour.Lerp(arms, spots, t) with { A = 0.03f });
        }
        void Pulse(Pose pose, float t, float lean)
        {
            // Squaring the raised sine makes the squeeze short and the rest long: 1 at t = 0.25,
            // 0.25 at t = 0 and 0 at t = 0.75. At full beat the bell is 0.83 wide and 1.14 high.
            var beat = MathF.Pow(0.5f + 0.5f * Sin(t), 2);
            pose.Grow(body, new Vector3(1 - 0.17f * beat, 1 + 0.14f * beat, 1 - 0.17f * beat));
            pose.Turn(body, 0, 0, lean + 4 * Sin(t));
            pose.Move(body, new Vector3(0, 0.05f * Sin(t - 0.2f), 0));
            // The arms turn against the body's lean, and their swing comes later and wider the
            // further down the bone lies (9 degrees here, 14 below), so they seem to trail.
            pose.Turn(upper, 5 * Sin(t + 0.1f), 0, -lean * 0.7f + 9 * Sin(t - 0.25f));
            pose.Turn(lower, 8 * Sin(t - 0.1f), 0, -lean * 0.7f + 14 * Sin(t - 0.45f));
        }
        void Attack(Pose pose, float t) { Pulse(pose, t, 0); pose.Grow(body, 1 + 0.2f * Contour.Bump(t, 0.4f, 0.3f)); }
        // t * (1 - t) climbs to 0.25 at half time and returns to 0, so the pulse slows, runs back
        // and ends where it began while the bell sinks flat.
        void Die(Pose pose, float t) { Pulse(pose, t * (1 - t), 0); pose.Grow(body, new Vector3(1 + 0.15f * t, 1 - 0.45f * t, 1 + 0.15f * t)); }
        return p.Finish(name, 1,
            ("swim", 1.8f, Wrap.Loop, (pose, t) => Pulse(pose, t, -16)),
            ("custom0", 1.8f, Wrap.Loop, (pose, t) => Pulse(pose, t, 16)),
            ("attack", 0.6f, Wrap.Once, Attack),
            ("shake", 0.4f, Wrap.Loop, (pose, t) => Pulse(pose, t, 14 * Sin(t))),
            ("die", 1.4f, Wrap.Once, Die));
    }

    public static Critter Puffer()
    {
        var p = new Puppet();
        // Only the spikes hang from the body. Tail, face and fins have no parent, so the body's
        // growth does not stretch them, and Shape has to move them outward itself.
        int body = p.Bone("Body", -1, 0, 0), spikes = p.Bone("Spikes", body, 0, 0), tail = p.Bone("Tail", -1, -0.3f, 0),
            face = p.Bone("Face", -1, 0.22f, 0.02f), near = p.Bone("FinNear", -1, 0.08f, 0, -0.17f),
            far = p.Bone("FinFar", -1, 0.08f, 0, 0.17f);
        Colour back = Hex("F2A51E"), belly = Hex("FFF8E4"), dots = Hex("8A4A12");
        // Blends over a tenth of a unit at both ends, reaching the tail bone at -0.3 and the face
        // bone at 0.3, so the skin stays joined where a swelling part meets one that keeps its
        // size.
        p.Shape.Bones = at =>
            at.X < -0.2f ? Pull.Between(body, tail, (-at.X - 0.2f) / 0.1f) : at.X > 0.2f
                ? Pull.Between(body, face, (at.X - 0.2f) / 0.1f) : Pull.One(body);
        p.Shape.Patchwork(Sculptor.Sections(9, new Section(-0.34f, 0.04f, -0.04f, 0.02f), new Section(-0.2f, 0.13f, -0.14f, 0.12f),
            new Section(0.02f, 0.2f, -0.21f, 0.19f), new Section(0.22f, 0.15f, -0.15f, 0.15f), new Section(0.36f, 0.06f, -0.07f, 0.07f),
            new Section(0.4f, 0.01f, -0.02f, 0.02f)), 10,
            (at, up) => up < -0.2f ? belly : (int)MathF.Floor(at.X * 11 + 50) % 2 == 0 && up > 0.45f ? dots : back);
        var s = p.On(spikes);
        for (var i = 0; i < 34; i++)
        {
            // Spreads the spikes evenly over a ball: equal steps in the cosine give equal areas,
            // and turning 2.4 radians, nearly the golden angle, keeps them out of rows. The half
            // step keeps the first and last off the poles.
            var down = MathF.Acos(1 - 2 * (i + 0.5f) / 34);
            var turn = i * 2.4f;
            var way = new Vector3(MathF.Cos(down) * 0.9f, MathF.Sin(down) * MathF.Cos(turn), MathF.Sin(down) * MathF.Sin(turn));
            // The cross product gives the spike its flat side. It cannot be zero here: that would
            // need way.X and way.Z both zero, and with an even number of spikes way.X never is.
            s.Spike(way * new Vector3(0.2f, 0.19f, 0.18f), way * new Vector3(0.3f, 0.285f, 0.275f),
                Vector3.Cross(way, Vector3.UnitY + way.Z * Vector3.UnitX), 0.014f, 0.014f, back * 0.8f, Colour.White);
        }
        s = p.On(tail);
        s.Leaf(back, dots, new(-0.32f, 0, 0), new(-0.46f, 0.1f, 0), new(-0.5f, 0, 0), new(-0.46f, -0.1f, 0));
        foreach (var (bone, side) in new[] { (near, -1), (far, 1) })
            p.On(bone).Leaf(back, belly, new(0.09f, 0.01f, side * 0.17f), new(-0.02f, 0.08f, side * 0.27f), new(-0.05f, -0.03f, side * 0.27f),
                new(0.07f, -0.05f, side * 0.17f));
        p.Eyes(face, new Vector3(0.24f, 0.08f, 0.1f), 0.062f);
        p.On(face).Ball(new(0.40f, -0.015f, 0), new Vector3(0.035f, 0.03f, 0.045f), 4, 7, _ => Hex("FFB3A0"));
        void Shape(Pose pose, float t, float big)
        {
            pose.Grow(body, new Vector3(1 + 0.12f * big, 1 + 0.8f * big, 1 + 0.8f * big));
            // At rest the scale of 0.55 draws the tips in to about 0.16, under a skin 0.2 high at
            // the middle. Fully blown up, 0.97 leaves them at about 0.28, well outside it.
            pose.Grow(spikes, 0.55f + 0.42f * big);
            pose.Turn(tail, 0, 24 * Sin(t * 2), 0);
            pose.Move(face, new Vector3(0.03f * big, 0, 0));
            pose.Turn(near, 20 * Sin(t * 4), 25 * Sin(t * 4 + 0.25f), 0);
            pose.Turn(far, -20 * Sin(t * 4), -25 * Sin(t * 4 + 0.25f), 0);
            pose.Move(near, new Vector3(0, 0, -0.11f * big));
            pose.Move(far, new Vector3(0, 0, 0.11f * big));
        }
        void PuffedSwim(Pose pose, float t) { Shape(pose, t, 1); pose.Turn(body, 5 * Sin(t), 0, 4 * Sin(t + 0.2f)); }
        void Shake(Pose pose, float t) { Shape(pose, t, 0.4f); pose.Turn(body, 0, 18 * Sin(t), 0); }
        void Die(Pose pose, float t) { Shape(pose, t * (1 - t), 0.7f * (1 - t)); pose.Turn(body, 170 * Maths.SmoothStep(0, 1, t), 0, 0); }
        // The clips are made to join: custom0 swells past the mark to 1.15, settles at 1 and so
        // meets puffedSwim, custom1 leads from 1 back to the 0 of swim, and attack swells and
        // shrinks within one clip.
        return p.Finish("pufferFish", 0.6f,
            ("swim", 1, Wrap.Loop, (pose, t) => Shape(pose, t, 0)),
            ("puffedSwim", 1.2f, Wrap.Loop, PuffedSwim),
            ("custom0", 0.4f, Wrap.Once, (pose, t) => Shape(pose, t, Maths.SmoothStep(0, 1.15f, t * 1.3f) - 0.15f * Maths.SmoothStep(0, 1, (t - 0.75f) * 4))),
            ("custom1", 0.6f, Wrap.Once, (pose, t) => Shape(pose, t, Maths.SmoothStep(1, 0, t))),
            ("attack", 0.5f, Wrap.Once, (pose, t) => Shape(pose, t, MathF.Sin(t * MathF.PI))),
            ("shake", 0.4f, Wrap.Loop, Shake),
            ("die", 1.2f, Wrap.Once, Die));
    }

    public static Critter Lionfish()
    {
        var p = new Puppet();
        int body = p.Bone("Body", -1, 0, 0), tail = p.Bone("Tail", body, -0.2f, 0), fans = p.Bone("Fans", body, 0.08f, 0.06f),
            near = p.Bone("FanNear", body, 0.12f, -0.02f, -0.06f), far = p.Bone("FanFar", body, 0.12f, -0.02f, 0.06f);
        Colour red = Hex("C2321E"), pale = Hex("FFF0DC");
        // The blend runs from -0.12 to -0.28 and so has its middle at the tail bone, at -0.2. The
        // tail fin lies wholly behind it and follows that bone alone.
        p.Shape.Bones = at => Pull.Between(body, tail, (-at.X - 0.12f) / 0.16f);
        p.Shape.Patchwork(Sculptor.Sections(13, new Section(-0.34f, 0.04f, -0.04f, 0.018f), new Section(-0.1f, 0.115f, -0.11f, 0.065f),
            new Section(0.12f, 0.14f, -0.13f, 0.09f), new Section(0.3f, 0.09f, -0.1f, 0.075f), new Section(0.4f, 0.01f, -0.03f, 0.02f)), 8,
            (at, _) => (int)MathF.Floor(at.X * 17 + 50) % 2 == 0 ? red : pale);
        p.Shape.Leaf(red, pale, new(-0.32f, 0, 0), new(-0.44f, 0.13f, 0), new(-0.5f, 0, 0), new(-0.44f, -0.13f, 0));
        void Ray(int bone, Vector3 foot, Vector3 tip, float wide)
        {
            var s = p.On(bone);
            s.Spike(foot, tip, Vector3.UnitX, 0.012f, 0.01f, red, pale);
            // The web stops at three quarters of the ray, so the tip stands free as a spine.
            s.Leaf(red, pale, foot, Vector3.Lerp(foot, tip, 0.75f), Vector3.Lerp(foot, tip, 0.6f) - new Vector3(wide, 0, 0),
                foot - new Vector3(wide, 0, 0));
        }
        for (var i = 0; i < 8; i++)
        {
            var x = 0.2f - i * 0.055f;
            Ray(fans, new(x, 0.11f, 0), new(x - 0.09f - 0.02f * i, 0.39f - 0.022f * i, 0), 0.045f);
        }
        foreach (var (bone, side) in new[] { (near, -1), (far, 1) })
            for (var i = 0; i < 6; i++)
            {
                // Six rays open from -0.75 to 1.05 radians on an arc of 0.33, and each higher one
                // stands further out to the side, which makes the fan a bowl and not a flat sheet.
                var a = -0.75f + i * 0.36f;
                Ray(bone, new(0.11f, -0.02f, side * 0.06f),
                    new(0.11f - 0.33f * MathF.Cos(a), 0.33f * MathF.Sin(a) - 0.06f, side * (0.24f + 0.03f * i)), 0.04f);
            }
        p.Eyes(body, new Vector3(0.29f, 0.035f, 0.062f), 0.04f, Hex("FFE08A"));
        // wide runs from 0, folded, to 1, spread: the near fan turns from -35 to 27 degrees and
        // the far one mirrors it, while the back fan rises and grows from 0.82 to 1.12.
        void Shape(Pose pose, float t, float wide)
        {
            pose.Turn(body, 3 * Sin(t), 5 * Sin(t), 0);
            pose.Turn(tail, 0, 17 * Sin(t * 2 - 0.2f), 0);
            pose.Turn(fans, 4 * Sin(t + 0.2f), 0, 24 - 30 * wide);
            pose.Grow(fans, 0.82f + 0.3f * wide);
            pose.Turn(near, 8 * Sin(t), -35 + 62 * wide, 0);
            pose.Turn(far, -8 * Sin(t), 35 - 62 * wide, 0);
        }
        void Shake(Pose pose, float t) { Shape(pose, t, 0.6f); pose.Turn(body, 0, 20 * Sin(t), 0); }
        void Die(Pose pose, float t) { Shape(pose, t * (1 - t), 0); pose.Turn(body, 170 * Maths.SmoothStep(0, 1, t), 0, 0); }
        // attack takes the sway through just 0.3 of a turn while the fans open, and ends with them
        // spread.
        return p.Finish("lionfish", 0.6f, ("swim", 1.6f, Wrap.Loop, (pose, t) => Shape(pose, t, 0)),
            ("puffedSwim", 1.6f, Wrap.Loop, (pose, t) => Shape(pose, t, 1)),
            ("attack", 0.5f, Wrap.Once, (pose, t) => Shape(pose, t * 0.3f, Maths.SmoothStep(0, 1, t))),
            ("shake", 0.4f, Wrap.Loop, Shake),
            ("die", 1.2f, Wrap.Once, Die));
    }
}
