/*
 * Takes a wall from whole to broken and back. FirstFrame gathers its rock bursts, its bounds and
 * the views that show whether the current shark can break it. While the wall stands, Frame fades
 * those views towards the target set by FollowShark; after DestroyWall has hidden the children,
 * Frame only waits until they may return. DestroyWall does not ask CanBeDestroyed, so that
 * decision rests with its caller.
 */
using ZELK.MissionSystem;
using Area = AreaTransitionManager.Area;

/// <summary>A wall that gives way to large sharks, and grows back when nobody looks. Its children are its pieces.</summary>
public sealed class BreakWallController : Component
{
    private const float MessageChance = 0.25f, SlowestPiece = 4, FastestPiece = 15, PieceSeconds = 2, PieceFadeSeconds = 1;
    private const float SecondsBetweenWords = 8;
    private const int DinoPoints = 500;

    /// <summary>1 shows a wall that this shark cannot break, 0 one that it can.</summary>
    private const string BlendValue = "_BlendValue";

    [Stored] public SharkType m_minSharkTypeToBreak = SharkType.dino;
    [Stored] public float m_timeToRespawn = 120;

    /// <summary>The wall's double, whose parts fly apart.</summary>
    [Stored, Optional("when rocks burst from it instead")] public Thing? m_corpse;

    private readonly List<View> m_renderers = [];
    private List<RocksExplosion> m_rocksExplosion = [];
    private WeresharkController? wereshark;
    private Bounds m_bounds;
    /// <summary>
    /// m_changeTextureTime is the progress of the fade from m_blendFrom to m_blendTo; at 1 or more
    /// the look is at rest, which is how it begins.
    /// </summary>
    private float m_currentTimeToRespawn, m_changeTextureTime = 1, m_blend, m_blendFrom, m_blendTo;
    private bool m_isDestroyed;
    private double explainsAgain;

    public bool IsDestroyed => m_isDestroyed;

    protected override void FirstFrame()
    {
        m_rocksExplosion = Thing.GetAll<RocksExplosion>();
        var views = Thing.GetAllBelow<View>();
        // Starts from a real view, so that the box is not stretched to some unrelated point;
        // without views the wall's own position has to do.
        m_bounds = views.Count > 0 ? views[0].Bounds : new Bounds(Thing.Position, Thing.Position);
        foreach (var view in views) m_bounds = m_bounds.With(view.Bounds);
        // Without rock bursts m_renderers stays empty, and Blend then changes no view.
        if (m_rocksExplosion.Count == 0) return;
        // The first burst names the views that change their look, separated by commas. A view
        // counts when its name contains one of these parts, so an empty part would match them all.
        var names = m_rocksExplosion[0].m_meshName.Split(',');
        m_renderers.AddRange(views.FindAll(view => Array.Exists(names, view.Thing.Name.Contains)));
        if (!CanBeDestroyed(App.sharkStats.currentShark)) Blend(1);
    }

    public bool CanBeDestroyed(SharkType sharkType)
    {
        if (GameLogic.player is { } shark)
        {
            // The head shield is enough by itself, while a wereshark needs both the living night
            // effect and its wolf shape. Both are read from the present player, whatever type was
            // asked about.
            if (sharkType == SharkType.wereshark && NightDatEffect.Instance.Alive() && shark.IsWolf || shark.IsHeadShieldActive()) return true;
        }
        // Types are compared by their order, so the order of the SharkType values decides which
        // shark is strong enough.
        return App.sharkStats.GetStats(sharkType)!.gameplayType >= m_minSharkTypeToBreak;
    }

