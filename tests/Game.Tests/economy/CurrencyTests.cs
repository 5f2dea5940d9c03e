/*
 * Checks the currency bar and what feeds it: flying icons, counting labels, coins in the sea and
 * the upgrade window. The constructor puts a fresh bar into the shared field, and most tests then
 * start a reward, let time pass with Frames and compare what the bar shows. Purse and bar are
 * separate: Earn changes the player's stats, while PlayCurrencies and AddCurrency work on the bar.
 * A test that uses both has to see them agree in the end.
 */
namespace SharkTide.GameTests;

public sealed class CurrencyTests : GameWithManagers
{
    private readonly CurrencyManager manager;

    public CurrencyTests()
    {
        // The start has made the game's own bar, and hidden it.
        if (CurrencyManager.Instance.OrNone() is { } hidden) hidden.Thing.RemoveNow();
        manager = Templates.Make<CurrencyManager>("UIPrefabs/Nested/CurrencyBar", under: Ui.Canvas("Canvas"))!;
        Frames(1);
    }

    /// <summary>
    /// Read from the label script, coins first, so halfway through a count it differs from the
    /// purse in Sharks.Currency.
    /// </summary>
    private (int coins, int gems) Shown => manager.m_uICurrencyScript!.Shown;

    private static void Earn(int amount, SharkStats.EAddCurrencyMode mode = SharkStats.EAddCurrencyMode.None) => Sharks.AddCurrency(amount, mode);

    /// <summary>
    /// The number of icons jumps between 9999 and 10000 coins and between 99 and 100 gems. 9999
    /// over five icons is 1999 with 4 left over, so at least one icon must bring more than 1999 or
    /// the sum would fall short.
    /// </summary>
    [Theory]
    [InlineData(9999, CurrencyManager.ECurrencyType.Coins, 5, 1999)]
    [InlineData(10000, CurrencyManager.ECurrencyType.Coins, 20, 500)]
    [InlineData(99, CurrencyManager.ECurrencyType.Gems, 1, 99)]
    [InlineData(100, CurrencyManager.ECurrencyType.Gems, 20, 5)]
    public void Icons_bring_exactly_what_was_earned(int amount, CurrencyManager.ECurrencyType type, int count, int last)
    {
        var landed = new List<int>();
        var isOver = false;
        manager.OnCurrencyArrived += (n, _) => landed.Add(n);
        manager.PlayCurrencies(Vector3.Zero, amount, type, () => isOver = true);
        Frames(80);
        Assert.True(isOver);
        Assert.Equal(count, landed.Count);
        Assert.Contains(last, landed);
        // The fresh bar starts from zero, so the full amount must have been counted by now and the
        // other currency must not have moved.
        Assert.Equal(type == CurrencyManager.ECurrencyType.Coins ? (amount, 0) : (0, amount), Shown);
    }

    [Theory, InlineData(7), InlineData(700)]
    public void Icons_from_the_edge_of_the_screen_rest_on_it(int gems)
    {
        var origin = new Vector3(180, 40, 0);
        manager.PlayCurrencies(origin, gems, CurrencyManager.ECurrencyType.Gems, null);
        // Gathered before any frame runs, so the check below covers the icons as they were at the
        // start of the flight.
        var icons = manager.Thing.Root.GetAllBelow<CurrencyParticle>();
        Frames(30);
        Assert.NotEmpty(icons);
        // The lower bound is the origin's own height of 40. The larger gift may spread further up,
        // but neither may sink below where it began.
        Assert.All(icons, icon => Assert.InRange(icon.Thing.Position.Y, 40, gems == 7 ? 80 : 200));
    }

    [Fact]
    public void After_many_rewards_the_bar_shows_the_purse()
    {
        Earn(1000, SharkStats.EAddCurrencyMode.Animated);
        for (var i = 0; i < 5; i++)
        {
            // Booked without animation, because the next line sends the icons for the same amount.
            // Four frames later the next reward follows, so the five come close upon one another.
            Earn(70 + i);
            manager.PlayCurrencies(Vector3.Zero, 70 + i, CurrencyManager.ECurrencyType.Coins, null);
            Frames(4);
        }
        Earn(-300, SharkStats.EAddCurrencyMode.Animated);
        Frames(100);
        // 1000 + (70 + 71 + 72 + 73 + 74) - 300 = 1060, which the purse, the number shown and the
        // label must agree on.
        Assert.Equal((Sharks.Currency, 0), Shown);
        Assert.Equal("1,060", manager.m_uICurrencyScript!.m_goldLabel!.Text);
    }

    [Fact]
    public void Counting_takes_longer_for_more_and_goes_on_from_what_is_shown()
    {
        manager.AddCurrency(50000, CurrencyManager.ECurrencyType.Coins);
        Frames(75);
        Assert.InRange(Shown.coins, 24000, 26000);
        // With the game's time stopped the count must still go on, as it does while the game is
        // paused.
        Clock.Scale = 0;
        manager.AddCurrency(100, CurrencyManager.ECurrencyType.Coins);
        Assert.InRange(Shown.coins, 24000, 26000);
        Frames(90);
        // The second sum is added to the goal and not to the number on show: 50000 + 100, although
        // about 25000 was shown when it came.
        Assert.Equal(50100, Shown.coins);
        manager.AddCurrency(9000, CurrencyManager.ECurrencyType.Coins);
        // The two sums cancel out, so the goal equals what is shown and the tween must have
        // stopped after a single frame.
        manager.AddCurrency(-9000, CurrencyManager.ECurrencyType.Coins);
        Frames(1);
        Assert.False(manager.m_uICurrencyScript!.m_goldTween!.m_loop);
        manager.AddCurrency(9000, CurrencyManager.ECurrencyType.Coins);
        // Setting a value must beat the count towards 9000 more that has just begun, or the bar
        // would run past 7.
        manager.SetCurrency(7, CurrencyManager.ECurrencyType.Coins);
        Frames(60);
        Assert.Equal(7, Shown.coins);
    }

