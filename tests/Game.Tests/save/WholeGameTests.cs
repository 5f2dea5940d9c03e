/*
 * Drives the game from splash screen to menu, run and restart, and checks what the player still
 * owns afterwards. The tests load Splash and wait with Until for a flow state before they touch
 * anything that belongs to it. StartAgain ends the game and starts it on the next day, so whatever
 * is read after it has come through the save. Sharks gives the current stats.
 */
using static FlowManager.EState;

namespace SharkTide.GameTests;

/// <summary>Play, earn, buy, close, start again.</summary>
public sealed class WholeGameTests : FreshGame
{
    /// <summary>
    /// The ready flag must be up as well as the state reached. The first 30 frames give a popup
    /// time to open; it is accepted only if it pauses the game, and 30 more let it close.
    /// </summary>
    private static void Until(FlowManager.EState state)
    {
        Until(() => Deza._FlowManager is { mNewFLowStateIsReady: true } flow && flow.State == state, expected: $"{state}");
        Frames(30);
        if (PopupManager.Instance.GetCurrentPopup<UIPopup>() is { } popup && App.paused) popup.Close(UIPopup.ECloseAction.AcceptButton, false);
        Frames(30);
    }

    /// <summary>
    /// The close request is withdrawn before the new start, since a test may have left it set.
    /// </summary>
    private void StartAgain()
    {
        EndGame();
        Window.WantsToClose = false;
        Date.Start += TimeSpan.FromDays(1);
        Scenes.LoadNow("Splash");
        Until(InFrontEnd);
    }

    [Fact]
    public void A_run_that_a_power_cut_ends_is_paid_once()
    {
        Scenes.LoadNow("Splash");
        Until(InFrontEnd);
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        Until(InGame);
        (GameLogic.sessionStandardCurrency, GameLogic.sessionPremiumCurrency) = (2000, 7);
        var gems = Sharks.PremiumCurrency;
        // No call ends this run: it just swims on for 31 seconds at 30 frames each, and then the
        // game stops.
        Frames(31 * 30);
        StartAgain();
        var coins = Sharks.Currency;
        Assert.InRange(coins, 2000, 2500);
        Assert.Equal(gems + 7, Sharks.PremiumCurrency);
        // A second save and restart must change nothing. If the run were paid again, the gems
        // would stand at 14 more instead of 7.
        Deza.SaveGame();
        StartAgain();
        Assert.Equal((coins, gems + 7), (Sharks.Currency, Sharks.PremiumCurrency));
    }

    /// <summary>
    /// Looked up at each use, so that after a restart nobody holds the stats of the game that
    /// ended.
    /// </summary>
    private static SharkStats Sharks => Deza._Instance._SharkStats;

    /// <summary>He has seen nothing yet: a menu full of offers would be too much.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_newcomer_who_leaves_his_first_run_comes_back_to_the_first_menu(bool isClosed)
    {
        Scenes.LoadNow("Splash");
        Until(InFrontEnd);
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        Until(InGame);
        if (isClosed)
        {
            Window.WantsToClose = true;
            Window.Close();
        }
        else Frames(31 * 30);
        StartAgain();
        Assert.Equal(MenuManager.EMenuType.FirstRun, MenuManager.Instance.CurrentMenuType);
    }

    [Fact]
    public void A_secret_comes_out_when_the_first_picture_does_not_cover_it()
    {
        Scenes.LoadNow("Splash");
        Until(InFrontEnd);
        // The open shark and the counters stand in for a first run already played, and must be set
        // before the save.
        var opener = Sharks.GetStats(SharkType.greatWhite)!.progress;
        (opener.playLocked, opener.buyLocked, ZELKAnalytics.m_GameLoopCount, ZELKAnalytics.m_GameLoopDone) = (false, false, 1, 1);
        Deza.SaveGame();
        StartAgain();
        Seconds(8);
        Assert.Equal(SecretSharkVisibility.relic, Sharks.GetStats(SharkType.megalodon)!.m_lastVisibility);
        Assert.True(((UIMenu_Main)MenuManager.Instance.OpenMainMenu(SharkType.none, false)).IsRevealing);
    }

    [Fact]
    public void What_was_earned_and_bought_is_there_the_next_day()
    {
        Scenes.LoadNow("Splash");
        Until(InFrontEnd);
        Assert.Equal(MenuManager.EMenuType.FirstRun, MenuManager.Instance.CurrentMenuType);
        var reef = Sharks.GetStats(SharkType.reef)!.progress;
        (reef.growth, reef.sizeLevel, reef.biteLevel, reef.speedLevel, reef.boostLevel) = (1, 10, 5, 5, 5);

        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
        Until(InGame);
        GameLogic.sessionStandardCurrency += 2000;
        GameLogic.OnPlayerDeath();
        Until(ResultsScreen);
        PopupManager.Instance.GetCurrentPopup<UIPopup>()?.Close(UIPopup.ECloseAction.AcceptButton, false);
        Until(InFrontEnd);

        BuyingProgress.Instance.BuyShark(SharkType.mako, null, static isBought => Assert.True(isBought), false);
        var coins = Sharks.Currency;
        // The 2000 earned less 800 for the mako leave at least 1200; the upper bound has room for
        // what the run itself brought in.
        Assert.InRange(coins, 2000 - 800, 5000);
        Deza.quitGame();
        StartAgain();
        Assert.Equal((coins, false, 10, 1), (Sharks.Currency, Sharks.GetStats(SharkType.mako)!.progress.playLocked,
            Sharks.GetStats(SharkType.reef)!.progress.sizeLevel, ZELKAnalytics.m_GameLoopCount));
        Assert.Equal((MenuManager.EMenuType.Main, SharkType.mako), (MenuManager.Instance.CurrentMenuType, SharksCarouselManager.Instance!.ActiveShark));
        Assert.Equal(0, Log.ErrorCount);
    }
}
