namespace QZM;

/// <summary>Draws one of its values, each as often as its weight says.</summary>
[Record]
public abstract class RandomObject<T1, T2> where T2 : OddsValue<T1>
{
    /// <summary>Whether an entry may be drawn.</summary>
    public delegate bool InclusivePredicate(T2 entry);

    public T2[] oddsValues = [];

    public IReadOnlyList<T1> allValues => Array.ConvertAll(oddsValues, static entry => entry.Value);

    /// <summary>Gives <paramref name="invalid"/> when there is nothing to draw.</summary>
    public virtual T1 random(T1 invalid, InclusivePredicate? inclusivePredicate = null)
    {
        var candidates = inclusivePredicate == null ? oddsValues : Array.FindAll(oddsValues, inclusivePredicate.Invoke);
        var sum = 0;
        foreach (var entry in candidates) sum += entry.Odds;
        if (sum <= 0) return invalid;
        var left = Dice.Int(1, sum + 1);
        foreach (var entry in candidates) if ((left -= entry.Odds) <= 0) return entry.Value;
        return invalid;
    }
}

[Record] public sealed class RandomInt : RandomObject<int, OddsInt>;

[Record] public sealed class RandomString : RandomObject<string, OddsString>;
