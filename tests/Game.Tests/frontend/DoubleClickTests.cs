using System.Linq;
using QZM;
using SharkTide.Outside.common;
using SharkTide.Outside.partner;
using Popup = PopupManager.EPopupType;
using Tab = PopupManager.EIAPTab;

namespace SharkTide.GameTests;

/// <summary>Buttons that take money. Those of items, daily rewards, gifts and discounts are tested with their windows.</summary>
public sealed class DoubleClickTests : ShopGame
{
    private const string Painter = "Skin Reef Painter";

    private static Thing Seen(string name) =>
        Array.FindLast(QZMUtil.FindSubObjects(GUIRoot.Instance.Thing, name, isRecursive: true) ?? [], thing => thing.IsActive)!;

    private static bool Owns(SharkType shark) => !Of(shark).playLocked;

    /// <summary>Twice in one frame and once in the next; then the store has time to answer.</summary>
    private static void DoubleClick(Thing thing)
    {
        var at = thing.Get<Area>()!.OnCanvas.Centre;
        for (var i = 0; i < 3; i++)
        {
            Interface.ClickAt(at.X, Interface.Size.Y - at.Y);
            if (i > 0) Frames(1);
        }
        Seconds(2.2f);
    }

    private static void Show(SharkType shark)
    {
        Menu.OnTryScrollToShark(shark);
        Seconds(1.5f);
    }

    [Theory]
    [InlineData("shark for coins", 4000, 500, 0)]
    [InlineData("shark for gems", 10000, 200, 0)]
    [InlineData("shark without a question", 4000, 500, 0)]
    [InlineData("evolved form", 10000, 700, 0)]
    [InlineData("upgrade", 9985, 500, 0)]
    [InlineData("painted skin", 10000, 300, 0)]
    [InlineData("gems", 10000, 560, 6)]
    [InlineData("coins for gems", 10600, 480, 0)]
    [InlineData("top-up", 10000, 560, 6)]
    [InlineData("full upgrade", 10000, 500, 1)]
    [InlineData("gift box", 10000, 500, 20)]
    [InlineData("shark in a pack", 15000, 560, 25)]
    [InlineData("holiday pack", 10000, 500, 45)]
    [InlineData("dino pack", 22000, 500, 98)]
    public void Each_is_paid_once_and_outlives_a_kill(string ware, int coins, int gems, int yuan)
    {
        OutsideSettings.Set("partner.checkout", "pay");
        Sharks.Currency = 10_000;
        Seconds(0.5f);
        var isThere = BuyByDoubleClicks(ware);
        var paid = Parties.Get<Ledger>().Orders.Sum(order => order.Fen) / 100;
        KillAndLoad();
        Assert.Equal(((coins, gems), yuan, true), (Purse, paid, isThere()));
    }

    /// <summary>Gives back how to tell that the player has it, where the purse does not.</summary>
    private static Func<bool> BuyByDoubleClicks(string ware)
    {
        switch (ware)
        {
            case "shark for coins" or "shark for gems" or "shark without a question":
                BuyingProgress.m_dontAskConfirmBuy = ware == "shark without a question";
                Of(SharkType.tiger).buyLocked = false;
                Show(SharkType.tiger);
                var price = ware == "shark for gems" ? "BtnGems" : "BtnCoins";
                Through(BuyingProgress.m_dontAskConfirmBuy ? [price] : [price, price]);
                return static () => Owns(SharkType.tiger);
            case "evolved form":
                Of(SharkType.hammerhead).buyLocked = Of(SharkType.hammerhead).playLocked = false;
                Sharks.PremiumCurrency = 1300;
                Show(SharkType.hammerhead);
                DoubleClick(Menu.Thing.GetBelow<VaderEduEnter>()!.Thing.GetBelow<Button>()!.Thing);
                DoubleClick(((MenuVaderEdu)MenuManager.Instance.GetCurrentMenu!).priceGem.Thing.Parent!);
                return static () => Owns(Sharks.GetStats(SharkType.hammerhead)!.evolvedSharkType);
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
                if (ware != "gems") RemoteConfigManager.Instance.GetMasterRemoteConfig()["GemsToCoins.ABTestCase"] = 0;
                UIIAPInfoView.Exchange.LoadRemoteConfiguration(RemoteConfigManager.Instance);
                PopupManager.Instance.OpenIAP(ware == "gems" ? Tab.Gems : Tab.Coins, default, null);
                Seconds(2.2f);
                DoubleClick(GUIRoot.Instance.Thing.GetBelow<UIIAPInfoView>()!.m_button.Thing);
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
                Show(SharkType.tiger);
                Through("GiftShark", "BtnBuy");
                return static () => Owns(SharkType.tiger);
            case "holiday pack":
                Through("BtnHolidayPack", "BtnBuy");
                return static () => Owns(SharkType.greatWhite);
            default:
                Through("BtnDinoPack", "BtnBuy");
                return static () => Bag.GetItemQuantity("Bicorne") == 1;
        }
    }

    private static void Through(params string[] buttons) { foreach (var name in buttons) DoubleClick(Seen(name)); }
}
