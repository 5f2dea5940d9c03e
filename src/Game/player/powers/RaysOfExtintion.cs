/// <summary>Three sweeping rays in a gold rush. They do not shine yet.</summary>
public sealed class RaysOfExtintion : Component
{
    public void ActivateRaysOfExtintion(bool value) { }
}
