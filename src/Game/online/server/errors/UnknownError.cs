namespace ZELK.Server;

/// <summary>A failure that has no kind of its own.</summary>
public class UnknownError(string? message = null) : Error(-1, message ?? "Unknown error");
