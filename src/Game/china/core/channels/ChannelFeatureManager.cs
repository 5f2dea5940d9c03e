/*
 * Answers whether the current channel has a feature, by looking it up in a set chosen from
 * Channel.type.
 */
using static QZM.ChannelFeature;
using static QZM.ChannelType;

namespace QZM;

/// <summary>The rules of the channel. They are fixed when somebody first asks.</summary>
public static class ChannelFeatureManager
{
    /// <summary>
    /// Once filled it stays, so setting Channel.type after the first question no longer changes the
    /// answers.
    /// </summary>
    private static HashSet<ChannelFeature>? features;

    public static bool isActive(ChannelFeature feature) => (features ??= FeaturesOf(Channel.type)).Contains(feature);

    /// <summary>
    /// For other and invalid the set is empty, and every feature counts as inactive.
    /// </summary>
    private static HashSet<ChannelFeature> FeaturesOf(ChannelType channel) => channel switch
    {
        uc or wandoujia => [noTelCS, noCS, noParentsCare, noGuest],
        vivo or yingyongbao or m360 => [noPayCallback, noGuest],
        huawei or oppo or iOS => [noForceAutonym, noGuest],
        xiaomi => [noAd, noTelCS, noGuest],
        m4399 or official or taptap or meizu or huaweiTV or kupai or huluxia => [noAd, noGuest],
        _ => [],
    };
}
