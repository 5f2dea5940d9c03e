/// <summary>The shark has come to one of the places that missions name.</summary>
public class ReachPointMissionEvent : ZELK.MissionSystem.MissionEventBase
{
    public EventReachTriggerMission.TriggerTypes m_triggerType;
}
