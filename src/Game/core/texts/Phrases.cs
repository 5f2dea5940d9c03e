/// <summary>What is said often has further phrases: "KEY/2", "KEY/3" and so on stand beside "KEY" and take turns with it.</summary>
public static class Phrases
{
    private static Dictionary<string, int> lastNumbers = [];

    /// <summary>The key of what is said instead in a certain case, if there is such a text.</summary>
    public static string Variant(string key, string ending) => Localization.Has(key + ending) ? key + ending : key;

    public static string Next(string key)
    {
        var number = lastNumbers.GetValueOrDefault(key) + 1;
        var next = number == 1 ? key : $"{key}/{number}";
        if (number > 1 && !Localization.Has(next)) (number, next) = (1, key);
        lastNumbers[key] = number;
        return Localization.Get(next);
    }
}
