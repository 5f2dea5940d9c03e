using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>The campaign that rewards those who pay: its window comes from the server, the player's total from the partner.</summary>
public sealed partial class QZMManager
{
    /// <summary>The end of the year 9000, in Unix seconds.</summary>
    private const long LatestTime = 221_876_928_000;

    private const float SecondsBetweenCampaigns = 60;

    /// <summary>Whole yuan paid within the window. It falls only with a new campaign.</summary>
    public int totalRechargeCount { get; private set; }

    /// <summary>Unix seconds at which the campaign begins, stops counting, and closes; 0 until they are known.</summary>
    public long rechargeStartTime { get; private set; }
    public long rechargeEndTime { get; private set; }
    public long rechargeCloseTime { get; private set; }

    /// <summary>Empty when this version of the game may take part.</summary>
    public string rechargeMinVersion { get; private set; } = "";

    /// <summary>0 when no campaign is known.</summary>
    public int rechargeID { get; private set; }

    /// <summary>When the server may be asked for another campaign.</summary>
    private double nextCampaignAt;

    /// <summary>It is over, or a clock that was put back has left it in the future.</summary>
    private static bool IsCampaignAway =>
        QZMApp.Instance.qzmIAPRechargeReward.getRechargeActivityType(out _) is ActivityType.Over or ActivityType.ComingSoon;

    /// <summary>The game may stay open over the end of a campaign, and the next one follows at once.</summary>
    public void LookForNextCampaign()
    {
        if (Clock.RealNow < nextCampaignAt || !IsCampaignAway) return;
        nextCampaignAt = Clock.RealNow + SecondsBetweenCampaigns;
        RequestRechargeConfig();
    }

    /// <summary>Asks the server, unless the window is known.</summary>
    public void RequestRechargeConfig()
    {
        if ((rechargeStartTime > 0 || rechargeEndTime > 0 || rechargeCloseTime > 0) && !IsCampaignAway) return;
        QZMConnectionManager.Instance.SendParamsHttpRequest(QZMProtocol.GETACCRECHARGEINFO, [QZMConfigValues.gameName], null, null,
            OnRechargeConfig, QZMHttpMethod.GET);
    }

    private void OnRechargeConfig(ValueMap? request, ValueMap? response)
    {
        if (!Envelope.IsSuccess(response)) return;
        var data = Envelope.Data(response);
        var minVersion = bool.TryParse(Envelope.Text(data, "event"), out var isOpen) && isOpen ? "" : Envelope.Text(data, "minVersion");
        rechargeMinVersion = minVersion ?? "";
        if (minVersion == null) return;
        var before = rechargeID;
        (rechargeStartTime, rechargeEndTime, rechargeCloseTime, rechargeID) = Seconds(data, "startTime") is { } start
            && Seconds(data, "deadline") is { } end && Seconds(data, "endTime") is { } close
            && int.TryParse(Envelope.Text(data, "id"), InvariantCulture, out var id) ? (start, end, close, id) : default;
        if (rechargeID != before) totalRechargeCount = 0;
    }

    /// <summary>A number that is no date counts as unreadable: the menu turns these into dates.</summary>
    private static long? Seconds(ValueMap? data, string key) =>
        Envelope.Number(data, key) is >= 0 and < LatestTime and var seconds ? seconds : null;

    /// <summary>The total comes later, over the bus.</summary>
    public void RefreshTotalRechargeCount()
    {
        var rewards = QZMApp.Instance.qzmIAPRechargeReward;
        IAPCNManager.Instance.GetOrderInfo(rewards.GetStartTime(), rewards.GetEndTime());
    }

    /// <summary>Whatever was paid for, and wherever, may have reached a tier.</summary>
    private void OnPurchase(QZMEvents eventType, object?[]? parameters) => RefreshTotalRechargeCount();

    public void OnUpdateTotalRechargeCount(QZMEvents eventType, object?[]? mParams)
    {
        if (mParams is not [var total, ..]) return;
        totalRechargeCount = Math.Max(totalRechargeCount, Convert.ToInt32(total, InvariantCulture));
        Bus.TriggerEvent(QZMEvents.RefreshRechargeUI, optParams: null);
    }
}
