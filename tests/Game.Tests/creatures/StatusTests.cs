/*
 * Checks that stuns, lures, fire, poison and stacked attacks take hold of a creature, give way to
 * one another and end, and that a death they cause is counted the right number of times. Do turns
 * a word from the test data into the matching call, and IsHelpless reads flags that have to be
 * clear again afterwards. The tests sample before and after an effect's time is up, and compare
 * materials or kill counts with values taken beforehand.
 */
using ZELK.EventSystem;
using ZELK.MissionSystem;
using State = AI.State;

namespace SharkTide.GameTests;

/// <summary>What can be done to a creature without eating it, and that it always ends.</summary>
public sealed class StatusTests : Lab
{
    /// <summary>
    /// A lure has no duration: `seconds` is ignored for it, and the caller has to let go with
    /// OnLured(null, false). An unknown word does nothing.
    /// </summary>
    private static void Do(Edible prey, string what, float seconds)
    {
        switch (what)
        {
            case "laser": prey.OnLaserStun(seconds, true); break;
            case "ice": prey.OnFreeze(seconds); break;
            case "stone": prey.OnMedusaStun(seconds, false); break;
            case "stars": prey.OnStunHitStars(seconds); break;
            case "lure": prey.OnLured(GameLogic.player!.Thing, true); break;
        }
    }

    /// <summary>
    /// Reads flags on the edible instead of the AI state, so that it also works for a crate without
    /// an AI.
    /// </summary>
    private static bool IsHelpless(Edible prey) => prey.IsLaserStunned || prey.IsFrozen || prey.IsHitStunned;

    [Theory]
    [InlineData("laser", State.laserStunned)]
    [InlineData("ice", State.frozen)]
    [InlineData("stone", State.medusaStunned)]
    [InlineData("stars", State.hitStunned)]
    public void Each_stun_ends_after_its_time_and_leaves_no_trace(string what, State state)
    {
        // Gold comes by chance, so cod are drawn until one is plain.
        var prey = Prey("Cod");
        while (prey.IsGolden) prey = Prey("Cod");
        var view = Util.GetModelRenderers(prey.Thing)![0];
        var look = view.Material;
        Do(prey, what, 1);
        Frames(25);
        Assert.Equal(state, prey.AIGenericFish!.state);
        // The 25 frames before this fall short of the one-second stun; another 0.6 seconds takes
        // the fish past its end.
        Seconds(0.6f);
        Assert.Equal((State.wander, false), (prey.AIGenericFish!.state, IsHelpless(prey)));
        // The very same material object has to come back; an equal copy would fail.
        Assert.Same(look, view.Material);
    }

    [Theory]
    // The second one takes over, and nothing of the first one is left.
    [InlineData("ice", "laser", State.laserStunned)]
    [InlineData("laser", "ice", State.frozen)]
    [InlineData("ice", "stone", State.medusaStunned)]
    [InlineData("ice", "stars", State.hitStunned)]
    [InlineData("laser", "lure", State.lure)]
    public void A_second_stun_ends_the_first(string first, string second, State state)
    {
        var prey = Prey("Cod");
        Do(prey, first, 1);
        Frames(5);
        Do(prey, second, 1);
        // No frame runs between the second call and these checks, so the handover has to be
        // complete when that call returns.
        Assert.Equal(state, prey.AIGenericFish!.state);
        Assert.Equal(second == "ice", prey.IsFrozen);
        Assert.Equal(second == "laser", prey.IsLaserStunned);
        if (second == "lure") prey.OnLured(null, false);
        Seconds(2);
        Assert.Equal((State.wander, false), (prey.AIGenericFish!.state, IsHelpless(prey)));
    }

