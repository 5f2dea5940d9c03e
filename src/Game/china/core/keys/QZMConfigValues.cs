/*
 * Holds time spans, moments, template names and text keys that do not depend on the player or the
 * channel. Strings are constants, while TimeSpan and DateTime values are static readonly because
 * C# allows no constants of those types. Nothing here is computed later, so the values can be read
 * in any order.
 */
namespace QZM;

/// <summary>Fixed values of the edition.</summary>
public static class QZMConfigValues
{
    /// <summary>The gems of a random pack can be claimed for so long after it was bought.</summary>
    public static readonly TimeSpan randomPackClaimGemsTimeSpan = TimeSpan.FromDays(4);
    public static readonly TimeSpan gmtoolRemiderWBLTimeSpan = TimeSpan.FromHours(1);
    /// <summary>
    /// Neither value states a time zone, and DateTime compares ticks without regard to Kind, so
    /// compare them only with a clock of the zone that is meant. The second has no time of day and
    /// therefore stands for midnight at the start of its day.
    /// </summary>
    public static readonly DateTime serverTimeUnlockGhostSharkBabyPirate = new(2018, 5, 3, 16, 0, 0), surveyShowTimeUp = new(2018, 5, 31);

    public const string doubleQuestionMark = "??";
    /// <summary>
    /// SandrelLogin sends this as the first field of the restriction check, so it is part of what
    /// the server receives and not a text for display.
    /// </summary>
    public const string gameName = "bfo";

    // Templates and objects.
    public const string preQZMXNumber = "QZMXNumber";
    /// <summary>
    /// The prefix "pre" does not tell whether a value is a path: this one includes its folder,
    /// while prePVPRecordName and preQZMEnemySharkZombie are bare names.
    /// </summary>
    public const string preMessageBox = "prefabs/QZMMessageBox";
    public const string prePVPRecordName = "QZMPVPRecord";
    public const string prePVPRecordPopup = "QZMPVPRecordPopup";
    public const string preQZMEnemySharkZombie = "PF_QZMEnemySharkZombie";
    public const string POPUP_BANK_STARTER_PACK = "prefabs/Popup_StarterPack";
    public const string POPUP_MAIN_MENU_OTHER_BUTTONS = "prefabs/Popup_OtherButtons";
    public const string preUpgradeMenu = "prefabs/QZMUpgradeMenu";
    public const string preStore = "prefabs/QZMStore";
    public const string preGUIResultScreen = "prefabs/QZMGUIResultScreen";
    public const string prePopupSharkBox = "prefabs/Popup_SharkBox";
    public const string preLabelCn = "prefabs/labelCn";
    public const string prePackPopup = "prefabs/QZMPopupHolidayPack";
    public const string prePackPopupShopItem = "prefabs/QZMPopupPackShopItem";
    /// <summary>
    /// This template and the two for leaderboards lie under "GUIPrefabs/" instead of "prefabs/".
    /// </summary>
    public const string POPUP_UPDATEPLAYERPROFILE = "GUIPrefabs/UpdateNamePanel";
    public const string LIVEEVENT_LEADERBOARDSMENU = "GUIPrefabs/LiveEvents/LeaderboardsMenu_CN";
    public const string LIVEEVENT_LEADERBOARDENTRYVIEW = "GUIPrefabs/LiveEvents/LeaderboardEntryView_CN";
    public const string oNameOKMButton = "OneKeyToMaxButton";

    // Keys of texts.
    public const string txtKeyLiveEventEndTitle = "QZM_LV_END_TITL";
    public const string txtKeyLiveEventEndContent = "QZM_LV_END_CONT";
    public const string txtKeyClaimTip = "QZM_GAIN_TIP";
    public const string txtKeyRemainingTime = "QZM_REMAINING_TIME";
    public const string txtKeyGiveUp = "MSG_ERROR_LOAD_GIVEUP";
    public const string txtKeyPVPUploadFail = "QZM_PVP_UPLOAD_FAIL";
    public const string txtKeyPVPAgain = "QZM_PVP_AGAIN";
    public const string txtKeyPhotoShare = "FE_STORE_PHOTO_SHARE";
    public const string txtKeyLimitCount = "QZM_LIMIT_COUNT";
    public const string txtKeyRestore = "IAP_RESTORE_BTN";
    public const string txtKeyNoIAP = "FE_STORE_NO_PRODUCTS_AVAILABLE";
    public const string txtKeyCountDownDH = "COUNT_DOWN_D_H";
    public const string txtKeyXDiscount = "X_DISCOUNT";
    public const string txtKeyChildrenHolidayPack = "CHILDREN_HOLIDAY_PACK";
    public const string txtKeyDragonBoatHolidayPack = "DRAGON_BOAT_HOLIDAY_PACK";
    public const string txtKeyCoins = "FE_POPUP_IAP_COINS";
    public const string txtKeyGems = "FE_POPUP_IAP_GEMS";
    public const string txtKeyWBAccountExist = "WB_ACCOUNT_EXIST";
    /// <summary>
    /// Yes and No use the keys of the quit popup, so a new wording for these keys changes every
    /// place that shows them.
    /// </summary>
    public const string txtKeyYes = "IG_POPUP_QUIT_YES";
    public const string txtKeyNo = "IG_POPUP_QUIT_NO";
    public const string txtKeyWBExpiry = "WB_EXPIRY";
    public const string txtKeyIASPTip = "IASP_TIP";
    public const string txtKeyShowLeaderboard = "QZM_SHOW_LEADERBOARD";
    public const string txtKeyDonate = "HP_BUTTON_RANDOM_D";
    public const string txtKeySurprise = "HP_BUTTON_RANDOM_S";
    public const string txtKeyDonateGems = "HP_BUTTON_RANDOM_GEMS";
    /// <summary>
    /// This key is also the beginning of the three before it, so a search and replace on it would
    /// alter all four.
    /// </summary>
    public const string txtKeySurprisePack = "HP_BUTTON_RANDOM";
}
