/*
 * Checks the weekly season of invader sharks: the week that bounds it, the line-up of a run, the
 * challenges and their pay, and what the save carries over. A test usually calls BeginRun for the
 * list of invaders, kills some by position with Kill, then reads the tallies from Season.
 * Positions carry meaning: runaways come first, assassins start at 12, the last three are
 * destroyers, and the nemesis stands at 2. Season, Date and Purse hold shared state, so a clock,
 * shark or rival list must be set before the run that is to use it.
 */
using System.Linq;
using SharkTide.Shows;
using Kind = SharkInvadersManager.AI;

namespace SharkTide.GameTests;

public sealed class InvaderSeasonTests : ModesGame
{
    /// <summary>
    /// Counts places in the line-up, not survivors: a killed invader still counts until a rule
    /// turns a place into another kind.
    /// </summary>
    private static int Count(Kind kind) => Season.GetInvadersByArchetype(kind).Count;

    /// <summary>
    /// The seconds that have already run are taken off the start, so that start plus running time
    /// gives the wanted moment now.
    /// </summary>
    private static void SetClock(DateTime utc) => Date.Start = utc.AddSeconds(-Clock.RealNow);

    [Fact]
    public void A_season_is_a_week_from_Monday_in_UTC_and_the_next_keeps_only_the_challenges()
    {
        // Eight hours east it is already Monday, so a season cut by local time would be one number
        // too high.
        Date.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(8), null, null);
        SetClock(new DateTime(2026, 12, 27, 23, 59, 58, 500, DateTimeKind.Utc));
        Kill(BeginRun()[0], 2);
        // The number matches whole weeks since the first Monday after the Unix epoch: day 20814,
        // less 4, divided by 7 gives 2972. Of the 1.5 seconds left, 1 is reported.
        Assert.Equal((2972, 1), (Season.CurrentSeasonId, Season.GetSeasonSecondsLeft()));
        Date.Start = Date.Start.AddSeconds(2);
        // Half a second past midnight the season still runs; at one and a half it is over, as the
        // end is taken in whole seconds.
        Assert.False(Season.IsSeasonOver());
        Date.Start = Date.Start.AddSeconds(1);
        Assert.True(Season.IsSeasonOver());
        BeginRun();
        Assert.Null(Season.GetSuperShark(0));

