using System.Linq;

/// <summary>Knows the font of the present language, and tells all labels when it changes.</summary>
public sealed class UIFontLoader : Component
{
    public const string Folder = "Fonts/";

    /// <summary>The family that all languages share which need no letters of their own.</summary>
    public const string CommonFamily = "EFIGs";

    public delegate void FontChangedDelegate(UIFont? font);

    /// <summary>Every label listens, so coming and going must not cost more the more of them there are.</summary>
    private readonly HashSet<FontChangedDelegate> listeners = [];

    public event FontChangedDelegate OnFontChanged { add => listeners.Add(value); remove => listeners.Remove(value); }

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
        foreach (var listener in listeners.ToArray()) listener(m_currentFont);
        m_language = language;
    }
}
