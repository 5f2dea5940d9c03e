/*
 * Turns the configuration of an event into the tracks, zones and levels that the rest of the class
 * works from. InitREZ hands the block to Configure, which reads the values into locals and checks
 * them before it fills the fields. A bad value is thrown as an exception, which InitREZ logs, and
 * Enabled is then not set. After a good read InitREZ takes the id and dates of the event and calls
 * ReadPersistence, which needs that id and the finished lists to put saved progress back.
 */
using System.IO;
using System.Linq;
using ZELK;
using ZELK.LiveEvents;
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>Reads the block of its event. The order of its keys is the order of steps, zones and levels.</summary>
public sealed partial class REZManager
{
    /// <summary>The first block of a process counts. A faulty one leaves the clean-up off, and its progress in the save.</summary>
    public void InitREZ(ValueMap dict, LiveEvent liveEvent)
    {
        // A later block is ignored once one has been accepted, but after a faulty one the next
        // call may still try.
        if (Enabled) return;
        try
        {
            Configure(new NestedDictionary(dict));
        }
        catch (Exception e) when (e is InvalidDataException or InvalidCastException or FormatException or OverflowException)
        {
            ZELKLogger.LogError($"The clean-up of event '{liveEvent.EventId}' stays off: {e.Message}");
            return;
        }
        m_startDate = liveEvent.StartDate;
        m_endDate = liveEvent.EndDate;
        m_eventId = liveEvent.EventId;
        // Load looks at mRemoteConfigLoaded, so a save that arrives after this point is read at
        // once, and one that came earlier is read by the next call.
        Enabled = mRemoteConfigLoaded = true;
        ReadPersistence();
        // This has to follow ReadPersistence, which puts 0 here when the save knows no starting
        // run; a saved number is kept.
        if (StartedAtRun == 0) StartedAtRun = ZELKAnalytics.m_GameLoopCount;
    }

    /// <summary>Nothing is kept before all of it has been read.</summary>
    private void Configure(NestedDictionary block)
    {
        var levels = Entries(block, "InvaderRewards").ConvertAll(static level => ReadLevel(level.Key, level.Value));
        var (free, paid) = (ReadTrack(block, "Rewards"), ReadTrack(block, "RewardIaps"));
        var zones = Entries(block, "Zones").ConvertAll(static zone => new REZAreaData
        {
            mSku = zone.Key, mAmountToCollect = zone.Value.GetInt("AmountToCollect", 0), m_tidName = zone.Value.GetString("TidName", ""),
        });
        if (free.Count == 0 || zones.Count == 0) throw new InvalidDataException("it needs \"Rewards\" and \"Zones\"");
        // Both tracks share these numbers, so the longer one decides: 10 free and 8 paid steps
        // need at least 10.
        var shares = Shares(block, "RewardsCollectPercentage", Math.Max(free.Count, paid.Count));
        var gauge = Shares(block, "GarbageFakeProgress", 1);
        // Five steps need six numbers, because the progress bar reads the share at a step's index
        // and at the one after it, up to index 5. Without levels the list may be missing.
        m_rewardsHonorToCollect = Shares(block, "InvaderCollectPercentage", levels.Count > 0 ? StepsOfRoad + 1 : 0);

        mRewards = free;
        mIapRewards = paid;
        m_areasData = zones;
        m_rewardsGarbageToCollect = shares;
        mGarbageFakeProgress = gauge;
        TotalGarbageToCollect = zones.Sum(static zone => zone.mAmountToCollect);
        // ChooseLevel turns a position in this list into a level number from 1, and the
        // dictionaries are then asked for "Level" and that number, so the second key has to be
        // "Level2".
        InvaderSharkTypes = levels.ConvertAll(static level => level.From);
        InvaderHonors = levels.ToDictionary(static level => level.Key, static level => level.Honors);
        mInvaderRewards = levels.ToDictionary(static level => level.Key, static level => level.Free);
        mInvaderIapRewards = levels.ToDictionary(static level => level.Key, static level => level.Paid);
    }

    private static (string Key, SharkType From, int[] Honors, List<Reward> Free, List<Reward> Paid) ReadLevel(string key, NestedDictionary level)
    {
        var (honors, free, paid) = (new int[StepsOfRoad], new List<Reward>(), new List<Reward>());
        foreach (var (name, value) in level.Data)
        {
            if (name == "minSharkType") continue;
            var step = Node(value, $"{key}.{name}");
            // "InvaderReward3" puts its honor at index 2. A name without a number from 1 to 5 sets
            // no honor, though its rewards are still added.
            if (int.TryParse(name.Replace("InvaderReward", ""), out var n) && n is >= 1 and <= StepsOfRoad) honors[n - 1] = step.GetInt("Honor", 0);
            // The free reward lies in "Normal", while the paid one is read from the step itself.
            // The free one gets itself as its alternative, so RewardFace shows the same name and
            // amount to a player who owns the item.
            var normal = Reward.Parse(Node(step.GetObject("Normal", null), $"{key}.{name}.Normal").Data);
            (normal.mAltSku, normal.mAltAmount) = (normal.mSku, normal.mAmount);
            free.Add(normal);
            paid.Add(Reward.Parse(step.Data));
        }
        var from = SharkStats.ParseSharkType(level.GetString("minSharkType", ""));
        if (free.Count != StepsOfRoad || from == SharkType.none) throw new InvalidDataException($"\"{key}\" needs a shark and {StepsOfRoad} steps");
        return (key, from, honors, free, paid);
    }

    private static List<Reward> ReadTrack(NestedDictionary block, string key) => Entries(block, key).ConvertAll(static step => Reward.Parse(step.Value.Data));

    private static List<(string Key, NestedDictionary Value)> Entries(NestedDictionary block, string key) =>
        [.. (block.GetDictionary(key, null) ?? []).Select(entry => (entry.Key, Node(entry.Value, $"{key}.{entry.Key}")))];

    /// <summary>
    /// Null and a value of another type both end here, since the cast gives null for either. The
    /// path in the message leads to the faulty entry.
    /// </summary>
    private static NestedDictionary Node(object? value, string path) =>
        new(value as ValueMap ?? throw new InvalidDataException($"\"{path}\" is no object"));

    private static float[] Shares(NestedDictionary block, string key, int least)
    {
        // "25,50,100" becomes 0.25, 0.5 and 1. A missing text counts as no numbers, which passes
        // only if none are required.
        var percents = block.GetString(key, "") is { Length: > 0 } text ? ZELKUtilities.StringToArray<float>(text, ',') : [];
        if (percents.Length < least) throw new InvalidDataException($"\"{key}\" needs {least} numbers");
        return Array.ConvertAll(percents, static percent => percent / 100);
    }
}
