namespace ZELK.Server;

/// <summary>The storage lets this player not write there.</summary>
public class FilePermissionError(string? message = null) : Error(-11, message ?? "File permissions invalid");
