/// <summary>
/// The giant crab. It strolls about its arena and claws at the shark; after a series of blows that all missed it shows a weak
/// point, which must be rammed.
/// </summary>
public partial class AIGiantCrab : AIClawed
{
    /// <summary>
    /// It is none until FirstFrame has chosen a state. Neither none nor die has an update in Frame,
    /// and OnHitByPlayer ignores hits in both.
    /// </summary>
    public enum BossState { none, muckAbout, attack, vulnerable, runAway, nearlyDead, die }

    /// <summary>
    /// The arena's half width without a spawner, the flash's loss per second, the pulse in degrees
    /// per second, and the speed above which it counts as walking.
    /// </summary>
    private const float ArenaWithoutPlace = 10, FlashFade = 2, WibbleRate = 400, Crawl = 0.01f;

    [Stored] public int m_pointsForKilling = 4000, m_coinsForKilling = 100, m_gemsForKilling;
    [Stored] public float m_healthForKilling = 250, m_growthForKilling = 0.02f, m_chanceOfGems = 1;
    [Stored] public Thing? m_corpsePrefab;

    // Strolls are short dashes or long walks. Their distances and all speeds grow with the crab's scale.
    [Stored] public float m_muckAboutDistanceMin = 10, m_muckAboutDistanceMax = 40, m_muckAboutFastDistance = 14;
    [Stored] public float m_speedMuckAboutFastMin = 32, m_speedMuckAboutFastMax = 48;
    [Stored] public float m_speedMuckAboutNormalMin = 10, m_speedMuckAboutNormalMax = 20;
    [Stored] public float m_muckAboutNoAttackTime = 2, m_muckAboutGoToRunAwayTime = 10;
    [Stored] public float m_muckAboutPauseTimeMin = 0.25f, m_muckAboutPauseTimeMax = 1;

    /// <summary>
    /// The range is smaller than the 10 at which it notices the shark, so an attack usually begins
    /// with a chase.
    /// </summary>
    [Stored] public float m_attackVictimRange = 6, m_attackTimeFirst = 1, m_attackTimeAfterAttack = 0.25f, m_attackStateMaxTime = 6;
    [Stored] public float m_speedAttackChase = 10, m_speedAttackChaseFast = 30, m_speedAttackChaseLastOne = 60;
    [Stored] public float m_attackChaseFastDist = 10;
    [Stored] public int m_maxAttackAttempts = 3;
    [Stored] public float m_runAwaySpeed = 40, m_runAwayStateMaxTime = 5;

    /// <summary>How long the weak point is open, at full health and at none.</summary>
    [Stored] public float m_vulnerableStateTimeStart = 3, m_vulnerableStateTimeEnd = 1.5f;

    /// <summary>The share of its health that one hit takes, by the weakest and by the strongest bite.</summary>
    [Stored] public float m_damageFromPlayerMin = 0.2f, m_damageFromPlayerMax = 0.34f;

    [Stored] public float m_megalodonDamageMultiplier = 2, m_mobyDamageMultipliers = 4;
    [Stored] public float m_weakPointRadius = 2, m_disablePlayerCollisionTime = 0.5f, m_finalWeakPointAppearTime = 2;

    /// <summary>It is faster and hits harder once one more hit would bring it down.</summary>
    [Stored] public float m_speedScaleOnLastHit = 1.5f, m_damageScaleOnLastHit = 1.5f;

    private List<View> m_modelRenderers = [];
    private SoundSource m_audioSource = null!;
    private Thing m_weakPointTransform = null!;
    private View m_weakPointRenderer = null!;
    private Emitter? m_dustEmitterLeft, m_dustEmitterRight;
    private GiantCrabSpawnerData? m_spawnerData;
    /// <summary>
    /// Frame switches on this state, not on the inherited m_state.
    /// </summary>
    private BossState m_bossState;
    /// <summary>
    /// Health is a share from 0 to 1, and full unless FindArena finds an earlier value.
    /// </summary>
    private float m_scale = 1, m_arenaLeft, m_arenaRight, m_health = 1;
    private float m_damageFlashAlpha, m_weakPointWibblePhase, m_tempDisablePlayerCollisionTime, m_speedForWalkAnim;
    /// <summary>
    /// Its layer at the start, put back after each jolt. Read once, so that a second jolt cannot
    /// save the temporary layer instead.
    /// </summary>
    private int m_collisionLayerIndex;

