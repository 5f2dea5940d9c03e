namespace ZELK.Server;

/// <summary>Why a request has failed.</summary>
public class Error
{
    private readonly string m_message;
    private readonly int m_errorCode;

    public Error(string? message = null) : this(0, message ?? "") { }

    protected Error(int errorCode, string message) => (m_errorCode, m_message) = (errorCode, message);

    public string Message => m_message;
    public int ErrorCode => m_errorCode;

    /// <summary>Nobody is to blame: the same request may work a little later.</summary>
    public static bool IsInnocuousError(Error? error) =>
        error is ServerConnectionError or ClientConnectionError or TimeoutError or MaintenanceError or CooldownError;

    /// <summary>For the log. A message may quote a whole reply, so its secrets are masked.</summary>
    public override string ToString() => FormattableString.Invariant($"{m_errorCode}:{GetType().FullName}, MSG:{Redaction.Mask(m_message)}");
}
