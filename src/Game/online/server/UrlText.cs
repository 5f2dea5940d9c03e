using System.Globalization;
using System.Linq;
using System.Text;

/// <summary>Escapes texts as the studio's servers expect them, with lower-case digits.</summary>
public static class UrlText
{
    /// <summary>The body of a posted form.</summary>
    public static string Form(IEnumerable<KeyValuePair<string, string?>> fields) =>
        string.Join('&', fields.Select(static field => $"{Escaped(field.Key, "%20")}={Escaped(field.Value ?? "", "%20")}"));

    /// <summary>A value in the query of an address.</summary>
    public static string Escape(string text) => Escaped(text, "+");

    private static string Escaped(string text, string space)
    {
        var escaped = new StringBuilder();
        foreach (var letter in Encoding.UTF8.GetBytes(text))
        {
            if (char.IsAsciiLetterOrDigit((char)letter) || (char)letter is '-' or '_' or '.') escaped.Append((char)letter);
            else if (letter == ' ') escaped.Append(space);
            else escaped.Append(CultureInfo.InvariantCulture, $"%{letter:x2}");
        }
        return escaped.ToString();
    }
}