    [Fact]
    public void A_slow_computer_counts_without_flights()
    {
        PlatformUtils.Instance.deviceType = PlatformUtils.DeviceType.low;
        var calls = 0;
        GameProgress.ApplyReward("Coins", 100, manager.Thing);
        manager.PlayDelayedCurrencies(Vector3.Zero, 5, CurrencyManager.ECurrencyType.Coins, 60, () => calls++);
        Frames(20);
        // The bar reads 100 and not 105: the reward counts, the 5 that were merely played do not.
        // The callback has come once after 20 frames, although 60 was given as the delay.
        Assert.Equal((1, 100), (calls, Shown.coins));
    }

    [Fact]
    public void The_bar_steps_back_while_a_window_is_open()
    {
        manager.FadeCurrencyBar();
        Assert.Equal((0.5f, false), (manager.m_currencyCanvasGroup!.Opacity, manager.m_currencyCanvasGroup.IsInteractable));
        manager.InitializeUICurrency();
        Assert.Equal((1f, true), (manager.m_currencyCanvasGroup.Opacity, manager.m_currencyCanvasGroup.IsInteractable));
    }

    [Fact]
    public void Coins_of_the_sea_are_used_again_and_end_in_time()
    {
        new Thing("Eye", at: new Vector3(0, 0, -14)) { Tag = "MainCamera" }.Add<Camera>();
        // Coins that have ended can still be found in the world, so they are filtered by whether
        // they run.
        int Flying() => World.FindAll<CoinPrize>().FindAll(coin => coin.IsRunning).Count;
        CoinsDealer.Instance.InstantiateCoins(new Vector3(0, -3, 0), 50);
        // One call releases at most 20 coins, however many are asked for.
        Assert.Equal(20, Flying());
        Frames(30);
        CoinsDealer.Instance.InstantiateCoins(new Vector3(0, -3, 0), 20);
        // 20 + 20 would be 40, but 25 is the limit in flight. So 15 of the first are taken again
        // and 5 of them fly on untouched; those 5 end during the next 28 frames, which leaves
        // about 20.
        Assert.Equal(25, Flying());
        // The first ones would have ended by now; those taken again have their full time.
        Frames(28);
        Assert.InRange(Flying(), 18, 20);
        CoinsDealer.Instance.InstantiateDiamonds(Vector3.Zero, 3);
        Frames(60);
        Assert.Equal((0, 0), (Flying(), World.FindAll<RisingGem>().Count));
    }

    [Fact]
    public void The_upgrade_window_sells_until_the_shark_is_at_its_best()
    {
        Sharks.Currency = 400;
        var popup = Templates.Make<Popup_BuySharkUpgrades>("UIPrefabs/Popups/Popup_BuySharkUpgrades", under: manager.Thing.Parent)!;
        popup.Setup(SharkType.reef);
        var row = popup.m_biteAttrib!;
        Assert.Equal(("15", true), (row.m_price!.Text, row.m_button!.IsInteractable));
        for (var i = 0; i < 6; i++)
        {
            // Five levels can be bought, so the sixth click must change neither level nor purse.
            row.m_button.Click();
            Frames(12);
        }
        // The five prices add up to 337, which leaves 63 of the 400 coins.
        Assert.Equal((5, 400 - 15 - 30 - 52 - 90 - 150), (Of(SharkType.reef).biteLevel, Sharks.Currency));
        Assert.Equal((false, true, false, "+100%"),
            (row.m_button.IsInteractable, row.m_maximumLabel!.IsActive, row.m_price.Thing.IsActive, row.m_percentage!.Text));
        // Index 2 is the boost row. Its first two levels cost 15 and 30, which brings the 63 coins
        // down to 18.
        popup.OnBuyUpgrade(2);
        Frames(12);
        popup.OnBuyUpgrade(2);
        Assert.Equal((2, "52"), (Of(SharkType.reef).boostLevel, popup.m_boostAttrib!.m_price!.Text));
        // Eighteen coins are left.
        Frames(1);
        // Speed still stands at its first price, which 18 coins cover, while the third boost level
        // costs 52. The bite row keeps its buying skin although it is at its maximum.
        Assert.Equal([Skin.Buy, Skin.Buy, Skin.Cannot],
            Array.ConvertAll((EvolveAttribute[])[row, popup.m_speedAttrib!, popup.m_boostAttrib], static row => row.m_normalBtnAdd!.Get<Image>()!.Skin));
    }

    /// <summary>
    /// An evolved form has ten segments and changes its button at level 5, the start of the upper
    /// half. A plain form has five segments and keeps the normal button.
    /// </summary>
    [Theory]
    [InlineData(SharkType.tigerEvolved, 4, false, 10)]
    [InlineData(SharkType.tigerEvolved, 5, true, 10)]
    [InlineData(SharkType.tiger, 4, false, 5)]
    public void The_upper_half_of_an_evolved_form_has_its_own_button(SharkType shark, int level, bool looksEvolved, int levels)
    {
        Own(shark, bite: level);
        var popup = Templates.Make<Popup_BuySharkUpgrades>("UIPrefabs/Popups/Popup_BuySharkUpgrades", under: manager.Thing.Parent)!;
        popup.Setup(shark);
        var row = popup.m_biteAttrib!;
        Assert.Equal((looksEvolved, !looksEvolved), (row.m_evolvedBtnAdd!.On, row.m_normalBtnAdd!.On));
        Assert.Equal(levels, Array.FindAll(row.m_segments, static segment => segment.Thing.IsActive).Length);
    }
}
