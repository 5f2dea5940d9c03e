namespace ZELK.Ads.Location;

/// <summary>The last is a video that pays the player.</summary>
public enum AdType { Unknown, Banner, Interstitial, Video, V4VC }
