/*
 * Builds a snapping fish from a FishLook: one mesh, five bones and the clips that move them. Make
 * lays two skins over one outline, the upper following the spine and the lower bound to the jaw,
 * then adds teeth, fins, eyes and extras, and scales the lot. The order matters, since the Bones
 * and Warp set on the Sculptor hold until they are set again. Shapes are drawn for a length of 1,
 * while the joints are multiplied by the length by hand.
 */
namespace SharkTide.Content.bodies.fish;

/// <summary>Fish that snap: a body with a jaw that opens, and a spine that bends.</summary>
public static class BiterMaker
{
    private const float TurnSeconds = 0.36f;
    /// <summary>
    /// These are places in the list of bones that Make gives to Rig, where the parents use them
    /// too, so both must keep one order.
    /// </summary>
    private const int Body = 0, Head = 1, Jaw = 2, Tail1 = 3, Tail2 = 4;

    public static Critter Make(FishLook look)
    {
        var s = new Sculptor { HasBones = true, Bones = p => Spine(p.X) };
        var lip = look.Lip;
        var outline = Sculptor.Sections(look.Rings, look.Outline);
        var corner = look.Mouth;
        // One outline for both jaws: the upper one keeps what lies above the mouth line, the lower one what lies below.
        var at = Between(outline, corner);
        // Sections within 0.02 of the mouth corner are dropped, so that the ones put in at the
        // corner and 0.004 ahead of it keep their order along the body.
        var behind = Array.FindAll(outline, o => o.X < corner - 0.02f);
        var front = Array.FindAll(outline, o => o.X > corner + 0.02f);
        var red = Colour.Hex("B3263C");
        // Ahead of the corner, whatever hangs below the lip is pushed up to it, which makes the
        // flat roof of the mouth. The limit lies between the two sections at the corner, so the
        // step is sheer.
        s.Warp = p => p.X > corner + 0.002f ? p with { Y = MathF.Max(p.Y, lip) } : p;
        s.Patchwork(FishMaker.Closed([.. behind, at, at with { X = corner + 0.004f }, .. front]), look.Around,
            (p, up) => FishMaker.Wet(p.X > corner && p.Y < lip && up < -0.6f ? red : look.Paint(p, up)));

        s.Bones = static _ => Pull.One(Jaw);
        // The lower jaw stops 0.004 short of the lip, so that the two flat faces do not coincide.
        // The underbite shifts only what lies ahead of the corner, and the hinge end stays put.
        s.Warp = p => p with { Y = MathF.Min(p.Y, lip - 0.004f), X = p.X + (p.X > corner + 0.01f ? look.Underbite : 0) };
        Section Inside(Section o) => o with { Bottom = o.Bottom + 0.004f, HalfWidth = o.HalfWidth * 0.96f };
        // The jaw begins 0.06 behind the corner at 0.7 of the width there, so that its root tucks
        // into the body.
        s.Patchwork(
            FishMaker.Closed([Inside(Between(outline, corner - 0.06f)) with { HalfWidth = at.HalfWidth * 0.7f }, Inside(at),
                .. Array.ConvertAll(front, Inside)]),
            look.Around, (p, _) => FishMaker.Wet(p.Y > lip ? red : look.Paint(p, -0.9f)));
        s.Warp = null;
        Teeth(s, look, outline);
        s.Bones = static p => Spine(p.X);
        FishMaker.Fins(s, look);
        FishMaker.Eyes(s, look, Pull.One(Head));
        look.Extra?.Invoke(s);
        s.Resize(look.Length, Vector3.Zero);

        var l = look.Length;
        // Each joint is measured from its parent. The head is at 0.05 + 0.13 = 0.18, and taking
        // 0.18 from the corner puts the hinge of the jaw at the corner itself, so the two must
        // change together.
        var rig = new Rig(new BoneRest("Body", -1, new Vector3(0.05f * l, 0, 0)),
            new BoneRest("Head", Body, new Vector3(0.13f * l, 0, 0)),
            new BoneRest("Jaw", Head, new Vector3((corner - 0.18f) * l, lip * l, 0)),
            new BoneRest("Tail1", Body, new Vector3(-0.17f * l, 0, 0)),
            new BoneRest("Tail2", Tail1, new Vector3(-0.17f * l, 0, 0)));
        return new Critter(s.Build("fish " + look.Name, l * 0.15f), Clips(rig, look), l * 0.65f);
    }

    private static void Teeth(Sculptor s, FishLook look, Section[] outline)
    {
        var width = Contour.Through(Array.ConvertAll(outline, o => (o.X, o.HalfWidth)));
        for (var i = 0; i < look.Teeth; i++)
        {
            // The half sets each tooth in the middle of an equal share of the jaw: four stand at
            // 1/8, 3/8, 5/8 and 7/8 of the way.
            var x = Maths.LerpFree(look.Mouth + 0.03f, 0.485f, (i + 0.5f) / look.Teeth);
            var tall = look.ToothSize * (0.6f + 0.4f * (i % 2));
            foreach (var side in new[] { -1, 1 })
            {
                var z = side * width.At(x) * 0.8f;
                s.Spike(new(x, look.Lip + 0.003f, z), new(x - 0.003f, look.Lip - tall, z), Vector3.UnitX, 0.009f, 0.006f,
                    Colour.White, Colour.White, Pull.One(Head));
                // The warp is off by now, so the underbite is added by hand to keep these teeth on
                // their jaw. Their roots start 0.004 beneath its flat face.
                s.Spike(new(x + 0.01f + look.Underbite, look.Lip - 0.008f, z),
                    new(x + 0.008f + look.Underbite, look.Lip + tall * 0.8f, z), Vector3.UnitX, 0.009f, 0.006f, Colour.White,
                    Colour.White, Pull.One(Jaw));
            }
        }
    }

