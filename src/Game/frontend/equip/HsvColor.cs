/// <summary>Hue in degrees; saturation and brightness from 0 to 1.</summary>
public readonly record struct HsvColor(double H, double S, double V)
{
    public float normalizedH => (float)(H / 360);
    public float normalizedS => (float)S;
    public float normalizedV => (float)V;
}
