/*
 * Checks that a player's state survives a save, a restart and a load, and that strange or failing
 * parts of a save do not cost the rest. The main table pairs a change with a read for each piece
 * of state, and one test runs the whole table through the cycle. State sits in statics and
 * managers that the rows share, so Restart has to come between Save and the second Load; without
 * it a read could find the value still in memory. Two tests skip the file and hand a
 * PersistenceData straight to PopulatePersistenceInGame. New saved state is covered only once it
 * has a row.
 */
using System.Linq;
using static GameProgress;

namespace SharkTide.GameTests;

/// <summary>Everything that a player has is there again after a restart.</summary>
public sealed class RoundTripTests : RestartableGame
{
    /// <summary>
    /// Earlier than 1 June 2026, the date to which Strange expects a reward time from 2027 to be
    /// pulled back. A later day here could come back changed and fail the round trip for that
    /// reason alone.
    /// </summary>
    private static readonly DateTime day = new(2026, 5, 3);

    /// <summary>
    /// Builds a new map at each use, so managers that are given a Part do not share one, and a
    /// change made by one of them cannot show up in another's answer.
    /// </summary>
    private static ValueMap Part => new() { ["mark"] = "was here" };
    /// <summary>
    /// Gives null both for a missing part and for a part without the mark. In the text of All that
    /// becomes an empty value, which differs from "was here", so a manager that drops its part is
    /// noticed.
    /// </summary>
    private static object? Mark(ValueMap? part) => part?.GetValueOrDefault("mark");

