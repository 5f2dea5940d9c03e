/// <summary>The queue of achievements that the platform has not accepted yet.</summary>
public static partial class SocialFeatures
{
    /// <summary>
    /// Separates the ids in the saved text, so no id may contain it. Those in the table of
    /// Achievements have only letters, digits and underscores.
    /// </summary>
    private const char DELIMITER = '-';
    private const int SecondsBehindOtherFlush = 5, MostSecondsForPost = 10;

    public static void Achievements_SetAsCompleted(string achievementId)
    {
        // Keeps each id in the queue once, however often the mission is reported.
        if (!m_achievementsArray.Contains(achievementId)) m_achievementsArray.Add(achievementId);
    }

    public static void Achievements_OpenWindow() =>
        SignInUnderSpinner(static () => RefreshAchievementsCompleted(static () => ShowScreen(Account.ShowAchievements)));

    /// <summary>Posts the completed missions that the platform does not know as such.</summary>
    public static void RefreshAchievementsCompleted(Action? callback) => Answers.Ask<Dictionary<string, bool>?>(Account.ObtainAchievementsStatus, known =>
    {
        // An answer that is null or empty tells nothing of what is missing, so nothing is queued.
        // The callback is then called directly instead of after the flush.
        if (known is { Count: > 0 } && QueueCompletedMissions(known)) Achievements_FlushAll(callback);
        else callback?.Invoke();
    }, onSilence: null);

    private static bool QueueCompletedMissions(Dictionary<string, bool> known)
    {
        var isAnyQueued = false;
        foreach (var shark in SharkStats.basicTypes)
        {
            if (!Achievements.AreEarnedBy(shark)) continue;
            foreach (var mission in Deza._Instance._MissionAchievementsManager.newMissions[(int)shark])
            {
                // GetValueOrDefault gives false for an id that is absent, so a mission the
                // platform does not list is queued like one it lists as incomplete.
                if (mission.Status != MissionStatus.eCompleted || known.GetValueOrDefault(mission.GetAchievementID())) continue;
                Achievements_SetAsCompleted(mission.GetAchievementID());
                // Set even if the id was in the queue already, so that one left over from an
                // earlier failure is posted again.
                isAnyQueued = true;
            }
        }
        return isAnyQueued;
    }

    /// <summary>Posts the queue, one by one. The callback always comes.</summary>
    public static void Achievements_FlushAll(Action? callback)
    {
        // While one flush waits behind another, a further call gets its callback at once and
        // starts nothing. The waiting flush copies the queue when its turn comes, and so takes
        // along ids added until then.
        if (m_achievementsArray.Count == 0 || mFlushTaskHasQueue) callback?.Invoke();
        else CoroutineUtils.StartOnRoot(FlushTask(callback));
    }

    /// <summary>It waits in real time: a spinner may depend on it while the game is paused.</summary>
    private static IEnumerator FlushTask(Action? callback)
    {
        while (mFlushTaskRunning)
        {
            mFlushTaskHasQueue = true;
            yield return Wait.RealSeconds(SecondsBehindOtherFlush);
        }
        (mFlushTaskRunning, mFlushTaskHasQueue) = (true, false);
        // A copy, because each accepted post removes its id from the list while the loop runs.
        var ids = m_achievementsArray.ToArray();
        for (var i = ids.Length - 1; i >= 0; i--)
        {
            var (id, isAnswered) = (ids[i], false);
            // The id is declared anew in each round, so an answer that comes after the wait has
            // ended still removes the right one. A refused id stays queued for a later flush.
            Account.PostAchievement(id, success =>
            {
                isAnswered = true;
                if (success) m_achievementsArray.Remove(id);
            });
            // Waits in steps of one second, at most ten for each id: three ids without an answer
            // hold the flush for about 30 seconds. An answer given at once costs no wait.
            for (var seconds = 0; !isAnswered && seconds < MostSecondsForPost; seconds++) yield return Wait.RealSeconds(1);
        }
        // Lowered before the callback, so that a flush started from there need not wait behind
        // this one.
        mFlushTaskRunning = false;
        callback?.Invoke();
    }

    // ---- the save

    public static string GetUnpostedAchievements() => string.Join(DELIMITER, m_achievementsArray);

    public static void SetUnpostedAchievements(string? ids)
    {
        // An empty text leaves the queue alone, as splitting it would give one empty id. Otherwise
        // the loaded ids replace the queue: "MS_JetLag-MS_POINTS_1_NAME" becomes MS_JETLAG_NAME
        // and MS_POINTS_1_NAME.
        if (!string.IsNullOrEmpty(ids)) m_achievementsArray = [.. Array.ConvertAll(ids.Split(DELIMITER), FixAchievementNameId)];
    }

    public static string FixAchievementNameId(string id) => Achievements.FromFormerId(id);
}
