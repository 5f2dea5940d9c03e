/*
 * Covers the raising of heads: how the bag is sorted by worth, what an upgrade takes, and how the
 * filter and the keys behave in the darkroom. Tests fill the bag with Give, open the room, choose
 * heads by their index in the shown list, and compare the bag as text through Piles. An upgrade
 * goes from the chosen heads over Btn_ToUpgrade to a popup, and only Btn_Upgrade there pays. The
 * order of the list decides which head an index means, so a change in sorting shifts the heads
 * these tests click.
 */
using System.Linq;
using QZM;
using static QZM.QZMSharkCameraManager;

namespace SharkTide.GameTests;

/// <summary>Raising heads.</summary>
public sealed class CameraDarkroomTests : CameraGame
{
    /// <summary>
    /// The views of the pool are matched by the entry they show, not by their place in the pool;
    /// Single throws if no view shows it.
    /// </summary>
    private static QZMMI_CameraUpgrade_Item View(QZMSharkCamera_UpgradeHeads room, int index) =>
        room.m_poolItemView.Single(view => view.m_shopItemIndex == index);

    /// <summary>
    /// The expected text holds four groups between bars: recommended, possible but not recommended,
    /// not possible, and highest level. Three reefs of level 1 can be raised and two cannot, nor
    /// can three different heads. In the last case nHead@1×2 makes up for missing copies, and
    /// reef@1×1 is not recommended while a reef of level 2 is there.
    /// </summary>
    [Fact]
    public void Heads_are_grouped_by_how_worthwhile_it_is_to_raise_them()
    {
        (string Bag, string Groups)[] cases =
        [
            ("reef@1×2", "||reef@1×2|"),
            ("reef@1×3", "reef@1×3|||"),
            ("reef@1×1 mako@1×1 ice@1×1", "||ice@1×1 mako@1×1 reef@1×1|"),
            ("reef@2×2 nHead@1×2", "||reef@2×2 nHead@1×2|"),
            ("reef@2×2 reef@1×1 mako@1×1 nHead@1×2 ice@5×1", "reef@2×2 mako@1×1|reef@1×1|nHead@1×2|ice@5×1"),
        ];
        foreach (var (bag, expected) in cases)
        {
            // Reading an empty save empties the bag; otherwise the piles of one case would add to
            // the next.
            Heads.ReadPersistence(new NestedDictionary());
            Give(bag);
            var groups = new HeadGroups(Heads);
            Assert.Equal(expected, string.Join('|',
                new[] { groups.m_recommendItems, groups.m_noRecommendItems, groups.m_cantUpgradeItems, groups.m_maxLevelItems }.Select(Piles)));
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Escape)]
    [InlineData(Key.GamepadEast)]
    public void An_upgrade_takes_price_and_copies_once_and_is_saved(Key? wayOut)
    {
        Give("hammerhead@1×1 nHead@1×2");
        var (room, coins, reports) = (OpenDarkroom(), Purse.Currency, RecordingSender.Register());
        Click(View(room, 0));
        // The hammerhead alone is not enough, so no popup opens until the material is chosen as
        // well.
        Click("Btn_ToUpgrade");
        Assert.Null(Message);
        Click(View(room, 1));
        Interface.Selected = room.m_fxBtnUpgrade.Thing;
        foreach (var _ in (int[])[1, 2]) Press(Key.Enter, 15);
        Assert.Equal(coins, Purse.Currency);
        var popup = Message!.Get<Popup_Additive_SharkCamera_Upgrade>()!;
        Assert.False(CurrencyManager.Instance!.IsDimmed);
        // The second gift comes while the popup is open, so the bag could pay for two upgrades.
        // The click and the direct call after it must still take only one: one hammerhead and two
        // nHead are left.
        Give("hammerhead@1×1 nHead@1×2");
        Click("Btn_Upgrade");
        popup.OnButton_Upgrade();
        if (wayOut is { } key) Press(key, 15); else Click("Btn_OK");

        Assert.False(Message.Alive());
        Assert.Equal("hammerhead@1×1 hammerhead@2×1 nHead@1×2", Piles(room.m_allItems));
        Assert.Equal(["SharkHead, Coins, 200", "SharkHead, SharkHead_hammerhead_1, 1", "SharkHead, MaterialHead1, 2"],
            reports.Of("ReportCurrenciesSinkWithStrSource"));
        Assert.Equal(["SharkHead_hammerhead_2, , "], reports.Of("ReportNewsPopupAction"));
        Assert.Equal(coins - 200, Purse.Currency);
        Kill();
        // After the restart the same piles come in another order, that of the bag instead of the
        // room's list.
        Assert.Equal("hammerhead@2×1 nHead@1×2 hammerhead@1×1", Piles(Heads.HeldHeads()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_last_level_needs_both_materials_and_gems_and_copies_that_are_still_there(bool areCopiesGone)
    {
        Give("reef@4×1 reef@1×3 mako@4×1 ice@2×5");
        var (room, gems) = (OpenDarkroom(), Purse.PremiumCurrency);
        Click(View(room, 0));
        Assert.Equal("reef@4×1 reef@1×3 mako@4×1 ice@2×5", Piles(room.m_allItems));
        // A click on a chosen head takes it back. Ice (3) never fits, the mako (2) alone is not
        // enough, and with the level 1 reefs (1) the button is ready; the next click on the mako
        // drops it and the last one returns it.
        foreach (var (index, isReady) in new[] { (3, false), (2, false), (1, true), (2, false), (2, true) })
        {
            Click(View(room, index));
            Assert.Equal(isReady ? 0 : -1, room.m_fxBtnUpgrade.saturation);
        }
        Click("Btn_ToUpgrade");
        // A negative count takes one of three copies away behind the open popup, so the upgrade
        // must refuse and take nothing.
        if (areCopiesGone) Give("reef@1×-1");
        Click("Btn_Upgrade");
        Assert.Equal(areCopiesGone ? "reef@4×1 mako@4×1 ice@2×5 reef@1×2" : "reef@5×1 ice@2×5", Piles(Heads.HeldHeads()));
        Assert.Equal(areCopiesGone ? gems : gems - 20, Purse.PremiumCurrency);
        // The highest level stays 4 even where the upgrade has used up the mako.
        Assert.Equal(4, Heads.HighestLevel(AllHeadNameCate.mako));
    }

    [Fact]
    public void A_filter_is_remembered_once_chosen_and_shows_what_has_come_since()
    {
        Give("reef@1×1 ice@1×1");
        var room = OpenDarkroom();
        Click("QZM_HOME_PHOTO_BTN07");
        // The bag holds no material, so the notice replaces the list.
        Click("Btn_material");
        Assert.True(room.m_objNoItemToShow.On && !room.m_objScrollView.On);
        Click("QZM_HOME_PHOTO_BTN07");
        Click("Btn_twoStar");
        Click("QZM_HOME_PHOTO_BTN07");
        // The first Escape closes only the choice of filters, with the room still open; the second
        // leaves the room.
        Press(Key.Escape, 15);
        Assert.Equal((false, "ice@1×1"), (Tab.m_root.On, Piles(room.m_allItems)));
        Press(Key.Escape, 15);
        Give("horror@1×1");
        Assert.Equal("ice@1×1 horror@1×1", Piles(OpenDarkroom().m_allItems));
        Assert.True(room.m_objScrollView.On && !room.m_objSelectStat.On);
    }

    [Fact]
    public void Keys_see_a_frame_round_a_head_and_never_round_the_whole_film()
    {
        Give("hammerhead@1×1 reef@1×2");
        OpenTab();
        Press(Key.Up);
        Interface.Selected = Seen("QZM_HOME_PHOTO_BTN01");
        var widest = 0f;
        Stage.Remembered += _ =>
        {
            // Takes the widest frame seen round any selection. The lower bound of 200 at the end
            // shows that something was measured, the upper one of 800 that the film as a whole was
            // not framed.
            if (Interface.Selected.OrNone() is { } chosen) widest = MathF.Max(widest, (chosen.Get<Control>()?.Framed ?? chosen.Get<Area>()!.Local).Width);
        };
        foreach (var (key, isOnFilm) in ((Key, bool)[])[(Key.Enter, true), (Key.Up, false), (Key.Down, true)])
        {
            Press(key, 15);
            Assert.Equal(isOnFilm, Interface.Selected!.Has<QZMMI_CameraUpgrade_Item>());
        }
        Assert.InRange(widest, 200, 800);
    }

    [Fact]
    public void Keys_alone_raise_a_head_and_lead_back_one_step_at_a_time()
    {
        OpenTab();
        Press(Key.Up);
        Interface.Selected = Seen("QZM_HOME_PHOTO_BTN01");
        Press(Key.Enter, 15);
        Assert.Equal(Seen("QZM_HOME_PHOTO_BTN06"), Interface.Selected);
        Press(Key.Escape, 15);
        Give("hammerhead@1×1 nHead@1×2");
        // The keys choose the head and its material, go to the button, and confirm in the popup.
        // Each press gets 24 frames, so that the next one meets a settled screen.
        foreach (var key in (Key[])[Key.Enter, Key.Enter, Key.Down, Key.Enter, Key.Up, Key.Up, Key.Right, Key.Right, Key.Enter, Key.Enter, Key.Enter])
            Press(key, 24);
        Assert.Equal("hammerhead@2×1", Piles(Heads.HeldHeads()));
        // Enter closes the popup and Escape goes back one step, still inside the darkroom; only
        // the next Escape shows the tab again.
        foreach (var key in (Key[])[Key.Enter, Key.Escape]) Press(key, 15);
        Assert.False(Tab.m_root.On);
        Press(Key.Escape, 15);
        Assert.Equal("QZM_HOME_PHOTO_BTN01", Interface.Selected!.Name);
        Assert.Equal("head frame 2", Tab.m_UpImgSprite3DFrame.Sprite!.Name);
    }
}
