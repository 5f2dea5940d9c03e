/*
 * Puts sharks with special powers into a running game world and checks what each power does to
 * prey, walls, mines and the shark's own meters. A test makes its shark with Swim, places
 * creatures and walls with Put and Wall, then presses keys or calls the weapon directly. Effects
 * show only after Frames or Seconds have let the game run, so an assertion belongs after such a
 * wait. Many checks read the scene tree: a tusk whose root is still the shark has not been fired,
 * and a victim carried by it hangs below its reparent transform.
 */
using System.Linq;

namespace SharkTide.GameTests;

/// <summary>Tusk, missiles, dash, weight, and the way through walls.</summary>
public sealed class WeaponTests : PowerGame
{
    /// <summary>
    /// The rows bracket the rule: 89 is too little even in free water, 100 is enough, and 93 with a
    /// wall in front of the tip does not fire.
    /// </summary>
    [Theory]
    [InlineData(89, false, false)]
    [InlineData(93, false, true)]
    [InlineData(100, true, false)]
    public void The_tusk_is_fired_on_a_full_meter_into_free_water(float boost, bool hasWall, bool fires)
    {
        var shark = Hold(Swim(SharkType.narwhal));
        var tusk = shark.Thing.GetBelow<Impaler>()!;
        if (hasWall) Wall(tusk.m_impalerEndTransform.Position + Vector3.UnitX, 2);
        shark.boostPower = boost;
        Press(Key.Space);
        Assert.Equal(fires, tusk.Thing.Root != shark.Thing);
        // A shot has to use up the meter, while a refused one must leave it as it was, far above
        // 5.
        Assert.Equal(fires, shark.boostPower < 5);
        // This holds after a shot too. The first tusk has then left the shark's tree, so another
        // must already have taken its place.
        Assert.NotNull(shark.Thing.GetBelow<Impaler>());
    }

    [Theory]
    [InlineData(0), InlineData(1)]
    public void A_narwhal_with_its_nose_at_a_rock_keeps_its_tusk_and_its_boost(float growth)
    {
        var shark = Swim(SharkType.narwhal);
        shark.growthFactor = growth;
        Wall(new Vector3(6, -8, 0), 4);
        Steer(1, 0);
        Seconds(2);
        // Filled again after two seconds of swimming against the rock, so that an empty meter
        // cannot be the reason why no tusk leaves.
        shark.boostPower = shark.boostPowerMax;
        Input.Set(Key.Space, true);
        Frames(2);
        Input.Set(Key.Space, false);
        // Searches the whole world and not just the shark, because a fired tusk is no longer below
        // it.
        Assert.Null(World.FindAll<Impaler>().Find(tusk => tusk.Thing.Root != shark.Thing));
        Assert.True(shark.boostPower > 0.9f * shark.boostPowerMax);
    }

    [Fact]
    public void Three_victims_stay_on_the_tusk_and_a_fourth_pushes_the_first_off()
    {
        var tusk = Hold(Swim(SharkType.narwhal)).Thing.GetBelow<Impaler>()!;
        var length = Vector3.Distance(tusk.m_impalerStartTransform.Position, tusk.m_impalerEndTransform.Position);
        var fish = Enumerable.Range(0, 4).Select(i => Put("Sardine", new Vector3(-10 - 2 * i, -8, 0))).ToArray();
        Frames(2);
        foreach (var victim in fish)
        {
            // Checked before each victim, the fourth included, so the first three score nothing by
            // being impaled. Points come only when one is pushed off.
            Assert.Equal(0, GameLogic.playerScore);
            // The size is tied to the tusk. Each victim's collider is 0.3 of its length across, so
            // three take up 0.9 of it and a fourth would make 1.2.
            victim.Get<SphereCollider>()!.Radius = 0.15f * length;
            tusk.Impale(victim, victim.Get<Collider>()!);
            Frames(10);
        }
        Assert.Equal([false, true, true, true], fish.Select(victim => victim.Alive()));
        Assert.True(GameLogic.playerScore > 0);
    }

