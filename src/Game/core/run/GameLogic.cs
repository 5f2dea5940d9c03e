/*
 * Keeps the score, coins, distances and time of the run being played and moves it on frame by
 * frame. Wake finds the shark and camera by tag, resets the counters and opens a live event
 * session; FirstFrame clears IsGameOver, without which Frame does nothing. Frame then counts time,
 * tells the missions of each second, and saves at intervals. The figures are static, and some
 * setters pass gains on to the display, the missions or the live event. The timers and the session
 * belong to the component, which static code reaches through App.gameLogic.
 */
using ZELK.LiveEvents;
using ZELK.MissionSystem;

/// <summary>
/// The state of one run. Most of it is static, so that anybody can read it, and stays until the next run begins:
/// the results show it when the sea is gone already.
/// </summary>
public sealed partial class GameLogic : Component
{
    private const float SecondsBetweenCleanUps = 300, SecondsBetweenSaves = 30, DeepWater = -150;
    /// <summary>
    /// In seconds and exclusive: minute 10, at 600, is still celebrated, but minute 11, at 660, is
    /// not.
    /// </summary>
    private const int LastSurvivalMessage = 660;

    // ---- the run: who is in it, and what has come of it

    public static bool IsGameOver;
    /// <summary>
    /// Static references can outlast the scene they came from, so they are tested with Alive before
    /// use. FindActors clears and refills them for each run.
    /// </summary>
    private static ZELK.Player? ms_player;
    private static BabyShark[]? ms_babySharks;
    private static GameCamera? ms_gameCamera;
    private static MotionBlur? ms_cameraMotionBlur;
    private static AnalyticsFPSHeatmapRunner? m_analyticsFpsHeatmapRunner;

    private static Dictionary<AreaTransitionManager.Area, float> m_areaGameTimes = new();
    private static float m_distSwamThisTime, m_distTravelledThisTime;
    /// <summary>
    /// Whole metres already reported to missions and live events. WholeMetres moves them up, and
    /// only ResetRun takes them back to zero.
    /// </summary>
    private static int m_distSwamThisTimeRounded, m_distTravelledThisTimeRounded;
    private static int m_playerScore;

    /// <summary>The coins and gems belong to a run that is still going on.</summary>
    public static bool isSessionCurrencyValid;

    /// <summary>The best score of all runs before this one.</summary>
    public static int m_sessionStartScore;

    /// <summary>How often the shark was brought back, and by what.</summary>
    public static int mNumSaveMeDone, mNumSaveMeDoneWithGems, mNumSaveMeDoneWithVideoAds, mNumSaveMeDoneWithFreeContinue;

    /// <summary>What the run paid beside its coins.</summary>
    public static int survivalBonus, bonusObjBonus, friendsBonusGoldAmount;
    /// <summary>
    /// A gold factor of 1.25 stands here as 25. CountCoins then pays 25 percent of the collected
    /// coins, so 80 coins bring 20, and leaves the survival and object bonuses out of that sum.
    /// </summary>
    public static float accessoriesGoldPercentage;

    [NeverGone] public static ZELK.Player? player => ms_player.OrNone();
    public static BabyShark[]? babySharks => ms_babySharks;
    [NeverGone] public static GameCamera? gameCamera => ms_gameCamera.OrNone();

    /// <summary>Seconds of this run.</summary>
    public static float GameTime { get; set; }

    public static int numEats { get; set; }
    public static int sessionStandardCurrency { get; set; }
    public static int sessionPremiumCurrency { get; set; }
    public static float sessionStartGrowth { get; set; }
    public static bool extraGore { get; private set; }
    public static bool reasonableGore => extraGore && ms_player.Alive() && ms_player.IsGoldRush;
    public static bool gotFootballGem { get; set; }
    public static float BloodEmissionRate { get; private set; }

    /// <summary>What all worn things do together; the shark fills it when a run begins.</summary>
    public static Accessory.GameplayEffects accessoryEffects { get; private set; } = new();

    public static IReadOnlyDictionary<AreaTransitionManager.Area, float> areaGameTimes => m_areaGameTimes;

    /// <summary>Scores this run for the event that is on; none without an event.</summary>
    public static LiveEventSession? LiveEventSession => App.gameLogic.Alive() ? App.gameLogic.m_liveEventSession : null;

