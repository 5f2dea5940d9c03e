/*
 * Turns a marked text into letters that each carry their own style. Read goes through the text
 * once and keeps a running style, which is copied into the list with each character. Mark changes
 * that style, or returns false, and then the opening sign is added like any other character.
 * Read's local functions share the running style and the depth counters, so colours and sizes can
 * be nested and fall back to the outer value when closed.
 */
using System.Globalization;

namespace SharkTide.Engine;

/// <summary>A character of a text with what its marks say about it.</summary>
public struct Letter
{
    /// <summary>
    /// A whole Unicode code point, not a UTF-16 unit: a surrogate pair in the text becomes one
    /// letter, so positions in the list and in the text can differ.
    /// </summary>
    public int Code;
    public bool IsBold, IsUnderlined, HasColour;
    public Colour Colour;

    /// <summary>Against the label's size.</summary>
    public float Size;

    /// <summary>Number of the link it belongs to, from 1; 0 is none.</summary>
    public int Link;
}

/// <summary>
/// Reads marks within texts: [rrggbb] … [-], &lt;color=#rrggbb&gt;, &lt;b&gt;, &lt;u&gt;, &lt;size=30&gt; or &lt;size=150%&gt;,
/// &lt;link=id&gt;. Whatever is no such mark stays as it is, except that the sign before a count is always "×".
/// </summary>
public static class RichText
{
    private const int FirstIdeograph = 0x3400, LastIdeograph = 0x9FFF;

