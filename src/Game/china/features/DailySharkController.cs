namespace QZM;

public enum GameMode { PVE, PVP }

/// <summary>The tasks of the day, which hear of every run. There are none.</summary>
public sealed partial class DailySharkController : Component
{
    public Component[] Tasks { get; set; } = [];

    public void fireGameOver(int coins, int score, int seconds, int prey, int saves, int treasure, GameMode mode) { }
}
