/*
 * Checks that texts fit their labels in shop cards, menus, popups and signs, because a label
 * shrinks its text when there is no room. The measure is ShownSize against TextSize. Some tests
 * build the real window, fill it and let TightTexts list the labels that shrank too far; others
 * use Saying to write the longest expected words into a template and measure that one label. The
 * rest compare positions, so that a caret, ring, record sign or comma does not collide with its
 * neighbours.
 */
using System.Linq;
using QZM;
using Popup = PopupManager.EPopupType;

namespace SharkTide.GameTests;

/// <summary>A text without room becomes small, which nobody notices who writes it.</summary>
public sealed class RoomForWordsTests : ShopGame
{
    /// <summary>
    /// The smallest share of its set size at which a text still passes: a label set to 40 has to
    /// show at least 31.8.
    /// </summary>
    private const float Readable = 0.795f;

    /// <summary>
    /// The filter is lazy and reads the sizes only when the result is walked, so a caller has to
    /// walk it while the window still shows the texts in question. Empty labels are left out.
    /// </summary>
    private static IEnumerable<string> TightTexts(Thing window) => window.GetAllBelow<Label>()
        .Where(static label => label.Text != "" && label.ShownSize < Readable * label.TextSize).Select(static label => label.Text);

    [Fact]
    public void The_card_of_every_item_holds_its_words()
    {
        var card = PopupManager.Instance.OpenPopup<Popup_BuyItem>(Popup.BuyItem);
        // One card serves all items in turn. SelectMany walks the texts of one item before it sets
        // up the next, so the lazy result still sees the right words. ToArray takes a copy, so the
        // walk does not depend on the list staying unchanged while frames run. If the check fails,
        // the tight texts themselves are reported.
        Assert.Empty(Deza._Instance._ShopManager.m_shopItems.ToArray().SelectMany(item =>
        {
            card.Setup(item, null, false, false);
            Frames(1);
            return TightTexts(card.Thing);
        }));
    }

    [Fact]
    public void The_tile_of_every_item_holds_its_words()
    {
        var tile = Templates.Make("UIPrefabs/Nested/Nested_edit_item_scroll", under: GUIRoot.Instance.Thing)!.Get<MenuEdit_ItemView>()!;
        // Only items with a gameplay effect are tried on the tile.
        var worn = Deza._Instance._ShopManager.m_shopItems.FindAll(static item => ShopManager.GetGameplayEffectsForShopItem(item) != null);
        Assert.Empty(worn.SelectMany(item =>
        {
            tile.m_shopItem = item;
            tile.UpdateButtonZELK(null);
            return TightTexts(tile.Thing);
        }));
    }

    [Fact]
    public void A_fortune_fits_the_purse()
    {
        var purse = CurrencyManager.Instance!;
        purse.SetCurrency(9_999_999, CurrencyManager.ECurrencyType.Coins);
        purse.SetCurrency(999_999, CurrencyManager.ECurrencyType.Gems);
        Frames(2);
        // Proves first that the new amount has reached a label; otherwise the check below could
        // pass on older, shorter figures.
        Assert.Contains(purse.Thing.GetAllBelow<Label>(), static label => label.Text == "999,999");
        Assert.Empty(TightTexts(purse.Thing));
    }

    [Fact]
    public void The_missions_of_every_shark_fit_their_window()
    {
        // Values of the enum without stats are passed over, and so are evolved sharks.
        Assert.Empty(Enum.GetValues<SharkType>()
            .Where(static shark => Sharks.GetStats(shark) != null && !SharkStats.IsEvolvedShark(shark)).SelectMany(static shark =>
        {
            var window = PopupManager.Instance.OpenPopup<Popup_MissionsView>(Popup.MissionsView);
            window.Setup(shark, true, true);
            Frames(1);
            // ToList measures the labels now, before the popup layer is cleaned and the window
            // goes.
            var tight = TightTexts(window.Thing).ToList();
            GUIRoot.Instance.CleanPopupLayer();
            return tight;
        }));
    }

