/*
 * Checks the results popup that follows a run: the coin sums it shows, skipping and leaving it,
 * the goal it names, and the shark, accessories and level slots pictured with it. The constructor
 * loads the main scene and wakes the player. A test then usually puts its shark, growth or items
 * into the static game state and calls Open, which adds the run's earnings and runs the popup's
 * Setup, so such state has to be in place beforehand. Frames and Seconds drive the animation until
 * labels, positions or camera projections are read.
 */
using System.Linq;

namespace SharkTide.GameTests;

/// <summary>The results of a run: true figures, and always a way on.</summary>
public sealed class ResultsTests : GameWithManagers
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each InlineData row begins by loading the
    /// scene, switching the player on and letting one frame pass.
    /// </summary>
    public ResultsTests()
    {
        Scenes.LoadNow("Master_high");
        GameLogic.player!.Thing.On = true;
        Frames(1);
    }

    /// <summary>
    /// Puts a run's earnings into the static game state and opens the popup on them. The gold
    /// factor becomes a percentage, and the bonus is taken from the run's coins alone: 1.25 gives
    /// 25 %, and 25 % of 100 coins is 25, cut to a whole number. The defaults thus make 100 + 50 +
    /// 30 + 25 = 205, a sum that several tests rely on.
    /// </summary>
    private static Popup_ResultsScreen Open(int coins = 100, int survival = 50, int objects = 30, float gold = 1.25f)
    {
        (GameLogic.sessionStandardCurrency, GameLogic.survivalBonus, GameLogic.bonusObjBonus) = (coins, survival, objects);
        GameLogic.accessoriesGoldPercentage = (gold - 1) * 100;
        GameLogic.friendsBonusGoldAmount = (int)(GameLogic.accessoriesGoldPercentage * coins / 100);
        Deza._FlowManager.State = FlowManager.EState.ResultsScreen;
        App.pausedForResults = true;
        // The currency display and the carousel are made before Setup and ShowPopup, because the
        // popup's coins fly into the one and its shark is pictured in the other.
        CurrencyManager.Instance!.InitializeUICurrency();
        Templates.Make("UIPrefabs/Nested/PF_SharksCarousel");
        var popup = PopupManager.Instance.GetPopup<Popup_ResultsScreen>(PopupManager.EPopupType.ResultsScreen);
        popup.Setup();
        popup.ShowPopup(null);
        return popup;
    }

    private static string Figures(Popup_ResultsScreen popup)
    {
        // A label that is switched off reads "-", so a line that has not come up yet cannot pass
        // as a figure. The shown total and the popup's own TotalCoins are both in the text, which
        // lets a test catch them drifting apart.
        string Text(Label? label) => label!.On ? label.Text : "-";
        return string.Join(' ', Text(popup.m_currentScore), Text(popup.m_currentCoins), Text(popup.m_survivalCoins), Text(popup.m_collectablesCoins),
            Text(popup.m_equipmentCoins), Text(popup.m_equipmentPercent), Text(popup.m_totalCoins), popup.m_newBestCore!.On, popup.TotalCoins);
    }

    /// <summary>
    /// The base is 100 + 50 + 30 = 180, to which a factor of 1.25 adds 25 and a factor of 1 adds
    /// nothing. With IsAdsFree the base counts twice but the bonus once: 2 x 180 + 25 = 385, not
    /// 410.
    /// </summary>
    [Theory]
    [InlineData(1.25f, false, "+25 +25% 205")]
    [InlineData(1, false, "+0 +0% 180")]
    [InlineData(1.25f, true, "+25 +25% 385")]
    public void The_coins_shown_are_the_coins_paid(float gold, bool isAdsFree, string figures)
    {
        GameProgress.BizLogic.IsAdsFree = isAdsFree;
        var popup = Open(gold: gold);
        // Nine seconds let the count run to its end without a skip, which IsReadyToLeave confirms
        // below.
        Seconds(9);
        Assert.Contains(figures, Figures(popup));
        Assert.True(popup.IsReadyToLeave);
    }

    [Fact]
    public void A_skip_at_any_moment_shows_the_same()
    {
        // With 20,000,001 against a start of 5 the record sign is expected, which is the True in
        // the text below.
        GameLogic.playerScore = 20_000_001;
        GameLogic.m_sessionStartScore = 5;
        // The skips fall between the first frame and the 250th, so each has to finish whatever is
        // under way at that point. A round closes its popup and gives it two frames before the
        // next Open.
        foreach (var frames in (int[])[1, 10, 40, 75, 110, 150, 250])
        {
            var popup = Open();
            Frames(frames);
            popup.OnTab_Exit();
            Frames(3);
            Assert.Equal("20,000,001 100 +50 +30 +25 +25% 205 True 205", Figures(popup));
            Assert.True(popup.IsReadyToLeave);
            popup.OnButtonClose();
            Frames(2);
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData(1)]
    [InlineData(25)]
    [InlineData(45)]
    public void The_score_is_out_of_the_way_when_the_lines_come(int? skippedIn)
    {
        // Y grows upwards, so the top edge of a line is compared with the lower edge of the score.
        // A visible line may reach at most 10 units into the score's area.
        const float air = 10;
        var popup = Open();
        var lines = popup.Thing.GetAllBelow<Group>().FindAll(static group => group.Thing.Name.StartsWith("FE_RESULTS_"));
        // The check runs after each of 89 frames. With null the comparison below never holds and
        // the animation plays unskipped; 1, 25 and 45 skip just before that frame is stepped.
        for (var frame = 1; frame < 90; frame++)
        {
            if (frame == skippedIn) popup.OnTab_Exit();
            Frames(1);
            var score = popup.m_currentScore!.Area.OnCanvas.Y + air;
            Assert.DoesNotContain(lines, line => line.Opacity > 0 && line.Get<Area>()!.OnCanvas is var at && at.Y + at.Height > score);
        }
        // Lines that stayed invisible would satisfy the loop too, so at least one must have come
        // up fully.
        Assert.Contains(lines, static line => line.Opacity == 1);
    }

    /// <summary>The run may have begun elsewhere, with another shark's values still in memory.</summary>
    [Theory]
    [InlineData(0, 0.3f)]
    [InlineData(0.9f, 0.1f)]
    [InlineData(0.3f, 0.3f)]
    [InlineData(0.05f, 1)]
    public void Growing_always_ends(float before, float now)
    {
        // Growth is shown from the values kept in UIMenu_Main to the shark's current growth, so
        // both ends are set by hand. The rows cover a rise, a fall from 0.9 to 0.1, no change, and
        // nearly the whole way from 0.05 to 1.
        var stats = Sharks.CurrentStats;
        SharkStats.GetLevelAndProgress(stats.growthPerLevel, before, out UIMenu_Main.m_previousSharkLevelGrowth, out UIMenu_Main.m_previosLevel);
        UIMenu_Main.m_previousSharkTotalGrowth = before;
        stats.progress.growth = now;
        SharkStats.GetLevelAndProgress(stats.growthPerLevel, now, out _, out var level);
        var popup = Open();
        Seconds(15);
        Assert.True(popup.IsReadyToLeave);
        // Only a rise has to end on the shark's level; for a fall or a standstill it is enough
        // that the popup becomes ready to leave.
        if (now > before) Assert.Equal("等级 " + level, popup.m_sharkProgress!.m_level!.Text);
    }

    /// <summary>The shark of the run still lies in the sea, and must not be taken for the one that wears them.</summary>
    [Theory]
    [InlineData("Spike Mail")]
    [InlineData("Cloak")]
    public void Worn_things_are_only_shown(string item)
    {
        Inventory.AddItemToInventory(item, 1, true, Sharks.currentShark);
        Open();
        Frames(5);
        // The worn copy is sought by its shop item in the whole world. A scale above zero means
        // that it is shown, and CloakingDev must not have come to life on the player, because a
        // pictured accessory may not act on the shark of the run.
        var worn = World.FindAll<Accessory>().Find(thing => thing.m_shopItemId == item)!;
        Assert.Equal((true, false), (worn.Thing.LocalScale.X > 0, GameLogic.player!.CloakingDev.Alive()));
    }

    [Fact]
    public void One_flight_of_coins_leads_out()
    {
        // The purse already holds the run's 205 coins, so the display starts at 1205 - 205 = 1000
        // and catches up only when the coins fly.
        var shown = Sharks.Currency = 1205;
        var popup = Open();
        // A close before the popup is ready must start nothing: the display still reads 1000 five
        // frames later.
        popup.OnButtonClicked_Close();
        Frames(5);
        Assert.Equal(1000, CurrencyManager.Instance!.GetUICurrencyScript()!.Shown.coins);
        popup.OnTab_Exit();
        Frames(2);
        // The second close comes while the first is under way; a second flight would carry the
        // display past 1205.
        popup.OnButtonClicked_Close();
        popup.OnButtonClicked_Close();
        // The loop ends as soon as the popup is gone, at the latest after 150 frames, so a popup
        // that never leaves fails the check below instead of hanging the test.
        for (var i = 0; i < 150 && popup.Alive(); i++) Frames(1);
        Assert.Equal((false, shown, 0), (popup.Alive(), CurrencyManager.Instance.GetUICurrencyScript()!.Shown.coins, Log.ErrorCount));
    }

    [Fact]
    public void Nothing_opens_over_results_that_are_being_left()
    {
        var (popup, opened) = (Open(), 0);
        popup.m_leaderboardButton!.Thing.On = true;
        popup.m_leaderboardButton.Clicked += () => opened++;
        popup.OnTab_Exit();
        Frames(3);
        // The next button starts the departure. Enter and the click on the leaderboard button
        // follow while the popup is closing, and neither may reach the handler that counts.
        Click(popup.m_nextButton!.Thing, 4);
        Press(Key.Enter, 1);
        Click(popup.m_leaderboardButton.Thing, 1);
        Assert.Equal(0, opened);
        for (var i = 0; i < 150 && popup.Alive(); i++) Frames(1);
        Assert.False(popup.Alive());
    }

    [Fact]
    public void The_coins_of_a_visitor_who_has_to_stay_fly_once()
    {
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
        QZM.QZMTool.setUserDataByKey(QZM.UserDataKey.guestStart, true);
        QZM.QZMTool.setUserDataByKey(QZM.UserDataKey.guestTime, -QZM.SandrelGuest.TimeSeconds);
        var shown = Sharks.Currency = 1205;
        var popup = Open();
        Frames(5);
        popup.OnTab_Exit();
        Frames(2);
        // Twice the player asks to leave, gets a message instead, withdraws it and is back on the
        // results. A round in which no message comes up fails at Withdraw. The display has to end
        // at 1205; a second flight of 205 coins would make it 1410.
        for (var i = 0; i < 2; i++)
        {
            popup.OnButtonClicked_Close();
            Seconds(4);
            PopupManager.Instance.GetCurrentPopup<Popup_Message>()!.Withdraw();
            Frames(3);
        }
        Assert.Equal(shown, CurrencyManager.Instance!.GetUICurrencyScript()!.Shown.coins);
    }

    [Fact]
    public void Who_still_steers_stays_at_the_way_on_until_he_lets_go()
    {
        // The stick is pushed before the popup opens and is not centred until the end, as by a
        // player who is still steering. Turning it from right to up and back is no new push, so
        // the selection has to stay on the next button.
        Steer(1, 0);
        var popup = Open();
        popup.m_leaderboardButton!.Thing.On = true;
        for (var i = 0; i < 300 && !popup.IsReadyToLeave; i++) Frames(1);
        foreach (var (x, y) in ((float, float)[])[(1, 0), (0, 1), (1, 0)])
        {
            Steer(x, y);
            Assert.Equal(popup.m_nextButton!.Thing, Interface.Selected);
        }
        // A cross or a key that he presses besides is meant.
        foreach (var key in (Key[])[Key.GamepadRight, Key.Right])
        {
            // The key of the round before has moved the selection away, so it is put back first.
            Interface.Selected = popup.m_nextButton!.Thing;
            Frames(2);
            Press(key, 10);
            Assert.Equal(popup.m_leaderboardButton!.Thing, Interface.Selected);
        }
        Interface.Selected = popup.m_nextButton!.Thing;
        // Only a return to the centre frees the stick: the same push to the right now moves the
        // selection.
        Steer(0, 0);
        Steer(1, 0);
        Assert.Equal(popup.m_leaderboardButton.Thing, Interface.Selected);

        static void Steer(float x, float y)
        {
            Input.Set(Stick.LeftX, x);
            Input.Set(Stick.LeftY, y);
            Frames(10);
        }
    }

    /// <summary>
    /// The goal tells how many coins are still missing. 99,000 with 1000 in the purse means a price
    /// of 100,000; a sale of 0.25 makes that 75,000, and 75,000 - 1000 leaves 74,000. With no shark
    /// for sale the text is the same whichever of the two sharks was played.
    /// </summary>
    [Theory]
    [InlineData(SharkType.megalodon, SharkType.none, 0, 0, "想要电光鲨？", "沧龙")]
    [InlineData(SharkType.mosasaur, SharkType.none, 0, 0, "想要电光鲨？", "沧龙")]
    [InlineData(SharkType.megalodon, SharkType.moby, 1000, 0, "99,000", "白鲸王")]
    [InlineData(SharkType.megalodon, SharkType.moby, 1000, 0.25f, "74,000", "白鲸王")]
    public void The_next_goal_names_the_new_shark_and_the_one_that_opens_it(SharkType played, SharkType forSale, int coins, float sale, string begins,
        string names)
    {
        foreach (var owned in (SharkType[])[SharkType.megalodon, SharkType.alien, SharkType.mosasaur]) Own(owned, 1);
        if (forSale != SharkType.none) Sharks.GetStats(forSale)!.progress.buyLocked = false;
        SharkDiscountsManager.Instance.AddSharkDiscount(forSale, 0, sale, Clock.LocalNow.AddDays(1), "sale", 0, 0, 0, false, false, false);
        (Sharks.currentShark, Sharks.Currency) = (played, coins);
        var popup = Open();
        popup.OnTab_Exit();
        Frames(3);
        Assert.Contains(begins, popup.m_nextGoal!.Text);
        Assert.Contains(names, popup.m_nextGoal.Text);
    }

    [Fact]
    public void A_shark_that_the_menu_keeps_secret_is_seen_on_its_own_results()
    {
        Sharks.currentShark = SharkType.xeno;
        Sharks.CurrentStats.m_lastVisibility = SecretSharkVisibility.relic;
        Open();
        Seconds(3);
        // The picture is judged by its material's name, which must be "skin" although the shark's
        // last visibility is relic.
        Assert.Equal("skin", SharksCarouselManager.Instance!.GetMenuShark(SharkType.xeno)!.m_renderer!.Material!.Name);
    }

    [Fact]
    public void After_a_clean_up_dive_the_shark_still_wears_the_vacuum_cleaner_alone()
    {
        Inventory.AddItemToInventory("Flak Jacket", 1, false, SharkType.none);
        REZManager.Instance.mIsREZRun = true;
        Open();
        Frames(10);
        // Switched-off accessories count as well, so hiding the jacket would not be enough. Single
        // fails on none and on more than one.
        var worn = Assert.Single(SharksCarouselManager.Instance!.GetMenuShark(SharkType.reef)!.Thing.GetAllBelow<Accessory>(withInactive: true));
        Assert.True(worn.Thing.Has<VortexVudivuzed>());
    }

    [Theory, InlineData(SharkType.narwhal), InlineData(SharkType.zadirevo), InlineData(SharkType.hammerheadEvolved)]
    public void Horns_and_high_fins_of_a_grown_shark_stay_in_its_picture(SharkType shark)
    {
        Own(shark, Sharks.GetStats(shark)!.maxNumLevels);
        (Sharks.currentShark, UIMenu_Main.m_previosLevel) = (shark, Sharks.GetStats(shark)!.maxNumLevels);
        Open();
        Seconds(3);
        var body = (SkinnedView)SharksCarouselManager.Instance!.GetMenuShark(shark)!.m_renderer!;
        var eye = body.Thing.Root.GetBelow<Camera>()!;
        var size = new Vector2(eye.Target!.Width, eye.Target.Height);
        Assert.All(body.Mesh!.Points, point =>
        {
            // Projects the point by hand. Only the camera's position is subtracted, so this holds
            // for a camera that looks straight along Z. PI / 360 turns the field of view in
            // degrees into half of it in radians, and dividing by its tangent gives units of half
            // the picture's height: 1 is the upper edge, and a picture twice as wide as high
            // reaches from -2 to 2.
            var (seen, half) = (body.Thing.PointToWorld(point) - eye.Thing.Position, MathF.Tan(eye.FieldOfView * MathF.PI / 360));
            Assert.InRange(seen.X / seen.Z / half, -size.X / size.Y, size.X / size.Y);
            // The lower edge lies at -1, so the body may reach beyond it at the foot, but not at
            // the top or the sides.
            Assert.InRange(seen.Y / seen.Z / half, -1.5f, 1);
        });
    }

    [Theory]
    [InlineData(SharkType.megalodon, 10, "Party hat")]
    [InlineData(SharkType.megalodon, 10, "Missile Hat")]
    [InlineData(SharkType.tigerEvolved, 15, "Missile Hat")]
    [InlineData(SharkType.megalodon, 4, null)]
    [InlineData(SharkType.moby, 10, "Moustache")]
    public void Chin_hat_and_moustache_stay_in_the_window(SharkType shark, int level, string? worn)
    {
        // In halves of the picture's height, which reaches beyond the window. The mouth opens by a little more.
        const float foot = -0.54f, end = 1.43f;
        Own(shark, level);
        (Sharks.currentShark, UIMenu_Main.m_previosLevel) = (shark, level);
        if (worn != null) Inventory.AddItemToInventory(worn, 1, true, shark);
        Open();
        Seconds(3);
        var model = SharksCarouselManager.Instance!.GetMenuShark(shark)!;
        var body = (SkinnedView)model.m_renderer!;
        var eye = body.Thing.Root.GetBelow<Camera>()!;
        Vector2 Seen(Vector3 point)
        {
            var way = point - eye.Thing.Position;
            return new Vector2(way.X, way.Y) / way.Z / MathF.Tan(eye.FieldOfView * MathF.PI / 360);
        }
        // The chin is the lowest point in the front 22 % of the body. With the tail at -1 and the
        // nose at 1, Lerp sets the border at 0.56. The chin has to lie below the picture's middle,
        // yet not under the foot of the window.
        var points = body.Mesh!.Points.Select(point => Seen(body.Thing.PointToWorld(point))).ToList();
        var (tail, nose) = (points.Min(static point => point.X), points.Max(static point => point.X));
        Assert.InRange(points.Where(point => point.X > Maths.Lerp(tail, nose, 0.78f)).Min(static point => point.Y), foot, 0);
        if (worn == null) return;
        // Exactly one accessory must be switched on, which is why the row without one has returned
        // before this.
        var parts = model.Thing.GetAllBelow<Accessory>().Single(static item => item.On).Thing.GetAllBelow<MeshView>();
        Assert.All(parts, part => Assert.InRange(Seen(part.Bounds.High).Y, foot, 1));
        // High lies at the far side of the box, and dividing by that depth would draw X towards
        // the middle. The depth of the centre is used instead.
        Assert.All(parts, part => Assert.InRange(Seen(part.Bounds.High with { Z = part.Bounds.Centre.Z }).X, 0, end));
    }

    [Theory, InlineData(SharkType.reef, "Baby Reef"), InlineData(SharkType.dino, "Baby Dino")]
    public void Babies_stay_in_the_picture_of_their_shark(SharkType shark, string own)
    {
        Own(shark, Sharks.GetStats(shark)!.maxNumLevels);
        (Sharks.currentShark, UIMenu_Main.m_previosLevel) = (shark, Sharks.GetStats(shark)!.maxNumLevels);
        foreach (var signal in (string[])["Shark Signal Upgrade1", "Shark Signal Upgrade2", "Shark Signal Upgrade3"])
            Inventory.AddItemToInventory(signal, 1, true, shark);
        foreach (var baby in (string[])[own, "Baby Ice", "Baby Pirate", "Baby Seal", "Baby Astronaut"]) Inventory.AddItemToInventory(baby, 1, true, shark);
        Open();
        Seconds(3);
        var model = SharksCarouselManager.Instance!.GetMenuShark(shark)!.Thing;
        var eye = model.Root.GetBelow<Camera>()!;
        var babies = model.GetAllBelow<Accessory>().ConvertAll(static baby => baby.Thing.GetBelow<SkinnedView>()!);
        // Five babies went in, so five must be on the model. With fewer, the check below would
        // pass on those that happen to be there.
        Assert.Equal(5, babies.Count);
        Assert.All(babies, baby => Assert.All(baby.Mesh!.Points, point =>
        {
            var (seen, half) = (baby.Thing.PointToWorld(point) - eye.Thing.Position, MathF.Tan(eye.FieldOfView * MathF.PI / 360));
            // These limits are tighter than the picture in height, which ends at -1 and 1.
            Assert.InRange(seen.X / seen.Z / half, -1.3f, 1.3f);
            Assert.InRange(seen.Y / seen.Z / half, -0.65f, 0.65f);
        }));
    }

    /// <summary>
    /// An evolved shark fills the ten slots anew after level 10: level 13 lights 3 and level 10
    /// none. The reef shark lights one slot for each level, and at level 10 its bar is gone.
    /// </summary>
    [Theory]
    [InlineData(SharkType.mosasaurEvolved, 13, 3, true)]
    [InlineData(SharkType.mosasaurEvolved, 10, 0, true)]
    [InlineData(SharkType.reef, 7, 7, true)]
    [InlineData(SharkType.reef, 10, 10, false)]
    public void A_row_of_ten_slots_shows_all_levels(SharkType shark, int level, int lit, bool hasBar)
    {
        Own(shark, level);
        var panel = Templates.Make("UIPrefabs/Popups/Popup_ResultsScreen", under: GUIRoot.Instance.m_topLayer)!.GetBelow<UIMenu_Main_SharkProgress>()!;
        panel.Setup(shark);
        Assert.Equal((lit, hasBar), (Array.FindAll(panel.m_levelSlots, static slot => slot.On).Length, panel.m_levelBar!.Thing.On));
        // The same panel is set up again, so the level that the first Setup switched on has to
        // make way for the description of a locked shark.
        Of(shark).playLocked = true;
        panel.Setup(shark);
        Assert.Equal((true, false), (panel.m_sharkDescription!.Thing.On, panel.m_level!.Thing.On));
    }

    [Fact]
    public void Levels_won_in_a_run_light_as_many_slots_as_in_the_menu()
    {
        const SharkType shark = SharkType.mosasaurEvolved;
        Own(shark, 13);
        // The first 11 entries add up to the growth at which level 12 starts, the first 12 to that
        // of level 13. The added 0.001 keeps rounding from leaving the shark just short of 13.
        var stats = Sharks.GetStats(shark)!;
        (Sharks.currentShark, UIMenu_Main.m_previosLevel) = (shark, 12);
        (UIMenu_Main.m_previousSharkTotalGrowth, stats.progress.growth) = (stats.growthPerLevel[..11].Sum(), stats.growthPerLevel[..12].Sum() + 0.001f);
        var panel = Open().m_sharkProgress!;
        Seconds(8);
        Assert.Equal(("等级 13", 3), (panel.m_level!.Text, Array.FindAll(panel.m_levelSlots, static slot => slot.On).Length));
    }
}
