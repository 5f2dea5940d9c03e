namespace ZELK.Server;

/// <summary>No reply came, or the server says that it is broken.</summary>
public class ServerConnectionError(string? message = null) : Error(-2, message ?? "Connection to server failed");
