/*
 * Reads the live state of the run at the moment an event arrives: the shark, the area, the clock,
 * the score, the streak or the inventory. The event itself is not looked at, so the same one may
 * pass now and fail a moment later. When an object that a rule needs is missing, the rule refuses.
 * Nodes hold only their limits and keep no memory between events.
 */
namespace ZELK.MissionSystem.EventCriteria;

// These ask how the run stands and let events of every kind pass: they belong in an And, beside a test of the kind.

/// <summary>The void mouth has been open for no longer than this in the whole run.</summary>
public sealed class MustBeType_MaxTime : Criteria
{
    public float MaxTime { get; set; }

    /// <summary>
    /// A timer standing exactly at MaxTime still passes.
    /// </summary>
    public override bool Meets(MissionEventBase eb) =>
        Shark.OrNone() is { } shark && shark.VoidMouthAbility.OrNone() is { } mouth && mouth.VoidMouthMissionTimer <= MaxTime;

    /// <summary>
    /// The target is taken as seconds whatever kind of event is counted, so 120 is told as 2. An
    /// enclosing And does not ask this node for its text.
    /// </summary>
    public override string FormatRequiredEventQuantity(int requiredEventQuantity) => Minutes(requiredEventQuantity);
}

public sealed class MustBeAboveWater : Criteria
{
    public override bool Meets(MissionEventBase eb) => Shark.OrNone() is { position.Y: > 0 };
}

/// <summary>The fall with which a run begins does not count.</summary>
public sealed class MustHaveHeight : Criteria
{
    /// <summary>
    /// Chooses the number that texts show: the height, or the count of events.
    /// </summary>
    public bool m_formatHasRequiredHeight = true;

    public float TargetHeight { get; set; } = 10;
    public bool MustBeAbove { get; set; } = true;

    /// <summary>
    /// The comparison is held against the flag: with a target of 10 and MustBeAbove off, 9.9 passes
    /// and 10 does not. During the opening fall both settings refuse.
    /// </summary>
    public override bool Meets(MissionEventBase eb) =>
        Shark.OrNone() is { isFallingFromSky: false } shark && shark.position.Y >= TargetHeight == MustBeAbove;

    /// <summary>
    /// MathF.Round takes halves to the even number, so a height of 10.5 is told as 10.
    /// </summary>
    public override string FormatRequiredEventQuantity(int requiredEventQuantity) =>
        Whole(m_formatHasRequiredHeight ? MathF.Round(TargetHeight) : requiredEventQuantity);

    public override string ToString() => Told(FormattableString.Invariant($"{(MustBeAbove ? "Above" : "Below")} {TargetHeight}"));
}

public sealed class MustBeHyperSpace : Criteria
{
    public override bool Meets(MissionEventBase eb) =>
        AreaTransitionManager.Instance is { currentArea: AreaTransitionManager.Area.Hyperspace };
}

public sealed class MustBeInGoldRush : Criteria
{
    public override bool Meets(MissionEventBase eb) => Shark.OrNone() is { IsGoldRush: true };
}

public sealed class MustBeWolf : Criteria
{
    public override bool Meets(MissionEventBase eb) => Shark.OrNone() is { IsWolf: true };
}

public sealed class MustHaveBeenPlayingForSeconds : Criteria
{
    public float Seconds { get; set; }

    /// <summary>
    /// Strictly more: the event at exactly this second does not pass yet.
    /// </summary>
    public override bool Meets(MissionEventBase eb) => GameLogic.GameTime > Seconds;
    public override string ToString() => Told(Seconds);
}

public sealed class MustHaveHealth : Criteria
{
    public bool m_isPercentage, m_hasToBeLess;

    public float RequiredHealth { get; set; } = 10;

    public override bool Meets(MissionEventBase eb)
    {
        if (Shark.OrNone() is not { } shark) return false;
        // As a percentage the limit follows the shark's maximum: 25 with a maximum of 200 gives
        // 50.
        var threshold = m_isPercentage ? shark.healthPowerMax * RequiredHealth / 100 : RequiredHealth;
        // Both directions include the limit, so a shark standing exactly on it passes either way.
        return m_hasToBeLess ? shark.healthPower <= threshold : shark.healthPower >= threshold;
    }

    public override string ToString() => Told(RequiredHealth);
}

public sealed class MustHaveScore : Criteria
{
    public float RequiredScore { get; set; } = 100;
    public bool MustBeAboveRequiredScore { get; set; } = true;

    /// <summary>
    /// A score equal to the limit counts as above it, so with the flag off it refuses.
    /// </summary>
    public override bool Meets(MissionEventBase eb) => GameLogic.playerScore >= RequiredScore == MustBeAboveRequiredScore;
    public override string ToString() => Told(RequiredScore);
}

/// <summary>Exactly this one of the streak's own: a higher one does not do, and a rush that doubles the points changes nothing.</summary>
public sealed class MustHaveMultiplier : Criteria
{
    public float RequiredMultiplier { get; set; } = 8;

    public override bool Meets(MissionEventBase eb) =>
        App.killManager.Alive() && App.killManager.TheBonusMultiplierManager.CurrentPointsMultiplier == RequiredMultiplier;

    public override string ToString() => Told(RequiredMultiplier);
}

public sealed class MustHaveItemEquipped : Criteria
{
    public string RequiredEquippedItemName { get; set; } = "";

    public override bool Meets(MissionEventBase eb) => App.inventoryManager?.IsEquipped(RequiredEquippedItemName) ?? false;
    public override string ToString() => Told(RequiredEquippedItemName);
}
