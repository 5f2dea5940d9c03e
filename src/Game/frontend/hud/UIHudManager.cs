using TransitionFramework;
using Area = AreaTransitionManager.Area;

/// <summary>
/// What the player sees over the sea during a run, and the one way in for everybody who has something to show there. It keeps the
/// widgets up to date, and hears the buttons that open the pause, the missions and the map.
/// </summary>
[FrameOrder(100)]
public sealed partial class UIHudManager : Component
{
    private const float SecondsBetweenTimes = 1, SecondsOfFlash = 0.2f;

    /// <summary>The lowest strip of the screen belongs to the sea.</summary>
    public const float Foot = 60;

    private static UIHudManager? instance;

    /// <summary>The game was in the background during a run.</summary>
    public static bool AppWasPaused;

    [Stored] public Thing? m_moonRushEffect, m_REZAreaEffect;
    [Stored] public Image? m_rezMark;

    /// <summary>The offer to go on after death.</summary>
    [Stored] public Thing? m_saveMe;

    /// <summary>What was found is shown by copies of these.</summary>
    [Stored] public Thing? m_editableVisualiserPrefab, m_missionVisualiserPrefab, m_superMissionVisualiserPrefab, m_superMissionVisualiserPrefabGold;

    private UIHud m_hud = null!;
    private UICurrency? m_credits;
    private ScreenMessage? m_screenMessage;
    private UIHudSharkInvaders? m_uiSharkInvader;
    private MapManager? m_mapManager;
    private Label? txtKilled;
    private EdibleVisualiser? m_edibleVisualiser, m_missionVisualiser, m_superMissionVisualiser, m_superMissionVisualiserGold;

    private ZELK.Player? m_player;
    private SharkStats m_sharkStats = null!;
    private SharkStats.Stats m_stats = null!;
    private SharkType m_sharkType;
    private int m_level, m_maxLevel, m_shownSecond;
    private float m_remainingLevelGrowth, m_liveGrowth, m_nextLevelGrowth, m_levelCompletionPercent;
    private float m_updateTimeCoolDown, m_scoreFlashTimer;
    private bool m_showScore = true, mHudShown;
    private double awaySince = double.MaxValue;

    [NeverGone] public static UIHudManager? Instance => instance.OrNone();

    [NeverGone] public ScreenMessage? ScreenMessage => m_screenMessage.OrNone();
    public UIHud Hud => m_hud;
    public bool IsShown => mHudShown;

    /// <summary>How far the shark has grown, what its next level asks, what is missing, and the share of the level that is done.</summary>
    public (float Live, float NextLevel, float Remaining, float Completion) Growth =>
        (m_liveGrowth, m_nextLevelGrowth, m_remainingLevelGrowth, m_levelCompletionPercent);

    [NeverGone] public EdibleVisualiser? EdibleVisualiser => m_edibleVisualiser.OrNone();
    [NeverGone] public EdibleVisualiser? MissionVisualiser => m_missionVisualiser.OrNone();
    [NeverGone] public EdibleVisualiser? SuperMissionVisualiser => m_superMissionVisualiser.OrNone();
    [NeverGone] public EdibleVisualiser? SuperMissionVisualiserGold => m_superMissionVisualiserGold.OrNone();

    // ---- the bars and numbers follow the run

    public void SetScore(int score) => m_hud.SetScore(score);
    public void SetHealth(float health) => m_hud.SetHealth(health);
    public void SetHealthSize(float health) => m_hud.SetHealthBarSize(health);
    public void SetBoostTime(float boost) => m_hud.SetBoost(boost);
    public void SetBoostBarSize(float size) => m_hud.SetBoostBarSize(size);
    public void SetGoldRushFill(float fill) => m_hud.SetGoldRush(fill);
    public void SetPointsLabelBigFlashing(bool on) => m_hud.SetPointsLabelBigFlashing(on);
    public void StartTimeBlink(float seconds) { if (m_hud.m_timeBlink.Alive()) m_hud.m_timeBlink.Blink(seconds); }

    public void AddGold(int amount) { if (!m_credits.Alive()) return; if (amount >= 1) m_credits.AddGold(amount); else m_credits.SubstractGold(amount); }
    public void AddGems(int amount) { if (!m_credits.Alive()) return; if (amount >= 1) m_credits.AddGems(amount); else m_credits.SubstractGems(amount); }
    public void SetGold(int amount) { if (m_credits.Alive()) m_credits.SetGold(amount); }
    public void SetGems(int amount) { if (m_credits.Alive()) m_credits.SetGems(amount); }

    // ---- invaders

    public void SetSuperSharksKilled(int killed)
    {
        SetSuperSharksKilledZELK(killed);
        Write(txtKilled, killed.ToString(Localization.CurrentCultureInfo));
    }

    public void SetSuperSharksKilledZELK(int killed) => m_hud.SetSuperSharksKilled(killed);

    public void ShowPlayerKillsInvader(SharkInvadersManager.Invader invader)
    {
        if (m_uiSharkInvader.Alive()) StartRoutine(m_uiSharkInvader.SetupInvader(invader));
    }

    // ---- buttons and overlays

    public void SetMissionButtonPulse(bool pulses) => m_hud.SetMissionButtonPulse(pulses);
    public void ShowMissionsButton(bool show) => m_hud.ShowMissionsButton(show);
    public void ShowMapButton(bool show) => m_hud.ShowMapButton(show);
    public void ActivateMoonRushEffect(bool active) => Show(m_moonRushEffect, active);

    // ---- the clean-up of the ocean

