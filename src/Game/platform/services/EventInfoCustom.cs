namespace KelServices;

/// <summary>An event of the game's own, with its data as JSON.</summary>
public sealed class EventInfoCustom : EventInfoBase
{
    public EventInfoCustom(String? name) : base(Made("new_EventInfoCustom", name)) { }
    public EventInfoCustom(String? name, String? customDataJson) : base(Made("new_EventInfoCustom", name, customDataJson)) { }
}
