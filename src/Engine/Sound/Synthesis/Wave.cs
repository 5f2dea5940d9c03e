using System.Runtime.InteropServices;

namespace SharkTide.Engine.Synthesis;

/// <summary>
/// Samples in the making. Layers are added one over the other; then the whole is filtered, levelled and closed. They lie outside the collected heap:
/// a tune takes 30 MB for a second, and is to leave no gap there. Whoever makes one disposes of it.
/// </summary>
public sealed unsafe partial class Wave : IDisposable
{
    public const int StandardRate = 44100;

    private float* left, right;

    public Span<float> Left => new(left, Length);

    /// <summary>Empty while the sound has one channel.</summary>
    public Span<float> Right => new(right, IsStereo ? Length : 0);
    public bool IsStereo => right != null;
    public int Rate { get; }
    public int Length { get; private set; }
    public float Seconds => (float)Length / Rate;

    public Wave(float seconds, bool stereo = false, int rate = StandardRate)
    {
        Rate = rate;
        Length = Math.Max(1, (int)MathF.Round(seconds * rate));
        left = Silence(Length);
        if (stereo) right = Silence(Length);
    }

    private static float* Silence(int count) => (float*)NativeMemory.AllocZeroed((nuint)count, sizeof(float));

    public void Dispose()
    {
        NativeMemory.Free(left);
        NativeMemory.Free(right);
        left = right = null;
        Length = 0;
    }

    /// <summary>Mixes another wave in; what reaches over the end is cut, or goes on at the start when it wraps.</summary>
    public Wave Add(Wave other, float at = 0, float gain = 1, float pan = 0, bool wraps = false)
    {
        var first = (int)MathF.Round(at * Rate);
        AddTo(Left, other.Left, first, gain * Math.Min(1, 1 - pan), wraps);
        if (IsStereo) AddTo(Right, other.IsStereo ? other.Right : other.Left, first, gain * Math.Min(1, 1 + pan), wraps);
        return this;
    }

    private static void AddTo(Span<float> to, ReadOnlySpan<float> from, int first, float gain, bool wraps)
    {
        if (wraps)
        {
            first = (first % to.Length + to.Length) % to.Length;
            for (int i = 0, at = first; i < from.Length; i++)
            {
                to[at] += from[i] * gain;
                if (++at == to.Length) at = 0;
            }
            return;
        }
        for (var i = Math.Max(0, -first); i < from.Length && first + i < to.Length; i++) to[first + i] += from[i] * gain;
    }

    private void Each(Action<Span<float>> change)
    {
        change(Left);
        if (IsStereo) change(Right);
    }
}
