/*
 * Sets off mines, barrels, clouds and rays near a shark and reads the harm from Lost, which counts
 * from the full health that Begin gives. Things at Home can reach the shark, while those at Afar
 * are 32 units off and test blasts without it. Explosions are short-lived, so tests that count
 * them use Watch, which steps the frames itself and collects what it meets. The collision test
 * needs no shark and builds two bare spheres.
 */
using System.Linq;
using SharkTide.Content.spawning;
using ZELK.MissionSystem;

namespace SharkTide.GameTests;

/// <summary>Mines, barrels and clouds, and what their blasts do.</summary>
public sealed class BlastTests : FiringRange
{
    /// <summary>
    /// Counts kill events alone among the mission events; it has to be registered before the shot
    /// that causes them.
    /// </summary>
    private sealed class Kills : ZELK.EventSystem.IEventListener<MissionEventBase>
    {
        public int Count;

        public void EventFired(MissionEventBase e) { if (e is KillMissionEvent) Count++; }
    }

    /// <summary>
    /// The rows fit a straight fall to zero over 6 units: 45 at the centre, 45 * (1 - 3 / 6) = 22.5
    /// at 3, and nothing at 6.1, where the shark isn't thrown either.
    /// </summary>
    [Theory]
    [InlineData(0, 45, 1)]
    [InlineData(3, 22.5f, 1)]
    [InlineData(6.1f, 0, 0)]
    public void A_blast_hurts_once_the_less_the_further_off_and_throws_the_shark_away(float below, float damage, int thrown)
    {
        Begin();
        Blasts.Get("Mine").SetOff(shark.position - Vector3.UnitY * below, true, false);
        Seconds(1.1f);
        Assert.Equal(damage, Lost, 0.5f);
        Assert.Equal(thrown, shark.position.Y > Home.Y + 0.5f ? 1 : 0);
        Assert.Empty(World.FindAll<MineExplosion>());
    }

    [Fact]
    public void An_ice_ray_freezes_fish_and_shark()
    {
        Begin();
        var fish = Sitting("Tropical", Home + new Vector3(-4, 0, 0));
        Templates.Make(Blasts.IceRay, Home + new Vector3(-5, 0, 0));
        Seconds(1);
        Assert.True(fish.IsFrozen);
        Assert.InRange(Lost, 6, 9);
    }

