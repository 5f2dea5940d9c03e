namespace SharkTide.Engine.Synthesis;

/// <summary>
/// Samples in the making. Layers are added one over the other; then the whole is filtered, levelled and closed.
/// </summary>
public sealed partial class Wave
{
    public const int StandardRate = 44100;

    public float[] Left { get; private set; }

    /// <summary>Null while the sound has one channel.</summary>
    public float[]? Right { get; private set; }
    public int Rate { get; }
    public int Length => Left.Length;
    public float Seconds => (float)Length / Rate;

    public Wave(float seconds, bool stereo = false, int rate = StandardRate)
    {
        Rate = rate;
        var count = Math.Max(1, (int)MathF.Round(seconds * rate));
        Left = new float[count];
        if (stereo) Right = new float[count];
    }

    /// <summary>Mixes another wave in; what reaches over the end is cut, or goes on at the start when it wraps.</summary>
    public Wave Add(Wave other, float at = 0, float gain = 1, float pan = 0, bool wraps = false)
    {
        var first = (int)MathF.Round(at * Rate);
        var (left, right) = (gain * Math.Min(1, 1 - pan), gain * Math.Min(1, 1 + pan));
        AddTo(Left, other.Left, first, left, wraps);
        if (Right != null) AddTo(Right, other.Right ?? other.Left, first, right, wraps);
        return this;
    }

    private static void AddTo(float[] to, float[] from, int first, float gain, bool wraps)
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

    private void Each(Action<float[]> change)
    {
        change(Left);
        if (Right != null) change(Right);
    }
}
