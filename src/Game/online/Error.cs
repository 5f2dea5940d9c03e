namespace ZELK.Server;

/// <summary>Why a request has failed. Codes and kinds are not available yet.</summary>
public partial class Error(string message)
{
    public string Message { get; } = message;
}
