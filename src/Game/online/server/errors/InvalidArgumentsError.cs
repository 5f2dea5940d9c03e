namespace ZELK.Server;

/// <summary>The request was not fit to be sent.</summary>
public class InvalidArgumentsError(string? message = null) : Error(-6, message ?? "Invalid arguments");
