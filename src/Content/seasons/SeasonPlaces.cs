/*
 * Puts each season's spawners and dressing into the main sea. Register makes a template for each
 * season in the loaded list, while Build gives that list to the loader and sets up the switched
 * festivals, the campaign and the ornament hunt directly in the three spawn scenes. Templates and
 * festivals alike rely on Sow, which turns matching records of places.json into spawners, and on
 * Dress, which leaves a Trappings component to decorate by season name. The season names must
 * therefore agree with those in the data files.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.creatures;
using SharkTide.Content.spawning;
using SharkTide.Content.world;
using Seasson = LoadSeassonalSpawner.Seasson;

namespace SharkTide.Content.seasons;

/// <summary>
/// Puts the seasons into the sea. Those that a festival takes over stand in the scene under a switch, which festivals can point at
/// their own key; the others are templates that the loader brings.
/// </summary>
internal static class SeasonPlaces
{
    /// <summary>
    /// Besides naming the scene object, this is the m_name looked up in the collectables settings;
    /// without a match the hunt has no items.
    /// </summary>
    public const string Hunt = "Rorizuda2018";

    /// <summary>Near the bathers of the island.</summary>
    private static readonly Vector2 deathball = new(-215, 1.5f);

    private static readonly Seasson[] loaded =
    [
        new("Xmas", "Xmas"), new("Easter", "Easter"), new("Sprint", "Sprint"), new("TreasureMap", "TreasureMap", m_isLiveEventCollectable: true),
        new("SpringFestival", "SpringFestival"), new("Valentine", "Valentine"), new("Summer", "Summer"),
    ];

    [Registers]
    private static void Register()
    {
        foreach (var season in loaded)
        {
            Templates.Register(LoadSeassonalSpawner.Folder + season.m_seassonSpawnerPrefabName, root =>
            {
                var places = Sow(season.m_seassonKey, root);
                // The Sprint template needs at least one record, as its first place is the one
                // that OnlyOfItsKind spares. It gets no trappings.
                if (season.m_seassonKey == "Sprint") root.Add<OnlyOfItsKind>().Place = places[0];
                else Dress(season.m_seassonKey, root);
            });
        }
    }

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void Build()
    {
        new Thing("SeassonalSpawners").Add<LoadSeassonalSpawner>().m_seassons = [.. loaded];
        Sow("PotofGold", Switched("PotofGold"));
        // A festival removes what bears this name, and must leave no clover behind.
        var leprechauns = new Thing("SP_Leprechauns", Switched("SaintPatrick"));
        Sow("SaintPatrick", leprechauns);
        Dress("SaintPatrick", leprechauns);
        Halloween(Switched("Halloween"));
        foreach (var festival in (string[])["QZMMooncake", "QZMHeartNationalDay", "QZMEnemySharkZombie"]) Dress(festival, Switched(festival));
        Campaign(new Thing("LiveEventCollectables"));
        OrnamentHunt(new Thing(Hunt));
    }

    /// <summary>An object that is only there while this switch is on.</summary>
    public static Thing Switched(string key, string? name = null)
    {
        var root = new Thing(name ?? key);
        // The gate sits on the very object it controls, so the key decides over that object and
        // all that is built beneath it.
        var gate = root.Add<RemoteConfigSwitch>();
        (gate.m_key, gate.m_controlledObjects) = (key, [root]);
        return root;
    }

    private static void Dress(string season, Thing under) => new Thing("Trappings", under).Add<Trappings>().Season = season;

    /// <summary>
    /// Yields the spawners in the order of the records, and callers count on that: Sprint takes the
    /// first, and Halloween numbers its pumpkins by it.
    /// </summary>
    private static List<Spawner> Sow(string season, Thing under)
    {
        var places = new List<Spawner>();
        foreach (var row in DataFile.Records<SeasonRow>("seasons/places.json"))
        {
            // The season is tested in the loop's condition, so a record of another season, or one
            // whose number is 0, adds nothing.
            for (var i = 0; row.season == season && i < row.number; i++)
            {
                var name = (row.name != "" ? row.name : $"SP_{season}_{row.creature}_") + $"{i + 1:00}";
                // Point negates depth, so a first depth below 0 means a place above the surface,
                // and its height is then kept fixed.
                var place = SpawnPlaces.Place(name, row.Point(i), row, under: under);
                (place.m_permanentDelete, place.m_spawnAtFixedHeight) = (row.once, row.depth[0] < 0);
                places.Add(place);
            }
        }
        return places;
    }

    private static void Halloween(Thing root)
    {
        Sow("Halloween", root);
        var hunt = new Thing(PumpkinManager.ObjectName, root);
        var pumpkins = Sow("Pumpkins", hunt);
        // The numbers run from 0 in record order. Furnish adds PumpkinSpawnerData for entries of
        // kind pumpkin, so a Pumpkins record must name such a creature.
        for (var i = 0; i < pumpkins.Count; i++) pumpkins[i].Get<PumpkinSpawnerData>()!.m_pumkinNumber = i;
        Dress("Halloween", hunt);
        var ball = new SpawnRegion.Inhabitant { creature = "Deathball", radius = 0, back = 30 };
        SpawnPlaces.Place("SP_Football_Evil", deathball, ball, under: root).m_spawnAtFixedHeight = true;
        hunt.Add<PumpkinManager>().m_cameraTarget = new Thing("CameraTarget", hunt, deathball.XY0().WithY(0));
    }

    [Template(SpawnPlaces.Folder + "Deathball")]
    private static void PlaceOfDeathball(Thing root) => root.Add<DeathballLockableSpawner>();

    private static void Campaign(Thing root)
    {
        var slots = Sow("Campaign", root).ConvertAll(static place => place.Thing);
        foreach (var slot in slots) slot.On = false;
        root.Add<LiveEventCollectablesSpawnerManager>().m_liveEventCollectablesSpawner = [.. slots];
    }

    /// <summary>A tree on the home reef, which gets each ornament that the shark has found.</summary>
    private static void OrnamentHunt(Thing root)
    {
        root.Add<IsCollectableEnabled>().collectableName = Hunt;
        // An unknown hunt falls back to an empty list: the tree stands bare and no places are
        // made.
        var items = Settings_Collectables.Load().allCollectables.Find(static hunt => hunt.m_name == Hunt)?.m_itemsList ?? [];
        var tree = new Thing("Tree", root, SeaMap.Land.FloorEdge(0).XY0() + new Vector3(0, 3, 3)) { LocalScale = new Vector3(6) };
        Bodies.Prop(tree, "xmas-tree");
        // Point spreads the items evenly: five would start at x = -120, -60, 0, 60 and 120 before
        // the ground shifts any. The first aims for a depth of 8 + 0.3 * 16 = 12.8.
        var row = new SeasonRow { number = items.Count, from = -120, to = 120, depth = [8, 24], back = 10 };
        for (var i = 0; i < items.Count; i++)
        {
            row.creature = items[i].sku;
            var gate = SpawnPlaces.Place("SP_" + row.creature, row.Point(i), row, under: root).Thing.Add<CollectableItemToSpawn>();
            // The hooks change sides and climb by 0.25: x and y are -0.16 and -0.2, then 0.16 and
            // 0.05, then -0.16 and 0.3, all multiplied by the tree's scale of 6.
            var hook = new Thing("Hook", tree) { LocalPosition = new Vector3(0.16f * (i % 2 * 2 - 1), 0.25f * i - 0.2f, -0.42f) };
            var earned = hook.Add<IsCollectableItemEarned>();
            (gate.collectableName, gate.collectableItemSku) = (earned.collectableName, earned.collectableItemSku) = (Hunt, row.creature);
            var ornament = Templates.Get(CreatureBuilder.Folder + row.creature)!.GetBelow<MeshView>(withInactive: true)!.Mesh!;
            Bodies.Show(new Thing("Ornament", hook) { LocalScale = new Vector3(0.25f) }, ornament);
        }
    }

    /// <summary>The race's clock runs for every living creature of the kind, so those that live here all year stay away.</summary>
    private sealed class OnlyOfItsKind : Component
    {
        [Stored] public Spawner Place = null!;

        /// <summary>
        /// Other spawners with the same TypeID are set dead, further Sprint places included. Place
        /// must have a kind, since two missing kinds compare as equal.
        /// </summary>
        protected override void FirstFrame()
        {
            foreach (var other in App.spawnerManager.allSpawners)
                if (other != Place && KindOf(other) == KindOf(Place)) other.state = Spawner.State.dead;
        }

        private static TypeAttributes.TypeID? KindOf(Spawner place) => place.m_spawnObject.OrNone()?.Get<TypeAttributes>()?.ID;
    }
}
