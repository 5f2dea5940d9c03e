using System.Linq;

/// <summary>A long document, for devices without a browser.</summary>
public sealed class Popup_LegalText : UIPopup
{
    private const int LinesOfALabel = 11;

    /// <summary>Takes the first lines; copies of it take the rest.</summary>
    [Stored] public Label m_scrollLabel = null!;

    /// <summary>Lets keys and gamepad move the text.</summary>
    [Stored] public ScrollBar m_scrollBar = null!;

    public void SetScrollText(string text)
    {
        var isFirst = true;
        foreach (var lines in text.Split('\n').Chunk(LinesOfALabel))
        {
            var label = isFirst ? m_scrollLabel : Templates.Make(m_scrollLabel.Thing, under: m_scrollLabel.Thing.Parent).Get<Label>()!;
            label.Text = string.Join('\n', lines);
            label.Area.Height = label.WishHeight(label.Area.Width);
            isFirst = false;
        }
    }
}
