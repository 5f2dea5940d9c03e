namespace ZELK.Server;

/// <summary>The same command has run too short a time ago.</summary>
public class CooldownError(DateTime cooldownTime) : Error(-12, $"{cooldownTime - Clock.LocalNow:c} until next request can be made!");
