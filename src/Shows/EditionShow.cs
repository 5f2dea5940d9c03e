/*
 * Tours a fixed list of actions over the menu that MenuShow builds. On N or B, Frame first clears
 * what the last stop left behind, then moves the index round the list and runs the action there.
 * Most stops open one message or popup; ShowWidgets opens a template that BuildWidgets fills and
 * then feeds sample values to its parts. ShowUnderShark leaves its panel in a static field so that
 * Frame can take it away again.
 */
using QZM;
using SharkTide.Content.china;
using static QZM.QZMPopupMessage;

namespace SharkTide.Shows;

/// <summary>The edition's messages, tips and widgets over the main menu, in turn: N for the next, B for the one before.</summary>
public sealed class EditionShow : Component
{
    /// <summary>
    /// Both the key under which BuildWidgets is registered and the path that ShowWidgets opens; an
    /// attribute needs it to be a constant.
    /// </summary>
    private const string Widgets = "EditionShow/Widgets";

    /// <summary>
    /// The order here is the order of the tour. The first action does nothing, which leaves the
    /// bare menu, and matches the index 0 at the start: the first N runs the second action.
    /// </summary>
    private static readonly Action[] stops =
    [
        static () => { },
        static () => show(TextKey.noNet, TextKey.overTimePrevilegeCard, ContentIconType.Insular, TextKey.confirm, TitleIconType.Warning, true),
        static () => show(TextKey.connectError, TextKey.connectErrorMessage, ContentIconType.Fault, TitleIconType.Autonym),
        static () => show(TextKey.noNet, TextKey.noNetKid, ContentIconType.Blank, TextKey.confirm, TextKey.no, TitleIconType.NetNotReachable),
        static () => QZMPopupMessageCountdown.show(30, TextKey.pvp, TextKey.connectErrorMessage, ContentIconType.Interrupt, TextKey.confirm, TextKey.no),
        static () => BFOAPI.showOnPopup(PrefabPath.popupPrivacyPolicy, TextKey.privacyPolicy, null, true),
        static () => BFOAPI.showOnPopup(PrefabPath.support, TextKey.support, null, true),
        static () => QZMTipReward.show(
        [
            new() { info = "13,000", sprite = QZMSprite.Instance.coin(13000) }, new() { info = "2,001", sprite = QZMSprite.Instance.gem(2001) },
            new() { info = "20", sprite = QZMSprite.Instance.point }, new() { info = "+1", sprite = QZMSprite.Instance.sharkLevelUp },
        ]),
        static () => Array.ForEach([TextKey.sensitiveText, TextKey.unknownError, TextKey.remainingEnding], QZMTipText.show),
        ShowWidgets,
        ShowUnderShark,
        static () => Popup_UpdateName.Open(needPVPUI: true),
    ];

    /// <summary>
    /// Static because the actions are static. It is null until ShowUnderShark has run, and Frame
    /// hands it to delete at each move, null or not.
    /// </summary>
    private static Thing? underShark;

    private int at;

    [Scene("EditionShow")]
    private static void Build()
    {
        MenuShow.Build();
        new Thing("Tour").Add<EditionShow>();
    }

    protected override void Frame()
    {
        var way = Input.IsDown(Key.N) ? 1 : Input.IsDown(Key.B) ? -1 : 0;
        if (way == 0) return;
        // Clearing comes before the next action, or it would remove what that action has just
        // opened. The panel under the shark is taken away by a call of its own.
        GUIRoot.Instance.CleanPopupLayer();
        GUIRoot.Instance.CleanTopLayer();
        UIUnderShark.Instance.delete(underShark);
        // With twelve stops, B at 0 gives (0 - 1 + 12) % 12 = 11, the last one.
        at = (at + way + stops.Length) % stops.Length;
        stops[at]();
    }

    private static void ShowUnderShark()
    {
        underShark = Ui.Panel(Interface.Menus, Skin.Panel, new Vector2(0, 120), new Vector2(560, 480)).Thing;
        Ui.Label(underShark, "在鲨鱼身后", 48, new Vector2(0, 180));
        UIUnderShark.Instance.add(underShark);
    }

