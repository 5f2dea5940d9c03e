/*
 * Paints pieces of the interface into bitmaps and checks them pixel by pixel, without opening a
 * window here.
 */
namespace SharkTide.EngineTests;

/// <summary>What the interface paints, looked at point by point.</summary>
public sealed class PaintingTests
{
    [Theory, InlineData(90), InlineData(200)]
    public void The_light_on_a_round_button_stays_on_the_button(int height)
    {
        const int faintest = 20;
        var face = Skin.Danger.Round.For(height);
        using var picture = face.ToBitmap();
        // The radius is one pixel more than half the height, 46 for a button of 90, so the soft
        // rim is not judged.
        var (middle, radius) = (new Vector2(face.Bleed + height / 2f), height / 2f + 1);
        for (var y = 0; y < middle.Y; y++)
        {
            for (var x = 0; x < middle.X; x++)
            {
                if (Vector2.Distance(new Vector2(x + 0.5f, y + 0.5f), middle) < radius) continue;
                // Only the shadow lies there, and it is dark.
                var point = picture.GetPixel(x, y);
                // Red counts by its opacity: 255 at alpha 19 gives 19 and passes, at alpha 20 it
                // fails.
                Assert.True(point.Red * point.Alpha / 255 < faintest, $"({x}, {y}): {point}");
            }
        }
    }

    [Fact]
    public void Nothing_behind_the_camera_is_seen_through_it()
    {
        using var picture = Icons.Camera.ToBitmap(2);
        var edge = (int)Icons.Camera.Bleed;
        // The bitmap has twice the size, so places are doubled after the margin is added.
        for (var y = 34; y < 76; y++)
            for (var x = 16; x < 84; x++) Assert.Equal((x, y, 255), (x, y, picture.GetPixel((edge + x) * 2, (edge + y) * 2).Alpha));
    }
}
