/*
 * Gathers template paths as constants, so that callers such as ButtonAgeHint and PopupPrivacyTip
 * name a popup without spelling out its path. The compiler checks the constant's name but not that
 * a template lies at the path, so a typing error shows up only when the template is asked for.
 */
namespace QZM;

/// <summary>The paths of the edition's templates.</summary>
public static class PrefabPath
{
    public const string mainMenu = "prefabs/QZMMenu_Main";
    public const string QZMPointAmountName = "prefabs/QZMPointAmount";
    /// <summary>
    /// This path and that of BtnProfileSettings lie in the Android subfolder, the other templates
    /// directly under "prefabs/".
    /// </summary>
    public const string support = "prefabs/Android/Info_Support";
    public const string popupIAP = "prefabs/PopupIAP";
    public const string tipReward = "prefabs/QZMTipReward";
    public const string kidsRewardPopup = "prefabs/QZMKidsRewardPopup";
    public const string popupMessage = "prefabs/QZMPopupMessage";
    public const string popupMessageCountdown = "prefabs/QZMPopupMessageCountdown";
    public const string popupKidTime = "prefabs/QZMPopupKidTime";
    public const string updateName = "prefabs/Popup_UpdateName";
    public const string antiAddictionSkinReward = "prefabs/QZMAntiAddictionSkinReward";
    public const string pvpRecords = "prefabs/Popup_PVPBattleRecord";
    public const string oneKeyFullButton = "prefabs/OneKeyFullButton";
    public const string oneKeyFullPopup = "prefabs/Popup_QZMSharkUpgrade";
    /// <summary>
    /// The constant's name does not always follow the template's: the packs from here on drop
    /// "popup" in the path. Search for the path as well as for the name before changing either.
    /// </summary>
    public const string popupIAPPackShark = "prefabs/IAPPackShark";
    public const string popupIAPPackCoinGem = "prefabs/IAPPackCoinGem";
    public const string popupIAPPackBackItems = "prefabs/IAPPackBackItems";
    public const string popupIAPShopItem = "prefabs/IAPPackShopItem";
    public const string popupSharkBuyUnlockTip = "prefabs/SharkBuyUnlockTip";
    public const string popupRandomPack = "prefabs/QZMPopupRandomPack";
    public const string popupSharkCoinGem = "prefabs/IAPPackSharkCoinGem";
    public const string popupPrivacyPolicy = "prefabs/Popup_Privacy";
    public const string BtnProfileSettings = "prefabs/Android/BtnProfileSettings";
    /// <summary>
    /// The path has to equal the template's name letter for letter, so its spelling can change only
    /// together with the template.
    /// </summary>
    public const string popupRedeem = "prefabs/Popup_ExchargeCode";
    public const string btnRestore = "prefabs/BtnRestore";
    public const string btnWechatShare = "prefabs/WechatShareIcon";
    public const string tipRewardRecharge = "prefabs/Popup_QZMGetRechargeReward";
    public const string realName = "prefabs/PopupRealName";
    public const string popupAgeHint = "prefabs/Popup_AgeHint";

    /// <summary>The picture that explains a live event.</summary>
    public static string liveEventTip(string tip) => "liveEventTip/" + tip;
}
