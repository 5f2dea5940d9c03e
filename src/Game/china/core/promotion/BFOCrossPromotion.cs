/*
 * Fills the inherited list of promoted games for the shop of the current channel, then asks the
 * service when the campaign runs. init comes first, since checkEnable sends nothing while the list
 * is empty; a channel without a shop therefore never has a campaign. The reply sets the inherited
 * enable flag, which isEnable combines with the list.
 */
using QZM.CrossPromotionImp;

namespace QZM;

/// <summary>This game's campaign: two sister games, from the shop that it came from itself.</summary>
public sealed class BFOCrossPromotion : CrossPromotion
{
    public const string CPID_EW = "EW", CPID_BFX = "BFX";

    private const string Market = "market://details?id=";

    /// <summary>
    /// Set while a request is under way, and kept set after a reply whose window is closed; in both
    /// cases checkEnable does nothing.
    /// </summary>
    private bool isProcess;

    private static string baseUrl => QZMConnectionManager.CrossPromotionServer;

    public void init()
    {
        if (StoreOf(Channel.type) is not { } store) return;
        foreach (var id in (string[])[CPID_EW, CPID_BFX])
        {
            addCrossPromotionApp(new BFOCrossPromotionApp(id, $"local.sharktide.{id.ToLowerInvariant()}.c{(int)Channel.type}", store));
        }
        checkEnable();
    }

    /// <summary>
    /// Null means that the channel promotes nothing. Where two packages are given, they are tried
    /// in this order until one opens the page.
    /// </summary>
    private static CrossPromotionStore? StoreOf(ChannelType channel) => channel switch
    {
        ChannelType.m4399 => new("m4399://gameDetail?package=", "com.m4399.gamecenter"),
        ChannelType.uc => new(Market, "cn.ninegame.gamemanager"),
        ChannelType.vivo => new(Market, "com.bbk.appstore"),
        ChannelType.yingyongbao => new(Market, "com.tencent.android.qqdownloader"),
        ChannelType.huawei => new(Market, "com.huawei.appmarket"),
        ChannelType.xiaomi => new(Market, "com.xiaomi.market"),
        ChannelType.oppo => new(Market, "com.heytap.market", "com.oppo.market"),
        _ => null,
    };

    /// <summary>Asks the service for the campaign's window.</summary>
    public void checkEnable()
    {
        if (apps.Count == 0 || isProcess) return;
        isProcess = true;
        QZMConnectionManager.Instance.sendHttpRequest(baseUrl, QZMProtocol.CROSS_PROMOTION, OnWindow);
    }

    private void OnWindow(ValueMap? request, ValueMap? reply)
    {
        isProcess = false;
        // Without a reply the last known state stays, and the next checkEnable may ask again.
        if (reply == null) return;
        // Switched off before the times are read, so a reply that lacks one of them ends the
        // campaign but still allows another request.
        enable = false;
        var data = Envelope.Data(reply);
        if (Envelope.Number(data, "starttime") is not { } start || Envelope.Number(data, "endtime") is not { } end) return;
        // Seconds since 1970 by the server's clock, so the device's own clock has no say. Both
        // ends belong to the window: from 1000 to 2000, 2000 is still on.
        var now = (ServerTimeManager.Instance.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        enable = now >= start && now <= end;
        // Outside the window nobody asks again before the next start.
        isProcess = !enable;
    }
}
