/*
 * Walks through the menus by simulated key presses and checks that the focus reaches the buttons,
 * stays visible and comes home again. Begin picks the keys of the keyboard or the gamepad and
 * brings the row to a shark, so a test that uses the key fields for a gamepad has to call it
 * first. Use then opens things by name: Reach moves the focus there, with Step along the shop's
 * strip or with Wander elsewhere, and yes is pressed. Focus and Chosen read the interface afresh
 * each time, so the waits between presses matter.
 */
using System.Linq;

namespace SharkTide.GameTests;

/// <summary>The main menu and what lies behind it, with nothing but keys or nothing but a gamepad.</summary>
public sealed class KeyWalkTests : ShopGame
{
    private const string Painter = "Skin Reef Painter", Bar = "Categories", SisterGames = "BtnCrossPromotion";
    /// <summary>
    /// Bounds each walk, so that a button which cannot be reached fails the test by name instead of
    /// hanging it.
    /// </summary>
    private const int MostSteps = 1500;

    /// <summary>
    /// How often Wander has left each thing. The counts outlive a single walk, so a later walk in
    /// the same test goes on with the next direction instead of repeating the first.
    /// </summary>
    private readonly Dictionary<Thing, int> turns = [];
    /// <summary>
    /// Keyboard keys unless Begin swaps them for those of the gamepad. Tests press these fields
    /// rather than fixed keys, so one body serves both devices.
    /// </summary>
    private Key left = Key.Left, right = Key.Right, up = Key.Up, down = Key.Down, yes = Key.Enter, back = Key.Escape;

    /// <summary>The shark, and the buttons and tiles that are pressed from the main menu on.</summary>
    private static readonly (SharkType Shark, string Way)[] screens =
    [
        (SharkType.reef, ""), (SharkType.hammerhead, ""), (SharkType.tiger, ""), (SharkType.megalodon, ""), (SharkType.ice, ""),
        (SharkType.sharkeleon, ""), (SharkType.wereshark, ""),
        (SharkType.reef, "BtnInfo"), (SharkType.tiger, "BtnCoins"), (SharkType.reef, "BtnUpgrades"),
        (SharkType.hammerhead, "BtnVaderEdu"), (SharkType.reef, SisterGames), (SharkType.reef, $"{SisterGames},Right"),
        (SharkType.reef, "BtnEquip"), (SharkType.reef, "BtnEquip,Bicorne"), (SharkType.reef, "BtnEquip,Bicorne,BtnBuy"),
        (SharkType.reef, "BtnEquip,Bicorne,BtnBuy,BtnUnequipAll"), (SharkType.reef, "BtnEquip,Antidote,BtnBuy"),
        (SharkType.reef, "BtnEquip,Treasure Map"),
        (SharkType.reef, $"BtnEquip,{Painter}"), (SharkType.reef, $"BtnEquip,{Painter},BtnConfirm,BtnBuy"),
        (SharkType.reef, $"BtnEquip,{Painter},BtnConfirm,BtnBuy,BtnConfirm,BtnEditSkin"),
        (SharkType.reef, "BtnOptions"), (SharkType.reef, "BtnOptions,BtnControls"), (SharkType.reef, "BtnOptions,BtnMoreSettings"),
        (SharkType.reef, "BtnOptions,BtnMoreSettings,Tab1"), (SharkType.reef, "BtnOptions,BtnMoreSettings,Tab2"),
    ];

    /// <summary>
    /// Crosses the 27 screens with both devices, which makes 54 cases: first all by keyboard, then
    /// all by gamepad.
    /// </summary>
    public static TheoryData<bool, SharkType, string> Screens =>
        [.. from hasPad in (bool[])[false, true] from screen in screens select (hasPad, screen.Shark, screen.Way)];

