using System.Linq;

namespace SharkTide.Outside.edition.duels;

/// <summary>The classes of data/outside/duel-classes.json.</summary>
public sealed class Wagers
{
    /// <summary>Each pair is for coins, then for gems.</summary>
    public sealed class Class
    {
        public string key = "";
        public string[] sharks = [];
        public int[] fee = [], reward = [], points = [];
        public int floor;
    }

    private readonly List<Class> classes = DataFile.Records<Class>("outside/duel-classes.json");

    public Class? Find(string key) => classes.Find(entry => entry.key == key);

    /// <summary>A player's last scores. Who is new to a class brings those of the next lower one that he has played in.</summary>
    public List<int>? FormOf(Duellist user, Class wager)
    {
        for (var i = classes.IndexOf(wager); i >= 0; i--) if (user.Scores.TryGetValue(classes[i].key, out var scores)) return scores;
        return null;
    }

    /// <summary>A plain file, without an envelope.</summary>
    [Route("GET", "static/bfo_pvp_730.txt")]
    private ServerReply Table(EditionCall call) => ServerReply.Json(classes.DistinctBy(static entry => entry.key).ToDictionary(
        static entry => entry.key,
        static entry => new ValueMap
        {
            ["shark"] = entry.sharks,
            ["fee"] = ForBothPlatforms(entry.fee),
            ["reward"] = ForBothPlatforms(entry.reward),
            ["pvppoint"] = entry.points,
        }));

    private static int[] ForBothPlatforms(int[] pair) => [pair.ElementAtOrDefault(0), pair.ElementAtOrDefault(1), pair.ElementAtOrDefault(1)];
}
