namespace KelServices;

/// <summary>Tells in which languages the game is played.</summary>
public sealed class EventInfoGameLocalization(String? audioLanguage, String? menuLanguage, SubtitlesActivation subtitlesActivation,
    String? subtitlesLanguage, String? customDataJson)
    : EventInfoBase(Made("new_EventInfoGameLocalization", audioLanguage, menuLanguage, subtitlesActivation, subtitlesLanguage, customDataJson));
