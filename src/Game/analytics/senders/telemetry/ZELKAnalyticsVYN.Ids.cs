public sealed partial class ZELKAnalyticsVYN
{
    /// <summary>The events that the services may keep for a later session. Others are sent too, but never kept.</summary>
    private readonly string[] EventsIDs =
    [
        "player.start", "player.authentication", "player.iap", "player.info", "player.topUpFunnel", "player.attpopup",
        "player.prepopup", "mobile.start", "mobile.stop", "game.ad.start", "game.ad.finished", "game.consentpopup", "game.cp",
        "game.cs", "game.xmas.pinata", "game.xmas.pinata.reward", "game.xmas.part.collect", "game.xmas.gift.collect",
        "game.loadingTimes", "game.offerwall", "game.multiplyRewardAd", "game.trophyRoadPopup", "game.trophyRoadMapFragments",
        "game.trophyRoadRewardCollected", "game.REZPopup", "game.REZRewardsCollected", "Gameplay.CloudSavePrompt",
        "Gameplay.ControlsChoice", "Gameplay.BossKilled", "Gameplay.Event.InfoViewed", "Gameplay.Event.LeaderboardViewed",
        "Gameplay.Event.LiveEventScoreUpdated", "Gameplay.Event.PrizeCollected", "Gameplay.FirstTimeFunnel",
        "Gameplay.FoundAllBonusObject", "Gameplay.FoundBonusObject", "Gameplay.FoundDailyReward", "Gameplay.GameEnd",
        "Gameplay.GameStart", "Gameplay.PimboFound", "Gameplay.KilledBy", "Gameplay.GiantCrabCaveEntered",
        "Gameplay.GiantCrabFound", "Gameplay.KilledEnemy", "Gameplay.LevelUp", "Gameplay.MissionFound",
        "Gameplay.MissionComplete", "Gameplay.RateThisApp", "Gameplay.PortalEntered", "Gameplay.SharkUnlocked",
        "Gameplay.Special.FoundSharkOfLibertyPiece", "Gameplay.DailyRewardCollected", "Gameplay.InvadersResults",
        "Gameplay.InvadersRewards", "Gameplay.InvadersPopups", "gameplay.REZBoss", "gameplay.REZStart", "gameplay.REZEnd",
        "Gameplay.SaveMeUsed", "Social.SocialLogin", "Social.SocialLogout", "Economies.Currencies.Sink",
        "Economies.Currencies.Source", "Economies.VirtualGoods.UsedItem", "Economies.VirtualGoods.ViewedItem",
        "Economies.VirtualGoods.ViewedItemPreview", "Errors.CloudSave.CloudSaveError", "Monetisation.IAP.PurchasedIAP",
        "monetisation.iappack.click", "Monetisation.Upsell.UpsellFunnel", "Monetisation.Video.VideoView",
        "CrossPromo.NewGameButtonClicked", "CrossPromo.onAction", "General.ViewedInterstitial",
        "General.CalculatedQualitySettings", "General.DeviceMemoryUsage", "General.ABTest.Experiment",
        "General.IncomingRewardsCollected", "Retention.SessionStart", "gameplay.SharkDiscountPopUp",
        "gameplay.SharkDiscountRedirection", "gameplay.progressionJump", "offer.onAction", "General.MiscInfo",
        "General.LiveOpsCalendar", "General.IapStoreEntry", "General.ItemShopEntry", "General.LocalNotification.Shown",
        "General.LocalNotification.Return", "General.LocalNotification.PermissionState",
        "General.LocalNotification.OSPermissionQuery", "General.UIButton", "General.IapStore.Product", "General.CloudSavePopup",
        "Tech.DeviceInfo", "Tech.IapTask.Start", "Tech.IapTask.Result", "xpromo.dailyLoginCollect.origin",
        "xpromo.dailyLoginCollect.destination", "xpromo.uiButtons",
    ];
}
