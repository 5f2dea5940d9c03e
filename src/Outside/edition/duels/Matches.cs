/*
 * Takes a player through a duel in a fixed order of calls: queue opens a ticket, queueinfo is
 * polled until it gives a match id, matchinfo turns the ticket into a stored match, scorev2 ends
 * it, and withdraw pays its points. Tickets live only in this object's memory, while matches and
 * the two counters go to the duel book. Calls that the client may repeat after a lost reply find
 * the earlier result and do not act twice. The list of matches also ends those that were left
 * unfinished for too long.
 */
using System.Linq;

namespace SharkTide.Outside.edition.duels;

/// <summary>
/// A duel from the queue to the claim. Faults: "never-pairs" at "edition/queueinfo"; "err" and "unknown-shark" at "edition/matchinfo".
/// </summary>
public sealed class Matches
{
    private sealed record Ticket(string User, Wagers.Class Wager, int Currency, Match.Side Own, long LapsesAt)
    {
        /// <summary>
        /// MatchId stays 0 until the ticket is paired, and 0 is also what the client hears while it
        /// waits.
        /// </summary>
        public int Polls, MatchId;
    }

    private const int PollsUntilPaired = 3, SecondsOfTicket = 40, SecondsUntilAbandoned = 600;

    private readonly Dictionary<int, Ticket> tickets = [];

    private static DuelBook Book => DuelBook.Open;

    // ---- pairing

    [Route("POST", "queue", arguments: 4)]
    private ServerReply Queue(EditionCall call)
    {
        if (Book.Find(call.Arguments[0]) is not { } user) return DuelBook.NoSuchUser;
        var own = SideOf(user, call.Body);
        // The shark must belong to the class, in upper or lower case alike. The currency, 0 or 1,
        // later serves as the index into the class's points, so nothing else may pass.
        if (Parties.Get<Wagers>().Find(call.Arguments[2]) is not { } wager || !wager.sharks.Contains(own.Shark, StringComparer.OrdinalIgnoreCase)
            || DuelBook.Whole(call.Arguments[3]) is not ((0 or 1) and var currency)) return DuelBook.BadRequest;
        // Counting up before use makes 1 the first ticket. Info relies on no ticket having the key
        // 0.
        var id = ++Book.Value.LastTicket;
        tickets[id] = new Ticket(call.Arguments[0], wager, currency, own, EditionClock.UnixNow + SecondsOfTicket);
        return Book.Keep(new ValueMap { ["queue_id"] = id });
    }

    private static Match.Side SideOf(Duellist user, ValueMap body) => new()
    {
        Name = user.Name,
        Icon = user.Icon,
        Shark = body.GetValueOrDefault("shark") as string ?? "",
        Equipment = body.GetValueOrDefault("equipment") as string ?? "",
        AvatarLevel = DuelBook.Whole(body.GetValueOrDefault("avatarLevel")) ?? 0,
        PropertyIndex = DuelBook.Whole(body.GetValueOrDefault("propertyIndex")) ?? 0,
        PropertyLevel = DuelBook.Whole(body.GetValueOrDefault("propertyLevel")) ?? -1,
    };

    [Route("GET", "queueinfo", arguments: 1)]
    private ServerReply Poll(EditionCall call)
    {
        DropLapsedTickets();
        if (!tickets.TryGetValue(DuelBook.Whole(call.Arguments[0]) ?? 0, out var ticket)) return DuelBook.NotHis;
        // The order matters: a paired ticket repeats its id and counts no further. Polls one and
        // two raise the count to 1 and 2 and answer 0; the third reaches 3 and falls through to
        // the pairing, unless the fault holds it back.
        if (ticket.MatchId != 0 || ++ticket.Polls < PollsUntilPaired || Faults.Strikes(call.Place, "never-pairs"))
        {
            return EditionCall.Success(new ValueMap { ["match_id"] = ticket.MatchId });
        }
        return Book.Keep(new ValueMap { ["match_id"] = ticket.MatchId = ++Book.Value.LastMatch });
    }

    /// <summary>
    /// Polling does not prolong a ticket, and neither does pairing: one opened at second 100 lasts
    /// through second 140 and goes at 141, fetched or not. Removing entries while walking a
    /// Dictionary is allowed in .NET; adding them would break the loop.
    /// </summary>
    private void DropLapsedTickets()
    {
        foreach (var (id, ticket) in tickets) if (ticket.LapsesAt < EditionClock.UnixNow) tickets.Remove(id);
    }

