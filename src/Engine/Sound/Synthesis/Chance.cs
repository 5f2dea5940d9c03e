namespace SharkTide.Engine.Synthesis;

/// <summary>Fast random numbers for samples; one seed gives one sound, on every machine.</summary>
public sealed class Chance(int seed)
{
    private uint state = (uint)seed * 2654435761u + 0x9E3779B9u | 1;
    private float pinkA, pinkB, pinkC;

    private uint Bits()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state;
    }

    /// <summary>0 to 1.</summary>
    public float Value => (Bits() >> 8) * (1f / 16777216);

    /// <summary>White noise, -1 to 1.</summary>
    public float White => (int)Bits() * (1f / 2147483648f);

    /// <summary>Noise that falls by 3 decibels an octave.</summary>
    public float Pink()
    {
        var white = White;
        pinkA = 0.99765f * pinkA + white * 0.0990460f;
        pinkB = 0.96300f * pinkB + white * 0.2965164f;
        pinkC = 0.57000f * pinkC + white * 1.0526913f;
        return (pinkA + pinkB + pinkC + white * 0.1848f) * 0.22f;
    }

    public float Between(float low, float high) => low + (high - low) * Value;

    /// <summary>A number near one: 0.1 gives 0.9 to 1.1.</summary>
    public float Near(float spread) => 1 + White * spread;

    public T Pick<T>(ReadOnlySpan<T> from) => from[(int)(Value * from.Length) % from.Length];
}
