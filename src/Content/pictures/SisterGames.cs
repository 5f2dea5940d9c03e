/*
 * Paints two large scenes and cuts an icon out of each. Register stores two sprites for a game:
 * the background runs Coast or Garden whole, and the icon runs the same painter again, scaled and
 * shifted to one square of it. Both painters work in units of 1920 by 1080 and from back to front,
 * so the order of their calls decides what covers what. Fill, Beam and Glow differ only in their
 * gradient and leave the painting to Shade.
 */
using QZM;
using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>The pictures of two games that do not exist: a lighthouse at dusk, and a garden of corals.</summary>
internal static class SisterGames
{
    private const float Width = 1920, Height = 1080, Horizon = 690, FineLine = 1.3f;

    /// <summary>
    /// Has to stand above Lighthouse: static fields are set in the order of the text, and
    /// Lighthouse would otherwise be given null.
    /// </summary>
    private static readonly Shape[] tower =
    [
        new("M38 36H62L69 88H31Z", "#FFFFFF", "#D5E2EE"), new("M36.7 46H63.3L64.9 58H35.1ZM33.6 69H66.4L68 81H32Z", "#FF7A62", "#D92F2A"),
        new("M41 19H59V32H41Z", "#FFFBD0", "#FFC93C"), new("M34 31H66V37H34ZM37 20L50 6L63 20Z", "#FF7A62", "#C8262A"),
        new("M16 95Q20 83 34 85Q50 80 66 85Q80 83 84 95Z", "#8794A8", "#46536B"),
    ];

    private static readonly Shape[] fish =
    [
        new("M30 50L8 30Q14 50 8 70Z", "#FFC24A", "#F7781C"), new("M42 32Q54 12 70 32ZM48 68Q54 84 66 68Z", "#FFC24A", "#F7781C"),
        new("M24 50Q40 26 64 28Q86 32 94 52Q84 72 62 72Q40 72 24 50Z", "#FFE36A", "#FF9A1E"),
        new("M44 33Q50 50 44 67L52 71Q59 50 53 29Z", "#FFFFFF", "#E4EEF8"), new("M76 40A5 5 0 1 1 75.9 40Z", "#0C264E"),
    ];

    public static readonly Sprite Lighthouse = Drawn.Picture("lighthouse", tower);

    [Registers]
    private static void Register()
    {
        // The parts are squares, 680 and 600 wide, because the icon is square and is scaled by its
        // width alone. This one has the tower's middle, 1220, at its centre.
        Register(BFOCrossPromotion.CPID_EW, Coast, new SKRect(880, 60, 1560, 740));
        Register(BFOCrossPromotion.CPID_BFX, Garden, new SKRect(660, 230, 1260, 830));
    }

    /// <summary>The icon is a part of the large picture.</summary>
    private static void Register(string id, Action<SKCanvas> paint, SKRect part)
    {
        Sprites.Register(CrossPromotionView.pathBG + id, new Sprite("background " + id, Width, Height, (canvas, _) => paint(canvas)));
        Sprites.Register(CrossPromotionView.pathIcon + id, new Sprite("icon " + id, 256, 256, (canvas, box) =>
        {
            using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.DrawRoundRect(box, 52, 52, white);
            // The clip comes after the white plate and lies 8 units inside it, which leaves a
            // white rim round the scene.
            canvas.ClipRoundRect(new SKRoundRect(SKRect.Inflate(box, -8, -8), 45), antialias: true);
            // Scaling before shifting lets the shift count in units of the scene: for the coast,
            // (880, 60) lands on the origin and 680 units shrink to 256.
            canvas.Scale(box.Width / part.Width);
            canvas.Translate(-part.Left, -part.Top);
            paint(canvas);
        }));
    }

