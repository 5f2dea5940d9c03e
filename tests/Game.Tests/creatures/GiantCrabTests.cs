/*
 * Plays the boss fight in a running game: a shark is chosen, sent to CrabCave and moved on until
 * the crab appears. EnterLair does this and sets the crab field, which Hover, Dive and Fight rely
 * on. Hover holds the shark over the crab until a condition is met, and Dive then rams straight
 * down. Fight steers by stick and boost alone, one decision a call, so it has to be called again
 * and again.
 */
using SharkTide.Driver;
using Area = AreaTransitionManager.Area;
using BossState = AIGiantCrab.BossState;

namespace SharkTide.GameTests;

/// <summary>The fight in the cave.</summary>
public sealed class GiantCrabTests : WorldGame
{
    /// <summary>
    /// Null until EnterLair has run; tests that make or find their own crab leave it so.
    /// </summary>
    private AIGiantCrab crab = null!;

    private void EnterLair(string shark = "reef")
    {
        Run(shark);
        GameCommands.Area("CrabCave", Frames);
        Put(3570, -52);
        // Creeps to the right in steps of 0.2 until the crab has been made.
        Until(() => { Shark.Thing.Teleport(Shark.position + new Vector3(0.2f, 0, 0)); return World.Find<AIGiantCrab>() != null; });
        crab = World.Find<AIGiantCrab>()!;
        Frames(2);
    }

    /// <summary>Stays so far above its middle until it is in that state.</summary>
    private void Hover(float above, Func<bool> isThere) => Until(() =>
    {
        // Repeated at each check, because the shark would otherwise sink, drift or be knocked
        // away, and it must have boost left for the dive.
        Shark.Thing.Teleport(crab.Thing.Position + new Vector3(0, above, 0));
        (Shark.velocity, Shark.boostPower) = (Vector3.Zero, 100);
        return isThere();
    }, 40);

    private void Dive(bool boosts)
    {
        // Turned nose down first, so that the boost drives it at the crab and not sideways.
        Shark.Thing.Rotation = Maths.About(Vector3.UnitZ, -90);
        Steer(0, -1);
        Input.Set("Action", boosts);
        Until(() => !crab.Alive() || crab.Thing.Layer == GameLayers.Fish, 2);
        // Stick and button are let go, or they would act on in the steps after the dive.
        Steer(0, 0);
        Input.Set("Action", false);
    }

    private static void AssertSays(string key, bool isSaid = true) =>
        Assert.Equal(isSaid, GameLogic.Messages!.Thing.GetAllBelow<TextPreset>().Exists(text => text.IsActive() && text.Label!.Text == Localization.Get(key)));

    [Fact]
    public void It_is_beaten_by_ramming_its_weak_point_and_pays_once()
    {
        EnterLair();
        Shark.bitePower = 1;
        Hover(6.5f, crab.ShouldShowWeakPoint);
        // The weak point is open, but a dive without boost does no harm.
        Dive(boosts: false);
        Assert.Equal(1, crab.health);
        // Two blows take 0.34 each, from 1 to 0.66 and 0.32; the third ends at 0 and not at -0.02.
        foreach (var left in (float[])[0.66f, 0.32f, 0])
        {
            // Refilled before each round so that the shark outlives the long wait.
            Shark.healthPower = Shark.healthPowerMax;
            // Waits for the weak point to close before it waits for it to open, so that each blow
            // has an opening of its own.
            Hover(6.5f, () => !crab.ShouldShowWeakPoint());
            Hover(6.5f, crab.ShouldShowWeakPoint);
            AssertSays("IG_TEXTPULSE_ATTACK_WEAK");
            Dive(boosts: true);
            Assert.Equal(left, crab.health, 0.001f);
        }
        Hover(6.5f, crab.ShouldShowWeakPoint);
        AssertSays("IG_TEXTPULSE_ATTACK_WEAK");
        // Health 0 is not yet the end: the crab stays, nearly dead and open, until one more hit.
        Assert.Equal(BossState.nearlyDead, crab.bossState);
        // So many points would also complete a mission, which pays too.
        Deza._Instance._MissionAchievementsManager.SetMissionsSystemEnabled(false);
        // Whoever has eaten on the way is paid for his streak too.
        var (score, coins, streak) = (GameLogic.playerScore, GameLogic.sessionStandardCurrency, App.killManager!.GetCurrentPointsMultiplier());
        // The first hit kills; the blast and the second hit come after death and must add neither
        // points nor coins.
        crab.OnHitByPlayer();
        crab.OnSelfDestruct(null);
        crab.OnHitByPlayer();
        AssertSays("IG_TEXTPULSE_ATTACK_WEAK", isSaid: false);
        Assert.Equal((4000 * streak, 100), (GameLogic.playerScore - score, GameLogic.sessionStandardCurrency - coins));
        Seconds(3);
        Assert.Equal((null, null, GiantCrabType.small), (World.Find<AIGiantCrab>(), World.Find("Claw"), GiantCrabSpawnerData.ms_lastKilledType));
    }

