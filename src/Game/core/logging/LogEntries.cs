using System.Globalization;
using System.Linq;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

/// <summary>
/// Sends messages to a hosted log, each text at most once a day. It is off until a host and a token are set, and for a player who
/// allows no analytics. It never fails, logs or tries again.
/// </summary>
public static class LogEntries
{
    private const string Production = "PRODUCTION", Marker = "\0xFF";
    private const int SecondsOfSilence = 86_400, MillisecondsForSending = 5000, MostRemembered = 2000;
    private const int FirstBracket = 2, LastBracket = 10, LongestCategory = 22;

    /// <summary>Tells the lines of one start from those of another.</summary>
    private static int m_sessionID = Dice.AnySeed();

    /// <summary>Until which second each message that has been sent is not sent again.</summary>
    private static Dictionary<string, long> m_cache = [];

    private static HashSet<string> underWay = [];
    private static string? installerPackageName;
    private static bool isBusy;

    /// <summary>How many lines have neither arrived nor failed yet.</summary>
    public static int UnderWay => underWay.Count;

    private static bool IsOn => OutsideSettings.Text("remoteLog.host") != "" && OutsideSettings.Text("remoteLog.token") != ""
        && AgeGateManager.Instance.AnalyticsTickState && Network.Probe() != Reachability.None;

    public static void SendLog(string logMessage, string? logType) => SendLog2(logMessage, null, logType);

    public static void SendLog2(string logMessage, string? extraData, string? logType) =>
        SendLog(Production, logType, logMessage, "<noStackTrace>", extraData);

    public static void SendLog(string environment, string? logType, string logMessage, string? stackTrace, string? extraData)
    {
        // An error that is logged in here comes straight back.
        if (isBusy) return;
        isBusy = true;
        try
        {
            var key = string.IsNullOrEmpty(extraData) ? logMessage : logMessage + extraData.GetHashCode().ToString(CultureInfo.InvariantCulture);
            if (!IsOn || underWay.Contains(key) || m_cache.TryGetValue(key, out var until) && until >= Clock.UnixNow) return;
            var text = logType == "Exception" ? $"{logMessage}{{{WithoutOwnFrames(stackTrace)}}}" : logMessage + "|";
            Send(Line(environment, logType, Redaction.Mask(text), extraData), isWritten => OnSent(key, isWritten));
            underWay.Add(key);
        }
        catch (Exception) { /* Whoever reports an error must not get another one for it. */ }
        finally { isBusy = false; }
    }

    private static void OnSent(string key, bool isWritten)
    {
        underWay.Remove(key);
        if (!isWritten) return;
        if (m_cache.Count >= MostRemembered) m_cache.Remove(m_cache.MinBy(static sent => sent.Value).Key);
        m_cache[key] = Clock.UnixNow + SecondsOfSilence;
    }

    // ---- the line

    private static string WithoutOwnFrames(string? stack) =>
        string.Join('\n', (stack ?? "").Split('\n').Where(static frame => !frame.Contains($"{typeof(Log).FullName}.{nameof(Log.Error)}(")));

    private static string Line(string environment, string? logType, string text, string? extraData)
    {
        List<(string Name, object? Value)> members =
        [
            ("e", environment), ("t", logType), ("c", CategoryOf(text)), ("m", text), ("s", m_sessionID),
            ("o", RuntimeInformation.OSDescription), ("d", ZELKNativeBinding.DeviceModel), ("u", ZELKAnalytics.m_UserGUID),
            ("v", ZELKNativeBinding.GetBundleVersion()), ("p", ZELKServer.PLATFORM), ("tv", PlatformUtils.Instance.IsConsole ? 1 : 0),
            ("k", installerPackageName ??= FindInstaller()), ("l", Deza._Instance.Alive() ? Deza._PersistenceManager?.GetCloudUserId() ?? "" : ""),
            ("i", VYNManager.VYNProfileID),
        ];
        if (!string.IsNullOrEmpty(extraData)) members.Add(("x", Redaction.Mask(extraData)));
        return $"{{{string.Join(',', members.Select(static member => $"\"{member.Name}\":{AsJson(member.Value)}"))}}}";
    }

    /// <summary>The tag behind the level: "IAP" of "[E][IAP] ...".</summary>
    public static string CategoryOf(string text)
    {
        var open = text.Length > FirstBracket ? text.IndexOf('[', FirstBracket) : -1;
        var length = open is < 0 or > LastBracket ? 0 : text.IndexOf(']', open) - open - 1;
        return length is > 0 and <= LongestCategory ? text.Substring(open + 1, length) : "none";
    }

    private static string FindInstaller()
    {
        try { return ZELKNativeBinding.GetInstallerPackageName(ZELKNativeBinding.OwnPackage) is { Length: > 0 } name ? name : "unknown"; }
        catch (Exception) { return "unknown"; }
    }

    private static string AsJson(object? value) => value is string text ? $"\"{string.Concat(text.Select(Escaped))}\"" : Json.Write(value);

    private static string Escaped(char letter) => letter switch
    {
        '"' or '\\' => "\\" + letter,
        '\b' => "\\b",
        '\f' => "\\f",
        '\n' => "\\n",
        '\r' => "\\r",
        '\t' => "\\t",
        < ' ' or > '~' => $"\\u{(int)letter:x4}",
        _ => letter.ToString(),
    };

    // ---- the connection

    /// <summary>Sends one finished JSON text, over a connection of its own.</summary>
    public static void SendMessage(string message) { if (IsOn) Send(message, static _ => { }); }

    private static void Send(string message, Action<bool> done)
    {
        var line = $"{OutsideSettings.Text("remoteLog.token")} {message}\n".Replace(Marker, Marker + Marker, StringComparison.Ordinal);
        var (host, port) = (OutsideSettings.Text("remoteLog.host"), OutsideSettings.Number("remoteLog.port"));
        Task.Run(() => Write(host, port, Encoding.ASCII.GetBytes(line)))
            .ContinueWith(writing => Answers.OnMainThread(() => done(writing.Exception == null && !writing.IsCanceled)), TaskScheduler.Default);
    }

    private static async Task Write(string host, int port, byte[] line)
    {
        using var patience = new CancellationTokenSource(MillisecondsForSending);
        using var connection = new TcpClient();
        await connection.ConnectAsync(host, port, patience.Token);
        await connection.GetStream().WriteAsync(line, patience.Token);
    }
}
