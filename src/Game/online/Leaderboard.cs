/// <summary>The ranking of a live event. Not available yet.</summary>
public class Leaderboard
{
    public sealed record Entry(string ZELKID, string Name, long Score, float Percentile, long Rank, ZELK.LiveEvents.LiveEvent? LiveEvent);
}
