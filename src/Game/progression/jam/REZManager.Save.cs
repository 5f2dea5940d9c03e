/*
 * Moves the progress of the clean-up between the fields and a map for the save. Load keeps the map
 * until the configuration is there, and ReadPersistence then spreads it over the counters, tracks
 * and zones; Save builds the same keys again. Both go through Tracks, so a change of prefix there
 * alters reading and writing together, and progress saved under the old keys is no longer found.
 */
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>Its part of the save lies under the id of its event, so that another event begins from nothing.</summary>
public sealed partial class REZManager
{
    private const string SpawnersKey = "GGJamTrashSpawnerCollected";

    /// <summary>The save usually comes before the configuration, and is read when both are there.</summary>
    public void Load(ValueMap? dict)
    {
        mPersistenceData = dict;
        if (mRemoteConfigLoaded) ReadPersistence();
    }

    /// <summary>Without a configuration it gives back what it was given.</summary>
    public ValueMap? Save()
    {
        // An empty map is given back as null, so an event without progress adds nothing.
        if (!Enabled) return mPersistenceData is { Count: > 0 } ? mPersistenceData : null;
        var data = new ValueMap { ["TotalGarbageCollected"] = GarbageCollected, ["GGJamRunsDone"] = GameRunsDone, ["GGJamStartedAtRun"] = StartedAtRun };
        // Keys carry the position of a step, as in "Level1INVADERRewardGiven0", so moving steps in
        // the configuration moves their flags to other rewards.
        foreach (var (prefix, track) in Tracks())
        {
            for (var i = 0; i < track.Count; i++)
            {
                (data[$"{prefix}RewardGiven{i}"], data[$"{prefix}RewardGivenType{i}"]) = (track[i].mGiven, track[i].mGivenType);
            }
        }
        for (var i = 0; i < m_areasData.Count; i++)
        {
            (data["ZoneGarbageCollected" + i], data["ZoneBossDefeated" + i]) = (m_areasData[i].mGarbageCollected, m_areasData[i].mBossDefeated);
        }
        data[SpawnersKey] = string.Join('|', mTrashSpawnersCollected);
        return new ValueMap { [m_eventId] = data };
    }

    private void ReadPersistence()
    {
        if (mPersistenceData == null) return;
        // An event that the save doesn't know gives an empty map, and the values below then fall
        // back to their defaults.
        var data = new NestedDictionary(mPersistenceData.GetValueOrDefault(m_eventId) as ValueMap ?? []);
        GarbageCollected = (float)data.GetDouble("TotalGarbageCollected", 0);
        GameRunsDone = data.GetInt("GGJamRunsDone", 0);
        StartedAtRun = data.GetInt("GGJamStartedAtRun", 0);
        // Zero makes CurrentRewadIndex fetch the level from the user data at its next use.
        mCurrentRewadIndex = 0;
        foreach (var (prefix, track) in Tracks())
        {
            for (var i = 0; i < track.Count; i++)
            {
                track[i].mGiven = data.GetBool($"{prefix}RewardGiven{i}", false);
                track[i].mGivenType = data.GetString($"{prefix}RewardGivenType{i}", "");
            }
        }
        for (var i = 0; i < m_areasData.Count; i++)
        {
            m_areasData[i].mGarbageCollected = data.GetInt("ZoneGarbageCollected" + i, 0);
            m_areasData[i].mBossDefeated = data.GetBool("ZoneBossDefeated" + i, false);
        }
        // Dropping empty parts matters for an empty text, which would otherwise give one spawner
        // with an empty name.
        mTrashSpawnersCollected = [.. data.GetString(SpawnersKey, "").Split('|', StringSplitOptions.RemoveEmptyEntries)];
    }

    /// <summary>All tracks, each with what its keys begin with.</summary>
    private IEnumerable<(string Prefix, List<Reward> Track)> Tracks()
    {
        foreach (var (level, track) in mInvaderRewards) yield return (level + "INVADER", track);
        foreach (var (level, track) in mInvaderIapRewards) yield return (level + "INVADERIAP", track);
        yield return ("IAP", mIapRewards);
        yield return ("", mRewards);
    }
}
