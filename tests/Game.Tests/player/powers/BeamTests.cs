/*
 * Tries beams, rays, a heart beat, homing ghosts and powers that last as long as a rush. Targets
 * are placed by distance from the mouth or body, then FirePower or StartRush sets the power off
 * and counted time passes before their state is read. The charge bar in Hud is part of the
 * subject: a beam must not be charged while it burns, and a refused shot must leave the bar full.
 * Frame counts matter, because several checks look at a power halfway through.
 */
using ZELK;

namespace SharkTide.GameTests;

public sealed class BeamTests : PowerGame
{
    private static AtomicBreathAbility BeamOf(Player shark) => shark.Thing.GetBelow<AtomicBreathAbility>()!;

    /// <summary>
    /// The first row is a plain hit; each of the others changes one thing: too far at 28, a wall at
    /// 3 in between, or prey behind the mouth.
    /// </summary>
    [Theory]
    [InlineData(10, 0, true)]
    [InlineData(28, 0, false)]
    [InlineData(10, 3, false)]
    [InlineData(-9, 0, false)]
    public void The_beam_burns_what_is_ahead_of_it_and_before_land(float ahead, float wallAt, bool burns)
    {
        var shark = Hold(SwimWithHud(SharkType.vizizader));
        var mouth = shark.mouthPoint.Position.XY0();
        if (wallAt > 0) Wall(mouth + new Vector3(wallAt, 0, 0), 0.5f);
        var prey = Put("Tuna", mouth + new Vector3(ahead, 0, 0));
        FirePower();
        Seconds(0.6f);
        Assert.Equal(burns, prey.CauseOfDeath == Edible.DeathCause.AtomicBreath);
        Assert.Equal(wallAt > 0, BeamOf(shark).m_impact!.Thing.On);
    }

    [Fact]
    public void It_grows_for_half_a_second_and_takes_no_charge_for_three()
    {
        var shark = Hold(SwimWithHud(SharkType.vizizader));
        var beam = BeamOf(shark);
        FirePower();
        Frames(4);
        // Four frames in, the beam has about 0.4 of its full length of 12, so 4.8, give or take
        // 0.5.
        Assert.Equal(0.4f * 12, beam.m_vfx.LocalScale.Z, 0.5f);
        Seconds(2.6f);
        // Charge written while the beam burns must not stick: the bar is set to 50 and has to read
        // 0 on the next line.
        Hud.AbilityAmount = 50;
        Assert.Equal((true, 0f, 12f), (beam.IsFiring, Hud.AbilityAmount, MathF.Round(beam.m_vfx.LocalScale.Z)));
        Seconds(0.4f);
        Assert.Equal((false, false, AnimControl.State.swim), (beam.IsFiring, beam.m_vfx.On, shark.animControl!.state));
    }

    [Fact]
    public void A_shark_that_stands_up_keeps_its_charge()
    {
        var shark = SwimWithHud(SharkType.vizizader);
        Hud.AbilityAmount = FullCharge;
        shark.animControl!.PlayWade();
        // The shot is called directly, so the refusal has to come from the method itself and not
        // from the key handling.
        shark.OnFireAtomicBreath();
        Assert.Equal((false, FullCharge), (shark.IsAtomichBreathFiring, Hud.AbilityAmount));
    }

    [Fact]
    public void The_rays_sweep_forwards_until_a_pause_and_come_back_with_the_next_rush()
    {
        var shark = Hold(SwimWithHud(SharkType.zadirevo));
        var rays = shark.Get<RaysOfExtintion>()!;
        var (above, below) = (Put("Tuna", shark.position + new Vector3(15, 3.5f, 0)), Put("Tuna", shark.position + new Vector3(15, -2.5f, 0)));
        StartRush(shark);
        Seconds(1.5f);
        // One that has burnt long enough counts as blown up.
        Assert.Equal((true, true), (above.IsIgnited, below.IsIgnited));
        // Either fish may have burnt long enough to get the other cause, so one death by the rays
        // is enough.
        Assert.Contains(Edible.DeathCause.RaysOfExtintion, (Edible.DeathCause[])[above.CauseOfDeath, below.CauseOfDeath]);
        // Two frames of pause end the rays for the rest of this rush; going on does not relight
        // them, only a new rush does.
        App.AddToPauseStack(shark);
        Frames(2);
        App.RemoveFromPauseStack(shark);
        Frames(2);
        Assert.DoesNotContain(rays.m_raysVfx, ray => ray.IsFiring);
        EndRush(shark);
        StartRush(shark);
        Seconds(4);
        Assert.All(rays.m_raysVfx, ray => Assert.True(ray.IsFiring));
    }

    [Fact]
    public void The_heart_beat_stands_and_sounds_and_then_kills_within_its_radius()
    {
        var shark = SwimWithHud(SharkType.zadirevo, y: -12);
        // At 12 the tuna dies and at 18 it lives, so the edge of the radius lies between.
        var (near, far) = (Put("Tuna", shark.position + new Vector3(-12, 0, 0)), Put("Tuna", shark.position + new Vector3(-18, 0, 0)));
        var place = shark.position;
        App.soundPlayer.IsSoundMuted = false;
        FirePower();
        // Steering during the beat shows that the shark is held: it may drift less than 0.3 in 2.5
        // seconds.
        Steer(1, 0);
        Seconds(2.5f);
        Assert.Equal((true, true, true), (near.Alive(), Vector3.Distance(place, shark.position) < 0.3f, shark.audioSourceDanger!.IsPlaying));
        Seconds(1.5f);
        Assert.Equal((Edible.DeathCause.HeartBeat, true, true), (near.CauseOfDeath, far.Alive(), shark.SharkCanMove));
    }

    [Fact]
    public void Four_ghosts_leave_half_a_second_apart()
    {
        SwimWithHud(SharkType.hammerheadEvolved, y: -12);
        var seen = new HashSet<AIHommingProyectile>();
        FirePower();
        // The set keeps ghosts that have since gone, so it counts departures. The second 4 shows
        // that no fifth follows.
        foreach (var count in (int[])[1, 2, 3, 4, 4])
        {
            seen.UnionWith(World.FindAll<AIHommingProyectile>());
            Assert.Equal(count, seen.Count);
            Frames(16);
        }
    }

    [Theory]
    [InlineData(SharkType.hammerheadEvolved, 0, 2)]
    [InlineData(SharkType.vizizaderEvolved, -5, 1)]
    [InlineData(SharkType.kraken, -5, 1)]
    public void Shield_inferno_and_saw_kill_for_as_long_as_the_rush_lasts(SharkType type, float ahead, float damageFactor)
    {
        var shark = Hold(SwimWithHud(type));
        // For the shield, ahead is 0 and the mine goes 2.8 in front of the shark's centre; the
        // other two powers are tried 5 behind it.
        var (damage, place) = (shark.SharkDamage, shark.position + new Vector3(ahead == 0 ? 2.8f : ahead, 0, 0));
        StartRush(shark);
        Frames(3);
        var first = Put("Mine", place);
        Frames(5);
        Assert.False(first.Alive() && first.Thing.IsActive);
        Assert.Equal(damage * damageFactor, shark.SharkDamage);
        EndRush(shark);
        Frames(2);
        // The end of the rush must take the killing triggers away and bring the damage back to
        // what it was before.
        Assert.Empty(shark.Thing.GetAllBelow<TriggerKillEnemies>());
        Assert.Equal(damage, shark.SharkDamage);
    }
}
