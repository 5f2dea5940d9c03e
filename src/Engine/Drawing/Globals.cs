namespace SharkTide.Engine;

/// <summary>
/// Values that all shaders know: the light, the fog, the water. Set them at any time; the next picture shows them.
/// </summary>
public sealed class Globals
{
    private readonly Dictionary<string, Vector4> named = new(StringComparer.Ordinal);

    /// <summary>The water's own colour, into which everything fades with the distance from the camera.</summary>
    public Colour FogColour = Colour.Hex("58C8E6");

    /// <summary>The hue that this region gives its water, whose brightness stays. Its alpha says how much of it, 0 is nothing.</summary>
    public Colour Tone = Colour.Clear;

    /// <summary>Between what the eye calls bright and the strongest channel, or blue water would glow.</summary>
    private static float LightOf(Colour c) => 0.3f * c.R + 0.59f * c.G + 0.11f * c.B + MathF.Max(c.R, MathF.Max(c.G, c.B));

    /// <summary>The red of an evening stays: the water of a region only shows where it would be blue.</summary>
    private Colour Water => Tone.A == 0 ? FogColour
        : Colour.Lerp(FogColour, (Tone * (LightOf(FogColour) / LightOf(Tone))).WithAlpha(FogColour.A),
            Tone.A * Maths.Clamp01(1.4f * (1 - FogColour.R / MathF.Max(FogColour.B, 0.01f))));

    /// <summary>Distances along the camera's view at which fog begins and is complete. The start may be negative.</summary>
    public float FogStart = 8, FogEnd = 90;

    /// <summary>How much of its colour and contrast the water takes from what stands right behind the plane of play, 0 to 1.</summary>
    public float Haze;

    /// <summary>Points towards the sun.</summary>
    public Vector3 SunDirection = new Vector3(-0.35f, 1, -0.45f).Unit();

    public Colour SunColour = new(1.12f, 1.08f, 0.98f);

    /// <summary>Light on whatever turns away from the sun.</summary>
    public Colour ShadeColour = new(0.30f, 0.42f, 0.62f);

    /// <summary>1 by day, 0 by night: stars, the depth of shadows, the brightness of the water's upper part.</summary>
    public float Daylight = 1;

    /// <summary>Height at which air begins.</summary>
    public float SeaSurface;

    /// <summary>How bright the net of light on the ground is, and the shafts of light in the water.</summary>
    public float Caustics = 1, Shafts = 1;

    /// <summary>Height at which distant hills rise out of the haze; null for open water.</summary>
    public float? HillsAt;

    public Colour SkyTop = Colour.Hex("2E8FE0"), SkyLow = Colour.Hex("BFEBFA"), CloudColour = Colour.White;

    /// <summary>How much of the sky is covered, 0 to 1.</summary>
    public float Clouds = 0.5f;

    /// <summary>1 where boats and gulls are seen on the horizon, 0 where there are none.</summary>
    public float Sails = 1;

    /// <summary>1 shows all colours, 0 shows grey. Creatures in the plane of play keep theirs.</summary>
    public float Saturation = 1;

    /// <summary>Takes light and colour from all but the creatures in the plane of play, 0 to 1.</summary>
    public float Gloom;

    /// <summary>A tone that sun, sky and the upper water take on. Its alpha says how much of it, 0 is nothing.</summary>
    public Colour Mood = Colour.Clear;

    /// <summary>The water straight ahead while there is a mood: darker, or whatever has the mood's own colour would be lost in it.</summary>
    public Colour MoodWater = Colour.Black;

    /// <summary>Half of a mood would be mud, and so would a dark one: it keeps most of its own brightness.</summary>
    internal Colour InMood(Colour c, Colour mood, float share = 1)
    {
        var light = 0.78f + 0.34f * (0.3f * c.R + 0.59f * c.G + 0.11f * c.B);
        return Colour.Lerp(c, new Colour(mood.R * light, mood.G * light, mood.B * light, c.A), Mood.A * share);
    }

