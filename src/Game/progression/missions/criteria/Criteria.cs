namespace ZELK.MissionSystem.EventCriteria;

/// <summary>One node of the rule that tells which events concern a mission. Nodes change nothing, so missions may share them.</summary>
public abstract class Criteria
{
    protected static Player? Shark => GameLogic.player;

    /// <summary>Whether the event passes, as the run stands at this moment.</summary>
    public abstract bool Meets(MissionEventBase eb);

    /// <summary>What a mission's texts say for its target: seconds may be told as minutes.</summary>
    public virtual string FormatRequiredEventQuantity(int requiredEventQuantity) => Whole(requiredEventQuantity);

    public override string ToString() => GetType().Name;

    public static string Whole(double number) => Amounts.Of(number);

    protected static string Minutes(int seconds) => Whole(seconds / 60);

    protected string Told(object value) => FormattableString.Invariant($"{GetType().Name}: {value}");

    protected static string Each<T>(IEnumerable<T>? values, string before, string after)
    {
        var text = "";
        foreach (var value in values ?? []) text += before + value + after;
        return text;
    }
}
