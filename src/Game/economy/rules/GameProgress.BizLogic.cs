/*
 * Keeps the player's history and the tunable numbers of the business in static fields, and
 * overwrites the tunable ones from remote settings. LoadRemoteConfiguration hands each field's
 * present value to the provider as the fallback, so the initial values written here are the
 * defaults. It also fills the RateMe limits, which live in GameInterstitialManager. The gem prices
 * are a list and go through ReadGemSlots. The fields are shared by the whole program: Criteria,
 * for one, measures the installed time from m_firstGame.
 */
using System.Globalization;

public static partial class GameProgress
{
    /// <summary>Counters and dates of the player's history, which the save keeps, and a few settings of the business.</summary>
    public static class BizLogic
    {
        public static bool EnabledContactButton => true;

        public static DateTime m_lastPlayed, m_firstGame, m_lastIAPDone;
        public static int DailyRewardCounter, DailyRewardTotalConsecutiveDays;
        public static DateTime m_dailyRewardLastCollected, m_xPromoRewardLastCollected;
        public static bool ControlsRuroruShown, ControlsREZShown;
        public static int m_evolveScreenVisits, m_facebookLikePrompts, m_twitterFollowPrompts;
        /// <summary>
        /// GameProgress.IsLaboratoyAvailable sets this to true whenever it is called, so merely
        /// asking changes the saved state.
        /// </summary>
        public static bool m_hasEverUnlockedPimboLab;
        public static bool SpecialSharkLabAlert { get; set; }
        public static int m_numHighscoreAchieved, m_storeVisits, m_adsStartedCount, m_adsSessionsWithAnyAdShownCount;
        public static bool mCloudSaveBonusRewarded, IsAdsFree;

        /// <summary>Runs before news about special sharks may show.</summary>
        public static int m_playedSessionsNeededToUnlockSecretArea = 3;

        // The offer to go on after death: seconds to decide, limits for one run, and the gems for each rescue.
        public static int mSaveMe_SecondsToWait = 3, mSaveMe_MaxTotalSaves = 8, mSaveMe_MaxVideoAdsAllowed = 2;
        public static bool mSaveMe_LastSaveAtLastGemsSlot = true, mSaveMe_AdsSavesAdvanceGemsSlots,
            mSaveMe_FreeSavesAdvanceGemsSlots;
        /// <summary>
        /// ReadGemSlots replaces this array as a whole, so its length can change from 6 to anything
        /// between 1 and 9. Code that indexes it must go by Length.
        /// </summary>
        public static int[] mSaveMe_GemsSlotsCost = [1, 1, 2, 3, 5, 10];

        public static bool m_enabledContactButton = true, m_forceContactUsWebsite;
        /// <summary>
        /// Null as long as no setting names a version.
        /// </summary>
        public static string? m_forceContactUsWebsiteUntilVersion;
        public static string m_contactUsURL = "";

        /// <summary>What the coins of a run are multiplied by after a video, and for players without ads.</summary>
        public static int mEndGameVideoAdMultiplier = 2, mEndGameAdsFreeMultiplier = 2;

        /// <summary>Also set when the game comes back after a long time in the background.</summary>
        public static DateTime m_AppStartedOrResumedAt = Clock.LocalNow;

        /// <summary>Seconds.</summary>
        public static int m_vynLoginRetriesInterval = 30;

        public static int m_maxDaysAllowedForLiveEvent = 60;
    }

    private const int GemSlots = 9;

    /// <summary>Settings from outside replace the built-in ones; whatever is absent stays.</summary>
    public static void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        // The field goes in as fallback and comes back as result, so a second load without the key
        // keeps what the first one brought, not the built-in number. Passing by ref needs real
        // fields: turning one of them into a property stops this from compiling. The keys are
        // literals, so a field can be renamed without touching the settings.
        void Number(string key, ref int value) => value = provider.GetVariableInt("Biz." + key, value);
        void Flag(string key, ref bool value) => value = provider.GetVariableBoolean("Biz." + key, value);

