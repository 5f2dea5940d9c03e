/// <summary>A box that is stretched between two points.</summary>
public sealed class LineCube : Component
{
    public void Set(Vector3 p0, Vector3 p1, float thickness)
    {
        var way = p1 - p0;
        Thing.Position = p0 + way / 2;
        // It often hangs straight down, but never points into the picture.
        Thing.Rotation = Maths.Look(way, Vector3.UnitZ);
        Thing.LocalScale = new Vector3(thickness, thickness, way.Length());
    }
}
