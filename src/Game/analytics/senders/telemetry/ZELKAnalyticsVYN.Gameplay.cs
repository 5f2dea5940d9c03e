/*
 * Reports what happens to the player during a run, from deaths and continues to kills, portals,
 * missions and finds. Each override picks an event ID and hands Report a lambda that builds the
 * record. Part of the data comes from the arguments, and part from state kept outside these
 * methods, such as m_KilledBy, m_GameLoopCount, RunClock and the current shark. That state is read
 * when the lambda runs, so it has to be up to date before the call. The IDs also have to match
 * their entries in EventsIDs if the events are to stay among those that may be kept.
 */
using static ZELKAnalytics;

/// <summary>Events of what happens in a run.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    /// <summary>
    /// The killer is taken from m_KilledBy, so that field must be set before the death is reported.
    /// The eventName argument does not enter the record, whose ID is fixed.
    /// </summary>
    public override void ReportDeathPosition(string? eventName, string? shark, float x, float y) =>
        Report("Gameplay.KilledBy", () => new()
        {
            ["Shark"] = shark,
            ["KilledBy"] = m_KilledBy,
            ["DeathPosition"] = $"{x:N2},{y:N2}",
            ["SessionCount"] = m_SessionNum,
            ["GameLoop"] = m_GameLoopCount,
            ["UsedContinue"] = GameLogic.mNumSaveMeDone,
            ["GameDuration"] = RunClock,
        });

    /// <summary>
    /// GameTime adds the clock of this run to GetRealGamePlayTime(), while GameDuration is the
    /// run's clock alone: 600 and 45 give 645 and 45. Balances, killer and shark are read from
    /// shared state, so a report made after the gems are taken shows the lower balance.
    /// </summary>
    public override void ReportSaveMeUsed(int saveMeCount, string? saveMeUsing, int gemsCost, bool iapDone, bool adsButtonShown,
        bool adsFailedToShown) => Report("Gameplay.SaveMeUsed", () => new()
        {
            ["GameLoop"] = m_GameLoopCount,
            ["saveMeCount"] = saveMeCount,
            ["saveMeUsing"] = saveMeUsing,
            ["saveMeGemsCost"] = gemsCost,
            ["GameTime"] = GetRealGamePlayTime() + RunClock,
            ["GameDuration"] = RunClock,
            ["Shark"] = Sharks.currentShark.ToString(),
            ["KilledBy"] = m_KilledBy,
            ["iapDone"] = iapDone,
            ["adsButtonShown"] = adsButtonShown,
            ["adsFailedToShown"] = adsFailedToShown,
            ["ownAdsFreePack"] = GameProgress.BizLogic.IsAdsFree,
            ["coinsBalance"] = Sharks.Currency,
            ["gemsBalance"] = Sharks.PremiumCurrency,
            ["maxSharkProgress"] = MaxProgression,
        });

    // ---- progress, kills and finds

    public override void ReportSharkLevelUp(string? shark, string? sharkLevel, int score, int time, int coins, int gems,
        int coinsBalance, int gemsBalance) => Report("Gameplay.LevelUp", () => new()
        {
            ["Shark"] = shark,
            ["CoinsBalance"] = coinsBalance,
            ["GemsBalance"] = gemsBalance,
            ["GemsPerLevel"] = gems,
            ["CoinsPerLevel"] = coins,
            ["ScorePerLevel"] = score,
            ["TimePerLevel"] = time,
        });

    public override void ReportEnemyKilled(string? enemyShark, string? playerShark) =>
        Report("Gameplay.KilledEnemy", () => new() { ["Enemy"] = enemyShark, ["Shark"] = playerShark });

    /// <summary>
    /// The caller names the boss but not the player's shark, so SharkName is looked up in
    /// App.sharkStats. EnemyKilled holds the count of baby bosses, and BossAlive marks a boss that
    /// spawned and was not killed.
    /// </summary>
    public override void ReportBossKilled(string? bossName, bool spawnedButRemainsAlive, int amountOfBossesKilled,
        int amountOfBabyBossesKilled) => Report("Gameplay.BossKilled", () => new()
        {
            ["BossName"] = bossName,
            ["BossAlive"] = spawnedButRemainsAlive,
            ["BossKilled"] = amountOfBossesKilled,
            ["EnemyKilled"] = amountOfBabyBossesKilled,
            ["SharkName"] = App.sharkStats.currentShark.ToString(),
        });

    /// <summary>
    /// Origin is the remembered area, with "MainMap" as the fallback, so m_AreaPortalName must
    /// still name the area being left when this runs. The fallback text comes from nameof, so
    /// renaming that enum member changes the data. The other two arguments are not sent.
    /// </summary>
    public override void ReportAreaPortalEntered(string? portalName, string? hoursSinceLastEntry, string? numPortalsEntered) =>
        Report("Gameplay.PortalEntered", () => new()
        {
            ["Origin"] = Or(m_AreaPortalName, nameof(AreaTransitionManager.Area.MainMap)),
            ["Destination"] = portalName,
        });

    public override void ReportMissionFound(string? shark, string? mission) =>
        Report("Gameplay.MissionFound", () => new() { ["Shark"] = shark, ["MissionName"] = mission });

    /// <summary>
    /// The event ID ends in "MissionComplete", unlike the method's name; EventsIDs holds the same
    /// spelling.
    /// </summary>
    public override void ReportMissionCompleted(string? shark, string? mission) =>
        Report("Gameplay.MissionComplete", () => new() { ["Shark"] = shark, ["MissionName"] = mission });

    public override void ReportFoundBonusObject(string? objectname, string? shark) =>
        Report("Gameplay.FoundBonusObject", () => new() { ["Shark"] = shark, ["ObjectFound"] = objectname });

    public override void ReportFoundAllBonusObjects(string? shark) =>
        Report("Gameplay.FoundAllBonusObject", () => new() { ["Shark"] = shark });

    public override void ReportFoundDailyReward(string? shark) =>
        Report("Gameplay.FoundDailyReward", () => new() { ["Shark"] = shark });

    public override void ReportFoundPimbo(string? shark) => Report("Gameplay.PimboFound", () => new() { ["Shark"] = shark });

    public override void ReportGiantCrabCaveEntered(string? shark) =>
        Report("Gameplay.GiantCrabCaveEntered", () => new() { ["Shark"] = shark });

    /// <summary>
    /// The type is put behind "Crab", so "Blue" is sent as "CrabBlue" and null as plain "Crab". The
    /// Enemy key is the one that the killed enemy event uses.
    /// </summary>
    public override void ReportGiantCrabFound(string? crabType, string? shark) =>
        Report("Gameplay.GiantCrabFound", () => new() { ["Enemy"] = "Crab" + crabType, ["Shark"] = shark });

    public override void ReportSharkOfLibertyPieceFound(string? shark, int piecesFound) =>
        Report("Gameplay.Special.FoundSharkOfLibertyPiece", () => new() { ["Shark"] = shark, ["PiecesFound"] = piecesFound });

    /// <summary>
    /// The name is sent with its first letter in upper case, so callers may pass it in either form.
    /// </summary>
    public override void ReportSharkUnlocked(string? sharkName) =>
        Report("Gameplay.SharkUnlocked", () => new() { ["Unlocked"] = Capitalised(sharkName) });

    /// <summary>
    /// The three numbers are sent as given; nothing here checks that they agree with each other.
    /// </summary>
    public override void ReportSharkProgressionJump(int initialValue, int finalValue, int numberOfJumps) =>
        Report("gameplay.progressionJump", () => new()
        {
            ["initialValue"] = initialValue,
            ["finalValue"] = finalValue,
            ["numberOfJumps"] = numberOfJumps,
        });

    /// <summary>
    /// Null and empty names are returned as they are, because name[0] would throw on them.
    /// Otherwise just the first character changes, by the rules of the current culture: "tiger"
    /// becomes "Tiger".
    /// </summary>
    private static string? Capitalised(string? name) =>
        string.IsNullOrEmpty(name) ? name : char.ToUpper(name[0], System.Globalization.CultureInfo.CurrentCulture) + name[1..];
}
