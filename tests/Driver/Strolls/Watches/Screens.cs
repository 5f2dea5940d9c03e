namespace SharkTide.Driver;

/// <summary>The screens that lie over each other, as those see them who have to find back.</summary>
public static class Screens
{
    private const int DepthOfParts = 4;

    /// <summary>The title tells messages apart.</summary>
    public static string NameOf(UIPopup window) => window is Popup_Message ? $"{nameof(Popup_Message)} '{window.Thing.FindBelow("Title")?.Get<Label>()?.Text}'"
        : window.GetType().Name;

    public static string NameOf(Thing thing) => thing.GetAbove<UIPopup>() is { } window ? NameOf(window)
        : thing.GetAbove<UIMenu>() is { } menu ? (Moment.IsShopping ? "the shop" : menu.GetType().Name) : thing.GetAbove<Canvas>()?.Thing.Name ?? "";

    /// <summary>One number for the parts of the menu that are switched on: lists and pages of their own are among them.</summary>
    public static int Parts => PartsOf(GUIRoot.Instance.m_menusLayer);

    public static int PartsOf(Thing thing, int depth = DepthOfParts)
    {
        var sum = thing.Children.Count;
        foreach (var child in thing.Children) sum = sum * 31 + (child.On ? 1 + (depth > 0 ? PartsOf(child, depth - 1) : 0) : 0);
        return sum;
    }
}
