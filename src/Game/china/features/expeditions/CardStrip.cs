namespace QZM;

/// <summary>A row of cards inside a scroll view, which arrows move on, but never out of sight.</summary>
public sealed class CardStrip : Component
{
    [Stored] public SharkTide.Engine.ScrollView window = null!;

    private readonly EasedScroll glide = new();
    private float goal;

    public void Move(float way)
    {
        var cards = window.Content!;
        var farthest = MathF.Min(0, window.Get<Area>()!.Width - cards.Width);
        goal = Math.Clamp((glide.IsRunning ? goal : cards.Offset.X) + way, farthest, 0);
        glide.To(cards, goal);
        if (!glide.IsRunning) cards.setPos(goal);
    }

    /// <summary>Shows the card with this number first, or as far on as the row goes.</summary>
    public void Open(int card, float width)
    {
        glide.Stop();
        var cards = window.Content!;
        cards.setPos(Math.Clamp(-card * width, MathF.Min(0, window.Get<Area>()!.Width - cards.Width), 0));
    }

    protected override void Frame() => glide.Step(window);
}
