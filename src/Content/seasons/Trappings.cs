using System.Linq;
using System.Runtime.InteropServices;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props.things;
using SharkTide.Content.spawning;
using SharkTide.Content.world;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.seasons;

/// <summary>Dresses the main sea for a season. It builds in its first frame, so that a season that is switched off costs nothing.</summary>
public sealed class Trappings : Component
{
    /// <summary>One record of "data/seasons/trappings.json".</summary>
    public sealed class Entry
    {
        public string season = "", drifts = "", falls = "";
        public string[] garland = [], hangs = [], stands = [];
    }

    private const float PatchWidth = 24, GarlandWidth = 12, Behind = 8, Sag = 0.16f, SizeOfBuoy = 0.45f, BesideBuoy = 2.5f, BehindBuoy = 10, Shallowest = -6;
    private const int HangingOfGarland = 3, TriesToStand = 12;

    /// <summary>All of it has something of the water's colour, so that only what can be eaten is bright.</summary>
    private const float Paleness = 0.2f;
    private static readonly Colour haze = Colour.Hex("D8F2FC");

    /// <summary>By so much of its height the ground below it may rise or fall: on a slope the lowest branches of a tree would be in the rock.</summary>
    private const float Level = 0.1f, Steepest = 0.22f;

    /// <summary>So much of its height is in the sand, and so far beyond it the ground is dark. The beams of a ruin end beside that.</summary>
    private const float BesideRuin = 2.5f, InSand = 0.12f, WiderThanFoot = 2.3f;

    private static Material Look => Bodies.Once("trappings", static () => Bodies.Hazy.OwnCopy().Set("_EmissionIntensity", 0.15f));

    [Stored] public string Season = "";

    private readonly List<Member> patch = [];
    private List<Perches> rocks = [];

    /// <summary>What stands on the floor already: its place (X and Z), and how wide it is.</summary>
    private readonly List<Vector3> others = [];

