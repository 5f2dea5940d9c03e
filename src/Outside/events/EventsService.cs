using System.Globalization;
using System.Linq;
using SharkTide.Outside.studio;

namespace SharkTide.Outside.events;

/// <summary>
/// The studio's events service: it lists what the calendar has running, keeps each account's best scores, and ranks them.
/// Faults of its own: "broken-event" for a list with one event that cannot be read, "unknown-event" for a prize that nobody asked for.
/// </summary>
[Serves("online.eventsUrl")]
public sealed class EventsService() : StudioService("events")
{
    public sealed class Entry
    {
        public long Score;
        public string Name = "";

        /// <summary>The most that one run brought on the player's first day, and when that day began.</summary>
        public long Form, Since;
    }

    public sealed class State
    {
        /// <summary>By account, then by event.</summary>
        public Dictionary<string, Dictionary<string, Entry>> Scores = [];
        public int QuietStarts;

        /// <summary>The last contest after which the player had a start for its result alone.</summary>
        public long ResultShownOf = -1;
    }

    /// <summary>Whoever is not logged in: he may read a board, and nothing else.</summary>
    private const string Guest = "local";

    private const long TakesPostsFor = 31 * Calendar.Day;
    private const int Leaders = 10, Neighbours = 5;

    private readonly StateFile<State> state = new("events.json");

    private static Calendar Calendar => Parties.Get<Calendar>();

    protected override ServerReply? Answer(StudioCall call) => call.Path switch
    {
        "BFY/GetServerTime" => call.Success(new ValueMap
        {
            ["unixTimestamp"] = Clock.UnixNow, ["dateTime"] = Clock.UtcNow.ToString("s", CultureInfo.InvariantCulture) + "Z",
        }),
        "BFY/GetRunningEvents" => Running(call),
        "BFY/Submit" => RefuseStranger(call) ?? Submit(call),
        "BFY/GetLeaderboard" => RefuseStranger(call) ?? Leaderboard(call),
        "BFY/ClaimEventRewards" => RefuseStranger(call) ?? Claim(call),
        _ => null,
    };

    private static ServerReply? RefuseStranger(StudioCall call) =>
        call["zelkID"] == Guest || Parties.Get<UsersService>().HasSession(call["zelkID"], call["sessionToken"]) ? null
        : StudioCall.Failure("AuthError", "The session is not this account's");

    private ServerReply Running(StudioCall call)
    {
        var events = Calendar.Running(Clock.UnixNow);
        if (IsNewcomer() | HasResultToShow()) Hush(events);
        if (Faults.Strikes(call.Place, "broken-event")) events.Insert(0, new ValueMap { ["eventID"] = "broken" });
        return call.Success(new ValueMap { ["runningEvents"] = events });
    }

    /// <summary>The game asks at its start and when something has ended, and does not announce these contests before it asks again.</summary>
    private static void Hush(List<ValueMap> events)
    {
        foreach (var contest in events.Where(static one => one.ContainsKey("prizeTiers"))) contest["quiet"] = true;
    }

    private bool IsNewcomer()
    {
        if (state.Value.QuietStarts >= Calendar.Rules.quietStarts) return false;
        state.Value.QuietStarts++;
        state.Save();
        return true;
    }

    /// <summary>First the player hears how the old contest ended, and at a later start of the new one.</summary>
    private bool HasResultToShow()
    {
        var ended = from kept in state.Value.Scores.Values from id in kept.Keys let week = Calendar.WeekOf(id) ?? -1 where HasBegun(week + 1) select week;
        var last = ended.DefaultIfEmpty(-1).Max();
        if (last <= state.Value.ResultShownOf || Clock.UnixNow > Calendar.StartOf(last + 1) + TakesPostsFor) return false;
        state.Value.ResultShownOf = last;
        state.Save();
        return true;
    }

    /// <summary>A post carries totals, so the same one twice does no harm.</summary>
    private ServerReply Submit(StudioCall call)
    {
        if (call["zelkID"] == Guest) return StudioCall.Failure("AuthError", "Scores are kept for accounts only");
        if (ScoresIn(call["eventScoreData"]) is not { } scores) return StudioCall.Failure("ParamError", "The scores cannot be read");
        if (!state.Value.Scores.TryGetValue(call["zelkID"], out var kept)) state.Value.Scores[call["zelkID"]] = kept = [];
        foreach (var (id, week, score) in scores)
        {
            if (HasBegun(week) && Clock.UnixNow <= Calendar.StartOf(week + 1) + TakesPostsFor && Player(call, id, week, score) is { } best)
                kept[id] = After(kept.GetValueOrDefault(id), best.Score, call["name"], Calendar.ScoredAs(week).IsSum);
        }
        state.Save();
        return call.Success(new ValueMap { ["success"] = true });
    }

