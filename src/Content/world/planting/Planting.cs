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
        var ground = new Ground(Land.Of(area));
        var (scenery, rooms) = (new Scenery(ground, hands), new Rooms(ground.Land));
        var (gardens, horizon, ledges) = (new Gardens(ground, scenery, rooms), new Horizon(ground, scenery, rooms), new Ledges(ground, scenery, rooms));
        var towers = new Towers(ground, scenery, rooms, ledges);
        var landmarks = new Landmarks(ground, scenery, rooms, towers, ledges);
        // Whoever comes later keeps clear of what is there.
        gardens.Plant();
        landmarks.Put(drifting: false);
        rooms.Sights.Lines.ForEach(towers.Raise);
        landmarks.Put(drifting: true);
        gardens.PlantWalls();
        var banks = horizon.Fill();
        horizon.FillHalls();
        gardens.PlantTips();
        foreach (var rule in RulesOf(ground, scenery, rooms))
        {
            // Somebody may have been faster.
            if (Planted.IsReady(area)) return Planted.Of(area);
            rule();
        }
        return new Planted
        {
            Patches = scenery.Gather(),
            Vents = scenery.Fumes.ConvertAll(static vent => vent.Smoke),
            Stirs = Stirring.Plan(ground.Land, rooms.Large, StoneOrCaps(ground, scenery), banks),
            Perches = [.. scenery.Perches],
            Stones = [.. rooms.Stones],
            Heaps = [.. scenery.Fixed.Where(static thing => thing.Is(Kind.head | Kind.column | Kind.rubble)).Select(static thing => thing.Box())
                .Select(static box => new Vector3(box.Centre.X, box.Centre.Z, MathF.Max(box.Extents.X, box.Extents.Z)))],
            Afloat = landmarks.Afloat,
            Bared = scenery.Bared,
        };
    }

    /// <summary>
    /// Each of these is true of the whole area in the end. What is in its way goes, or moves, in this order: some ask what others have left. Rules take no
    /// part in chance, so what they leave stands where it always did.
    /// </summary>
    private static Action[] RulesOf(Ground ground, Scenery scenery, Rooms rooms)
    {
        var (neighbours, feet, lights) = (new Neighbours(ground, scenery, rooms), new Feet(ground, scenery, rooms), scenery.Lights);
        return
        [
            neighbours.TowersAreSolid,
            neighbours.FacesAreFree,
            neighbours.LedgesHavePillars,
            feet.AreHidden,
            neighbours.CrystalsStandApart,
            neighbours.IceIsClear,
            neighbours.SightsAreWhole,
            () => lights.HavePlants(feet.Gone),
            new Jellyfish(ground, scenery).SwimFree,
            neighbours.WallsAreClear,
            neighbours.BarePlacesStayBare,
            new Caps(ground, scenery).AreWhole,
            lights.HaveASource,
            lights.ReachThePlay,
            new Things(ground, scenery).KnowTheirGround,
            new Hooks(ground, scenery).Hold,
        ];
    }

    /// <summary>What nothing can pass through: rock, and mushrooms as high as towers.</summary>
    private static Predicate<Vector3> StoneOrCaps(Ground ground, Scenery scenery)
    {
        const float Stem = 0.35f, Room = 3;
        var caps = new List<Bounds>();
        foreach (var thing in scenery.All)
        {
            if (!thing.Is(Kind.greatCap)) continue;
            var cap = thing.Box();
            var (middle, half) = ((cap.Low + cap.High) / 2, cap.Size * (Stem / 2));
            caps.Add(cap);
            // The stem leans a little.
            caps.Add(new Bounds((middle - half).WithY(ground.Land.Bottom), middle + half));
        }
        return at => ground.IsRock(at) || caps.Exists(cap => cap.DistanceSquared(at) < Room * Room);
    }
}
