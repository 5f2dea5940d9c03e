/*
 * Measures what hunger, blows, ice, poison, shocks and fire take from the shark, and which states
 * keep it from harm. Most tests set healthPower to a known value, cause one harm through the
 * shark's own methods and compare after a set time. Hunger runs along in all of them, which is why
 * results after a wait are given as ranges, while a blow is checked exactly in the same frame.
 * Time since the start matters as well, because early blows count half.
 */
using DamageBlood = ZELK.Player.DamageBlood;

namespace SharkTide.GameTests;

/// <summary>What takes the shark's health, and what keeps it.</summary>
public sealed class HungerTests : SharkGame
{
    [Fact]
    public void A_reef_shark_without_food_starves_within_its_time()
    {
        var shark = Swim();
        var began = Clock.Now;
        float? starving = null, critical = null;
        // The limit of 100 seconds makes a shark that does not starve fail the last range instead
        // of running on for ever.
        while (!shark.isDead && Clock.Now - began < 100)
        {
            Frames(1);
            var time = (float)(Clock.Now - began);
            // Only the first moment below 25 is kept, because ??= leaves a value that is already
            // set.
            if (shark.healthPower < 25) starving ??= time;
            if (shark.IsHealthCritic) critical ??= time;
        }
        Assert.InRange(starving!.Value, 49, 52);
        Assert.InRange(critical!.Value, 57, 61);
        Assert.InRange((float)(Clock.Now - began), 63, 68);
    }

    [Fact]
    public void The_first_half_minute_hurts_half_as_much()
    {
        var shark = Swim();
        shark.healthPower = 90;
        shark.OnAttackDamage(10, null, DamageBlood.small, false);
        Assert.Equal(85, shark.healthPower);
        Seconds(30);
        // Hunger has taken its share during the 30 seconds, so the health is set again to make
        // both blows comparable.
        shark.healthPower = 90;
        shark.OnAttackDamage(10, null, DamageBlood.small, false);
        Assert.Equal(80, shark.healthPower);
    }

    private static Thing Enemy(TypeAttributes.TypeID id = TypeAttributes.TypeID.barracuda)
    {
        var enemy = new Thing("enemy", null, new Vector3(5, -8, 0));
        var type = enemy.Add<TypeAttributes>();
        type.ID = id;
        // A kind and a species are what set this enemy apart from the bare "rock" in the test of
        // protections.
        type.m_species = [TypeAttributes.Species.fish];
        return enemy;
    }

    [Theory]
    [InlineData("god", 100)]
    [InlineData("rescued", 100)]
    [InlineData("moon", 100)]
    [InlineData("cinematic", 100)]
    [InlineData("enemy without a kind", 95)]
    [InlineData("removed enemy", 95)]
    [InlineData("", 95)]
    public void Who_is_protected_is_not_hurt(string state, float health)
    {
        var shark = Swim();
        var enemy = state == "enemy without a kind" ? new Thing("rock") : Enemy();
        if (state == "god") shark.IsGodMode = true;
        // The shark is alive here; the rescue is called only for the protection that it brings.
        if (state == "rescued") shark.ComeBackToLife(false);
        if (state == "moon") shark.ActivateMoonShield();
        if (state == "cinematic") shark.SharkCanMove = false;
        if (state == "removed enemy") enemy.RemoveNow();
        shark.healthPower = 100;
        shark.OnAttackDamage(10, enemy, DamageBlood.large, true);
        // Unprotected sharks end at 95, not 90, because a blow of 10 is halved in the first half
        // minute. An enemy that has no kind or is already removed still hurts.
        Assert.Equal(health, shark.healthPower);
    }

    [Fact]
    public void Ice_thaws_and_leaves_no_block()
    {
        var shark = Swim();
        shark.OnIceTouch(2, 1, new Colour(0, 0, 1), null, true, "");
        Frames(10);
        shark.OnIceTouch(4, 1, new Colour(0, 0, 1), null, true, "");
        // The second touch comes while the first ice still holds and must not add another block.
        Assert.Single(World.FindAll<IceCube>());
        Assert.True(shark.Thing.GetBelow<SkinnedView>()!.OwnMaterial.HasKeyword("TINT_ON"));
        Seconds(1.2f);
        Assert.Empty(World.FindAll<IceCube>());
        // This ice would last 20 seconds, far beyond the rescue, so only the rescue itself can
        // have taken the block away.
        shark.OnIceTouch(2, 20, new Colour(0, 0, 1), null, true, "");
        shark.healthPower = 0;
        Seconds(1);
        shark.ComeBackToLife(false);
        Frames(2);
        Assert.Empty(World.FindAll<IceCube>());
    }

