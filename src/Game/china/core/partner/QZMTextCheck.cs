using System.IO;

namespace QZM;

/// <summary>Looks for the forbidden words that come with the game.</summary>
[Unplaced("SensitiveTextChecker looks through the names that players choose")]
public sealed class QZMTextCheck : QZMMonoSingleton<QZMTextCheck>
{
    private string[]? sensitiveWords;

    public bool hasSensitiveWord(string? text) =>
        !string.IsNullOrEmpty(text) && (sensitiveWords ??= Load()) is { } words && Array.Exists(words, text.Contains);

    public void releaseWords() => sensitiveWords = null;

    /// <summary>An empty line would be a word that every text contains.</summary>
    private static string[]? Load()
    {
        const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        try { return TextAsset.Load("qzmTextSensitive")?.Text.Split('\n', Tidy); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }
}
