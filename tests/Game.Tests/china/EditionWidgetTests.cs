/*
 * Builds single widgets on a bare canvas and checks their layout, text and reactions without the
 * full menu. The usual path is to assemble the parts, set the fields, let some frames pass and
 * read positions, labels or counters. Where a widget reads its fields on starting, its Thing stays
 * off until they are filled. Positions are in screen units with the canvas centre at (960, 540),
 * which explains the numbers in several checks.
 */
using QZM;
using SharkTide.Content.china;

namespace SharkTide.GameTests;

public sealed class EditionWidgetTests : GameWithManagers
{
    private sealed class Screen : QZM.Menu
    {
        public int Backs;

        public override void OnBackButtonClicked() => Backs++;
    }

    private readonly Thing canvas;

    /// <summary>
    /// The test runner makes a new object for each test, so every test gets a canvas of its own.
    /// </summary>
    public EditionWidgetTests() => canvas = Ui.Canvas("Lab");

    /// <summary>
    /// Days take over above 36 hours: 37 hours are 1.54 days and become 2, while 36 stay hours.
    /// Likewise 61 seconds become 2 minutes and 60 exactly 1.
    /// </summary>
    [Theory]
    [InlineData(36 * 3600, "剩余 36 小时")]
    [InlineData(37 * 3600, "剩余 2 天")]
    [InlineData(61, "剩余 2 分钟")]
    [InlineData(60, "剩余 1 分钟")]
    public void The_time_left_is_rounded_up_in_its_largest_unit(int seconds, string text) =>
        Assert.Equal(text, canvas.Add<DateTimeObserver>().FormatTimeSpan(TimeSpan.FromSeconds(seconds)));

    /// <summary>
    /// The frame is 200 by 100. A picture of 400 by 100 is halved to fit the width, and one of 50
    /// by 200 is halved to fit the height. One of 20 by 10 could grow tenfold but stops at the
    /// limit of 3.
    /// </summary>
    [Theory]
    [InlineData(400, 100, 200, 50)]
    [InlineData(50, 200, 25, 100)]
    [InlineData(20, 10, 60, 30)]
    public void A_picture_fits_itself_into_its_frame_and_grows_only_so_far(float width, float height, float wide, float high)
    {
        var picture = Ui.Area(Ui.Area(Ui.Canvas("Show"), "Frame", default, new Vector2(200, 100)).Thing, "Picture", default, new(width, height));
        // The picture is off while the component is added, and the tuple below assigns from left
        // to right: the limit is set before the picture goes on and the fitting begins.
        picture.Thing.On = false;
        (picture.Add<ScaleInParent>().max, picture.Thing.On) = (3, true);
        Assert.Equal(new Vector2(wide, high), picture.Size);
    }

    [Fact]
    public void A_pack_button_shows_what_kind_of_money_it_brings()
    {
        var root = Ui.Canvas("Show");
        var view = root.Add<IAPButtonView>();
        Thing Part() => new("Part", root);
        (view.m_amountLabel, view.m_priceLabel) = (Ui.Label(root, "", 30), Ui.Label(root, "", 30));
        (view.m_coinIcon, view.m_gemIcon, view.m_discountPrice, view.m_okButton) = (Part(), Part(), Part(), Part());
        view.Setup(new ZELK.IAP.CoinsLocalStoreProduct { m_numCoins = 900 }, SharkType.none);
        Assert.Equal(("900", true, false, false), (view.m_amountLabel.Text, view.m_coinIcon.On, view.m_gemIcon.On, view.m_discountPrice.On));
    }

    [Fact]
    public void A_window_with_one_offer_draws_its_badge_right_behind_the_close_button()
    {
        var root = new Thing("Offer", Interface.Popups) { On = false };
        var (popup, content) = (root.Add<PopupAcceptX>(), Ui.Frame(root, "", default, new Vector2(800, 600), static () => { }).Thing);
        var badge = Ui.Image(content, Icons.Star, new Vector2(100, 50)).Thing;
        // The position is noted before the move, because the badge changes its parent and must
        // still stay where it was on the screen.
        var (close, at) = (root.FindBelow("CloseButton")!, badge.Position);
        popup.showBehindCloseButton(badge);
        // Later siblings are drawn on top, so the index just before the close button's puts the
        // badge right behind it.
        Assert.Equal((close.Parent, close.SiblingIndex - 1), (badge.Parent, badge.SiblingIndex));
        Assert.Equal(0, Vector3.Distance(at, badge.Position), 0.01f);
    }

