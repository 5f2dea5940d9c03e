namespace SharkTide.Engine;

/// <summary>Something that the game needs is not there. The message is one line for the player.</summary>
public sealed class CannotStartException(string message) : Exception(message);
