namespace SharkTide.Engine;

/// <summary>How far each bone of a body is turned, moved and grown from where it stands at rest.</summary>
public sealed class Pose
{
    internal Quaternion[] turns = [];
    internal Vector3[] moves = [];
    internal Vector3[] sizes = [];

    public int Count { get; private set; }

    /// <summary>1, or -1 when the player shows the clip mirrored; clips that bend to one side ask for it.</summary>
    public int Side { get; internal set; } = 1;

    /// <summary>Back to rest.</summary>
    internal void Clear(int count)
    {
        if (turns.Length < count)
        {
            turns = new Quaternion[count];
            moves = new Vector3[count];
            sizes = new Vector3[count];
        }
        Count = count;
        Array.Fill(turns, Quaternion.Identity, 0, count);
        Array.Fill(moves, Vector3.Zero, 0, count);
        Array.Fill(sizes, Vector3.One, 0, count);
    }

    /// <summary>Turns a bone by degrees about z, then x, then y, on top of what was set before.</summary>
    public void Turn(int bone, float x, float y, float z)
    {
        if ((uint)bone >= (uint)Count) return;
        var turn = Quaternion.CreateFromYawPitchRoll(y * Maths.ToRadians, x * Maths.ToRadians, z * Maths.ToRadians);
        turns[bone] = turns[bone] == Quaternion.Identity ? turn : turns[bone] * turn;
    }

    public void Move(int bone, Vector3 by) { if ((uint)bone < (uint)Count) moves[bone] += by; }
    public void Grow(int bone, Vector3 factor) { if ((uint)bone < (uint)Count) sizes[bone] *= factor; }
    public void Grow(int bone, float factor) => Grow(bone, new Vector3(factor));

    /// <summary>Goes this part of the way (0 to 1) to another pose.</summary>
    internal void Approach(Pose other, float part)
    {
        for (var i = 0; i < Count; i++)
        {
            turns[i] = Quaternion.Lerp(turns[i], other.turns[i], part);
            moves[i] = Vector3.Lerp(moves[i], other.moves[i], part);
            sizes[i] = Vector3.Lerp(sizes[i], other.sizes[i], part);
        }
    }
}