    /// <summary>Light takes only a little of the tone, so that what it falls on keeps its own colours.</summary>
    internal Colour LightInMood(Colour c) => InMood(c, Mood, 0.2f);

    /// <summary>The water as it looks near the surface.</summary>
    public Colour WaterAbove => InMood(Water, Mood);

    /// <summary>So much light of the ground lies in the haze straight ahead: by that one tells near from far where no sun comes.</summary>
    private const float GroundLightAhead = 0.6f;

    internal Colour WaterAhead => Colour.Lerp(Colour.Lerp(Water * new Colour(0.48f, 0.79f, 0.93f), GroundLight, GroundLightAhead * GroundLight.A),
        InMood(Water, MoodWater), Mood.A);

    /// <summary>Light that comes up from the ground, such as that of lava; its alpha says how much of it, 0 is nothing.</summary>
    public Colour GroundLight = Colour.Clear;

    /// <summary>Water grows dark towards the ground.</summary>
    internal Colour WaterBelow(Colour ahead) => Colour.Lerp(
        new Colour(ahead.R * (0.16f + 0.52f * ahead.R) + 0.012f, ahead.G * (0.16f + 0.52f * ahead.G) + 0.004f, ahead.B * (0.16f + 0.52f * ahead.B) + 0.03f),
        GroundLight, GroundLight.A * (1 - Mood.A)).WithAlpha(GroundLight.A * (1 - Mood.A));

    /// <summary>Seconds that waves and weed follow; runs with the game's clock unless it is set.</summary>
    public double? Time;

    /// <summary>Takes over the light of a sky, or of the way from one to another.</summary>
    public void Show(SkyLook from, SkyLook to, float share = 0, bool withWater = true)
    {
        var (a, b) = (from.Tones, to.Tones);
        SkyTop = Colour.Lerp(a.Top, b.Top, share);
        SkyLow = Colour.Lerp(a.Low, b.Low, share);
        CloudColour = Colour.Lerp(a.Clouds, b.Clouds, share);
        SunColour = Colour.Lerp(a.Sun, b.Sun, share);
        ShadeColour = Colour.Lerp(a.Shade, b.Shade, share);
        Clouds = Maths.Lerp(from.Cloudiness, to.Cloudiness, share);
        Sails = Maths.Lerp(from.Sails, to.Sails, share);
        Daylight = Maths.Lerp(from.Daylight, to.Daylight, share);
        Shafts = Maths.Lerp(from.Beams, to.Beams, share);
        if (withWater) FogColour = Colour.Lerp(a.Water, b.Water, share);
    }

    /// <summary>Another sky lies over the present one, in this tone and as dense as that. Its water and weather do not come with it.</summary>
    internal void Veil(SkyLook to, Colour tone)
    {
        var (tones, share) = (to.Tones, tone.A);
        if (share <= 0) return;
        SkyTop = Colour.Lerp(SkyTop, tones.Top * tone, share);
        SkyLow = Colour.Lerp(SkyLow, tones.Low * tone, share);
        CloudColour = Colour.Lerp(CloudColour, tones.Clouds * tone, share);
        SunColour = Colour.Lerp(SunColour, tones.Sun, share);
        ShadeColour = Colour.Lerp(ShadeColour, tones.Shade, share);
        Daylight = Maths.Lerp(Daylight, to.Daylight, share);
        Shafts = Maths.Lerp(Shafts, to.Beams, share);
    }

    internal int Version { get; private set; }

    /// <summary>
    /// Gives every shader that asks for this name a value, unless the material has its own.
    /// "_Saturation" counts the other way round: 0 shows all colours, 1 shows grey.
    /// </summary>
    public void Set(string name, Vector4 value)
    {
        if (name == "_Saturation") Saturation = 1 - Maths.Clamp01(value.X);
        if (named.TryGetValue(name, out var old) && old == value) return;
        named[name] = value;
        Version++;
    }

    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public void Set(string name, Colour value) => Set(name, value.AsVector);

    public Vector4 Get(string name) => named.GetValueOrDefault(name);

    internal bool TryGet(string name, out Vector4 value) => named.TryGetValue(name, out value);
}
