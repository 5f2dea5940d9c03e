/*
 * Builds the window behind the further settings and the three pages that can stand in it. Build
 * registers the frame, while Statistics, Tips and Credits register under paths of their own, so
 * nothing here calls them: the popup gets an area for a page and three tabs that report an id.
 * Page gives the three pages one size and a scroll view, equal to that area. Rows of statistics
 * and tips share Stripe for background and icon. Amounts, credits and version start empty and are
 * left to the components added beside them.
 */
using SharkTide.Content.pictures;
using Stat = GameStats.StatsType;

namespace SharkTide.Content.frontend;

/// <summary>Statistics, tips and credits. The first two fit their window, so that nobody has to scroll.</summary>
internal static class MoreSettingsPopup
{
    private const float Gap = 6, CreditsSpeed = 60;

    /// <summary>
    /// Build's area and Page both take their size from window, so they change together. The three
    /// tabs need 3 * 370 + 2 * 30 = 1170 of its 1180.
    /// </summary>
    private static readonly Vector2 window = new(1180, 584), tabSize = new(370, 96);
    private static readonly Colour stripe = new(0.01f, 0.1f, 0.24f, 0.3f);

    [Template("UIPrefabs/Popups/Popup_Options_More_Settings")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_options_more_settings>(root, "FE_SCREEN_Options_More_Settings", new Vector2(1300, 860));
        FrameReef.Clear(root, alsoRight: true);
        // It would cover the last number of the statistics.
        root.FindBelow("Coral")!.RemoveNow();
        popup.m_buttons =
        [
            Tab(popup, content, Popup_options_more_settings.ID_BUTTON_STATS, Icons.Crown, "FE_SETTINGS_STATS"),
            Tab(popup, content, Popup_options_more_settings.ID_BUTTON_TIPS, Icons.Bolt, "FE_SETTINGS_TIPS"),
            Tab(popup, content, Popup_options_more_settings.ID_BUTTON_CREDITS, Icons.Heart, "FE_OPTIONS_CREDITS"),
        ];
        // One area is both view port and parent of the content, so a page of the size of window
        // fills it without an offset.
        popup.m_viewPort = popup.m_contentParent = Ui.Area(content, "ViewPort", Side.Bottom.At(0, 0), window).Thing;
        popup.m_btnLeaderboardAnchor = Ui.Area(content, "LeaderboardAnchor", Side.BottomRight.At(80, -80), new Vector2(120)).Thing;
        Ui.IconButton(popup.m_btnLeaderboardAnchor, Icons.List, Skin.Go, default, 120, popup.OnButton_LeaderBoard, "BtnLeaderboard");
        popup.m_vynId = Ui.Label(content, "", 24, Side.Bottom.At(0, -40), style: Texts.Small, name: "TelemetryId");
    }

    private static Button Tab(Popup_options_more_settings popup, Thing content, int id, Sprite icon, string key)
    {
        // The id is also the place: 1 stands in the middle, and 0 and 2 lie 370 + 30 = 400 to
        // either side of it. Ids that do not follow on from each other would leave a gap.
        var button = Frames.Button(content, icon, key, Skin.Back, Side.Top.At((id - 1) * (tabSize.X + 30), -6), tabSize,
            () => popup.OnButtonPressed(id), "Tab" + id);
        // The look of the chosen tab lies over the common one and starts hidden. RemoveNow is
        // called on the button component and not on its Thing, so Open keeps its pictures, and the
        // press belongs to the tab beneath.
        var open = Frames.Button(button.Thing, icon, key, Skin.Go, default, tabSize, name: "Open");
        open.Thing.On = false;
        open.RemoveNow();
        return button;
    }

    /// <summary>Gives back the scroll view's content.</summary>
    private static Thing Page(Thing root, float spacing)
    {
        root.Add<Area>().Size = window;
        return Ui.Scroll(root, default, window, spacing).Content!.Thing;
    }

    // ---- statistics

    [Template("UIPrefabs/Nested/Nested_more_settings_stats")]
    private static void Statistics(Thing root)
    {
        // Half of the statistics go into each column, so their count must be even: with an odd one
        // the last would be taken modulo rows to 0 and land on the first row of the right column.
        const int rows = GameStats.eMaxStats / 2;
        root.Add<Menu_InfoStats>();
        var table = Ui.Area(Page(root, 0), "Table", default, window).Thing;
        // One Gap is added before dividing because the last row has none below it. With ten rows
        // this gives (584 + 6) / 10 - 6 = 53, and 10 * 53 + 9 * 6 is 584 again.
        var size = new Vector2(window.X / 2 - 12, (window.Y + Gap) / rows - Gap);
        foreach (var stat in Enum.GetValues<Stat>())
        {
            var side = (int)stat < rows ? Side.TopLeft : Side.TopRight;
            var row = Stripe(table, stat.ToString(), side.At(0, -((int)stat % rows) * (size.Y + Gap)), size, IconOf(stat));
            Frames.Text(row, "FE_STATS_" + stat, 33, Side.Left.At(72, 0), new Vector2(310, size.Y), Texts.Small).Align = Side.Left;
            // The label is not handed to Menu_InfoStats here. What tells it apart is the row's
            // name, which is the enum member, and its own name, so keep both.
            var amount = Ui.Label(row, "", 36, Side.Right.At(-18, 0), new Vector2(180, size.Y), Texts.Golden, "Amount");
            amount.Align = Side.Right;
            amount.Fits = true;
            amount.LeastSize = 22;
        }
    }

