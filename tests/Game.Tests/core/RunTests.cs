/*
 * Plays out single runs in the Master_high scene and checks the state they leave behind. The
 * constructor makes the root, loads the scene, turns the player on and lets a frame pass. The
 * tests then set time, distance or coins directly on GameLogic instead of playing for them. Rules
 * that depend on time need frames to run before they show, and kills are gathered in a
 * KillAccumulator that settles them when it is processed.
 */
using Tier = KillManager.BonusMultiplierManager.BonusMultiplier;

namespace SharkTide.GameTests;

/// <summary>One run: its pause, its counters, its streaks and what it pays.</summary>
public sealed class RunTests : FreshGame
{
    private readonly Deza root;

    public RunTests()
    {
        root = new Thing("Deza").Add<Deza>();
        root.OpensMenu = false;
        Scenes.LoadNow("Master_high");
        GameLogic.player!.Thing.On = true;
        Frames(1);
    }

    [Fact]
    [LogsFault("null object to the pause stack")]
    public void The_game_stands_still_until_nobody_wants_a_pause_any_more()
    {
        Thing menu = new("menu"), popup = new("popup");
        App.AddToPauseStack(menu);
        App.AddToPauseStack(popup);
        App.AddToPauseStack(popup);
        // The popup was added twice, yet one removal releases its hold; the menu alone keeps time
        // at 0.
        App.RemoveFromPauseStack(popup);
        Assert.Equal((true, 0f), (App.paused, Clock.Scale));
        App.RemoveFromPauseStack(new Thing("stranger"));
        App.RemoveFromPauseStack(menu);
        Assert.Equal((false, 1f), (App.paused, Clock.Scale));

        // Whoever is gone does not hold the game.
        App.gameLogic.StartWolfSlowMotion();
        App.AddToPauseStack(popup);
        popup.RemoveNow();
        // The frame lets the game notice that the popup is gone; time then goes back to the slow
        // motion's 0.5, not to 1.
        Frames(1);
        Assert.Equal((false, 0.5f), (App.paused, Clock.Scale));

        App.AddToPauseStack(null);
        Assert.Equal((0, 1), (App.PauseStack.Count, Log.ErrorCount));
    }

    [Fact]
    public void The_owner_of_an_old_pause_does_not_wake_the_next_run()
    {
        var popup = new Thing("popup");
        App.AddToPauseStack(popup);
        Scenes.LoadNow("Empty");
        // This pause is set directly, with no owner on the stack. Were the old popup's entry
        // carried over into the new scene, dropping it would lift the pause.
        App.paused = true;
        Scenes.LoadNow("Master_high");
        Frames(3);
        Assert.True(App.paused);
    }

    /// <summary>
    /// In the first row 1000 collected, 13 for survival and 50 for bonus objects make 1063, the
    /// recorded total. The gold factor of 1.25 adds 250, a quarter of the collected coins only, so
    /// 1313 are paid. With IsAdsFree the total doubles to 2126 but the 250 does not, which pays
    /// 2376. For 50 collected the extra of 12.5 pays 12, so 113 becomes 125.
    /// </summary>
    [Theory]
    [InlineData(1000, 1.25f, false, 1063, 1313)]
    [InlineData(1000, 1.25f, true, 2126, 2376)]
    [InlineData(50, 1.25f, false, 113, 125)]
    [InlineData(1000, 1, false, 1063, 1063)]
    public void A_run_pays_once_what_it_has_earned(int collected, float gold, bool isAdsFree, int total, int paid)
    {
        var (coins, gems) = (root._SharkStats.Currency, root._SharkStats.PremiumCurrency);
        GameProgress.BizLogic.IsAdsFree = isAdsFree;
        GameLogic.accessoryEffects.m_gold = gold;
        GameLogic.accessoryEffects.m_survivalBonus = 1;
        GameLogic.GameTime = 95;
        (GameLogic.sessionStandardCurrency, GameLogic.sessionPremiumCurrency) = (collected, 3);
        BonusMultiplier.Instance.IncreaseTimesEaten(TypeAttributes.TypeID.turtle, null);
        BonusMultiplier.Instance.IncreaseTimesEaten(TypeAttributes.TypeID.turtle, null);
        BonusMultiplier.Instance.IncreaseTimesEaten(TypeAttributes.TypeID.pelican, null);

        GameLogic.OnPlayerDeath();
        // A second death must pay nothing: the balance below has room for one payout.
        GameLogic.OnPlayerDeath();
        Assert.Equal((13, 50), (GameLogic.survivalBonus, GameLogic.bonusObjBonus));
        Assert.Equal((coins + paid, gems + 3), (root._SharkStats.Currency, root._SharkStats.PremiumCurrency));
        // The recorded total leaves out the gold extra, and gems stay at 3 even where coins are
        // doubled.
        Assert.Equal((total, 3), (root._GameStats.GetStat(GameStats.StatsType.totalCoins), root._GameStats.GetStat(GameStats.StatsType.totalGems)));
    }

