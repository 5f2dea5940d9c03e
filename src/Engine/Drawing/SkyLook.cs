using System.IO;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace SharkTide.Engine;

/// <summary>The light of one time of day or of one place, as it stands in data/skies.json.</summary>
public sealed class SkyLook
{
    private static readonly ConditionalWeakTable<Picture, SkyLook> byPicture = new();
    private static Dictionary<string, SkyLook>? known;
    private Picture? picture;

    public string Name { get; set; } = "";

    /// <summary>The sky overhead and at the horizon, and its clouds.</summary>
    public string Top { get; set; } = "2E8FE0";
    public string Low { get; set; } = "BFEBFA";
    public string Clouds { get; set; } = "FFFFFF";

    /// <summary>How much of the sky is covered, 0 to 1.</summary>
    public float Cloudiness { get; set; } = 0.5f;

    /// <summary>1 where boats and gulls are seen on the horizon; 0 on other worlds.</summary>
    public float Sails { get; set; } = 1;

    /// <summary>Light from the sun (or the moon), its strength, and light on whatever turns away from it.</summary>
    public string Sun { get; set; } = "FFF7E0";
    public float Strength { get; set; } = 1.12f;
    public string Shade { get; set; } = "4D6B9E";

    /// <summary>1 by day; at 0 there are stars.</summary>
    public float Daylight { get; set; } = 1;

    /// <summary>How much of the light there is falls into the water in shafts.</summary>
    public float Beams { get; set; } = 1;

    /// <summary>The water near the surface, for scenes that do not rule their fog themselves.</summary>
    public string Water { get; set; } = "58C8E6";

    /// <summary>The colours, read once.</summary>
    internal (Colour Top, Colour Low, Colour Clouds, Colour Sun, Colour Shade, Colour Water) Tones => tones ??=
        (Colour.Hex(Top), Colour.Hex(Low), Colour.Hex(Clouds), Colour.Hex(Sun) * Strength, Colour.Hex(Shade), Colour.Hex(Water));

    private (Colour, Colour, Colour, Colour, Colour, Colour)? tones;

    /// <summary>Stands for this sky in materials ("_MainTex", "_NextTex"), see <see cref="SkyView"/>.</summary>
    [JsonIgnore]
    public Picture Picture
    {
        get
        {
            if (picture != null) return picture;
            var (top, low) = (Colour.Hex(Top), Colour.Hex(Low));
            picture = Engine.Picture.Later(4, 64, () => Engine.Picture.Bytes(4, 64, (_, y) => Colour.Lerp(top, low, y)));
            picture.Name = Name;
            byPicture.Add(picture, this);
            return picture;
        }
    }

    /// <summary>The sky under this name, whatever its case; null when there is none.</summary>
    public static SkyLook? Find(string name) => (known ??= Load()).GetValueOrDefault(name);

    internal static SkyLook? Of(Picture? picture) => picture != null && byPicture.TryGetValue(picture, out var look) ? look
        : null;

    private static Dictionary<string, SkyLook> Load()
    {
        var all = new Dictionary<string, SkyLook>(StringComparer.OrdinalIgnoreCase);
        if (GameData.File("skies.json") is not { } path) { Log.Error("data/skies.json is missing"); return all; }
        var options = new JsonSerializerOptions
        {
            PropertyNameCaseInsensitive = true,
            ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true
        };
        using var file = File.OpenRead(path);
        foreach (var sky in JsonSerializer.Deserialize<List<SkyLook>>(file, options) ?? []) all[sky.Name] = sky;
        return all;
    }
}
