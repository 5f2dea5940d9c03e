using System.Linq;

namespace SharkTide.Outside.edition.duels;

/// <summary>Makes up the computer's rivals. They never swim: a score is drawn at pairing, from what the player scored before.</summary>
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
    private const double Weakest = 0.6, Strongest = 1.3;

    private readonly Cast cast = new();

    // Another start brings other rivals, the same script the same ones.
    private readonly Random chance = new(unchecked((int)EditionClock.UnixNow));

    public Rivals() => DataFile.Fill("outside/rivals.json", cast);

    public Match.Side Draw(Wagers.Class wager, IEnumerable<int> lastScores)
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
            Score = OutsideSettings.Number("edition.rivalScore") is >= 0 and var set ? (int)set : Score(wager.floor, lastScores),
        };
    }

    private string Pick(string[] among) => among.Length > 0 ? among[chance.Next(among.Length)] : "";

    private int Score(int floor, IEnumerable<int> lastScores)
    {
        var median = lastScores.Concat(Enumerable.Repeat(floor, ScoresThatCount)).Take(ScoresThatCount).Order().ElementAt(ScoresThatCount / 2);
        var score = Math.Max(median, floor) * double.Lerp(Weakest, Strongest, chance.NextDouble());
        return (int)Math.Min(Math.Round(score / ScoreStep), int.MaxValue / ScoreStep) * ScoreStep;
    }
}
