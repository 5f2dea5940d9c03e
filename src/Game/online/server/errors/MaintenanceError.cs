namespace ZELK.Server;

/// <summary>The server is closed for a while.</summary>
public class MaintenanceError(string? message = null) : Error(-7, message ?? "Server maintenance in progress");