    /// <summary>Whoever swims against it is told what it takes, but not while there is worse to read.</summary>
    public void Explain(Vector3 at)
    {
        if (m_isDestroyed || Clock.Now < explainsAgain || GameLogic.Messages.OrNone() is not { IsQuiet: true } messages) return;
        // Set only when a message is really shown; a call turned away above does not start the
        // wait of 8 seconds.
        explainsAgain = Clock.Now + SecondsBetweenWords;
        var text = CanBeDestroyed(App.sharkStats.currentShark)
            ? Localization.Get("IG_WALL_BOOST")
            : string.Format(Localization.CurrentCultureInfo, Localization.Get("IG_WALL_TOO_STRONG"),
                App.sharkStats.GetStats(m_minSharkTypeToBreak)!.LocalisedShortName);
        messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, text, messages.m_defaultColor, messages.m_defaultMaterial, TextPreset.Standstill, at);
    }

    // ---- its look

    /// <summary>Within a second the wall looks as the shark finds it now: a large one breaks it without any power.</summary>
    public void FollowShark() =>
        (m_blendFrom, m_blendTo, m_changeTextureTime) = (m_blend, CanBeDestroyed(App.sharkStats.currentShark) ? 0 : 1, 0);

    private void Blend(float value)
    {
        m_blend = value;
        foreach (var view in m_renderers) view.OwnMaterial.Set(BlendValue, value);
    }

    protected override void Frame()
    {
        // The player or its controller may appear late, so the search goes on each frame. Once a
        // living one is held the search stops, which keeps FollowShark from being subscribed
        // twice.
        if (!wereshark.Alive() && GameLogic.player?.WeresharkController is { } found)
        {
            wereshark = found;
            wereshark.OnFinishTransformation += FollowShark;
        }
        // The progress is advanced inside the call, a whole unit per second. A fade cut short by
        // the breaking of the wall goes on after it has grown back.
        if (m_isDestroyed) WaitToGrowBack();
        else if (m_changeTextureTime < 1) Blend(Maths.Lerp(m_blendFrom, m_blendTo, m_changeTextureTime += Clock.Delta));
    }

    protected override void Removed() { if (wereshark.Alive()) wereshark.OnFinishTransformation -= FollowShark; }

    // ---- breaking and growing back

    public void DestroyWall(Vector3 hitPosition)
    {
        // A second hit on a broken wall does nothing, so points, sound and events come once for
        // each break.
        if (m_isDestroyed) return;
        (m_isDestroyed, m_currentTimeToRespawn) = (true, 0);
        foreach (var rocks in m_rocksExplosion) rocks.Play();
        if (m_rocksExplosion.Count == 0 && m_corpse.Alive()) Burst(m_corpse);
        // Only the children go off. The wall's own object stays on, because its Frame has to count
        // the time until they return.
        foreach (var piece in Thing.Children) piece.On = false;
        App.spawnerManager.OnBreakWall(Thing.Name);
        MissionEventManager.Instance.FireBreakWallEvent();
        Celebrate(hitPosition);
    }

    private static void Celebrate(Vector3 at)
    {
        // Without an area manager the main map is assumed, so a dino still gets its points.
        var area = AreaTransitionManager.Instance?.currentArea ?? Area.MainMap;
        if (Dice.Chance(MessageChance) && GameLogic.Messages.OrNone() is { } messages)
        {
            var text = Localization.Get(area == Area.Titanic ? "IG_TEXTPULSE_TITANIC_ICEBREAKER" : "IG_TEXTPULSE_LEO_WALLBREAKER");
            messages.ShowMessage(ScreenMessage.EPresetStyle.BigInfo, text, messages.m_defaultColor, messages.m_defaultMaterial);
        }
        // One draw is split into near thirds: 0.5 fails the first test, passes the second and
        // plays the second sound.
        var sound = Dice.Value switch { < 0.34f => Sfx.sfx_rocks_impact_1, < 0.67f => Sfx.sfx_rocks_impact_2, _ => Sfx.sfx_rocks_impact_3 };
        App.soundPlayer.PlaySoundEffectAtPos(sound, at);
        if (area == Area.MainMap && GameLogic.player is { IsDino: true } dino)
        {
            dino.AwardPointsHealthBoostCoinsGemsGrowth(DinoPoints, 0, 0, 0, 0, 0);
        }
    }

    private void Burst(Thing template)
    {
        var corpse = Templates.Make(template, Thing.Position, Thing.Rotation);
        corpse.LocalScale = Thing.LocalScale;
        var life = new AutoDeleter.SharedData(PieceSeconds, PieceFadeSeconds);
        foreach (var piece in corpse.GetAllBelow<View>())
        {
            // Z is dropped, so the pieces fly away from the wall's position within the XY plane
            // only.
            var way = (piece.Bounds.Centre - Thing.Position).XY0().Unit();
            var body = piece.Thing.GetOrAdd<Body>();
            body.Velocity = way * Dice.Between(SlowestPiece, FastestPiece);
            body.AngularVelocity = way * Dice.Between(SlowestPiece, FastestPiece);
            piece.Add<AutoDeleter>().Initialize(life);
        }
        // What held the pieces goes after them.
        corpse.Remove(2 * PieceSeconds);
    }

    private void WaitToGrowBack()
    {
        m_currentTimeToRespawn += Clock.Delta;
        // Both must hold: the time is up and the wall's bounds are off screen. If the player is
        // still looking after 120 seconds, the wall returns in the first frame in which they are
        // out of view. A missing camera does not hold it back.
        if (m_currentTimeToRespawn < m_timeToRespawn || GameLogic.gameCamera?.IsOnScreen3D(m_bounds) == true) return;
        m_isDestroyed = false;
        foreach (var piece in Thing.Children) piece.On = true;
        App.spawnerManager.OnBrokenWallRespawn(Thing.Name);
    }
}
