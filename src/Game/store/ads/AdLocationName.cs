/// <summary>Where in the game a video is asked for.</summary>
public enum AdLocationName { v4vcCoins, v4vcGems, SaveMe, Duduvirada, DailyReward, endGameAd, SharkHomeRadio, SharkHomePub }
