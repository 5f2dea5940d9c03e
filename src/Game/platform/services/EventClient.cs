namespace KelServices;

/// <summary>A facade's way to report events.</summary>
public sealed class EventClient : RootObject
{
    internal EventClient(Handle handle) : base(handle) { }

    public PushEventResult pushEvent(EventInfoBase? gameEvent) => (PushEventResult)Call<int>("EventClient_pushEvent", gameEvent);

    /// <summary>Gives what has not been delivered, together with what was stored before, to be stored in its place.</summary>
    public AsyncResult_String popUnsentEvents(String? previousSessions) => new(Made("EventClient_popUnsentEvents", this, previousSessions));
}
