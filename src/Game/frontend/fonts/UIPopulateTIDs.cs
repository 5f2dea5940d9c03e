/// <summary>Fills the references to other texts inside a label once: "#{KEY}#" becomes the text of the key.</summary>
public sealed class UIPopulateTIDs : Component
{
    protected override void FirstFrame()
    {
        if (Get<Label>() is { } label) label.Text = Localization.PopulateTidsInsideText(label.Text);
    }
}
