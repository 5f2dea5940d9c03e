/*
 * Drives the mission system by firing events on the shared event manager and reads back statuses,
 * counters, session money and the labels on screen. Kill and Prey stand for eating, LeaveOnly
 * closes standard missions of the reef shark so that a test can follow a few, and Make builds a
 * mission outside that set from a rule string. The reef set has nine entries: 0 to 7 are standard
 * missions, and 8 is the super mission that opens once those are complete. Events count as soon as
 * they are fired, but the clock of a handmade mission moves only through Wait. The set is reached
 * through singletons, so a status written in one place is seen by the later steps of the test.
 */
using System.Linq;
using SharkTide.Content.missions;
using ZELK.MissionSystem;
using static MissionStatus;
using Species = TypeAttributes.Species;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.GameTests;

/// <summary>The reef shark's missions in a small sea, and missions made for the occasion.</summary>
public sealed class MissionTests : HudGame
{
    private static MissionEventManager Bus => MissionEventManager.Instance;
    private static MissionAchievementsManager Sets => Deza._Instance._MissionAchievementsManager;
    /// <summary>
    /// Looked up again at each use, so it follows the set that the manager holds at that moment.
    /// </summary>
    private static NewMission[] Reef => Sets.SetOf(SharkType.reef);

    /// <summary>
    /// Gives the thing just what the rules ask of a victim, its type and a list with one species.
    /// </summary>
    private static TypeAttributes Prey(TypeID type, Species species)
    {
        var prey = new Thing("Prey").Add<TypeAttributes>();
        (prey.ID, prey.m_species) = (type, [species]);
        return prey;
    }

    private static void Kill(TypeID type, Species species, int count = 1)
    {
        var prey = Prey(type, species);
        // One prey serves for the whole count, because the missions count events and not different
        // victims.
        for (var i = 0; i < count; i++) Bus.FireKillEvent(prey, Edible.DeathCause.Eaten);
    }

    /// <summary>
    /// Rule, quantity and reward are filled in before SetActive, so the mission starts with its
    /// final values. It hears the same events as the reef missions; without coins its completion
    /// pays nothing.
    /// </summary>
    private static T Make<T>(string when, int count, int coins = 0) where T : EventSumMission, new()
    {
        var mission = new Thing("Errand").Add<T>();
        (mission.m_eventCriteria, mission.requiredEventQuantity, mission.rewardAmount) = (CriteriaNotation.Read(when), count, coins);
        mission.SetActive();
        return mission;
    }

    /// <summary>
    /// Takes 30 updates as one second, so Wait(mission, 4) makes 120 calls. Only this mission ages;
    /// the game itself runs no frame.
    /// </summary>
    private static void Wait(NewMission mission, int seconds) { for (var i = 0; i < seconds * 30; i++) mission.PrefabUpdate(); }

    /// <summary>
    /// Completes the standard missions whose index is not listed. The loop stops before the last
    /// entry, so the super mission is never touched here. LeaveOnly(0, 1, 2) completes 3 to 7,
    /// which makes five, and the next completion is told as 6/9.
    /// </summary>
    private static void LeaveOnly(params int[] open)
    {
        for (var i = 0; i < Reef.Length - 1; i++)
        {
            if (open.Contains(i)) continue;
            Reef[i].SetAvailable();
            // Written after SetAvailable, so that completed is the status that stands.
            Reef[i].Status = eCompleted;
        }
        // The statuses were written directly, so the list of active missions has to be rebuilt
        // from them.
        Sets.UpdateActiveMissionsList();
    }

    /// <summary>
    /// A space demands both parts, a bar accepts either, a comma lists alternatives and an
    /// exclamation mark negates. Health is 50 of 200, so 25 percent: weaker:25 and fitter:25 both
    /// include the bound. A score of 100 meets score:100, but a time of 30 does not meet after:30,
    /// which wants strictly more.
    /// </summary>
    [Theory]
    [InlineData("kill:fish", true), InlineData("kill:human,bird", false), InlineData("prey:cod,sardine", true), InlineData("prey:cod", false)]
    [InlineData("by:Eaten", true), InlineData("by:Whip", false), InlineData("freeze", false), InlineData("event:Time", false)]
    [InlineData("kill !rush", true), InlineData("kill rush", false), InlineData("wolf|species:fish", true), InlineData("wolf|air", false)]
    [InlineData("preyAbove:-100", false), InlineData("airPelican", false), InlineData("moonRush:Kill", false), InlineData("voidWithin:9", false)]
    [InlineData("weaker:25", true), InlineData("weaker:24", false), InlineData("fitter:25", true), InlineData("fitter:26", false)]
    [InlineData("score:100", true), InlineData("score:101", false), InlineData("after:30", false), InlineData("after:29.9", true)]
    [InlineData("multiplier:1", true), InlineData("multiplier:4", false), InlineData("wearing:Party_hat", false)]
    public void A_rule_judges_an_eaten_sardine(string rule, bool passes)
    {
        (Shark.healthPowerMax, Shark.healthPower, GameLogic.playerScore, GameLogic.GameTime) = (200, 50, 100, 30);
        // The event names no cause of death, yet by:Eaten has to pass, so the default value of the
        // cause must be the eaten one.
        Assert.Equal(passes, CriteriaNotation.Read(rule).Meets(new KillMissionEvent { Attrib = Prey(TypeID.sardine, Species.fish) }));
    }