    /// <summary>Who owns something, a change that differs from a new game, and how it is read.</summary>
    private static readonly (string what, Action change, Func<object?> read)[] everything =
    [
        ("coins", static () => Sharks.Currency = 1234567, static () => Sharks.Currency),
        ("gems", static () => Sharks.PremiumCurrency = 89, static () => Sharks.PremiumCurrency),
        ("double coins", static () => Sharks.CoinMultiplierEnabled = true, static () => Sharks.CoinMultiplierEnabled),
        ("mako", static () => Own(SharkType.mako, 4, 1, 2, 3).growth = 0.00001f, static () => Told(Of(SharkType.mako))),
        ("horror", static () => (Own(SharkType.horror).growth, Of(SharkType.horror).currentLevelGrowth) = (0.3f, 0.1f),
            static () => Told(Of(SharkType.horror))),
        ("evolved", static () => Sharks.GetStats(SharkType.hammerhead)!.IsEvolved = true,
            static () => Sharks.GetStats(SharkType.hammerhead)!.IsEvolved),
        ("selected", static () => Sharks.currentShark = Sharks.lastPlayedBasicShark = SharkType.mako, static () => Sharks.currentShark),
        ("novelty", static () => Sharks.lastPlayedNoveltyShark = SharkType.box, static () => Sharks.lastPlayedNoveltyShark),
        ("secret", static () => Sharks.GetStats(SharkType.alien)!.m_lastVisibility = SecretSharkVisibility.invisible,
            static () => Sharks.GetStats(SharkType.alien)!.m_lastVisibility),
        ("liberty", static () => Sharks.SharkOfLibertyPieces = 3, static () => Sharks.SharkOfLibertyPieces),
        ("pumpkins", static () => Sharks.PumpkinsCollected[14] = true, static () => string.Join(' ', Sharks.PumpkinsCollected)),
        ("items", static () =>
        {
            // Three items show three things that can be lost separately: a quantity above one, a
            // hat worn by one shark, and an item that is owned but switched off. The read prints
            // quantity, switch and one digit per shark for each item, so a hat that moves to
            // another shark changes the text too.
            Inventory.AddItemToInventory("Antidote", 7, false, SharkType.none);
            Inventory.AddItemToInventory("Carnival Hat", 1, false, SharkType.none);
            Inventory.SetEquipped(SharkType.mako, "Carnival Hat", true);
            Inventory.AddItemToInventory("Telescope", 1, false, SharkType.none);
            Inventory.TheInventory.FindItemByName("Telescope")!.isEnabled = false;
        }, static () => string.Join('\n', Inventory.TheInventory.GetAllItems().Select(static item =>
            $"{item.name} {item.quantity} {item.isEnabled} {string.Join("", item.isEquipped.Select(static yes => yes ? 1 : 0))}"))),
        ("squad", static () =>
        {
            // The read joins the order at index 0 with the next index at the same place, so losing
            // either of them changes the text. The next index is set by hand after the baby is
            // equipped, because equipping might move it.
            Inventory.AddItemToInventory("Baby Horror", 1, false, SharkType.none);
            Inventory.SetEquipped(SharkType.reef, "Baby Horror", true);
            InventoryManager.sharkSquadOrderNextIndex![0] = 1;
        }, static () => string.Join(' ', InventoryManager.sharkSquadOrder![0]) + InventoryManager.sharkSquadOrderNextIndex![0]),
        ("painted skin", static () =>
        {
            // The skin goes into the inventory, but its colour is set on the shop's own entry and
            // read from there again. The save therefore has to bring the colour back to the
            // catalogue, not only the item to the player.
            Inventory.AddItemToInventory("Skin Reef Painter", 1, false, SharkType.none);
            Shop.GetItemFromName("Skin Reef Painter")!.SkinColor2 = Colour.Hex("00ff00");
        }, static () => Shop.GetItemFromName("Skin Reef Painter")!.SkinColor2),
        ("read", static () => Inventory.SetShopItemInteractionDescriptionRead("Antidote", true),
            static () => Inventory.GetShopItemInteractionDescriptionRead("Antidote")),
        ("museum", static () => Fish().TimesEaten = 9, static () => Fish().TimesEaten),
        ("missions", static () => Mission().Status = MissionStatus.eCompleted, static () => Mission().Status),
        ("records", static () => Deza._Instance._GameStats.SetStat(GameStats.StatsType.deathByTorpedo, 4),
            static () => Deza._Instance._GameStats.GetStat(GameStats.StatsType.deathByTorpedo)),
        ("mute", static () => Deza._Instance._SoundPlayer.IsSoundMuted = true, static () => Deza._Instance._SoundPlayer.IsSoundMuted),
        ("tilt", static () => GameInput.CurrentControlMethod = ControlMethod.tilt, static () => GameInput.CurrentControlMethod),
        ("daily reward", static () => (BizLogic.m_dailyRewardLastCollected, BizLogic.DailyRewardCounter) = (day, 3),
            static () => (BizLogic.m_dailyRewardLastCollected, BizLogic.DailyRewardCounter)),
        ("first game", static () => BizLogic.m_firstGame = day, static () => BizLogic.m_firstGame),
        ("purchase", static () => BizLogic.m_lastIAPDone = day.AddHours(5), static () => BizLogic.m_lastIAPDone),
        ("rated", static () => (GameInterstitialManager.m_alreadyRated, GameInterstitialManager.m_latestRatedVersion) = (true, "0.9"),
            static () => (GameInterstitialManager.m_alreadyRated, GameInterstitialManager.m_latestRatedVersion)),
        ("best score", static () => SocialFeatures.m_bestScore = 5000, static () => SocialFeatures.m_bestScore),
        ("achievements", static () => SocialFeatures.SetUnpostedAchievements("one-two"), SocialFeatures.GetUnpostedAchievements),
        ("promotions", static () => NewsPromoManager.promosAlreadyPurchased.Add("summer"),
            static () => string.Join(' ', NewsPromoManager.promosAlreadyPurchased)),
        ("without ads", static () => (BizLogic.IsAdsFree, AdsFreeOfferPackManager.Instance.TimeLastRewardClaimed) = (true, day),
            static () => (BizLogic.IsAdsFree, AdsFreeOfferPackManager.Instance.TimeLastRewardClaimed)),
        ("no question", static () => BuyingProgress.m_dontAskConfirmBuy = true, static () => BuyingProgress.m_dontAskConfirmBuy),
        ("runs", static () => ZELKAnalytics.m_GameLoopCount = 12, static () => ZELKAnalytics.m_GameLoopCount),
        ("funnel", static () => ZELKAnalytics.m_IsUserInFirstTimeFunnel = false, static () => ZELKAnalytics.m_IsUserInFirstTimeFunnel),
        ("level counters", static () => ZELKAnalytics.m_GemsCollectedSharkLevel[30, 20] = 8,
            static () => ZELKAnalytics.m_GemsCollectedSharkLevel[30, 20]),
        ("open time", static () => ZELKAnalytics.m_TotalAppOpenTime = 5000000000, static () => ZELKAnalytics.m_TotalAppOpenTime),
        ("week", static () => ZELKAnalytics.m_sessionsPerDay[6] = 2, static () => ZELKAnalytics.m_sessionsPerDay[6]),
        ("empty places", static () => SpawnerManager.SetSpawnerPermanentlyDeleted("SP_Wreck"), SpawnerManager.GetPermanentDeletedSpawners),
        ("crab", static () => GiantCrabSpawnerData.ms_lastKilledType = GiantCrabType.large, static () => GiantCrabSpawnerData.ms_lastKilledType),
        ("portals", static () => AreaTransitionManager.TimeLockedPortals["North"] = new TimeLock { NextUnlockTime = new DateTime(2030, 1, 1) },
            static () => AreaTransitionManager.TimeLockedPortals.GetValueOrDefault("North")?.NextUnlockTime),
        ("portal", static () => AreaTransitionPortal.PortalReactivationTime = day, static () => AreaTransitionPortal.PortalReactivationTime),
        ("edition", static () => QZM.QZMTool.setUserDataByKey("qzm.guest.t", 6), static () => QZM.QZMTool.getUserDataByKey("qzm.guest.t", 0)),

        // Those whose managers are still to come keep what the save holds for them.
        ("LiveEventsFacade", static () => ZELK.LiveEvents.LiveEventsManager.Instance.Load(new() { ["ServerTimeOffset"] = "77" }),
            static () => ZELK.LiveEvents.LiveEventsManager.Instance.Save()["ServerTimeOffset"]),
        ("LiveEventCollectables", static () => LiveEventCollectablesManager.Instance.Load(Part),
            static () => Mark(LiveEventCollectablesManager.Instance.Save())),
        ("GreenGameJam", static () => REZManager.Instance.Load(Part), static () => Mark(REZManager.Instance.Save())),
        ("BFOCrossPromotion", static () => GameCrossPromoManager.Instance.Load(new() { ["Emberwyrm.PopupAvailableFileTimeUtc"] = "77" }),
            static () => GameCrossPromoManager.Instance.Save()["Emberwyrm.PopupAvailableFileTimeUtc"]),
        ("InterstitialQueue", static () => GameInterstitialManager.Instance.GetQueue.AddInterstitialToQueue(new("A", "b", 1, true, true, false, Part)),
            static () => Json.Write(GameInterstitialManager.Instance.GetQueue.Save())),
        ("Collectables", static () => Deza._Instance._CollectablesManager.Load(Part), static () => Mark(Deza._Instance._CollectablesManager.Save())),
        ("AppsFlyer", static () => ZELKAnalyticsAppsFlyer.Load(new() { ["FirstAdShown"] = true }),
            static () => ZELKAnalyticsAppsFlyer.Save()["FirstAdShown"]),
        ("OfferWall", static () => OfferWallManager.Load(Json.ReadObject("""{"Rewards": [{"Date": 5000000000, "Gems": 5, "Given": true}]}""")),
            static () => Json.Write(OfferWallManager.Save())),
        ("SharkInvaders", static () => SharkInvadersManager.Instance.CurrentSeasonId = 2900, static () => SharkInvadersManager.Instance.CurrentSeasonId),
        ("Xpromo", static () => XpromoManager.Instance.Load(Part), static () => Mark(XpromoManager.Instance.Save())),
        ("IncomingRewards", static () => IncomingRewardsManager.Instance.Load(new() { ["givenCodesAmount"] = 1, ["givenCode[0]"] = "A" }),
            static () => IncomingRewardsManager.Instance.Save().GetValueOrDefault("givenCode[0]")),
        ("pvp", static () => QZM.PVPUIManager.Instance.load(new() { ["Count"] = 1, ["0"] = "12" }),
            static () => QZM.PVPUIManager.Instance.save().GetValueOrDefault("0")),
        ("discovery", static () => QZM.QZMManager.Instance.missionDiscovery.missions[1].startDiscover(day, "mako", true),
            static () => QZM.QZMJson.Serialize(QZM.QZMManager.Instance.missionDiscovery.save())),
        ("trials", static () => QZM.DataVaderEdu.Instance.load(new() { ["a"] = "20260101" }), static () => QZM.DataVaderEdu.Instance.save()["a"]),
        ("shark home", static () => QZM.QZMSharkHomeManager.Instance.Load(Part), static () => Mark(QZM.QZMSharkHomeManager.Instance.Save())),
    ];

