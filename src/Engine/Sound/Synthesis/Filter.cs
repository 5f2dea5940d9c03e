namespace SharkTide.Engine.Synthesis;

/// <summary>A filter whose pitch may move while it runs; every sample gives its low, middle and high part.</summary>
public struct Filter
{
    private float a, b, g, k, scale;

    public float Low { get; private set; }
    public float Band { get; private set; }
    public float High { get; private set; }

    /// <param name="hertz">Where it works.</param>
    /// <param name="narrow">0.7 is smooth, 5 sings, 30 rings.</param>
    public void Tune(float hertz, float narrow, int rate)
    {
        g = MathF.Tan(MathF.PI * Math.Clamp(hertz / rate, 0.0002f, 0.45f));
        k = 1 / narrow;
        scale = 1 / (1 + g * (g + k));
    }

    public void Pass(float input)
    {
        var high = (input - (g + k) * a - b) * scale;
        var band = g * high + a;
        a = g * high + band;
        var low = g * band + b;
        b = g * band + low;
        Low = low;
        Band = band * k;
        High = high;
    }
}