    [Theory]
    [InlineData("laser")]
    [InlineData("ice")]
    [InlineData("stone")]
    public void What_has_no_mind_wakes_up_too(string what)
    {
        // Built by hand without an AI, so the stun has to end with no state machine to end it.
        var box = new Thing("crate", null, Afar);
        box.Add<TypeAttributes>().ID = TypeAttributes.TypeID.crate;
        box.Add<MeshView>().Material = new Material("creature");
        var crate = box.Add<Edible>();
        Frames(2);
        var look = box.Get<MeshView>()!.Material;
        Do(crate, what, 1);
        Frames(1);
        Assert.False(crate.IsHitStunned);
        Seconds(2);
        Assert.False(IsHelpless(crate));
        Assert.Same(look, box.Get<MeshView>()!.Material);
    }

    [Theory]
    [InlineData("fire")]
    [InlineData("laser")]
    [InlineData("stone")]
    public void What_befalls_a_treasure_leaves_the_light_around_it_alone(string what)
    {
        var treasure = Prey("TreasureMapPiece");
        var light = treasure.Thing.FindBelow("Halo")!.Get<MeshView>()!;
        var body = treasure.Thing.FindBelow("Model")!.GetBelow<MeshView>()!;
        var (shines, looks) = (light.Material, body.Material);
        // Do has no word for fire. Five seconds outlast the two frames that follow, so the changed
        // look is still on when it is compared.
        if (what == "fire") treasure.OnIgniteAll(5, null, ParticleManager.ID.ignited); else Do(treasure, what, 5);
        Frames(2);
        Assert.NotSame(looks, body.Material);
        Assert.Same(shines, light.Material);
        // It still stands behind the shark.
        Assert.Equal(looks!.GetNumber("_Behind"), body.Material!.GetNumber("_Behind"));
    }

    /// <summary>The depth by which a body is drawn further back takes it out of the way of whoever swims in the plane of play.</summary>
    [Theory]
    [InlineData("creatures/AlienSharkReef")]
    [InlineData("creatures/parts/Parasail")]
    [InlineData("Prefabs/Debris/RedFishingBoat")]
    [InlineData("Prefabs/Debris/Plank")]
    public void The_players_shark_is_seen_before(string template)
    {
        var views = Templates.Get(template)!.GetAllBelow<View>(withInactive: true).FindAll(static view => view is MeshView or SkinnedView);
        Assert.NotEmpty(views);
        // A mesh that reaches forward to z -2 needs a _Behind of at least 2. A skinned view, or
        // one without a mesh, needs only the keyword.
        Assert.All(views, static view => Assert.True(view.Material!.HasKeyword("BEHIND")
            && (view is not MeshView { Mesh: { } mesh } || view.Material.GetNumber("_Behind") >= -mesh.Low.Z), view.Thing.Name));
    }

    [Fact]
    public void Fire_ends_in_a_bang_that_pays_once()
    {
        var prey = Prey("Cod");
        // Nine seconds of ice cannot run out here, so only the fire can have ended it.
        prey.OnFreeze(9);
        prey.OnIgnite(1, null);
        Assert.False(prey.IsFrozen);
        Assert.False(prey.CanBeFrozen());
        var before = GameLogic.numEats;
        // After 25 frames the fish still burns and nothing is counted; the kill comes once the
        // full second is over.
        Frames(25);
        Assert.Equal((State.ignited, before), (prey.AIGenericFish!.state, GameLogic.numEats));
        Seconds(1);
        Assert.Equal((false, before + 1), (prey.Alive(), GameLogic.numEats));
    }

    [Fact]
    public void A_burning_fish_that_leaves_the_view_counts_as_one_of_its_kind()
    {
        var fish = SpawnerManager.Spawn(Templates.Get("creatures/Sardine")!, null, shark.position + Vector3.UnitY * 3, Quaternion.Identity, 1, -1);
        fish.Add<SpawnedObject>();
        Frames(2);
        fish.Get<Edible>()!.OnIgnite(5, null);
        Frames(2);
        // Asks the museum for the count of this one kind. It is first read while the fish already
        // burns, so only what follows can add to it.
        static int Eaten() => Deza._Instance._MuseumManager.GetTimesEatenByTypeID(TypeAttributes.TypeID.sardine);
        var before = Eaten();
        SpawnerManager.KillObject(fish, true);
        Frames(2);
        Assert.Equal(before + 1, Eaten());
    }

