/*
 * Paints a wheel of white rays as a sprite, which Add puts into a parent as a tinted image without
 * touches, together with the Halo component that turns it.
 */
using SkiaSharp;

namespace SharkTide.Content.frontend;

/// <summary>Rays behind something that is worth a look. They turn slowly.</summary>
internal sealed class Halo : Component
{
    private const float DegreesASecond = -9;

    /// <summary>White beams around a middle, to be tinted.</summary>
    private static readonly Sprite rays = new("rays", 400, 400, static (canvas, r) =>
    {
        using var fade = SKShader.CreateRadialGradient(new SKPoint(r.MidX, r.MidY), r.Width / 2,
            [SKColors.White, SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = fade };
        // Twelve wedges of 14 degrees leave gaps of 16, which the oval below fills with a fainter
        // glow.
        for (var i = 0; i < 12; i++) canvas.DrawArc(r, i * 30, 14, true, paint);
        paint.Color = SKColors.White.WithAlpha(110);
        canvas.DrawOval(r, paint);
    })
    { IsScalable = true };

    public static Image Add(Thing parent, Spot at, float size, Colour colour)
    {
        var halo = Ui.Image(parent, rays, at, new Vector2(size), "Halo");
        (halo.Colour, halo.IsTouchable) = (colour, false);
        halo.Thing.Add<Halo>();
        return halo;
    }

    /// <summary>
    /// The angle comes from the clock and not from the last frame, so all halos turn in step, once
    /// in 40 seconds.
    /// </summary>
    protected override void Frame() => Thing.LocalAngles = new Vector3(0, 0, (float)(Clock.RealNow * DegreesASecond % 360));
}
