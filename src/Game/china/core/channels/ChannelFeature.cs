namespace QZM;

/// <summary>What a shop that hands out the game leaves out.</summary>
public enum ChannelFeature { noTelCS, noForceAutonym, noGuest, noPayCallback, noCS, noParentsCare, noAd }
