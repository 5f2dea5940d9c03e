namespace SharkTide.Engine;

/// <summary>How the house's texts look.</summary>
public static class Texts
{
    private static readonly Colour navy = Colour.Hex("0A335F");

    /// <summary>What a new label has: white letters and nothing else.</summary>
    public static readonly TextStyle Unstyled = new() { Name = "Unstyled", IsBold = false };

    /// <summary>White with a dark line around it: readable on everything.</summary>
    public static readonly TextStyle Plain = new() { Name = "Plain", Outline = navy, Underlay = navy, OutlineWidth = 0.07f };

    /// <summary>The name of a screen.</summary>
    public static readonly TextStyle Headline = new()
    {
        Name = "Headline",
        Gradient = (Colour.White, Colour.Hex("BDE9FF")), Outline = Colour.Hex("0A4B8C"), Underlay = Colour.Hex("073468"), OutlineWidth = 0.1f,
        UnderlayOffset = new Vector2(0, -0.08f),
    };

    /// <summary>Rewards and everything to be proud of.</summary>
    public static readonly TextStyle Golden = new()
    {
        Name = "Golden",
        Gradient = (Colour.Hex("FFF7A8"), Colour.Hex("FFB31C")), Outline = Colour.Hex("612403"), Underlay = Colour.Hex("4A1A02"), OutlineWidth = 0.1f,
        UnderlayOffset = new Vector2(0, -0.08f),
    };

    /// <summary>Warnings.</summary>
    public static readonly TextStyle Alarm = new()
    {
        Name = "Alarm",
        Gradient = (Colour.Hex("FFD0B8"), Colour.Hex("FF5030")), Outline = Colour.Hex("7A0E0A"), Underlay = Colour.Hex("560806"), OutlineWidth = 0.1f,
    };

    /// <summary>On light sheets.</summary>
    public static readonly TextStyle Dark = new() { Name = "Dark", Colour = Colour.Hex("3B2A14"), IsBold = false };

    /// <summary>Running text on dark panels.</summary>
    public static readonly TextStyle Small = new() { Name = "Small", Colour = Colour.Hex("EAF6FF"), IsBold = false };
}
