namespace ZELK.Ads.Segmentation;

/// <summary>One rule of a tier: the measurement of its name is compared with its value.</summary>
public sealed class AdSegmentationDimension(AdSegmentationOperatorType comparison, string name, int value,
    AdSegmentationDimensionType type = AdSegmentationDimensionType.Filter) : AdDimension(name, value)
{
    public AdSegmentationOperatorType Operator { get; set; } = comparison;
    public AdSegmentationDimensionType Type { get; set; } = type;

    public bool Valid(int otherValue) => AdSegmentationOperator.Validate(Operator, otherValue, Value);
}
