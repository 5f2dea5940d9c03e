using System.Collections.Concurrent;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting;

/// <summary>All that grows and stands in an area, found out once: it is the same in every run, and takes longer than all the rest of a scene.</summary>
internal sealed class Planted
{
    /// <param name="Members">What is drawn there.</param>
    /// <param name="IsSpare">A weak computer does without them.</param>
    /// <param name="IsNightly">They wake when it grows dark.</param>
    /// <param name="IsAfloat">They rise with the surface.</param>
    public readonly record struct Patch(Member[] Members, bool IsSpare, bool IsNightly, bool IsAfloat);

    /// <param name="Preset">What rises there.</param>
    /// <param name="At">Where it begins.</param>
    /// <param name="IsAfloat">Whether that floats.</param>
    public readonly record struct Vent(string Preset, Vector3 At, bool IsAfloat);

    [Cache] private static readonly ConcurrentDictionary<string, Planted> known = new();

    public required List<Patch> Patches { get; init; }
    public required List<Vent> Vents { get; init; }
    public required List<(Stirring.Entry Entry, List<Stirring.Round> Rounds)> Stirs { get; init; }
    public required Vector3[] Perches { get; init; }
    public required Vector3[] Stones { get; init; }
    public required Vector3[] Heaps { get; init; }
    public required Bounds[] Afloat { get; init; }
    public required List<Vector3> Bared { get; init; }

    public static bool IsReady(string area) => known.ContainsKey(area);

    /// <summary>
    /// Whoever needs it now does not wait until the background has found it out, which gives way to all others: he does it himself, with all hands.
    /// </summary>
    /// <param name="area">Its name.</param>
    /// <param name="hands">Threads that may work on it at once, with this one among them; -1 for as many as there are processors.</param>
    public static Planted Of(string area, int hands = -1)
    {
        if (known.TryGetValue(area, out var ready)) return ready;
        ready = known.GetOrAdd(area, Planting.Plan(area, hands));
        SolidRock.Forget(area);
        return ready;
    }

    public void Put(Land land, Thing under)
    {
        foreach (var vent in Vents) Stirring.Fumes(new Thing("Fumes", under, vent.At), vent.Preset).IsAfloat = vent.IsAfloat;
        var nightly = new List<Thing>();
        foreach (var patch in Patches)
        {
            var crowd = new Thing("Patch", under).Add<CrowdView>();
            crowd.IsAfloat = patch.IsAfloat;
            crowd.Show(patch.Members);
            if (patch.IsSpare) crowd.Add<RunTimeWorldSplitter>().low = false;
            if (patch.IsNightly) nightly.Add(crowd.Thing);
        }
        var perches = under.Add<Perches>();
        (perches.Places, perches.Stones, perches.Heaps, perches.Afloat) = (Perches, Stones, Heaps, Afloat);
        Stirring.Put(land, under, nightly, Stirs);
        if (nightly.Count > 0) under.Add<NightLights>().Things = [.. nightly];
    }
}