    /// <summary>
    /// The bite is refused in all three rows, and only the message differs. The narwhal gets none
    /// for the megalodon but does for the mosasaurus; the tiger, which has no tusk, gets it for the
    /// megalodon.
    /// </summary>
    [Theory]
    [InlineData(SharkType.narwhal, "EnemySharkMegalodon", false)]
    [InlineData(SharkType.narwhal, "EnemyMosasaurus", true)]
    [InlineData(SharkType.tiger, "EnemySharkMegalodon", true)]
    public void A_refused_bite_asks_for_a_bigger_shark_unless_the_tusk_would_do(SharkType type, string creature, bool asks)
    {
        var shark = SwimWithHud(type);
        var prey = Put(creature, new Vector3(-60, -8, 0));
        Frames(2);
        Assert.False(prey.OnBitten(shark.eater, Edible.KillStyle.normal, null));
        Assert.Equal(asks, Hud.ScreenMessage!.m_presetInfo!.IsActive());
    }

    [Theory]
    [InlineData("FishingBoat", 0, true)]
    [InlineData("TikiBar", 0, true)]
    [InlineData("Helicopter", 6, true)]
    [InlineData("SharkInvaderMako", -8, false)]
    [InlineData("Rez_TrashBoss", -8, false)]
    [InlineData("AlienCruiser", 6, false)]
    public void A_fired_tusk_carries_off_nothing_bulky_and_nobody_with_hit_points(string name, float y, bool dies)
    {
        var tusk = Hold(Swim(SharkType.narwhal)).Thing.GetBelow<Impaler>()!;
        var victim = Put(name, new Vector3(20, y, 0));
        Frames(40);
        tusk.Thing.LocalScale *= 2.5f;
        Press(Key.Space);
        // Moved to 12 units left of the victim after the shot, so that the flight meets it within
        // the 15 frames that follow.
        tusk.Thing.Teleport(victim.position - new Vector3(12, 0, 0));
        for (var i = 0; i < 15; i++)
        {
            Frames(1);
            // Looked at after each frame, since a living victim that hung on the tusk for a moment
            // and was let go would not show at the end.
            Assert.True(!victim.Alive() || victim.Thing.Parent != tusk.m_reparentTransform);
        }
        // A victim in the middle of its death counts as dead, as 15 frames may be too few for it
        // to disappear.
        Assert.Equal(dies, !victim.Alive() || victim.isDying);
    }

    [Fact]
    public void A_skewered_Santa_drops_no_more_bombs()
    {
        var shark = Hold(Swim(SharkType.narwhal, y: -2));
        var tusk = shark.Thing.GetBelow<Impaler>()!;
        var santa = Put("RocketSanta", shark.position.WithY(5));
        Frames(3);
        santa.Get<SphereCollider>()!.Radius = 0.1f;
        tusk.Impale(santa, santa.Get<Collider>()!);
        for (var i = 0; i < 75; i++)
        {
            Frames(1);
            // Asked in each of the 75 frames, because a bomb that fell and burst between two looks
            // would be missed.
            Assert.Empty(World.FindAll<AIRocketSanta_Bomb>());
        }
        tusk.ClearImpaler();
        Frames(5);
        // The count is static and outlives the creature, so clearing the tusk must also take this
        // Santa off it, or a later spawn would find a wrong number.
        Assert.Equal((false, 0), (santa.Alive(), AIRocketSanta.m_santasInScene));
    }

    [Fact]
    public void A_fired_tusk_carries_its_prey_to_the_wall_and_is_cleared_away()
    {
        var shark = Hold(Swim(SharkType.narwhal));
        var tusk = shark.Thing.GetBelow<Impaler>()!;
        var prey = Put("Sardine", tusk.Thing.Position + new Vector3(7, 0, 0));
        var wall = Wall(new Vector3(16, -8, 0), 2);
        Frames(2);
        Press(Key.Space);
        Seconds(1);
        // One second covers both halves of the flight: the prey is picked up 7 units ahead and
        // dies skewered for double points, and the tusk then ends as a child of the wall.
        Assert.Equal((wall, Edible.DeathCause.Skewered, true, false), (tusk.Thing.Parent, prey.CauseOfDeath, prey.DoublePoints, prey.Alive()));
        Seconds(5);
        Assert.False(tusk.Alive());
    }

