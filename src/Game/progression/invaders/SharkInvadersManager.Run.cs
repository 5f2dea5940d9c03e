/*
 * Runs the invaders through one run. OnGamePlay_GameRunInit decides whether the run has any, the
 * spawners then register, and OnGamePlay_GameRunStarted draws the rivals and gives each a kind, a
 * body and a place. During the run, kills and defeats update the invader's record, the challenges
 * and the waiting times, and may turn invaders into another kind. The handlers return at once when
 * mSeasonActiveInCurrentRun is false, so a run without invaders leaves the last list as it was.
 */
using System.Linq;
using Result = ZELKAnalytics.EInvadersBattleResult;

/// <summary>Who invades a run and from where, and what becomes of the fights.</summary>
public sealed partial class SharkInvadersManager
{
    /// <summary>
    /// The position counts from 0, so the nemesis is the third invader.
    /// </summary>
    private const int PositionOfNemesis = 2, SecondsUntilReturn = 120;

    /// <summary>The run that is loading or going on has invaders.</summary>
    public bool IsSeasonActiveInCurrentRun => mSeasonActiveInCurrentRun;

    /// <summary>A copy of the list of the last run that had any.</summary>
    public List<Invader> SuperSharks => [.. mSuperSharks];

    public int GetKillsInCurrentRUN() => mInvadersKilledInCurrentRun;

    public Invader? GetSuperShark(SharkInvaderSpawner? spawner)
    {
        // The season's flag comes first, because the list may still be that of an earlier run. A
        // place that no invader took also gives null.
        if (!mSeasonActiveInCurrentRun || !spawner.Alive()) return null;
        foreach (var invader in mSuperSharks) if (invader.mSpawner == spawner) return invader;
        return null;
    }

    public Invader? GetSuperShark(int posIndex) => mSeasonActiveInCurrentRun ? mSuperSharks.ElementAtOrDefault(posIndex) : null;

    /// <summary>
    /// A new list each time, so Direct can remove from it without touching the run's own.
    /// </summary>
    public List<Invader> GetInvadersByArchetype(AI ai) => [.. mSuperSharks.Where(invader => invader.mAI == ai)];

    /// <summary>Those killed most often in this run.</summary>
    public Invader[] GetTop3() => mSeasonActiveInCurrentRun
        ? [.. mSuperSharks.Where(static one => one.mLastRunKills > 0).OrderByDescending(static one => one.mLastRunKills).Take(3)]
        : [];

    // ---- the beginning

    /// <summary>Before the sea is loaded.</summary>
    public void OnGamePlay_GameRunInit()
    {
        mSeasonActiveInCurrentRun = IsAvailable() && !IsSeasonOver() && Sharks.IsCurrentBasicShark();
        // Must be emptied before the places of the new run wake and add themselves.
        mSpawnersDataFound.Clear();
        ZELKAnalytics.ReportInvadersCleanAllBattleResults();
    }

    public void OnGamePlay_GameRunInit_AddSpawner(int posIndex, SharkInvaderSpawner spawner)
    {
        if (!mSeasonActiveInCurrentRun) return;
        // Places with the same number share one group, and the group later gives one of them to
        // one invader.
        var group = mSpawnersDataFound.Find(one => one.mPositionIndex == posIndex);
        if (group == null) mSpawnersDataFound.Add(group = new InvaderSpawnerData(posIndex));
        group.mSpawners.Add(spawner);
    }

