/*
 * Allocates silent sample arrays, one or two of the same length; Right stays null for mono.
 */
namespace SharkTide.Engine;

/// <summary>Samples in the making, one or two channels.</summary>
public sealed partial class Wave
{
    public const int StandardRate = 44100;

    public float[] Left { get; private set; }
    public float[]? Right { get; private set; }
    public int Rate { get; }
    public int Length => Left.Length;
    public float Seconds => (float)Length / Rate;

    public Wave(float seconds, bool stereo = false, int rate = StandardRate)
    {
        Rate = rate;
        // At least one sample, even for zero seconds; 0.5 s at 44100 gives 22050.
        var count = Math.Max(1, (int)MathF.Round(seconds * rate));
        Left = new float[count];
        if (stereo) Right = new float[count];
    }
}
