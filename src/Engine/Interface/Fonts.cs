/*
 * Finds for a character the installed face that can show it, and how far the pen moves on after
 * it. Find answers from a cache; on the first miss Start indexes the font files by name and opens
 * one or two main faces, and Look asks those before it opens all others. Advances are parts of the
 * font size, so one entry serves all sizes. Index, faces and cache are static and nothing empties
 * them, so a font installed after the first search is not noticed.
 */
using System.IO;
using System.Linq;
using SkiaSharp;

namespace SharkTide.Engine;

/// <summary>One character in one face: what it takes to measure and paint it.</summary>
internal sealed record Character(SKTypeface? Face, ushort Glyph, float Advance, string? Text);

/// <summary>
/// The heavy Chinese faces that are installed, and for characters they lack any other face that has them.
/// </summary>
public static class Fonts
{
    private const int SimplifiedChineseFace = 2;
    private const float MeasuredAt = 1000;

    // Best first. A collection's number says which of its faces is the Simplified Chinese one.
    private static readonly (string file, int face)[] blackFiles =
    [
        ("NotoSansCJK-Black.ttc", SimplifiedChineseFace), ("NotoSansSC-Black.otf", 0), ("NotoSansCJKsc-Black.otf", 0),
        ("SourceHanSansSC-Heavy.otf", 0), ("msyhbd.ttc", 0), ("Hiragino Sans GB.ttc", 1), ("STHeiti Medium.ttc", 1), ("simhei.ttf", 0),
    ];

    /// <summary>
    /// Must stand below blackFiles, whose entries it copies: static fields are set from top to
    /// bottom, and above it that list would still be null. The heavy faces come after the bold ones
    /// and serve only where none of those opens.
    /// </summary>
    private static readonly (string file, int face)[] boldFiles =
    [
        ("NotoSansCJK-Bold.ttc", SimplifiedChineseFace), ("NotoSansSC-Bold.otf", 0), ("NotoSansCJKsc-Bold.otf", 0),
        ("SourceHanSansSC-Bold.otf", 0), ("NotoSansCJK-Regular.ttc", SimplifiedChineseFace), .. blackFiles,
        ("wqy-zenhei.ttc", 0), ("wqy-microhei.ttc", 0), ("DroidSansFallbackFull.ttf", 0), ("DroidSansFallback.ttf", 0),
    ];

    private static readonly Dictionary<int, Character> found = [];
    private static readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>
    /// One or two faces, the heaviest first; Look depends on this order.
    /// </summary>
    private static readonly List<SKFont> faces = [];
    /// <summary>
    /// Not null once Start has run.
    /// </summary>
    private static SKTypeface? black;
    private static List<SKFont>? others;

    /// <summary>The heaviest face, for headlines painted into pictures.</summary>
    public static SKTypeface Black { get { Start(); return black!; } }

    /// <summary>The same for these letters: a Chinese face need not have Latin ones.</summary>
    public static SKTypeface BlackWith(string letters)
    {
        foreach (var letter in letters.EnumerateRunes())
        {
            // Find asks Black first, so another face here means that Black lacks the letter.
            // Blanks have no face and are passed over. The first such letter decides for the whole
            // text.
            if (Find(letter.Value, true).Face is { } face && face != Black) return face;
        }
        return Black;
    }

    /// <summary>Whether some installed font can show this character.</summary>
    public static bool CanShow(int code) => Find(code, true).Face != null || IsBlank(code);

    /// <summary>
    /// A character that no font has is kept as well, with a null face, so its search and warning
    /// come once for each weight.
    /// </summary>
    internal static Character Find(int code, bool heavy)
    {
        // Unicode ends at 0x10FFFF, which takes 21 bits, so bit 24 is free to keep the weights
        // apart: A is 0x41, and 0x1000041 when heavy.
        var key = heavy ? code | 1 << 24 : code;
        if (found.TryGetValue(key, out var character)) return character;
        Start();
        return found[key] = Look(code, heavy);
    }

    private static Character Look(int code, bool heavy)
    {
        // Blanks go first: a face may lack them, and then every other font would be opened and a
        // warning logged. A space takes 0.26 of the font size, 10.4 pixels at 40; the ideographic
        // one takes all of it, the others nothing.
        if (IsBlank(code)) return new Character(null, 0, code is ' ' or 0xA0 ? 0.26f : code == 0x3000 ? 1 : 0, null);
        for (var i = 0; i < faces.Count; i++)
        {
            // Heavy text starts at the heaviest face, other text at the last; with two faces that
            // is index 1, then 0.
            var font = faces[heavy ? i : faces.Count - 1 - i];
            if (font.ContainsGlyph(code)) return Measure(font, code);
        }
        // Opened only when the main faces lack a character, as this loads every file in the index.
        others ??= OpenOthers();
        foreach (var font in others) if (font.ContainsGlyph(code)) return Measure(font, code);
        Log.Warning($"No installed font has the character U+{code:X4}");
        return new Character(null, 0, 0, null);
    }

    private static bool IsBlank(int code) => code <= 0x20 || code is 0x7F or 0xA0 or 0x3000 or 0xFEFF or >= 0x200B and <= 0x200F or >= 0xFE00 and <= 0xFE0F;

