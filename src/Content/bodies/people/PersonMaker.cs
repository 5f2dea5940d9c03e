/*
 * Sculpts a person from a PersonLook as one skinned mesh and joins it to the clips of its role.
 * Make runs the steps in turn on one shared Sculptor: torso, limbs, face, hair, diving gear, then
 * the look's own costume, and only then builds the mesh. The steps share the sculptor's Place and
 * Bones, which keep their values until set again, so a step that moves Place has to put it back.
 * Fasten serves finished models: it hangs a separate object on a bone, using the same rig that
 * shaped the body.
 */
using SharkTide.Content.bodies.fish;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.people;

/// <summary>Builds people. The middle of the body is the origin, the feet stand at y = -0.9, the face looks to +x.</summary>
public sealed class PersonMaker
{
    /// <summary>
    /// These are indexes into the rig below, so both must keep the same order. The hand and foot
    /// bones pivot at the elbow and the knee: HandNear rests at y -0.18 + 0.16 + 0.24 - 0.25 =
    /// -0.03, where Limbs puts the elbow, and so it carries the whole forearm.
    /// </summary>
    public const int Hips = 0, Chest = 1, Head = 2, ArmNear = 3, HandNear = 4, ArmFar = 5, HandFar = 6, LegNear = 7, FootNear = 8,
        LegFar = 9, FootFar = 10;

    /// <summary>The bone of a board or a ring, which does not move with the hips.</summary>
    public const int Ride = 11;

    public const float Soles = -0.9f;

    /// <summary>The middle of the right fist while the arm hangs.</summary>
    public static readonly Vector3 Fist = new(0.07f, -0.31f, -0.27f);

    /// <summary>
    /// Offsets are from the parent, and a parent stands before its children. Fasten subtracts the
    /// summed rest position, so the fist at y -0.31 becomes -0.28 below the elbow bone. Moving a
    /// joint here means moving the matching points in Limbs.
    /// </summary>
    private static readonly Rig rig = new(
        new BoneRest("Bip002", -1, new Vector3(0, -0.18f, 0)), new BoneRest("Spine", Hips, new Vector3(0, 0.16f, 0)),
        new BoneRest("Bip002 Head", Chest, new Vector3(0, 0.34f, 0)),
        new BoneRest("ArmNear", Chest, new Vector3(0, 0.24f, -0.19f)),
        new BoneRest("Bip002 R Finger0Nub", ArmNear, new Vector3(0.02f, -0.25f, -0.07f)),
        new BoneRest("ArmFar", Chest, new Vector3(0, 0.24f, 0.19f)),
        new BoneRest("HandFar", ArmFar, new Vector3(0.02f, -0.25f, 0.07f)),
        new BoneRest("LegNear", Hips, new Vector3(0, -0.03f, -0.09f)),
        new BoneRest("FootNear", LegNear, new Vector3(0, -0.32f, 0)),
        new BoneRest("LegFar", Hips, new Vector3(0, -0.03f, 0.09f)), new BoneRest("FootFar", LegFar, new Vector3(0, -0.32f, 0)),
        new BoneRest("Ride", -1, new Vector3(0, Soles, 0)));

    private readonly Sculptor s = new() { HasBones = true };
    private readonly PersonLook look;

    private PersonMaker(PersonLook look) => this.look = look;

    public static Critter Make(PersonLook look)
    {
        var maker = new PersonMaker(look);
        maker.Body();
        maker.Limbs();
        maker.Face();
        maker.Hairs();
        maker.Gear();
        // The costume starts in plain body coordinates. Bones is not reset here: it holds the
        // torso's blend, or the far foot's pull if flippers were made.
        maker.s.Place = Matrix4x4.Identity;
        look.Costume?.Invoke(maker.s);
        var mesh = maker.s.Build("person " + look.Name, 0.4f);
        // Whoever walks is put on the ground by the bottom of this box; a surfer stands a whole body higher.
        mesh.Low = mesh.Low.WithY(Soles);
        // Max works on each axis, so this only ever enlarges the box. A bare head ends at 0.85,
        // and a costume taller than the limit keeps its height.
        mesh.High = Vector3.Max(mesh.High, new Vector3(1, look.Role == Role.Surfer ? 2.1f : 1.3f, 0));
        return new Critter(mesh, PersonClips.Make(rig, look.Role), 2.1f);
    }

