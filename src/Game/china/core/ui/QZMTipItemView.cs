namespace QZM;

/// <summary>One row of the sheet of rewards.</summary>
public sealed class QZMTipItemView : Component
{
    /// <summary>A reward: its words, ready to be shown, and its picture.</summary>
    public sealed class TipItem
    {
        public string info = "";
        public Sprite? sprite;
    }

    [Stored] public Image icon = null!;
    [Stored] public Label description = null!;

    public void setup(TipItem item)
    {
        icon.Sprite = item.sprite;
        icon.On = item.sprite != null;
        icon.TakeNativeSize();
        description.Text = item.info;
    }
}
