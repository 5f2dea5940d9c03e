/*
 * Builds the animals of the shore in three families: Crab, Paddler for seals and penguins, and
 * Pelican. The methods add bones to a Puppet, hang shapes on them through its one shared Sculptor,
 * and pass local pose functions to Finish as named clips. Settings such as Bones and Place stay on
 * that Sculptor until they are changed, so the order of steps matters. The poses are layered: a
 * base motion such as Walk, Paddle or Fly is called first, and the special turns follow it. Time t
 * is the share of the clip that has passed.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.fish;

/// <summary>Those who live where sea and air meet: crabs, seals, penguins, pelicans.</summary>
public static class Shorelings
{
    /// <summary>
    /// One unit of t is a full turn, so a loop closes without a jump when t is multiplied by whole
    /// numbers.
    /// </summary>
    private static float Sin(float t) => MathF.Sin(t * MathF.Tau);
    /// <summary>
    /// Keeps only the positive half of the wave, so what it drives rests for half of each turn.
    /// </summary>
    private static float Up(float t) => MathF.Max(0, Sin(t));

    /// <summary>Where an eye sits on its stalk, for a crab of width 1.</summary>
    public static Vector3 EyeOfCrab(int side) => new(0.075f * side, 0.235f, -0.14f);

    /// <summary>One half of a pincer, bowed outwards, from the palm to its tip.</summary>
    private static void Finger(Sculptor s, Vector3 root, float bow, float length, float thick, int around, Colour shell, Colour tip) =>
        s.Tube([root, root + new Vector3(bow, 0.35f * length, 0), root + new Vector3(0.95f * bow, 0.7f * length, 0), root + new Vector3(-0.1f * bow, length, 0)],
            around, t => thick * MathF.Sqrt(1 - t), t => Colour.Lerp(shell, tip, Maths.Between(0.3f, 0.8f, t)));

    /// <summary>Faces the camera and walks sideways; its width is its length.</summary>
    public static Critter Crab(string name, float width, Colour shell, Colour belly, float claws = 1, Action<Sculptor>? wears = null)
    {
        var p = new Puppet();
        int body = p.Bone("Body", -1, 0, 0.05f);
        // The pincer bones hang on the claws and move with them, though Bone takes their places
        // from the creature's middle like the others.
        int left = p.Bone("ClawLeft", body, -0.2f, 0.06f, -0.1f), leftTip = p.Bone("PincerLeft", left, -0.33f, 0.14f, -0.16f),
            right = p.Bone("ClawRight", body, 0.2f, 0.06f, -0.1f), rightTip = p.Bone("PincerRight", right, 0.33f, 0.14f, -0.16f);
        // Six legs use four bones. On each side the first and last leg share the odd bone, and the
        // middle one has the even bone.
        int oddLeft = p.Bone("CrabLLeg3", body, -0.16f, 0), evenLeft = p.Bone("CrabLLeg2", body, -0.16f, 0),
            oddRight = p.Bone("CrabRLeg009", body, 0.16f, 0), evenRight = p.Bone("CrabRLeg008", body, 0.16f, 0);
        var s = p.On(body);
        // A giant fills the picture, and needs more corners.
        var isGiant = width > 4;
        var fine = isGiant ? 2 : 1;
        // What is worn follows the body, because On(body) was called just before. The shell comes
        // next on the same Sculptor, so the callback has to leave Bones and Place as it found
        // them.
        wears?.Invoke(s);
        s.Ball(new(0, 0.05f, 0), new Vector3(0.235f, 0.125f, 0.16f), 7 * fine, 12 * fine,
            at => at.Y < -0.2f ? belly : at.Y > 0.75f ? Colour.Lerp(shell, Colour.White, 0.15f) : shell);
        // The middle spike is highest, and each neighbour starts 0.02 lower. The tips are spaced
        // 0.095 apart over roots 0.08 apart, so the row fans outwards.
        for (var i = 0; i < 5; i++)
            s.Spike(new(-0.16f + i * 0.08f, 0.155f - 0.02f * MathF.Abs(i - 2), -0.03f), new(-0.19f + i * 0.095f, 0.22f - 0.02f * MathF.Abs(i - 2), -0.03f),
                Vector3.UnitX, 0.025f, 0.025f, shell * 0.7f, Hex("FFE0A0"));
        foreach (var side in new[] { -1, 1 })
        {
            // The stalk swells out of the shell.
            var eye = EyeOfCrab(side);
            // The stalk ends at EyeOfCrab, which is also the centre of the eyeball, so the two
            // stay joined if that place changes. The radius falls from 0.042 at the shell to
            // 0.016.
            s.Tube([new(side * 0.06f, 0.1f, -0.06f), new(side * 0.064f, 0.155f, -0.095f), new(side * 0.07f, 0.185f, -0.118f), eye], 5 + 3 * (fine - 1),
                t => 0.016f + 0.026f * (1 - t) * (1 - t), t => Colour.Lerp(shell * 0.75f, shell, 2 * t));
            s.Ball(eye, 0.04f, 3 + 3 * fine, Colour.White);
            // The pupil looks along negative Z. Its radius of 0.044 keeps it just outside the
            // white of 0.04.
            s.Cap(eye, 0.044f, new Vector3(0, 0, -1), 42, 6 * fine, Hex("10151E"), Hex("10151E"));
        }
        s.Cap(new(0, 0.05f, -0.05f), 0.125f, new Vector3(0, -0.42f, -1), 21, 7, Hex("5A1410"), Hex("3A0A0A"));
        foreach (var side in new[] { -1, 1 })
        {
            for (var i = 0; i < 3; i++)
            {
                // Chosen anew for each leg: i = 1 takes the even bone, 0 and 2 the odd one. Walk
                // swings the two in opposite directions.
                s = p.On(side < 0 ? i == 1 ? evenLeft : oddLeft : i == 1 ? evenRight : oddRight);
                // No foot is nearer than its middle, before which the ground may be cut off.
                var z = -0.05f + i * 0.075f;
                // The feet end at Z 0.02, 0.095 and 0.17, so none falls below 0.
                s.Tube([new(side * 0.12f, 0.03f, 0.7f * z), new(side * (0.32f + 0.02f * i), 0.09f, z + 0.02f),
                    new(side * (0.40f + 0.02f * i), -0.02f, z + 0.05f), new(side * (0.43f + 0.02f * i), -0.155f, z + 0.07f)],
                    4 * fine, t => 0.033f * (1.05f - t * 0.9f), t => Colour.Lerp(shell, belly, t * 0.5f));
            }
            var (claw, tip) = side < 0 ? (left, leftTip) : (right, rightTip);
            s = p.On(claw);
            s.Tube([new(side * 0.12f, 0.05f, -0.05f), new(side * 0.22f, 0.045f, -0.13f), new(side * 0.30f, 0.06f, -0.17f), new(side * 0.335f, 0.16f, -0.17f)],
                4 + 2 * fine, static t => 0.03f + 0.012f * MathF.Sin(t * MathF.PI), t => t is > 0.3f and < 0.7f ? shell : shell * 0.88f);
            // Only the size of the palm grows with claws; its centre stays, so the arm meets it at
            // any size.
            s.Ball(new(side * 0.34f, 0.20f, -0.17f), new Vector3(0.075f, 0.085f, 0.05f) * claws, 6 * fine, 8 * fine, _ => shell);
            Finger(s, new(side * (0.34f + 0.03f * claws), 0.24f, -0.17f), side * 0.035f * claws, 0.17f * claws, 0.04f * claws, 4 + 2 * fine, shell, belly);
            // This finger follows the pincer bone, while the one before follows the claw. That is
            // what lets the pincer open.
            Finger(p.On(tip), new(side * (0.34f - 0.035f * claws), 0.24f, -0.17f), side * -0.03f * claws, 0.14f * claws, 0.03f * claws, 4 + 2 * fine, shell,
                belly);
        }
        // Way is 1 or -1 and reverses only the steps of the legs; far is their swing in degrees.
        // The right legs run a quarter turn ahead of the left ones.
        void Walk(Pose pose, float t, float way, float far)
        {
            pose.Turn(body, 0, 0, 3 * Sin(t * 2));
            // Finish scales the shapes and bones but not what a pose moves, so distances have to
            // be multiplied by width here.
            pose.Move(body, new Vector3(0, 0.012f * width * Sin(t * 2), 0));
            pose.Turn(oddLeft, 0, 0, far * Sin(t * way));
            pose.Turn(evenLeft, 0, 0, -far * Sin(t * way));
            pose.Turn(oddRight, 0, 0, far * Sin(t * way + 0.25f));
            pose.Turn(evenRight, 0, 0, -far * Sin(t * way + 0.25f));
            pose.Turn(left, 0, 0, 8 * Sin(t));
            pose.Turn(right, 0, 0, 8 * Sin(t + 0.3f));
            // The pincers snap twice in each cycle. The half turn between them means that one
            // opens while the other is shut.
            pose.Turn(leftTip, 0, 0, 16 * Up(t * 2));
            pose.Turn(rightTip, 0, 0, -16 * Up(t * 2 + 0.5f));
        }
        // Claw and side must belong together: right with 1, left with -1. The claw is first drawn
        // back and then thrown forward. With wide 30 on the right, a full back turns it by -18
        // about Y and -50 about Z, and a full hit by 40, 30 and 34. The body leans the opposite
        // way in each phase.
        void Swing(Pose pose, float t, int claw, int side, float wide)
        {
            Walk(pose, t, 1, 5);
            var (back, hit) = (Contour.Bump(t, 0.3f, 0.28f), Contour.Bump(t, 0.62f, 0.18f));
            pose.Turn(claw, 40 * hit, side * wide * (hit - 0.6f * back), side * (-50 * back + 34 * hit));
            pose.Turn(body, 0, side * 14 * (hit - back), side * 7 * (back - hit));
        }
        void Dizzy(Pose pose, float t)
        {
            Walk(pose, t, 1, 4);
            pose.Move(body, new Vector3(0, -0.07f * width, 0));
            pose.Turn(left, 0, 0, 42 + 6 * Sin(t));
            // The base angles mirror each other, but the sway has the same sign, so both claws
            // drift to one side together.
            pose.Turn(right, 0, 0, -42 + 6 * Sin(t));
        }
        void TurnOver(Pose pose, float t)
        {
            // The phase goes from 0 to 0.75 at half time and back to 0, so the legs kick and then
            // return to where they started.
            Walk(pose, t * 3 * (1 - t), 1, 24);
            // The factor 1.3 completes the turn at about t = 0.77, which leaves the crab lying on
            // its back for the rest. The hop below rises and is back at 0 by the end.
            pose.Turn(body, 0, 0, 180 * Maths.SmoothStep(0, 1, t * 1.3f));
            pose.Move(body, new Vector3(0, 0.12f * width * MathF.Sin(t * MathF.PI), 0));
        }
        void Collapse(Pose pose, float t)
        {
            // Down stays 0 until t = 0.5 and is 1 from 0.75, so the fall begins halfway and the
            // last quarter holds still. Walk is not called here; the legs move only as they give
            // way.
            var (up, down) = (Contour.Bump(t, 0.35f, 0.35f), Maths.SmoothStep(0, 1, (t - 0.5f) * 4));
            pose.Move(body, new Vector3(0, (0.08f * up - 0.07f * down) * width, 0));
            pose.Turn(body, -14 * down, 0, 9 * Sin(t * 4) * up);
            foreach (var leg in (int[])[oddLeft, evenLeft]) pose.Turn(leg, 0, 0, -28 * down);
            foreach (var leg in (int[])[oddRight, evenRight]) pose.Turn(leg, 0, 0, 28 * down);
            pose.Turn(left, 0, 0, 48 * down - 25 * up);
            pose.Turn(right, 0, 0, 25 * up - 48 * down);
        }
        void Attack(Pose pose, float t) { Swing(pose, t, right, 1, 30); pose.Turn(left, 0, 0, 36 * Contour.Bump(t, 0.82f, 0.15f)); }
        // Both shakes are multiplied by 1 - t and die out by the end of the clip.
        void HitReact(Pose pose, float t) { Dizzy(pose, t); pose.Turn(body, 0, 20 * Sin(t * 2) * (1 - t), 16 * Sin(t * 3) * (1 - t)); }
        void Shake(Pose pose, float t) { Walk(pose, t, 1, 30); pose.Turn(body, 0, 0, 20 * Sin(t)); }
        // "custom0" is the same walk with its steps reversed. The giant sinks down when it dies,
        // where smaller crabs turn over.
        return p.Finish(name, width,
            ("swim", 0.7f, Wrap.Loop, (pose, t) => Walk(pose, t, 1, 19)),
            ("custom0", 0.7f, Wrap.Loop, (pose, t) => Walk(pose, t, -1, 19)), ("idle", 1.4f, Wrap.Loop, Dizzy),
            ("attack", 0.9f, Wrap.Once, Attack),
            ("custom1", 0.7f, Wrap.Once, (pose, t) => Swing(pose, t, right, 1, 48)),
            ("custom2", 1.4f, Wrap.Once, (pose, t) => Swing(pose, t, left, -1, 60)),
            ("custom3", 0.4f, Wrap.Once, Dizzy), ("custom4", 0.4f, Wrap.Once, Dizzy), ("custom5", 0.4f, Wrap.Once, Dizzy),
            ("custom6", 0.4f, Wrap.Once, Dizzy),
            ("hitReact", 0.5f, Wrap.Once, HitReact),
            ("shake", 0.4f, Wrap.Loop, Shake),
            ("die", 1.2f, Wrap.Once, isGiant ? Collapse : TurnOver));
    }

    /// <summary>A round swimmer with flippers: seals and penguins.</summary>
    public static Critter Paddler(string name, float length, bool isBird, Colour back, Colour belly, Colour beak)
    {
        var p = new Puppet();
        int body = p.Bone("Body", -1, 0, 0), head = p.Bone("Head", body, 0.2f, 0.02f), tail = p.Bone("Tail", body, -0.24f, 0),
            near = p.Bone("FlipperNear", body, 0.12f, -0.03f, -0.12f), far = p.Bone("FlipperFar", body, 0.12f, -0.03f, 0.12f);
        var s = p.Shape;
        // The head's share grows from 0 at X 0.15 to 1 at 0.27, and the tail's from 0 at -0.14 to
        // 1 at -0.32. The middle of the body stays with its own bone.
        s.Bones = at =>
            at.X > 0.15f ? Pull.Between(body, head, (at.X - 0.15f) / 0.12f) : Pull.Between(body, tail, (-at.X - 0.14f) / 0.18f);
        // A bird also has the belly's colour on its face, ahead of X 0.3 and up to 0.3 in height.
        s.Patchwork(Sculptor.Sections(11, new Section(-0.42f, 0.025f, -0.025f, 0.03f), new Section(-0.25f, 0.085f, -0.085f, 0.085f),
            new Section(-0.02f, 0.145f, -0.155f, 0.14f), new Section(0.17f, 0.11f, -0.12f, 0.11f), new Section(0.26f, 0.125f, -0.075f, 0.11f),
            new Section(0.36f, 0.125f, -0.065f, 0.105f), new Section(0.45f, 0.02f, -0.03f, 0.03f)), 12,
            (at, up) => up < -0.1f || (isBird && at.X > 0.3f && up < 0.3f) ? belly : back);
        foreach (var (bone, side) in new[] { (near, -1), (far, 1) })
        {
            s = p.On(bone);
            // One fin shape serves both sides: it is mirrored first, then turned, then moved.
            // Another order would mirror the turn or the place as well.
            s.Place = Matrix4x4.CreateScale(1, 1, side) * Matrix4x4.CreateRotationX(side * 2.0f)
                * Matrix4x4.CreateTranslation(0.15f, -0.03f, side * 0.11f);
            s.Fin(new FinShape(0.1f, isBird ? 0.24f : 0.2f, 0.12f, 0.45f, 0.018f), 4, _ => back);
            s = p.On(tail);
            s.Place = Matrix4x4.CreateScale(1, 1, side) * Matrix4x4.CreateRotationX(side * 1.4f)
                * Matrix4x4.CreateTranslation(-0.36f, 0, side * 0.01f);
            // The colour beak is used for a bird's feet and beak only; a seal has hind flippers in
            // the colour of its back.
            s.Fin(new FinShape(0.05f, 0.1f, 0.11f, 0.7f, 0.012f), 3, _ => isBird ? beak : back);
            // Place would otherwise still hold when the parts of the head are made after the loop.
            s.Place = Matrix4x4.Identity;
        }
        s = p.On(head);
        if (isBird) s.Spike(new(0.42f, 0.015f, 0), new(0.54f, -0.005f, 0), Vector3.UnitZ, 0.03f, 0.028f, beak, beak);
        else
        {
            s.Ball(new(0.45f, 0.012f, 0), new Vector3(0.025f, 0.02f, 0.028f), 4, 6, _ => Hex("1A1A22"));
            // Two whiskers on each side, the second ending lower and further back.
            foreach (var side in new[] { -1, 1 })
                for (var i = 0; i < 2; i++)
                    s.Spike(new(0.42f, -0.01f, side * 0.035f), new(0.44f - i * 0.03f, -0.02f - i * 0.03f, side * 0.14f), Vector3.UnitX, 0.004f, 0.004f,
                        Hex("5A6472"), Hex("5A6472"));
        }
        p.Eyes(head, new Vector3(0.35f, 0.045f, 0.085f), isBird ? 0.03f : 0.038f, isBird ? Colour.White : Hex("2A2A34"));
        // The flippers get opposite signs, which makes them beat together as mirror images. The
        // tail trails the body by a fifth of a turn.
        void Paddle(Pose pose, float t, float far2)
        {
            pose.Turn(body, 4 * Sin(t), 0, 6 * Sin(t));
            pose.Turn(head, 0, 0, -9 * Sin(t + 0.05f));
            pose.Turn(tail, 0, 0, 20 * Sin(t - 0.2f));
            pose.Turn(near, far2 * Sin(t + 0.1f), 12 * Sin(t + 0.35f), 0);
            pose.Turn(far, -far2 * Sin(t + 0.1f), -12 * Sin(t + 0.35f), 0);
        }
        void Waddle(Pose pose, float t, float step)
        {
            // The sway 5 * Sin(t) belongs to the seal's branch only; a bird stands at a steady 82
            // degrees.
            pose.Turn(body, step * Sin(t), 0, isBird ? 82 : 22 + 5 * Sin(t));
            // Takes back the turn of the body: 82 - 82 leaves the bird's head level, and the
            // seal's about 6 degrees up.
            pose.Turn(head, 0, 0, isBird ? -82 : -16);
            pose.Turn(near, 14 + 12 * Sin(t), 0, 0);
            pose.Turn(far, -14 + 12 * Sin(t), 0, 0);
            pose.Turn(tail, 0, 0, isBird ? -30 : -14);
        }
        void Attack(Pose pose, float t) { Paddle(pose, t, 30); pose.Turn(head, 0, 0, 26 * Contour.Bump(t, 0.4f, 0.3f)); }
        void Shake(Pose pose, float t) { Paddle(pose, t, 45); pose.Turn(body, 0, 22 * Sin(t), 0); }
        // The phase t * (1 - t) rises to 0.25 and returns to 0, so the paddling stops as the body
        // rolls over.
        void Die(Pose pose, float t) { Paddle(pose, t * (1 - t), 20); pose.Turn(body, 170 * Maths.SmoothStep(0, 1, t), 0, 0); }
        // "idle", "walk" and "run" are one waddle, told apart by its roll (3, 12, 16) and the
        // length of the clip.
        return p.Finish(name, length,
            ("swim", 0.9f, Wrap.Loop, (pose, t) => Paddle(pose, t, 30)),
            ("fastSwim", 0.5f, Wrap.Loop, (pose, t) => Paddle(pose, t, 42)),
            ("idle", 1.8f, Wrap.Loop, (pose, t) => Waddle(pose, t, 3)),
            ("walk", 0.8f, Wrap.Loop, (pose, t) => Waddle(pose, t, 12)),
            ("run", 0.5f, Wrap.Loop, (pose, t) => Waddle(pose, t, 16)),
            ("attack", 0.5f, Wrap.Once, Attack),
            ("shake", 0.4f, Wrap.Loop, Shake),
            ("die", 1.2f, Wrap.Once, Die));
    }

    /// <summary>A bird with a pouch. "swim" floats with folded wings, "fly" beats them.</summary>
    public static Critter Pelican(string name, Colour body, Colour tips, Colour pouch, Action<Puppet, int, int>? adorn = null)
    {
        var p = new Puppet();
        int trunk = p.Bone("Body", -1, 0, 0), neck = p.Bone("Neck", trunk, 0.16f, 0.05f), jaw = p.Bone("Jaw", neck, 0.3f, 0.17f),
            near = p.Bone("WingNear", trunk, 0.04f, 0.07f, -0.08f), nearTip = p.Bone("WingNearTip", near, 0.02f, 0.07f, -0.33f),
            far = p.Bone("WingFar", trunk, 0.04f, 0.07f, 0.08f), farTip = p.Bone("WingFarTip", far, 0.02f, 0.07f, 0.33f),
            feet = p.Bone("Feet", trunk, -0.06f, -0.08f);
        var s = p.On(trunk);
        s.Loft(Sculptor.Sections(8, new Section(-0.34f, 0.05f, 0.01f, 0.03f), new Section(-0.12f, 0.1f, -0.08f, 0.1f),
            new Section(0.08f, 0.11f, -0.1f, 0.11f), new Section(0.22f, 0.05f, -0.05f, 0.04f)),
            9, (_, up) => up > 0.2f ? body : Colour.Lerp(body, Colour.White, 0.5f));
        // The neck passes from trunk to neck bone between X 0.13 and 0.20, so its foot stays in
        // the body while the head turns.
        s.Bones = at => Pull.Between(trunk, neck, (at.X - 0.13f) / 0.07f);
        s.Tube([new(0.14f, 0.0f, 0), new(0.22f, 0.05f, 0), new(0.2f, 0.14f, 0), new(0.25f, 0.2f, 0)], 7, t => 0.05f - 0.012f * t, _ => Colour.White);
        s = p.On(neck);
        s.Ball(new(0.27f, 0.205f, 0), new Vector3(0.06f, 0.05f, 0.05f), 6, 8, _ => Colour.White);
        s.Spike(new(0.31f, 0.205f, 0), new(0.58f, 0.17f, 0), Vector3.UnitZ, 0.03f, 0.014f, Hex("FFC23A"), Hex("F2801E"));
        p.Eyes(neck, new Vector3(0.285f, 0.222f, 0.036f), 0.02f);
        s = p.On(jaw);
        // The pouch follows the jaw bone and the beak above it the neck, so only the pouch drops
        // when the bird snaps. The top of the pouch gets a red rim.
        s.Loft(Sculptor.Sections(6, new Section(0.29f, 0.19f, 0.15f, 0.02f), new Section(0.38f, 0.188f, 0.09f, 0.032f),
            new Section(0.48f, 0.178f, 0.125f, 0.022f), new Section(0.57f, 0.165f, 0.158f, 0.005f)),
            7, (_, up) => up > 0.7f ? Hex("D9402E") : pouch);
        foreach (var (root, tip, side) in new[] { (near, nearTip, -1), (far, farTip, 1) })
        {
            // The wing passes to its tip bone between 0.28 and 0.38 from the middle. Abs makes one
            // rule fit both sides.
            s.Bones = at => Pull.Between(root, tip, (MathF.Abs(at.Z) - 0.28f) / 0.1f);
            s.NewSurface();
            // The sheet is drawn for negative Z, so near keeps it as it is (scale 1) and far
            // mirrors it (-1).
            s.Place = Matrix4x4.CreateScale(1, 1, -side);
            // A wing is two sheets, one for each face. The second counts its columns backwards,
            // which turns it to face the other way.
            for (var face = 0; face < 2; face++)
            {
                s.NewSurface();
                s.Sheet(10, 3, (r, c) =>
                {
                    var t = r / 9f;
                    var k = (face == 0 ? c : 2 - c) / 2f;
                    // Its hind edge is made of feathers, which are longest at the hand.
                    var feather = k < 1 ? 0 : r % 2 == 0 ? -0.03f - 0.03f * t : 0.02f + 0.05f * t;
                    var chord = 0.2f * (1 - 0.6f * t * t) + feather;
                    var front = 0.13f + 0.05f * MathF.Sin(t * MathF.PI) - 0.13f * t * t;
                    // Both faces meet at the edges, where the sine is 0, and part in the middle by
                    // their different bulge. The rows beyond t 0.75, which are 7 to 9, and the
                    // whole hind edge have the colour of the tips.
                    return (new Vector3(front - chord * k, 0.075f + 0.02f * MathF.Sin(k * MathF.PI) * (face == 0 ? 1 : 0.2f), -0.07f - 0.6f * t),
                        t > 0.75f || k == 1 ? tips : k == 0 ? Colour.Lerp(body, Colour.White, 0.5f) : body);
                });
            }
            // The wing's mirror must be undone before the foot, which already puts side into its
            // own places.
            s.Place = Matrix4x4.Identity;
            p.On(feet).Leaf(Hex("F2801E"), Hex("FFB02A"), new(-0.05f, -0.07f, side * 0.04f), new(-0.12f, -0.15f, side * 0.06f),
                new(-0.06f, -0.17f, side * 0.04f), new(-0.02f, -0.14f, side * 0.03f));
        }
        // Comes when the bird's bones and shapes are done but before Finish scales them. The
        // Sculptor still follows the feet here, so adorn has to choose a bone itself.
        adorn?.Invoke(p, trunk, neck);
        // Fold 0 spreads the wings and 1 lays them back by 78 degrees. The two sides get opposite
        // signs.
        void Wings(Pose pose, float fold, float beat, float bend)
        {
            pose.Turn(near, -beat, 78 * fold, 0);
            pose.Turn(far, beat, -78 * fold, 0);
            pose.Turn(nearTip, -bend, 12 * fold, 0);
            pose.Turn(farTip, bend, -12 * fold, 0);
        }
        void Fly(Pose pose, float t, float far2)
        {
            // The wing tips follow the wings 0.18 of a turn later, with nine tenths of their
            // swing, so the beat seems to run outwards.
            Wings(pose, 0, far2 * Sin(t), far2 * 0.9f * Sin(t - 0.18f));
            pose.Move(trunk, new Vector3(0, -0.05f * Sin(t), 0));
            pose.Turn(feet, 0, 0, 55);
            pose.Turn(neck, 0, 0, 5 * Sin(t + 0.3f));
        }
        void Float(Pose pose, float t)
        {
            Wings(pose, 1, 14, 0);
            pose.Turn(trunk, 4 * Sin(t), 0, 3 * Sin(t + 0.2f));
            pose.Turn(neck, 0, 9 * Sin(t * 1), 0);
            // The feet paddle three times in each cycle, a whole number, so the loop still closes.
            pose.Turn(feet, 0, 0, 24 * Sin(t * 3));
        }
        void Attack(Pose pose, float t) { Fly(pose, t, 20); pose.Turn(jaw, 0, 0, -34 * Contour.Bump(t, 0.4f, 0.35f)); }
        void Die(Pose pose, float t) { Fly(pose, t * (1 - t), 30); pose.Turn(trunk, 160 * t, 0, -30 * t); }
        // "fly", "panicSwim" and "shake" are the same flight with wider beats (40, 55, 60) in
        // clips of 0.7 or 0.35 seconds.
        return p.Finish(name, 1.5f, ("swim", 2.4f, Wrap.Loop, Float), ("fly", 0.7f, Wrap.Loop, (pose, t) => Fly(pose, t, 40)),
            ("idle", 2.4f, Wrap.Loop, Float), ("panicSwim", 0.35f, Wrap.Loop, (pose, t) => Fly(pose, t, 55)),
            ("attack", 0.5f, Wrap.Once, Attack),
            ("shake", 0.35f, Wrap.Loop, (pose, t) => Fly(pose, t, 60)),
            ("die", 1, Wrap.Once, Die));
    }
}
