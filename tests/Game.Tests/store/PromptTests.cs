/*
 * Tests the queue of prompts, the manager that fills it and the table of video rewards. The first
 * two tests put entries straight into the queue with Add and empty it with Drain, which notes the
 * order of display in shown. The next three begin a game, initialize the manager, set what it
 * looks at and let it decide what to queue. The queue is one shared instance, so a delegate must
 * be registered for a type before an entry of that type can show. The last test leaves the queue
 * alone and reads rewards from a remote table.
 */
using System.Linq;
using Prompt = GameInterstitialQueue.GameInterstitial;

namespace SharkTide.GameTests;

public sealed class PromptTests : PayingGame
{
    private readonly List<string> shown = [];

    private static GameInterstitialQueue Queue => GameInterstitialQueue.Instance;

    /// <summary>
    /// The defaults describe a plain entry: priority 0, no limits, and type "T", the one type that
    /// Drain registers a delegate for.
    /// </summary>
    private static void Add(string context, int priority = 0, bool once = false, bool kept = false, bool single = false, string type = "T") =>
        Queue.AddInterstitialToQueue(new Prompt(type, context, priority, once, kept, single, null));

    /// <summary>Shows and dismisses all that wait.</summary>
    private string Drain()
    {
        // The delegate dismisses its entry at once. Without that the queue would count a prompt as
        // still showing and refuse the next, and the loop below would end after one.
        Queue.RegisterDisplayInterstitialDelegate("T", (entry, _, dismissed) =>
        {
            shown.Add(entry.ContextID);
            dismissed("Done");
        });
        shown.Clear();
        while (Queue.TryDisplayNextInterstitial(false, null)) { }
        return string.Join(" ", shown);
    }

    [Fact]
    public void Prompts_come_by_priority_and_name_and_those_for_once_stay_away()
    {
        void AddAll()
        {
            // The three entries differ in their limits. "low" may wait only once at a time, so two
            // rounds of adding show it once, but it comes back after it was shown. "a" and "B" do
            // not come back in the same session.
            Add("low", -1, single: true);
            Add("B", 2000, once: true);
            Add("a", 2000, once: true, kept: true);
        }
        AddAll();
        AddAll();
        // "a" and "B" share priority 2000, so the name decides, without regard to case: by
        // character code "B" would come first. "low" at -1 is last.
        Assert.Equal("a B low", Drain());
        AddAll();
        Assert.Equal("low", Drain());
        Add("saved", 5, kept: true);
        Add("unsaved");
        // Saving and loading stands for a restart. "saved" survives it and "unsaved" does not.
        // That "B" was shown is forgotten, so it comes again, while "a" was kept and stays away.
        Queue.Load(Queue.Save());
        AddAll();
        Assert.Equal("B saved low", Drain());
    }

    [Fact, LogsFault("No DisplayInterstitialDelegate found for interstitialId: Unknown_x", "Broken_x could not be shown")]
    public void Prompts_that_cannot_show_hold_back_no_other()
    {
        Queue.RegisterDisplayInterstitialDelegate("Broken", static (_, _, _) => throw new InvalidOperationException());
        Queue.RegisterDisplayInterstitialDelegate("Invalid", (_, _, _) => shown.Add("invalid"), static () => false);
        // All three have priority 9 and so are tried before "fine" at 0. One has no delegate, one
        // throws, and one is refused by its own check, so that its delegate never adds "invalid".
        foreach (var type in (string[])["Unknown", "Broken", "Invalid"]) Add("x", 9, type: type);
        Add("fine");
        Assert.Equal("fine", Drain());
    }

