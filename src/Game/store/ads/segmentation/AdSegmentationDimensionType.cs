namespace ZELK.Ads.Segmentation;

/// <summary>Filters say whether a tier is the player's, controls whether he may see an ad now.</summary>
public enum AdSegmentationDimensionType { Filter, Control }