    [Fact]
    public void Ice_holds_a_whole_shark_that_was_just_turning()
    {
        var shark = Swim();
        // Taken at rest, when the body lies fully along X. In the middle of a turn it spans less,
        // and a block fitted to that would be too short for the shark afterwards.
        var length = shark.Thing.GetBelow<SkinnedView>()!.Bounds.Size.X;
        Steer(1, 0);
        Seconds(1);
        Steer(-1, 0);
        Frames(6);
        shark.OnIceTouch(4, 3, new Colour(0, 0, 1), null, true, "");
        Steer(0, 0);
        Seconds(1);
        Assert.InRange(World.Find<IceCube>()!.Get<MeshView>()!.Bounds.Size.X / length, 0.8f, 1.6f);
    }

    [Fact]
    public void Poison_wears_it_down_until_an_antidote_is_used()
    {
        var antidote = new Inventory.Item { name = "Antidote" };
        var shark = Swim(before: () => Deza._Instance._InventoryManager.TheInventory.AddItem(antidote));
        shark.healthPower = 80;
        Assert.True(shark.OnPoisonTouch(10, 2, new Colour(0, 1, 0), Enemy(TypeAttributes.TypeID.jellyfish1)));
        Seconds(1);
        // 80 less the 10 of one second of poison leaves 70, and hunger takes a little more.
        Assert.InRange(shark.healthPower, 68, 70);
        Seconds(2);
        antidote.quantity = 1;
        Assert.False(shark.OnPoisonTouch(10, 2, new Colour(0, 1, 0), null));
        // The one antidote went with the touch before, but its effect lasts and still refuses the
        // poison. After another 5.1 seconds it is over.
        Assert.False(shark.OnPoisonTouch(10, 2, new Colour(0, 1, 0), null));
        Seconds(5.1f);
        Assert.True(shark.OnPoisonTouch(10, 2, new Colour(0, 1, 0), null));
        // The dead need none.
        (antidote.quantity, shark.healthPower) = (1, 0);
        Seconds(0.2f);
        shark.OnPoisonTouch(10, 2, new Colour(0, 1, 0), null);
        Assert.Equal((true, 1), (shark.isDead, antidote.quantity));
    }

    [Theory]
    [InlineData(SharkType.greatWhite, true, true)]
    [InlineData(SharkType.megalodon, false, true)]
    [InlineData(SharkType.xeno, false, false)]
    public void A_shock_hurts_small_sharks_and_slows_large_ones(SharkType type, bool isHurt, bool isSlowed)
    {
        var shark = Swim(type);
        var (speed, health) = (shark.GetSpeed(), shark.healthPower);
        shark.TryShockForSeconds("eel", 40, 1);
        Frames(3);
        // The shock halves the speed at once and for its 1 second only; the later check wants the
        // full speed back.
        Assert.Equal(isSlowed ? speed / 2 : speed, shark.GetSpeed());
        Seconds(1.2f);
        Assert.Equal(speed, shark.GetSpeed());
        // More than 15 is asked so that the hunger of this short time is not taken for the shock.
        Assert.Equal(isHurt, health - shark.healthPower > 15);
    }

    [Fact]
    public void Fire_burns_down_but_not_in_a_gold_rush()
    {
        var shark = Swim();
        shark.healthPower = 90;
        shark.IsGoldRush = true;
        shark.TryIgniteForSeconds("dragon", 20, 1);
        shark.IsGoldRush = false;
        Frames(5);
        // Fire that was refused during the rush must not catch when the rush ends; only hunger may
        // show in these frames.
        Assert.InRange(shark.healthPower, 89, 90);
        shark.TryIgniteForSeconds("dragon", 20, 1);
        shark.TryIgniteForSeconds("volcano", 20, 1);
        Frames(5);
        Assert.True(shark.m_flames.Emits);
        Seconds(2);
        Assert.False(shark.m_flames.Emits);
        // Two fires of 20 for a second cost about 20 together, not 40: 90 less 20 is 70, and
        // hunger explains the rest.
        Assert.InRange(shark.healthPower, 66, 70);
    }
}
