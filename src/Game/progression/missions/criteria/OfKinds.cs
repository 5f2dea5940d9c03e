/*
 * Tests which kind of event has arrived, either by comparing its class name with stored text or by
 * a type test that may go on to read one field. Most answers need the event alone; the lapse-time
 * rule also asks the time of day and the state of the shark. Some nodes also decide which number a
 * mission's texts show for its target.
 */
namespace ZELK.MissionSystem.EventCriteria;

/// <summary>The event's class has exactly this name.</summary>
public sealed class MustBeType : Criteria
{
    /// <summary>
    /// Compared letter by letter, case included. A name that fits no class matches no event and
    /// raises no error.
    /// </summary>
    public string RequiredTypeString { get; set; } = "";

    public override bool Meets(MissionEventBase eb) => eb.GetType().Name == RequiredTypeString;

    /// <summary>
    /// Targets of these three kinds are seconds. The division is in whole numbers, so 150 is told
    /// as 2.
    /// </summary>
    public override string FormatRequiredEventQuantity(int requiredEventQuantity) =>
        RequiredTypeString is nameof(TimeMissionEvent) or nameof(StealthTimeMissionEvent) or nameof(SurviveDepthTimeMissionEvent)
            ? Minutes(requiredEventQuantity) : Whole(requiredEventQuantity);

    public override string ToString() => Told(RequiredTypeString);
}

/// <summary>An event of one kind, at one time of day, during the wolf's rush.</summary>
public sealed class MustBeType_LapseTime : Criteria
{
    public string m_requiredTypeString = "";
    public NightDatEffect.Environment.DayState m_timeLapse;

    public override bool Meets(MissionEventBase eb) => NightDatEffect.Instance is { } day
        && eb.GetType().Name == m_requiredTypeString && day.DayPhase() == m_timeLapse && Shark.OrNone() is { IsWolf: true, IsGoldRush: true };

    /// <summary>
    /// Only TimeMissionEvent is told in minutes here; stealth and depth times keep their plain
    /// number.
    /// </summary>
    public override string FormatRequiredEventQuantity(int requiredEventQuantity) =>
        m_requiredTypeString == nameof(TimeMissionEvent) ? Minutes(requiredEventQuantity) : Whole(requiredEventQuantity);

    public override string ToString() => Told(m_requiredTypeString);
}

public sealed class MustFreezeEdible : Criteria
{
    public override bool Meets(MissionEventBase eb) => eb is FreezeEdibleMissionEvent;
}

public sealed class MustBeSharkLevel : Criteria
{
    public int RequiredSharkLevel { get; set; }
    public bool MustBeAboveOrEqualTo { get; set; } = true;

    /// <summary>
    /// The comparison is made first and then held against the flag: with level 5 and the flag off,
    /// level 4 passes and level 5 does not.
    /// </summary>
    public override bool Meets(MissionEventBase eb) =>
        eb is ReachSharkLevelMissionEvent reached && reached.Level >= RequiredSharkLevel == MustBeAboveOrEqualTo;

    /// <summary>
    /// Texts tell the level to reach, not how many events are needed.
    /// </summary>
    public override string FormatRequiredEventQuantity(int requiredEventQuantity) => Whole(RequiredSharkLevel);
    public override string ToString() => Told($"{(MustBeAboveOrEqualTo ? "Above Or Equal To" : "Below")} {RequiredSharkLevel}");
}

public sealed class MustBeReachPoint : Criteria
{
    public EventReachTriggerMission.TriggerTypes m_triggerType;

    public override bool Meets(MissionEventBase eb) => eb is ReachPointMissionEvent reached && reached.m_triggerType == m_triggerType;
}

public sealed class MustReachPoint : Criteria
{
    public EventReachTriggerMission.TriggerTypes m_reachPoint;

    public override bool Meets(MissionEventBase eb) => eb is ReachPointMissionEvent reached && reached.m_triggerType == m_reachPoint;
    public override string ToString() => m_reachPoint.ToString();
}
