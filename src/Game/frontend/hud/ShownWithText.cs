/// <summary>A picture that means nothing by itself: it is seen only while one of the texts beside it is.</summary>
public sealed class ShownWithText : Component
{
    [Stored] public Image m_picture = null!;
    [Stored] public Label[] m_texts = [];

    protected override void AfterFrame() =>
        m_picture.On = Array.Exists(m_texts, static label => label.On && label.Thing.On && label.Text.Length > 0);
}
