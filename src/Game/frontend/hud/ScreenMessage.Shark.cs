/// <summary>No text hides the shark: one that floats goes round it, one that stands lets it shine through.</summary>
public sealed partial class ScreenMessage
{
    private const float OpacityOverShark = 0.15f, ShareOfFadePerFrame = 0.45f;

    private void KeepOffShark()
    {
        if (SharkOnCanvas() is not { } shark) return;
        foreach (var preset in m_presetsFloating ?? []) if (preset.Alive() && preset.IsActive()) MoveOff(preset, shark);
        foreach (var preset in standing) FadeOver(preset.Thing, shark);
        if (m_presetInfoMiddle.Alive() && m_presetInfoMiddle.IsActive()) FadeOver(m_presetInfoMiddle.Thing, shark);
    }

    private Bounds? SharkOnCanvas()
    {
        if (GameLogic.player.OrNone() is not { } shark || GameLogic.gameCamera.OrNone()?.NorvCamera is not { } camera) return null;
        if (shark.Get<Collider>() is not { WorldBounds: var box }) return null;
        return new Bounds(camera.WorldToScreen(box.Low.XY0()), camera.WorldToScreen(box.High.XY0()));
    }

    /// <summary>How far the letters reach into the box from the nearer side, up or down; 0 when they do not touch it.</summary>
    private static float Overlap(Label label, Bounds box)
    {
        var half = new Vector2(label.WishWidth, label.TextSize) * (label.Thing.LocalScale.X / 2);
        var way = (label.Thing.Position - box.Centre).XY();
        var depth = box.Extents.XY() + half - Vector2.Abs(way);
        return depth is { X: > 0, Y: > 0 } ? MathF.CopySign(depth.Y, way.Y) : 0;
    }

    private void MoveOff(TextPreset preset, Bounds shark)
    {
        if (preset.Label.OrNone() is not { } label) return;
        var way = Overlap(label, shark);
        if (way == 0) return;
        Push(preset, way);
        // Behind those that the shark has pushed there already.
        var row = label.TextSize * 1.1f;
        for (var step = 0; step < MostSteps && FindNear(preset, row) is { } other; step++)
        {
            Push(preset, other.Thing.LocalPosition.Y - preset.Thing.LocalPosition.Y + MathF.CopySign(row, way));
        }
    }

    private static void Push(TextPreset preset, float up) => Push(preset, new Vector2(0, up));

    private static void Push(TextPreset preset, Vector2 way)
    {
        preset.Shift += way;
        preset.Thing.LocalPosition += way.XY0();
    }

    private static void FadeOver(Thing text, Bounds shark)
    {
        if (text.GetBelow<Label>() is { } label) Fade(text, Overlap(label, shark) == 0 ? 1 : OpacityOverShark);
    }

    private static float Fade(Thing text, float opacity)
    {
        var group = text.GetOrAdd<Group>();
        return group.Opacity = Maths.Lerp(group.Opacity, opacity, ShareOfFadePerFrame);
    }
}
