/*
 * Checks the garbage-collecting event: its reward steps, the state of its zones, its save data,
 * its windows and the honor road of its season. Most tests feed Jam directly with
 * OnGarbageCollected or mark rewards as given, then read indexes and labels back. Garbage adds up
 * during a test, so later assertions depend on what was collected before them. Reward lists count
 * from 0, while GetRewardIndex gives the number of steps reached, or 0 when nothing is waiting.
 */
using System.Linq;
using ZELK.LiveEvents;

namespace SharkTide.GameTests;

public sealed class CleanUpTests : ModesGame
{
    [Fact]
    public void Steps_open_a_tenth_early_and_are_offered_until_all_reached_ones_are_given()
    {
        Assert.Equal([40, 97, 202, 324, 486, 648, 810], Enumerable.Range(0, 7).Select(Jam.GetAmountGarbageToCollectToGiveRewardQZM));
        Jam.OnGarbageCollected(null, 96);
        // 96 is one short of the second step at 97, so only the first is reached.
        Assert.Equal(1, Jam.GetRewardIndex());
        Jam.OnGarbageCollected(null, 1);
        Jam.GetRewards()[1].mGiven = true;
        // The second step is marked as given but the first is not, so the answer stays at 2 until
        // both are given. It then falls to 0, while the paid track still waits with its own 2.
        Assert.Equal((2, 1), (Jam.GetRewardIndex(), Jam.GetMaxRewardIndex()));
        Jam.GetRewards()[0].mGiven = true;
        Assert.Equal((0, 2), (Jam.GetRewardIndex(), Jam.GetIAPRewardIndex()));
    }

    [Fact]
    public void Garbage_counts_in_the_zone_entered_last_and_all_of_it_outlasts_a_restart()
    {
        Jam.CurrentAreaName = "Zone3";
        Jam.OnGarbageCollected("SP_REZ_Zone3_7", 40);
        // An amount of 0 adds nothing to the total, but still marks the spawner as used, which is
        // asked again after the restart.
        Jam.OnGarbageCollected("SP_REZ_Zone3_Barrel1", 0);
        Assert.Equal(0.956f, Stage.Globals.Get("_Saturation").X, 0.001f);
        Jam.GetArea("Zone3")!.mBossDefeated = Jam.GetIAPRewards()[0].mGiven = Jam.GetInvaderRewards()[1].mGiven = true;
        Deza.SaveGame(false);
        // The zone has to be fetched again after this, as the restart builds the state anew from
        // the save.
        Launch();
        var zone = Jam.GetArea("Zone3")!;
        Assert.Equal((40, 29, true), (Jam.GarbageCollected, zone.Percentage, zone.mBossDefeated));
        Assert.Equal((true, false), (zone.CanBeSpawned(0.25f), zone.CanBeSpawned(0.28f)));
        // The last id begins with the first one, so ids must be compared whole: having collected 7
        // says nothing about 70.
        Assert.Equal([true, true, false], ((string[])["SP_REZ_Zone3_7", "SP_REZ_Zone3_Barrel1", "SP_REZ_Zone3_70"]).Select(Jam.IsSpawnerAlreadyCollected));
        Assert.Equal((1, 0), (Jam.GetRewardIndex(), Jam.GetIAPRewardIndex()));
        Assert.Equal((true, false), (Jam.GetInvaderRewards()[1].mGiven, Jam.GetInvaderIapRewards()[1].mGiven));
    }

    /// <summary>
    /// The first step is at 40, so 7 leaves 33 to go and 30 + 12 passes it. In the last row the
    /// total of 885 is shown as 810, while the amount eaten in the dive stays the full 85.
    /// </summary>
    [Theory]
    [InlineData(0, 7, "吃掉 7 件垃圾，累计 7/810\n再吃 33 件")]
    [InlineData(30, 12, "吃掉 12 件垃圾，累计 42/810\n奖励到了")]
    [InlineData(800, 85, "吃掉 85 件垃圾，累计 810/810\n奖励到了")]
    public void After_a_dive_the_player_reads_what_he_ate_and_what_it_brings(int before, int eaten, string told)
    {
        Jam.OnGarbageCollected(null, before);
        (Jam.NUM_BY_START, Jam.mIsREZRun) = (before, true);
        Jam.OnGarbageCollected(null, eaten);
        var results = PopupManager.Instance.GetPopup<Popup_ResultsScreen>(PopupManager.EPopupType.ResultsScreen);
        results.Setup();
        results.ShowPopup(null);
        results.OnTab_Exit();
        Frames(3);
        Assert.Contains(told, results.m_nextGoal!.Text);
    }

    [Fact]
    public void The_bar_of_a_clean_sea_ends_at_its_goal()
    {
        Jam.OnGarbageCollected(null, 885);
        Click("BtnMode");
        Assert.Equal("810 / 810", SevenDays.m_road.m_labProgress.Text);
    }

