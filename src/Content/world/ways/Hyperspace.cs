using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world.ways;

/// <summary>All that the shark with the portal power needs: its portal, the exits, and the tunnel of light for its gold rush.</summary>
internal static class Hyperspace
{
    private const float HoopsEvery = 14, HoopsEnd = 5900;

    private static readonly Vector3 start = new(4600, -60, 0);
    private static readonly Colour pink = Colour.Hex("FF70D8"), violet = Colour.Hex("5018C0"), cyan = Colour.Hex("60E0FF");

    [Scene("HyperSpace")]
    private static void Build()
    {
        PutExits(new Thing("RurorUxitPortals"), Area.MainMap, Area.Arctic, Area.AlienWorld);
        var tunnel = new Thing("HyperSpace", null, start);
        for (var i = -3; start.X + i * HoopsEvery < HoopsEnd; i++)
        {
            var hoop = Whirls.Card(tunnel, "Hoop", new Vector3(i * HoopsEvery, 0, 2), 13, Whirls.Hoop(i % 2 == 0 ? pink : cyan), "glow");
            hoop.Thing.LocalAngles = new Vector3(0, 90, 0);
        }
        tunnel.Add<AreaTransitionListener>().m_area = Area.Hyperspace;
        var controller = new Thing("PortalController").Add<PortalController>();
        new Thing("StartPoint", controller.Thing, start);
        (controller.m_portalPrefab, controller.m_hyperspaceEffect) = (Templates.Get("Prefabs/Effects/PF_RuroruPortal")!, Rush());
    }

    /// <summary>Puts the exits of some areas below an object.</summary>
    public static void PutExits(Thing group, params Area[] areas)
    {
        foreach (var record in ExitRecord.All)
        {
            if (Array.IndexOf(areas, record.area) < 0) continue;
            foreach (var at in record.at)
            {
                var exit = new Thing("Exit", group, at.XY0()) { Layer = GameLayers.Environment };
                var mark = exit.Add<SphereCollider>();
                (mark.IsTrigger, mark.Radius) = (true, 0.01f);
                exit.Add<PortalRuroru>().m_area = record.area;
            }
        }
    }

    /// <summary>Stars that race by, before a galaxy that keeps up with the shark.</summary>
    private static Thing Rush()
    {
        var effect = new Thing("HyperspaceEffect", null, start);
        ParticleView.AddTo(new Thing("Streaks", effect, new Vector3(0, 0, 9)), "hyperStreaks")!.PlaysAtOnce = true;
        var galaxy = new Thing("Galaxy", effect, new Vector3(14, 0, 44));
        Whirls.Card(galaxy, "Depth", Vector3.UnitZ, 150, Whirls.Throat(pink, violet)).Material!.Set("_Color", Colour.Hex("7060A0"));
        // Faint, or nothing that swims before it could be made out.
        Whirls.Spinning(galaxy, 0, 110, cyan, -25).Material!.Set("_Alpha", 0.22f);
        Whirls.Spinning(galaxy, -1, 60, pink, -50).Material!.Set("_Alpha", 0.28f);
        effect.Add<AreaTransitionListener>().m_area = Area.Hyperspace;
        return effect;
    }

    /// <summary>The shark passes along x; the whirl is turned just far enough towards the player to be seen.</summary>
    [Template("Prefabs/Effects/PF_RuroruPortal")]
    private static void Portal(Thing root)
    {
        const float width = 7;
        var face = new Thing("Face", root) { LocalAngles = new Vector3(0, 58, 0) };
        Whirls.Card(face, "Rays", Vector3.Zero, width * 2.8f, Whirls.Rays(pink), "glow");
        Whirls.Card(face, "Throat", Vector3.Zero, width, Whirls.Throat(pink, violet));
        Whirls.Spinning(face, 0, width * 1.1f, pink, -320);
        Whirls.Spinning(face, 0, width * 0.7f, cyan, -520);
        ParticleView.AddTo(new Thing("Sparks", face) { LocalScale = new Vector3(0.7f, 0.7f, 0.1f) }, "portalSparks")!.PlaysAtOnce = true;
    }
}