    [Fact]
    public void A_jacket_takes_the_blast()
    {
        // Two jackets, so that the one left over shows that a blast uses up exactly one.
        var jacket = new Inventory.Item { name = "Flak Jacket", quantity = 2 };
        Begin(before: () => Deza._Instance._InventoryManager.TheInventory.AddItem(jacket));
        Blasts.Get("Mine").SetOff(Home - Vector3.UnitY * 2, true, false);
        Seconds(1);
        Assert.Equal((1, 0f), (jacket.quantity, Lost));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_touched_mine_spares_its_neighbour_and_pays_only_in_a_gold_rush(bool isRush)
    {
        Begin();
        // The mines are 4 apart, the same spacing at which a shot by the player sets off a whole
        // row in the test further down. Here the shark's touch must not spread.
        var (touched, next) = (Put("Mine", Home + new Vector3(1, 0, 0)), Put("Mine", Home + new Vector3(5, 0, 0)));
        shark.IsGoldRush = isRush;
        for (var i = 0; i < 30 && touched.Alive(); i++) Frames(1);
        // Twelve more frames give a chain time to reach the neighbour before it is checked.
        Frames(12);
        Assert.Equal((false, true), (touched.Alive(), next.Alive()));
        // In a gold rush the mine scores at least 125 and costs no more than 20 health; otherwise
        // it is the other way round.
        Assert.Equal((isRush, !isRush), (GameLogic.playerScore >= 125, Lost > 20));
    }

    [Fact]
    public void One_shot_sets_off_a_row_and_each_mine_counts_once_and_leaves_nothing()
    {
        Begin();
        var kills = new Kills();
        MissionEventManager.Instance.AddListener(kills);
        for (var i = 0; i < 5; i++) Put("Mine", Afar + new Vector3(4 * i, 0, 0));
        // The shot falls from 4 above the first mine. The last mine is at x -16, still 16 away
        // from the shark, which therefore loses nothing.
        Fire("GhostSharkAbility", Afar + new Vector3(0, 4, 0), Afar, byPlayer: true);
        Assert.Equal(5, Watch<MineExplosion>(3).Count);
        Assert.Equal((5, 0f), (kills.Count, Lost));
        Seconds(3);
        Assert.Empty(World.FindAll<AIMine>());
        Assert.Empty(World.FindAll<AutoDeleter>());
    }

    [Theory]
    [InlineData(SharkType.tiger, "Mine", false)]
    [InlineData(SharkType.alien, "Mine", true)]
    [InlineData(SharkType.alien, "UltraMine", false)]
    [InlineData(SharkType.moby, "UltraMine", true)]
    public void Large_sharks_eat_what_blows_up_the_small(SharkType type, string name, bool eats)
    {
        Begin(type);
        var mine = Put(name, Home + new Vector3(8, 0, 0));
        Steer(1, 0);
        // Watch also runs the frames in which the shark swims to the mine. An eaten mine gives
        // score and no explosion, a burst one the reverse, and it is gone in both cases.
        Assert.Equal(eats ? 0 : 1, Watch<MineExplosion>(2.5f).Count);
        Assert.Equal(eats, GameLogic.playerScore > 0);
        Assert.False(mine.Alive());
    }

    [Fact]
    public void An_ice_blast_freezes_instead_of_killing()
    {
        Begin(SharkType.mako);
        var fish = Sitting("Tuna", Home + new Vector3(-4, 0, 0));
        Blasts.Get("BaubleMine").SetOff(Home - Vector3.UnitX * 2, true, true);
        Seconds(0.8f);
        Assert.True(fish.IsFrozen && !fish.isDying);
        Assert.InRange(Lost, 3, 15);
    }

    [Theory]
    [InlineData(true, 12, 16.1f)]
    [InlineData(false, 0, 0)]
    public void A_barrels_cloud_hurts_steadily_whoever_can_be_poisoned(bool canBePoisoned, float least, float most)
    {
        Begin();
        shark.m_canBePoisoned = canBePoisoned;
        Put("ToxicBarrel", Home - Vector3.UnitY * 2);
        Seconds(2);
        // The first two seconds are left out, so that only the steady rate is measured: 12 to 16.1
        // in two seconds is about 6 to 8 a second.
        var before = Lost;
        Seconds(2);
        Assert.InRange(Lost - before, least, most);
        // It hides nobody who is in it.
        var cloud = World.FindAll<ParticleView>().Find(static view => view.Preset!.Name == "toxicLeak")!;
        // Larger Z lies behind the shark in the view, so on average the puffs hang at least 1
        // behind it. Only the first Count entries are read, as these are the live ones.
        Assert.InRange(cloud.Particles[..cloud.Count].ToArray().Average(static puff => puff.Position.Z), shark.position.Z + 1, 5);
    }

    [Fact]
    public void A_burning_barrel_bursts_after_a_moment_pays_and_kills_all_but_the_shark()
    {
        Begin();
        var barrel = Put("ToxicBarrel", Home - Vector3.UnitX * 3).Get<ToxicBarrel>()!;
        var fish = Sitting("Tuna", Home - Vector3.UnitX * 7);
        barrel.Ignite();
        Frames(7);
        // Igniting it again must neither burst it at once nor restart its fuse: it still stands
        // after 7 frames and is gone by the 10th, just 3 after the second call.
        barrel.Ignite();
        Assert.True(barrel.Alive());
        Frames(3);
        Assert.Equal((false, 500), (barrel.Alive(), GameLogic.playerScore));
        Seconds(1);
        Assert.Equal((false, 0f), (fish.Alive(), Lost));
    }

    [Fact]
    public void The_sharks_own_cloud_kills_creatures_but_no_crates_and_ink_poisons_the_shark()
    {
        Begin();
        var (fish, crate) = (Sitting("Tuna", Afar + Vector3.UnitX * 6), Put("Crate", Afar));
        var cloud = Templates.Make(Blasts.ToxicCloud, Afar);
        Seconds(2);
        var ink = Templates.Make(Blasts.Ink, Home);
        Seconds(3.5f);
        // By now the cloud is 5.5 seconds old and the ink 3.5, and both must have gone by
        // themselves.
        Assert.Equal((false, true, false, false), (fish.Alive(), crate.Alive(), cloud.Alive(), ink.Alive()));
        Assert.Equal(12.5f, Lost, 1f);
    }

    /// <summary>
    /// The rows show the rule: equal sizes cost each side 1, otherwise the smaller one loses the
    /// difference (5 - 2 = 3). An override replaces what its owner deals, so in the last row even
    /// the larger one loses 7.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 0, 1, 1)]
    [InlineData(2, 5, 0, 3, 0)]
    [InlineData(5, 2, 7, 7, 3)]
    public void In_a_collision_the_smaller_one_is_hurt(int size, int otherSize, int otherDeals, int hurt, int otherHurt)
    {
        var taken = new int[2];
        for (var i = 0; i < 2; i++)
        {
            // The handler below needs its own copy of the index: a for loop has a single i, which
            // is 2 by the time the spheres meet and would fall outside the array.
            var (who, thing) = (i, new Thing("lump", null, new Vector3(3 * i, 0, 0)) { Layer = GameLayers.SolidEnemy });
            thing.Add<SphereCollider>().Radius = 1;
            // They start 3 apart with radius 1 and close at 4 a second, so they touch after about
            // a quarter of a second.
            thing.Add<Body>().Velocity = new Vector3(2 - 4 * i, 0, 0);
            var rule = thing.Add<DealDamageOnCollision>();
            (rule.m_size, rule.m_overrideDamageDealtToOthers) = i == 0 ? (size, 0) : (otherSize, otherDeals);
            rule.DealtDamage += (damage, _) => taken[who] += damage;
        }
        Seconds(0.9f);
        Assert.Equal([hurt, otherHurt], taken);
    }

    [Theory]
    [InlineData(SharkType.reef, false)]
    [InlineData(SharkType.tiger, true)]
    public void Only_a_large_enough_shark_hurts_what_it_rams(SharkType type, bool hurts)
    {
        Begin(type);
        var house = new Thing("house", null, Home + Vector3.UnitX * 5) { Layer = GameLayers.SolidEnemy };
        house.Add<SphereCollider>().Radius = 2;
        var (rule, hits) = (house.Add<DealDamageOnCollision>(), 0);
        rule.m_minSharkICanTakeDamage = SharkType.tiger;
        rule.DealtDamage += (_, _) => hits++;
        var wasFelt = false;
        shark.DamageDone += () => wasFelt = true;
        Steer(1, 0);
        Seconds(1.3f);
        // The shark feels the impact in both rows; only from the tiger upwards does the house take
        // damage.
        Assert.Equal((true, hurts ? 1 : 0), (wasFelt, hits));
    }
}
