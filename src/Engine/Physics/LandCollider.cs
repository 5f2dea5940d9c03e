namespace SharkTide.Engine;

/// <summary>
/// The triangles of a piece of scenery as one collider. Things rest on both sides of them; rays stop only at the front.
/// </summary>
public sealed class LandCollider : Collider
{
    [Stored] private Mesh? mesh;
    private LandMesh? land;
    private Vector3 builtScale;

    public Mesh? Mesh { get => mesh; set { if (mesh == value) return; mesh = value; land = null; Reshaped(); } }

    internal override Form Place(Vector3 at, Quaternion turn, Vector3 scale)
    {
        var signed = Thing.Scale;
        if (land == null || builtScale != signed) land = new LandMesh(mesh, builtScale = signed);
        return new Form { Kind = FormKind.Land, A = at, Turn = turn, Land = land };
    }
}
