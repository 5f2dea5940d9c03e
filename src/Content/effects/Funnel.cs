namespace SharkTide.Content.effects;

/// <summary>The whirl of water before a vortex, worn or grown.</summary>
internal static class Funnel
{
    public const string Suction = "Prefabs/Effects/PF_VacuumSuction";

    private const string Whirl = "Prefabs/Effects/PF_VortexFunnel", Bubble = "Prefabs/Effects/PF_VortexBubble";
    private const float RingRadius = 3.4f, SuctionReach = 9;

    private static readonly string[] rings = ["Ring1", "Ring2", "Ring3", "Ring4", "Ring5"];

    /// <summary>The vortex still needs a "SuckPoint" below it; a worn one also its lights and two sound sources.</summary>
    public static Vortex Fit(Vortex vortex)
    {
        vortex.m_effectPrefab = Templates.Get(Whirl)!;
        vortex.m_bubblePrefab = Templates.Get(Bubble);
        vortex.m_ringNames = rings;
        return vortex;
    }

    [Template(Whirl)]
    private static void BuildWhirl(Thing root)
    {
        Stagecraft.Points(root, ("SizePoint", 12, 0), ("SplinePoint0", 0, 0.4f), ("SplinePoint1", 5, 1.6f), ("SplinePoint2", 10, RingRadius));
        var water = Energy.Of("48A8EC30", "78D0FA58", "C8F4FF90").Stirred(0.5f, 0.5f, 1, -0.8f).Banded(0.7f, 3, 2, -1.5f).Round(RingRadius);
        var wall = Energy.Sleeve((0, 0.3f, 0), (1.2f, 0.5f, 1), (2.5f, 0.85f, 1), (5, 1.6f, 0.9f), (7.5f, 2.4f, 0.7f), (10, RingRadius, 0));
        root.Show(wall, water).Name = "MainBit";
        // The rings stray from the axis, and on a large shark they reach far to the front.
        var foam = Energy.Of("88DCFF30", "A8E8FF48", "D0F4FF60").Banded(0.3f, 0, 2, 0).Round(5 * RingRadius);
        // Wide, faint and bent: seen from the side, it would else be a loose white stick.
        var band = Energy.Saddle(0.8f, (-0.5f, 0.94f * RingRadius, 0), (0, RingRadius, 0.9f), (0.5f, 1.03f * RingRadius, 0));
        foreach (var name in rings) root.Show(band, foam).Name = name;
    }

    /// <summary>Water that streams into the nozzle. It is always on, so it is faint, and it stops where rock begins.</summary>
    [Template(Suction)]
    private static void BuildSuction(Thing root)
    {
        Stagecraft.Points(root, ("SizePoint", 12, 0), ("SplinePoint0", 0, 0.4f), ("SplinePoint1", 5, 1.6f), ("SplinePoint2", 10, RingRadius));
        var streams = Energy.Of("7FD8FF38", "B8F0FF60", "F4FFFF90").Stirred(0.7f, 0.6f, 3, -1.6f).Banded(0.55f, 4, 0, -3);
        var fan = Energy.Fan(44, (0.06f, 1, 1), (0.35f, 0.9f, 1), (0.7f, 0.6f, 0.8f), (1, 0, 0));
        root.Show(fan, streams, SuctionReach).Add<BehindTheCut>();
    }

    [Template(Bubble)]
    private static void BuildBubble(Thing root)
    {
        var view = root.Add<MeshView>();
        view.Mesh = Energy.Fan(360, (0, 0.25f, 1), (0.3f, 0.3f, 1), (0.42f, 1, 1), (0.5f, 0, 1));
        view.Material = Energy.Of("BFF4FF60", "FFFFFFFF", "FFFFFFFF");
        root.Add<VortexBubble>();
    }
}