        Number("SaveMe.SecondsToWait", ref BizLogic.mSaveMe_SecondsToWait);
        Number("SaveMe.MaxTotalSaves", ref BizLogic.mSaveMe_MaxTotalSaves);
        Number("SaveMe.MaxVideoAdsAllowed", ref BizLogic.mSaveMe_MaxVideoAdsAllowed);
        Flag("SaveMe.LastSaveAtLastGemsSlot", ref BizLogic.mSaveMe_LastSaveAtLastGemsSlot);
        Flag("SaveMe.AdsSavesAdvanceGemsSlots", ref BizLogic.mSaveMe_AdsSavesAdvanceGemsSlots);
        Flag("SaveMe.FreeSavesAdvanceGemsSlots", ref BizLogic.mSaveMe_FreeSavesAdvanceGemsSlots);
        ReadGemSlots(provider);
        Number("RateMe.MinDaysPlayed", ref GameInterstitialManager.m_rateMinDaysPlayed);
        Number("RateMe.MinGamesPlayed", ref GameInterstitialManager.m_rateMinGameLoops);
        Number("RateMe.MinSharkLevel", ref GameInterstitialManager.m_rateMinSharkProgression);
        Number("RateMe.MinSurvivalTimeOfLastGame", ref GameInterstitialManager.m_rateMinSurvivalTimeOfLastGame);
        Number("RateMe.MinGamesPlayedAfterReask", ref GameInterstitialManager.m_rateMinGameLoopsToReask);
        Flag("RateMe.OnlyAfterHighScore", ref GameInterstitialManager.m_rateOnlyAfterHighScore);
        Flag("RateMe.NotAtGrinding", ref GameInterstitialManager.m_rateNotAtGrinding);
        // This threshold is a double, which neither helper takes, so its key carries the "Biz."
        // prefix written out. The same goes for the two ContactUs texts below.
        GameInterstitialManager.m_daysSinceLastUpdateThreshold =
            provider.GetVariableDouble("Biz.RateMe.DaysSinceLastUpdate", GameInterstitialManager.m_daysSinceLastUpdateThreshold);
        Number("RateMe.GameLoopsSinceLastUpdate", ref GameInterstitialManager.m_gameLoopsSinceLastUpdateThreshold);
        Flag("ContactUs.EnabledSince610", ref BizLogic.m_enabledContactButton);
        Flag("ContactUs.ForceWebsite", ref BizLogic.m_forceContactUsWebsite);
        // Read as an object and turned into text, so a version that the settings hold as a bare
        // number is accepted too.
        BizLogic.m_forceContactUsWebsiteUntilVersion = provider.GetVariableObject("Biz.ContactUs.ForceWebsiteUntilVersion",
            BizLogic.m_forceContactUsWebsiteUntilVersion)?.ToString();
        BizLogic.m_contactUsURL = provider.GetVariableString("Biz.ContactUs.URL", BizLogic.m_contactUsURL);
        Number("EndGameVideoAdMultiplier", ref BizLogic.mEndGameVideoAdMultiplier);
        Number("EndGameAdsFreeMultiplier", ref BizLogic.mEndGameAdsFreeMultiplier);
        Number("vynLoginRetriesInterval", ref BizLogic.m_vynLoginRetriesInterval);
        Number("maxDaysAllowedForLiveEvent", ref BizLogic.m_maxDaysAllowedForLiveEvent);
    }

    /// <summary>
    /// Collects the prices into a new list first and swaps the array only at the end, so the
    /// built-in prices stay whole when the settings bring none.
    /// </summary>
    private static void ReadGemSlots(RemoteConfigManager provider)
    {
        var costs = new List<int>();
        // The keys count from 1 to 9, while the array they fill counts from 0.
        for (var slot = 1; slot <= GemSlots; slot++)
        {
            // The fallback of 0 marks a slot that is not set, which the check for at least 1 then
            // drops together with negative prices. Gaps close up: Slot1 = 2 and Slot3 = 5 without
            // a Slot2 give [2, 5].
            var cost = provider.GetVariableInt("Biz.SaveMe.GemsSlotsCost.Slot" + slot.ToString(CultureInfo.InvariantCulture), 0);
            if (cost >= 1) costs.Add(cost);
        }
        // The lists are not merged. A single Slot1 = 4 replaces all six built-in prices with [4],
        // and without any usable price the old array stays, so it never becomes empty here.
        if (costs.Count > 0) BizLogic.mSaveMe_GemsSlotsCost = [.. costs];
    }
}
