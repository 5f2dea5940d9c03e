/*
 * Paints the sea chart, the notice board and small views of places straight onto a Skia canvas,
 * beside two plain signs made by Drawn.Picture. PaintChart and PaintBoard are handed to their
 * sprites as painters, and View wraps a sky, a sea and a list of outlines in a painter of the same
 * kind. They all come down to two helpers: Shade fills a rectangle with a vertical gradient, and
 * Draw fills or strokes an SVG path. Nothing is layered but by order of calls, so what is painted
 * later lies on top. Colours for these helpers are hex digits without a hash sign, and an optional
 * last pair is the opacity.
 */
using SharkTide.Content.bodies;
using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>The old sea chart with its views of far places, and the harbour's notice board.</summary>
internal static class ErrandPictures
{
    /// <summary>
    /// Kept to six digits so that an opacity can be appended: with "30" it becomes 7A522630, about
    /// 19 percent.
    /// </summary>
    private const string Sepia = "7A5226";

    /// <summary>
    /// PaintChart has 1920 and 1080 written into its paths, so a new size must be carried over
    /// there.
    /// </summary>
    public static readonly Sprite Chart = new("sea chart", 1920, 1080, PaintChart);
    /// <summary>
    /// PaintBoard repeats the width of 1800 for its planks; the height of 860 reaches it through
    /// the rectangle, and only the posts follow that.
    /// </summary>
    public static readonly Sprite Board = new("notice board", 1800, 860, PaintBoard) { Bleed = 12 };

    /// <summary>
    /// The head spans 8 to 62 and is drawn over the needle, hiding its blunt top at 50.
    /// </summary>
    public static readonly Sprite Pin = Drawn.Picture("pin", new("M46 50H54L50 96Z", "#FFFFFF", "#A6BED6"),
        new("M50 8A27 27 0 1 0 50.1 8Z", "#FF8A70", "#C82424"), new("M38 28Q42 19 51 19", "#FFE0D8", IsLine: true));

    /// <summary>
    /// The triangle is centred on 51, halfway between the screen's edges at 20 and 82.
    /// </summary>
    public static readonly Sprite Video = Drawn.Picture("video seat", new("M8 20H92V82H8Z", "#FFFFFF", "#C4DCF0"),
        new("M40 34L68 51L40 68Z", "#FF9A40", "#E85810"));

