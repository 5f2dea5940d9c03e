/*
 * Drives the head album and the player's card with clicks, keys and direct scrolling, and checks
 * what their views show. The album spreads a small pool of views over a longer list, so its tests
 * move the strip and then compare each view's index, place and picture with the list. The card's
 * tests try names, pictures and bonuses, then save or close, and look at the tab, the manager and
 * the requests sent. A click through the helper waits 20 frames by itself, but a handler called
 * directly needs its own Frames before its effect is read.
 */
using System.Linq;
using static QZM.QZMSharkCameraManager;

namespace SharkTide.GameTests;

/// <summary>The album's strip, and the player's card.</summary>
public sealed class CameraAlbumTests : CameraGame
{
    [Fact]
    public void However_the_strip_moves_its_few_views_fill_the_window()
    {
        Give(string.Join(' ', Enum.GetNames<AllHeadNameCate>().Select(head => $"{head}@1×1 {head}@2×2 {head}@3×3")));
        var album = OpenAlbum();
        // Page 0 lists 30 entries through 20 views and page 1 lists 93 through 33, so views have
        // to be used again while the strip moves.
        foreach (var (page, pool, entries) in new[] { (0, 20, 30), (1, 33, 93) })
        {
            album.OnButton_ChangePage(page);
            Assert.Equal((pool, entries), (album.m_poolItemView.Count, album.m_allItems.Count));
            var seen = new HashSet<int>();
            // |1 - step / 20| runs from 1 down to 0 at step 20 and back to 1 at step 40. The three
            // values after it make the strip leap instead of glide.
            foreach (var part in Enumerable.Range(0, 41).Select(step => MathF.Abs(1 - step / 20f)).Concat([0, 1, 0.4f]))
            {
                album.m_scrollRect.Part = new Vector2(part, 0);
                AssertFilled(album);
                seen.UnionWith(album.m_poolItemView.Select(view => view.m_shopItemIndex));
            }
            Assert.Equal(entries, seen.Count);
        }
    }

    /// <summary>The views are neighbours in the list, and reach to both edges of the window unless the list ends.</summary>
    private static void AssertFilled(QZMSharkCamera_ShowHeads album)
    {
        var (views, window) = (album.m_poolItemView.OrderBy(view => view.m_shopItemIndex).ToList(), album.m_scrollRect.Get<Area>()!.OnCanvas);
        // For example, 20 views that show entries 7 to 26 differ by 19 between first and last.
        Assert.Equal(views.Count - 1, views[^1].m_shopItemIndex - views[0].m_shopItemIndex);
        Assert.Distinct(views.Select(view => view.itemRectTransform.Offset));
        Assert.All(views, view => Assert.Equal(Heads.PictureName(album.m_allItems[view.m_shopItemIndex].m_nameId), view.m_AnchorObject3D.Sprite!.Name));
        // A column holds two entries, the upper one first. If the first view is an upper one, the
        // missing entries end a column further left; if it is a lower one, its upper neighbour is
        // missing, and the gap reaches to the view's own right edge.
        var (first, isWholeColumn) = (views[0].itemRectTransform, views[0].itemRectTransform.Offset.Y > 0);
        var missingUpTo = isWholeColumn ? first.OnCanvas.Low.X - album.m_bookmarks[0].Width : first.OnCanvas.High.X;
        Assert.True(views[0].m_shopItemIndex == 0 || missingUpTo <= window.Low.X);
        Assert.True(views[^1].m_shopItemIndex == album.m_allItems.Count - 1 || views[^1].itemRectTransform.OnCanvas.Low.X >= window.High.X);
    }

