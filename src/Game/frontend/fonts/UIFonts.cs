/// <summary>Fonts, and looks of labels, by their paths.</summary>
public static class UIFonts
{
    /// <summary>
    /// Paths match whatever their case, here and for the styles.
    /// </summary>
    [Cache] private static readonly Dictionary<string, UIFont> fonts = new(StringComparer.OrdinalIgnoreCase);
    [Cache] private static readonly Dictionary<string, TextStyle> styles = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Registering a path again replaces what it held.
    /// </summary>
    public static void Register(string path, UIFont font) => fonts[path] = font;
    public static void Register(string path, TextStyle style) => styles[path] = style;

    /// <summary>
    /// An unknown path gives null, on which UIFontReplacer keeps the label's present style.
    /// </summary>
    public static UIFont? Font(string path) => fonts.GetValueOrDefault(path);
    public static TextStyle? Style(string path) => styles.GetValueOrDefault(path);
}
