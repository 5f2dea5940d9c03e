/// <summary>The letters of one family of languages, and how far apart they stand as a part of their size.</summary>
public sealed record UIFont(string Name, float LetterSpacing = 0)
{
    /// <summary>Fonts that keep their place whatever language is spoken carry this in their name.</summary>
    private const string Lasting = "TAHOMA";

    public bool StaysInAllLanguages => Name.Contains(Lasting, StringComparison.Ordinal);
}
