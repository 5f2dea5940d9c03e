/*
 * Buys or claims each ware with bursts of clicks, kills and reloads the game, and compares purse,
 * money paid and ownership with those of a single purchase. BuyByDoubleClicks plays the steps of
 * one ware and returns a check that is run only after the reload; Claim and Rescue do the same for
 * rewards and for a death in a run. Rescue also fills the field earned, which the expected coins
 * need. Two further tests press keys at set distances, to pin down which presses count and which
 * are taken for a slip.
 */
using System.Linq;
using QZM;
using SharkTide.Driver;
using SharkTide.Outside.partner;
using SharkTide.Outside.phone;
using Popup = PopupManager.EPopupType;
using Tab = PopupManager.EIAPTab;

namespace SharkTide.GameTests;

/// <summary>The buttons of the menu, the shop, the offers and the rescue that take money or give a reward. Discovery packs need a game of their own.</summary>
public sealed class DoubleClickTests : ShopGame
{
    private const string Painter = "Skin Reef Painter";

    /// <summary>Coins of a run on the way.</summary>
    private int earned;

    /// <summary>
    /// A purchase clears playLocked. buyLocked is another flag, which the cases below clear by hand
    /// before they buy.
    /// </summary>
    private static bool Owns(SharkType shark) => !Of(shark).playLocked;

    /// <summary>Twice in one frame, in the next, and as late as a slow finger would; then the store has time to answer.</summary>
    private static void DoubleClick(Thing thing)
    {
        // The spot is taken once, before the first click. Later clicks land there even if the
        // button has gone or a window has opened over it, as those of a real finger would.
        var at = thing.Get<Area>()!.OnCanvas.Centre;
        foreach (var frames in (int[])[0, 1, 4, 1])
        {
            // The canvas and ClickAt count the height from opposite edges, so Y is turned over.
            Interface.ClickAt(at.X, Interface.Size.Y - at.Y);
            Frames(frames);
        }
        Seconds(2.2f);
    }

    /// <summary>
    /// The wait lets the row come to rest at the shark, so that its buttons are there to be found.
    /// </summary>
    private static void Show(SharkType shark)
    {
        Menu.OnTryScrollToShark(shark);
        Seconds(1.5f);
    }

    /// <summary>
    /// Each row holds what is left of 10,000 coins and 500 gems, and the yuan paid. A shark for
    /// coins takes 6,000 and leaves 4,000; 60 gems for 6 yuan make 560. Cases that set a purse of
    /// their own count from that: an evolved form at 600 gems leaves 700 of 1,300.
    /// </summary>
    [Theory]
    [InlineData("shark for coins", 4000, 500, 0)]
    [InlineData("shark for gems", 10000, 200, 0)]
    [InlineData("shark without a question", 4000, 500, 0)]
    [InlineData("evolved form", 10000, 700, 0)]
    [InlineData("shark for gems without a question", 10000, 200, 0)]
    [InlineData("shark with a discount", 9400, 500, 0)]
    [InlineData("evolved form on its card", 10000, 700, 0)]
    [InlineData("trial", 10000, 497, 0)]
    [InlineData("upgrade", 9985, 500, 0)]
    [InlineData("Belly Pouch", 8000, 500, 0)]
    [InlineData("Bicorne", 10000, 350, 0)]
    [InlineData("Antidote", 9850, 500, 0)]
    [InlineData("Basic Map", 9000, 500, 0)]
    [InlineData("item upgrade", 2000, 500, 0)]
    [InlineData("painted skin", 10000, 300, 0)]
    [InlineData("gems", 10000, 560, 6)]
    [InlineData("coins for gems", 10600, 480, 0)]
    [InlineData("top-up", 10000, 560, 6)]
    [InlineData("full upgrade", 10000, 500, 1)]
    [InlineData("gift box", 10000, 500, 20)]
    [InlineData("shark in a pack", 15000, 560, 25)]
    [InlineData("holiday pack", 10000, 500, 45)]
    [InlineData("dino pack", 22000, 500, 98)]
    [InlineData("daily reward", 10100, 500, 0)]
    [InlineData("daily reward without ads", 10200, 500, 0)]
    [InlineData("daily reward with a video", 10200, 500, 0)]
    [InlineData("reward of a link", 10300, 500, 0)]
    [InlineData("reward for a real name", 10200, 500, 0)]
    [InlineData("reward for a sister game", 10000, 530, 0)]
    [InlineData("rescue", 10000, 499, 0)]
    [InlineData("rescue for a video", 10000, 500, 0)]
    public void Each_is_paid_once_and_outlives_a_kill(string ware, int coins, int gems, int yuan)
    {
        // The checkout outside the game answers with a payment, so the rows that cost yuan go
        // through.
        OutsideSettings.Set("partner.checkout", "pay");
        VideoAdsManager.Instance.Initialize();
        Sharks.Currency = 10_000;
        Seconds(0.5f);
        var isThere = BuyByDoubleClicks(ware);
        // Orders are kept in fen, a hundred to the yuan. A second order for the same ware would
        // double the sum.
        var paid = Parties.Get<Ledger>().Orders.Sum(order => order.Fen) / 100;
        KillAndLoad();
        // isThere is called here, after the load, and so judges the saved state. Earned stays 0
        // except after a rescue, whose run brings coins that no row can know beforehand.
        Assert.Equal(((coins + earned, gems), yuan, true), (Purse, paid, isThere()));
    }

