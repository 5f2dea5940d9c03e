namespace SharkTide.Outside.edition.duels;

/// <summary>One registered player.</summary>
public sealed class Duellist
{
    private const int KeptMatches = 20;

    public string Name = "";
    public int Icon, Platform, Points;
    public List<string> Purchases = [], DailyClaims = [];

    /// <summary>The last few by class, the newest at the end.</summary>
    public Dictionary<string, List<int>> Scores = [];

    /// <summary>Newest first.</summary>
    public List<Match> Matches = [];

    /// <summary>Old matches go, but never one with a reward that he has not fetched.</summary>
    public void Add(Match match)
    {
        Matches.Insert(0, match);
        for (var i = Matches.Count - 1; i >= KeptMatches; i--) if (Matches[i].IsClaimed) Matches.RemoveAt(i);
    }
}
