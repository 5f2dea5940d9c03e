namespace ZELK.Server;

/// <summary>The server took too long.</summary>
public class TimeoutError(string? message = null) : Error(-8, message ?? "Timeout when connecting to server");
