using System.Globalization;
using System.Text;
using System.Text.Json;

/// <summary>Durations, prices, colours and times.</summary>
public static partial class Util
{
    private const int Minute = 60, Hour = 3600, Day = 86400;

    /// <summary>"1d 1h 1m 1s": every unit that counts, largest first.</summary>
    public static string TimeLeftToString(int seconds, bool hideSeconds, bool hideSecondsIfHours)
    {
        var text = new StringBuilder();
        if (seconds >= Day) AddUnit(text, seconds / Day, "STRING_UI_DAY_ABBREVIATED");
        if (seconds >= Hour && seconds / Hour % 24 != 0) AddUnit(text, seconds / Hour % 24, "STRING_UI_HOUR_ABBREVIATED");
        if (seconds >= Minute && seconds / Minute % 60 != 0) AddUnit(text, seconds / Minute % 60, "STRING_UI_MIN_ABBREVIATED");
        var isHidden = hideSecondsIfHours || hideSeconds && seconds is >= Minute and < Hour || seconds < 0;
        if (!isHidden) AddUnit(text, seconds % 60, "STRING_UI_SECOND_ABBREVIATED");
        return text.ToString();
    }

    /// <summary>"1d 1h": the two largest units that are not zero.</summary>
    public static string TimeLeftToString2Units(int seconds)
    {
        if (seconds <= 0) return "";
        var text = new StringBuilder();
        var left = 2;
        ReadOnlySpan<(int value, string key)> units =
        [
            (seconds / Day, "STRING_UI_DAY_ABBREVIATED"),
            (seconds / Hour % 24, "STRING_UI_HOUR_ABBREVIATED"),
            (seconds / Minute % 60, "STRING_UI_MIN_ABBREVIATED"),
            (seconds % 60, "STRING_UI_SECOND_ABBREVIATED"),
        ];
        foreach (var (value, key) in units)
        {
            if (value == 0 || left-- <= 0) continue;
            AddUnit(text, value, key);
        }
        return text.ToString();
    }

    private static void AddUnit(StringBuilder text, int number, string key)
    {
        if (text.Length > 0) text.Append(' ');
        text.Append(CultureInfo.InvariantCulture, $"{number}").Append(Localization.Get(key));
    }

    /// <summary>One unit in words: rounded hours, else minutes, else the text for less than a minute.</summary>
    public static string TimespanToFriendlyString(TimeSpan timeSpan, string formatString, string lessThanAMinuteString)
    {
        var hours = (int)Math.Round(timeSpan.TotalHours);
        if (hours > 1) return string.Format(formatString, hours, Localization.Get("IG_EPOCH_HOURS"));
        if (hours == 1) return string.Format(formatString, 1, Localization.Get("IG_EPOCH_HOUR"));
        var minutes = timeSpan.Minutes;
        if (minutes > 1) return string.Format(formatString, minutes, Localization.Get("IG_EPOCH_MINUTES"));
        return minutes == 1 ? string.Format(formatString, 1, Localization.Get("IG_EPOCH_MINUTE")) : lessThanAMinuteString;
    }

    /// <summary>The number inside a price as a store writes it, whatever its currency sign and separators; 0 when there is none.</summary>
    public static float ExtractPriceFromString(string dirtyPrice)
    {
        try
        {
            var price = CutNumber(dirtyPrice).Replace("\u00A0", "");
            if (HasPlainCents(price))
            {
                return float.Parse(price.Replace(',', '.'), NumberStyles.Currency, CultureInfo.InvariantCulture);
            }
            if (float.TryParse(price, NumberStyles.Currency, CultureInfo.CurrentCulture, out var number)) return number;
            if (float.TryParse(price, NumberStyles.Currency, CultureInfo.InvariantCulture, out number)) return number;
            // Without a currency sign in the text the separators of plain numbers count.
            var swapped = new NumberFormatInfo
            {
                CurrencyDecimalSeparator = ",", CurrencyGroupSeparator = ".", NumberDecimalSeparator = ",", NumberGroupSeparator = ".",
            };
            return float.TryParse(price, NumberStyles.Currency, swapped, out number) ? number : 0;
        }
        catch (Exception e)
        {
            ZELK.ZELKLogger.LogError($"Unable to parse price: {dirtyPrice} {e.Message}");
            return 0;
        }
    }

