/*
 * Checks gifts that arrive as codes in a link: granted once, kept over a restart, and refused when
 * unknown or out of date. Link hands a code to the manager, whose window then comes by itself or
 * is called up with TryDisplayIncomingRewardPopup. Both collecting and closing the window grant
 * the gift, so the sums are compared after either.
 */
namespace SharkTide.GameTests;

public sealed class IncomingRewardTests : OffersGame
{
    private static IncomingRewardsManager Gifts => IncomingRewardsManager.Instance;

    private static void Link(string code) => Gifts.OnDeepLinkReceived(new NestedDictionary { ["task"] = "reward", ["code"] = code });

    /// <summary>
    /// WELCOME brings 300 coins and GEMS5 brings 5 gems, the latter through the close button.
    /// </summary>
    [Theory]
    [InlineData("WELCOME", "FE_POPUP_DAILYRWD_CLAIM", 2300, 500)]
    [InlineData("GEMS5", "CloseButton", 2000, 505)]
    public void Double_clicks_grant_once_and_a_kill_neither_loses_nor_repeats_it(string code, string button, int coins, int gems)
    {
        Link(code);
        Link(code);
        Seconds(1);
        DoubleClick(Window<Popup_IncomingReward>().Thing.FindBelow(button)!);
        Frames(2);
        // The code came in twice, but no second window may be waiting.
        Assert.False(Gifts.TryDisplayIncomingRewardPopup());
        KillAndLoad();
        // The code is remembered as used, so its window comes back ticked and without a button to
        // collect.
        Link(code);
        Assert.True(Gifts.TryDisplayIncomingRewardPopup());
        Assert.Equal((true, false), (Window<Popup_IncomingReward>().m_rewardBox.m_tick.On, Window<Popup_IncomingReward>().m_collectButton.On));
        CloseWindow();
        Assert.Equal((coins, gems), (Sharks.Currency, Sharks.PremiumCurrency));
    }

    /// <summary>The player is on his way through the menu when the window comes.</summary>
    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.GamepadSouth)]
    [InlineData(Key.Escape)]
    [InlineData(Key.GamepadEast)]
    public void What_was_pressed_for_the_menu_neither_takes_nor_closes_it(Key key)
    {
        Press(Key.Right, 9);
        Link("WELCOME");
        // Stops at the frame in which the window appears, so that the presses below fall into its
        // first moments.
        for (var i = 0; i < 30 && PopupManager.Instance.GetPopupsCount() == 0; i++) Frames(1);
        for (var i = 0; i < 3; i++) Press(key, 3);
        Press(Key.Up, 3);
        Assert.Equal((1, 2000), (PopupManager.Instance.GetPopupsCount(), Sharks.Currency));
        Seconds(0.8f);
        Assert.Equal(Window<Popup_IncomingReward>().m_collectButton, Interface.Selected);
        // The same key works once the window has stood for a while. Escape and its gamepad
        // counterpart also end at 2300, because closing grants the gift.
        Press(key, 9);
        Assert.Equal((0, 2300), (PopupManager.Instance.GetPopupsCount(), Sharks.Currency));
    }

    [Fact]
    public void A_code_that_waits_outlives_a_restart()
    {
        Link("WELCOME");
        Deza.SaveGame();
        KillAndLoad();
        // No link is sent after the restart, so the code must come from the save.
        Assert.True(Gifts.TryDisplayIncomingRewardPopup());
        CloseWindow();
        Assert.Equal(2300, Sharks.Currency);
    }

    [Fact]
    public void Unknown_old_empty_and_disabled_codes_grant_nothing()
    {
        Settings.GetMasterRemoteConfig()["IncomingRewards.Rewards"] = Json.ReadObject("""
            { "OLD": { "RewardSku": "Coins", "RewardAmount": 9, "ExpireDate": "2026-05-31 23:00" }, "EMPTY": { "RewardAmount": 9 },
              "OFF": { "RewardSku": "Coins", "RewardAmount": 9, "Disabled": true } }
            """);
        Gifts.ApplyRemoteConfig(Settings);
        // The lower-case "welcome" counts as unknown, so codes are matched by case. EMPTY lacks
        // the name of what it gives.
        foreach (var code in (string[])["welcome", "OLD", "EMPTY", "OFF"])
        {
            Link(code);
            // True here as well, because a message is shown in place of the gift.
            Assert.True(Gifts.TryDisplayIncomingRewardPopup());
            Assert.Equal(Localization.Get("FE_POPUP_INCOMINGREWARDS_EXPIRED"), Window<Popup_Message>().m_messageLabel!.Text);
            CloseWindow();
        }
        Assert.Equal((2000, 0), (Sharks.Currency, Gifts.Save().Count));
    }
}
