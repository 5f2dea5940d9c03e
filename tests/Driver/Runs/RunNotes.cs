/*
 * Gathers the figures of one run and turns them into a single line of text. Creating a RunNotes
 * stores the shark's growth and the mission rewards already earned, so it belongs at the start of
 * the run. Look then keeps times and counts up to date, and on every 30th call also samples food,
 * place and invaders. End takes the differences and averages and fills Line, which stays empty
 * until then.
 */
using System.Globalization;
using System.Linq;

namespace SharkTide.Driver;

/// <summary>Looks on while a run is played, and remembers what a designer wants to know.</summary>
public sealed class RunNotes
{
    /// <summary>
    /// Stands for "no food found" and also caps each sample, so one empty stretch of sea cannot
    /// swamp the average.
    /// </summary>
    private const float NoFood = 30;

    private readonly float growth = GameLogic.player is { } shark ? shark.growthFactor : 0;
    private readonly (int coins, int gems) paidBefore = PaidByMissions();
    private readonly HashSet<SharkInvaderSpawner> invaders = [];
    /// <summary>
    /// The two "first" times start at -1, meaning it never came; RunTable relies on that sign.
    /// Health starts at 0, so the first look cannot count as a hit.
    /// </summary>
    private float health, firstRush = -1, firstInvader = -1, inRush, allGaps, seconds, grown;
    private int frames, looks, hits, duelScore;
    private Vector3 allPlaces;

    /// <summary>The names of the numbers of a <see cref="Line"/>.</summary>
    public static readonly string[] Columns =
    [
        "seconds", "rush after", "rush seconds", "score", "duel score", "coins", "mission coins", "gems", "eaten", "growth %", "hits",
        "food at", "x", "depth", "invader after", "invaders", "beaten",
    ];

    /// <summary>The run's numbers, and last what the shark died of. Coins and gems are without those of missions, which pay only once.</summary>
    public string Line { get; private set; } = "";

    public void Look()
    {
        if (GameLogic.player is not { } shark) return;
        if (shark.IsGoldRush && firstRush < 0) firstRush = GameLogic.GameTime;
        // Here seconds still holds the time of the previous look, so this must come before it is
        // overwritten below. From 12.0 to 12.1 in a rush adds 0.1.
        if (shark.IsGoldRush) inRush += GameLogic.GameTime - seconds;
        // Follows the score until secondsInGame has passed, then keeps the last value.
        if (GameLogic.GameTime <= QZM.QZMPVPManager.secondsInGame) duelScore = GameLogic.playerScore;
        // Hunger takes less than a point a frame.
        if (shark.healthPower < health - 1.5f) hits++;
        (health, seconds, grown) = (shark.healthPower, GameLogic.GameTime, shark.growthFactor - growth);
        // Passes on calls 1, 31, 61 and so on, since what follows searches the whole world.
        if (frames++ % 30 != 0) return;
        LookForInvaders();
        allGaps += WayToFood(shark);
        allPlaces += shark.position;
        looks++;
    }

    private void LookForInvaders()
    {
        foreach (var invader in World.FindAll<AIEnemyPlayers>())
        {
            // Counts an invader only if it has a spawner and its position is on the screen.
            if (invader.m_superSharkSpawner.OrNone() is not { } place || !GameLogic.gameCamera!.ScreenWorldBounds.Contains(invader.Thing.Position)) continue;
            // Add is false for a spawner already seen, so an invader that swims back into view is
            // not counted twice.
            if (invaders.Add(place) && firstInvader < 0) firstInvader = GameLogic.GameTime;
        }
    }

    private static float WayToFood(ZELK.Player shark)
    {
        var nearest = NoFood;
        foreach (var edible in World.FindAll<Edible>())
        {
            if (Pilot.CanEat(edible, shark)) nearest = MathF.Min(nearest, (edible.Thing.Position - shark.position).XY().Length());
        }
        return nearest;
    }

    public void End()
    {
        var cause = GameLogic.player is { isDead: true } ? ZELKAnalytics.m_KilledBy : "nothing";
        var paid = PaidByMissions();
        // Only missions completed since the start remain: 500 coins before and 700 now leave 200.
        var (once, gems) = (paid.coins - paidBefore.coins, GameLogic.sessionPremiumCurrency - (paid.gems - paidBefore.gems));
        // Max keeps a run without a single look from dividing by zero.
        var (place, food) = (allPlaces / Math.Max(1, looks), allGaps / Math.Max(1, looks));
        // The order must match Columns, because RunTable finds a number by the index of its name.
        // The cause of death follows them without a column name.
        float[] values =
        [
            seconds, firstRush, inRush, GameLogic.playerScore, duelScore, Coins(once), once, gems, GameLogic.numEats, grown * 100, hits,
            food, place.X, -place.Y, firstInvader, invaders.Count,
            SharkInvadersManager.Instance.IsSeasonActiveInCurrentRun ? SharkInvadersManager.Instance.GetKillsInCurrentRUN() : 0,
        ];
        Line = string.Join('\t', values.Select(static value => value.ToString("0.#", CultureInfo.InvariantCulture)).Append(cause));
    }

    /// <summary>
    /// Mission coins are taken out before the gold factor is applied, and the two bonuses are added
    /// after it. With 1200 coins, 200 of them from missions, and a factor of 1.5, that is 1500 plus
    /// bonuses.
    /// </summary>
    private float Coins(int paidOnce) => (GameLogic.sessionStandardCurrency - paidOnce) * GameLogic.accessoryEffects.m_gold
        + BonusMultiplier.Instance.GetSurvivalBonus(seconds) + BonusMultiplier.Instance.GetBonusObjectPoints();

    /// <summary>
    /// Adds up the rewards of the current shark's completed missions, so two readings can be
    /// compared only while that shark stays the same.
    /// </summary>
    private static (int coins, int gems) PaidByMissions()
    {
        var missions = Deza._Instance._MissionAchievementsManager;
        var done = Array.FindAll(missions.SetOf(missions.currentShark), static mission => mission.Status == MissionStatus.eCompleted);
        int Sum(NewMission.RewardType kind) => done.Where(mission => mission.rewardType == kind).Sum(static mission => mission.rewardAmount);
        return (Sum(NewMission.RewardType.eCoins), Sum(NewMission.RewardType.eGems));
    }
}
