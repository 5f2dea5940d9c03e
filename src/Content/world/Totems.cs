/*
 * Stands totem poles on the ground in two areas and builds them from code. The scene methods hand
 * points to Put, which finds the ground below each and makes the template that Build fills with a
 * trigger, a skinned model, a clip player and sparkles. Rig, clip and mesh share one numbering of
 * bones, 0 for the foot and 1 to 3 for the heads from the bottom up, so a change to one must be
 * carried into the others.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.world;

/// <summary>Carved poles with three shark faces, which twist against each other when they give their blessing.</summary>
internal static class Totems
{
    /// <summary>
    /// The rig lists its heads by hand and Carve has one paint for each, so both must change with
    /// this number.
    /// </summary>
    private const int Heads = 3;
    /// <summary>
    /// Face carves a head from -0.62 to 0.62, so this spacing leaves 0.01 between neighbours.
    /// </summary>
    private const float HeadHeight = 1.25f, Seconds = 1.2f;

    private static readonly Rig rig = new(new BoneRest("Foot", -1, Vector3.Zero), Head(0), Head(1), Head(2));

    private static readonly Clip twist = new("twist", Seconds, Wrap.Once, static (pose, time) =>
    {
        for (var i = 0; i < Heads; i++)
        {
            // The factor 1.05 completes the turn after about 1.14 of 1.2 seconds, so the clip ends
            // on a whole turn.
            pose.Turn(i + 1, 0, Maths.SmoothStep(0, i % 2 == 0 ? 360 : -360, time / Seconds * 1.05f), 0);
            // Half way the heads are lifted by 0, 0.3 and 0.6, so they part while they twist.
            pose.Move(i + 1, Vector3.UnitY * (0.3f * i * MathF.Sin(Maths.Clamp01(time / Seconds * 1.05f) * MathF.PI)));
        }
    });

    private static BoneRest Head(int number) => new("Head" + number, -1, new Vector3(0, 1 + number * HeadHeight, 0));

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Main()
    {
        foreach (var above in (Vector2[])[new(-500, -20), new(-460, -20), new(-30, -49), new(990, 15)]) Put("MainMap", above);
    }

    [Scene("World_VolcanoIsland")]
    private static void Volcano() => Put("VolcanoIsland", new Vector2(1985, -10));

    /// <summary>
    /// The height of the point is only where the search for ground begins.
    /// </summary>
    private static void Put(string area, Vector2 above) =>
        Templates.Make("Prefabs/World/SharkTotem", new Vector3(above.X, Land.Of(area).GroundBelow(above), 0));

    [Template("Prefabs/World/SharkTotem")]
    private static void Build(Thing root)
    {
        root.Layer = GameLayers.Volume;
        var reach = root.Add<BoxCollider>();
        reach.IsTrigger = true;
        // Reaches from -2 to 2 in depth, so it covers the plane at 0 though the model stands 1.3
        // behind that.
        reach.Size = new Vector3(2.4f, 5, 4);
        reach.Centre = new Vector3(0, 2.5f, 0);
        var model = new Thing("Model", root, new Vector3(0, 0, 1.3f));
        var bones = rig.MakeBones(model);
        var view = model.Add<SkinnedView>();
        view.Bind(Bodies.Once("totem", Carve), bones);
        view.Material = new Material("creature", "totem").Set("_FresnelColor", Colour.Hex("305C38"));
        var player = model.Add<ClipPlayer>();
        player.Reach = 6;
        player.Bind(new ClipSet(rig, twist), bones);
        ParticleView.AddTo(new Thing("Sparkles", root, new Vector3(0, 2.2f, 0.6f)), "totemSparkles");
        root.Add<AnimationTrigger>().m_clipName = twist.Name;
        root.Add<ZELK.SharkTotemEffects>();
    }

    private static Mesh Carve()
    {
        var bone = 0;
        // Reads the variable at each call, so a piece belongs to the bone that is current while it
        // is carved.
        var s = new Sculptor { HasBones = true, Bones = _ => Pull.One(bone) };
        s.Lathe([(0.01f, 0.45f), (0.95f, 0.4f), (1.15f, 0), (1.25f, -1.2f)], 10, static _ => Colour.Hex("887C88"));
        Colour[] paints = [Colour.Hex("D8582C"), Colour.Hex("E8A830"), Colour.Hex("20A8A0")];
        for (bone = 1; bone <= Heads; bone++)
        {
            s.Place = Matrix4x4.CreateTranslation(rig[bone].At);
            Face(s, paints[bone - 1]);
            if (bone == Heads) s.Tube([new(0, 0.4f, 0), new(0.1f, 1.1f, 0), new(0.6f, 1.7f, 0)], 6, static t => 0.5f * (1 - t), _ => paints[^1]);
        }
        return s.Build("totem", 1);
    }

    private static void Face(Sculptor s, Colour paint)
    {
        var wood = Colour.Hex("6A3C20");
        s.Lathe([(0.01f, 0.62f), (0.6f, 0.62f), (0.74f, 0.48f), (0.8f, 0), (0.74f, -0.48f), (0.6f, -0.62f)], 12,
            p => MathF.Abs(p.Y) > 0.55f ? wood : paint);
        s.Ball(new Vector3(0, -0.2f, -0.6f), new Vector3(0.55f, 0.25f, 0.26f), 5, 8, static _ => Colour.Hex("501018"));
        for (var i = -2; i <= 2; i++)
        {
            // The row curves with the snout: the middle tooth is at -0.84, the outer ones at
            // -0.74.
            var foot = new Vector3(i * 0.19f, -0.02f, -0.84f + 0.025f * i * i);
            s.Tube([foot, foot - new Vector3(0, 0.24f, 0.05f)], 4, static t => 0.1f * (1 - t), static _ => Colour.White);
        }
        for (var side = -1; side <= 1; side += 2)
        {
            s.Ball(new Vector3(side * 0.33f, 0.26f, -0.66f), 0.17f, 5, Colour.Hex("FFF8D8"));
            s.Ball(new Vector3(side * 0.32f, 0.25f, -0.79f), 0.08f, 4, Colour.Hex("181020"));
            s.Tube([new(side * 0.6f, 0, 0), new(side * 1.1f, -0.05f, 0), new(side * 1.5f, -0.4f, 0)], 5, static t => 0.3f * (1 - t), _ => paint);
        }
    }
}
