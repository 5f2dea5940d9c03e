namespace SharkTide.Content.bodies;

/// <summary>Which bones move a corner of a mesh, and how strongly; the strengths sum to 1.</summary>
public readonly record struct Pull(byte A, byte B, byte C, byte D, Vector4 Weights)
{
    public static Pull One(int bone) => new((byte)bone, 0, 0, 0, Vector4.UnitX);

    /// <summary>From one bone to the next, 0 to 1.</summary>
    public static Pull Between(int a, int b, float t)
    {
        t = Maths.Clamp01(t);
        return t <= 0 ? One(a) : t >= 1 ? One(b) : new((byte)a, (byte)b, 0, 0, new Vector4(1 - t, t, 0, 0));
    }

    /// <summary>Hands a part of the whole over to one more bone. A corner has room for four.</summary>
    public Pull With(int bone, float part)
    {
        part = Maths.Clamp01(part);
        if (part <= 0) return this;
        if (part >= 1) return One(bone);
        var w = Weights * (1 - part);
        if (w.Y == 0) return this with { B = (byte)bone, Weights = w with { Y = part } };
        if (w.Z == 0) return this with { C = (byte)bone, Weights = w with { Z = part } };
        return this with { D = (byte)bone, Weights = w with { W = w.W + part } };
    }
}