    private static Section Between(Section[] outline, float x)
    {
        float At(Func<Section, float> value) => Contour.Through(Array.ConvertAll(outline, o => (o.X, value(o)))).At(x);
        return new Section(x, At(static o => o.Top), At(static o => o.Bottom), At(static o => o.HalfWidth));
    }

    /// <summary>
    /// Neighbouring ranges agree where they meet: the blend into Tail1 is full at -0.2, before
    /// Tail2 begins at -0.24. Each blend surrounds its joint, as 0.08 to 0.26 does that of the head
    /// at 0.18, so move them together.
    /// </summary>
    private static Pull Spine(float x) => x switch
    {
        > 0.08f => Pull.Between(Body, Head, Maths.SmoothStep(0, 1, (x - 0.08f) / 0.18f)),
        > -0.06f => Pull.One(Body),
        > -0.24f => Pull.Between(Body, Tail1, Maths.SmoothStep(0, 1, (-0.06f - x) / 0.14f)),
        _ => Pull.Between(Tail1, Tail2, Maths.SmoothStep(0, 1, (-0.24f - x) / 0.12f)),
    };

    private static ClipSet Clips(Rig rig, FishLook look)
    {
        // A whole number of beats fits the two seconds, so that the loop closes without a jump: a
        // Beat of 10 gives 20 / 6.28 = 3.18, thus 3.
        var beats = MathF.Max(1, MathF.Round(look.Beat * 2 / MathF.Tau));
        // Further back the sine comes later and swings wider, so the bend runs down to the tail:
        // at 13 degrees Tail1 swings 13 and Tail2 22.1.
        void Wave(Pose pose, float p, float degrees)
        {
            pose.Turn(Body, 2 * MathF.Sin(p), degrees * 0.35f * MathF.Sin(p + 0.3f), 0);
            pose.Turn(Head, 0, -degrees * 0.6f * MathF.Sin(p + 0.5f), 0);
            pose.Turn(Tail1, 0, degrees * MathF.Sin(p - 0.9f), 0);
            pose.Turn(Tail2, 0, degrees * 1.7f * MathF.Sin(p - 1.8f), 0);
        }
        return new ClipSet(rig,
            new Clip("swim", 2, Wrap.Loop, (pose, t) =>
            {
                Wave(pose, t / 2 * MathF.Tau * beats, 13);
                pose.Turn(Jaw, 0, 0, -3 - 2 * MathF.Sin(t * MathF.Tau));
            }),
            new Clip("fastSwim", 2, Wrap.Loop, (pose, t) => Wave(pose, t / 2 * MathF.Tau * beats * 2, 16)),
            new Clip("attack", 0.5f, Wrap.Once, (pose, t) =>
            {
                Wave(pose, t * MathF.Tau * 3, 12);
                // The jaw is wide open after 1/7 second, holds until 0.28 and is shut by about
                // 0.35.
                var open = Maths.SmoothStep(0, 1, t * 7) * (1 - Maths.SmoothStep(0, 1, (t - 0.28f) * 14));
                pose.Turn(Jaw, 0, 0, -38 * open);
                pose.Turn(Head, 0, 0, 14 * open);
            }),
            new Clip("horizontalTurn", TurnSeconds, Wrap.Once, (pose, t) =>
            {
                var (head, tail) = (Contour.Bump(t / TurnSeconds, 0.35f, 0.35f), Contour.Bump(t / TurnSeconds, 0.5f, 0.5f));
                // The phase reaches zero as the turn ends, which is where swim begins, so the one
                // can pass into the other.
                Wave(pose, (t - TurnSeconds) / 2 * MathF.Tau * beats, 13);
                pose.Turn(Head, 0, 40 * pose.Side * head, 0);
                pose.Turn(Tail1, 0, -46 * pose.Side * tail, 0);
                pose.Turn(Tail2, 0, -52 * pose.Side * tail, 0);
                pose.Turn(Jaw, 0, 0, -3);
            }),
            new Clip("shake", 0.3f, Wrap.Loop, (pose, t) =>
            {
                var p = t / 0.3f * MathF.Tau;
                Wave(pose, p, 20);
                pose.Turn(Head, 0, 26 * MathF.Sin(p), 0);
                pose.Turn(Jaw, 0, 0, -12);
            }),
            new Clip("hitReact", 0.4f, Wrap.Once, (pose, t) =>
            {
                // Climbs for 1/12 second to about 0.67, then falls evenly to zero, so the body
                // rolls some 13 degrees at most.
                var hurt = (1 - t / 0.4f) * MathF.Sin(MathF.Min(1, t * 12));
                Wave(pose, t * MathF.Tau * 4, 12);
                pose.Turn(Body, 20 * hurt, 0, 16 * hurt);
                pose.Turn(Jaw, 0, 0, -26 * hurt);
            }),
            new Clip("die", 1.3f, Wrap.Once, (pose, t) =>
            {
                // The beat fades as the roll grows. Both are done at 1.1 seconds, and the last 0.2
                // hold the fish belly up.
                var limp = Maths.SmoothStep(0, 1, t / 1.1f);
                Wave(pose, t * MathF.Tau * 2, 16 * (1 - limp));
                pose.Turn(Body, 165 * limp, 0, -10 * limp);
                pose.Turn(Jaw, 0, 0, -24 * limp);
                pose.Turn(Tail2, 0, 0, 12 * limp);
            }));
    }
}
