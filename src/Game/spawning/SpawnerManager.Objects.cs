/// <summary>How objects come and go.</summary>
public sealed partial class SpawnerManager
{
    /// <summary>
    /// Makes an object; a place that it comes from counts it, and <paramref name="specialSpawnVariant"/> picks one of several looks
    /// (-1 for none).
    /// </summary>
    public static Thing Spawn(Thing template, Spawner? spawner, Vector3 position, Quaternion rotation, float scale, int specialSpawnVariant)
    {
        var made = Templates.Make(template, Vector3.Zero, Quaternion.Identity);
        made.Teleport(position, rotation);
        if (scale != 1) made.LocalScale *= scale;
        made.Add<PrefabInstance>().Init(template);
        if (spawner.Alive()) made.Add<SpawnedObject>().Init(spawner, null);
        if (specialSpawnVariant != -1 && made.GetBelow<Variant>(withInactive: true) is { } looks)
        {
            (looks.SpecialSpawnVariant, looks.OverrideScale) = (specialSpawnVariant, scale);
        }
        return made;
    }

    /// <summary>
    /// Removes an object, dead or only culled. What was made on its own and hangs below it stays in the world, unless it is tied
    /// to a place: then it shares this fate. An object on its way out is left alone.
    /// </summary>
    public static void KillObject(Thing? obj, bool onlyCulled)
    {
        if (!obj.Alive()) return;
        var link = obj.Get<SpawnedObject>();
        if (link.Alive())
        {
            if (link.IsLeaving) return;
            link.OnKilled(onlyCulled);
        }
        var tied = obj.GetAllBelow<SpawnedObject>();
        Detach(obj);
        obj.Remove();
        foreach (var other in tied) if (other.Thing != obj) KillObject(other.Thing, onlyCulled);
    }

    /// <summary>The last life of something that always came back.</summary>
    public static void KillObjectAndDeactivateSpawner(Thing? obj, bool onlyCulled)
    {
        if (!obj.Alive()) return;
        if (obj.Get<SpawnedObject>() is { } link)
        {
            link.OnKilled(onlyCulled);
            if (link.spawner is { } place) place.state = Spawner.State.dead;
        }
        Detach(obj);
        obj.Remove();
    }

    private static void Detach(Thing obj)
    {
        foreach (var made in obj.GetAllBelow<PrefabInstance>()) made.Thing.Parent = null;
    }

    /// <summary>There may only be one of these at a time.</summary>
    public static bool IsUnique(Thing? obj) => obj.Alive() && (obj.Has<AIRocketSanta>() || obj.Has<AIParaglider>());

    /// <summary>Litter, which belongs to the clean-up of the ocean.</summary>
    public static bool IsGGJam(Thing? obj) =>
        obj.Alive() && obj.Get<TypeAttributes>() is { } type && type.OwnsToSpecie(TypeAttributes.Species.rezGarbage);

    // ---- the player

    /// <summary>Puts the shark of this run to its starting point. The other starting points are of no use any more.</summary>
    public void SpawnPlayer()
    {
        var points = World.FindAll<PlayerSpawnPoint>();
        if (points.Count == 0) { SpawnPlayerAnywhere(); return; }
        var wanted = StartingPointOfShark();
        (points.Find(point => point.m_sharkType == wanted) ?? points[0]).SpawnPlayer();
        foreach (var point in points) point.Thing.Remove();
    }

    /// <summary>Known before the world of a run is built.</summary>
    public static SharkType StartingPointOfShark()
    {
        var sharks = Deza._Instance._SharkStats;
        var isHunt = sharks.currentShark != SharkType.reef && Deza._Instance._CollectablesManager.IsCollectableActive("Rorizuda2018");
        return isHunt ? SharkType.hammerhead : sharks.currentSpawnPointType;
    }

    private static void SpawnPlayerAnywhere()
    {
        if (World.FindByTag("Player").Alive() || !App.sharkStats.Alive()) return;
        ZELK.ZELKLogger.LogError("The scene has no starting point for the shark");
        var point = new Thing("PlayerSpawnPoint", null, new Vector3(0, -5, 0));
        point.Add<PlayerSpawnPoint>().SpawnPlayer();
        point.Remove();
    }
}
