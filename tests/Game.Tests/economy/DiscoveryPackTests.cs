/*
 * Checks when the discovery pack is offered, that buying it pays and grants once, and that a
 * payment for an unknown product still brings the goods. The pack holds three items, and Held
 * counts them in the inventory. The purchase runs through a scripted store that answers with the
 * result each case names.
 */
using System.Linq;
using ZELK.IAP;

namespace SharkTide.GameTests;

public sealed class DiscoveryPackTests : OffersGame
{
    private static DiscoveryPackManager Packs => DiscoveryPackManager.Instance;
    private static DiscoveryPackManager.DiscoveryPack Pack => Packs.FindPack("Discovery Pack")!;
    /// <summary>
    /// Three equal numbers mean the pack was granted whole, that many times.
    /// </summary>
    private static int[] Held => [.. new[] { "Punk Wig", "Moustache", "ZELKD Chain" }.Select(Deza._Instance._InventoryManager.GetItemQuantity)];

    [Fact]
    public void It_is_offered_in_its_turn_once_in_23_hours_and_to_nobody_who_owns_a_part()
    {
        // The refused call has to come first, since the one that shows the window starts the wait.
        Assert.Equal((false, true), (Packs.TryDislayInterstitial(true, null), Packs.TryDislayInterstitial(false, null)));
        CloseWindow();
        // 23 hours are 82,800 seconds, so this stops ten short of them.
        Travel(82_790);
        Assert.Null(Packs.FindPackInterstitialToShow());
        Travel(10);
        Assert.NotNull(Packs.FindPackInterstitialToShow());
        Deza._Instance._InventoryManager.AddItemToInventory("Moustache", 1, false, SharkType.none);
        Assert.Null(Packs.FindPackInterstitialToShow());
    }

    [Theory]
    [InlineData(IAPResult.Code.Success, 1)]
    [InlineData(IAPResult.Code.UserCancelled, 0)]
    public void Double_clicks_pay_once_and_a_kill_loses_nothing(IAPResult.Code result, int held)
    {
        ScriptedStore.Install().Payment = new IAPResult(result);
        Packs.TryDislayInterstitial(false, null);
        var window = Window<Popup_DiscoveryPack>();
        DoubleClick(window.Thing.FindBelow("BtnBuy")!);
        // Other windows may have come up over the offer by now. They are closed until the offer
        // itself, or nothing, is on top.
        Seconds(4);
        while (Window<UIPopup>() is { } top && top != window) CloseWindow();
        Frames(3);
        Assert.Equal((held, held == 0), (InAppPurchase.Instance.Transactions.Count, window.Alive()));
        // No save is made here, so the items must have been stored by the purchase itself.
        KillAndLoad();
        Assert.Equal([held, held, held], Held);
    }

    [Fact, LogsFault("Cannot find StoreProductID")]
    public void A_paid_pack_that_the_catalogue_has_lost_is_granted()
    {
        // The product is not in the catalogue, so the three items come from the pack's own list.
        Assert.Equal(3, Pack.mIAP.Finalise(new IAPTransaction("lost", "t1")).Items!.Count);
        Assert.Equal([1, 1, 1], Held);
    }
}
