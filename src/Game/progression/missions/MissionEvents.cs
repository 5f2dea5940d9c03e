/*
 * Carries news of a run to its missions as small objects that hold data and no behaviour.
 * NewMission.EventFired hands each one first to the mission's reset rule and then to its event
 * rule. The rules tell kinds apart by exact class name, as MustBeType does, or by a type test, as
 * the prey rules do. Renaming a class here therefore silences every rule that holds the old name
 * as text.
 */
namespace ZELK.MissionSystem;

/// <summary>Something that happened in a run, and how many units of it. Missions know the kinds by their class names.</summary>
public abstract class MissionEventBase
{
    /// <summary>
    /// A sliding mission adds this to its sum and stamps one ring slot per unit, so a Count of 3
    /// fills three slots.
    /// </summary>
    public int Count = 1;
}

/// <summary>Something that happened to a creature.</summary>
public abstract class EdibleMissionEvent : MissionEventBase
{
    /// <summary>
    /// Rules ask Alive() of these before reading them, since either may be unset.
    /// </summary>
    public Edible? Edible;
    public TypeAttributes? Attrib;
}

public class KillMissionEvent : EdibleMissionEvent
{
    public Edible.DeathCause CauseOfDeath;
}

public class TravelMissionEvent : MissionEventBase
{
    public Vector3 CurrentPosition;
}

public class ReachSharkLevelMissionEvent : MissionEventBase
{
    public int Level;
}

/// <summary>
/// The class itself is the message here. A type test for EdibleMissionEvent matches it, but a
/// MustBeType naming the base does not.
/// </summary>
public class FreezeEdibleMissionEvent : EdibleMissionEvent;
public class IgniteEdibleMissionEvent : EdibleMissionEvent;
public class ShockEdibleMissionEvent : EdibleMissionEvent;
public class ScapeEncounterMissionEvent : EdibleMissionEvent;
public class TimeMissionEvent : MissionEventBase;
public class CriticHealthTimeMissionEvent : MissionEventBase;
public class StealthTimeMissionEvent : MissionEventBase;
public class SurviveDepthTimeMissionEvent : MissionEventBase;
public class PlayerPoisonedMissionEvent : MissionEventBase;
public class PlayerBittenMissionEvent : MissionEventBase;
public class PlayerCrossWallMissionEvent : MissionEventBase;
public class PlayerGoldRushMissionEvent : MissionEventBase;
public class ScoreMissionEvent : MissionEventBase;
public class CoinsMissionEvent : MissionEventBase;
public class GemsMissionEvent : MissionEventBase;
public class StunMissionEvent : MissionEventBase;
public class BreakWallMissionEvent : MissionEventBase;
public class MetamorfingMissionEvent : MissionEventBase;
public class KillStolenSkillMissionEvent : MissionEventBase;
public class NightsWolfMissionEvent : MissionEventBase;
public class MindControlEvent : MissionEventBase;
public class ChangeColorMissionEvent : MissionEventBase;
public class CreatePortalMissionEvent : MissionEventBase;
public class EnterCrabCaveMissionEvent : MissionEventBase;
public class EnterHyperSpaceMissionEvent : MissionEventBase;
public class ExitPortalMissionEvent : MissionEventBase;
