namespace SharkTide.Content.bodies.sharks;

/// <summary>What is shared by all copies of one shark: mesh, bones, clips, and where its points lie.</summary>
public sealed class SharkBody(SharkLook look, Mesh mesh, Rig rig, Dangler[] danglers, (int hip, int knee)[] legs,
    Func<Vector3, Vector3> toReal)
{
    public SharkLook Look { get; } = look;
    public Mesh Mesh { get; } = mesh;
    public Rig Rig { get; } = rig;
    public Dangler[] Danglers { get; } = danglers;

    public (int hip, int knee)[] Legs { get; } = legs;

    /// <summary>From the place on the unscaled shark (nose at x = 2) to the finished body.</summary>
    public Vector3 Place(float x, float y, float z = 0) => toReal(new Vector3(x, y, z));
}
