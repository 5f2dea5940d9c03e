/// <summary>The root of everything that is drawn over the scene.</summary>
public partial class GUIRoot : Component
{
    private static GUIRoot? instance;

    private bool isWaiting;

    public static GUIRoot Instance => instance.Alive() ? instance : instance = Make();

    private static GUIRoot Make()
    {
        var thing = new Thing("GUIRoot");
        thing.Keep();
        return thing.Add<GUIRoot>();
    }

    public bool EnableAudioListener { set { } }

    public Thing SetMenuLayer(Thing template, bool cleanLayer)
    {
        if (cleanLayer) CleanMenuLayer();
        return Templates.Make(template, under: Interface.Menus);
    }

    public Thing AddToTopLayer(Thing template) => Templates.Make(template, under: Interface.Top);

    public void CleanMenuLayer() { foreach (var child in new List<Thing>(Interface.Menus.Children)) child.Remove(); }
    public void CleanTopLayer() { foreach (var child in new List<Thing>(Interface.Top.Children)) child.RemoveNow(); }

    public void CleanPopupLayer()
    {
        foreach (var child in new List<Thing>(Interface.Popups.Children)) child.RemoveNow();
        PopupManager.Instance.ClearPopupsStack();
    }

    /// <summary>Shows or hides the sign that the player has to wait; tells whether it was there before.</summary>
    public bool SetSpinner(bool show)
    {
        var before = isWaiting;
        isWaiting = show;
        return before;
    }
}
