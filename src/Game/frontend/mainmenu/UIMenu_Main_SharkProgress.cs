/// <summary>
/// Name and level of one shark: a row of ten slots, and the way to the next level. The menu shows how the shark is; the results let
/// it grow from what it was before the run.
/// </summary>
public sealed partial class UIMenu_Main_SharkProgress : Component
{
    private const string IconPath = "Textures/SharkIcons/IC_ingame_shark_";
    private const int SlotsInRow = 10;
    /// <summary>How high the name stands in its panel.</summary>
    public const float NameAboveLevels = 38, NameAboveDescription = 28;

    private const float AttributesAt = 404, UpgradesAt = 536, UpgradesHeight = 122;

    private const string MenuOnly = "the results have none", ResultsOnly = "only the results show growing";

    [Stored] public Slider? m_levelBar;
    [Stored] public Image? m_levelBarImg;
    [Stored, Optional(ResultsOnly)] public Slider? m_levelBarOld;
    [Stored, Optional(ResultsOnly)] public Image? m_levelBarOldImg;

    /// <summary>One row: higher levels fill it again in another colour.</summary>
    [Stored] public Thing[] m_levelSlots = [];

    [Stored, Optional(MenuOnly)] public Image? m_sharkIcon, m_btnInfoBkg;
    [Stored] public Label? m_sharkName, m_level;
    [Stored] public Thing? m_levelsContainer, m_maxLvlLabel, m_panel;
    [Stored, Optional(MenuOnly)] public Thing? m_upgradesButton;

    /// <summary>Takes the place of the level where there is none.</summary>
    [Stored] public Label? m_sharkDescription;

    [Stored, Optional(MenuOnly)] public Sprite? m_normalBtnInfoSprite, m_evolvedBtnInfoSprite;
    [Stored] public Picture? m_colorNormal, m_colorMaxLevel, m_colorOverLevel10;
    [Stored] public Colour m_colorBarNormal = Colour.White, m_colorBarEvolved = Colour.White;
    [Stored] public Sparks? m_maxLevelVfx;

    /// <summary>
    /// Take sets this together with m_stats, so both describe the same shark.
    /// </summary>
    private SharkType m_sharktype;
    /// <summary>
    /// Null until the first Take. Code that can run earlier, such as OnLocalise, has to test it.
    /// </summary>
    private SharkStats.Stats m_stats = null!;
    /// <summary>
    /// Made in Wake where there is an upgrades button, so it stays null on a panel without one.
    /// </summary>
    private QZM.EvolveAttributes? attributes;

    public SharkType Shark => m_sharktype;

    private static SharkStats m_sharkStats => Deza._Instance._SharkStats;

    /// <summary>
    /// Listening begins here, before a shark is set. The attributes are built in code and take the
    /// upgrades button's place in the sibling order; the button is then moved to their right, from
    /// 404 to 536.
    /// </summary>
    protected override void Wake()
    {
        Localization.LocalizationChanged += OnLocalise;
        if (!m_upgradesButton.Alive()) return;
        attributes = QZM.EvolveAttributes.createOn(Panel);
        if (attributes.Alive())
        {
            attributes.Thing.SiblingIndex = m_upgradesButton.SiblingIndex;
            if (attributes.Get<Area>() is { } place) place.Offset = new Vector2(AttributesAt, 0);
        }
        if (m_upgradesButton.Get<Area>() is not { } button) return;
        button.Height = UpgradesHeight;
        button.Offset = new Vector2(UpgradesAt, -1.38f);
    }

    private Thing Panel => m_panel.Alive() ? m_panel : Thing;

    /// <summary>
    /// Gives back the subscription made in Wake, since the event would otherwise go on calling a
    /// removed panel, and then takes away the model with its container and carousel.
    /// </summary>
    protected override void Removed()
    {
        Localization.LocalizationChanged -= OnLocalise;
        TakeModelAway();
    }

    // ---- the shark as it is

    public void Setup(SharkType sharkType)
    {
        SetupZELK(sharkType, modifyLevelSlotColor);
        if (!m_upgradesButton.Alive()) return;
        // SetupZELK has just switched the button on or off, and the attributes copy that, so this
        // has to come after it.
        Show(attributes, m_upgradesButton.On);
        refreshAttributes();
    }

    /// <summary>
    /// Reads m_stats, so where attributes exist a shark must have been set first.
    /// </summary>
    public void refreshAttributes() { if (attributes.Alive()) attributes.refreshAttributes(m_stats.progress); }

    /// <summary>
    /// Take comes first because everything after it reads m_stats. The callback colourSlot receives
    /// each slot's effect and the shark's level, not the slot's number.
    /// </summary>
    public void SetupZELK(SharkType sharkType, Action<UIColorFX, int> colourSlot)
    {
        Take(sharkType);
        if (m_btnInfoBkg.Alive() && (m_stats.isEvolution ? m_evolvedBtnInfoSprite : m_normalBtnInfoSprite) is { } sprite) m_btnInfoBkg.Sprite = sprite;
        var progress = m_stats.progress;
        var hasLevels = !HasNoLevels;
        Show(m_level, hasLevels);
        Show(m_levelsContainer, hasLevels);
        Show(m_upgradesButton, hasLevels);
        Show(m_sharkDescription, !hasLevels);
        if (m_sharkName.Alive()) m_sharkName.Area.Offset = m_sharkName.Area.Offset with { Y = hasLevels ? NameAboveLevels : NameAboveDescription };
        if (!hasLevels)
        {
            Write(m_sharkDescription, m_stats.LocalisedPanelDescription);
            // ShowBars normally switches the label and the bar, but the early return skips it, so
            // they are hidden here.
            Show(m_maxLvlLabel, false);
            Show(m_levelBar, false);
            return;
        }
        ShowLevel(progress.sizeLevel);
        ShowBars(progress.sizeLevel, progress.currentLevelGrowth);
        ShowSlots(progress.sizeLevel, colourSlot);
    }

