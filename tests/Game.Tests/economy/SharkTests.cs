/*
 * Checks the rules for a player's sharks: what a new player owns, how growth turns into levels,
 * when one shark opens the next, how damaged progress is mended, and how outside settings change
 * prices and order. The tests run on the managers that GameWithManagers supplies. Own prepares a
 * shark's progress and hands back the object the managers work on, so a test can go on editing it;
 * Of looks the progress up again. Tests that edit levels then call RefreshLocks, or a method that
 * pays out, before they look at the locks.
 */
using System.Linq;

namespace SharkTide.GameTests;

public sealed class SharkTests : GameWithManagers
{
    [Fact]
    public void A_new_player_owns_the_reef_shark_and_five_gems()
    {
        Assert.Equal((0, 5, SharkType.reef), (Sharks.Currency, Sharks.PremiumCurrency, Sharks.currentShark));
        // A shark counts as owned when both locks are off. One that may be bought but not yet
        // played has only buyLocked off, so testing one flag alone would not do.
        Assert.Equal([SharkType.reef], Sharks.AllStats.Where(s => !s.progress.playLocked && !s.progress.buyLocked).Select(s => s.sharkType));
        Assert.Equal((10f, 100f, 2.2f / 1.6f, 1 / 3.3f), (Sharks.sharkSpeed, Sharks.sharkHealth, Sharks.sharkScale, Sharks.sharkBoostDrainRate));
    }

    [Fact]
    public void A_reset_leaves_nothing_of_the_old_player()
    {
        var progress = Own(SharkType.mako, size: 10, bite: 5);
        (progress.growth, progress.currentLevelGrowth, progress.hasBeenUnlocked) = (1, 0.5f, true);
        Sharks.GetStats(SharkType.tiger)!.IsEvolved = true;
        Sharks.SetDefaultProgress();
        // Looked up again, so that the check reads what the manager holds after the reset and not
        // the reference taken before it. Size starts at 1, the other stats at 0.
        progress = Of(SharkType.mako);
        Assert.Equal((0f, 1, 0, 0f, false, true),
            (progress.growth, progress.sizeLevel, progress.biteLevel, progress.currentLevelGrowth, progress.hasBeenUnlocked, progress.playLocked));
        Assert.False(Sharks.GetStats(SharkType.tiger)!.IsEvolved);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(0.1f, 1, 1)]
    [InlineData(0.2f, 2, 0.5f)]
    [InlineData(0.95f, 3, 0.9286f)]
    [InlineData(1, 3, 1)]
    public void Growth_falls_into_levels(float growth, int level, float share)
    {
        // The shares 0.1, 0.2 and 0.7 add up to bands ending at 0.1, 0.3 and 1. A growth of 0.2
        // lies in the second band, (0.2 - 0.1) / 0.2 = 0.5 of the way; 0.95 gives (0.95 - 0.3) /
        // 0.7 = 0.9286 in the third. An upper end belongs to its own band, so 0.1 is still level
        // 1, filled to 1.
        SharkStats.GetLevelAndProgress([0.1f, 0.2f, 0.7f], growth, out var progress, out var found);
        Assert.Equal(level, found);
        Assert.Equal(share, progress, 3);
    }

    [Fact]
    public void The_last_band_ends_at_one_whatever_the_shares_add_up_to()
    {
        var bands = new float[3];
        // These shares add up to only 0.6. The last band must reach 1 all the same, or a growth
        // above 0.6 would fall into no level.
        SharkStats.GetTotal(3, [0.1f, 0.2f, 0.3f], ref bands);
        Assert.Equal(1, bands[2]);
    }

    [Fact]
    public void A_run_pays_out_and_opens_the_next_shark()
    {
        var reef = Own(SharkType.reef, size: 9, bite: 5, speed: 5, boost: 5);
        reef.growth = 0.8f;
        // The coins go from 0 to 1313 and the gems from 5 to 7. Growth would come to 0.85, but the
        // step from size 9 to 10 is the last, so it ends at 1. With the other stats already at 5
        // the reef shark is complete, which opens the mako for buying, not for playing.
        Sharks.AddToSharkStats(1313, 2, 0.05f);
        Assert.Equal((1313, 7, 1f, 10), (Sharks.Currency, Sharks.PremiumCurrency, reef.growth, reef.sizeLevel));
        Assert.True(Of(SharkType.mako) is { buyLocked: false, playLocked: true, hasBeenUnlocked: true });
        Assert.True(Of(SharkType.hammerhead).buyLocked);
    }

