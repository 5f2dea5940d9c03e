/*
 * Plays the card screen by clicks, from buying a card to claiming its days, and compares coins,
 * gems, shark level and card state with exact sums. The constructor begins a game with 2,000 coins
 * and 500 gems; tests then open the cards or buy the week card, and injected faults, date changes
 * and restarts disturb what follows. Card state is read through the menu that is open, so the card
 * screen must be showing at that moment. A restart ends the game without a last save, so what is
 * found afterwards had been saved or was granted again.
 */
using System.IO;
using QZM;
using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

/// <summary>A card that is paid is held, and each of its days pays once, wherever the game or the line breaks.</summary>
public sealed class CardTests : PayingGame
{
    /// <summary>
    /// The moments at which the game is ended: the order exists, the gems are in the purse, the
    /// card is on record.
    /// </summary>
    public enum Death { Paid, Granted, Recorded }

    public CardTests() => Begin();

    /// <summary>
    /// The cast throws on another screen, so OpenCards has to run before Cards, Week or State is
    /// read.
    /// </summary>
    private static QZMMenu_MonthlyCard Cards => (QZMMenu_MonthlyCard)MenuManager.Instance.GetCurrentMenu!;
    private static CardUI Week => Cards.weekly;
    private static (bool Held, int Days, bool Claimed) State => (Week.btnClaim.Thing.IsActive, Week.card.remainingDays, Week.card.claimed);
    private static int Level => Sharks.GetStats(SharkType.reef)!.progress.sizeLevel;

    /// <summary>
    /// The spinner runs while the cards load; reading them before it stops would show unfinished
    /// contents.
    /// </summary>
    private static void OpenCards()
    {
        Click(Seen("BtnCard"));
        Until(() => !BFOAPI.isSpinnerRunning);
        Seconds(0.5f);
    }

    /// <summary>
    /// The last click closes the sheet that shows what was bought. Afterwards the card screen is
    /// open, the purse holds 560 gems and seven days remain.
    /// </summary>
    private static void BuyWeek()
    {
        OpenCards();
        Click(Week.btnBuy.Thing, 2.5f);
        Click(GUIRoot.Instance.topLayerChild());
    }

    private static void Answer(UIPopup.ECloseAction action)
    {
        Until(() => Top is Popup_Message);
        Top!.Close(action, false);
        Seconds(1);
    }

    [Fact]
    public void A_week_card_pays_seven_times_and_a_missed_day_costs_nothing()
    {
        BuyWeek();
        string[] Totals(CardUI card) => [Text("TotalGems", card.Thing), Text("TotalCoins", card.Thing), card.txtPrice.Text];
        // The week's total joins the purchase and its days: 60 + 7 × 15 = 165 gems, and 7 × 1,500
        // = 10,500 coins.
        Assert.Equal(["165", "10,500", "¥8", "780", "54,000", "¥30"], (string[])[.. Totals(Week), .. Totals(Cards.monthly)]);
        for (var day = 1; day <= 7; day++)
        {
            Assert.Equal((true, 8 - day, false), State);
            Click(Week.btnClaim.Thing, 1);
            Assert.Contains(GUIRoot.Instance.topLayerChild()!.GetAllBelow<Label>(), static label => label.Text == "礁鲨升级");
            Escape();
            // A second press on the same day must add nothing: after day 1 there are 3,500 coins,
            // 575 gems, level 2 and six days left.
            Click(Week.btnClaim.Thing);
            Assert.Equal(((2000 + 1500 * day, 560 + 15 * day), 1 + day, (true, 7 - day, true)), (Purse, Level, State));
            // Two days pass between claims, so a day is missed each time, yet the count falls by
            // one per claim and not by the calendar.
            Date.Start += TimeSpan.FromDays(2);
            Seconds(0.1f);
            Assert.Equal(day < 7, Week.btnClaim.IsInteractable);
            Escape();
            // He may press on before the server has answered.
            Seconds(0.3f);
            // The mark on the main menu's button has to follow the waiting claim, and goes out
            // after the seventh.
            Assert.Equal(day < 7, Seen("BtnCard")!.Get<CardButton>()!.exclamation.On);
            OpenCards();
        }
        Assert.True(Week.btnBuy.Thing.IsActive);
    }

