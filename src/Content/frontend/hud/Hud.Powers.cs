/*
 * Builds a button for each value of EType and gives them all to the UIHudManager. Powers calls
 * Power for each value; Power takes icon and colour from FaceOf, the rays from Beams, and sets up
 * a UIHudAbility with its limits, colours and images. The buttons lie on the same spot, so showing
 * the right one is left to the manager. The sprites are drawn in white or near it, because their
 * images are tinted afterwards.
 */
using SharkTide.Content.pictures;
using SkiaSharp;
using EType = UIHudAbility.EType;

namespace SharkTide.Content.frontend.hud;

/// <summary>Lower right: the button of the shark's power. It is dim while its ring fills, and beams when it is ready.</summary>
internal static partial class Hud
{
    /// <summary>
    /// The size serves both the ring's sprite and the button, so the ring is shown at the scale it
    /// is drawn in.
    /// </summary>
    private const float PowerSize = 200, NeededCharge = 600;

    private static readonly Sprite chargeRing = new("charge ring", PowerSize, PowerSize, static (canvas, r) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 19, Color = SKColors.White };
        // Radius 83 with a stroke of 19 covers 73.5 to 92.5. The disc inside has a radius of 71,
        // so a thin gap stays between them.
        canvas.DrawCircle(r.MidX, r.MidY, r.Width / 2 - 17, paint);
    });

    private static readonly Sprite powerDisc = new("power disc", 144, 144, static (canvas, r) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        // The centre lies at 36 percent of the height, above the middle, so the disc looks lit
        // from above.
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(r.MidX, r.Height * 0.36f), r.Width * 0.7f,
            [SKColors.White, new SKColor(190, 190, 205)], SKShaderTileMode.Clamp);
        canvas.DrawCircle(r.MidX, r.MidY, r.Width / 2 - 1, paint);
    });

    private static readonly Sprite powerRays = new("power rays", 320, 320, static (canvas, r) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(r.MidX, r.MidY), r.Width / 2,
            [SKColors.White, SKColors.White, SKColors.White.WithAlpha(0)], [0, 0.6f, 1], SKShaderTileMode.Clamp);
        // Twelve wedges of 15 degrees with gaps just as wide. They are solid up to 60 percent of
        // the radius and fade out to the rim.
        for (var angle = 0; angle < 360; angle += 30) canvas.DrawArc(r, angle, 15, true, paint);
        // The shader stays in use, and the paint's alpha weakens it to about half. The oval
        // therefore lays a faint glow between the rays, with the same fade.
        paint.Color = SKColors.White.WithAlpha(130);
        canvas.DrawOval(r, paint);
    });

    private static void Powers(Thing widgets, UIHudManager hud)
    {
        var place = Ui.Area(widgets, "Abilities", Side.BottomRight.At(-60, 60), new Vector2(220)).Thing;
        hud.m_abilities = Array.ConvertAll(Enum.GetValues<EType>(), type => Power(place, type));
    }

    /// <summary>
    /// Powers asks for all values of the enum, so a new power without an entry here throws while
    /// the display is being built, and not only once it is used.
    /// </summary>
    private static (Sprite Icon, string Colour) FaceOf(EType power) => power switch
    {
        EType.Portal => (PowerIcons.Portal, "B48CFF"),
        EType.AtomicBreath => (PowerIcons.Breath, "4CC8FF"),
        EType.VoidMouth => (PowerIcons.Void, "D870FF"),
        EType.WhipOfChaos => (PowerIcons.Whip, "FFB44C"),
        EType.HeartBeat => (PowerIcons.HeartBeat, "FF8FA8"),
        EType.GhostShark => (PowerIcons.Ghost, "5CF0D8"),
        EType.SonicScream => (PowerIcons.Scream, "7CB4FF"),
        EType.Roar => (PowerIcons.Roar, "FFD23C"),
        EType.Toxic => (PowerIcons.Toxic, "A8F04C"),
        _ => throw new ArgumentOutOfRangeException(nameof(power), power, "The button of this power has no icon"),
    };

    private static UIHudAbility Power(Thing place, EType type)
    {
        var (icon, hex) = FaceOf(type);
        var colour = Colour.Hex(hex);
        var size = new Vector2(PowerSize);
        var root = Ui.Area(place, "Ability" + type, default, size).Thing;
        var power = root.Add<UIHudAbility>();
        (power.m_abilityType, power.m_maxFoodNeeded, power.m_abilityCompleted) = (type, NeededCharge, Beams(root, colour));
        // Comes after the call to Beams above, so that the rays lie behind the face.
        var face = Ui.Panel(root, Skin.Pill.Round, default, size, "BtnPower").Thing;
        power.m_abilityButton = face.Add<Button>();
        power.m_abilityButton.Clicked += power.OnButton_Ability;
        power.m_abilityFill = Ui.Image(face, chargeRing, default, size, "Ring");
        power.m_abilityFill.Filling = Filling.Clockwise;
        // Starts empty; from here on, the ring's fill is the ability's to change.
        power.m_abilityFill.Filled = 0;
        power.m_abilityFill.Colour = colour;
        power.m_abilitySecondFill = Ui.Image(face, powerDisc, default, new Vector2(144), "Disc");
        (power.m_normalColor, power.m_completedColor) = (Colour.Hex("35597F"), Colour.Lerp(colour, Colour.White, 0.35f));
        Ui.Image(face, icon, default, new Vector2(112), "Icon");
        PadSign.Put(face, "R1", new Vector2(-70, -70), key: "E");
        return power;
    }

    private static Thing Beams(Thing root, Colour colour)
    {
        var rays = Ui.Image(root, powerRays, default, new Vector2(320), "Ready");
        rays.Colour = Colour.Lerp(colour, Colour.White, 0.5f);
        var pulse = rays.Thing.Add<Tween>();
        (pulse.m_tweentype, pulse.m_tweenEffect) = (Tween.TweenType.Scale, Tween.TweenEffect.PingPong);
        // The rays of 320 swing between about 282 and 339, so even at their smallest they reach
        // out past the button of 200.
        pulse.m_from = new Vector3(0.88f);
        pulse.m_to = new Vector3(1.06f);
        pulse.m_tweenDuration = 0.7f;
        pulse.m_loop = pulse.m_playOnAwake = true;
        // Switched off last, when the tween is fully set up. The ability holds the rays as
        // m_abilityCompleted and has to turn them on.
        rays.Thing.On = false;
        return rays.Thing;
    }
}