    /// <summary>
    /// framesBetween runs from one press to the next: with 10, the key is down for 2 frames and up
    /// for 8. It must be at least 2. The pause also follows the last press, so a second call keeps
    /// the rhythm.
    /// </summary>
    private static void PressAgain(Key key, int presses, int framesBetween)
    {
        for (var i = 0; i < presses; i++)
        {
            Input.Set(key, true);
            Frames(2);
            Input.Set(key, false);
            Frames(framesBetween - 2);
        }
    }

    /// <summary>
    /// Presses 4, 5 or 7 frames apart count as one, those 10 apart count singly. Hammering shows
    /// that the wait starts anew with each press: the third comes 10 frames after the one that
    /// counted, but only 5 after the second, and is still dropped.
    /// </summary>
    [Theory]
    [InlineData("a double click", 2, 4, 1)]
    [InlineData("a slow one", 2, 7, 1)]
    [InlineData("hammering", 9, 5, 1)]
    [InlineData("three a second", 4, 10, 4)]
    public void Abilities_rise_by_each_press_that_is_meant(string presses, int count, int framesBetween, int levels)
    {
        foreach (var key in (Key[])[Key.MouseLeft, Key.Enter])
        {
            // Both rounds start from level 0 with a window newly opened, so the mouse leaves
            // nothing behind for the Enter key.
            Of(SharkType.reef).biteLevel = 0;
            Menu.OnButton_Upgrade();
            Seconds(1);
            var window = PopupManager.Instance.GetCurrentPopup<Popup_BuySharkUpgrades>()!;
            Input.SetPointer(window.m_biteAttrib!.m_button!.Get<Area>()!.OnCanvas.Centre);
            // One frame for the interface to notice the pointer before the first press.
            Frames(1);
            PressAgain(key, count, framesBetween);
            // The name and the key stand on both sides only to show in the message when the levels
            // differ.
            Assert.Equal((presses, key, levels), (presses, key, Of(SharkType.reef).biteLevel));
            window.OnButtonClose();
            Seconds(1);
        }
    }

    [Fact]
    public void Two_quick_presses_leave_the_list_of_rewards_open_and_the_third_closes_it()
    {
        Click(Seen("BtnAutonymReward"));
        Seconds(1);
        Input.SetPointer(Seen("GateAccept")!.Get<Area>()!.OnCanvas.Centre);
        Frames(1);
        // The presses come at frames 0 and 13, the third at 26. The gap is the same each time, so
        // the third closes the list by its distance from the first, not from the second.
        PressAgain(Key.MouseLeft, presses: 2, framesBetween: 13);
        Assert.True(World.Find<QZMTipReward>().Alive());
        PressAgain(Key.MouseLeft, presses: 1, framesBetween: 10);
        // Only the list is gone; a popup is still showing.
        Assert.Equal((null, true), (World.Find<QZMTipReward>(), PopupManager.Instance.IsPopupShowing()));
    }

