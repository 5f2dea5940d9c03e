/// <summary>How the player holds a device that steers by tilting.</summary>
public partial class ControlCalibration : Component
{
    public static bool IsTiltEnabled;
}
