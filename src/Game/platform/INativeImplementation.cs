/// <summary>What the partner's software does on the player's device.</summary>
public interface INativeImplementation
{
    /// <summary>Asks the player, and ends the game if he agrees.</summary>
    void QuitGame();

    bool HasNotchInScreen();
    int GetNotchPixelSize_height();

    /// <summary>Tells the partner that a level of this name begins.</summary>
    void UMStart(string names);
    void UMEnd(string names);

    /// <summary>The shop that this copy came from.</summary>
    string getChannelID();

    /// <summary>Has a name checked; the verdict comes over the edition's bus.</summary>
    void EditNickName(string name);

    void SubmitRankScore(string score, string level);

    /// <summary>Asks for the orders between two days; their total comes over the edition's bus.</summary>
    void GetOrderInfo(string stratTime, string endTime);

    void sendGameInfoLog(string logID, string logKey, ValueMap logValues);
}