    [Fact]
    public void Nothing_hits_it_before_it_has_stood_up()
    {
        Run("reef");
        var fresh = Templates.Make("creatures/CrabGiant", new Vector3(0, -40, 0))!.Get<AIGiantCrab>()!;
        // Comes before the crab has lived a single frame, and must cost no health.
        fresh.OnHitByPlayer();
        Frames(2);
        Assert.Equal((1, BossState.muckAbout), (fresh.health, fresh.bossState));
    }

    [Fact]
    public void Whoever_rams_the_shell_in_vain_is_told_how_to_beat_it()
    {
        EnterLair();
        Hover(6.5f, () => crab.bossState == BossState.muckAbout);
        Dive(boosts: true);
        Assert.Equal(1, crab.health);
        // Looks for a part of the hint in its Chinese wording, so a change of that text or of the
        // language fails here.
        Until(static () => GameLogic.Messages!.Thing.GetAllBelow<TextPreset>()
            .Exists(static text => text.IsActive() && text.Label!.Text.Contains("躲过它三次钳击")), 1);
    }

    /// <summary>By stick and boost alone: it waits where the crab swings at it in vain, and dives when the weak point opens.</summary>
    private void Fight()
    {
        var (size, isOpen) = (crab.Thing.LocalScale.X, crab.ShouldShowWeakPoint());
        // While closed, the target is 0.3 inside the reach of the claws, near enough to provoke a
        // swing.
        var wait = crab.Get<CrabMovementControl>()!.radius + crab.m_attackVictimRange - 0.3f;
        var way = (crab.Thing.Position + new Vector3(0, isOpen ? 1.5f * size : wait, 0) - Shark.position).XY();
        // Rests within 0.7 of the target. While waiting the stick eases off over the last 3 units,
        // so 1.5 away gives half; towards an open weak point it is pushed fully.
        var stick = way.Length() < 0.7f ? default : way.Unit() * (isOpen ? 1 : MathF.Min(way.Length() / 3, 1));
        Steer(stick.X, stick.Y);
        // Boosts only when the nose points within about 45 degrees of the target, as a boost
        // elsewhere would miss.
        Input.Set("Action", isOpen && Vector2.Dot(way.Unit(), Shark.Thing.Right.XY()) > 0.7f);
    }

    [Theory]
    [InlineData(GiantCrabType.small, "mako")]
    [InlineData(GiantCrabType.medium, "hammerhead")]
    [InlineData(GiantCrabType.large, "tiger")]
    [InlineData(GiantCrabType.largeFinal, "megalodon")]
    public void Each_can_be_beaten_without_help(GiantCrabType type, string shark)
    {
        Scenes.LoadNow("MainMenu");
        Until(static () => GameCommands.State == "InFrontEnd");
        // The lair brings the type that follows the last one killed, so the one before makes it
        // this type. Set after the menu has loaded and before the run begins.
        GiantCrabSpawnerData.ms_lastKilledType = type - 1;
        EnterLair(shark);
        Until(() =>
        {
            if (crab.Alive()) Fight();
            return !crab.Alive() || Shark.isDead;
        }, 120);
        // If the shark died or time ran out, the value is still type - 1.
        Assert.Equal(type, GiantCrabSpawnerData.ms_lastKilledType);
    }

