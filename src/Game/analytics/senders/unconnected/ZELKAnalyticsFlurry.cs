/// <summary>A service that this edition is not connected to.</summary>
public sealed class ZELKAnalyticsFlurry;
