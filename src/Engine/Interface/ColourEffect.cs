namespace SharkTide.Engine;

/// <summary>Changes the colours of a graphic after it was painted. All at 0 and white it changes nothing.</summary>
[Record]
public sealed class ColourEffect
{
    /// <summary>-1 is grey, 0 as painted.</summary>
    public float Saturation;
    public float Contrast;
    public float Brightness;
    public float Alpha = 1;
    public Colour Multiply = Colour.White;
    public Colour Add = Colour.Clear;

    /// <summary>Multiplies after everything else instead of before.</summary>
    public bool MultiplyLast;

    /// <summary>Replaces colours by their brightness: dark ones take the left, light ones the right end of this picture.</summary>
    public Picture? Ramp;

    /// <summary>What cannot be used.</summary>
    public static ColourEffect Grey => new() { Saturation = -0.92f, Brightness = -0.04f, Contrast = -0.25f };
}
