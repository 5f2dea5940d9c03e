namespace QZM;

/// <summary>What a shop that hands out the game leaves out.</summary>
public enum ChannelFeature { noTelCS, noForceAutonym, noGuest, noPayCallback, noCS, noParentsCare, noAd }

/// <summary>This game comes from no shop, and nobody shows videos in it.</summary>
public static partial class ChannelFeatureManager
{
    public static bool isActive(ChannelFeature feature) => feature == ChannelFeature.noAd;
}
