/*
 * Holds the written missions against the running game, to find any that lacks words or a reward,
 * or cannot be done by its own shark. Census walks the spawners and estimates what each place
 * yields in a run; Faults then compares a mission's criteria with that stock, using CanReach for
 * area and depth, CanEat for size and IsOfKind for the criterion itself. The census reads live
 * spawners, so a run must be started first. A second test plays two missions of the tiger by
 * moving and steering it.
 */
using System.Linq;
using ZELK.MissionSystem;
using ZELK.MissionSystem.EventCriteria;
using Node = ZELK.MissionSystem.EventCriteria.Criteria;
using Place = AreaTransitionManager.Area;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.GameTests;

/// <summary>The missions as they are written, held against the sea as it is sown.</summary>
public sealed class MissionContentTests : WorldGame
{
    /// <summary>A place that fills again within this time is visited twice in a run; but nobody waits for the shark that he has just eaten.</summary>
    private const float SoonBack = 90;

    /// <summary>Its words send the player into a gold rush, in which every shark is prey.</summary>
    private const string ForARush = "MS_CANNIBAL_RUN";

    /// <summary>So many of a kind that one place gives in a run; without a place it comes anywhere at the surface.</summary>
    private sealed record Stock(Thing Template, Spawner? Spawner, float Count);

    /// <summary>What a shark must carry for a rule that names this.</summary>
    private static readonly (string Word, Type Power)[] powers =
    [
        ("ShockEdible", typeof(ZELK.ShockAbility)), ("StealthTime", typeof(CloakingAbility)), ("Metamorfing", typeof(ChangeAbility)),
        ("Wolf", typeof(WeresharkController)), ("LapseTime", typeof(WeresharkController)), ("MindControl", typeof(MindControl)),
        ("VoidMouth", typeof(VoidMouthAbility)), ("AtomicBreath", typeof(ZELK.AtomicBreathAbility)), ("Stomped", typeof(StompDetection)),
        ("Skewered", typeof(NarwhalAbility)), ("HeartBeat", typeof(HeartBeatAbility)), ("ChangeColor", typeof(KrakenEnemyDetection)),
        ("CrossWall", typeof(ZELK.CrossWallsAbility)),
    ];

    /// <summary>
    /// Evolved sharks are left out, as their basic type differs from their own. The query runs
    /// afresh at each use, and the cast throws if a set holds a mission of another class.
    /// </summary>
    private static IEnumerable<(SharkStats.Stats Shark, EventSumMission Mission)> All =>
        from shark in Deza._Instance._SharkStats.AllStats
        where SharkStats.GetBasicSharkFromEvolved(shark.sharkType) == shark.sharkType
        from mission in Deza._Instance._MissionAchievementsManager.SetOf(shark.sharkType)
        select (shark, (EventSumMission)mission);

    [Fact]
    public void Every_mission_can_be_done_and_read()
    {
        // Some places exist only for large sharks.
        Run("zadirevo");
        // Kept as a list because the faults of each mission search it again.
        var sea = Census().ToList();
        // Names must differ across sharks too: a single shared name would bring 225 down to 224.
        Assert.Equal(25 * 9, All.Select(static it => it.Mission.Name).Distinct().Count());
        Assert.Equal(Achievements.Ids.Order(),
            All.Where(static it => Achievements.AreEarnedBy(it.Shark.sharkType)).Select(static it => it.Mission.Name).Order());
        // Faults are gathered before the check, so one failure lists them all and not just the
        // first.
        var faults = All.SelectMany(it => Faults(it.Shark, it.Mission, sea).Select(fault => $"{it.Mission.Thing.Name}: {fault}")).ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        var museum = Deza._Instance._MuseumManager.items;
        // Names with a dot are dropped before counting, so either such a name or a double makes
        // the count fall short of the museum's length.
        Assert.Equal(museum.Length, museum.Select(static it => it.EnglishName).Where(static name => !name.Contains('.')).Distinct().Count());
        // Whatever is edible in the census needs a museum item that lists its type; an unassigned
        // type is the one exception.
        Assert.Empty(sea.Where(static it => it.Template.Get<Edible>().Alive()).Select(static it => it.Template.Get<TypeAttributes>()!.ID)
            .Distinct().Except(museum.SelectMany(static it => it.typeIDs)).Except([TypeID.unassigned]));
    }

    [Fact]
    public void A_tiger_can_leap_as_high_as_asked_and_finds_the_mascot()
    {
        Run("tiger");
        NewMission Named(string name) => All.First(it => it.Mission.Thing.Name == name).Mission;
        Put(1005, -20);
        Frames(30);
        // Both must still be open here, or the later checks could pass without the dive and the
        // leap.
        Assert.All([Named("MS_PIMBO"), Named("MS_HIGH_JUMP")], static it => Assert.Equal(MissionStatus.eActive, it.Status));
        Put(1014, -42);
        Until(() => Named("MS_PIMBO").Status == MissionStatus.eCompleted, 2);
        Put(560, -20);
        // Almost straight up, with a slight push to the side.
        Steer(0.1f, 1);
        Input.Set(Key.Space, true);
        Until(() => Named("MS_HIGH_JUMP").Status == MissionStatus.eCompleted, 5);
    }

