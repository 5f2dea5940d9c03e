/// <summary>The camera of a run.</summary>
public sealed partial class GameCamera : Component
{
    /// <summary>What of the plane of play is in view.</summary>
    public FastBounds2D ScreenWorldBounds;

    public Camera? NorvCamera => Get<Camera>();

    public bool IsOnScreen2D(Vector3 position) => ScreenWorldBounds.Contains(position);
}
