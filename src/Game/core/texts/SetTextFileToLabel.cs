/// <summary>Shows a whole text file with the texts that it refers to.</summary>
public sealed class SetTextFileToLabel : Component
{
    [Stored] public Label? m_label, m_labelText;
    [Stored] public TextAsset? m_textAsset;

    protected override void Wake()
    {
        var text = m_textAsset == null ? "" : Localization.PopulateTidsInsideText(m_textAsset.Text);
        if (m_label.Alive()) m_label.Text = text;
        if (m_labelText.Alive()) m_labelText.Text = text;
    }
}