    [Theory]
    [InlineData(10, 5, 5, 5, true)]
    [InlineData(9, 5, 5, 5, false)]
    [InlineData(10, 4, 5, 5, false)]
    [InlineData(10, 5, 4, 5, false)]
    [InlineData(10, 5, 5, 4, false)]
    public void A_shark_opens_the_next_one_when_grown_up(int size, int bite, int speed, int boost, bool opens)
    {
        // The first row has what is needed, size 10 and the rest 5; the others each fall one short
        // in a different stat, so no stat can make up for another.
        Own(SharkType.reef, size, bite, speed, boost);
        Sharks.RefreshLocks();
        Assert.Equal(!opens, Of(SharkType.mako).buyLocked);
        // RefreshLocks opens the lock without setting hasBeenUnlocked. A run that pays out does
        // set it, as the test above shows.
        Assert.False(Of(SharkType.mako).hasBeenUnlocked);
    }

    [Fact]
    public void An_evolved_form_takes_its_base_place_once_the_player_evolved_it()
    {
        Assert.Equal(SharkType.tiger, Sharks.GetNextBasicSharkType(SharkType.hammerhead));
        Sharks.GetStats(SharkType.hammerhead)!.IsEvolved = true;
        Own(SharkType.hammerheadEvolved);
        Assert.Equal(SharkType.hammerheadEvolved, Sharks.GetNextBasicSharkType(SharkType.mako));
        Assert.False(SharkStats.isSelectable(SharkType.hammerhead));
        // The zadirevo is the last basic shark and the ghost is not a basic one, so neither has a
        // successor; the answer is none, not an exception.
        Assert.Equal(SharkType.none, Sharks.GetNextBasicSharkType(SharkType.zadirevo));
        Assert.Equal(SharkType.none, Sharks.GetNextBasicSharkType(SharkType.ghost));
        Assert.Equal(SharkType.zadirevo, Sharks.maxSelectableBasicShark);
    }

    [Theory]
    [InlineData(SharkType.megalodon, SharkType.reef, SecretSharkVisibility.relic)]
    [InlineData(SharkType.megalodon, SharkType.greatWhite, SecretSharkVisibility.shark)]
    [InlineData(SharkType.xeno, SharkType.mosasaur, SecretSharkVisibility.shark)]
    [InlineData(SharkType.xeno, SharkType.alien, SecretSharkVisibility.relic)]
    [InlineData(SharkType.tiger, SharkType.reef, SecretSharkVisibility.shark)]
    public void Secret_sharks_are_relics_until_the_one_before_is_owned(SharkType shark, SharkType owned, SecretSharkVisibility seen)
    {
        // The reef shark is owned from the start, so the reef rows add nothing to a new profile.
        // For the xeno the mosasaur counts and the alien does not; the tiger is no secret and
        // shows as a shark regardless.
        Own(owned);
        Assert.Equal(seen, Sharks.GetSharkVisibility(shark, false));
    }

    [Fact]
    public void A_level_as_a_reward_goes_to_whoever_still_grows()
    {
        Own(SharkType.reef, size: 9).growth = 0.7f;
        Own(SharkType.mako);
        // The first takes it to its last level, and not to the end of that.
        Assert.Equal((SharkType.reef, SharkType.mako), (Sharks.addOneLevelForPlayerMaxBasicShark(), Sharks.addOneLevelForPlayerMaxBasicShark()));
        // The reef shark cannot go beyond size 10, so the second call passed on to the mako and
        // took it from 1 to 2. The hammerhead is not owned and stays at 1.
        Assert.Equal((10, 2, 1), (Of(SharkType.reef).sizeLevel, Of(SharkType.mako).sizeLevel, Of(SharkType.hammerhead).sizeLevel));
        Assert.False(Sharks.checkAndAddOneLevel(SharkType.reef));
        Assert.False(Sharks.checkAndAddOneLevel(SharkType.hammerhead));
    }

