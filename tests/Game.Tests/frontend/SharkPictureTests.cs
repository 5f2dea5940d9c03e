/*
 * Compares the outlines of all player sharks in pairs and lists those that cover too much of the
 * same ground. Outline turns each picture into a mask of covered pixels, and the masks are
 * compared index by index, so the pictures need the same proportions.
 */
using SkiaSharp;

namespace SharkTide.GameTests;

/// <summary>The pictures by which a player finds a shark in menus.</summary>
public sealed class SharkPictureTests : FreshGame
{
    private const int Size = 64;
    private const float MostAlike = 0.82f;

    [Fact]
    public void Sharks_are_told_apart_by_their_outlines_alone()
    {
        var outlines = new Dictionary<SharkType, bool[]>();
        for (var shark = SharkType.reef; (int)shark < SharkStats.numPlayerSharkTypes; shark++)
            outlines[shark] = Outline(Atlas.GetSharkMuseum(shark.ToString())!);
        var alike = new List<string>();
        foreach (var (one, a) in outlines)
        {
            foreach (var (other, b) in outlines)
            {
                // Takes each pair once and no shark with itself.
                if (one >= other) continue;
                var (both, either) = (0, 0);
                for (var i = 0; i < a.Length; i++) (both, either) = (both + (a[i] && b[i] ? 1 : 0), either + (a[i] || b[i] ? 1 : 0));
                // This is the shared area against the joint one: 83 shared pixels of 100 are
                // reported, 82 are not.
                if (both > either * MostAlike) alike.Add($"{one} and {other}: {(float)both / either:0.00}");
            }
        }
        Assert.True(alike.Count == 0, string.Join(", ", alike));
    }

    private static bool[] Outline(Sprite picture)
    {
        using var bitmap = picture.ToBitmap(Size / picture.Width);
        var pixels = Array.ConvertAll(bitmap.Pixels, static (SKColor pixel) => pixel.Alpha > 127);
        // At least 682 of the 4096 pixels must be covered, or an almost empty picture would pass
        // as unlike all others.
        Assert.InRange(Array.FindAll(pixels, static covered => covered).Length, Size * Size / 6, Size * Size);
        return pixels;
    }
}