    private static Entry After(Entry? before, long score, string name, bool isSum)
    {
        before ??= new Entry { Since = Clock.UnixNow };
        var form = Clock.UnixNow >= before.Since + Calendar.Day ? before.Form : isSum ? Math.Max(before.Form, score - before.Score) : score;
        return new Entry { Score = score, Name = name, Form = form, Since = before.Since };
    }

    private ServerReply Leaderboard(StudioCall call)
    {
        if (Calendar.WeekOf(call["eventID"]) is not { } week || !HasBegun(week)) return StudioCall.Failure("NotFoundError", "No such event");
        var carried = long.TryParse(call["score"], CultureInfo.InvariantCulture, out var score) ? score : -1;
        var board = new Board(Calendar, week, Clock.UnixNow, Player(call, call["eventID"], week, carried));
        var rows = board.Rows.Select(static (row, i) => (Row: row, Position: i + 1))
            .Where(at => at.Position <= Leaders || board.Position > 0 && Math.Abs(at.Position - board.Position) <= Neighbours)
            .Select(static at => new ValueMap
            {
                ["zelkID"] = at.Row.Id, ["name"] = at.Row.Name, ["score"] = at.Row.Score,
                ["position"] = at.Position, ["percentile"] = Board.Percentile(at.Position),
            });
        return call.Success(new ValueMap { ["leaderboard"] = rows.ToList(), ["totalEntries"] = Board.Size });
    }

    /// <summary>Nothing is marked as paid: the game asks again until it has shown the prize.</summary>
    private ServerReply Claim(StudioCall call)
    {
        if (ScoresIn(call["userScoreData"]) is not { } scores) return StudioCall.Failure("ParamError", "The scores cannot be read");
        var rewards = new ValueMap();
        foreach (var (id, week, score) in call["zelkID"] == Guest ? [] : scores)
        {
            if (!HasBegun(week + 1) || Player(call, id, week, score) is not { } player || Reward(week, player) is not { } reward) continue;
            rewards[Faults.Strikes(call.Place, "unknown-event") ? "unknown" : id] = reward;
        }
        return call.Success(new ValueMap { ["rewardData"] = rewards });
    }

    private static ValueMap? Reward(long week, Board.Row player)
    {
        var position = new Board(Calendar, week, Clock.UnixNow, player).Position;
        var tier = Array.FindIndex(Calendar.Rules.prizes, prize => Board.Percentile(position) <= prize.share);
        return tier < 0 ? null : new ValueMap
        {
            ["DailyEventRewardData"] = Calendar.Prize(week, tier), ["score"] = player.Score, ["position"] = position, ["totalEntries"] = Board.Size,
        };
    }

    /// <summary>The game may post only now and then, so the score that a request carries counts like a stored one.</summary>
    private Board.Row? Player(StudioCall call, string id, long week, long carried)
    {
        var stored = state.Value.Scores.GetValueOrDefault(call["zelkID"])?.GetValueOrDefault(id);
        var isBetter = carried is > 0 and <= int.MaxValue && (stored == null || Calendar.ScoredAs(week).IsBetter(carried, stored.Score));
        return isBetter ? new Board.Row(call["zelkID"], stored?.Name ?? "", carried, stored?.Form ?? 0)
            : stored != null ? new Board.Row(call["zelkID"], stored.Name, stored.Score, stored.Form) : null;
    }

    private static bool HasBegun(long week) => Clock.UnixNow >= Calendar.StartOf(week);

    /// <summary>Those of the calendar's contests; null when the text is no JSON object.</summary>
    private static List<(string Id, long Week, long Score)>? ScoresIn(string text)
    {
        try
        {
            return [.. from entry in Json.ReadObject(text) let week = Calendar.WeekOf(entry.Key) where week != null && entry.Value is long
                select (entry.Key, week!.Value, (long)entry.Value!)];
        }
        catch (FormatException) { return null; }
    }
}
