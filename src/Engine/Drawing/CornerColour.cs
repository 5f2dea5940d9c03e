namespace SharkTide.Engine;

/// <summary>A colour in four bytes, as meshes keep it and the graphics card reads it. The game holds a million of them.</summary>
public readonly struct CornerColour
{
    internal readonly uint Packed;

    private CornerColour(uint packed) => Packed = packed;

    public Colour Colour => Colour.From(new Vector4((byte)Packed, (byte)(Packed >> 8), (byte)(Packed >> 16), Packed >> 24) / 255);

    public static implicit operator CornerColour(Colour colour) => new(Corner.Pack(colour));
}
