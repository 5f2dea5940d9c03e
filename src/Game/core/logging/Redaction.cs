using System.Text.RegularExpressions;

/// <summary>Keeps passwords, tokens, keys and signatures out of texts that are logged or shown.</summary>
public static partial class Redaction
{
    private const string SecretName = @"(?:password|pw|token|secret|secretaccesskey|accesskeyid|signature)";

    public static string Mask(string text) => InQuery().Replace(InJson().Replace(text, "$1***"), "$1***");

    /// <summary>Also inside a JSON text that is itself a JSON value, and in one that breaks off.</summary>
    [GeneratedRegex($@"({SecretName}\\*""\s*:\s*\\*"")(?:[^""\\]|\\+[^""\\])+", RegexOptions.IgnoreCase | RegexOptions.NonBacktracking)]
    private static partial Regex InJson();

    [GeneratedRegex($@"({SecretName}(?:=|: ?))[^&\s""]+", RegexOptions.IgnoreCase | RegexOptions.NonBacktracking)]
    private static partial Regex InQuery();
}