    /// <summary>
    /// Falls back to the root when nothing is selected, so that a name can still be asked for and
    /// Wander still has something to count.
    /// </summary>
    private static Thing Focus => Interface.Selected.OrNone() ?? GUIRoot.Instance.Thing;
    /// <summary>
    /// A tile of the shop goes by the id of its item, anything else by its own name. That is why
    /// "Bicorne" and "BtnBuy" can stand side by side in one way.
    /// </summary>
    private static string Chosen => Focus.Get<MenuEdit_ItemView>()?.m_shopItem!.id ?? Focus.Name;

    [Theory, MemberData(nameof(Screens))]
    public void Every_button_is_reached_the_focus_is_seen_and_back_leads_home(bool hasPad, SharkType shark, string way)
    {
        Begin(hasPad, shark);
        // An empty way yields no names, so the main menu itself is examined.
        // "BtnEquip,Bicorne,BtnBuy" makes three calls, each of which starts on the screen that the
        // one before has opened.
        foreach (var name in way.Split(',', StringSplitOptions.RemoveEmptyEntries)) Use(name);
        if (way != "") AssertFocusIsSeen();
        // The walk presses directions and never yes, so it buys and opens nothing by confirming.
        AssertAllAreReached();
        // Stops as soon as the menu is home, because one more back there would ask whether to end
        // the game. Three are enough for the deepest way listed.
        for (var i = 0; i < 3 && !IsHome; i++) { Press(back); Frames(12); }
        Assert.Equal((true, shark), (IsHome, Row.ActiveShark));
        AssertFocusIsSeen();
        // Home again, the focus must be on the button that was pressed first: for
        // "BtnOptions,BtnControls" that is BtnOptions. The sister games are left out because Use
        // opens them by a call and not by a button.
        if (way != "" && !way.StartsWith(SisterGames)) Assert.Equal(way.Split(',')[0], Chosen);
    }

    /// <summary>
    /// Being home takes three things at once: the main menu is current, no popup lies over it, and
    /// its panel is the one with the sharks.
    /// </summary>
    private static bool IsHome => MenuManager.Instance.GetCurrentMenu is UIMenu_Main menu && !PopupManager.Instance.IsPopupShowing()
        && menu.GetSubPanel() == UIMenu_Main.ESubPanel.SharkNavigator;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_strip_passes_every_item_and_the_bar_leads_to_every_group(bool hasPad)
    {
        Begin(hasPad, SharkType.reef);
        Use("BtnEquip");
        // The shop need not open at its first item, so the strip is run back to the start before
        // the items are counted off.
        for (var i = 0; i < 9 && Chosen != Shop.Items[0].id; i++) Step(left);
        // One step to the right must bring exactly the next item, so a tile that is skipped or
        // takes two steps fails at once.
        foreach (var item in Shop.Items)
        {
            Assert.Equal(item.id, Chosen);
            Step(right);
        }
        // Goes through the groups from Belly down to the one with value 0. Each round leaves the
        // strip for the bar, changes the group there and returns.
        for (var category = Category.Belly; category >= 0; category--)
        {
            Press(down);
            // Compares the groups by their order to know which way to press, and gives up after
            // three presses; the assertion below then reports the wrong group.
            for (var i = 0; i < 3 && Shop.CurrentCategory != category; i++) Press(Shop.CurrentCategory > category ? left : right);
            Seconds(0.5f);
            Press(up);
            Seconds(0.5f);
            // Coming up from the bar must land on the first item of the chosen group, not on the
            // tile that was left.
            Assert.Equal((Shop.GetCategoryItemsList(category)![0].id, category), (Chosen, Shop.CurrentCategory));
            AssertFocusIsSeen();
        }
    }

    [Theory]
    [InlineData(null, "Commando")]
    [InlineData("Bicorne", "Bicorne")]
    [InlineData("Belly Pouch", "Belly Pouch")]
    public void The_shop_opens_at_what_the_shark_wears_or_at_the_first_thing_to_wear(string? worn, string chosen)
    {
        // The item has to be in the bag before the shop opens, since its opening decides the
        // focus. With null nothing is added, and the shop opens at "Commando".
        if (worn != null) Bag.AddItemToInventory(worn, 1, true, SharkType.reef);
        Begin(hasPad: true, SharkType.reef);
        Use("BtnEquip");
        Assert.Equal(chosen, Chosen);
        AssertFocusIsSeen();
    }