    private static void Coast(SKCanvas canvas)
    {
        // The fixed seed gives the same scene at each painting, so the icon matches the
        // background. One more or one fewer draw from it changes all that is drawn from it
        // afterwards.
        var chance = new Random(3);
        Fill(canvas, $"M0 0H{Width}V{Horizon + 2}H0Z", "#141F5C", "#4A3C96", "#D8639A", "#FFC07A");
        // The product of two draws, at most 19 * 21 = 399, is more often small than large, so the
        // stars crowd towards the top.
        for (var i = 0; i < 110; i++) Disc(canvas, chance.Next(1920), chance.Next(20) * chance.Next(22), 1 + 2 * chance.NextSingle(), "#D0FFFFFF");
        Glow(canvas, 470, 660, 460, "#B0FFD98A");
        // The sun reaches down to 780, and the sea, painted later from 690, cuts it off at the
        // horizon.
        Disc(canvas, 470, 670, 110, "#FFF3C4");
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(120, 470), (620, 420), (1560, 520), (760, 580)])
        {
            Fill(canvas, $"M{x} {y}q10 -36 60 -30q30 -50 96 -22q56 -16 76 24q60 -4 70 28Z", "#90FFD2C8", "#50B4609E");
        }
        Fill(canvas, $"M0 {Horizon}H{Width}V{Height}H0Z", "#6E62B4", "#23408E", "#0E1F52");
        for (var i = 0; i < 90; i++)
        {
            var depth = chance.Next(8, 380);
            var isLit = i % 2 == 0;
            // The lit half lies in the wake of the sun, which widens towards us: 70 to each side
            // at the horizon, 259 at a depth of 379. Its middle is 420, left of the sun's 470,
            // because a stroke runs to the right from its start.
            var x = isLit ? 420 + chance.Next(-70 - depth / 2, 70 + depth / 2) : chance.Next(1920);
            Stroke(canvas, $"M{x} {Horizon + depth}h{30 + chance.Next(40 + depth / 3)}", 3 + depth / 70f, isLit ? "#A0FFDCA0" : "#30BFD8FF");
        }
        Fill(canvas, "M760 830Q850 790 900 720Q960 700 1010 646Q1220 590 1440 650Q1500 720 1580 744Q1610 780 1630 830Z", "#46466E", "#161C40");
        Beam(canvas, "M1220 230L0 90V400Z", 0);
        // This gradient ends 200 beyond the edge, so some light is left where the beam leaves the
        // picture; the left one fades out just at the edge.
        Beam(canvas, "M1220 230L1920 150V330Z", Width + 200);
        // Puts the tower's middle, 50, at 945 + 50 * 5.5 = 1220, where both beams begin. It covers
        // their common point, and the glow then goes over it.
        Put(canvas, tower, 945, 125, 5.5f);
        Glow(canvas, 1220, 232, 190, "#E0FFF6B0");
        Put(canvas, [new("M14 72H88L74 88H26Z", "#B5603A", "#6B3018"), new("M52 8V66H18ZM58 24V66H84Z", "#FFF6E4", "#FFC9A0")], 640, 600, 1.7f);
    }

    private static void Garden(SKCanvas canvas)
    {
        var chance = new Random(8);
        Fill(canvas, $"M0 0H{Width}V{Height}H0Z", "#7CF0E4", "#22B0D8", "#1468B8", "#0E3F8C");
        for (var x = 100; x < Width; x += 310) Fill(canvas, $"M{x} 0h{70 + chance.Next(90)}l-140 860h-260Z", "#50FFFFFF", "#00FFFFFF");
        // The far corals have the upper colour of the slope that is painted next and hides their
        // feet.
        for (var x = 40; x < Width; x += 190) Coral(canvas, chance, new SKPoint(x, 800), 80 + chance.Next(40), 16, "#2A86C4");
        Fill(canvas, "M0 740Q300 680 620 770Q960 820 1300 750Q1640 680 1920 730V1080H0Z", "#2A86C4", "#14509C");
        // One colour for each bed, by index: a new bed needs a new colour.
        string[] colours = ["#FF6F91", "#FFB347", "#C47BFF", "#FF8A65", "#7BE495", "#FF7AD9", "#FFD95A"];
        (int X, int Y, int Limb)[] beds = [(120, 900, 170), (400, 860, 130), (720, 870, 105), (1200, 870, 115), (1500, 860, 140),
            (1800, 900, 175), (960, 900, 70)];
        for (var i = 0; i < beds.Length; i++)
        {
            // Both corals get a generator of their own with the same seed, so their limbs
            // coincide. The dark one is 9 thicker and shows as a rim of 4.5 on each side. It is
            // finished first, so no rim crosses a coloured limb.
            var (foot, seed) = (new SKPoint(beds[i].X, beds[i].Y), chance.Next());
            Coral(canvas, new Random(seed), foot, beds[i].Limb, beds[i].Limb * 0.3f, "#0C264E", 9);
            Coral(canvas, new Random(seed), foot, beds[i].Limb, beds[i].Limb * 0.3f, colours[i]);
        }
        Fill(canvas, "M0 880Q260 800 560 846Q960 880 1340 836Q1660 800 1920 880V1080H0Z", "#FFEDB4", "#D9A458");
        for (var i = 0; i < 46; i++) Disc(canvas, chance.Next(1920), chance.Next(760), 4 + chance.Next(14), "#48FFFFFF");
        foreach (var (x, y, scale) in (ReadOnlySpan<(int, int, float)>)
            [(790, 290, 3.6f), (560, 250, 1.4f), (440, 340, 1), (1300, 210, 1.3f), (1450, 300, 0.9f)])
        {
            Put(canvas, fish, x, y, scale);
        }
    }

    /// <summary>A limb that forks until it is too short.</summary>
    private static void Coral(SKCanvas canvas, Random chance, SKPoint foot, float length, float thickness, string colour, float rim = 0,
        float lean = 0, int forks = 3)
    {
        var tip = foot + new SKPoint(MathF.Sin(lean) * length, -MathF.Cos(lean) * length);
        // The casts keep fractions out of the path, where a culture's decimal comma would split a
        // number in two. The control point lies above or below the tip, so a limb sets off leaning
        // and arrives upright.
        Stroke(canvas, $"M{(int)foot.X} {(int)foot.Y}Q{(int)tip.X} {(int)(foot.Y + tip.Y) / 2} {(int)tip.X} {(int)tip.Y}", thickness + rim, colour);
        // The count of forks ends the recursion, not the length: 3 give 1 + 2 + 4 + 8 = 15 limbs.
        for (var side = -1; side <= 1 && forks > 0; side += 2)
        {
            Coral(canvas, chance, tip, length * (0.6f + 0.25f * chance.NextSingle()), thickness * 0.76f, colour, rim,
                lean * 0.6f + side * (0.35f + 0.3f * chance.NextSingle()), forks - 1);
        }
    }

    private static void Put(SKCanvas canvas, Shape[] shapes, float x, float y, float scale)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        // Dividing by the scale undoes the canvas's own: at 5.5 it passes 0.24, which comes out as
        // 1.3 again. From 1.3 downwards it stays at 1.
        Drawn.Paint(canvas, shapes, MathF.Min(1, FineLine / scale));
        canvas.Restore();
    }

    /// <summary>The colours run from its top to its foot.</summary>
    private static void Fill(SKCanvas canvas, string outline, params string[] colours) => Shade(canvas, outline, box =>
        SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), Array.ConvertAll(colours, SKColor.Parse), SKShaderTileMode.Clamp));

    private static void Beam(SKCanvas canvas, string outline, float endX) => Shade(canvas, outline, _ =>
        SKShader.CreateLinearGradient(new(1220, 0), new(endX, 0), [SKColor.Parse("#C0FFF3A8"), SKColor.Parse("#00FFF3A8")], SKShaderTileMode.Clamp));

    /// <summary>
    /// Fills the whole scene, but beyond the radius the clamp repeats the last colour, which is
    /// fully transparent.
    /// </summary>
    private static void Glow(SKCanvas canvas, float x, float y, float radius, string colour) => Shade(canvas, $"M0 0H{Width}V{Height}H0Z", _ =>
        SKShader.CreateRadialGradient(new(x, y), radius, [SKColor.Parse(colour), SKColor.Parse(colour).WithAlpha(0)], SKShaderTileMode.Clamp));

    private static void Shade(SKCanvas canvas, string outline, Func<SKRect, SKShader> shaderFor)
    {
        // The outline has to be valid path data. Its tight box follows the curve itself and not
        // the control points, so a gradient begins and ends where the shape does.
        using var path = SKPath.ParseSvgPathData(outline);
        using var shader = shaderFor(path.TightBounds);
        using var brush = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
        canvas.DrawPath(path, brush);
    }

    private static void Stroke(SKCanvas canvas, string line, float width, string colour)
    {
        using var path = SKPath.ParseSvgPathData(line);
        using var brush = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, Color = SKColor.Parse(colour)
        };
        canvas.DrawPath(path, brush);
    }

    private static void Disc(SKCanvas canvas, float x, float y, float radius, string colour)
    {
        using var brush = new SKPaint { IsAntialias = true, Color = SKColor.Parse(colour) };
        canvas.DrawCircle(x, y, radius, brush);
    }
}
