/*
 * Checks edibles, debris and worn gear whose payout, bite, freeze or end follows a rule of its
 * own. Some tests assemble a bare creature through Make, so that its numbers are known, with
 * FromPlace adding the link to a spawn place; others put a named creature or thing into the world.
 * Where links, bites or timers are at play, frames or seconds have to run before the test looks at
 * the outcome.
 */
using SharkTide.Content.creatures;

namespace SharkTide.GameTests;

/// <summary>Edibles with a rule of their own, and what sits beside them.</summary>
public sealed class SpecialEdibleTests : Lab
{
    /// <summary>
    /// What is passed as `first` runs before the edible is added, so a place linked there is
    /// already present when the component is created. With a coinChance of 0, coins can come only
    /// from that place.
    /// </summary>
    private static T Make<T>(Vector3 at, Action<Thing>? first = null) where T : Edible, new()
    {
        var make = new CreatureBuilder(new Thing("Special", null, at), new() { name = "crate", points = 40, coinChance = 0 });
        make.Identity();
        first?.Invoke(make.Root);
        return make.Edible<T>();
    }

    /// <summary>
    /// The place is switched off and merely holds data. Both data types get the same numbers, so a
    /// difference in payout comes from the edible and not from its place. Culling is off so that
    /// being out of view does not take the thing away.
    /// </summary>
    private static void FromPlace<T>(Thing thing) where T : Component, new()
    {
        var place = new Thing("Place").Add<Spawner>();
        place.On = false;
        var data = place.Add<T>();
        if (data is CrateSpawnerData crate) (crate.m_points, crate.m_coins, crate.m_coinsFactor) = (7, 10, 2);
        if (data is BottleSpawnerData bottle) (bottle.m_points, bottle.m_coins, bottle.m_coinsFactor) = (7, 10, 2);
        var link = thing.Add<SpawnedObject>();
        link.Init(place, null);
        link.offScreenCull = false;
    }

    [Fact]
    public void Crates_and_frozen_food_always_pay_their_places_coins_and_bottles_only_by_their_own_chance()
    {
        Edible[] all =
        [
            Make<CrateEdible>(Afar, FromPlace<CrateSpawnerData>), Make<FrozenEdible>(Afar, FromPlace<BottleSpawnerData>),
            Make<BottleEdible>(Afar, FromPlace<BottleSpawnerData>),
        ];
        Frames(2);
        // The place's 7 points replace the 40 from Make in all three. The bottle has a coinChance
        // of 0 and so gets none of the 10 coins.
        Assert.Equal([(7, 10, false), (7, 10, false), (7, 0, false)],
            Array.ConvertAll(all, e => (e.pointsForKilling, e.cash, e.IsGolden)));
    }

    [Theory]
    [InlineData("Crate"), InlineData("Bottle"), InlineData("PlasticBottle"), InlineData("XmasPresent"), InlineData("IceCream")]
    [InlineData("EasterEgg"), InlineData("ChristmasBauble"), InlineData("ChristmasPudding"), InlineData("XmasCandy"), InlineData("Pumpkin")]
    public void What_the_shark_bites_open_leaves_fifteen_pieces_for_two_seconds(string name)
    {
        var crate = Put(name, Mouth.mouthPoint!.Position + Vector3.UnitX * 0.4f);
        Seconds(1.2f);
        // The count has to be exact at 1.2 seconds and zero at 3.2, which brackets the life of the
        // pieces.
        Assert.Equal((false, 15), (crate.Alive(), World.FindAll<AutoDeleter>().Count));
        Seconds(2);
        Assert.Empty(World.FindAll<AutoDeleter>());
    }

    [Fact]
    public void Large_prey_is_cut_off_at_the_lips_and_fades_in_front_of_the_scenery()
    {
        shark.IsGoldRush = true;
        var prey = Prey("EnemySharkReef", Mouth.mouthPoint!.Position);
        var view = prey.Thing.GetBelow<SkinnedView>()!;
        for (var i = 0; i < 9 && !prey.isDying; i++) Bite(prey);
        Mouth.SetShakeTime(0.9f);
        // Alpha is sampled 12 and then 18 frames after the shake time is set, so a fade that
        // starts and then stalls fails too.
        Frames(12);
        var early = view.Material!.GetNumber("_Alpha");
        Frames(6);
        var look = view.Material!;
        Assert.True(look.GetNumber("_Alpha") < early && early < 1, $"{early}");
        Assert.Equal((true, 3000), (look.GetVector("_clipPlane") != default, look.Queue));
    }

