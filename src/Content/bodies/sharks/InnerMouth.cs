/*
 * Builds a small pair of jaws on a stalk, with its own three bones and one clip. Make shapes
 * stalk, jaws and teeth in one Sculptor, tying them to bones by number, then joins the mesh to a
 * rig whose bones must come in that same order.
 */
using SharkTide.Content.bodies.fish;

namespace SharkTide.Content.bodies.sharks;

/// <summary>A small pair of jaws on a stalk that lives in another mouth.</summary>
public static class InnerMouth
{
    /// <summary>
    /// Places in the rig below; keep both orders alike.
    /// </summary>
    public const int Stalk = 0, Upper = 1, Lower = 2;

    public static Critter Make()
    {
        var s = new Sculptor { HasBones = true };
        Colour skin = Colour.Hex("2FB98C"), inside = Colour.Hex("7AF0B0");
        s.Tube([new(-0.5f, 0, 0), new(-0.25f, 0, 0), new(0, 0, 0)], 7, static _ => 0.075f, t => t > 0.4f ? skin : skin * 0.6f,
            static t => Pull.One(t > 0.9f ? Upper : Stalk));
        foreach (var (bone, up) in new[] { (Upper, 1), (Lower, -1) })
        {
            // Holds for the jaw and its teeth alike, until the next pass sets the other bone.
            s.Bones = _ => Pull.One(bone);
            s.Patchwork([new(-0.05f, up > 0 ? 0.08f : 0, up > 0 ? 0 : -0.08f, 0.07f), new(0.08f, up > 0 ? 0.11f : 0, up > 0 ? 0 : -0.1f, 0.105f),
                new(0.2f, up > 0 ? 0.08f : 0, up > 0 ? 0 : -0.07f, 0.08f), new(0.27f, up * 0.02f + 0.004f, up * 0.02f - 0.004f, 0.02f)], 7,
                (_, height) => height * up < -0.5f ? inside : skin);
            for (var i = 0; i < 4; i++)
                foreach (var side in new[] { -1, 1 })
                {
                    var foot = new Vector3(0.07f + i * 0.05f, 0, side * (0.085f - i * 0.014f));
                    s.Spike(foot, foot + new Vector3(0.01f, -up * 0.055f, 0), Vector3.UnitX, 0.016f, 0.01f, Colour.White, Colour.White);
                }
        }
        var rig = new Rig(new BoneRest("bone-mouth-stalk", -1, Vector3.Zero),
            new BoneRest("bone-mouth-upper", Stalk, Vector3.Zero), new BoneRest("bone-mouth-lower", Stalk, Vector3.Zero));
        return new Critter(s.Build("inner mouth", 1),
            new ClipSet(rig, new Clip("mouth attack", 0.6f, Wrap.Once, static (pose, time) =>
        {
            var t = time / 0.6f;
            // Out by t = 0.31, held until 0.58, back by 0.96. The jaws open around 0.24, while the
            // stalk is still shooting forward.
            var far = Maths.SmoothStep(0, 1, t * 3.2f) * (1 - Maths.SmoothStep(0, 1, (t - 0.58f) * 2.6f));
            var open = Contour.Bump(t, 0.24f, 0.2f);
            pose.Move(Stalk, new Vector3(1.35f * far, 0, 0));
            pose.Turn(Upper, 0, 0, 42 * open);
            pose.Turn(Lower, 0, 0, -42 * open);
        })), 1.6f);
    }
}
