using System.Linq;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>One record of "data/world/gardens.json", which says what each field means. So do the files of all others here.</summary>
public sealed class Garden
{
    public enum Soil { floor, island, cave }

    public string area = "MainMap", name = "";
    public float from, to;
    public Soil on;
    public float[] depth = [-100, 1000];
    public float beds = 6, every = 4, clings = 4, walls = 7, dens, size = 1, glow, groves = 1;
    public int[] plants = [6, 10];
    public List<string[]> mixtures = [];
    public float[] serpent = [];
    public string[] between = [], tall = [], hills = [], face = [], buried = [], afar = ["", ""];
    public string boulder = "rock4", crest = "kelp-afar";
}

/// <summary>One record of "data/world/landmarks.json".</summary>
public sealed class Landmark
{
    /// <summary>The first two are on the ground below open water, and from the vault on all are in caves.</summary>
    public enum Place { ground, floor, water, free, roof, cave, vault, hall, wall, shaft }

    public string area = "MainMap", halo = "", fumes = "", stands = "";
    public string[] things = [];
    public float[] x = [0], z = [1], size = [1], turn = [0], y = [], tilt = [];
    public int count = 1;
    public int? seed;
    public bool row, night, drifts;
    public Place on;
    public float up, glow, haloSize = 7, rock = 8;
}

/// <summary>One record of "data/world/skylines.json".</summary>
public sealed class Skyline
{
    public string area = "MainMap", name = "", ledge = "", foot = "", rubble = "";
    public float from, to, every = 26, taper, crooked = 0.25f, ledges = 9, bridges, glow, light = 1;
    public float[] z = [18, 44], top = [4, 14], size = [2.2f, 3.2f], crownSize = [1];
    public int[] clump = [];
    public int crowd = 1;
    public string[] drums = [], crowns = [], grows = [], nights = [];
    public Colour tone = Colour.White, left = Colour.Black, right = Colour.Black;
    public Colour[] coats = [];

    public bool IsCrag => Props.Is(drums[0], Kind.crag);
}

/// <summary>One record of "data/world/vistas.json".</summary>
public sealed class Vista
{
    public string area = "MainMap";
    public float from, to, every = 50;
    public float[] z = [46, 60], top = [14, 30];
    public float[] storeys = [1, 0];
    public string[] things = [];
}

/// <summary>One record of "data/world/bare.json".</summary>
public sealed class BarePlace
{
    public string area = "MainMap";
    public string[] things = [];
    public Vector3 at;
    public float radius = 1;

    /// <summary>Those at which there is nothing to leave out any more.</summary>
    public static List<BarePlace> Idle()
    {
        var bared = AreaMap.All.SelectMany(static area => Planted.Of(area.name).Bared).ToHashSet();
        return DataFile.Records<BarePlace>("world/bare.json").FindAll(place => !bared.Contains(place.at));
    }

    public bool Covers(string thing, Vector3 place) => Vector3.Distance(place, at) < radius && Array.Exists(things, thing.Begins);
}
