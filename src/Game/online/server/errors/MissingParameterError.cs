namespace ZELK.Server;

/// <summary>A reply lacks members that are relied on.</summary>
public class MissingParameterError(string[] names) : Error(-13, "Missing parameters: " + string.Join(',', names))
{
    /// <summary>Null when all are there.</summary>
    public static MissingParameterError? Construct<T>(Dictionary<string, T> dict, params string[] requiredParameters) =>
        Array.FindAll(requiredParameters, name => !dict.ContainsKey(name)) is { Length: > 0 } missing ? new(missing) : null;
}