    [Fact]
    public void The_way_to_a_survey_is_offered_once()
    {
        var survey = new Thing("Survey").Add<QZMSurvey>();
        var button = new Thing("Button", survey.Thing) { On = false };
        survey.showButton();
        Assert.True(button.IsActive);
        survey.showSurvey(button);
        // The same call that brought the button up before must now leave it off, since the survey
        // has been opened.
        survey.showButton();
        Assert.False(button.IsActive);
    }

    [Fact]
    public void A_screen_goes_back_by_its_button_and_by_the_key_but_not_while_the_player_waits()
    {
        var screen = Ui.Full(canvas, "Screen").Add<Screen>();
        screen.Thing.FindBelow("ButtonBack")!.Get<Button>()!.Click();
        // The blocked press comes first. With the button's click the count must be 2; a press kept
        // back during the wait and carried out afterwards would make 3.
        foreach (var waits in (bool[])[true, false])
        {
            BFOAPI.isSpinnerRunning = waits;
            Input.Set(Key.Escape, true);
            Frames(1);
            // The key has to be let go between the rounds, or the second round would hold no new
            // press.
            Input.Set(Key.Escape, false);
            Frames(9);
        }
        Assert.Equal(2, screen.Backs);
    }

    [Fact]
    public void A_bar_caps_its_numbers_and_begins_anew_with_a_new_total()
    {
        var bar = EditionWidgets.Progress(canvas, default, new Vector2(400, 50));
        (bar.Total, bar.Progress) = (10, 12);
        // The label caps at the total while the bar keeps the raw 12. Total has to be set before
        // Progress, because a new total starts the progress again from 0, as the next step shows.
        Assert.Equal(("10/10", 12f), (bar.label.Text, bar.fillBar.Value));
        bar.Total = 4;
        Assert.Equal("0/4", bar.label.Text);
    }

    [Fact]
    public void A_reel_spins_beyond_its_end_and_rests_on_the_nearest_row()
    {
        var view = Ui.Scroll(canvas, default, new Vector2(200, 300), 0);
        for (var i = 0; i < 6; i++) Ui.Area(view.Content!.Thing, "Row" + i, default, new Vector2(200, 100));
        var (reel, rows) = (view.Add<QZMCenterOnChild>(), new List<string>());
        reel.onCenter += row => rows.Add(row.Name);
        reel.Step();
        reel.OnDrag(-130, 0.2f);
        Frames(60);
        Assert.Equal(["Row0"], rows);
        // The window is 300 high and a row 100, so the middle of the first row lies at 50 and that
        // of the window at 150. Centring Row0 therefore pulls the content 100 beyond its end, and
        // the drag to 130 springs back to that.
        Assert.Equal(-100, view.Content!.Offset.Y, 0.02);
    }

