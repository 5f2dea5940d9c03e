/*
 * Turns what the game reports about the session, the player and the device into named events, each
 * with a map of values. The hooks hand Report a function instead of a finished map, so the values
 * are read inside its guard, and a failing read costs that event and a log line, not an exception
 * in the game. ReportDeviceInfo does without Report and catches for itself. The maps are filled
 * during the call, even when SendEvent only queues the event, so a late event still describes the
 * moment it was reported.
 */
using static ZELKAnalytics;

/// <summary>Events of the session, the player and the device.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    /// <summary>
    /// Progress goes out as text here and in mobile.stop, so a progression of 12 is sent as "12",
    /// whereas General.UIButton sends the same value as a number.
    /// </summary>
    public override void ReportGamePlaySession() =>
        Report("mobile.start", () => new() { ["abtesting"] = "", ["playerProgress"] = Digits(MaxProgression) });

    /// <summary>
    /// The paying flag becomes 1 or 0 through Bit, unlike the true or false of other events.
    /// RunClock cuts the game time down to whole seconds, so 59.9 is sent as 59.
    /// </summary>
    public override void ReportAppSessionStop(string? stopCause) => Report("mobile.stop", () => new()
    {
        ["isPayingSession"] = Bit(mIsPayingSession),
        ["playerProgress"] = Digits(MaxProgression),
        ["stopCause"] = stopCause,
        ["totalPlaytime"] = GetAppOpenTime(),
        ["sessionPlaytime"] = RunClock,
    });

    /// <summary>
    /// Everything but DeviceType is the caller's own snapshot; the balances are not read again
    /// here. Gems come before coins in the parameters, the reverse of the purchase reports, and as
    /// both are plain ints the compiler will not notice a swap.
    /// </summary>
    public override void ReportRetentionCounters(string? spenderType, string? gameDay, string? realDay, string? daysInARow,
        string? shark, int gemBalance, int coinBalance, string? sharkProgression, int FriendBonus, bool loggedInFacebook,
        int facebookFriends) => Report("Retention.SessionStart", () => new()
        {
            ["GameDay"] = gameDay,
            ["SharkProgression"] = sharkProgression,
            ["DayInARow"] = daysInARow,
            ["RealDay"] = realDay,
            ["Shark"] = shark,
            ["SpenderType"] = spenderType,
            ["GemsBalance"] = gemBalance,
            ["CoinsBalance"] = coinBalance,
            ["FriendBonus"] = FriendBonus,
            ["Facebook"] = loggedInFacebook,
            ["Friends"] = facebookFriends,
            ["DeviceType"] = DeviceTier,
        });

    /// <summary>
    /// The caller measures the time and it is passed on without rounding or conversion. System,
    /// model and game version are added here so that a loading time can be compared between devices
    /// without another event.
    /// </summary>
    public override void ReportLoadingTimes(string? action, float time) => Report("game.loadingTimes", () => new()
    {
        ["action"] = action,
        ["time"] = time,
        ["osVersion"] = OsText,
        ["hardware"] = ZELKNativeBinding.DeviceModel,
        ["gameversion"] = ZELKNativeBinding.GetBundleVersion(),
    });

    public override void ReportGameLocalization(string? userCountry) =>
        Report("game.localization", () => new() { ["userCountry"] = userCountry });

    public override void ReportMiscInfo(string? key, string? value) =>
        Report("General.MiscInfo", () => new() { ["key"] = key, ["value"] = value });

    /// <summary>
    /// Both flags come from justStarted and are each other's opposite: true gives JustStarted true
    /// and AlreadyStarted false. Change them together, or the event contradicts itself.
    /// </summary>
    public override void ReportABTestExperiment(string? experimentName, string? experimentGroup, bool justStarted) =>
        Report("General.ABTest.Experiment", () => new()
        {
            ["ExperimentName"] = experimentName,
            ["ExperimentGroup"] = experimentGroup,
            ["JustStarted"] = justStarted,
            ["AlreadyStarted"] = !justStarted,
        });

    public override void ReportUIButtonClick(string? uiButton) =>
        Report("General.UIButton", () => new() { ["buttonName"] = uiButton, ["MaxSharkProgression"] = MaxProgression });

    /// <summary>
    /// No clock is kept here: the caller has to work out the time since the previous step.
    /// </summary>
    public override void ReportFirstTimeFunnelStage(string? stage, int timeSinceLastFunnel) =>
        Report("Gameplay.FirstTimeFunnel", () => new() { ["Step"] = stage, ["TimeSinceLastStep"] = timeSinceLastFunnel });

    public override void ReportControlChoice(string? choice) =>
        Report("Gameplay.ControlsChoice", () => new() { ["Choice"] = choice });

    /// <summary>
    /// Takes GetSharkProgression, not the GetMaxSharkProgression behind MaxProgression that other
    /// events use, so the two values should not be exchanged for one another.
    /// </summary>
    public override void ReportRateThisApp(string? result) =>
        Report("Gameplay.RateThisApp", () => new() { ["SharkProgression"] = GetSharkProgression(), ["RateResult"] = result });

    // ---- who plays

    public override void ReportSocialPlatformLoggin(string? provider, int yearOfBirth, string? gender) =>
        Report("player.authentication", () => new()
        {
            ["provider"] = provider,
            ["gender"] = gender,
            ["yearOfBirth"] = yearOfBirth,
        });

    /// <summary>
    /// A failed login is reported as well, with the outcome as text. The network stands under
    /// Context here but under SocialNetwork in the logout event, so a query over both needs both
    /// keys.
    /// </summary>
    public override void ReportFacebookLogin(bool success) =>
        Report("Social.SocialLogin", () => new() { ["Context"] = "Facebook", ["Outcome"] = success ? "Success" : "Failure" });

    public override void ReportFacebookLogout() => Report("Social.SocialLogout", () => new() { ["SocialNetwork"] = "Facebook" });

    public override void ReportATTPopup(string? source, string? value, string? videoType, string? videoAdPlacement) =>
        Report("player.attpopup", () => new()
        {
            ["source"] = source,
            ["value"] = value,
            ["videoType"] = videoType,
            ["videoAdPlacement"] = videoAdPlacement,
        });

    /// <summary>
    /// Carries the same four keys as player.attpopup, which lets the two steps be compared, and
    /// adds a counter that the caller keeps.
    /// </summary>
    public override void ReportATTPrePopup(string? source, string? value, string? videoType, string? videoAdPlacement,
        int prePopupCounter) => Report("player.prepopup", () => new()
        {
            ["source"] = source,
            ["value"] = value,
            ["videoType"] = videoType,
            ["videoAdPlacement"] = videoAdPlacement,
            ["prePopupCounter"] = prePopupCounter,
        });

    // ---- on what

    public override void ReportCalculatedQualitySettings(bool calculateSuccess, long memoryBytes, long memoryBytesFudged,
        long maxMemoryBytes, PlatformUtils.DeviceType calculatedContentDeviceType, int calculatedTargetMasterTextureLimit,
        int calculatedAntiAliasingLevel, PlatformUtils.DeviceType legacyDeviceType, string? deviceModel, string? graphicsDevice,
        float averageFps, int legacyMasterTextureLimit) => Report("General.CalculatedQualitySettings", () => new()
        {
            ["Success"] = calculateSuccess,
            ["CalculatedMemoryBytes"] = memoryBytes,
            ["CalculatedMemoryBytesFudged"] = memoryBytesFudged,
            ["MaxMemoryBytes"] = maxMemoryBytes,
            ["CalculatedContentDeviceType"] = calculatedContentDeviceType.ToString(),
            ["CalculatedTargetMasterTextureLimit"] = calculatedTargetMasterTextureLimit,
            ["CalculatedAtlasType"] = "removed",
            ["CalculatedAntiAliasingLevel"] = calculatedAntiAliasingLevel,
            ["DeviceModel"] = deviceModel,
            ["GraphicsDevice"] = graphicsDevice,
            ["AverageFPS"] = averageFps,
            ["LegacyDeviceType"] = legacyDeviceType.ToString(),
            ["LegacyMasterTextureLimit"] = Digits(legacyMasterTextureLimit),
            ["LegacyAtlasType"] = "removed",
        });

    /// <summary>
    /// DiffMb is worked out here so that it agrees with the two figures beside it: a base of 650
    /// and a peak of 900 give 250. Nothing holds it at zero, so a peak below the base gives a
    /// negative number. The legacy estimate is in bytes, not megabytes, and must be scaled before
    /// it is compared.
    /// </summary>
    public override void ReportDeviceMemoryPss(long baseMemoryUsagePssMb, long peakMemoryUsagePssMb, int nonPersistentGameLoops,
        long legacyEstimatedMemoryBytes) => Report("General.DeviceMemoryUsage", () => new()
        {
            ["BaseMb"] = baseMemoryUsagePssMb,
            ["PeakMb"] = peakMemoryUsagePssMb,
            ["DiffMb"] = peakMemoryUsagePssMb - baseMemoryUsagePssMb,
            ["NonPersistentGameLoops"] = nonPersistentGameLoops,
            ["LegacyEstimatedMemoryBytes"] = legacyEstimatedMemoryBytes,
            ["osVersion"] = OsText,
            ["hardware"] = ZELKNativeBinding.DeviceModel,
            ["gameversion"] = ZELKNativeBinding.GetBundleVersion(),
        });

    /// <summary>
    /// Catches for itself instead of using Report, so a failure here leaves no line in the log. In
    /// the map, memory is divided down to whole mebibytes, 3221225472 bytes becoming 3072, and the
    /// width is cast to float before the division, so that 1920 by 1080 gives about 1.78 and not 1.
    /// </summary>
    public override void ReportDeviceInfo()
    {
        // The whole map is built before SendEvent is entered, so one value that throws means no
        // event at all, never a half-filled one.
        try { SendEvent("Tech.DeviceInfo", DeviceInfo()); }
        catch (Exception) { /* A device that will not tell is no fault of the game. */ }
    }

    /// <summary>Graphics memory and the processor's frequency cannot be asked for here.</summary>
    private static ValueMap DeviceInfo() => new()
    {
        ["platform"] = "Android",
        ["store"] = PlatformUtils.Instance.CurrentPlatform.ToString(),
        ["device_name"] = ZELKNativeBinding.DeviceModel,
        ["manufacturer"] = PlatformUtils.Instance.GetDeviceManufacturer(),
        ["model"] = PlatformUtils.Instance.GetDeviceModel(),
        ["os_version"] = OsText,
        ["width"] = Display.Size.Width,
        ["height"] = Display.Size.Height,
        ["aspect_ratio"] = $"{(float)Display.Size.Width / Display.Size.Height:0.00}",
        ["free_ram"] = (int)(ZELKNativeBinding.GetAvailableDeviceMemory() / Mebibyte),
        ["total_ram"] = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Mebibyte),
        ["total_vram"] = 0,
        ["cpu_cores"] = Environment.ProcessorCount,
        ["cpu_frequency"] = 0,
        ["has_safezone"] = PlatformUtils.HasMargins,
        ["is_tv"] = PlatformUtils.Instance.IsConsole,
        ["orgn_device_type"] = DeviceTier,
    };
}