    [Fact]
    public void A_card_promises_no_more_levels_than_the_sharks_can_grow()
    {
        OpenCards();
        // From level 1 the reef shark can grow nine levels, to 10, so the monthly card names 9 and
        // the week card its full 7.
        Assert.Equal((true, "鲨鱼升 7 级", "鲨鱼升 9 级"),
            (Week.levels.IsActive, Text("TotalSharkLevel", Week.Thing), Text("TotalSharkLevel", Cards.monthly.Thing)));
        Escape();
        while (Level < 9) Sharks.checkAndAddOneLevel(SharkType.reef);
        BuyWeek();
        // At level 9 one level is still to be had. The claim takes it, and then both cards drop
        // the promise while the daily coins stay.
        Assert.True(Cards.monthly.levels.IsActive);
        Click(Week.btnClaim.Thing, 1);
        Assert.Equal((false, false, "1,500"), (Week.levels.IsActive, Cards.monthly.levels.IsActive, Text("DayCoins", Week.Thing)));
    }

    [Theory]
    [InlineData(Death.Paid)]
    [InlineData(Death.Granted)]
    [InlineData(Death.Recorded)]
    public void Wherever_the_game_dies_the_card_is_held_once(Death death)
    {
        OpenCards();
        var isSent = false;
        Web.Asked += request => isSent |= request.Path.Contains("purchasecard");
        // No pause after the click, or the game could run past the moment at which it is to die.
        Click(Week.btnBuy.Thing, 0);
        Until(() => death switch { Death.Paid => Orders.Count > 0, Death.Granted => Purse.Gems > 500, _ => isSent });
        // A request that was sent is not yet a stored card, so the wait goes on until the file
        // exists.
        if (death == Death.Recorded) Until(() => System.IO.File.Exists(Outside.common.OutsideFolder.File("cards.json")));
        Restart();
        OpenCards();
        Assert.Equal(((2000, 560), (true, 7, false)), (Purse, State));
    }

    [Fact]
    public void Who_gives_up_on_a_failing_server_has_his_card_at_the_next_opening()
    {
        // Two requests fail, so the trouble lasts beyond the purchase into the next opening of the
        // screen.
        Faults.Inject("edition/purchasecard", "status:500", 2);
        OpenCards();
        Click(Week.btnBuy.Thing, 4);
        Assert.False(Top is Popup_Message, "The question lies below the sheet of what he has got");
        Click(GUIRoot.Instance.topLayerChild());
        Answer(UIPopup.ECloseAction.CancelButton);
        Assert.Equal(Screen.Main, MenuManager.Instance.CurrentMenuType);
        // While the server does not know of it, it must not be on sale.
        OpenCards();
        Assert.False(Cards.contentObj.On);
        Answer(UIPopup.ECloseAction.AcceptButton);
        OpenCards();
        Assert.Equal(((2000, 560), (true, 7, false)), (Purse, State));
    }

    /// <summary>
    /// A lost reply means that the server took the day, a status 500 that it did not. The latter
    /// ends with six days if the player accepts the question, and with seven if the game ends
    /// before he answers.
    /// </summary>
    [Theory]
    [InlineData("lost", null, 6)]
    [InlineData("status:500", null, 6)]
    [InlineData("lost", "2026-12-26T13:00", 6)]
    [InlineData("lost", "2026-12-28T13:00", 6)]
    [InlineData("status:500", "2026-12-26T13:00", 7)]
    public void A_claim_without_a_reply_pays_once_if_the_server_took_it(string fault, string? restartAt, int daysLeft)
    {
        BuyWeek();
        Faults.Inject("edition/withdrawcardreward", fault, 1);
        Click(Week.btnClaim.Thing);
        if (restartAt == null) Answer(UIPopup.ECloseAction.AcceptButton);
        // With a restart date the game starts twice, the second time to show that a recovered day
        // is not paid again. Six days left means one payment: 3,500 coins, 575 gems and level 2.
        for (var start = 0; start < (restartAt == null ? 1 : 2); start++)
        {
            Restart(start == 0 ? restartAt : null);
            OpenCards();
        }
        var paid = 7 - daysLeft;
        Assert.Equal(((2000 + 1500 * paid, 560 + 15 * paid), 1 + paid, daysLeft), (Purse, Level, State.Days));
    }