    /// <summary>A lagoon, a lighthouse, ice, a volcano, a wreck, the abyss, a whale, a comet and the moon.</summary>
    public static readonly Sprite[] Places =
    [
        View("lagoon", "9CE4FF", "58DCD8", "1890C0", ("M170 92Q250 52 340 92Z", "F6DC98"), ("M252 72Q250 44 262 26L268 28Q258 48 262 72Z", "94602C"),
            ("M265 26Q236 8 216 36Q240 24 265 30Q290 22 312 42Q298 8 265 26Q274 4 292 4Q268 0 262 24Z", "2CA040"),
            ("M0 240V214Q30 186 52 214Q70 196 92 222Q200 214 270 226Q300 186 326 212Q346 196 360 206V240Z", "FF8C9C")),
        View("lighthouse", "FFC890", "58A8D8", "184C98", ("M58 24L360 0V52Z", "FFF4B0A0"), ("M0 92L14 72L84 68L116 92Z", "6C6478"),
            ("M42 72L50 26H66L74 72Z", "FFFFFF"), ("M45 56L47 44H69L71 56ZM47 27L58 10L69 27Z", "E03830"),
            ("M244 80H312L302 92H252ZM276 78V44L302 76ZM272 78V54L254 76Z", "5A3C34")),
        View("ice", "C8ECFF", "70C8F0", "2460B0", ("M20 92L6 130L70 200L130 150L150 92ZM250 92L286 140L346 112L350 92Z", "C8F0FF70"),
            ("M20 92L52 40L70 56L96 14L150 92ZM250 92L284 56L304 68L322 50L350 92Z", "FFFFFF"), ("M96 14L150 92H104L110 54Z", "A8D8F4")),
        View("volcano", "FF9C68", "C8587C", "48205C", ("M238 24Q206 18 222 2H300Q310 20 268 24Z", "6C5460"),
            ("M60 240L150 92L234 28H270L346 92L360 116V240Z", "50384450"), ("M150 92L234 28H270L346 92Z", "503844"),
            ("M234 28H270L282 56L264 44L256 76L244 44L224 52Z", "FFB020")),
        View("wreck", "405C98", "288C98", "0C3050", ("M290 16A20 20 0 1 0 312 48A22 22 0 0 1 290 16Z", "FFF4C0"),
            ("M150 240L176 176L350 206L340 240ZM246 192L266 100L274 102L256 194ZM232 116L306 132L304 138L230 122Z", "10283C"),
            ("M238 126L298 140L284 172L270 156L256 168L236 154Z", "88B8B0"), ("M0 240V222Q90 204 180 228L360 220V240Z", "507868")),
        View("abyss", "181C48", "282878", "080820", ("M0 92H34L60 150L48 190L96 240H0ZM360 92H330L306 140L318 186L270 240H360Z", "0C0C2C"),
            ("M120 214Q140 196 162 216Q140 224 120 214ZM204 216Q226 196 246 214Q226 224 204 216Z", "B0FF60"),
            ("M40 20h4v4h-4zM120 44h3v3h-3zM200 16h4v4h-4zM270 52h3v3h-3zM320 24h4v4h-4z", "FFFFFF")),
        View("whale", "F8B8C8", "5890C8", "183878", ("M250 46Q246 18 220 22Q238 0 254 14Q270 0 288 22Q262 18 258 46Z", "F0FCFF"),
            ("M300 92Q288 42 200 42Q122 44 86 92Z", "486890"), ("M70 92Q58 62 84 40Q60 38 52 54Q44 38 26 42Q42 62 48 92Z", "486890"),
            ("M86 92Q170 176 300 92Z", "30507C90"), ("M268 72A5 5 0 1 0 268.1 72Z", "102040")),
        View("comet", "283070", "7060A8", "201848", ("M360 0L206 52L226 84Z", "FFD87890"), ("M360 0L210 60L222 78Z", "FFF4C8"),
            ("M212 52A17 17 0 1 0 212.1 52Z", "FFFFFF"), ("M150 92Q158 72 178 80Q190 58 212 72Q236 56 250 78Q270 72 278 92Z", "E8E4F8"),
            ("M160 92L214 220L268 92Z", "FFC86860"), ("M40 20h4v4h-4zM96 48h3v3h-3zM150 18h4v4h-4zM60 66h3v3h-3z", "FFFFFF")),
        View("moon", "101C50", "28488C", "081030", ("M290 8A34 34 0 1 0 290.1 8Z", "FFF4C0"),
            ("M276 24A8 8 0 1 0 276.1 24ZM302 48A6 6 0 1 0 302.1 48Z", "E8D890"),
            ("M252 112Q290 98 328 112Q290 124 252 112ZM242 136Q290 120 338 136Q290 150 242 136ZM254 162Q290 148 326 162Q290 174 254 162ZM270 186Q290 178 310 186Q290 194 270 186Z", "FFDC60"),
            ("M180 20h4v4h-4zM120 64h3v3h-3zM224 40h3v3h-3zM340 70h3v3h-3zM40 70h4v4h-4zM60 170h4v4h-4z", "FFFFFF")),
    ];

    /// <summary>
    /// The shapes are painted in the given order over both sky and water without clipping, so an
    /// outline that should end at the waterline has to stop at 92 itself, as the lighthouse rock
    /// does, while the ice goes on below it in a second, half-clear shape.
    /// </summary>
    private static Sprite View(string name, string sky, string water, string deep, params (string Path, string Colour)[] shapes) =>
        new("view of " + name, 360, 240, (canvas, all) =>
        {
            // The same 92 is written into the outlines of the places and into the closing line
            // below, so it cannot be moved here alone.
            const float horizon = 92;
            // The sky pales towards the horizon, where it is mixed 45 percent with white. The
            // rectangle is a value, so the changed copy leaves the full area intact for the water.
            Shade(canvas, all with { Bottom = horizon }, sky, Colour.Lerp(Colour.Hex(sky), Colour.White, 0.45f));
            Shade(canvas, all with { Top = horizon }, water, Colour.Hex(deep));
            foreach (var (path, colour) in shapes) Draw(canvas, path, colour);
            // Comes last to cover the seam, and whatever crosses it, with a pale strip from 90.5
            // to 93.5.
            Draw(canvas, "M0 92H360", "FFFFFFB0", 3);
        });