    [Fact]
    public void The_results_enter_the_records_and_time_stops_counting()
    {
        GameLogic.GameTime = 61.9f;
        GameLogic.distTravelledThisTime = 250.4f;
        GameLogic.OnPlayerDeath();
        Frames(30);
        int Stat(GameStats.StatsType type) => root._GameStats.GetStat(type);
        // Records drop the fraction: 61.9 seconds count as 61, not 62. The 30 frames after death
        // leave GameTime as it was.
        Assert.Equal((61, 61), (Stat(GameStats.StatsType.bestSurvivalTime), Stat(GameStats.StatsType.totalTime)));
        Assert.Equal((250, 250), (Stat(GameStats.StatsType.longestSwim), Stat(GameStats.StatsType.totalSwam)));
        Assert.Equal(61.9f, GameLogic.GameTime);
    }

    /// <summary>
    /// A streak survives a gap of 1.4 seconds and breaks at 1.6, so in the third row each eat
    /// starts afresh. Otherwise the highest tier reached applies: two eats reach none, three give 2
    /// and six give 4.
    /// </summary>
    [Theory]
    // Seconds between eats, eats, and the multiplier after them.
    [InlineData(1.4f, 3, 2)]
    [InlineData(1.4f, 6, 4)]
    [InlineData(1.6f, 6, 1)]
    [InlineData(0.2f, 2, 1)]
    public void Quick_eats_multiply_points(float pause, int eats, int multiplier)
    {
        var streak = App.killManager.TheBonusMultiplierManager;
        streak.m_bonusMultipliers =
        [
            new Tier { m_targetEatsInARow = 3, m_pointsMultiplier = 2 }, new Tier { m_targetEatsInARow = 6, m_pointsMultiplier = 4 },
        ];
        for (var i = 0; i < eats; i++)
        {
            if (i > 0) Seconds(pause);
            streak.AddEat();
        }
        Frames(1);
        Assert.Equal(multiplier, App.killManager.GetCurrentPointsMultiplier());
        Seconds(1.6f);
        Assert.Equal(1, App.killManager.GetCurrentPointsMultiplier());
    }

    [Fact]
    public void Whole_metres_are_told_once()
    {
        var told = new Metres();
        ZELK.MissionSystem.MissionEventManager.Instance.AddListener(told);
        // The assignment itself reports newly completed metres, without a frame: 10.4 gives 10,
        // 10.6 and the step back give nothing, 11.4 gives 1 and 14 gives 3, which add up to 14.
        foreach (var distance in (float[])[10.4f, 10.6f, 10.4f, 11.4f, 14]) GameLogic.distTravelledThisTime = distance;
        Assert.Equal([10, 1, 3], told.Gains);
    }

    private sealed class Metres : ZELK.EventSystem.IEventListener<ZELK.MissionSystem.MissionEventBase>
    {
        public readonly List<int> Gains = [];
        public void EventFired(ZELK.MissionSystem.MissionEventBase eb) { if (eb is ZELK.MissionSystem.TravelMissionEvent) Gains.Add(eb.Count); }
    }

