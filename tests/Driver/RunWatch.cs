using System.Globalization;
using SharkTide.Content.bodies;

namespace SharkTide.Driver;

/// <summary>Looks on while a run is played, and remembers what a designer wants to know.</summary>
public sealed class RunWatch
{
    private readonly float growth = GameLogic.player.OrNone() is { } shark ? shark.growthFactor : 0;
    private float health, firstRush = -1, allGaps, seconds, grown;
    private int frames, looks, hits;

    /// <summary>Seconds, first gold rush, score, coins, gems, eaten, growth, hits, how far off the nearest food is, and what the shark died of.</summary>
    public string Line { get; private set; } = "";

    public void Look()
    {
        if (GameLogic.player.OrNone() is not { } shark) return;
        if (shark.IsGoldRush && firstRush < 0) firstRush = GameLogic.GameTime;
        // Hunger takes less than a point a frame.
        if (shark.healthPower < health - 1.5f) hits++;
        (health, seconds, grown) = (shark.healthPower, GameLogic.GameTime, shark.growthFactor - growth);
        if (frames++ % 30 != 0) return;
        var nearest = float.MaxValue;
        foreach (var edible in World.FindAll<Edible>())
        {
            if (Pilot.CanEat(edible, shark)) nearest = MathF.Min(nearest, (edible.Thing.Position - shark.position).XY().Length());
        }
        allGaps += MathF.Min(nearest, 30);
        looks++;
    }

    public void End()
    {
        var cause = GameLogic.player.OrNone() is { isDead: true } ? ZELKAnalytics.m_KilledBy : "nothing";
        Line = string.Join('\t', Text(seconds), Text(firstRush), Text(GameLogic.playerScore),
            Text(GameLogic.sessionStandardCurrency + BonusMultiplier.Instance.GetSurvivalBonus(seconds)), Text(GameLogic.sessionPremiumCurrency),
            Text(GameLogic.numEats),
            Text(grown * 100), Text(hits), Text(allGaps / Math.Max(1, looks)), cause);
    }

    private static string Text(float value) => value.ToString("0.##", CultureInfo.InvariantCulture);
}
