using System.Globalization;

namespace SharkTide.Outside.edition;

/// <summary>The two windows that the edition's server announces. Both move with the date, so that neither is ever over for good.</summary>
public sealed class Campaigns
{
    public sealed class State { public long FirstStart; }

    private const long Day = 86400;

    /// <summary>Whoever pays at the last moment still finds the claims open.</summary>
    private const int HoursToClaim = 2;

    /// <summary>The promotion pays as much as the second shark costs, which must not come on the first evening.</summary>
    private const long PromotionWaits = 3 * Day;

    private readonly StateFile<State> state = new("campaigns.json");

    [Route("GET", "getaccrechargeinfo/bfo")]
    private static ServerReply Recharge(EditionCall call)
    {
        var first = new DateTime(EditionClock.LocalNow.Year, EditionClock.LocalNow.Month, 1);
        var next = first.AddMonths(1);
        return EditionCall.Success(new ValueMap
        {
            ["event"] = true,
            ["id"] = first.ToString("yyyyMM", CultureInfo.InvariantCulture),
            ["startTime"] = Text(EditionClock.UnixOfLocal(first)),
            ["deadline"] = Text(EditionClock.UnixOfLocal(next.AddHours(-HoursToClaim))),
            // The game shows the hour: it has to be the whole one.
            ["endTime"] = Text(EditionClock.UnixOfLocal(next)),
        });
    }

    [Route("GET", "crosspromotion/bfo", IsSigned = true)]
    private ServerReply Promotion(EditionCall call)
    {
        var now = EditionClock.UnixNow;
        var (start, end) = OutsideSettings.Text("edition.crossPromotion") switch
        {
            "on" => (now - Day, now + 365 * Day),
            "off" => (now - 2 * Day, now - Day),
            _ => (FirstStart(now) + PromotionWaits, now + 365 * Day),
        };
        return EditionCall.Success(new ValueMap { ["starttime"] = Text(start), ["endtime"] = Text(end) });
    }

    /// <summary>A first start in the future comes from a clock that was wrong.</summary>
    private long FirstStart(long now)
    {
        if (state.Value.FirstStart > 0 && state.Value.FirstStart <= now) return state.Value.FirstStart;
        state.Value.FirstStart = now;
        state.Save();
        return now;
    }

    private static string Text(long seconds) => seconds.ToString(CultureInfo.InvariantCulture);
}
