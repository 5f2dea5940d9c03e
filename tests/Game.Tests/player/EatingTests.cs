/*
 * Covers the way from a snap at prey to what it earns: health, points, growth and gold rushes. The
 * eating tests put a motionless fish from Prey near the mouth and wait for the bite, while the
 * reward tests skip the fish and call AwardPointsHealthBoostCoinsGemsGrowth directly with the one
 * amount they need. Points feed both the score and the gold rush meter, which the game looks at
 * only as frames pass, so a frame has to run between an award and a look at IsGoldRush.
 */
using State = AnimControl.State;

namespace SharkTide.GameTests;

/// <summary>Snapping at prey, and what it brings.</summary>
public sealed class EatingTests : SharkGame
{
    /// <summary>Something to eat that stays where it is.</summary>
    private static Edible Prey(float x, float y = -8, int shakes = 3, SharkType eatenBy = SharkType.reef)
    {
        var thing = new Thing("prey", null, new Vector3(x, y, 0)) { Layer = GameLayers.Fish };
        // Neither currents nor a push from the shark may move the fish, as the tests depend on its
        // exact distance from the mouth.
        thing.Add<Body>().FreezePosition = Axes.All;
        thing.Add<SphereCollider>().Radius = 0.2f;
        thing.Add<TypeAttributes>().ID = TypeAttributes.TypeID.sardine;
        // Equal bounds leave no choice in the number of shakes, so the length of a meal can be
        // predicted.
        var edible = thing.Add<Edible>();
        (edible.m_playerShakesMinPower, edible.m_playerShakesMaxPower) = (shakes, shakes);
        edible.m_minSharkType = eatenBy;
        (edible.m_pointsForKilling, edible.m_healthForKilling, edible.m_chanceOfCoinsFactor) = (10, 5, 0);
        return edible;
    }

    [Fact]
    public void The_mouth_opens_before_the_fish_then_it_eats_and_shakes()
    {
        var shark = Swim();
        shark.bitePower = 0.5f;
        // Half empty, so that the 5 health of the fish can show. More than 53 is asked, not 55,
        // because hunger goes on in the meantime.
        shark.healthPower = 50;
        var fish = Prey(shark.mouthPoint.Position.X + 1);
        Steer(0.5f, 0);
        // The attack must begin within 7 frames and with the fish still unharmed: the mouth opens
        // on approach, not on contact.
        Assert.True(FramesUntil(() => shark.animControl!.state == State.attack) < 8);
        Assert.False(fish.isDying);
        Steer(0, 0);
        Assert.True(FramesUntil(() => fish.isDying) < 12);
        Assert.Equal(State.shake, shark.animControl!.state);
        Assert.True(GameLogic.playerScore == 10 && shark.healthPower > 53);
        // Three shakes with half the power; the eater's clock begins in the same frame.
        Assert.InRange(FramesUntil(() => shark.animControl.state == State.swim) / 30f, 0.675f - 0.034f, 0.675f + 0.068f);
        Frames(2);
        Assert.False(fish.Alive());
    }

    [Theory]
    [InlineData("too large", false)]
    [InlineData("too large, in a gold rush", true)]
    [InlineData("behind a wall", false)]
    [InlineData("behind the tail", false)]
    public void What_it_can_and_cannot_eat(string where, bool isEaten)
    {
        var shark = Swim();
        shark.IsGoldRush = where.Contains("rush");
        var mouth = shark.mouthPoint.Position.X;
        // Only one thing differs from an easy meal at a time: the fish lies behind the shark,
        // needs a tiger shark, or has a thin wall between itself and the mouth.
        var fish = Prey(where.Contains("tail") ? -1.6f : mouth + 0.35f, eatenBy: where.Contains("large") ? SharkType.tiger : SharkType.reef);
        if (where.Contains("wall")) new Thing("wall", null, new Vector3(mouth + 0.12f, -8, 0)).Add<BoxCollider>().Size = new Vector3(0.02f, 3, 3);
        Frames(30);
        // A fish that was eaten early may already be removed, so a missing one counts as eaten
        // too.
        Assert.Equal(isEaten, !fish.Alive() || fish.isDying);
    }

    private static int FramesUntil(Func<bool> isSo)
    {
        for (var i = 1; i <= 90; i++)
        {
            Frames(1);
            if (isSo()) return i;
        }
        // Far above the limits of the callers, so a condition that is not met within 90 frames
        // fails their assertion.
        return 999;
    }