    /// <summary>Where the last string of lamps ends.</summary>
    private float moored = float.MinValue;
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
        rocks = World.FindAll<Perches>();
        var places = rocks.SelectMany(static all => all.Places).ToLookup(static place => (int)MathF.Floor((place.X - SeaMap.West) / PatchWidth));
        for (var i = 0; SeaMap.West + i * PatchWidth < SeaMap.East; i++) AddPatch(look, SeaMap.West + i * PatchWidth, places[i]);
    }

    private void AddPatch(Entry look, float left, IEnumerable<Vector3> places)
    {
        for (var x = left; x < left + PatchWidth; x += GarlandWidth) Moor(look, x);
        ShowPatch(isAfloat: true);
        foreach (var place in places)
        {
            if (chance.Next(5) == 0) continue;
            var size = 1.5f + place.Z * 0.035f;
            Hang(Any(look.hangs), place, Between(1.4f, 2.4f), size);
            // Without it the rope would end on bare rock.
            patch.Add(new Member(Bodies.PaleMesh("hook", haze, Paleness), Look, Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(place)));
        }
        // Few, or they would hide the reef.
        for (var i = chance.Next(3) / 2; i >= 0; i--) Stand(Any(look.stands), left);
        ShowPatch(isAfloat: false);
    }

    private void ShowPatch(bool isAfloat)
    {
        if (patch.Count == 0) return;
        var crowd = new Thing("Patch", Thing).Add<CrowdView>();
        crowd.IsAfloat = isAfloat;
        crowd.Show(CollectionsMarshal.AsSpan(patch));
        patch.Clear();
    }

    /// <summary>A string of lamps between two buoys, from which things hang.</summary>
    private void Moor(Entry look, float x)
    {
        if (!SeaMap.IsWater(new Vector2(x + GarlandWidth / 2, -4), 3) || !SeaMap.IsWater(new Vector2(x + GarlandWidth, -1), 1)) return;
        var room = Bounds.Around(new Vector3(x + GarlandWidth / 2, 0, Behind), new Vector3(GarlandWidth / 2 + SizeOfBuoy, 1, SizeOfBuoy));
        if (rocks.Exists(all => Array.Exists(all.Afloat, other => other.Overlaps(room))) || IsBeforeBoat(x) || IsBeforeBoat(x + GarlandWidth)) return;
        var mesh = Bodies.Once("garland " + Season, () => Trinkets.Garland(Array.ConvertAll(look.garland, Colour.Hex), Sag).Build("garland"));
        patch.Add(new Member(mesh, Look, Matrix4x4.CreateScale(GarlandWidth) * Matrix4x4.CreateTranslation(x, 0, Behind)));
        if (x != moored) Put("buoy", new Vector3(x, 0, Behind), new Vector3(SizeOfBuoy));
        moored = x + GarlandWidth;
        Put("buoy", new Vector3(moored, 0, Behind), new Vector3(SizeOfBuoy));
        for (var i = 1; i <= HangingOfGarland; i++)
        {
            // Tied to the string halfway between two lamps: below one it would hang from that.
            var lamp = i * Trinkets.LampsOfGarland / (HangingOfGarland + 1);
            var hook = (Trinkets.OnGarland(lamp, Sag) + Trinkets.OnGarland(lamp + 1, Sag)) / 2 * GarlandWidth + new Vector3(x, 0, Behind);
            if (chance.Next(3) > 0) Hang(Any(look.hangs), hook, Between(0.6f, 1.2f), Between(1.1f, 1.4f));
        }
    }

    /// <summary>A buoy right before something else that floats would seem to be stuck in that.</summary>
    private bool IsBeforeBoat(float x)
    {
        var room = Bounds.Around(new Vector3(x, 0, Behind + BehindBuoy / 2), new Vector3(BesideBuoy, 1, BehindBuoy / 2));
        return rocks.Exists(all => Array.Exists(all.Afloat, other => other.Overlaps(room)));
    }

    private void Hang(string prop, Vector3 hook, float length, float size)
    {
        // As thick as befits what it carries, or from afar that would hang from nothing.
        Put("rope", hook, new Vector3(size, length, size));
        Put(prop, hook - new Vector3(0, length + Bodies.PropMesh(prop).High.Y * size, 0), new Vector3(size));
    }

    /// <summary>Somewhere between the stones of a patch. The further behind, the larger, or the haze would swallow them.</summary>
    private void Stand(string prop, float left)
    {
        var box = Bodies.PropMesh(prop);
        for (var i = 0; i < TriesToStand; i++)
        {
            var (x, behind) = (left + Between(0, PatchWidth), Between(6, 34));
            // On the bank behind the mouth of a cave it would hang, or be buried.
            if (FarGround.IsMouth(SeaMap.Land, x)) continue;
            var size = (Between(1.8f, 5) + behind * 0.08f) / MathF.Max(box.High.X - box.Low.X, box.High.Y - box.Low.Y);
            var (shore, edge, half) = (Shore.Of(SeaMap.Land), SeaMap.Land.FloorEdge(x), box.High.X * size);
            var foot = shore.Behind(edge, behind);
            var fall = foot.Y - shore.LowestAround(edge, foot, half);
            var rise = MathF.Max(shore.Behind(edge, behind + half).Y,
                MathF.Max(shore.Behind(SeaMap.Land.FloorEdge(x - half), behind).Y, shore.Behind(SeaMap.Land.FloorEdge(x + half), behind).Y)) - foot.Y;
            if (MathF.Max(fall, rise) > MathF.Min(Level * (box.High.Y - box.Low.Y) * size, Steepest * half)) continue;
            foot.Y -= fall;
            if (foot.Y > Shallowest || !rocks.TrueForAll(all => all.IsFree(foot.X, foot.Z, half + BesideRuin))) continue;
            if (others.Exists(other => Vector2.Distance(new(other.X, other.Y), new(foot.X, foot.Z)) < other.Z + half)) continue;
            others.Add(new Vector3(foot.X, foot.Z, half));
            var isStuck = rocks.Exists(all => all.IsInHeap(foot.X, foot.Z, half));
            Put(prop, foot - new Vector3(0, (box.Low.Y + InSand * (box.High.Y - box.Low.Y)) * size, 0), new Vector3(size));
            // It is left out and not moved, or all others would move as well.
            if (isStuck) patch.RemoveAt(patch.Count - 1);
            else Darken(x, behind, half);
            return;
        }
    }

    /// <summary>Little light comes to the ground round its foot.</summary>
    private void Darken(float x, float behind, float half)
    {
        Vector3 Ground(float aside, float back) => Shore.Of(SeaMap.Land).Behind(SeaMap.Land.FloorEdge(x + aside), behind + back);
        var wide = WiderThanFoot * half;
        var (aside, back, at) = ((Ground(half, 0) - Ground(-half, 0)).Unit() * wide, (Ground(0, half) - Ground(0, -half)).Unit() * wide, Ground(0, 0));
        var up = Vector3.Cross(back, aside).Unit();
        patch.Add(new Member(Bodies.Shade, Bodies.ShadeLook,
            new Matrix4x4(aside.X, aside.Y, aside.Z, 0, up.X, up.Y, up.Z, 0, back.X, back.Y, back.Z, 0, at.X, at.Y, at.Z, 1)));
    }

    private void Put(string prop, Vector3 at, Vector3 size) => patch.Add(new Member(Bodies.PaleMesh(prop, haze, Paleness), Look,
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Between(-0.3f, 0.3f)) * Matrix4x4.CreateTranslation(at)));

    private string Any(string[] props) => props[chance.Next(props.Length)];
    private float Between(float low, float high) => float.Lerp(low, high, chance.NextSingle());
}
