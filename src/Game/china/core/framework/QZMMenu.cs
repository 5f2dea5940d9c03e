namespace QZM;

/// <summary>A panel of the edition that belongs to a menu and goes with it.</summary>
public class QZMMenu : Component
{
    public UIMenu? menu { get; set; }

    /// <summary>Puts the panel on the layer of the menus; none when there is no such template.</summary>
    public static Thing? createOnMenu(string menuName, UIMenu menuUI)
    {
        if (Templates.Get(menuName) is not { } template) return null;
        var panel = GUIRoot.Instance.instantiateOnMenuLayer(template);
        panel.GetOrAdd<QZMMenu>().menu = menuUI;
        return panel;
    }

    /// <summary>Every button asks this first, once per press. A panel whose menu has gone answers no more.</summary>
    public bool IsMenuTouchBlocked() => !menu.Alive() || menu.IsMenuTouchBlocked();
}
