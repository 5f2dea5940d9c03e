using System.Text.RegularExpressions;

/// <summary>Keeps passwords, tokens, keys and signatures out of texts that are logged or shown.</summary>
public static partial class Redaction
{
    private const string SecretName = @"(?:password|pw|token|secret|secretaccesskey|accesskeyid|signature)";
    private const string EscapedQuote = @"(?:\\+u0022|%22|&quot;|&#34;)", Masked = "$1***";

    public static string Mask(string text) =>
        InQuery().Replace(InMarkup().Replace(InJson().Replace(text, Masked), Masked), Masked);

    /// <summary>Also inside a JSON text that is itself a JSON value, and in one that breaks off.</summary>
    [GeneratedRegex($@"({SecretName}\\*""\s*:\s*\\*"")(?:[^""\\]|\\+[^""\\])+", RegexOptions.IgnoreCase | RegexOptions.NonBacktracking)]
    private static partial Regex InJson();

    /// <summary>JSON whose quotes are escaped, as in a page that quotes our form; and the storage's XML.</summary>
    [GeneratedRegex($@"({SecretName}(?:{EscapedQuote}\s*(?::|%3a)\s*{EscapedQuote}|%3d)|<\w*{SecretName}[\w-]*>)[^""&<]+",
        RegexOptions.IgnoreCase | RegexOptions.NonBacktracking)]
    private static partial Regex InMarkup();

    [GeneratedRegex($@"({SecretName}(?:=|: ?))[^&\s""]+", RegexOptions.IgnoreCase | RegexOptions.NonBacktracking)]
    private static partial Regex InQuery();
}
