/*
 * Turns the text of a mission rule into a tree of criteria. Read cuts the rule at blanks into
 * terms that must all hold, Choice takes a term apart by its signs, and the Leaf methods and State
 * turn one word into one criterion. Kind, Types, Names and Number read the value behind the colon.
 * An unknown word, name or number ends in a FormatException from Wrong, so the caller gets a whole
 * tree or none.
 */
using System.Globalization;
using ZELK.MissionSystem;
using ZELK.MissionSystem.EventCriteria;
using Node = ZELK.MissionSystem.EventCriteria.Criteria;
using Species = TypeAttributes.Species;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.Content.missions;

/// <summary>Reads the rules of missions.json, such as "kill:fish !rush"; that file lists the words.</summary>
public static class CriteriaNotation
{
    /// <summary>
    /// How many values, counted from collectableItem1 on, the word "treasure" stands for. It has to
    /// change when kinds of treasure are added or removed there.
    /// </summary>
    private const int Treasures = 15;

    /// <exception cref="FormatException">Names what is wrong.</exception>
    public static Node Read(string rule)
    {
        // Repeated blanks do no harm, since empty pieces are dropped. Thus "kill:fish !rush" gives
        // two terms.
        var terms = Array.ConvertAll(rule.Split(' ', StringSplitOptions.RemoveEmptyEntries), Choice);
        // A single term is returned bare. A rule of nothing but blanks gives an And without terms.
        return terms is [var only] ? only : new And { Ands = terms };
    }

    /// <summary>
    /// The order of the tests sets how tightly the signs bind. The bar is tried first, so
    /// "!rush|wolf" means not in a rush, or a wolf. An empty piece, as in "rush||wolf", reaches
    /// Leaf as an empty word and is refused. Only the first colon cuts, so a value may hold more of
    /// them.
    /// </summary>
    private static Node Choice(string text) =>
        text.Contains('|') ? new Or { Ors = Array.ConvertAll(text.Split('|'), Choice) }
        : text.StartsWith('!') ? new Not { m_not = Choice(text[1..]) }
        : text.Split(':', 2) is [var word, var value] ? Leaf(word, value) : Leaf(text);

    /// <summary>
    /// Words that stand alone. A bare "kill" is short for "event:Kill" and asks for any kill, while
    /// "kill:fish" takes the other Leaf and asks for a species.
    /// </summary>
    private static Node Leaf(string word) => word switch
    {
        "kill" => Leaf("event", "Kill"),
        "freeze" => new MustFreezeEdible(),
        "airPelican" => new MustKillAirPelican(),
        "air" => new MustBeAboveWater(),
        "hyperspace" => new MustBeHyperSpace(),
        "rush" => new MustBeInGoldRush(),
        "wolf" => new MustBeWolf(),
        _ => throw Wrong(word, "no word of a rule"),
    };

    /// <summary>
    /// Words that need a value; what is not found here goes on to State. A level loses its
    /// fraction, so 3.7 becomes 3, and "reach" uses only the first name of a list.
    /// </summary>
    private static Node Leaf(string word, string value) => word switch
    {
        "event" => new MustBeType { RequiredTypeString = Kind(value) },
        "moonRush" => new MustBeType_LapseTime { m_requiredTypeString = Kind(value), m_timeLapse = NightDatEffect.Environment.DayState.Night },
        "kill" => new MustKillSpecies { RequiredSpecies = Names<Species>(value) },
        "prey" => new MustKillType { EdibleTypes = Types(value) },
        "species" => new MustBeEdibleSpecies { RequiredSpecies = Names<Species>(value) },
        "type" => new MustBeEdibleType { EdibleTypes = Types(value) },
        "by" => new MustKillWithCauseOfDeath { RequiredCauses = Names<Edible.DeathCause>(value) },
        "preyAbove" => new EatEventMustBeAboveHeight { RequiredHeight = Number(value) },
        "level" => new MustBeSharkLevel { RequiredSharkLevel = (int)Number(value) },
        "reach" => new MustBeReachPoint { m_triggerType = Names<EventReachTriggerMission.TriggerTypes>(value)[0] },
        _ => State(word, value),
    };

    /// <summary>
    /// Conditions on the shark or the run rather than on an event. Two words may share a criterion
    /// and differ by a flag, as "above:10" and "below:10" do. Item names are written with
    /// underscores because a blank would end the term, and they are not checked here.
    /// </summary>
    private static Node State(string word, string value) => word switch
    {
        "above" or "below" => new MustHaveHeight { TargetHeight = Number(value), MustBeAbove = word == "above" },
        "fitter" or "weaker" => new MustHaveHealth { RequiredHealth = Number(value), m_isPercentage = true, m_hasToBeLess = word == "weaker" },
        "after" => new MustHaveBeenPlayingForSeconds { Seconds = Number(value) },
        "score" => new MustHaveScore { RequiredScore = Number(value) },
        "multiplier" => new MustHaveMultiplier { RequiredMultiplier = Number(value) },
        "voidWithin" => new MustBeType_MaxTime { MaxTime = Number(value) },
        "wearing" => new MustHaveItemEquipped { RequiredEquippedItemName = value.Replace('_', ' ') },
        _ => throw Wrong(word, "no word of a rule"),
    };

    /// <summary>
    /// Finds the event class by reflection beside MissionEventBase and returns its short name.
    /// "Kill" looks for KillMissionEvent first and then for KillEvent, with case respected, so
    /// renaming such a class breaks the rules that name it.
    /// </summary>
    private static string Kind(string name)
    {
        var (game, home) = (typeof(MissionEventBase).Assembly, typeof(MissionEventBase).Namespace);
        return (game.GetType($"{home}.{name}MissionEvent") ?? game.GetType($"{home}.{name}Event"))?.Name ?? throw Wrong(name, "no event");
    }

    /// <summary>
    /// The number of collectableItem1 serves as an index into the sorted values. That holds only
    /// while the enum counts up from zero without gaps or doubles as far as that value.
    /// </summary>
    private static TypeID[] Types(string names) => names == "treasure"
        ? [.. Enum.GetValues<TypeID>().AsSpan((int)TypeID.collectableItem1, Treasures)] : Names<TypeID>(names);

    /// <summary>
    /// Reads a list parted by commas. TryParse also accepts plain numbers, even those without a
    /// name, so IsDefined has to turn those away.
    /// </summary>
    private static T[] Names<T>(string names) where T : struct, Enum => Array.ConvertAll(names.Split(','),
        static name => Enum.TryParse<T>(name, out var known) && Enum.IsDefined(known) ? known : throw Wrong(name, "no " + typeof(T).Name));

    /// <summary>
    /// The invariant culture makes "1.5" read the same whatever the language of the machine.
    /// </summary>
    private static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw Wrong(text, "no number");

    /// <summary>
    /// The second text has to carry on the sentence, as in "abc" is no number.
    /// </summary>
    private static FormatException Wrong(string text, string what) => new($"\"{text}\" is {what}");
}
