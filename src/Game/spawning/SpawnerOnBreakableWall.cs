using TypeID = TypeAttributes.TypeID;

/// <summary>Ties a place to a wall that can be broken, and knows what hangs on that wall.</summary>
public sealed class SpawnerOnBreakableWall : Component
{
    [Stored] public string m_breakableWallName = "";

    private readonly List<Thing> m_spwanedObjects = [];

    public void AddSpawnedObject(Thing obj) { if (!m_spwanedObjects.Contains(obj)) m_spwanedObjects.Add(obj); }

    public void RemoveSpawnedObject(Thing obj) => m_spwanedObjects.Remove(obj);

    /// <summary>What can be eaten falls to the player; the rest is hidden with the wall.</summary>
    public void OnBreakWall(string wallName)
    {
        if (wallName != m_breakableWallName) return;
        // Each death takes its object off the list.
        foreach (var obj in m_spwanedObjects.ToArray())
        {
            if (!obj.Alive()) continue;
            if (obj.Get<Edible>() is { } edible) Smash(edible);
            else obj.On = false;
        }
        Thing.On = false;
    }

    private static void Smash(Edible edible)
    {
        var kills = new KillAccumulator(edible.Thing.Position, 0, false);
        var isBonus = edible.TypeAttributes.OrNone()?.OwnsToSpecie(TypeAttributes.Species.bonus) ?? false;
        edible.OnBitten(Surroundings.PlayersEater, isBonus ? Edible.KillStyle.instakill : Edible.KillStyle.instagibs, kills);
        kills.ProcessKills(true);
    }

    public void OnBrokenWallRespawn(string wallName)
    {
        if (wallName != m_breakableWallName) return;
        foreach (var obj in m_spwanedObjects)
        {
            if (obj.Alive() && obj.Get<TypeAttributes>() is { ID: TypeID.toxicBarrel or TypeID.volcano }) obj.On = true;
        }
        Thing.On = true;
    }
}