    public static int playerScore
    {
        get => m_playerScore;
        set
        {
            m_playerScore = value;
            // The display follows each assignment, so the zero from ResetRun reaches it too.
            if (UIHudManager.Instance is { } hud) hud.SetScore(value);
        }
    }

    /// <summary>Metres swum below the surface.</summary>
    public static float distSwamThisTime
    {
        get => m_distSwamThisTime;
        set
        {
            // The exact distance is stored on each call, but the event hears only of new whole
            // metres, so small steps are not lost to rounding.
            m_distSwamThisTime = value;
            var gain = WholeMetres(value, ref m_distSwamThisTimeRounded);
            if (gain > 0) LiveEventSession?.AddGenericEvent("MetersSwam", gain);
        }
    }

    /// <summary>Metres travelled, in the air too.</summary>
    public static float distTravelledThisTime
    {
        get => m_distTravelledThisTime;
        set
        {
            m_distTravelledThisTime = value;
            var gain = WholeMetres(value, ref m_distTravelledThisTimeRounded);
            if (gain <= 0) return;
            MissionEventManager.Instance.FireTravelEvent(gain);
            LiveEventSession?.AddGenericEvent("MetersTravelled", gain);
        }
    }

    /// <summary>
    /// Returns the metres not yet told and marks them as told. With 3 told, 4.6 rounds to 5 and
    /// gives 2; a following 5.4 gives 0. When the distance falls, the gain is negative and the mark
    /// stays, so no metre is reported twice. Callers must ignore gains of zero or less.
    /// </summary>
    private static int WholeMetres(float distance, ref int told)
    {
        var gain = (int)MathF.Round(distance) - told;
        if (gain > 0) told += gain;
        return gain;
    }

    // ---- the component

    /// <summary>What the camera may show in each part of the world.</summary>
    [Stored] public Bounds m_mainAreaCameraClampBounds, m_arcticCameraClampBounds, m_titanicCameraClampBounds;

    /// <summary>
    /// Stays null unless an active event accepts the player, hence the null checks wherever it is
    /// used.
    /// </summary>
    private LiveEventSession? m_liveEventSession;
    /// <summary>
    /// Both start at their full interval, so a run does not begin with a clean-up or a save.
    /// </summary>
    private float ms_freeCounter = SecondsBetweenCleanUps, m_untilSaved = SecondsBetweenSaves;
    /// <summary>
    /// Seconds already told to the missions. It starts at 0 with each new component, in step with
    /// GameTime, which ResetRun zeroes.
    /// </summary>
    private int m_gameTimeRounded;

    /// <summary>
    /// Null in an area without bounds of its own.
    /// </summary>
    public Bounds? CurrentClampBounds { get; private set; }
    public bool CurrentClampBoundsClampsFloor { get; private set; }

    protected override void Wake()
    {
        FindActors();
        ResetRun();
        App.missionAchievementsManager.OrNone()?.SetMissionsSystemEnabled(true);
        if (Deza._Instance.Alive()) Deza._Instance._MuseumManager.ResetIsNewForAllFish();
        // The result is dropped; the property is read only for what its getter does.
        _ = CoinsDealer.Instance;
        extraGore = App.inventoryManager?.IsEnabled("Blood Bath") ?? false;
        gotFootballGem = false;
        Projectile.ResetPersistantLives();
        if (AreaTransitionManager.Instance is { } areas) areas.EnterArea(AreaTransitionManager.Area.MainMap);
        m_analyticsFpsHeatmapRunner = Thing.GetOrAdd<AnalyticsFPSHeatmapRunner>();
        BeginLiveEvent();
        // Must follow the assignment of extraGore above.
        BloodEmissionRate = extraGore ? 2 : 1;
    }

    /// <summary>The shark waits switched off until the sea is ready.</summary>
    private static void FindActors()
    {
        var shark = World.FindByTag("Player");
        var camera = World.FindByTag("MainCamera");
        var babies = World.FindAllByTag("BabyShark");
        // Cleared before the check, so that a scene without shark or camera does not leave the
        // actors of the last run in place.
        ms_player = null;
        ms_gameCamera = null;
        ms_babySharks = null;
        ms_cameraMotionBlur = null;
        if (!shark.Alive() || !camera.Alive())
        {
            ZELK.ZELKLogger.LogError("The scene has no shark or no camera");
            return;
        }
        ms_player = shark.Get<ZELK.Player>();
        ms_gameCamera = camera.Get<GameCamera>();
        shark.On = false;
        ms_cameraMotionBlur = camera.Get<MotionBlur>();
        // Stays null when nothing carries the tag, but becomes an empty array when tagged things
        // lack the component. Readers must cope with both.
        if (babies.Count > 0) ms_babySharks = FindBabySharks(babies);
    }