    [Fact]
    [LogsFault("was out of range")]
    public void A_damaged_save_is_mended()
    {
        // Speed 1000 comes down to the highest level, 5, and bite -3 comes up to 0. Size 99 ends
        // at 1 and not at 10, which agrees with the growth: NaN becomes 0, and that is level 1.
        var progress = Own(SharkType.reef, size: 99, bite: -3, speed: 1000);
        progress.growth = float.NaN;
        Sharks.lastPlayedBasicShark = (SharkType)77;
        Sharks.RefreshLocks();
        Assert.Equal((1, 0, 5, 0f, SharkType.reef),
            (progress.sizeLevel, progress.biteLevel, progress.speedLevel, progress.growth, Sharks.lastPlayedBasicShark));
        Assert.Null(Sharks.GetStats(SharkType.none));
        // Enum parsing in .NET accepts numbers as text, so "5" has to be turned away explicitly.
        // Upper and lower case count here too: the name is greatWhite.
        Assert.Equal(SharkType.none, SharkStats.ParseSharkType("5"));
        Assert.Equal(SharkType.none, SharkStats.ParseSharkType("GreatWhite"));
    }

    [Fact]
    public void A_fortune_never_turns_into_a_debt()
    {
        Sharks.Currency = int.MaxValue - 5;
        // Five below the limit, adding 100 stops at int.MaxValue instead of wrapping round to a
        // negative number. Gems are not held at zero: 5 - 8 leaves -3.
        Sharks.AddCurrency(100, SharkStats.EAddCurrencyMode.None);
        Sharks.AddPremiumCurrency(-8, SharkStats.EAddCurrencyMode.Animated);
        Assert.Equal((int.MaxValue, -3), (Sharks.Currency, Sharks.PremiumCurrency));
    }

    [Fact]
    public void Settings_from_outside_change_prices_and_the_order_of_special_sharks()
    {
        var config = RemoteConfigManager.Instance;
        config.GetMasterRemoteConfig()["Sharks.mako.PriceInCoins"] = 5L;
        config.GetMasterRemoteConfig()["Sharks.mako.CostPerLevel"] = "1,2,3,4,5";
        // One entry that is no number discards the whole list, so the tiger keeps its first cost
        // of 140 instead of taking the 1.
        config.GetMasterRemoteConfig()["Sharks.tiger.CostPerLevel"] = "1,2,x,4,5";
        // The reef shark is dropped because it is not special, and the second robo because it is a
        // repeat. Case does not matter here, so "Ghost" is found; special sharks that are not
        // named follow in their usual order.
        config.GetMasterRemoteConfig()["Sharks.SpecialSharksOrder"] = "robo,reef,robo,Ghost";
        config.GetMasterRemoteConfig()["Sharks.ABSharkUnlockTestValue"] = 1L;
        // The settings take effect with this call, so they must be in the dictionary before it.
        Sharks.LoadRemoteConfiguration(config);
        Assert.Equal((5, 5, 140),
            (Sharks.GetStats(SharkType.mako)!.Cost, Sharks.GetStats(SharkType.mako)!.costPerLevel[4], Sharks.GetStats(SharkType.tiger)!.costPerLevel[0]));
        Assert.Equal([SharkType.robo, SharkType.ghost, SharkType.horror, SharkType.ice], SharkStats.GetSpecialSharksOrder()[..4]);
        Assert.Equal((false, true), (Sharks.GetStats(SharkType.alien)!.isSecretShark, Sharks.GetStats(SharkType.mosasaur)!.isSecretShark));
    }

    /// <summary>
    /// 25.6 percent is rounded to 26 by the first method and cut to 25 by the second.
    /// </summary>
    [Fact]
    public void Discounts_are_written_in_percent() =>
        Assert.Equal(("-26%", "-25%"), (SharkStats.Stats.FormatDiscount(0.256f), SharkStats.Stats.FormatDiscountToDown(0.256f)));
}
