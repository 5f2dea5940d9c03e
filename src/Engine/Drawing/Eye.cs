namespace SharkTide.Engine;

/// <summary>A camera at the moment of drawing: its pose between two frames, its matrices, and what it can see.</summary>
internal sealed class Eye
{
    /// <summary>How deep the function "net" of common.glsl gives any light, and a little more.</summary>
    private const float NetReaches = 105;

    private readonly Vector4[] planes = new Vector4[6];

    /// <summary>The sides of the part of the view that something in front of the picture covers, looking into it.</summary>
    private readonly Vector4[] hidden = new Vector4[4];
    private bool hidesSome;
    private (Vector2 Low, Vector2 High) hiddenPart;

    public float Between;
    public double Time;
    public Vector3 Position, Right, Up, Forward;
    public Matrix4x4 ToScreen;
    public bool IsPerspective;

    /// <summary>Half of what is visible at distance 1 (or at all, for an orthographic one).</summary>
    public float HalfWidth, HalfHeight;

    public int Width, Height;

    /// <summary>Height of the sea's surface.</summary>
    public float Surface;

    /// <summary>Rows of a picture are counted from the top, those of the window from the bottom.</summary>
    public bool IsUpsideDown;

    public void Look(Vector3 position, Quaternion rotation, Camera camera, float halfHeight, float aspect) =>
        Look(position, rotation, camera.IsPerspective, camera.Near, camera.Far, halfHeight, aspect);

    private void Look(Vector3 position, Quaternion rotation, bool isPerspective, float near, float far, float halfHeight,
        float aspect)
    {
        Position = position;
        Right = Vector3.Transform(Vector3.UnitX, rotation);
        Up = Vector3.Transform(Vector3.UnitY, rotation);
        Forward = Vector3.Transform(Vector3.UnitZ, rotation);
        IsPerspective = isPerspective;
        (HalfWidth, HalfHeight) = (halfHeight * aspect, halfHeight);
        // The game's z grows away from the camera, OpenGL's towards it: this is the one place where it is mirrored.
        var view = new Matrix4x4(
            Right.X, Up.X, -Forward.X, 0,
            Right.Y, Up.Y, -Forward.Y, 0,
            Right.Z, Up.Z, -Forward.Z, 0,
            -Vector3.Dot(Right, position), -Vector3.Dot(Up, position), Vector3.Dot(Forward, position), 1);
        var flip = IsUpsideDown ? -1 : 1;
        var projection = IsPerspective
            ? new Matrix4x4(
                1 / HalfWidth, 0, 0, 0,
                0, flip / HalfHeight, 0, 0,
                0, 0, -(far + near) / (far - near), -1,
                0, 0, -2 * far * near / (far - near), 0)
            : new Matrix4x4(
                1 / HalfWidth, 0, 0, 0,
                0, flip / HalfHeight, 0, 0,
                0, 0, -2 / (far - near), 0,
                0, 0, -(far + near) / (far - near), 1);
        ToScreen = view * projection;
        hidesSome = false;
        FindPlanes();
    }

    /// <summary>From the origin along z.</summary>
    public void LookAhead() => Look(Vector3.Zero, Quaternion.Identity, true, 0.1f, 100, 1, 1);

    private void FindPlanes()
    {
        var m = ToScreen;
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        planes[0] = w + x;
        planes[1] = w - x;
        planes[2] = w + y;
        planes[3] = w - y;
        planes[4] = w + z;
        planes[5] = w - z;
        for (var i = 0; i < 6; i++) planes[i] /= new Vector3(planes[i].X, planes[i].Y, planes[i].Z).Length();
    }

    public ReadOnlySpan<Vector4> Planes => planes;

    /// <summary>The part of the picture that something in front of it covers, as shares; empty if there is none.</summary>
    public (Vector2 Low, Vector2 High) Hidden => hidesSome ? hiddenPart : default;

