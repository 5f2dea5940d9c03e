/*
 * Builds the small Santa: his meshes, a rig of two bones, three clips and the SantaController that
 * uses them. AddSanta hangs the figure and the cannon on the bones, and puts the clip player, the
 * controller and the state chart together on one object, the gunner. The clips call back into the
 * controller through their events, so the times in the constants decide both the movement and the
 * moment of the shot. The snow he sits on is the item's own mesh, shown by Dress.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.spawning;

namespace SharkTide.Content.player.accessories;

/// <summary>A small Santa with a striped cannon, who sits on the shark's head.</summary>
public static partial class Wardrobe
{
    /// <summary>
    /// Indices into the bones, in the order in which SantaClips lists them; change both together.
    /// </summary>
    private const int SantaBone = 0, CannonBone = 1;
    private const float ShotLeaves = 0.25f, ShotLasts = 0.7f, LaughLasts = 1.4f;

    private static void SnowDrift(Sculptor s) => s.Ball(new Vector3(0.05f, 0, 0), new Vector3(0.46f, 0.13f, 0.33f), 6, 10, static _ => Glossy("FAFDFF"));

    private static void SmallSanta(Sculptor s)
    {
        var (red, white) = (Glossy("E8283C"), Glossy("FAFDFF", 0.3f));
        // The belt covers -0.25 to 0.05 of the unit ball, which is about 0.14 to 0.21 in height.
        s.Ball(new Vector3(0, 0.2f, 0), new Vector3(0.21f, 0.23f, 0.22f), 9, 10, p => MathF.Abs(p.Y + 0.1f) < 0.15f ? Glossy("232A36") : red);
        s.Ball(new Vector3(0.02f, 0.52f, 0), 0.15f, 7, Glossy("FFD0B0", 0.3f));
        s.Ball(new Vector3(0.09f, 0.41f, 0), new Vector3(0.12f, 0.13f, 0.14f), 6, 8, _ => white);
        s.Ball(new Vector3(0.02f, 0.62f, 0), new Vector3(0.17f, 0.045f, 0.17f), 4, 10, _ => white);
        s.Tube([new(0.02f, 0.62f, 0), new(-0.02f, 0.78f, 0), new(-0.18f, 0.86f, 0)], 7, static t => 0.15f * (1.05f - t), _ => red);
        s.Ball(new Vector3(-0.2f, 0.86f, 0), 0.055f, 4, white);
        BothSides(s, () =>
        {
            s.Ball(new Vector3(0.12f, 0.55f, -0.1f), 0.022f, 3, Glossy("232A36"));
            // The arms end at about (0.09, 0.28) in the space of the rig, one hand on each side of
            // the cannon's rear.
            s.Tube([new(0.02f, 0.32f, -0.19f), new(0.24f, 0.22f, -0.13f)], 5, static _ => 0.055f, _ => red);
        });
    }

    /// <summary>
    /// Stripes of 0.12 match the rings, so each field has one colour. The cast cuts towards zero,
    /// and the rear cap below x = 0 is therefore white like the first stripe.
    /// </summary>
    private static void CandyCannon(Sculptor s) => Lying(s, 10,
        static (x, _) => x > 0.47f ? Glossy("FFC62E", 1) : (int)(x / 0.12f) % 2 == 0 ? Glossy("FAFDFF") : Glossy("E8283C"),
        (0.01f, -0.06f), (0.1f, 0), (0.11f, 0.12f), (0.11f, 0.24f), (0.11f, 0.36f), (0.11f, 0.47f), (0.15f, 0.48f), (0.15f, 0.56f), (0.02f, 0.55f));

    private static void AddSanta(Thing root)
    {
        var clips = Bodies.Once("small santa", SantaClips);
        var bones = clips.Rig.MakeBones(root);
        Part(bones[SantaBone], "Figure", default, "small santa figure", SmallSanta);
        Part(bones[CannonBone], "Barrel", default, "candy cannon", CandyCannon);
        // He looks along z, and hears the clips of the player on his own object.
        var gunner = Part(root, "Gunner", new Vector3(0, 0.3f, 0));
        gunner.LocalAngles = new Vector3(0, 90, 0);
        // The player must sit on the same object as SantaController, whose methods the clip events
        // name.
        gunner.Add<ClipPlayer>().Bind(clips, bones, SantaController.ANIM_ID_IDLE);
        // Both moves start from idle while their switch is on and return when it goes off; there
        // is no way from shot straight to laugh. The muzzle hangs on the cannon's bone, just past
        // its end at 0.56, and so takes part in the recoil.
        var santa = gunner.Add<SantaController>();
        (santa.m_animator = gunner.Add<StateAnimator>()).Chart = new StateChart(["idle", "shot", "laugh"],
            new("idle", "shot", Switch: "shot"), new("idle", "laugh", Switch: "laugh"),
            new("shot", "idle", Switch: "shot", When: false), new("laugh", "idle", Switch: "laugh", When: false));
        (santa.m_bulletSpwaner, santa.m_projectilePrefab) = (Part(bones[CannonBone], "Muzzle", new Vector3(0.58f, 0, 0)), Shots.Get("SantaCannonShot"));
    }

    /// <summary>
    /// Neither bone has the other as its parent, so the recoil of the cannon does not carry Santa
    /// along; the shot poses each of them.
    /// </summary>
    private static ClipSet SantaClips() => new(new Rig(new("Santa", -1, new Vector3(-0.15f, 0.06f, 0)), new("Cannon", -1, new Vector3(0.08f, 0.24f, 0))),
        new Clip("idle", 2, Wrap.Loop, static (pose, time) => pose.Turn(SantaBone, 0, 0, 4 * MathF.Sin(time * MathF.PI))),
        new Clip("shot", ShotLasts, Wrap.Hold, static (pose, time) =>
        {
            // Nothing moves until the shot leaves; then the kick jumps to 1 and fades evenly. At
            // 0.475 seconds it is 0.5: the cannon is 0.06 back and Santa leans 14 degrees.
            var kick = time < ShotLeaves ? 0 : 1 - (time - ShotLeaves) / (ShotLasts - ShotLeaves);
            pose.Move(CannonBone, new Vector3(-0.12f * kick, 0, 0));
            pose.Turn(SantaBone, 0, 0, 28 * kick);
        }, new ClipEvent(ShotLeaves, nameof(SantaController.Shot)), new ClipEvent(ShotLasts - 0.05f, nameof(SantaController.EndShot))),
        new Clip("laugh", LaughLasts, Wrap.Hold, static (pose, time) =>
        {
            // Four shakes, with 0 at the start and at the end, so the laugh begins and ends in his
            // plain shape.
            var shake = MathF.Abs(MathF.Sin(time / LaughLasts * 4 * MathF.PI));
            pose.Grow(SantaBone, new Vector3(1 + 0.12f * shake, 1 - 0.1f * shake, 1 + 0.12f * shake));
            pose.Turn(SantaBone, 0, 0, 12 * shake);
        }, new ClipEvent(LaughLasts - 0.05f, nameof(SantaController.EndLaugh))));
}
