/// <summary>What the partner's software does on the player's device.</summary>
public interface INativeImplementation
{
    /// <summary>Asks the player, and ends the game if he agrees.</summary>
    void QuitGame();

    /// <summary>Tells the partner that a level of this name begins.</summary>
    void UMStart(string names);
    void UMEnd(string names);
}
