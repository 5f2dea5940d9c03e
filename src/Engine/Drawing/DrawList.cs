namespace SharkTide.Engine;

/// <summary>What a shader gets for each body; the order is that of the attributes in body.glsl.</summary>
internal struct Instance
{
    public const int Size = 7 * 16;

    public Vector4 Row0, Row1, Row2, Swim, Tint, Colour, Extra;
}

/// <summary>One thing to draw: a part of a mesh, or geometry that a view writes anew for every picture.</summary>
internal struct DrawItem
{
    public Mesh? Mesh;
    public int Part;
    public SketchView? Sketch;
    public Material Material;
    public Matrix4x4 Pose;
    public Vector4 Swim;
    public Vector3 Lag;

    /// <summary>Where the bones lie among those of the picture; -1 for none.</summary>
    public int Bones;

    public Shape Shape;

    /// <summary>Mirrored bodies turn their faces the other way.</summary>
    public bool IsMirrored;

    /// <summary>Fills the picture behind everything solid.</summary>
    public bool IsScreen;
}

/// <summary>Everything that one camera draws, in the order that suits the graphics card.</summary>
internal sealed class DrawList
{
    private const int DepthSteps = 1 << 20;

    /// <summary>About four metres: what lies no farther apart than that hides little of each other, and goes in one call.</summary>
    private const int StepsBeside = 1 << 12;

    public DrawItem[] Items = new DrawItem[1024];
    public int[] Order = new int[1024];
    private ulong[] keys = new ulong[1024];
    public int Count;

    /// <summary>Bone matrices of all skinned bodies, three rows each.</summary>
    public Vector4[] Bones = new Vector4[SkinnedView.RowsPerBody * 32];
    public int BoneRows;

    /// <summary>Of whatever is added next: see <see cref="View.LagAt"/>.</summary>
    public Vector3 Lag;

    private Eye eye = null!;

    public void Begin(Eye seenBy)
    {
        eye = seenBy;
        Array.Clear(Items, 0, Count);
        Count = BoneRows = 0;
    }

    /// <param name="isScenery">Stands still behind the play: however large it is, light at its corners is enough.</param>
    public void Add(Mesh mesh, int part, Material material, in Matrix4x4 pose, Vector4 swim, int bones, bool isScenery = false)
    {
        var shape = bones >= 0 ? Shape.Bones : Shape.Plain;
        var look = material.Look;
        if (Gl.IsSoftware && look.Shader.FitsAfar(isScenery ? 0 : eye.ShareOfHeight(mesh, pose)) && !look.IsCut) shape |= Shape.Afar;
        if (Gl.IsSoftware && look.Shader.HasDeep && (look.IsSteep || eye.SeesOnlyDeep(View.BoxOf(pose, mesh.Low, mesh.High)))) shape |= Shape.Deep;
        Add(mesh, part, material, pose, swim, bones, shape);
    }

    public void Add(Mesh mesh, int part, Material material, in Matrix4x4 pose, Vector4 swim, int bones, Shape shape)
    {
        var distance = material.Look.Shader.NearestFirst
            ? eye.NearestAhead(View.BoxOf(pose, mesh.Low, mesh.High)) : eye.DistanceAhead(pose.Translation);
        ref var item = ref Next(material, distance, mesh.Buffers.Id, shape);
        item.Shape = shape;
        item.Mesh = mesh;
        item.Part = part;
        item.Pose = pose;
        item.Swim = swim;
        item.Bones = bones;
        var (x, y) = (new Vector3(pose.M11, pose.M12, pose.M13), new Vector3(pose.M21, pose.M22, pose.M23));
        item.IsMirrored = Vector3.Dot(Vector3.Cross(x, y), new Vector3(pose.M31, pose.M32, pose.M33)) < 0;
    }

    public void Add(SketchView sketch, Material material, Vector3 centre)
    {
        ref var item = ref Next(material, eye.DistanceAhead(centre), 0);
        item.Sketch = sketch;
        item.Bones = -1;
    }

    public void AddBackdrop(Material material)
    {
        ref var item = ref Next(material, 0, 0);
        item.IsScreen = true;
        item.Bones = -1;
    }

    /// <summary>Room for the matrices of one body; gives back where they begin.</summary>
    public int TakeBones()
    {
        var at = BoneRows;
        BoneRows += SkinnedView.RowsPerBody;
        if (BoneRows > Bones.Length) Array.Resize(ref Bones, Bones.Length * 2);
        return at;
    }

    public void Sort()
    {
        for (var i = 0; i < Count; i++) Order[i] = i;
        keys.AsSpan(0, Count).Sort(Order.AsSpan(0, Count));
    }

    private ref DrawItem Next(Material material, float distance, int mesh, Shape shape = Shape.Plain)
    {
        if (Count == Items.Length)
        {
            Array.Resize(ref Items, Count * 2);
            Array.Resize(ref Order, Count * 2);
            Array.Resize(ref keys, Count * 2);
        }
        var queue = (ulong)Math.Clamp(material.Queue, 0, 8191) << 51;
        var depth = (ulong)(Math.Clamp(distance / 1000 + 0.1f, 0, 0.999f) * DepthSteps);
        var look = ((ulong)(uint)material.Look.Id * (int)Shape.Deep + (uint)(shape & (Shape.Bones | Shape.Afar))) & 0x7FFF;
        var body = (ulong)(uint)mesh & 0x7FFF;
        // Solid things: like with like, and dear ones from near to far. See-through ones: from far to near.
        var shader = material.Look.Shader;
        keys[Count] = shader.Blending != Blending.Solid ? queue | (DepthSteps - depth) << 30 | look << 15 | body
            : shader.NearestFirst ? queue | depth / StepsBeside << 42 | look << 27 | body << 12 | depth % StepsBeside
            : queue | look << 36 | body << 20 | depth;
        ref var item = ref Items[Count++];
        (item.Material, item.Lag) = (material, Lag);
        return ref item;
    }
}