    [Fact]
    public void A_gold_rush_does_not_change_the_streaks_multiplier()
    {
        Shark.IsGoldRush = true;
        Assert.True(CriteriaNotation.Read("multiplier:1").Meets(new KillMissionEvent()));
    }

    /// <summary>
    /// 150 seconds are two and a half minutes and are told as 2. The rule air|event:Time also
    /// accepts events that are not time, so its 150 stays a plain count. For level and above the
    /// number comes from the rule and not from the quantity, with 7.6 rounded to 8.
    /// </summary>
    [Theory]
    [InlineData("event:Time", "2"), InlineData("air event:Time", "2"), InlineData("air|event:Time", "150")]
    [InlineData("event:StealthTime", "2"), InlineData("level:5", "5"), InlineData("above:7.6", "8")]
    public void Seconds_are_told_as_minutes(string rule, string told) =>
        Assert.Equal(told, CriteriaNotation.Read(rule).FormatRequiredEventQuantity(150));

    [Fact]
    public void The_thirtieth_fish_pays_once_and_the_next_run_begins_the_others_anew()
    {
        Sets.SetMissionsSystemEnabled(true);
        var reports = RecordingSender.Register();
        LeaveOnly(0, 1, 2);
        Kill(TypeID.swimmerMale, Species.human, 2);
        // One fish short of the thirty, so nothing may be paid yet.
        Kill(TypeID.sardine, Species.fish, 29);
        Assert.Equal((0, eActive), (GameLogic.sessionStandardCurrency, Reef[0].Status));
        // The first of these is the thirtieth; the other thirty would pay a second time if a
        // completed mission went on counting.
        Kill(TypeID.sardine, Species.fish, 31);
        Assert.Equal((20, eCompleted), (GameLogic.sessionStandardCurrency, Reef[0].Status));
        Assert.Contains("MS_TROPICAL", Assert.Single(reports.Of("ReportMissionCompleted")));
        Assert.Contains(World.FindAll<Label>(), static label => label.Text == "任务完成！6/9");
        Sets.SetMissionsSystemEnabled(false);
        Assert.Equal(eAvailable, Reef[1].Status);
        Sets.SetMissionsSystemEnabled(true);
        Frames(1);
        Kill(TypeID.swimmerMale, Species.human);
        // Two humans were eaten in the run before. Had they been kept, this one would have been
        // the third and completed the mission; one third shows that the count began at zero.
        Assert.Equal(1 / 3f, Reef[1].GetPercentageOfCompletionNormalized());
    }

    [Fact]
    public void Two_missions_at_once_are_counted_in_one_line()
    {
        Sets.SetMissionsSystemEnabled(true);
        LeaveOnly(0, 1, 2);
        Kill(TypeID.sardine, Species.fish, 30);
        Frames(9);
        Kill(TypeID.swimmerMale, Species.human, 3);
        Frames(1);
        // Labels on inactive things are left out, so what remains is what the player can see. Five
        // missions were closed beforehand and two end here, which gives 7/9.
        var counts = World.FindAll<Label>().Where(static label => label.Thing.IsActive && label.Text.StartsWith("任务完成"));
        Assert.Equal("任务完成！7/9", Assert.Single(counts).Text);
    }

    [Fact]
    public void The_last_standard_mission_opens_the_super_mission_which_pays_gems()
    {
        Assert.Equal((8, eUnavailable), (Sets.currentSharkActiveMissionsList.Count, Reef[8].Status));
        // Seven of the eight standard missions are now complete, and the gold rush ends the
        // eighth.
        LeaveOnly(7);
        Bus.FirePlayerGoldRush();
        Assert.Equal(eAvailable, Reef[8].Status);
        Frames(1);
        Assert.All(["任务完成！8/9", "超级任务解锁了！"], static news => Assert.Contains(World.FindAll<Label>(), label => label.Text == news));
        Kill(TypeID.cod, Species.fish, 250);
        Assert.Equal((5, 1f), (GameLogic.sessionPremiumCurrency, Sets.GetCompletionPercentageNormalized(SharkType.reef)));
    }

