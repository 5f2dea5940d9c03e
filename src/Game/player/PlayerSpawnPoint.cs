/// <summary>Where a run of some of the sharks begins.</summary>
public sealed class PlayerSpawnPoint : Component
{
    private const float DistanceOfBabies = 5;

    [Stored] public SharkType m_sharkType;

    /// <summary>Puts the chosen shark and its babies into the sea.</summary>
    public void SpawnPlayer()
    {
        var sharks = App.sharkStats;
        if (sharks.sharkPrefab.OrNone() is not { } body)
        {
            ZELK.ZELKLogger.LogError("There is no body for " + sharks.currentShark);
            return;
        }
        var shark = SpawnerManager.Spawn(body, null, Thing.Position, Thing.Rotation, 1, -1);
        shark.LocalScale *= sharks.sharkScale;
        if (SharkStats.GetBasicIndex(sharks.currentShark) >= 0) SpawnBabies(sharks);
        if (AreaTransitionManager.Instance.OrNone() is { } areas) areas.Reset();
    }

    private void SpawnBabies(SharkStats sharks)
    {
        SpawnBaby(sharks.PrimaryBabyPrefab, sharks.babySharkScale);
        foreach (var baby in App.inventoryManager.GetInGameBabySharksRefs()) SpawnBaby(baby, sharks.secondaryBabySharkScale);
    }

    private void SpawnBaby(Thing? template, float scale)
    {
        if (!template.Alive()) return;
        var place = Thing.Position + Dice.OnSphere() * DistanceOfBabies;
        SpawnerManager.Spawn(template, null, place.WithZ(App.sharkStats.babySharkHomeZ), Thing.Rotation, scale, -1);
    }
}
