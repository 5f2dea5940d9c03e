/*
 * Builds the skateboard as three bones, a deck with two pairs of wheels below it, and the clips
 * that open, roll and flip it. AddBoard puts the animated model on a child of the root, while
 * voices, collider and SkateBoard sit on the root itself, so no clip moves the collider.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

/// <summary>A skateboard. Folded it clings to the belly; open, its wheels reach as far down as its collider.</summary>
public static partial class Wardrobe
{
    /// <summary>
    /// Indices into the rig: they must keep the order in which BoardClips lists its bones, because
    /// meshes and poses both use them.
    /// </summary>
    private const int Deck = 0, FrontWheels = 1, BackWheels = 2;

    private static void Skateboard(Sculptor s) => Straps(s, 0.3f);

    private static void AddBoard(Thing root)
    {
        AddVoices(root, 2);
        var clips = Bodies.Once("skateboard clips", BoardClips);
        var model = Part(root, "Board");
        var bones = clips.Rig.MakeBones(model);
        Show(bones[Deck], "deck", DeckOfBoard);
        Show(bones[FrontWheels], "wheels", Wheels);
        Show(bones[BackWheels], "wheels", Wheels);
        var player = model.Add<ClipPlayer>();
        player.Reach = 2;
        player.Bind(clips, bones);
        var capsule = root.Add<CapsuleCollider>();
        capsule.Axis = Axis.X;
        capsule.Height = 3.6f;
        capsule.Radius = 0;
        root.Add<SkateBoard>().m_collider = capsule;
    }

    private static ClipSet BoardClips()
    {
        // Wheels are placed relative to the deck, their parent: -0.72 - 0.29 puts the axles at
        // -1.01, and a wheel's radius of 0.1 ends at -1.11.
        var rig = new Rig(new("Deck", -1, new Vector3(0.1f, -0.72f, 0)), new("FrontWheels", Deck, new Vector3(0.72f, -0.29f, 0)),
            new("BackWheels", Deck, new Vector3(-0.72f, -0.29f, 0)));
        return new ClipSet(rig,
            new Clip("skateboard-open", 0.5f, Wrap.Hold, static (pose, time) =>
            {
                // Runs from 1 to 0 over the clip. Halfway, at 0.25 s, it is 0.5: the deck is
                // lifted by 0.04 and has 0.775 of its size.
                var folded = 1 - Maths.SmoothStep(0, 1, time / 0.5f);
                pose.Move(Deck, new Vector3(0, 0.08f * folded, 0));
                pose.Grow(Deck, 1 - 0.45f * folded);
            }),
            new Clip("skateboard-moving", 0.5f, Wrap.Loop, static (pose, time) =>
            {
                // In 0.5 s this makes -360 degrees, one whole turn, so the loop closes without a
                // jump.
                pose.Turn(FrontWheels, 0, 0, -720 * time);
                pose.Turn(BackWheels, 0, 0, -720 * time);
            }),
            new Clip("skateboard-flip", 0.6f, Wrap.Once, static (pose, time) =>
            {
                pose.Move(Deck, new Vector3(0, -0.5f * MathF.Sin(time / 0.6f * MathF.PI), 0));
                // The turn is complete at 0.55 s, a little before the clip ends; the last 0.05 s
                // rely on SmoothStep staying at 360.
                pose.Turn(Deck, Maths.SmoothStep(0, 360, time / 0.55f), 0, 0);
            }));
    }

    private static void DeckOfBoard(Sculptor s)
    {
        static Section Cut(float x, float y, float half) => new(x, y + 0.06f, y - 0.06f, half);
        s.Patchwork([Cut(-1.36f, 0.2f, 0.05f), Cut(-1.28f, 0.16f, 0.3f), Cut(-1, 0.02f, 0.44f), Cut(-0.5f, 0, 0.45f), Cut(0, 0, 0.45f),
                Cut(0.5f, 0, 0.45f), Cut(1, 0.02f, 0.44f), Cut(1.28f, 0.16f, 0.3f), Cut(1.36f, 0.2f, 0.05f)], 12,
            static (p, up) => up > 0.8f ? Glossy("2E3446", 0.1f) : MathF.Abs(p.X) is > 0.5f and < 1 ? Glossy("FFE14A", 1) : Glossy("FF4F6E", 1), 0.45f);
        foreach (var x in (float[])[-0.72f, 0.72f]) s.Box(new Vector3(x, -0.18f, 0), new Vector3(0.07f, 0.14f, 0.3f), static _ => Glossy("C5D0DC", 1));
    }

    private static void Wheels(Sculptor s) => BothSides(s, () => At(s, new Vector3(0, 0, -0.38f), new Vector3(0, 90, 0), () =>
        Lying(s, 12, static (x, angle) => x > 0.085f && Stripes(angle, 6) == 0 ? Glossy("FFFFFF") : Glossy("3DE0C8", 1),
            (0.01f, -0.09f), (0.19f, -0.09f), (0.23f, -0.05f), (0.23f, 0.05f), (0.17f, 0.09f), (0.01f, 0.1f))));
}