    public void ShowREZFade(bool show) => Show(m_REZAreaEffect, show);
    public void SetREZAreaColor(Colour c, float alpha) { if (m_rezMark.Alive()) m_rezMark.Colour = c.WithAlpha(alpha); }
    public void SetREZAreaName(string tid) => StartRoutine(m_hud.BlinkAreaName(tid));
    public void UpdateREZZoneAmount(int amount) => m_hud.UpdateREZZoneAmount(amount);
    public void UpdateBossDefeated(bool isDefeated) => m_hud.UpdateBossDefeated(isDefeated);

    // ---- recording

    public void SetRecordButtonState(bool on) { if (on) m_hud.StartRecording(); else m_hud.ResetRecording(); }
    public void VideoRecording() { }

    /// <summary>Widgets and purse come and go together; messages stay.</summary>
    public void ShowHUD(bool value)
    {
        mHudShown = value;
        m_hud.Thing.On = value;
        Show(m_credits, value);
        if (value) AppWasPaused = false;
    }

    // ---- the way into a run

    protected override void Wake()
    {
        AwakeZELK();
        // He may have turned away while the sea was loading, and only changes are told.
        WindowFocus(Window.HasFocus);
        m_hud.MoveRecordingDown();
        if (Get<SharkTide.Engine.Area>() is { } place) place.LowOffset = place.LowOffset with { Y = Foot };
        if (QZM.PVPUIManager.isPVP) QZM.QZMUIHud.createOnMenu(m_hud.m_time, m_hud.SetTime);
        AddKillIcon();
    }

    private void AwakeZELK()
    {
        instance = this;
        m_hud = Thing.GetBelow<UIHud>(withInactive: true) ?? new Thing("Hud", Thing).Add<UIHud>();
        m_credits = Thing.GetBelow<UICurrency>(withInactive: true);
        m_screenMessage = Thing.GetBelow<ScreenMessage>(withInactive: true);
        m_uiSharkInvader = m_hud.Thing.GetBelow<UIHudSharkInvaders>(withInactive: true);
        m_mapManager = new MapManager();
        m_hud.ShowRecordButton(false);
        ActivateMoonRushEffect(false);
        AppWasPaused = false;
        if (CurrencyManager.Instance.OrNone() is { } purse) purse.HideUICurrency();
        if (PlatformUtils.HasMargins && m_moonRushEffect.Alive())
        {
            // The layer keeps off the screen's edges; the overlay shall reach them all the same.
            var scale = GUIRoot.Instance.GetMenuLayerScale();
            m_moonRushEffect.LocalScale = new Vector3(2 - scale.X + 0.01f, 2 - scale.Y, 2 - scale.Z);
        }
        SetREZAreaColor(Colour.Black, 0);
    }

    /// <summary>The edition has a sign of its own for defeated invaders.</summary>
    private void AddKillIcon()
    {
        if (m_hud.Thing.FindBelow("SuperSharks") is not { } place || Templates.Get("prefabs/SuperSharkKillIcon") is not { } template) return;
        foreach (var name in (string[])["IconScore", "ScoreAmount"]) if (place.Child(name) is { } part) part.On = false;
        var icon = Templates.Make(template, under: place);
        txtKilled = icon.FindBelow("KilledText")?.Get<Label>();
        ScreenMessage?.KeepClearOf(icon);
    }

    protected override void FirstFrame()
    {
        m_player = GameLogic.player;
        m_sharkStats = Deza._Instance._SharkStats;
        m_sharkType = m_sharkStats.currentShark;
        m_currentHudAbility = GetCurrentAbility();
        m_stats = m_sharkStats.CurrentStats;
        m_maxLevel = m_stats.maxNumLevels;
        SetHealthSize(m_sharkStats.sharkHealth);
        SetBoostBarSize(m_stats.boostTimeMax);
        // What still flies from the menu is in the purse already, and lands on this display as well.
        CurrencyManager.Instance.OrNone()?.ShowWallet();
        SetGold(m_sharkStats.Currency);
        SetGems(m_sharkStats.PremiumCurrency);
        m_level = m_stats.progress.sizeLevel;
        ShowGrowth(m_player.Alive() ? m_player.growthFactor : m_stats.progress.growth);
        m_hud.SetLevel(m_level);
        SetScore(0);
        SetSuperSharksKilled(0);
        m_hud.SetTime(0);
        m_hud.SetSpecialWorldtime(0);
        ShowMapButton(m_mapManager!.CanShowMap());
        ShowMissionsButton(HasMissions);
        MakeVisualisers();
        if (AreaTransitionManager.Instance is { } areas) areas.CurrentAreaSubject.Changed += HandleCurrentAreaChanged;
        if (m_level >= m_maxLevel && ScreenMessage is { } messages)
        {
            messages.Say(ScreenMessage.EPresetStyle.InfoBlink, "IG_TEXTPULSE_MAXLEVEL", messages.m_maxLevelColor, messages.m_defaultMaterial);
        }
    }

    private void MakeVisualisers()
    {
        static EdibleVisualiser? Make(Thing? template) => template.Alive() ? Templates.Make(template, Vector3.Zero).Get<EdibleVisualiser>() : null;
        m_edibleVisualiser = Make(m_editableVisualiserPrefab);
        m_missionVisualiser = Make(m_missionVisualiserPrefab);
        m_superMissionVisualiser = Make(m_superMissionVisualiserPrefab);
        m_superMissionVisualiserGold = Make(m_superMissionVisualiserPrefabGold);
    }

    protected override void Removed()
    {
        if (AreaTransitionManager.Instance is { } areas) areas.CurrentAreaSubject.Changed -= HandleCurrentAreaChanged;
    }

    /// <summary>The map shows the open sea and the cave of the crab alone.</summary>
    public void HandleCurrentAreaChanged(object? sender, Subject<Area>.SubjectChangedEventArgs change) =>
        ShowMapButton(m_mapManager!.CanShowMap() && change.NewValue is Area.MainMap or Area.CrabCave);
}
