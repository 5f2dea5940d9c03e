/// <summary>A shaft of sunlight in the sea behind the menu; small devices do without.</summary>
public sealed class GodRayFE : Component
{
    private const float Slant = -35;

    [Stored] public float _Alpha, _Speed = 3, _CameraRange = 10, _AlphaClamp = 0.7f;

    protected override void FirstFrame()
    {
        // Below a high device the object switches itself off before a mesh is built.
        if (Deza._Instance.Alive() && PlatformUtils.Instance.deviceType < PlatformUtils.DeviceType.high)
        {
            Thing.On = false;
            return;
        }
        if (Get<MeshView>() is { } view) view.Mesh = Build();
        // The mesh is built upright, so the lean comes from turning the whole object, unlike
        // GodRay, which slants the corners.
        Thing.WorldAngles = new Vector3(0, 0, Slant);
    }

    private static Mesh Build()
    {
        // half comes out between 1 and 2, so the beam is 2 to 4 wide.
        var (length, z, half) = (Dice.Between(0, 5) + 10, Dice.Between(-1, 15), (Dice.Between(0, 2) + 2) * 0.5f);
        // Whole steps: a beam fades towards whole numbers.
        var (u, v) = (Dice.Int(0, 10), Dice.Int(0, 10));
        ReadOnlySpan<Vector2> corners = [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY];
        var mesh = new Mesh
        {
            Name = "shaft of light", Triangles = [0, 1, 2, 0, 2, 3], Normals =
                [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            Points = [new(-half, -0.5f, z), new(half, -0.5f, z), new(half, -0.5f - length, z), new(-half, -0.5f - length, z)],
            Coordinates = new Vector2[4], SecondCoordinates = new Vector2[4],
        };
        for (var i = 0; i < 4; i++)
        {
            // The two sets differ only by their own whole shift in X. With u at 3, the first set
            // runs from 3 to 4 across the beam, while Y still runs from 0 to 1.
            mesh.Coordinates[i] = corners[i] + new Vector2(u, 0);
            mesh.SecondCoordinates[i] = corners[i] + new Vector2(v, 0);
        }
        // Has to follow the setting of Points, from which the bounds come.
        mesh.MeasureBounds();
        return mesh;
    }
}
