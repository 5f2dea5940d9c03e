/*
 * Sums up the gameplay effects of camera, accessories, baby sharks, laser hat and telescope into
 * the one shared Effects object, then lets the total work on the shark and the spawners. The order
 * is fixed: reset, add all sources while the values are still percentages, turn the chosen ones
 * into factors, and apply them last. The trail methods at the end only hand over to Trails.
 */
namespace ZELK;

/// <summary>What everything that comes along does to this run.</summary>
public partial class Player
{
    private const float WidestView = 1.55f;
    private const int FreeContinuesWithoutAds = 2;

    /// <summary>A boost that is used up or filled in no time would be no boost.</summary>
    private const float LeastBoostBonus = 0.05f;

    /// <summary>Adds up the effects of all that is worn or comes along, and lets them work on shark and sea.</summary>
    public void ApplyAccessoryGameplayEffects()
    {
        var profile = QZM.QZMSharkCameraManager.Instance;
        profile.RefreshCameraGamePlayEffects();
        ApplyAccessoryGameplayEffectsZELK(profile.cameraGamePlayEffects);
    }

    public void ApplyAccessoryGameplayEffectsZELK(Accessory.GameplayEffects qzmCameraFx)
    {
        var total = Effects;
        // The total is kept between calls and the steps below only add to it, so old sums must go
        // first.
        total.Reset();
        if (GameProgress.BizLogic.IsAdsFree) total.m_freeContinues += FreeContinuesWithoutAds;
        qzmCameraFx.AddTo(total);
        foreach (var item in m_cachedAccessories) if (item.Alive()) item.m_gameplayEffects.AddTo(total);
        AddBabies(total);
        // Added as a percentage like the rest, hence before MakeFactors.
        if (m_hasLaserHat) total.m_healthDrain += m_laserHatDrain;
        AddTelescope(total);
        MakeFactors(total);
        ApplyToShark(total);
        if (App.spawnerManager.Alive()) ApplyToSpawners(total, App.spawnerManager);
    }

    private static void AddBabies(Accessory.GameplayEffects total)
    {
        // No list of babies counts as an empty one.
        foreach (var baby in GameLogic.babySharks ?? [])
        {
            if (!baby.Alive()) continue;
            if (baby.Get<Accessory>() is { } item) item.m_gameplayEffects.AddTo(total);
            else ZELKLogger.LogError("BabyShark does not have an Accessory: " + baby, baby);
        }
    }

    private static void AddTelescope(Accessory.GameplayEffects total)
    {
        if (App.inventoryManager is not { } owned || !owned.IsEnabled("Telescope")) return;
        if (Deza._Instance._ShopManager.GetItemFromName("Telescope") is not { } item) return;
        if (ShopManager.GetAccessoryPrefab(item) is { } telescope) telescope.m_gameplayEffects.AddTo(total);
    }

    /// <summary>From here on these are factors; all others stay what they were summed up to.</summary>
    private static void MakeFactors(Accessory.GameplayEffects total)
    {
        total.m_pointsMultiplier = Util.ScaleFromPerc(total.m_pointsMultiplier);
        total.m_survivalBonus = Util.ScaleFromPerc(total.m_survivalBonus);
        total.m_gold = Util.ScaleFromPerc(total.m_gold);
        total.m_food = Util.ScaleFromPerc(total.m_food);
        // A penalty large enough to bring the factor below 0.05 stops there, so the tank never
        // gets zero or a negative bonus.
        total.m_boostBonus = MathF.Max(Util.ScaleFromPerc(total.m_boostBonus), LeastBoostBonus);
        total.m_gravityScale = Util.ScaleFromPerc(total.m_gravityScale);
        total.m_boostSpeedBonus = Util.ScaleFromPerc(total.m_boostSpeedBonus);
        total.m_cameraZoomOutMultiplier = Util.ScaleFromPerc(total.m_cameraZoomOutMultiplier);
        total.m_speedBonus = Util.ScaleFromPerc(total.m_speedBonus);
        total.m_healthDrain = Util.ScaleFromPercClamped(total.m_healthDrain);
    }

    private void ApplyToShark(Accessory.GameplayEffects total)
    {
        // The fields here are multiplied in place, not set from a stored base. They must hold
        // their plain values when this runs, for a second call would apply the same factors once
        // more.
        m_healthDrainPerSecond *= total.m_healthDrain;
        rush.Lengthen(total.m_goldRushDuration);
        boostTank.SetBonus(total.m_boostBonus);
        m_speedModifier *= total.m_speedBonus;
        m_boostingSpeedModifier *= total.m_boostSpeedBonus;
        m_boostingJetPackUnderWaterSpeedModifier *= total.m_boostSpeedBonus;
        // A zoom of 1.2 with a factor of 1.5 would give 1.8 and is held at 1.55.
        m_cameraZoom = MathF.Min(m_cameraZoom * total.m_cameraZoomOutMultiplier, WidestView);
    }

    private static void ApplyToSpawners(Accessory.GameplayEffects total, SpawnerManager spawners)
    {
        // A modifier of 25 leaves 0.75 of the respawn time; 100 or more leaves 0, never a negative
        // time.
        var respawn = MathF.Max(1 - total.m_spawnerResetCoolDownModifier / 100, 0);
        foreach (var spawner in spawners.allSpawners)
        {
            // Types and amounts are two lists matched by index, so they must be kept in the same
            // order and length. A type that is not listed gives -1 and keeps its chance.
            var i = total.m_spawnChanceModifierTypes.IndexOf(spawner.spawnType);
            if (i >= 0) spawner.ChangeChance(total.m_spawnChanceModifierAmounts[i]);
            var isFish = spawner.TypeAttributes is { } type && type.OwnsToSpecie(TypeAttributes.Species.fish);
            if (isFish && spawner.m_baseRespawnTime > 0) spawner.m_baseRespawnTime *= respawn;
        }
        foreach (var spawner in spawners.lateRandomCheckSpawners) spawner.ChangeChance(total.m_gemFishFrequency);
        // The checks come last, so that they see the chances changed just above.
        spawners.PerformLateRandomChecks();
    }

    // ---- trails

    private readonly Trails trails;

    public void InstantiateTrailFromAccessory(Thing trail) => trails.Wear(trail);

    /// <summary>Shows only while the shark boosts.</summary>
    public void InstantiateBoostTrail() => trails.AddBoost();
}
