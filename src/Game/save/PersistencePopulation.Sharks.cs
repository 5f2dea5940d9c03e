/// <summary>The sharks, the purse, missions and collections.</summary>
public sealed partial class PersistencePopulation
{
    /// <summary>
    /// Bounds the walk through AllStats both ways, so that list needs at least this many entries.
    /// An entry's index is its name in the save, SharkProgress[3] for the fourth: new sharks belong
    /// at the end, or old progress lands on the wrong shark.
    /// </summary>
    private const int SharkCount = SharkStats.numPlayerSharkTypes;

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    // ---- progress

    /// <summary>Sharks that an older save does not know keep the progress they have.</summary>
    private static int GetSharkCount()
    {
        // With no number, as in an empty save, the full count is taken and each shark gets its
        // first values. A save that says 10 has indexes 0 to 9 read; a negative number makes the
        // callers' loops run not once.
        var count = GetInt32("NumSharks", SharkCount);
        if (count > SharkCount) ZELK.ZELKLogger.LogError($"The save knows {count} sharks, and the game {SharkCount}");
        return Math.Min(count, SharkCount);
    }

    private static void LoadSharks()
    {
        var count = GetSharkCount();
        // Where the save has no locks, only the shark at index 0 starts open; the others start
        // locked for buying and for playing.
        for (var i = 0; i < count; i++) LoadShark(Sharks.AllStats[i], $"SharkProgress[{i}].", i != 0);
        Sharks.RefreshLocks();
    }

    private static void LoadShark(SharkStats.Stats shark, string key, bool isLocked)
    {
        var progress = shark.progress;
        progress.buyLocked = GetBoolean(key + "BuyLocked", isLocked);
        progress.playLocked = GetBoolean(key + "PlayLocked", isLocked);
        progress.speedLevel = GetInt32(key + "SpeedLevel", 0);
        progress.biteLevel = GetInt32(key + "BiteLevel", 0);
        progress.boostLevel = GetInt32(key + "BoostLevel", 0);
        progress.currentLevelGrowth = GetFloat(key + "CurrentLevelGrowth", 0);
        // Starts at 1, not at 0 as the other levels do, and has to be read before the check
        // against maxNumLevels below.
        progress.sizeLevel = GetInt32(key + "SizeLevel", 1);
        progress.growth = GetFloat(key + "Growth", 0);
        // Not part of the save: StoreShark leaves it out, and each load clears it.
        progress.hasBeenUnlocked = false;
        // The last size counts as full-grown from its beginning.
        if (progress.sizeLevel == shark.maxNumLevels && progress.growth < 1) progress.growth = 1;
        shark.IsEvolved = GetBoolean(key + "isEvolved", false);
        shark.ShowEvolved = GetBoolean(key + "ShowEvolved", true);
        shark.ShowEvolveNotification = GetBoolean(key + "ShowEvolveNotification", true);
    }

    private static void StoreSharks()
    {
        AddValue("NumSharks", SharkCount);
        for (var i = 0; i < SharkCount; i++) StoreShark(Sharks.AllStats[i], $"SharkProgress[{i}].");
    }

    private static void StoreShark(SharkStats.Stats shark, string key)
    {
        var progress = shark.progress;
        AddValue(key + "BuyLocked", progress.buyLocked);
        AddValue(key + "PlayLocked", progress.playLocked);
        AddValue(key + "SpeedLevel", progress.speedLevel);
        AddValue(key + "BiteLevel", progress.biteLevel);
        AddValue(key + "BoostLevel", progress.boostLevel);
        // SaveText looks for the names CurrentLevelGrowth and Growth when it mends decimal commas
        // in old saves; a new name here has to go there and into LoadShark too.
        AddValue(key + "CurrentLevelGrowth", progress.currentLevelGrowth);
        AddValue(key + "SizeLevel", progress.sizeLevel);
        AddValue(key + "Growth", progress.growth);
        AddValue(key + "isEvolved", shark.IsEvolved);
        AddValue(key + "ShowEvolved", shark.ShowEvolved);
        AddValue(key + "ShowEvolveNotification", shark.ShowEvolveNotification);
    }

    // ---- missions

    private static void LoadMissions()
    {
        var missions = Deza._Instance._MissionAchievementsManager.newMissions;
        // One row for each shark: rows past the saved count keep the status they have, while
        // inside a row that is read, a mission without a key gets status 0.
        var count = GetSharkCount();
        for (var i = 0; i < count; i++)
        {
            for (var j = 0; j < missions[i].Length; j++) missions[i][j].Status = (MissionStatus)GetInt32($"MissionStatus[{i}][{j}]", 0);
        }
    }

    private static void StoreMissions()
    {
        var missions = Deza._Instance._MissionAchievementsManager.newMissions;
        for (var i = 0; i < missions.Length; i++)
        {
            for (var j = 0; j < missions[i].Length; j++) AddValue($"MissionStatus[{i}][{j}]", (int)missions[i][j].Status);
        }
    }

    // ---- the selected shark, the purse, and which secrets were seen

