/*
 * Pairs an EventType, sent as its number, with a name in one native object.
 */
namespace KelServices;

/// <summary>Names a kind of event.</summary>
public sealed class EventTypeInfo : RootObject
{
    internal EventTypeInfo(Handle handle) : base(handle) { }

    public EventTypeInfo(EventType type, String? name) : base(Made("new_EventTypeInfo", type, name)) { }
}
