namespace ZELK;

/// <summary>What creatures, hazards, camera, display and run read of the shark, and may change.</summary>
public partial class Player
{
    // ---- its parts

    public Vector3 position => Thing.Position;

    public Vector3 velocity
    {
        get => m_rigidbody.Alive() ? m_rigidbody.Velocity : Vector3.Zero;
        set { if (m_rigidbody.Alive()) m_rigidbody.Velocity = value; }
    }

    public Thing cachedTransform => m_transform;
    [NeverGone] public Body? cachedRigidbody => m_rigidbody.OrNone();
    [NeverGone] public Collider? CachedCollider => m_cachedCollider.OrNone();
    public Thing mouthPoint => m_mouthPoint.OrNone() ?? Thing;
    [NeverGone] public Thing? shakePoint => m_shakePoint.OrNone();
    [NeverGone] public Eater? eater => m_eater.OrNone();
    [NeverGone] public AnimControl? animControl { get => m_animControl.OrNone(); set => m_animControl = value; }
    [NeverGone] public PlayerMovementControl? MovementControl { get => m_movementControl.OrNone(); set => m_movementControl = value; }

    /// <summary>Steers by finger or mouse; it sits beside the game's input.</summary>
    public TouchControls? m_touchControls { get; set; }

    [NeverGone] public AbilityControl? Ability { get => m_ability.OrNone(); set => m_ability = value; }
    [NeverGone] public SoundSource? audioSourceMouth => m_audioSourceMouth.OrNone();
    [NeverGone] public SoundSource? audioSourceDanger => m_audioSourceDanger.OrNone();

    /// <summary>Pushes the shark while it is on: portals and areas use it.</summary>
    public ConstantForce ConstantForce { get; set; } = null!;

    // ---- health, boost, growth: the display follows each change

    public float healthPower
    {
        get => m_healthPower;
        set
        {
            m_healthPower = value;
            if (UIHudManager.Instance is { } hud) hud.SetHealth(value);
        }
    }

    public float healthPowerMax
    {
        get => m_healthPowerMax;
        set
        {
            m_healthPowerMax = value;
            Hud.OrNone()?.SetHealthSize(value);
        }
    }
    public float healthDrainPerSecond { get => m_healthDrainPerSecond; set => m_healthDrainPerSecond = value; }
    public bool IsHealthCritic => m_isHealthCritic;

    public float growthFactor
    {
        get => m_growth;
        set
        {
            if (m_growth != value) m_growthChanged = true;
            m_growth = value;
            if (UIHudManager.Instance is { } hud) hud.SetGrowth(value);
        }
    }

    public float baseSpeed { get => m_baseSpeed; set => m_baseSpeed = value; }
    public float bitePower { get => m_bitePower; set => m_bitePower = value; }
    public float biteRadius { get => m_biteRadius; set => m_biteRadius = value; }
    public float SharkDamage => IsHeadShieldActive() ? m_sharkDamage * m_headShield!.DamageMultiplier : m_sharkDamage;

    // ---- which shark it is

    public SharkType SharkType => m_sharkType;
    public bool IsMegalodon { get; set; }
    public bool IsAlien { get; set; }
    public bool IsMosasaur { get; set; }
    public bool IsXeno { get; set; }
    public bool IsPyro { get; set; }
    public bool IsMoby { get; set; }
    public bool IsGhostShark { get; set; }
    public bool IsDino { get; set; }
    public bool IsRuroru { get; set; }
    public bool IsVizizader { get; set; }
    public bool IsVudivuzed { get; set; }
    public bool IsKraken { get; set; }
    public bool IsZadirevo { get; set; }
    public bool IsHammerheadEvolved { get; set; }
    public bool IsRobo { get; set; }
    public bool IsTigerEvolved { get; set; }
    public bool IsMosasaurEvolved { get; set; }
    public bool IsVizizaderEvolved { get; set; }
    public bool IsXenoEvolved { get; set; }
    public bool IsAbysvaderEdulved { get; set; }
    public bool IsMegaShark { get; set; }

