using ZELK.LiveEvents;

namespace SharkTide.GameTests;

/// <summary>Events as a server would send them.</summary>
public static class Payloads
{
    /// <summary>One that began yesterday and runs for some days; <paramref name="more"/> are further members of its configuration.</summary>
    public static ValueMap Contest(string type = "SCORE_MAX", string more = "", string id = "contest", double days = 3)
    {
        var config = Json.ReadObject($$"""
            { "minDeviceType": "low", "minBundleVersion": "1.0.0.0", "disableClientUpdateButton": false, "remoteConfig": {},
              "nameKey": "比赛", "requiredShark": "", "requiredAccessory": "", "requiredArea": "", "type": "{{type}}" }
            """);
        foreach (var (key, value) in Json.ReadObject($"{{{more}}}")) config[key] = value;
        return new ValueMap
        {
            ["eventID"] = id, ["start"] = Clock.UnixNow - 86_400, ["end"] = Clock.UnixNow + (long)(days * 86_400), ["isDBUpdate"] = false,
            ["rawData"] = Json.Write(config), ["prizeTiers"] = new List<object?> { Prize(0.5, 700), Prize(0.01, 0), Prize(1, 250) },
        };
    }

    public static string Prize(double share, int coins, string key = "Tier1") => Json.Write(new ValueMap
    {
        ["m_percentile"] = share, ["coinsRewardAmount"] = coins, ["gemsRewardAmount"] = coins > 0 ? 0 : 30,
        ["itemRewardId"] = "", ["spriteID"] = "coins 3", ["m_key"] = key,
    });

    /// <summary>Hands it to a player who is past his first run.</summary>
    public static LiveEvent Show(ValueMap payload)
    {
        var events = LiveEventsManager.Instance;
        ZELKAnalytics.m_IsUserInFirstTimeFunnel = false;
        ZELKServer.Instance.Init();
        if (!events.HasPopulated) events.Initialize();
        events.LoadEventLocally(payload);
        return events.FindPersistentEvent((string)payload["eventID"]!)!;
    }
}
