/// <summary>No text hides the living shark: those that float go round it, those that stand let it shine through.</summary>
public sealed partial class ScreenMessage
{
    private const float OpacityOverShark = 0, ShareOfFadePerFrame = 0.45f;

    /// <summary>A rush is no news that can wait, and the shark bites right then.</summary>
    private const float OpacityOfBanner = 0.25f;

    private readonly SharkOutline shark = new();

    /// <summary>News wait until they can be read. A dead shark may lie there for good, and what it died of must be read.</summary>
    private void ShowShark()
    {
        var isDead = GameLogic.player is { isDead: true };
        foreach (var text in standing)
        {
            if (text.Line == null) continue;
            if (isDead) Fade(text.Thing, 1);
            else if (FadeOver(text.Thing) && text.Urgency == Urgency.News) text.IsWaiting = true;
        }
    }

    /// <summary>Tells whether the shark is there.</summary>
    private bool FadeOver(Thing text, float opacityOverShark = OpacityOverShark)
    {
        if (text.GetBelow<Label>() is not { } label) return false;
        var letters = LettersOf(label);
        var isThere = letters.TouchesAny(shark.Parts);
        Fade(text, isThere ? opacityOverShark : 1);
        return isThere;
    }

    private static float Fade(Thing text, float opacity)
    {
        var group = text.GetOrAdd<Group>();
        return group.Opacity = Maths.Lerp(group.Opacity, opacity, ShareOfFadePerFrame);
    }
}
