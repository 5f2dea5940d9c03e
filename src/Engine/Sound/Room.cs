/*
 * Mixes the two channels to mono, feeds that to four parallel combs per ear, runs their sum
 * through two spreads in a row and adds a little of the result onto the untouched input. The delay
 * lines carry over from call to call, so one instance serves one continuous stream of left and
 * right samples in turn.
 */
namespace SharkTide.Engine;

/// <summary>A small wide echo that puts dry sounds into one place: closer in the air, longer under water.</summary>
internal sealed class Room
{
    /// <summary>
    /// In samples: at 44100 a second, 1116 to 1617 give first echoes after about 25 to 37 ms.
    /// </summary>
    private static readonly int[] combLengths = [1116, 1277, 1422, 1617];
    private static readonly int[] spreadLengths = [556, 341];
    /// <summary>
    /// Both ears get the same mono input; only these 23 extra samples, about half a millisecond,
    /// make them differ.
    /// </summary>
    private const int RightLonger = 23;

    private readonly Comb[] left = Array.ConvertAll(combLengths, static n => new Comb(n));
    private readonly Comb[] right = Array.ConvertAll(combLengths, static n => new Comb(n + RightLonger));
    private readonly Spread[] leftSpreads = Array.ConvertAll(spreadLengths, static n => new Spread(n));
    private readonly Spread[] rightSpreads = Array.ConvertAll(spreadLengths, static n => new Spread(n + RightLonger));

    public void AddTo(Span<float> samples, float submerged)
    {
        // Runs from 0.62 in air to 0.78 submerged; it must stay below 1 or the echo would never
        // die away.
        var feedback = 0.62f + 0.16f * submerged;
        var amount = 0.035f + 0.03f * submerged;
        for (var i = 0; i < samples.Length; i += 2)
        {
            var sent = (samples[i] + samples[i + 1]) * 0.5f;
            float l = 0, r = 0;
            for (var n = 0; n < left.Length; n++)
            {
                l += left[n].Pass(sent, feedback);
                r += right[n].Pass(sent, feedback);
            }
            for (var n = 0; n < leftSpreads.Length; n++)
            {
                l = leftSpreads[n].Pass(l);
                r = rightSpreads[n].Pass(r);
            }
            samples[i] += l * amount;
            samples[i + 1] += r * amount;
        }
    }

    private sealed class Comb(int length)
    {
        private readonly float[] line = new float[length];
        private int at;
        private float soft;

        public float Pass(float input, float feedback)
        {
            var output = line[at];
            // Smooths what goes round again, so each repeat is duller than the last.
            soft += (output - soft) * 0.55f;
            // The tiny constant keeps a dying echo out of the range where processors crawl.
            line[at] = input + soft * feedback + 1e-18f;
            if (++at == line.Length) at = 0;
            return output;
        }
    }

    private sealed class Spread(int length)
    {
        private readonly float[] line = new float[length];
        private int at;

        /// <summary>
        /// An input of 1 gives -1 at once, then 1, 0.5, 0.25 at intervals of the line's length.
        /// </summary>
        public float Pass(float input)
        {
            var held = line[at];
            line[at] = input + held * 0.5f;
            if (++at == line.Length) at = 0;
            return held - input;
        }
    }
}