    public void OnGamePlay_GameRunStarted()
    {
        if (!mSeasonActiveInCurrentRun) return;
        var count = Math.Min(mTotalSpawnPoints, mSuperSharksDefs.Count);
        // The casts cut off fractions, and the destroyers get what is left. If both shares were
        // 0.3, seven invaders would be 2 runaways, 2 assassins and 3 destroyers.
        var (runaways, assassins) = ((int)(count * RUNAWAY_PERCENTAGE), (int)(count * ASSASSIN_PERCENTAGE));
        // The nemesis is spoken for from the start, or an earlier position might draw it.
        HashSet<int> taken = count > PositionOfNemesis ? [mNemesisSharkDef] : [];
        mSuperSharks = new Invader[count];
        // The order matters: runaways come first and so choose their places first, then assassins,
        // then destroyers.
        for (var i = 0; i < count; i++)
        {
            var definition = i == PositionOfNemesis ? mNemesisSharkDef : DrawRival(taken);
            mSuperSharks[i] = Place(definition, i, i < runaways ? AI.Runaway : i < runaways + assassins ? AI.Assassin : AI.Destroyer);
        }
        mInvadersKilledInCurrentRun = 0;
        foreach (var mission in mMissions) mission.mKillStreaks = 0;
    }

    private int DrawRival(HashSet<int> taken)
    {
        // A taken rival passes the draw on to the next free one, wrapping at the end: of five,
        // with 3 and 4 taken, a draw of 3 ends at 0. The search ends because no more invaders are
        // placed than there are rivals.
        var index = Dice.Int(0, mSuperSharksDefs.Count);
        while (!taken.Add(index)) index = (index + 1) % mSuperSharksDefs.Count;
        return index;
    }

    private Invader Place(int definition, int position, AI ai)
    {
        // A rival already fought this season keeps his record and with it his wins and losses. A
        // new one joins mKills only at his first fight, in Record.
        var invader = mKills.Find(known => known.mDefIndex == definition) ?? new Invader { mDefIndex = definition };
        invader.mPosIndex = position;
        invader.mAI = ai;
        invader.mLastRunKills = 0;
        // The kind's number is the index, so the settings need a time for each kind that is
        // placed.
        invader.mSpawnableAt = Clock.LocalNow.AddSeconds(Settings.m_firstSpawnTime[(int)ai]);
        invader.mSharkType = GetSharkBasicType(ai);
        invader.mSpawner = TakeSpawner(ai);
        return invader;
    }

    /// <summary>Runaways are smaller than the player's shark and destroyers larger, where there are such.</summary>
    public SharkType GetSharkBasicType(AI ai)
    {
        // A shark that is not among the basic ones counts as the first.
        var (bodies, own) = (SharkStats.basicTypes, Math.Max(SharkStats.GetBasicIndex(Sharks.currentShark), 0));
        if (ai == AI.Runaway && own >= 1) return bodies[Dice.Int(0, own)];
        if (ai != AI.Destroyer || own == bodies.Count - 1) return bodies[own];
        var range = Sharks.CurrentStats.m_destroyerSharkRange;
        // A range of 0 sets no limit. With own at 3, a range of 2 and ten bodies, the draw is 4 or
        // 5.
        return bodies[Dice.Int(own + 1, range == 0 ? bodies.Count : Math.Min(own + range + 1, bodies.Count))];
    }

    private SharkInvaderSpawner? TakeSpawner(AI ai)
    {
        var free = mSpawnersDataFound.FindAll(static one => !one.mHasBeenAssigned);
        // First a group that wants this kind, then one without a wish, and last any that is free.
        // With none left the invader stays in the list without a place and does not appear.
        var group = free.Find(one => one.Prefers == ai) ?? free.Find(static one => one.Prefers == AI.None) ?? free.FirstOrDefault();
        if (group == null) return null;
        group.mHasBeenAssigned = true;
        var chosen = Dice.Pick(group.mSpawners);
        foreach (var other in group.mSpawners)
        {
            if (other == chosen) continue;
            // The group's other places are taken out of the run, so that only the chosen one can
            // bring the invader.
            App.spawnerManager.RemoveSpawner(other);
            other.Thing.On = false;
        }
        return chosen;
    }

    // ---- fights

    public void OnGamePlay_SuperSharkFound(Invader? invader) { if (mSeasonActiveInCurrentRun && invader != null) SendAway(invader); }

