/// <summary>Endings of pictures that differ by language.</summary>
public class AtlasLocaliser
{
    public readonly Dictionary<string, string> languageCodes = new() { [Localization.Chinese] = "_cn" };
}
