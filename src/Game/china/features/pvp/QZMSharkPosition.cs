namespace QZM;

/// <summary>Where the sharks stand on the screens of duels and trials, for a camera at the origin.</summary>
public static class QZMSharkPosition
{
    private static readonly Vector3 aside = new(4, 0, 0);

    private static QZMPVPManager Tables => QZMPVPManager.Instance;

    public static Camera? getSharkCamera() => World.Find("SharksCamera")?.Get<Camera>();

    public static void resetSharkCameraPosition()
    {
        if (getSharkCamera() is { } camera) camera.Thing.LocalPosition = Vector3.Zero;
    }

    public static Vector3 center(SharkType shark) =>
        Tables.sharkPositionLookUp.GetPosition(shark) - Tables.cameraPositionLookUp.GetPosition(shark);

    public static Vector3 left(SharkType shark) => center(shark) - aside + Tables.offsetLeft.GetPosition(shark);
    public static Vector3 right(SharkType shark) => center(shark) + aside + Tables.offsetRight.GetPosition(shark);
}
