namespace ZELK.Server;

/// <summary>The storage does not accept the credentials.</summary>
public class AuthenticationError(string? message = null) : Error(-9, message ?? "Authentication error");
