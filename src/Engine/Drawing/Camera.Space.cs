namespace SharkTide.Engine;

/// <summary>The ways between the world and the screen.</summary>
public sealed partial class Camera
{
    private readonly Eye present = new();

    /// <summary>
    /// Where a point of the world lies on the screen, in canvas units from the lower left corner; z is its distance along
    /// the camera's view, negative behind it.
    /// </summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var share = WorldToView(world);
        return new Vector3(share.X * ScreenWidth, share.Y * ScreenHeight, share.Z);
    }

    /// <summary>
    /// As <see cref="WorldToScreen"/>, with x and y as shares of the picture: (0, 0) lower left, (1, 1) upper right.
    /// </summary>
    public Vector3 WorldToView(Vector3 world)
    {
        var local = Vector3.Transform(world - Thing.Position, Quaternion.Conjugate(Thing.Rotation));
        var half = HalfHeight * (IsPerspective ? MathF.Max(MathF.Abs(local.Z), 1e-5f) : 1);
        return new Vector3(local.X / (half * Aspect) * 0.5f + 0.5f, local.Y / half * 0.5f + 0.5f, local.Z);
    }

    /// <summary>
    /// The point of the world under a point of the screen (canvas units from the lower left corner) that lies z units away
    /// along the camera's view.
    /// </summary>
    public Vector3 ScreenToWorld(Vector3 screen) =>
        ViewToWorld(new Vector3(screen.X / ScreenWidth, screen.Y / ScreenHeight, screen.Z));

    /// <summary>As <see cref="ScreenToWorld"/>, with x and y as shares of the picture.</summary>
    public Vector3 ViewToWorld(Vector3 share)
    {
        var half = HalfHeight * (IsPerspective ? share.Z : 1);
        var local = new Vector3((share.X * 2 - 1) * half * Aspect, (share.Y * 2 - 1) * half, share.Z);
        return Thing.Position + Vector3.Transform(local, Thing.Rotation);
    }

    /// <summary>True when a part of the box may be in the picture; touching its edge counts.</summary>
    public bool Sees(Bounds box)
    {
        Present();
        return present.Sees(box);
    }

    /// <summary>The six planes around what it sees (left, right, below, above, near, far); their normals point inwards.</summary>
    public ReadOnlySpan<Vector4> Planes()
    {
        Present();
        return present.Planes;
    }

    private void Present() => present.Look(Thing.Position, Thing.Rotation, this, HalfHeight, Aspect);
}