    /// <summary>
    /// Puts eight values of one shark into a single text, so that a row can compare them at once.
    /// Floats are written with as many digits as they need to be told apart: 0.00001f gives 1E-05,
    /// and a growth that came back slightly different would give another text. A new field of
    /// progress is tested only after it is added here.
    /// </summary>
    private static string Told(SharkStats.SharkProgress p) =>
        $"{p.buyLocked} {p.playLocked} {p.sizeLevel} {p.biteLevel} {p.speedLevel} {p.boostLevel} {p.growth} {p.currentLevelGrowth}";

    /// <summary>
    /// Looked up anew at each call, so a read after Restart asks the manager that is there then,
    /// and not an object kept from before.
    /// </summary>
    private static MuseumManager.MuseumFish Fish() => Deza._Instance._MuseumManager.items[0];

    /// <summary>
    /// Asks the current manager at each call, like Fish. It needs a sixth group of missions with at
    /// least one mission in it, or the row fails with an exception instead of a difference.
    /// </summary>
    private static NewMission Mission() => Deza._Instance._MissionAchievementsManager.newMissions[5][0];

    /// <summary>
    /// Turns each value into text at once, so later changes to the same object cannot alter a list
    /// already taken. The row's name stands in front, because several rows read the same "was here"
    /// and Intersect would otherwise mix them up. Null becomes an empty text. The order is that of
    /// the table, which lets two lists be compared place by place.
    /// </summary>
    private static List<string> All() => [.. everything.Select(static part => $"{part.what}: {part.read()}")];