    /// <summary>It has a power of its own on the display's button.</summary>
    public bool HasSpecialAbility { get; set; }

    public bool isRobo => m_isRobo;
    public bool canShock => m_specialAbility == SpecialAbility.shock;
    public bool canFreeze => m_specialAbility == SpecialAbility.freeze;
    public bool canFlamethrow => m_specialAbility == SpecialAbility.flamethrowerMouth;

    // ---- the state it is in

    public bool isInvincible => rescueBlink.IsOn || isInCinematic;
    public bool isInCinematic => cinematicState != CinematicState.none || !m_sharkCanMove;

    /// <summary>By a door, a whirl or a chest: it could do nothing about it.</summary>
    public bool IsHeld => cinematicState != CinematicState.none || !m_sharkCanMove && !standsByItself;

    /// <summary>Nothing that passes is upon it: as it is now it was before, and will be again.</summary>
    public bool IsAtPeace => !isDead && !isInvincible && !isBoosting && !IsGoldRush && !isBeached && m_healthPower >= StarvingHealth && !IsCloaking && !IsTooDeep
        && Get<AbyssalChangeSkin>() is not { IsInAbyss: true } && Get<ChangeAbility>() is not { IsCopying: true } && !IsIced && !IsPoisoned && poison.ProtectedFor <= 0
        && !IsBurning && !ShockStackingDamage.IsUnderAttack && tint.IsOff
        && !FireImmunityByTime && !MoonShieldActive && m_vortex.OrNone() is not { IsSpending: true } && ButtonPower.Of(m_sharkType)?.IsInUse(this) != true
        && m_animControl is { state: AnimControl.State.swim } && CurrentArea == AreaTransitionManager.Area.MainMap
        && SplashManager.Instance.OrNone() is not { DrawsTrail: true };

    public bool IsIced => frost.IsOn;
    public bool IsPoisoned => poison.IsOn;
    public bool IsBurning => burning.IsOn;

    /// <summary>Off while it stands up or lies down: then nobody may hurt it either.</summary>
    public bool SharkCanMove { get => m_sharkCanMove; set => (m_sharkCanMove, standsByItself) = (value, false); }

    /// <summary>For a power of its own, or to stand up or lie down.</summary>
    public void StandStill() => (m_sharkCanMove, standsByItself) = (false, true);

    public bool IsEasyStart => m_easyStartTimer < m_easyStartDuration;
    public bool IsInvencibleGhost => m_isInvencibleGhost;

    /// <summary>An ordinary shark in its gold rush, or a ghoul shark outside it: mines spare it.</summary>
    public bool IsGoldRushAndInvencible => IsGoldRush ^ m_isInvencibleGhost;

    [NeverGone] public WeresharkController? WeresharkController => m_weresharkController.OrNone();
    public bool IsWolf => m_weresharkController.Alive() && m_weresharkController.IsWolf;

    public bool isTouchingWorldBounds => m_isTouchingWorldBounds;
    public Vector3 preCollisionVelocity => m_preCollisionVelocity;
    public bool isFallingFromSky => m_isFallingFromSky;

    /// <summary>Grows while the player shakes the shark about; what hangs on it lets go.</summary>
    public float struggleFactor => struggle.Strength;

    public float poisonInvulnerabilityTimer => poison.ProtectedFor;
    public bool CanBePoisoned => m_canBePoisoned;
    public bool Unstoppable => m_unstoppable;

    // ---- what the worn things do

    private static Accessory.GameplayEffects Effects => GameLogic.accessoryEffects;