    /// <summary>Gives back how to tell that the player has it, where the purse does not.</summary>
    private Func<bool> BuyByDoubleClicks(string ware)
    {
        switch (ware)
        {
            case "shark for coins" or "shark for gems" or "shark without a question" or "shark for gems without a question":
                // With the question switched off, one button completes the sale. Otherwise the
                // same name is looked up twice, first on the card and then in the question that
                // has opened.
                BuyingProgress.m_dontAskConfirmBuy = ware.EndsWith("without a question");
                Of(SharkType.tiger).buyLocked = false;
                Show(SharkType.tiger);
                var price = ware.Contains("gems") ? "BtnGems" : "BtnCoins";
                Through(BuyingProgress.m_dontAskConfirmBuy ? [price] : [price, price]);
                return static () => Owns(SharkType.tiger);
            case "evolved form":
                ShowHammerhead(gems: 1300);
                Through("BtnVaderEdu", "BtnBuyGems", "AcceptButton");
                return static () => Owns(Sharks.GetStats(SharkType.hammerhead)!.evolvedSharkType);
            case "shark with a discount":
                // The offers must be in force before the card is shown and clicked. The mako then
                // costs 600 coins, which leaves 9,400.
                HandOutOffers();
                Of(SharkType.mako).buyLocked = false;
                Show(SharkType.mako);
                Through("BtnCoins", "BtnCoins");
                return static () => Owns(SharkType.mako);
            case "evolved form on its card":
                ShowHammerhead(gems: 1300);
                Menu.OnButton_Evolve();
                Seconds(0.5f);
                Through("BtnGems");
                return static () => Sharks.GetStats(SharkType.hammerhead)!.IsEvolved;
            case "trial":
                ShowHammerhead(gems: 500);
                Through("BtnVaderEdu", "BtnTrialGem");
                // If the game ended before the sea is there, the fee would come back.
                Until(static () => Deza._FlowManager.State == FlowManager.EState.InGame);
                Deza.SaveGame();
                // A trial takes 3 gems and must not hand over the shark, so the check is that it
                // is still not owned.
                return static () => !Owns(SharkType.hammerheadEvolved);
            case "Belly Pouch" or "Bicorne" or "Antidote" or "Basic Map":
                Open();
                DoubleClick(Tile(ware).m_buttonBuy);
                Through("BtnBuy");
                // The window of the Antidote stays open after a sale, since more than one may be
                // bought; for the others it has to be closed.
                Assert.Equal(ware == "Antidote" ? 1 : 0, PopupManager.Instance.GetPopupsCount());
                // What can be equipped is put on at once. Basic Map, for one, must be owned
                // without being worn.
                return () => Bag.GetItemQuantity(ware) == 1 && Wears(ware) == Item(ware).IsEquipable;
            case "item upgrade":
                // Enough for the armour and its upgrade, which together cost 28,000 and leave
                // 2,000.
                Sharks.Currency = 30000;
                Open();
                Buy("Belly Armour");
                DoubleClick(Tile("Belly Armour").m_buttonUpgrade);
                Through("BtnBuy");
                return static () => Bag.GetItemQuantity("Diving Armour") == 1 && Wears("Diving Armour");
            case "upgrade":
                Menu.OnButton_Upgrade();
                Seconds(0.5f);
                DoubleClick(PopupManager.Instance.GetCurrentPopup<Popup_BuySharkUpgrades>()!.m_biteAttrib!.m_button!.Thing);
                return static () => Of(SharkType.reef).biteLevel == 1;
            case "painted skin":
                Open();
                DoubleClick(Tile(Painter).m_buttonBuy);
                DoubleClick(Shop.m_buyEditableSkinButton);
                Through("BtnBuy");
                return static () => Wears(Painter);
            case "gems" or "coins for gems":
                // The test group is fixed before the exchange reads its configuration, and that
                // before the shop opens, or the tile would show another offer.
                if (ware != "gems") RemoteConfigManager.Instance.GetMasterRemoteConfig()["GemsToCoins.ABTestCase"] = 0;
                UIIAPInfoView.Exchange.LoadRemoteConfiguration(RemoteConfigManager.Instance);
                PopupManager.Instance.OpenIAP(ware == "gems" ? Tab.Gems : Tab.Coins, default, null);
                Seconds(2.2f);
                DoubleClick(GUIRoot.Instance.Thing.GetBelow<UIIAPInfoView>()!.m_button.Thing);
                // Gems and coins show in the purse alone, so there is nothing more to check.
                return static () => true;
            case "top-up":
                PopupManager.Instance.OpenPopup<Popup_IAP_TopUp>(Popup.IAP_TopUp).Setup(true, 510);
                Seconds(0.5f);
                Through("BtnBuy");
                return static () => true;
            case "full upgrade":
                Menu.OnButton_Upgrade();
                Seconds(0.5f);
                Through("BtnFull", "Accept");
                return static () => Of(SharkType.reef).boostLevel == 5;
            case "gift box":
                Open();
                DoubleClick(Tile("GIFT_BOX_20").m_buttonBuy);
                Through("BtnBuy");
                return static () => Bag.GetItemQuantity("Antidote") == 5;
            case "shark in a pack":
                // The pack brings the tiger, 5,000 coins and 60 gems for 25 yuan; nothing is
                // unlocked beforehand.
                Show(SharkType.tiger);
                Through("GiftShark", "BtnBuy");
                return static () => Owns(SharkType.tiger);
            case "holiday pack":
                Through("BtnHolidayPack", "BtnBuy");
                return static () => Owns(SharkType.greatWhite);
            case "dino pack":
                Through("BtnDinoPack", "BtnBuy");
                return static () => Bag.GetItemQuantity("Bicorne") == 1;
            default:
                // The bare name means the rescue for a gem, the longer one that for a video. What
                // is no rescue is a reward to claim.
                return ware.StartsWith("rescue") ? Rescue(byVideo: ware != "rescue") : Claim(ware);
        }
    }

