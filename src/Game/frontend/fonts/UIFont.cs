/// <summary>The letters of one family of languages.</summary>
public sealed record UIFont(string Name)
{
    /// <summary>Fonts that keep their place whatever language is spoken carry this in their name.</summary>
    private const string Lasting = "TAHOMA";

    public bool StaysInAllLanguages => Name.Contains(Lasting, StringComparison.Ordinal);
}
