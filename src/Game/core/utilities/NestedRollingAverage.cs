/*
 * Averages a long run of samples through a chain of layers, each taking up to MaxSamples. Samples
 * enter at the lowest layer; a full one hands its mean to its Parent as a single sample and
 * resets. GetAverage walks up the same chain and combines what each layer holds at the time.
 */
namespace ZELK;

/// <summary>A mean over very many samples: full layers pass their mean on to the layer above.</summary>
public class NestedRollingAverage : RollingAverage
{
    private readonly int MaxSamples;

    public NestedRollingAverage(int maxSamples, NestedRollingAverage? parent)
    {
        MaxSamples = maxSamples;
        Parent = parent;
        Reset();
    }

    public NestedRollingAverage? Parent { get; }

    /// <summary>Gives the lowest layer, where samples are added; none for no layers.</summary>
    public static NestedRollingAverage? CreateRollingAverage(int numSampleLayers, int samplesPerLayer)
    {
        NestedRollingAverage? last = null;
        // Each layer takes the one made before it as Parent, so the first is the top and the last
        // the lowest.
        for (var i = 0; i < numSampleLayers; i++) last = new NestedRollingAverage(samplesPerLayer, last);
        return last;
    }

    public override void AddSample(double sample)
    {
        base.AddSample(sample);
        if (NumSamples < MaxSamples) return;
        if (Parent != null) Parent.AddSample(Average);
        else ZELKLogger.LogError($"AddSample(..) Run out of samples! {Average}");
        Reset();
    }

    public override double GetAverage()
    {
        double result = 0, count = 0, weight = 1;
        for (var layer = this; layer != null; layer = layer.Parent)
        {
            var sum = weight * layer.NumSamples * layer.Average;
            var all = count + weight * layer.NumSamples;
            if (sum > 0) result = (count * result + sum) / all;
            count = all;
            // One entry above stands for MaxSamples entries here: with 10 per layer the weights
            // run 1, 10, 100.
            weight *= layer.MaxSamples;
        }
        return result;
    }
}
