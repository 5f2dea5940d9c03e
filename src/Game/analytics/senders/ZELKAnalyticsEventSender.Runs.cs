/// <summary>What happens in a run.</summary>
public abstract partial class ZELKAnalyticsEventSender
{
    /// <summary>
    /// The hours and the count arrive as text and may be null, so an override that needs numbers
    /// has to parse them without throwing.
    /// </summary>
    public virtual void ReportAreaPortalEntered(string? portalName, string? hoursSinceLastEntry, string? numPortalsEntered) { }
    public virtual void ReportConsumableUsed(string? item_name) { }
    public virtual void ReportControlChoice(string? choice) { }
    public virtual void ReportDeath(string? shark, float x, float y, string? multiplayer) { }
    public virtual void ReportDeathPosition(string? eventName, string? shark, float x, float y) { }
    /// <summary>
    /// spawnedButRemainsAlive lets a boss be reported that was not killed, so the number of calls
    /// is not the number of kills; the two amounts carry those.
    /// </summary>
    public virtual void ReportBossKilled(string? bossName, bool spawnedButRemainsAlive, int amountOfBossesKilled,
        int amountOfBabyBossesKilled)
    { }
    public virtual void ReportFoundAllBonusObjects(string? shark) { }
    public virtual void ReportFoundBonusObject(string? objectname, string? shark) { }
    public virtual void ReportFoundDailyReward(string? shark) { }
    public virtual void ReportFoundPimbo(string? shark) { }
    /// <summary>
    /// areaGameTimes is the caller's own dictionary, not a copy, so an override that keeps it
    /// beyond the call should copy it first. ZELKAnalyticsAppsFlyer ignores all these values and
    /// takes the call as a cue to send milestones that have become due.
    /// </summary>
    public virtual void ReportGameEnded(string? shark, int score, int gameDuration, int coinsCollected, int gemsCollected,
        int continuesUsed, string? postPurchase, int FriendBonus, Dictionary<AreaTransitionManager.Area, float> areaGameTimes,
        string? deviceModel, string? deviceType, float gameLoadDuration, float averageFps, float minFps, float maxFps,
        string? fpsHeatmapData)
    { }
    public virtual void ReportGameStarted(string? shark, string? gameLoop, int biteLevel, int speedLevel, int boostLevel,
        int sharkLevel, string? controlScheme)
    { }
    public virtual void ReportGiantCrabCaveEntered(string? shark) { }
    public virtual void ReportGiantCrabFound(string? crabType, string? shark) { }
    public virtual void ReportEnemyKilled(string? enemyShark, string? playerShark) { }
    public virtual void ReportMissionFound(string? shark, string? mission) { }
    public virtual void ReportMissionCompleted(string? shark, string? mission) { }
    public virtual void ReportMultiplayerEvent(string? action) { }
    public virtual void ReportRetentionSharkLevel(string? spenderType, string? sharkProgression) { }
    /// <summary>
    /// sharkLevel is text here but an int in ReportGameStarted. Coins come before gems in both
    /// pairs, first the amounts and then the balances.
    /// </summary>
    public virtual void ReportSharkLevelUp(string? shark, string? sharkLevel, int score, int time, int coins, int gems,
        int coinsBalance, int gemsBalance)
    { }
    public virtual void ReportSharkOfLibertyPieceFound(string? shark, int piecesFound) { }
    /// <summary>
    /// Three bools follow one another here, so a wrong order compiles and silently changes the
    /// meaning.
    /// </summary>
    public virtual void ReportSaveMeUsed(int saveMeCount, string? saveMeUsing, int gemsCost, bool iapDone, bool adsButtonShown, bool adsFailedToShown)
    { }
}
