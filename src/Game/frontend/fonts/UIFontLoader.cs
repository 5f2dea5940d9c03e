/// <summary>Knows the font of the present language, and tells all labels when it changes.</summary>
public sealed class UIFontLoader : Component
{
    public const string Folder = "Fonts/";

    /// <summary>The family that all languages share which need no letters of their own.</summary>
    public const string CommonFamily = "EFIGs";

    public delegate void FontChangedDelegate(UIFont? font);

    public event FontChangedDelegate? OnFontChanged;

    private string? m_language;

    /// <summary>None until the first language is known.</summary>
    public UIFont? m_currentFont { get; private set; }

    public static string FamilyOf(Localization loc) => loc.IsSpecialLanguage() ? loc.GetLanguageCode() : CommonFamily;

    protected override void FirstFrame()
    {
        Localization.LocalizationChanged += OnLocalize;
        OnLocalize(Localization.instance);
    }

    protected override void Removed() => Localization.LocalizationChanged -= OnLocalize;

    public void OnLocalize(Localization loc)
    {
        var language = loc.currentLanguage;
        if (m_language == language) return;
        m_currentFont = UIFonts.Font(Folder + "FNT_Normal_" + FamilyOf(loc));
        OnFontChanged?.Invoke(m_currentFont);
        m_language = language;
    }
}
