namespace SharkTide.Engine;

/// <summary>
/// A mesh that bends with bones. The bones are objects, which clips and code may turn. <see cref="Bind"/> takes their
/// present pose as the one in which the mesh was built.
/// </summary>
public sealed class SkinnedView : View
{
    public const int MostBones = 24;
    internal const int RowsPerBody = MostBones * 3 + 8;
    private const int CornersOfPose = 300;

    [Stored] public Mesh? Mesh;
    [Stored] public Thing[] Bones = [];
    [Stored] private Matrix4x4[] restPoses = [];

    /// <summary>A material of the shader "outline". It is left out while the body is see-through or cut.</summary>
    [Stored] public Material? Outline;

    private Vector4[] before = [], now = [];
    private int remembered, drawn = -9;

    /// <summary>Remembers how the bones lie now, relative to this object: the mesh follows their movement from there.</summary>
    public void Bind(Mesh mesh, params Thing[] bones)
    {
        if (bones.Length > MostBones) throw new ArgumentException($"{bones.Length} bones; {MostBones} are possible");
        Mesh = mesh;
        Bones = bones;
        restPoses = Array.ConvertAll(bones, bone =>
            Matrix4x4.Invert(bone.ToWorld, out var inverse) ? Thing.ToWorld * inverse : Matrix4x4.Identity);
    }

    /// <summary>From the mesh's fixed box, not from the pose.</summary>
    public override Bounds Bounds => Mesh == null
        ? new Bounds(Thing.Position, Thing.Position) : BoxOf(Thing.ToWorld, Mesh.Low, Mesh.High);

    /// <summary>
    /// The box round the body as it lies now, along the axes of another object. It looks at some hundred corners: nothing for every frame.
    /// </summary>
    public Bounds BoxOfPose(Thing seenFrom)
    {
        if (Mesh is not { Bones.Length: > 0 } mesh || Bones.Length == 0 || !Matrix4x4.Invert(seenFrom.ToWorld, out var there)) return default;
        Span<Matrix4x4> poses = stackalloc Matrix4x4[Bones.Length];
        for (var i = 0; i < poses.Length; i++) poses[i] = restPoses[i] * Bones[i].ToWorld * there;
        Bounds? box = null;
        for (var i = 0; i < mesh.Points.Length; i += 1 + mesh.Points.Length / CornersOfPose)
        {
            var (point, (a, b, c, d), pull) = (mesh.Points[i], mesh.Bones[i], mesh.Weights[i]);
            var at = (Vector3.Transform(point, poses[a]) * pull.X + Vector3.Transform(point, poses[b]) * pull.Y
                + Vector3.Transform(point, poses[c]) * pull.Z + Vector3.Transform(point, poses[d]) * pull.W) / (pull.X + pull.Y + pull.Z + pull.W);
            box = box?.With(at) ?? new Bounds(at, at);
        }
        return box ?? default;
    }

    internal override void Collect(Eye eye, DrawList list)
    {
        var looks = Shown;
        if (Mesh == null || Bones.Length == 0 || looks.Length == 0) return;
        Follow();
        var pose = PoseAt(eye.Between);
        var mesh = eye.Suited(Mesh, pose);
        var at = list.TakeBones();
        for (var i = 0; i < now.Length; i++) list.Bones[at + i] = Vector4.Lerp(before[i], now[i], eye.Between);
        var parts = Math.Max(mesh.Parts.Length + 1, looks.Length);
        for (var i = 0; i < parts; i++)
        {
            list.Add(mesh, Math.Min(i, mesh.Parts.Length), looks[Math.Min(i, looks.Length - 1)], pose, default, at);
        }
        if (Outline == null || looks[0].Look is not { Shader.Blending: Blending.Solid, IsCut: false }) return;
        for (var i = 0; i <= mesh.Parts.Length; i++) list.Add(mesh, i, Outline, pose, default, at);
    }

    /// <summary>How a bone carries the mesh in a picture between the last two frames.</summary>
    public Matrix4x4 BoneAt(int bone, float between)
    {
        Follow();
        var (x, y, z) = (Row(0), Row(1), Row(2));
        return new Matrix4x4(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1);

        Vector4 Row(int i) => Vector4.Lerp(before[bone * 3 + i], now[bone * 3 + i], between);
    }

    private void Follow()
    {
        drawn = Clock.FrameCount;
        if (remembered != Clock.FrameCount || now.Length == 0) RememberBones(jumps: true);
    }

    internal override bool Remember()
    {
        var jumped = TeleportCount;
        var moved = base.Remember();
        // Bones cost something, so only those of bodies in the picture are followed.
        if (Clock.FrameCount - drawn <= Window.MostFramesAtOnce) RememberBones(jumped != TeleportCount || remembered != Clock.FrameCount - 1);
        return moved;
    }

    private void RememberBones(bool jumps)
    {
        var rows = Bones.Length * 3;
        if (now.Length != rows) (before, now, jumps) = (new Vector4[rows], new Vector4[rows], true);
        (before, now) = (now, before);
        for (var i = 0; i < Bones.Length; i++)
        {
            var m = restPoses[i] * Bones[i].ToWorld;
            now[i * 3] = new Vector4(m.M11, m.M21, m.M31, m.M41);
            now[i * 3 + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
            now[i * 3 + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
        }
        var lag = LagAt(0);
        if (jumps) for (var i = 0; i < rows; i++) before[i] = now[i] + Vector4.UnitW * lag[i % 3];
        remembered = Clock.FrameCount;
    }
}
