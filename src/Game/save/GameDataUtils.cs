/// <summary>Typed reads from nodes whose values come back from a file with other types than they went in with.</summary>
public static partial class GameDataUtils
{
    /// <summary>False, and the default, when the entry is missing, holds nothing, or cannot be made such a value.</summary>
    public static bool TryConvertValue<T>(ValueMap? dictionary, string key, out T value, T defaultValue)
    {
        var isFound = dictionary.TryGetValue(key, out T? found);
        value = isFound ? found! : defaultValue;
        return isFound;
    }

    public static T GetValue<T>(ValueMap? dictionary, string key, T defaultValue)
    {
        TryConvertValue(dictionary, key, out var value, defaultValue);
        return value;
    }
}