    [Fact]
    public void Who_reads_again_of_what_he_has_bought_is_still_there_afterwards()
    {
        Begin(hasPad: true, SharkType.reef);
        foreach (var name in (string[])["BtnEquip", "Basic Map", "BtnBuy"]) Use(name);
        Seconds(1);
        Assert.Equal(("Basic Map", 1000), (Chosen, Purse.Coins));
        // On a map already bought, yes opens its text again and back closes it; the focus must
        // return to the same tile.
        foreach (var key in (Key[])[yes, back]) { Press(key); Seconds(1); }
        Assert.Equal("Basic Map", Chosen);
        AssertFocusIsSeen();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shark_evolves_and_is_switched_back(bool hasPad)
    {
        Sharks.PremiumCurrency = 1300;
        Begin(hasPad, SharkType.hammerhead);
        Use("BtnVaderEdu");
        Use("BtnBuyGems");
        Use("AcceptButton");
        Seconds(4);
        // Goes back until the menu is home, at most three times, since the evolution may leave
        // more than one window open.
        for (var i = 0; i < 3 && !IsHome; i++) Press(back);
        Seconds(3);
        Assert.True(Sharks.GetStats(Row.ActiveShark)!.isEvolution);
        AssertFocusIsSeen();
        AssertAllAreReached();
        // This button switches between the two looks: the first press brings back the hammerhead,
        // the next one its evolved form, with the focus staying where it is.
        Use(Menu.m_evolvedLook!.Name);
        Seconds(2);
        Assert.Equal(SharkType.hammerhead, Row.ActiveShark);
        AssertFocusIsSeen();
        // The same press again is no run.
        Press(yes);
        Seconds(2);
        Assert.Equal((SharkType.hammerheadEvolved, Menu.m_evolvedLook.Name), (Row.ActiveShark, Chosen));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void From_the_strip_the_settings_are_reached_with_the_same_shark(bool hasPad)
    {
        Begin(hasPad, SharkType.hammerhead);
        // Each row is a key and where it must lead from the strip. Right, pressed on BtnOptions,
        // returns to the strip without moving the row, so the shark stays the hammerhead
        // throughout.
        foreach (var (key, button) in ((Key, string)[])[(down, "BtnOptions"), (right, "Selector"), (down, "BtnOptions"), (yes, "BtnSound")])
        {
            Press(key);
            Seconds(0.5f);
            Assert.Equal((SharkType.hammerhead, button), (Row.ActiveShark, Chosen));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_runs_along_the_strip_stays_on_its_last_shark_until_the_next_press(bool hasPad)
    {
        Begin(hasPad, SharkType.hammerhead);
        foreach (var (key, shark, beyond) in ((Key, SharkType, string)[])
            [(left, SharkType.reef, "BtnOptions"), (right, SharkType.wereshark, "ButtonAgeHint(Clone)")])
        {
            // Twelve seconds are long enough to run to the end of the row, where the key is still
            // held for a while.
            Input.Set(key, true);
            Seconds(12);
            Input.Set(key, false);
            Frames(9);
            // Reaching the end under a held key must not carry the focus off the strip; a fresh
            // press does so below.
            Assert.Equal((shark, "Selector"), (Row.ActiveShark, Chosen));
            Press(key);
            Assert.Equal((shark, beyond), (Row.ActiveShark, Chosen));
            // The opposite key steps back onto the strip, where the next run has to begin.
            Press(key == left ? right : left);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_goes_from_shark_to_shark_by_the_arrows_stays_on_them(bool hasPad)
    {
        Begin(hasPad, SharkType.mako);
        Reach("BtnLeft");
        // From the mako the left arrow leads to the reef shark, the end of the row, where that
        // arrow vanishes and the focus has to pass to the right one. The next two presses then go
        // right, to the mako and the hammerhead.
        foreach (var (shark, arrow) in ((SharkType, string)[])[(SharkType.reef, "BtnRight"), (SharkType.mako, "BtnRight"), (SharkType.hammerhead, "BtnRight")])
        {
            Press(yes);
            Seconds(1);
            Assert.Equal((shark, arrow), (Row.ActiveShark, Chosen));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_goes_on_tapping_when_an_ability_is_full_buys_no_other(bool hasPad)
    {
        Begin(hasPad, SharkType.reef);
        Use("BtnUpgrades");
        for (var i = 0; i < 12 && Of(SharkType.reef).biteLevel < 5; i++) Press(yes);
        // Two taps too many, right after the fifth level. They must not buy speed, although the
        // focus is about to move there.
        for (var i = 0; i < 2; i++) Press(yes);
        Assert.Equal((5, 0), (Of(SharkType.reef).biteLevel, Of(SharkType.reef).speedLevel));
        // After a short rest presses count again: yes buys speed, then down and yes buy boost, one
        // level each.
        Seconds(0.5f);
        Press(yes);
        Press(down);
        Press(yes);
        Assert.Equal((1, 1), (Of(SharkType.reef).speedLevel, Of(SharkType.reef).boostLevel));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void Who_lacks_the_coins_for_an_ability_comes_back_to_it_from_the_shop(bool hasPad, bool isHasty)
    {
        Sharks.Currency = 0;
        Begin(hasPad, SharkType.reef);
        Use("BtnUpgrades");
        var abilities = PopupManager.Instance.GetCurrentPopup<Popup_BuySharkUpgrades>()!;
        Interface.Selected = abilities.m_biteAttrib!.m_button!.Thing;
        Press(yes);
        // Three frames are few enough that the shop is still on its way, so a hasty back meets the
        // wait and not the shop.
        Frames(3);
        if (isHasty) Press(back);
        Seconds(4);
        // Who presses "back" while it is on its way has called it off.
        Assert.Equal(!isHasty, PopupManager.Instance.GetCurrentPopup<Popup_IAP_Store>().Alive());
        // Only an open shop needs closing; in the hasty case another back would close the
        // abilities instead.
        if (!isHasty) Press(back);
        Seconds(1);
        // It must be the very same window, kept open underneath, and not a new one.
        Assert.Same(abilities, PopupManager.Instance.GetCurrentPopup<UIPopup>());
        Assert.Equal(abilities.m_biteAttrib.m_button.Thing, Interface.Selected);
        AssertFocusIsSeen();
    }

    [Theory]
    [InlineData(Key.Q)]
    [InlineData(Key.GamepadWest)]
    public void The_key_for_missions_opens_and_closes_them_as_in_a_run(Key key)
    {
        // The same key opens the missions and closes them again.
        foreach (var isOpen in (bool[])[true, false])
        {
            Press(key);
            Seconds(1);
            Assert.Equal(isOpen, PopupManager.Instance.GetCurrentPopup<Popup_MissionsView>().Alive());
        }
        Open();
        Seconds(1);
        Press(key);
        Assert.False(PopupManager.Instance.IsPopupShowing());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_daily_reward_is_claimed_and_left(bool hasPad)
    {
        Begin(hasPad, SharkType.reef);
        Menu.OnButton_DailyReward();
        Frames(12);
        // Walked before claiming, while the button to claim is still there.
        AssertAllAreReached();
        Use("FE_POPUP_DAILYRWD_CLAIM");
        Seconds(2.5f);
        AssertFocusIsSeen();
        Press(yes);
        Assert.Equal((true, 2100), (IsHome, Purse.Coins));
    }

    // ---- walking

    private void Begin(bool hasPad, SharkType shark)
    {
        if (hasPad)
        {
            // Gives the mapper a device by name after its routines are stopped, so the test needs
            // no gamepad plugged in.
            ZELKControllerMapper.Instance!.StopRoutines();
            ZELKControllerMapper.Instance!.LookForDevices(["Wireless Controller"], 1, static _ => false);
            (left, right, up, down) = (Key.GamepadLeft, Key.GamepadRight, Key.GamepadUp, Key.GamepadDown);
            (yes, back) = (Key.GamepadSouth, Key.GamepadEast);
        }
        // The mako and the hammerhead become playable, while the tiger can merely be bought: its
        // playLocked is left as it is.
        foreach (var owned in (SharkType[])[SharkType.mako, SharkType.hammerhead]) Of(owned).buyLocked = Of(owned).playLocked = false;
        Of(SharkType.tiger).buyLocked = false;
        Press(down);
        Reach(Menu.m_btnSharkSelectedDot!.Thing.Name);
        // Presses right alone, so the wanted shark must lie at the starting place or to the right
        // of it; the row has ends and does not wrap.
        for (var i = 0; i < 30 && Row.ActiveShark != shark; i++) Press(right);
        Seconds(1);
        Assert.Equal(shark, Row.ActiveShark);
    }

    private void Use(string name)
    {
        // No campaign is on, so the menu has no such button.
        if (name == SisterGames) MenuManager.Instance.openCrossPromotion();
        else
        {
            Reach(name);
            Frames(9);
            Press(yes);
        }
        Frames(12);
    }

    /// <summary>
    /// Brings the focus to a button or tile without pressing it, and takes no step if it is already
    /// there. Shop items lie in a row, so right is enough for them; a button may lie anywhere and
    /// is found by wandering.
    /// </summary>
    private void Reach(string name)
    {
        var isTile = Item(name) != null;
        for (var i = 0; i < MostSteps && Chosen != name; i++) if (isTile) Step(right); else Wander();
        Assert.True(Chosen == name, "Not reached: " + name);
    }

    /// <summary>Leaves each button in its four directions by turns, and so comes everywhere that keys can come.</summary>
    private void Wander()
    {
        // There left and right bring other sharks and groups.
        Key[] ways = Chosen is "Selector" or Bar ? [up, down] : [up, right, down, left];
        // The count rises before it is used, so an ordinary button is left first to the right,
        // then down, left and up, then right again. On the strip or the bar the order is down, up,
        // down.
        Step(ways[(turns[Focus] = turns.GetValueOrDefault(Focus) + 1) % ways.Length]);
    }

    /// <summary>
    /// The key is down for one frame and up for three, so each step is a fresh press and never a
    /// held key.
    /// </summary>
    private static void Step(Key key)
    {
        Input.Set(key, true);
        Frames(1);
        Input.Set(key, false);
        Frames(3);
    }

    // ---- looking

    private void AssertAllAreReached()
    {
        // Gathered once, before the first step: a button that appears during the walk is not
        // looked for.
        var missing = GUIRoot.Instance.Thing.GetAllBelow<Button>().Where(static b => b.CanUse && IsSeen(b.Thing) && !HasOtherWay(b.Thing))
            .Select(static button => button.Thing).ToHashSet();
        for (var i = 0; i < MostSteps && missing.Count > 0; i++)
        {
            Wander();
            AssertFocusIsSeen();
            // Ticked off after a step, so the button on which the walk starts counts once a step
            // ends on it.
            missing.Remove(Focus);
        }
        Assert.True(missing.Count == 0, "Not reached: " + string.Join(' ', missing.Select(static thing => thing.Name)));
    }

    /// <summary>The back button closes, the strip's frame leads to its places, the shop's bar to its groups and a tile to its buttons.</summary>
    private static bool HasOtherWay(Thing button) => button.Name == "CloseButton" || button.Name.StartsWith("Slot_")
        || button.Parent!.Name is Bar or "Wares" && button.Name != Bar || button.GetAbove<MenuEdit_ItemView>() != null;

    /// <summary>
    /// Asks whether the selection is alive before trusting Focus, which would otherwise name the
    /// root when nothing is selected.
    /// </summary>
    private static void AssertFocusIsSeen() =>
        Assert.True(Interface.IsByKeys && Interface.Selected.Alive() && IsSeen(Focus), $"The focus on '{Chosen}' is not seen");
}
