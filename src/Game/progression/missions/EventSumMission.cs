/*
 * Counts matching events until a required number is reached. EventPassed adds the count that an
 * event carries and completes the mission at the target, while ResetMission starts again from
 * zero. The texts and the share of progress come from the same two numbers.
 */
using ZELK.MissionSystem.EventCriteria;
using Node = ZELK.MissionSystem.EventCriteria.Criteria;

namespace ZELK.MissionSystem;

/// <summary>So many of something within one run.</summary>
public class EventSumMission : NewMission
{
    [Stored] public int requiredEventQuantity;

    /// <summary>As a super mission it is done at once, if its target is met when it opens.</summary>
    [Stored] public bool m_hasToCheckSuperMissionWhenUnlocked;

    public int currentEventQuantity;

    public override string LocalisedName => FormatForCriteria(base.LocalisedName);
    public override string LocalisedDescription => FormatForCriteria(base.LocalisedDescription);

    protected string QuantityText =>
        m_eventCriteria?.FormatRequiredEventQuantity(requiredEventQuantity) ?? Node.Whole(requiredEventQuantity);

    /// <summary>
    /// 3 of 4 gives 0.75; the lower bound of 1 prevents a division by zero.
    /// </summary>
    protected float CountedShare => Maths.Clamp01((float)currentEventQuantity / Math.Max(1, requiredEventQuantity));

    public override bool HasToSetCompleted() => currentEventQuantity >= requiredEventQuantity;
    public override void ResetMission() => currentEventQuantity = 0;

    /// <summary>
    /// A mission for a shark level shows the level on the HUD instead: level 3 of 6 is 0.5. Without
    /// a HUD the counted share is used.
    /// </summary>
    public override float GetActivePercentageOfCompletionNormalized() =>
        m_eventCriteria is MustBeSharkLevel level && UIHudManager.Instance is { } hud
            ? Maths.Clamp01((float)hud.Level / Math.Max(1, level.RequiredSharkLevel)) : CountedShare;

    protected override void EventPassed(MissionEventBase eb)
    {
        // One event may carry more than one, so the total can pass the target.
        currentEventQuantity += eb.Count;
        if (HasToSetCompleted()) SetComplete();
    }

    protected override string FormatForCriteria(string localisedText) => string.Format(localisedText, QuantityText);
}
