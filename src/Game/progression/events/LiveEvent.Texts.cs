/*
 * Builds the texts shown for an event from its type, target, area and requirements. Words joins a
 * prefix and an upper-cased name into a key and looks it up, and GetEventLocKey supplies the part
 * that stands for the kind of event. The patterns found this way are filled with names or scores.
 * A question that does not fit the event is logged by Lacking and answered with NoText. Only the
 * HUD pattern is kept between calls, in hud.
 */
using System.Globalization;
using System.Text;

namespace ZELK.LiveEvents;

/// <summary>What the screens say about an event. The keys follow from its type and its requirements.</summary>
public sealed partial class LiveEvent
{
    private const string NoText = "[FF0000]ERROR";

    private (CultureInfo? Culture, CompositeFormat? Format) hud;

    public string GetLocalisedEventName() => m_nameKey;

    /// <summary>
    /// A lookup that returns the key itself is taken as having no text, and the generic name is
    /// used.
    /// </summary>
    public string GetLocalisedEventNameZELK() =>
        Localization.Get(m_nameKey) is var name && name != m_nameKey ? name : Localization.Get("FE_EVENT_NAME_GENERIC");

    public string GetEventLocKey() => IsGenericEvent ? m_genericEventKey.ToUpperInvariant() : m_eventType.ToString();

    public string GetLocalisedDescription()
    {
        var hasArea = m_requiredArea != AreaTransitionManager.Area.None;
        // The order of these additions fixes the placeholder numbers, and absent parts leave no
        // gap. With an area and a shark, the area is {0} and the shark {1}; an enemy target before
        // them moves each up by one.
        var arguments = new List<object?>();
        if (IsEnemyTypeEvent) arguments.Add(GetLocalisedEatTarget());
        if (hasArea) arguments.Add(Words("FE_EVENT_DESCRIPTION_MAP_", m_requiredArea.ToString()));
        if (HasSharkRequirement) arguments.Add(GetLocalisedRequiredShark());
        if (HasAccessoryRequirement) arguments.Add(GetLocalisedRequiredAccessory());
        // An ENEMY_SUM event with an area and a required shark asks for
        // FE_EVENT_DESCRIPTION_ENEMY_SUM_MAP_EQUIP.
        var kind = GetEventLocKey() + (hasArea ? "_MAP" : "") + (HasRequirements ? "_EQUIP" : "");
        return string.Format(Words("FE_EVENT_DESCRIPTION_", kind), [.. arguments]);
    }

    public string GetLocalisedEatTarget() =>
        m_targetEnemyType != TypeAttributes.TypeID.unassigned ? Words("FE_EVENT_ENEMY_", m_targetEnemyType.ToString())
        : m_targetEnemySpecies != TypeAttributes.Species.undefined ? Words("FE_EVENT_SPECIES_", m_targetEnemySpecies.ToString())
        : Lacking("GetLocalisedEatTarget - ScoringMethod is not ENEMY_MAX || ENEMY_SUM");

    public string GetLocalisedRequiredShark() => HasSharkRequirement ? Words("FE_EVENT_DESCRIPTION_SHARK_", m_requiredShark.ToString())
        : Lacking("GetLocalisedRequiredShark - RequiredSharkType is none");

    public string GetLocalisedRequiredAccessory() => HasAccessoryRequirement
        ? Words("FE_EVENT_DESCRIPTION_ITEM_", m_requiredAccessory.Replace(' ', '_'))
        : Lacking("GetLocalisedRequiredAccessory - RequiredAccessory is null or empty");

    public string GetLocalisedLeaderboardTitle()
    {
        var title = Words("FE_EVENT_LEADERBOARD_TITLE_", GetEventLocKey());
        return IsEnemyTypeEvent ? string.Format(title, GetLocalisedEatTarget()) : title;
    }

    public string GetLocalisedResults(long score) =>
        string.Format(Words("FE_EVENT_RESULTS_", GetEventLocKey()), GetLocalisedScore(score), IsEnemyTypeEvent ? GetLocalisedEatTarget() : "");

    /// <summary>Minutes are written out: their short form is also the word for points.</summary>
    public string GetLocalisedScore(long score) =>
        IsTimeEvent ? TimeString.GetFormatedTimeString(score / 60.0, null, extendedFormat: true) : Amounts.Of(score);

    /// <summary>It is asked at every point of a run, so its words are put together once for a language.</summary>
    public string GetLocalisedHUDScore(int score)
    {
        var culture = Localization.CurrentCultureInfo;
        if (hud.Format == null || hud.Culture != culture)
        {
            var target = IsEnemyTypeEvent ? GetLocalisedEatTarget().ToUpperInvariant() : "";
            // This first pass fills in the target and puts a number placeholder back for the
            // score. "{0} {1}" with the target CRAB becomes "{0:N0} CRAB", which later calls only
            // have to fill.
            var pattern = string.Format(Words("FE_EVENT_HUD_", GetEventLocKey()), "{0:N0}", target);
            hud = (culture, CompositeFormat.Parse(pattern));
        }
        // A time is passed as finished text, on which the N0 format has no effect.
        return IsTimeEvent ? string.Format(culture, hud.Format, GetLocalisedScore(score)) : string.Format(culture, hud.Format, score);
    }

    /// <summary>
    /// Invariant casing keeps the keys the same in every language, also where "i" has another
    /// capital.
    /// </summary>
    private static string Words(string prefix, string name) => Localization.Get(prefix + name.ToUpperInvariant());

    private static string Lacking(string what)
    {
        ZELKLogger.LogError(Tag + what);
        return NoText;
    }
}
