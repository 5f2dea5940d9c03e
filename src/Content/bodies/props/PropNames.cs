namespace SharkTide.Content.bodies.props;

/// <summary>
/// Props are told apart by how their names begin and end, a million times while a sea is planted. Compared by the rules of a language, as texts usually are,
/// that would take half of all the time.
/// </summary>
internal static class PropNames
{
    public static bool Begins(this string name, string with) => name.StartsWith(with, StringComparison.Ordinal);

    public static bool Ends(this string name, string with) => name.EndsWith(with, StringComparison.Ordinal);
}