    [Fact]
    public void A_mission_that_ends_and_pays_takes_nothing_from_those_behind_it()
    {
        // The three listen to the same event. With 10 points the first overshoots its 5, the
        // second lands exactly on its 10, and the third has to receive the full 10 although two
        // missions end while the event is handed round.
        var (first, second, third) = (Make<EventSumMission>("event:Score", 5, 7), Make<EventSumMission>("event:Score", 10),
            Make<EventSumMission>("event:Score", 99));
        Bus.FireScoreEvent(10);
        Assert.Equal((eCompleted, eCompleted, 10), (first.Status, second.Status, third.currentEventQuantity));
    }

    [Fact]
    public void The_dying_are_paid_but_nothing_counts_behind_the_results()
    {
        Shark.healthPower = 0;
        // Death follows the loss of health only after some frames; the limit of 90 keeps the loop
        // from running on if it does not come.
        for (var i = 0; i < 90 && !Shark.isDead; i++) Frames(1);
        Assert.True(Shark.isDead);
        Kill(TypeID.swimmerMale, Species.human, 3);
        Assert.Equal(20, GameLogic.sessionStandardCurrency);
        // From here on events must be ignored, which is why the gold rush leaves its mission
        // active.
        GameLogic.IsGameOver = true;
        Bus.FirePlayerGoldRush();
        Assert.Equal(eActive, Reef[7].Status);
    }

    /// <summary>
    /// The first stun comes after 1 second. Gaps of 4 and 7 put the three at 1, 5 and 12, which
    /// spans 11 seconds and misses the window of 10; gaps of 2 and 7 put them at 1, 3 and 10, which
    /// spans 9 and fits.
    /// </summary>
    [Theory]
    [InlineData(4, 7, eActive), InlineData(2, 7, eCompleted)]
    public void Only_what_lies_within_the_window_counts(int firstGap, int secondGap, MissionStatus outcome)
    {
        var mission = Make<TimeLimitEventSumMission>("event:Stun", 3);
        mission.TimeWindow = 10;
        foreach (var gap in (int[])[1, firstGap, secondGap])
        {
            Wait(mission, gap);
            Bus.FireStunEvent(1);
        }
        Assert.Equal(outcome, mission.Status);
    }

    [Fact]
    public void Who_is_late_needs_a_reset_and_the_resetting_event_counts_first()
    {
        var mission = Make<LapseTimeLimitEventSumMission>("event:Stun|event:BreakWall", 2);
        mission.m_resetCriteria = CriteriaNotation.Read("event:BreakWall");
        // No window is set here, so the mission's own limit holds, and 61 seconds must lie beyond
        // it: the five stuns that follow count nothing.
        Wait(mission, 61);
        Bus.FireStunEvent(5);
        Assert.Equal((eActive, 0f), (mission.Status, mission.GetPercentageOfCompletionNormalized()));
        Bus.FireBreakWallEvent();
        // Half of 2 means that the wall reset the mission and then counted as its first event.
        // Counting before the reset would have left 0.
        Assert.Equal(0.5f, mission.GetPercentageOfCompletionNormalized());
        Bus.FireStunEvent(1);
        Assert.Equal(eCompleted, mission.Status);
    }

    [Fact]
    public void An_evolved_form_shares_the_missions_of_its_base()
    {
        Sets.SetOf(SharkType.tigerEvolved)[0].Status = eCompleted;
        // The total is 2 after a single write, because the shared completion counts for both
        // sharks.
        Assert.Equal((eCompleted, 2), (Sets.SetOf(SharkType.tiger)[0].Status, Sets.GetTotalNumCompleteMissions()));
    }

    [Fact]
    public void Eight_missions_make_no_garbage()
    {
        // Far above what the 500 rounds bring, 5,000 points for example, so no mission ends and
        // pays in the middle of the measurement.
        foreach (var mission in Reef.Cast<EventSumMission>()) mission.requiredEventQuantity = 100_000;
        foreach (var mission in Reef) mission.ResetMission();
        var prey = Prey(TypeID.sardine, Species.fish);
        void Busy()
        {
            for (var i = 0; i < 500; i++)
            {
                Bus.FireKillEvent(prey, Edible.DeathCause.Eaten);
                Bus.FireScoreEvent(10);
                Bus.FireTravelEvent(1);
                Bus.FireTimeEvent();
                Deza._Instance._MuseumManager.IncreaseTimesEaten(prey);
                foreach (var mission in Sets.currentSharkActiveMissionsList) mission.PrefabUpdate();
            }
        }
        // The eight are counted before Busy runs, so the zero cannot come from an empty list.
        Assert.Equal((8, 0), (Sets.currentSharkActiveMissionsList.Count, Garbage.Measure(Busy)));
    }