    [Fact]
    public void Arrows_go_from_bookmark_to_bookmark_and_pass_over_empty_categories()
    {
        var album = OpenAlbum();
        Click("QZM_HOME_PHOTO_BTN05");
        Assert.True(album.m_objNoHeads.IsActive && !album.m_scrollPanel.On);
        Click("Btn_Close");
        Give(string.Join(' ', "kraken vizizader alien moby ice horror reef mako".Split(' ').Select(head => $"{head}@1×1 {head}@2×1 {head}@3×1")));
        OpenAlbum();
        Assert.Equal((AllHeadNameCate.kraken, 3), (album.m_allItems[0].m_nameId, album.m_allItems[0].m_level));
        // Categories 3 and 4 stay empty, and the arrows below have to pass over them.
        Assert.Equal([1, 2, 5, 6], Enumerable.Range(0, 8).Where(i => album.m_bookmarks[i].Thing.On));
        Assert.False(album.m_arrowLeft.On);

        // The content moves left as the strip advances, so its offset is negated to compare it
        // with a bookmark's.
        float X() => -album.m_scrollViewContent.Offset.X;
        Click(album.m_arrowRight.Get<Button>()!);
        Assert.Equal((2, album.m_bookmarks[2].Offset.X), (album.m_currentCategory, X()));
        album.OnButton_NextCategory();
        Frames(20);
        // From 2 the arrow leads to 5. The strip has then reached its end, so the right arrow
        // goes, although category 6 has heads too.
        Assert.Equal((5, 1f, false), (album.m_currentCategory, album.m_scrollRect.Part.X, album.m_arrowRight.On));
        // A further step at the end must not count: the left arrow still leads from 5 to 2.
        album.OnButton_NextCategory();
        Click(album.m_arrowLeft.Get<Button>()!);
        Assert.Equal((2, album.m_bookmarks[2].Offset.X), (album.m_currentCategory, X()));
        Click(album.m_arrowLeft.Get<Button>()!);
        Assert.Equal((0, false, true), (X(), album.m_arrowLeft.On, album.m_arrowRight.On));
        // Dragged to its end, the strip leads back, also when only categories without a head follow.
        Give(string.Join(' ', from head in "reef mako hammerhead tiger".Split(' ') from level in Enumerable.Range(1, 5) select $"{head}@{level}×1"));
        album.InitPanel();
        album.m_scrollRect.Part = Vector2.One;
        Assert.Equal((6, true), (album.m_currentCategory, album.m_arrowLeft.On));
    }

    [Fact]
    public void A_gamepad_walks_to_the_last_head_and_leaves_only_the_album()
    {
        Input.SetGamepad(true);
        Frames(100);
        var album = OpenAlbum();
        // The album was opened with the mouse: the first press only shows the first head.
        for (var column = 0; column < 16; column++) Press(Key.GamepadRight, 4);
        // The 30 entries stand in columns of two, so 28 and 29 are both in the last column. The 16
        // presses are more than the way there needs, and the surplus must not lead out of the
        // strip.
        Assert.InRange(Interface.Selected!.Get<QZMMI_CameraHead_HeadItem>()!.m_shopItemIndex, 28, 29);
        Press(Key.GamepadEast, 15);
        Assert.True(!album.Thing.On && Tab.m_root.IsActive);
    }

    [Fact]
    public void Enter_after_the_mouse_leads_on_to_the_first_head()
    {
        var album = OpenAlbum();
        // Clearing the selection stands for a player who has used the mouse; Enter then has to
        // select the first view.
        Interface.Selected = null;
        Press(Key.Enter);
        Assert.Same(album.m_poolItemView[0].Thing, Interface.Selected);
    }

    [Fact]
    public void On_the_card_keys_begin_at_what_is_worn()
    {
        Give("hammerhead@2×1");
        OpenTab();
        Press(Key.Up);
        Interface.Selected = Seen("QZM_HOME_PHOTO_BTN03");
        Press(Key.Enter, 20);
        var card = World.Find<QZMSharkCamera_SetHead>()!;
        Assert.Equal(AllHeadNameCate.reef, Chosen());
        Press(Key.Enter);
        card.OnButton_ChooseProperty();
        Frames(20);
        Assert.Equal(AllHeadNameCate.hammerhead, Chosen());
        Press(Key.Enter);
        Assert.Equal((int)AllHeadNameCate.hammerhead, Heads.userPropertyIndex);

        // Gives null when nothing is selected or the selection is no head, so that a failed
        // comparison shows what was there.
        static AllHeadNameCate? Chosen() => Interface.Selected.OrNone()?.Get<QZMMI_CameraSetHead_Item>()?.m_ItemConfig.m_nameId;
    }

