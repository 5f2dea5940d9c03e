/*
 * Buys through BuyingProgress and gathers the results in one list, to see how a silent partner and
 * a minor's limits end a purchase.
 */
using SharkTide.Outside.partner;
using ZELK.IAP;

namespace SharkTide.GameTests;

/// <summary>Paying in other channels, and as a minor.</summary>
public sealed class CheckoutTests : PartnerGame
{
    private readonly List<BuyingProgress.Result> results = [];

    private void Buy(string name)
    {
        BuyingProgress.Instance.BuyIAP(InAppPurchase.Instance.getByAnalyticsName(name)!, results.Add);
        Seconds(2);
    }

    [Fact]
    public void Where_replies_may_stay_away_the_player_can_stop_waiting_even_while_time_stands_still()
    {
        Start("partner.checkout=pay", "partner.channel=5928888902357927");
        Faults.Inject("partner/doPay", "silence");
        // Scaled time stands still, so the wait has to be measured in real time. With the two
        // seconds in Buy, the button is absent after 14 seconds and there after 16.
        Clock.Scale = 0;
        Buy("gems1");
        Seconds(12);
        Assert.Null(Seen("CloseButton"));
        Seconds(2);
        Click("CloseButton");
        Assert.Equal([BuyingProgress.Result.Cancelled], results);
    }

    [Fact]
    public void A_minor_pays_up_to_his_limits_and_hears_which_one_stops_him()
    {
        Start("partner.checkout=pay", "partner.identity=minor", "partner.age=12", "edition.clock=2026-12-26T20:10");
        Seconds(1);
        while (Message.Alive())
        {
            Message.OnAcceptClicked();
            Frames(10);
        }
        Buy("gems4");
        Assert.True(Shows("QZM_IAP_L_UNDER_16_ONCE_OVER") && results.Count == 0);
        Click("Accept");
        // Six of the seven purchases become orders; the last meets the monthly limit. The first
        // result belongs to gems4, which was refused for its single price.
        for (var i = 0; i < 7; i++) Buy("gems3");
        Assert.True(Shows("QZM_IAP_L_UNDER_16_MONTH_OVER"));
        Assert.Equal((BuyingProgress.Result.Cancelled, 6), (results[0], Parties.Get<Ledger>().Orders.Count));
    }
}
