/// <summary>What a season is made of.</summary>
public sealed partial class SharkInvadersManager
{
    /// <summary>Who a rival is.</summary>
    [Record]
    public sealed class SuperSharkDef
    {
        public string name = "";
        public int avatar;

        private string? m_leaderboardName;

        public string? LeaderBoardName { set => m_leaderboardName = value; }

        public string GetName() => Localization.Get("QZM_PVP_NAMECONV_" + name);
        public string GetNameZELK() => string.IsNullOrEmpty(m_leaderboardName) ? name : m_leaderboardName;
    }

    /// <summary>What a challenge asks and pays from a certain shark on.</summary>
    [Record]
    public sealed class MissionDef
    {
        public SharkType minSharkType;
        public int minSharkLevel, minSteps = 1, maxSteps = 8, coinsToReward, minKillStreak, maxKillStreak;
    }

    [Record]
    public sealed class SeasonRewardDef
    {
        public SharkType minSharkType;
        public SeasonReward[] rewards = [];
    }

    [Record]
    public sealed class SeasonReward
    {
        public int minKills, coinsReward;
    }

    /// <summary>One of the three challenges.</summary>
    public sealed class Mission
    {
        public EChallenge mChallenge;
        public int mStep, mTotalSteps = 1, mCoinsToRerward = 1;

        /// <summary>Of a massacre: the kills of this run, and how many make a step.</summary>
        public int mKillStreaks, mTotalKillStreaks;

        public bool IsComplete => mStep >= mTotalSteps;
    }

    /// <summary>One rival, as the season and the run know it.</summary>
    public sealed class Invader
    {
        public int mPosIndex, mDefIndex;
        public SharkType mSharkType;
        public AI mAI;

        /// <summary>Seen from the player: in this season, and in the last run.</summary>
        public int mUserWins, mUserLose, mLastRunKills;

        public DateTime mSpawnableAt = Clock.LocalNow;
        public SharkInvaderSpawner? mSpawner;

        public SuperSharkDef? mDef => (uint)mDefIndex < Instance.mSuperSharksDefs.Count ? Instance.mSuperSharksDefs[mDefIndex] : null;
    }

    /// <summary>The places of which one invader takes one.</summary>
    public sealed class InvaderSpawnerData(int positionIndex)
    {
        public readonly int mPositionIndex = positionIndex;
        public readonly List<SharkInvaderSpawner> mSpawners = [];
        public bool mHasBeenAssigned;

        public AI Prefers => mSpawners.Find(static place => place.m_archetypeToPrioritize != AI.None)?.m_archetypeToPrioritize ?? AI.None;
    }

    /// <summary>After so many kills of one kind, so many of it turn into another, with a chance that grows with the run's kills.</summary>
    public sealed class ArchetypeUpdateData(int m_archetypeToKill, int m_archetypeToReplace, AI m_archetypeToEvolveInto, int m_chanceModifier)
    {
        public const int Always = -1;

        public int mArchetypeKilled;

        public int ArchetypeToKill => m_archetypeToKill;
        public int ArchetypeToReplace => m_archetypeToReplace;
        public AI ArchetypeToEvolveInto => m_archetypeToEvolveInto;
        public int ChanceModifier => m_chanceModifier;
    }
}
