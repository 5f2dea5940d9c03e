using System.Linq;

namespace QZM;

/// <summary>A row of cards inside a scroll view, which arrows move on, but never out of sight.</summary>
public sealed class CardStrip : Component
{
    [Stored] public SharkTide.Engine.ScrollView window = null!;

    /// <summary>The arrows beside the row. They stand higher than the buttons of the cards, but keys go from one to the other.</summary>
    [Stored] public Button back = null!, on = null!;

    private readonly EasedScroll glide = new();
    private float goal;

    /// <summary>Where the row stands when its last card is in view.</summary>
    private float Farthest => MathF.Min(0, window.Get<Area>()!.Width - window.Content!.Width);

    public void Move(float way)
    {
        var cards = window.Content!;
        goal = Math.Clamp((glide.IsRunning ? goal : cards.Offset.X) + way, Farthest, 0);
        glide.To(cards, goal);
        if (!glide.IsRunning) cards.setPos(goal);
    }

    /// <summary>Shows the card with this number first, or as far on as the row goes.</summary>
    public void Open(int card, float width)
    {
        glide.Stop();
        window.Content!.setPos(Math.Clamp(-card * width, Farthest, 0));
    }

    public bool Shows(Thing card) => window.Get<Area>()!.Contains(card.Get<Area>()!.OnCanvas.Centre);

    protected override void Frame()
    {
        glide.Step(window);
        var x = window.Content!.Offset.X;
        (back.LooksDisabled, on.LooksDisabled) = (x >= 0, x <= Farthest);
        if (back.IsSelected) back.Neighbours(right: ButtonNextTo(isAtEnd: false));
        if (on.IsSelected) on.Neighbours(left: ButtonNextTo(isAtEnd: true));
        LeadToArrows();
    }

    /// <summary>From the outermost button keys go on to the arrow: there may be more cards, all without a button.</summary>
    private void LeadToArrows()
    {
        var cards = window.Content!.Thing;
        if (Interface.Selected.OrNone()?.Get<Control>() is not { } chosen || chosen.Thing.GetAbove<CardStrip>() != this) return;
        var x = chosen.Get<Area>()!.OnCanvas.Centre.X;
        var others = cards.GetAllBelow<Control>().FindAll(CanBeChosen).ConvertAll(static control => control.Get<Area>()!.OnCanvas.Centre.X);
        chosen.Neighbours(left: others.Exists(other => other < x - 1) ? null : back, right: others.Exists(other => other > x + 1) ? null : on);
    }

    private static bool CanBeChosen(Control control) => control is { CanUse: true, Navigation: not Navigation.None };

    /// <summary>A page key presses the arrow, and keys go on from there: the card where they were may be out of sight.</summary>
    public void Turn(int way)
    {
        var arrow = way < 0 ? back : on;
        Interface.Selected = arrow.Thing;
        arrow.Click();
    }

    /// <summary>The largest of the outermost card in view that has any.</summary>
    private Control? ButtonNextTo(bool isAtEnd)
    {
        var cards = window.Content!.Thing.Children.Where(card => card.IsActive && Shows(card));
        return (isAtEnd ? cards.Reverse() : cards).Select(static card => card.GetAllBelow<Control>()
            .Where(CanBeChosen).MaxBy(static control => control.Get<Area>()!.Width)).FirstOrDefault(static control => control.Alive());
    }
}