    /// <summary>Puts an object on a bone, at a place of the body at rest.</summary>
    public static Thing Fasten(Thing model, int bone, string name, Vector3 at) =>
        new(name, model.FindBelow(rig[bone].Name)) { LocalPosition = at - rig.RestPoses[bone].Translation };

    private void Body()
    {
        var top = look.Top ?? look.Skin;
        // Passes the skin from hips to chest between y -0.10 and 0.04, so the torso bends there
        // instead of breaking; the waist ring at 0.02 follows the chest by about 0.86.
        s.Bones = static p => Pull.Between(Hips, Chest, (p.Y + 0.10f) / 0.14f);
        // A waist overrides the belly here, but the ring below still widens with it once Belly
        // passes about 1.05.
        var waist = look.HasWaist ? 0.115f : 0.155f * look.Belly;
        (float r, float y)[] outline = [(0.02f, 0.36f), (0.07f, 0.35f), (0.165f, 0.29f), (0.175f, 0.17f), (waist, 0.02f),
            (0.165f * MathF.Max(1, look.Belly * 0.95f), -0.13f), (0.155f, -0.23f), (0.03f, -0.30f)];
        for (var i = 0; i + 1 < outline.Length; i++)
        {
            // Bands keep the edges of the clothes clean; a shared surface keeps the body smooth.
            if (i == 0) bodySurface = s.NewSurface(); else s.ContinueSurface(bodySurface);
            // Band 0 is the neck. Band 3, from y 0.17 to 0.02, is the midriff, bare only for a
            // two-piece: a waist and a top, but no trousers.
            var isBare = i == 0 || i == 3 && look.HasWaist && look.Top != null && look.Legs == null;
            var colour = i >= 4 ? look.Trunks : isBare ? look.Skin : top;
            Ring(outline[i], outline[i + 1], colour);
        }
    }

    private int bodySurface;

    private void Ring((float r, float y) upper, (float r, float y) lower, Colour colour) => s.Sheet(2, 10, (r, c) =>
    {
        var (radius, y) = r == 0 ? upper : lower;
        // Column 9 wraps to the angle of column 0, so the ring closes without a gap.
        var angle = c % 9 * MathF.Tau / 9;
        return (new Vector3(MathF.Cos(angle) * radius * 0.85f, y, -MathF.Sin(angle) * radius), colour);
    });

    private void Limbs()
    {
        foreach (var side in new[] { -1, 1 })
        {
            var (arm, hand, leg, foot) = side < 0 ? (ArmNear, HandNear, LegNear, FootNear) : (ArmFar, HandFar, LegFar, FootFar);
            var shoulder = new Vector3(0, 0.23f, side * 0.17f);
            var elbow = new Vector3(0.02f, -0.03f, side * 0.26f);
            var palm = new Vector3(0.06f, -0.27f, side * 0.27f);
            // A top has sleeves unless it is worn with a waist and without trousers; that case
            // leaves the arms bare.
            var sleeve = look.Top is { } cloth && (look.Legs != null || !look.HasWaist) ? cloth : look.Skin;
            // The forearm bone takes over between t = 0.2 and 0.45, which rounds the bend of the
            // elbow. Past 0.9 the tube shrinks to a stub that the ball of the hand hides.
            s.Tube([shoulder, elbow, palm, palm + new Vector3(0, -0.05f, 0)], 5,
                t => 0.055f * (t > 0.9f ? 0.2f : 1.05f - 0.25f * t), t => t < 0.5f ? sleeve : look.HasTank ? cloth2 : look.Skin,
                t => Pull.Between(arm, hand, (t - 0.2f) * 4));
            s.Ball(palm + new Vector3(0.01f, -0.03f, 0), new Vector3(0.055f), 3, 5, _ => look.Skin, Pull.One(hand));
            var hip = new Vector3(0, -0.2f, side * 0.09f);
            var knee = new Vector3(0.01f, -0.53f, side * 0.10f);
            var ankle = new Vector3(-0.01f, -0.83f, side * 0.10f);
            var trousers = look.Legs ?? look.Skin;
            // The lower bone takes over between t = 0.35 and 0.6; the knee, about half way,
            // follows it by some 0.6.
            s.Tube([hip, knee, ankle], 6, t => 0.085f * (1 - 0.38f * t), t => t < 0.3f ? look.Trunks : trousers,
                t => Pull.Between(leg, foot, (t - 0.35f) * 4));
            if (look.HasTank) Flipper(ankle, foot);
            else s.Ball(ankle + new Vector3(0.05f, -0.035f, 0), new Vector3(0.105f, 0.04f, 0.055f), 3, 7,
                _ => look.Legs != null ? Hex("3A2E2A") : look.Skin, Pull.One(foot));
        }
    }

