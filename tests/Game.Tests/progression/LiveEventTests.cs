/*
 * Tests how a payload becomes a LiveEvent, how runs are scored through LiveEventSession, and how
 * the collectables campaign counts and pays. Payloads.Contest builds the payload, with extra
 * members passed as JSON text; Read only parses it, while Payloads.Show puts it before the running
 * managers. A session takes its gains after BeginSession, and PostScore then folds the result into
 * the event's ScoreToPost. Campaign progress is kept under the event's id, here "contest", so it
 * can be loaded before the event itself is known.
 */
using ZELK.LiveEvents;
using Area = AreaTransitionManager.Area;
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.GameTests;

/// <summary>The record of an event, its scoring in a run, and the campaign that rides on one.</summary>
public sealed class LiveEventTests : GameWithManagers
{
    private static LiveEventsManager Events => LiveEventsManager.Instance;
    private static LiveEventCollectablesManager Campaigns => LiveEventCollectablesManager.Instance;

    /// <summary>
    /// The null-forgiving mark only quiets the compiler: a rejected payload still comes back as
    /// null, and the tests of dropped payloads rely on that.
    /// </summary>
    private static LiveEvent Read(string type = "SCORE_MAX", string more = "", double days = 3) =>
        LiveEvent.Parse(Payloads.Contest(type, more, days: days))!;

    /// <summary>
    /// Each row breaks one thing. "baby" is a valid accessory alone but not together with the mako,
    /// and the type "12" must fail although .NET's enum parsing accepts numbers as text.
    /// </summary>
    [Theory, LogsFault("[LiveEvents] -> 'contest': ")]
    [InlineData("SCORE_MAX", """ "minDeviceType": "Low" """)]
    [InlineData("SCORE_MAX", """ "countriesAllowed": "" """)]
    [InlineData("SCORE_MAX", """ "hiddenFor": 7 """)]
    [InlineData("SCORE_MAX", """ "minBundleVersion": "1.0.0.0", "remoteConfig": 3 """)]
    [InlineData("SCORE_MAX", """ "requiredAccessory": "No such hat" """)]
    [InlineData("SCORE_MAX", """ "requiredShark": "mako", "requiredAccessory": "baby" """)]
    [InlineData("GENERIC_SUM", "")]
    [InlineData("ENEMY_SUM", """ "targetEnemy": "unicorn" """)]
    [InlineData("12", "")]
    public void A_payload_that_cannot_be_read_is_dropped(string type, string more) => Assert.Null(Read(type, more));

    [Fact]
    public void An_event_that_the_server_lists_again_keeps_the_values_of_its_experiment()
    {
        // Both groups set the same name, so the result does not depend on which group the player
        // falls into.
        var payload = Payloads.Contest(more: """
            "AB-Test": { "Enabled": true, "Experiment": "e", "Groups": "a,b", "GroupDefinitions": { "a": { "nameKey": "new" }, "b": { "nameKey": "new" } } }
            """);
        // The same payload object is parsed twice, as when a server lists the event again; the
        // second reading must not fall back to the plain value.
        for (var i = 0; i < 2; i++) Assert.Equal("new", LiveEvent.Parse(payload)!.NameKey);
    }

    [Fact]
    public void A_payload_is_read_as_far_as_this_game_can_use_it()
    {
        // "fish" names a species and not a type, so the type stays unassigned and the species is
        // filled in.
        var hunt = Read("ENEMY_SUM", """ "targetEnemy": "fish" """, days: 59);
        Assert.Equal([1, 50, 100], hunt.PrizeTiers.ConvertAll(static tier => tier.Percentile));
        Assert.Equal((TypeID.unassigned, TypeAttributes.Species.fish, 0, true), (hunt.TargetEnemyType, hunt.TargetEnemySpecies, hunt.ScoreToPost, hunt.Active));
        // Length has a limit: with 59 days the event above is active, with 61 it already counts as
        // ended.
        Assert.True(Read(days: 61).Ended);
        Assert.Null(Read(more: """ "Disabled": true """));
        Assert.True(Read(more: """ "countriesExcluded": "CN,DE" """).IsHiddenForX);
        // An unknown type is normally dropped, but one that asks for a newer game version is kept
        // as an event that is neither fully parsed nor shown.
        var newer = Read("NOT_YET_INVENTED", """ "minBundleVersion": "1.1" """);
        Assert.False(newer.FullyParsed || newer.MeetsDisplayRequirements);
    }

    [Theory]
    [InlineData("SCORE_MAX", 15)]
    [InlineData("COINS_SUM", 36)]
    [InlineData("ENEMY_TIME_MIN", 9)]
    public void Runs_are_folded_into_a_score_that_the_save_keeps(string type, int kept)
    {
        var contest = Read(type, """ "targetEnemy": "turkeyFish" """);
        // The zero matters for the minimum: it stands for no result, so the least of 12, 0, 15 and
        // 9 is 9. The maximum is 15 and the sum 36.
        foreach (var run in (int[])[12, 0, 15, 9]) contest.UpdateScore(run);
        // Going through JSON text shows that the saved values survive being written and read, not
        // just copied in memory.
        var again = LiveEvent.Parse(Json.ReadObject(Json.Write(contest.Save())))!;
        Assert.Equal((kept, true), (again.ScoreToPost, again.DirtyScore));
    }

