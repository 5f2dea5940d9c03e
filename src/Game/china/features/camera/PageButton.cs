namespace QZM;

/// <summary>Buttons of which one is chosen. Their first child is their face, and its first child marks the chosen one.</summary>
public static class PageButton
{
    private static readonly Colour chosen = Colour.Hex("71C0C4"), other = Colour.Hex("2A6380");

    public static Colour Tint(bool isChosen) => isChosen ? chosen : other;

    public static void Mark(Thing button, bool isChosen)
    {
        var face = button.Children[0];
        (face.Get<Image>()!.Colour, face.Children[0].On) = (Tint(isChosen), isChosen);
    }
}
