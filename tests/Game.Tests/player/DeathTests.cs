/*
 * Kills sharks by setting their health to zero or by a hazard, then checks what follows: that the
 * game over comes, that a rescue works, and whom the statistics blame. The tests build on Swim
 * from SharkGame, set up one situation, and let the game run frame by frame so that it notices the
 * death by itself. Outcomes are read from the shark and from static state such as GameLogic and
 * ZELKAnalytics, so a test that goes through several sharks calls Restart before each of them.
 */
using SharkTide.Content.spawning;
using Player = ZELK.Player;
using Stat = GameStats.StatsType;
using State = AnimControl.State;

namespace SharkTide.GameTests;

/// <summary>However the shark dies, the run goes on: to the offer, and from there back to life or to the results.</summary>
public sealed class DeathTests : SharkGame
{
    /// <summary>
    /// In seconds of game time. At 30 frames a second it gives each shark at most 270 frames to
    /// reach the game over.
    /// </summary>
    private const float LongestDeath = 9;

    [Theory]
    [InlineData("hungry")]
    [InlineData("boosting")]
    [InlineData("biting")]
    [InlineData("beached")]
    [InlineData("frozen")]
    [InlineData("in a gold rush")]
    [InlineData("coming out of a portal")]
    [InlineData("in the air")]
    public void Every_shark_finishes_its_run(string state)
    {
        foreach (var type in Enum.GetValues<SharkType>())
        {
            // Values from numPlayerSharkTypes upwards are not sharks that a player can choose.
            if (type is SharkType.none || (int)type >= SharkStats.numPlayerSharkTypes) continue;
            Restart();
            // A shark to be beached starts above the shore at height 7 and comes down during the
            // two seconds that Bring waits.
            var shark = state == "beached" ? Swim(type, 60, 7) : Swim(type);
            Bring(shark, state);
            shark.healthPower = 0;
            var frames = 0;
            while (!GameLogic.IsGameOver && frames++ < LongestDeath * 30) Frames(1);
            // Reached on success as well as after the last frame, so the flag is asked again; the
            // message names the state in which a shark got stuck.
            Assert.True(GameLogic.IsGameOver, $"{type}, {state}: {shark.deathState} and {shark.animControl!.state} for ever");
        }
    }

    /// <summary>Held keys stay held: they must not wake the dead.</summary>
    private static void Bring(Player shark, string state)
    {
        // "hungry" has no case, because losing the last health is all there is to it.
        switch (state)
        {
            case "boosting":
                Input.Set(Key.Space, true);
                Seconds(0.5f);
                break;
            case "biting": shark.animControl!.PlayAttack(); break;
            case "beached": Seconds(2); break;
            case "frozen": shark.OnIceTouch(1, 30, Colour.Black, null, true, ""); break;
            case "in a gold rush":
                Input.Set(Key.Space, true);
                // Points equal to the barrier are just enough to start a rush. The few frames
                // after it let the game notice them before the assertion.
                shark.AwardPointsHealthBoostCoinsGemsGrowth(App.sharkStats.CurrentStats.goldRushPointsBarrier, 0, 0, 0, 0, 0);
                Frames(3);
                Assert.True(shark.IsGoldRush);
                break;
            case "coming out of a portal":
                var door = Door(new Vector3(6, -8, 0));
                shark.OnPortalEnter(door);
                Seconds(1);
                shark.OnPortalExit(door);
                break;
            case "in the air":
                shark.Thing.Teleport(new Vector3(0, 8, 0));
                // The upward speed keeps the shark rising when its health is taken two frames
                // later, so it dies well clear of the water.
                shark.velocity = new Vector3(0, 20, 0);
                Frames(2);
                break;
        }
    }

