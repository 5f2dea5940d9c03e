using System.Globalization;
using System.Linq;
using System.Text.Json;

namespace SharkTide.Outside.events;

/// <summary>Works out from the rules what runs at any instant. It stores no dates, so it never runs out.</summary>
public sealed class Calendar
{
    public const string File = "outside/calendar.json";
    public const long Day = 86_400, Week = 7 * Day;

    private const long FirstMonday = 4 * Day, StartOfBase = 1_577_836_800, BaseLasts = 30 * Day;
    private const string ContestPrefix = "weekly";

    private static readonly ChineseLunisolarCalendar Moons = new();

    public CalendarRules Rules { get; } = Read();

    /// <summary>The settings that always hold.</summary>
    public ValueMap BaseDocument => Document(Rules.@base);

    public static long WeekOf(long now) => (long)Math.Floor((now - FirstMonday) / (double)Week);
    public static long StartOf(long week) => FirstMonday + week * Week;

    /// <summary>The week of the contest with this id; null when there is no such contest.</summary>
    public long? WeekOf(string id) => Rules.contests.Length > 0 && id.StartsWith(ContestPrefix, StringComparison.Ordinal)
        && int.TryParse(id.AsSpan(ContestPrefix.Length), NumberStyles.None, CultureInfo.InvariantCulture, out var week)
        && id == ContestPrefix + week ? week : null;

    /// <summary>Null in the weeks of the campaign.</summary>
    public CalendarRules.Contest? ContestOf(long week) =>
        Rules.contests.Length == 0 || InTurn(Rules.contests, week).elseCampaign && FestivalOf(week) == null ? null : ScoredAs(week);

    /// <summary>
    /// A festival has its own contest; at any other time of the year that one stands aside. The campaign's weeks have rules too: whoever
    /// brings a score from a time when they had a contest still gets his prize.
    /// </summary>
    public CalendarRules.Contest ScoredAs(long week) => FestivalOf(week)
        ?? (InTurn(Rules.contests, week) is { IsOfFestival: false } contest ? contest : InTurn(Rules.contests, week + Rules.contests.Length / 2));

    private CalendarRules.Contest? FestivalOf(long week) => DatedFestival(week)
        ?? Array.Find(Rules.contests, contest => IsLunar(contest, week) || IsLunar(contest, week + 1) && DatedFestival(week + 1) != null);

    private CalendarRules.Contest? DatedFestival(long week)
    {
        var thursday = StartOf(week) + 3 * Day;
        return Array.Find(Rules.contests, contest => contest.from.Length > 0 && thursday < Span(contest.from, contest.to, thursday).End);
    }

    /// <summary>Whether the week holds the contest's day of the Chinese calendar.</summary>
    private static bool IsLunar(CalendarRules.Contest contest, long week)
    {
        if (contest.lunar.Length == 0) return false;
        var start = DateTime.UnixEpoch.AddSeconds(StartOf(week));
        var date = ChineseDay(start.Year, contest.lunar);
        return date >= start && date < start.AddDays(7);
    }

    private static DateTime ChineseDay(int year, int[] date)
    {
        // The table of moons ends there; later years take its last one.
        var known = Math.Clamp(year, 1902, 2100);
        // A leap month counts as one of the year's months.
        var month = Moons.GetLeapMonth(known) is > 0 and var leap && leap <= date[0] ? date[0] + 1 : date[0];
        return Moons.ToDateTime(known, month, date[1], 0, 0, 0, 0).AddYears(year - known);
    }

    /// <summary>Only what runs now: the game never looks at an event's start.</summary>
    public List<ValueMap> Running(long now)
    {
        var week = WeekOf(now);
        List<ValueMap> events = [Settings("base", StartOfBase, now + BaseLasts, BaseDocument)];
        if (ContestOf(week) is { } contest) events.Add(Contest(week, contest));
        else if (Rules.contests.Length > 0)
            events.Add(Settings(Rules.campaignName + week, StartOf(week), StartOf(week + 1), Document(Rules.campaign)));
        if (Rules.sales.Length > 0) events.Add(Settings("sale-" + week, StartOf(week), StartOf(week + 1), Sale(InTurn(Rules.sales, week))));
        foreach (var season in Rules.seasons) if (Season(season, now) is { } running) events.Add(running);
        return events;
    }

    public ValueMap Prize(long week, int tier)
    {
        var prize = Rules.prizes[tier];
        var isDecember = DateTime.UnixEpoch.AddSeconds(StartOf(week)).Month == 12;
        return new ValueMap
        {
            ["m_key"] = "Tier" + (tier + 1), ["m_percentile"] = prize.share, ["spriteID"] = prize.sprite,
            ["coinsRewardAmount"] = prize.coins, ["gemsRewardAmount"] = prize.gems,
            ["itemRewardId"] = !prize.hasItem ? "" : isDecember ? Rules.itemOfDecember : InTurn(Rules.items, week),
        };
    }

