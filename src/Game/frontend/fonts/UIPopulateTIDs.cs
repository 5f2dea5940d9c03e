/// <summary>Fills the references to other texts inside a label once: "#{KEY}#" becomes the text of the key.</summary>
[Unplaced("labels take their texts by key, with all references filled")]
public sealed class UIPopulateTIDs : Component
{
    protected override void FirstFrame()
    {
        if (Get<Label>() is { } label) label.Text = Localization.PopulateTidsInsideText(label.Text);
    }
}
