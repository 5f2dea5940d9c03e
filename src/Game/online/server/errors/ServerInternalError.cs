namespace ZELK.Server;

/// <summary>The server has understood the request, and answers with a failure of its own.</summary>
public class ServerInternalError(string? message = null, string? m_errorName = null, string? m_status = null)
    : Error(ERROR_CODE, message ?? "Error occured on server")
{
    public const int ERROR_CODE = -3;

    public string? InternalName => m_errorName;
    public string? Status => m_status;
}
