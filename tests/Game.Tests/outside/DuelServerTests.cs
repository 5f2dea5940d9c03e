/*
 * Plays duels against the edition's server through the ordinary client and checks its replies and
 * the stored DuelBook. The constructor registers players a and b, on whom the other requests rely.
 * A duel runs in a fixed order: Ticket queues a player, Poll asks until a match is there, Pair
 * loads it, and RivalAgainst posts a score.
 */
using System.Linq;
using QZM;
using SharkTide.Outside.edition.duels;

namespace SharkTide.GameTests;

/// <summary>The duel side of the edition's server, asked as any client could.</summary>
public sealed class DuelServerTests : FreshGame
{
    public DuelServerTests()
    {
        foreach (var user in (string[])["a", "b"]) Ask("POST register/" + user, """{"name":"玩家一","icon":"1","platform":"0"}""");
    }

    /// <summary>
    /// Takes the method and path as one text split at the space. The reply must arrive within four
    /// frames; otherwise null is returned despite the declared type.
    /// </summary>
    private static ValueMap Ask(string request, string body = "{}", bool hasAuth = true)
    {
        ValueMap? answer = null;
        QZMConnectionManager.Instance.SendBaseMessage(request.Split(' ')[1], Json.ReadObject(body), (_, reply) => answer = reply,
            request.Split(' ')[0], hasAuth);
        Frames(4);
        return answer!;
    }

    private static long Ticket(string wager = "1", string shark = "mako") =>
        Envelope.Number(Envelope.Data(Ask($"POST queue/a/1/{wager}/0", $$"""{"shark":"{{shark}}"}""")), "queue_id")!.Value;

    private static long? Poll(long ticket) => Envelope.Number(Envelope.Data(Ask("GET queueinfo/" + ticket)), "match_id");

    private static QZMMatchVO Pair() => Pair(Ticket());

    /// <summary>
    /// The first two polls must answer 0, meaning not yet paired, and the third, made while
    /// building the path, brings the match id.
    /// </summary>
    private static QZMMatchVO Pair(long ticket)
    {
        Assert.Equal((0, 0), (Poll(ticket), Poll(ticket)));
        var match = new QZMMatchVO();
        match.SetMatchInfo(Envelope.Data(Ask("GET matchinfo/a/" + Poll(ticket))));
        Assert.Equal(0, match.player.score);
        return match;
    }

    /// <summary>
    /// The opponent's score is already fixed when the match is loaded; posting one's own result
    /// must not alter it.
    /// </summary>
    private static int RivalAgainst(int score)
    {
        var match = Pair();
        var promised = match.opponent.score;
        match.SetMatchResult(Envelope.Data(Ask($"POST scorev2/{match.matchId}/a", $$"""{"score":"{{score}}"}""")));
        Assert.Equal(promised, match.opponent.score);
        return match.opponent.score;
    }

    /// <summary>
    /// Pair has made match 1 for player a, still open. So b is refused as a stranger to it, and a
    /// cannot withdraw from it before a score is in.
    /// </summary>
    [Theory]
    [InlineData("GET register/c", "{}", true, 11)]
    [InlineData("POST register/a", """{"name":"另一个","icon":"2"}""", true, 12)]
    [InlineData("POST rename/a", """{"name":"a\tbc","icon":"2"}""", true, 13)]
    [InlineData("POST seticon/a", """{"icon":"31"}""", true, 14)]
    [InlineData("POST queue/a/1/1/0", """{"shark":"tiger"}""", true, 20)]
    [InlineData("POST scorev2/1/a", """{"score":"5"}""", false, 20)]
    [InlineData("POST scorev2/1/a", """{"score":"-5"}""", true, 20)]
    [InlineData("POST scorev2/1/b", """{"score":"5"}""", true, 21)]
    [InlineData("GET matchinfo/b/1", "{}", true, 21)]
    [InlineData("POST withdraw/1/a", "{}", true, 20)]
    [InlineData("POST dailyevent/a/9/20260601", "{}", false, 20)]
    [InlineData("POST dailyevent/a/8/20260601", "{}", true, 20)]
    [InlineData("POST dailyevent/a/9/20260605", "{}", true, 20)]
    public void What_is_wrong_is_refused_and_changes_nothing(string request, string body, bool hasAuth, int code)
    {
        Pair();
        Assert.Equal(code, Envelope.ErrCode(Ask(request, body, hasAuth)));
        var user = DuelBook.Open.Find("a")!;
        Assert.Equal(("玩家一", 1, 0, false), (user.Name, user.Icon, user.Points, user.Matches.Single().IsOver));
    }

    [Fact]
    public void The_daily_task_pays_once_a_day()
    {
        Assert.Equal([-1, 80, -1], ((string[])["0601", "0601", "0602"]).Select(static day => Envelope.ErrCode(Ask("POST dailyevent/a/9/2026" + day))));
        // Two accepted days make 40 points, 20 each; the repeated day is refused with 80 and adds
        // nothing.
        Assert.Equal(40L, Envelope.Data(Ask("GET pvppoint/a"))!["pvppoint"]);
    }

    [Fact]
    public void A_ticket_lapses_and_a_second_score_does_not_count()
    {
        var ticket = Ticket();
        Date.Start += TimeSpan.FromSeconds(41);
        Assert.Null(Poll(ticket));
        RivalAgainst(100);
        // The lapsed ticket has used up no match number, so this is match 1, which still reports
        // the first score of 100.
        Assert.Equal(100, Envelope.Number(Envelope.Data(Ask("POST scorev2/1/a", """{"score":"90000"}""")), "score1"));
    }

    [Fact]
    public void Rivals_are_a_match_from_the_first_duel_on_and_only_claimed_matches_are_forgotten()
    {
        var rivals = Enumerable.Range(0, 24).Select(static _ => RivalAgainst(20000)).ToList();
        // The ranges are 30 percent either way: around 4000 before any score is known, then around
        // the player's steady 20000.
        Assert.InRange(rivals[0], 2800, 5200);
        Assert.All(rivals.Skip(1), static score => Assert.InRange(score, 14000, 26000));
        Assert.InRange(rivals.Skip(1).Count(static score => score < 20000), 6, 17);

        Ask("POST withdraw/2/a");
        Ask("POST withdraw/24/a");
        Pair();
        // Match 2 is claimed and old, so it is gone. Match 24 is claimed but recent, and match 1
        // is old but unclaimed, so both remain.
        Assert.Equal([2], Enumerable.Range(1, 25).Except(DuelBook.Open.Find("a")!.Matches.Select(static match => match.Id)));
    }

    [Fact]
    public void One_great_score_does_not_bring_rivals_out_of_reach_and_a_new_class_knows_the_last()
    {
        RivalAgainst(100000);
        RivalAgainst(30000);
        Assert.InRange(RivalAgainst(30000), 35000, 39000);
        // A first duel in another class stays in the range of the last one instead of starting
        // near 4000.
        Assert.InRange(Pair(Ticket("2", "hammerhead")).opponent.score, 35000, 39000);
    }
}