    private sealed class Ticks : ZELK.EventSystem.IEventListener<ZELK.MissionSystem.MissionEventBase>
    {
        public int Count;
        public void EventFired(ZELK.MissionSystem.MissionEventBase eb) { if (eb is ZELK.MissionSystem.TimeMissionEvent) Count++; }
    }

    [Fact]
    public void After_a_long_frame_missions_hear_of_one_second_a_frame()
    {
        var told = new Ticks();
        ZELK.MissionSystem.MissionEventManager.Instance.AddListener(told);
        // The jump leaves several seconds to tell, and they go out one a frame: two after two
        // frames. After ten frames the count is four, not ten, because the backlog is used up.
        GameLogic.GameTime = 3.6f;
        Frames(2);
        Assert.Equal(2, told.Count);
        Frames(8);
        Assert.Equal(4, told.Count);
    }

    /// <summary>Ten minutes are celebrated, and only while the shark lives.</summary>
    [Theory]
    [InlineData(59.99f, true)]
    [InlineData(30, false)]
    [InlineData(599.99f, true)]
    [InlineData(659.99f, false)]
    public void Every_minute_survived_is_celebrated(float time, bool sounds)
    {
        // One frame carries 59.99 past 60 and 599.99 past 600, which are celebrated; 659.99 passes
        // 660, the eleventh minute, and stays silent.
        root._SoundPlayer.IsSoundMuted = false;
        GameLogic.GameTime = time;
        Frames(1);
        Assert.Equal(sounds, GameLogic.gameCamera!.jingleSource!.IsPlaying);
    }

    [Fact]
    public void A_gold_rush_keeps_its_tune_through_fanfares_and_pauses()
    {
        root._SoundPlayer.IsSoundMuted = false;
        GameLogic.player!.AwardPointsHealthBoostCoinsGemsGrowth(App.sharkStats.CurrentStats.goldRushPointsBarrier, 0, 0, 0, 0, 0);
        Frames(12);
        GameLogic.GameTime = 59.99f;
        Frames(10);
        App.AddToPauseStack(root);
        Frames(3);
        App.RemoveFromPauseStack(root);
        Frames(10);
        var tune = GameLogic.gameCamera!.tuneSource!;
        Assert.Equal((true, nameof(Sfx.sfx_GoldRushMusic)), (IsHeard(Sfx.sfx_SurvivalBonus), tune.Clip!.Name));
        // The tune has played through about 32 unpaused frames. Had the fanfare or the pause
        // restarted it, at most some 20 would lie behind it and the playhead would stand below
        // 0.9.
        Assert.InRange(tune.Playhead, 0.9f, 1.2f);
    }

    [Fact]
    public void The_camera_keeps_to_the_part_of_the_world_where_the_shark_is()
    {
        var run = App.gameLogic;
        var sea = run.CurrentClampBounds;
        Assert.Equal((true, false), (sea.HasValue, run.CurrentClampBoundsClampsFloor));
        AreaTransitionManager.Instance!.EnterArea(AreaTransitionManager.Area.Arctic);
        Assert.Equal((true, true), (run.CurrentClampBounds.HasValue && run.CurrentClampBounds != sea, run.CurrentClampBoundsClampsFloor));
        AreaTransitionManager.Instance!.EnterArea(AreaTransitionManager.Area.CrabCave);
        // An area may have no bounds at all, so users of CurrentClampBounds must allow for null.
        Assert.Null(run.CurrentClampBounds);
    }

