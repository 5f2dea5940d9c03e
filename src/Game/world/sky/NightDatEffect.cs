/*
 * Runs a clock over the day periods of the current area and blends sky, water and fog between the
 * current period and the next. Wake picks the first period by local time, and FirstFrame shows it
 * and begins to listen for area changes. From then on Frame counts m_timer through a hold and then
 * a fade, and Arrive makes the next period the current one. The two indices are the real state:
 * after they or the environment change, CopyPeriods must run before ShowTextures and Blend, which
 * read the copies. Listeners hear of new phases through OnPhaseDayChanged.
 */
using Area = AreaTransitionManager.Area;
using AreaSubject = TransitionFramework.Subject<AreaTransitionManager.Area>;

/// <summary>
/// Turns the days of the world: each period holds for a while, then sky, sea and fog fade into those of the next one. The run
/// begins at the time of day that it is where the player sits.
/// </summary>
[FrameOrder(-10)]
public sealed partial class NightDatEffect : Component
{
    private const string MainTexture = "_MainTex", NextTexture = "_NextTex", BlendValue = "_BlendValue";
    private const float QuietestWerewolfNight = 0.4f, SharkclipseNight = 0.7f;

    public delegate void DelegatePhaseDayChanged(Environment.DayState dayState);

    public DelegatePhaseDayChanged? OnPhaseDayChanged;

    private static NightDatEffect? m_instance;

    [NeverGone] public static NightDatEffect? Instance => m_instance.OrNone();

    [Stored] public Environment[] m_environments = [];
    [Stored] public FogController? m_fogController;

    /// <summary>The two strips of the sea's surface.</summary>
    [Stored] public Thing?[] m_waterEffect = [];

    [Stored] public float m_transitionDuration = 5;

    /// <summary>Time stands still at the period in which the run began.</summary>
    [Stored] public bool m_permanent;

    /// <summary>
    /// Goes by the same index as m_waterEffect; a strip without a view leaves null, which the
    /// painting skips.
    /// </summary>
    private readonly Material?[] m_waterMaterial = new Material?[2];
    private Material? m_backgroundMaterial;
    private Environment? m_currentEnvironment;
    /// <summary>
    /// DayPeriod is a struct, so these are copies and do not follow the indices until CopyPeriods
    /// runs.
    /// </summary>
    private Environment.DayPeriod m_currentDayPeriod, m_nextDayPeriod;
    /// <summary>
    /// The count is taken from the main map in Wake and kept in other areas; CopyPeriods guards
    /// against those with fewer periods.
    /// </summary>
    private int m_currentPeriodIndex, m_nextPeriodIndex, m_periodesCount;
    private float m_timer;
    /// <summary>
    /// m_isEnabled is false in an area without an environment; the clock then stands still and goes
    /// on from the same place later.
    /// </summary>
    private bool m_inTransition, m_isEnabled;
    private FogController.AreaFogInfo? m_fogInfo, m_fogInfoTint;
    private SoundSource? m_audioSource;
    private AreaSubject? m_areas;

    public Environment.DayState DayPhase() => m_currentDayPeriod.m_dayState;
    public bool IsNight() => DayPhase() == Environment.DayState.Night;

    /// <summary>In the wreck it is always dark, and on the volcano never.</summary>
    public Environment.DayState PhaseIn(Area area) => area switch
    {
        Area.Titanic => Environment.DayState.Night,
        Area.VolcanoIsland => Environment.DayState.Morning,
        _ => DayPhase(),
    };

    protected override void Wake()
    {
        m_instance = this;
        // Has to come before the count, which is read from the environment found here.
        LookUpEnvironment(Area.MainMap);
        BindFog(Area.MainMap);
        m_periodesCount = m_currentEnvironment?.m_dayPeriods.Length ?? 0;
        // The state's number serves as the index. At 19 o'clock that is 2, the evening; at 22 it
        // is 3, which becomes 1 if there are only two periods. Without periods it is 0.
        m_currentPeriodIndex = Math.Min(PeriodAt(Clock.LocalNow.Hour), Math.Max(0, m_periodesCount - 1));
        m_nextPeriodIndex = After(m_currentPeriodIndex);
        CopyPeriods();
        for (var i = 0; i < Math.Min(2, m_waterEffect.Length); i++)
        {
            if (m_waterEffect[i].OrNone()?.Get<View>() is { } view) m_waterMaterial[i] = view.OwnMaterial;
        }
        m_audioSource = Add<SoundSource>();
        // Owls and birds are heard all over the world.
        m_audioSource.IsFlat = true;
    }

