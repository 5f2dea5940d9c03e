/*
 * Decides which notifications are due and when. UpdateAllNotifications marks all old entries for
 * removal, and planning then clears the mark on those that still apply. Each category supplies its
 * own base time and placeholder texts before TryAddNotification checks criteria, hour and lead
 * time. Afterwards each day's entries are thinned out by priority, marked ones are deleted, and
 * the rest goes to the engine. The entry list and LocalizationKeys are shared by these steps, so
 * their order matters.
 */
using System.Globalization;
using System.Linq;
using ZELK.LiveEvents;

public sealed partial class LocalNotificationsManager
{
    private const int LeastSecondsAhead = 10, MostDaysWithoutReward = 1000;

    private static int DaysSinceDailyReward => DailyRewardManager.Instance.CalcDailyRewardDaysPassed();

    /// <summary>Plans all notifications anew, and hands them to the platform.</summary>
    public void UpdateAllNotifications()
    {
        // When inactive or without an engine, neither the list nor the platform's schedule is
        // touched.
        if (!mNotificationsActive || engine == null) return;
        // Entries that no definition renews below keep this mark and are dropped, such as those of
        // an event that has ended.
        foreach (var entry in mAllNotifications) entry.toBeRemoved = true;
        foreach (var def in mAllNotifDefs.Values) if (def.Enabled) Plan(def);
        var today = Clock.LocalNow.Date;
        // Days count from today's midnight: at 15:00, an entry for 9:00 tomorrow lies 33 hours
        // after it and falls in day 1. GroupBy reads the whole list before it yields the first
        // group, so marks set in the loop do not disturb it.
        foreach (var day in mAllNotifications.Where(static entry => !entry.toBeRemoved).GroupBy(entry => (entry.notifyAt - today).Days))
        {
            if (day.Count() > 1) ThinOut([.. day.OrderByDescending(static entry => entry.def.Priority)]);
        }
        mAllNotifications.RemoveAll(static entry => entry.toBeRemoved);
        // An empty list is sent too, so that it replaces what was scheduled earlier.
        engine.SyncWithNativeCode(mAllNotifications);
    }

    public bool TryAddNotification(NotifDefs def) => TryAddNotification(def, Clock.LocalNow);

    /// <summary>False when the player does not meet its criteria, or its time is too soon or outside the hours of arrival.</summary>
    public bool TryAddNotification(NotifDefs def, DateTime baseTime)
    {
        // The three named starts ignore baseTime; an event's or offer's end counts only for other
        // values.
        var start = def.TimeStart switch
        {
            ETimeStart.Tomorrow => DailyRewardManager.Instance.CalcDailyRewardDateTimeBaseTomorrow(),
            ETimeStart.AppClosed => Clock.LocalNow,
            ETimeStart.AppStarted => GameProgress.BizLogic.m_AppStartedOrResumedAt,
            _ => baseTime,
        };
        if (!MeetsCriteria(def)) return false;
        var notifyAt = start.AddSeconds(def.DelayedSeconds);
        // Seconds are left out: 21:59:59 counts as 79140.
        var secondOfDay = notifyAt.Hour * 3600 + notifyAt.Minute * 60;
        // The start belongs to the range and the end does not: with 36000 and 79200, 10:00 passes
        // and 22:00 fails. A time outside is refused, not moved.
        if (secondOfDay < mArrivalTimeRangeIni || secondOfDay >= mArrivalTimeRangeEnd) return false;
        // Exactly ten seconds ahead is still too soon.
        if (notifyAt <= Clock.LocalNow.AddSeconds(LeastSecondsAhead)) return false;
        SetNotification(def, notifyAt, ParseLocalizationKeys(Localization.Get(def.TID)));
        return true;
    }

    /// <summary>
    /// Category and sku allow one entry each, so an existing one is reused and its mark for removal
    /// cleared.
    /// </summary>
    public void SetNotification(NotifDefs def, DateTime notifyAt, string message)
    {
        var entry = FindNotification(def.Category, def.Sku);
        if (entry == null) mAllNotifications.Add(entry = new NotifEntry(def));
        entry.def = def;
        entry.notifyAt = notifyAt;
        entry.message = message;
        entry.toBeRemoved = false;
    }

    public NotifEntry? FindNotification(ECategories cat, string sku) =>
        mAllNotifications.Find(entry => entry.def.Category == cat && entry.def.Sku == sku);

