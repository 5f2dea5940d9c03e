namespace ZELK.Ads;

/// <summary>How a video ended.</summary>
public partial class AdResult(AdResult.Type result)
{
    public enum Type { Success, Failure, Error, Cancelled }

    public Type Result => result;
}
