namespace ZELK.Server;

/// <summary>The reply cannot be understood.</summary>
public class InvalidServerResponseError(string? message = null) : Error(-5, message ?? "Invalid response from server");
