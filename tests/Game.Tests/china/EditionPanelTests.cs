/*
 * Opens the main menu's edition panel, its message windows and the sheet of rewards, and checks
 * what a player would see and be able to press. Tests act either through real input, with Click
 * and Press, or by calling a panel handler directly. The properties at the top search anew at each
 * use, so they follow windows that open and close, and Message turns null once its window is gone.
 * Frames and Seconds let animations and countdowns advance between the steps.
 */
using System.Linq;
using QZM;
using static QZM.QZMPopupMessage;

namespace SharkTide.GameTests;

public sealed class EditionPanelTests : MainMenuGame
{
    private static QZMMenu_MainPopup Panel => World.Find<QZMMenu_MainPopup>()!;
    private static Popup_Message? Message => PopupManager.Instance.GetCurrentPopup<Popup_Message>();
    private static string? Notice => PopupManager.Instance.Notification?.Message;

    private static Thing Part(string name) => GUIRoot.Instance.m_menusLayer.FindBelow(name)!;

    [Theory]
    [InlineData("BtnPrivacy", "本地模拟")]
    [InlineData("BtnService", "1.0.0.0")]
    public void A_service_button_opens_its_page_whole_and_only_one(string button, string words)
    {
        Click(Part(button));
        // A second request while a page stands must not stack another window. In the BtnService
        // row this is a different button's handler, and the search for the words below proves that
        // the first page stayed.
        Panel.OnPrivacyButtonClick();
        Assert.Equal(1, PopupManager.Instance.GetPopupsCount());
        var page = Message!.Content!.GetAllBelow<Label>().Find(label => label.Text.Contains(words))!;
        Assert.True(page.ShownSize >= 28, $"The page is set in {page.ShownSize}");
        Assert.True(Message.Content.Get<Area>()!.Contains(page.Area.Corner(0)));
        Press(Key.Escape);
        Assert.Null(Message);
    }

    [Fact]
    public void A_helper_gets_the_whole_number_of_the_player_which_the_page_sets_in_groups()
    {
        Panel.OnCustomerServiceButtonClick();
        var page = Message!.Content!.GetBelow<SupportView>()!;
        Click(page.copy.Thing);
        Assert.Contains(QZMPVPManager.Instance.UserID, Input.Clipboard);
        Assert.Contains("1.0.0.0", Input.Clipboard);
        // The label splits the number with separators for reading, while the clipboard holds it
        // unbroken; taking the separators out must give back exactly the same number.
        Assert.Equal(QZMPVPManager.Instance.UserID, page.userID.Text.Replace(" · ", ""));
    }

    /// <summary>
    /// Home has to match whole folder names: /home/lisa begins with the letters of /home/li but
    /// does not lie in it, so that path shrinks to its last folder. A slash at the end adds no
    /// empty step.
    /// </summary>
    [Theory]
    [InlineData("/home/li/.local/share/shark-tide", "/home/li", "~ › .local › share › shark-tide")]
    [InlineData("/home/lisa/shark-tide", "/home/li", "… › shark-tide")]
    [InlineData("/mnt/games/shark-tide/", "", "… › shark-tide")]
    public void The_way_to_the_saves_begins_at_home(string folder, string home, string shown) => Assert.Equal(shown, SupportView.Trail(folder, home));

    [Fact]
    public void The_cross_of_a_gamepad_walks_along_the_service_buttons()
    {
        (Interface.Selected, Interface.IsByKeys) = (Part("BtnService"), true);
        // The presses run in the order of the array, and each starts from the button the one
        // before selected: right reaches BtnPrivacy, left comes back.
        var way = Array.ConvertAll([Key.GamepadRight, Key.GamepadLeft], static key =>
        {
            Press(key);
            return Interface.Selected!.Name;
        });
        Assert.Equal(["BtnPrivacy", "BtnService"], way);
    }

    [Fact]
    public void A_page_that_is_not_set_is_not_offered_and_gives_a_notice()
    {
        Assert.False(Part("BtnParent").On);
        Panel.OnParentButtonClick();
        Assert.NotNull(SharkTide.Outside.common.Notice.Current);
    }

    [Fact]
    public void A_way_to_play_that_is_locked_names_the_shark_that_opens_it()
    {
        // With every shark but the reef shark locked, both ways to play are refused. Each notice
        // must name a different shark, so the first notice, if it still stood, could not satisfy
        // the second check.
        foreach (var stats in Sharks.AllStats) stats.progress.playLocked = stats != Sharks.GetStats(SharkType.reef);
        Panel.OnPVPButtonClick();
        Assert.Contains(Sharks.GetStats(SharkType.mako)!.LocalisedName, Notice);
        Frames(70);
        Panel.OnSharkRadioButtonClick();
        Assert.Contains(Sharks.GetStats(SharkType.hammerhead)!.LocalisedName, Notice);
    }

