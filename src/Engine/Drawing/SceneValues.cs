using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>The block "Scene" of common.glsl, in its order.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SceneValues
{
    public Matrix4x4 ToScreen;
    public Vector4 Eye, Ahead, FogColour, FogRange, Sun, Sunlight, Shadelight, SkyTop, SkyLow, CloudColour, Screen, Across,
        Upward, WaterAhead, WaterBelow, Lamp, Road;

    /// <summary>Beside and above what lies straight ahead.</summary>
    private static readonly Vector2 lowSun = new(0.17f, 0.045f), moon = new(0.20f, 0.13f);

    /// <summary>Clouds in the light of a mood would be burnt out if they had its full colour.</summary>
    private static readonly Colour roseLight = new(0.96f, 0.78f, 0.84f);

    /// <summary>Below this share of daylight the moon takes the sun's place.</summary>
    private const float Moonrise = 0.4f;

    /// <summary>Windows show their sharks so high above the sea that none of it is in the picture.</summary>
    private const float SeaIsOutOfSight = 1000;

    /// <summary>
    /// After days a float could not tell one frame from the next, so shaders begin their seconds anew when all that moves stands as at first:
    /// waves of hundredths have made whole turns (710 is 113 * 2π), and pictures that drift by thousandths whole widths.
    /// </summary>
    private const double SecondsOfARound = 71_000;

    /// <summary>The eye does not look through the surface from above: it is below, or far away from any water.</summary>
    public readonly bool IsSubmerged => Eye.Y < FogRange.Z || Eye.Y > FogRange.Z + SeaIsOutOfSight;

    public static SceneValues For(Eye eye, Globals globals, bool isUpsideDown)
    {
        // The deeper the camera, the less of the sun is left. Never so little that a player could not tell friend from foe.
        var depth = Maths.Clamp01((globals.SeaSurface - eye.Position.Y) / 260);
        var left = 1 - 0.5f * globals.Gloom;
        var dim = (1 - 0.24f * depth) * left;
        var water = globals.WaterAbove * left;
        var sun = Colour.Lerp(globals.LightInMood(globals.SunColour), water, depth * 0.18f) * dim;
        var shade = Colour.Lerp(globals.ShadeColour, water, 0.25f * (1 - depth) * (1 - globals.Mood.A)) * dim;
        var isMoonlit = globals.Daylight < Moonrise;
        // Golden light comes from a low sun, whatever the hour.
        var skyLow = globals.InMood(globals.SkyLow, Colour.Lerp(globals.MoodWater, globals.Mood, 0.6f));
        var red = Maths.Clamp01((skyLow.R - skyLow.B) * 2.2f) * globals.Daylight;
        // One sinks before the other comes.
        var seen = Maths.Clamp01(MathF.Abs(globals.Daylight - Moonrise) * 10) * (isMoonlit ? 1 : MathF.Min(1, red * 2));
        var road = isMoonlit ? new Vector3(0.40f, 0.60f, 0.70f) * seen : Vector3.Lerp(new(0.45f), new(1.25f, 0.72f, 0.34f), red) * globals.Daylight;
        return new SceneValues
        {
            ToScreen = eye.ToScreen,
            Eye = new Vector4(eye.Position, (float)((globals.Time ?? eye.Time) % SecondsOfARound)),
            // Dim water without its colour would be grey.
            Ahead = new Vector4(eye.Forward, globals.Saturation * (1 - 0.15f * globals.Gloom)),
            FogColour = water.AsVector,
            FogRange = new Vector4(globals.FogStart, 1 / Math.Max(0.01f, globals.FogEnd - globals.FogStart), globals.SeaSurface, globals.Caustics),
            Sun = new Vector4(globals.SunDirection.Unit(), globals.Shafts),
            Sunlight = sun.AsVector with { W = globals.Daylight },
            Shadelight = shade.AsVector,
            SkyTop = globals.InMood(globals.SkyTop, Colour.Lerp(globals.MoodWater, globals.Mood, 0.15f)).AsVector with { W = globals.Clouds },
            SkyLow = skyLow.AsVector with { W = 1 - globals.Daylight },
            CloudColour = globals.InMood(globals.CloudColour, Colour.Lerp(globals.Mood, roseLight, 0.6f)).AsVector,
            Screen = new Vector4(eye.Width, eye.Height, globals.Haze * (1 - 0.1f * globals.Mood.A), globals.Sails),
            Across = new Vector4(eye.Right * eye.HalfWidth, isUpsideDown ? -1 : 1),
            Upward = new Vector4(eye.Up * eye.HalfHeight, eye.HalfHeight * 2),
            WaterAhead = (globals.WaterAhead * left).AsVector with { W = globals.Mood.A },
            WaterBelow = globals.WaterBelow(globals.WaterAhead * left).AsVector,
            Lamp = new Vector4(isMoonlit ? moon : lowSun, seen, isMoonlit ? 1 : 0),
            Road = new Vector4(road, isMoonlit ? 0 : red),
        };
    }
}
