namespace QZM;

public sealed partial class QZMSharkHomeManager
{
    /// <summary>
    /// One level of the radio. Odds are percents; tiers count from 1 in <see cref="m_updateNeedLevel"/>, and 0 is none.
    /// </summary>
    public sealed class SharkRadioConfig
    {
        public int m_onePro, m_twoPro, m_threePro, m_fourPro, m_fivePro, m_sixPro;
        public int m_dailyRadioNum, m_updateNeedLevel, m_updateNeedNum;

        public int[] Odds => [m_onePro, m_twoPro, m_threePro, m_fourPro, m_fivePro, m_sixPro];
    }

    /// <summary>Something that the radio can give.</summary>
    public sealed class SharkRadioRewardConfig
    {
        public string mName = "", mSku = "";
        public int mProbability, mAmount, mSelfLevel;
    }

    /// <summary>A slot of the radio. It is complete once its video has been watched.</summary>
    public sealed class SharkRadioReward
    {
        public string mName = "";
        public bool mComplete, mLock;
        public int mSelfLevel;

        /// <summary>Its video belongs to an earlier day, and takes nothing from this one.</summary>
        public bool IsFromBefore;
    }

    /// <summary>One level of the pub, counted like the radio's.</summary>
    public sealed class SharkPubUpgradeConfig
    {
        public int m_onePro, m_twoPro, m_threePro, m_fourPro, m_fivePro, m_sixPro, m_sevenPro;
        public int m_dailyPubNum, m_updateNeedLevel, m_updateNeedNum;

        public int[] Odds => [m_onePro, m_twoPro, m_threePro, m_fourPro, m_fivePro, m_sixPro, m_sevenPro];
    }

    /// <summary>A task that the pub can offer. Without a shark of its own it takes any of its tier.</summary>
    public sealed class SharkPubTaskConf
    {
        public string mName = "", mSku = "", mUseShark = "";
        public int mAmount, maxMul, mProbability, mSelfLevel;
    }

    /// <summary>The items of which one is offered for a place on the shark.</summary>
    public sealed class SharkPubEquipmentConfig
    {
        public string m_partName = "";
        public string[] m_equipmentNames = [];
    }

    /// <summary>The pets, and groups of pets, that may come with a shark.</summary>
    public sealed class SharkPubPetConfig
    {
        public string m_sharkName = "";
        public string[] m_petNames = [];
    }

    /// <summary>A slot of the pub. Pets and equipment are item ids joined by commas.</summary>
    public sealed class SharkPubTaskReward
    {
        public string mName = "", mPets = "", mEquipments = "", mUseShark = "";
        public int mUseSeconds, mMulNum, mSelfLevel;
        public DateTime mStartTime;
        public bool mInProgress, mComplete, mLock;

        /// <summary>Its task runs or waits to be claimed.</summary>
        public bool IsOccupied => mInProgress || mComplete;

        public TimeSpan TimeLeft(DateTime now) => TimeSpan.FromSeconds(Math.Max(0, mUseSeconds - TimePassed(now).TotalSeconds));

        public bool IsTimeUp(DateTime now) => TimePassed(now).TotalSeconds >= mUseSeconds;

        /// <summary>Where the clock has been put back since, or the player has gone west, the task begins anew: it lasts its whole time at most.</summary>
        public TimeSpan TimePassed(DateTime now)
        {
            if (mStartTime > now) mStartTime = now;
            return now - mStartTime;
        }
    }
}
