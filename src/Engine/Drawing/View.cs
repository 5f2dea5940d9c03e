namespace SharkTide.Engine;

/// <summary>
/// Anything that can be seen: meshes, lines, trails, particles. Needs no window: without one it only answers questions.
/// </summary>
public abstract class View : Component
{
    [Stored] private Material[] materials = [];
    private bool ownsMaterials, wasMoving;
    private int poseStamp = -1, teleportStamp = -1;
    private Matrix4x4 before, now;
    private Vector3? glides;

    /// <summary>Not drawn when false; everything else goes on.</summary>
    [Stored] public bool Visible = true;

    internal int Place = -1;

    /// <summary>Grows when it was put somewhere else, or turned round, and must not be drawn on the way there.</summary>
    internal int TeleportCount;

    /// <summary>One for each part of the mesh; shared with others that hold the same ones.</summary>
    public Material[] Materials
    {
        get => materials;
        set { materials = value; ownsMaterials = false; }
    }

    /// <summary>The first material, shared with others that hold the same one.</summary>
    public Material? Material
    {
        get => materials.Length > 0 ? materials[0] : null;
        set => Materials = value == null ? [] : [value];
    }

    /// <summary>The materials as this view's own: copied when first asked for, the same ones afterwards.</summary>
    public Material[] OwnMaterials
    {
        get
        {
            if (ownsMaterials) return materials;
            ownsMaterials = true;
            return materials = Array.ConvertAll(materials, static m => m.OwnCopy());
        }
    }

    /// <summary>The first of <see cref="OwnMaterials"/>.</summary>
    public Material OwnMaterial => OwnMaterials[0];

    /// <summary>Drawn instead of the materials while it is set. They stay as they are, and whoever changes them need not know of it.</summary>
    public Material[]? Cover;

    internal Material[] Shown => Cover ?? materials;

    /// <summary>The box around it in the world, at its present pose.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>True when a part of it may be in the camera's picture. The answer needs no window.</summary>
    public bool IsIn(Camera camera) => Visible && IsRunning && camera.Sees(Bounds);

    protected internal sealed override void SwitchedOn()
    {
        poseStamp = -1;
        Stage.Enter(this);
    }

    protected internal sealed override void SwitchedOff() => Stage.Leave(this);

    /// <summary>Adds what a camera sees of it to the list of things to draw.</summary>
    internal abstract void Collect(Eye eye, DrawList list);

    /// <summary>No frame has ended since it came.</summary>
    internal bool IsNew => poseStamp < 0;

    /// <summary>Keeps the pose of this frame beside that of the last one; gives back true when its place changed.</summary>
    internal virtual bool Remember()
    {
        var (thing, way) = (Thing, glides);
        glides = null;
        if (poseStamp == thing.PoseStamp && way == null)
        {
            teleportStamp = thing.TeleportStamp;
            if (!wasMoving) return false;
            wasMoving = false;
            before = now;
            return true;
        }
        var jumps = poseStamp < 0 || teleportStamp != thing.TeleportStamp;
        poseStamp = thing.PoseStamp;
        teleportStamp = thing.TeleportStamp;
        before = now;
        now = thing.ToWorld;
        wasMoving = !jumps;
        if (jumps) before = now;
        else if (way != null || IsTurnedRound) before = now with { Translation = now.Translation - way ?? before.Translation };
        else return true;
        TeleportCount++;
        return true;
    }

    /// <summary>Half way between the two poses it would be a thin plate.</summary>
    private bool IsTurnedRound => Vector4.Dot(before.X, now.X) < 0 || Vector4.Dot(before.Y, now.Y) < 0 || Vector4.Dot(before.Z, now.Z) < 0;

    /// <summary>Leaves out how it turns in this frame: the pictures on the way only show it glide there, by so much.</summary>
    public void TurnAtOnce(Vector3 way) => glides = way;

    /// <summary>The sphere that holds it in this and the last frame.</summary>
    internal virtual Vector4 Sphere
    {
        get
        {
            var box = Bounds;
            var way = Vector3.Distance(before.Translation, now.Translation);
            return new Vector4(box.Centre, box.Extents.Length() + way);
        }
    }

    /// <summary>The pose to draw, between those of the last two frames.</summary>
    public Matrix4x4 PoseAt(float between) => wasMoving ? Matrix4x4.Lerp(before, now, between) : now;

    /// <summary>From where the game has it to where <see cref="PoseAt"/> lies.</summary>
    public Vector3 LagAt(float between) => wasMoving ? (before.Translation - now.Translation) * (1 - between) : default;

    public static Bounds BoxOf(in Matrix4x4 pose, Vector3 low, Vector3 high)
    {
        var centre = Vector3.Transform((low + high) * 0.5f, pose);
        var half = (high - low) * 0.5f;
        return Engine.Bounds.Around(centre, new Vector3(
            MathF.Abs(pose.M11) * half.X + MathF.Abs(pose.M21) * half.Y + MathF.Abs(pose.M31) * half.Z,
            MathF.Abs(pose.M12) * half.X + MathF.Abs(pose.M22) * half.Y + MathF.Abs(pose.M32) * half.Z,
            MathF.Abs(pose.M13) * half.X + MathF.Abs(pose.M23) * half.Y + MathF.Abs(pose.M33) * half.Z));
    }
}
