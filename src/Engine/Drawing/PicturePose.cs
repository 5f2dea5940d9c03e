namespace SharkTide.Engine;

/// <summary>A body lies otherwise than the game knows it, but only for pictures: before anybody else looks, it is back to the bit.</summary>
public abstract class PicturePose : Component
{
    private readonly List<(Thing Part, Vector3 Position, Quaternion Rotation)> moved = [];

    protected internal override void SwitchedOn() => Stage.Posing += Lie;
    protected internal override void SwitchedOff() => Stage.Posing -= Lie;

    /// <summary>Called before each picture. Whatever it moves is told to <see cref="Keep"/> first.</summary>
    protected abstract void Pose();

    protected void Keep(Thing part) => moved.Add((part, part.LocalPosition, part.LocalRotation));

    private void Lie(bool forPicture)
    {
        if (forPicture) { if (moved.Count == 0) Pose(); return; }
        foreach (var (part, position, rotation) in moved) if (part.Alive()) (part.LocalPosition, part.LocalRotation) = (position, rotation);
        moved.Clear();
    }
}