    private static void Pick(QZMSharkCamera_SetHead card, AllHeadNameCate head)
    {
        // The strip goes to its end first, so that the wanted head has a view there; Single throws
        // if it has none or several.
        card.m_scrollRect.Part = Vector2.One;
        Click(card.m_poolItemView.Single(view => view.m_ItemConfig.m_nameId == head));
    }

    private static void Rename(string name)
    {
        // A refused name leaves its popup open, and the next call types into it again instead of
        // clicking the button behind it.
        if (!Message.Alive()) Click("Btn_ChangeName");
        Message!.Get<Popup_Additive_SharkCamera_ChangeName>()!.m_inputField.Text = name;
        Click("Btn_Sure");
    }

    /// <summary>
    /// Says which of the two requests were sent, in the order of their first sending, and not how
    /// often.
    /// </summary>
    private string[] Posted => [.. Asked.Select(request => request.Path.Split('/')).SelectMany(path => path.Intersect(["rename", "seticon"])).Distinct()];

    [Fact]
    public void Name_picture_and_bonus_are_kept_when_the_card_is_saved()
    {
        Give("hammerhead@2×1 mako@1×1");
        var card = OpenCard();
        Rename("大白牙");
        Pick(card, AllHeadNameCate.mako);
        // The tiger is not in the bag, so this pick must not replace the mako, which is the
        // picture saved below.
        Pick(card, AllHeadNameCate.tiger);
        Click("QZM_HOME_PHOTO_BTN13");
        Pick(card, AllHeadNameCate.hammerhead);
        Rename("大白牙");
        Click("QZM_HOME_PHOTO_BTN14");
        Assert.Equal(["rename", "seticon"], Posted);
        Assert.Equal(("大白牙", "head1_mako"), (Tab.m_SetLabName.Text, Tab.m_SetImgSprite3D.Sprite!.Name));
        var bonus = Tab.m_SetLabProperty.Text;
        // No click on the bonus button is needed here: the reopened card takes the pick as a
        // bonus, as the changed text shows, and the picture is still the mako after the restart.
        Pick(OpenCard(), AllHeadNameCate.mako);
        Click("QZM_HOME_PHOTO_BTN14");
        Assert.NotEqual(bonus, Tab.m_SetLabProperty.Text);
        Pick(OpenCard(), AllHeadNameCate.hammerhead);
        Click("QZM_HOME_PHOTO_BTN14");

        // The restart skips the last save, so what is read afterwards was kept by saving the card.
        Kill();
        Heads.RefreshCameraGamePlayEffects();
        Assert.Equal(("大白牙", "head1_mako", 5), (Heads.userName, Heads.userIcon, Heads.cameraGamePlayEffects.m_pointsMultiplier));
    }

    [Fact]
    public void Bad_names_are_refused_and_closing_the_card_forgets_all_that_was_tried()
    {
        Give("mako@1×1");
        var (card, name) = (OpenCard(), Heads.userName);
        // The four are an empty name, one of two characters, one with a space, and one that has
        // the first entry of the word list in it.
        foreach (var bad in (string[])["", "鲨鱼", "大 白牙", "小鲨" + TextAsset.Load("qzmTextSensitive")!.Text.Split('\n')[0].Trim()])
        {
            Rename(bad);
            Assert.NotEqual("", Seen("Lab_Complaint")!.Get<Label>()!.Text);
            Assert.Equal(name, card.m_labUserName.Text);
        }
        Rename("大白牙");
        Pick(card, AllHeadNameCate.mako);
        Click("QZM_HOME_PHOTO_BTN13");
        Pick(card, AllHeadNameCate.mako);
        Press(Key.Escape, 15);
        OpenCard();
        // Saving the reopened card sends nothing, which shows that Escape dropped the name,
        // picture and bonus tried before.
        Click("QZM_HOME_PHOTO_BTN14");
        Assert.Empty(Posted);
        Assert.Equal((name, 1, 0), (Heads.userName, Heads.userIconIndex, Heads.userPropertyIndex));
    }
}