    /// <summary>
    /// Takes the table's values three times: fresh, changed and reloaded. Changed must differ from
    /// fresh in each row, and reloaded must equal changed.
    /// </summary>
    [Fact]
    public void Everything_is_as_it_was()
    {
        // The rows reach into managers and catalogues, so the game has to be loaded before the
        // first read or change.
        Assert.True(Load());
        var fresh = All();
        // All changes are made before anything is read again, so a row that overwrites another's
        // value is seen here with its final state, and that is what the save must hold.
        foreach (var (_, change, _) in everything) change();
        var before = All();
        // Guards the table itself. A change that sets what a new game has anyway, such as 5 gems,
        // would pass the last comparison even if it were never saved; here its text would be in
        // both lists and the test would fail.
        Assert.Empty(before.Intersect(fresh));
        // Save waits for the file writer to finish, so the file is complete before the game is
        // ended by Restart.
        Assert.True(Save());
        Restart();
        // Their catalogues stand before the save comes.
        Assert.True(Load());
        // Compares the lists in order, so a failure points to the first row whose value was lost.
        Assert.Equal(before, All());
        // A part may fail, be logged and leave its defaults behind. The count catches faults that
        // do not show in any row's value.
        Assert.Equal(0, Log.ErrorCount);
    }

    /// <summary>
    /// The test writes no save of its own before it loads, so the values come from the start of a
    /// new game.
    /// </summary>
    [Fact]
    public void A_new_player_has_five_gems_and_the_reef_shark()
    {
        // Set to the opposite of what is expected below. The load must therefore reset the sound
        // itself; a load that left untouched what the save does not mention would keep it muted.
        Deza._Instance._SoundPlayer.IsSoundMuted = true;
        Assert.True(Load());
        Assert.Equal((0, 5, SharkType.reef, false), (Sharks.Currency, Sharks.PremiumCurrency, Sharks.currentShark, Deza._Instance._SoundPlayer.IsSoundMuted));
        // Compares the whole list of playable sharks, so a second unlocked shark fails the test as
        // much as a locked reef shark.
        Assert.Equal([SharkType.reef], Sharks.AllStats.Where(static shark => !shark.progress.playLocked).Select(static shark => shark.sharkType));
        Assert.Equal(0, Log.ErrorCount);
    }

    /// <summary>Saves that a player cannot make in this version: from older ones, from cheats, from a clock that was wrong.</summary>
    public static TheoryData<string, object?, Func<object?>, object?> Strange => new()
    {
        { "StandardCurrency", 3000000000, static () => Sharks.Currency, int.MaxValue },
        { "LastPlayedBasicShark", -1, static () => Sharks.currentShark, SharkType.reef },
        { "LastPlayedBasicShark", 400, static () => Sharks.currentShark, SharkType.reef },
        { "NumSharks", 99, static () => Sharks.currentShark, SharkType.reef },
        { "NumInventoryItems", int.MaxValue, static () => Inventory.TheInventory.GetAllItems().Length, 0 },
        { "SharkSquad_NumSharks", 20, static () => InventoryManager.sharkSquadOrder!.Length, 16 },
        { "DailyRewardLastCollected", new DateTime(2027, 1, 1).Ticks.ToString(),
            static () => BizLogic.m_dailyRewardLastCollected, new DateTime(2026, 6, 1) },
        { "SharkProgress[1].SizeLevel", 10, static () => Of(SharkType.mako).growth, 1f },
        { "SharkProgress[1].SpeedLevel", 77, static () => Of(SharkType.mako).speedLevel, 5 },
        { "LastMobyVisibility", 1, static () => Sharks.GetStats(SharkType.moby)!.m_lastVisibility, SecretSharkVisibility.invisible },
        { "LastMobyVisibility", null, static () => Sharks.GetStats(SharkType.kraken)!.m_lastVisibility, SecretSharkVisibility.relic },
        { "AreaTransitionManager.LockedPortals", "A|B|", static () => string.Join(' ', AreaTransitionManager.TimeLockedPortals.Keys), "A B" },
    };

