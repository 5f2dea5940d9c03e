/// <summary>Where a run of some of the sharks begins.</summary>
public sealed class PlayerSpawnPoint : Component
{
    private const float DistanceOfBabies = 5;

    [Stored] public SharkType m_sharkType;

    /// <summary>Puts the chosen shark and its babies into the sea.</summary>
    public void SpawnPlayer()
    {
        var sharks = App.sharkStats;
        // With no body to spawn, the babies and the reset of the areas are skipped too.
        if (sharks.sharkPrefab.OrNone() is not { } body)
        {
            ZELK.ZELKLogger.LogError("There is no body for " + sharks.currentShark);
            return;
        }
        var shark = SpawnerManager.Spawn(body, null, Thing.Position, Thing.Rotation, 1, -1);
        shark.LocalScale *= sharks.sharkScale;
        // A shark with a negative basic index gets no babies, and so no lure either.
        if (SharkStats.GetBasicIndex(sharks.currentShark) >= 0) SpawnBabies(shark, sharks);
        if (AreaTransitionManager.Instance is { } areas) areas.Reset();
    }

    /// <summary>The shark's own baby and its squad, around this point.</summary>
    public void SpawnBabies(Thing shark, SharkStats sharks)
    {
        SpawnBaby(sharks.PrimaryBabyPrefab, sharks.babySharkScale);
        foreach (var template in App.inventoryManager.GetInGameBabySharksRefs())
        {
            // A companion without an Accessory still swims along; only the scaling and the lure
            // below are skipped.
            if (SpawnBaby(template, sharks.secondaryBabySharkScale)?.Get<Accessory>() is not { } item) continue;
            // Overwrites the scale given at spawning instead of multiplying it: a companion with
            // an m_scale of 0.8 ends at 0.8 on every axis.
            if (item.GetTransformData(sharks.currentShark) is { } sits) item.Thing.LocalScale = new Vector3(sits.m_scale);
            if (item.Thing.Name.Contains("Vaquita")) GiveLure(shark, sharks.sharkScale);
        }
    }

    /// <summary>This companion brings a lure for the shark.</summary>
    private static void GiveLure(Thing shark, float scale)
    {
        if (Templates.Make("Prefabs/Accessories/PF_Lure", under: shark).OrNone() is not { } lure) return;
        lure.LocalScale *= scale;
        lure.Get<AttachedChildDecoration>()?.Attach(shark);
    }

    private Thing? SpawnBaby(Thing? template, float scale)
    {
        if (!template.Alive()) return null;
        // The random direction has depth, but Z is then replaced by the babies' own plane. So 5 is
        // the greatest distance in the picture: a direction of (0.6, 0, 0.8) leaves the baby 3 to
        // the side.
        var place = Thing.Position + Dice.OnSphere() * DistanceOfBabies;
        return SpawnerManager.Spawn(template, null, place.WithZ(App.sharkStats.babySharkHomeZ), Thing.Rotation, scale, -1);
    }
}
