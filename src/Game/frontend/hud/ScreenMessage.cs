using System.Linq;

/// <summary>
/// Writes short texts over the sea, in a handful of styles. Callers take colours and letterings from here.
/// </summary>
[FrameOrder(101)]
public sealed partial class ScreenMessage : Component
{
    public enum EPresetStyle { Info = 0, InfoBlink = 1, InfoMiddle = 2, Floating = 3, BigInfo = 4, BigInfoBlink = 5, Multiplier = 6 }

    /// <summary>A shark at the edge of danger is in and out of it.</summary>
    private const float SecondsAfterWarning = 1;

    private const float SecondsToNotice = 1, SecondsPerLetter = 0.09f, SecondsPerWord = 0.17f, LongestSeconds = 3;

    /// <summary>From here on a sign is a word, or most of one.</summary>
    private const char FirstOfWholeWords = '\u2E80';

    /// <summary>From so many points on they are shown in the end colour.</summary>
    [Stored] public int m_maxPointsColorBlend = 500;

    [Stored] public TextPreset? m_presetInfo, m_presetInfoBlink, m_presetBigInfoBlink, m_presetMultiplier, m_presetInfoMiddle;

    /// <summary>What floats up from food, and what celebrates, is copied from these.</summary>
    [Stored] public TextPreset? m_presetPointsPrefab, m_presetBigInfoPrefab;

    [Stored] public TextPreset? m_presetInvaderName;
    [Stored] public Tween? m_presetBigGoldRush;

    [Stored] public float m_secondsOfBanner = 1.7f;
    private float bannerTime;

    private TextPreset?[]? m_presetsFloating, m_presetsBigInfo;
    [Stored] public int m_maxFloatingPresets = 40, m_maxBigInfoPresets = 5;

    [Stored] public Colour m_startPointsColor = new(0, 0.68f, 1), m_endPointsColor = new(0, 1, 0);
    [Stored]
    public Colour m_dangerColor = Colour.White, m_missionColor = Colour.White, m_waterColor = Colour.White,
        m_multiplierColor = Colour.White, m_defaultColor = Colour.White;
    [Stored] public Colour m_explodeColor = new(1, 0, 0), m_ghoulRuchColor = new(0, 1, 0), m_maxLevelColor = Colour.White;

    [Stored]
    public TextStyle? m_pointsMaterial, m_dangerMaterial, m_missionMaterial, m_waterMaterial, m_multiplierMaterial,
        m_defaultMaterial, m_explodeMaterial, m_ghoulRushMaterial;

    protected override void FirstFrame()
    {
        if (m_presetInvaderName.Alive()) m_invaderNamePool.Add(new InvaderNamePoolObject { m_presetInvaderName = m_presetInvaderName });
    }

    // ---- messages

    public void ShowMessage(EPresetStyle style, string? message, Colour color, TextStyle? mat) =>
        ShowMessage(style, message, color, mat, default, default);

    /// <summary>
    /// Styles with a single text keep it for as long as it lasts; only the multiplier is replaced. What stands in the column is not
    /// said again so soon, so callers may ask in every frame.
    /// </summary>
    public void ShowMessage(EPresetStyle style, string? message, Colour color, TextStyle? mat, Vector3 velocity, Vector3 position)
    {
        if (string.IsNullOrEmpty(message) || StandsInColumn(style) && Rests(message, m_secondsBetweenSame)) return;
        var isNews = mat == m_missionMaterial || style == EPresetStyle.InfoBlink && mat != m_dangerMaterial;
        if (GetFreePreset(style) is not { } preset)
        {
            if (isNews) Crowded?.Invoke(message);
            return;
        }
        preset.Urgency = isNews && speaking < Urgency.News ? Urgency.News : speaking;
        if (style == EPresetStyle.Info) Detach(preset);
        if (style == EPresetStyle.Floating)
        {
            Hush(preset.Urgency);
            Float(preset, message, color, mat, velocity, position);
            return;
        }
        LeaveTimeToRead(preset, message);
        // Each has one line.
        preset.Show(MyUtils.GetUpperCase(message)!.Replace("\n\n", " ", StringComparison.Ordinal), color, mat);
        if (StandsInColumn(style)) PutInLine(preset, message);
    }

    private Urgency speaking = Urgency.Remark;

    private void ShowMessage(Urgency urgency, EPresetStyle style, string message, Colour color, TextStyle? mat,
        Vector3 velocity = default, Vector3 position = default)
    {
        speaking = urgency;
        ShowMessage(style, message, color, mat, velocity, position);
        speaking = Urgency.Remark;
    }

    /// <summary>What this key says, each time in other words if it has several. Nobody chats while the shark is warned, or boasts among news.</summary>
    public void Say(EPresetStyle style, string key, Colour color, TextStyle? mat)
    {
        var isChat = mat != m_dangerMaterial;
        if (isChat && (IsWarning || style == EPresetStyle.BigInfo && !IsQuiet) || GetFreePreset(style) == null || !IsTimeFor(key)) return;
        ShowMessage(isChat ? Urgency.Boast : Urgency.Remark, style, Phrases.Next(key), color, mat);
    }

