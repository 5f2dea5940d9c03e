namespace Kelvane.Vantor.Core;

/// <summary>The log of one class of the publisher's libraries. Only errors are written while it is off.</summary>
public class Logger(Type classType)
{
    private readonly string? type = classType.FullName;

    public bool Enable { get; set; }

    public virtual void Info(string message) { if (Enable) Log.Info($"[INFO][{type}] {message}"); }
    public virtual void Warn(string message) { if (Enable) Log.Warning($"[WARN][{type}] {message}"); }
    public virtual void Error(string message) => Log.Error($"[ERR][{type}] {message}");
}
