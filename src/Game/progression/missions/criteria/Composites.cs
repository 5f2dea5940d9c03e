/*
 * Joins single rules into a tree that answers for a whole mission. CriteriaGraph asks its start
 * node, and the other nodes pass the event down to their children and combine the answers. Missing
 * parts do not all answer alike: a graph without a start and an And without children let the event
 * pass, while an empty Or, a Not without a child and an unset reference refuse it.
 */
namespace ZELK.MissionSystem.EventCriteria;

/// <summary>A whole rule; without a start it lets everything pass.</summary>
public sealed class CriteriaGraph : Criteria
{
    public Criteria? CriteriaStart;

    /// <summary>Only for the log.</summary>
    public List<Criteria> EventCriteria = [];

    public override bool Meets(MissionEventBase eb) => CriteriaStart?.Meets(eb) ?? true;
    public override string ToString() => nameof(CriteriaGraph) + Each(EventCriteria, "", ", ");
}

public sealed class And : Criteria
{
    public Criteria[] Ands { get; set; } = [];

    public override bool Meets(MissionEventBase eb)
    {
        foreach (var child in Ands) if (!child.Meets(eb)) return false;
        return true;
    }

    /// <summary>
    /// Only a direct MustBeType child for TimeMissionEvent shapes the text, so a target of 300 is
    /// told as 5. With any other children the plain number is told.
    /// </summary>
    public override string FormatRequiredEventQuantity(int requiredEventQuantity) =>
        Array.Find(Ands, static child => child is MustBeType { RequiredTypeString: nameof(TimeMissionEvent) })
            ?.FormatRequiredEventQuantity(requiredEventQuantity) ?? Whole(requiredEventQuantity);

    public override string ToString() => Told(Each(Ands, " { ", " },"));
}

public sealed class Or : Criteria
{
    public Criteria[] Ors { get; set; } = [];

    public override bool Meets(MissionEventBase eb)
    {
        foreach (var child in Ors) if (child.Meets(eb)) return true;
        return false;
    }

    public override string ToString() => Told(Each(Ors, " { ", " },"));
}

public sealed class Not : Criteria
{
    public Criteria? m_not;

    public override bool Meets(MissionEventBase eb) => m_not != null && !m_not.Meets(eb);
    public override string ToString() => "!: " + m_not;
}

/// <summary>Another node in its place.</summary>
public sealed class ReferenceCriteria : Criteria
{
    public Criteria? Ref { get; set; }

    public override bool Meets(MissionEventBase eb) => Ref?.Meets(eb) ?? false;
    public override string ToString() => "Ref: " + Ref;
}
