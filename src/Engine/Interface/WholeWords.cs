namespace SharkTide.Engine;

/// <summary>Chinese has no spaces, so that a line may end anywhere; but whoever reads stumbles over a word that was cut in two.</summary>
internal static class WholeWords
{
    private const int Longest = 5;
    private const int FirstChinese = 0x2E80;

    [Cache] private static HashSet<string>.AlternateLookup<ReadOnlySpan<char>>? words;

    private static HashSet<string>.AlternateLookup<ReadOnlySpan<char>> Words => words ??=
        new HashSet<string>((TextAsset.Load("whole-words")?.Text ?? "").Split((char[])[' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
            .GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>One of them would begin before this letter and end after it.</summary>
    public static bool Hold(List<Letter> text, int at)
    {
        if (text[at].Code < FirstChinese) return false;
        // A number stays with what it counts, whatever that is.
        if (at > 1 && text[at - 1].Code == ' ' && text[at - 2].Code is >= '0' and <= '9') return true;
        if (text[at - 1].Code < FirstChinese) return false;
        var (first, end) = (Math.Max(0, at - Longest + 1), Math.Min(text.Count, at + Longest - 1));
        Span<char> around = stackalloc char[2 * Longest];
        for (var i = first; i < end; i++) around[i - first] = text[i].Code <= char.MaxValue ? (char)text[i].Code : ' ';
        for (var from = first; from < at; from++)
        {
            for (var to = at + 1; to <= Math.Min(end, from + Longest); to++) if (Words.Contains(around[(from - first)..(to - first)])) return true;
        }
        return false;
    }
}
