/// <summary>No text hides the shark: those that float go round it, those that stand let it shine through.</summary>
public sealed partial class ScreenMessage
{
    private const float OpacityOverShark = 0.15f, ShareOfFadePerFrame = 0.45f;

    private void ShowShark(Rect shark)
    {
        foreach (var preset in standing) FadeOver(preset.Thing, shark);
        if (m_presetInfoMiddle.Alive() && m_presetInfoMiddle.IsActive()) FadeOver(m_presetInfoMiddle.Thing, shark);
    }

    /// <summary>Empty while there is none.</summary>
    private static Rect SharkOnCanvas()
    {
        if (GameLogic.player.OrNone() is not { } shark || GameLogic.gameCamera.OrNone()?.NorvCamera is not { } camera) return default;
        if (shark.Get<Collider>() is not { WorldBounds: var box }) return default;
        return Rect.Between(camera.WorldToScreen(box.Low.XY0()).XY(), camera.WorldToScreen(box.High.XY0()).XY());
    }

    private static void FadeOver(Thing text, Rect shark)
    {
        if (text.GetBelow<Label>() is { } label) Fade(text, LettersOf(label).Touches(shark) ? OpacityOverShark : 1);
    }

    private static float Fade(Thing text, float opacity)
    {
        var group = text.GetOrAdd<Group>();
        return group.Opacity = Maths.Lerp(group.Opacity, opacity, ShareOfFadePerFrame);
    }
}
