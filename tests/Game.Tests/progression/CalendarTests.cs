using System.Linq;
using System.Text.RegularExpressions;
using SharkTide.Outside.events;
using ZELK.LiveEvents;

namespace SharkTide.GameTests;

public sealed class CalendarTests : GameWithManagers
{
    private static string SeasonOn(DateTime day) => (day.Month * 100 + day.Day) switch
    {
        >= 1218 or < 104 => "Xmas",
        >= 127 and < 211 => "SpringFestival",
        >= 211 and < 216 => "Valentine",
        >= 715 and < 815 => "Summer",
        >= 314 and < 321 => "SaintPatrick",
        >= 322 and < 426 => "Easter",
        >= 1024 and < 1103 => "Halloween",
        _ => "",
    };

    [Fact]
    public void Every_day_of_three_years_has_one_contest_one_sale_and_only_its_own_season()
    {
        var calendar = new Calendar();
        for (var day = new DateTime(2026, 6, 1); day.Year < 2029 || day.Month < 6; day = day.AddDays(1))
        {
            Date.Start = day;
            var running = calendar.Running(Clock.UnixNow).ConvertAll(static payload => LiveEvent.Parse(Json.ReadObject(Json.Write(payload)))!);
            Assert.All(running, liveEvent => Assert.True(liveEvent.StartDate <= day && day < liveEvent.EndDate && liveEvent.MeetsDisplayRequirements));
            Assert.Equal(5, Assert.Single(running, static liveEvent => !liveEvent.IsDBUpdate).PrizeTiers.Count);
            Assert.Single(running, static liveEvent => liveEvent.HasVariable("SharkDiscount"));
            Assert.Single(running, static liveEvent => liveEvent.EventId == "base");
            var on = ((string[])["Xmas", "SpringFestival", "Valentine", "SaintPatrick", "Easter", "Summer", "Halloween"])
                .Where(key => running.Exists(e => e.HasVariable("RemoteConfigSwitch." + key)));
            Assert.Equal(SeasonOn(day), string.Concat(on));
        }
    }

    [Fact]
    public void Festivals_have_their_contests_on_their_days_and_no_contest_comes_twice_running()
    {
        var calendar = new Calendar();
        var festivals = new Dictionary<string, (int From, int To)>
        { ["月饼节"] = (906, 927), ["国庆派对"] = (928, 1004), ["僵尸来袭"] = (817, 823), ["火鸡快跑"] = (1119, 1125) };
        var held = new HashSet<string>();
        for (long week = 2960; week < 3120; week++)
        {
            var (name, monday) = (calendar.ContestOf(week).name, DateTime.UnixEpoch.AddSeconds(Calendar.StartOf(week)));
            held.Add(name);
            Assert.NotEqual(calendar.ContestOf(week - 1).name, name);
            if (!festivals.TryGetValue(name, out var days)) continue;
            Assert.InRange(monday.Month * 100 + monday.Day, days.From, days.To);
        }
        Assert.Equal(calendar.Rules.contests.Length, held.Count);
        // In 2028 the moon is full in the week of the National Day, which comes first.
        Assert.All((DateTime[])[new(2026, 9, 25), new(2027, 9, 15), new(2028, 9, 26), new(2029, 9, 22), new(2033, 9, 8)], day =>
            Assert.Equal("月饼节", calendar.ContestOf(Calendar.WeekOf((long)(day - DateTime.UnixEpoch).TotalSeconds)).name));
    }

    [Fact]
    public void No_contest_shows_a_raw_key()
    {
        var calendar = new Calendar();
        for (var week = 0; week < 52; week++, Date.Start = Date.Start.AddDays(7))
        {
            var contest = calendar.Running(Clock.UnixNow).ConvertAll(LiveEvent.Parse).Find(static liveEvent => liveEvent!.FullyParsed)!;
            var format = contest.IsGenericEvent ? Localization.Get("FE_EVENT_SCORE_FORMAT_" + contest.GetEventLocKey()) : "";
            var texts = contest.GetLocalisedDescription() + contest.GetLocalisedLeaderboardTitle() + contest.GetLocalisedResults(75)
                + contest.GetLocalisedHUDScore(75) + string.Format(format, 75);
            Assert.False(Regex.IsMatch(texts, "FE_|ERROR|[{}]"), texts);
            Assert.Equal(calendar.ContestOf(Calendar.WeekOf(Clock.UnixNow)).icon == "", LiveEventIconView.IconOf(contest) == Sprites.Get("liveEventIcon/default"));
        }
    }

    [Theory]
    [InlineData(2972, 20, 0, 41, 50)]
    [InlineData(2966, 375, 0, 44, 993)]
    [InlineData(2968, 15, 0, 41, 6)]
    [InlineData(2968, 900, 0, 100, 6)]
    [InlineData(2971, 1500, 0, 50, 4654)]
    // Twenty large hauls are half a week's work among those who can do them, and a best run of 1.3 times the first day's is a good one.
    [InlineData(2971, 94500, 8000, 21, 148910)]
    [InlineData(2966, 10400, 8000, 7, 11913)]
    [InlineData(2968, 6, 8, 6, 5)]
    [InlineData(2968, 1, 1, 1, 1)]
    public void The_player_is_ranked_among_rivals_of_his_kind_and_wins_ties(long week, long score, long form, int position, long leader)
    {
        var midweek = Calendar.StartOf(week) + Calendar.Week / 2;
        var board = new Board(new Calendar(), week, midweek, new Board.Row("me", "", score, form));
        Assert.Equal((position, leader, 100), (board.Position, board.Rows[0].Score, board.Rows.DistinctBy(static row => row.Name).Count()));
    }
}
