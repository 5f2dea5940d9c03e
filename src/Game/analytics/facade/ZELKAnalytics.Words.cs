/// <summary>The words that reports use.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>
    /// The order is also the number: Boost is 0, Bite 1 and Speed 2. Add new names at the end if a
    /// number may have been kept somewhere.
    /// </summary>
    public enum ATTRIBUTES { Boost, Bite, Speed }

    /// <summary>
    /// ANALYTICS_NOT_LOADED must stay first: m_analyticsState has no starting value of its own, so
    /// it begins at 0, which is this one. ReportAppStartedOrMaximized then sets ANALYTICS_ENABLED.
    /// </summary>
    public enum AnalyticsState { ANALYTICS_NOT_LOADED, ANALYTICS_ENABLED, ANALYTICS_SUSPENDED, ANALYTICS_DISABLED }

    /// <summary>
    /// Some names are also in SHARK_NAME, but under other numbers: Megalodon is 3 here and 5 there,
    /// Kraken 12 here and 23 there. Go from one to the other by name, not by a cast.
    /// </summary>
    public enum Boss
    {
        None, BadSanta, BigDaddy, Megalodon, GiantCrab, Helicopter, BabySeal, Leo, Zombie, Ruroru, Vizizader, Vudivuzed,
        Kraken, Zadirevo,
    }

    public enum CURRENCY_SOURCES
    {
        IAP, Video, GameCoins, GameGems, DailyReward, GameSparks, Mission, OfferWall, SyncNew, IAPPromoOffer, IncomingReward,
        WeChatphotoReward, WeibologinReward, ClaimWeeklyCard, ClaimMonthlyCard, RealNameReward, DailyShark, Redeem, PVP,
        Recharge, Reward, exploring, shark_trial,
    }

    public enum EATTPopupSource { shown, result }

    public enum EAgeGateAction { shown, answered }

    public enum EAgeGateSource { Homepage, Settings_Page }

    public enum ECloudSavePopupAction
    {
        Close_Popup, Sign_in_Apple, Sign_in_Google, Sign_in_Facebook, Sign_out_Apple, Sign_out_Google, Sign_out_Facebook,
        Cancel_SignOut, Load_Different_Prog, Continue_Current_Prog, Re_Sign_in,
    }

    public enum ECloudSavePopupName { Sign_in_PopUp, Sign_out_PopUp, Re_Sign_in_PopUp, Switching_Account_PopUp }

    public enum EGGJPopupOrigin { mainMenu, endRun }

    public enum EGamePromoAction { LaunchedByTargetApp, ShopItemViewed, PopUpViewed, ClickedThrough, LocalRewardReceived }

    public enum EIAPOrigin { IAP_ShopPopup, IAP_TopUpPopup, PromoOfferPopup, ShopItemsPanel, EndGameInterstitial, DEBUG, QZM }

    /// <summary>
    /// ReportIAPPackAction sends the name itself as text, so renaming a value changes what the
    /// senders receive.
    /// </summary>
    public enum EIAPPackAction { Clicked, Purchased }

    /// <summary>
    /// Available is sent by ReportIAPStoreProductAdded as soon as a product is put into the map.
    /// The others reach the senders only for a product that is already there.
    /// </summary>
    public enum EIAPStoreAction { Available, View, Click, PurchaseFailed, PurchaseSuccess }

    /// <summary>
    /// The name and the extra key joined together find a product on show: Gems with "a" is kept
    /// under "Gemsa", and adding the same pair again replaces the earlier entry. A new value also
    /// needs a case in CalcIAPStoreProductSection, or its section is None.
    /// </summary>
    public enum EIAPStoreKey
    {
        None, Gems, Coins, PromoOffer, SharkDiscount, BestIAP, Daily_Reward, VideoAds_Reward, AdsFreeOffer_Purchase,
        AdsFreeOffer_Claim,
    }

    /// <summary>
    /// Sent by name, both on entering the store and with each product action; for the latter
    /// mIAPStoreOrigin holds the current one.
    /// </summary>
    public enum EIAPStoreOrigin { MenuButton, TopUpButton, StoreTabButton, SaveMeButton, DailyRewardButton }

    /// <summary>
    /// CalcIAPStoreProductSection derives it from the key. Together with a position it also finds a
    /// product, and the first match in the order of the map wins.
    /// </summary>
    public enum EIAPStoreSection { None, Offers_and_Discounts, Ads_and_FreeItems, Gems, Coins }

    public enum EIAPTaskOrigin { app_started, open_store, open_topUp, make_purchase }

    public enum EInvadersBattleResult { PlayerLose, PlayerWins }

    public enum EInvadersPopupAction { Shown, Closed }

    public enum EInvadersPopupName { SeasonStarts, SeasonRewardsInfo, ChallengesInfo, SeasonOver }

    public enum ELiveOpsEventType { LiveEvent, SharkDiscount, NewsInterstitial, NewsPromotion }

    public enum ELoadingTimesAction { SessionStart, GameStart, GameEnd }

    public enum ELocalNotifPermissionZone { App_Boot, Menu_Options, Outside_App, Interstitial }

    public enum EMiscInfoKey
    {
        clientGUID, InstallerPackageName, CloudSaveIsFromOtherVersion, CloudStateResultAtBoot, CloudSyncResultAtBoot,
        CloudStateResultAtActivation, VYNProfileIdHistory, FirstLoadingFunnel,
    }

    public enum EMultiplyEarnedCoinsResult
    {
        NoCoinsCollected, NoVideoAdsSupported, NoInternetReady, NoVideoAdToShow, VideoAdIgnored, VideoAdFailedToPlay,
        VideoAdShown, UserOwnsAdsFree,
    }

    public enum EOfferPromoAction { View, Click, Purchased, Closed, Error, Scroll, Click_InfoPopUp }

    /// <summary>
    /// The numbers do not match those of ESharkDiscountPopupPlacement, which starts with None:
    /// MainMenuIcon is 2 here, and 2 there is EndGameInterstitial.
    /// </summary>
    public enum EOfferPromoOrigin
    {
        AppBootInterstitial, EndGameInterstitial, MainMenuIcon, GiftBox, CurrencyShopPanel, OpenningCurrencyShop,
    }

    public enum EOfferWallActionResult { NotAvailable, Available }

    public enum ESaveMeUsing { VideoAd, Gems, AdsFreePack, ExtraLifeItem }

    public enum ESharkDiscountPopupAction { Closed, Click }

    public enum ESharkDiscountPopupPlacement { None, AppBootInterstitial, EndGameInterstitial, GifBox, MainMenuIcon, DEBUG }

    public enum ESharkDiscountRedirection { SharkDiscountPopup, ShopButton, AllSharksSelectionBar }

    /// <summary>
    /// The tens digit is the step of the funnel: ReportTopUpFunnel divides by 10 and puts the
    /// result before the name, so 21 is sent as "2-TopUpPopup_viewed" and 32 as
    /// "3-StorePopup_viewed". Closing one popup and seeing the next therefore share a step. Give a
    /// new value a number in the tens of its step; without one it would just follow the value
    /// before it.
    /// </summary>
    public enum ETopUpAction
    {
        ConfirmPopup_viewed = 10, ConfirmPopup_closed = 20, TopUpPopup_viewed = 21, TopUpPopup_closed = 30,
        TopUpPopup_purchased = 31, StorePopup_viewed = 32, StorePopup_closed = 40, StorePopup_purchased = 41,
    }

    public enum ETopUpOrigin { BuyShark, BuyUpgradeBite, BuyUpgradeSpeed, BuyUpgradeBoost, BuyItem, BuySaveMe, BuyCoins }

    public enum ETrophyRoadPopupSource { mainMenu, endRun }

    public enum EUIButton
    {
        discount_minisharkicon, discount_carouselbutton, carousel_arrow, carousel_drag, dailyreward_icon, missions_icon,
        camera_icon, cloudsave_icon, upgrade_icon, liveevents_icon, settings_icon, equip_icon, play_icon, infopopup_shark,
        infopopup_dailyreward, infopopup_offers, itemsshop_arrow, itemsshop_close, itemsshop_unequipall, invaders_killrecord,
        confirm_purchases, Evolve_Shark, Evolve_Carousel, trophyRoad_button, REZ_button, REZ_SignIn,
    }

    /// <summary>
    /// ReportFirstTimeFunnelStage sends the name and does not check the order, so a step may come
    /// twice or be left out. Its seconds count from whichever step was reported last, not from the
    /// one listed before it.
    /// </summary>
    public enum FUNNEL_STEPS
    {
        FirstBoot, MainMenuOpen, LoadingGame, ControlSelect, StartGame, GameOver, ResultsScreenClosed, UpgradeScreenOpen,
        SecondGame,
    }

    /// <summary>
    /// Sent by name with each gifted item or shark, as the source of the gift.
    /// </summary>
    public enum FreeItemSource
    {
        UpsightMarketing, GameSparks, RemoteConfig, DailyRewardManager, CrossPromotion, Other, Donation, DiscoveryPackIAP,
    }

    public enum KILLED_BY
    {
        Hunger, LionFish, SailFish, Shark, Crab, Angler, Gulper, MineSmall, MineLarge, Hazard, Jelly, Beach, Diver, Torpedo,
        GiantEnemyCrab, TimerRanOut, Inuit, Iceshark, MegaShark, AlienShark, Snowman, Santa, Stingray, Quit, Unknown,
    }

    public enum NewPopupAction { Shown, Clicked, Closed }

    public enum ViewedItemPopupAction { Purchased, Closed, ClickForMoreCurrency }
}