    /// <summary>The index of the period for an hour of the day.</summary>
    public static int PeriodAt(int hour) => hour switch
    {
        < 6 => (int)Environment.DayState.Night,
        < 8 => (int)Environment.DayState.Sunrise,
        < 18 => (int)Environment.DayState.Morning,
        < 20 => (int)Environment.DayState.Evening,
        _ => (int)Environment.DayState.Night,
    };

    /// <summary>
    /// Wraps round: with four periods 3 is followed by 0. It also gives 0 when there are none.
    /// </summary>
    private int After(int index) => index + 1 >= m_periodesCount ? 0 : index + 1;

    protected override void FirstFrame()
    {
        CopyPeriods();
        ShowTextures();
        Blend(0);
        if (AreaTransitionManager.Instance is not { } areas) return;
        m_areas = areas.CurrentAreaSubject;
        m_areas.Changed += OnAreaChanged;
    }

    protected override void Removed() { if (m_areas != null) m_areas.Changed -= OnAreaChanged; }

    protected override void Frame()
    {
        // The day also stands still during a wolf's gold rush, so night cannot end in the middle
        // of it.
        if (App.paused || !m_isEnabled || GameLogic.player is { IsWolf: true, IsGoldRush: true }) return;
        m_timer += Clock.Delta;
        if (!m_inTransition)
        {
            // m_permanent stops only the fade that would begin by itself; ChangeStateDay can still
            // start one.
            if (m_timer >= m_currentDayPeriod.m_duration && !m_permanent) (m_inTransition, m_timer) = (true, 0);
            return;
        }
        // Arriving first makes the old next period the current one and brings the share back to 0,
        // so the blend below goes on from the look just reached without a jump.
        if (m_timer >= m_transitionDuration) Arrive();
        BlendAround();
    }

    /// <summary>What the shark wears may colour the water over the colours of the day.</summary>
    private void BlendAround()
    {
        // Blend writes the day's colours into the fog, so the tint has to come after it or it
        // would be painted over. Above water no tint is laid on.
        Blend(BlendShare);
        var isTinted = GameLogic.player is { CanTintWater: true };
        if (isTinted && m_fogController.OrNone() is { m_isOutOfWater: false } fog) fog.TintWater();
    }

    private float BlendShare => m_inTransition ? Maths.Between(0, m_transitionDuration, m_timer) : 0;

    private void Arrive()
    {
        m_timer = 0;
        // The old next index must be taken over before the following one is worked out from it.
        m_currentPeriodIndex = m_nextPeriodIndex;
        m_nextPeriodIndex = After(m_currentPeriodIndex);
        CopyPeriods();
        ShowTextures();
        m_inTransition = false;
        Greet(m_currentDayPeriod.m_dayState);
        // Raised last, so that a listener that asks DayPhase or IsNight already gets the new
        // phase.
        OnPhaseDayChanged?.Invoke(m_currentDayPeriod.m_dayState);
    }

    private void Greet(Environment.DayState phase)
    {
        if (phase == Environment.DayState.Sunrise) Play(Sfx.sfx_nightday_birds);
        if (phase != Environment.DayState.Night) return;
        if (GameLogic.player is { SharkType: SharkType.wereshark }) AnnounceMoon();
        else Play(Sfx.sfx_nightday_owl);
    }

    private void Play(Sfx sound)
    {
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectFromSource(sound, m_audioSource);
    }

    private static void AnnounceMoon()
    {
        var luck = Dice.Value;
        // Up to 0.4 nothing is said, so a draw of 0.3 stays silent, 0.5 gives the sharkclipse text
        // and 0.9 the howloween one.
        if (luck <= QuietestWerewolfNight || GameLogic.Messages.OrNone() is not { } messages) return;
        var key = luck < SharkclipseNight ? "IG_TEXTPULSE_WERESHARK_SHIFT_SHARKCLIPSE" : "IG_TEXTPULSE_WERESHARK_SHIFT_HOWLOWEEN";
        messages.Say(ScreenMessage.EPresetStyle.BigInfo, key, messages.m_multiplierColor, messages.m_multiplierMaterial);
    }

    /// <summary>Goes over to another time of day at once, and on from there.</summary>
    public void ChangeStateDay(Environment.DayState newState)
    {
        // The state is used as an index, so one beyond the periods is refused; with four of them
        // that includes AnyTime, which is 4.
        if (newState == DayPhase() || m_currentEnvironment == null || (int)newState >= m_periodesCount) return;
        // Only the next period changes here. DayPhase keeps the old state until the fade is over
        // and Arrive runs, and OnPhaseDayChanged comes only then. A fade already under way starts
        // again from the current period.
        m_nextPeriodIndex = (int)newState;
        CopyPeriods();
        ShowTextures();
        (m_inTransition, m_timer) = (true, 0);
    }

