using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>The campaign that rewards those who pay: its window comes from the server, the player's total from the partner.</summary>
public sealed partial class QZMManager
{
    /// <summary>Whole yuan paid within the window. It never falls.</summary>
    public int totalRechargeCount { get; private set; }

    /// <summary>Unix seconds at which the campaign begins, stops counting, and closes; 0 until they are known.</summary>
    public long rechargeStartTime { get; private set; }
    public long rechargeEndTime { get; private set; }
    public long rechargeCloseTime { get; private set; }

    /// <summary>Empty when this version of the game may take part.</summary>
    public string rechargeMinVersion { get; private set; } = "";

    /// <summary>0 when no campaign is known.</summary>
    public int rechargeID { get; private set; }

    /// <summary>Asks the server, unless the window is known.</summary>
    public void RequestRechargeConfig()
    {
        if (rechargeStartTime > 0 || rechargeEndTime > 0 || rechargeCloseTime > 0) return;
        QZMConnectionManager.Instance.SendParamsHttpRequest(QZMProtocol.GETACCRECHARGEINFO, [QZMConfigValues.gameName], [],
            Array.Empty<object>(), (_, response) => OnRechargeConfig(response), QZMHttpMethod.GET, false);
    }

    private void OnRechargeConfig(ValueMap? response)
    {
        if (response?.GetValueOrDefault("data") is not ValueMap data || response.ContainsKey("err")) return;
        string? Text(string key) => data.GetValueOrDefault(key) is { } value ? Convert.ToString(value, InvariantCulture) : null;
        var minVersion = bool.TryParse(Text("event"), out var isOpen) && isOpen ? "" : Text("minVersion");
        rechargeMinVersion = minVersion ?? "";
        if (minVersion == null) return;
        (rechargeStartTime, rechargeEndTime, rechargeCloseTime, rechargeID) =
            long.TryParse(Text("startTime"), InvariantCulture, out var start) && long.TryParse(Text("deadline"), InvariantCulture, out var end)
            && long.TryParse(Text("endTime"), InvariantCulture, out var close) && int.TryParse(Text("id"), InvariantCulture, out var id)
                ? (start, end, close, id) : default;
    }

    /// <summary>The total comes later, over the bus.</summary>
    public void RefreshTotalRechargeCount()
    {
        var rewards = QZMApp.Instance.qzmIAPRechargeReward;
        IAPCNManager.Instance.GetOrderInfo(rewards.GetStartTime(), rewards.GetEndTime());
    }

    public void OnUpdateTotalRechargeCount(QZMEvents eventType, object?[]? mParams)
    {
        if (mParams is not [var total, ..]) return;
        totalRechargeCount = Math.Max(totalRechargeCount, Convert.ToInt32(total, InvariantCulture));
        Bus.TriggerEvent(QZMEvents.RefreshRechargeUI, optParams: null);
    }
}
