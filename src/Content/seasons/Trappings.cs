using System.Runtime.InteropServices;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.spawning;
using SharkTide.Content.world;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.seasons;

/// <summary>Dresses the main sea for a season. It builds in its first frame, so that a season that is switched off costs nothing.</summary>
internal sealed class Trappings : Component
{
    /// <summary>One record of "data/seasons/trappings.json".</summary>
    public sealed class Entry
    {
        public string season = "", drifts = "", falls = "";
        public string[] garland = [], hangs = [], stands = [];
    }

    private const float PatchWidth = 24, GarlandWidth = 12, LongestString = 48, Glow = 0.08f;
    private const int StringsOfPatch = 9, StandingOfPatch = 3;

    [Stored] public string Season = "";

    private readonly List<Member> patch = [];
    private Random chance = null!;

    protected override void FirstFrame()
    {
        // A festival that falls into a season leaves the dressing to the season.
        var all = World.FindAll<Trappings>();
        var look = DataFile.Records<Entry>("seasons/trappings.json").Find(entry => all.Exists(other => other.Season == entry.season));
        if (look?.season != Season) return;
        chance = new Random(Sowing.SeedOf(Season));
        if (look.drifts != "") Stirring.Fumes(new Thing("Drift", Thing), look.drifts).Follow(SeaMap.West, SeaMap.East, [-15, 400]);
        if (look.falls != "") Stirring.Fumes(new Thing("Fall", Thing), look.falls).Follow(SeaMap.West, SeaMap.East, [-60, 8]);
        for (var x = SeaMap.West; x < SeaMap.East; x += PatchWidth) AddPatch(look, x);
    }

    private void AddPatch(Entry look, float left)
    {
        patch.Clear();
        for (var x = left; x < left + PatchWidth; x += GarlandWidth) String(look, x);
        for (var i = 0; i < StringsOfPatch; i++) Hang(Any(look.hangs), left + (i + Between(0, 0.7f)) * PatchWidth / StringsOfPatch);
        for (var i = 0; i < StandingOfPatch; i++) Stand(Any(look.stands), left + (i + Between(0, 0.6f)) * PatchWidth / StandingOfPatch);
        if (patch.Count > 0) new Thing("Patch", Thing).Add<CrowdView>().Show(CollectionsMarshal.AsSpan(patch));
    }

    private void String(Entry look, float x)
    {
        if (look.garland.Length == 0 || !SeaMap.IsWater(new Vector2(x + GarlandWidth / 2, -4), 3)) return;
        var mesh = Bodies.Once("garland " + Season, () => Trinkets.Garland(Array.ConvertAll(look.garland, Colour.Hex)).Build("garland"));
        patch.Add(new Member(mesh, Bodies.Skin, Matrix4x4.CreateScale(GarlandWidth) * Matrix4x4.CreateTranslation(x, -0.1f, 3)));
    }

    private void Hang(string prop, float x)
    {
        var room = MathF.Min(-SeaMap.Ground(x, SeaMap.Land.Map.top - 1) - 7, LongestString);
        if (room < 6) return;
        var at = new Vector3(x, -Between(3, Between(room / 2, room)), Between(8, 14));
        Put(prop, at, new Vector3(Between(1.6f, 2.1f)));
        Put("string", at, new Vector3(1, -at.Y, 1));
    }

    private void Stand(string prop, float x)
    {
        var (foot, size) = (SeaMap.Land.FloorEdge(x), Between(2.2f, 3.2f));
        var isLevel = MathF.Abs(SeaMap.Land.FloorEdge(x + 1.5f).Y - SeaMap.Land.FloorEdge(x - 1.5f).Y) < 1.6f;
        if (isLevel && foot.Y < -size) Put(prop, new Vector3(x, foot.Y + size * 0.55f, Between(3.2f, 4.6f)), new Vector3(size));
    }

    private void Put(string prop, Vector3 at, Vector3 size) => patch.Add(new Member(Bodies.PropMesh(prop), Bodies.PropLook(prop, Glow),
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Between(-0.3f, 0.3f)) * Matrix4x4.CreateTranslation(at)));

    private string Any(string[] props) => props[chance.Next(props.Length)];
    private float Between(float low, float high) => float.Lerp(low, high, chance.NextSingle());
}