    /// <summary>
    /// Replaces the 2 that AIClawed sets.
    /// </summary>
    public AIGiantCrab() => m_seeVictimRange = 10;

    public BossState bossState => m_bossState;
    public float health => m_health;

    public override bool CanBeLured() => false;

    // ---- set-up

    protected override void FirstFrame()
    {
        // First, because the scaling, the arena and the opening state below build on its controls
        // and on m_homeX.
        base.FirstFrame();
        m_modelRenderers = Thing.GetAllBelow<View>(withInactive: true);
        m_audioSource = Surroundings.AddVoice(Thing);
        m_animControl.SetCulling(false);
        m_collisionLayerIndex = Thing.Layer;
        // Before a state is chosen, since the first stroll already uses the scaled distances and
        // speeds.
        ApplyScale(Thing.LocalScale.X);
        m_weakPointTransform = Thing.FindBelow("hitpoint")!;
        m_weakPointRenderer = m_weakPointTransform.Get<View>()!;
        // Loads the health that decides below between a fresh stroll and lying down again.
        FindArena();
        (m_dustEmitterLeft, m_dustEmitterRight) = (DustAt("CrabLLeg3"), DustAt("CrabRLeg009"));
        if (m_health <= 0) RestoreStateNearlyDead(); else SetStateMuckAbout();
        m_animControl.disableBlending = true;
    }

    private Emitter? DustAt(string leg) =>
        ParticleManager.SpawnAttached(ParticleManager.ID.dustSmall, Thing.FindBelow(leg), Emitter.InfiniteLife);

    /// <summary>
    /// Multiplies the fields in place, so it must run only once for each crab. At scale 2 dashes
    /// run at 64 to 96. Only the X scale is passed in, so the crab is taken to be scaled evenly.
    /// </summary>
    private void ApplyScale(float scale)
    {
        m_scale = scale;
        m_damagePointRadius *= scale;
        m_weakPointRadius *= scale;
        m_muckAboutDistanceMin *= scale;
        m_muckAboutDistanceMax *= scale;
        m_speedMuckAboutFastMin *= scale;
        m_speedMuckAboutFastMax *= scale;
        m_speedMuckAboutNormalMin *= scale;
        m_speedMuckAboutNormalMax *= scale;
        m_speedAttackChase *= scale;
        m_speedAttackChaseFast *= scale;
        m_speedAttackChaseLastOne *= scale;
        m_runAwaySpeed *= scale;
    }

    private void FindArena()
    {
        (m_arenaLeft, m_arenaRight) = (m_homeX - ArenaWithoutPlace, m_homeX + ArenaWithoutPlace);
        // Without a spawner it keeps full health and 10 to either side of home. With one, the
        // spawner must have its data and both arena markers.
        if (Get<SpawnedObject>() is not { spawner: { } place } link) return;
        m_spawnerData = place.Get<GiantCrabSpawnerData>()!;
        m_health = m_spawnerData.health;
        link.offScreenCull = false;
        // Half the model's width is taken off each side, so the body and not just its middle stays
        // inside: markers at 0 and 100 with a half width of 5 give 5 to 95.
        var half = Thing.GetBelow<SkinnedView>()!.Bounds.Extents.X;
        m_arenaLeft = place.Thing.Child("ArenaLeft")!.Position.X + half;
        m_arenaRight = place.Thing.Child("ArenaRight")!.Position.X - half;
        ZELKAnalytics.ReportGiantCrabFound(m_spawnerData.m_crabType);
    }

    // ---- every frame

    protected override void Frame()
    {
        if (App.paused) return;
        UpdateTimers();
        // Before the sound, which reads the walking speed set here, and before the states, which
        // learn from the changed clip that a blow or a hit reaction is over.
        UpdateAnimation();
        UpdateSound();
        UpdateTint();
        UpdateWeakPoint();
        UpdateDust();
        switch (m_bossState)
        {
            case BossState.muckAbout: UpdateMuckAbout(); break;
            case BossState.attack: UpdateAttack(); break;
            case BossState.vulnerable: UpdateVulnerable(); break;
            case BossState.runAway: UpdateRunAway(); break;
            case BossState.nearlyDead: UpdateNearlyDead(); break;
        }
    }

