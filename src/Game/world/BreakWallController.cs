/// <summary>A wall that gives way to large sharks.</summary>
public partial class BreakWallController : Component
{
    public bool CanBeDestroyed(SharkType sharkType) => false;
    public void DestroyWall(Vector3 hitPosition) { }
}
