/// <summary>No text hides the shark: one that floats goes round it, one that stands lets it shine through.</summary>
public sealed partial class ScreenMessage
{
    private const float OpacityOverShark = 0.2f, MarginAroundShark = 8;

    private View? sharkView;

    private void KeepOffShark()
    {
        if (SharkOnCanvas() is not { } shark) return;
        foreach (var preset in m_presetsFloating ?? []) if (preset.Alive() && preset.IsActive()) MoveOff(preset, shark);
        foreach (var preset in standing) FadeOver(preset.Thing, shark);
        if (m_presetInfoMiddle.Alive() && m_presetInfoMiddle.IsActive()) FadeOver(m_presetInfoMiddle.Thing, shark);
        if (HasBanner) FadeOver(m_presetBigGoldRush!.Thing, shark);
    }

    private Bounds? SharkOnCanvas()
    {
        if (GameLogic.player.OrNone() is not { } shark || GameLogic.gameCamera.OrNone()?.NorvCamera is not { } camera) return null;
        if (!sharkView.Alive()) sharkView = shark.Thing.GetBelow<SkinnedView>();
        if (!sharkView.Alive()) return null;
        var (box, margin) = (sharkView.Bounds, new Vector3(MarginAroundShark));
        return new Bounds(camera.WorldToScreen(box.Low.XY0()) - margin, camera.WorldToScreen(box.High.XY0()) + margin);
    }

    /// <summary>How far the letters reach into the box from the nearer side, up or down; 0 when they do not touch it.</summary>
    private static float Overlap(Label label, Bounds box)
    {
        var half = new Vector2(label.WishWidth, label.TextSize) * (label.Thing.LocalScale.X / 2);
        var way = (label.Thing.Position - box.Centre).XY();
        var depth = box.Extents.XY() + half - Vector2.Abs(way);
        return depth is { X: > 0, Y: > 0 } ? MathF.CopySign(depth.Y, way.Y) : 0;
    }

    private static void MoveOff(TextPreset preset, Bounds shark)
    {
        if (preset.Label.OrNone() is not { } label || preset.m_velocity == Vector3.Zero) return;
        var way = Overlap(label, shark);
        preset.Shift.Y += way;
        preset.Thing.LocalPosition += new Vector3(0, way, 0);
    }

    private static void FadeOver(Thing text, Bounds shark)
    {
        if (text.GetBelow<Label>() is not { } label) return;
        var group = text.GetOrAdd<Group>();
        group.Opacity = Maths.Lerp(group.Opacity, Overlap(label, shark) == 0 ? 1 : OpacityOverShark, ShareOfWayPerFrame);
    }
}