    [Fact]
    public void A_mine_hangs_on_the_tusk_until_that_hits_somebody()
    {
        var shark = Swim(SharkType.narwhal);
        var tusk = shark.Thing.GetBelow<Impaler>()!;
        var mine = Put("Mine", new Vector3(7, -8, 0));
        mine.Get<AIMine>()!.m_disableBob = true;
        shark.boostPower = 100;
        Steer(1, 0);
        Seconds(2);
        // The health shows that the mine was caught by the tusk and did not go off against the
        // shark.
        Assert.Equal((tusk.m_reparentTransform, true), (mine.Thing.Parent, shark.healthPower > 0.9f * shark.healthPowerMax));
        var prey = Put("Tuna", shark.position + new Vector3(9, 0, 0));
        shark.boostPower = 100;
        Press(Key.Space);
        Seconds(1);
        Assert.Equal((false, false), (mine.Alive(), prey.Alive()));
    }

    [Fact]
    public void The_robot_loads_the_mines_it_bites_and_fires_once_a_press()
    {
        var shark = Swim(SharkType.robo, -10);
        // A lamp is lit when it wears the second material of the list, so the count compares
        // materials and not a flag.
        int Lit() => shark.m_roboMinesIndicators.Count(lamp => lamp.Get<View>()!.Material == shark.m_roboMinesIndicatorsMaterials[1]);
        Press(Key.Space);
        Assert.Null(World.Find<Projectile>());
        Put("Mine", new Vector3(-2, -8, 0)).Get<AIMine>()!.m_disableBob = true;
        Steer(1, 0);
        Seconds(2.5f);
        Assert.Equal((10, 1), (shark.RoboMinesProjectilesStored, Lit()));
        // One bitten mine has loaded 10. Three more loads of that size would make 40, but the
        // store stops at 30.
        for (var i = 0; i < 3; i++) shark.IncrementRoboMinesProjectilesStored();
        Assert.Equal(30, shark.RoboMinesProjectilesStored);
        Steer(0, 0);
        // A ten that is partly used still lights its lamp: 10 shows one lamp and 11 shows two.
        shark.RoboMinesProjectilesStored = 11;
        Frames(2);
        Assert.Equal(2, Lit());
        shark.Thing.Teleport(new Vector3(-10, -8, 0), Quaternion.Identity);
        var target = Put("Tuna", new Vector3(2, -8.2f, 0));
        Hold(shark);
        // The key stays down for a whole second, yet the store goes only from 11 to 10. A new shot
        // needs a new press.
        Input.Set(Key.Space, true);
        Seconds(1);
        Assert.False(target.Alive());
        Assert.Equal((10, 1), (shark.RoboMinesProjectilesStored, Lit()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_dash_stands_then_shoots_off_also_when_its_clip_is_taken_away(bool isReplaced)
    {
        var shark = Swim(SharkType.zadirevo, -30);
        var dash = (DashAbility)shark.Ability!;
        Steer(1, 0);
        Frames(4);
        Input.Set(Key.Space, true);
        Frames(3);
        // The first phase: the dash is on but has no speed yet. A check some frames later would
        // miss it.
        Assert.Equal((true, 0), (dash.IsOn, dash.Speed));
        // Puts another clip in place of the dash's own during the standing phase. The speed must
        // still come, so the start of the second phase may not depend on that clip reaching its
        // end.
        if (isReplaced) shark.animControl!.PlaySimpleLoop(AnimControl.State.shoot, AnimControl.AnimID.custom3);
        Frames(10);
        Assert.InRange(dash.Speed, 1.8f, 2.5f);
    }

    [Fact]
    public void The_colour_of_the_dasher_follows_its_health()
    {
        var shark = Hold(Swim(SharkType.zadirevo));
        var glow = shark.Get<Luminiscence>()!;
        // The shares lie in three bands, and each entry needs another colour than the one before
        // it, so a colour left over from the previous pass does not satisfy the check.
        foreach (var (share, colour) in new[] { (0.4f, glow.m_colorMedium), (0.2f, glow.m_colorLow), (0.6f, glow.m_colorHigh) })
        {
            shark.healthPower = share * shark.healthPowerMax;
            Seconds(0.4f);
            Assert.True(Vector4.Distance(colour.AsVector, glow.m_renderer.OwnMaterial.GetColour("_ColorR").AsVector) < 0.01f);
        }
    }

    [Fact]
    public void A_dash_that_the_rush_refuses_leaves_the_bite_alone()
    {
        var shark = Swim(SharkType.zadirevo, -30);
        Steer(1, 0);
        StartRush(shark);
        Input.Set(Key.Space, true);
        // The bite starts while the key is already down. If the refused dash still touched the
        // animation, the state would no longer be attack three frames later.
        shark.animControl!.PlayAttack();
        Frames(3);
        Assert.Equal(AnimControl.State.attack, shark.animControl.state);
    }

    /// <summary>
    /// A wall of 4 is crossed and one of 40 is not. The same thin wall also holds when another on
    /// the WorldEdge layer stands behind it.
    /// </summary>
    [Theory]
    [InlineData(4, false, true)]
    [InlineData(40, false, false)]
    [InlineData(4, true, false)]
    public void The_ghost_crosses_a_wall_that_has_a_far_side(float thickness, bool isEndOfWorld, bool crosses)
    {
        var shark = Swim(SharkType.ghost, -8);
        Wall(new Vector3(-5.5f, -8, 0), thickness);
        if (isEndOfWorld) Wall(new Vector3(10, -8, 0), 1).Layer = GameLayers.WorldEdge;
        Input.Set(Key.Space, true);
        Frames(3);
        Input.Set(Key.Space, false);
        Seconds(0.6f);
        Assert.Equal((crosses, crosses), (shark.position.X > -1.5f, shark.IsGodMode));
        // The camera's mask must contain the player's layer in each row, or the shark would stay
        // invisible after its attempt.
        Assert.NotEqual(0, GameLogic.gameCamera!.NorvCamera!.LayerMask & GameLogic.layerBitPlayer);
    }

    [Theory]
    [InlineData(70, 6, true)]
    [InlineData(0, -8, false)]
    public void A_stomper_crushes_on_land_alone(float x, float y, bool crushes)
    {
        var shark = Swim(SharkType.vizizader, x, y);
        Seconds(3);
        var prey = Put("Sardine", shark.position + new Vector3(-1.2f, -0.5f, 0));
        Frames(3);
        // The row in the water rules out only a death by stomping; the prey may end there in some
        // other way.
        Assert.Equal(crushes, prey.CauseOfDeath == Edible.DeathCause.Stomped && !prey.Alive());
    }

    [Fact]
    public void The_whale_smashes_what_it_falls_on_and_stuns_what_is_near()
    {
        var shark = Swim(SharkType.moby);
        shark.Thing.Teleport(new Vector3(0, 12, 0));
        // One sardine lies almost straight under the falling whale and must die. The other is 6
        // units aside and deeper, and must only be stunned.
        var (below, near) = (Put("Sardine", new Vector3(-1, 5, 0)), Put("Sardine", new Vector3(-6, -2, 0)));
        Seconds(1.5f);
        Assert.False(below.Alive());
        Assert.True(near.IsHitStunned);
    }

    [Fact]
    public void A_poisonous_skin_stuns_fish_and_poisons_hunters()
    {
        Hold(Swim(SharkType.xenoEvolved));
        var (fish, hunter) = (Put("Sardine", new Vector3(-2, -6.5f, 0)), Put("EnemySharkHammerhead", new Vector3(-3, -10, 0)));
        Seconds(0.3f);
        Assert.True(fish.IsLaserStunned);
        Seconds(2.2f);
        // The same skin has two results after 2.5 seconds: the small fish was stunned but lives,
        // while the hunter has died of poison.
        Assert.Equal((true, Edible.DeathCause.Poisoned), (fish.Alive(), hunter.CauseOfDeath));
    }

    [Fact]
    public void A_magnet_feeds_the_shark_with_what_is_listed()
    {
        var shark = Hold(Swim());
        var magnet = new Thing("Magnet", shark.Thing) { LocalPosition = default, Layer = GameLayers.HitAllEdibles };
        var field = magnet.Add<SphereCollider>();
        (field.Radius, field.IsTrigger) = (5, true);
        magnet.Add<AttractObjects>().m_objectsToAttract = [TypeAttributes.TypeID.sardine];
        Frames(1);
        // The tuna is the control. It is put near the sardine but its type is not in the list, so
        // its survival shows that the list decides what is pulled in.
        var (listed, other) = (Put("Sardine", new Vector3(-4, -8, 0)), Put("Tuna", new Vector3(-4, -10, 0)));
        Seconds(0.6f);
        Assert.Equal((false, true), (listed.Alive(), other.Alive()));
    }
}
