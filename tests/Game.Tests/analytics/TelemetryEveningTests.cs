/*
 * Plays one whole evening through the real screens and compares the telemetry file with a fixed
 * story. The helpers wait for game states and close windows, so each step starts from a settled
 * front end. Afterwards each event is reduced to a short line holding its telling values, or to
 * null when it is not part of the story. The lines must then match in content, order and number.
 * Later steps live on earlier ones, such as the gems from the purchase that pay for the shark.
 */
using System.Linq;
using QZM;
using SharkTide.Driver;
using ZELK.IAP;
using static FlowManager.EState;
using static SharkTide.GameTests.TelemetryFile;

namespace SharkTide.GameTests;

/// <summary>An evening from the first screen to the quit, as its telemetry tells it.</summary>
public sealed class TelemetryEveningTests : PartnerGame
{
    /// <summary>
    /// The state alone is not enough, since it can be set before the new state is ready. Without a
    /// flow manager the answer is false.
    /// </summary>
    private static bool IsIn(FlowManager.EState state) => Deza._FlowManager is { mNewFLowStateIsReady: true } flow && flow.State == state;

    private static void CloseWindows()
    {
        // Waits a second before each look, so that a window opened by the last step, or by closing
        // another, is caught as well.
        for (Seconds(1); GameCommands.HasWindow; Seconds(1)) GameCommands.Close();
    }

    private static void QuitRun()
    {
        UIHudManager.Instance!.QuitRun();
        // The results need time before they can be left, so Next is clicked only once the screen
        // reports that it is ready.
        Until(static () => PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>().OrNone() is { IsReadyToLeave: true });
        PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>()!.m_nextButton!.Click();
        Until(static () => IsIn(InFrontEnd));
    }

    /// <summary>The events that make the story, each with the values that tell it from its like.</summary>
    private static string? Chapter(Told told) => told.Name switch
    {
        "game.start" or "player.start" or "mobile.start" or "Tech.DeviceInfo" or "game.localization" or "player.info" => told.Name,
        "General.MiscInfo" when told.Of("key") == "FirstLoadingFunnel" => told.Of("value")[..2],
        "Retention.SessionStart" => "session " + told.Of("GameDay", "Shark", "SpenderType", "Friends"),
        "Gameplay.GameStart" => "run " + told.Of("GameLoop", "Shark", "Baby1", "Mode") + (told.Data.ContainsKey("PVPID") ? " with id" : ""),
        "Gameplay.MissionComplete" => "mission " + told.Of("Shark"),
        "Gameplay.KilledBy" => "death " + told.Of("KilledBy"),
        "Gameplay.GameEnd" => "end " + told.Of("GameLoop", "Min", "Max", "Mode"),
        "Monetisation.IAP.PurchasedIAP" => "paid " + told.Of("CurrencyIssued", "PurchaseNumber"),
        "Economies.Currencies.Sink" when told.Data.ContainsKey("BuyNumber") =>
            "bought " + told.Of("Sink", "VirtualGood", "Currency", "Amount", "BuyNumber", "PostPurchaseFlag"),
        "Gameplay.SharkUnlocked" => "unlocked " + told.Of("Unlocked"),
        "mobile.stop" => "stop " + told.Of("stopCause", "isPayingSession"),
        _ => null,
    };

    [Fact]
    public void The_file_tells_the_evening_in_order_and_each_thing_once()
    {
        // Settings and scripted input have to be in place before the first scene loads.
        OutsideSettings.Set("partner.checkout", "pay");
        Input.IsScripted = true;
        Scenes.LoadNow("Splash");
        Until(static () => IsIn(InFrontEnd));
        Seconds(4);

        GameCommands.Run("reef", [], Frames);
        Seconds(3);
        // Enough travel to complete a mission, which gives the line "mission Reef". The second run
        // has no such event and no such line.
        ZELK.MissionSystem.MissionEventManager.Instance.FireTravelEvent(1000);
        Seconds(1);
        QuitRun();
        CloseWindows();
        // Makes sure that the upgrade can be paid for; it costs 15 coins and becomes purchase
        // number 1.
        Purse.Currency += 1000;
        BuyingProgress.Instance.BuySharkUpgrade(SharkType.reef, 0, null);
        GameCommands.Run("reef", [], Frames);
        Seconds(3);
        QuitRun();
        CloseWindows();

        // Comes before the shark for two reasons: it provides the gems for the price of 60, and it
        // turns the flag of that purchase to True. The payment itself is told with number 0.
        BuyingProgress.Instance.BuyIAP(InAppPurchase.Instance.getByAnalyticsName("gems1")!, static _ => { });
        Seconds(2);
        CloseWindows();
        BuyingProgress.Instance.BuyShark(SharkType.mako, null, null, true);
        CloseWindows();

        QZMPVPManager.Instance.TryOpenPVPMenu();
        Seconds(1.5f);
        Click("BtnCoins");
        // This run is started by the menu button and not by a command, so the test waits until the
        // game is reached.
        Until(static () => IsIn(InGame));
        Seconds(3);
        QuitRun();
        // Closing the window is what writes the last event, with app_closed as its cause and 1 for
        // a session with a payment.
        Window.WantsToClose = true;
        Window.Close();

        string[] story =
        [
            "game.start", "player.start", "00", "10", "game.localization", "Tech.DeviceInfo", "30", "session 0 Reef Krill -1",
            "40", "80", "99",
            "run 1 Reef NoBaby PVE", "mobile.start", "mission Reef", "death Quit", "end 1 30 30 PVE",
            "bought Attribute ReefBiteLevel1 Coins 15 1 False",
            "run 2 Reef NoBaby PVE", "death Quit", "end 2 30 30 PVE",
            "paid Gems 0", "bought Shark Mako Gems 60 2 True", "unlocked Mako",
            "run 3 Mako NoBaby PVPCoins100 with id", "death Quit", "end 3 30 30 PVPCoins100",
            "stop app_closed 1",
        ];
        // Events that Chapter turns into null are dropped here, so others may come in between, but
        // a repeated or misplaced story event fails the comparison.
        Assert.Equal(story, Events().Select(Chapter).OfType<string>());
        Assert.All(Events("Gameplay.GameStart"), static told => Assert.Equal("webgl webgl", told.Of("Controls", "ControlChoice")));
    }
}
