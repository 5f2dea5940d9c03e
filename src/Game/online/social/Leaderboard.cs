using ZELK.LiveEvents;
using ZELK.Server;

/// <summary>The ranking of a live event.</summary>
public sealed class Leaderboard
{
    private readonly List<Entry> m_leaderboardEntries = [];

    public List<Entry> LeaderboardEntries => m_leaderboardEntries;

    /// <summary>One player's row.</summary>
    public sealed class Entry(string m_zelkID, string m_name, long m_score, float m_percentile, long m_rank)
    {
        public string ZELKID => m_zelkID;
        public string Name => m_name;
        public long Score => m_score;

        /// <summary>In whole percent; 1 is the top.</summary>
        public float Percentile => m_percentile;

        public long Rank => m_rank;
        public LiveEvent? LiveEvent { get; set; }

        /// <summary>Null, and a line in the log, when a member is missing or of the wrong kind.</summary>
        public static Entry? Parse(LiveEvent? liveEvent, ValueMap data)
        {
            if (Members.AsText(data.GetValueOrDefault("zelkID")) is not { } id) return Refuse("zelkID");
            if (Members.AsText(data.GetValueOrDefault("name")) is not { } name) return Refuse("name");
            if (Members.AsLong(data.GetValueOrDefault("score")) is not { } score) return Refuse("score");
            if (Members.AsLong(data.GetValueOrDefault("position")) is not { } rank) return Refuse("position");
            if (Members.AsNumber(data.GetValueOrDefault("percentile")) is not { } share) return Refuse("percentile");
            // Rounded first, because 0.07 times 100 is a little more than 7.
            return new Entry(id, name, score, (float)Math.Max(1, Math.Ceiling(Math.Round(share * 100, 4))), rank) { LiveEvent = liveEvent };
        }

        private static Entry? Refuse(string member)
        {
            ZELK.ZELKLogger.LogError($"[LiveEvents] Failed to parse '{member}'");
            return null;
        }
    }
}
