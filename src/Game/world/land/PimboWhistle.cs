/// <summary>Reports that the hidden mascot was found.</summary>
public sealed class PimboWhistle : Component
{
    protected override void FirstFrame() => ZELKAnalytics.ReportFoundPimbo();
}
