/*
 * Judges events by the creature they happened to. The two base rules take any EdibleMissionEvent,
 * so freezing or shocking counts as well as killing; MustKillSpecies and MustKillType first demand
 * a kill and then leave the rest to their base. A rule whose list is unset, or an event without
 * the data a rule reads, gives a plain refusal instead of an error.
 */
namespace ZELK.MissionSystem.EventCriteria;

/// <summary>Whatever happened, it happened to one of these species.</summary>
public class MustBeEdibleSpecies : Criteria
{
    public TypeAttributes.Species[]? RequiredSpecies { get; set; }

    public override bool Meets(MissionEventBase eb) =>
        eb is EdibleMissionEvent it && it.Attrib.Alive() && RequiredSpecies != null && it.Attrib.OwnsToSpecies(RequiredSpecies);

    public override string ToString() => Told(Each(RequiredSpecies, "", ", "));
}

public sealed class MustKillSpecies : MustBeEdibleSpecies
{
    public override bool Meets(MissionEventBase eb) => eb is KillMissionEvent && base.Meets(eb);
}

/// <summary>Whatever happened, it happened to one of these types.</summary>
public class MustBeEdibleType : Criteria
{
    public TypeAttributes.TypeID[]? EdibleTypes { get; set; }

    /// <summary>
    /// IndexOf gives 0 for a match in the first place and -1 for none, hence the test against zero.
    /// </summary>
    public override bool Meets(MissionEventBase eb) =>
        eb is EdibleMissionEvent it && it.Attrib.Alive() && EdibleTypes != null && Array.IndexOf(EdibleTypes, it.Attrib.ID) >= 0;

    public override string ToString() => Told(Each(EdibleTypes, "", ", "));
}

public sealed class MustKillType : MustBeEdibleType
{
    public override bool Meets(MissionEventBase eb) => eb is KillMissionEvent && base.Meets(eb);
}

public sealed class MustKillWithCauseOfDeath : Criteria
{
    public Edible.DeathCause[]? RequiredCauses { get; set; }

    /// <summary>
    /// The cause is read from the event itself, so this works even when the creature is gone.
    /// </summary>
    public override bool Meets(MissionEventBase eb) =>
        eb is KillMissionEvent kill && RequiredCauses != null && Array.IndexOf(RequiredCauses, kill.CauseOfDeath) >= 0;

    public override string ToString() => Told(Each(RequiredCauses, "", ","));
}

/// <summary>It is the shark that must be in the air.</summary>
public sealed class MustKillAirPelican : Criteria
{
    /// <summary>
    /// The type comes from the event but the height from the shark. A shark at exactly 0 does not
    /// pass.
    /// </summary>
    public override bool Meets(MissionEventBase eb) => eb is KillMissionEvent kill && kill.Attrib.Alive()
        && kill.Attrib.ID == TypeAttributes.TypeID.pelican && Shark.OrNone() is { position.Y: > 0 };
}

/// <summary>It is the prey that must be so high.</summary>
public sealed class EatEventMustBeAboveHeight : Criteria
{
    public float RequiredHeight { get; set; } = 1;

    /// <summary>
    /// The height is read when the event is judged, not when it was made, so the creature must
    /// still be there. Exactly the required height is enough.
    /// </summary>
    public override bool Meets(MissionEventBase eb) =>
        eb is KillMissionEvent kill && kill.Edible.Alive() && kill.Edible.Thing.Position.Y >= RequiredHeight;

    public override string ToString() => Told(RequiredHeight);
}
