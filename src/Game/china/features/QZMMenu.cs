namespace QZM;

/// <summary>A panel of the edition that belongs to a menu and goes with it.</summary>
public partial class QZMMenu : Component
{
    public UIMenu? Menu { get; private set; }

    /// <summary>Puts the panel on the layer of the menus; none when there is no such template.</summary>
    public static Thing? createOnMenu(string path, UIMenu menu)
    {
        if (Templates.Get(path) is not { } template) return null;
        var panel = GUIRoot.Instance.instantiateOnMenuLayer(template);
        panel.GetOrAdd<QZMMenu>().Menu = menu;
        return panel;
    }
}
