namespace QZM;

/// <summary>A button of the edition that stands on one of the game's menus.</summary>
public class ButtonOnMenu : Component
{
    public UIMenu? menu;

    /// <summary>Ask once per press, and do nothing when it is so.</summary>
    public bool isMenuTouchBlocked() => menu.Alive() && menu.IsMenuTouchBlockedQZM();

    public static T doCreateOn<T>(Thing parent, UIMenu? menu, string path) where T : ButtonOnMenu
    {
        var button = Templates.Make<T>(path, under: parent) ?? throw new InvalidOperationException($"'{path}' is no {typeof(T).Name}");
        button.menu = menu;
        return button;
    }
}
