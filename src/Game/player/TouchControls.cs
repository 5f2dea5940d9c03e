/// <summary>Steering by touch.</summary>
public partial class TouchControls : Component
{
    public void ReleaseTouch(bool force) { }
}
