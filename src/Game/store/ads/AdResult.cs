namespace ZELK.Ads;

/// <summary>How a request for an ad ended, whoever played it.</summary>
public sealed class AdResult(AdResultType type, string message = "")
{
    public AdResultType Type { get; set; } = type;

    /// <summary>For the log, never for the player.</summary>
    public string Message { get; set; } = message;

    public override string ToString() => $"Type: {Type}, Message: {Message}";
}
