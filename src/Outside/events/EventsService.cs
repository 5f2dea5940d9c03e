using System.Globalization;
using SharkTide.Outside.studio;

namespace SharkTide.Outside.events;

/// <summary>The studio's live events. Its calendar is not available yet: it knows the time, and that nothing runs.</summary>
[Serves("online.eventsUrl")]
public sealed class EventsService() : StudioService("events")
{
    protected override ServerReply? Answer(StudioCall call) => call.Path switch
    {
        "BFY/GetServerTime" => call.Success(new() { ["dateTime"] = Clock.UtcNow.ToString("s", CultureInfo.InvariantCulture), ["unixTimestamp"] = Clock.UnixNow }),
        "BFY/GetRunningEvents" => call.Success(new() { ["runningEvents"] = new List<object?>() }),
        "BFY/Submit" => call.Success(new() { ["success"] = false }),
        "BFY/ClaimEventRewards" => call.Success(new() { ["rewardData"] = new ValueMap() }),
        "BFY/GetLeaderboard" => call.Success(new() { ["leaderboard"] = new List<object?>() }),
        _ => null,
    };
}
