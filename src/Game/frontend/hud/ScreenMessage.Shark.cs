/// <summary>No text hides the shark: those that float go round it, those that stand let it shine through.</summary>
public sealed partial class ScreenMessage
{
    private const float OpacityOverShark = 0, ShareOfFadePerFrame = 0.45f;

    private readonly SharkOutline shark = new();

    private void ShowShark()
    {
        foreach (var preset in standing) FadeOver(preset.Thing);
        if (m_presetInfoMiddle.Alive() && m_presetInfoMiddle.IsActive()) FadeOver(m_presetInfoMiddle.Thing);
    }

    private void FadeOver(Thing text)
    {
        if (text.GetBelow<Label>() is not { } label) return;
        var letters = LettersOf(label);
        Fade(text, shark.Parts.Exists(letters.Touches) ? OpacityOverShark : 1);
    }

    private static float Fade(Thing text, float opacity)
    {
        var group = text.GetOrAdd<Group>();
        return group.Opacity = Maths.Lerp(group.Opacity, opacity, ShareOfFadePerFrame);
    }
}
