/*
 * Puts a button on a menu that leads the player from the real-name flow to a package of rewards.
 * createOn makes it only while there is something to show, and Frame then sets its marks and text
 * from the save and from QZMKidsValidate. A press opens an offer, whose closing either starts the
 * real-name flow or runs Claim. Claim gives the rewards, saves, and shows the sheet of rewards,
 * after which ShowSkin presents the skin and LeadToSkin may put it on the shark.
 */
using static IAPRechargeRewards_CN;
using TipItem = QZM.QZMTipItemView.TipItem;

namespace QZM;

/// <summary>Offers a reward for giving one's real name, and afterwards shows its skin until the shark for it is owned.</summary>
public sealed class AutonymRewardBtn : ButtonOnMenu
{
    private const SharkType sharkOfRewardSkin = SharkType.greatWhite;
    /// <summary>
    /// The index of the skin in m_antiAddictionRewardList. Claim and LeadToSkin both rely on it, so
    /// whoever reorders that list must change this too.
    /// </summary>
    private const int PlaceOfSkin = 1;

    /// <summary>Marks: the name is still wanted; it is known. The second calls for the gift, and is a tick once that is taken.</summary>
    [Stored] public Thing unfinish = null!, finished = null!, waiting = null!, taken = null!;
    [Stored] public UILocalizePro textLocalize = null!;

    private Thing root = null!;

    private static bool IsClaimed => QZMTool.getUserDataByKey(UserDataKey.ANTIADDICTION_CLAIMED, false);
    private static bool IsSharkLocked => QZMTool.sharkStats(sharkOfRewardSkin).progress.playLocked;

    public static AutonymRewardBtn? createOn(Thing parent, UIMenu menu) =>
        QZMKidsValidate.RewardEnable && canShow(sharkOfRewardSkin) ? doCreateOn<AutonymRewardBtn>(parent, menu, "prefabs/AutonymRewardBtn") : null;

    /// <summary>
    /// Before the claim every shark passes. Afterwards only sharkOfRewardSkin does, and only while
    /// it is locked.
    /// </summary>
    public static bool canShow(SharkType sharkType) => !IsClaimed || sharkType == sharkOfRewardSkin && IsSharkLocked;

    protected override void Wake() => root = unfinish.Parent!;

    protected override void Frame()
    {
        // Without a carousel there is no active shark to judge by, and the button stays hidden.
        root.On = SharksCarouselManager.Instance is { } row && canShow(row.ActiveShark);
        finished.On = QZMKidsValidate.DisableOrAutonym;
        unfinish.On = !finished.On;
        (waiting.On, taken.On) = (!IsClaimed, IsClaimed);
        var key = IsClaimed ? TextKey.obtainedSkin : TextKey.autonymReward;
        // This runs in every frame, so the text is set only when its key has changed.
        if (textLocalize.key != key) textLocalize.SetKey(key);
    }

    public void clicked()
    {
        if (isMenuTouchBlocked()) return;
        // After the claim a press only shows the skin again. Before it, the words on the offer's
        // button tell what accepting will do: claim the reward, or start the real-name flow.
        if (IsClaimed) BFOAPI.showOnPopup(PrefabPath.antiAddictionSkinReward, TextKey.congratulateObtain, null, alwaysShowCloseButton: true);
        else QZMKidsRewardPopup.show(TextKey.autonymReward, TextKey.notAutonymTip,
            QZMKidsValidate.DisableOrAutonym ? TextKey.realNameClaim : TextKey.autonymAuthentication, null,
            QZMKidsRewardPopup.TitleIconType.Hide, OnOfferClosed, alwaysShowCloseButton: true, showTimeTip: false);
    }

