namespace QZM;

/// <summary>Whenever it is switched on, makes its rectangle as large as fits into the parent's, in the same shape.</summary>
[Unplaced("pictures are made for their places")]
public sealed class ScaleInParent : Component
{
    /// <summary>It grows by no more than this factor.</summary>
    [Stored] public float max = 1;

    private Area? rectTransform, rectTransformParent;

    protected override void Wake() => (rectTransform, rectTransformParent) = (Get<Area>(), Thing.Parent?.Get<Area>());

    protected override void SwitchedOn()
    {
        if (!rectTransform.Alive() || !rectTransformParent.Alive() || rectTransform.Width * rectTransform.Height == 0) return;
        var room = Vector2.Abs(rectTransformParent.Size / rectTransform.Size);
        rectTransform.Size *= MathF.Min(max, MathF.Min(room.X, room.Y));
    }
}