    // ---- the chart

    private static void PaintChart(SKCanvas canvas, SKRect all)
    {
        using var paper = new SKPaint();
        // A corner is about 1101 from the centre, or 0.96 of the radius of 1150, so the darkest
        // brown is nearly but not quite reached on the sheet.
        paper.Shader = SKShader.CreateRadialGradient(new SKPoint(all.MidX, all.MidY), 1150, [Skia("BFE0D0"), Skia("D8D8A8"), Skia("B88C4C")],
            [0, 0.72f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(all, paper);
        // One pass draws an upright at x and a level line at x - 20, giving cells of 160. From x =
        // 1200 on the level line, at 1180 or lower, falls below the sheet and only the upright
        // shows.
        for (var x = 80; x < 1920; x += 160) Draw(canvas, $"M{x} 0V1080M0 {x - 20}H1920", Sepia + "30", 2);
        (int X, int Y, int Radius)[] isles = [(20, 930, 190), (860, 40, 130), (1900, 250, 170), (1010, 1070, 120), (520, 560, 150),
            (1400, 640, 170), (30, 300, 90)];
        // The isles go over the grid and under the routes. Several have their centres close to an
        // edge, which cuts them off.
        foreach (var (x, y, radius) in isles) Isle(canvas, x, y, radius);
        // Draw uses round caps, which lengthen a dash by the line's width: at width 7 the 20 and
        // 16 show as 27 drawn and 9 open.
        using var dashes = SKPathEffect.CreateDash([20, 16], 0);
        Draw(canvas, "M150 1010Q380 940 560 1020T900 980T1300 1020T1620 1000M700 120Q900 190 1100 110", "C03024", 7, dashes);
        // The crosses mark where the two routes end; they centre on 1634, 1002 and 1118, 106.
        Draw(canvas, "M1612 980l44 44m0-44l-44 44M1100 88l36 36m0-36l-36 36", "C03024", 11);
        Rose(canvas, 1800, 965, 92);
        using var frame = SKPathEffect.CreateDash([60, 60], 0);
        Draw(canvas, "M8 8H1912V1072H8Z", Sepia, 16);
        Draw(canvas, "M9 9H1911V1071H9Z", "F4E4B8", 7, frame);
    }

    /// <summary>
    /// The isle's position also serves as the phase of its coastline, so isles differ in form yet
    /// keep it at every painting. Moving one therefore reshapes it.
    /// </summary>
    private static void Isle(SKCanvas canvas, int x, int y, int radius)
    {
        // Builds a closed polygon of 72 points, one every 5 degrees, at the given multiple of the
        // radius.
        string Coast(float scale)
        {
            var path = "";
            for (var i = 0; i < 72; i++)
            {
                var angle = i * MathF.Tau / 72;
                // The waves add up to at most 0.32, so a radius of 100 gives a reach between 68
                // and 132. Their whole-number frequencies 3, 7 and 17 make the coast meet itself
                // after a full turn.
                var reach = radius * scale * (1 + 0.18f * MathF.Sin(3 * angle + x) + 0.1f * MathF.Sin(7 * angle + y) + 0.04f * MathF.Sin(17 * angle));
                // The height is pressed to 0.7 for a slanted look. Casting to whole numbers keeps
                // a culture's decimal comma out of the path.
                path += $"{(i == 0 ? 'M' : 'L')}{(int)(x + reach * MathF.Cos(angle))} {(int)(y + 0.7f * reach * MathF.Sin(angle))}";
            }
            return path + "Z";
        }
        // Goes from the outermost ring inwards, because a larger filled shape drawn later would
        // cover the smaller ones.
        Draw(canvas, Coast(1.3f), "3C8C9040", 2);
        Draw(canvas, Coast(1.14f), "78C0B880");
        Draw(canvas, Coast(1), "F0D898");
        Draw(canvas, Coast(1), Sepia, 4);
        Draw(canvas, Coast(0.6f), "A8B868");
    }

    /// <summary>
    /// Draws around the origin after moving it to x, y; the outer Save and Restore give the caller
    /// its canvas back unmoved. With r = 92 the whole-number divisions give a ring of 61, long
    /// points of 92 and short ones of 55, which stay inside the ring.
    /// </summary>
    private static void Rose(SKCanvas canvas, int x, int y, int r)
    {
        canvas.Save();
        canvas.Translate(x, y);
        Draw(canvas, $"M0 {-r * 2 / 3}A{r * 2 / 3} {r * 2 / 3} 0 1 0 0.1 {-r * 2 / 3}Z", Sepia, 4);
        // The diagonals come first so that the long points lie over them, and 0, the red north
        // point, comes last.
        foreach (var degrees in (int[])[45, 135, 225, 315, 90, 180, 270, 0])
        {
            var length = degrees % 90 == 0 ? r : r * 3 / 5;
            // Without this pair the turns would add up: 135 after 45 would point to 180.
            canvas.Save();
            canvas.RotateDegrees(degrees);
            // A point is two triangles sharing the edge from centre to tip, dark on the right and
            // pale on the left.
            Draw(canvas, $"M0 0L0 {-length}L16 -16Z", degrees == 0 ? "C03024" : Sepia);
            Draw(canvas, $"M0 0L0 {-length}L-16 -16Z", "FFF4D8");
            canvas.Restore();
        }
        canvas.Restore();
    }

    // ---- the board

    private static void PaintBoard(SKCanvas canvas, SKRect all)
    {
        // Six planks of 130 from 20 downwards end at 800, so the posts show above and below them.
        const int planks = 6, height = 130, top = 20;
        foreach (var x in (int[])[150, 1570]) Shade(canvas, new SKRect(x, 0, x + 80, all.Bottom), "7C4C24", Colour.Hex("4C2C14"));
        for (var i = 0; i < planks; i++)
        {
            // The ends are made uneven by noise taken from the plank's index. The offsets 3 and 11
            // keep the arguments apart, 3 to 8 on the left and 11 to 16 on the right; more than
            // eight planks would reuse some.
            var (y, left, right) = (top + i * height, (int)(Contour.Noise(i + 3) * 30), 1800 - (int)(Contour.Noise(i + 11) * 30));
            Shade(canvas, new SKRect(left, y, right, y + height), i % 2 == 0 ? "CC9050" : "BC8044", Colour.Hex("96602C"));
            for (var k = 0; k < 7; k++)
            {
                // The factor 17 exceeds the seven lines of grain, so no two lines share a noise
                // argument. The rows lie 16 to 112 below the plank's top, within its 130.
                var (from, down) = (left + 40 + (int)(Contour.Noise(i * 17 + k) * 1250), y + 16 + k * 16);
                Draw(canvas, $"M{from} {down}q110 -9 220 0t220 0", "5C341440", 3);
            }
            Draw(canvas, $"M{left} {y}H{right}V{y + height}H{left}Z", "4C2C14", 6);
            // A stroke only 0.1 long with round caps shows as a dot 15 wide: a nail, 34 from the
            // plank's upper and lower edge.
            foreach (var x in (int[])[left + 34, right - 34]) Draw(canvas, $"M{x} {y + 34}h0.1M{x} {y + 96}h0.1", "3C3840", 15);
        }
    }

    private static SKColor Skia(string colour) => Skia(Colour.Hex(colour));
    private static SKColor Skia(Colour c) => (SKColor)new SKColorF(c.R, c.G, c.B, c.A);

    /// <summary>
    /// The gradient runs between the area's own top and bottom, so the two colours fall exactly on
    /// its edges. The lower one is a Colour and not a string so that callers can pass a mixed one.
    /// </summary>
    private static void Shade(SKCanvas canvas, SKRect area, string top, Colour bottom)
    {
        using var brush = new SKPaint();
        brush.Shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [Skia(top), Skia(bottom)], SKShaderTileMode.Clamp);
        canvas.DrawRect(area, brush);
    }

    /// <summary>Filled, or as a line of that width.</summary>
    private static void Draw(SKCanvas canvas, string outline, string colour, float width = 0, SKPathEffect? dashes = null)
    {
        // The outline must be valid SVG path data, as the parser returns null for anything it
        // cannot read.
        using var path = SKPath.ParseSvgPathData(outline);
        // Width 0 means a fill, for which caps, joins and width have no effect.
        using var brush = new SKPaint
        {
            IsAntialias = true, Color = Skia(colour), IsStroke = width > 0, StrokeWidth = width, PathEffect = dashes,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, brush);
    }
}
