using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.creatures;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world;

/// <summary>Small things of the world that move or watch: snow and the mark of the north, a catch on its gallows, the chest's lookout.</summary>
internal static class Curiosities
{
    /// <summary>The treasure chest stands near the start of the shark that plays.</summary>
    public static Vector3 Chest
    {
        get
        {
            var (starts, own) = (AreaMap.Of("MainMap").starts, SpawnerManager.StartingPointOfShark());
            return Land.Of("MainMap").FloorEdge((starts.Find(start => start.shark == own) ?? starts[0]).chest).XY0();
        }
    }

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        var lookout = new Thing("BossIntroRoot", null, Chest).Add<BossIntroRoot>();
        (lookout.maxDetectDistanceX, lookout.maxDetectDistanceY) = (8, 6);
        AddArcticSky();
        foreach (var x in (float[])[1160, 1275]) AddGallows(x);
    }

    /// <summary>It comes when the shark is near, and so counts the mascot as found.</summary>
    [Template(FishTemplates.Folder + "PimboWhistle")]
    private static void Whistle(Thing root)
    {
        root.Add<PimboWhistle>();
        ParticleView.AddTo(root, "bubbleStream")!.PlaysAtOnce = true;
    }

    private static void AddArcticSky()
    {
        var snow = new Thing("Snow", null, new Vector3(-1485, 10, 2));
        ParticleView.AddTo(snow, "snowfall")!.PlaysAtOnce = true;
        snow.Add<SnowTracking>();
        var pole = new Thing("NorthPole", null, new Vector3(-1485, 0, 0));
        pole.Add<NorthPoleTracking>().Horizontally = true;
        // A mark without a body: whatever stayed above the shark would hang in the water like a lost splinter.
        new Thing("Height", pole).Add<NorthPoleTracking>();
        foreach (var thing in (Thing[])[snow, pole]) thing.Add<AreaTransitionListener>().m_area = Area.Arctic;
    }

    /// <summary>A raft on which hunters show off wooden sharks.</summary>
    private static void AddGallows(float x)
    {
        const float beam = 4.6f;
        var raft = new Thing("Gallows", null, new Vector3(x, 0, 7)).Add<MeshView>();
        raft.Add<SetYPositionAtStart>().m_Yposition = 0.1f;
        raft.Add<Perches>().Afloat = [Bounds.Around(raft.Thing.Position, new Vector3(4, 1, 2))];
        raft.Material = Bodies.Skin;
        raft.Mesh = Bodies.Once("gallows", static () =>
        {
            var s = new Sculptor();
            var wood = Colour.Hex("A8703C");
            for (var z = -1.2f; z < 1.3f; z += 0.6f) s.Tube([new(-3.4f, 0, z), new(3.4f, 0, z)], 6, static _ => 0.32f, _ => wood);
            for (var side = -1; side <= 1; side += 2) s.Box(new Vector3(side * 2.6f, beam / 2, 0), new Vector3(0.14f, beam / 2, 0.14f), _ => wood);
            s.Box(new Vector3(0, beam, 0), new Vector3(3.1f, 0.14f, 0.16f), static _ => Colour.Hex("D84830"));
            return s.Build("gallows");
        });
        var look = SharkLooks.Get("reef");
        for (var side = -1; side <= 1; side += 2)
        {
            var hook = new Thing("Hook", raft.Thing, new Vector3(side * 1.1f, beam, 0));
            hook.Add<SharkSwinger>().m_rotRange = 12;
            var figure = new Thing("Figure", hook, new Vector3(0, -1.6f, 0)) { LocalAngles = new Vector3(0, 0, -90) };
            figure.LocalScale = new Vector3(3 / look.Length);
            Bodies.Shark(figure, look).Get<ClipPlayer>()!.On = false;
        }
    }
}
