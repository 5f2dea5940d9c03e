/*
 * Paints reward pictures in two ways. Vault, Sheen and Drum draw straight on the Skia canvas
 * through Fill, with gradients from the helpers Around and Down; the crown, starfish and the two
 * signs are shape lists given to Drawn.Picture. Fill uses up the shader it is handed, so each call
 * needs a new one.
 */
using SkiaSharp;
using static SharkTide.Content.pictures.DuelPictures;

namespace SharkTide.Content.pictures;

/// <summary>The pictures of the recharge rewards, the privilege cards and the weekend's reel.</summary>
internal static class RewardPictures
{
    /// <summary>A flooded treasury: arches, light from a hole in its roof, and gold on the floor.</summary>
    public static readonly Sprite Vault = new("vault", 960, 540, static (canvas, r) =>
    {
        Fill(canvas, "M0 0H960V540H0Z", Around(820, 130, 900, "#1B8FA0", "#081A3C"));
        // The arc's radius of 70 is half the width of 140, so each arch ends in a half circle
        // whose top is at y 100, where its gradient begins.
        for (var x = -40; x < r.Width; x += 190) Fill(canvas, Path($"M{x} 540V170A70 70 0 0 1 {x + 140} 170V540Z"), Down(100, 540, "#50041028", "#10041028"));
        for (var i = 0; i < 5; i++)
        {
            // The beams start 50 apart and land 150 apart, so they fan out. Their feet are 70 and
            // 110 wide in turn, and the light is gone at y 500, before they end.
            Fill(canvas, Path($"M{700 + i * 50} 0h26L{400 + i * 150} 540h-{70 + i % 2 * 40}Z"), Down(0, 500, "#48FFF2B0", "#00FFF2B0"));
        }
        Fill(canvas, "M0 420Q90 360 200 400T430 380T700 370T960 330V540H0Z", Down(330, 540, "#C98A1C", "#5A3208"));
        // The fixed seed gives the same coins at each painting. Another call to it before or
        // inside the loop would shift them all.
        var chance = new Random(7);
        using var coin = new SKPaint { IsAntialias = true };
        for (var i = 0; i < 700; i++)
        {
            var (x, y) = (chance.Next(960), chance.Next(405, 545));
            // The blue test comes first, so at 0 or 69, which 3 divides too, blue wins over gold.
            coin.Color = SKColor.Parse(i % 23 == 0 ? "#6FE4FF" : i % 3 == 0 ? "#FFE27A" : i % 3 == 1 ? "#E8A826" : "#A86A12");
            // Coins rise towards the right with the heap beneath: by nothing at x 0 and by about
            // 43 at the right edge.
            canvas.DrawOval(x, y - x / 22f, 7, 3.5f, coin);
        }
    });

    /// <summary>The sheen on a privilege card, with a fin as its watermark.</summary>
    public static readonly Sprite Sheen = new("card sheen", 740, 190, static (canvas, r) =>
    {
        // The clip has to come first, as it trims only what is drawn after it.
        canvas.ClipRoundRect(new SKRoundRect(r, 26), antialias: true);
        Fill(canvas, "M430 0H540L450 190H340ZM570 0H600L510 190H480Z", Down(0, 190, "#48FFFFFF", "#08FFFFFF"));
        Fill(canvas, "M0 160Q90 130 185 160T370 160T555 160T740 160V190H0Z", Down(130, 190, "#40FFFFFF", "#10FFFFFF"));
    });

    /// <summary>
    /// The round gems are single arcs whose ends lie 0.1 apart, since an arc back to its own start
    /// would not be drawn.
    /// </summary>
    public static readonly Sprite Crown = Drawn.Picture("crown",
        new("M14 78L6 28L30 48L50 14L70 48L94 28L86 78Z", "#FFF0A0", "#F0A01C"), new("M12 76H88V90H12Z", "#FFD95E", "#D98410"),
        new("M50 48L59 60L50 72L41 60Z", "#FF8A9A", "#D42C4C"), new("M26 60A5 5 0 1 0 26.1 60ZM74 60A5 5 0 1 0 74.1 60Z", "#9BEBFF", "#2C8CF0"));

    public static readonly Sprite Starfish = Drawn.Picture("starfish",
        new("M50 6Q58 8 62 36Q92 34 95 42Q94 50 70 60Q82 88 76 93Q68 94 50 74Q32 94 24 93Q18 88 30 60Q6 50 5 42Q8 34 38 36Q42 8 50 6Z", "#FFD9A0", "#FF7A4C"),
        new("M50 52V26M50 52L76 45M50 52L66 76M50 52L34 76M50 52L24 45", "#FFF4DC", IsLine: true));

    public static readonly Sprite Refresh = Drawn.Picture("refresh",
        new Shape("M50 14A38 38 0 1 0 88 56H71A21 21 0 1 1 50 31V44L80 23L50 2Z", "#FFFFFF", "#DCEBF6"));

    public static readonly Sprite Pointer = Drawn.Picture("reel pointer", new Shape("M16 16L90 50L16 84Z", "#FF7A66", "#D42C2C"));

    /// <summary>Darkens a reel towards its upper and lower edge, so that it looks round.</summary>
    public static readonly Sprite Drum = new("reel shade", 40, 160, static (canvas, _) =>
    {
        Fill(canvas, "M0 0H40V44H0Z", Down(0, 44, "#B0301004", "#00301004"));
        Fill(canvas, "M0 116H40V160H0Z", Down(116, 160, "#00301004", "#B0301004"));
    });

    /// <summary>
    /// Keeps a decimal point in the numbers whatever the culture; a decimal comma would split one
    /// number into two in path data.
    /// </summary>
    private static string Path(FormattableString path) => FormattableString.Invariant(path);

    /// <summary>
    /// Takes ownership of the shader and disposes it after drawing.
    /// </summary>
    private static void Fill(SKCanvas canvas, string outline, SKShader shade)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawPath(path, paint);
        shade.Dispose();
    }
}