    /// <summary>Fills in placeholders such as {LiveEventScore}; those without a value stay.</summary>
    public string ParseLocalizationKeys(string input)
    {
        // The tripled braces yield the key's name within single braces, as in {LiveEventName}.
        foreach (var key in Enum.GetValues<ELocKey>())
        {
            if (LocalizationKeys.TryGetValue(key, out var value)) input = input.Replace($"{{{key}}}", value, StringComparison.Ordinal);
        }
        return input;
    }

    private void Plan(NotifDefs def)
    {
        switch (def.Category)
        {
            // The condition on the days belongs to DailyReward alone; Retention and Inactivity are
            // planned regardless.
            case ECategories.Retention or ECategories.Inactivity:
            case ECategories.DailyReward when DaysSinceDailyReward <= MostDaysWithoutReward: TryAddNotification(def); break;
            case ECategories.LiveEvents: PlanLiveEvent(def); break;
            case ECategories.PromoOffers: PlanPromotion(def); break;
            case ECategories.SharkDiscounts: PlanDiscount(def); break;
        }
    }

    private void PlanLiveEvent(NotifDefs def)
    {
        var events = LiveEventsManager.Instance;
        if (events.CurrentLiveEvent is not { Active: true, ScoreToPost: >= 1 } liveEvent) return;
        // The placeholders must be filled before TryAddNotification, which builds the message at
        // once.
        LocalizationKeys[ELocKey.LiveEventName] = liveEvent.GetLocalisedEventName();
        LocalizationKeys[ELocKey.LiveEventScore] = liveEvent.ScoreToPost.ToString(CultureInfo.InvariantCulture);
        LocalizationKeys[ELocKey.LiveEventScoreUnit] = liveEvent.GetLocalisedEatTarget();
        TryAddNotification(def, events.ServerTimeToClientTime(liveEvent.EndDate));
    }

    private void PlanPromotion(NotifDefs def)
    {
        if (AgeGateManager.Instance.IsUserAChild() || AgeGateManager.Instance.IsAdultWithAnalyticsOUT()) return;
        var promo = NewsPromoManager.Instance.GetPromoToShow(NewsPromoManager.Zones.any, dontDebugLog: true);
        // Only a promotion that has been viewed at least once is planned.
        if (promo is { numberOfViews: >= 1 }) TryAddNotification(def, promo.endDateTime);
    }

    private void PlanDiscount(NotifDefs def)
    {
        var discount = SharkDiscountsManager.Instance.FindSharkWithDiscount(false);
        // The pattern also fails for null, so the call to IsAlive has an object.
        if (discount is not { notificationPopupShown: true } || !discount.IsAlive()) return;
        var shark = Deza._Instance._SharkStats.GetStats(discount.sharkType)!;
        // A shark whose purchase is locked uses the discount in gems, any other the one in coins.
        // A share of 0.25 becomes "25"; the cast cuts off fractions.
        var share = shark.progress.buyLocked ? discount.gemsDiscount : discount.coinsDiscount;
        LocalizationKeys[ELocKey.SharkDiscountName] = shark.LocalisedName;
        LocalizationKeys[ELocKey.SharkDiscountPercent] = ((int)(share * 100)).ToString(CultureInfo.InvariantCulture);
        TryAddNotification(def, discount.localEndDate);
    }

    private static bool MeetsCriteria(NotifDefs def)
    {
        if (def.Criteria is not { } criteria) return true;
        // A missing key, or a value other than the boolean true, sets no condition.
        if (criteria.GetValueOrDefault("mustOwnTodaysChest") is true && DaysSinceDailyReward >= 1) return false;
        // The days are widened to long before multiplying, so a large count cannot overflow an
        // int.
        if (criteria.TryParseTimeToSeconds("uncollectedChestTime", out var seconds) && (long)DaysSinceDailyReward * SecondsPerDay < seconds) return false;
        return GameProgress.MeetsCriteria(criteria, $"[LocalNotifications] '{def.Category}.{def.Sku}'");
    }

    /// <summary>Of one day's entries, the most important first, marks those that come too close to a kept one, or are too many.</summary>
    private void ThinOut(List<NotifEntry> day)
    {
        var kept = new List<NotifEntry>();
        foreach (var entry in day)
        {
            // Only kept entries count. With a cooldown of 3600 and one kept at 12:00, 12:59 is
            // marked and 13:00 stays, if the day's maximum allows it.
            entry.toBeRemoved = kept.Count >= mMaxDailyNotifications
                || kept.Exists(other => (int)(other.notifyAt - entry.notifyAt).Duration().TotalSeconds < mCooldownTime);
            if (!entry.toBeRemoved) kept.Add(entry);
        }
    }
}
