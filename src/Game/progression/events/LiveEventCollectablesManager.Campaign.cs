/*
 * Holds the rules of one campaign and the player's progress in it. The constructor takes the rules
 * from a settings block and the id and dates from the live event; Load then lays the saved
 * progress over them, and Save gives it back. The days begun since the start decide how many
 * pieces are open, while the pieces collected decide how many steps of the road are reached.
 */
using System.Linq;
using ZELK.LiveEvents;

public sealed partial class LiveEventCollectablesManager
{
    /// <summary>What a campaign asks for and gives, and how far the player is. Its dates are on the player's clock.</summary>
    public sealed class LiveEventCollectables
    {
        /// <summary>One step of a road: coins, gems or an item, and what he gets who owns that already.</summary>
        public sealed class Reward
        {
            public string mSku = "", mAltSku = "";
            public int mAmount, mAltAmount;
            public bool mGiven;

            /// <summary>"FirstReward" or "AltReward" once it is given.</summary>
            public string mGivenType = "";

            /// <summary>
            /// Missing keys become empty text or 0 and do not reject the step. The given state is
            /// left for Load to fill.
            /// </summary>
            public static Reward Parse(ValueMap data)
            {
                var step = new NestedDictionary(data);
                return new Reward
                {
                    mSku = step.GetString("Sku", ""), mAmount = step.GetInt("Amount", 0),
                    mAltSku = step.GetString("AltSku", ""), mAltAmount = step.GetInt("AltAmount", 0),
                };
            }
        }

        public string m_id, m_sku, m_tidTitle, m_tidDesc, m_collectablePrefabName, m_iconName;
        public DateTime m_startDate, m_endDate;
        public int m_collectablesToCollectPerInterval, m_totalItemsCollected, m_maxCollectablesToCollect;
        /// <summary>
        /// A campaign without a save starts at the present loop count, which makes RunNumber 1.
        /// </summary>
        public int m_startedAtRun = ZELKAnalytics.m_GameLoopCount;
        public float m_timeInterval;
        public Reward[] m_rewards;

        public LiveEventCollectables(NestedDictionary block, LiveEvent liveEvent)
        {
            (m_id, m_sku) = (liveEvent.EventId, block.GetString("Sku", ""));
            (m_tidTitle, m_tidDesc) = (block.GetString("TidTitle", ""), block.GetString("TidDescription", ""));
            (m_collectablePrefabName, m_iconName) = (block.GetString("PrefabName", ""), block.GetString("IconName", ""));
            m_maxCollectablesToCollect = block.GetInt("CollectablesCount", 0);
            m_collectablesToCollectPerInterval = block.GetInt("CollectablesPerInterval", 0);
            m_timeInterval = (float)block.GetDouble("TimeInteval", 0);
            m_startDate = LiveEventsManager.Instance.ServerTimeToClientTime(liveEvent.StartDate);
            m_endDate = LiveEventsManager.Instance.ServerTimeToClientTime(liveEvent.EndDate);
            // No Rewards block means an empty road. Load and Save know a step only by its index,
            // so a changed order in the settings moves the given marks to other steps.
            m_rewards = [.. (block.GetDictionary("Rewards", null) ?? [])
                .Select(static step => Reward.Parse(step.Value as ValueMap ?? throw new FormatException($"The reward '{step.Key}' is no object")))];
        }

        /// <summary>
        /// The cast cuts fractions towards zero, so both ends are included and up to a second
        /// beyond them still counts: -0.9 becomes 0.
        /// </summary>
        public bool IsActive => (long)(Clock.LocalNow - m_startDate).TotalSeconds >= 0 && (long)(m_endDate - Clock.LocalNow).TotalSeconds >= 0;

        /// <summary>Each step needs one day's pieces more than the one before.</summary>
        public int StepsReached => m_collectablesToCollectPerInterval > 0 ? m_totalItemsCollected / m_collectablesToCollectPerInterval : 0;

        public int RunNumber => ZELKAnalytics.m_GameLoopCount - m_startedAtRun + 1;

        /// <summary>
        /// A begun day counts in full: 2.3 days after the start gives 3, exactly 2 days gives 2.
        /// Before the start it is zero or less.
        /// </summary>
        private double DaysBegun => Math.Ceiling((Clock.LocalNow - m_startDate).TotalDays);

        /// <summary>The campaign's days begin at the hour at which it began, wherever the player lives.</summary>
        public TimeSpan TimeToNextCollectables => m_startDate.AddDays(DaysBegun) - Clock.LocalNow;

        public bool HasMoreToCome => DaysBegun * m_collectablesToCollectPerInterval < m_maxCollectablesToCollect;

        public int CollectablesToCollect()
        {
            if (m_totalItemsCollected == m_maxCollectablesToCollect) return 0;
            // Missed days add up: at 5 a day, on the third day with 8 collected, 15 - 8 leaves 7.
            // The maximum limits this open count, not the running total, which the spawner manager
            // checks as well. The result can be negative, for instance before the start.
            return (int)Math.Min(DaysBegun * m_collectablesToCollectPerInterval - m_totalItemsCollected, m_maxCollectablesToCollect);
        }

        /// <summary>
        /// Needs m_rewards in place, as its length decides what is read. Values the save lacks are
        /// reset to not given, empty or 0.
        /// </summary>
        public void Load(NestedDictionary saved)
        {
            for (var i = 0; i < m_rewards.Length; i++)
            {
                m_rewards[i].mGiven = saved.GetBool($"{m_id}.RewardGiven{i}", false);
                m_rewards[i].mGivenType = saved.GetString($"{m_id}.RewardGivenType{i}", "");
            }
            m_totalItemsCollected = saved.GetInt(m_id + ".TotalItemsCollected", 0);
            m_startedAtRun = saved.GetInt(m_id + ".StartedAtRun", 0);
        }

        /// <summary>
        /// These keys carry no id, while Load asks for them behind m_id and a dot, so the caller
        /// has to store this map under the campaign's id.
        /// </summary>
        public ValueMap Save()
        {
            var data = new ValueMap();
            for (var i = 0; i < m_rewards.Length; i++)
                (data["RewardGiven" + i], data["RewardGivenType" + i]) = (m_rewards[i].mGiven, m_rewards[i].mGivenType);
            (data["TotalItemsCollected"], data["StartedAtRun"]) = (m_totalItemsCollected, m_startedAtRun);
            return data;
        }
    }
}