        var nemesis = Season.GetNemesisSharkDef();
        Season.CreateNextSeason();
        // The two kills leave the season's total but remain as two steps of the first challenge.
        Assert.Equal((2973, 0, 2), (Season.CurrentSeasonId, Season.GetTotalKillsAmount(), Season.GetMissions()[0].mStep));
        Assert.Same(nemesis, Season.GetNemesisSharkDef());
    }

    [Theory]
    [InlineData(SharkType.reef, 0, 0, 1, 3)]
    [InlineData(SharkType.hammerheadEvolved, 0, 1, 3, 15)]
    [InlineData(SharkType.zadirevo, 0, 14, 15, 15)]
    public void A_run_has_thirty_different_rivals_whose_bodies_suit_the_shark(SharkType shark, int leastRunaway, int mostRunaway, int leastDestroyer, int most)
    {
        Purse.currentShark = shark;
        // One draw could meet the ranges by luck, so many are made.
        for (var run = 0; run < 40; run++)
        {
            var all = BeginRun();
            Assert.Equal((12, 15, 3, 30), (Count(Kind.Runaway), Count(Kind.Assassin), Count(Kind.Destroyer), all.DistinctBy(one => one.mDefIndex).Count()));
            Assert.Same(Season.GetNemesisSharkDef(), all[2].mDef);
            Assert.InRange(SharkStats.GetBasicIndex(all[0].mSharkType), leastRunaway, mostRunaway);
            // An evolved shark is matched through its basic type: hammerheadEvolved must meet a
            // plain hammerhead here.
            Assert.Equal(SharkStats.GetBasicSharkFromEvolved(shark), all[12].mSharkType);
            Assert.InRange(SharkStats.GetBasicIndex(all[29].mSharkType), leastDestroyer, most);
        }
    }

    [Fact]
    public void With_few_rivals_there_are_few_invaders_and_with_a_novelty_shark_none()
    {
        var rivals = Deza._Instance.m_settingsSuperSharks.m_SuperSharksDef;
        // This cuts the shared settings list in place, so Init has to follow for the season to
        // work from the five that remain.
        rivals.RemoveRange(5, rivals.Count - 5);
        Season.Init();
        Assert.Equal([0, 1, 2, 3, 4], BeginRun().Select(one => one.mDefIndex).Order());
        Purse.currentShark = SharkType.ice;
        Kill(BeginRun()[0]);
        Assert.Empty(Season.GetKills());
    }

    [Fact]
    public void Every_second_runaway_that_is_killed_makes_an_assassin_and_the_rule_can_be_set_from_afar()
    {
        // The tally of kills outlives the run: this one changes nothing, and the one in the next
        // run turns a runaway's place into an assassin's, 12 to 11 and 15 to 16.
        Kill(BeginRun()[0]);
        Assert.Equal(12, Count(Kind.Runaway));
        Kill(BeginRun()[0]);
        Assert.Equal((11, 16), (Count(Kind.Runaway), Count(Kind.Assassin)));

        RemoteConfigManager.Instance.GetMasterRemoteConfig().Data = Json.ReadObject("""
            { "SharkInvaders": { "TotalSpawnPoints": 99, "AIDirector": { "Destroyer": {}, "Assassin": { "ArchetypeToKill": 1, "ArchetypeToReplace": 4, "ChanceModifier": -1 } } } }
            """);
        Season.ApplyRemoteConfig(RemoteConfigManager.Instance);
        var all = BeginRun();
        Kill(all[0], 2);
        Kill(all[12]);
        // One dead assassin now turns four assassins into destroyers: 15 - 4 = 11 and 3 + 4 = 7.
        // The two dead runaways change nothing any more, and the places still add up to 30 despite
        // the 99 asked for.
        Assert.Equal((12, 11, 7), (Count(Kind.Runaway), Count(Kind.Assassin), Count(Kind.Destroyer)));
    }

    [Fact]
    public void Each_challenge_counts_its_own_kills_and_pays_once()
    {
        var all = BeginRun();
        var (eater, nemesis, massacre) = (Season.GetMissions()[0], Season.GetMissions()[1], Season.GetMissions()[2]);
        (eater.mTotalSteps, nemesis.mTotalSteps, massacre.mTotalSteps, massacre.mTotalKillStreaks) = (8, 2, 2, 3);
        Kill(all[0], 6);
        Kill(all[2]);
        // Seven kills give seven steps to the first challenge, but the streak of three counts only
        // once in a run.
        Assert.Equal((7, 1, 1), (eater.mStep, nemesis.mStep, massacre.mStep));
        Assert.Equal([all[0], all[2]], Season.GetTop3());
        Kill(BeginRun()[0], 3);
        // 7 + 3 stops at the target of 8. The nemesis stands at place 2, so killing place 0 leaves
        // its challenge at 1, and two challenges are ready to claim.
        Assert.Equal((8, 1, 2, 2), (eater.mStep, nemesis.mStep, massacre.mStep, Season.UnClaimedRewardCount()));

        var (before, sender) = (Money, RecordingSender.Register());
        Own(SharkType.tiger);
        // Slot 0 is claimed twice and slot 1 is only at 1 of 2, so a single payment of 80 is due.
        foreach (var slot in (int[])[0, 0, 1]) Season.ApplyChallengeRewardQZM(slot);
        AssertGained(before, 80, 0);
        Assert.Equal((0, 100), (Season.GetMissions()[0].mStep, Season.GetMissions()[0].mCoinsToRerward));
        Assert.Contains("Sharkeater, Coins, 80", Assert.Single(sender.Of("ReportInvadersRewards")));
    }

    [Fact]
    public void The_save_keeps_record_and_challenges_and_drops_rivals_that_this_version_lacks()
    {
        var all = BeginRun();
        Kill(all[0], 2);
        for (var i = 0; i < 3; i++) Season.OnGamePlay_SuperSharkWins(all[29]);
        // No rival has this index. If the entry came back from the save, its nine wins would lift
        // the total from -1 to 8.
        Season.GetKills().Add(new() { mDefIndex = 400, mUserWins = 9 });
        var (id, target) = (Season.CurrentSeasonId, Season.GetMissions()[0].mTotalSteps);
        Deza.SaveGame(false);
        Launch();
        // The total is kills less defeats: 2 - 3 = -1.
        Assert.Equal((id, -1, false, false), (Season.CurrentSeasonId, Season.GetTotalKillsAmount(), Season.IsAvailable(), Season.IsSeasonOver()));
        Assert.Equal((2, target), (Season.GetMissions()[0].mStep, Season.GetMissions()[0].mTotalSteps));

        // Values that fit nothing are replaced, not kept: the index still yields a nemesis, and
        // the unknown challenge becomes Sharkeater.
        Season.Load(new() { ["NemesisSharkDef"] = 77, ["Missions"] = 1, ["Mission[0].Challenge"] = "Chess" });
        Assert.NotNull(Season.GetNemesisSharkDef());
        Assert.Equal(SharkInvadersManager.EChallenge.Sharkeater, Assert.Single(Season.GetMissions()).mChallenge);
    }

    [Fact]
    public void A_season_that_began_while_the_clock_ran_ahead_ends_with_the_present_week()
    {
        Date.Start = Date.Start.AddDays(365);
        Season.CreateNewSeason();
        Kill(BeginRun()[0], 2);
        // The saved season now lies a year ahead; loading must pull it back to this week without
        // losing its kills.
        Date.Start = Date.Start.AddDays(-365);
        Deza.SaveGame(false);
        Launch();
        Assert.InRange(Season.GetSeasonTimeSpan().TotalDays, 0, 7);
        Assert.Equal(2, Season.GetTotalKillsAmount());
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(27, 1000)]
    public void The_invaders_own_screen_pays_a_finished_season_at_once_and_begins_the_next_when_closed(int kills, int coins)
    {
        Kill(BeginRun()[0], kills);
        var (before, id) = (Money, Season.CurrentSeasonId);
        Date.Start = Date.Start.AddDays(7);
        ModesShow.OpenOwnMenu();
        Frames(2);
        // The money is there before any button is pressed; only closing the screens starts the
        // next season.
        AssertGained(before, coins, 0);
        Frames(15);
        Click("CloseButton");
        Click("BtnClose");
        Assert.Equal((id + 1, 0), (Season.CurrentSeasonId, Season.GetTotalKillsAmount()));
    }

    [Fact]
    public void Every_rival_has_a_name_and_every_body_is_built_at_the_length_from_which_it_is_scaled()
    {
        Assert.All(Deza._Instance.m_settingsSuperSharks.m_SuperSharksDef, one => Assert.True(Localization.Has("QZM_PVP_NAMECONV_" + one.name)));
        foreach (var shark in SharkStats.basicTypes)
        {
            var length = Templates.Get(SharkInvaderSpawner.SHARK_INVADERS_PATH + shark)!.GetBelow<SkinnedView>(withInactive: true)!.Mesh!;
            var built = Purse.GetStats(shark)!.modelPrefab!.GetBelow<SkinnedView>(withInactive: true)!.Mesh!;
            // Lengths are compared along X with a tenth of play: a body built 2 long allows an
            // invader mesh of 1.8 to 2.2.
            Assert.InRange((length.High.X - length.Low.X) / (built.High.X - built.Low.X), 0.9f, 1.1f);
        }
    }
}