    [Theory]
    [InlineData(199999, "")]
    [InlineData(200000, "ice")]
    [InlineData(999999, "ghost horror ice narwhal pyro robo sharkeleon")]
    public void The_best_score_opens_special_sharks_with_one_prompt_each(int score, string opened)
    {
        Begin("2026-12-23T12:00");
        var (prompts, reports) = (GameInterstitialManager.Instance, RecordingSender.Register());
        prompts.Initialize();
        Deza._Instance._GameStats.SetStat(GameStats.StatsType.highestScore, score);
        prompts.TryAddInterstitial_SpecialSharkUnlocked();
        // The second call must add nothing, or the count of prompts below would exceed the sharks
        // that are due.
        prompts.TryAddInterstitial_SpecialSharkUnlocked();
        // This query runs anew each time it is read, so the count after the loop looks at the
        // locks as they are then.
        var open = SharkStats.noveltyTypes.Where(shark => !Sharks.GetStats(shark)!.progress.buyLocked);
        Assert.Equal(opened, string.Join(" ", open.Select(shark => $"{shark}").Order()));
        var count = 0;
        for (; Queue.TryDisplayNextInterstitial(false, null); count++)
        {
            // While a prompt is up, a second attempt must return false and must not run its
            // callback.
            Assert.False(Queue.TryDisplayNextInterstitial(false, static () => Assert.Fail("a prompt is showing")));
            Seconds(0.5f);
            Escape();
            Assert.Null(Top);
        }
        // Opened sharks that the point shop lists as items get no prompt, so fewer prompts than
        // opened sharks can be right. Each prompt must also have been reported once.
        var due = open.Count(shark => !QZM.QZMPointShopManager.Instance.isItem($"{shark}"));
        Assert.Equal((due, due), (count, reports.Of("ReportViewedInterstitial").Count));
    }

    [Fact]
    public void A_special_shark_that_has_come_in_a_pack_meanwhile_is_not_offered()
    {
        Begin("2026-12-23T12:00");
        GameInterstitialManager.Instance.Initialize();
        Deza._Instance._GameStats.SetStat(GameStats.StatsType.highestScore, 200000);
        GameInterstitialManager.Instance.TryAddInterstitial_SpecialSharkUnlocked();
        // The prompt is already waiting when the shark is unlocked, so this has to be noticed at
        // display and not only when the prompt is added.
        QZM.QZMTool.UnlockShark(SharkType.ice, "");
        Queue.TryDisplayNextInterstitial(false, null);
        Frames(5);
        Assert.Null(Top);
    }

    [Fact]
    public void Only_a_player_who_has_paid_would_be_asked_for_a_rating_and_not_again_after_a_no()
    {
        Begin("2026-12-23T12:00");
        var prompts = GameInterstitialManager.Instance;
        prompts.Initialize();
        (GameLogic.GameTime, ZELKAnalytics.m_GameDay, ZELKAnalytics.m_GameLoopCount, GameInterstitialManager.m_rateMinSharkProgression) = (60, 1, 7, 0);
        bool Asks()
        {
            // Emptying the queue makes each answer depend on this one attempt and not on a prompt
            // left from an earlier one.
            Queue.Load([]);
            prompts.TryAddInterstitial_RateMeZELK();
            return Queue.TryDisplayNextInterstitial(false, null);
        }
        Assert.False(Asks());
        // This is the one thing that changes between the refusal above and the prompt below.
        ZELKAnalytics.m_TotalDollarsPurchased = 6;
        Assert.True(Asks());
        Seconds(0.5f);
        Click(Seen("CancelButton"));
        Assert.Equal((false, false, "1.0.0.0"), (Asks(), Asks(), GameInterstitialManager.m_latestRatedVersion));
    }

    [Fact, LogsFault("Minimum two values in format '<coins:gems>' required: '250' for shark: mako", "Exception parsing values 'x:1'")]
    public void The_worth_of_a_video_follows_the_best_shark_and_the_remote_table()
    {
        Begin("2026-12-23T12:00");
        var table = Settings_VideoAdsRewards.Instance;
        // "400: 3" is read despite its space. "250" lacks the second value and "x:1" has no
        // number; both are logged and must not spoil the other rows.
        var rows = new ValueMap { ["tiger"] = "400: 3", ["ghost"] = "1:1", ["mako"] = "250", ["reef"] = "x:1" };
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["VideoAdsRewards.RewardsByShark"] = rows;
        table.LoadRemoteConfiguration(RemoteConfigManager.Instance);
        Assert.Equal((200, 200), (table.GetVideoRewardInCoins(), table.GetVideoRewardInCoins(SharkType.ghost)));
        // The tiger's row counts only from here on: before, the reward was 200 coins; now it is
        // the 400 coins and 3 gems of that row.
        QZM.QZMTool.UnlockShark(SharkType.tiger, "");
        Assert.Equal((400, 3), (table.GetVideoRewardInCoins(), table.GetVideoRewardInGems()));
    }
}
