namespace KelServices;

/// <summary>What a new session reports first: the start of the player, and the unsent events of earlier sessions.</summary>
public sealed class EventsParams(String? playerStartEventCustomData, String? previousEventSessions)
    : RootObject(Made("new_EventsParams", playerStartEventCustomData, previousEventSessions));
