namespace SharkTide.Engine;

/// <summary>
/// Its element is placed over something in the scene anew in every frame, flies, or is the content of a list. Like the scene, it is drawn between
/// the last two frames.
/// </summary>
[FrameOrder(1000)]
public sealed class Afloat : Component
{
    /// <summary>However far a list leaps, it is seen to come from no further away: what was seen there may be gone.</summary>
    private const float Farthest = 300;

    /// <summary>It moves in its parent, as the content of a list does, and goes with it at once when that moves, too.</summary>
    [Stored] public bool IsWithinParent;

    private Vector2 before, now;
    private int teleports;

    private Vector2 Place => (IsWithinParent ? Thing.LocalPosition : Thing.Position).XY();

    /// <summary>From where it lies to where it is drawn.</summary>
    internal Vector2 Lag
    {
        get
        {
            var lag = (before - now) * (1 - Stage.Between);
            if (!IsWithinParent) return lag;
            lag += Thing.Parent!.Get<ScrollView>()?.Ahead ?? default;
            return Vector3.TransformNormal(lag.XY0(), Thing.Parent.ToWorld).XY();
        }
    }

    /// <summary>It is seen here at once, and on its way from here on.</summary>
    internal void SetOut() => now = Place;

    protected internal override void SwitchedOn() => (before, teleports) = (now, -1);

    protected internal override void AfterFrame()
    {
        (before, now) = (now, Place);
        if (teleports != Thing.TeleportStamp) (before, teleports) = (now, Thing.TeleportStamp);
        if (IsWithinParent) before = Vector2.Clamp(before, now - new Vector2(Farthest), now + new Vector2(Farthest));
    }
}