    /// <summary>A match exists from its first fetch on, so that a search which is given up leaves nothing.</summary>
    [Route("GET", "matchinfo", arguments: 2)]
    private ServerReply Info(EditionCall call)
    {
        if (Faults.Strikes(call.Place, "err")) return DuelBook.BadRequest;
        if (Book.Find(call.Arguments[0]) is not { } user) return DuelBook.NoSuchUser;
        // A second fetch ends here with the stored match, so the rival is drawn only once.
        if (MatchOf(user, call.Arguments[1]) is { } known) return EditionCall.Success(known.Told());
        DropLapsedTickets();
        var id = DuelBook.Whole(call.Arguments[1]);
        // Tickets still waiting have the match id 0, so id > 0 keeps a request for match 0 from
        // taking one of them. An id that is no number is null and fails the same test.
        var (key, ticket) = tickets.FirstOrDefault(entry => id > 0 && entry.Value.MatchId == id && entry.Value.User == call.Arguments[0]);
        // When nothing was found, key is 0 and ticket is null. No ticket has that key, so the
        // removal fails and the null is never used.
        if (!tickets.Remove(key)) return DuelBook.NotHis;
        var match = Pair(ticket, user);
        if (Faults.Strikes(call.Place, "unknown-shark")) match.Rival.Shark = "whale";
        user.Add(match);
        return Book.Keep(match.Told());
    }

    private static Match Pair(Ticket ticket, Duellist user) => new()
    {
        Id = ticket.MatchId,
        Class = ticket.Wager.key,
        Currency = ticket.Currency,
        Points = ticket.Wager.points.ElementAtOrDefault(ticket.Currency),
        PairedAt = EditionClock.UnixNow,
        Own = ticket.Own,
        Rival = Parties.Get<Rivals>().Draw(ticket.Wager, Parties.Get<Wagers>().FormOf(user, ticket.Wager)),
    };

    private static Match? MatchOf(Duellist? user, string id) => user?.Matches.Find(match => match.Id == DuelBook.Whole(id));

    // ---- the outcome

    [Route("POST", "scorev2", arguments: 2)]
    private static ServerReply Score(EditionCall call)
    {
        // Here and in withdraw the match comes first and the user second, the other way round from
        // matchinfo.
        if (!call.HasAuth || DuelBook.Whole(call.Body.GetValueOrDefault("score")) is not (>= 0 and var score)) return DuelBook.BadRequest;
        if (Book.Find(call.Arguments[1]) is not { } user) return DuelBook.NoSuchUser;
        if (MatchOf(user, call.Arguments[0]) is not { } match) return DuelBook.NotHis;
        // The first score stands: a repeat gets the stored numbers back, and so does a score that
        // comes after the match was called off.
        if (match.IsOver) return EditionCall.Success(match.Scores());
        (match.Own.Score, match.IsOver) = (score, true);
        // These scores set the strength of later rivals. Only the newest five stay, oldest first:
        // after 10, 20, 30, 40, 50 a score of 60 leaves 20 to 60.
        user.Scores[match.Class] = [.. (user.Scores.GetValueOrDefault(match.Class) ?? []).Append(score).TakeLast(Rivals.ScoresThatCount)];
        return Book.Keep(match.Scores());
    }

    /// <summary>Who has fought hands in a score, if only a nought. Without one nobody scores, and a draw gives the fee back.</summary>
    private static void CallOff(Match match) => (match.Own.Score, match.Rival.Score, match.IsOver) = (0, 0, true);

    [Route("GET", "matchlist", arguments: 1)]
    private static ServerReply List(EditionCall call)
    {
        var user = Book.Find(call.Arguments[0]);
        var matches = user?.Matches ?? [];
        // The absolute difference also ends matches whose pairing lies far in the future, as after
        // a clock was set back.
        var abandoned = matches.FindAll(static match => !match.IsOver && Math.Abs(EditionClock.UnixNow - match.PairedAt) >= SecondsUntilAbandoned);
        abandoned.ForEach(CallOff);
        var told = matches.ConvertAll(static match => match.Told());
        return abandoned.Count > 0 ? Book.Keep(told) : EditionCall.Success(told);
    }

    /// <summary>A repeat tells the balance too: the client that lost the first reply pays out on it.</summary>
    [Route("POST", "withdraw", arguments: 2)]
    private static ServerReply Withdraw(EditionCall call)
    {
        if (Book.Find(call.Arguments[1]) is not { } user) return DuelBook.NoSuchUser;
        if (MatchOf(user, call.Arguments[0]) is not { } match) return DuelBook.NotHis;
        if (!match.IsOver) return DuelBook.BadRequest;
        if (match.IsClaimed)
        {
            return EditionCall.Refusal("reward already withdrawn:" + call.Arguments[1], DuelBook.BadRequestCode, Points.Told(user));
        }
        match.IsClaimed = true;
        // A win and a loss both add the match's points; a draw is marked as claimed but adds none.
        if (!match.IsDraw()) user.Points += match.Points;
        return Book.Keep(Points.Told(user));
    }
}
