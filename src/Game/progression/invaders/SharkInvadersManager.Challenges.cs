/// <summary>Three challenges, each of which pays coins and is then set anew.</summary>
public sealed partial class SharkInvadersManager
{
    /// <summary>The longest streak that has a title of its own.</summary>
    public const int LongestStreak = 9;

    /// <summary>
    /// Counts outside the range take the nearest title: 0 reads as 1, and 12 as 9.
    /// </summary>
    public static string TitleOfStreak(int kills) => Localization.Get("TID_PVP_STREAK_" + Math.Clamp(kills, 1, LongestStreak));

    /// <summary>None before the first season.</summary>
    public Mission[] GetMissions() => mMissions;

    public bool HasChallengesCompleted() => UnClaimedRewardCount() > 0;

    public int UnClaimedRewardCount()
    {
        var count = 0;
        foreach (var mission in mMissions) if (mission.IsComplete) count++;
        return count;
    }

    public void DEBUG_CompleteAllChallenges() { foreach (var mission in mMissions) mission.mStep = mission.mTotalSteps; }

    public void ApplyChallengeReward(int index) => Claim(index);

    /// <summary>
    /// Pays just as ApplyChallengeReward does and adds a report. The report uses the returned
    /// mission, because its slot already holds the new one.
    /// </summary>
    public void ApplyChallengeRewardQZM(int index)
    {
        if (Claim(index) is not { } paid) return;
        var source = paid.mChallenge == EChallenge.Season ? "" : "invader_" + paid.mChallenge;
        ZELKAnalytics.ReportCoinsCollectedWithStrSource(paid.mCoinsToRerward, source);
    }

    private Mission? Claim(int index)
    {
        // An index past the end or an unfinished challenge pays nothing and returns null. The
        // index must not be negative.
        if (index >= mMissions.Length || mMissions[index] is not { IsComplete: true } paid) return null;
        Payout.Money(false, paid.mCoinsToRerward, shown: SharkStats.EAddCurrencyMode.None);
        // The slot is replaced before the save, so payment and new challenge are stored together
        // and the same reward cannot be claimed again.
        mMissions[index] = NewMission(paid.mChallenge);
        Deza.SaveGame(false);
        ZELKAnalytics.ReportInvadersRewards(paid.mChallenge, "Coins", paid.mCoinsToRerward);
        return paid;
    }

    private Mission NewMission(EChallenge kind)
    {
        var definition = FindMissionDef(kind);
        // Dice.Int leaves out its upper bound, hence the + 1: limits of 1 and 8 can give 8 steps.
        var mission = new Mission
        {
            mChallenge = kind, mTotalSteps = Dice.Int(definition.minSteps, definition.maxSteps + 1), mCoinsToRerward = definition.coinsToReward,
        };
        // Each new nemesis challenge also draws a new target, which mNemesisSharkDef holds apart
        // from the mission.
        if (kind == EChallenge.Nemesis) DrawNemesis();
        if (kind == EChallenge.Massacre) mission.mTotalKillStreaks = Dice.Int(definition.minKillStreak, definition.maxKillStreak + 1);
        return mission;
    }

    private void DrawNemesis() => mNemesisSharkDef = Dice.Int(0, mSuperSharksDefs.Count);

    private MissionDef FindMissionDef(EChallenge kind)
    {
        var best = Sharks.GetHighestOwnedShark();
        var level = Sharks.GetStats(best)!.progress.sizeLevel;
        var all = mMissionsDefs.GetValueOrDefault(kind) ?? mMissionsDefs[EChallenge.Sharkeater];
        // Takes the last entry the best owned shark has reached, so the list must run from low to
        // high demands. If the last entry asks for that very shark at level 5 and it has level 4,
        // the entry before it is used. When none is reached, the first one serves.
        return all.FindLast(one => one.minSharkType < best || one.minSharkType == best && level >= one.minSharkLevel) ?? all[0];
    }

    private void AdvanceChallenges(Invader killed, bool isFriend)
    {
        foreach (var mission in mMissions)
        {
            // A finished challenge stands still until it is claimed, and a finished massacre shows
            // no streaks either.
            if (mission.IsComplete) continue;
            // The massacre arm counts every kill but is true only on the exact one. With 5 asked,
            // the fifth kill makes a step and the sixth does not, so a run yields at most one step
            // until the count is reset at the next start.
            var isStep = mission.mChallenge switch
            {
                EChallenge.Sharkeater => true,
                EChallenge.Friend => isFriend,
                EChallenge.Nemesis => killed.mDefIndex == mNemesisSharkDef,
                EChallenge.Massacre => ++mission.mKillStreaks == mission.mTotalKillStreaks,
                _ => false,
            };
            if (isStep) mission.mStep++;
            if (mission.mChallenge == EChallenge.Massacre) ShowStreak();
        }
    }

    private void ShowStreak()
    {
        // From the tenth kill of a run on there is no message, although TitleOfStreak would still
        // give a title.
        if (Deza._FlowManager.State != FlowManager.EState.InGame || mInvadersKilledInCurrentRun is < 1 or > LongestStreak) return;
        if (GameLogic.Messages.OrNone() is not { } messages || GameLogic.player is not { } shark) return;
        var text = string.Format(Localization.Get("TID_PVP_STREAK"), TitleOfStreak(mInvadersKilledInCurrentRun));
        messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, text, messages.m_defaultColor, messages.m_defaultMaterial,
            new Vector3(0, 0.001f, 0), shark.position);
    }
}
