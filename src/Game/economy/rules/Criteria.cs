/*
 * Checks a keyed map of limits against the player, the device and the clock.
 * GameProgress.MeetsCriteria builds an instance for one question and calls AreMet, which runs the
 * Fits methods in turn and stops at the first that fails. They read their keys through small
 * helpers such as Text and Duration. A wrong cast or an unreadable version throws out of AreMet
 * and is logged by MeetsCriteria, while a bad PayingUser or date is logged here and just fails the
 * set.
 */
using System.Globalization;

/// <summary>One set of conditions on the player, as settings write it. Whatever is absent does not restrict.</summary>
internal sealed class Criteria(ValueMap dict, string tag)
{
    // The last minute of a day still belongs to it.
    private const int MinutesOfEndDate = 1439;

    /// <summary>Throws when a value is not what its name asks for.</summary>
    public bool AreMet() =>
        FitsVersion() && FitsDevice() && FitsProgress() && FitsSharks() && FitsPayer() && FitsDates() && FitsAudience();

    /// <summary>Only for a key that asks: settings are read before there is a catalogue.</summary>
    private static SharkStats Sharks => Deza._Instance._SharkStats;

    private object? Value(string key) => dict.GetValueOrDefault(key);
    /// <summary>
    /// The cast throws when the value is there but is not a string, so a number written without
    /// quotes makes the whole set fail instead of being ignored.
    /// </summary>
    private string Text(string key) => (string?)Value(key) ?? "";
    private bool Number(string key, out int value) => dict.TryGetValue(key, out value);

    /// <summary>Seconds of a duration; false when there is none.</summary>
    private bool Duration(string key, out int seconds)
    {
        seconds = 0;
        if (Value(key) is not { } value) return false;
        seconds = MyUtils.TimeToSeconds(Convert.ToString(value, CultureInfo.CurrentCulture)!);
        return true;
    }

    private bool FitsVersion()
    {
        if (Value("JSONVersion") is { } version && Convert.ToInt32(version, CultureInfo.CurrentCulture) > GameProgress.JSONVersion)
        {
            return false;
        }
        var lowest = Text("MinAppVersion");
        // Versions compare part by part as numbers, so 4.10 is above 4.9, which a comparison of
        // text would get wrong. A part left out ranks below 0: an app at 4.10 does not reach a
        // minimum of 4.10.0.
        return lowest == "" || Version.Parse(ZELKNativeBinding.GetBundleVersion()) >= Version.Parse(lowest);
    }

    private bool FitsDevice()
    {
        if (Value("HiddenForChildren") is { } hidden && (bool)hidden && AgeGateManager.Instance.IsUserAChild()) return false;
        var device = PlatformUtils.Instance.deviceType;
        // Both ends are inclusive and follow the order in which DeviceType declares its members.
        // Case does not matter, but an unknown name throws.
        return !(Text("MinDeviceType") is { Length: > 0 } low && device < Enum.Parse<PlatformUtils.DeviceType>(low, true))
            && !(Text("MaxDeviceType") is { Length: > 0 } high && device > Enum.Parse<PlatformUtils.DeviceType>(high, true));
    }

    private bool FitsProgress()
    {
        if (Number("MinSharkProgression", out var value) && ZELKAnalytics.GetMaxSharkProgression() < value) return false;
        if (Number("MaxSharkProgression", out value) && ZELKAnalytics.GetMaxSharkProgression() > value) return false;
        if (Number("MinGameRuns", out value) && ZELKAnalytics.m_GameLoopDone < value) return false;
        if (Number("MaxGameRuns", out value) && ZELKAnalytics.m_GameLoopDone > value) return false;
        if (Duration("MinPlayedTime", out value) && ZELKAnalytics.m_TimeSpentInGame < value) return false;
        return !(Duration("MaxPlayedTime", out value) && ZELKAnalytics.m_TimeSpentInGame > value);
    }

    private bool FitsSharks()
    {
        var unlocked = SharkStats.ParseSharkType(Text("MinSharkUnlocked"));
        if (unlocked != SharkType.none && Sharks.GetHighestUnlockedShark() < unlocked) return false;
        var owned = SharkStats.ParseSharkType(Text("MinSharkOwned"));
        if (owned == SharkType.none) return true;
        Number("MinSharkOwnedLevel", out var level);
        var highest = Sharks.GetHighestOwnedShark();
        // A higher shark passes at whatever level it has; the level counts only for the very shark
        // that is named. With level 5 asked, that shark fails at level 4, while a higher one
        // passes at level 1.
        return highest > owned || highest == owned && Sharks.GetStats(highest)!.progress.sizeLevel >= level;
    }

    private bool FitsPayer()
    {
        if (!dict.ContainsKey("PayingUser")) return true;
        // Once the key is there, these players fail whichever value it asks for, so PayingUser
        // false does not reach them either.
        if (AgeGateManager.Instance.IsUserAChild() || AgeGateManager.Instance.IsAdultWithAnalyticsOUT()) return false;
        if (dict.TryGetValue("PayingUser", out bool wanted)) return wanted == GameProgress.IAP_IsPayer();
        ZELK.ZELKLogger.LogError($"{tag} PayingUser: '{Value("PayingUser")}' is not correctly formated [true/false]");
        return false;
    }

    private bool FitsDates()
    {
        var now = Clock.LocalNow;
        if (dict.ContainsKey("StartDate") && !(Date("StartDate", out var start) && start <= now)) return false;
        // The date is read as midnight, so an end on the 10th becomes 23:59:00 on the 10th, and
        // that moment still passes.
        if (dict.ContainsKey("EndDate") && !(Date("EndDate", out var end) && end.AddMinutes(MinutesOfEndDate) >= now)) return false;
        var installed = (long)(now - GameProgress.BizLogic.m_firstGame).TotalSeconds;
        // A duration of 0 sets no limit here, unlike MaxPlayedTime, where 0 shuts out whoever has
        // played at all.
        if (Duration("MinInstalledTime", out var least) && least > 0 && installed < least) return false;
        return !(Duration("MaxInstalledTime", out var most) && most > 0 && installed > most);
    }

    private bool Date(string key, out DateTime date)
    {
        var text = Value(key)?.ToString();
        if (DateTime.TryParseExact(text, GameProgress.DATE_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out date))
        {
            return true;
        }
        ZELK.ZELKLogger.LogError($"{tag} {key}: '{Value(key)}' is not correctly formated [yyyy-MM-dd]");
        return false;
    }

    /// <summary>
    /// An absent IsNewUI passes and so does true; only an explicit false fails the set.
    /// </summary>
    private bool FitsAudience() =>
        !(dict.ContainsKey("HiddenFor") && GameProgress.MustBeHiddenFor(Text("HiddenFor")))
        && !(Value("IsNewUI") is { } isNew && !(bool)isNew);
}
