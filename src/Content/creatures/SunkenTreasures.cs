using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props.things;
using SharkTide.Content.spawning;

namespace SharkTide.Content.creatures;

/// <summary>One template for the fifteen things to find; its place says which of them it is.</summary>
internal static class SunkenTreasures
{
    private const string Looks = "Prefabs/Collectables/";
    private const float Size = 1.35f;

    /// <summary>The display shows the last one at a ninetieth of its mesh's size.</summary>
    private const float LastIsLarger = 90;

    /// <summary>The display turns a find in this way, so the meshes lie on their backs and their objects stand them up.</summary>
    private static Quaternion Upright => Maths.About(Vector3.UnitX, 270) * Maths.About(Vector3.UnitZ, 90);

    [Registers]
    private static void Register()
    {
        foreach (var treasure in Treasures.All) Templates.Register(Looks + treasure.Name, root => BuildLook(root, treasure));
        CreatureBuilder.Register<CreatureEntry>("treasures.json", Build);
    }

    private static void Build(CreatureBuilder make, CreatureEntry entry)
    {
        // A touch of the player takes it; nobody else can.
        (make.Root.Layer, make.Root.Tag) = (GameLayers.HitPlayerOnly, "CollectableItem");
        make.Ball(0.8f).IsTrigger = true;
        make.Identity();
        var looks = make.Root.Add<Variant>();
        looks.m_pickType = Variant.PickType.fromSpawner;
        looks.m_variants = Array.ConvertAll(Treasures.All, static treasure => Templates.Get(Looks + treasure.Name));
        // No bottle: that would count it for a dated hunt, whose items have the same types.
        Mines.MakeMetal(make.Edible<Edible>()).m_allowVortexStun = false;
        ParticleView.AddTo(new Thing("Shine", make.Root, new Vector3(0, 0, 0.6f)), "treasureShine")!.PlayAllAtOnce();
        ParticleView.AddTo(new Thing("Bubbles", make.Root, new Vector3(0.25f, 0.4f, 0)), "bubbleStream")!.PlayAllAtOnce();
    }

    private static void PlayAllAtOnce(this ParticleView first)
    {
        foreach (var view in first.Thing.GetAllBelow<ParticleView>(withInactive: true)) view.PlaysAtOnce = true;
    }

    private static void BuildLook(Thing root, (string Name, Action<Sculptor> Make) treasure)
    {
        var larger = treasure.Name == Treasures.All[^1].Name ? LastIsLarger : 1;
        var rocking = new Thing("Rocking", root).Add<Drifting>().Thing;
        var view = new Thing(treasure.Name, rocking) { LocalRotation = Upright, LocalScale = new Vector3(Size / larger) }.Add<MeshView>();
        view.Material = Bodies.PropLook("chest", 0.15f);
        view.Mesh = Bodies.Once("treasure " + treasure.Name, () =>
        {
            var laid = Quaternion.Inverse(Upright);
            var s = new Sculptor { Warp = point => Vector3.Transform(point, laid) * larger };
            treasure.Make(s);
            var mesh = s.Build(treasure.Name);
            mesh.KeepsShape = true;
            return mesh;
        });
    }
}
