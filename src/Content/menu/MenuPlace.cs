namespace SharkTide.Content.menu;

/// <summary>The room of one button of the main menu, measured from the middle of the screen.</summary>
/// <param name="Holder">The middle of the group into which the menu puts the button.</param>
internal readonly record struct MenuPlace(Vector2 Centre, Vector2 Size, Vector2 Holder = default)
{
    /// <summary>Where the button stands within its holder.</summary>
    public Vector2 Offset => Centre - Holder;

    /// <summary>The same room for a button that the menu puts into this group.</summary>
    public MenuPlace In(MenuPlace group) => this with { Holder = group.Centre };

    /// <summary>An empty rectangle in this place.</summary>
    public Area Make(Thing parent, string name) => Ui.Area(parent, name, Offset, Size);

    /// <summary>Gives the root of a widget's template this place.</summary>
    public Area Put(Thing root)
    {
        var area = root.GetOrAdd<Area>();
        (area.Size, area.Offset) = (Size, Offset);
        return area;
    }
}
