namespace ZELK.Ads.Segmentation;

/// <summary>What the text of a rule says.</summary>
public sealed class AdSegmentationOperatorInfo
{
    public int value;
    public AdSegmentationOperatorType type;
}
