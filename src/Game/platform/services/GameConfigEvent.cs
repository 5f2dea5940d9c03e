namespace KelServices;

/// <summary>How events are reported, and which of them are kept for the next start.</summary>
public sealed class GameConfigEvent(String? gameStartEventGameVersion, String? gameSku, Vector_EventTypeInfo? eventTypesForSaveGame,
    String? gameStartEventCustomData, String? secretKey, uint saveGameMaxSize)
    : RootObject(Made("new_GameConfigEvent", gameStartEventGameVersion, gameSku, eventTypesForSaveGame, gameStartEventCustomData, secretKey, saveGameMaxSize));
