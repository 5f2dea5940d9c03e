using System.Linq;

namespace SharkTide.Outside.edition.duels;

/// <summary>Makes up the computer's rivals. They never swim: their score is drawn from what the player scored before.</summary>
public sealed class Rivals
{
    public sealed class Cast
    {
        public string[] names = [""];
        public string[][] wardrobe = [];
    }

    /// <summary>Every rival's name begins so.</summary>
    public const string Mark = "电脑";

    public const int ScoresThatCount = 5;

    private const int Heads = 14, HighestAvatar = 3, MostWorn = 2, ScoreStep = 5;
    private const double Weakest = 0.7, Strongest = 1.3, LeastOfBest = 0.35;

    private readonly Cast cast = new();

    // Another start brings other rivals, the same script the same ones.
    private readonly Random chance = new(unchecked((int)EditionClock.UnixNow));

    public Rivals() => DataFile.Fill("outside/rivals.json", cast);

    public Match.Side Draw(Wagers.Class wager, List<int>? lastScores)
    {
        var head = chance.Next(1, Heads + 1);
        var worn = cast.wardrobe.OrderBy(_ => chance.Next()).Take(chance.Next(MostWorn + 1)).Select(Pick);
        return new Match.Side
        {
            Name = $"{Mark}·{Pick(cast.names)}",
            Shark = Pick(wager.sharks),
            Equipment = string.Join(',', worn),
            Icon = head,
            PropertyIndex = head,
            AvatarLevel = chance.Next(1, HighestAvatar + 1),
            Score = Score(wager.floor, lastScores),
        };
    }

    private string Pick(string[] among) => among.Length > 0 ? among[chance.Next(among.Length)] : "";

    /// <summary>
    /// Near the player's usual score, so that about half the duels are won, and never far below his best: who loses on purpose gains
    /// little. In his first duel nothing is known of him but <paramref name="floor"/>, which also keeps those from winning who do not play.
    /// </summary>
    private int Score(int floor, List<int>? lastScores)
    {
        if (OutsideSettings.Number("edition.rivalScore") is >= 0 and var set) return (int)set;
        var known = lastScores is { Count: > 0 } ? lastScores.ConvertAll(one => Math.Max(one, floor)) : [floor];
        var usual = known.Order().ElementAt((known.Count - 1) / 2);
        var drawn = Math.Max(usual * double.Lerp(Weakest, Strongest, chance.NextDouble()), known.Max() * LeastOfBest);
        return (int)Math.Min(Math.Round(drawn / ScoreStep), int.MaxValue / ScoreStep) * ScoreStep;
    }
}