    /// <summary>Whatever lies wholly behind this part of the picture is not seen. Corners as shares of the picture, from its lower left one.</summary>
    public void Hide(Vector2 low, Vector2 high)
    {
        hidesSome = low.X < high.X && low.Y < high.Y;
        if (!hidesSome) return;
        hiddenPart = (low, high);
        var m = ToScreen;
        var (x, y, w) = (new Vector4(m.M11, m.M21, m.M31, m.M41), new Vector4(m.M12, m.M22, m.M32, m.M42), new Vector4(m.M14, m.M24, m.M34, m.M44));
        hidden[0] = x - w * (low.X * 2 - 1);
        hidden[1] = w * (high.X * 2 - 1) - x;
        hidden[2] = y - w * (low.Y * 2 - 1);
        hidden[3] = w * (high.Y * 2 - 1) - y;
        for (var i = 0; i < 4; i++) hidden[i] /= new Vector3(hidden[i].X, hidden[i].Y, hidden[i].Z).Length();
    }

    public bool Sees(in Vector4 sphere)
    {
        var at = new Vector4(sphere.X, sphere.Y, sphere.Z, 1);
        foreach (ref readonly var plane in planes.AsSpan()) if (Vector4.Dot(plane, at) < -sphere.W) return false;
        return !hidesSome || !IsHidden(at, sphere.W);
    }

    private bool IsHidden(Vector4 at, float radius)
    {
        foreach (ref readonly var side in hidden.AsSpan()) if (Vector4.Dot(side, at) < radius) return false;
        return true;
    }

    /// <summary>A box that only touches the edge of the picture is seen.</summary>
    public bool Sees(in Bounds box)
    {
        var (centre, half) = (box.Centre, box.Extents);
        foreach (ref readonly var plane in planes.AsSpan())
        {
            var normal = new Vector3(plane.X, plane.Y, plane.Z);
            if (Vector3.Dot(normal, centre) + plane.W < -Vector3.Dot(Vector3.Abs(normal), half) - 1e-4f) return false;
        }
        return true;
    }

    /// <summary>Whatever of a box is in the picture lies so deep that the net of light from the waves does not reach it.</summary>
    public bool SeesOnlyDeep(in Bounds box)
    {
        // Of the two planes that cut the view above and below, the upper one looks down.
        var roof = planes[2].Y < planes[3].Y ? planes[2] : planes[3];
        var top = box.High.Y;
        if (roof.Y < -0.1f)
        {
            var highest = roof.W + Math.Max(roof.X * box.Low.X, roof.X * box.High.X) + Math.Max(roof.Z * box.Low.Z, roof.Z * box.High.Z);
            top = Math.Min(top, highest / -roof.Y);
        }
        return Surface - top > NetReaches;
    }

    /// <summary>Where a height in the plane of play lies in the picture: 0 at the lower edge, 1 at the upper one.</summary>
    public float HeightInPicture(float y)
    {
        var point = new Vector3(Position.X, y, 0) - Position;
        var distance = IsPerspective ? Math.Max(0.01f, Vector3.Dot(point, Forward)) : 1;
        return Vector3.Dot(point, Up) / (distance * HalfHeight) * 0.5f + 0.5f;
    }

    public float DistanceAhead(Vector3 point) => Vector3.Dot(point - Position, Forward);

    public float NearestAhead(in Bounds box) => DistanceAhead(box.Centre) - Vector3.Dot(Vector3.Abs(Forward), box.Extents);

    /// <summary>How much of the picture's height a mesh covers, roughly.</summary>
    public float ShareOfHeight(Mesh mesh, in Matrix4x4 pose)
    {
        var half = (mesh.High - mesh.Low).Length() * 0.5f * new Vector3(pose.M11, pose.M12, pose.M13).Length();
        var distance = IsPerspective ? Math.Max(0.01f, DistanceAhead(pose.Translation)) : 1;
        return half / (distance * HalfHeight);
    }

    /// <summary>The simplest version of a mesh that is good enough for its size in the picture.</summary>
    public Mesh Suited(Mesh mesh, in Matrix4x4 pose)
    {
        // A graphics card has triangles to spare, and its pictures are larger.
        var share = ShareOfHeight(mesh, pose) * (Gl.IsSoftware ? 1 : 2);
        while (share < mesh.SimplerBelow && mesh.NextSimpler is { } simpler) mesh = simpler;
        return mesh;
    }
}
