using DayState = NightDatEffect.Environment.DayState;

namespace SharkTide.Content.world;

/// <summary>One record of "data/world/days.json" or "data/world/waters.json", which say what each field means.</summary>
public sealed class DayRecord
{
    public AreaTransitionManager.Area area;
    public DayState time;
    public string sky = "";
    public float seconds = 60;
    public Colour[] water = [], waves = [];

    /// <summary>Light from the ground; none when it is clear.</summary>
    public Colour ground = Colour.Clear;

    public Picture Sky => (SkyLook.Find(sky) ?? SkyLook.Find("Morning")!).Picture;

    /// <summary>Soft waves between the two tones.</summary>
    public Picture PaintWaves()
    {
        var (light, dark) = (waves[0], waves[1]);
        return Picture.Paint(64, 64, (x, y) =>
        {
            var (u, v) = (x * MathF.Tau, y * MathF.Tau);
            var wave = MathF.Sin(u + 1.3f * MathF.Sin(v)) + MathF.Sin(2 * v + MathF.Sin(u * 2)) * 0.7f
                + MathF.Sin(3 * u - v) * 0.4f;
            return Colour.Lerp(dark, light, wave * 0.25f + 0.6f);
        }, repeats: true);
    }
}