    /// <summary>A part of a menu as it is shipped, which says this.</summary>
    private static Label Saying(string template, string part, string words)
    {
        // The words go into the template itself, not into a copy, and no frame is needed before
        // measuring. Inactive labels are searched too, since a part may be switched off in the
        // template. A wrong template or part name fails here with a null reference.
        var label = Templates.Get(template)!.FindBelow(part)!.GetBelow<Label>(withInactive: true)!;
        label.Text = words;
        return label;
    }

    [Theory]
    [InlineData(QZMSharkCamera_SetHead.PATH, "Lab_Name")]
    [InlineData("UIPrefabs/Menus/Menu_PVPProcess", "ProfileMe")]
    [InlineData("UIPrefabs/Menus/Menu_PVPResult", "ProfileMe")]
    public void The_longest_name_of_a_player_is_readable(string template, string part)
    {
        // The name repeats one full-width character up to the permitted length, which takes more
        // room than Latin letters would.
        var name = Saying(template, part, new string('鲨', ProfileNames.Longest));
        Assert.InRange(name.ShownSize / name.TextSize, Readable, 1);
    }

    [Theory]
    [InlineData("UIPrefabs/Menus/Menu_main", "BtnCoins", "145,000")]
    [InlineData("UIPrefabs/Popups/Popup_SharkInfo", "BtnCoins", "145,000")]
    [InlineData("UIPrefabs/Nested/CurrencyBar", "coin", "9,000,000")]
    [InlineData("UIPrefabs/Nested/CurrencyBar", "coin", "20,000,000")]
    [InlineData("UIPrefabs/Popups/Popup_LiveEventLeaderboard", "Score", "83,125,404 米")]
    [InlineData("UIPrefabs/Popups/Popup_LiveEventLeaderboard", "Position", "10,000")]
    [InlineData("UIPrefabs/Notifications/Notification", "Message", "先把虎鲨或剑齿虎鲨升满，再用金币买这条！\n先得到虎鲨，才能用金币购买")]
    [InlineData("UIPrefabs/Notifications/Notification", "Message", "First raise Tiger Shark or Sabretooth to the top!\nGet the Tiger Shark first")]
    [InlineData("UIPrefabs/HUD/FloatingText", "", "拥有锤头鲨或更强的鲨鱼，才能开启传送门")]
    [InlineData("UIPrefabs/HUD/FloatingText", "", "Own a Great White or stronger to open this portal")]
    public void Large_numbers_and_conditions_are_readable(string template, string part, string words)
    {
        var root = Templates.Get(template)!;
        // An empty part means the template's root, for templates that are searched as a whole.
        var label = (part == "" ? root : root.FindBelow(part)!).GetBelow<Label>(withInactive: true)!;
        label.Text = words;
        Assert.InRange(label.ShownSize / label.TextSize, Readable, 1);
    }

    [Fact]
    public void The_players_own_place_in_a_contest_is_readable_with_his_band()
    {
        var template = Templates.Get("UIPrefabs/Popups/Popup_LiveEventLeaderboard")!.GetBelow<LiveEventLeaderboardEntry>(withInactive: true)!;
        // A copy is made here because Fill writes to the whole row. The rank and the percentile
        // are put into the localised pattern, so the length tested is that of the current
        // language.
        var row = Templates.Make(template.Thing, under: GUIRoot.Instance.Thing).Get<LiveEventLeaderboardEntry>()!;
        row.Fill(1234, string.Format(Localization.Get("FE_EVENT_LEADERBOARD_RANK_AND_PERCENTILE"), "1,234", 50), "", "", isPlayer: true);
        Assert.InRange(row.m_positionLabel.ShownSize / row.m_positionLabel.TextSize, Readable, 1);
    }

