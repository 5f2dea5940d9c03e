/*
 * Holds the calendar's settings as plain data, with lists and strings that start empty rather than
 * null, so that readers can loop over them unchecked; the little logic in it tells from a
 * contest's type how its scores compare.
 */
namespace SharkTide.Outside.events;

/// <summary>"data/outside/calendar.json", which says what each field means.</summary>
public sealed class CalendarRules
{
    public sealed class Season
    {
        public string id = "";
        public int[] from = [1, 1], to = [1, 1], lunar = [];
        public int before, days;
        public string[] switches = [];
    }

    public sealed class Sale
    {
        public string shark = "";
        public int coins, gems;
    }

    public sealed class Contest
    {
        public string name = "", icon = "", type = "", target = "", key = "", shark = "", accessory = "", area = "", pack = "";
        public string[] switches = [];
        public int[] from = [], to = [], lunar = [];
        public bool elseCampaign;
        public int par;

        public bool IsOfFestival => from.Length > 0 || lunar.Length > 0;
        public bool IsRace => type == "ENEMY_TIME_MIN";
        public bool IsSum => type.EndsWith("_SUM", StringComparison.Ordinal);

        /// <summary>
        /// A race is won by the lower score, so 50 beats 60 there and 60 beats 50 elsewhere. An
        /// equal score is not better, so a stored one stays.
        /// </summary>
        public bool IsBetter(long score, long than) => IsRace ? score < than : score > than;
    }

    public sealed class Prize
    {
        public double share;
        public int coins, gems;
        public bool hasItem;
        public string sprite = "";
    }

    public System.Text.Json.JsonElement @base, campaign;
    public Season[] seasons = [];
    public double discount;
    public Sale[] sales = [];
    public int quietStarts;
    public Contest[] contests = [];
    /// <summary>
    /// EventsService takes the first prize whose share reaches the player's percentile, so smaller
    /// shares have to come first.
    /// </summary>
    public Prize[] prizes = [];
    public string[] items = [], rivalsFirst = [], rivalsSecond = [];
    public string itemOfDecember = "", campaignName = "", rivalMark = "";
}
