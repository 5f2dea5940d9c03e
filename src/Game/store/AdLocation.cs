namespace ZELK.Ads.Location;

public enum AdType { Unknown, Banner, Interstitial, Video, V4VC }

/// <summary>A place at which an ad may show. Not available yet, beyond what reports read.</summary>
public partial class AdLocation
{
    public string Name { get; set; } = "";
    public AdType Type { get; set; }
}
