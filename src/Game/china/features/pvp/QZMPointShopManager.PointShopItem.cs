/*
 * Defines what the point shop sells: a base that holds key, price and purchase, and two kinds,
 * equipment and sharks, that supply ownership, texts, icon and delivery. Key and price come from
 * parseItem, which has to run before an item can be named to the server. buy reports the click,
 * checks the spinner flag and the network, sends user and key, and on success delivers through
 * doBuySuccess, saves and calls back. Refusals go through the manager's Refuse, and the balance
 * lives in the point controller.
 */
namespace QZM;

public sealed partial class QZMPointShopManager
{
    /// <summary>One thing for sale, and its purchase.</summary>
    public abstract class PointShopItem
    {
        /// <summary>The server's; empty until it has named this item.</summary>
        public string key { get; private set; } = "";

        public int price { get; private set; }

        public bool isReady => key != "";
        public string priceFormat => Amounts.Of(price);
        /// <summary>
        /// An unknown balance is -1, so it counts as too little for any price from 0 up.
        /// </summary>
        public bool isBroke => Points.pointAmount < price;

        public abstract bool isOwned { get; }
        public abstract string nameLocalized { get; }
        public abstract string attributeLocalized { get; }
        public abstract Sprite? iconSprite { get; }
        public virtual bool isShark => false;

        public abstract bool isSameID(string? s);
        public abstract void showItemInfo();
        protected abstract void beforeBuy();
        protected abstract void doBuySuccess();

        public void parseItem(string k, ValueMap data) => (key, price) = (k, Envelope.Whole(data, "price"));

        /// <summary>What can be bought comes first, the cheapest ahead.</summary>
        public int isShownBefore(PointShopItem other) => (!isReady, isOwned, price).CompareTo((!other.isReady, other.isOwned, other.price));

        public void buy(Action? onSuccess)
        {
            beforeBuy();
            // The spinner flag doubles as a lock: it is set just below and cleared by the reply,
            // so a second press in between is refused instead of sending another purchase.
            if (BFOAPI.isSpinnerRunning || !ZELK.ZELKUtilities.InternetReachable(false)) { Refuse(TextKey.pointShopTip); return; }
            BFOAPI.isSpinnerRunning = true;
            var user = QZMPVPManager.Instance.UserID;
            QZMConnectionManager.Instance.SendParamsHttpRequest(QZMProtocol.POINT_SHOP_BUY, [user, key], null, null, (_, reply) =>
            {
                BFOAPI.isSpinnerRunning = false;
                var error = Envelope.Err(reply);
                // A reply without a number under this key leaves the old balance as it was, and
                // the purchase still goes through.
                if (Envelope.IsSuccess(reply)) Points.parsePoint(Envelope.Data(reply), "balance");
                // The server holds this purchase already: it was paid, and its reply was lost.
                if (Envelope.IsSuccess(reply) || error == $"Error 1062: Duplicate entry '{user}-{key}' for key 'PRIMARY'") buySuccess(onSuccess);
                else Refuse(error == "not enough pvp point" ? TextKey.pointNotEnough : TextKey.pointShopTip);
            }, QZMHttpMethod.POST);
        }

        private void buySuccess(Action? callback)
        {
            // Delivery comes before the save, so that the save can take in the new item, and the
            // callback runs when both are done.
            doBuySuccess();
            BFOAPI.savePlayerData();
            callback?.Invoke();
        }
    }

    public sealed class PointShopItemEquipment(string id) : PointShopItem
    {
        /// <summary>
        /// Looked up on each use; an id without a record gives null, which the members below turn
        /// into not owned, a fallback text or no popup.
        /// </summary>
        private ShopManager.ShopItem? Record => Deza._Instance._ShopManager.GetItemFromName(id);

        public override bool isOwned => Record is { IsMaxPurchased: true };
        public override string nameLocalized => Record?.LocalisedName ?? "no item " + id;
        public override string attributeLocalized => Record is { } item ? ShopManager.GetGameplayEffectsForShopItem(item)?.GetItemText() ?? "" : id;
        public override Sprite? iconSprite => Atlas.GetShopItem(id);

        public override bool isSameID(string? s) => s == id;

        public override void showItemInfo()
        {
            if (Record is not { } item) return;
            var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem);
            popup.Setup(item, null, false, false);
            popup.showInfoOnly();
            popup.ShowPopup(null);
        }

        protected override void beforeBuy() => QZMTracking.Instance.clickBuyPointShopItem(id);

        protected override void doBuySuccess()
        {
            Deza._Instance._InventoryManager.AddItemToInventory(id, 1, true, SharkType.none);
            ZELKAnalytics.reportSpendPoint(price, id);
        }
    }

    public sealed class PointShopItemShark(SharkType id) : PointShopItem
    {
        /// <summary>
        /// A shark counts as owned once its progress is no longer play-locked, however it was
        /// unlocked.
        /// </summary>
        public override bool isOwned => !QZMTool.sharkStats(id).progress.playLocked;
        public override string nameLocalized => QZMTool.sharkStats(id).LocalisedName;
        public override string attributeLocalized => "";
        public override Sprite? iconSprite => Atlas.GetSharkMuseum(id);
        public override bool isShark => true;

        public override bool isSameID(string? s) => s == id.ToString();
        public override void showItemInfo() => QZMShowSharkInfo.showSharkInfo(id);

        protected override void beforeBuy() => QZMTracking.Instance.clickBuyPointShopItem(id.ToString());

        protected override void doBuySuccess()
        {
            QZMTool.UnlockShark(id, "BuyWithPoint");
            ZELKAnalytics.reportSpendPoint(price, id.ToString());
        }
    }
}