    /// <summary>Fills the list with the letters to be shown and the names of the links among them.</summary>
    public static void Read(string text, float labelSize, bool isRich, List<Letter> letters, List<string> links)
    {
        letters.Clear();
        // A letter's link number is the count just after its name was added, so Link 2 belongs to
        // links[1].
        links.Clear();
        var style = new Letter { Size = 1 };
        // Room for eight nested levels; each push checks the depth first, so deeper nesting cannot
        // write past the end. The spans are handed on as parameters because local functions cannot
        // capture them.
        Span<Colour> colours = stackalloc Colour[8];
        Span<float> sizes = stackalloc float[8];
        int colourDepth = 0, sizeDepth = 0, bold = 0, underlined = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (isRich && c is ('[' or '<'))
            {
                var end = text.IndexOf(c == '[' ? ']' : '>', i + 1);
                // A closing sign that is missing gives -1, and one too far away is ignored: a mark
                // has at most 62 characters between its signs. A lone "[" or "<" is therefore
                // shown as text.
                if (end > 0 && end - i < 64 && Mark(text.AsSpan(i + 1, end - i - 1), c == '[', colours, sizes))
                {
                    // The loop's own step then moves past the closing sign.
                    i = end;
                    continue;
                }
            }
            if (c == '\r') continue;
            if (isRich && CountedAfter(text, i, letters) is { } number)
            {
                // It stands apart from the name before it.
                if (letters.Count > 0 && letters[^1].Code is >= FirstIdeograph and <= LastIdeograph) letters.Add(style with { Code = ' ' });
                letters.Add(style with { Code = '×' });
                // Goes on at the first digit after the loop's step, which also drops the space of
                // "x 5"; the digits are added as ordinary letters.
                i = number - 1;
                continue;
            }
            style.Code = c;
            // Moves the index over the second half of the pair as well. A half without its partner
            // is kept as its bare code.
            if (char.IsHighSurrogate(c) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1])) style.Code = char.ConvertToUtf32(c, text[++i]);
            letters.Add(style);
        }

        bool Mark(ReadOnlySpan<char> mark, bool isBracket, Span<Colour> colours, Span<float> sizes)
        {
            if (isBracket)
            {
                if (mark is "-") { if (colourDepth > 0) colourDepth--; ShowColour(colours); return true; }
                // The length is tested before the colour, so "[red]" stays text while "[ff0000]"
                // sets a colour.
                if (mark.Length is not (6 or 8) || !TryColour(mark, out var c)) return false;
                PushColour(c, colours);
                return true;
            }
            // Bold and underline are counted, not switched: in "<b>a<b>b</b>c</b>" the letter c is
            // still bold, since the count is 1 there.
            if (mark is "b") bold++;
            else if (mark is "/b") bold--;
            else if (mark is "u") underlined++;
            else if (mark is "/u") underlined--;
            else if (mark is "i" or "/i") { }
            else if (mark is "br") { var line = style; line.Code = '\n'; letters.Add(line); }
            else if (mark is "/color") { if (colourDepth > 0) colourDepth--; ShowColour(colours); }
            else if (mark is "/size") { if (sizeDepth > 0) sizeDepth--; style.Size = sizeDepth > 0 ? sizes[sizeDepth - 1] : 1; }
            else if (mark is "/link") style.Link = 0;
            else if (mark.StartsWith("color=") && TryColour(Value(mark), out var colour)) PushColour(colour, colours);
            else if (mark.StartsWith("size=") && TrySize(Value(mark), labelSize, out var size))
            {
                style.Size = size;
                if (sizeDepth < sizes.Length) sizes[sizeDepth++] = size;
            }
            else if (mark.StartsWith("link=")) { links.Add(Value(mark).ToString()); style.Link = links.Count; }
            else return false;
            style.IsBold = bold > 0;
            style.IsUnderlined = underlined > 0;
            return true;
        }

        void PushColour(Colour colour, Span<Colour> colours)
        {
            if (colourDepth < colours.Length) colours[colourDepth++] = colour;
            ShowColour(colours);
        }

        void ShowColour(Span<Colour> colours)
        {
            // Without an open colour the letter holds only a default one, so HasColour has to be
            // asked before Colour is used.
            style.HasColour = colourDepth > 0;
            style.Colour = colourDepth > 0 ? colours[colourDepth - 1] : default;
        }
    }

    /// <summary>Where the number begins, if this sign says how many there are: "x5", "X5", "×5", and at the beginning "x 5".</summary>
    private static int? CountedAfter(string text, int at, List<Letter> before)
    {
        // A letter or digit just before means the sign is part of a word, as in "max5". The
        // letters already read are looked at, not the raw text, so a mark in between does not hide
        // the word.
        if (text[at] is not ('x' or 'X' or '×') || before.Count > 0 && IsLatin(before[^1].Code)) return null;
        var number = at == 0 && text.Length > 1 && text[1] == ' ' ? 2 : at + 1;
        var end = number;
        while (end < text.Length && (char.IsAsciiDigit(text[end]) || text[end] is ',' or '.')) end++;
        // The first character has to be a digit and no Latin letter may follow: "x1,000" counts,
        // "x,5" and "x5th" do not. Ideographs may follow directly.
        return end > number && char.IsAsciiDigit(text[number]) && (end == text.Length || !IsLatin(text[end])) ? number : null;
    }

    /// <summary>
    /// The range is checked before the cast, which would cut a code above 0xFFFF down to 16 bits:
    /// 0x10041 would pass as "A".
    /// </summary>
    private static bool IsLatin(int code) => code < 0x80 && char.IsAsciiLetterOrDigit((char)code);

    /// <summary>
    /// Quotes and spaces around the value are dropped, so color="red" and color=red read the same.
    /// </summary>
    private static ReadOnlySpan<char> Value(ReadOnlySpan<char> mark) => mark[(mark.IndexOf('=') + 1)..].Trim("\"' ");

    private static bool TrySize(ReadOnlySpan<char> text, float labelSize, out float size)
    {
        var isPart = text.EndsWith("%");
        if (!float.TryParse(isPart ? text[..^1] : text, NumberStyles.Float, CultureInfo.InvariantCulture, out size) || size <= 0) return false;
        // Both forms end as a factor of the label's size: at size 20, "30" and "150%" both give
        // 1.5. The divisor is at least 1, so a label size of 0 does no harm.
        size = Math.Clamp(isPart ? size / 100 : size / MathF.Max(1, labelSize), 0.1f, 10);
        return true;
    }

    private static bool TryColour(ReadOnlySpan<char> text, out Colour colour)
    {
        colour = text switch
        {
            "white" => Colour.White,
            "black" => Colour.Black,
            "red" => new Colour(1, 0.2f, 0.2f),
            "green" => new Colour(0.3f, 0.9f, 0.3f),
            "blue" => new Colour(0.3f, 0.6f, 1),
            "yellow" => new Colour(1, 0.85f, 0.2f),
            "orange" => new Colour(1, 0.6f, 0.15f),
            "grey" or "gray" => new Colour(0.6f, 0.6f, 0.6f),
            _ => Colour.Clear,
        };
        // Clear stands for "no such name", so whatever is left is tried as hexadecimal digits.
        if (colour != Colour.Clear) return true;
        if (text.StartsWith("#")) text = text[1..];
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)) return false;
        // Six digits are moved up to make room for full alpha: FF8000 becomes FF8000FF, and both
        // lengths are then taken apart alike.
        if (text.Length == 6) value = value << 8 | 255;
        colour = new Colour((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
        return true;
    }
}
