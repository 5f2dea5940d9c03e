/*
 * Drives the main menu through the change between a shark and its evolved form and checks what
 * carries over, what the player goes on looking at, and what happens when the change is disturbed.
 * The cases set levels and locks on the shared shark stats, open the main menu, let frames or
 * seconds pass, and then compare the row, the strip and the bag. The change starts from opening
 * the menu, so locks and levels must be set before that call. Waiting matters as well: a short
 * wait lands in the middle of the change, a long one after it.
 */
using System.Linq;

namespace SharkTide.GameTests;

public sealed class EvolvingTests : MainMenuGame
{
    private const SharkType Basic = SharkType.hammerhead, Evolved = SharkType.hammerheadEvolved;

    private static InventoryManager Bag => Deza._Instance._InventoryManager;

    private static void OpenOwningTheEvolvedForm()
    {
        // Both locks have to be off before the menu opens, because opening it is what sets off the
        // change to the evolved form. Nothing is bought here, so the currencies stay out of it.
        Of(Evolved).playLocked = Of(Evolved).buyLocked = false;
        MenuManager.Instance.OpenMainMenu(Basic, false);
    }

    [Fact]
    public void An_owned_form_is_put_on_with_levels_and_clothes_and_the_switch_leads_back()
    {
        (Of(Basic).sizeLevel, Of(Basic).biteLevel, Of(Evolved).sizeLevel, Of(Evolved).speedLevel) = (10, 5, 3, 7);
        // The hat starts out on the basic form, so finding it on the evolved one later proves that
        // it has moved and was not copied.
        Bag.AddItemToInventory("Bicorne", 1, true, Basic);
        OpenOwningTheEvolvedForm();
        Frames(10);
        // Play is pressed ten frames after opening, while the change is still under way; the
        // checks three seconds later must find it completed all the same.
        Menu.OnButton_Play(false);
        Seconds(3);
        var levels = Sharks.GetStats(Evolved)!.growthPerLevel;
        // Size level 10 stands for nine whole steps, indices 0 to 8, plus six tenths of the tenth
        // step at index 9.
        Assert.Equal(levels[..9].Sum() + levels[9] * 0.6f, Of(Evolved).growth, 1e-5f);
        // The better level of the two forms wins: size 10 beats the evolved form's 3, while its
        // own speed 7 stays. The index -1 shows that the basic form has left the row while the
        // evolved one stands there.
        Assert.Equal((Evolved, -1, 10, 5, 7),
            (Row.ActiveShark, Row.GetSharkIndex(Basic), Of(Evolved).sizeLevel, Of(Evolved).biteLevel, Of(Evolved).speedLevel));
        Assert.Equal((false, true), (Bag.IsEquipped(Basic, "Bicorne"), Bag.IsEquipped(Evolved, "Bicorne")));

        // Growing the evolved form beyond the basic one makes the way back tell something: size 14
        // and speed 7 must arrive there as 10 and 5.
        Of(Evolved).sizeLevel = 14;
        Click(Menu.m_evolvedLook!);
        Seconds(3);
        Assert.Equal((Basic, 10, 5, true), (Sharks.currentShark, Of(Basic).sizeLevel, Of(Basic).speedLevel, Bag.IsEquipped(Basic, "Bicorne")));
        Assert.Equal((Row.GetSharkIndex(Basic), false), (Strip.CurrentIndex, Menu.mIsVaderEdulving));
    }

