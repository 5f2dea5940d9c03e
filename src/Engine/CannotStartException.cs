namespace SharkTide.Engine;

/// <summary>Something that the game needs is not there. The message is one line for the player.</summary>
public sealed class CannotStartException(string message) : Exception(message)
{
    /// <summary>Tells the player where an exception cannot get through to the program.</summary>
    public static Action<string> Tell { get; set; } = Console.Error.WriteLine;
}
