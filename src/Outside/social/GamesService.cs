/*
 * Plays a games service from a single stored player. Calls with a callback go through Answer,
 * which takes a fault at once and calls back later; Change adds the save for calls that alter the
 * player. Authenticate must have succeeded first, or these calls report failure. The sign-in
 * itself is not stored, but id, score and achievements are.
 */
using System.Linq;

namespace SharkTide.Outside.social;

/// <summary>
/// A store's games service with one player. Faults at "games/CALL", as "games/Authenticate": "fail", "cancel" and "silence".
/// </summary>
[Plugin(nameof(IGamesService))]
public sealed class GamesService : IGamesService
{
    public sealed class Player
    {
        public string Id = Dice.NewId().ToString("N");
        public long BestScore;
        public SortedSet<string> Completed = [];
    }

    private const int RegisteredAchievements = 63;

    private readonly StateFile<Player> file = new("games.json");

    public Player Kept => file.Value;
    public bool IsAuthenticated { get; private set; }
    public string PlayerId => IsAuthenticated ? Kept.Id : "";
    public string DisplayName => IsAuthenticated ? "本地玩家" : "";

    /// <summary>There is nothing to tell that the game does not see itself.</summary>
    public void EnableDebugLog() { }

    public void SignOut() => IsAuthenticated = false;

    /// <summary>
    /// A fault also signs out a player who was signed in. Saving here keeps a newly made id for the
    /// next start.
    /// </summary>
    public void Authenticate(bool silent, Action<bool, string> done) => Answer(nameof(Authenticate), fault =>
    {
        IsAuthenticated = fault == null;
        if (IsAuthenticated) file.Save();
        done(IsAuthenticated, fault ?? "");
    });

    /// <summary>
    /// Failure gives an empty text here, but null in LoadAchievements.
    /// </summary>
    public void GetAnotherServerAuthCode(Action<string?> done) =>
        Answer(nameof(GetAnotherServerAuthCode), fault => done(Works(fault) ? Dice.NewId().ToString("N") : ""));

    public void ReportScore(long score, string leaderboardId, Action<bool> done) =>
        Change(nameof(ReportScore), () => Kept.BestScore = Math.Max(Kept.BestScore, score), done);

    /// <summary>
    /// Progress of 50 is reported as a success but leaves no trace; only 100 or more is kept.
    /// </summary>
    public void ReportProgress(string achievementId, double progress, Action<bool> done) =>
        Change(nameof(ReportProgress), () => { if (progress >= 100) Kept.Completed.Add(achievementId); }, done);

    /// <summary>
    /// Lists achievement_01 to achievement_63; a completed id outside that range is kept but not
    /// listed.
    /// </summary>
    public void LoadAchievements(Action<(string Id, bool IsCompleted)[]?> done) => Answer(nameof(LoadAchievements), fault => done(Works(fault)
        ? [.. Enumerable.Range(1, RegisteredAchievements).Select(static number => $"achievement_{number:00}").Select(id => (id, Kept.Completed.Contains(id)))]
        : null));

    public void ShowLeaderboard(string leaderboardId) => Notice.Show("排行榜", $"你的最高分：{Kept.BestScore:N0}");
    public void ShowAchievements() => Notice.Show("成就", $"已完成 {Kept.Completed.Count} / {RegisteredAchievements}");

    /// <summary>
    /// Asked when the answer runs, so a sign-out in between makes the call fail.
    /// </summary>
    private bool Works(string? fault) => fault == null && IsAuthenticated;

    private void Change(string call, Action change, Action<bool> done) => Answer(call, fault =>
    {
        if (Works(fault))
        {
            change();
            file.Save();
        }
        done(Works(fault));
    });

    /// <summary>
    /// With "silence" the callback never runs.
    /// </summary>
    private static void Answer(string call, Action<string?> answer)
    {
        var fault = Faults.Take("games/" + call);
        if (fault != "silence") Answers.Later(() => answer(fault));
    }
}
