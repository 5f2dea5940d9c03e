namespace SharkTide.Engine;

/// <summary>
/// Many things that stand still, drawn as if each were an object, without the cost of objects: plants, stones, houses. Those of one
/// crowd should stand near each other, because they are looked at only when their common box is in view.
/// </summary>
public sealed class CrowdView : View
{
    /// <summary>One of them: its mesh, how it looks, and its pose in the world.</summary>
    public readonly record struct Member(Mesh Mesh, Material Material, Matrix4x4 Pose);

    /// <summary>Whatever covers less of the picture's height is left out.</summary>
    private const float Invisible = 0.006f;

    private Member[] members = [];
    private Vector4[] spheres = [];
    private Bounds box;

    public override Bounds Bounds => box;

    public ReadOnlySpan<Member> Members => members;

    public void Show(ReadOnlySpan<Member> crowd)
    {
        members = crowd.ToArray();
        spheres = new Vector4[members.Length];
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < members.Length; i++)
        {
            var own = BoxOf(members[i].Pose, members[i].Mesh.Low, members[i].Mesh.High);
            spheres[i] = new Vector4(own.Centre, own.Extents.Length());
            (low, high) = (Vector3.Min(low, own.Low), Vector3.Max(high, own.High));
        }
        box = members.Length == 0 ? default : new Bounds(low, high);
    }

    internal override void Collect(Eye eye, DrawList list)
    {
        for (var i = 0; i < members.Length; i++)
        {
            if (!eye.Sees(spheres[i])) continue;
            ref readonly var member = ref members[i];
            if (eye.ShareOfHeight(member.Mesh, member.Pose) < Invisible) continue;
            var mesh = eye.Suited(member.Mesh, member.Pose);
            for (var part = 0; part <= mesh.Parts.Length; part++) list.Add(mesh, part, member.Material, member.Pose, default, -1);
        }
    }
}
