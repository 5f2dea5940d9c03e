namespace ZELK.Server;

/// <summary>The server has refused the request.</summary>
public class ClientConnectionError(string? message = null) : Error(-4, message ?? "No connection to internet");
