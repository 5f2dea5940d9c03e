/*
 * Turns the "Locations" list of the configuration into AdLocation objects that are looked up by
 * name. UpdateConfiguration empties the list and passes each entry through CreateLocationFromData,
 * which picks the ad id for this device by vendor and screen class; an entry that gives nothing is
 * logged and skipped. When two entries share a name, the lookup returns the first.
 */
using System.Globalization;
using static ZELK.Ads.AdDocument;

namespace ZELK.Ads.Location;

/// <summary>The placements of the ad configuration, in its order.</summary>
public sealed class AdLocationManager
{
    /// <summary>
    /// Compared with the diagonal, pixels divided by density: 1080 by 1920 at 320 dpi is about 2203
    /// / 320 = 6.9 inches, a tablet; at 420 dpi it is 5.2, a phone.
    /// </summary>
    private const float LargestPhoneInches = 6.5f;

    public List<AdLocation> Locations { get; set; } = [];

    public void UpdateConfiguration(string jsonData)
    {
        // Emptied before reading, so a configuration that cannot be read leaves no places from the
        // one before.
        Locations.Clear();
        try
        {
            foreach (var entry in List(jsonData, "Locations")) Add(entry);
        }
        catch (Exception e) { ZELKLogger.LogError("Cannot update AdLocationManager " + e.Message); }
    }

    private void Add(object? entry)
    {
        if (CreateLocationFromData(entry) is not { } location)
        {
            ZELKLogger.LogWarn("Unknown AdLocation " + Json.Write(entry));
            return;
        }
        Locations.Add(location);
        ZELKLogger.LogInfo($"Found AdLocation {location.Name} {location.AdID} {location.Reward} {location.Type}");
    }

    public AdLocation? GetLocationForName(string name) => Locations.Find(location => location.Name == name);

    /// <summary>None for an entry without a name, a type, or an id for this device.</summary>
    public AdLocation? CreateLocationFromData(object? entry)
    {
        try
        {
            var data = Node(entry);
            var (kind, vendor) = CalculateDeviceType();
            // Only a number written as text counts: "15" gives 15, while "abc", a missing entry or
            // a value that is not a string gives 0.
            var timeout = int.TryParse(data.GetValueOrDefault("Timeout") as string, CultureInfo.InvariantCulture, out var n) ? n : 0;
            return new AdLocation(data["Name"] as string, Node(Node(data["IDs"])[vendor])[kind] as string,
                data.GetValueOrDefault("Reward") as string, data["Type"] as string, timeout);
        }
        catch (Exception e)
        {
            ZELKLogger.LogError("Cannot create AdLocation: " + e.Message);
            return null;
        }
    }

    public (string Kind, string Vendor) CalculateDeviceType() => (IsDeviceTablet() ? "tablet" : "phone", "google");

    public static bool IsDeviceTablet() => IsDeviceTablet(Display.Size.Width, Display.Size.Height, Display.Density);

    /// <summary>A screen that does not know its density counts as a tablet.</summary>
    public static bool IsDeviceTablet(int width, int height, float dpi) => new Vector2(width, height).Length() / dpi > LargestPhoneInches;
}
