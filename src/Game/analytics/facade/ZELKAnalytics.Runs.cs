/// <summary>A run from its start to its end, and the totals that it leaves.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>What became of one kind of boss in this run.</summary>
    public sealed class BossesKilledData
    {
        /// <summary>
        /// Set when the entry is created, and equal to its key in m_bossesKilled.
        /// </summary>
        public Boss boss;
        /// <summary>
        /// A flag and not a count: several spawns of the same boss in one run leave it simply true.
        /// </summary>
        public bool spawned;
        public int killed, babyKilled;
    }

    /// <summary>Runs begun since the game was opened.</summary>
    public static int m_NonPersistentGameLoopCount;

    /// <summary>
    /// Put back to Unknown when a run starts, so that a cause of death does not carry over from the
    /// run before.
    /// </summary>
    public static string m_KilledBy = nameof(KILLED_BY.Unknown);

    // The run's score, seconds, coins and gems at its last level-up.
    private static int m_LevelScorePrevious, m_LevelTimePrevious, m_LevelCoinsPrevious, m_LevelGemsPrevious;

    // Spent in the whole run, and since its last level-up.
    private static int m_GameCoinsSpent, m_GameGemsSpent, m_GameLevelCoinsSpent, m_GameLevelGemsSpent;

    /// <summary>
    /// Keeps insertion order, so bosses are reported in the order in which the run first met them.
    /// It is replaced when a run starts, not emptied when one ends.
    /// </summary>
    private static OrderedDictionary<Boss, BossesKilledData> m_bossesKilled = [];

    /// <summary>Reports the selected shark, whatever is passed.</summary>
    public static void ReportGameStartedZELK(int shark, bool multiplayer)
    {
        Debug.Log(BalanceLine("GamePlayStarted"));
        m_KilledBy = nameof(KILLED_BY.Unknown);
        m_GamesSinceLastLevelUp++;
        m_AreaPortalName = null;
        m_bossesKilled = [];
        // Tested before the count is raised: the very first run finds 0 and leaves the funnel flag
        // alone, the second finds 1 and ends the funnel.
        if (m_GameLoopCount > 0) m_IsUserInFirstTimeFunnel = false;
        m_GameLoopCount++;
        m_NonPersistentGameLoopCount++;
        m_XmasGiftsCollected = 0;
        // Comes after the counters, so the first run is reported as number 1, and before
        // ForgetLastRun, so the old run's values are cleared only once Send has returned.
        Send(SendGameStarted);
        ForgetLastRun();
        // The remainder turns a running day number into a slot of the week: with seven days, day 9
        // falls into slot 2.
        m_sessionsPerDay[m_RealDay % DaysOfWeek]++;
    }

    private static void SendGameStarted(ZELKAnalyticsEventSender sender)
    {
        // Without stats no event is sent, although the run has already been counted.
        if (Catalogue.GetStats(ActiveShark) is not { progress: var progress }) return;
        sender.ReportGameStarted(ActiveSharkName, Digits(m_GameLoopCount), progress.biteLevel, progress.speedLevel,
            progress.boostLevel, progress.sizeLevel, GameInput.CurrentControlMethod.ToString());
    }

    private static void ForgetLastRun()
    {
        m_CountObjectsFound = 0;
        // A run's figures begin at 0 again, so these marks must too: a mark of 500 left over would
        // turn a first level-up at 300 into -200. They are cleared here and not at the end of a
        // run, because takings reported after the end still subtract them.
        m_LevelScorePrevious = m_LevelTimePrevious = m_LevelCoinsPrevious = m_LevelGemsPrevious = 0;
        m_UpsellPrefix = m_Item = Undefined;
        m_Coins = m_Gems = NoPrice;
        m_GameCoinsSpent = m_GameGemsSpent = m_GameLevelCoinsSpent = m_GameLevelGemsSpent = 0;
    }

    /// <summary>Takes the totals of the run so far.</summary>
    public static void ReportSharkLevelUp(int score, int time, int coins, int gems)
    {
        var level = SharkGrowthLevel;
        // A level-up report at the last level does not reset the counter: with 10 levels, 0 to 8
        // reset it and 9 does not.
        if (level < Levels - 1) m_GamesSinceLastLevelUp = 0;
        // The arguments are totals of the run, so only the growth since the last level-up is
        // added. Reports at scores of 300 and then 500 add 300 and 200. The marks may move only
        // after all four differences are taken.
        AddToCell(m_ScoreSharkLevel, score - m_LevelScorePrevious);
        AddToCell(m_TimeSharkLevel, time - m_LevelTimePrevious);
        AddToCell(m_CoinsCollectedSharkLevel, coins - m_LevelCoinsPrevious);
        AddToCell(m_GemsCollectedSharkLevel, gems - m_LevelGemsPrevious);
        m_GameLevelCoinsSpent = m_GameLevelGemsSpent = 0;
        m_LevelScorePrevious = score;
        m_LevelTimePrevious = time;
        m_LevelCoinsPrevious = coins;
        m_LevelGemsPrevious = gems;
        // What the run has earned is not in the purse yet.
        Send(sender => sender.ReportSharkLevelUp(NameOf(UpgradableShark), Digits(level), Cell(m_ScoreSharkLevel, level),
            Cell(m_TimeSharkLevel, level), Cell(m_CoinsCollectedSharkLevel, level), Cell(m_GemsCollectedSharkLevel, level),
            CoinBalance + coins, GemBalance + gems));
        Send(static sender => sender.ReportRetentionSharkLevel(GetSpenderType(), GetSharkProgression()));
    }

    public static void ReportDeath(float x, float y, int time_this_game, bool multiplayer)
    {
        Send(sender => sender.ReportDeath(ActiveSharkName, x, y, multiplayer.ToString()));
        // Integer division leaves whole minutes: 59 seconds give 0 and "Under1min", 60 give 1 and
        // "1-2mins", 299 give 4 and "2-5mins", 300 give 5 and "5+mins".
        var eventName = (time_this_game / 60) switch
        {
            < 1 => "DeathPositionUnder1min",
            < 2 => "DeathPosition1-2mins",
            < 5 => "DeathPosition2-5mins",
            _ => "DeathPosition5+mins",
        };
        Send(sender => sender.ReportDeathPosition(eventName, ActiveSharkName, x, y));
    }

    /// <summary>Counts time and score; coins and gems are counted when they reach the purse.</summary>
    public static void ReportGameEnded(int time, int score, bool multiplayer, int coinsCollected, int gemsCollected,
        int continuesUsed, Dictionary<AreaTransitionManager.Area, float> areaGameTimes, string deviceModel, string deviceType,
        float gameLoadDuration, float averageFps, float minFps, float maxFps, string? fpsHeatmapData)
    {
        m_TimeSpentInGame += time;
        AddToTotal(m_TimeShark, time);
        // Level-ups have already put the earlier part into cells, so only the rest is added. In a
        // run of 200 seconds with its last level-up at 150, the cell gains 50 while the shark's
        // total gains 200.
        AddToCell(m_TimeSharkLevel, time - m_LevelTimePrevious);
        m_ScoreTotal += score;
        AddToTotal(m_ScoreShark, score);
        AddToCell(m_ScoreSharkLevel, score - m_LevelScorePrevious);
        Send(sender => sender.ReportGameEnded(ActiveSharkName, score, time, coinsCollected, gemsCollected, continuesUsed,
            PostPurchaseFlag, 0, areaGameTimes, deviceModel, deviceType, gameLoadDuration, averageFps, minFps, maxFps,
            fpsHeatmapData));
        ReportBossesKilledDatas();
        // Only the spending of the whole run is cleared. The spending since the last level-up and
        // the marks stay, because ReportCoinsCollected and ReportGemsCollected calculate with them
        // when the takings arrive.
        m_GameCoinsSpent = m_GameGemsSpent = 0;
    }

    // ---- enemies; bosses are only counted, and reported when the run ends

    public static void ReportEnemyKilled(string enemyShark, Boss boss)
    {
        Send(sender => sender.ReportEnemyKilled(enemyShark, ActiveShark.ToString()));
        // Boss.None marks an ordinary enemy, which must not create an entry in m_bossesKilled.
        if (boss != Boss.None) ReportBossKilled(boss);
    }

    /// <summary>
    /// These three may come in any order, since whichever is first creates the boss's entry.
    /// </summary>
    public static void ReportBossSpawned(Boss bossName) => MakeSureBossKilledDataIsCreated(bossName).spawned = true;
    public static void ReportBossKilled(Boss bossName) => MakeSureBossKilledDataIsCreated(bossName).killed++;
    public static void ReportBabyBossKilled(Boss bossName) => MakeSureBossKilledDataIsCreated(bossName).babyKilled++;

    public static void ReportBossesKilledDatas()
    {
        // The entries stay until the next run starts, so another call before then sends the same
        // events again.
        foreach (var data in m_bossesKilled.Values)
        {
            // The second argument is true only for a boss that appeared and was not killed.
            // Spawned with 0 kills gives true, spawned with 2 kills gives false; killed babies do
            // not affect it.
            Send(sender => sender.ReportBossKilled(data.boss.ToString(), data.spawned && data.killed == 0, data.killed, data.babyKilled));
        }
    }

    private static BossesKilledData MakeSureBossKilledDataIsCreated(Boss bossName)
    {
        // The new entry is stored as well as returned, so what the callers change on it stays in
        // the dictionary.
        if (!m_bossesKilled.TryGetValue(bossName, out var data)) m_bossesKilled[bossName] = data = new() { boss = bossName };
        return data;
    }

    // ---- coins and gems

    public static void ReportSpendCoinsDuringGame(int coins)
    {
        // Kept twice because the resets differ: this sum lasts for the run, the next one starts
        // again at each level-up and feeds the calculation in ReportCoinsCollected.
        m_GameCoinsSpent += coins;
        m_GameLevelCoinsSpent += coins;
    }

    public static void ReportSpendGemsDuringGame(int gems)
    {
        m_GameGemsSpent += gems;
        m_GameLevelGemsSpent += gems;
    }

    public static void ReportCoinsCollected(int coins, bool multiplayer, CURRENCY_SOURCES source)
    {
        // An amount of 0 leaves neither an event nor a change in the totals.
        if (coins == 0) return;
        var from = source.ToString();
        Debug.Log(BalanceLine("CoinsCollected", coins, from));
        foreach (var sender in m_analyticsSenders)
        {
            sender.ReportCurrencyCollected(from, false, coins, CoinBalance, GemBalance);
            sender.ReportCoinsCollectedRAW(ActiveSharkName, coins, multiplayer.ToString(), from, CoinBalance, GemBalance);
        }
        m_CoinsCollectedTotal += coins;
        // Coins from any source enter the overall total, but only a run's takings and daily
        // rewards are credited to the shark.
        if (source is not (CURRENCY_SOURCES.GameCoins or CURRENCY_SOURCES.DailyReward)) return;
        // With a mark of 100 coins at the last level-up, 20 spent since and takings of 140, the
        // cell gains 140 + 20 - 100 = 60, while the shark's total gains the full 140.
        AddToTotal(m_CoinsCollectedShark, coins);
        // A run's takings include what its level-ups have counted already; a daily reward does not.
        AddToCell(m_CoinsCollectedSharkLevel,
            source == CURRENCY_SOURCES.DailyReward ? coins : coins + m_GameLevelCoinsSpent - m_LevelCoinsPrevious);
    }

    public static void ReportGemsCollected(int gems, bool multiplayer, CURRENCY_SOURCES source)
    {
        if (gems == 0) return;
        Debug.Log(BalanceLine("GemsCollected", gems, source.ToString()));
        Send(sender => sender.ReportCurrencyCollected(source.ToString(), true, gems, CoinBalance, GemBalance));
        m_GemsCollectedTotal += gems;
        // The same rule as for coins, with GameGems as the run's takings.
        if (source is not (CURRENCY_SOURCES.GameGems or CURRENCY_SOURCES.DailyReward)) return;
        AddToTotal(m_GemsCollectedShark, gems);
        // With a mark of 10 gems, 3 spent since and takings of 12, the cell gains 12 + 3 - 10 = 5;
        // a daily reward of 12 adds 12.
        AddToCell(m_GemsCollectedSharkLevel,
            source == CURRENCY_SOURCES.DailyReward ? gems : gems + m_GameLevelGemsSpent - m_LevelGemsPrevious);
    }
}
