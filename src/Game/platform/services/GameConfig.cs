namespace KelServices;

/// <summary>What the library has to know of this game.</summary>
public sealed class GameConfig(ApplicationId? applicationId, String? applicationBuildId, OnlineAccessContext onlineAccessContext,
    GameConfigEvent? gameConfigEvent)
    : RootObject(Made("new_GameConfig", applicationId, applicationBuildId, onlineAccessContext, gameConfigEvent));