    private ValueMap Contest(long week, CalendarRules.Contest contest)
    {
        var (settings, edition) = (Switches(contest.switches), new ValueMap());
        if (contest.pack != "") edition["iap"] = contest.pack;
        if (contest.icon != "") edition["tip"] = contest.icon;
        if (edition.Count > 0) settings["QZM"] = edition;
        var config = Configuration(settings);
        (config["nameKey"], config["type"]) = (contest.name, contest.type);
        (config["requiredShark"], config["requiredAccessory"], config["requiredArea"]) = (contest.shark, contest.accessory, contest.area);
        if (contest.target != "") config["targetEnemy"] = contest.target;
        if (contest.key != "") config["genericEventKey"] = contest.key;
        var payload = Payload(ContestPrefix + week, StartOf(week), StartOf(week + 1), config, isDBUpdate: false);
        payload["prizeTiers"] = Rules.prizes.Select((_, tier) => (object?)Json.Write(Prize(week, tier))).ToList();
        return payload;
    }

    private ValueMap Sale(CalendarRules.Sale sale) => new()
    {
        ["SharkDiscount"] = new ValueMap
        {
            [sale.shark] = new ValueMap
            {
                ["SoftCurrencyDiscount"] = Rules.discount, ["SoftCurrencyPriceAfterDiscount"] = sale.coins,
                ["HardCurrencyDiscount"] = Rules.discount, ["HardCurrencyPriceAfterDiscount"] = sale.gems,
            },
        },
    };

    /// <summary>One that runs over the turn of the year is named for the year in which it began.</summary>
    private static ValueMap? Season(CalendarRules.Season season, long now)
    {
        var (year, start, end) = season.lunar.Length > 0 ? SpanOfMoon(season, now) : Span(season.from, season.to, now);
        return now < end ? Settings($"{season.id}-{year}", start, end, Switches(season.switches)) : null;
    }

    /// <summary>The latest round its day of the Chinese calendar that has begun.</summary>
    private static (int Year, long Start, long End) SpanOfMoon(CalendarRules.Season season, long now)
    {
        long Start(int year) => new DateTimeOffset(ChineseDay(year, season.lunar), TimeSpan.Zero).ToUnixTimeSeconds() - season.before * Day;
        var year = DateTime.UnixEpoch.AddSeconds(now).Year;
        if (Start(year) > now) year--;
        return (year, Start(year), Start(year) + season.days * Day);
    }

    /// <summary>The latest span between these dates that has begun.</summary>
    private static (int Year, long Start, long End) Span(int[] from, int[] to, long now)
    {
        var year = DateTime.UnixEpoch.AddSeconds(now).Year;
        if (Instant(year, from) > now) year--;
        var start = Instant(year, from);
        return (year, start, Instant(Instant(year, to) > start ? year : year + 1, to));
    }

    private static long Instant(int year, int[] date) =>
        new DateTimeOffset(year, date[0], 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds() + (date[1] - 1) * Day;

    private static ValueMap Switches(string[] names) =>
        names.Length == 0 ? [] : new() { ["RemoteConfigSwitch"] = names.ToDictionary(static name => name, static _ => (object?)true) };

    private static ValueMap Settings(string id, long start, long end, ValueMap settings) =>
        Payload(id, start, end, Configuration(settings), isDBUpdate: true);

    private static ValueMap Configuration(ValueMap settings) => new()
    {
        ["minDeviceType"] = "low", ["minBundleVersion"] = "1.0.0.0", ["disableClientUpdateButton"] = false, ["remoteConfig"] = settings,
        ["requiredShark"] = "", ["requiredAccessory"] = "", ["requiredArea"] = "",
    };

    private static ValueMap Payload(string id, long start, long end, ValueMap config, bool isDBUpdate) =>
        new() { ["eventID"] = id, ["start"] = start, ["end"] = end, ["isDBUpdate"] = isDBUpdate, ["rawData"] = Json.Write(config) };

    private static T InTurn<T>(T[] list, long week) => list[(week % list.Length + list.Length) % list.Length];

    private static ValueMap Document(JsonElement block) => block.ValueKind == JsonValueKind.Object ? Json.ReadObject(block.GetRawText()) : [];

    /// <summary>Without its rules the service announces nothing, and the game plays on.</summary>
    private static CalendarRules Read()
    {
        var options = new JsonSerializerOptions
        {
            IncludeFields = true, AllowTrailingCommas = true, ReadCommentHandling = JsonCommentHandling.Skip,
            UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
        };
        try { return JsonSerializer.Deserialize<CalendarRules>(TextAsset.Load(File[..^".json".Length])?.Text ?? "", options) ?? new(); }
        catch (JsonException e)
        {
            Log.Error($"data/{File}, line {e.LineNumber + 1}, {e.Path}: {e.Message}");
            return new();
        }
    }
}
