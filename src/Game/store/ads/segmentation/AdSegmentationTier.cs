namespace ZELK.Ads.Segmentation;

/// <summary>A kind of player, and how often he sees an ad.</summary>
public sealed class AdSegmentationTier(string? name)
{
    public string? Name { get; set; } = name;
    public List<AdSegmentationDimension> Dimensions { get; } = [];

    public void AdDimension(AdSegmentationDimension rule) => Dimensions.Add(rule);
}