    private static void LoadSelection()
    {
        var last = (SharkType)GetInt32("LastPlayedBasicShark", (int)SharkType.reef);
        if (Sharks.GetStats(last) is not { } shark)
        {
            ZELK.ZELKLogger.LogError($"The save selects shark {last}, which does not exist");
            shark = Sharks.GetStats(SharkType.reef)!;
        }
        // The evolved flag decides, not the saved type: a save that names the basic type of an
        // evolved shark selects the evolved one. LoadSharks sets that flag, so it has to run
        // first.
        Sharks.lastPlayedBasicShark = shark.IsEvolved ? shark.evolvedSharkType : shark.sharkType;
        Sharks.lastPlayedNoveltyShark = (SharkType)GetInt32("LastPlayedNoveltyShark", (int)SharkType.horror);
        // The game comes back with the basic shark, even if a novelty shark was current when the
        // save was written.
        Sharks.currentShark = Sharks.lastPlayedBasicShark;
        // GetInt32 caps what does not fit: 3000000000 coins become 2147483647 and an error is
        // logged, instead of the load failing.
        Sharks.Currency = GetInt32("StandardCurrency", 0);
        Sharks.PremiumCurrency = GetInt32("PremiumCurrency", 0);
        Sharks.CoinMultiplierEnabled = GetBoolean("CoinMultiplierEnabled", false);

        Sharks.m_lastMegalodonVisibility = GetVisibility("LastMegalodonVisibility");
        Sharks.m_lastAlienVisibility = GetVisibility("LastAlienVisibility");
        Sharks.m_lastMosasaurVisibility = GetVisibility("LastMosasaurVisibility");
        Sharks.m_lastXenoVisibility = GetVisibility("LastXenoVisibility");
        Sharks.m_lastMobyVisibility = GetVisibility("LastMobyVisibility");
        Sharks.m_lastDinoVisibility = GetVisibility("LastDinoVisibility");
        Sharks.m_lastRuroruVisibility = GetVisibility("LastRuroruVisibility");
        Sharks.m_lastDadodizoviVisibility = GetVisibility("LastDadodizoviVisibility");
        foreach (var secret in Secrets())
        {
            // The default is invalid, not relic, so that the next line can tell an absent key from
            // a saved state and ask Sharks instead.
            secret.m_lastVisibility = GetVisibility(KeyOf(secret), SecretSharkVisibility.invalid);
            if (secret.m_lastVisibility == SecretSharkVisibility.invalid) secret.m_lastVisibility = Sharks.GetLastVisibility(secret.sharkType);
        }
    }

    private static SecretSharkVisibility GetVisibility(string key, SecretSharkVisibility otherwise = SecretSharkVisibility.relic) =>
        (SecretSharkVisibility)GetInt32(key, (int)otherwise);

    /// <summary>
    /// The enum member's name becomes part of the key: once a member is renamed, its old entry is
    /// no longer found and the fallback in LoadSelection takes over.
    /// </summary>
    private static string KeyOf(SharkStats.Stats secret) => $"Last{secret.sharkType}Visibility";

    /// <summary>
    /// Types without stats and sharks that are not secret drop out in the pattern. Loading and
    /// storing share this walk, so they cover the same keys.
    /// </summary>
    private static IEnumerable<SharkStats.Stats> Secrets()
    {
        foreach (var shark in SharkStats.basicTypes) if (Sharks.GetStats(shark) is { isSecretShark: true } secret) yield return secret;
    }

    private static void StoreSelection()
    {
        AddValue("CurrentSharkType", (int)Sharks.currentShark);
        AddValue("LastPlayedBasicShark", (int)Sharks.lastPlayedBasicShark);
        AddValue("LastPlayedNoveltyShark", (int)Sharks.lastPlayedNoveltyShark);
        AddValue("StandardCurrency", Sharks.Currency);
        AddValue("PremiumCurrency", Sharks.PremiumCurrency);
        AddValue("CoinMultiplierEnabled", Sharks.CoinMultiplierEnabled);
        foreach (var secret in Secrets()) AddValue(KeyOf(secret), (int)secret.m_lastVisibility);
    }

    // ---- collections

    private static void LoadMuseum()
    {
        foreach (var fish in Deza._Instance._MuseumManager.items)
        {
            // The English name is the key, so a renamed fish starts again at 0, and two fish of
            // one name would share an entry.
            fish.TimesEaten = GetInt32($"MuseumFish[{fish.EnglishName}].TimesEaten", 0);
            fish.IsNew = GetBoolean($"MuseumFish[{fish.EnglishName}].IsNew", false);
        }
    }

    private static void StoreMuseum()
    {
        foreach (var fish in Deza._Instance._MuseumManager.items)
        {
            AddValue($"MuseumFish[{fish.EnglishName}].TimesEaten", fish.TimesEaten);
            AddValue($"MuseumFish[{fish.EnglishName}].IsNew", fish.IsNew);
        }
    }

    private static void LoadCollections()
    {
        Sharks.SharkOfLibertyPieces = GetInt32("SharkOfLibertyPieces", 0);
        var pumpkins = Sharks.PumpkinsCollected;
        // The game's array sets the length: a slot the save does not know becomes false, and saved
        // ones beyond the end are left unread.
        for (var i = 0; i < pumpkins.Length; i++) pumpkins[i] = GetBoolean($"PumpkinsCollected[{i}]", false);
    }

    private static void StoreCollections()
    {
        AddValue("SharkOfLibertyPieces", Sharks.SharkOfLibertyPieces);
        var pumpkins = Sharks.PumpkinsCollected;
        for (var i = 0; i < pumpkins.Length; i++) AddValue($"PumpkinsCollected[{i}]", pumpkins[i]);
    }
}
