/*
 * Goes through every popup and menu type and checks what would only show up when a player opens
 * it: missing templates, classes and parts, a wrong first selection, titles under the purse and
 * unreadable texts. Most tests gather their findings in a list and compare it with an empty text
 * at the end, so one run names all the windows at fault. Windows are made one after another in the
 * same layer, which is cleared before each.
 */
using Menu = MenuManager.EMenuType;
using Popup = PopupManager.EPopupType;

namespace SharkTide.GameTests;

public sealed class TemplateTests : Screens
{
    private static readonly string[] partsOfAWindow = ["BasePopup", "PopupContent", "Title", "CloseButton"];

    /// <summary>What the class of a window is called.</summary>
    private static string ClassOf(Popup popup) => popup switch
    {
        Popup.MessagePopup => "Popup_Message",
        Popup.IAP => "Popup_IAP_Store",
        Popup.Options_More_Settings => "Popup_options_more_settings",
        Popup.Options_Support => "Popup_Support",
        Popup.SharkInvadersChallengesInfo => nameof(UIPopup),
        Popup.DebugAskUserToLogin => "Debug_Popup_AskUserToLogin",
        _ => "Popup_" + popup,
    };

    /// <summary>
    /// Menus not named here are looked for in the QZM namespace under the name of their type.
    /// </summary>
    private static string ClassOf(Menu menu) => menu switch
    {
        Menu.LoadingSpinner => nameof(Menu_LoadingSpinner),
        Menu.FirstRun => nameof(UIMenu_FirstRun),
        Menu.Main => nameof(UIMenu_Main),
        Menu.Photo => nameof(UIMenu_Photo),
        _ => "QZM." + menu,
    };

    /// <summary>Whoever opens a window or a menu by its type has to get it, with its class and its parts.</summary>
    [Fact]
    public void Every_window_and_menu_is_complete()
    {
        var faults = new List<string>();
        foreach (var popup in Enum.GetValues<Popup>())
        {
            // A popup needs all four parts as well as its class, while the menus below are asked
            // for no parts.
            Look(popup.ToString(), Popups.GetPopupPrefab(popup), typeof(UIPopup), ClassOf(popup), partsOfAWindow);
        }
        foreach (var menu in Enum.GetValues<Menu>())
        {
            // None is a value of the enum but no menu, so it is not expected to have a template.
            if (menu != Menu.None) Look(menu.ToString(), Menus.GetMenuPrefab(menu), typeof(UIMenu), ClassOf(menu), []);
        }
        Assert.Equal("", string.Join("\n", faults));

        void Look(string name, Thing? template, Type basis, string wanted, string[] parts)
        {
            // Nothing else can be asked without a template, so this is the one finding that ends
            // the look.
            if (!template.Alive()) { faults.Add($"{name} has no template"); return; }
            Component? component = basis == typeof(UIPopup) ? template.Get<UIPopup>() : template.Get<UIMenu>();
            // A name that the assembly does not know gives null, and then only the basis is
            // checked.
            var type = typeof(UIPopup).Assembly.GetType(wanted);
            if (!component.Alive()) faults.Add($"{name} carries no {basis.Name}");
            else if (type != null && !type.IsInstanceOfType(component)) faults.Add($"{name} carries {component.GetType().Name} instead of {wanted}");
            foreach (var part in parts) if (template.FindBelow(part) == null) faults.Add($"{name} has no {part}");
            // A title that still has this text as its id was never given one.
            if (template.GetBelow<UIPopup>(withInactive: true) is { m_titleTextID: "##TITLE##" }) faults.Add($"{name} has no title");
        }
    }

    /// <summary>Who has used the mouse alone has nothing selected: the first key finds what a gamepad begins with.</summary>
    [Fact]
    public void Keys_begin_at_the_main_button_of_each_window()
    {
        var faults = new List<string>();
        foreach (var popup in Enum.GetValues<Popup>())
        {
            // Windows that name no default button have nothing to compare with.
            if (!Popups.GetPopupPrefab(popup)!.Get<UIPopup>()!.m_showDefaultButtonForConsole.Alive()) continue;
            Root.CleanPopupLayer();
            var main = Popups.OpenPopup(popup).m_showDefaultButtonForConsole!;
            Frames(4);
            // The condition below reads from the left: whether the main button is selected must
            // differ from whether it is costly. A free button that is not selected is a fault, and
            // so is a costly one that is.
            Interface.SelectFirst();
            // Where that takes money, the player has to go there himself.
            if (Interface.Selected == main == main.GetBelow<Control>()!.IsCostly) faults.Add($"{popup}: {Interface.Selected.OrNone()?.Name}");
        }
        Assert.Equal("", string.Join("\n", faults));
    }

    [Fact]
    public void No_title_lies_under_the_purse()
    {
        var coin = CurrencyManager.Instance!.m_uICurrencyScript!.m_coinsPosition!.Get<Area>()!.OnCanvas;
        Assert.DoesNotContain(Enum.GetValues<Popup>(), popup =>
        {
            Root.CleanPopupLayer();
            // The window is made from its template and not opened by the manager, and a template
            // without a ribbon passes.
            var ribbon = Templates.Make(Popups.GetPopupPrefab(popup)!, under: Root.m_popupsLayer).FindBelow("Ribbon")?.Get<Area>();
            // The bounce scales the window while it opens. At full size the ribbon is measured
            // where the player will see it at rest.
            if (ribbon.Alive() && ribbon.Thing.GetAbove<PopupBounce>() is { } bounce) bounce.Thing.LocalScale = Vector3.One;
            // Edges that only touch give an overlap without width or height, which is allowed.
            return ribbon.Alive() && ribbon.OnCanvas.And(coin) is { Width: > 0, Height: > 0 };
        });
    }

    /// <summary>Texts that are keys, or that some font cannot show, would be seen as such.</summary>
    [Fact]
    public void No_window_shows_a_key_or_an_empty_box()
    {
        var faults = new List<string>();
        foreach (var popup in Enum.GetValues<Popup>())
        {
            Root.CleanPopupLayer();
            var opened = Popups.OpenPopup(popup);
            // Hidden labels are read too, since they may be switched on later.
            foreach (var label in opened.Thing.GetAllBelow<Label>(withInactive: true)) Read(popup, label.Text);
        }
        Assert.Equal("", string.Join("\n", faults));

        void Read(Popup popup, string text)
        {
            // An underscore is always a fault. A # is one only in a text without a colour tag,
            // because the tag itself may carry it.
            if (text.Contains('_') || text.Contains('#') && !text.Contains("<color=")) faults.Add($"{popup}: {text}");
            // Goes by runes and not by chars, so that a character made of two chars is looked up
            // as one.
            foreach (var rune in text.EnumerateRunes()) if (!Fonts.CanShow(rune.Value)) faults.Add($"{popup}: nobody can show {rune} in {text}");
        }
    }
}