    // ---- what it looks like

    private void CopyPeriods()
    {
        // An environment without periods leaves the earlier copies in place.
        if (m_currentEnvironment is not { m_dayPeriods.Length: > 0 } place) return;
        var last = place.m_dayPeriods.Length - 1;
        m_currentDayPeriod = place.m_dayPeriods[Math.Min(m_currentPeriodIndex, last)];
        m_nextDayPeriod = place.m_dayPeriods[Math.Min(m_nextPeriodIndex, last)];
    }

    private void ShowTextures()
    {
        m_backgroundMaterial?.Set(MainTexture, m_currentDayPeriod.m_backgound).Set(NextTexture, m_nextDayPeriod.m_backgound);
        foreach (var water in m_waterMaterial) water?.Set(MainTexture, m_currentDayPeriod.m_water).Set(NextTexture, m_nextDayPeriod.m_water);
    }

    private void Blend(float share)
    {
        m_backgroundMaterial?.Set(BlendValue, share);
        foreach (var water in m_waterMaterial) water?.Set(BlendValue, share);
        // The same colours go into the plain and the tinted fog record, so both follow the day
        // whichever is in use.
        var colours = Environment.DayColors.Lerp(m_currentDayPeriod.m_dayColors, m_nextDayPeriod.m_dayColors, share);
        Paint(m_fogInfo, colours);
        Paint(m_fogInfoTint, colours);
    }

    private static void Paint(FogController.AreaFogInfo? fog, Environment.DayColors colours)
    {
        if (fog == null) return;
        (fog.WaterLevelFogColor, fog.DeepSeaFogColor) = (colours.m_waterLevelFogColor, colours.m_deepSeaFogColor);
        (fog.WaterMediumFogColor, fog.WaterDeeperFogColor) = (colours.m_waterMediumFogColor, colours.m_waterDeeperFogColor);
    }

    // ---- where

    private void OnAreaChanged(object? sender, AreaSubject.SubjectChangedEventArgs change)
    {
        var area = change.NewValue;
        // Must come first: it chooses the environment that CopyPeriods reads and sets m_isEnabled.
        // The indices and the timer are kept, so the time of day carries over into the new area.
        LookUpEnvironment(area);
        CopyPeriods();
        // The crab cave borrows the fog records of the main map.
        BindFog(area == Area.CrabCave ? Area.MainMap : area);
        // Where no days pass, LookUpEnvironment has already shown the area's own water, which
        // ShowTextures would overwrite.
        if (m_isEnabled)
        {
            // Another area may have put its own water and sky here.
            ShowTextures();
            BlendAround();
        }
        // Raised even if the period is the same, since PhaseIn may differ from it: the wreck
        // reports night while DayPhase still says morning.
        OnPhaseDayChanged?.Invoke(PhaseIn(area));
    }

    private void BindFog(Area area)
    {
        if (!m_fogController.Alive()) return;
        m_fogInfo = m_fogController.GetAreaFogInfos(area, false);
        m_fogInfoTint = m_fogController.GetAreaFogInfos(area, true);
    }

    private void LookUpEnvironment(Area area)
    {
        m_isEnabled = false;
        // If nothing is found, m_currentEnvironment still holds the last area that had days.
        if (Array.Find(m_environments, place => place.m_area == area) is not { } found)
        {
            ShowOwnWater(area);
            return;
        }
        m_isEnabled = true;
        m_currentEnvironment = found;
        // A found material is stored in the record, so the search by name is not repeated on the
        // next visit. If it fails, the material of the area before stays in use.
        found.m_backgroundMaterial ??= FindBackground(found.m_skyPlaneName);
        m_backgroundMaterial = found.m_backgroundMaterial ?? m_backgroundMaterial;
    }

    private static Material? FindBackground(string skyPlane)
    {
        if (World.Find(skyPlane)?.Get<View>() is not { } sky) return null;
        return Array.Find(sky.Materials, static material => material.Name.Contains("Background"));
    }

    /// <summary>Where no days pass, the surface of the sea looks as its own record says.</summary>
    private void ShowOwnWater(Area area)
    {
        for (var i = 0; i < Math.Min(2, m_waterEffect.Length); i++)
        {
            if (m_waterEffect[i].OrNone()?.Get<ZELK.Water>() is not { } water) continue;
            foreach (var info in water.AreaWaterInfos)
            {
                // The share is set to 0 because an interrupted fade may have left it part of the
                // way.
                if (info.Area == area) m_waterMaterial[i]?.Set(MainTexture, info.Texture).Set(BlendValue, 0);
            }
        }
    }
}
