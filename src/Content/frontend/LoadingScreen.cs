/*
 * Builds the loading screen: key art, a card with tips, two records, a progress bar, a line for
 * the current step and a button to go on. Build creates everything once and hands it to the
 * LoadingScreenManager, which has the later changes in its hands. Tip, TipWhile and Record all
 * write their words through Written, so that these follow the language.
 */
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend;

/// <summary>What the player reads while the sea is made ready.</summary>
internal static class LoadingScreen
{
    private static readonly string[] tips =
    [
        "LOADING_TIP_BOOST", "LOADING_TIP_STREAK", "LOADING_TIP_HUNGER", "LOADING_TIP_MINES", "LOADING_TIP_GOLD",
        "LOADING_TIP_SHOAL", "LOADING_TIP_DEPTH", "LOADING_TIP_UPGRADE", "LOADING_TIP_CHEST", "LOADING_TIP_TREASURE",
    ];

    private static readonly string[] rezTips = ["LOADING_TIP_REZ_COLLECT", "LOADING_TIP_REZ_ZONES"];

    [Template("UIPrefabs/Menus/Menu_loading_screen")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var screen = root.Add<LoadingScreenManager>();
        KeyArt.Show(root);

        var card = Ui.Panel(root, Skin.Panel, Side.Bottom.At(0, 210), new Vector2(1260, 190), "Tips").Thing;
        Ui.Image(card, Icons.Info, Side.Left.At(44), new Vector2(96));
        // All tips, those of rezTips included, lie on the same spot of the same card, so just one
        // of them may be switched on at a time.
        screen.m_tips =
        [
            .. Array.ConvertAll(tips, key => Tip(card, key)),
            TipWhile(TipDisabler.TipType.SharkInvaders, card, "LOADING_TIP_INVADERS"),
            TipWhile(TipDisabler.TipType.Thief_ELF, card, "LOADING_TIP_THIEF"),
            TipWhile(TipDisabler.TipType.Collectable, card, "LOADING_TIP_HUNT", seasons.SeasonPlaces.Hunt),
        ];
        screen.m_rezTips = Array.ConvertAll(rezTips, key => Tip(card, key));

        screen.m_highScoreValue = Record(root, Icons.Star, "LOADING_HIGHSCORE", Side.TopLeft.At(60, -44));
        screen.m_survivalValue = Record(root, Icons.Clock, "LOADING_SURVIVAL", Side.TopLeft.At(480, -44));

        // From the left, or the words would jump with every dot.
        screen.m_loadingLabel = Ui.Label(root, "", 46, Side.Bottom.At(10, 122), new Vector2(250, 64), Texts.Headline, "Loading");
        screen.m_loadingLabel.Align = Side.Left;
        screen.m_loadingBar = Progress(root);
        screen.m_debugLabel = Ui.Label(root, "", 24, Side.BottomLeft.At(40, 16), new Vector2(600, 34), Texts.Small, "Step");
        screen.m_debugLabel.Align = Side.Left;
        screen.m_nextButton = Ui.Button(root, "", Skin.Go, Side.BottomRight.At(-60, 60), new Vector2(300, 110),
            screen.OnButtoNextPressed, "Next").Thing;
    }

    /// <summary>
    /// Makes one tip that wraps and shrinks to fit, so a long translation stays within the card.
    /// The Thing is returned, because tips are switched as a whole.
    /// </summary>
    private static Thing Tip(Thing card, string key)
    {
        var tip = Written(card, key, 44, Side.Centre.At(56), new Vector2(1080, 140), Texts.Plain);
        tip.Wraps = tip.Fits = true;
        return tip.Thing;
    }

    /// <summary>A tip about something that is not always in the sea.</summary>
    private static Thing TipWhile(TipDisabler.TipType subject, Thing card, string key, string hunt = "")
    {
        // The rule sits on the tip itself and carries the subject it depends on. The name of a
        // hunt is passed only for the tip about collectables.
        var rule = Tip(card, key).Add<TipDisabler>();
        (rule.m_tipType, rule.m_collectableName) = (subject, hunt);
        return rule.Thing;
    }

    /// <summary>A label that follows the language.</summary>
    private static Label Written(Thing parent, string key, float size, Spot at, Vector2 room, TextStyle style)
    {
        var label = Ui.Label(parent, "", size, at, room, style, key);
        // The label starts without text, and this component holds the key from which its words
        // come.
        label.Thing.Add<UILocalizePro>().key = key;
        return label;
    }

    /// <summary>
    /// Puts a heading above a counter and returns the label of the number alone, since the heading
    /// needs no further care.
    /// </summary>
    private static Label Record(Thing root, Sprite icon, string key, Spot at)
    {
        var place = Ui.Area(root, key, at, new Vector2(380, 120)).Thing;
        var title = Written(place, key, 32, Side.TopLeft.At(100), new Vector2(280, 42), Texts.Plain);
        title.Align = Side.Left;
        return Ui.Counter(place, icon, "0", Side.BottomLeft.At(), new Vector2(370, 72));
    }

    /// <summary>Nobody can drag it: it only fills.</summary>
    private static Slider Progress(Thing root)
    {
        // The frame carries the slider, and the filling inside it is inset by 6 on all sides so
        // that the rim of the pill stays visible.
        var frame = Ui.Panel(root, Skin.Pill, Side.Bottom.At(0, 62), new Vector2(1260, 46), "Progress");
        frame.IsTouchable = false;
        var filling = Ui.Panel(frame.Thing, Skin.Gold, default, default, "Fill");
        filling.Area.Stretch(6, 6, 6, 6);
        filling.Filling = Filling.FromLeft;
        filling.FillKeepsEnds = true;
        filling.IsTouchable = false;
        var slider = frame.Thing.Add<Slider>();
        // There is no handle, only a filling. Together with the untouchable images and the missing
        // navigation, this keeps pointer and keys off the bar.
        slider.Looks(null, filling);
        slider.Navigation = Navigation.None;
        return slider;
    }
}
