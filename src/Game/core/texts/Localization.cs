using System.Globalization;
using System.Text;

/// <summary>
/// The texts of the current language: a key goes in, what the player reads comes out. Lives for the whole process.
/// This edition always speaks Simplified Chinese; the forms ending in ZELK know the other languages.
/// </summary>
public class Localization : Component
{
    public const string Chinese = "Simplified Chinese";
    private const string LanguagePreference = "Language";

    private static Localization? mInst;

    /// <summary>Raised after a language table has been loaded.</summary>
    public static event Action<Localization>? LocalizationChanged;

    [Stored] public string startingLanguage = "";
    [Stored] public TextAsset[] languages = [];

    private CultureInfo? m_currentCultureInfo;
    private Dictionary<string, string> mDictionary = new();
    private string mLanguage = "";

    /// <summary>The registered one; found in the scenes or made when there is none.</summary>
    public static Localization instance
    {
        get
        {
            if (mInst.Alive()) return mInst;
            mInst = World.Find<Localization>();
            if (mInst.Alive()) return mInst;
            return mInst = new Thing("_EmptyLocalization").Add<Localization>();
        }
    }

    public static bool InstanceExists => instance.Alive();

    /// <summary>Culture for numbers and dates shown to the player; none before the first table is loaded.</summary>
    public static CultureInfo? CurrentCultureInfo => instance.m_currentCultureInfo;

    /// <summary>A list whose entries are parted by western commas, as the player's language writes it.</summary>
    public static string WithOwnCommas(string list) => list.Replace(", ", Get("FE_LIST_COMMA"));

    protected override void Wake()
    {
        if (mInst.Alive() && mInst != this) { Thing.Remove(); return; }
        mInst = this;
        Thing.Keep();
    }

    protected override void SwitchedOn() { if (!mInst.Alive()) mInst = this; }

    protected override void Removed() { if (mInst == this) mInst = null; }

    // ---- the language

    public string currentLanguage
    {
        get => currentLanguageZELK;
        set => currentLanguageZELK = Chinese;
    }

    public string currentLanguageZELK
    {
        get
        {
            if (mLanguage != "") return mLanguage;
            currentLanguage = Preferences.Text(LanguagePreference);
            if (mLanguage == "") currentLanguage = Preferences.Text(LanguagePreference);
            if (mLanguage == "" && languages.Length > 0) currentLanguage = languages[0].Name;
            return mLanguage;
        }
        set
        {
            if (value == mLanguage && mDictionary.Count > 0) return;
            if (value != "" && FindTable(value) is { } table) { Load(table); return; }
            mDictionary.Clear();
            Preferences.Remove(LanguagePreference);
        }
    }

    private TextAsset? FindTable(string language)
    {
        foreach (var table in languages) if (table != null && table.Name == language) return table;
        return TextTables.Load(language) ?? TextAsset.Load(language);
    }

    /// <summary>Makes this the current table and tells everyone who shows texts.</summary>
    public void Load(TextAsset asset)
    {
        mLanguage = asset.Name;
        Preferences.Set(LanguagePreference, mLanguage);
        mDictionary = TextTables.Read(asset.Bytes);
        m_currentCultureInfo = GetCultureInfoForLanguage(mLanguage);
        OnLocalizationChanged(this);
    }

    public virtual void OnLocalizationChanged(Localization obj) => LocalizationChanged?.Invoke(obj);

    public CultureInfo GetCultureInfoForLanguage(string language) => new("zh-CN");
    public CultureInfo GetCultureInfoForLanguageZELK(string language) => new(RowOf(language).culture);
    public string GetLanguageCode() => "zh-cn";
    public string GetLanguageCodeZELK() => RowOf(currentLanguage).code;
    public bool IsSpecialLanguage() => currentLanguage == Chinese || IsSpecialLanguageZELK();
    public bool IsSpecialLanguageZELK() => currentLanguage is "Japanese" or "Korean" or "Traditional Chinese";
    public bool IsLanguage_TraditionalChinese() => currentLanguage == "Traditional Chinese";

    private static (string code, string culture) RowOf(string language) => language switch
    {
        "German" => ("de", "de-DE"),
        "French" => ("fr", "fr-FR"),
        "Italian" => ("it", "it-IT"),
        "Spanish" => ("es", "es-ES"),
        "Brazilian Portuguese" => ("pt", "pt-BR"),
        "Russian" => ("ru", "ru-RU"),
        "Turkish" => ("tr", "tr-TR"),
        "Japanese" => ("ja", "ja-JP"),
        "Korean" => ("ko", "ko-KR"),
        "Traditional Chinese" => ("zh-tw", "zh-TW"),
        _ => ("en", "en-GB"),
    };

    // ---- the texts

    /// <summary>The text for a key, or the key itself when there is none.</summary>
    public static string Get(string key)
    {
        var table = instance;
        if (table.currentLanguageZELK == "" || table.mDictionary.Count == 0) table.currentLanguage = Chinese;
        return ReplaceColorTags(table.mDictionary.GetValueOrDefault(key, key));
    }

    /// <summary>Whether the current table has a text of its own for this key.</summary>
    public static bool Has(string key)
    {
        Get(key);
        return instance.mDictionary.ContainsKey(key);
    }

    /// <summary>"[rrggbb]" and "[-]" of the tables become the colour tags that labels read.</summary>
    public static string ReplaceColorTags(string strIn)
    {
        if (!strIn.Contains('[')) return strIn;
        var text = strIn.Replace("[-]", "</color>");
        for (var at = 0; at < text.Length;)
        {
            var open = text.IndexOf('[', at);
            if (open < 0) break;
            var close = text.IndexOf(']', open);
            if (close < 0) break;
            if (close - open != 7) { at = open + 1; continue; }
            var six = text.Substring(open + 1, 6);
            if (int.TryParse(six, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out _))
            {
                text = text.Replace($"[{six}]", $"<color=#{six}>");
            }
            at = close + 1;
        }
        return text;
    }

    /// <summary>Replaces every reference "#{KEY}#" inside a longer text by the text of its key.</summary>
    public static string PopulateTidsInsideText(string input)
    {
        var result = new StringBuilder(input.Length);
        int i = 0, copied = 0;
        while (i < input.Length - 1)
        {
            if (input[i] != '#') { i++; continue; }
            if (input[i + 1] != '{') { i += 2; continue; }
            var end = EndOfReference(input, i + 2, out var resumeAt);
            if (end >= 0)
            {
                result.Append(input, copied, i - copied).Append(Get(input[(i + 2)..end]));
                copied = resumeAt;
            }
            i = resumeAt;
        }
        return result.Append(input, copied, input.Length - copied).ToString();
    }

    private static int EndOfReference(string input, int j, out int resumeAt)
    {
        while (j < input.Length - 1)
        {
            if (input[j] is >= '0' and <= 'z') { j++; continue; }
            if (input[j] != '}') break;
            if (input[j + 1] == '#') { resumeAt = j + 2; return j; }
            j += 2;
        }
        resumeAt = j;
        return -1;
    }
}
