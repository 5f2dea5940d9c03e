/*
 * Checks the calendar of contests, treasure hunts, sales and seasons by walking through days and
 * weeks and comparing it with dates worked out here on their own. The almanac holds the days that
 * move from year to year, and SeasonOn and FestivalFrom turn a date into the expected season or
 * festival contest. Some tests move the clock through Date.Start before they ask what is running;
 * others give a week number to Calendar or Board directly. The almanac has only the years 2027 to
 * 2032, so a longer walk needs more entries.
 */
using System.Linq;
using System.Text.RegularExpressions;
using SharkTide.Outside.events;
using ZELK.LiveEvents;

namespace SharkTide.GameTests;

public sealed class CalendarTests : GameWithManagers
{
    /// <summary>Chinese New Year, Mid-Autumn and the day of ghosts, as almanacs have them.</summary>
    private static readonly Dictionary<int, (DateTime Spring, DateTime Moon, DateTime Ghosts)> almanac = new()
    {
        [2027] = (new(2027, 2, 6), new(2027, 9, 15), new(2027, 8, 16)), [2028] = (new(2028, 1, 26), new(2028, 10, 3), new(2028, 9, 3)),
        [2029] = (new(2029, 2, 13), new(2029, 9, 22), new(2029, 8, 24)), [2030] = (new(2030, 2, 3), new(2030, 9, 12), new(2030, 8, 13)),
        [2031] = (new(2031, 1, 23), new(2031, 10, 1), new(2031, 9, 1)), [2032] = (new(2032, 2, 11), new(2032, 9, 19), new(2032, 8, 20)),
    };

    /// <summary>
    /// From ten days before the festival to four days after it. In 2027, with the day on 6
    /// February, that is 27 January to 10 February.
    /// </summary>
    private static bool IsSpring(DateTime day) => (day - almanac[day.Year].Spring).Days is >= -10 and < 5;

    /// <summary>
    /// Month and day become one number, so 3 January is 103 and 26 December is 1226; Xmas takes
    /// both ends of the year. The switch binds tighter than the plus and works on that number
    /// alone. Spring goes in front because it can overlap: 13 February 2029 gives
    /// SpringFestivalValentine.
    /// </summary>
    private static string SeasonOn(DateTime day) => (IsSpring(day) ? "SpringFestival" : "") + (day.Month * 100 + day.Day) switch
    {
        >= 1218 or < 104 => "Xmas",
        >= 211 and < 216 => "Valentine",
        >= 715 and < 815 => "Summer",
        >= 314 and < 321 => "SaintPatrick",
        >= 322 and < 426 => "Easter",
        >= 1024 and < 1103 => "Halloween",
        _ => "",
    };

    [Fact]
    public void Every_day_of_six_years_has_one_contest_or_treasure_hunt_one_sale_and_only_its_own_seasons()
    {
        var calendar = new Calendar();
        for (var day = new DateTime(2027, 1, 1); day.Year < 2033; day = day.AddDays(1))
        {
            Date.Start = day;
            // Each payload goes through JSON text and the parser, so anything that is lost or
            // refused on the way to a client fails here as well.
            var running = calendar.Running(Clock.UnixNow).ConvertAll(static payload => LiveEvent.Parse(Json.ReadObject(Json.Write(payload)))!);
            Assert.All(running, liveEvent => Assert.True(liveEvent.StartDate <= day && day < liveEvent.EndDate && liveEvent.MeetsDisplayRequirements));
            // They share a button, a display and a board, so never both.
            var main = Assert.Single(running, static liveEvent => !liveEvent.IsDBUpdate || liveEvent.HasVariable("LiveEventCollectable"));
            // A contest has five prize tiers. The treasure hunt, which arrives as a DB update, has
            // none.
            Assert.Equal(main.IsDBUpdate ? 0 : 5, main.PrizeTiers.Count);
            Assert.Single(running, static liveEvent => liveEvent.HasVariable("SharkDiscount"));
            Assert.Single(running, static liveEvent => liveEvent.EventId == "base");
            // The order matters: SpringFestival has to stand first, since SeasonOn puts it before
            // the other season when two overlap.
            var on = ((string[])["SpringFestival", "Xmas", "Valentine", "SaintPatrick", "Easter", "Summer", "Halloween"])
                .Where(key => running.Exists(e => e.HasVariable("RemoteConfigSwitch." + key)));
            Assert.Equal(SeasonOn(day), string.Concat(on));
        }
    }

