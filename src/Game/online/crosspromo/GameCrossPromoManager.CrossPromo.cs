/*
 * Tracks for one sibling game whether it is installed, how often the player was reminded of it and
 * whether its reward was given. Configure takes the limits from the settings, and
 * CanDisplayReminder decides whether a reminder may appear. CountReminder has to follow each one
 * shown, or neither the count nor the waiting time moves on. Save and Load carry the award, the
 * count and the next time; whether the game is installed is not saved but asked of the device
 * again.
 */
using System.Globalization;
using ZELK.Plugins.DeepLink;
using ZELK.Server;
using static ZELKAnalytics;

public sealed partial class GameCrossPromoManager
{
    /// <summary>One sibling game, and the item that installing it brings.</summary>
    public sealed class CrossPromo
    {
        private const int MinutesUntilFirstReminder = 15, UsualHoursBetweenReminders = 24, SecondsBetweenQueries = 10;

        /// <summary>Ten years: the calendar must not run out behind it.</summary>
        private const int MostHoursBetweenReminders = 87_600;

        public ECrossPromo name;
        public bool enabled, mUserHasBeenAwarded;
        public string shopItemToReward = "", mTargetAppId = "", mTargetAppMarketUrl = "", mTargetAppSecret = "";
        public string mTID_InstallTargetGame_Button = "", mTID_UnlockedTargetGame_Title = "", mTID_UnlockedTargetGame_Descr = "",
            mTID_UnlockedTargetGame_Refered = "";

        private int mNumPopupRemindersShown, mMaxPopupReminders = 5;
        private TimeSpan mReminderPopupCooldown = TimeSpan.FromHours(UsualHoursBetweenReminders);
        /// <summary>
        /// Holds for a new player; Load replaces it with the saved time.
        /// </summary>
        private DateTime mPopupAvailableDateTimeUtc = Clock.UtcNow.AddMinutes(MinutesUntilFirstReminder);
        private DateTime mTargetAppInstalledCalldownUtc = Clock.UtcNow;
        private bool mTargetAppInstalled;

        public bool IsTargetGameInstalled()
        {
            // Once found, the game counts as installed for as long as this object lives. Until
            // then the device is asked at most once in ten seconds, also counted from creation: a
            // call after 5 seconds returns false unasked, one after 11 seconds asks.
            if (mTargetAppInstalled || Clock.UtcNow <= mTargetAppInstalledCalldownUtc.AddSeconds(SecondsBetweenQueries)) return mTargetAppInstalled;
            mTargetAppInstalledCalldownUtc = Clock.UtcNow;
            return mTargetAppInstalled = DeepLinkBinding.ApplicationExists(mTargetAppId);
        }

        public void LaunchOrInstallTargetGame()
        {
            if (IsTargetGameInstalled()) DeepLinkBinding.OpenApplication(mTargetAppId, DeepLinkBinding.CROSS_PROMOTION_START_KEY, mTargetAppSecret);
            else DeepLinkBinding.OpenAppStore(mTargetAppMarketUrl);
        }

        /// <summary>
        /// Does not look at the flag itself, so a second call would give the item again; callers
        /// have to check first. Saving comes last so that the save holds both the flag and the
        /// item.
        /// </summary>
        public void AwardPromotion()
        {
            mUserHasBeenAwarded = true;
            Deza._Instance._InventoryManager.GiftItem(shopItemToReward, 1, FreeItemSource.CrossPromotion, autoEquip: true);
            ReportGameCrossPromoAction(name, EGamePromoAction.LocalRewardReceived, null, null, null);
            Deza.SaveGame();
        }

        /// <summary>
        /// The installation test stands last because it may have to ask the device.
        /// </summary>
        public bool CanDisplayReminder() => enabled && !mUserHasBeenAwarded && mNumPopupRemindersShown < mMaxPopupReminders
            && mPopupAvailableDateTimeUtc < Clock.UtcNow && !IsTargetGameInstalled();

        /// <summary>
        /// The next wait runs from now, with the cooldown in force at this moment.
        /// </summary>
        internal void CountReminder() =>
            (mNumPopupRemindersShown, mPopupAvailableDateTimeUtc) = (mNumPopupRemindersShown + 1, Clock.UtcNow + mReminderPopupCooldown);

        /// <summary>
        /// The last value is "True" when the game is not installed.
        /// </summary>
        internal void Report(EGamePromoAction action, string context) =>
            ReportGameCrossPromoAction(name, action, null, context, (!IsTargetGameInstalled()).ToString());

        internal void Configure(RemoteConfigManager provider)
        {
            mMaxPopupReminders = provider.GetVariableInt($"SM.{name}.MaxPopupReminders", mMaxPopupReminders);
            var hours = provider.GetVariableInt($"SM.{name}.FrequencyOfRemindersHours", -1);
            // Absent or negative hours mean 24, zero means no wait, and 100000 is cut to 87600.
            mReminderPopupCooldown = TimeSpan.FromHours(hours < 0 ? UsualHoursBetweenReminders : Math.Min(hours, MostHoursBetweenReminders));
            // Unlike the reminder limit, this does not keep its earlier value: without the setting
            // the promotion is off.
            enabled = provider.GetVariableBoolean($"SM.{name}.Enabled", false);
        }

        // ---- its part of the save

        private string AwardedKey => name + ".UserHasBeenAwarded";
        /// <summary>
        /// The keys contain the enum member's name, so renaming a member loses its saved state.
        /// </summary>
        private string RemindersKey => name + ".NumPopupRemindersShown";
        private string NextReminderKey => name + ".PopupAvailableFileTimeUtc";

        internal void Save(ValueMap data)
        {
            // Written only when true; Load leaves the flag alone when the key is absent.
            if (mUserHasBeenAwarded) data[AwardedKey] = true;
            data[RemindersKey] = mNumPopupRemindersShown;
            // A present-day file time is about 1.3e17, beyond the 2^53 up to which a double holds
            // every whole number; text keeps all digits.
            data[NextReminderKey] = mPopupAvailableDateTimeUtc.ToFileTimeUtc().ToString(CultureInfo.InvariantCulture);
        }

        /// <summary>What is absent or damaged stays as it is.</summary>
        internal void Load(ValueMap data)
        {
            mUserHasBeenAwarded = Members.AsFlag(data.GetValueOrDefault(AwardedKey)) ?? mUserHasBeenAwarded;
            mNumPopupRemindersShown = Members.AsInt(data.GetValueOrDefault(RemindersKey)) ?? mNumPopupRemindersShown;
            // FromFileTimeUtc throws outside this range, so a damaged time is ignored and the
            // current one stays.
            if (Members.AsLong(data.GetValueOrDefault(NextReminderKey)) is { } time && time >= 0 && time <= DateTime.MaxValue.ToFileTimeUtc())
            {
                mPopupAvailableDateTimeUtc = DateTime.FromFileTimeUtc(time);
            }
        }
    }
}
