namespace SharkTide.Engine;

/// <summary>A bone as it stands at rest: its parent's place in the list (-1 for none) and its pose relative to it.</summary>
public readonly record struct BoneRest(string Name, int Parent, Vector3 At, Quaternion Turned)
{
    public BoneRest(string name, int parent, Vector3 at) : this(name, parent, at, Quaternion.Identity) { }
}

/// <summary>The bones of a body, parents before children. One rig serves every copy of the body.</summary>
public sealed class Rig
{
    private readonly BoneRest[] bones;

    /// <summary>Where each bone stands at rest, relative to the whole body.</summary>
    public Matrix4x4[] RestPoses { get; }

    /// <summary>Takes a corner of the resting body into the space of each bone.</summary>
    public Matrix4x4[] ToBone { get; }

    public Rig(params BoneRest[] bones)
    {
        this.bones = bones;
        RestPoses = new Matrix4x4[bones.Length];
        ToBone = new Matrix4x4[bones.Length];
        for (var i = 0; i < bones.Length; i++)
        {
            var pose = Matrix4x4.CreateFromQuaternion(bones[i].Turned) * Matrix4x4.CreateTranslation(bones[i].At);
            if (bones[i].Parent >= i) throw new ArgumentException($"Bone {bones[i].Name} stands before its parent");
            RestPoses[i] = bones[i].Parent < 0 ? pose : pose * RestPoses[bones[i].Parent];
            Matrix4x4.Invert(RestPoses[i], out ToBone[i]);
        }
    }

    public int Count => bones.Length;
    public BoneRest this[int bone] => bones[bone];

    /// <summary>Makes one object for each bone below the given one, standing at rest.</summary>
    public Thing[] MakeBones(Thing under)
    {
        var made = new Thing[bones.Length];
        for (var i = 0; i < bones.Length; i++)
        {
            var parent = bones[i].Parent < 0 ? under : made[bones[i].Parent];
            made[i] = new Thing(bones[i].Name, parent, bones[i].At) { LocalRotation = bones[i].Turned };
        }
        return made;
    }
}