    [Fact]
    public void Festivals_have_their_contests_in_the_week_of_their_day_and_no_contest_comes_twice_running()
    {
        var calendar = new Calendar();
        // Gathers the names over six years. An empty name stands for weeks without a contest,
        // which is the one added to the number of rules at the end; a contest that never had its
        // turn would make the count too small.
        var held = new HashSet<string>();
        for (var monday = new DateTime(2027, 1, 4); monday.Year < 2033; monday = monday.AddDays(7))
        {
            var week = Calendar.WeekOf(new DateTimeOffset(monday, TimeSpan.Zero).ToUnixTimeSeconds());
            var contest = calendar.ContestOf(week);
            held.Add(contest?.name ?? "");
            // Two weeks without a contest in a row fail here too, as null equals null.
            Assert.NotEqual(calendar.ContestOf(week - 1)?.name, contest?.name);
            // The monday stands on both sides only to make a failure name its week.
            Assert.Equal((monday, FestivalFrom(monday)), (monday, contest is { IsOfFestival: true } ? contest.name : ""));
        }
        Assert.Equal(calendar.Rules.contests.Length + 1, held.Count);
    }

    /// <summary>
    /// The order of the checks settles which festival wins a week. In 2031 both the moon and the
    /// National Day fall on Wednesday 1 October, so the moon's contest moves to the week of 24
    /// September. The last case is Thanksgiving: Monday plus three days is a Thursday, and the
    /// fourth one of November lies between the 22nd and the 28th.
    /// </summary>
    private static string FestivalFrom(DateTime monday)
    {
        bool Has(DateTime day) => day >= monday && day < monday.AddDays(7);
        var (nation, (_, moon, ghosts)) = (new DateTime(monday.Year, 10, 1), almanac[monday.Year]);
        if (Has(nation)) return "国庆派对";
        // The moon of 2031 is full on the National Day, which comes first.
        if (Has(moon == nation ? moon.AddDays(-7) : moon)) return "月饼节";
        return Has(ghosts) ? "僵尸来袭" : monday.AddDays(3) is { Month: 11, Day: >= 22 and <= 28 } ? "火鸡快跑" : "";
    }

    [Fact]
    public void No_contest_shows_a_raw_key()
    {
        var calendar = new Calendar();
        for (var week = 0; week < 52; week++, Date.Start = Date.Start.AddDays(7))
        {
            // Weeks that belong to the treasure hunt have no contest text to check.
            if (calendar.ContestOf(Calendar.WeekOf(Clock.UnixNow)) is not { } rules) continue;
            var contest = calendar.Running(Clock.UnixNow).ConvertAll(LiveEvent.Parse).Find(static liveEvent => liveEvent!.FullyParsed)!;
            var format = contest.IsGenericEvent ? Localization.Get("FE_EVENT_SCORE_FORMAT_" + contest.GetEventLocKey()) : "";
            var texts = contest.GetLocalisedDescription() + contest.GetLocalisedLeaderboardTitle() + contest.GetLocalisedResults(75)
                + contest.GetLocalisedHUDScore(75) + string.Format(format, 75);
            // A missing translation would leave its key or an error word in the text, and an
            // unfilled placeholder would leave a brace.
            Assert.False(Regex.IsMatch(texts, "FE_|ERROR|[{}]"), texts);
            // Works both ways: a contest without an icon gets the default, and one that names an
            // icon must not fall back to it.
            Assert.Equal(rules.icon == "", LiveEventIconView.IconOf(contest) == Sprites.Get("liveEventIcon/default"));
        }
    }

    /// <summary>
    /// In week 2968 a smaller result is better: 15 is 41st, 900 is last and the leader has 6. A
    /// higher form brings stronger rivals, as the two rows of week 2971 show with leaders of 4654
    /// and 148910. In the last row the best result is 1 and the player has it too, so the tie gives
    /// him the first place.
    /// </summary>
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
        // Counting distinct names also proves that no two of the hundred rows share one.
        Assert.Equal((position, leader, 100), (board.Position, board.Rows[0].Score, board.Rows.DistinctBy(static row => row.Name).Count()));
    }
}
