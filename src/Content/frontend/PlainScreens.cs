using System.Reflection;
using Menu = MenuManager.EMenuType;
using Popup = PopupManager.EPopupType;

namespace SharkTide.Content.frontend;

/// <summary>
/// A frame with title, text and a way back for every window and menu that has no template of its own, so that whoever opens
/// one gets it. Its class is taken by name as soon as there is one.
/// </summary>
public static class PlainScreens
{
    public const string TitleKeys = "FE_SCREEN_", TextKey = "FE_SCREEN_NOT_YET";

    /// <summary>
    /// RegisterIfMissing leaves a template alone that is already there, so the special ones must be
    /// registered before this runs. Popups are covered for their mobile path.
    /// </summary>
    [Registers]
    private static void Register()
    {
        foreach (var popup in Enum.GetValues<Popup>())
        {
            Templates.RegisterIfMissing(PopupManager.PathOf(popup, isConsole: false), root => BuildPopup(root, popup));
        }
        foreach (var menu in Enum.GetValues<Menu>())
        {
            if (menu != Menu.None) Templates.RegisterIfMissing(MenuManager.PathOf(menu), root => BuildMenu(root, menu));
        }
    }

    /// <summary>What the class of a window is called.</summary>
    public static string ClassOf(Popup popup) => popup switch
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
    /// The name must be the full one, with its namespace, because Add looks it up in the assembly
    /// as it stands.
    /// </summary>
    public static string ClassOf(Menu menu) => menu switch
    {
        Menu.LoadingSpinner => nameof(Menu_LoadingSpinner),
        Menu.FirstRun => nameof(UIMenu_FirstRun),
        Menu.Main => nameof(UIMenu_Main),
        Menu.Photo => nameof(UIMenu_Photo),
        _ => "QZM." + menu,
    };

    private static T Add<T>(Thing root, string name) where T : Component, new()
    {
        // GetType gives null for an unknown name. The type must also be a true subclass and not
        // abstract, or else T itself is added. That is how nameof(UIPopup) works: UIPopup is no
        // subclass of itself, so the plain one comes.
        var type = typeof(GameAssembly).Assembly.GetType(name);
        return type != null && type.IsSubclassOf(typeof(T)) && !type.IsAbstract ? (T)root.Add(type) : root.Add<T>();
    }

    private static void BuildPopup(Thing root, Popup popup)
    {
        var content = Frames.Popup(root, Add<UIPopup>(root, ClassOf(popup)), TitleKeys + popup, new Vector2(1000, 640));
        Ui.Image(content, Icons.Bubble, new Vector2(0, 90), new Vector2(190)).IsTouchable = false;
        Frames.Text(content, TextKey, 46, new Vector2(0, -110), new Vector2(820, 140)).Wraps = true;
    }

    private static void BuildMenu(Thing root, Menu menu)
    {
        root.Add<Area>().Stretch();
        Add<UIMenu>(root, ClassOf(menu));
        var buttons = root.Add<PlainMenu>();
        Frames.Text(root, TitleKeys + menu, 110, new Vector2(0, 380), new Vector2(1400, 160), Texts.Headline, "Title");
        // These two lead into the game and have nothing to go back to, so they get a play button
        // and skip the panel and the way back.
        if (menu is Menu.Main or Menu.FirstRun)
        {
            Frames.Button(root, "FE_SCREEN_PLAY", Skin.Go, new Vector2(0, -330), new Vector2(460, 160), buttons.Play);
            return;
        }
        var panel = Ui.Panel(root, Skin.Panel, new Vector2(0, 20), new Vector2(1000, 420)).Thing;
        Ui.Image(panel, Icons.Bubble, new Vector2(0, 70), new Vector2(170)).IsTouchable = false;
        Frames.Text(panel, TextKey, 46, new Vector2(0, -110), new Vector2(820, 120)).Wraps = true;
        Ui.IconButton(root, Icons.Return, Skin.Back, Side.TopLeft.At(50, -50), 120, buttons.GoBack, "BackButton");
    }
}
