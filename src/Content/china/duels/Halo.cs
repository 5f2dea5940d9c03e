/*
 * Puts an untouchable picture of rays on a parent and turns it by the real clock, a full turn in
 * 40 seconds, so halos added at different times show the same angle.
 */
namespace SharkTide.Content.china.duels;

/// <summary>Turns slowly.</summary>
internal sealed class Halo : Component
{
    private const float DegreesASecond = -9;

    public static Image Add(Thing parent, Spot at, float size, Colour colour)
    {
        var rays = Ui.Image(parent, DuelPictures.Rays, at, new Vector2(size), "Halo");
        (rays.Colour, rays.IsTouchable) = (colour, false);
        rays.Thing.Add<Halo>();
        return rays;
    }

    protected override void Frame() => Thing.LocalAngles = new Vector3(0, 0, (float)(Clock.RealNow * DegreesASecond % 360));
}
