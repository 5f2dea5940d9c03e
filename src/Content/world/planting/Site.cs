namespace SharkTide.Content.world.planting;

/// <summary>An area while it is being planted: its ground, all that is there so far, and what others have to keep clear of.</summary>
internal sealed class Site
{
    public Site(Land land, int hands)
    {
        Land = land;
        Ground = new Ground(land);
        Scenery = new Scenery(land.Map, hands);
        Lights = new Lights(Scenery);
        Shades = new Shades(land, Ground, Scenery);
        Sights = new Sights(land);
    }

    public Land Land { get; }
    public Ground Ground { get; }
    public Scenery Scenery { get; }
    public Lights Lights { get; }
    public Shades Shades { get; }
    public Sights Sights { get; }
    public Rooms Rooms { get; } = new();
    public Mountains Mountains { get; } = new();

    /// <summary>Places on the lower side of stone from which something can hang.</summary>
    public List<Vector3> Perches { get; } = [];

    /// <summary>Places of "data/world/bare.json" where something was left out.</summary>
    public List<Vector3> Bared { get; } = [];

    /// <summary>Smoke, from what it rises, and where that has its light.</summary>
    public List<(Matrix4x4 Source, Planted.Vent Smoke, Vector3 Light)> Fumes { get; } = [];
}

/// <summary>Whoever works on a site: proposes what stands there, or takes away what is in the way of something else.</summary>
internal abstract class Gardener(Site site)
{
    protected readonly Land land = site.Land;
    protected readonly Ground ground = site.Ground;
    protected readonly Scenery scenery = site.Scenery;
    protected readonly Lights lights = site.Lights;
    protected readonly Shades shades = site.Shades;
    protected readonly Rooms rooms = site.Rooms;
    protected readonly Mountains mountains = site.Mountains;
    protected readonly Sights sights = site.Sights;
    protected readonly List<Vector3> perches = site.Perches;
    protected readonly List<(Matrix4x4 Source, Planted.Vent Smoke, Vector3 Light)> fumes = site.Fumes;
}
