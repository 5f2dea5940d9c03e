using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>The panels that the game uses.</summary>
public sealed partial class Skin
{
    /// <summary>Start, play, on.</summary>
    public static readonly Skin Go = Button("FFD05A", "F7781C", "C04A06", "8A3204");

    /// <summary>Whatever is paid for or gives something.</summary>
    public static readonly Skin Buy = Button("A5EE72", "36AE3C", "1B7A2C", "125A20");

    /// <summary>Back, close, and everything that only leads somewhere.</summary>
    public static readonly Skin Back = Button("86DCFF", "2387E2", "125AA8", "0B3F80");

    /// <summary>What cannot be undone.</summary>
    public static readonly Skin Danger = Button("FF9A86", "E2382F", "A31A1C", "7C1010");

    /// <summary>What cannot be used.</summary>
    public static readonly Skin Cannot = Button("CBD3DA", "8D99A5", "66717D", "4A545F");

    /// <summary>The frame of menus and popups.</summary>
    public static readonly Skin Panel = new()
    {
        Top = Colour.Hex("2A7DB8"), Bottom = Colour.Hex("123F74"), Radius = 46, RimWidth = 7, Gloss = 0.25f, Text = Texts.Plain,
    };

    /// <summary>A light sheet within a panel, for much text.</summary>
    public static readonly Skin Paper = new()
    {
        Top = Colour.Hex("FFFAEC"), Bottom = Colour.Hex("F5E3BE"), Rim = Colour.Hex("E3C48D"), RimWidth = 4, Radius = 28, Shadow = 0.25f, Text = Texts.Dark,
    };

    /// <summary>A hollow within a panel.</summary>
    public static readonly Skin Well = new()
    {
        Top = Colour.Hex("0C2F58"), Bottom = Colour.Hex("12406F"), RimWidth = 0, Radius = 24, Shadow = 0, IsSunken = true, Text = Texts.Plain,
    };

    /// <summary>Round ended, dark: behind counters and bars.</summary>
    public static readonly Skin Pill = new()
    {
        Top = Colour.Hex("0D2C50"), Bottom = Colour.Hex("1A4C7E"), RimWidth = 4, Radius = 200, Shadow = 0.4f, IsSunken = true, Text = Texts.Plain,
    };

    /// <summary>A switch that is on.</summary>
    public static readonly Skin GreenPill = new()
    {
        Top = Colour.Hex("2A9A34"), Bottom = Colour.Hex("7BDE5C"), RimWidth = 4, Radius = 200, Shadow = 0.4f, IsSunken = true,
    };

    /// <summary>What is taken hold of to slide it.</summary>
    public static readonly Skin Knob = new()
    {
        Top = Colour.White, Bottom = Colour.Hex("D5E6F4"), Rim = Colour.Hex("FFFFFF"), Lip = Colour.Hex("9DB6CC"), LipHeight = 5,
        RimWidth = 3, Radius = 200, Gloss = 0.5f, Shadow = 0.55f,
    };

    /// <summary>A box that may hold a tick.</summary>
    public static readonly Skin Box = new()
    {
        Top = Colour.Hex("0D2C50"), Bottom = Colour.Hex("1A4C7E"), RimWidth = 5, Radius = 18, Shadow = 0.4f, IsSunken = true,
    };

    // What fills a bar.
    public static readonly Skin Green = Filling("B6F57C", "2DAA2E"), Blue = Filling("9BEBFF", "1583EA"), Gold = Filling("FFF09A", "FF9C12"),
        Red = Filling("FF9C80", "E0302C"), Violet = Filling("E3A8FF", "8A3CE8");

    /// <summary>A white spot for plain rectangles.</summary>
    public static readonly Sprite Block = new("block", 5, 5, static (canvas, r) =>
    {
        using var paint = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(r.Left - 1, r.Top - 1, r.Width + 2, r.Height + 2, paint);
    });

    /// <summary>Lies around the element that keys and gamepad have selected.</summary>
    internal static readonly Sprite Halo = new("halo", 140, 140, static (canvas, r) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 26, Color = new SKColor(255, 214, 60, 210) };
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        paint.MaskFilter = blur;
        canvas.DrawRoundRect(r, 52, 52, paint);
        paint.MaskFilter = null;
        paint.StrokeWidth = 16;
        paint.Color = new SKColor(92, 48, 4);
        canvas.DrawRoundRect(r, 52, 52, paint);
        (paint.StrokeWidth, paint.Color) = (10, new SKColor(255, 232, 70));
        canvas.DrawRoundRect(r, 52, 52, paint);
    })
    { Bleed = 32, Edges = new Vector4(56) };

    private static Skin Button(string top, string bottom, string lip, string line) => new()
    {
        Top = Colour.Hex(top), Bottom = Colour.Hex(bottom), Lip = Colour.Hex(lip), LipHeight = 9, Gloss = 0.8f, Radius = 40,
        Text = Texts.Plain with { Outline = Colour.Hex(line), Underlay = Colour.Hex(line), OutlineWidth = 0.08f },
    };

    private static Skin Filling(string top, string bottom) => new()
    {
        Top = Colour.Hex(top), Bottom = Colour.Hex(bottom), RimWidth = 0, Radius = 200, Shadow = 0, Gloss = 0.9f,
    };
}
