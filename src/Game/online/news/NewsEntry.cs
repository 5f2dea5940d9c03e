using System.Globalization;
using System.Linq;
using ZELK;
using ZELK.Server;

/// <summary>An object of the news feed. A required member that is missing throws, and so does a value of the wrong kind.</summary>
internal sealed class NewsEntry(ValueMap data)
{
    private const int SecondsOfMinute = 60;

    public ValueMap Data => data;

    /// <summary>Hands over every entry of a feed text; one that fails is logged and costs no other.</summary>
    public static void ReadAll(ValueMap feed, string complaint, Action<NewsEntry> read)
    {
        foreach (var (name, value) in feed)
        {
            if (value is not List<object?> entries) { ZELKLogger.LogInfo("Json is incorrect cannot case to list object " + name); continue; }
            foreach (var entry in entries)
            {
                try { read(Of(entry, name)); }
                catch (Exception e) { ZELKLogger.LogError(complaint + e.Message); }
            }
        }
    }

    private static NewsEntry Of(object? value, string name) => new(value as ValueMap ?? throw Wrong(name));
    private static FormatException Wrong(string name) => new($"'{name}' is missing or of the wrong kind");

    // ---- members

    private object? this[string name] => data.GetValueOrDefault(name);

    public bool Has(string name) => data.ContainsKey(name);
    public string Text(string name) => this[name] as string ?? throw Wrong(name);
    public string Text(string name, string otherwise) => Has(name) ? Text(name) : otherwise;
    public int Int(string name) => (this[name] is bool ? null : Members.AsInt(this[name])) ?? throw Wrong(name);
    public int Int(string name, int otherwise) => Has(name) ? Int(name) : otherwise;
    public int MinutesAsSeconds(string name) => checked(Int(name, 0) * SecondsOfMinute);
    public bool Flag(string name) => Has(name) && (this[name] as bool? ?? throw Wrong(name));
    public NewsEntry Object(string name) => Of(this[name], name);
    public NewsEntry ObjectOrEmpty(string name) => Has(name) ? Object(name) : new NewsEntry([]);
    public List<NewsEntry> Objects(string name) => List(name).ConvertAll(value => Of(value, name));
    public List<string> Texts(string name) => Has(name) ? List(name).ConvertAll(value => value as string ?? throw Wrong(name)) : [];

    private List<object?> List(string name) => this[name] as List<object?> ?? throw Wrong(name);

    /// <summary>A value of an enumeration by its exact name.</summary>
    public T Named<T>(string name, T otherwise) where T : struct, Enum =>
        !Has(name) ? otherwise : Enum.IsDefined(typeof(T), Text(name)) ? Enum.Parse<T>(Text(name)) : throw Wrong(name);

    /// <summary>As in "100:500".</summary>
    public (int Lowest, int Highest)? Range(string name) => Text(name, "").Split(':') is [var lowest, var highest]
        ? (int.Parse(lowest, CultureInfo.InvariantCulture), int.Parse(highest, CultureInfo.InvariantCulture)) : null;

    /// <summary>The member for the current language of an object of texts, else the English one.</summary>
    public string? Localised(string name)
    {
        var texts = ObjectOrEmpty(name);
        return Array.Find([Localization.instance.currentLanguage, "English"], texts.Has) is { } language ? texts.Text(language) : null;
    }

    // ---- whom an entry is for

    public bool IsForThisGame(int newestFormat) => Int("JSONVersion", 0) <= newestFormat && !IsHidden() && FitsVersion() && FitsDevice();

    private bool IsHidden() => Flag("HiddenForMainPlatform") || Flag("HiddenForChildren") && AgeGateManager.Instance.IsUserAChild()
        || Has("HiddenFor") && GameProgress.MustBeHiddenFor(Text("HiddenFor"));

    private bool FitsVersion()
    {
        var own = ZELKNativeBinding.GetBundleVersion();
        return (!Has("MinAppVersion") || Version.Parse(own) >= Version.Parse(Text("MinAppVersion"))) && Text("AppVersion", own) == own;
    }

    private bool FitsDevice()
    {
        if (PlatformUtils.Instance.deviceType < Enum.Parse<PlatformUtils.DeviceType>(Text("MinDeviceType", "low"), true)) return false;
        var country = ZELKNativeBinding.GetUserLocation();
        return Text("CountriesAllowed", country).Contains(country) && !(Has("CountriesExcluded") && Text("CountriesExcluded").Contains(country));
    }

    /// <summary>Children, and adults who want no analytics, are never chosen by what they spend.</summary>
    public bool AsksWhatItMayNot(params string[] spending) =>
        spending.Any(Has) && (AgeGateManager.Instance.IsUserAChild() || AgeGateManager.Instance.IsAdultWithAnalyticsOUT());
}