    private static BabyShark[] FindBabySharks(List<Thing> tagged)
    {
        var found = new List<BabyShark>();
        foreach (var thing in tagged)
        {
            if (thing.Get<BabyShark>() is { } baby) found.Add(baby);
            else ZELK.ZELKLogger.LogError("Got an object tagged with BabyShark but without the component: " + thing.Name, thing);
        }
        return [.. found];
    }

    /// <summary>
    /// Leaves IsGameOver and the area times to FirstFrame. The bonuses are not cleared either;
    /// CountCoins works them out anew whenever it is called.
    /// </summary>
    private static void ResetRun()
    {
        playerScore = 0;
        sessionStandardCurrency = sessionPremiumCurrency = 0;
        isSessionCurrencyValid = true;
        numEats = 0;
        // Written to the fields and not through the properties: the setters would see a negative
        // gain and keep the old marks. With 120 metres still marked as told, the first 120 metres
        // of the new run would go unreported.
        m_distSwamThisTime = m_distTravelledThisTime = 0;
        m_distSwamThisTimeRounded = m_distTravelledThisTimeRounded = 0;
        GameTime = 0;
        // Taken once at the start, so a record set during this run does not change what it is
        // compared with.
        m_sessionStartScore = App.gameStats?.GetStat(GameStats.StatsType.highestScore) ?? 0;
        mNumSaveMeDone = mNumSaveMeDoneWithGems = mNumSaveMeDoneWithVideoAds = mNumSaveMeDoneWithFreeContinue = 0;
    }

    private void BeginLiveEvent()
    {
        var events = LiveEventsManager.Instance;
        if (events.CurrentLiveEvent is { Active: true } running)
        {
            var session = new LiveEventSession(running);
            session.BeginSession();
            // Only a session that meets the requirements is kept. A dropped one leaves the field
            // null, and the run then scores for no event.
            if (running.MeetsParticipationRequirements) m_liveEventSession = session; else session.Drop();
        }
        events.RefreshConfigEvents();
    }

    protected override void FirstFrame()
    {
        // Until this runs, a flag left over from the last run keeps Frame idle and Unpaid at
        // nothing.
        IsGameOver = false;
        // A new dictionary instead of a cleared one, so whoever still holds the old one keeps the
        // times of the last run.
        m_areaGameTimes = new Dictionary<AreaTransitionManager.Area, float>();
        if (AreaTransitionManager.Instance is { } areas) areas.CurrentAreaSubject.Changed += HandleCurrentAreaChanged;
    }

    protected override void Removed()
    {
        // Undoes the subscription of FirstFrame; otherwise the subject would go on calling a
        // removed component.
        if (AreaTransitionManager.Instance is { } areas) areas.CurrentAreaSubject.Changed -= HandleCurrentAreaChanged;
        App.missionAchievementsManager.OrNone()?.SetMissionsSystemEnabled(false);
    }

    public void HandleCurrentAreaChanged(object? sender,
        TransitionFramework.Subject<AreaTransitionManager.Area>.SubjectChangedEventArgs change) =>
        SetCurrentAreaClampBounds(change.NewValue);

    public void SetCurrentAreaClampBounds(AreaTransitionManager.Area area)
    {
        CurrentClampBounds = area switch
        {
            AreaTransitionManager.Area.Titanic => m_titanicCameraClampBounds,
            AreaTransitionManager.Area.Arctic => m_arcticCameraClampBounds,
            AreaTransitionManager.Area.MainMap => m_mainAreaCameraClampBounds,
            _ => null,
        };
        // On the main map and in unknown areas the floor is not clamped.
        CurrentClampBoundsClampsFloor = area is AreaTransitionManager.Area.Titanic or AreaTransitionManager.Area.Arctic;
    }

    // ---- the frame