    private void UpdateTimers()
    {
        m_stateTime += Clock.Delta;
        // Counts down only while a jolt's time runs, and goes on below only in the frame in which
        // it runs out.
        if (m_tempDisablePlayerCollisionTime <= 0 || (m_tempDisablePlayerCollisionTime -= Clock.Delta) > 0) return;
        m_tempDisablePlayerCollisionTime = 0;
        Thing.Layer = m_collisionLayerIndex;
    }

    private void UpdateAnimation()
    {
        var clip = m_animControl.state;
        m_speedForWalkAnim = clip == AnimControl.State.swim ? WalkSpeed : 0;
        // Once an attack or hit clip is finished the crab walks again, which is also the sign the
        // states wait for. The clips for being vulnerable and for dying are left alone.
        if (clip == AnimControl.State.swim) m_animControl.UpdateWalkAnim(m_speedForWalkAnim);
        else if (clip is AnimControl.State.attack or AnimControl.State.hitReact && m_animControl.isFinished) m_animControl.PlayWalkRight();
    }

    private void UpdateSound()
    {
        // The absolute value, since walking left has a negative speed. In clips other than walking
        // the speed is 0, and the sound stops.
        var walks = MathF.Abs(m_speedForWalkAnim) > Crawl;
        if (walks && !m_audioSource.IsPlaying) Surroundings.Play(Sfx.sfx_crabgiant_walknormal, m_audioSource);
        else if (!walks && m_audioSource.IsPlaying) m_audioSource.Stop();
    }

    private void UpdateTint()
    {
        // The weak point is left out because UpdateWeakPoint gives it a tint of its own.
        foreach (var view in m_modelRenderers) if (view.Alive() && view != m_weakPointRenderer) Tint(view, Colour.White, m_damageFlashAlpha);
        // Fades after drawing, so a hit shows at full strength first and is gone after half a
        // second.
        m_damageFlashAlpha = MathF.Max(0, m_damageFlashAlpha - FlashFade * Clock.Delta);
    }

    private static void Tint(View view, Colour colour, float intensity) =>
        view.OwnMaterial.Keyword("TINT_ON").Set("_Tint", colour).Set("_TintIntensity", intensity);

    private void UpdateWeakPoint()
    {
        m_weakPointTransform.On = ShouldShowWeakPoint();
        if (!m_weakPointTransform.On) return;
        // The sine is moved into 0 to 1: a phase of 0 gives half strength, 90 full and 270 none.
        // At 400 degrees a second a pulse takes 0.9 seconds.
        Tint(m_weakPointRenderer, GetWeakPointColor(), 0.5f + 0.5f * MathF.Sin(m_weakPointWibblePhase * Maths.ToRadians));
        m_weakPointWibblePhase = Util.FixAngleDegrees(m_weakPointWibblePhase + WibbleRate * Clock.Delta);
    }

    /// <summary>
    /// Decides both what is seen and whether a ram or a blast counts. The hit clip closes the
    /// point, so each opening takes only one ram.
    /// </summary>
    public bool ShouldShowWeakPoint() =>
        m_bossState == BossState.vulnerable && !m_isPlayingHitReactAnim || m_bossState == BossState.nearlyDead && m_waitingForDeathBlow;

    /// <summary>Green when it is whole, yellow at half, red near death.</summary>
    public Colour GetWeakPointColor() => m_health >= 0.5f ? new Colour(1 - 2 * (m_health - 0.5f), 1, 0) : new Colour(1, 2 * m_health, 0);

    private void UpdateDust()
    {
        // The squared speed is compared with 1, so dust rises from a speed of 1 upwards.
        var moves = !IsFalling && m_rigidbody.Velocity.LengthSquared() >= 1;
        Raise(m_dustEmitterLeft, moves);
        Raise(m_dustEmitterRight, moves);
    }

    /// <summary>
    /// Acts only when the emitter is in the opposite state, so it is not started or stopped anew
    /// each frame. A leg without an emitter is passed over.
    /// </summary>
    private static void Raise(Emitter? dust, bool on) { if (dust.Alive() && dust.isPaused == on) Surroundings.Run(dust, on); }

    protected override void ContactStays(Contact contact)
    {
        // Only ground on the default layer tilts it. Unlike the small crab it does not turn at
        // walls; its targets keep it in the arena.
        if (contact.Other.Layer == GameLayers.Default && !IsFalling) FollowGentleSlope(contact);
    }
}