    [Theory]
    [InlineData("SCORE_MAX", 500)]
    [InlineData("COINS_SUM", 800)]
    public void Only_what_happens_in_the_events_area_counts(string type, int result)
    {
        var place = new Thing("Areas").Add<AreaTransitionManager>().CurrentAreaSubject;
        var contest = Read(type, """ "requiredArea": "Arctic" """);
        var session = new LiveEventSession(contest);
        session.BeginSession();
        foreach (var (area, gain) in ((Area, int)[])[(Area.Arctic, 500), (Area.MainMap, 9000), (Area.Arctic, 300)])
        {
            // The area has to change before the gains, since they are judged by where the shark is
            // at that moment.
            place.Change(area);
            session.AddPoints(gain);
            session.AddCoins(gain);
        }
        session.EndSession();
        session.PostScore();
        // The 9000 from the main map must not show. The maximum keeps the better Arctic stay, 500,
        // and the sum adds both, 500 + 300 = 800.
        Assert.Equal(result, contest.ScoreToPost);
    }

    [Fact]
    public void A_race_keeps_its_fastest_catch_and_none_of_no_time()
    {
        var contest = Read("ENEMY_TIME_MIN", """ "targetEnemy": "turkeyFish" """);
        var session = new LiveEventSession(contest);
        session.BeginSession();
        foreach (var seconds in (float[])[7.5f, 9, 4.2f, 0.5f])
        {
            session.ResetEnemeyMinTimeEnvet(TypeID.turkeyFish);
            session.AddEnemyTimeMin(seconds, TypeID.turkeyFish);
            // A catch of another kind must not touch the turkeyFish time.
            session.AddEnemyTimeMin(30, TypeID.sardine);
            session.EndEnemyMinTimeEvent(TypeID.turkeyFish);
        }
        session.PostScore();
        // Scores are whole seconds: 4.2 becomes 4, while 0.5 becomes 0 and is passed over as no
        // time.
        Assert.Equal(4, contest.ScoreToPost);
    }

    [Fact]
    public void Any_baby_meets_the_requirement_and_only_then_do_the_events_settings_apply()
    {
        var contest = Payloads.Show(Payloads.Contest(more: """ "requiredAccessory": "baby", "remoteConfig": { "Luck": 7 } """));
        var wanted = new List<string>();
        Assert.False(Events.checkBeforeGameStart(SharkType.narwhal, wanted.Add, static () => { }));
        // True means that something is lacking and a message opens; the callback gets the wanted
        // item only once that is accepted, so frames must pass on both sides of the click.
        Assert.True(Events.checkBeforeGameStart(SharkType.reef, wanted.Add, static () => { }));
        Frames(15);
        PopupManager.Instance.GetCurrentPopup<Popup_Message>()!.OnAcceptClicked();
        Frames(15);
        Assert.Equal([LiveEvent.AnyBaby], wanted);
        Assert.Equal(0, RemoteConfigManager.Instance.GetVariableInt("Luck", 0));

        Inventory.AddItemToInventory("Baby Reef", 1, true, SharkType.reef);
        Sharks.currentShark = SharkType.mako;
        // The check goes by the shark it is given, so the reef's baby satisfies it even while the
        // mako is the current one.
        Assert.False(Events.checkBeforeGameStart(SharkType.reef, wanted.Add, static () => { }));
        Sharks.currentShark = SharkType.reef;
        // The current shark must be the reef again by now, because the event's settings apply only
        // while its requirement is met.
        contest.BeginSession();
        Events.RefreshConfigEvents();
        Assert.Equal(7, RemoteConfigManager.Instance.GetVariableInt("Luck", 0));
    }

    [Fact]
    public void A_campaign_allows_more_each_day_and_its_progress_survives_the_save_before_it_is_configured()
    {
        Campaigns.Load(new() { ["contest"] = new ValueMap { ["TotalItemsCollected"] = 7 } });
        Assert.NotNull(Campaigns.Save());
        var payload = Payloads.Contest(more: """ "remoteConfig": { "LiveEventCollectable": { "CollectablesCount": 10, "CollectablesPerInterval": 3 } } """);
        // Four and a half days ago puts the campaign in its fifth day, well away from a change of
        // day.
        payload["start"] = (long)(Clock.LocalNow.AddDays(-4.5) - DateTime.UnixEpoch).TotalSeconds;
        Payloads.Show(payload);
        // Five days at 3 each allow 15, and 7 are already collected, which leaves 8.
        Assert.Equal((true, 8), (Campaigns.IsActive(), Campaigns.CollectablesToCollect()));
        for (var i = 0; i < 5; i++) Campaigns.CollectableCollected("0,0");
        // Of the five picked up only three count, as 7 + 3 reaches the campaign's full 10.
        Assert.Equal((0, 10), (Campaigns.CollectablesToCollect(), new NestedDictionary(Campaigns.Save()!).GetInt("contest.TotalItemsCollected", 0)));
    }

    [Fact]
    public void A_step_gives_its_alternative_to_who_owns_its_item()
    {
        var (coins, gems, before) = (0, 0, Sharks.PremiumCurrency);
        // Order matters: the first step gives the Ribbon, so the second finds it owned and pays 30
        // gems instead.
        Reward[] steps = [new() { mSku = "Ribbon", mAltAmount = 30 }, new() { mSku = "Ribbon", mAltAmount = 30 }, new() { mSku = "Coins", mAmount = 200 }];
        foreach (var step in steps) Campaigns.GiveRewardBYInvader(step, default, true, ref coins, ref gems);
        Assert.Equal(["FirstReward", "AltReward", "FirstReward"], Array.ConvertAll(steps, static step => step.mGivenType));
        Assert.Equal((200, 30, 30, 1), (coins, gems, Sharks.PremiumCurrency - before, Inventory.GetItemQuantity("Ribbon")));
    }
}