    /// <summary>Not owned, or one that begins anew in every run.</summary>
    private bool HasNoLevels => m_stats.progress.playLocked || SharkStats.IsNoveltyShark(m_sharktype);

    private void Take(SharkType sharkType)
    {
        m_sharktype = sharkType;
        m_stats = m_sharkStats.GetStats(sharkType)!;
        Write(m_sharkName, m_stats.LocalisedShortName);
        if (!m_sharkIcon.Alive()) return;
        // The path ends in the shark type's own text, so renaming a type means renaming its
        // picture too.
        m_sharkIcon.Sprite = Sprites.Get(IconPath + sharkType);
        m_sharkIcon.Colour = UIMenu_Main_SharkNavigator.ColourOf(m_stats);
    }

    private void ShowLevel(int level) => Write(m_level, $"{Localization.Get("IG_HUD_LVL")} {level.ToString(Localization.CurrentCultureInfo)}");

    private bool IsHighest(int level) => level >= m_stats.maxNumLevels;

    /// <summary>
    /// Below the highest level the bars show and the label hides; at the highest it is the reverse.
    /// Both bars get the same growth here, even while hidden.
    /// </summary>
    private void ShowBars(int level, float growth)
    {
        var isHighest = IsHighest(level);
        if (!isHighest) ColourBars(level);
        foreach (var bar in (Slider?[])[m_levelBar, m_levelBarOld])
        {
            Show(bar, !isHighest);
            if (bar.Alive()) bar.Value = growth;
        }
        Show(m_maxLvlLabel, isHighest);
    }

    private void ColourBars(int level)
    {
        // The second colour needs a shark that can pass ten levels: of 20 levels, level 9 is
        // normal and level 10 evolved, while a shark with a maximum of 10 stays normal.
        var colour = level < SlotsInRow || m_stats.maxNumLevels <= SlotsInRow ? m_colorBarNormal : m_colorBarEvolved;
        if (m_levelBarImg.Alive()) m_levelBarImg.Colour = colour;
        if (m_levelBarOldImg.Alive()) m_levelBarOldImg.Colour = colour;
    }

    private void ShowSlots(int level, Action<UIColorFX, int> colourSlot)
    {
        // The row starts again at level ten, except at the highest level, which fills it. With a
        // maximum of 20, level 13 lights 3 slots, level 10 lights none, and level 20 lights every
        // slot.
        var isSecondRow = level >= SlotsInRow && m_stats.maxNumLevels > SlotsInRow && !IsHighest(level);
        var lit = isSecondRow ? level % SlotsInRow : level;
        for (var i = 0; i < m_levelSlots.Length; i++)
        {
            m_levelSlots[i].On = i < lit;
            var ramp = IsHighest(level) ? m_colorMaxLevel : isSecondRow ? m_colorOverLevel10 : m_colorNormal;
            ColourSlot(i, ramp, level, colourSlot);
        }
    }

    private void ColourSlot(int slot, Picture? ramp, int level, Action<UIColorFX, int> colourSlot)
    {
        // A slot that was just switched off is inactive, so without withInactive its effect would
        // not be found and would keep its former colour.
        if (m_levelSlots[slot].GetBelow<UIColorFX>(withInactive: true) is not { } effect) return;
        // Set before the callback, which therefore has the last word: modifyLevelSlotColor
        // replaces this ramp, and a callback that leaves it alone keeps it.
        effect.colorRamp = ramp;
        colourSlot(effect, level);
    }

    /// <summary>The edition knows two colours: one for the first ten levels, one for those above.</summary>
    public void modifyLevelSlotColor(UIColorFX slot, int sizeLevel) => slot.colorRamp = sizeLevel > SlotsInRow ? m_colorOverLevel10 : m_colorNormal;

    /// <summary>
    /// Sparks and sound are tested separately, so the lack of one does not stop the other.
    /// </summary>
    public void PlayMaxLevelReachedParticleSystem()
    {
        if (m_maxLevelVfx.Alive()) m_maxLevelVfx.Play();
        if (Deza._Instance.OrNone()?._SoundPlayer.OrNone() is { } sounds) sounds.PlaySoundEffectAtPos(Sfx.sfx_level_up, Vector3.Zero);
    }

    public void DisableGraphics() => Show(m_panel, false);

    private void OnLocalise(Localization _)
    {
        // The language can change between Wake and the first Setup, when there is no shark to
        // write about.
        if (m_stats == null) return;
        Write(m_sharkName, m_stats.LocalisedShortName);
        // The same test as in SetupZELK, so the text that is showing gets rewritten. The level is
        // written anew as well, because both its word and its digits follow the language.
        if (HasNoLevels) Write(m_sharkDescription, m_stats.LocalisedPanelDescription);
        else ShowLevel(m_stats.progress.sizeLevel);
    }

    // ---- presses

    /// <summary>Asked once per press.</summary>
    public static bool IsTouchBlocked() => UIJoystickLayer.IsTouchBlocked();

    /// <summary>
    /// Blocked unless the main menu is current and alive, no popup is showing and the joystick
    /// layer lets the touch through. That layer is asked last, and only if nothing before it has
    /// already blocked the press.
    /// </summary>
    public static bool IsMenuTouchBlocked() => MenuManager.Instance.GetCurrentMenu is not UIMenu_Main menu || !menu.Alive()
        || PopupManager.Instance.IsPopupShowing() || IsTouchBlocked();
}
