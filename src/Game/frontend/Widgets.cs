/// <summary>Screens are free to leave parts out: what is not there needs no change.</summary>
public static class Widgets
{
    public static void Show(Thing? part, bool isShown) { if (part.Alive()) part.On = isShown; }
    public static void Show(Component? part, bool isShown) { if (part.Alive()) part.Thing.On = isShown; }

    /// <summary>Its object keeps its place and whatever else is on it.</summary>
    public static void Enable(Component? part, bool isOn) { if (part.Alive()) part.On = isOn; }

    public static void Write(Label? label, string text) { if (label.Alive()) label.Text = text; }
}
