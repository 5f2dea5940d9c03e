using System.Collections.ObjectModel;
using System.Text;

namespace SharkTide.Engine;

/// <summary>What came of an HTTP request.</summary>
/// <param name="Status">0 when no response came.</param>
/// <param name="Headers">Their names ignore case.</param>
/// <param name="Failure">Why no response came; it holds the word "timeout" when time ran out. Null with any response.</param>
public sealed record WebReply(int Status, byte[] Body, IReadOnlyDictionary<string, string> Headers, string? Failure = null)
{
    public string Text => Encoding.UTF8.GetString(Body);

    public string? Header(string name) => Headers.GetValueOrDefault(name);

    internal static WebReply Failed(string why) => new(0, [], ReadOnlyDictionary<string, string>.Empty, why);
}
