/*
 * Fills the shared Atlas with coins, gems, piles of both, and the icons of the shop's tabs. Piles
 * makes one sprite for each layout in heaps, and PaintPile does the drawing when a sprite calls
 * for it. The two largest piles stand in a chest, which is painted over their lower part.
 */
using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>The icons that every menu uses: currencies, their piles, the shop's tabs.</summary>
internal static class AtlasPictures
{
    /// <summary>Pieces of each row of a pile, from the foot up, and how large a piece is.</summary>
    private static readonly (int[] rows, float size)[] heaps = [([1], 74), ([2, 1], 52), ([3, 2, 1], 42), ([4, 3, 2], 36),
        ([4, 3, 2, 1], 34), ([4, 4, 3, 2], 34)];

    [Template("GUIPrefabs/Atlas")]
    private static void Build(Thing root)
    {
        var atlas = root.Add<Atlas>();
        atlas.m_spriteCoin = Icons.Coin;
        atlas.m_spriteGem = Icons.Gem;
        atlas.m_chestsCoins = Piles("coins", Icons.Coin);
        atlas.m_chestsGems = Piles("gems", Icons.Gem);
        atlas.m_sprite_PresentBox = Icons.Gift;
        // By tab: packs, skins, babies, hat, face, neck, fin, body, belly, other things.
        atlas.m_bookmarkCategory = [.. Array.ConvertAll(
            (string[])["", "Skin Reef Painter", "Baby Reef", "Bicorne", "Venetian Mask", "Tie", "Cupid Arrow", "Jet Pack", "Belly Pouch", "Telescope"],
            static id => id == "" ? Icons.Gift : Sprites.Get("Textures/ShopIcons/" + id) ?? Icons.Question)];
        atlas.m_ewSprites = SiblingPictures.All;
    }

    /// <summary>
    /// Coins and gems use the same six layouts, so the piles of both match step by step.
    /// </summary>
    private static Sprite[] Piles(string name, Sprite piece)
    {
        var piles = new Sprite[heaps.Length];
        for (var i = 0; i < piles.Length; i++)
        {
            // These are copied to locals of the loop's body because the painter may run after the
            // loop, when i itself is already 6.
            var (rows, size) = heaps[i];
            var isChest = i >= 4;
            piles[i] = new Sprite($"{name} {i + 1}", 100, 100, (canvas, _) => PaintPile(canvas, piece, rows, size, isChest)) { Bleed = 4, IsScalable = true };
        }
        return piles;
    }

    private static void PaintPile(SKCanvas canvas, Sprite piece, int[] rows, float size, bool isChest)
    {
        // The piece is rendered once and then stamped. The scale follows the canvas, with half as
        // much again to shrink from: at a canvas scale of 2 and a size of 52 it is 1.56.
        using var picture = piece.ToBitmap(canvas.TotalMatrix.ScaleX * size / 100 * 1.5f);
        using var image = SKImage.FromBitmap(picture);
        // With a chest the pile stands higher, so that its lowest row reaches from 40 to 74 and
        // looks out over the chest's edge at 56.
        var foot = isChest ? 74f : 94f;
        for (var row = 0; row < rows.Length; row++)
        {
            var step = size * 0.62f;
            for (var i = 0; i < rows[row]; i++)
            {
                // Centres each row on 50. Three pieces of size 42 lie at about 24, 50 and 76, and
                // overlap because a step is only 0.62 of a piece.
                var x = 50 + (i - (rows[row] - 1) / 2f) * step;
                // Each row rises by 0.42 of a piece and is painted over the one below it.
                var y = foot - size / 2 - row * size * 0.42f;
                canvas.DrawImage(image, new SKRect(x - size / 2, y - size / 2, x + size / 2, y + size / 2),
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
        }
        if (isChest) Drawn.Paint(canvas, chest);
    }

    /// <summary>
    /// Painted in this order, so the bands and the lock lie on the box.
    /// </summary>
    private static readonly Shape[] chest =
    [
        new("M8 58H92L88 94H12Z", "#C98340", "#7A4316"), new("M8 56H92V66H8Z", "#FFE08A", "#D89A1E"),
        new("M22 66H30V94H22ZM70 66H78V94H70Z", "#FFD86B", "#C98A16"),
        new("M42 60H58V78H42Z", "#FFF0B0", "#E0A01E"), new("M50 65A3 3 0 1 0 50.1 65Z", "#5A3410"),
    ];
}
