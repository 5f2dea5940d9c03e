/// <summary>Turns while the menus are made ready.</summary>
public sealed class Menu_LoadingSpinner : UIMenu
{
    private const float DegreesPerFrame = -7.5f;

    [Stored] public Vector3 axis = Vector3.UnitZ;

    protected override void Frame() => Thing.LocalRotation *= Maths.About(axis, DegreesPerFrame);
}
