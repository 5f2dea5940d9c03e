/*
 * Checks how a selector picks its next item, by key-like steps and by swipes. Make builds a panel
 * with one item for each letter, and the tests then compare either the text gathered from the
 * change event or the index that is left.
 */
using System.Linq;

namespace SharkTide.GameTests;

public sealed class SelectorTests : FreshGame
{
    private sealed class Item(bool isOpen) : IUISelectorItem
    {
        public bool CanBeSelected() => isOpen;
    }

    /// <summary>
    /// Closes the generic template over Item, so that Add has a concrete component to attach.
    /// </summary>
    private sealed class Selector : UISelectorTemplate<Item>;

    /// <summary>"o" can be selected, "x" refuses.</summary>
    private static Selector Make(string items, bool loops)
    {
        var selector = Ui.Panel(Interface.Menus, Skin.Panel, default, new Vector2(1600, 900)).Add<Selector>();
        selector.m_loop = loops;
        selector.Init([.. items.Select(static item => new Item(item == 'o'))]);
        return selector;
    }

    /// <summary>
    /// From 0 in "oxo" a step passes the refusing 1 and lands on 2. In "xox" it loops back to 1
    /// itself and still reports it. An index of 7 among two items counts as 0, so the step ends on
    /// 1.
    /// </summary>
    [Theory]
    [InlineData("oxo", false, 0, 1, "0 2 False")]
    [InlineData("ooo", false, 2, 1, "")]
    [InlineData("oox", true, 0, -1, "0 1 True")]
    [InlineData("xox", true, 1, 1, "1 1 True")]
    [InlineData("xx", true, 0, 1, "")]
    [InlineData("", true, 0, 1, "")]
    [InlineData("oo", false, 7, 1, "0 1 False")]
    public void A_step_ends_on_the_next_item_that_agrees(string items, bool loops, int from, int way, string heard)
    {
        var (selector, said) = (Make(items, loops), "");
        selector.OnSelectionIndexChanged += (before, now, looped) => said += $"{before} {now} {looped}";
        selector.selectedIdx = from;
        // Events go on after the start index is set, so that the text holds the step alone.
        selector.enableEvents = true;
        if (way > 0) selector.SelectNextItem(); else selector.SelectPreviousItem();
        Assert.Equal(heard, said);
    }

    /// <summary>
    /// A pull of 50 is too short and one of 60 is enough, while 500 still moves by one item only.
    /// The vertical selector goes by the -60 and ignores the -300 across.
    /// </summary>
    [Theory]
    [InlineData(false, -50, 0, 2)]
    [InlineData(false, -60, 0, 3)]
    [InlineData(false, 500, 0, 1)]
    [InlineData(true, -300, -60, 1)]
    public void A_swipe_makes_one_step(bool isVertical, float x, float y, int selected)
    {
        var selector = Make("ooooo", false);
        (selector.selectedIdx, selector.m_dragDirection) = (2, isVertical ? Selector.EDragDirection.Vertical : default);
        Frames(1);
        // Round -1 rests the pointer in the middle with the button up, round 0 presses there, and
        // the other ten drag it by tenths. The button is never let go, so the step must come
        // during the drag.
        for (var i = -1; i <= 10; i++)
        {
            Input.SetPointer(new Vector2(960, 540) + new Vector2(x, y) * Math.Max(0, i) / 10);
            Input.Set(Key.MouseLeft, i >= 0);
            Frames(1);
        }
        Assert.Equal(selected, selector.selectedIdx);
    }
}