    private Colour cloth2 => (look.Top ?? look.Skin) * 0.8f;

    private void Flipper(Vector3 ankle, int foot)
    {
        var colour = Hex("FFD22E");
        // Box is given no pull of its own, so the foot's must be set as the shared one first.
        s.Bones = _ => Pull.One(foot);
        s.Box(ankle + new Vector3(0.14f, -0.04f, 0), new Vector3(0.2f, 0.018f, 0.075f),
            p => p.X > ankle.X + 0.2f ? Hex("FF8A1F") : colour);
    }

    private void Face()
    {
        var head = Pull.One(Head);
        s.Ball(new Vector3(0.01f, 0.60f, 0), new Vector3(0.235f, 0.25f, 0.235f), 7, 10, _ => look.Skin, head);
        s.Ball(new Vector3(0.25f, 0.575f, 0), new Vector3(0.035f), 3, 5, _ => Colour.Lerp(look.Skin, Hex("FF7A5A"), 0.3f), head);
        foreach (var side in new[] { -1, 1 })
        {
            var gaze = new Vector3(0.82f, 0.12f, side * 0.55f).Unit();
            var eye = new Vector3(0.01f, 0.60f, 0) + gaze * 0.2f;
            s.Cap(eye, 0.062f, gaze, 85, 7, Colour.White, Colour.White, head);
            // The pupil's radius is 0.004 larger than the white's, which keeps it in front instead
            // of flickering in the same surface. The added x turns both pupils a little inwards,
            // to the front.
            s.Cap(eye, 0.066f, gaze + new Vector3(0.15f, 0, 0), 42, 6, Hex("1A1A22"), Hex("1A1A22"), head);
            s.Ball(new Vector3(0, 0.58f, side * 0.235f), new Vector3(0.035f, 0.045f, 0.025f), 3, 5, _ => look.Skin * 0.95f, head);
        }
        var mouth = new Vector3(0.82f, -0.42f, 0).Unit();
        s.Cap(new Vector3(0.01f, 0.60f, 0) + mouth * 0.17f, 0.078f, mouth, 58, 7, Hex("8A2A32"), Hex("A83A40"), head);
        if (!look.HasBeard) return;
        s.Ball(new Vector3(0.05f, 0.46f, 0), new Vector3(0.19f, 0.135f, 0.2f), 5, 8, _ => look.HairColour, head);
    }