    private static Character Measure(SKFont font, int code)
    {
        // A digit 580 wide at size 1000 gives 0.58, which makes 23.2 pixels at size 40. The text
        // is kept for glyphs without an outline, which are painted as text.
        Span<float> width = stackalloc float[1];
        var glyph = font.GetGlyph(code);
        font.GetGlyphWidths([glyph], width, []);
        return new Character(font.Typeface, glyph, width[0] / MeasuredAt, char.ConvertFromUtf32(code));
    }

    /// <summary>
    /// Hinting would bend the widths to the pixel grid of this one size, and they would no longer
    /// scale to others.
    /// </summary>
    private static SKFont ToMeasure(SKTypeface face) => new(face, MeasuredAt) { Hinting = SKFontHinting.None, Subpixel = true };

    private static void Start()
    {
        if (black != null) return;
        foreach (var folder in Folders())
        {
            // The first file of a name wins, so the order of Folders decides between copies.
            foreach (var file in Files(folder)) files.TryAdd(Path.GetFileName(file), file);
        }
        // Named ends at the default face, so black is set whatever is installed, and the check
        // above prevents a second scan.
        black = Open(blackFiles) ?? Open(boldFiles) ?? Named(SKFontStyleWeight.Black);
        var bold = Open(boldFiles) ?? black;
        faces.Add(ToMeasure(black));
        if (bold != black) faces.Add(ToMeasure(bold));
    }

    private static SKTypeface? Open((string file, int face)[] wanted)
    {
        foreach (var (name, face) in wanted)
        {
            // A file that is there but does not open gives null, and the next name has its turn.
            if (files.TryGetValue(name, out var file) && SKTypeface.FromFile(file, face) is { } open) return open;
        }
        return null;
    }

    private static SKTypeface Named(SKFontStyleWeight weight)
    {
        var manager = SKFontManager.Default;
        var style = new SKFontStyle(weight, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        // Asks for a face that has this very character, since a match by style alone could lack
        // Chinese.
        var match = manager.MatchCharacter(null, style, ["zh-Hans"], '鲨');
        if (match == null) Log.Warning("No Chinese font is installed; texts will be incomplete");
        return match ?? manager.MatchFamily("PingFang SC", style) ?? SKTypeface.Default;
    }

    /// <summary>Every other face on the computer, for the rare character that the Chinese ones lack.</summary>
    private static List<SKFont> OpenOthers()
    {
        var list = new List<SKTypeface>();
        foreach (var file in files.Values)
        {
            // A collection is asked for up to four faces, and the first number without one ends
            // the loop.
            for (var i = 0; i < (file.EndsWith(".ttc", StringComparison.OrdinalIgnoreCase) ? 4 : 1); i++)
            {
                if (SKTypeface.FromFile(file, i) is { } face) list.Add(face); else break;
            }
        }
        // Equal scores are ordered by name, not by where the files were found.
        return [.. list.OrderBy(Foreignness).ThenBy(static face => face.FamilyName, StringComparer.Ordinal).Select(ToMeasure)];
    }

    /// <summary>Upright bold ones without serifs look least foreign beside ours, and those with digits of the same width fit where ours would.</summary>
    private static float Foreignness(SKTypeface face)
    {
        const int unlike = 1000;
        const float ourDigit = 0.58f;
        var isPlain = face.FamilyName.Contains("Sans", StringComparison.Ordinal) && !face.FamilyName.Contains("Mono", StringComparison.Ordinal);
        // The lowest score comes first. An upright Sans of weight 700 with digits 0.56 wide gets
        // 100 + 20 = 120; slanted it gets 1120, and without Sans in its name 2120.
        return (isPlain ? 0 : 2 * unlike) + (face.FontSlant == SKFontStyleSlant.Upright ? 0 : unlike) + Math.Abs(face.FontWeight - 800)
            + unlike * MathF.Abs(Measure(ToMeasure(face), '0').Advance - ourDigit);
    }

    private static IEnumerable<string> Files(string folder)
    {
        // A missing folder gives nothing, which lets Installed name the folders of several systems
        // at once.
        if (!Directory.Exists(folder)) yield break;
        var how = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var file in Directory.EnumerateFiles(folder, "*", how))
        {
            if (Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc") yield return file;
        }
    }

    private static IEnumerable<string> Folders()
    {
        // Whoever measures words chooses the fonts, or each computer would have its own answer.
        if (Environment.GetEnvironmentVariable("SHARKTIDE_FONTS") is { Length: > 0 } only) return [only];
        return Installed();
    }

    private static IEnumerable<string> Installed()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        // Stands first, so that fonts delivered beside the program win over installed files of the
        // same name.
        yield return Path.Combine(AppContext.BaseDirectory, "data", "fonts");
        yield return "/usr/share/fonts";
        yield return "/usr/local/share/fonts";
        yield return Path.Combine(home, ".local/share/fonts");
        yield return Path.Combine(home, ".fonts");
        yield return Environment.GetFolderPath(Environment.SpecialFolder.Fonts);
        yield return Path.Combine(home, "AppData/Local/Microsoft/Windows/Fonts");
        yield return "/System/Library/Fonts";
        yield return "/Library/Fonts";
        yield return Path.Combine(home, "Library/Fonts");
    }
}
