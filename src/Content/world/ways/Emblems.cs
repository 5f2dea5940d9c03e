/*
 * Holds the signs as vector shapes and turns them into square pictures. Of chooses the shapes of
 * an area, while Chest, Treasure and Pin stand by themselves. Paint draws any set of shapes in
 * colour, with a caption from Write, and Engrave strokes the outlines of an area's sign as glowing
 * lines. Shapes are laid out on a square of 100 units, which both methods place in the middle half
 * of the picture.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.pictures;
using SkiaSharp;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world.ways;

/// <summary>The signs by which a place is known, above its portal and on the map.</summary>
internal static class Emblems
{
    private const int Size = 256;
    /// <summary>
    /// A circle of radius 46 around (50, 50), made of two half arcs, since one SVG arc that ends
    /// where it starts draws nothing.
    /// </summary>
    private const string Round = "M4 50A46 46 0 1 0 96 50A46 46 0 1 0 4 50Z";

    public static readonly Shape[] Chest =
    [
        new("M10 46C10 14 90 14 90 46Z", "#D98A3C", "#A85A20"), new("M10 46H90V86H10Z", "#B8692A", "#7A3E14"),
        new("M8 42H92V52H8Z M22 24H31V86H22Z M69 24H78V86H69Z", "#FFE680", "#F0A818"), new("M41 40H59V64H41Z", "#FFF4B8", "#FFC030"),
    ];

    public static readonly Shape[] Treasure =
        [new("M50 6L63 35L95 38L71 60L78 92L50 75L22 92L29 60L5 38L37 35Z", "#FFF2A0", "#FFA818")];

    /// <summary>
    /// The tip is at (50, 98), the middle of the lower edge, not the centre of the square.
    /// </summary>
    public static readonly Shape[] Pin = [new("M50 98L24 68C2 44 18 5 50 5C82 5 98 44 76 68Z", "#FFD040", "#FF6A14")];

    /// <summary>
    /// The disc comes first in each sign, beneath the rest. An area without a case of its own gets
    /// the last sign and raises no error.
    /// </summary>
    public static Shape[] Of(Area area) => area switch
    {
        Area.Arctic =>
        [
            new(Round, "#58C0FF", "#1C60D8"), new("M16 68L34 34L44 46L56 20L84 68Z", "#FFFFFF", "#BFE8FF"),
            new("M22 72H78L62 86H40Z", "#9CDCFF", "#60B0F0"),
        ],
        Area.VolcanoIsland =>
        [
            new(Round, "#FFB040", "#E03818"), new("M16 78L40 40H60L84 78Z", "#6A4A56", "#382430"),
            new("M40 40L30 18L44 27L50 10L57 27L71 18L60 40L63 54L54 47L48 60L44 47L36 52Z", "#FFF890", "#FF7A1F"),
        ],
        Area.Titanic =>
        [
            new(Round, "#48B8C8", "#103C80"), new("M30 26H39V48H30Z M46 24H55V48H46Z M62 26H71V48H62Z", "#FFD060", "#E88820"),
            new("M22 44H78V56H22Z", "#FFFFFF", "#D8E8F8"), new("M10 54H92L78 76H20Z", "#40485C", "#B02828"),
        ],
        Area.AlienWorld =>
        [
            new(Round, "#A048F0", "#38107C"), new("M33 48C33 20 67 20 67 48Z", "#D8FFE8", "#58F0A0"),
            new("M10 56C10 38 90 38 90 56C90 72 10 72 10 56Z", "#F0F0FF", "#8C88C0"), new("M26 57H32 M47 60H53 M68 57H74", "#FFD830", IsLine: true),
        ],
        Area.CrabCave =>
        [
            new(Round, "#FFE0A0", "#D89850"), new("M30 60L14 68 M32 68L20 80 M70 60L86 68 M68 68L80 80 M34 52L26 40 M66 52L74 40", "#B02010", IsLine: true),
            new("M26 60C26 38 74 38 74 60C74 80 26 80 26 60Z M26 44C8 38 14 18 24 18L26 30L35 20C42 30 38 42 26 44Z "
                + "M74 44C92 38 86 18 76 18L74 30L65 20C58 30 62 42 74 44Z", "#FF7048", "#D02818"),
            new("M43 53V57 M57 53V57", "#FFFFFF", IsLine: true),
        ],
        _ =>
        [
            new(Round, "#80E0FF", "#1898D8"), new("M34 66C40 50 50 30 70 22C62 38 62 52 70 66Z", "#F0F8FF", "#88A8C8"),
            new("M14 68Q26 58 38 68T62 68T86 68Q74 90 50 90T14 68Z", "#30B8F0", "#1070C8"),
        ],
    };

    /// <summary>The sign in the middle of a square picture, half as wide as that, with a caption below it or none.</summary>
    public static Picture Paint(string key, Shape[] shapes, string caption = "") => Bodies.Once($"emblem {key} {caption}", () =>
        Picture.Later(Size, Size, () =>
        {
            // The bitmap and canvas live only while the picture is being made.
            using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear(new SKColor(12, 38, 78, 0));
            // The caption is placed in pixels, so it must be written before the canvas is moved
            // and scaled. The sign is then painted over it.
            Write(canvas, caption);
            canvas.Translate(Size / 4f, Size / 4f);
            // 256 / 200 = 1.28, so 100 units become 128 pixels, from 64 to 192.
            canvas.Scale(Size / 200f);
            Drawn.Paint(canvas, shapes);
            // Bytes gives a managed copy of the pixels, which outlives the bitmap disposed here.
            return bitmap.Bytes;
        }));

    /// <summary>The same sign as light in the grooves of a stone: without its disc and its colours.</summary>
    public static Picture Engrave(Area area) => Bodies.Once($"engraved {area}", () =>
        Picture.Later(Size, Size, () =>
        {
            // The paths are only stroked, so of the disc just its circle remains, and the shapes'
            // own colours and IsLine play no part.
            using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear(new SKColor(255, 150, 60, 0));
            canvas.Translate(Size / 4f, Size / 4f);
            canvas.Scale(Size / 200f);
            using var brush = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
            // From a wide, blurred glow to a thin, sharp core. The order matters, as each pass is
            // drawn over the one before.
            foreach (var (width, blur, colour) in ((float, float, SKColor)[])
                [(8, 5, new SKColor(255, 96, 24, 110)), (3, 0.8f, new SKColor(255, 130, 50, 170)), (1.2f, 0, new SKColor(255, 200, 120, 170))])
            {
                // The last pass has no blur and thus no filter, and "using" accepts the null.
                using var soft = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
                (brush.StrokeWidth, brush.MaskFilter, brush.Color) = (width, soft, colour);
                foreach (var shape in Of(area))
                {
                    // Path data that can't be parsed gives null, and the empty path then draws
                    // nothing.
                    using var path = SKPath.ParseSvgPathData(shape.Path) ?? new SKPath();
                    canvas.DrawPath(path, brush);
                }
            }
            return bitmap.Bytes;
        }));

    private static void Write(SKCanvas canvas, string caption)
    {
        const float margin = 12;
        using var font = new SKFont(Fonts.BlackWith(caption), 44);
        // Shrinks a caption that is wider than the 232 pixels between the margins: one of 464 gets
        // half the size. Short ones keep 44, and the inner Max prevents a division by zero.
        font.Size *= MathF.Min(1, (Size - 2 * margin) / MathF.Max(1, font.MeasureText(caption)));
        using var brush = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = 10, Color = new SKColor(12, 38, 78) };
        // The dark outline goes first. Its inner half is then covered by the white letters, which
        // leaves a rim of 5 pixels that still fits into the margin.
        brush.Style = SKPaintStyle.Stroke;
        canvas.DrawText(caption, Size / 2f, Size - margin - 2, SKTextAlign.Center, font, brush);
        (brush.Style, brush.Color) = (SKPaintStyle.Fill, SKColors.White);
        canvas.DrawText(caption, Size / 2f, Size - margin - 2, SKTextAlign.Center, font, brush);
    }
}
