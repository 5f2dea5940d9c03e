/*
 * Compares snapshots of the game's mode marks, held as dictionaries by name. Look takes the first
 * one in the front end as the baseline, and ComeHome holds the marks against it, so such a Look
 * must come before the first ComeHome. BeginRun takes a second one, which Look compares with
 * during the run until EndRun drops it.
 */
using System.Linq;
using QZM;

namespace SharkTide.Driver;

/// <summary>
/// Whatever says what kind of run comes next says after every run, and after every start that was called off, what it says when the
/// game has just been started.
/// </summary>
public sealed class MarkWatch : Watch
{
    private Dictionary<string, object?>? fresh, ofRun;
    /// <summary>
    /// Set when a mark differs from the baseline in the front end. BeginRun clears it, so a start
    /// that became a run is not counted as called off.
    /// </summary>
    private bool isStartMarked;

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    private static Dictionary<string, object?> Marks => new()
    {
        ["clean-up"] = REZManager.Instance.mIsREZRun,
        ["invaders"] = SharkInvadersManager.Instance.mEnabledInSettings,
        ["duel"] = PVPUIManager.isPVP,
        ["duellist"] = QZMPVPManager.Instance.standIn,
        ["trial"] = DataVaderEdu.isTrial,
        ["reported mode"] = QZMModeSelectPage.SELECT_MODE_PLAY_TYPE,
    };

    public override void Look()
    {
        var state = GameCommands.State;
        if (fresh == null && state != "InFrontEnd") return;
        fresh ??= Marks;
        if (state == "InFrontEnd") isStartMarked |= Changes(fresh).Any();
        // Without a snapshot of the run the empty dictionary stands in; it has no key to compare,
        // so nothing is reported.
        if (state == "InGame" && Changes(ofRun ?? []).FirstOrDefault() is { } change) Complain($"A run changes its kind\n{change}");
    }

    public override void ComeHome()
    {
        if (isStartMarked) Count("marked starts called off");
        isStartMarked = false;
        foreach (var change in Changes(fresh!)) Complain($"A mark outlives what it marks: {change}");
        // The shark of a trial or a duel is lent.
        if (!IsOwned(Sharks.currentShark) && Sharks.currentShark != SharksCarouselManager.Instance!.ActiveShark)
        {
            Complain($"A shark that was only lent stays chosen\n{Sharks.currentShark}");
        }
        if (!IsOwned(Sharks.lastPlayedBasicShark)) Complain($"A shark that was only lent counts as played\n{Sharks.lastPlayedBasicShark}");
    }

    public override void BeginRun()
    {
        (ofRun, isStartMarked) = (Marks, false);
        // Only a value that is the bool true makes a kind: with "invaders" and "trial" both true
        // there are two, which is complained of below.
        var kinds = Marks.Where(static mark => mark.Value is true).Select(static mark => mark.Key).ToList();
        Count("runs, " + (kinds.Count == 0 ? "plain" : string.Join(" and ", kinds)));
        if (kinds.Count > 1) Complain($"A run is of two kinds\n{string.Join(" and ", kinds)}");
        var hasNoInvaders = SharkInvadersManager.Instance is { mEnabledInSettings: true, IsSeasonActiveInCurrentRun: false };
        if (hasNoInvaders)
            Complain($"A hunt has no invaders\n{Sharks.currentShark}, {SharkInvadersManager.Instance.GetSeasonSecondsLeft()} seconds before the season ends");
        if (QZMModeSelectPage.SELECT_MODE_PLAY_TYPE != default) Complain("The mode of a run waits for the report of the next");
    }

    public override void EndRun() => ofRun = null;

    /// <summary>
    /// A key that the older snapshot lacks is skipped. The static Equals copes with null on either
    /// side and compares boxed values by content.
    /// </summary>
    private static IEnumerable<string> Changes(Dictionary<string, object?> before) =>
        Marks.Where(mark => before.TryGetValue(mark.Key, out var value) && !Equals(value, mark.Value))
            .Select(static mark => $"{mark.Key}\nit says {mark.Value}");

    /// <summary>
    /// A shark without stats counts as not owned, since the pattern fails on null.
    /// </summary>
    private static bool IsOwned(SharkType shark) => Sharks.GetStats(shark) is { progress.playLocked: false };
}
