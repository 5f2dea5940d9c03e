public sealed partial class PlatformUtils
{
    private short[] margins = [0, 0, 0, 0];

    /// <summary>Round corners or a notch take a part of the screen. Desktop screens have none.</summary>
    public bool HasMargins() => Array.Exists(margins, static margin => margin > 0);

    public short[] GetMarginOffsets_LeftRightTopBottom() => margins;

    public void SetMargins(short left, short right, short top, short bottom) => margins = [left, right, top, bottom];
}