    [Theory]
    [InlineData(0.9f, false, false)]
    [InlineData(1.1f, false, true)]
    [InlineData(-3, true, true)]
    public void Riders_are_bitten_from_above_or_by_a_mega_shark(float mouthAbove, bool isMega, bool canBeBitten)
    {
        // A mouthAbove of 0.9 puts the rider 0.9 below the mouth and -3 puts him 3 above it, so
        // the limit for an ordinary shark lies between 0.9 and 1.1.
        var at = Afar.WithY(Mouth.mouthPoint!.Position.Y - mouthAbove);
        shark.IsMegaShark = isMega;
        Assert.Equal((canBeBitten, canBeBitten),
            (Make<JetSkiEdible>(at).CanBeBitten(), Make<DezaOfSummerEdible>(at).CanBeBitten()));
    }

    [Fact]
    public void A_second_freeze_keeps_a_riders_ice_and_renews_its_time()
    {
        var rider = Make<JetSkiEdible>(Afar);
        rider.m_freezableObject = rider.Thing;
        Frames(2);
        rider.OnFreeze(1);
        Seconds(1);
        rider.OnFreeze(1);
        Seconds(1);
        // Two seconds after the first freeze there is exactly one cube: the second call neither
        // added another nor let the ice run out.
        Assert.Single(World.FindAll<IceCube>());
        Seconds(1);
        Assert.Empty(World.FindAll<IceCube>());
    }

    [Theory]
    [InlineData(1, 100)]
    [InlineData(-1, 40)]
    public void A_flying_fish_is_worth_more_in_the_air(float height, int points) =>
        Assert.Equal(points, Make<FlyingFishEdible>(Afar.WithY(height)).GetPointsForKillingInCurrentState());

    [Theory]
    [InlineData("WeatherBalloon", 2), InlineData("SkyMoon", 3.5f)]
    public void What_floats_in_the_sky_is_eaten_at_a_touch_even_of_the_tail(string name, float behind)
    {
        var food = Put(name, shark.position - new Vector3(behind, 0, 0)).Get<Edible>();
        Frames(2);
        Assert.False(food is { isDying: false } && food.Alive());
    }

    [Fact]
    public void A_lost_tank_rises_and_is_gone_after_a_while()
    {
        var model = new Thing("Tank", new Thing("Diver", null, Afar));
        Templates.Make<ScubaTank>("creatures/parts/ScubaTank")!.AttachModelAndInit(model, Vector3.Zero);
        Seconds(3);
        // The tank must climb at least 4 units in three seconds and yet not pass y 0.
        Assert.InRange(model.Position.Y, Afar.Y + 4, 0);
        Seconds(2.2f);
        Assert.False(model.Alive());
    }

    [Fact]
    public void Finds_are_reported_by_their_own_names()
    {
        var sender = RecordingSender.Register();
        Bite(Prey("Crate"));
        Bite(Prey("Star"));
        Assert.Equal(["Crate", "Star"], sender.Of("ReportFoundBonusObject").ConvertAll(static found => found.Split(',')[0]));
    }

    [Fact]
    public void A_helmet_goes_on_signalling_after_a_stun()
    {
        var invader = Put("SharkInvaderReef", Afar);
        var helmet = invader.GetBelow<MindControlHelmet>()!;
        helmet.On = false;
        invader.Get<Edible>()!.OnMedusaStun(0.5f, false);
        Seconds(2);
        helmet.EnableLights(true);
        // The material is fetched after the stun, so lights written to one that the stun had
        // swapped out would not show here.
        var bulbs = helmet.m_bulbsRenderer!.Material!;
        Assert.Equal((helmet.m_colorLightOn, true), (bulbs.GetColour("_Tint"), bulbs.HasKeyword("TINT_ON")));
    }

    [Fact]
    public void Each_hit_begins_a_helmets_short_circuit_anew()
    {
        var invader = new Thing("Invader", null, Afar).Add<AIEnemyPlayers>();
        var helmet = new Thing("Helmet", invader.Thing).Add<MindControlHelmet>();
        invader.On = false;
        Frames(2);
        helmet.TriggerShortCircuit();
        Frames(10);
        helmet.TriggerShortCircuit();
        Frames(10);
        // It still lasts 20 frames after the first hit but is over 17 frames after the second, so
        // the second hit must have restarted the time.
        Assert.True(helmet.IsShortCircuited);
        Frames(7);
        Assert.False(helmet.IsShortCircuited);
    }
}
