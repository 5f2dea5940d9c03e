/*
 * Builds the reward chest out of code, places it in the scenes and gives it one clip of opening.
 * Build sets up the objects and hands the same bones to the skinned mesh and to the clip player,
 * so that the clip moves what is drawn. Carve shapes the mesh in the model's space, with the sand
 * at y = 0 and the front towards -z. Bone 0 is the box and bone 1 the lid; rig, clip and Carve
 * must agree on these numbers.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.world;

namespace SharkTide.Content.economy;

/// <summary>The treasure chest of the daily reward: red planks, golden bands, and a lid that rattles before it flies open.</summary>
internal static class SunkenChest
{
    private const string Path = "Prefabs/World/TreasureChest";
    private const float Seconds = 1.2f, SecondsOfRattling = 0.45f, OpenDegrees = 104;
    private const float HalfWidth = 1.15f, HalfDepth = 0.72f, Height = 1.1f;

    /// <summary>The camera looks at the chest's own object, which is therefore this far above the sand.</summary>
    private const float Focus = 1.7f;

    private static readonly Colour wood = Colour.Hex("B4482A"), darkWood = Colour.Hex("7C2C1A"), gold = Colour.Hex("FFAE3C");

    /// <summary>
    /// The lid's bone sits on the top edge at the back, which makes that edge the hinge.
    /// </summary>
    private static readonly Rig rig = new(new BoneRest("Box", -1, Vector3.Zero), new BoneRest("Lid", 0, new Vector3(0, Height, HalfDepth)));

    private static readonly Clip open = new("open", Seconds, Wrap.Once, static (pose, time) =>
    {
        // The first sine is an envelope that is 0 at the start and again from 0.45 s on. The
        // second swings about three times within it, so the rattle has died down when the lid
        // begins to fly open.
        var rattle = MathF.Sin(Maths.Clamp01(time / SecondsOfRattling) * MathF.PI) * MathF.Sin(time * 42);
        var swing = Maths.Clamp01((time - SecondsOfRattling) / (Seconds - SecondsOfRattling));
        pose.Turn(0, 0, 0, rattle * 4);
        // The lid jumps by the absolute rattle, as it can't sink into the box. The swing starts at
        // 0 and ends at 104 degrees, but goes past that on its way: at swing 0.5 it is 104 * (1 +
        // 0.25 * 0.99), about 130, before it settles.
        pose.Turn(1, MathF.Abs(rattle) * 7 + OpenDegrees * (1 - (1 - swing) * (1 - swing) * MathF.Cos(swing * 6)), 0, 0);
    });

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Place() => Templates.Make(Path, Curiosities.Chest + new Vector3(0, 0, 1.4f));

    [Template(Path)]
    private static void Build(Thing root)
    {
        var chest = new Thing("Chest", root, new Vector3(0, Focus, 0));
        chest.Add<TreasureChest>();
        chest.Add<ChestCall>();
        // Takes back the height of its parent, so that the model stands on the root's own ground.
        var model = new Thing("Model", chest, new Vector3(0, -Focus, 0));
        var bones = rig.MakeBones(model);
        var view = model.Add<SkinnedView>();
        view.Bind(Bodies.Once("treasure chest", Carve), bones);
        view.Material = Bodies.Skin;
        var player = model.Add<ClipPlayer>();
        player.PosesUnseen = true;
        player.Bind(new ClipSet(rig, open), bones);
        model.LocalAngles = new Vector3(-10, 18, 0);
        // A child of the root and not of the model, so the model's tilt does not reach it. Its
        // particles are told not to play at once: the chest starts closed.
        var sparkles = new Thing("sparkles", root, new Vector3(0, Height + 0.2f, 0));
        ParticleView.AddTo(sparkles, "chestCoins");
        foreach (var particles in sparkles.GetAllBelow<ParticleView>(withInactive: true)) particles.PlaysAtOnce = false;
    }

    private static Mesh Carve()
    {
        // The sculptor's lambda reads this variable whenever it is called, so what is carved while
        // it is 0 belongs to the box, and the lid must come after the change to 1. The hoard stays
        // behind with the box when the lid opens.
        var bone = 0;
        var s = new Sculptor { HasBones = true, Bones = _ => Pull.One(bone) };
        CarveBox(s);
        CarveHoard(s);
        bone = 1;
        CarveLid(s);
        return s.Build("treasure chest", roomToBend: 1.5f);
    }

    private static void CarveBox(Sculptor s)
    {
        const float plank = Height / 3;
        // A dark core, 0.03 narrower than the planks, that shows through the gaps between them. It
        // reaches from y = -0.58 to 1.08, so the tilted chest still has a foot below the sand.
        s.Box(new(0, Height / 2 - 0.3f, 0), new(HalfWidth - 0.03f, Height / 2 + 0.28f, HalfDepth - 0.03f), static _ => darkWood);
        for (var i = 0; i < 3; i++)
        {
            var colour = wood * (0.86f + i * 0.07f);
            s.Box(new(0, (i + 0.5f) * plank, 0), new(HalfWidth, plank / 2 - 0.018f, HalfDepth), _ => colour);
        }
        foreach (var y in (float[])[0.08f, Height - 0.07f]) s.Box(new(0, y, 0), new(HalfWidth + 0.05f, 0.07f, HalfDepth + 0.05f), static _ => gold);
        for (var side = -1; side <= 1; side += 2)
        {
            // The straps stand out by 0.04 and the bands by 0.05, so that their faces never lie in
            // one plane and flicker.
            s.Box(new(side * 0.78f, Height / 2, 0), new(0.12f, Height / 2 - 0.01f, HalfDepth + 0.04f), static _ => gold);
            foreach (var y in (float[])[0.36f, 0.72f]) s.Ball(new(side * 0.78f, y, -HalfDepth - 0.04f), 0.055f, 3, Colour.Hex("FFF2B0"));
        }
        s.Box(new(0, Height - 0.3f, -HalfDepth - 0.04f), new(0.2f, 0.24f, 0.05f), static _ => gold);
        s.Ball(new(0, Height - 0.32f, -HalfDepth - 0.08f), 0.11f, 4, Colour.Hex("2EE6A8"));
    }

    private static void CarveHoard(Sculptor s)
    {
        s.Ball(new(0, Height, 0), new Vector3(HalfWidth - 0.12f, 0.42f, HalfDepth - 0.14f), 6, 12, static _ => Colour.Hex("FFBE3A"));
        for (var i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The root spreads the pieces evenly over the area, with about 137 degrees from one to
            // the next. The last has far = sqrt(25 / 27), about 0.96, which keeps the root in the
            // next line above zero.
            var far = MathF.Sqrt(i / 27f);
            var at = new Vector3(cos * far * 0.92f, Height + 0.42f * MathF.Sqrt(1 - far * far), sin * far * 0.46f);
            // Pieces 3, 10, 17 and 24 are round green gems, the others flat coins in two shades of
            // gold.
            var colour = Colour.Hex(i % 7 == 3 ? "2EE6A8" : i % 2 == 0 ? "FFF08A" : "FFB01F");
            s.Ball(at, i % 7 == 3 ? new Vector3(0.11f) : new Vector3(0.12f, 0.07f, 0.1f), 3, 6, _ => colour);
        }
    }

    private static void CarveLid(Sculptor s)
    {
        Arch(s, -HalfWidth, HalfWidth, 0, wood);
        foreach (var x in (float[])[-0.78f, 0.78f]) Arch(s, x - 0.12f, x + 0.12f, 0.045f, gold);
        // Begins at y = 1.105, just above the box's upper band, which ends at 1.1. The dark plate
        // after it reaches down to 1.09 and so covers the underside that an open lid shows.
        s.Box(new(0, Height + 0.06f, 0), new(HalfWidth + 0.05f, 0.055f, HalfDepth + 0.05f), static _ => gold);
        s.Box(new(0, Height + 0.04f, 0), new(HalfWidth - 0.08f, 0.05f, HalfDepth - 0.08f), static _ => darkWood);
        s.Box(new(0, Height + 0.1f, -HalfDepth - 0.07f), new(0.13f, 0.18f, 0.05f), static _ => gold);
    }

    /// <summary>A piece of the round lid, closed at both ends.</summary>
    private static void Arch(Sculptor s, float from, float to, float proud, Colour colour)
    {
        var (top, deep) = (Height + 0.68f + proud, HalfDepth + proud);
        var middle = Height + 0.06f;
        // Lifts the lower half of the loft to the middle line, which makes a flat-bottomed half
        // round out of a full one.
        s.Warp = p => p.WithY(MathF.Max(p.Y, middle));
        // The end places have no height or depth and close the arch; the full ones 0.02 further in
        // keep its edges crisp.
        s.Loft([new(from, middle, middle, 0), new(from, top, 2 * middle - top, deep), new(from + 0.02f, top, 2 * middle - top, deep),
            new(to - 0.02f, top, 2 * middle - top, deep), new(to, top, 2 * middle - top, deep), new(to, middle, middle, 0)], 16, (_, _) => colour);
        // The sculptor is shared: a warp left in place would also lift the parts that are carved
        // next, such as the tongue of the lock, which hangs down to y = 1.02.
        s.Warp = null;
    }
}
