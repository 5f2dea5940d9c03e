namespace SharkTide.Driver;

public static partial class Places
{
    /// <summary>What is built, and this edition gives no way into. Whoever gets there all the same has found a fault in this list.</summary>
    public static readonly (string Why, string[] Names)[] Closed =
    [
        ("the main menu hides their buttons", ["menu Menu_photo", "popup Popup_TrophyRoad_REZ"]),
        ("the settings hide their buttons", ["popup Popup_LanguageSelection", "popup Popup_Options_Support", "popup Popup_AgeGate_GDPR"]),
        ("the age counts as known", ["popup Popup_AgeGate"]),
        ("they are for consoles", ["popup Popup_Pause_console", "popup Popup_LegalText"]),
        ("the road of honor stands in place of the invaders' own menu",
            ["menu Menu_sharkInvaders", "popup Popup_SharkInvadersSeasonOver", "popup Popup_SharkInvadersSeasonReward"]),
        ("cloud save is off", ["popup Popup_CloudSaveLogin", "popup Popup_CloudSaveOrLocalSave", "popup Popup_CloudSavePlatformSelection",
            "popup Popup_GameInterstitial_EnableCloudSave"]),
        ("no news are asked for", ["popup Popup_NewsPromotion", "popup Popup_NewsInterstitial"]),
        ("only remote settings switch them on, and those are not applied", ["popup Popup_AdsFreeOffer", "popup Popup_DiscoveryPack",
            "popup Popup_IncomingReward", "popup Popup_Xpromo", "popup Popup_XpromoReward", "popup Popup_IAP_TopUp"]),
        ("no weekend of growth is ever set up", ["popup Popup_GrowthWeekendInterstitial"]),
        ("its button shows while invaders are switched on, and they are off in the menus", ["popup Popup_SharkInvadersConfig"]),
        ("a discount is never announced", ["popup Popup_SharkDiscountInfo"]),
        ("the partner's login asks in their place", ["popup PopupRealName", "popup PopupPrivacyTip"]),
        ("nothing opens or places them", ["popup Popup_AdsTargeted", "popup Popup_GameInterstitial_RateMe", "popup Popup_UpdateName",
            "piece BtnProfileSettings", "piece BtnRestore", "piece WechatShareIcon"]),
        ("they are for developers", ["popup Debug_Popup_AskUserToLogin", "piece Debug_KidsPolicy_InputAge", "piece Debug_KidsPolicy_Records"]),
    ];
}