    /// <summary>
    /// Yields a text for each fault, so a mission without any gives an empty sequence. The supply
    /// is judged last, and only if the criteria name something edible.
    /// </summary>
    private static IEnumerable<string> Faults(SharkStats.Stats shark, EventSumMission mission, List<Stock> sea)
    {
        // A combined rule is split into its parts, while a single criterion becomes a list of one,
        // so the checks below treat both alike.
        Node[] terms = mission.EventCriteria is And all ? all.Ands : [mission.EventCriteria!];
        var rule = mission.EventCriteria!.ToString();
        // A brace left in the finished description means that a placeholder was not filled.
        if (!Localization.Has(mission.Name) || !Localization.Has(mission.Description) || mission.LocalisedDescription.Contains('{')) yield return "no words";
        if (mission.rewardAmount < 1) yield return "no reward";
        // A gems event serves as a probe: criteria that accept it would also count things that
        // have nothing to do with the task.
        if (mission.EventCriteria.Meets(new GemsMissionEvent()) || !terms.Any(NamesAKind)) yield return "counts events of every kind";
        if (terms.Any(static it => it is MustBeSharkLevel) && SharkStats.GetNoveltyIndex(shark.sharkType) < 0) yield return "a grown shark never levels up";
        if (rule.Contains("SurviveDepth") && shark.healthDrainDepthMin < 150) yield return "too deep";
        var body = Templates.Get("Prefabs/Sharks/PF_PlayerShark" + shark.sharkType)!;
        foreach (var (word, power) in powers)
        {
            // Inactive parts are searched too, since a power may be switched off in the template,
            // and a derived class counts as its base.
            if (rule.Contains(word) && !body.GetAllBelow<Component>(withInactive: true).Any(power.IsInstanceOfType)) yield return "no " + power.Name;
        }
        var wanted = terms.Where(static it => it is MustBeEdibleSpecies or MustBeEdibleType).ToList();
        if (wanted.Count == 0) yield break;
        // One stock must meet all the wanted terms together. The gold rush mission skips only the
        // test of size; its prey must still be within reach.
        var supply = sea.Where(it => CanReach(shark, it) && (mission.Thing.Name == ForARush || CanEat(shark, it.Template))
            && wanted.All(term => IsOfKind(term, it))).Sum(static it => it.Count);
        // If two places give 4 and 3 and the mission wants 10, the text reports 10 against 7.
        if (supply < mission.requiredEventQuantity) yield return $"wants {mission.requiredEventQuantity}, the sea has {supply}";
    }

    /// <summary>
    /// A fixed list: a new criterion that narrows what is counted must be added here, or missions
    /// that rely on it alone are reported as too broad.
    /// </summary>
    private static bool NamesAKind(Node term) => term is MustBeType or MustBeType_LapseTime or MustKillSpecies or MustKillType
        or MustKillWithCauseOfDeath or MustKillAirPelican or MustFreezeEdible or MustBeSharkLevel or MustBeReachPoint;

    /// <summary>
    /// Asks the real criterion, with a made-up kill that carries only the attributes of the
    /// template.
    /// </summary>
    private static bool IsOfKind(Node term, Stock stock) => term.Meets(new KillMissionEvent { Attrib = stock.Template.Get<TypeAttributes>() });

    /// <summary>
    /// Size matters only for food that sets a least shark type; mines pass whatever they set, and
    /// so does prey without an Edible.
    /// </summary>
    private static bool CanEat(SharkStats.Stats shark, Thing prey) =>
        prey.Get<Edible>() is not { useMinSharkType: true } food || prey.Get<AIMine>().Alive() || food.m_minSharkType <= shark.gameplayType;

    /// <summary>The wreck and the volcano are not there on every machine.</summary>
    private static bool CanReach(SharkStats.Stats shark, Stock stock) => stock.Spawner.OrNone() is not { } place
        || place.m_minSharkType <= shark.gameplayType && -place.Thing.Position.Y <= shark.healthDrainDepthMax && place.m_area switch
        {
            Place.MainMap or Place.CrabCave => true,
            Place.Arctic => shark.gameplayType >= SharkType.hammerhead,
            Place.AlienWorld => shark.gameplayType >= SharkType.megalodon,
            _ => false,
        };

    private static IEnumerable<Stock> Census()
    {
        yield return new Stock(SpawnerManager.birdSpawner!.m_rareBirdPrefab!, null, 1);
        foreach (var place in App.spawnerManager.allSpawners)
        {
            // Skips places that have nothing to spawn, that lie beyond Z 1, or whose template has
            // no type to match a mission against.
            if (place.m_spawnObject.OrNone() is not { } template || place.Thing.Position.Z > 1 || !template.Get<TypeAttributes>().Alive()) continue;
            var isShark = template.Get<TypeAttributes>()!.OwnsToSpecie(TypeAttributes.Species.shark);
            // A place that refills in 60 seconds with a 50 percent chance gives 2 * 50 / 100 = 1.
            // A shark's place, or a respawn time of 0, starts from one visit.
            var visits = (!isShark && place.m_baseRespawnTime is > 0 and <= SoonBack ? 2 : 1) * place.m_randomSpawnPercent / 100;
            // Takes the smallest spawn, so the estimate leans low and a mission does not pass on a
            // lucky run.
            yield return new Stock(template, place, place.m_minSpawn * visits);
            foreach (var seat in place.Thing.GetAllBelow<AttachedChildSpawner>(withInactive: true))
            {
                // What rides on a spawned thing is a stock of its own, counted once per visit and
                // not multiplied by the size of the spawn.
                if (seat.m_childObject.Alive()) yield return new Stock(seat.m_childObject, place, visits);
            }
            if (template.Get<AISharkCageBoat>()?.m_cagePrefab.Get<SharkCage>() is not { } cage) continue;
            // Each named man point counts as one tourist, and the first prefab stands for them all
            // when kinds are compared.
            yield return new Stock(cage.m_touristPrefabs[0], place, cage.m_manPointNames.Length);
        }
    }
}