    [Theory]
    [InlineData(Popup_Additive_SharkCamera_ChangeName.Path)]
    [InlineData(PrefabPath.updateName)]
    public void The_longest_name_is_seen_whole_while_it_is_written(string form)
    {
        var field = Templates.Make(Templates.Get(form)!.GetBelow<TextField>(withInactive: true)!.Thing, under: GUIRoot.Instance.Thing).Get<TextField>()!;
        field.Text = new string('鲨', ProfileNames.Longest);
        field.Focus();
        Frames(2);
        var (text, caret) = (field.Thing.FindBelow("Text")!.Get<Label>()!, field.Thing.FindBelow("Caret")!.Get<Area>()!);
        // An offset of zero means that the text has not scrolled sideways, so its beginning is
        // still in view. The caret must stand at the end of the text, with one unit of tolerance,
        // and fit into the opening: a text 300 wide, an opening of 320 and a caret of 4 allow 299
        // to 316.
        Assert.Equal(0, text.Area.Offset.X);
        Assert.InRange(caret.Offset.X, text.WishWidth - 1, field.Thing.FindBelow("Opening")!.Get<Area>()!.Width - caret.Width);
    }

    [Theory]
    [InlineData(Popup_IAP_Store.TilePath, "Bonus", "+15%")]
    [InlineData("UIPrefabs/Menus/QZMMenu_MonthlyCard", "Seal", "超值\n1867%")]
    public void Percentages_leave_the_ring_around_them_free(string template, string disc, string words)
    {
        // Shares of the shown size, except free, which is the share of the disc's radius that the
        // text may use.
        const float free = 0.85f, halfADigit = 0.37f, halfALine = 0.61f;
        var label = Saying(template, disc, words);
        var size = label.ShownSize;
        // The corner of the text block, measured from its middle. Half the width is scaled to the
        // shown size; half the height is 0.37 of that size for one line and 0.37 + 0.61 = 0.98 for
        // two. If the corner's distance stays within 85 % of the radius, the whole block does.
        var corner = new Vector2(label.WishWidth * size / label.TextSize / 2, size * (halfADigit + halfALine * words.Count(static c => c == '\n')));
        Assert.InRange(corner.Length(), 0, label.Thing.Parent!.Get<Area>()!.Width / 2 * free);
    }

    [Fact]
    public void The_sign_of_a_record_hides_no_digit()
    {
        var score = Saying("UIPrefabs/Popups/Popup_ResultsScreen", "Score", "88,888,888");
        var sign = Templates.Get("UIPrefabs/Popups/Popup_ResultsScreen")!.FindBelow("Best")!.Get<Area>()!;
        // The lowest of the four corners counts, so the check also holds for a tilted sign. It has
        // to lie above the digits, whose top is taken as 0.4 of the shown size over the score's
        // centre.
        Assert.True(Enumerable.Range(0, 4).Min(corner => sign.Corner(corner).Y) > score.Area.OnCanvas.Centre.Y + score.ShownSize * 0.4f);
    }

    [Fact]
    public void The_commas_of_a_score_end_above_the_first_line()
    {
        const float comma = 0.63f, halfALetter = 0.5f;
        var score = Saying("UIPrefabs/Popups/Popup_ResultsScreen", "Score", "8,888");
        var line = Templates.Get("UIPrefabs/Popups/Popup_ResultsScreen")!.FindBelow("FE_RESULTS_TIME")!.FindBelow("Name")!.Get<Label>()!;
        // Y grows upwards: the foot of the comma, 0.63 of the score's size below its centre, has
        // to stay above the top of the line's letters, half their size over their centre.
        Assert.True(score.Area.OnCanvas.Centre.Y - score.ShownSize * comma > line.Area.OnCanvas.Centre.Y + line.ShownSize * halfALetter);
    }

    [Fact]
    public void What_lies_behind_locked_expeditions_is_written_large()
    {
        Sharks.GetStats(SharkType.mako)!.progress.playLocked = false;
        Click(Menu.Thing.FindBelow("BtnDiscovery")!);
        Frames(3);
        var chart = Assert.IsType<MenuMissionDiscovery>(MenuManager.Instance.GetCurrentMenu);
        // At least one view has to be locked, or the check below would say nothing about locked
        // expeditions.
        Assert.Contains(chart.Views, static view => view.rootLock.IsActive);
        // The limit is stricter here than Readable.
        Assert.All(chart.Views, static view => Assert.InRange(view.coins.ShownSize / view.coins.TextSize, 0.85f, 1));
    }
}
