/*
 * Pairs how a video ended with a message, both fixed when it is made.
 */
namespace ZELK.Ads;

/// <summary>How a video ended.</summary>
public partial class AdResult(AdResult.Type result, string message = "")
{
    public enum Type { Success, Failure, Error, Cancelled }

    public Type Result => result;
    public string Message => message;
}
