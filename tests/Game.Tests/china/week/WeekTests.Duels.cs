/*
 * Fights duels from the lobby to the result, spends their points, claims daily tasks and plays a
 * paid trial. Prices and rewards are read off the screen and entered with Note, fees as negative
 * amounts. PayForRival opens a duel, which Duel finishes and AbandonDuel leaves by a kill; a
 * result that could not be claimed at once is fetched later through ClaimNewestRecord. Steps that
 * may meet an error message run inside Insist and return false to report a failed try.
 */
using System.Linq;
using QZM;
using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

/// <summary>Duels, what their points buy, the daily tasks, and a trial.</summary>
public sealed partial class WeekTests
{
    private static bool TryLobby()
    {
        Click("BtnPVP");
        Settle();
        return !Message.Alive();
    }

    /// <summary>
    /// The fee is read before the click but noted only once the rival is found, so a failed try
    /// books nothing. The wait also ends on a message, and the slice turns "BtnCoins" into "Coins".
    /// </summary>
    private void PayForRival(string wager) => Insist(() =>
    {
        if (!TryLobby()) return false;
        var lobby = Menu<Menu_PVP>();
        var fee = Number(wager == "BtnCoins" ? lobby.m_textCostAmountCoins : lobby.m_textCostAmountGems);
        Click(wager);
        Until(static () => Shown == Screen.PVPEquip || Message.Alive(), 35);
        if (Message.Alive()) return false;
        Note(wager["Btn".Length..], -fee);
        Frames(10);
        return true;
    });

    private void Duel(string wager, int score, string banner, bool inTheSea = false)
    {
        PayForRival(wager);
        if (inTheSea)
        {
            Click("BtnPlay");
            Swim(score);
        }
        else
        {
            QZMManager.Instance.DailySharkController.fireGameOver(0, score, 0, 0, 0, 0, GameMode.PVP);
            HandIn(score);
        }
        Until(static () => Shown == Screen.Menu_PVPResult || Message.Alive(), 30);
        // With bad luck the upload fails: the message is cancelled, the result shows no banner,
        // and the same banner has to come from the records instead.
        Assert.Equal(isUnlucky, Shows(TextKey.uploadFail));
        Message.OrNone()?.OnCancelClicked();
        Until(static () => Shown == Screen.Menu_PVPResult, 30);
        Assert.Equal(isUnlucky ? null : banner, TakeResult());
        if (isUnlucky) Assert.Equal(banner, ClaimNewestRecord());
    }

    private void Swim(int score)
    {
        Until(static () => Deza._FlowManager.State == FlowManager.EState.InGame, 30);
        Frames(5);
        GameLogic.playerScore = score;
        GameLogic.sessionStandardCurrency = 130;
        GameLogic.OnPlayerDeath();
        Until(static () => PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>().OrNone() is { IsReadyToLeave: true }, 30);
        var results = PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>()!;
        // Takes the total from the results screen, as it need not be the 130 set above.
        Note("Coins", Number(results.m_totalCoins!));
        results.m_nextButton!.Click();
    }

    /// <summary>The banner; none when the claim has failed.</summary>
    private string? TakeResult()
    {
        Settle();
        Seconds(1);
        var banner = Array.Find((string[])["victory", "draw", "defeat"], static name => Seen(name).Alive());
        var won = Menu<Menu_PVPResult>().qzmCurrencyMe;
        if (won.quantities.Thing.IsActive) Note(won.gem.On ? "Gems" : "Coins", Number(won.quantities.Get<Label>()!));
        if (won.pointAmount.Thing.IsActive) Note("Points", Number(won.pointAmount.Get<Label>()!));
        // A failed claim is followed by a kill, so that the next try starts from a fresh game.
        if (banner != null) AfterClaim();
        else Kill();
        return banner;
    }

    /// <summary>
    /// Gives null when the lobby shows no hint of an unclaimed record, which ClaimRecords uses to
    /// prove that none is left. Otherwise it tries the first unclaimed row until a banner appears.
    /// </summary>
    private string? ClaimNewestRecord()
    {
        string? banner = null;
        Insist(() =>
        {
            if (!TryLobby()) return false;
            if (!Menu<Menu_PVP>().m_tips.On) return true;
            Click("BtnRecords");
            World.Find<Popup_PVPBattleRecord>()!.Thing.GetAllBelow<QZMPVPBattleRecordView>()
                .First(static row => row.m_textUnclaimedLabel.IsActive).OnFindClick();
            return (banner = TakeResult()) != null;
        });
        return banner;
    }

    private void AbandonDuel()
    {
        PayForRival("BtnCoins");
        Kill();
    }

    /// <summary>What was never fought is called off. With bad luck there is also the match of whose pairing he never heard.</summary>
    private void ClaimRecords()
    {
        for (var i = 0; i < (isUnlucky ? 2 : 1); i++) Assert.Equal("draw", ClaimNewestRecord());
        Assert.Null(ClaimNewestRecord());
    }

    private static void OpenPointShop() => Insist(static () =>
    {
        Duels.TryOpenPVPShop(Screen.Main);
        Settle();
        Seconds(1);
        return Shown == Screen.Menu_PVPPointShop;
    });

    private void BuyMoustache()
    {
        Insist(() =>
        {
            // The shop is opened anew for each try, and the price is booked only if no message
            // follows the purchase.
            OpenPointShop();
            var cheapest = Menu<Menu_PVPPointShop>().Thing.GetBelow<QZMPVPPointShopView>()!;
            var price = Number(cheapest.m_textAmount);
            Click(cheapest.m_shop);
            Settle();
            Message!.OnAcceptClicked();
            Settle();
            if (!Message.Alive()) Note("Points", -price);
            return !Message.Alive();
        });
        AfterClaim();
    }

    private void ClaimTasks()
    {
        // Ends as soon as no note can be claimed. A failed claim books nothing, restarts the game
        // and uses up one of the nine rounds; running out of rounds fails the test.
        for (var i = 0; i < 9; i++)
        {
            Click("BtnDailyTasks");
            if (Menu<MenuDailyShark>().Views.FirstOrDefault(static view => view.claim.On) is not { } note) return;
            var (kind, amount) = (note.taskMode.rewardType.CurrencyType, Number(note.amount));
            Click(note.claim);
            Settle();
            if (Message.Alive()) { Kill(); continue; }
            Note(kind, amount);
            AfterClaim();
        }
        Assert.Fail("The tasks go on paying");
    }

    private void TryEvolvedForm()
    {
        TurnTo(SharkType.hammerhead);
        Click("BtnVaderEdu");
        Note("Gems", -Number(Menu<MenuVaderEdu>().priceTrial));
        Click("BtnTrialGem");
        Swim(100);
        Until(static () => Shown == Screen.MenuVaderEdu);
        AfterClaim();
    }
}
