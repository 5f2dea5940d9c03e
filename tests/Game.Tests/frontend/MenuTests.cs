/*
 * Checks the menus, popups, spinner and margins that share one GUI root. The tests call the
 * managers directly and then let a frame pass where something has to be removed, since state
 * changes at once but old objects are looked for only a frame later. Several of them ask the same
 * question twice, because the answer depends on what was asked before.
 */
using Menu = MenuManager.EMenuType;

namespace SharkTide.GameTests;

public sealed class MenuTests : Screens
{
    [Fact]
    public void One_menu_takes_the_place_of_another()
    {
        var old = Menus.GetCurrentMenu!;
        var menu = Menus.openMenuDino()!;
        Assert.Equal((Menu.QZMMenuDino, menu), (Menus.CurrentMenuType, Menus.GetCurrentMenu));
        Frames(1);
        Assert.Equal((false, true, 1), (old.Alive(), menu.Alive(), Root.m_menusLayer.Children.Count));
        Menus.CloseMenu();
        Frames(1);
        Assert.Equal((Menu.None, 0), (Menus.CurrentMenuType, Root.m_menusLayer.Children.Count));
        // Closing when no menu is open must do no harm.
        Menus.CloseMenu();
    }

    [Fact]
    public void A_press_counts_when_nothing_stands_in_its_way()
    {
        var menu = Menus.GetCurrentMenu!;
        // The question itself has an effect: a call that finds the way free blocks the calls right
        // after it. Each obstacle below is taken away before the next one comes, so that it is
        // tested alone.
        Assert.False(menu.IsMenuTouchBlocked());
        // Presses that follow at once do not count.
        Assert.True(menu.IsMenuTouchBlocked());
        Frames(10);
        Popups.ShowNotification("!", null);
        Assert.True(menu.IsMenuTouchBlocked());
        Popups.Notification!.OnNotification_Clicked();
        Frames(1);
        menu.mIsVaderEdulving = true;
        Assert.True(menu.IsMenuTouchBlocked());
        menu.mIsVaderEdulving = false;
        Deza._FlowManager.State = FlowManager.EState.LoadingGame;
        Assert.True(menu.IsMenuTouchBlocked());
        Deza._FlowManager.State = FlowManager.EState.InGame;
        Assert.False(menu.IsMenuTouchBlocked());
        Menus.OpenPVPPointShop(MenuManager.EMenuType.Main);
        // The free answer just above has started a new short block. Ten frames let it run out, so
        // what blocks now is the shop.
        Frames(10);
        Assert.True(menu.IsMenuTouchBlocked());
    }

    [Fact]
    public void Without_the_servers_word_no_offer_opens()
    {
        Menus.tryOpenRecharge();
        // The player gets a notification with this fixed text, and the recharge menu stays closed.
        Assert.Equal(("现在没有充值活动", false), (Popups.Notification!.Message, Menus.CurrentMenuType == Menu.Menu_RechargePackage));
    }

    [Fact]
    public void A_second_root_leaves_and_the_spinner_remembers()
    {
        var root = Root;
        Templates.Make("UIPrefabs/GUIRoot");
        Frames(1);
        Assert.Same(root, Root);
        // Inactive roots are counted too, so a second one that is merely hidden would be found.
        Assert.Single(World.FindAll<GUIRoot>(withInactive: true));
        // SetSpinner returns the state before the call: turning it on twice gives false and then
        // true, turning it off twice gives true and then false.
        Assert.Equal([false, true, true, false], [root.SetSpinner(true), root.SetSpinner(true), root.SetSpinner(false), root.SetSpinner(false)]);
    }

    [Fact]
    public void A_short_wait_darkens_nothing_but_no_click_gets_through()
    {
        var sign = Root.m_spinnerLayer.GetBelow<BusySign>(withInactive: true)!.Get<Group>()!;
        var button = Message().Thing.GetBelow<Button>()!.Thing;
        Seconds(1);
        Assert.True(IsSeen(button));
        Root.SetSpinner(true);
        Frames(1);
        // The button is covered one frame after the spinner starts, while the sign itself is still
        // invisible after ten frames and in full view a second later. Blocking and darkening
        // therefore run on separate clocks.
        Assert.False(IsSeen(button));
        // So long the sign-in takes when the menu is first seen.
        Frames(9);
        Assert.Equal(0, sign.Opacity);
        Seconds(1);
        Assert.Equal(1, sign.Opacity);
    }

    [Fact]
    public void A_notch_moves_both_sides_in()
    {
        var root = Root;
        root.SetCutOutMargins(root.m_menusLayer, [40, 0, 0, 0]);
        var area = root.m_menusLayer.Get<Area>()!.OnCanvas;
        // Only the left margin is given, yet the right edge moves from 1920 to 1880 as well; the
        // height stays whole.
        Assert.Equal((40, 1880, 1080), (area.X, area.X + area.Width, area.Height));
        root.SetCutOutMarginsZELK(root.m_topLayer, [96, 96, 0, 108]);
        area = root.m_topLayer.Get<Area>()!.OnCanvas;
        // Here each side has its own margin: 1920 - 96 - 96 leaves 1728, and 1080 - 108 leaves
        // 972. Rounding takes out the small errors of scaling.
        Assert.Equal((96, 108, 1728, 972), (MathF.Round(area.X), MathF.Round(area.Y), MathF.Round(area.Width), MathF.Round(area.Height)));
    }
}
