namespace QZM;

/// <summary>Shows the privacy policy on one page, its headings in gold.</summary>
public sealed class PrivacyView : Component
{
    [Stored] public Label text = null!;

    protected override void Wake()
    {
        const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        var lines = Array.ConvertAll(AgeGateManager.Instance.GetLegalText_PrivacyPolicy().Split('\n', Tidy),
            static line => char.IsAsciiDigit(line[0]) ? $"<b><color=#ffd05a>{line}</color></b>" : line);
        // The first line is the title, which the window has already.
        text.Text = lines is [_, .. var rest] ? string.Join('\n', rest) : "";
    }
}
