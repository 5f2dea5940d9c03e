public partial class ZELKAnalyticsDummy
{
    /// <summary>
    /// The hours and the count of portals are texts here, so they reach the list as strings and not
    /// as boxed numbers.
    /// </summary>
    public override void ReportAreaPortalEntered(string? portalName, string? hoursSinceLastEntry, string? numPortalsEntered) =>
        Note(portalName, hoursSinceLastEntry, numPortalsEntered);

    public override void ReportConsumableUsed(string? item_name) => Note(item_name);

    public override void ReportControlChoice(string? choice) => Note(choice);

    /// <summary>
    /// The coordinates are at indexes 1 and 2. In ReportDeathPosition the event name comes before
    /// the shark and moves them to 2 and 3, although both lists hold four values.
    /// </summary>
    public override void ReportDeath(string? shark, float x, float y, string? multiplayer) => Note(shark, x, y, multiplayer);

    public override void ReportDeathPosition(string? eventName, string? shark, float x, float y) => Note(eventName, shark, x, y);

    public override void ReportBossKilled(string? bossName, bool spawnedButRemainsAlive, int amountOfBossesKilled,
        int amountOfBabyBossesKilled) => Note(bossName, spawnedButRemainsAlive, amountOfBossesKilled, amountOfBabyBossesKilled);

    public override void ReportFoundAllBonusObjects(string? shark) => Note(shark);

    public override void ReportFoundBonusObject(string? objectname, string? shark) => Note(objectname, shark);

    public override void ReportFoundDailyReward(string? shark) => Note(shark);

    public override void ReportFoundPimbo(string? shark) => Note(shark);

    /// <summary>
    /// The list has 16 values. areaGameTimes is a single one of them, at index 8: the dictionary
    /// itself is passed by reference and not spread out or copied, so whoever keeps the list sees
    /// later changes to it.
    /// </summary>
    public override void ReportGameEnded(string? shark, int score, int gameDuration, int coinsCollected, int gemsCollected,
        int continuesUsed, string? postPurchase, int FriendBonus, Dictionary<AreaTransitionManager.Area, float> areaGameTimes,
        string? deviceModel, string? deviceType, float gameLoadDuration, float averageFps, float minFps, float maxFps,
        string? fpsHeatmapData) =>
        Note(shark, score, gameDuration, coinsCollected, gemsCollected, continuesUsed, postPurchase, FriendBonus, areaGameTimes,
            deviceModel, deviceType, gameLoadDuration, averageFps, minFps, maxFps, fpsHeatmapData);

    /// <summary>
    /// sharkLevel is an int here, at index 5, but a text in ReportSharkLevelUp, at index 1.
    /// </summary>
    public override void ReportGameStarted(string? shark, string? gameLoop, int biteLevel, int speedLevel, int boostLevel,
        int sharkLevel, string? controlScheme) =>
        Note(shark, gameLoop, biteLevel, speedLevel, boostLevel, sharkLevel, controlScheme);

    public override void ReportGiantCrabCaveEntered(string? shark) => Note(shark);

    public override void ReportGiantCrabFound(string? crabType, string? shark) => Note(crabType, shark);

    public override void ReportEnemyKilled(string? enemyShark, string? playerShark) => Note(enemyShark, playerShark);

    /// <summary>
    /// This and ReportMissionCompleted make lists of the same shape. Since no name goes along, only
    /// the call stack tells an override which of the two was reported.
    /// </summary>
    public override void ReportMissionFound(string? shark, string? mission) => Note(shark, mission);

    public override void ReportMissionCompleted(string? shark, string? mission) => Note(shark, mission);

    public override void ReportMultiplayerEvent(string? action) => Note(action);

    public override void ReportRetentionSharkLevel(string? spenderType, string? sharkProgression) =>
        Note(spenderType, sharkProgression);

    /// <summary>
    /// The coins come before the gems in both pairs: collected at indexes 4 and 5, balances at 6
    /// and 7. ReportRetentionCounters has the gem balance first.
    /// </summary>
    public override void ReportSharkLevelUp(string? shark, string? sharkLevel, int score, int time, int coins, int gems,
        int coinsBalance, int gemsBalance) => Note(shark, sharkLevel, score, time, coins, gems, coinsBalance, gemsBalance);

    public override void ReportSharkOfLibertyPieceFound(string? shark, int piecesFound) => Note(shark, piecesFound);

    /// <summary>
    /// The three flags fill indexes 3 to 5 and share one type, so their order has to follow the
    /// signature.
    /// </summary>
    public override void ReportSaveMeUsed(int saveMeCount, string? saveMeUsing, int gemsCost, bool iapDone, bool adsButtonShown,
        bool adsFailedToShown) => Note(saveMeCount, saveMeUsing, gemsCost, iapDone, adsButtonShown, adsFailedToShown);
}
