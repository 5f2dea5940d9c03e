namespace ZELK.Server;

/// <summary>The storage has no such file.</summary>
public class FileNotFoundError(string? message = null) : Error(-10, message ?? "File not found");
