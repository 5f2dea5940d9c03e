namespace SharkTide.Engine;

/// <summary>
/// Something that the game needs is not there. The player reads a line in his language, and who helps him the same in English: this comes
/// before the game can read its texts.
/// </summary>
public sealed class CannotStartException(string chinese, string english) : Exception($"{chinese}\n{english}")
{
    /// <summary>Tells the player where an exception cannot get through to the program.</summary>
    public static Action<string> Tell { get; set; } = Console.Error.WriteLine;
}
