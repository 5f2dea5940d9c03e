/// <summary>Small changes to arrays and lists.</summary>
public static class ExtensionMethods
{
    public static T[] RemoveAt<T>(this T[] source, int index) => [.. source[..index], .. source[(index + 1)..]];

    public static void Swap<T>(this T[] array, int first, int second) =>
        (array[first], array[second]) = (array[second], array[first]);

    /// <summary>Exchanges two entries; the others keep their places.</summary>
    public static void Move<T>(this List<T> list, int oldIndex, int newIndex) =>
        (list[oldIndex], list[newIndex]) = (list[newIndex], list[oldIndex]);
}
