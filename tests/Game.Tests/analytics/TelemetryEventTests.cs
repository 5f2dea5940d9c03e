/*
 * Checks the names and values that the telemetry sender writes for reports. A game with the real
 * senders is started in the constructor, and each test then looks at the events its own calls add
 * to the file. Most cases call the sender directly and skip the static reports, so counters that
 * those would raise stay at 0. Further tests cover the details of a run start, hooks called with
 * nothing useful while parts of the game are absent, and the base sender that logs its arguments.
 */
using System.Linq;
using System.Reflection;
using QZM;
using static SharkTide.GameTests.TelemetryFile;
using static ZELKAnalytics;

namespace SharkTide.GameTests;

/// <summary>What the telemetry makes of reports, for a player with 700 coins and 9 gems.</summary>
public sealed class TelemetryEventTests : GameWithManagers
{
    /// <summary>
    /// The balance part shared by several expected events; it must match the amounts set in the
    /// constructor.
    /// </summary>
    private const string Purse = "'GemsBalance':9,'CoinsBalance':700";

    private readonly ZELKAnalyticsVYN sender;

    public TelemetryEventTests()
    {
        (Sharks.Currency, Sharks.PremiumCurrency) = (700, 9);
        // The order matters: the sender can be fetched only once the providers are added. The
        // launch and the four seconds after it let the opening events be written before a test
        // starts counting.
        AddProviders(true);
        sender = ZELKAnalyticsVYN.VYNAnalytics()!;
        InitAndRunProviders();
        Seconds(4);
    }

    /// <summary>
    /// Remembers how many events there are, runs the report and returns the rest. No frame is run
    /// in between, so an event has to be in the file when the report returns.
    /// </summary>
    private static List<Told> After(Action report)
    {
        var before = Events().Count;
        report();
        return Events()[before..];
    }

    /// <summary>
    /// Keeps the overrides that the type itself declares for hooks of the base sender, and leaves
    /// out inherited methods and helpers of its own.
    /// </summary>
    private static IEnumerable<MethodInfo> HooksOf(Type type) => type.GetMethods()
        .Where(hook => hook.DeclaringType == type && hook.GetBaseDefinition().DeclaringType == typeof(ZELKAnalyticsEventSender));

    [Fact]
    public void Reports_become_these_events()
    {
        (Action Report, string Event)[] cases =
        [
            (static () => ReportUIButtonClick(EUIButton.settings_icon), "General.UIButton {'buttonName':'settings_icon','MaxSharkProgression':0}"),
            (static () => ReportABTestExperiment("x", null, true),
                "General.ABTest.Experiment {'ExperimentName':'x','ExperimentGroup':null,'JustStarted':true,'AlreadyStarted':false}"),
            (() => sender.ReportGameLocalization("CN"), "game.localization {'userCountry':'CN','menuLanguage':''}"),
            (() => sender.ReportAgeGatePopupCompleted(30, 4, true, false),
                "game.consentpopup {'age':30,'duration':4,'analytics_optin':1,'marketing_optin':0,'popup_modular_version':'1_1_1','revision':0}"),
            (() => sender.ReportDeathPosition("", "Reef", 1212.5f, -20),
                "Gameplay.KilledBy {'Shark':'Reef','KilledBy':'Unknown','DeathPosition':'1,212.50,-20.00','SessionCount':1,'GameLoop':0,'UsedContinue':0,'GameDuration':0}"),
            (() => sender.ReportAreaPortalEntered("Arctic", "", ""), "Gameplay.PortalEntered {'Origin':'MainMap','Destination':'Arctic'}"),
            (() => sender.ReportSharkUnlocked("greatWhite"), "Gameplay.SharkUnlocked {'Unlocked':'GreatWhite'}"),
            (() => sender.ReportBoughtItemWithVideoView("SaveMe", "Life", "False"),
                $"Economies.Currencies.Sink {{'Sink':'Continue','VirtualGood':'Life','Currency':'Video','BuyNumber':0,'Amount':0,'PostPurchaseFlag':'False',{Purse}}}"),
            (() => sender.ReportBoughtSharkWithGems(SHARK_NAME[30], 5, "True", 20, "sale"),
                $"Economies.Currencies.Sink {{'Sink':'Evolve','VirtualGood':'AbysvaderEdulved','Currency':'Gems','BuyNumber':0,'Amount':5,'PostPurchaseFlag':'True',{Purse},'PercentageDiscounted':20,'DiscountEventId':'sale'}}"),
            (() => sender.ReportCurrencyCollectedWithHonor("PVP", true, 3, 700, 9),
                $"Economies.Currencies.Source {{'Source':'PVP','Currency':'Points','Amount':3,{Purse}}}"),
            (() => sender.ReportIAPStoreProductAction("View", "Gems", "Top", 2, "", null, "Menu", 4),
                $"General.IapStore.Product {{'action':'View','itemType':'Gems','section':'Top','position':2,'sourceKey':'Gems','itemID':'Gems','shopEntrance_ID':'{VYNManager.VYNProfileID}_4','origin':'Menu',{Purse},'MaxSharkProgression':0}}"),
            (() => sender.ReportMultiplyEarnedCoinsByVideoAdWatch("UserOwnsAdsFree", 1.1f, 50),
                "game.multiplyRewardAd {'multiplyRewardResult':'UserOwnsAdsFree','multiplyRewardDone':false,'coinsMultiplier':1.1,'totalCoins':50,'MaxSharkProgression':0}"),
            (() => sender.ReportGameCrossPromoAction("ew", "Click", null, null, "yes"), "CrossPromo.onAction {'nameOfPromo':'ew','event':'Click'}"),
            (() => sender.ReportGameCrossPromoAction("ew", "Click", "", null, " TRUE "),
                "CrossPromo.onAction {'nameOfPromo':'ew','event':'Click','LinkData':'','Installing':true}"),
            (() => sender.ReportLiveEventPrizeCollected("week", "m", "Gems", 5, "", 3),
                "Gameplay.Event.PrizeCollected {'LiveEventID':'week','MessageID':'m','CurrencyType':'Gems','CurrencyAmount':5,'VirtualGood':'','RewardTier':'3','is_trial':false}"),
            (() => sender.ReportInvadersRewards("c", "Gems", 1), ""),
        ];
        // The events are joined, so an unexpected second one fails the case, and the empty text of
        // the last case means none at all. Among the cases, " TRUE " sets Installing while "yes"
        // leaves it out, and a null link is omitted while an empty one is kept.
        foreach (var (report, told) in cases) Assert.Equal(told, string.Join(' ', After(report)));
    }

