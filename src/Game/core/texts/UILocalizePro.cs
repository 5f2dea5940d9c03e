/// <summary>
/// Keeps a label showing the text of a key. Without a key the label's own text, and failing that its object's name, serves as one.
/// </summary>
public sealed class UILocalizePro : Component
{
    [Stored] public string key = "";

    private Label? m_label;
    /// <summary>
    /// mLanguage stays empty until OnLocalize has run once; loggedKey is the key whose broken text
    /// was reported last.
    /// </summary>
    private string mLanguage = "", loggedKey = "";
    private bool mStarted;
    private object[]? m_Params;

    protected override void Wake()
    {
        mStarted = true;
        m_label = Get<Label>();
        OnLocalize(Localization.instance);
        Localization.LocalizationChanged += OnLocalize;
    }

    /// <summary>
    /// Before Wake there is nothing to do here, since Wake writes the label itself.
    /// </summary>
    protected override void SwitchedOn() { if (mStarted) OnLocalize(Localization.instance); }

    protected override void Removed() => Localization.LocalizationChanged -= OnLocalize;

    public void SetKey(string key)
    {
        this.key = key;
        Localize(Localization.instance);
    }

    /// <summary>The parameters take the places of {0}, {1} and so on.</summary>
    public void SetKey(string key, object[] mParams)
    {
        // Stored first, because SetKey writes the label at once. They stay in force for later
        // calls that pass only a key.
        m_Params = mParams;
        SetKey(key);
    }

    public void setParams(object[] mParams)
    {
        m_Params = mParams;
        Localize(Localization.instance);
    }

    public void OnLocalize(Localization loc)
    {
        // A language already noted changes nothing, so SetKey and setParams call Localize directly
        // to get past this check.
        if (mLanguage == loc.currentLanguage && mLanguage != "") return;
        Localize(loc);
        mLanguage = loc.currentLanguage;
    }

    public void Localize(Localization loc)
    {
        if (Text() is { } text) m_label!.Text = Filled(text);
    }

    /// <summary>Without parameters.</summary>
    public void LocalizeZELK(Localization loc) { if (Text() is { } text) m_label!.Text = text; }

    private string? Text()
    {
        m_label = m_label.OrNone() ?? Get<Label>();
        if (!m_label.Alive()) return null;
        // Only before the first language is noted can the label's own text become the key. Later
        // the label may hold translated text, which is no key.
        if (mLanguage == "" && key == "") key = m_label.Text;
        return Localization.Get(key == "" ? m_label.Thing.Name : key);
    }

    private string Filled(string text)
    {
        if (m_Params is not { Length: > 0 }) return text;
        try { return string.Format(text, m_Params); }
        catch (FormatException)
        {
            // Reported once while the key stays the same; the label then shows the text with its
            // places unfilled.
            if (loggedKey != key) ZELK.ZELKLogger.LogError($"The text of {key} has a brace too many or a place without a value");
            loggedKey = key;
            return text;
        }
    }
}
