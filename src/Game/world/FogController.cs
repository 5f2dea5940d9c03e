/// <summary>Colours the water by depth and area.</summary>
public sealed partial class FogController : Component
{
    /// <summary>After a jump of the camera, so that the new place has its own colours at once.</summary>
    public static void UpdateNow() { }
}
