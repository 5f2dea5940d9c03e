namespace SharkTide.Engine;

/// <summary>Where an object is: x right, y up, z away from the camera.</summary>
public sealed partial class Thing
{
    private Vector3 localPosition, localScale = Vector3.One;
    private Quaternion localRotation = Quaternion.Identity;
    private Matrix4x4 toWorld;
    private Quaternion worldRotation;
    private bool poseIsOld = true;

    /// <summary>Grows whenever this object or a parent of it was moved; physics and drawing compare it.</summary>
    public int PoseStamp { get; private set; }

    /// <summary>Grows when the object was put somewhere else, so that drawing does not slide it there.</summary>
    public int TeleportStamp { get; private set; }

    public Thing? Parent
    {
        get => parent;
        set => SetParent(value, keepWorldPose: true);
    }

    /// <summary>Moves the object below another one, keeping its pose in the world or its local one.</summary>
    public void SetParent(Thing? value, bool keepWorldPose)
    {
        if (parent == value) return;
        Arranging.ChildrenChanged(parent);
        for (var t = value; t != null; t = t.parent)
        {
            if (t == this) throw new InvalidOperationException($"{Name} cannot be put below itself");
        }
        var (position, rotation, scale) = (Position, Rotation, Scale);
        parent?.children.Remove(this);
        if (parent == null) World.RootLeft(this);
        parent = value;
        if (value != null) value.children.Add(this); else World.RootCame(this);
        Physics.DepthChanged();
        PoseChanged();
        if (keepWorldPose)
        {
            Position = position;
            Rotation = rotation;
            Scale = scale;
        }
        area?.ParentChanged(keepWorldPose);
        Arranging.ChildrenChanged(parent);
        World.RefreshActive(this);
    }

    /// <summary>Place among its siblings; later ones draw above earlier ones on a canvas.</summary>
    public int SiblingIndex
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (parent == null) return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            Arranging.ChildrenChanged(parent);
        }
    }

    public Vector3 LocalPosition
    {
        get { if (Arranging.IsDue) Arranging.Settle(); return localPosition; }
        set { if (localPosition == value) return; localPosition = value; PoseChanged(); }
    }

    /// <summary>The local position as it stands, for the rectangle that decides it.</summary>
    internal Vector3 RawPosition
    {
        get => localPosition;
        set { if (localPosition == value) return; localPosition = value; PoseChanged(); }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set { if (localRotation == value) return; localRotation = value; PoseChanged(); }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set { if (localScale == value) return; localScale = value; PoseChanged(); }
    }

    public Vector3 Position
    {
        get => parent == null ? LocalPosition : ToWorld.Translation;
        set => LocalPosition = parent == null ? value : parent.PointToLocal(value);
    }

    public Quaternion Rotation
    {
        get { if (parent == null) return localRotation; Refresh(); return worldRotation; }
        set => LocalRotation = parent == null ? value : Quaternion.Normalize(Quaternion.Conjugate(parent.Rotation) * value);
    }

    /// <summary>Scale in the world; exact as long as no turned parent is scaled unevenly.</summary>
    public Vector3 Scale
    {
        get => parent == null ? localScale : localScale * parent.Scale;
        set => LocalScale = parent == null ? value : new Vector3(
            Ratio(value.X, parent.Scale.X), Ratio(value.Y, parent.Scale.Y), Ratio(value.Z, parent.Scale.Z));
    }

    /// <summary>Degrees, applied about z, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => Maths.Angles(localRotation);
        set => LocalRotation = Maths.FromAngles(value);
    }

    public Vector3 WorldAngles
    {
        get => Maths.Angles(Rotation);
        set => Rotation = Maths.FromAngles(value);
    }

    /// <summary>Row-vector matrix from this object's space to the world.</summary>
    public Matrix4x4 ToWorld { get { Refresh(); return toWorld; } }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);
    public Vector3 PointToLocal(Vector3 world) =>
        Matrix4x4.Invert(ToWorld, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;
    public Vector3 DirectionToWorld(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 DirectionToLocal(Vector3 world) => Vector3.Transform(world, Quaternion.Conjugate(Rotation));

    /// <summary>Puts the object somewhere without drawing the way there.</summary>
    public void Teleport(Vector3 position, Quaternion? rotation = null)
    {
        Position = position;
        if (rotation is { } r) Rotation = r;
        MarkTeleported();
    }

    public void MarkTeleported()
    {
        TeleportStamp++;
        foreach (var child in children) child.MarkTeleported();
    }

    private void PoseChanged()
    {
        PoseStamp++;
        poseIsOld = true;
        for (var c = colliders; c != null; c = c.nextOnThing) Physics.Changed(c);
        foreach (var child in children) child.PoseChanged();
    }

    private void Refresh()
    {
        if (Arranging.IsDue) Arranging.Settle();
        if (!poseIsOld) return;
        poseIsOld = false;
        toWorld = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        toWorld.Translation = localPosition;
        worldRotation = localRotation;
        if (parent == null) return;
        toWorld *= parent.ToWorld;
        worldRotation = Quaternion.Normalize(parent.Rotation * localRotation);
    }

    private static float Ratio(float a, float b) => b == 0 ? 0 : a / b;
}