    private void Hairs()
    {
        var head = Pull.One(Head);
        Vector3 middle = new(-0.01f, 0.62f, 0), back = new Vector3(-0.55f, 0.85f, 0).Unit();
        var colour = look.HairColour;
        switch (look.Hair)
        {
            case Hair.None: break;
            case Hair.Cap:
                s.Cap(middle, 0.262f, new Vector3(-0.1f, 1, 0), 78, 9, look.HatColour, look.HatColour, head, 3);
                s.Ball(middle + new Vector3(0.24f, 0.07f, 0), new Vector3(0.14f, 0.02f, 0.15f), 3, 7, _ => look.HatColour * 0.85f, head);
                break;
            case Hair.Straw or Hair.Captain:
                var isCaptain = look.Hair == Hair.Captain;
                Colour cloth = isCaptain ? Colour.White : Hex("F0CE7A"), band = isCaptain ? Hex("1E2E56") : Hex("E8502E");
                // Lathe turns about the origin of Place, so the hat's heights count from here. The
                // reset below must come before the hair under the straw hat, which is given in
                // body coordinates.
                s.Place = Matrix4x4.CreateTranslation(middle + new Vector3(0, 0.13f, 0));
                s.Lathe(isCaptain ? [(0.01f, 0.2f), (0.27f, 0.18f), (0.25f, 0.08f)] : [(0.01f, 0.19f), (0.15f, 0.18f), (0.2f, 0.07f)], 10, _ => cloth, head);
                s.Lathe(isCaptain ? [(0.25f, 0.09f), (0.245f, -0.02f)] : [(0.2f, 0.075f), (0.215f, 0.015f)], 10, _ => band, head);
                if (!isCaptain) s.Lathe([(0.2f, 0.03f), (0.42f, -0.02f), (0.42f, -0.035f), (0.2f, 0)], 11, _ => cloth, head);
                else s.Ball(new Vector3(0.24f, -0.01f, 0), new Vector3(0.11f, 0.02f, 0.15f), 3, 8, _ => Hex("14203C"), head);
                s.Place = Matrix4x4.Identity;
                if (!isCaptain) s.Cap(middle, 0.25f, back, 95, 9, colour, colour, head, 3);
                break;
            default:
                // Short, Long, Bun and Curly share this cap and add to it; a new kind of hair
                // without a case would get it too. Its radius of 0.262 clears the head's 0.25.
                s.Cap(middle, 0.262f, back, look.Hair == Hair.Short ? 82 : 92, 11, colour, colour * 0.9f, head, 3);
                if (look.Hair == Hair.Long)
                    s.Tube([new(-0.12f, 0.72f, 0), new(-0.22f, 0.5f, 0), new(-0.23f, 0.25f, 0), new(-0.19f, 0.08f, 0)], 7, t => 0.15f * (1.1f - t),
                        _ => colour, _ => head);
                if (look.Hair == Hair.Bun) s.Ball(new Vector3(-0.13f, 0.90f, 0), 0.095f, 5, colour, head);
                // Steps of 2.4 radians, about 137 degrees, scatter the seven curls round the crown
                // without stacking them, while each sits 0.012 lower than the last.
                if (look.Hair == Hair.Curly)
                    for (var i = 0; i < 7; i++)
                        s.Ball(middle + new Vector3(-0.06f + 0.17f * MathF.Cos(i * 2.4f), 0.2f - 0.012f * i, 0.2f * MathF.Sin(i * 2.4f)),
                            0.09f, 3, colour, head);
                break;
        }
    }

    /// <summary>A diving mask with a bright pane, and the hose.</summary>
    private void Gear()
    {
        if (!look.HasTank) return;
        s.Ball(new Vector3(0.15f, 0.62f, 0), new Vector3(0.125f, 0.105f, 0.205f), 5, 9,
            p => p.X > 0.5f ? Hex("9AEBFF") : Hex("232A36"), Pull.One(Head));
        // The hose runs from the mouth to the top of the near tank. It follows the head at first
        // and the chest alone from t = 2/3, so its end stays by the tank, which hangs on the
        // chest.
        s.Tube([new(0.24f, 0.46f, 0), new(0.16f, 0.36f, -0.14f), new(-0.05f, 0.38f, -0.19f), new(-0.21f, 0.34f, -0.07f)], 4,
            _ => 0.022f, _ => Hex("232A36"), t => Pull.Between(Head, Chest, t * 1.5f));
    }
}
