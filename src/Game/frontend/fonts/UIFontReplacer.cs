/// <summary>Keeps a label in the font of the present language.</summary>
public sealed class UIFontReplacer : Component
{
    private const string CopyMark = " (Instance)";

    /// <summary>The font the label was drawn for.</summary>
    [Stored, Optional("then it takes that of the language that is spoken")] public UIFont? m_font;

    private Label? m_text;
    private UIFontLoader? loader;
    private TextStyle m_originalMaterial = Texts.Unstyled;
    private bool m_wasBold;

    protected override void Wake()
    {
        m_text = Get<Label>();
        if (!m_text.Alive()) return;
        (m_originalMaterial, m_wasBold) = (m_text.Style, m_text.IsBold);
    }

    protected override void FirstFrame()
    {
        // A label may stand where there is no interface of the game, such as on a counterpart's sheet.
        loader = GUIRoot.IsThere ? GUIRoot.Instance.FontLoader : null;
        if (!m_text.Alive() || !loader.Alive()) return;
        loader.OnFontChanged += OnFontChanged;
        // Before any language is known the label stays as it was made.
        if (loader.m_currentFont == null) return;
        if (m_font == loader.m_currentFont) ChooseWeight();
        else OnFontChanged(loader.m_currentFont);
    }

    protected override void Removed() { if (loader.Alive()) loader.OnFontChanged -= OnFontChanged; }

    public void OnFontChanged(UIFont? newFont)
    {
        if (!m_text.Alive()) return;
        if (m_font is { StaysInAllLanguages: true }) { ChooseWeight(); return; }
        m_font = newFont;
        if (newFont != null) m_text.LetterSpacing = newFont.LetterSpacing;
        GetMaterial();
    }

    /// <summary>Chinese letters are heavy enough.</summary>
    private void ChooseWeight() { if (m_wasBold) m_text!.IsBold = !Localization.instance.IsSpecialLanguage(); }

    /// <summary>Takes the look of the same name that was made for this language, if there is one.</summary>
    public void GetMaterial()
    {
        if (!m_text.Alive()) return;
        var name = m_originalMaterial.Name.Replace(UIFontLoader.CommonFamily, GetLanguageCode()).Replace(CopyMark, "");
        if (UIFonts.Style(UIFontLoader.Folder + name) is { } style) m_text.Style = style;
    }

    public string GetLanguageCode() => UIFontLoader.FamilyOf(Localization.instance);
}