    public float GravityScale => m_weresharkController.Alive() ? Effects.m_gravityScale * m_weresharkController.GravityScale : Effects.m_gravityScale;
    public int ExtraLifes => Effects.m_freeContinues;
    [NeverGone] public Thing? AccessoryTrail => Effects.m_TrailPrefab.OrNone();
    public float GrowthMultiplier => Effects.m_growthMultiplier;
    public bool MineEater => Effects.m_mineEater;

    public bool hasJetPack => m_jetPack.Alive();
    public bool isJetPackBoosting => m_jetPack.Alive() && m_jetPack.jetsEnabled;
    public bool canJetPackBoost => m_jetPack.Alive() && m_jetPack.CanEnableJets();
    public bool jetpackInAdvancedMode => m_jetPack.Alive() && m_jetPack.AdvancedFlightMode;
    public bool hasVortex => m_vortex.Alive();
    public bool isVortexSuctionActive => m_vortex.Alive() && m_vortex.suctionEnabled;

    /// <summary>The vortex that sucks for this shark: the void mouth's, the worn one, or its own.</summary>
    public Vortex? vortex => VoidMouthAbility.Alive() ? VoidMouthAbility.Vortex : m_vortex.OrNone() ?? m_sharkVortex.OrNone();

    /// <summary>The worn swim ring, or none.</summary>
    [NeverGone] public DonutFloat? donutFloat => m_donutFloat.OrNone();

    public bool hasSkateBoard => m_objSkateboard.Alive();
    public bool isSkateBoardInUse => m_objSkateboard.Alive() && m_objSkateboard.inUse;
    public bool IsCloaking => CloakingDev.Alive() && CloakingDev.IsCloaking() || m_cloakingAbility.Alive() && m_cloakingAbility.IsCloaking;

    /// <summary>The worn cloaking device puts itself here.</summary>
    public CloakingDevice? CloakingDev { get; set; }

    public VoidMouthAbility? VoidMouthAbility { get; set; }
    public WhipOfChaos? WhipOfChaos { get; set; }

    /// <summary>The kraken drills while it boosts.</summary>
    public bool IsDrilling { get; set; }

    public bool hasBabySealPet { get; set; }
    public Thing? alienMouthObject => secondMouth.Tip;
    public int numItemsCollectedThisSession { get; set; }
    public bool controllerIsPressedForward => m_controllerIsPressedForward;
    public float HighAltitudeZoomOut { get => m_highAltitudeZoomOut; set => m_highAltitudeZoomOut = value; }
    public float CameraZoom { get => m_cameraZoom; set => m_cameraZoom = value; }
    public bool CanTintWater => m_canTintWater;
    public Colour SurfaceWaterColor => m_SurfaceWaterColor;
    public Colour DeepWaterColor => m_DeepWaterColor;

    /// <summary>How many reasons there are not to attack the shark.</summary>
    public int NotAttackableStack { get => m_notAttackableStack; set => m_notAttackableStack = value; }

    // ---- questions

    public bool IsAttackable() => m_notAttackableStack < 1;

    /// <summary>Creatures ask before they attack.</summary>
    public bool CanBeAttacked() => !isDead && !isInCinematic && IsAttackable() && !IsCloaking;

    public bool CanFireLaser() => !isDead && !isInCinematic;
    public bool IsHeadShieldActive() => IsHammerheadEvolved && m_headShield.Alive() && m_headShield.IsHeadShieldActive;

    /// <summary>The first question only finds the ability; the answer counts from the second on.</summary>
    public bool IsHornBladeActive
    {
        get
        {
            if (!m_ability.Alive() || m_specialAbility != SpecialAbility.Dash || !IsZadirevo) return false;
            if (m_dashAbility.Alive()) return m_dashAbility.IsOn;
            m_dashAbility = m_ability as DashAbility;
            return false;
        }
    }

    public bool IsSteelScaleActive => m_ability.Alive() && m_specialAbility == SpecialAbility.Dash && IsMosasaurEvolved
        && m_ability is SteelScalesAbility { IsSteelScalesActive: true };
}
