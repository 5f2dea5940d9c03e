/*
 * Follows the trial and the purchase of an evolved shark from its menu into the sea and back, also
 * across restarts. Enter opens that menu by way of the base shark in the carousel. The tests then
 * start a trial for gems or for a video, or buy the form, and compare fees, remaining trials and
 * selection. Kill restarts the game in between, so what is read after it must come from what was
 * saved.
 */
using QZM;
using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

public sealed class TrialTests : DuelGame
{
    private const SharkType Evolved = SharkType.hammerheadEvolved;

    private static DataVaderEdu Trials => DataVaderEdu.Instance;
    private static DateTime Now => ServerTimeManager.Instance.Now;

    /// <summary>
    /// The carousel needs its time to come to rest on the hammerhead before the button is clicked.
    /// Call this again after each Kill, as a menu from before the restart is of no more use.
    /// </summary>
    private static MenuVaderEdu Enter()
    {
        SharksCarouselManager.Instance!.ScrollToShark(SharkType.hammerhead);
        Seconds(1.5f);
        Click("BtnVaderEdu");
        return Menu<MenuVaderEdu>();
    }

    [Fact]
    public void A_trial_for_gems_ends_in_its_menu_and_leaves_the_selection_alone()
    {
        Purse.lastPlayedBasicShark = SharkType.hammerhead;
        Enter();
        Click("BtnTrialGem");
        Until(static () => Deza._FlowManager.State == FlowManager.EState.InGame, 30);
        // A trial costs 3 gems of 50. The evolved shark is current only while the trial lasts; the
        // base is back once the menu is.
        Assert.Equal((Evolved, 47), (Purse.currentShark, Wallet.Gems));
        GameLogic.OnPlayerDeath();
        Until(static () => PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>().OrNone() is { IsReadyToLeave: true });
        var results = PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>()!;
        Assert.Equal("试玩时，成长的是雷锤鲨，不是锤头鲨", results.m_nextGoal!.Text);
        results.m_nextButton!.Click();
        Until(static () => Shown == Screen.MenuVaderEdu);
        Assert.Equal((Evolved, SharkType.hammerhead, false), (Menu<MenuVaderEdu>().shark, Purse.currentShark, DataVaderEdu.isTrial));

        Kill();
        Assert.Equal((SharkType.hammerhead, 2), (Purse.lastPlayedBasicShark, Trials.remainingTrialsViaGem(Evolved, Now)));
    }

    [Fact]
    public void Only_a_video_that_was_watched_counts_and_the_next_day_begins_anew()
    {
        VideoAdsManager.Instance.Initialize();
        // Uses up one of the two video trials of the day, so that one remains. Closing the next
        // video early must leave that one untouched.
        Trials.trialedOnceViaAd(Evolved, Now);
        Enter();
        Click("BtnTrialAd");
        Choose("提前关闭");
        Assert.Equal((false, false, 1), (DataVaderEdu.isTrial, BFOAPI.isSpinnerRunning, Trials.remainingTrialsViaAd(Evolved, Now)));
        Click("BtnTrialAd");
        Until(static () => Deza._FlowManager.State == FlowManager.EState.InGame, 30);
        Deza.SaveGame();

        Kill();
        var menu = Enter();
        // Both video trials are spent now, but those for gems are counted apart and stay open.
        Assert.Equal((false, true), (menu.trialAd.Get<Button>()!.IsInteractable, menu.trialGem.Get<Button>()!.IsInteractable));
        Assert.Equal(2, Trials.remainingTrialsViaAd(Evolved, Now.Date.AddDays(1)));
    }

    [Fact]
    public void A_trial_that_ends_while_its_sea_loads_gives_its_fee_back_and_keeps_its_video()
    {
        VideoAdsManager.Instance.Initialize();
        var menu = Enter();
        menu.trialGem.Get<Button>()!.Click();
        Until(static () => Deza._FlowManager.State == FlowManager.EState.LoadingGame);
        Assert.Equal(47, Wallet.Gems);
        Quit();
        // Starts the game without its menu, so the refund has to come from loading the save alone:
        // 47 + 3 = 50 gems, and three trials again.
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
        Assert.Equal((50, 3), (Purse.PremiumCurrency, Trials.remainingTrialsViaGem(Evolved, Now)));

        Kill();
        VideoAdsManager.Instance.Initialize();
        Enter().trialAd.Get<Button>()!.Click();
        Until(static () => Deza._FlowManager.State == FlowManager.EState.LoadingGame);
        // The video has been watched but its trial has not begun when the day changes. It must
        // still be good for a trial the day after.
        Date.Start += TimeSpan.FromDays(1);
        Kill();
        // Nobody would show another video.
        menu = Enter();
        Assert.Equal("直接试玩", menu.trialAd.GetBelow<Label>()!.Text);
        Click("BtnTrialAd");
        Until(static () => Deza._FlowManager.State == FlowManager.EState.InGame, 30);
        Deza.SaveGame();
        Kill();
        // The trial just played was paid for by yesterday's video, so both trials of the new day
        // remain and the video is marked as used.
        Assert.Equal((2, false), (Trials.remainingTrialsViaAd(Evolved, Now), Trials.isWatched(Evolved)));
    }

    [Theory]
    [InlineData("BtnBuyCoins", 5000, 600)]
    [InlineData("BtnBuyGems", 25000, 0)]
    public void A_form_that_is_bought_takes_the_place_of_its_base(string button, int coins, int gems)
    {
        (Purse.Currency, Purse.PremiumCurrency) = (25000, 600);
        Enter();
        Click(button);
        // The first click charges nothing; the price is taken on acceptance. It is either 20000
        // coins or 600 gems, never both.
        Assert.Equal((25000, 600), (Wallet.Coins, Wallet.Gems));
        Click("AcceptButton");
        Until(static () => SharksCarouselManager.Instance!.ActiveShark == Evolved);
        Assert.Equal((Screen.Main, coins, gems), (Shown, Wallet.Coins, Wallet.Gems));
        Assert.False(Menu_PVP.canSharkBeSelected(SharkType.hammerhead) || Menu_PVP.canSharkBeSelected(Evolved));
    }

    [Fact]
    public void Coins_buy_only_for_those_with_enough_sharks()
    {
        (Purse.Currency, QZMTool.sharkStats(SharkType.ice).progress.playLocked) = (25000, true);
        Enter();
        Click("BtnBuyCoins");
        Assert.Equal((Screen.MenuVaderEdu, 25000, true), (Shown, Wallet.Coins, BFOAPI.isPopupShowing));
    }
}