    private static Func<bool> Claim(string reward)
    {
        switch (reward)
        {
            case "reward of a link":
                // The configuration is applied before the reward is given by its code, which here
                // brings 300 coins.
                HandOutOffers();
                IncomingRewardsManager.Instance.GiveReward("WELCOME");
                Seconds(0.5f);
                Through("FE_POPUP_DAILYRWD_CLAIM");
                return static () => true;
            case "reward for a real name":
                Through("BtnAutonymReward", "GateAccept");
                // The button must also be gone after the reload, or the reward could be claimed
                // again.
                return static () => Bag.GetItemQuantity("Antidote") == 2 && !AutonymRewardBtn.canShow(SharkType.reef);
            case "reward for a sister game":
                // The claim is for players who have the sister game, so it is installed on the
                // pretended phone first.
                Parties.Get<InstalledApps>().Install($"local.sharktide.ew.c{(int)QZM.Channel.type}");
                MenuManager.Instance.openCrossPromotion();
                Seconds(0.5f);
                Through("BtnClaim");
                return static () => QZMTool.getUserDataByKey(UserDataKey.crossPromotionClaimed("EW"), false);
            default:
                // The plain reward is 100 coins. Being free of ads, or watching a video, makes it
                // 200.
                GameProgress.BizLogic.IsAdsFree = reward.EndsWith("without ads");
                Menu.OnButton_DailyReward();
                Seconds(3);
                Through(reward.EndsWith("video") ? "FE_POPUP_DAILYRWD_VIDEO" : "FE_POPUP_DAILYRWD_CLAIM");
                Seconds(8);
                // After the reload no day has passed since the claim and the second day is next. A
                // claim that was lost or counted twice would give other numbers.
                return static () => DailyRewardManager.Instance is var days && (days.CalcDailyRewardDaysPassed(), days.CalcDayToReward()) == (0, 2);
        }
    }

    /// <summary>A run is saved at its end, and the rescue's price with it.</summary>
    private Func<bool> Rescue(bool byVideo)
    {
        GameCommands.Run("reef", [], Frames);
        var offer = UIHudManager.Instance!.m_saveMe!.Get<SharkDeath>()!;
        // No health means death, and the offer to be saved appears some frames later, hence the
        // wait for it.
        GameLogic.player!.healthPower = 0;
        Until(() => offer.Thing.On);
        Seconds(1);
        DoubleClick(byVideo ? offer.m_saveMeVideoButton! : offer.m_gemsButton!);
        Until(static () => !GameLogic.player.isDead);
        Seconds(5);
        // Four clicks on the button may count as one rescue only. The price is a single gem, 500
        // to 499.
        Assert.Equal(1, GameLogic.mNumSaveMeDone);
        // The second death ends the run. Its coins are read only when the results are ready to be
        // left, as the total is final by then.
        GameLogic.player.healthPower = 0;
        Until(static () => PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>() is { IsReadyToLeave: true });
        earned = PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>()!.TotalCoins;
        return static () => true;
    }

    private static void ShowHammerhead(int gems)
    {
        // Both locks are lifted to make the base form the player's own, which the cases about its
        // evolved form start from.
        Of(SharkType.hammerhead).buyLocked = Of(SharkType.hammerhead).playLocked = false;
        Sharks.PremiumCurrency = gems;
        Show(SharkType.hammerhead);
    }

    private static void HandOutOffers()
    {
        // Order matters: the settings are replaced first, then applied to the game, and the
        // discounts are worked out from them last.
        RemoteConfigManager.Instance.GetMasterRemoteConfig().Data = Json.ReadObject(Shows.OffersShow.Settings);
        Deza._FlowManager.ApplyRemoteConfigZELK();
        SharkDiscountsManager.Instance.ApplyDiscountsFromRemoteConfig();
    }

    /// <summary>
    /// Each button is looked up only after the clicks on the one before and their wait, so it may
    /// lie in a window which those clicks opened.
    /// </summary>
    private static void Through(params string[] buttons) { foreach (var name in buttons) DoubleClick(Seen(name)!); }
}