    [Fact]
    public void A_rescued_shark_blinks_and_can_die_again()
    {
        foreach (var type in (SharkType[])[SharkType.reef, SharkType.box])
        {
            Restart();
            var shark = Swim(type);
            Steer(1, 0);
            Seconds(1);
            var safe = shark.position;
            // The second round starts from the rescued shark, which shows that a rescue leaves
            // nothing behind that would prevent another death.
            for (var life = 0; life < 2; life++)
            {
                Steer(0, 0);
                shark.healthPower = 0;
                Frames(2);
                Assert.Equal(Player.DeathState.animating, shark.deathState);
                Seconds(1);
                Assert.True(shark.position.Y < safe.Y - 1, "it does not sink");
                // From here on the place to compare with is where the body has sunk to, not where
                // it died: the rescue must wake the shark on the spot, within half a unit.
                safe = shark.position;
                var travelled = GameLogic.distTravelledThisTime;
                shark.ComeBackToLife(false);
                Frames(1);
                // A rescue that moved the shark could count as swimming, so the distance may grow
                // by no more than 1.
                Assert.InRange(GameLogic.distTravelledThisTime, travelled, travelled + 1);
                Assert.Equal((Player.DeathState.alive, shark.healthPowerMax, State.swim),
                    (shark.deathState, shark.healthPower, shark.animControl!.state));
                Assert.True(Vector3.Distance(shark.position, safe) < 0.5f, $"from {safe} to {shark.position}");
                // A blow of 50 right after the rescue must cost nothing, as the shark is still
                // protected while it blinks.
                shark.OnAttackDamage(50, null, Player.DamageBlood.none, false);
                Assert.Equal(shark.healthPowerMax, shark.healthPower);
                var body = shark.Thing.GetBelow<SkinnedView>()!;
                var blinks = 0;
                // 66 frames are 2.2 seconds. More than 10 changes prove the blinking, and a body
                // that is visible afterwards proves that it did not stop in the hidden half of a
                // blink.
                for (var i = 0; i < 66; i++)
                {
                    var was = body.Visible;
                    Frames(1);
                    if (was != body.Visible) blinks++;
                }
                Assert.True(blinks > 10 && body.Visible, $"{blinks} blinks, visible: {body.Visible}");
            }
        }
    }

    [Fact]
    public void A_safe_place_in_another_area_is_none()
    {
        var shark = Swim();
        Steer(1, 0);
        Seconds(1);
        Steer(0, 0);
        if (!AreaTransitionManager.Instance.Alive()) new Thing("areas").Add<AreaTransitionManager>();
        AreaTransitionManager.Instance!.EnterArea(AreaTransitionManager.Area.Arctic);
        // The swim before the change of area took place near x = 0. If that place were still used,
        // the rescue would land far outside the range of -34 to -24 around this new one.
        shark.Thing.Teleport(new Vector3(-30, -6, 0));
        Seconds(1);
        shark.healthPower = 0;
        Seconds(1);
        shark.ComeBackToLife(false);
        Assert.InRange(shark.position.X, -34, -24);
    }

    [Theory]
    [InlineData(TypeAttributes.TypeID.mine, 6, "mine", Stat.deathByMine)]
    [InlineData(TypeAttributes.TypeID.mine, 8, "Hunger", Stat.deathByHunger)]
    [InlineData(TypeAttributes.TypeID.torpedo, 1, "torpedo", Stat.deathByTorpedo)]
    public void The_last_attacker_is_blamed_for_a_while(TypeAttributes.TypeID attacker, float secondsLater, string name, Stat counted)
    {
        var shark = Swim();
        var enemy = new Thing("enemy");
        enemy.Add<TypeAttributes>().ID = attacker;
        shark.OnAttackDamage(1, enemy, Player.DamageBlood.small, false);
        // The cases for the mine enclose the limit: after 6 seconds it is still blamed, after 8
        // the death counts as hunger.
        Seconds(secondsLater);
        shark.healthPower = 0;
        Frames(2);
        Assert.Equal(name, ZELKAnalytics.m_KilledBy);
        Assert.Equal(1, App.gameStats.GetStat(counted));
    }

    [Fact]
    public void Whom_the_deep_wears_down_did_not_starve()
    {
        var shark = Swim();
        shark.Thing.Teleport(new Vector3(0, -400, 0));
        Seconds(1);
        shark.healthPower = 0;
        Frames(2);
        // The name still says "Hunger", but the statistic for starving must stay at 0. The two are
        // decided separately.
        Assert.Equal(("Hunger", 0), (ZELKAnalytics.m_KilledBy, App.gameStats.GetStat(Stat.deathByHunger)));
    }

    /// <summary>Nobody can be blamed for these.</summary>
    [Theory]
    [InlineData("light")]
    [InlineData("frost")]
    [InlineData("fire")]
    public void Whom_light_or_frost_or_fire_kills_did_not_starve(string hazard)
    {
        // With the drain at 0 hunger cannot kill, so a death within the 3 seconds must come from
        // the hazard; a health of 3 makes a weak one sufficient.
        var shark = Swim();
        (shark.m_easyStartHealthDrainMultiplier, shark.healthPower) = (0, 3);
        switch (hazard)
        {
            case "light":
                SpawnerManager.Spawn(Templates.Get("creatures/TurretPylon")!, null, shark.position - new Vector3(9, 4, 0), Quaternion.Identity, 1, -1);
                break;
            case "frost": Blasts.Get("BaubleMine").SetOff(shark.position, true, false); break;
            default: shark.TryIgniteForSeconds("Volcano", 5, 3); break;
        }
        Seconds(3);
        Assert.Equal((true, "Hazard", 0), (shark.isDead, ZELKAnalytics.m_KilledBy, App.gameStats.GetStat(Stat.deathByHunger)));
    }
}
