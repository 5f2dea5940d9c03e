namespace SharkTide.Engine;

/// <summary>A direction in four bytes, as meshes keep it and the graphics card reads it; exact to a hundredth.</summary>
public readonly struct CornerNormal
{
    internal readonly uint Packed;

    private CornerNormal(uint packed) => Packed = packed;

    public Vector3 Direction => new Vector3((sbyte)Packed, (sbyte)(Packed >> 8), (sbyte)(Packed >> 16)) / 127;

    public static implicit operator CornerNormal(Vector3 direction) => new(Corner.Pack(direction));
}
