/*
 * Plays runs from the main menu to the results and checks what the player is left with: the
 * screen, the promised coins and the purse. Each test scripts the input, loads the menu and waits
 * until the flow is InFrontEnd and ready before it starts a run. A death leads to
 * Popup_ResultsScreen, whose TotalCoins the two tests about money compare with the change in the
 * purse. They read the balances after the run has started and before the payout, since the payout
 * changes them.
 */
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>A run as the player goes through it: death, the offer, another death, the results, the menu.</summary>
public sealed class WholeRunTests : FreshGame
{
    [Fact]
    public void One_press_more_than_the_results_need_starts_no_other_run()
    {
        Input.IsScripted = true;
        Scenes.LoadNow("MainMenu");
        Until(static () => Deza._FlowManager is { State: FlowManager.EState.InFrontEnd, mNewFLowStateIsReady: true });
        GameCommands.Run("reef", [], Frames);
        GameLogic.OnPlayerDeath();
        Until(static () => PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>() is { IsReadyToLeave: true });
        Click(PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>()!.m_nextButton!.Thing);
        Until(static () => Deza._FlowManager is { State: FlowManager.EState.InFrontEnd, mNewFLowStateIsReady: true });
        Frames(3);
        // It leads to a run, or to the question for a name before that.
        static bool HasLeft() => Deza._FlowManager.State != FlowManager.EState.InFrontEnd || PopupManager.Instance.IsPopupShowing();
        // The click has already closed the results, so this Enter is the surplus one: the flow
        // must still be in the front end with no popup open. The second Enter has to lead on,
        // which shows that the menu does listen to the key.
        Press(Key.Enter, 60);
        Assert.False(HasLeft());
        Press(Key.Enter, 60);
        Assert.True(HasLeft());
    }

    /// <summary>Who gives up, or whose time is over, leaves a shark that is still at its meal.</summary>
    [Fact]
    public void What_is_eaten_after_the_payout_is_not_promised()
    {
        Input.IsScripted = true;
        Scenes.LoadNow("MainMenu");
        Until(static () => Deza._FlowManager is { State: FlowManager.EState.InFrontEnd, mNewFLowStateIsReady: true });
        GameCommands.Run("greatWhite", [], Frames);
        var (sharks, shark) = (Deza._Instance._SharkStats, GameLogic.player!);
        var (coins, gems, growth, score) = (sharks.Currency, sharks.PremiumCurrency, shark.growthFactor, GameLogic.playerScore);
        GameLogic.OnPlayerDeath();
        // The award comes after the death, so its 333 coins and one gem must reach neither the
        // results nor the purse, and growth and score must keep the values read before the death.
        shark.AwardPointsHealthBoostCoinsGemsGrowth(900, 0, 0, 333, 1, 0.2f);
        Until(static () => PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>().Alive());
        var shown = PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>()!.TotalCoins;
        Assert.Equal((coins + shown, gems), (sharks.Currency, sharks.PremiumCurrency));
        Assert.Equal((growth, score), (shark.growthFactor, GameLogic.playerScore));
    }

    [Theory]
    [InlineData("menu")]
    [InlineData("trial")]
    public void The_purse_grows_by_what_the_results_show(string beginning)
    {
        Input.IsScripted = true;
        Scenes.LoadNow("MainMenu");
        Until(static () => Deza._FlowManager is { State: FlowManager.EState.InFrontEnd, mNewFLowStateIsReady: true });
        QZM.DataVaderEdu.isTrial = beginning == "trial";
        GameCommands.Run("greatWhite", [], Frames);
        var sharks = Deza._Instance._SharkStats;
        var (shark, hud) = (GameLogic.player!, UIHudManager.Instance!);
        var (purse, gems) = (sharks.Currency, sharks.PremiumCurrency);
        GameLogic.accessoryEffects.m_gold = 1.25f;
        shark.AwardPointsHealthBoostCoinsGemsGrowth(900, 0, 0, 333, 1, 0.2f);

        shark.healthPower = 0;
        Until(() => hud.m_saveMe!.On);
        Frames(30);
        Click(hud.m_saveMe!.Get<SharkDeath>()!.m_gemsButton!);
        Frames(2);
        // The revival costs the one gem earned in this run: the session count falls from 1 to 0,
        // while the stored PremiumCurrency still equals the number read at the start.
        Assert.Equal((false, gems, 0), (shark.isDead, sharks.PremiumCurrency, GameLogic.sessionPremiumCurrency));
        Frames(150);

        shark.healthPower = 0;
        Until(static () => PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>().Alive());
        var results = PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>()!;
        // Asks for floating points while the results are up, so that the search for TextPreset
        // objects below has something to catch.
        hud.ScreenMessage!.ShowPoints(50, Vector3.UnitY, shark.position);
        Until(() => results.IsReadyToLeave);
        // The sea still eats, but nothing of it is said beneath the results.
        Assert.Empty(World.FindAll<TextPreset>());
        var shown = results.TotalCoins;
        Assert.Equal(shown.ToString("N0", Localization.CurrentCultureInfo), results.m_totalCoins!.Text);
        // The award of 333 coins at an m_gold of 1.25 makes 416.25, hence at least 416. It is a
        // lower bound because the run may bring in other coins.
        Assert.True(shown >= 416);
        Click(results.m_nextButton!.Thing);
        Until(static () => Deza._FlowManager is { State: FlowManager.EState.InFrontEnd, mNewFLowStateIsReady: true });
        Frames(5);
        // The stored purse and the counter drawn in the menu are compared separately, as one could
        // be right while the other lags behind.
        Assert.Equal((purse + shown, purse + shown), (sharks.Currency, CurrencyManager.Instance!.GetUICurrencyScript()!.Shown.coins));
        Assert.Equal(0, Log.ErrorCount);
    }
}