    /// <summary>
    /// The rows hold functions, which the test runner cannot write down beforehand, so they are
    /// made only when the test runs. Examples: 3000000000 coins exceed an int and end at
    /// 2147483647, a speed level of 77 ends at 5, and sharks -1 and 400 both lead back to the reef
    /// shark.
    /// </summary>
    [Theory]
    [MemberData(nameof(Strange), DisableDiscoveryEnumeration = true)]
    [LogsFault("overflow", "which does not exist", "The save knows 99", "shopItem was not found", "has more BasicShaks", "was out of range")]
    public void Strange_values_are_brought_into_range(string key, object? value, Func<object?> read, object? expected)
    {
        // The save holds one key and nothing else, so the other values have to fall back to
        // defaults without trouble. With NumInventoryItems at int.MaxValue and no items behind it,
        // loading must also end and leave an empty inventory. Null is the answer the test takes
        // for success.
        Assert.Null(Deza._PersistenceManager.PopulatePersistenceInGame(new PersistenceData("local") { [key] = value }));
        Assert.Equal(expected, read());
    }

    /// <summary>
    /// Unlock times are saved as ticks in text, and a DateTime cannot hold -5 of them.
    /// </summary>
    [Fact]
    public void A_damaged_time_opens_its_portal_and_costs_nothing_else()
    {
        // Shared start of the three keys below; the portal's name is added after "UnlockTime.".
        const string portals = "AreaTransitionManager.";
        Assert.Null(Deza._PersistenceManager.PopulatePersistenceInGame(new PersistenceData("local")
        {
            [portals + "LockedPortals"] = "A|B|", [portals + "UnlockTime.A"] = "-5", [portals + "UnlockTime.B"] = new DateTime(2030, 1, 1).Ticks.ToString(),
        }));
        // B comes after A in the list and must still be locked until 2030, which shows that the
        // bad time of A does not stop the reading of the portals that follow.
        Assert.Equal((false, true), (AreaTransitionManager.TimeLockedPortals["A"].IsLocked(), AreaTransitionManager.TimeLockedPortals["B"].IsLocked()));
    }

    /// <summary>One manager that fails must not cost the player everything else, nor its own part of the save.</summary>
    [Fact]
    [LogsFault("Collectables was not saved")]
    public void A_manager_that_fails_keeps_its_old_part()
    {
        // A full load comes first, so that the saves below write a game that has its progress.
        Assert.True(Load());
        Deza._Instance._CollectablesManager.Load(Part);
        // Puts "was here" into the file. The later save can only keep this part if it takes it
        // over from what was saved before.
        Assert.True(Save());
        // Without its manager, asking for this part fails during the next save.
        Deza._Instance._CollectablesManager = null!;
        // A value owned by someone else, changed after the first save. It proves that the second
        // save was really written and that the old file was not simply kept.
        Sharks.Currency = 77;
        // The save must still report success, although one part could not be collected.
        Assert.True(Save());
        Restart();
        Assert.True(Load());
        // 77 comes from the second save and the mark from the first, so both have to be in the
        // same file now.
        Assert.Equal((77, "was here"), (Sharks.Currency, Mark(Deza._Instance._CollectablesManager.Save())));
    }

    /// <summary>The player has paid: a clock that stands still must not lose the proof.</summary>
    [Fact]
    public void Every_purchase_leaves_its_record()
    {
        // Two sessions with two purchases each give 2 records and then 4. The second session
        // begins with the records read from the file, so its new ones must not take their places
        // either.
        for (var session = 1; session <= 2; session++)
        {
            Assert.True(Load());
            // Both calls come directly after each other and carry equal content, so neither the
            // time nor the content can be relied on to tell them apart.
            for (var i = 0; i < 2; i++) Deza._PersistenceManager.AddReconcilableIAP(Part);
            Assert.True(Save());
            // The records sit in a map, where two under the same key would leave one. The count
            // drops below 2 or 4 as soon as that happens.
            Assert.Equal(2 * session, ((ValueMap)Deza._PersistenceManager.qzmPersistenceData["reconcilableData"]!).Count);
            Restart();
        }
    }
}