    [Fact]
    public void A_run_start_tells_the_gear_and_a_chosen_mode_once()
    {
        // Demands exactly one event per start. The arguments are the same each time, so
        // differences between the results come from the gear and mode set in the game.
        Told Start() => Assert.Single(After(() => sender.ReportGameStarted("Reef", "1", 1, 2, 3, 4, "mouse")));
        string[] keys = ["Baby1", "ItemsEquipped", "Baby2", "Baby5", "SpeedLevel", "EvolutionNumber", "Mode"];
        // The two spaces in a row enclose the empty ItemsEquipped.
        Assert.Equal("NoBaby  NoBaby NotAvailable 2 -1 PVE", Start().Of(keys));

        var baby = Shop.m_shopItems.Find(static item => item.itemtype == ItemType.BabyShark)!.id;
        foreach (var item in new[] { baby, "Carnival Hat", "Baby Horror" })
        {
            Inventory.AddItemToInventory(item, 1, false, SharkType.none);
            // Adding an item does not equip it, so both steps are needed. Spaces are taken out of
            // the names in the event, as in CarnivalHat.
            Inventory.SetEquipped(SharkType.reef, item, true);
        }
        QZMModeSelectPage.SELECT_MODE_PLAY_TYPE = QZMModeSelectPage.SelectModePlayType.invaderRoad;
        // Both modes apply at once. The chosen one wins at the first start and is then used up, so
        // the second start falls back to rez_mode.
        REZManager.Instance.mIsREZRun = true;
        Assert.Equal($"{baby.Replace(" ", "")} CarnivalHat BabyHorror NotAvailable 2 -1 invaderRoad", Start().Of(keys));
        Assert.Equal("rez_mode", Start().Of("Mode"));
    }

    [Fact]
    [LogsFault("[VYN]", "sendGameInfoLog")]
    public void No_hook_throws_whatever_it_is_given_and_whatever_is_missing()
    {
        // NaN yields one logged error instead of an event or an exception.
        Assert.Empty(After(() => sender.ReportLoadingTimes("GameStart", float.NaN)));
        Assert.Equal(1, Log.ErrorCount);
        // A duel without a match, no run, and then no shop, no event client and no partner either.
        PVPUIManager.isPVP = true;
        Deza._Instance._ShopManager = null!;
        foreach (var each in m_analyticsSenders)
        {
            // Reflection turns a null for a value type into its default, so numbers arrive as 0
            // and texts as null. An exception inside a hook would surface here and fail the test.
            foreach (var hook in HooksOf(each.GetType())) hook.Invoke(each, new object?[hook.GetParameters().Length]);
        }
        // A range guards against hooks that silently send nothing. It counts the opening events as
        // well.
        Assert.InRange(Events().Count, 90, 120);
        Faults.Inject("telemetry", "no-client");
        Plugins.Replace(Plugins.ActivityName, new object());
        // With the client and the partner gone no event is written, but the game still pays out:
        // 700 + 10 coins and 9 + 1 gems.
        Assert.Empty(After(static () => Sharks.AddToSharkStats(10, 1, 0)));
        Assert.Equal((710, 10), (Sharks.Currency, Sharks.PremiumCurrency));
    }

    private sealed class Watcher : ZELKAnalyticsDummy
    {
        public List<List<object?>> Seen { get; } = [];

        /// <summary>
        /// Keeps the values in place of logging them, so that the test can compare them with their
        /// types.
        /// </summary>
        protected override void LogFunctionAndParametersString(List<object?> values) => Seen.Add(values);
    }

    [Fact]
    public void The_logging_sender_hands_on_the_values_of_a_report()
    {
        var watcher = new Watcher();
        watcher.StartSession();
        watcher.ReportSharkUnlocked(null);
        watcher.ReportDeviceInfo();
        watcher.ReportDeath("Reef", 1, 2, "False");
        // Four calls give three entries, as ReportDeviceInfo hands on nothing here. A call without
        // arguments gives an empty list, a null stays a null, and the positions arrive as floats.
        Assert.Equal([[], [null], ["Reef", 1f, 2f, "False"]], watcher.Seen);
    }
}