    [Fact]
    public void A_scroll_view_tells_when_it_is_let_go()
    {
        var window = Ui.Panel(canvas, Skin.Well, default, new Vector2(600)).Thing;
        var (view, ends) = (window.Add<QZM.ScrollView>(), 0);
        view.Content = Ui.Area(window, "Content", default, new Vector2(600, 2000));
        view.onEndDrag += () => ends++;
        Frames(1);
        // The pointer arrives, presses, drags twice by 60 and lets go. The check at the head of
        // the loop runs before each step, so an end told while the button is still held fails at
        // once.
        foreach (var (y, isHeld) in ((int, bool)[])[(540, false), (540, true), (600, true), (660, true), (660, false)])
        {
            Assert.Equal(0, ends);
            Input.SetPointer(new Vector2(960, y));
            Input.Set(Key.MouseLeft, isHeld);
            Frames(1);
        }
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_button_swaps_its_picture_with_its_state()
    {
        var image = Ui.Image(canvas, Icons.Star);
        // The image is off until all three sprites are set, so the swap starts with its full set
        // and with the star as the normal picture.
        image.Thing.On = false;
        var (button, swap) = (image.Add<UIButton>(), image.Add<UIImageSwap>());
        (swap.image, swap.highlightedSprite, swap.pressedSprite, swap.disabledSprite) = (image, Icons.Crown, Icons.Heart, Icons.Lock);
        image.Thing.On = true;
        string After(Action change)
        {
            change();
            Frames(2);
            return image.Sprite!.Name;
        }
        Assert.Equal("crown", After(() => Input.SetPointer(new Vector2(970, 550))));
        Assert.Equal("heart", After(() => Input.Set(Key.MouseLeft, true)));
        // The mouse is still held here: being disabled outranks being pressed.
        Assert.Equal("lock", After(() => button.IsInteractable = false));
        // Button and pointer are taken away before enabling, or the pressed or highlighted picture
        // would show instead of the star.
        Input.Set(Key.MouseLeft, false);
        Input.SetPointer(Vector2.Zero);
        Assert.Equal("star", After(() => button.IsInteractable = true));
    }

    [Fact]
    public void Tips_that_come_together_stand_below_each_other_and_all_go()
    {
        float[] Heights() => [.. GUIRoot.Instance.m_menusLayer.GetAllBelow<QZMTipText>().ConvertAll(tip => tip.Thing.LocalPosition.Y)];
        for (var i = 0; i < 3; i++) QZMTipText.show(TextKey.confirm);
        // Each new tip stands 70 lower than the one before while those are still up.
        Assert.Equal([0, -70, -140], Heights());
        Frames(66);
        QZMTipText.show(TextKey.confirm);
        // After 66 frames the top place is free again, so the newest tip starts at 0. It is gone
        // 62 frames later, which bounds its life at about two seconds.
        Assert.Equal(0, Heights()[^1]);
        Frames(62);
        Assert.Empty(Heights());
    }

    [Fact]
    public void Rolling_tips_go_round_and_the_new_one_slides_into_the_window()
    {
        string[] keys = [TextKey.yes, TextKey.no, TextKey.confirm];
        var lines = EditionWidgets.RollingTips(canvas, default, new Vector2(600, 60), keys).pingpongShow;
        var seen = new List<int>();
        for (var i = 0; i < 4; i++)
        {
            Frames(i == 0 ? 20 : 151);
            // Two lines take turns, and the one at the height of the canvas centre is in the
            // window. The margin of 1 allows for the end of the slide.
            var inWindow = Array.Find([lines.ping, lines.pong], line => MathF.Abs(line.Thing.Position.Y - 540) < 1)!;
            seen.Add(Array.IndexOf(keys, inWindow.key));
        }
        // Any key may come first; after it the order is fixed, and the fourth look finds the first
        // key again.
        Assert.Equal([seen[0], (seen[0] + 1) % 3, (seen[0] + 2) % 3, seen[0]], seen);
    }

    [Fact]
    public void The_canvas_under_the_shark_is_there_while_it_holds_something()
    {
        var (under, first, second) = (UIUnderShark.Instance, Ui.Area(canvas, "A", new Vector2(100, 50)).Thing, Ui.Area(canvas, "B").Thing);
        Assert.False(under.cameraUI.IsRunning);
        under.add(first);
        under.add(second);
        under.delete(second);
        // One thing is still held, so the camera runs on. The move to the other canvas keeps the
        // place on the screen: (960, 540) plus (100, 50).
        Assert.Equal((true, new Vector2(1060, 590)), (under.cameraUI.IsRunning, first.Position.XY()));
        under.delete(first);
        Assert.False(under.cameraUI.IsRunning);
    }

    [Fact]
    public void A_floating_coin_ends_in_its_store()
    {
        var coin = Ui.Image(canvas, Icons.Coin, new Vector2(600, 300)).Add<QZMFloatMove>();
        Frames(20);
        Assert.Equal(QZMFloatMove.State.floatting, coin.mState);
        Frames(25);
        // At its goal the coin switches itself off and rests at the zero point of its parent,
        // after about 1.5 seconds at most.
        Assert.Equal((false, Vector3.Zero), (coin.Thing.On, coin.Thing.LocalPosition));
    }

    [Fact]
    public void Winnings_of_nothing_have_no_row()
    {
        var winnings = EditionWidgets.Winnings(canvas, default);
        winnings.showQuantities(0, false, false, 12);
        // An amount of 0 leaves no label behind, so the 12 is the single text in the widget.
        Assert.Equal(["12"], winnings.Thing.GetAllBelow<Label>().ConvertAll(label => label.Text));
    }
}
