using System.Text;

namespace SharkTide.Engine;

/// <summary>An HTTP request as a <see cref="Server"/> sees it.</summary>
/// <param name="Host">The setting whose host was asked, such as "edition.payHost".</param>
/// <param name="Method">In capitals.</param>
/// <param name="Headers">Their names ignore case.</param>
public sealed record ServerRequest(string Host, string Method, Uri Address, IReadOnlyDictionary<string, string> Headers, byte[] Body)
{
    /// <summary>As it was sent, without the first slash and the query.</summary>
    public string Path { get; init; } = Address.AbsolutePath[1..];

    /// <summary>The pieces of the path, unescaped; empty ones count.</summary>
    public string[] Segments => Array.ConvertAll(Path.Split('/'), Uri.UnescapeDataString);

    public string Text => Encoding.UTF8.GetString(Body);

    public string? Header(string name) => Headers.GetValueOrDefault(name);
}