    [Theory]
    [InlineData("tiger", 0, 1)]
    [InlineData("megalodon", 0, 1)]
    [InlineData("megalodon", 1, 0.2f)]
    public void A_shark_that_flees_it_stays_in_the_picture(string shark, float x, float y)
    {
        EnterLair(shark);
        Hover(5, static () => GameLogic.gameCamera!.m_state == GameCamera.State.distributed);
        Steer(x, y);
        for (var i = 0; i < 60; i++)
        {
            Input.Set("Action", true);
            Frames(1);
            // The camera needs a moment after the leap to the crab.
            if (i < 10) continue;
            var view = GameCamera.screenWorldBoundsFast!;
            // The place as a share of the view, 0 at the left edge and 1 at the right, so the
            // shark keeps a tenth away from either.
            Assert.InRange((Shark.position.X - view.x0) / view.w, 0.1f, 0.9f);
            Assert.InRange((Shark.position.Y - view.y0) / view.h, 0.1f, 0.85f);
        }
    }

    [Fact]
    public void A_series_that_hits_opens_no_weak_point_and_a_blast_does_nothing_then()
    {
        EnterLair();
        // Without the drain, the loss of health checked at the end comes from the crab's blows.
        Shark.m_easyStartHealthDrainMultiplier = 0;
        Until(() =>
        {
            Shark.Thing.Teleport(crab.Thing.Position + new Vector3(0, 2.8f, 0));
            return crab.bossState == BossState.attack;
        });
        Until(() =>
        {
            // Held where the claws reach it, so the series hits. The blast is repeated in every
            // round and must leave health at 1.
            Shark.Thing.Teleport(crab.Thing.Position + new Vector3(3, 1.5f, 0));
            crab.OnSelfDestruct(null);
            return crab.bossState != BossState.attack;
        });
        // The crab goes straight back to mucking about, without a weak point in between.
        Assert.Equal((BossState.muckAbout, 1, true), (crab.bossState, crab.health, Shark.healthPower < Shark.healthPowerMax - 5));
    }

    [Fact]
    public void One_that_left_before_its_collapse_comes_back_collapsed_in_its_lair()
    {
        Run("reef");
        // Set before the crab is made, so it starts from the health kept by its spawner, as one
        // that was left in that state would.
        World.Find("SP_GiantCrab_small")!.Get<GiantCrabSpawnerData>()!.health = 0;
        GameCommands.Area("CrabCave", Frames);
        Put(3570, -52);
        Until(() => { Shark.Thing.Teleport(Shark.position + new Vector3(0.2f, 0, 0)); return World.Find<AIGiantCrab>()?.ShouldShowWeakPoint() == true; });
        Assert.InRange(World.Find<AIGiantCrab>()!.Thing.Position.X, 3595, 3605);
    }

    [Fact]
    public void The_cannon_keeps_up_to_thirty_fish_in_hyperspace_and_none_after_it()
    {
        Run("ruroru");
        GameCommands.Area("Hyperspace", Frames);
        // Fish from a spawn place carry a SpawnedObject; those without one are taken for the
        // cannon's.
        static int Fired() => World.FindAll<AIGenericFish>().FindAll(static f => !f.Thing.Has<SpawnedObject>()).Count;
        Until(() => Fired() == 30, 8);
        Seconds(1);
        // Some may have gone a second later, but the number never passes thirty.
        Assert.InRange(Fired(), 20, 30);
        GameCommands.Area(nameof(Area.MainMap), Frames);
        Frames(2);
        Assert.Equal(0, Fired());
    }
}
