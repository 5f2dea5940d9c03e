using System.Globalization;

/// <summary>Durations, names of enumerations and dates as settings write them.</summary>
public static class MyUtils
{
    private const float SecondsBetweenReachabilityChecks = 5;

    private static float mLastNetworkReachabilityCheckAt;
    private static Reachability mLastNetworkReachabilityState;

    /// <summary>
    /// "90s", "30m", "12h", "2d" or "1w" in seconds. A text with another ending is logged and counts as 0;
    /// one without a whole number before the unit throws, so whoever reads foreign text has to catch.
    /// </summary>
    public static int TimeToSeconds(string time)
    {
        var unit = time.Length == 0 ? 0 : char.ToLowerInvariant(time[^1]) switch
        {
            's' => 1,
            'm' => 60,
            'h' => 3600,
            'd' => 86400,
            'w' => 604800,
            _ => 0,
        };
        if (unit != 0)
        {
            return unchecked(int.Parse(time.AsSpan(0, time.Length - 1), NumberStyles.Integer, CultureInfo.CurrentCulture) * unit);
        }
        ZELK.ZELKLogger.LogError($"TimeToSeconds({time}) must end with 's' 'm' 'h' 'd' 'w'");
        return 0;
    }

    /// <summary>The value of that name in any letter case, or the given one.</summary>
    public static T ParseEnum<T>(string? strValue, T defaultValue) where T : struct, Enum =>
        Enum.TryParse<T>(strValue, ignoreCase: true, out var value) ? value : defaultValue;

    public static DateTime ParseDateTime(string dateStr) =>
        DateTime.ParseExact(dateStr, dateStr.Contains(':') ? "yyyy-MM-dd hh:mm" : "yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Asks the system at most once in five seconds.</summary>
    public static Reachability internetReachability
    {
        get
        {
            var now = (float)Clock.RealNow;
            if (mLastNetworkReachabilityCheckAt > 0 && now - mLastNetworkReachabilityCheckAt <= SecondsBetweenReachabilityChecks)
            {
                return mLastNetworkReachabilityState;
            }
            mLastNetworkReachabilityCheckAt = now;
            return mLastNetworkReachabilityState = Network.Probe();
        }
    }

    /// <summary>Upper case as the player's language has it, but with a plain I where Turkish would leave a dotless one.</summary>
    public static string? GetUpperCase(string? text) =>
        string.IsNullOrEmpty(text) ? text : text.ToUpper(CultureInfo.CurrentCulture).Replace('\u0131', 'I');

    /// <summary>The part of an address behind "?", with dotted names as nested entries.</summary>
    public static NestedDictionary ParseURLParams(string? urlParams)
    {
        var result = new NestedDictionary();
        if (string.IsNullOrEmpty(urlParams)) return result;
        var start = urlParams.IndexOf('?');
        foreach (var part in urlParams[Math.Max(0, start)..].Split('&'))
        {
            var pieces = part.Split('=');
            result[pieces[0].Trim('?', ' ')] = pieces[1].Trim();
        }
        return result;
    }

    // ---- durations for logs

    public static string millisToReadable(long millis, bool hideSecondsIfPossible) =>
        Readable(millis / 1000, hideSecondsIfPossible, " seg", " min", " hour", " day");

    public static string secondsToReadable(int seconds, bool hideSecondsIfPossible) =>
        Readable(seconds, hideSecondsIfPossible, " seg", " min", " hour", " day");

    public static string secondsToReadableMini(int seconds, bool hideSecondsIfPossible) =>
        Readable(seconds, hideSecondsIfPossible, " s", " m", " h", " d");

    private static string Readable(long seconds, bool hideSeconds, string second, string minute, string hour, string day)
    {
        var all = Math.Abs(seconds);
        var parts = new List<string>();
        if (all >= 86400) parts.Add(all / 86400 + day);
        if (all / 3600 % 24 != 0) parts.Add(all / 3600 % 24 + hour);
        if (all / 60 % 60 != 0) parts.Add(all / 60 % 60 + minute);
        var showSeconds = all == 0 || all % 60 != 0 && !(hideSeconds && all >= 3600);
        if (showSeconds) parts.Add(all % 60 + second);
        return $"({(seconds < 0 ? "- " : "")}{string.Join(", ", parts)})";
    }
}