    [Theory]
    [InlineData(SharkType.reef, 2)]
    [InlineData(SharkType.ice, 1)]
    public void A_bonus_event_doubles_the_growth_of_all_but_novelty_sharks(SharkType type, float factor)
    {
        var shark = Swim(type);
        float Bite()
        {
            // The gain is measured, not the total, and the test compares two gains on the same
            // shark. Whatever else scales the growth of its type cancels out in the quotient.
            var before = shark.growthFactor;
            shark.AwardPointsHealthBoostCoinsGemsGrowth(0, 0, 0, 0, 0, 0.004f);
            return shark.growthFactor - before;
        }
        var usual = Bite();
        ZELKAnalytics.m_GameLoopCount = 1;
        BonusEventManager.Instance.Schedule(BonusEventManager.EBonusType.Growth, Clock.LocalNow, Clock.LocalNow, Clock.LocalNow.AddDays(2));
        Assert.Equal(factor, Bite() / usual, 0.01f);
    }

    [Fact]
    public void Enough_points_start_a_gold_rush_and_the_next_one_needs_fewer()
    {
        var shark = Swim();
        var barrier = App.sharkStats.CurrentStats.goldRushPointsBarrier;
        // One point short of the barrier must not start a rush; the single point that follows
        // reaches it exactly.
        shark.AwardPointsHealthBoostCoinsGemsGrowth(barrier - 1, 0, 0, 0, 0, 0);
        Frames(1);
        Assert.False(shark.IsGoldRush);
        shark.AwardPointsHealthBoostCoinsGemsGrowth(1, 0, 0, 0, 0, 0);
        Frames(1);
        Assert.True(shark.IsGoldRush);
        var health = shark.healthPower;
        shark.OnAttackDamage(30, null, ZELK.Player.DamageBlood.large, false);
        Seconds(shark.GoldRushDuration - 0.1f);
        // Health must be exactly equal, so during the rush neither the blow of 30 nor hunger may
        // take anything.
        Assert.True(shark.IsGoldRush && shark.healthPower == health, $"health {shark.healthPower} of {health}");
        Seconds(0.3f);
        Assert.False(shark.IsGoldRush);
        // The meter begins at a twentieth; what comes while it is locked does not count.
        shark.LockGoldRushPoints();
        shark.AwardPointsHealthBoostCoinsGemsGrowth(barrier * 2, 0, 0, 0, 0, 0);
        shark.UnlockGoldRushPoints();
        // The meter stands at 0.05 if the locked points were ignored; 0.94 more makes 0.99, still
        // too little. The last fiftieth lifts it to 1.01, although only 0.96 of the barrier was
        // earned since the first rush.
        shark.AwardPointsHealthBoostCoinsGemsGrowth((int)(barrier * 0.94f), 0, 0, 0, 0, 0);
        Frames(1);
        Assert.False(shark.IsGoldRush);
        shark.AwardPointsHealthBoostCoinsGemsGrowth(barrier / 50, 0, 0, 0, 0, 0);
        Frames(1);
        Assert.True(shark.IsGoldRush);
    }

    [Fact]
    public void Points_are_multiplied_by_the_place_the_rush_and_what_is_worn()
    {
        var shark = Swim();
        GameLogic.accessoryEffects.m_pointsMultiplier = 1.1f;
        shark.AwardPointsHealthBoostCoinsGemsGrowth(101, 0, 0, 0, 0, 0);
        // 101 times 1.1 is 111.1, so a fraction of a point is rounded up.
        Assert.Equal(112, GameLogic.playerScore);
        shark.IsGoldRush = true;
        if (!AreaTransitionManager.Instance.Alive()) new Thing("areas").Add<AreaTransitionManager>();
        AreaTransitionManager.Instance!.EnterArea(AreaTransitionManager.Area.Hyperspace);
        shark.AwardPointsHealthBoostCoinsGemsGrowth(100, 0, 0, 0, 0, 0);
        // 100 points become 110 by what is worn and 220 by the place; the rush then multiplies
        // that by its own factor.
        Assert.Equal(112 + 220 * App.sharkStats.CurrentStats.goldRushPointsMultiplier, GameLogic.playerScore);
    }

    [Fact]
    public void A_level_fills_both_bars_and_a_score_never_turns_negative()
    {
        var shark = Swim();
        (shark.healthPower, shark.boostPower) = (10, 10);
        shark.OnLevelUp(2);
        Assert.Equal((shark.healthPowerMax, 100), (shark.healthPower, shark.boostPower));
        GameLogic.playerScore = int.MaxValue - 5;
        // A plain sum would pass the largest int and wrap to a negative score; it has to stop at
        // the maximum.
        shark.AwardPointsHealthBoostCoinsGemsGrowth(1000, 0, 0, 0, 0, 0);
        Assert.Equal(int.MaxValue, GameLogic.playerScore);
    }

    /// <summary>A player who simply follows the nearest fish must get on.</summary>
    [Fact]
    public void A_hunting_shark_gets_its_fill()
    {
        var shark = Swim(scene: "FeastShow");
        Seconds(40);
        Assert.False(shark.isDead);
        // Survival alone could be luck with a full start, so a minimum of meals and points is
        // asked as well.
        Assert.True(GameLogic.numEats > 20 && GameLogic.playerScore > 200,
            $"{GameLogic.numEats} eaten for {GameLogic.playerScore}");
    }
}
