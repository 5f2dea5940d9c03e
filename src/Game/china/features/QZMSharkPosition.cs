namespace QZM;

/// <summary>Where the sharks stand on the edition's screens.</summary>
public static partial class QZMSharkPosition
{
    /// <summary>Back to where the camera stands for the usual menu.</summary>
    public static void resetSharkCameraPosition()
    {
        if (World.Find("SharksCamera") is { } camera) camera.LocalPosition = Vector3.Zero;
    }
}
