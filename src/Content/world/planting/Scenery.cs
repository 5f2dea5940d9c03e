using System.Collections.Concurrent;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting;

/// <summary>Who sees a thing, and when. It takes no part in chance.</summary>
/// <param name="IsSpare">A weak computer does without it.</param>
/// <param name="IsNightly">It wakes when it grows dark.</param>
/// <param name="IsAfloat">It rises with the surface.</param>
/// <param name="IsInCave">It is darker, or it would outshine the sharks before it.</param>
internal readonly record struct Setting(bool IsSpare = false, bool IsNightly = false, bool IsAfloat = false, bool IsInCave = false);

/// <summary>All that is planted so far, with its light and shade: in patches, so that only those before the camera are looked at.</summary>
internal sealed class Scenery
{
    private const float PatchWidth = 24;

    private readonly record struct Place(int X, int Y, bool IsSpare, bool IsNightly, bool IsAfloat);
    private readonly Dictionary<Place, List<Member>> patches = new();

    /// <summary>The shade of each thing, which goes with it.</summary>
    private readonly Dictionary<(Mesh, Matrix4x4), Member> shades = new();

    public Scenery(Ground ground, int hands)
    {
        (Looks, Lights, Shades) = (new Looks(ground.Land.Map), new Lights(ground, this), new Shades(ground, this));
        All = new Things(patches.Values, hands);
        Fixed = new Things(patches.Where(static patch => !patch.Key.IsAfloat).Select(static patch => patch.Value), hands);
        Afloat = new Things(patches.Where(static patch => patch.Key.IsAfloat).Select(static patch => patch.Value), hands);
    }

    public Looks Looks { get; }
    public Lights Lights { get; }
    public Shades Shades { get; }
    public Things All { get; }

    /// <summary>What does not rise with the surface.</summary>
    public Things Fixed { get; }
    public Things Afloat { get; }

    /// <summary>Places on the lower side of stone from which something can hang.</summary>
    public List<Vector3> Perches { get; } = [];

    /// <summary>Smoke, from what it rises, and where that has its light.</summary>
    public List<(Matrix4x4 Source, Planted.Vent Smoke, Vector3 Light)> Fumes { get; } = [];

    /// <summary>Places of "data/world/bare.json" where something was left out.</summary>
    public List<Vector3> Bared { get; } = [];

    public void Add(string prop, float glow, in Matrix4x4 pose, Setting setting = default)
    {
        Add(new Member(Bodies.PropMesh(prop), Looks.Of(prop, glow, setting), pose), setting);
        if (Props.HasLights(prop)) Add(prop + Props.Lights, glow, pose, setting);
    }

    /// <summary>Adds a piece of a tower.</summary>
    public Rock Add(Skyline line, string prop, in Matrix4x4 pose, bool isAfloat = false)
    {
        var rock = new Rock(prop, pose);
        Add(new Member(rock.Mesh, Looks.Of(line, prop, isAfloat), pose), new(IsAfloat: isAfloat));
        return rock;
    }

    public void Add(in Member thing, Setting setting = default)
    {
        var (x, y) = (MathF.Floor(thing.Pose.M41 / PatchWidth), MathF.Floor(thing.Pose.M42 / PatchWidth / 2));
        var key = new Place((int)x, (int)y, setting.IsSpare, setting.IsNightly, setting.IsAfloat);
        if (!patches.TryGetValue(key, out var patch)) patches[key] = patch = [];
        patch.Add(thing);
    }

    /// <summary>Lays a shade below a thing.</summary>
    public void Shade(Mesh mesh, in Matrix4x4 pose, in Member shade) => shades[(mesh, pose)] = shade;

    /// <summary>The shade of a thing that will not be there any more.</summary>
    public Member? TakeShade(Mesh mesh, in Matrix4x4 pose) => shades.Remove((mesh, pose), out var shade) ? shade : null;

    public List<Planted.Patch> Gather()
    {
        var gathered = new List<Planted.Patch>();
        foreach (var (place, patch) in patches)
        {
            for (var i = patch.Count - 1; i >= 0; i--) if (shades.TryGetValue((patch[i].Mesh, patch[i].Pose), out var shade)) patch.Add(shade);
            if (patch.Count > 0) gathered.Add(new Planted.Patch([.. patch], place.IsSpare, place.IsNightly, place.IsAfloat));
        }
        return gathered;
    }

    /// <summary>Things of many patches as if they were one list. Several hands work on it at once, and so must not touch what they share.</summary>
    public sealed class Things(IEnumerable<List<Member>> patches, int hands) : IEnumerable<Member>
    {
        public IEnumerator<Member> GetEnumerator() => patches.SelectMany(static patch => patch).GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        /// <returns>How many are gone.</returns>
        public int RemoveAll(Predicate<Member> isInTheWay)
        {
            var gone = 0;
            Work(patch => Interlocked.Add(ref gone, patch.RemoveAll(isInTheWay)));
            return gone;
        }

        /// <summary>Puts another thing in the place of each, or none.</summary>
        public void Change(Func<Member, Member?> change) => Work(patch =>
        {
            for (var i = patch.Count - 1; i >= 0; i--)
            {
                if (change(patch[i]) is { } other) patch[i] = other;
                else patch.RemoveAt(i);
            }
        });

        /// <summary>One after the other: some patches hold a hundred times as much as others.</summary>
        private void Work(Action<List<Member>> work) => Parallel.ForEach(Partitioner.Create(patches, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = hands }, work);
    }
}
