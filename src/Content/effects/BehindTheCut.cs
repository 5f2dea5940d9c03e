namespace SharkTide.Content.effects;

/// <summary>
/// Light that lies flat just behind the cut through the land, so that rock hides what reaches into it. It cannot follow a shark into the
/// background, and goes out there.
/// </summary>
[FrameOrder(10)]
public sealed class BehindTheCut : Component
{
    private const float Depth = 0.5f, LeastAcross = 0.3f, InBackground = 1.5f;

    /// <summary>After whoever turns its parent. In a turn towards the player it keeps its last direction.</summary>
    protected override void AfterFrame()
    {
        if (Thing.Parent is not { } parent) return;
        Get<View>()!.Visible = GameLogic.player is not { } shark || MathF.Abs(shark.position.Z) < InBackground;
        var way = parent.Right.XY();
        if (way.Length() < LeastAcross) return;
        Thing.Position = parent.Position.WithZ(Depth);
        Thing.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
    }
}
