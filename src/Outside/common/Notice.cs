namespace SharkTide.Outside.common;

/// <summary>A counterpart's short message at the top of the screen. It takes no input, and a newer one replaces it.</summary>
public sealed class Notice : Component
{
    private const float Seconds = 4, FadeSeconds = 0.25f;

    private static Notice? shown;

    private float age;

    /// <summary>The one that is seen now, or null.</summary>
    public static Notice? Current => shown.OrNone();

    public string Text { get; private set; } = "";

    public static void Show(string title, string text)
    {
        if (shown.Alive()) shown.Thing.Remove();
        var root = Ui.Canvas("Notice", Sheet.Order + 1);
        root.Keep();
        var group = root.Add<Group>();
        (group.IsTouchable, group.Opacity) = (false, 0);
        var card = Ui.Panel(root, Skin.Paper, Side.Top.At(0, -24), new Vector2(980, 196)).Thing;
        Line(card, title, 42, 52).IsBold = true;
        Line(card, text, 34, -2);
        Line(card, Sheet.Disclaimer, 24, -56).Alpha = 0.6f;
        shown = root.Add<Notice>();
        shown.Text = text;
    }

    private static Label Line(Thing card, string text, float size, float y)
    {
        var label = Ui.Label(card, text, size, new Vector2(0, y), new Vector2(900, size * 1.3f), Texts.Dark);
        (label.IsRich, label.Fits) = (false, true);
        return label;
    }

    protected override void Frame()
    {
        age += Clock.RealDelta;
        Get<Group>()!.Opacity = Maths.Clamp01(MathF.Min(age, Seconds - age) / FadeSeconds);
        if (age >= Seconds) Thing.Remove();
    }
}
