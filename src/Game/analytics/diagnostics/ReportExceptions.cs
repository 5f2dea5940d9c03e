/// <summary>Hands what the main thread logs to the remote log, each kind as its switch says.</summary>
public sealed class ReportExceptions : Component
{
    /// <summary>The kinds by the names that the remote log knows.</summary>
    public enum LogType { Error, Assert, Warning, Log, Exception }

    private const string Environment = "PRODUCTION", Stored = "ReportExceptions.", Remote = "Dev.";
    private const string Exceptions = "LogExceptions", Errors = "LogErrors", Warnings = "LogWarnings", Asserts = "LogAsserts";

    private static bool m_logExceptions = true, m_logErrors = true, m_logWarnings, m_logAsserts = true;
    private static ReportExceptions? listener;
    private static int mainThread;

    /// <summary>The switches are stored, so that they hold from the first moment of the next start.</summary>
    public static void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        Configure(provider, Exceptions, ref m_logExceptions);
        Configure(provider, Errors, ref m_logErrors);
        Configure(provider, Warnings, ref m_logWarnings);
        Configure(provider, Asserts, ref m_logAsserts);
    }

    public static void HandleLogCallback(string condition, string stackTrace, LogType type)
    {
        var isWanted = type switch
        {
            LogType.Error => m_logErrors,
            LogType.Assert => m_logAsserts,
            LogType.Warning => m_logWarnings,
            LogType.Exception => m_logExceptions,
            _ => false,
        };
        // The remote log itself ignores what is logged while it sends.
        if (isWanted) LogEntries.SendLog(Environment, type.ToString(), condition, stackTrace, null);
    }

    protected override void Wake()
    {
        // Its scene is loaded again after every run.
        if (listener.Alive()) { Thing.RemoveNow(); return; }
        (listener, mainThread) = (this, System.Environment.CurrentManagedThreadId);
        Thing.Keep();
        Log.Written += OnWritten;
        m_logExceptions = Preferences.Number(Stored + Exceptions, 1) > 0;
        m_logErrors = Preferences.Number(Stored + Errors, 1) > 0;
        m_logWarnings = Preferences.Number(Stored + Warnings) > 0;
        m_logAsserts = Preferences.Number(Stored + Asserts, 1) > 0;
    }

    private static void Configure(RemoteConfigManager provider, string name, ref bool isOn)
    {
        isOn = provider.GetVariableBoolean(Remote + name, isOn);
        Preferences.Set(Stored + name, isOn ? 1 : 0);
    }

    private static void OnWritten(LogLine line)
    {
        if (System.Environment.CurrentManagedThreadId != mainThread) return;
        HandleLogCallback(line.Text, line.Stack, line.Kind switch
        {
            LogKind.Error => LogType.Error,
            LogKind.Warning => LogType.Warning,
            LogKind.Exception => LogType.Exception,
            _ => LogType.Log,
        });
    }
}
