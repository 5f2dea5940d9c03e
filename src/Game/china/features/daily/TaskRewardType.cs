/*
 * Turns the reward key of a task into an object that can show the reward and pay it out. Task
 * calls createTaskRewardType when it wakes and add when the player claims. Coins, gems and items
 * are paid on the spot and report at once, while points wait for the answer of a Claimer. The task
 * is marked as claimed only on Success.
 */
using Mode = SharkStats.EAddCurrencyMode;
using Source = ZELKAnalytics.CURRENCY_SOURCES;

namespace QZM;

/// <summary>What a daily task pays in.</summary>
public abstract class TaskRewardType
{
    public enum Result { Default, Success, Fail, Overflow }

    /// <summary>Fetches a reward from elsewhere, and tells once how it went.</summary>
    public delegate void Claimer(Action<Result> callback);

    /// <summary>
    /// These hold no state, so all tasks can share them; an item reward keeps its item and is made
    /// anew for each call.
    /// </summary>
    public static readonly TaskRewardType Coin = new TaskRewardTypeCoin(), Gem = new TaskRewardTypeGem(), Point = new TaskRewardTypePoint();

    public abstract Sprite? Icon { get; }
    public abstract string LocalisedName { get; }
    public virtual string CurrencyType => "";
    public virtual string VirtualGood => "";

    public abstract void add(int amount, Action<Result> callback, Claimer? claimer);

    /// <summary>
    /// Keys must match exactly; anything but the three currencies is looked up as an item. An
    /// unknown name throws, which leaves Task.rewardType unset, and DailySharkController then drops
    /// the task.
    /// </summary>
    public static TaskRewardType createTaskRewardType(string key) => key switch
    {
        "Coins" => Coin,
        "Gems" => Gem,
        "Points" => Point,
        _ => new TaskRewardTypeShopItem(Deza._Instance._ShopManager.GetItemFromName(key)
            ?? throw new ArgumentOutOfRangeException(nameof(key), key, "A daily task pays in neither a currency nor an item")),
    };

    private sealed class TaskRewardTypeCoin : TaskRewardType
    {
        public override Sprite? Icon => Atlas.GetCurrencySprite(isGem: false);
        public override string LocalisedName => Localization.Get("FE_POPUP_IAP_COINS");
        public override string CurrencyType => "Coins";

        public override void add(int amount, Action<Result> callback, Claimer? claimer)
        {
            Currency.addCoins(amount, Source.DailyShark, Mode.Animated);
            callback(Result.Success);
        }
    }

    private sealed class TaskRewardTypeGem : TaskRewardType
    {
        public override Sprite? Icon => Atlas.GetCurrencySprite(isGem: true);
        public override string LocalisedName => Localization.Get("FE_POPUP_IAP_GEMS");
        public override string CurrencyType => "Gems";

        public override void add(int amount, Action<Result> callback, Claimer? claimer)
        {
            Currency.addGems(amount, Source.DailyShark, Mode.Animated);
            callback(Result.Success);
        }
    }

    private sealed class TaskRewardTypePoint : TaskRewardType
    {
        public override Sprite? Icon => QZMSprite.Instance.point;
        public override string LocalisedName => Localization.Get("QZM_PVP_CURRENCY");
        public override string CurrencyType => "Points";

        /// <summary>
        /// Adds no points itself: the claimer brings them, and here a success is only tracked
        /// before the result is passed on. A task that pays points must therefore supply a
        /// rewardClaimer.
        /// </summary>
        public override void add(int amount, Action<Result> callback, Claimer? claimer) => claimer?.Invoke(result =>
        {
            if (result == Result.Success) QZMTracking.Instance.currency(Currency.Type.Points, amount, Source.DailyShark);
            callback(result);
        });
    }

    private sealed class TaskRewardTypeShopItem(ShopManager.ShopItem si) : TaskRewardType
    {
        public override Sprite? Icon => Atlas.GetShopItem(si);
        public override string LocalisedName => si.LocalisedName;
        public override string VirtualGood => si.id;

        public override void add(int amount, Action<Result> callback, Claimer? claimer)
        {
            var bag = Deza._Instance._InventoryManager;
            // All or nothing: with 8 in the bag and room for 10, a reward of 2 fits, but 3 gives
            // Overflow and adds none, so the task stays unclaimed.
            var fits = bag.GetItemQuantity(si.id) + amount <= si.MaxCarryable;
            if (fits) bag.AddItemToInventory(si.id, amount, true, bag.GetCurrentMenuShark());
            callback(fits ? Result.Success : Result.Overflow);
        }
    }
}