    /// <summary>
    /// Each row has another fault: no rewards, a number where a reward should be an object, two
    /// rewards beside a single zone, and a percentage written as a word.
    /// </summary>
    [Theory, LogsFault("stays off")]
    [InlineData("""{ "Zones": { "A": {} }, "RewardsCollectPercentage": "5", "GarbageFakeProgress": "5" }""")]
    [InlineData("""{ "Rewards": { "a": 3 }, "Zones": { "A": {} }, "RewardsCollectPercentage": "5", "GarbageFakeProgress": "5" }""")]
    [InlineData("""{ "Rewards": { "a": {}, "b": {} }, "Zones": { "A": {} }, "RewardsCollectPercentage": "5", "GarbageFakeProgress": "5" }""")]
    [InlineData("""{ "Rewards": { "a": {} }, "Zones": { "A": {} }, "RewardsCollectPercentage": "five", "GarbageFakeProgress": "5" }""")]
    public void A_faulty_block_leaves_it_off_and_its_progress_in_the_save(string block)
    {
        var (jam, saved) = (new REZManager(), Jam.Save());
        jam.Load(saved);
        jam.InitREZ(Json.ReadObject(block), LiveEvent.Parse(Payloads.Contest())!);
        Assert.Equal((false, 0, 0, 0f), (jam.Enabled, jam.GetRewardIndex(), jam.TotalGarbageToCollect, jam.GetFakeProgressPercentage()));
        // The very same object must come back. A manager that is off may not rewrite progress it
        // could not read, or a bad block would cost the player his save.
        Assert.Same(saved, jam.Save());
    }

    /// <summary>
    /// Five steps share the bar, 0.2 each. Honor 3 is just on the first step; 15 has two steps,
    /// 0.4, and is halfway to the third, which adds 0.1. Values below zero and beyond the end are
    /// held at 0 and 1.
    /// </summary>
    [Theory]
    [InlineData(-5, 0, 0)]
    [InlineData(3, 1, 0.2f)]
    [InlineData(15, 2, 0.5f)]
    [InlineData(99, 5, 1)]
    public void Honor_reaches_steps_and_moves_the_bar_from_one_to_the_next(int honor, int steps, float bar)
    {
        Assert.Equal(steps, Jam.GetInvaderRewardIndex(honor));
        Assert.Equal(bar, Jam.GetCurentInvaderRewardPorgress(honor), 0.0001f);
    }

    [Fact]
    public void The_level_of_the_road_is_chosen_once_a_season()
    {
        Own(SharkType.tiger);
        Season.CreateNewSeason();
        // Bought after the season was made, so the level must stay at 2 until the next season is
        // created.
        Own(SharkType.megalodon);
        Jam.GetInvaderRewards()[0].mGiven = true;
        Assert.Equal((2, 400), (Jam.CurrentRewadIndex, Jam.GetInvaderRewards()[0].mAmount));
        Season.CreateNewSeason();
        Assert.Equal((3, 1), (Jam.CurrentRewadIndex, Jam.GetInvaderRewardIndex(3)));
    }

    [Fact]
    public void The_window_collects_only_what_is_open_and_shows_what_an_owner_gets_instead()
    {
        Jam.GetRewards()[1].mGiven = true;
        Deza._Instance._InventoryManager.AddItemToInventory("REZ Vacuum", 1, false, SharkType.none);
        var before = Money;
        // Three steps are open and the second is already given, so only views 0 and 2 glow.
        Jam.OpenPopupGreenGameJam(ZELKAnalytics.EGGJPopupOrigin.endRun, 3);
        Frames(15);
        var popup = PopupManager.Instance.GetCurrentPopup<Popup_TrophyRoad_REZ>()!;
        Assert.Equal([0, 2], Enumerable.Range(0, 7).Where(i => popup.m_rewardsView[i].m_glow.On));
        // The seventh reward is the vacuum that the player already owns, so its view shows the
        // replacement, and the window cannot be closed while rewards wait.
        Assert.Equal(("30", "900", false),
            (popup.m_rewardsView[6].m_rewarName.Text, popup.m_rewardsView[6].m_collectablesAmountLabel.Text, popup.ShowClosePopupButton));
        // One click for each of the two open rewards; closing is allowed only after the second.
        Click("BtnCollect");
        Click("BtnCollect");
        AssertGained(before, 200, 5);
        Assert.True(popup.ShowClosePopupButton);
    }

    [Fact]
    public void The_tips_of_the_window_take_turns_also_for_a_player_who_has_everything()
    {
        foreach (var step in Jam.GetRewards()) step.mGiven = true;
        Jam.OpenPopupGreenGameJam(ZELKAnalytics.EGGJPopupOrigin.mainMenu, 0);
        var views = PopupManager.Instance.GetCurrentPopup<Popup_TrophyRoad_REZ>()!.m_rewardsView;
        // The bubble starts at the last step, then none is shown, then it appears at the second.
        // First and last match being equal proves that no two are on together.
        foreach (var tip in (int[])[6, -1, 1])
        {
            Assert.Equal((tip, tip), (Array.FindIndex(views, view => view.m_tipBubble.On), Array.FindLastIndex(views, view => view.m_tipBubble.On)));
            if (tip != 1) Seconds(10.1f);
        }
    }
}
