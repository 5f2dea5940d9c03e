/*
 * Lists the comparisons for a rule; Unknown passes no value.
 */
namespace ZELK.Ads.Segmentation;

public enum AdSegmentationOperatorType { Unknown, Equals, NotEqual, Less, More, LessOrEqual, MoreOrEqual }