    [Fact]
    public void A_form_that_is_switched_off_stays_so_and_one_that_has_grown_by_itself_keeps_its_growth()
    {
        OpenOwningTheEvolvedForm();
        Seconds(3);
        // The player switches the evolved form off by hand. Opening the menu again for the tiger
        // must not put it back on, which the last check verifies.
        Click(Menu.m_evolvedLook!);
        Seconds(3);
        var tiger = Of(SharkType.tigerEvolved);
        (tiger.sizeLevel, tiger.currentLevelGrowth, tiger.playLocked, tiger.buyLocked) = (3, 0.7f, false, false);
        Of(SharkType.tiger).playLocked = Of(SharkType.tiger).buyLocked = false;
        MenuManager.Instance.OpenMainMenu(SharkType.tiger, false);
        Seconds(3);
        Assert.Equal((SharkType.tigerEvolved, 3, 0.7f), (Row.ActiveShark, tiger.sizeLevel, tiger.currentLevelGrowth));
        Assert.False(Sharks.GetStats(Basic)!.IsEvolved);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_way_to_the_next_shark_waits_for_the_change_and_uncovers_no_secret_elsewhere(bool changes)
    {
        (Of(Basic).sizeLevel, Of(Basic).biteLevel, Of(Basic).speedLevel, Of(Basic).boostLevel) = (10, 5, 5, 5);
        OpenOwningTheEvolvedForm();
        Seconds(4);
        (Of(Evolved).sizeLevel, Of(SharkType.tiger).hasBeenUnlocked) = (Sharks.GetStats(Evolved)!.maxNumLevels, true);
        MenuManager.Instance.OpenMainMenu(Basic, false);
        // Half a second is short enough for the click to come before the menu has moved on to the
        // tiger; 1.1 seconds lets that way begin without a change.
        Seconds(changes ? 0.5f : 1.1f);
        if (changes)
        {
            Click(Menu.m_evolvedLook!);
            Seconds(4);
            Assert.Equal(SharkType.tiger, Row.ActiveShark);
        }
        Row.ScrollToShark(SharkType.megalodon);
        Seconds(1);
        // Scrolling to the megalodon must leave its last visibility at relic, whether or not the
        // change came in between.
        Assert.Equal(SecretSharkVisibility.relic, Sharks.GetStats(SharkType.megalodon)!.m_lastVisibility);
    }

    [Fact]
    public void Whoever_looks_at_another_shark_goes_on_looking_at_it()
    {
        static (SharkType, SharkType, float) Shown() => (Row.ActiveShark, Sharks.currentShark, Row.m_sharksCam!.Position.X);

        Of(Evolved).playLocked = Of(Evolved).buyLocked = false;
        // The menu opens at another shark, so the hammerhead changes in the background while row,
        // current shark and camera stay with the mako.
        MenuManager.Instance.OpenMainMenu(SharkType.mako, false);
        Seconds(4);
        Assert.True(Sharks.GetStats(Basic)!.IsEvolved);
        Assert.Equal((SharkType.mako, SharkType.mako, 30), Shown());

        Row.ScrollToShark(Evolved);
        Seconds(1);
        // The loop that follows swipes only until the row leaves the evolved form or the change
        // ends, so the player looks away in the middle of it.
        Click(Menu.m_evolvedLook!);
        while (Menu.mIsVaderEdulving && Row.ActiveShark == Evolved) Swipe(300, 4);
        Seconds(4);
        Assert.False(Sharks.GetStats(Basic)!.IsEvolved);
        Assert.Equal((SharkType.mako, SharkType.mako, 30), Shown());
    }

    [Fact]
    public void The_frame_that_is_let_go_during_the_change_does_not_stay_at_the_mouse()
    {
        OpenOwningTheEvolvedForm();
        Seconds(4);
        var from = Strip.m_selector!.OnCanvas.Centre;
        // Offsets count from the place where the frame stood at first, not from the last pointer
        // position, so 0, 30, 60 is a pull of 60 in all.
        void Drag(float x, bool isHeld)
        {
            Input.SetPointer(from + new Vector2(x, 0));
            Input.Set(Key.MouseLeft, isHeld);
            Frames(8);
        }
        foreach (var x in (float[])[0, 30, 60]) Drag(x, isHeld: true);
        // The change begins while the button is still held, and the release comes only eight
        // frames later.
        Menu.UnevolveShark();
        Frames(8);
        Drag(60, isHeld: false);
        Seconds(4);
        // With nothing held, the pointer goes far off; a frame that still hung on it would follow
        // and miss its slot by far more than the one unit allowed.
        Drag(500, isHeld: false);
        Assert.Equal(Strip.Slots[Strip.CurrentIndex].m_slot.OnCanvas.Centre.X, Strip.m_selector.OnCanvas.Centre.X, 1f);
    }

    [Fact]
    public void The_card_sells_the_form_and_its_mark_leaves_the_strip()
    {
        Sharks.Currency = Sharks.PremiumCurrency = 90000;
        MenuManager.Instance.OpenMainMenu(Basic, false);
        Frames(10);
        Assert.Equal(Strip.m_evolvedColor, Strip.Slots[2].m_slot.Get<Image>()!.Colour);
        Menu.OnButton_Evolve();
        Frames(10);
        var card = PopupManager.Instance.GetCurrentPopup<Popup_SharkInfo>()!;
        Assert.Equal((true, false), (card.m_evolvedIcon!.On, card.m_dontAskAgainBox!.On));
        card.OnButton_BuyWithGems();
        Seconds(3);
        Assert.Equal((Evolved, false, false, true),
            (Row.ActiveShark, Of(Evolved).playLocked, Menu.m_buttonEvolveAnchor!.On, Menu.m_evolvedLook!.On));
        Assert.Equal(Colour.White, Strip.Slots[2].m_slot.Get<Image>()!.Colour);
    }

    [Fact, LogsFault("Exception")]
    public void A_fault_on_the_way_does_not_lock_the_menu()
    {
        OpenOwningTheEvolvedForm();
        // Taking away the anchor makes the change fail on its way. The shark must count as evolved
        // nevertheless, and the menu must take touches again.
        Strip.m_blueAnchor = null;
        Seconds(1);
        Assert.True(Sharks.GetStats(Basic)!.IsEvolved);
        Assert.False(Menu.IsMenuTouchBlocked());
    }
}