    protected override void Frame()
    {
        // Behind the results the sea goes on, but the run is over.
        if (IsGameOver) return;
        // These three come before the check for a dead shark, so they go on while the offer to
        // revive is open.
        CleanUpNowAndThen();
        SaveNowAndThen();
        UpdateMegaBreach();
        // Waiting for the offer to revive is not surviving.
        if (ms_player.Alive() && ms_player.isDead) return;
        // Kept to notice a change of minute: from 59.9 to 60.1 the whole minutes go from 0 to 1. A
        // long frame that skips a minute celebrates once.
        var before = GameTime;
        GameTime += Clock.Delta;
        TellSecond();
        CountAreaTime();
        // Without a shark the time still counts, but neither the event nor the celebration does.
        if (!ms_player.Alive()) return;
        m_liveEventSession?.AddTime(Clock.Delta);
        if ((int)(GameTime / 60) != (int)(before / 60) && GameTime < LastSurvivalMessage) CelebrateMinute();
    }

    private void CleanUpNowAndThen()
    {
        ms_freeCounter -= Clock.Delta;
        if (ms_freeCounter > 0) return;
        ms_freeCounter = SecondsBetweenCleanUps;
        // Only a hint: the runtime may decide against collecting, and the game does not wait for
        // it.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
    }

    /// <summary>A power cut costs half a minute and not the run.</summary>
    private void SaveNowAndThen()
    {
        m_untilSaved -= Clock.Delta;
        if (m_untilSaved > 0) return;
        m_untilSaved = SecondsBetweenSaves;
        QZM.PVPUIManager.KeepScore();
        Deza.SaveGame();
    }

    /// <summary>One second a frame: after a long frame the missions catch up.</summary>
    private void TellSecond()
    {
        // Second 11 is due once the time rounds to 11, just after 10.5. If a frame jumps from 10
        // to 13, seconds 11, 12 and 13 are told in three successive frames.
        if ((int)MathF.Round(GameTime) <= m_gameTimeRounded) return;
        m_gameTimeRounded++;
        var missions = MissionEventManager.Instance;
        missions.FireTimeEvent();
        if (!ms_player.Alive()) return;
        // Judged by the shark's state now, also for seconds told late.
        if (ms_player.IsHealthCritic) missions.FireCriticHealthTimeEvent();
        if (ms_player.IsCloaking) missions.FireStealhTimeEvent();
        if (ms_player.position.Y <= DeepWater) missions.FireSurviveDepthTimeEvent();
    }

    private static void CountAreaTime()
    {
        if (AreaTransitionManager.Instance is not { } areas) return;
        m_areaGameTimes[areas.currentArea] = m_areaGameTimes.TryGetValue(areas.currentArea, out var time)
            ? time + Clock.Delta : 0;
    }

    /// <summary>Where texts over the scene are written; none while there is no display.</summary>
    public static ScreenMessage? Messages => UIHudManager.Instance?.ScreenMessage;

    private static void CelebrateMinute()
    {
        if (Messages.OrNone() is { } messages)
        {
            messages.Say(ScreenMessage.EPresetStyle.InfoBlink, "IG_TEXTPULSE_SURVIVAL", messages.m_multiplierColor, messages.m_multiplierMaterial);
        }
        if (UIHudManager.Instance is { } hud) hud.StartTimeBlink(0.5f);
        PlayJingle(Sfx.sfx_SurvivalBonus);
    }

    /// <summary>
    /// Stays silent without a sound player or camera, since the sound comes from the camera's own
    /// source.
    /// </summary>
    public static void PlayJingle(Sfx jingle)
    {
        if (App.soundPlayer.Alive() && ms_gameCamera.Alive())
        {
            App.soundPlayer.PlaySoundEffectFromSource(jingle, ms_gameCamera.jingleSource);
        }
    }

    // ---- eating

    /// <summary>Counts one eat or kill of the player.</summary>
    public static void IncrementNumEats(Edible.DeathCause causeOfDeath)
    {
        numEats++;
        if (App.gameStats is { } stats)
        {
            stats.AddToStat(GameStats.StatsType.totalEats, 1);
            // The record rises during the run, so it does not depend on the run being ended
            // properly.
            if (stats.GetStat(GameStats.StatsType.mostEats) < numEats) stats.SetStat(GameStats.StatsType.mostEats, numEats);
        }
        if (LiveEventSession is not { } session) return;
        session.AddGenericEvent("NumKills", 1);
        // An eaten victim counts for both events, any other kill only for the first. The numEats
        // above counts every cause.
        if (causeOfDeath == Edible.DeathCause.Eaten) session.AddGenericEvent("NumEats", 1);
    }

    /// <summary>With what the worn things add, rounded up.</summary>
    public static int GetAccessoryScaledPoints(int points) => (int)MathF.Ceiling(points * accessoryEffects.m_pointsMultiplier);
}
