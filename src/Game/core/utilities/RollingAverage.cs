namespace ZELK;

/// <summary>The mean of all samples since the last reset.</summary>
public class RollingAverage
{
    protected double Average;

    public int NumSamples { get; protected set; }

    public virtual void AddSample(double sample)
    {
        Average = (Average * NumSamples + sample) / (NumSamples + 1);
        NumSamples++;
    }

    public virtual double GetAverage() => Average;

    public void Reset() => (Average, NumSamples) = (0, 0);
}