    [Fact]
    public void A_burning_fish_that_is_eaten_does_not_pay_again_when_it_goes()
    {
        var prey = Prey("Sardine");
        prey.OnIgnite(5, null);
        Frames(2);
        var before = GameLogic.numEats;
        Assert.True(Bite(prey, Edible.KillStyle.instakill));
        Frames(2);
        // A gain of exactly one means that the bite paid and the fire did not pay again.
        Assert.Equal((false, before + 1), (prey.Alive(), GameLogic.numEats));
    }

    [Theory]
    [InlineData("Cod", false)]
    [InlineData("Tuna", true)]
    public void Poison_kills_what_the_shark_may_eat_and_others_get_over_it(string name, bool survives)
    {
        var prey = Prey(name);
        var before = GameLogic.numEats;
        Assert.True(prey.OnPoisonEnemy());
        // A second dose is refused while the first is at work. The outcome falls between 1.8 and
        // 2.3 seconds.
        Assert.False(prey.OnPoisonEnemy());
        Seconds(1.8f);
        Assert.True(prey.Alive());
        Seconds(0.5f);
        Assert.Equal(survives, prey.Alive());
        Assert.Equal(before + (survives ? 0 : 1), GameLogic.numEats);
        if (survives) Assert.True(prey.CanBeLaserStunned(true) && prey.CanBeBitten());
    }

    private sealed class Missions : IEventListener<MissionEventBase>
    {
        public int SkillKills;

        public void EventFired(MissionEventBase e) { if (e is KillStolenSkillMissionEvent) SkillKills++; }
    }

    [Theory]
    [InlineData(true, true, 1)]
    [InlineData(true, false, 0)] // It only swam out of sight.
    [InlineData(false, true, 0)]
    public void Frozen_prey_that_is_eaten_counts_as_killed_by_a_skill(bool isFrozen, bool isEaten, int kills)
    {
        var missions = new Missions();
        MissionEventManager.Instance.AddListener(missions);
        var template = Templates.Get("creatures/Cod")!;
        var prey = SpawnerManager.Spawn(template, null, shark.position + Vector3.UnitX, Quaternion.Identity, 1, -1);
        prey.Add<SpawnedObject>();
        Frames(2);
        // Eight seconds of ice outlast the whole test, so whatever happens next finds the prey
        // still frozen.
        if (isFrozen) prey.Get<Edible>()!.OnFreeze(8);
        if (isEaten) Bite(prey.Get<Edible>()!); else SpawnerManager.KillObject(prey, true);
        Seconds(2);
        Assert.Equal((false, kills), (prey.Alive(), missions.SkillKills));
    }

    [Fact]
    public void Attackers_stack_and_each_ends_by_itself()
    {
        var victim = new Thing("victim").Add<TimedStackingDamage>();
        victim.AddAttack("eel", 5, 1);
        victim.AddAttack("jelly", 3, 2);
        victim.AddAttack("eel", 4, 1);
        // The second eel attack replaces the first, so the sum is 4 + 3 = 7 and not 12.
        Assert.Equal(7, victim.DamagePerSecond);
        // Whoever is switched off meanwhile does not burn for ever.
        victim.Thing.On = false;
        Seconds(1.2f);
        victim.Thing.On = true;
        // The eel's one second ran out while the victim was switched off; the jelly still has 0.8
        // of its two seconds left.
        Assert.Equal(3, victim.DamagePerSecond);
        Seconds(1);
        Assert.Equal((0f, false), (victim.DamagePerSecond, victim.IsUnderAttack));
        victim.AddAttack("eel", 5, 1);
        victim.ClearAllAttacks();
        Assert.Equal(0, victim.DamagePerSecond);
    }
}
