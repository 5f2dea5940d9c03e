/// <summary>Keeps an image showing the present language's own picture.</summary>
public sealed class UIImageLocalizer : Component
{
    public const string PATH = "Textures/Languages/";

    /// <summary>The picture's name in the folder of every language.</summary>
    [Stored] public string m_imageName = "";

    private string? m_language;
    private Image? m_image;

    public string imageName
    {
        set
        {
            m_imageName = value;
            m_language = null;
            OnLocalize(Localization.instance);
        }
    }

    /// <summary>Lets an object show the name of the game.</summary>
    public static void localizeLogo(Thing go) => go.Add<UIImageLocalizer>().imageName = "Logo";

    protected override void Wake()
    {
        m_image = Get<Image>();
        OnLocalize(Localization.instance);
        Localization.LocalizationChanged += OnLocalize;
    }

    protected override void Removed() => Localization.LocalizationChanged -= OnLocalize;

    public void OnLocalize(Localization loc)
    {
        if (m_imageName == "" || !m_image.Alive() || m_language == loc.currentLanguage) return;
        m_language = loc.currentLanguage;
        if (Sprites.Get(PATH + m_language + "/" + m_imageName) is { } picture) m_image.Sprite = picture;
    }
}
