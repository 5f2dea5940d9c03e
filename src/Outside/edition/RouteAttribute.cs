namespace SharkTide.Outside.edition;

/// <summary>
/// Marks a method (EditionCall) of any party that answers a path of the edition's server. The path's fixed words are given,
/// and how many arguments follow them.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class RouteAttribute(string method, string path, int arguments = 0) : Attribute
{
    public string Method { get; } = method;
    public string Path { get; } = path;
    public int Arguments { get; } = arguments;

    /// <summary>Without a right "auth-sig" the answer is 403. A wrong one gets 403 on every path.</summary>
    public bool IsSigned { get; init; }
}
