/*
 * Tests accessories, shop items and shields by what they do to a shark in play. Wear applies bare
 * effect values to a shark that already swims, while SwimWith puts a real shop item into the
 * inventory before the scene loads, so that the shark comes into the world wearing it. The tests
 * of the bubble watch the one tinted view on the shark that stands for several kinds of
 * protection, and let time pass to see which of them it shows and when it goes out.
 */
using Effects = Accessory.GameplayEffects;

namespace SharkTide.GameTests;

/// <summary>What worn things and items do for a shark.</summary>
public sealed class EquipmentTests : SharkGame
{
    /// <summary>As if the shark had put this on before the run.</summary>
    private static Effects Wear(ZELK.Player shark, params Effects[] items)
    {
        // The items are summed as percents first and turned into factors only when the sum is
        // applied, so bounds hold for the whole outfit and not for each piece.
        var all = new Effects();
        foreach (var item in items) item.AddTo(all);
        shark.ApplyAccessoryGameplayEffectsZELK(all);
        return GameLogic.accessoryEffects;
    }

    [Fact]
    public void Percents_become_factors_within_bounds()
    {
        var shark = Swim();
        var none = GameLogic.accessoryEffects;
        // Wearing nothing must be neutral: factors of 1, and no free continues.
        Assert.Equal((1f, 1f, 1f, 1f, 0), (none.m_pointsMultiplier, none.m_gold, none.m_food, none.m_healthDrain, none.m_freeContinues));
        var total = Wear(shark, new Effects
        {
            m_healthDrain = 150, m_boostBonus = -130, m_cameraZoomOutMultiplier = 90,
            m_spawnerResetCoolDownModifier = 150
        });
        // 150 percent more would be a factor of 2.5, but 2 is the limit. Likewise a boost of -130
        // percent would fall below zero, and a zoom of 90 percent would pass 1.55.
        Assert.Equal(2, total.m_healthDrain);
        Assert.True(total.m_boostBonus > 0 && shark.CameraZoom <= 1.55f);
        // Together the two make -120 percent, which would turn the drain into a gain of health; it
        // stops at 0.
        Assert.Equal(0, Wear(shark, new Effects { m_healthDrain = -70 }, new Effects { m_healthDrain = -50 }).m_healthDrain);
    }

    private static ZELK.Player SwimWith(string item) => Swim(before: () =>
    {
        var shop = Deza._Instance._ShopManager.GetItemFromName(item)!;
        var owned = new Inventory.Item { name = item, quantity = 1, m_shopItem = shop, itemType = shop.itemtype };
        // Items are equipped for each type of shark separately, and Swim uses the reef shark by
        // default.
        owned.isEquipped[(int)SharkType.reef] = true;
        Deza._Instance._InventoryManager.TheInventory.AddItem(owned);
        // Must come after AddItem, as it prepares the accessories for the coming game from what
        // the inventory holds.
        Deza._Instance._InventoryManager.PrepareAccessoryRefsForNewGame();
    });

    [Theory]
    [InlineData("Party hat", "HatPoint")]
    [InlineData("Tie", "NeckPoint")]
    public void What_is_worn_sits_in_its_place_and_counts(string item, string place)
    {
        var shark = SwimWith(item);
        var worn = shark.Thing.GetBelow<Accessory>()!;
        Assert.Equal(place, worn.Thing.Parent!.Name);
        Assert.True(GameLogic.accessoryEffects.m_gold > 1.1f);
        Assert.InRange(Vector3.Distance(worn.Thing.Position, shark.mouthPoint.Position), 0, 1);
    }

    [Fact]
    public void Whatever_is_sold_can_be_seen_on_the_shark()
    {
        var invisible = new List<string>();
        foreach (var item in Settings_ShopItems.Load().mShopItems)
        {
            if (item.itemtype is not (ItemType.Accessory or ItemType.Skin)
                || Templates.Get(item.PrefabResourcePath!) is not { } template) continue;
            // A skin has no shape of its own and is seen by its material; anything else needs a
            // mesh somewhere in its template.
            var isSeen = item.itemtype == ItemType.Skin ? template.Get<Accessory>()!.m_skinMaterial != null
                : template.GetBelow<MeshView>() != null;
            // Collected instead of asserted at once, so that a failure names all the items
            // concerned.
            if (!isSeen) invisible.Add(item.id);
        }
        Assert.Empty(invisible);
    }

    [Fact]
    public void A_swim_ring_takes_one_bite_and_needs_time_for_the_next()
    {
        var shark = Swim();
        var ring = new Thing("ring", shark.Thing).Add<DonutFloat>();
        ring.m_coolDownTimer = 3;
        ring.Init(SharkType.reef);
        Assert.True(ring.IsInmune());
        ring.OnBitten(new Vector3(0, 1, 5));
        // The bite came from a point with depth 5, yet the push must stay in the plane in which
        // the shark swims.
        Assert.True(!ring.IsInmune() && ring.CurrentSpeed.Length() > 10 && ring.CurrentSpeed.Z == 0);
        Seconds(2.1f);
        Assert.Equal(Vector3.Zero, ring.CurrentSpeed);
        // The push has died down, but 2.1 seconds are less than the cooldown of 3. After 5.2
        // seconds in all the ring protects again.
        Assert.False(ring.IsInmune());
        Seconds(3.1f);
        Assert.True(ring.IsInmune());
    }

