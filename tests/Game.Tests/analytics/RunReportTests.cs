/*
 * Checks the totals that runs add per shark, per level and overall. During a run the reports
 * receive figures counted from its start, and each level is credited with the difference to the
 * previous level-up, while the end of the run credits the rest to the current level. Coins and
 * gems are settled later, when their collection is reported with a game source. The tests set the
 * shark's level by hand between reports, because a report books under the level it finds.
 */
using static ZELKAnalytics;

namespace SharkTide.GameTests;

/// <summary>The totals that runs leave behind.</summary>
public sealed class RunReportTests : ReportingGame
{
    /// <summary>
    /// Only time and score matter to these tests; the other arguments are fixed fillers.
    /// </summary>
    private static void End(int time, int score) => ReportGameEnded(time, score, false, 0, 0, 0, [], "", "", 0, 30, 30, 30, "");

    [Fact]
    public void Each_level_gets_its_share_of_a_run()
    {
        ReportGameStarted(0, false);
        ReportSharkLevelUp(1000, 20, 30, 1);
        // Raised after the report, so the first 1000 points belong to level 1. The next report
        // gives level 2 the difference: 2500 - 1000 = 1500 points and 70 - 30 = 40 coins.
        Of(SharkType.reef).sizeLevel = 2;
        ReportSharkLevelUp(2500, 50, 70, 1);
        Of(SharkType.reef).sizeLevel = 3;
        ReportSpendGemsDuringGame(2);
        End(60, 3000);
        // Level 3 gets what the level-ups left over, 100 - 70 = 30 coins. For gems, the 2 spent
        // during the run are added back: 2 + 2 - 1 = 3.
        ReportCoinsCollected(100, false, CURRENCY_SOURCES.GameCoins);
        ReportGemsCollected(2, false, CURRENCY_SOURCES.GameGems);

        Assert.Equal(["Reef, 1, 1000, 20, 30, 1, 730, 10", "Reef, 2, 1500, 30, 40, 0, 770, 10"], Sender.Of("ReportSharkLevelUp"));
        Assert.Equal((500, 10, 30, 3),
            (m_ScoreSharkLevel[0, 3], m_TimeSharkLevel[0, 3], m_CoinsCollectedSharkLevel[0, 3], m_GemsCollectedSharkLevel[0, 3]));
        Assert.Equal((3000, 60, 100, 2), (m_ScoreShark[0], m_TimeShark[0], m_CoinsCollectedShark[0], m_GemsCollectedShark[0]));

        // A new run starts its differences from zero, so level 3 gains the full 40 points: 500 +
        // 40 = 540.
        ReportGameStarted(0, false);
        End(5, 40);
        Assert.Equal((540, 3040, 65, 2), (m_ScoreSharkLevel[0, 3], m_ScoreTotal, m_TimeSpentInGame, m_sessionsPerDay[0]));
    }

    [Theory]
    [InlineData(CURRENCY_SOURCES.DailyReward, 5)]
    [InlineData(CURRENCY_SOURCES.Mission, 0)]
    public void Rewards_after_a_run_are_not_set_against_its_level_ups(CURRENCY_SOURCES source, int ofShark)
    {
        // Leaves 300 coins and 8 gems credited to a level. A reward must not be reduced by them,
        // so 5 stays 5. A mission reward reaches the overall totals and not the shark's.
        ReportSharkLevelUp(1000, 20, 300, 8);
        Of(SharkType.reef).sizeLevel = 2;
        ReportCoinsCollected(5, false, source);
        ReportGemsCollected(5, false, source);
        Assert.Equal((5, 5), (m_CoinsCollectedTotal, m_GemsCollectedTotal));
        Assert.Equal((ofShark, ofShark, ofShark),
            (m_CoinsCollectedShark[0], m_CoinsCollectedSharkLevel[0, 2], m_GemsCollectedSharkLevel[0, 2]));
    }

    [Fact]
    public void A_level_beyond_the_tables_counts_only_for_its_shark()
    {
        Of(SharkType.reef).sizeLevel = 21;
        ReportSharkLevelUp(100, 5, 0, 0);
        End(10, 300);
        // The points count for the shark, and the first cell of the next shark's row stays 0, so
        // nothing spills over.
        Assert.Equal((300, 0), (m_ScoreShark[0], m_ScoreSharkLevel[1, 0]));
    }

    /// <summary>
    /// Each lower bound belongs to its own group: 60 seconds is already 1-2mins, and 299 is still
    /// 2-5mins.
    /// </summary>
    [Theory]
    [InlineData(59, "Under1min")]
    [InlineData(60, "1-2mins")]
    [InlineData(120, "2-5mins")]
    [InlineData(299, "2-5mins")]
    [InlineData(300, "5+mins")]
    public void Deaths_are_sorted_by_minutes(int seconds, string name)
    {
        ReportDeath(1.5f, -8, seconds, false);
        Assert.Equal($"ReportDeath(Reef, 1.5, -8, False) ReportDeathPosition(DeathPosition{name}, Reef, 1.5, -8)", Sender.Take());
    }

    [Fact]
    public void Bosses_are_reported_at_the_end_of_their_run()
    {
        ReportBossSpawned(Boss.Helicopter);
        ReportBossSpawned(Boss.Megalodon);
        ReportEnemyKilled("Meg", Boss.Megalodon);
        ReportEnemyKilled("Elf", Boss.None);
        ReportBabyBossKilled(Boss.BabySeal);
        // Kills are told at once, whereas bosses wait for the end of the run. The second run below
        // adds no boss lines, so the list is emptied by then.
        Assert.Equal("ReportEnemyKilled(Meg, reef) ReportEnemyKilled(Elf, reef)", Sender.Take());
        End(1, 1);
        ReportGameStarted(0, false);
        End(1, 1);
        Assert.Equal(["Helicopter, True, 0, 0", "Megalodon, False, 1, 0", "BabySeal, False, 0, 1"],
            Sender.Of("ReportBossKilled"));
    }

    [Fact]
    public void All_bonus_objects_must_be_found_in_one_run()
    {
        static void Find(int count) { for (var i = 0; i < count; i++) ReportFoundObject("Boot"); }
        Find(14);
        // Starting a run resets the count, so 14 and 14 do not add up. Two more make 16 in this
        // run, and the set is reported once.
        ReportGameStarted(0, false);
        Find(14);
        Assert.Empty(Sender.Of("ReportFoundAllBonusObjects"));
        Find(2);
        Assert.Single(Sender.Of("ReportFoundAllBonusObjects"));
    }

    [Theory]
    [InlineData(false, 4, 0.3f, 87)]
    [InlineData(false, 10, 0.99f, 93)]
    [InlineData(false, 10, 1, 94)]
    [InlineData(true, 10, 1, 0)]
    public void Progression_is_the_shark_and_its_finished_levels(bool isLocked, int level, float growth, int progression)
    {
        // A great white starts at 84. Level 4 means three finished levels, 84 + 3 = 87, and level
        // 10 gives 93 until growth reaches 1, which finishes it for 94. A locked shark gives 0.
        var progress = Of(SharkType.greatWhite);
        (progress.playLocked, progress.sizeLevel, progress.growth) = (isLocked, level, growth);
        Assert.Equal((progression, progression), (GetProgressForShark(SharkType.greatWhite), GetMaxSharkProgression()));
    }
}
