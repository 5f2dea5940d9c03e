namespace SharkTide.Content.bodies.fish;

/// <summary>
/// A creature under construction: shapes, and the bones that they hang on. Lengths are those of a creature of length 1.
/// </summary>
public sealed class Puppet
{
    private readonly List<(string name, int parent, Vector3 at)> bones = [];

    public Sculptor Shape { get; } = new() { HasBones = true };

    /// <summary>Adds a bone and gives back its number; its place is measured from the creature's middle.</summary>
    public int Bone(string name, int parent, float x, float y, float z = 0)
    {
        bones.Add((name, parent, new Vector3(x, y, z)));
        return bones.Count - 1;
    }

    /// <summary>What is made from now on follows one bone.</summary>
    public Sculptor On(int bone)
    {
        Shape.Bones = _ => Pull.One(bone);
        return Shape;
    }

    /// <summary>Eyes on both sides: a white one with a dark pupil that looks a little ahead.</summary>
    public void Eyes(int bone, Vector3 at, float radius, Colour? white = null)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var gaze = new Vector3(0.3f, 0.1f, side).Unit();
            var place = at with { Z = at.Z * side };
            Shape.Cap(place, radius, gaze, 88, 8, white ?? Colour.White, white ?? Colour.White, Pull.One(bone));
            Shape.Cap(place, radius * 1.1f, gaze, 44, 6, Colour.Hex("10151E"), Colour.Hex("10151E"), Pull.One(bone));
        }
    }

    public Critter Finish(string name, float length,
        params (string name, float seconds, Wrap wrap, Action<Pose, float> set)[] clips)
    {
        Shape.Resize(length, Vector3.Zero);
        var rests = new BoneRest[bones.Count];
        for (var i = 0; i < rests.Length; i++)
        {
            var (bone, parent, at) = bones[i];
            rests[i] = new BoneRest(bone, parent, (parent < 0 ? at : at - bones[parent].at) * length);
        }
        // The functions are asked with the share of the clip that has passed.
        var made = Array.ConvertAll(clips,
            c => new Clip(c.name, c.seconds, c.wrap, (pose, time) => c.set(pose, time / c.seconds)));
        return new Critter(Shape.Build(name, length * 0.25f), new ClipSet(new Rig(rests), made), length * 0.8f);
    }
}
