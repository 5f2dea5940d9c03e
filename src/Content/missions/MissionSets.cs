/*
 * Builds the mission manager from the records of missions.json. Build sorts the entries into one
 * set for each shark and gives each mission its own object, Make turns an entry into a mission,
 * and Rule reads its two conditions. A rule that cannot be read is logged and replaced, so that
 * the other missions still load.
 */
using System.IO;
using ZELK.MissionSystem;
using ZELK.MissionSystem.EventCriteria;
using Node = ZELK.MissionSystem.EventCriteria.Criteria;

namespace SharkTide.Content.missions;

/// <summary>The keeper of all missions, with an object for each.</summary>
internal static class MissionSets
{
    [Template("Prefabs/Managers/MissionAchievementsManager")]
    private static void Build(Thing root)
    {
        var sets = root.Add<MissionAchievementsManager>().m_sets;
        foreach (var entry in DataFile.Records<MissionEntry>(MissionEntry.File))
        {
            // A set is made when its shark first turns up, so the entries of one shark need not
            // stand together.
            var set = sets.Find(it => it.shark == entry.shark);
            if (set == null) sets.Add(set = new() { shark = entry.shark });
            // New missions go to the end, which keeps the order of the data within each set.
            set.missions = [.. set.missions, Make(new Thing(entry.id, root), entry)];
        }
    }

    /// <summary>
    /// An entry that has both gems and coins pays the gems only.
    /// </summary>
    private static EventSumMission Make(Thing thing, MissionEntry entry)
    {
        // The kind of mission hangs on the two times: "within" wins if both are set, and with
        // neither above zero there is no time limit.
        var mission = entry.within > 0 ? Timed<TimeLimitEventSumMission>(thing, entry.within)
            : entry.before > 0 ? Timed<LapseTimeLimitEventSumMission>(thing, entry.before) : thing.Add<EventSumMission>();
        mission.Name = mission.ReportComplete = entry.id + "_NAME";
        (mission.Description, mission.requiredEventQuantity) = (entry.id + "_DESC", entry.count);
        (mission.m_eventCriteria, mission.m_resetCriteria) = (Rule(entry, "when", entry.when), Rule(entry, "reset", entry.reset));
        (mission.rewardType, mission.rewardAmount, mission.m_SfxCompletion) = entry.gems > 0
            ? (NewMission.RewardType.eGems, entry.gems, Sfx.sfx_MissionComplete01)
            : (NewMission.RewardType.eCoins, entry.coins, Sfx.sfx_MissionComplete);
        return mission;
    }

    private static EventSumMission Timed<T>(Thing thing, float seconds) where T : TimedEventSumMission, new()
    {
        var mission = thing.Add<T>();
        (mission.TimeWindow, mission.m_timeInSeconds) = (seconds, true);
        return mission;
    }

    /// <summary>A mission with a wrong rule is never met, but keeps its place: the save goes by places.</summary>
    private static Node? Rule(MissionEntry entry, string field, string text)
    {
        // No text means no condition and gives null, which is not the same as the empty Or of a
        // faulty rule.
        try { return text == "" ? null : CriteriaNotation.Read(text); }
        catch (FormatException fault)
        {
            var lines = File.ReadAllLines(GameData.File(MissionEntry.File)!);
            var line = 1 + Array.FindIndex(lines, it => it.Contains($"\"{entry.id}\""));
            Log.Error($"data/{MissionEntry.File}, line {line}, {field}: {fault.Message}");
            return new Or();
        }
    }
}
