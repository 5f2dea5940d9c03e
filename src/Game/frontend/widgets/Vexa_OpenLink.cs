/// <summary>Makes the words between {0} and {1} of its label lead to a page of the web.</summary>
[Unplaced("no text leads to the web")]
public sealed class Vexa_OpenLink : Component
{
    [Stored] public string url = "";

    protected override void FirstFrame()
    {
        if (Get<Label>() is not { } label) return;
        // Not a format: the text may hold braces of its own.
        label.Text = label.Text.Replace("{0}", $"<link=\"{url}\"><u>").Replace("{1}", "</u></link>");
        label.LinkClicked += static address => ZELKNativeBinding.OpenURL(address);
    }
}