    private static string CutNumber(string text)
    {
        int first = -1, last = -1;
        for (var i = 0; i < text.Length; i++)
        {
            if (!char.IsAsciiDigit(text[i])) continue;
            if (first < 0) first = i;
            last = i;
        }
        return first < 0 ? text[..1] : text[first..(last + 1)];
    }

    /// <summary>A single separator with exactly two digits behind it can only part the cents, whatever the culture makes of it.</summary>
    private static bool HasPlainCents(string price)
    {
        var at = price.AsSpan().IndexOfAny('.', ',');
        return at > 0 && at == price.Length - 3 && !price.AsSpan().ContainsAnyExcept("0123456789.,");
    }

    public static string ToHexString(int n) => $"{n:X}";

    /// <summary>"RRGGBB"; whatever follows is ignored.</summary>
    public static Colour HexToColor(string hex) => HexToColor(hex, 255);

    public static Colour HexToColor(string hex, byte alpha)
    {
        float Part(int at) => byte.Parse(hex.AsSpan(at, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture) / 255f;
        return new Colour(Part(0), Part(2), Part(4), alpha / 255f);
    }

    // ---- Unix times

    public static int GetUnixTimestamp() => GetUnixTimestamp(Clock.UtcNow);

    /// <summary>Takes the time as it stands, so callers pass UTC.</summary>
    public static int GetUnixTimestamp(DateTime dateTime) => (int)(long)(dateTime - new DateTime(1970, 1, 1)).TotalSeconds;

    public static DateTime GetDateTimeFromUnixTimestamp(int secondsSince1970) =>
        new DateTime(1970, 1, 1).AddSeconds(secondsSince1970);

    // ---- pictures

    /// <summary>Calls back once, with the picture or without.</summary>
    public static void LoadTextureFromURL(string url, Action<bool, Picture?> callback) => HTTPRequest.GET(url, null, timeout: 15, response =>
    {
        var picture = response is { GetResponseCode: 200, GetData: { } bytes } ? Picture.Decode(bytes) : null;
        callback(picture != null, picture);
    });

    // ---- memory

    /// <summary>Bytes of the screen's buffers at this number of samples a pixel and side.</summary>
    public static int EstimateScreenBufferMemoryUsage(int aaLevel)
    {
        var samples = aaLevel == 0 ? 1 : aaLevel;
        return samples * samples * Window.Size.Width * Window.Size.Height * 6;
    }

    /// <summary>A deep copy of plain data.</summary>
    public static T? Clone<T>(T source)
    {
        if (source == null) return default;
        try { return JsonSerializer.Deserialize<T>(JsonSerializer.Serialize(source, everything), everything); }
        catch (NotSupportedException e) { throw new ArgumentException("The type must be serializable.", nameof(source), e); }
    }

    private static readonly JsonSerializerOptions everything = new() { IncludeFields = true };

    // ---- values from settings

    public static void OverrideInt(Dictionary<string, string> dic, string stat, ref int value)
    {
        if (!dic.TryGetValue(stat, out var text)) return;
        value = int.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var v) ? v : 0;
    }

    public static void OverrideFloat(Dictionary<string, string> dic, string stat, ref float value)
    {
        if (!dic.TryGetValue(stat, out var text)) return;
        value = float.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var v) ? v : 0;
    }

    public static void OverrideBool(Dictionary<string, string> dic, string stat, ref bool value)
    {
        if (dic.TryGetValue(stat, out var text)) value = bool.TryParse(text, out var v) && v;
    }
}