    private static void ShowWidgets()
    {
        // BuildWidgets has filled the body by the time this returns, and the lines below look up
        // its parts by type. A widget taken out there must lose its line here too, as a missing
        // one would be used as null.
        var body = BFOAPI.showOnPopup(Widgets, "QZM_MENU_MODE", null, true);
        body.GetBelow<QZMCurrencyUI>()!.showQuantities(1234567, false, true, 12);
        body.GetBelow<CurrencyView>()!.setGems(2500);
        body.GetBelow<QZMItemAmountView>()!.Step(PopupManager.EIAPTab.Gems, 30);
        body.GetBelow<DateTimeObserver>()!.Model = Clock.LocalNow.AddHours(37);
        body.GetBelow<Selectable>()!.setSelected(true);
        body.GetBelow<NotificationGlobe>()!.text = "3";
        var bar = body.GetBelow<ProgressBar>()!;
        (bar.Total, bar.Progress) = (10, 7);
        var coin = body.GetBelow<QZMFloatMove>()!;
        // The coin needs the Body that BuildWidgets adds beside its QZMFloatMove; the speed gives
        // it a sideways and upward start.
        coin.Get<Body>()!.Velocity = new Vector3(120, 200, 0);
        var reel = body.GetBelow<QZMCenterOnChild>()!;
        reel.Step();
        // A drag fed in by hand, so that the reel is put to the test without a pointer.
        reel.OnDrag(900, 0.04f);
    }

    [Template(Widgets)]
    private static void BuildWidgets(Thing root)
    {
        root.Add<Area>().Size = new Vector2(1300, 560);
        EditionWidgets.Winnings(root, new Vector2(-480, 170));
        EditionWidgets.Price(root, new Vector2(-480, 20));
        EditionWidgets.ItemAmount(root, new Vector2(-480, -70));
        EditionWidgets.Progress(root, new Vector2(0, 210), new Vector2(480, 56));
        var time = Ui.Label(root, "", 44, new Vector2(0, 120), style: Texts.Golden);
        // The observer sits on the very label that it writes to. The label starts empty, and
        // ShowWidgets supplies the time, 37 hours ahead.
        time.Add<DateTimeObserver>().cooldownLabel = time;
        for (var i = -1; i <= 1; i++) EditionWidgets.Dot(root, new Vector2(i * 60, 40));
        var info = EditionWidgets.SharkInfo(root, new Vector2(-120, -70)).Thing;
        Ui.Area(info, "Globe", new Vector2(34, 34)).Add<NotificationGlobe>();
        Templates.Make(PrefabPath.btnWechatShare, under: Ui.Area(root, "Share", new Vector2(0, -70)).Thing);
        AddSwappingButton(root);
        EditionWidgets.RollingTips(root, new Vector2(0, -220), new Vector2(1100, 64), TextKey.sensitiveText, TextKey.unknownError);
        AddReel(root);
        var coin = Ui.Image(root, Icons.Coin, new Vector2(200, -140), new Vector2(64)).Thing;
        coin.Add<Body>();
        coin.Add<QZMFloatMove>();
    }

    private static void AddSwappingButton(Thing root)
    {
        var image = Ui.Image(root, Icons.Star, new Vector2(120, -70), new Vector2(80));
        image.Add<UIButton>();
        // The star is the sprite at rest; the other three belong to the highlighted, pressed and
        // disabled states.
        var swap = image.Add<UIImageSwap>();
        (swap.image, swap.highlightedSprite, swap.pressedSprite, swap.disabledSprite) = (image, Icons.Crown, Icons.Heart, Icons.Lock);
    }

    private static void AddReel(Thing root)
    {
        var reel = Ui.Scroll(root, new Vector2(480, 80), new Vector2(200, 330), 0);
        // Labels 10 to 140, each 110 high in a window of 330, so three heights fit and the rest
        // has to be scrolled to.
        for (var i = 1; i <= 14; i++) Ui.Label(reel.Content!.Thing, $"{i * 10}", 64, default, new Vector2(200, 110));
        reel.Add<QZMCenterOnChild>();
    }
}