    /// <summary>The last one of a large shoal pays for all of them once more.</summary>
    [Theory]
    [InlineData(4, 0, 0)]
    [InlineData(5, 50, 15)]
    public void The_last_of_a_shoal_pays_for_all(int fish, int points, int coins)
    {
        var template = Templates.Dormant("fish");
        template.Add<TypeAttributes>().ID = TypeAttributes.TypeID.sardine;
        var worth = template.Add<Edible>();
        (worth.m_pointsForKilling, worth.m_coinsForKilling, worth.m_chanceOfCoinsFactor) = (10, 3, 2);
        var thing = new Thing("shoal") { On = false };
        var place = thing.Add<ShoalSpawner>();
        (place.m_shoal, place.m_spawnObject, place.m_neverDespawn) = (thing.Add<Shoal>(), template, true);
        (place.m_minSpawn, place.m_maxSpawn) = (fish, fish);
        // The spawner is switched on only when fully set up; equal minimum and maximum fix the
        // size of the shoal.
        thing.On = true;
        place.OnActivated();
        Frames(fish + 2);

        var bite = new KillAccumulator(default, 0, isBite: true);
        foreach (var one in World.FindAll<ShoalObject>())
        {
            bite.UpdateBiteKills(one.Get<Edible>()!, incrementEat: true);
            SpawnerManager.KillObject(one.Thing, false);
        }
        // The bite is never processed, so the score holds the shoal's bonus alone: 5 fish at 10
        // points and 3 coins give 50 and 15, while 4 fish are too few.
        Assert.Equal((points, coins), (GameLogic.playerScore, GameLogic.sessionStandardCurrency));
        Assert.Equal(0, Log.ErrorCount);
    }

    private static Edible Prey(TypeAttributes.TypeID type, params TypeAttributes.Species[] species)
    {
        var thing = new Thing(type.ToString());
        var attributes = thing.Add<TypeAttributes>();
        (attributes.ID, attributes.m_species) = (type, [.. species]);
        return thing.Add<Edible>();
    }

    [Fact]
    public void One_bite_is_shown_once_and_counts_every_kill()
    {
        var bite = new KillAccumulator(default, 0, isBite: true);
        Assert.False(bite.ProcessKills(true));
        bite.UpdateBiteKills(Prey(TypeAttributes.TypeID.pelican), incrementEat: true);
        bite.UpdateBiteKills(Prey(TypeAttributes.TypeID.turtle, TypeAttributes.Species.bonus), incrementEat: false);
        Assert.Equal(1, BonusMultiplier.Instance.AmountCollected);
        // Processing empties the accumulator: two kills make one showing, and asking again gives
        // false, as it did before the first kill.
        Assert.Equal((true, false), (bite.ProcessKills(true), bite.ProcessKills(true)));
    }

    [Fact]
    public void Points_of_a_kill_out_of_view_appear_in_its_direction()
    {
        var view = GameLogic.gameCamera!.ScreenWorldBounds;
        var (centre, width) = (view.GetCentre(), view.x1 - view.x0);
        var blast = new KillAccumulator(centre + new Vector3(width * 3, 0, 5), 0, isBite: false);
        blast.UpdateBiteKills(Prey(TypeAttributes.TypeID.pelican), incrementEat: true);
        blast.ProcessKills(true);
        // The source lay three view widths to the right. It is pulled back to a quarter width from
        // the centre and its depth offset of 5 is dropped; in a view 40 wide, 120 becomes 10.
        Assert.True((blast.DamageSourcePosition - centre - new Vector3(width / 4, 0, 0)).Length() < 0.01f);
    }

    /// <summary>A creature that has too few words says nothing, and the next bite starts from nothing.</summary>
    [Fact]
    public void Found_things_are_remembered_even_without_words()
    {
        var prey = Prey(TypeAttributes.TypeID.collectableItem4);
        prey.Add<ObjectStrings>().m_singleKills = ["IG_TEXTPULSE_SURVIVAL"];
        var bite = new KillAccumulator(default, 0, isBite: true);
        bite.UpdateBiteKills(prey, incrementEat: true);
        Assert.Equal((true, false), (bite.ProcessKills(true), bite.ProcessKills(true)));
        // The flags count from zero, so collectableItem4 sits at index 3; finding it first also
        // shows that the lower ones are unset.
        Assert.Equal(3, Array.IndexOf(App.killManager.m_isCollectableCollected, true));
        Assert.Equal(1, root._GameStats.GetStat(GameStats.StatsType.mostItems));
        Assert.Equal(0, Log.ErrorCount);
    }
}