    /// <summary>
    /// For what costs health: asked for in every frame in which it does, and said again and again until it is over. True when it is
    /// said now.
    /// </summary>
    public bool Warn(string key, Colour color, TextStyle? mat)
    {
        warnedAt = Clock.Now;
        foreach (var text in standing) if (text.Urgency == Urgency.Boast) Stop(text);
        if (Rests(key, m_secondsBetweenWarnings)) return false;
        saidAt[key] = Clock.Now;
        // It takes the place of an older warning, and stands beside other news.
        var isTaken = m_presetInfoBlink.Alive() && m_presetInfoBlink.IsActive() && m_presetInfoBlink.Label?.Text != warning;
        var style = isTaken ? EPresetStyle.BigInfoBlink : EPresetStyle.InfoBlink;
        Replace(Urgency.Warning, style, Phrases.Next(key), color, mat);
        warning = GetPreset(style).OrNone()?.Label?.Text;
        return true;
    }

    /// <summary>The shark is well again, and nobody needs to look for food.</summary>
    public void StopWarnings() { foreach (var text in standing) if (text.Urgency == Urgency.Warning) Stop(text); }

    /// <summary>Nothing is said to the player: there is room for a boast, but not for two.</summary>
    public bool IsQuiet => standing.Count == 0;

    private string? warning;
    private readonly List<(string Text, Colour Colour, TextStyle? Style)> cutShort = [];
    private bool IsWarning => Clock.Now - warnedAt < SecondsAfterWarning;

    /// <summary>What is said about something in the sea rises from there. The same joke is not told again so soon.</summary>
    public void SayAt(Vector3 place, string text, float speed, bool isDanger = false)
    {
        if (Rests(text, m_secondsBetweenSame)) return;
        var (colour, look) = LookOf(isDanger);
        if (Joke(place, text, new Vector3(0, speed, 0), colour, look)) saidAt[text] = Clock.Now;
    }

    public (Colour, TextStyle?) LookOf(bool isDanger) =>
        isDanger ? (m_dangerColor, m_dangerMaterial) : (m_defaultColor, m_defaultMaterial);

    /// <summary>A warning that means nothing without what it is about: it stands where that is now.</summary>
    public void SayBeside(Thing thing, string key)
    {
        if (GetFreePreset(EPresetStyle.Info) is not { } preset || !IsTimeFor(key)) return;
        Hush(Urgency.Remark);
        ShowMessage(EPresetStyle.Info, Phrases.Next(key), m_dangerColor, m_dangerMaterial);
        if (preset.IsActive()) Attach(preset, thing.Position);
    }

    /// <summary>A sentence takes longer to read than a number.</summary>
    private static void LeaveTimeToRead(TextPreset preset, string message)
    {
        var seconds = SecondsToNotice;
        foreach (var sign in message) if (char.IsLetter(sign)) seconds += sign < FirstOfWholeWords ? SecondsPerLetter : SecondsPerWord;
        preset.Longer = preset.m_lifeSpan > 0 ? MathF.Max(0, MathF.Min(seconds, LongestSeconds) - preset.m_lifeSpan) : 0;
    }

    private TextPreset? GetFreePreset(EPresetStyle style) =>
        GetPreset(style).OrNone() is { } preset && !(IsSingle(style) && preset.IsActive()) ? preset : null;

    /// <summary>
    /// Hears news that is said in any case, news that was overtaken before its turn, and news that found no room. Jokes, titles and
    /// warnings are none.
    /// </summary>
    public event Action<string>? Announced, Overtaken, Crowded;

    /// <summary>For what is final, new or paid for: it is said in any case, and takes the place of what stands there unless that is such news too.</summary>
    public void ShowAtOnce(EPresetStyle style, string? message, Colour color, TextStyle? mat)
    {
        if (string.IsNullOrEmpty(message)) return;
        if (StandsInColumn(style) && GetPreset(style) is { Urgency: Urgency.News } other && other.IsActive()) style = EPresetStyle.BigInfo;
        Replace(Urgency.News, style, message, color, mat);
        Announced?.Invoke(message);
    }

    /// <summary>For a call that no longer holds, and for news that newer ones of its kind contain.</summary>
    public void TakeBack(string message)
    {
        foreach (var text in standing)
        {
            if (!text.IsActive() || text.Label?.Text != MyUtils.GetUpperCase(message)) continue;
            Stop(text);
            Overtaken?.Invoke(message);
        }
    }

    private void Replace(Urgency urgency, EPresetStyle style, string message, Colour color, TextStyle? mat)
    {
        saidAt.Remove(message);
        if (GetFreePreset(style) == null)
            Stop(IsSingle(style) ? GetPreset(style)
                : m_presetsBigInfo?.MaxBy(static text => text.Alive() ? (text.Urgency < Urgency.News, text.LifeTime) : default));
        ShowMessage(urgency, style, message, color, mat);
    }

