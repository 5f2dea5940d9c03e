using System.Globalization;

namespace SharkTide.Outside.edition;

/// <summary>The time of the edition's server: the game's own, or one that starts at the setting "edition.clock".</summary>
public sealed class EditionClock
{
    private const string Setting = "edition.clock";

    private readonly DateTime startedAt = Clock.UtcNow.AddSeconds(-Clock.RealNow);
    private string setting = "";
    private TimeSpan ahead;

    public static DateTime UtcNow => Clock.UtcNow + Parties.Get<EditionClock>().Ahead();
    public static DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Clock.Source.Zone);
    public static long UnixNow => Unix(UtcNow);

    /// <summary>The Unix seconds of a date in the clock's zone.</summary>
    public static long UnixOfLocal(DateTime local) => Unix(ToUtc(local));

    private static long Unix(DateTime utc) => (long)Math.Floor((utc - DateTime.UnixEpoch).TotalSeconds);

    private static DateTime ToUtc(DateTime local) =>
        DateTime.SpecifyKind(local, DateTimeKind.Utc) - Clock.Source.Zone.GetUtcOffset(DateTime.SpecifyKind(local, DateTimeKind.Unspecified));

    private TimeSpan Ahead()
    {
        if (setting == OutsideSettings.Text(Setting)) return ahead;
        setting = OutsideSettings.Text(Setting);
        var isDate = DateTime.TryParse(setting, CultureInfo.InvariantCulture, out var start) && start.Year is >= 1971 and < 9000;
        if (!isDate && setting != "") Log.Error($"'{Setting}' must read like 2026-12-26T20:58:30. It is ignored.");
        return ahead = isDate ? ToUtc(start) - startedAt : TimeSpan.Zero;
    }

    [Route("GET", "servertime")]
    private static ServerReply Time(EditionCall call) => EditionCall.Success(new ValueMap
    {
        ["time"] = Faults.Strikes(call.Place, "no-number") ? "soon" : UnixNow.ToString(CultureInfo.InvariantCulture),
    });
}