    [Theory]
    [InlineData(TypeAttributes.TypeID.enemySharkVudivuzed, true)]
    [InlineData(TypeAttributes.TypeID.lionfish, false)]
    public void The_ring_of_the_shop_stops_large_mouths(TypeAttributes.TypeID attacker, bool isStopped)
    {
        var shark = SwimWith("Donut Float");
        // The enemy is on the left, so the ring must throw the shark to the right, which the check
        // of velocity.X relies on.
        var enemy = new Thing("enemy", null, shark.position + new Vector3(-2, 0, 0));
        var type = enemy.Add<TypeAttributes>();
        (type.ID, type.m_species) = (attacker, [TypeAttributes.Species.fish]);
        var health = shark.healthPower;
        shark.OnAttackDamage(10, enemy, ZELK.Player.DamageBlood.large, true);
        Assert.Equal(isStopped, shark.healthPower == health);
        Frames(10);
        Assert.Equal(isStopped, shark.velocity.X > 10);
        Assert.Equal(isStopped, shark.donutFloat!.m_uninflated!.On);
    }

    [Fact]
    public void A_shield_shines_up_when_something_was_kept_off()
    {
        var shark = Swim();
        shark.SetFireImmune = true;
        shark.ActivateMoonShield();
        Seconds(10.1f);
        Assert.False(shark.MoonShieldActive);
        // The bubble is switched off once the moon shield has ended, and a search without inactive
        // things would miss it.
        var bubble = shark.Thing.GetBelow<TintScreenTransitioner>(withInactive: true)!.Thing;
        Assert.False(bubble.On);
        shark.TryIgniteForSeconds("Dragon", 10, 3);
        Frames(3);
        Assert.True(bubble.On);
        Seconds(1.5f);
        Assert.False(bubble.On);
        // The tolerance of 20 leaves room for the hunger of about twelve seconds, not for the
        // fire.
        Assert.Equal(shark.healthPowerMax, shark.healthPower, 20f);
    }

    [Theory]
    [InlineData(4, 10)]
    [InlineData(14, 14)]
    public void The_bubble_shows_the_strongest_protection_until_the_last_one_ends(float totem, float last)
    {
        const int moon = 10;
        var shark = Swim();
        shark.SetFireImmune = true;
        shark.TryIgniteForSeconds("Dragon", 10, 3);
        // The flash of that blow still fades when the moon comes.
        Frames(8);
        shark.ActivateMoonShield();
        // The totem stands 15 units away, so its blessing begins only when the shark is moved
        // there, after the moon shield has started.
        var way = new Vector3(15, 0, 0);
        Templates.Make("Prefabs/World/SharkTotem", shark.position + way - new Vector3(0, 2.5f, 0))!.Get<ZELK.SharkTotemEffects>()!.m_fireImmunityTime = totem;
        Frames(2);
        shark.Thing.Teleport(shark.position + way);
        Frames(1);
        Assert.True(shark.m_fireImmunityFromTotem);
        var bubble = shark.Thing.GetBelow<TintScreenTransitioner>(withInactive: true)!.Thing;
        for (var second = 1; second < 16; second++)
        {
            Seconds(1);
            // In the second in which a protection ends, a single frame could decide either way, so
            // it is not judged.
            if (second == moon || second == last) continue;
            Assert.True(bubble.On == second < last, $"second {second}");
            if (!bubble.On) continue;
            var colour = bubble.Get<View>()!.Material!.GetColour("_Color");
            Assert.InRange(colour.A, 0.5f, 1);
            // Read as (B > R) == (second < moon): bluish while the moon lasts, even if the totem
            // works too, and no longer afterwards. With a totem of 14 seconds, seconds 11 to 13
            // show the other colour.
            Assert.True(colour.B > colour.R == second < moon, $"second {second}: {colour}");
        }
    }

    [Fact]
    public void A_bubble_that_was_made_a_moment_ago_shows_the_blessing_of_a_totem()
    {
        var shark = Swim();
        shark.InstantiateFireShield();
        Frames(3);
        (shark.FireImmunityTime, shark.m_fireImmunityFromTotem) = (4, true);
        shark.EnableShield(true);
        Seconds(2);
        // Two of the 4 seconds are left, so the bubble must still be clearly opaque and not be
        // caught in a fade that began when it was made.
        Assert.InRange(shark.Thing.GetBelow<TintScreenTransitioner>()!.Get<View>()!.Material!.GetColour("_Color").A, 0.5f, 1);
    }

    [Fact]
    public void A_jacket_is_used_up_by_a_mine()
    {
        var jacket = new Inventory.Item { name = "Flak Jacket", quantity = 1 };
        var shark = Swim(before: () => Deza._Instance._InventoryManager.TheInventory.AddItem(jacket));
        Assert.True(shark.HasFlakJacket());
        shark.UseFlakJacket();
        Assert.Equal(0, jacket.quantity);
        Assert.False(shark.HasFlakJacket());
    }
}