    /// <summary>For phrases of which each is another text: true when none of their kind was asked for lately.</summary>
    public bool IsTimeFor(string kind)
    {
        if (Rests(kind, m_secondsBetweenKind)) return false;
        saidAt[kind] = Clock.Now;
        return true;
    }

    private static bool IsSingle(EPresetStyle style) =>
        style is EPresetStyle.Info or EPresetStyle.InfoBlink or EPresetStyle.InfoMiddle or EPresetStyle.BigInfoBlink;

    private static bool StandsInColumn(EPresetStyle style) => style is not (EPresetStyle.Floating or EPresetStyle.Multiplier);

    public TextPreset? GetPreset(EPresetStyle style) => style switch
    {
        EPresetStyle.Info => m_presetInfo,
        EPresetStyle.InfoBlink => m_presetInfoBlink,
        EPresetStyle.InfoMiddle => m_presetInfoMiddle,
        EPresetStyle.Floating => GetPresetFromArray(m_presetsFloating ??= new TextPreset?[m_maxFloatingPresets], m_maxFloatingPresets, m_presetPointsPrefab),
        EPresetStyle.BigInfo => GetPresetFromArray(m_presetsBigInfo ??= new TextPreset?[m_maxBigInfoPresets], m_maxBigInfoPresets, m_presetBigInfoPrefab),
        EPresetStyle.BigInfoBlink => m_presetBigInfoBlink,
        EPresetStyle.Multiplier => m_presetMultiplier,
        _ => null,
    };

    /// <summary>The first that is not in use, made if it has to be; none when all are on the screen.</summary>
    public TextPreset? GetPresetFromArray(TextPreset?[] presetArray, int max, TextPreset? prefab)
    {
        if (!prefab.Alive()) return null;
        for (var i = 0; i < Math.Min(max, presetArray.Length); i++)
        {
            if (!presetArray[i].Alive())
            {
                var made = Templates.Make(prefab.Thing, under: Thing);
                made.On = true;
                // Points pass behind the messages.
                if (prefab == m_presetPointsPrefab) made.SiblingIndex = 0;
                // Who only asks for room may not take it.
                made.On = false;
                return presetArray[i] = made.Get<TextPreset>();
            }
            if (!presetArray[i]!.IsActive()) return presetArray[i];
        }
        return null;
    }

    /// <summary>The more, the nearer to the end colour.</summary>
    public Colour GetPointsColor(int points)
    {
        var part = m_maxPointsColorBlend == 0 ? 0 : MathF.Min(1, (float)points / m_maxPointsColorBlend);
        return Colour.Lerp(m_startPointsColor, m_endPointsColor, MathF.Max(0, part));
    }

    public void DesactivateAllTexts()
    {
        foreach (var text in standing)
            if (text is { Urgency: Urgency.News, Label: { } label } && text.IsActive()) cutShort.Add((label.Text, label.Colour, label.Style));
        foreach (var preset in (TextPreset?[])[m_presetInfo, m_presetInfoBlink, m_presetBigInfoBlink, m_presetMultiplier, m_presetInfoMiddle]) Stop(preset);
        foreach (var preset in m_presetsFloating ?? []) Stop(preset);
        foreach (var preset in m_presetsBigInfo ?? []) Stop(preset);
        HideBigGoldRush();
    }

    /// <summary>The map may open just as something was won.</summary>
    private void SayAgain()
    {
        foreach (var (text, colour, style) in cutShort) ShowAtOnce(EPresetStyle.BigInfo, text, colour, style);
        cutShort.Clear();
    }

    private static void Stop(TextPreset? preset) { if (preset.Alive()) preset.StopPreset(); }

    // ---- the banner of a rush

    public void ShowBigGoldRush(string text, TextStyle? mat)
    {
        if (!m_presetBigGoldRush.Alive()) return;
        m_presetBigGoldRush.Thing.On = true;
        m_presetBigGoldRush.Thing.GetOrAdd<Group>().Opacity = 1;
        bannerTime = 0;
        if (m_presetBigGoldRush.Thing.GetBelow<Label>(withInactive: true) is { } label)
        {
            if (mat != null) label.Style = mat;
            label.Text = text;
            var isGhoul = mat != null && mat == m_ghoulRushMaterial;
            label.HasGradient = !isGhoul;
            if (isGhoul) label.Colour = m_ghoulRuchColor;
        }
        m_presetBigGoldRush.Play();
    }

    public void HideBigGoldRush() => Show(m_presetBigGoldRush, false);

    /// <summary>The golden water tells the rest: the shark needs the view.</summary>
    private void UpdateBanner()
    {
        if (!m_presetBigGoldRush.Alive() || !m_presetBigGoldRush.Thing.On) return;
        bannerTime += Clock.Delta;
        if (bannerTime <= m_secondsOfBanner)
        {
            shark.Find();
            FadeOver(m_presetBigGoldRush.Thing, OpacityOfBanner);
        }
        else if (Fade(m_presetBigGoldRush.Thing, 0) < 0.02f) HideBigGoldRush();
    }
}
