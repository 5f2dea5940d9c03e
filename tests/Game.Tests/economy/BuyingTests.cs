/*
 * Drives purchases through BuyingProgress and checks the answer given to the caller, the money
 * left and what became unlocked. A test sets the purse and the locks, starts a purchase and, where
 * money is short, lets Shopping play the customer: it runs atTheShop while the shop popup is open,
 * then closes the popup so that the waiting purchase can finish. Each answer lands in one list, so
 * its length and order also show whether a purchase was answered once. Real-money purchases go
 * through a scripted store and injected server replies instead.
 */
using ZELK.IAP;

namespace SharkTide.GameTests;

public sealed class BuyingTests : GameWithManagers
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so the list starts empty every time.
    /// </summary>
    private readonly List<bool> answers = [];

    private static BuyingProgress Buying => BuyingProgress.Instance;

    /// <summary>
    /// Sets both currencies outright, so an expected balance does not depend on what a new game
    /// starts with.
    /// </summary>
    private static void Purse(int coins, int gems) => (Sharks.Currency, Sharks.PremiumCurrency) = (coins, gems);

    /// <summary>What the player does when he is sent to the shop.</summary>
    private Action? atTheShop;

    private readonly ScriptedStore store;

    public BuyingTests() => store = ScriptedStore.Install();

    /// <summary>The player goes wherever the game sends him, and comes back.</summary>
    private void Shopping()
    {
        Frames(20);
        // Closing one shop may let a waiting purchase open another, so the loop ends only when no
        // shop is current. atTheShop runs once per shop, and the 20 frames give popups time to
        // change before the next look.
        while (PopupManager.Instance.GetCurrentPopup<Popup_IAP_Store>() is { } shop)
        {
            atTheShop?.Invoke();
            shop.OnButtonClose();
            Frames(20);
        }
    }

    /// <summary>
    /// The mako costs 800 coins or 60 gems. Row three starts with 700 coins, gains 200 in the shop
    /// and keeps 700 + 200 - 800 = 100; row four reaches only 750 and is refused with nothing
    /// taken. A shark that is not open costs gems even when withGems is false, as row five shows,
    /// and the last row is a single gem short.
    /// </summary>
    [Theory]
    // open, coins, gems, topped up, with gems -> bought, coins and gems left
    [InlineData(true, 1000, 5, 0, false, true, 200, 5)]
    [InlineData(true, 1000, 100, 0, true, true, 1000, 40)]
    [InlineData(true, 700, 5, 200, false, true, 100, 5)]
    [InlineData(true, 700, 5, 50, false, false, 750, 5)]
    [InlineData(false, 1000, 100, 0, false, true, 1000, 40)]
    [InlineData(false, 1000, 59, 0, false, false, 1000, 59)]
    public void A_shark_costs_coins_or_gems_while_it_is_not_open(bool isOpen, int coins, int gems, int more, bool withGems, bool bought,
        int coinsLeft, int gemsLeft)
    {
        Purse(coins, gems);
        atTheShop = () => Purse(Sharks.Currency + more, Sharks.PremiumCurrency);
        Of(SharkType.mako).buyLocked = !isOpen;
        Buying.BuyShark(SharkType.mako, null, answers.Add, withGems);
        Frames(20);
        // Worked out from the starting purse, because atTheShop has not run yet. With 700 coins
        // the text must name 100 missing coins; with 59 gems, one missing gem.
        var lacks = withGems || !isOpen ? $"还差 {60 - gems} 宝石" : $"还差 {800 - coins} 金币，去海里多吃点吧！";
        // Rows that can pay at once open no shop, so the text is compared only when one is there.
        if (PopupManager.Instance.GetCurrentPopup<Popup_IAP_Store>() is { } shop) Assert.Equal(lacks, shop.m_missing.Text);
        Shopping();
        Assert.Equal([bought], answers);
        Assert.Equal((coinsLeft, gemsLeft, !bought), (Sharks.Currency, Sharks.PremiumCurrency, Of(SharkType.mako).playLocked));
    }

    [Fact]
    public void Nobody_pays_twice_for_a_shark()
    {
        Purse(0, 0);
        Of(SharkType.mako).buyLocked = false;
        // While the window of the first purchase is open, a second one goes through.
        atTheShop = () =>
        {
            Purse(5000, 0);
            Buying.BuyShark(SharkType.mako, null, answers.Add, false);
        };
        // The outer purchase has no coins and waits at the shop, where the inner one pays 800 of
        // 5000 and is answered first. When the shop closes, the outer one could afford the shark
        // with the remaining 4200, but must answer false because the mako is already owned.
        Buying.BuyShark(SharkType.mako, null, answers.Add, false);
        Shopping();
        Assert.Equal([true, false], answers);
        Assert.Equal(4200, Sharks.Currency);

        // Locking the owned mako again must not make it sell for gems. Neither this purchase nor
        // the one for SharkType.none may touch the purse, and both answers are there without a
        // frame passing.
        Of(SharkType.mako).buyLocked = true;
        Purse(5000, 5000);
        Buying.BuyShark(SharkType.mako, null, answers.Add, false);
        Buying.BuyShark(SharkType.none, null, answers.Add, false);
        Assert.Equal([true, false, false], answers);
        Assert.Equal((5000, 5000), (Sharks.Currency, Sharks.PremiumCurrency));
    }

    [Fact, LogsFault("Provider is not available")]
    public void Without_a_store_the_player_hears_why_and_the_purchase_gets_its_answer()
    {
        // The purchase cannot fall back on the shop here, so the player gets a message popup, and
        // the caller must still receive its false.
        store.Availability = IAPResult.Code.InitializationFailed;
        Of(SharkType.mako).buyLocked = false;
        Buying.BuyShark(SharkType.mako, null, answers.Add, false);
        Frames(20);
        var message = PopupManager.Instance.GetCurrentPopup<Popup_Message>()!;
        Assert.Equal("购买没有完成", message.Thing.FindBelow("Title")!.Get<Label>()!.Text);
        message.OnButtonClose();
        Frames(20);
        Assert.Equal([false], answers);
    }

    [Fact]
    public void Gems_that_are_bought_in_the_open_shop_pay_once()
    {
        Purse(0, 5);
        var shop = PopupManager.Instance.OpenPopup<Popup_IAP_Store>(PopupManager.EPopupType.IAP);
        Frames(2);
        Buying.buyVaderEdulvedTrial(50, SharkType.tigerEvolved, answers.Add);
        PopupManager.Instance.Notification!.OnNotification_Clicked();
        // Balances run 25, then 65, which covers the price of 50 and leaves 15, then 515. The last
        // top-up could pay again, so the final sum shows that the waiting purchase was charged
        // once and then let go.
        foreach (var gems in (int[])[20, 40, 500])
        {
            Sharks.PremiumCurrency += gems;
            shop.OnGemsPurchased?.Invoke();
        }
        Assert.Equal([false, true], answers);
        Assert.Equal(5 + 20 + 40 - 50 + 500, Sharks.PremiumCurrency);
    }

    [Theory]
    [InlineData(0.5f, 0, false, 400, 0)]
    [InlineData(0.5f, 0, true, 0, 60)]
    [InlineData(0, 0.5f, false, 800, 0)]
    [InlineData(0, 0.5f, true, 0, 30)]
    public void A_discount_counts_for_its_own_currency(float coinsOff, float gemsOff, bool withGems, int coins, int gems)
    {
        Purse(2000, 2000);
        Of(SharkType.mako).buyLocked = false;
        // The currency without a discount carries a discounted price of 0, which must not be taken
        // for the price. Half off coins gives 400, but paying with gems under that discount still
        // costs the full 60.
        var discount = new SharkDiscountsManager.SharkDiscount
        {
            coinsDiscount = coinsOff, gemsDiscount = gemsOff, coinsWithDiscount = coinsOff > 0 ? 400 : 0, gemsWithDiscount = gemsOff > 0 ? 30 : 0,
        };
        Buying.BuyShark(SharkType.mako, discount, answers.Add, withGems);
        Assert.Equal((2000 - coins, 2000 - gems), (Sharks.Currency, Sharks.PremiumCurrency));
    }

    [Fact]
    public void An_evolved_form_costs_gems_and_opens_the_next_shark()
    {
        Purse(0, 600);
        // The discount covers coins only, so all 600 gems are taken. The callback looks at the
        // tiger itself, which proves that the next shark is opened before the answer is given, not
        // after.
        Buying.BuyEvolvedShark(SharkType.hammerheadEvolved, new SharkDiscountsManager.SharkDiscount { coinsDiscount = 0.1f },
            isBought => answers.Add(isBought && !Of(SharkType.tiger).buyLocked));
        Assert.Equal([true], answers);
        Assert.Equal((0, false, false), (Sharks.PremiumCurrency, Of(SharkType.hammerheadEvolved).playLocked, Of(SharkType.tiger).buyLocked));
    }

    /// <summary>
    /// Columns are type, level, price, bought, coins left. The first row pays 15 of 100; the second
    /// asks 150 and is refused. Level 5 is the top, and 3 is no upgrade type; both have price 0
    /// here, which skips the price check.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 15, true, 85)]
    [InlineData(1, 4, 150, false, 100)]
    [InlineData(2, 5, 0, false, 100)]
    [InlineData(3, 0, 0, false, 100)]
    public void Upgrades_cost_more_with_every_level(int type, int level, int price, bool bought, int left)
    {
        Purse(100, 0);
        Own(SharkType.reef, 1, level, level, level);
        if (price > 0) Assert.Equal(price, Buying.GetSharkUpgradeCoins(SharkType.reef, type));
        Buying.BuySharkUpgrade(SharkType.reef, type, answers.Add);
        Shopping();
        Assert.Equal([bought], answers);
        // Only type 0 is read back from the shark; the other rows expect a refusal and are judged
        // by the answer and the purse.
        Assert.Equal((left, level + (bought ? 1 : 0)), (Sharks.Currency, type == 0 ? Of(SharkType.reef).biteLevel : level));
    }

    [Fact]
    public void The_last_upgrade_of_a_grown_shark_opens_the_next()
    {
        Purse(1000, 0);
        // Size 10, bite 5 and boost 5 are complete, so the one missing speed level is what must
        // open the mako.
        Own(SharkType.reef, size: 10, bite: 5, speed: 4, boost: 5);
        Buying.BuySharkUpgrade(SharkType.reef, 1, answers.Add);
        Assert.False(Of(SharkType.mako).buyLocked);
    }

    [Fact]
    public void An_item_with_a_price_in_gems_takes_gems()
    {
        Purse(1000, 1000);
        // The two purchases together take 150 from each currency.
        Buying.BuyItem(Shop.GetItemFromName("Antidote")!);
        Buying.BuyItem(Shop.GetItemFromName("Bicorne")!);
        Assert.Equal((850, 850), (Sharks.Currency, Sharks.PremiumCurrency));
    }

    /// <summary>
    /// An errcode of -1 lets the payment start, whether it comes as a number or as text. Any other
    /// reply ends with a notice and no result, although the store would have answered Success in
    /// those rows. A pending payment yields both a result and a notice, while a cancelled one stays
    /// silent.
    /// </summary>
    [Theory]
    [InlineData("{\"errcode\": -1}", IAPResult.Code.Success, "Purchased", "")]
    [InlineData("{\"errcode\": \"-1\"}", IAPResult.Code.UserCancelled, "Cancelled", "")]
    [InlineData("{\"errcode\": \"-1\"}", IAPResult.Code.InPendingState, "PendingPurchase", "付款正在处理中，到账后会自动发放。")]
    [InlineData("{\"err\": \"restricted user\"}", IAPResult.Code.Success, "", "当前账号已被限制。")]
    [InlineData("{\"err\": \"?\"}", IAPResult.Code.Success, "", "连接不上商店，请稍后再试。")]
    [InlineData("{}", IAPResult.Code.Success, "", "连接不上商店，请稍后再试。")]
    [InlineData(null, IAPResult.Code.Success, "", "连接不上商店，请稍后再试。")]
    public void A_purchase_with_money(string? reply, IAPResult.Code code, string result, string notice)
    {
        Faults.Inject("edition/restrictcheck", reply == null ? "refused" : "body:" + reply);
        store.Payment = new IAPResult(code);
        // Results are joined with commas, so a callback that ran twice would fail the comparison,
        // and one that never ran gives an empty string.
        var results = new List<string>();
        Buying.BuyIAP(InAppPurchase.Instance.getByAnalyticsName("gems1")!, r => results.Add(r.ToString()));
        Frames(20);
        Assert.Equal(notice, Told());
        Assert.Equal(result, string.Join(",", results));
        Assert.False(GUIRoot.Instance.SetSpinner(false));
    }

    /// <summary>What the game tells the player at the moment. He reads a message and closes it.</summary>
    private static string Told()
    {
        var popups = PopupManager.Instance;
        // A notification is preferred to a message popup. The label is read after closing, which
        // works because the local variable still holds the popup.
        if (popups.Notification.Alive()) return popups.Notification.Message;
        if (popups.GetCurrentPopup<Popup_Message>() is not { } message) return "";
        message.OnAcceptClicked();
        Frames(2);
        return message.m_messageLabel!.Text;
    }
}
