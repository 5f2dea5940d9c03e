/// <summary>Where discounts come from.</summary>
public sealed partial class SharkDiscountsManager
{
    private const string Experiment = "AB-Test";
    private const int DaysOfRemoteDiscount = 5;

    /// <summary>Each call gives the entries a fresh end.</summary>
    public void ApplyDiscountsFromRemoteConfig()
    {
        // A missing variable yields the null default, which is no ValueMap, so nothing is added.
        if (RemoteConfigManager.Instance.GetVariableObject("SharkDiscounts.Discounts", null) is not ValueMap entries) return;
        foreach (var (eventID, entry) in entries)
        {
            if (entry is ValueMap record) AddSharkDiscount(record, eventID, Clock.LocalNow.AddDays(DaysOfRemoteDiscount));
            else Refuse(eventID, "it is no object");
        }
    }

    /// <summary>Adds a discount as settings and events write it; false when it is not for this player.</summary>
    public bool AddSharkDiscount(ValueMap json, string eventID, DateTime localEndDate)
    {
        // Badly formed values end as a logged refusal, so one bad entry doesn't keep the loop over
        // the remote settings from reaching the next. Other exceptions still go up to the caller.
        try { return AddRecord(new NestedDictionary(json), eventID, localEndDate); }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
        {
            return Refuse(eventID, e.Message);
        }
    }

    private bool AddRecord(NestedDictionary record, string eventID, DateTime end)
    {
        // This comes before any value is read, because Applies may write the values of the
        // player's test group into this same record.
        if (!Applies(record, eventID)) return false;
        var shark = SharkStats.ParseSharkType(record.GetString("Shark", ""));
        var (gems, coins) = ((float)record.GetDouble("HardCurrencyDiscount", 0), (float)record.GetDouble("SoftCurrencyDiscount", 0));
        // Written as "not above 0" so that NaN is turned away too. These cases return false
        // without a log entry.
        if (shark == SharkType.none || !(gems > 0 || coins > 0)) return false;
        // A duration can only bring the end forward; without one the caller's end stands.
        if (record.GetString("Duration", "") is { Length: > 0 } duration) end = Cap(end, eventID, MyUtils.TimeToSeconds(duration));
        // A price left out arrives as -1, which makes Price work it out from the share.
        return AddSharkDiscount(shark, gems, coins, end, eventID, record.GetInt("HardCurrencyPriceAfterDiscount", -1),
            record.GetInt("SoftCurrencyPriceAfterDiscount", -1), record.GetInt("Priority", 0), record.GetBool("NewUserOnly", false),
            record.GetBool("DisableLiveEvents", false), false);
    }

    /// <summary>The player's group of an experiment writes its values into the record first.</summary>
    private static bool Applies(NestedDictionary record, string eventID)
    {
        // A record without a version counts as 1; one newer than this code knows is passed over in
        // silence.
        if (record.GetInt("JSONVersion", 1) > JSONVersion) return false;
        if (record.ContainsKey(Experiment) && new ABTestEntry(record, null, Experiment, eventID) is { Enabled: true } test)
        {
            ABTestEntry.OverrideValues(test.GetGroupParams(), record, "", SHARK_DISCOUNT_TAG);
        }
        // Read after the override, so a test group can switch a discount on or off or change its
        // criteria. A record without criteria applies to everyone.
        return !record.GetBool("Disabled", false) && (record.GetDictionary("Criteria", null) is not { } criteria
            || GameProgress.MeetsCriteria(criteria, SHARK_DISCOUNT_TAG + "Criteria: "));
    }

    /// <summary>A duration counts from the first time the player saw this event.</summary>
    private static DateTime Cap(DateTime end, string eventID, int seconds)
    {
        var key = SHARK_DISCOUNT_STARTED_AT_KEY + eventID;
        // 0 means not seen yet. The first start is kept, so a later call with a fresh end gains
        // nothing: first seen at 10:00 with 3600 seconds, the offer ends at 11:00 however often it
        // is added.
        if (Preferences.Number(key) == 0) Preferences.Set(key, Util.GetUnixTimestamp(Clock.LocalNow));
        var last = DateTime.UnixEpoch.AddSeconds((long)Preferences.Number(key) + seconds);
        return last < end ? last : end;
    }

    /// <summary>Takes the place of an earlier discount for this shark. A price below 1 is worked out from its share.</summary>
    public bool AddSharkDiscount(SharkType shark, float gemsDiscount, float coinsDiscount, DateTime localEndDate, string eventID,
        int gemsWithDiscount, int coinsWithDiscount, int priority, bool newUserOnly, bool disableLiveEvents, bool isSimulated)
    {
        if (Deza._Instance._SharkStats.GetStats(shark) is not { } stats || localEndDate <= Clock.LocalNow) return false;
        // With neither lock left there is nothing to buy, and IsOnOffer would be false at once, as
        // it asks for playLocked.
        if (stats.progress is { buyLocked: false, playLocked: false } || !(gemsDiscount > 0 || coinsDiscount > 0)) return false;
        // A share of exactly 1 is let through and gives a price of 0.
        if (gemsDiscount > 1 || coinsDiscount > 1) return Refuse(eventID, "it takes off more than the whole price");
        // The prices set below follow Price: a given price of 1 or more is used as it is,
        // otherwise 250 at a share of 0.25 gives 187.5, cut to 187. A currency without a discount
        // gets 0, which is no real price.
        var discount = new SharkDiscount { sharkType = shark, eventID = eventID, localEndDate = localEndDate, priority = priority };
        (discount.gemsDiscount, discount.gemsWithDiscount) = (gemsDiscount, Price(stats.premiumCost, gemsDiscount, gemsWithDiscount));
        (discount.coinsDiscount, discount.coinsWithDiscount) = (coinsDiscount, Price(stats.cost, coinsDiscount, coinsWithDiscount));
        // The flag also chooses the dictionary, so a shark can have a new-user discount and a
        // common one side by side; a later one replaces only its own kind.
        discount.newUserOnly = newUserOnly;
        discount.disableLiveEvents = disableLiveEvents;
        discount.isSimulated = isSimulated;
        // Each add builds a new object, so an earlier acceptance has to be read back from the
        // preferences.
        discount.notificationPopupAccepted = Preferences.Number(SHARK_DISCOUNT_NOTIFICATION_DISPLAYED_KEY + eventID) != 0;
        (newUserOnly ? mAllNewUserDiscounts : mAllCommonDiscounts)[shark] = discount;
        return true;
    }

    /// <summary>In single precision: with doubles 100 gems at 0.3 would be 69.</summary>
    private static int Price(int regular, float share, int given) => !(share > 0) ? 0 : given >= 1 ? given : (int)(regular - regular * share);

    /// <summary>The same entries come again and again, so each is logged once.</summary>
    private bool Refuse(string eventID, string why)
    {
        // Add is false for an ID already in the set, so a second reason for the same event isn't
        // logged either. The result is false in both cases, which lets callers return it directly.
        if (refusedAloud.Add(eventID)) ZELK.ZELKLogger.LogError($"{SHARK_DISCOUNT_TAG}'{eventID}' is skipped: {why}");
        return false;
    }
}