    /// <summary>
    /// The last case takes whatever is not named above it, so a new statistic shows the torpedo
    /// until it gets a line here.
    /// </summary>
    private static Sprite IconOf(Stat stat) => stat switch
    {
        Stat.highestScore => Icons.Crown,
        Stat.bestSurvivalTime or Stat.totalTime => Icons.Clock,
        Stat.longestSwim or Stat.totalSwam => Icons.Fin,
        Stat.mostCoins or Stat.totalCoins => Icons.Coin,
        Stat.mostEats or Stat.totalEats => Icons.Fish,
        Stat.highestJump => Icons.Bolt,
        Stat.mostItems => Icons.Gift,
        Stat.totalGems => Icons.Gem,
        Stat.deathByHunger => DuelPictures.Bones,
        Stat.deathByFish => PreyPictures.Barracuda,
        Stat.deathByMine => PerilPictures.Mine,
        Stat.deathByToxic => PerilPictures.Poison,
        Stat.deathByJelly => PerilPictures.Jellyfish,
        Stat.deathByBeached => PerilPictures.Beach,
        Stat.deathByDiver => PerilPictures.Diver,
        _ => PerilPictures.Torpedo,
    };

    private static Thing Stripe(Thing parent, string name, Spot at, Vector2 size, Sprite icon)
    {
        var row = Ui.Image(parent, null, at, size, name);
        row.Colour = stripe;
        Ui.Image(row.Thing, icon, Side.Left.At(14, 0), new Vector2(size.Y * 0.82f));
        return row.Thing;
    }

    // ---- tips

    [Template("UIPrefabs/Nested/Nested_more_settings_tips")]
    private static void Tips(Thing root)
    {
        Sprite[] icons = [Icons.Heart, Icons.Bolt, Icons.Coin, Icons.Fish, Icons.Drop, Icons.Shield, Icons.Fin, Icons.Bag];
        var page = Page(root, Gap);
        // Eight tips fill the window: 590 / 8 - 6 = 67.75 for a row. Tips 9 and 10 are not
        // counted, and with them shown the column would need 731.5 and scroll.
        var size = new Vector2(window.X, (window.Y + Gap) / icons.Length - Gap);
        for (var i = 0; i < icons.Length; i++) Tip($"Tip{i + 1}", icons[i], $"FE_SETTINGS_TIP_{i + 1}");
        Tip("Tip9_CloudSaveEnabled", Icons.Bubble, "FE_SETTINGS_TIP_9");
        Tip("Tip10_CloudSaveConnetction", Icons.Bubble, "FE_SETTINGS_TIP_10");

        void Tip(string name, Sprite icon, string key) => Frames.Text(Stripe(page, name, default, size, icon), key, 36,
            Side.Left.At(88, 0), size with { X = size.X - 108 }, Texts.Small).Align = Side.Left;
    }

    // ---- credits

    [Template("UIPrefabs/Nested/Nested_more_settings_credits")]
    private static void Credits(Thing root)
    {
        var roll = Page(root, 10);
        roll.Add<Menu_Credits>().m_speed = CreditsSpeed;
        roll.Get<Column>()!.Padding(0, 120, 0, 30);
        About(Ui.Area(roll, "About", default, new Vector2(window.X, 470)).Thing);
        var text = Ui.Label(roll, "", 40, default, new Vector2(1000, 100), Texts.Small, "Credits");
        // The length of the text is unknown here, so it wraps at 1000 and its height of 100 is a
        // mere start.
        text.Wraps = true;
        text.Thing.Add<Fit>();
        var file = text.Thing.Add<SetTextFileToLabel>();
        file.m_label = text;
        file.m_labelText = text;
        file.m_textAsset = TextAsset.Load("credits");
    }

    private static void About(Thing head)
    {
        Ui.Image(head, null, new Vector2(0, 110), new Vector2(470, 242), "BFO_Logo").KeepsShape = true;
        Ui.Label(head, "", 44, new Vector2(0, -60), new Vector2(1000, 60), name: "Developer");
        Ui.Label(head, "", 30, new Vector2(0, -120), new Vector2(1100, 44), Texts.Small, "TradeMark");
        var version = Ui.Label(head, "", 30, new Vector2(0, -170), style: Texts.Small, name: "Version");
        version.Alpha = 0.7f;
        Ui.Label(head, "", 30, new Vector2(0, -215), style: Texts.Small, name: "Web");
        head.Add<InfoAboutView>().m_versionText = version;
    }
}