    /// <summary>The player has killed it.</summary>
    public void OnGamePlay_SuperSharkLose(Invader? invader)
    {
        if (!mSeasonActiveInCurrentRun || invader == null) return;
        invader.mUserWins++;
        invader.mLastRunKills++;
        // Raised before the challenges, the chance in Direct and the display are handled, as all
        // three read the count with this kill in it.
        mInvadersKilledInCurrentRun++;
        AdvanceChallenges(invader, isFriend: false);
        Direct(invader.mAI);
        UIHudManager.Instance?.SetSuperSharksKilled(mInvadersKilledInCurrentRun);
        SendAway(invader);
        Record(invader, Result.PlayerWins);
    }

    /// <summary>It has killed the player.</summary>
    public void OnGamePlay_SuperSharkWins(Invader? invader)
    {
        if (!mSeasonActiveInCurrentRun || invader == null) return;
        REZManager.Instance.KeepReachedSteps();
        invader.mUserLose++;
        Record(invader, Result.PlayerLose);
    }

    private static void SendAway(Invader invader) => invader.mSpawnableAt = Clock.LocalNow.AddSeconds(SecondsUntilReturn);

    private void Record(Invader invader, Result result)
    {
        // The list holds each invader once, and wins and losses are kept on the invader itself.
        if (!mKills.Contains(invader)) mKills.Add(invader);
        // Without a living place the report gets an empty name and the zero point.
        var (name, at) = invader.mSpawner.Alive() ? (invader.mSpawner.Thing.Name, invader.mSpawner.Thing.Position) : ("", Vector3.Zero);
        ZELKAnalytics.ReportInvadersBattleResult(invader.mAI, invader.mSharkType, result, name,
            FormattableString.Invariant($"{(int)at.X},{(int)at.Y}"));
    }

    /// <summary>The more of one kind the player kills, the more of it come back as a stronger one.</summary>
    private void Direct(AI killed)
    {
        if (!m_archetypeUpdate.TryGetValue(killed, out var rule)) return;
        rule.mArchetypeKilled++;
        // Acts on every so-many-th kill: with 3, on the third, sixth and ninth. The test for 0
        // comes first, as the remainder would fail on it.
        if (rule.ArchetypeToKill == 0 || rule.mArchetypeKilled % rule.ArchetypeToKill != 0) return;
        var roll = Dice.Int(0, 100);
        // The roll runs from 0 to 99. With a modifier of 10 and four kills in the run, rolls up to
        // 40 pass. Always skips the roll's verdict.
        if (rule.ChanceModifier != ArchetypeUpdateData.Always && roll > rule.ChanceModifier * mInvadersKilledInCurrentRun) return;
        var candidates = GetInvadersByArchetype(killed);
        for (var i = 0; i < rule.ArchetypeToReplace && candidates.Count > 0; i++)
        {
            // The invader just killed is a candidate too. One that is waiting out of sight gets
            // its new body when CanSpawn next compares the types.
            var chosen = Dice.Pick(candidates);
            (chosen.mAI, chosen.mSharkType) = (rule.ArchetypeToEvolveInto, GetSharkBasicType(rule.ArchetypeToEvolveInto));
            // Keeps one invader from being chosen twice; the loop ends early when too few are
            // left.
            candidates.Remove(chosen);
        }
    }

    /// <summary>Their waits count only the time that is played.</summary>
    public void OnGamePlay_GamePlayResumed(int secondsPaused)
    {
        if (!mSeasonActiveInCurrentRun) return;
        // The waits are clock times, so a pause of 30 seconds moves each of them 30 seconds on.
        foreach (var invader in mSuperSharks) invader.mSpawnableAt = invader.mSpawnableAt.AddSeconds(secondsPaused);
    }

    public void OnGamePlay_GameRunOver()
    {
        if (!mSeasonActiveInCurrentRun) return;
        // Only the places are dropped. The invaders, the kill count and the active flag stay, so
        // GetTop3 can still answer after the run.
        mSpawnersDataFound.Clear();
        ZELKAnalytics.ReportInvadersFlushAllBattleResults(mInvadersKilledInCurrentRun);
        ZELKAnalytics.ReportOtherCollectedWithStrSource(mInvadersKilledInCurrentRun, "Results", "others");
    }
}