    [Fact]
    public void A_shell_opens_its_mission_and_leaves()
    {
        var shell = Templates.Make(MissionPlaces.Shell, Shark.position)!;
        shell.Get<MissionShell>()!.MissionToUnlock = Reef[8];
        Frames(5);
        Assert.Equal((eAvailable, false), (Reef[8].Status, shell.Alive()));
    }

    [Fact]
    public void A_shells_place_gives_only_to_its_shark_and_while_its_mission_is_closed()
    {
        // Switched off at first and on only after the data and the template are set, so the
        // spawner never wakes half filled.
        var place = new Thing("SP_Shell") { On = false }.Add<MissionShellSpawner>();
        var shell = place.m_missionShellData = place.Add<MissionShellData>();
        (place.m_spawnObject, place.Thing.On) = (Templates.Get(MissionPlaces.Shell), true);
        bool Gives(SharkType shark, int mission)
        {
            (shell.sharkType, shell.missionToUnlock) = (shark, Reef[mission]);
            return place.CanSpawn();
        }
        // Mission 8 is still closed and the shark is right, so the first may spawn; the second
        // fails by the shark, the third because mission 0 is already open.
        Assert.Equal((true, false, false), (Gives(SharkType.reef, 8), Gives(SharkType.mako, 8), Gives(SharkType.reef, 0)));
    }

    [Fact]
    public void The_window_shows_progress_and_turns_one_page_a_press()
    {
        LeaveOnly(1, 2, 3, 4, 5, 6, 7);
        Kill(TypeID.swimmerMale, Species.human);
        Hud.OnMissionsClicked();
        Frames(10);
        var popup = Popups.GetCurrentPopup<Popup_MissionsView>()!;
        var rows = popup.Thing.GetAllBelow<MissionInfoView>();
        Assert.EndsWith(" (1/9)", popup.m_sharkTitle.Text);
        Assert.Equal(Reef, rows.Select(static row => row.m_mission));
        Assert.Equal((true, "", "33%", true), (rows[0].m_tick.On, rows[0].m_percentage.Text, rows[1].m_percentage.Text, rows[8].m_gem.On));
        Assert.StartsWith("超级任务", rows[8].m_description.Text);
        var top = rows[0].Thing.Position.Y;
        // Held for a whole second, yet the page may turn only once: row 3 then stands where row 0
        // stood, a page being three rows.
        Input.Set(Key.Down, true);
        Seconds(1);
        Input.Set(Key.Down, false);
        Assert.Equal(top, rows[3].Thing.Position.Y, 0.5f);
        Assert.False(popup.Thing.GetBelow<MissionScroll>()!.m_arrowUp.LooksDisabled);
        Assert.True(App.paused);
        Press(Key.Escape);
        Frames(10);
        Assert.False(App.paused);
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(1, 3, 4)]
    [InlineData(2, 7)]
    public void The_window_opens_on_the_page_where_something_is_left_to_do(int page, params int[] open)
    {
        // For page 0 mission 0 is left open as well as 4, so the first page with something to do
        // has to win over the second.
        LeaveOnly(page == 0 ? [0, .. open] : open);
        Hud.OnMissionsClicked();
        Frames(10);
        var popup = Popups.GetCurrentPopup<Popup_MissionsView>()!;
        var rows = popup.Thing.GetAllBelow<MissionInfoView>();
        var window = popup.Thing.FindBelow("Pages")!;
        // The first ticket of the page stands in the upper third.
        Assert.InRange(rows[page * 3].Thing.Position.Y, window.Position.Y + 1, float.MaxValue);
        var pages = popup.Thing.GetBelow<MissionScroll>()!;
        Assert.Equal((page, page == 0, page == 2), (pages.selectedIdx, pages.m_arrowUp.LooksDisabled, pages.m_arrowDown.LooksDisabled));
        Assert.Equal(window.Position.Y, rows[page * 3 + 1].Thing.Position.Y, 15f);
    }

    [Fact]
    public void The_museum_counts_kinds_and_marks_the_new_ones()
    {
        var museum = Deza._Instance._MuseumManager;
        for (var i = 0; i < 3; i++) museum.IncreaseTimesEaten(Prey(TypeID.sardine, Species.fish));
        Assert.Equal((3, true, "沙丁鱼"), (museum.GetTimesEatenByTypeID(TypeID.sardine), museum.IsNew(0), museum.GetName(0)));
        museum.ResetIsNewForAllFish();
        museum.IncreaseTimesEaten(Prey(TypeID.sardine, Species.fish));
        // The fourth sardine raises the count, but a kind that was already seen does not become
        // new again.
        Assert.Equal((4, false), (museum.GetTimesEaten(0), museum.IsNew(0)));
    }
}
