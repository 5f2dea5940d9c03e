namespace ZELK.Server;

/// <summary>A command was sent again too soon. Not available yet.</summary>
public class CooldownError(string message) : Error(message);
