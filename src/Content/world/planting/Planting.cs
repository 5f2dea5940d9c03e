using System.Linq;
using SharkTide.Content.bodies.props;
using SharkTide.Content.world.planting.rules;

namespace SharkTide.Content.world.planting;

/// <summary>
/// Plants an area: first everybody says what stands where, then rules see to it that nothing is in the way of something else. The same numbers give the
/// same sea every time.
/// </summary>
internal static class Planting
{
    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        foreach (var map in AreaMap.All) if (!map.isApart) Dress(map.name, null);
    }

    /// <summary>Puts the gardens, towers and landmarks of an area there, and what stirs between them.</summary>
    public static void Dress(string area, Thing? under) => Planted.Of(area).Put(Land.Of(area), new Thing("Gardens", under));

    /// <summary>Finds out all of that, without a scene.</summary>
    public static Planted Plan(string area, int hands)
    {
        var site = new Site(Land.Of(area), hands);
        var (gardens, horizon, ledges) = (new Gardens(site), new Horizon(site), new Ledges(site));
        var towers = new Towers(site, ledges);
        var landmarks = new Landmarks(site, towers, ledges);
        // Whoever comes later keeps clear of what is there.
        gardens.Plant();
        landmarks.Put(drifting: false);
        site.Sights.Lines.ForEach(towers.Raise);
        landmarks.Put(drifting: true);
        gardens.PlantWalls();
        var banks = horizon.Fill();
        horizon.FillHalls();
        gardens.PlantTips();
        foreach (var rule in RulesOf(site))
        {
            // Somebody may have been faster.
            if (Planted.IsReady(area)) return Planted.Of(area);
            rule.Apply();
        }
        return new Planted
        {
            Patches = site.Scenery.Gather(),
            Vents = site.Fumes.ConvertAll(static vent => vent.Smoke),
            Stirs = Stirring.Plan(site.Land, site.Rooms.Large, StoneOrCaps(site), banks),
            Perches = [.. site.Perches],
            Stones = [.. site.Rooms.Stones],
            Heaps = [.. site.Scenery.Fixed.Where(static thing => thing.Is(Kind.head | Kind.column | Kind.rubble)).Select(static thing => thing.Box())
                .Select(static box => new Vector3(box.Centre.X, box.Centre.Z, MathF.Max(box.Extents.X, box.Extents.Z)))],
            Afloat = landmarks.Afloat,
            Bared = site.Bared,
        };
    }

    /// <summary>In this order: some ask what others have left.</summary>
    private static Rule[] RulesOf(Site site)
    {
        var feet = new FeetAreHidden(site);
        return
        [
            new TowersAreSolid(site),
            new FacesAreFree(site),
            new LedgesHavePillars(site),
            feet,
            new CrystalsStandApart(site),
            new IceIsClear(site),
            new SightsAreWhole(site),
            new LightsHavePlants(site, feet),
            new JellyfishSwimFree(site),
            new WallsAreClear(site),
            new BarePlacesStayBare(site),
            new CapsAreWhole(site),
            new LightsHaveASource(site),
            new LightsReachThePlay(site),
            new ThingsKnowTheirGround(site),
            new PerchesHold(site),
        ];
    }

    /// <summary>What nothing can pass through: rock, and mushrooms as high as towers.</summary>
    private static Predicate<Vector3> StoneOrCaps(Site site)
    {
        const float Stem = 0.35f, Room = 3;
        var caps = new List<Bounds>();
        foreach (var thing in site.Scenery.All)
        {
            if (!thing.Is(Kind.greatCap)) continue;
            var cap = thing.Box();
            var (middle, half) = ((cap.Low + cap.High) / 2, cap.Size * (Stem / 2));
            caps.Add(cap);
            // The stem leans a little.
            caps.Add(new Bounds((middle - half).WithY(site.Land.Bottom), middle + half));
        }
        return at => site.Ground.IsRock(at) || caps.Exists(cap => cap.DistanceSquared(at) < Room * Room);
    }
}
