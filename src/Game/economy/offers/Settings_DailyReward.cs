/// <summary>One cycle of daily rewards.</summary>
[Record]
public partial class Settings_DailyReward;
