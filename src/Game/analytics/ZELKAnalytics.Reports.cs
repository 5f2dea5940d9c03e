/// <summary>Reports that nobody evaluates yet: each is told on as it comes.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>
    /// The literal is the name under which Report gets the event, and details goes on as the same
    /// array, neither copied nor checked here. In each method of this list the literal equals the
    /// method's name without the leading Report, but nothing ties the two together: renaming a
    /// method leaves the event's name as it was, and changing the literal changes the event without
    /// any caller noticing.
    /// </summary>
    public static void ReportABGroup(params object?[] details) => Report("ABGroup", details);
    public static void ReportABGroupDownloaded(params object?[] details) => Report("ABGroupDownloaded", details);
    /// <summary>
    /// The params array is built by the caller. ReportABTestExperiment("a", 2) passes two elements,
    /// the number boxed; no arguments pass an empty array. A bare null is taken as the array
    /// itself, so details is null then, while (object?)null makes an array with one null in it.
    /// </summary>
    public static void ReportABTestExperiment(params object?[] details) => Report("ABTestExperiment", details);
    public static void ReportATTPopup(params object?[] details) => Report("ATTPopup", details);
    public static void ReportATTPrePopup(params object?[] details) => Report("ATTPrePopup", details);
    /// <summary>
    /// The list is in ordinal order, where capitals come before small letters: ATTPrePopup stands
    /// before AdEnd, and AdStart before AdsFreeOfferAction. Keep to it when adding a report, so
    /// that a double entry is easy to see.
    /// </summary>
    public static void ReportAdEnd(params object?[] details) => Report("AdEnd", details);
    /// <summary>
    /// Start and end are two independent events. Nothing here remembers that a start was reported,
    /// so a caller that leaves early has to report the end itself if the two are to match.
    /// </summary>
    public static void ReportAdStart(params object?[] details) => Report("AdStart", details);
    public static void ReportAdsFreeOfferAction(params object?[] details) => Report("AdsFreeOfferAction", details);
    public static void ReportAgeGatePopupAction(params object?[] details) => Report("AgeGatePopupAction", details);
    public static void ReportAgeGatePopupCompleted(params object?[] details) => Report("AgeGatePopupCompleted", details);
    public static void ReportAgeGatePopupShown(params object?[] details) => Report("AgeGatePopupShown", details);
    public static void ReportAreaPortalEntered(params object?[] details) => Report("AreaPortalEntered", details);
    public static void ReportBabyBossKilled(params object?[] details) => Report("BabyBossKilled", details);
    public static void ReportBackupFailed(params object?[] details) => Report("BackupFailed", details);
    public static void ReportBankAction(params object?[] details) => Report("BankAction", details);
    public static void ReportBankPurchaseResult(params object?[] details) => Report("BankPurchaseResult", details);
    public static void ReportBossKilled(params object?[] details) => Report("BossKilled", details);
    public static void ReportBossSpawned(params object?[] details) => Report("BossSpawned", details);
    /// <summary>
    /// Not a plural of BossKilled that sums it up: the two names go to Report separately, and
    /// neither method calls the other.
    /// </summary>
    public static void ReportBossesKilledDatas(params object?[] details) => Report("BossesKilledDatas", details);
    public static void ReportBoughtItemWithVideoView(params object?[] details) => Report("BoughtItemWithVideoView", details);
    public static void ReportBuySharkPopup(params object?[] details) => Report("BuySharkPopup", details);
    public static void ReportCalculatedQualitySettings(params object?[] details) => Report("CalculatedQualitySettings", details);
    public static void ReportCloudSaveError(params object?[] details) => Report("CloudSaveError", details);
    public static void ReportCloudSavePopupAction(params object?[] details) => Report("CloudSavePopupAction", details);
    public static void ReportCloudSavePrompt(params object?[] details) => Report("CloudSavePrompt", details);
    /// <summary>
    /// The variants of collected coins differ in their names only. Whatever sets RAW apart from
    /// WithStrSource must be put into details by the caller, since both signatures take anything.
    /// </summary>
    public static void ReportCoinsCollectedRAW(params object?[] details) => Report("CoinsCollectedRAW", details);
    public static void ReportCoinsCollectedWithStrSource(params object?[] details) =>
        Report("CoinsCollectedWithStrSource", details);
    public static void ReportCoinsPurchased(params object?[] details) => Report("CoinsPurchased", details);
    public static void ReportConsumableUsed(params object?[] details) => Report("ConsumableUsed", details);
    public static void ReportConsumePurchaseFailed(params object?[] details) => Report("ConsumePurchaseFailed", details);
    /// <summary>
    /// A name of its own, not a detail of ConsumePurchaseFailed. A caller that reports only this
    /// one leaves the general failure unreported.
    /// </summary>
    public static void ReportConsumePurchaseFailedDevError(params object?[] details) =>
        Report("ConsumePurchaseFailedDevError", details);
    public static void ReportConsumePurchaseSuccessful(params object?[] details) => Report("ConsumePurchaseSuccessful", details);
    public static void ReportContactForm(params object?[] details) => Report("ContactForm", details);
    public static void ReportControlChoice(params object?[] details) => Report("ControlChoice", details);
    public static void ReportCurrenciesSinkWithStrSource(params object?[] details) =>
        Report("CurrenciesSinkWithStrSource", details);
    public static void ReportCurrencyCollected(params object?[] details) => Report("CurrencyCollected", details);
    public static void ReportCurrencyCollectedWithHonor(params object?[] details) =>
        Report("CurrencyCollectedWithHonor", details);
    public static void ReportCurrencyCollectedWithStrSource(params object?[] details) =>
        Report("CurrencyCollectedWithStrSource", details);
    /// <summary>
    /// The name passed on is the fixed text CustomEvent. A caller with an event name of its own can
    /// hand it over only as one of the details, as in ReportCustomEvent("jump", 3), which gives the
    /// name CustomEvent and the elements "jump" and 3.
    /// </summary>
    public static void ReportCustomEvent(params object?[] details) => Report("CustomEvent", details);
    public static void ReportDailyRewardCollected(params object?[] details) => Report("DailyRewardCollected", details);
    public static void ReportDeath(params object?[] details) => Report("Death", details);
    /// <summary>
    /// How a position is passed decides the shape of details: three floats arrive as three boxed
    /// elements, one Vector3 as a single boxed element. The compiler accepts both, so callers have
    /// to agree on one. ReportDeath does not lead here; who wants both events calls both.
    /// </summary>
    public static void ReportDeathPosition(params object?[] details) => Report("DeathPosition", details);
    public static void ReportDeviceInfo(params object?[] details) => Report("DeviceInfo", details);
    public static void ReportDeviceMemoryPss(params object?[] details) => Report("DeviceMemoryPss", details);
    public static void ReportEnemyKilled(params object?[] details) => Report("EnemyKilled", details);
    /// <summary>
    /// Numbers keep their type in the box: 512 arrives as an int and 512L as a long. Code that
    /// unboxes with a cast must name exactly that type, because (long) on a boxed int throws.
    /// </summary>
    public static void ReportEstimatedMemoryUsage(params object?[] details) => Report("EstimatedMemoryUsage", details);
    public static void ReportFacebookLogin(params object?[] details) => Report("FacebookLogin", details);
    public static void ReportFacebookLogout(params object?[] details) => Report("FacebookLogout", details);
    public static void ReportFileLoadBackupFailed(params object?[] details) => Report("FileLoadBackupFailed", details);
    public static void ReportFileLoadFailed(params object?[] details) => Report("FileLoadFailed", details);
    public static void ReportFinishLevel(params object?[] details) => Report("FinishLevel", details);
    /// <summary>
    /// First is for the caller to decide. No flag is kept or looked up here, so a second call
    /// reaches Report just like the first.
    /// </summary>
    public static void ReportFirstBoot(params object?[] details) => Report("FirstBoot", details);
    public static void ReportFirstPurchaseCoins(params object?[] details) => Report("FirstPurchaseCoins", details);
    public static void ReportFirstPurchaseGems(params object?[] details) => Report("FirstPurchaseGems", details);
    /// <summary>
    /// Nothing is counted here: ReportFoundBonusObject does not lead to this event after the last
    /// object, so the caller has to know when all are found.
    /// </summary>
    public static void ReportFoundAllBonusObjects(params object?[] details) => Report("FoundAllBonusObjects", details);
    public static void ReportFoundBonusObject(params object?[] details) => Report("FoundBonusObject", details);
    public static void ReportFoundDailyReward(params object?[] details) => Report("FoundDailyReward", details);
    public static void ReportFoundObject(params object?[] details) => Report("FoundObject", details);
    public static void ReportFoundPimbo(params object?[] details) => Report("FoundPimbo", details);
    public static void ReportGameCrossPromoAction(params object?[] details) => Report("GameCrossPromoAction", details);
    public static void ReportGameLocalization(params object?[] details) => Report("GameLocalization", details);
    public static void ReportGamePlaySession(params object?[] details) => Report("GamePlaySession", details);
    public static void ReportGemsCollectedWithStrSource(params object?[] details) =>
        Report("GemsCollectedWithStrSource", details);
    /// <summary>
    /// Details have no names, only places. If gems and coins are both given as plain numbers,
    /// swapping them still compiles, and only the order tells them apart.
    /// </summary>
    public static void ReportGemsExchangeCoins(params object?[] details) => Report("GemsExchangeCoins", details);
    public static void ReportGemsPurchased(params object?[] details) => Report("GemsPurchased", details);
    public static void ReportGiantCrabCaveEntered(params object?[] details) => Report("GiantCrabCaveEntered", details);
    public static void ReportGiantCrabFound(params object?[] details) => Report("GiantCrabFound", details);
    public static void ReportGiftedShark(params object?[] details) => Report("GiftedShark", details);
    public static void ReportHonorsCollected(params object?[] details) => Report("HonorsCollected", details);
    public static void ReportIAPConsumptionResult(params object?[] details) => Report("IAPConsumptionResult", details);
    /// <summary>
    /// An exception given here travels as one object with its type and stack, not as text. Should
    /// Report itself throw, nothing in this method catches it and the caller gets the exception.
    /// </summary>
    public static void ReportIAPException(params object?[] details) => Report("IAPException", details);
    public static void ReportIAPPackAction(params object?[] details) => Report("IAPPackAction", details);
    public static void ReportIAPPurchased(params object?[] details) => Report("IAPPurchased", details);
    public static void ReportIAPResult(params object?[] details) => Report("IAPResult", details);
    public static void ReportIAPStoreEntry(params object?[] details) => Report("IAPStoreEntry", details);
    public static void ReportIAPStoreProductAction(params object?[] details) => Report("IAPStoreProductAction", details);
    public static void ReportIAPStoreProductAdded(params object?[] details) => Report("IAPStoreProductAdded", details);
    public static void ReportIncomingReward(params object?[] details) => Report("IncomingReward", details);
    public static void ReportInstallReferrer(params object?[] details) => Report("InstallReferrer", details);
    public static void ReportInstallation(params object?[] details) => Report("Installation", details);
    public static void ReportInvadersBattleResult(params object?[] details) => Report("InvadersBattleResult", details);
    public static void ReportInvadersCleanAllBattleResults(params object?[] details) =>
        Report("InvadersCleanAllBattleResults", details);
    /// <summary>
    /// Flushes no results itself; like its neighbours it only passes the name on. The work the name
    /// speaks of belongs to the caller.
    /// </summary>
    public static void ReportInvadersFlushAllBattleResults(params object?[] details) =>
        Report("InvadersFlushAllBattleResults", details);
    public static void ReportInvadersPopups(params object?[] details) => Report("InvadersPopups", details);
    public static void ReportInvadersRewards(params object?[] details) => Report("InvadersRewards", details);
    public static void ReportItemsShopEntry(params object?[] details) => Report("ItemsShopEntry", details);
    public static void ReportKelCP2Action(params object?[] details) => Report("KelCP2Action", details);
    public static void ReportKelCSTSLaunch(params object?[] details) => Report("KelCSTSLaunch", details);
    public static void ReportLiveEventPrizeCollected(params object?[] details) => Report("LiveEventPrizeCollected", details);
    public static void ReportLiveEventScoreUpdated(params object?[] details) => Report("LiveEventScoreUpdated", details);
    public static void ReportLiveOpsCalendar(params object?[] details) => Report("LiveOpsCalendar", details);
    /// <summary>
    /// Arguments are evaluated before the call, whatever Report does with them, so costly ones cost
    /// their time in any case. A float[] arrives as one element, because an array of value types
    /// cannot stand for an object array.
    /// </summary>
    public static void ReportLoadingTimes(params object?[] details) => Report("LoadingTimes", details);
    public static void ReportLocalNotificationOSPermissionQuery(params object?[] details) =>
        Report("LocalNotificationOSPermissionQuery", details);
    public static void ReportLocalNotificationPermissionState(params object?[] details) =>
        Report("LocalNotificationPermissionState", details);
    public static void ReportLocalNotificationReturn(params object?[] details) => Report("LocalNotificationReturn", details);
    public static void ReportLocalNotificationShown(params object?[] details) => Report("LocalNotificationShown", details);
    public static void ReportMissionCompleted(params object?[] details) => Report("MissionCompleted", details);
    public static void ReportMissionFound(params object?[] details) => Report("MissionFound", details);
    public static void ReportMultiplayerEvent(params object?[] details) => Report("MultiplayerEvent", details);
    public static void ReportMultiplyEarnedCoinsByVideoAdWatch(params object?[] details) =>
        Report("MultiplyEarnedCoinsByVideoAdWatch", details);
    public static void ReportNewGameButtonClicked(params object?[] details) => Report("NewGameButtonClicked", details);
    public static void ReportNewsPopupAction(params object?[] details) => Report("NewsPopupAction", details);
    public static void ReportNewsPopupActionWithSharkHomeRadio(params object?[] details) =>
        Report("NewsPopupActionWithSharkHomeRadio", details);
    public static void ReportOfferPromoAction(params object?[] details) => Report("OfferPromoAction", details);
    public static void ReportOfferPromoItemObtained(params object?[] details) => Report("OfferPromoItemObtained", details);
    public static void ReportOfferWall(params object?[] details) => Report("OfferWall", details);
    public static void ReportOtherCollectedWithStrSource(params object?[] details) =>
        Report("OtherCollectedWithStrSource", details);
    /// <summary>
    /// A ValueMap given here is one element and is passed by reference. Whoever keeps the array
    /// sees later changes to the map, so pass a copy if the state of this moment matters.
    /// </summary>
    public static void ReportPlayerInfo(params object?[] details) => Report("PlayerInfo", details);
    public static void ReportREZBoss(params object?[] details) => Report("REZBoss", details);
    public static void ReportREZEnd(params object?[] details) => Report("REZEnd", details);
    public static void ReportREZPopup(params object?[] details) => Report("REZPopup", details);
    public static void ReportREZRewardsCollected(params object?[] details) => Report("REZRewardsCollected", details);
    public static void ReportREZStart(params object?[] details) => Report("REZStart", details);
    public static void ReportRateThisApp(params object?[] details) => Report("RateThisApp", details);
    public static void ReportReengagementNotification(params object?[] details) => Report("ReengagementNotification", details);
    public static void ReportRerollPinataWithGems(params object?[] details) => Report("RerollPinataWithGems", details);
    public static void ReportRetentionCounters(params object?[] details) => Report("RetentionCounters", details);
    public static void ReportRetentionSharkLevel(params object?[] details) => Report("RetentionSharkLevel", details);
    public static void ReportSaveMeUsed(params object?[] details) => Report("SaveMeUsed", details);
    /// <summary>
    /// A string[] becomes details itself, because arrays of reference types convert to object
    /// arrays: three texts give three elements. A List of the same three texts gives one element,
    /// the list. To pass a string[] as one element, cast it to object.
    /// </summary>
    public static void ReportSegments(params object?[] details) => Report("Segments", details);
    public static void ReportSharkDiscountPopup(params object?[] details) => Report("SharkDiscountPopup", details);
    public static void ReportSharkDiscountRedirection(params object?[] details) => Report("SharkDiscountRedirection", details);
    public static void ReportSharkLevelUp(params object?[] details) => Report("SharkLevelUp", details);
    public static void ReportSharkOfLibertyPieceFound(params object?[] details) => Report("SharkOfLibertyPieceFound", details);
    public static void ReportSharkTotals(params object?[] details) => Report("SharkTotals", details);
    public static void ReportSinkWithStrSource(params object?[] details) => Report("SinkWithStrSource", details);
    /// <summary>
    /// The literal has the same spelling as the method, Loggin included. It is what Report gets, so
    /// a change of spelling here makes a different event name.
    /// </summary>
    public static void ReportSocialPlatformLoggin(params object?[] details) => Report("SocialPlatformLoggin", details);
    /// <summary>
    /// No balance is touched in this method; the caller does the spending. Gems have an event name
    /// of their own below, so the currency need not be among the details.
    /// </summary>
    public static void ReportSpendCoinsDuringGame(params object?[] details) => Report("SpendCoinsDuringGame", details);
    public static void ReportSpendGemsDuringGame(params object?[] details) => Report("SpendGemsDuringGame", details);
    public static void ReportStartLevel(params object?[] details) => Report("StartLevel", details);
    public static void ReportTrophyRoadMapFragments(params object?[] details) => Report("TrophyRoadMapFragments", details);
    public static void ReportTrophyRoadPopup(params object?[] details) => Report("TrophyRoadPopup", details);
    public static void ReportTrophyRoadRewardCollected(params object?[] details) => Report("TrophyRoadRewardCollected", details);
    /// <summary>
    /// Cannot be given directly to an Action event: a method group keeps its array parameter, and
    /// params is filled in only at a call. Use a lambda such as () =&gt;
    /// ReportUIButtonClick("shop").
    /// </summary>
    public static void ReportUIButtonClick(params object?[] details) => Report("UIButtonClick", details);
    public static void ReportUpsell(params object?[] details) => Report("Upsell", details);
    /// <summary>
    /// For the accessory and shark upsells the currency is part of the event's name. The caller
    /// therefore chooses between the coins and the gems method, and a further currency would need a
    /// further method.
    /// </summary>
    public static void ReportUpsellAccessoryWithCoinsBegin(params object?[] details) =>
        Report("UpsellAccessoryWithCoinsBegin", details);
    public static void ReportUpsellAccessoryWithGemsBegin(params object?[] details) =>
        Report("UpsellAccessoryWithGemsBegin", details);
    public static void ReportUpsellAction(params object?[] details) => Report("UpsellAction", details);
    public static void ReportUpsellAttributeBegin(params object?[] details) => Report("UpsellAttributeBegin", details);
    public static void ReportUpsellConsumableBegin(params object?[] details) => Report("UpsellConsumableBegin", details);
    public static void ReportUpsellIAPResult(params object?[] details) => Report("UpsellIAPResult", details);
    public static void ReportUpsellSaveMeBegin(params object?[] details) => Report("UpsellSaveMeBegin", details);
    public static void ReportUpsellUnlockSharkWithCoinsBegin(params object?[] details) =>
        Report("UpsellUnlockSharkWithCoinsBegin", details);
    public static void ReportUpsellUnlockSharkWithGemsBegin(params object?[] details) =>
        Report("UpsellUnlockSharkWithGemsBegin", details);
    public static void ReportUpsellUnpromptedBegin(params object?[] details) => Report("UpsellUnpromptedBegin", details);
    public static void ReportUpsellWithCoins(params object?[] details) => Report("UpsellWithCoins", details);
    public static void ReportUpsellWithGems(params object?[] details) => Report("UpsellWithGems", details);
    /// <summary>
    /// Multiplayer is told apart by name, not by a detail. This does not report UpsellWithGems as
    /// well, so somebody counting that name alone does not count these.
    /// </summary>
    public static void ReportUpsellWithGemsMultiplayer(params object?[] details) => Report("UpsellWithGemsMultiplayer", details);
    /// <summary>
    /// Takes nothing from VYNManager by itself. If the profile is to be part of the event, the
    /// caller has to put it into details.
    /// </summary>
    public static void ReportVYNLoading(params object?[] details) => Report("VYNLoading", details);
    public static void ReportVideoViewFailure(params object?[] details) => Report("VideoViewFailure", details);
    public static void ReportVideoViewSuccess(params object?[] details) => Report("VideoViewSuccess", details);
    public static void ReportViewedInterstitial(params object?[] details) => Report("ViewedInterstitial", details);
    public static void ReportViewedItemPopUp(params object?[] details) => Report("ViewedItemPopUp", details);
    public static void ReportViewedItemPreview(params object?[] details) => Report("ViewedItemPreview", details);
    public static void ReportViewedLiveEventInfo(params object?[] details) => Report("ViewedLiveEventInfo", details);
    public static void ReportViewedLiveEventLeaderboard(params object?[] details) =>
        Report("ViewedLiveEventLeaderboard", details);
    public static void ReportXmasGiftCollected(params object?[] details) => Report("XmasGiftCollected", details);
    public static void ReportXmasPinataReward(params object?[] details) => Report("XmasPinataReward", details);
    public static void ReportXmasPinataShown(params object?[] details) => Report("XmasPinataShown", details);
    /// <summary>
    /// The total comes from the caller. Calls of ReportXmasGiftCollected are not added up here.
    /// </summary>
    public static void ReportXmasTotalGiftsCollected(params object?[] details) => Report("XmasTotalGiftsCollected", details);
    public static void ReportXmasTreePartCollected(params object?[] details) => Report("XmasTreePartCollected", details);
    public static void ReportXpromoCollectDestination(params object?[] details) => Report("XpromoCollectDestination", details);
    public static void ReportXpromoCollectOrigin(params object?[] details) => Report("XpromoCollectOrigin", details);
    /// <summary>
    /// The small b of buttons is in the literal too. Ordinary string comparison heeds case, so
    /// XpromoUIButtons would be another name.
    /// </summary>
    public static void ReportXpromoUIbuttons(params object?[] details) => Report("XpromoUIbuttons", details);
}
