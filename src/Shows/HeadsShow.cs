/*
 * Lays all head photos, the blank one last, in a grid of eight columns, with the level badges in a
 * column at the right.
 */
using SharkTide.Content.china.camera;
using SharkTide.Content.pictures;

namespace SharkTide.Shows;

/// <summary>All photos of the shark camera, with frames, stars and level badges.</summary>
internal static class HeadsShow
{
    private const int Columns = 8;

    [Scene("HeadsShow")]
    private static void Build()
    {
        var wall = Ui.Canvas("Heads");
        Ui.Veil(wall).Colour = Colour.Hex("2A6380");
        Sprite[] photos = [.. HeadPictures.Heads, HeadPictures.Blank];
        for (var i = 0; i < photos.Length; i++)
        {
            // Frames, their absence and stars repeat after 5, 6 and 7 photos, so the combinations
            // vary: photo 11 has its frame hidden and Stars[4].
            var (picture, frame) = HeadViews.Head(wall, new Vector2(i % Columns * 220 - 830, 390 - i / Columns * 255), 190);
            (picture.Sprite, frame.Sprite, frame.On) = (photos[i], HeadPictures.Frames[i % 5], i % 6 < 5);
            HeadViews.Stars(picture).Sprite = HeadPictures.Stars[i % 7];
        }
        for (var i = 0; i < HeadPictures.Levels.Length; i++) Ui.Image(wall, HeadPictures.Levels[i], new Vector2(885, 390 - i * 130));
    }
}
