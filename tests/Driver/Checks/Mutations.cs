/*
 * Makes one to three random changes to a text, so that ReplyChecks can feed the game replies that
 * are wrong in form or in content. Of picks for each change between Changed, which walks down the
 * parsed tree to one value, and Torn, which cuts the raw letters. The caller's Random makes each
 * choice, so the same seed and text give the same result.
 */
using System.Linq;
using ValueMap = System.Collections.Generic.Dictionary<string, object?>;

namespace SharkTide.Driver;

/// <summary>Spoils texts that a server sends.</summary>
public static class Mutations
{
    private static readonly string[] pieces = ["\"", "\\", "{", "}", "[", "]", ",", ":", ".", "-", "\\ud800", "1e999", "null", "<", ">", "&", "\0", "鲨"];

    /// <summary>
    /// Each must be valid JSON, as Changed parses it. Some lie on borders: 2147483648 is one more
    /// than an int holds, 9223372036854775807 the most a long holds.
    /// </summary>
    private static readonly string[] values =
    [
        "null", "true", "0", "-1", "2.5", "2147483648", "-9223372036854775808", "9223372036854775807", "1e300", "\"\"", "\"x\"", "\"NaN\"", "\"12\"",
        "\"../..\"", "\"{\"", "\"{0}{1}{9}\"", "\"1.2.3.4.5\"", "[]", "[null,1,{}]", "{}", "{\"a\":{\"b\":null}}",
    ];

    /// <summary>JSON mostly stays JSON, with other values in it; else letters are changed.</summary>
    public static string Of(string text, Random random)
    {
        for (var changes = random.Next(1, 4); changes > 0; changes--)
        {
            // A torn text may not parse any more, and then the changes that are left tear it too.
            text = random.Next(5) > 0 && Json.ObjectIn(text) is { } tree ? Json.Write(Changed(tree, random)) : Torn(text, random);
        }
        return text;
    }

    /// <summary>
    /// With "abcdef", at 2 and end 4 the four ways give "ab", "abef", "abcdcdef" and "ab" + piece +
    /// "cdef". An empty text works too: both places are 0.
    /// </summary>
    private static string Torn(string text, Random random)
    {
        var at = random.Next(text.Length + 1);
        var end = Math.Min(text.Length, at + random.Next(12));
        return random.Next(4) switch
        {
            0 => text[..at],
            1 => text[..at] + text[end..],
            2 => text[..end] + text[at..],
            _ => text[..at] + pieces[random.Next(pieces.Length)] + text[at..],
        };
    }

    /// <summary>One value somewhere below is lost or another one, also inside a text that holds JSON.</summary>
    private static object? Changed(object? value, Random random)
    {
        // At each level one in twelve goes to the default and loses its whole branch; numbers,
        // truth values and empty containers go there anyway.
        switch (random.Next(12) == 0 ? null : value)
        {
            case ValueMap { Count: > 0 } node:
                var name = node.Keys.ElementAt(random.Next(node.Count));
                if (node.Count > 1 && random.Next(8) == 0) node.Remove(name);
                else node[name] = Changed(node[name], random);
                return node;
            case List<object?> { Count: > 0 } list:
                var at = random.Next(list.Count);
                list[at] = Changed(list[at], random);
                return list;
            case string text when Json.ObjectIn(text) is { } inner: return Json.Write(Changed(inner, random));
            // A cut can split a surrogate pair, and half a pair is no valid text to write.
            case string text when random.Next(3) == 0: return string.Concat(Torn(text, random).Where(static letter => !char.IsSurrogate(letter)));
            default: return Json.Read(values[random.Next(values.Length)]);
        }
    }
}