    private static void OnOfferClosed(UIPopup.ECloseAction action)
    {
        if (action == UIPopup.ECloseAction.PopupXButton) return;
        // The state is read again here, because it may have changed while the offer was open. The
        // second look at IsClaimed keeps the package from being given twice.
        if (!QZMKidsValidate.DisableOrAutonym) QZMKidsValidate.Instance.StartFlow(false);
        else if (!IsClaimed) Claim();
    }

    private static void Claim()
    {
        var (rewards, lines) = (QZMKidsValidate.Instance.m_antiAddictionRewardList, new List<TipItem>());
        // Only the reward at index 1 is put on at once, and only while the shark is locked. A
        // reward without a line is still given, so the sheet can be shorter than the list.
        for (var i = 0; i < rewards.Length; i++) if (Give(rewards[i], wear: i == PlaceOfSkin && IsSharkLocked) is { } line) lines.Add(line);
        // The mark is set before the save, so that it is written together with the gifts. Without
        // it the package could be claimed again.
        QZMTool.setUserDataByKey(UserDataKey.ANTIADDICTION_CLAIMED, true);
        Deza.SaveGame();
        ZELKAnalytics.ReportLiveEventPrizeCollected("realname", "realnamereward", "package", 1, "realnamepackage", 0);
        QZMTipReward.show([.. lines], ShowSkin);
    }

    /// <summary>Gives back its line on the sheet of rewards, where it has one.</summary>
    private static TipItem? Give(RechargeRewardInfo reward, bool wear)
    {
        if (reward.itemType == RechargeItemType.CurrencyType)
        {
            Currency.addCoins(reward.itemCount, ZELKAnalytics.CURRENCY_SOURCES.RealNameReward, SharkStats.EAddCurrencyMode.Animated);
            return new TipItem { info = StoreWords.Amount(reward.itemCount, isGems: false), sprite = QZMSprite.Instance.coin(reward.itemCount) };
        }
        // Rewards of any other kind are neither given nor listed.
        if (reward.itemType != RechargeItemType.ItemType) return null;
        var inventory = Deza._Instance._InventoryManager;
        inventory.AddItemToInventory(reward.itemKey, reward.itemCount, false, sharkOfRewardSkin);
        if (wear) inventory.SetEquipped(sharkOfRewardSkin, reward.itemKey, true);
        // The item is in the inventory by now; null only leaves it off the sheet, as with a custom
        // icon or a name the shop does not know.
        return reward.isCustomIcon || Deza._Instance._ShopManager.GetItemFromName(reward.itemKey) is not { } item ? null
            : new TipItem
            {
                info = reward.itemCount > 1 ? Amounts.Before(item.LocalisedName) + Amounts.Times(reward.itemCount) : item.LocalisedName,
                sprite = Atlas.GetShopItem(item),
            };
    }

    /// <summary>The first menu has only the shark with which the first run begins, and leads to no other.</summary>
    private static void ShowSkin()
    {
        // None when the current menu is of another type; the popup's button then only confirms.
        // The menu is tested again when the popup closes, as it may have gone in the meantime.
        var menu = MenuManager.Instance.GetCurrentMenu.OrNone() as UIMenu_Main;
        BFOAPI.showOnPopup(PrefabPath.antiAddictionSkinReward, TextKey.congratulateObtain,
            menu.Alive() ? TextKey.realNameButtonSkinShow : TextKey.confirm,
            action => { if (action == UIPopup.ECloseAction.AcceptButton && menu.Alive()) LeadToSkin(menu); }, alwaysShowCloseButton: true);
    }

    /// <summary>An owner's shark keeps its clothes until he asks to see the new ones.</summary>
    private static void LeadToSkin(UIMenu_Main menu)
    {
        // The equipping is saved before the menu scrolls to the shark.
        Deza._Instance._InventoryManager.SetEquipped(sharkOfRewardSkin, QZMKidsValidate.Instance.m_antiAddictionRewardList[PlaceOfSkin].itemKey, true);
        Deza.SaveGame();
        menu.OnTryScrollToShark(sharkOfRewardSkin);
    }
}
