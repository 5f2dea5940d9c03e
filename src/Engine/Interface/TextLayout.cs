using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>A letter in its place: the pen on the baseline, from the upper left corner of the text, y down.</summary>
internal struct PlacedLetter
{
    public Character Character;
    public float X, Y, Size;
    public bool HasColour, IsUnderlined;
    public Colour Colour;
    public int Link;
    public PaintedGlyph? Fill, Line;
}

/// <summary>Breaks a text into lines and places its letters. Reused, so that a changed text costs no memory.</summary>
internal sealed class TextLayout
{
    private const float LineHeight = 1.22f;

    /// <summary>The middle of Chinese characters and of digits lies this far above the baseline.</summary>
    private const float MiddleAboveBaseline = 0.372f;

    private const string NeverFirst = "，。、！？；：）》」』】”’…,.!?;:)]}%%°·～—";
    private const string EndsPhrase = "，。；：！？";

    /// <summary>How many times as long as the first line the second may be, so that it can begin with a phrase.</summary>
    private const int LongestAgainstFirst = 3;

    private const string NeverLast = "（《「『【“‘([{¥$#";

    private readonly List<PlacedLetter> letters = [];

    public float Width { get; private set; }
    public float Height { get; private set; }
    public Span<PlacedLetter> Letters => CollectionsMarshal.AsSpan(letters);

    public void Build(List<Letter> text, float size, bool isBold, float width, bool wraps, float lineSpacing, float letterSpacing, float align)
    {
        letters.Clear();
        Width = Height = 0;
        var start = 0;
        while (start < text.Count)
        {
            var end = wraps ? EndOfLine(text, start, size, isBold, width, letterSpacing) : EndOfParagraph(text, start);
            Place(text, start, end, size, isBold, width, lineSpacing, letterSpacing, align);
            start = end < text.Count && text[end].Code == '\n' ? end + 1 : end;
            if (start == text.Count && end < text.Count) Height += size * LineHeight * lineSpacing;
        }
    }

    private static int EndOfParagraph(List<Letter> text, int at)
    {
        while (at < text.Count && text[at].Code != '\n') at++;
        return at;
    }

    private static int EndOfLine(List<Letter> text, int start, float size, bool isBold, float width, float letterSpacing)
    {
        float used = 0;
        var isParagraphsFirst = start == 0 || text[start - 1].Code == '\n';
        for (var i = start; i < text.Count; i++)
        {
            var letter = text[i];
            if (letter.Code == '\n') return i;
            used += WidthOf(letter, size, isBold, letterSpacing);
            if (used <= width + 0.01f || letter.Code == ' ' || i == start) continue;
            var lastChance = LastChance(text, start, i);
            if (lastChance <= start) return i;
            var phrase = isParagraphsFirst ? AfterPhrase(text, start, lastChance, size, isBold, width, letterSpacing) : -1;
            return phrase > 0 ? phrase : BeforeLoneCharacter(text, start, lastChance);
        }
        return text.Count;
    }

    /// <summary>Where a line that holds no more than this may end; a word is cut only where the line has no room for it.</summary>
    private static int LastChance(List<Letter> text, int start, int end)
    {
        var anywhere = start;
        for (var i = end; i > start; i--)
        {
            if (!MayBreakBefore(text[i - 1].Code, text[i].Code)) continue;
            if (!WholeWords.Hold(text, i)) return i;
            anywhere = Math.Max(anywhere, i);
        }
        return anywhere;
    }

    private static float WidthOf(in Letter letter, float size, bool isBold, float letterSpacing) =>
        (Fonts.Find(letter.Code, isBold || letter.IsBold).Advance + letterSpacing) * size * letter.Size;

    /// <summary>A text of two lines reads best if the second begins with a phrase. -1 if none fits there.</summary>
    private static int AfterPhrase(List<Letter> text, int start, int end, float size, bool isBold, float width, float letterSpacing)
    {
        var last = EndOfParagraph(text, end);
        float rest = 0;
        for (var i = last - 1; i > start && last - i <= LongestAgainstFirst * (i - start); i--)
        {
            rest += WidthOf(text[i], size, isBold, letterSpacing);
            if (rest > width) return -1;
            var before = text[i - 1].Code;
            if (i <= end && before < 0xFFFF && EndsPhrase.Contains((char)before) && MayBreakBefore(before, text[i].Code)) return i;
        }
        return -1;
    }

    /// <summary>Were a single Chinese character left for the last line, the one before it comes along: mostly they are one word.</summary>
    private static int BeforeLoneCharacter(List<Letter> text, int start, int end)
    {
        var rest = end + 1;
        while (rest < text.Count && text[rest].Code < 0xFFFF && NeverFirst.Contains((char)text[rest].Code)) rest++;
        if (text[end].Code < 0x2E80 || rest < text.Count && text[rest].Code != '\n') return end;
        for (var i = end - 1; end - i <= i - start; i--) if (MayBreakBefore(text[i - 1].Code, text[i].Code) && !WholeWords.Hold(text, i)) return i;
        return end;
    }

    private static bool MayBreakBefore(int before, int code)
    {
        if (code == ' ') return false;
        if (code < 0xFFFF && NeverFirst.Contains((char)code) || before < 0xFFFF && NeverLast.Contains((char)before)) return false;
        return before == ' ' || before == '-' || code >= 0x2E80 || before >= 0x2E80;
    }

    private void Place(List<Letter> text, int start, int end, float size, bool isBold, float width, float lineSpacing, float letterSpacing, float align)
    {
        var last = end;
        while (last > start && text[last - 1].Code == ' ') last--;
        float pen = 0, tallest = start == end ? 1 : 0;
        var first = letters.Count;
        for (var i = start; i < last; i++)
        {
            var letter = text[i];
            var character = Fonts.Find(letter.Code, isBold || letter.IsBold);
            letters.Add(new PlacedLetter
            {
                Character = character, X = pen, Size = size * letter.Size,
                HasColour = letter.HasColour, Colour = letter.Colour, IsUnderlined = letter.IsUnderlined, Link = letter.Link,
            });
            pen += (character.Advance + letterSpacing) * size * letter.Size;
            tallest = MathF.Max(tallest, letter.Size);
        }
        pen = MathF.Max(0, pen - letterSpacing * size);
        var height = tallest * size * LineHeight * lineSpacing;
        var baseline = Height + height / 2 + MiddleAboveBaseline * size * tallest;
        var shift = width < float.MaxValue ? (width - pen) * align : 0;
        foreach (ref var letter in Letters[first..]) (letter.X, letter.Y) = (letter.X + shift, baseline);
        Height += height;
        Width = MathF.Max(Width, pen);
    }
}
