/*
 * Turns the partner's channel ID into a ChannelType and keeps it in one static field, from which
 * ChannelFeatureManager derives its rules.
 */
namespace QZM;

/// <summary>The shop that this copy came from.</summary>
public static class Channel
{
    private static ChannelType? known;

    /// <summary>The partner is asked once, at the first use.</summary>
    public static ChannelType type
    {
        // The setter fills the same field, so a type set before the first read means the partner
        // is not asked at all.
        get => known ??= TypeOf(IAPCNManager.Instance.getChannelID());
        set => known = value;
    }

    /// <summary>
    /// IDs are compared as exact text. Null or an unlisted ID gives other, so the result is never
    /// invalid or iOS; those can only come through the setter.
    /// </summary>
    public static ChannelType TypeOf(string? channelID) => channelID switch
    {
        "2734308695410497" => ChannelType.m4399,
        "5246531165580088" => ChannelType.uc,
        "5928888902357927" => ChannelType.vivo,
        "2743309104433135" => ChannelType.yingyongbao,
        "2567662358369864" => ChannelType.official,
        "4766743619202172" => ChannelType.taptap,
        "4004142797666439" => ChannelType.meizu,
        "7802477184065818" => ChannelType.huawei,
        "1085929424904324" => ChannelType.huaweiTV,
        "2897433164248971" => ChannelType.kupai,
        "1840972959983731" => ChannelType.huluxia,
        "4837682805470914" => ChannelType.wandoujia,
        "0975211528493044" => ChannelType.m360,
        "2355352752498529" => ChannelType.xiaomi,
        "8550041923737959" => ChannelType.oppo,
        _ => ChannelType.other,
    };
}
