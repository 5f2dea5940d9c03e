/*
 * Plays through the point shop of the duels and compares goods, shelves and balance after
 * purchases, failed replies and the way back. The purchase tests set Account.Points before they
 * call Enter, then buy through Buy or through raw clicks and key presses. A purchase may be put as
 * a question first, which Asks recognises and Buy accepts.
 */
using System.Linq;
using QZM;
using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

public sealed class PointShopTests : DuelGame
{
    private static List<QZMPVPPointShopView> Shelves => Menu<Menu_PVPPointShop>().Thing.GetAllBelow<QZMPVPPointShopView>();
    private static int Wigs => Deza._Instance._InventoryManager.GetItemQuantity("Punk Wig");

    private static void Enter(Screen from = Screen.Main)
    {
        Duels.TryOpenPVPShop(from);
        Seconds(1);
    }

    /// <summary>
    /// Finds the shelf by its price as displayed, so a thousand must be given as "1,000". A price
    /// that is on no shelf fails at once. Where no question follows, as with too few points, the
    /// message is left open for the test to read.
    /// </summary>
    private static void Buy(string price)
    {
        Shelves.Find(view => view.m_textAmount.Text == price)!.m_shop.Get<Button>()!.Click();
        Seconds(1);
        if (!Asks) return;
        Message!.OnAcceptClicked();
        Seconds(1);
    }

    /// <summary>
    /// A question is told from a notice by its last character, the full-width question mark. No
    /// message at all counts as no question.
    /// </summary>
    private static bool Asks => Message.OrNone()?.m_messageLabel!.Text is { } words && words.EndsWith('？');

    [Fact]
    public void What_is_bought_moves_to_the_end_and_too_few_points_buy_nothing()
    {
        Account.Points = 1100;
        Enter();
        Buy("100");
        Assert.Equal(["60", "160", "240", "320", "400", "500", "1,000", "100"], Shelves.Select(static view => view.m_textAmount.Text));
        Assert.Equal((1, 1000, true), (Wigs, Wallet.Points, Shelves[^1].m_owen.On));
        // The first purchase left 1100 - 100 = 1000 points, just the price of this one, so the
        // next must fail at a balance of 0.
        Buy("1,000");
        Assert.False(QZMTool.sharkStats(SharkType.sharkeleon).progress.playLocked);
        Buy("60");
        Assert.Equal((true, 0), (Shows(TextKey.pointNotEnough), Wallet.Points));
    }

    [Fact]
    public void A_hand_that_stays_where_it_has_bought_buys_nothing_more()
    {
        Account.Points = 1100;
        Enter();
        // The question for 160 is declined and the one for 60 accepted. Asking alone must not
        // charge, hence 1100 in both rounds.
        foreach (var wanted in (string[])["160", "60"])
        {
            Click(Shelves.Find(view => view.m_textAmount.Text == wanted)!.m_shop, 30);
            Assert.Equal((true, 1100), (Asks, Wallet.Points));
            Click((wanted == "160" ? Message!.m_twoButtonsCancelLabel : Message!.m_twoButtonsAcceptLabel)!.Thing.Parent!, 60);
        }
        for (var i = 0; i < 3; i++)
        {
            // The pointer stays where it accepted the purchase. Its height is turned round because
            // ClickAt counts from the opposite edge. Three more clicks must leave 1100 - 60 =
            // 1040.
            Interface.ClickAt(Interface.Pointer.Position.X, Interface.Size.Y - Interface.Pointer.Position.Y);
            Seconds(1);
        }
        Assert.Equal(1040, Wallet.Points);
    }

    [Fact]
    public void Who_buys_by_keys_goes_with_what_is_his_and_one_press_too_many_costs_nothing()
    {
        Account.Points = 1100;
        Enter();
        Press(Key.Up, 9);
        Interface.Selected = Shelves.Find(static view => view.m_textAmount.Text == "100")!.m_shop;
        for (var i = 0; i < 3; i++)
        {
            Press(Key.Enter, 9);
            Seconds(1);
        }
        // Three presses buy one wig, and the popup is still open after the last of them.
        Assert.Equal((1, 1000, true), (Wigs, Wallet.Points, PopupManager.Instance.GetCurrentPopup<Popup_BuyItem>().Alive()));
    }

    [Fact]
    public void A_purchase_whose_reply_is_lost_is_handed_over_for_nothing_more()
    {
        // This pays for one wig only, so a second charge after the restart could not be met.
        Account.Points = 100;
        Enter();
        Faults.Inject("edition/purchase", "lost");
        Buy("100");
        Until(static () => Shows(TextKey.pointShopTip));
        Assert.Equal((0, false), (Wigs, BFOAPI.isSpinnerRunning));
        Kill();
        Enter();
        Buy("100");
        Assert.Equal((1, 0), (Wigs, Account.Points));
    }

    [Theory]
    [InlineData("edition/shop", "seven")]
    [InlineData("edition/pvppoint", """body:{"data":{"pvppoint":"7"}}""")]
    [InlineData("edition/pvppoint", "refused")]
    public void The_shop_stays_shut_until_balance_and_all_prices_are_known(string where, string fault)
    {
        Faults.Inject(where, fault, 1);
        Enter();
        Assert.Equal((Screen.Main, true, false), (Shown, Shows(TextKey.pointShopTip), BFOAPI.isSpinnerRunning));
        CloseMessage();
        // The fault must be used up by the first attempt, since this one has to find all eight
        // shelves.
        Enter();
        Assert.Equal(8, Shelves.Count);
    }

    [Theory]
    [InlineData(Screen.Main)]
    [InlineData(Screen.Menu_PVP)]
    public void Back_leads_to_where_the_player_came_from(Screen from)
    {
        Enter(from);
        Click("ButtonBack");
        Assert.Equal(from, Shown);
    }

    [Fact]
    public void Without_a_network_back_leads_to_all_sharks_of_the_main_menu()
    {
        // Counted before the lobby is entered, to compare with the carousel after the return.
        var all = SharksCarouselManager.Instance!.GetSharksCount();
        EnterLobby();
        Click("BtnShop");
        Seconds(1);
        Faults.Inject("network", "offline");
        Click("ButtonBack");
        Assert.Equal((Screen.Main, true, all), (Shown, Shows(TextKey.pvpNeedNet), SharksCarouselManager.Instance!.GetSharksCount()));
    }
}
