namespace SharkTide.Engine;

/// <summary>
/// Many things that stand still, drawn as if each were an object, without the cost of objects: plants, stones, houses. Those of one
/// crowd should stand near each other, because they are looked at only when their common box is in view.
/// </summary>
public sealed class CrowdView : View
{
    /// <summary>One of them: its mesh, how it looks, and its pose in the world.</summary>
    public readonly record struct Member(Mesh Mesh, Material Material, Matrix4x4 Pose)
    {
        /// <summary>The ground in which it stands, if that is to be seen at its foot (see <see cref="GroundOf"/>).</summary>
        public Vector4 Ground { get; init; }
    }

    /// <summary>The steps in which the colours of ground are told apart, and how high its dark reaches: all of that has room in one number.</summary>
    private const int Tones = 100, Heights = 8;

    /// <summary>Ground as a member knows it.</summary>
    /// <param name="sand">Its colour, up to 1.</param>
    /// <param name="aside">How much it rises in a metre to the right.</param>
    /// <param name="back">And away from the player.</param>
    /// <param name="height">Where the member has its place. Never 0, which would be none.</param>
    /// <param name="dark">How high little light comes to the member: in metres, at most one.</param>
    public static Vector4 GroundOf(Colour sand, float aside, float back, float height, float dark)
    {
        static int Step(float part) => (int)(Maths.Clamp01(part) * (Tones - 1));
        var high = Math.Clamp((int)(dark * Heights) - 1, 0, Heights - 1);
        var tone = ((high * Tones + Step(sand.R)) * Tones + Step(sand.G)) * Tones + Step(sand.B);
        return new Vector4(tone, aside, back, height == 0 ? 0.001f : height);
    }

    /// <summary>Whatever covers less of the picture's height is left out.</summary>
    private const float Invisible = 0.006f;

    /// <summary>
    /// How far a thing afloat may rise for the eye, for each metre that it lies behind the play. Whoever looks from deeper down does not see the
    /// surface, but may see the chain that hangs from it, whose end stays in the ground.
    /// </summary>
    private const float MostRise = 1;

    /// <summary>What stands so far back is seen through the water.</summary>
    private const float BehindPlay = 6;

    /// <summary>
    /// They float, and look so from below too: there the surface is a line in the plane of play, and without this whatever floats further
    /// back would hang far under it.
    /// </summary>
    public bool IsAfloat;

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
            if (IsAfloat) own = new Bounds(own.Low + new Vector3(0, MostRise * MathF.Min(0, own.Low.Z), 0),
                own.High + new Vector3(0, MostRise * MathF.Max(0, own.High.Z), 0));
            (low, high) = (Vector3.Min(low, own.Low), Vector3.Max(high, own.High));
        }
        box = members.Length == 0 ? default : new Bounds(low, high);
    }

    internal override void Collect(Eye eye, DrawList list)
    {
        var steepness = IsAfloat ? SteepnessOfSurface(eye) : 0;
        for (var i = 0; i < members.Length; i++)
        {
            ref readonly var member = ref members[i];
            var (pose, sphere) = (member.Pose, spheres[i]);
            if (pose.M42 - eye.Position.Y > member.Mesh.SeenFromBelow) continue;
            if (steepness > 0)
            {
                // All of the surface rises with its distance, so that what stands on an island stays on it.
                (pose.M12, pose.M22, pose.M32, pose.M42) =
                    (pose.M12 + steepness * pose.M13, pose.M22 + steepness * pose.M23, pose.M32 + steepness * pose.M33, pose.M42 + steepness * pose.M43);
                sphere += new Vector4(0, steepness * sphere.Z, 0, steepness * sphere.W);
            }
            if (!eye.Sees(sphere) || eye.ShareOfHeight(member.Mesh, pose) < Invisible) continue;
            var mesh = eye.Suited(member.Mesh, pose);
            for (var part = 0; part <= mesh.Parts.Length; part++) list.Add(mesh, part, member.Material, pose, member.Ground, -1, pose.M43 > BehindPlay);
        }
    }

    /// <summary>By how much the view from a submerged eye to the surface in the plane of play rises with each metre.</summary>
    private static float SteepnessOfSurface(Eye eye) => eye.IsPerspective ? SteepnessFrom(eye.Position, eye.Surface) : 0;

    /// <summary>The same for what stands on such things, but is no member.</summary>
    public static float SteepnessFrom(Vector3 eye, float surface) => eye.Z < 0 ? Math.Clamp((surface - eye.Y) / -eye.Z, 0, MostRise) : 0;
}
