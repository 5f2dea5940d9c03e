namespace QZM;

/// <summary>One of several marks of which one is chosen, such as the dots under pages.</summary>
public sealed class Selectable : Component
{
    public event Action<Selectable>? clickedListener;

    /// <summary>How it looks when it is chosen.</summary>
    [Stored] public Colour color = Colour.White;
    [Stored] public Vector2 localScale = Vector2.One;

    private Colour initColor;
    private Vector2 initLocalScale;
    private Image image = null!;
    private int id;
    private BoolVoid? clickBlocker;

    public int ID => id;

    protected override void Wake()
    {
        image = Get<Image>()!;
        (initColor, initLocalScale) = (image.Colour, Thing.LocalScale.XY());
        setSelected(false);
    }

    public void setup(int id, BoolVoid? clickBlocker) => (this.id, this.clickBlocker) = (id, clickBlocker);

    public void setSelected(bool on)
    {
        image.Colour = on ? color : initColor;
        Thing.LocalScale = new Vector3(on ? localScale : initLocalScale, 1);
    }

    public void onClicked()
    {
        if (clickBlocker?.Invoke() == true) return;
        setSelected(true);
        clickedListener?.Invoke(this);
    }
}