    [Fact]
    public void A_day_that_was_taken_on_another_computer_is_not_paid_here_as_well()
    {
        BuyWeek();
        // The request goes past the card screen, which therefore still offers a day that the
        // server has already counted.
        new ProtocolCardClaim().request(QZMPVPManager.Instance.UserID, "w", null);
        Seconds(1);
        Click(Week.btnClaim.Thing);
        Answer(UIPopup.ECloseAction.AcceptButton);
        Assert.Equal(((2000, 560), (true, 6, true)), (Purse, State));
        Restart();
        OpenCards();
        Assert.Equal((2000, 560), Purse);
    }

    /// <summary>The server counts a day as paid, and whatever the game has then not saved is gone with it.</summary>
    [Fact, LogsFault("The save was not written")]
    public void A_day_that_no_save_can_remember_waits_until_there_is_room()
    {
        BuyWeek();
        // A folder with the name of the save's temporary file keeps that file from being written.
        var block = Directory.CreateDirectory(Path.Combine(Profile, "local.sav.temp.new"));
        Click(Week.btnClaim.Thing);
        Assert.Equal((true, (2000, 560), false), (Top is Popup_Message, Purse, BFOAPI.isSpinnerRunning));
        block.Delete();
        Restart();
        OpenCards();
        // Seven unclaimed days after the restart show that the server had not counted the day when
        // the save failed.
        Assert.Equal((true, 7, false), State);
    }

    [Fact]
    public void One_button_buys_the_card_claims_its_day_and_closes_both_sheets()
    {
        Interface.Selected = Seen("BtnCard");
        // The five presses open the cards, buy, close the sheet, claim and close the second sheet.
        // Apart from the price, the selection must move on by itself.
        for (var press = 0; press < 5; press++)
        {
            // Nobody is led to a price: he has to go there.
            if (press == 1) Interface.Selected = World.Find<QZMMenu_MonthlyCard>()!.weekly.btnBuy.Thing;
            Assert.True(Interface.Submit(), $"press {press}");
            Seconds(4);
        }
        Assert.Equal(((3500, 575), (true, 6, true), null), (Purse, State, GUIRoot.Instance.topLayerChild()));
    }

    [Fact]
    public void Back_that_is_pressed_while_the_cards_load_leads_back_when_they_are_there()
    {
        Click(Seen("BtnCard"));
        // The default pause of Click is shorter than the loading, so Escape falls into it and has
        // to be remembered.
        Assert.True(BFOAPI.isSpinnerRunning);
        Escape();
        Seconds(2);
        Assert.Equal((Screen.Main, false), (MenuManager.Instance.CurrentMenuType, BFOAPI.isSpinnerRunning));
    }

    [Fact]
    public void The_server_takes_only_an_order_for_that_card()
    {
        BuyWeek();
        var answers = new List<bool>();
        // The week's order is refused for the monthly card, and so is an invented number. Its own
        // card accepts it again, but stays at seven days.
        foreach (var (card, order) in new[] { (Cards.monthly.card, Orders[0].Id), (Week.card, "1"), (Week.card, Orders[0].Id) })
        {
            card.requestBuy(order, answers.Add);
            Frames(10);
        }
        CardManager.Instance.requestCardInfo();
        Frames(10);
        Assert.Equal([false, false, true], answers);
        Assert.Equal((7, false), (State.Days, Cards.monthly.card.hasCard));
    }
}