    [Fact]
    public void Without_a_network_the_card_keeps_its_reminder()
    {
        Faults.Inject("network", "offline");
        Panel.OnCardButtonClick();
        var body = Message!.Thing.GetBelow<QZMPopupMessage>()!;
        Assert.Equal((Localization.Get(TextKey.overTimePrevilegeCard), true), (body.text.Text, CardButton.hasExclamation));
        Assert.True(body.contentIconRoot.Child("Insular")!.On && body.titleIconRoot.Child("Warning")!.On);
        Assert.True(Message.m_oneButtonGO!.On && Message.ShowClosePopupButton);
    }

    [Fact]
    public void A_shark_without_a_pack_in_the_store_has_no_gift_button()
    {
        var id = QZMMenu_MainPopup.sharkPIDs[SharkType.tiger];
        Of(SharkType.tiger).buyLocked = true;
        Row.ScrollToShark(SharkType.tiger);
        Frames(60);
        // The expected value is asked of the store instead of being written down, so the test
        // holds whether or not the product list has a pack for this shark.
        Assert.Equal(ZELK.IAP.InAppPurchase.Instance.GetByProductId(id) is PackLocalStoreProduct, Part("GiftShark").On);
    }

    [Fact]
    public void A_countdown_ends_once_and_its_owner_closes_the_window()
    {
        var closings = new List<UIPopup.ECloseAction>();
        var countdown = QZMPopupMessageCountdown.show(1, TextKey.pvp, TextKey.unknownError, ContentIconType.Interrupt, TextKey.yes, TextKey.no,
            onCloseCallback: closings.Add);
        countdown.CountdownComplete += () => countdown.closeNow();
        // The countdown lasts one second, 30 frames. After 25 the window must still stand; the 10
        // below carry it past the end, where the handler closes it and the callback reports
        // exactly one closing.
        Frames(25);
        Assert.True(Message is { ShowClosePopupButton: false, m_twoButtonsGO.On: true });
        // Y grows upwards, so the text's lower edge may reach at most 8 units below the top edge
        // of the buttons.
        Assert.True(countdown.text.Area.OnCanvas.Low.Y >= Message.m_twoButtonsGO.Get<Area>()!.OnCanvas.High.Y - 8, "The buttons cover the text");
        Frames(10);
        Assert.Equal([UIPopup.ECloseAction.PopupXButton], closings);
    }

    [Fact]
    public void The_sheet_of_rewards_takes_the_keys_and_closes_only_when_its_rows_stand()
    {
        var closed = 0;
        Press(Key.Down);
        QZMTipReward.show([new() { info = "30", sprite = Icons.Gem }, new() { info = "5", sprite = Icons.Coin }], () => closed++);
        Assert.Equal(2, GUIRoot.Instance.topLayerChild()!.GetAllBelow<QZMTipItemView>().Count);
        Press(Key.Enter);
        Assert.Equal(0, closed);
        Press(Key.Left);
        Press(Key.Enter);
        Assert.Equal((1, null), (closed, GUIRoot.Instance.topLayerChild()));
        // A press that comes a little early is remembered.
        QZMTipReward.show([new() { info = "30", sprite = Icons.Gem }], () => closed++);
        Frames(9);
        // At 0.3 seconds this press does not close the sheet yet. It is kept, and the sheet closes
        // during the next 0.6 seconds without a second press.
        GUIRoot.Instance.topLayerChild()!.Get<QZMTipReward>()!.onClicked();
        Assert.Equal(1, closed);
        Seconds(0.6f);
        Assert.Equal((2, null), (closed, GUIRoot.Instance.topLayerChild()));
        // The keys pressed above must not have reached the menu under the sheet, where they could
        // have started a run.
        Assert.Equal(FlowManager.EState.InFrontEnd, Deza._FlowManager.State);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(8)]
    [InlineData(13)]
    public void All_rewards_are_seen_however_many_they_are(int count)
    {
        QZMTipReward.show([.. Enumerable.Range(0, count).Select(static i => new QZMTipItemView.TipItem { info = "+" + i, sprite = Icons.Gem })]);
        Seconds(2);
        var sheet = GUIRoot.Instance.topLayerChild()!;
        var texts = sheet.GetAllBelow<Label>().ConvertAll(static label => Rect.Between(label.Area.Corner(0), label.Area.Corner(2)));
        // One label for each reward and two more that belong to the sheet itself.
        Assert.Equal(count + 2, texts.Count);
        for (var i = 0; i < texts.Count; i++)
        {
            // A rectangle that equals its own overlap with the screen lies wholly inside it. The
            // inner loop then compares each pair of texts once.
            Assert.Equal(texts[i], texts[i].And(Rect.Between(Vector2.Zero, Interface.Size)));
            for (var k = 0; k < i; k++) Assert.False(texts[i].Touches(texts[k]), $"{i} {k}");
        }
    }
}
