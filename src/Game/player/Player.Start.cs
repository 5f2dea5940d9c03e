/*
 * Builds the shark in two steps. Wake finds the parts that hang on the shark and adds the ones it
 * cannot do without. FirstFrame then takes the kind of shark from the catalogue, dresses it, reads
 * its values, sets the flags of its kind, and adds effects and powers, each step reading fields
 * that earlier ones filled. Many parts are optional and stay empty when not found, which is why
 * they are tested with Alive before use.
 */
using ID = ParticleManager.ID;

namespace ZELK;

/// <summary>How the shark of a run comes together: its parts, what it wears, what the catalogue says, and its powers.</summary>
public partial class Player
{
    protected override void Wake()
    {
        m_transform = Thing;
        m_rigidbody = Thing.GetAbove<Body>();
        m_snakeMovement = Get<EelPartFollow>();
        m_mindControl = Get<MindControl>();
        m_cachedCollider = Get<Collider>();
        m_changeAbility = Get<ChangeAbility>();
        // These parts may be switched off at the start, so inactive things are searched as well.
        m_cloakingAbility = Thing.GetBelow<CloakingAbility>(withInactive: true);
        m_weresharkController = Thing.GetBelow<WeresharkController>(withInactive: true);
        m_raysOfExtintion = Thing.GetBelow<RaysOfExtintion>(withInactive: true);
        m_LevelUpParticles = Thing.FindBelow("shark-levelup")?.GetBelow<ParticleView>(withInactive: true);
        // Kept still until OnLevelUp plays it.
        if (m_LevelUpParticles.Alive()) m_LevelUpParticles.Stop();
        ConstantForce = FindConstantForce();
        burning.Prepare();
        // Added without looking for an existing one, so Wake must run only once for each shark.
        ShockStackingDamage = Add<TimedStackingDamage>();
        // A part that is already set is kept; the search only fills a gap.
        if (!VoidMouthAbility.Alive()) VoidMouthAbility = Get<VoidMouthAbility>();
        if (!WhipOfChaos.Alive()) WhipOfChaos = Get<WhipOfChaos>();
    }

    private ConstantForce FindConstantForce()
    {
        // A force that is already there keeps its own setting. Only one added here starts switched
        // off, so that it does not push the shark before something turns it on.
        if (Get<ConstantForce>() is { } there) return there;
        var added = Add<ConstantForce>();
        added.On = false;
        return added;
    }

    /// <summary>The order matters: worn things before the catalogue, the catalogue before what the worn things do to it.</summary>
    protected override void FirstFrame()
    {
        var sharks = App.sharkStats.OrNone();
        // Must come first: dressing, the boost bubbles and SetIdentity all go by m_sharkType.
        // Without a catalogue it keeps the value it had, and dressing and values are skipped.
        if (sharks.Alive()) m_sharkType = sharks.currentShark;
        FindControls();
        FindMouth();
        if (sharks.Alive() && SharkStats.GetBasicIndex(m_sharkType) >= 0) Dress(sharks);
        TakeItems(sharks);
        drops.Prepare(ScaledToShark(ParticleManager.SpawnAttached(ID.beachedDrops, Thing, float.PositiveInfinity)));
        if (m_eater.Alive()) m_eater.Init(m_mouthPoint, m_swallowPoint, m_shakePoint, true, true, null, null);
        boostPower = boostPowerMax;
        // Comes after Dress because the bubbles leave from the nozzle of a worn jet pack.
        m_boostEmitter = StartBoostBubbles();
        FindVoices();
        if (sharks.Alive()) TakeValues(sharks);
        rush.TakeStars(ScaledToShark(ParticleManager.SpawnAttached(ID.goldStars, Thing, float.PositiveInfinity)));
        greatLeap.Prepare();
        // The robot branch, the pets and the dino's vortex below read the flags set here.
        SetIdentity();
        ApplyAccessoryGameplayEffects();
        Util.SetModelCastShadows(Thing, null);
        TakeJetPack();
        if (m_isRobo) AssembleRobot(); else Thing.GetAllBelow<SkinnedView>().ForEach(m_modelRenderers.Add);
        AddEffects();
        if (m_specialAbility == SpecialAbility.alienMouth && secondMouth.Find(out var upperJaw) && m_eater.Alive())
        {
            // The eater was set up with the plain mouth above; this sets it up again with the tip
            // and upper jaw of the second one.
            m_eater.Init(secondMouth.Tip, m_swallowPoint, m_shakePoint, true, true, upperJaw, null);
        }
        // Has to follow the filling of m_modelRenderers. Every body view starts untinted, until
        // UpdateTint shows a colour on the same list.
        foreach (var view in m_modelRenderers) view.OwnMaterial.Set("_TintIntensity", 0).Keyword("TINT_ON", false);
        // AddEffects has already run, so immunity that only a pet brings has no bubble yet;
        // FlashFireShield makes one when it is needed.
        MeetPets();
        if (IsDino) m_sharkVortex = Thing.GetAllBelow<Vortex>(withInactive: true).Find(static one => one.m_activatedByShark);
        m_centerOfMass = Thing.FindBelow("CenterOfMass");
        // Without the marker the body keeps the centre it has.
        if (m_centerOfMass.Alive() && m_rigidbody.Alive()) m_rigidbody.CentreOfMass = m_centerOfMass.LocalPosition;
        FindPowers();
        if (UIHudManager.Instance is { } hud) hud.HideAbilityButton(false);
    }

    private void FindControls()
    {
        if (!m_animControl.Alive()) m_animControl = Thing.GetAbove<AnimControl>();
        m_movementControl = Thing.GetAbove<PlayerMovementControl>();
        m_eater = Get<Eater>();
        if (App.gameInput.OrNone() is not { } input) return;
        // The first touch control that is switched on counts, and its type reaches the input only
        // if the shark steers by touch.
        m_touchControls = input.Thing.GetAll<TouchControls>().Find(static touch => touch.On);
        if (SteersByTouch && m_touchControls.Alive()) input.touchControlsType = m_touchControls.TouchType;
    }

    private void FindMouth()
    {
        m_mouthPoint = Thing.FindBelow("MouthPoint");
        m_swallowPoint = Thing.FindBelow("SwallowPoint");
        m_shakePoint = Thing.FindBelow("ShakePoint");
        FixChild(m_shakePoint, m_shakePointParentName);
    }

    private void FindVoices()
    {
        var voices = new List<SoundSource>();
        // Climbs from the shark through its parents until it has two sources. With one on the
        // shark and two on its parent, the list holds three: the shark's becomes the mouth, the
        // parent's first the danger voice. Adding a source to any of these things can therefore
        // shift the roles.
        for (var t = Thing; t.Alive() && voices.Count < 2; t = t.Parent) voices.AddRange(t.GetAll<SoundSource>());
        m_audioSourceMouth = voices.Count > 0 ? voices[0] : null;
        m_audioSourceDanger = voices.Count > 1 ? voices[1] : null;
    }

    // ---- worn things and items

    private void Dress(SharkStats sharks)
    {
        var stats = sharks.CurrentStats;
        // An evolved shark that is shown in its base form wears things where the base shark does.
        var wearer = stats.isEvolution && !stats.ShowEvolved ? stats.baseSharkType : m_sharkType;
        // Attached before the search below, so that the loop finds these accessories too.
        if (Get<AttachPointController>() is { } places) places.AttachAccessories(wearer);
        var cap = false;
        foreach (var item in Thing.GetAllBelow<Accessory>(withInactive: true))
        {
            cap |= Util.RemoveCloneSuffix(item.Thing.Name) == "PF_BaseballCap";
            PutOn(item);
            m_cachedAccessories.Add(item);
        }
        // On a board one wears the cap to the side.
        if (cap && hasSkateBoard && Thing.FindBelow("PF_BaseballCap(Clone)") is { } hat) hat.LocalRotation *= Maths.About(Vector3.UnitY, 90);
    }

    private void PutOn(Accessory item)
    {
        // The flags do not exclude each other, so one item can fill several roles. Of several jet
        // packs, vortices or skateboards the last one counts, but the first spike mail and the
        // first donut float are kept.
        if (item.m_isAntidoteSyringe) antidote.PutOn(item.Thing);
        if (item.m_isFlakJacket) flakJacket.PutOn(item.Thing);
        m_hasLaserHat |= item.m_isLaserHat;
        if (item.m_isJetPack) m_jetPack = item.Get<JetPack>();
        if (item.m_isVortex) m_vortex = item.Get<Vortex>();
        if (item.m_isSkateboard) m_objSkateboard = item.Get<SkateBoard>();
        if (!m_spikeMail.Alive()) m_spikeMail = item.Get<SpikeMail>();
        if (!m_donutFloat.Alive() && item.Get<DonutFloat>() is { } ring)
        {
            m_donutFloat = ring;
            ring.Init(m_sharkType);
        }
        var effects = item.m_gameplayEffects;
        // Leaves early for items that do not colour the water, so anything meant for every item
        // belongs above this line. Of several that do, the last sets the colours.
        if (!effects.m_tintWater) return;
        m_canTintWater = true;
        (m_SurfaceWaterColor, m_DeepWaterColor) = (effects.m_surfaceWaterColor, effects.m_deepWaterColor);
    }

    private void TakeItems(SharkStats? sharks)
    {
        var isNovelty = sharks.Alive() && sharks.IsCurrentNoveltyShark();
        var owned = App.inventoryManager?.TheInventory;
        // Unlike the jacket and the antidote, the fork is taken for novelty sharks as well.
        m_itemCrabFork = owned?.FindItemByName("Crab Fork");
        flakJacket.Take(isNovelty ? null : owned?.FindItemByName("Flak Jacket"));
        antidote.Take(isNovelty ? null : owned?.FindItemByName("Antidote"));
        // Dress may have put a jacket on, so it can be put away only after that.
        if (isNovelty) flakJacket.PutAway();
    }

    private void TakeJetPack()
    {
        // Both ways replace the pack that PutOn found. Without the flying effect it is whatever
        // hangs below the shark, even inactive, or none.
        if (!Effects.m_fly)
        {
            m_jetPack = Thing.GetBelow<JetPack>(withInactive: true);
            return;
        }
        // A shark that flies by itself gets a pack without jets, so the flight code has the same
        // kind of part to work with.
        var wings = new Thing("FakeJetPack", Thing, default) { LocalRotation = Quaternion.Identity, LocalPosition = default };
        wings.Add<SoundSource>();
        wings.Add<SoundSource>();
        m_jetPack = wings.Add<JetPack>();
        m_jetPack.AdvancedFlightMode = true;
        m_jetPack.UseJets = false;
        m_jetPack.IsHeroSkin = true;
        m_boostingJetPackConsumptionModifier = 0.5f;
    }

    private void MeetPets()
    {
        // Adds to immunity given earlier and never takes it away; one matching pet is enough.
        m_hasFullFireImmunity |= IsPyro;
        if (App.inventoryManager?.GetInGameBabySharksRefs() is not { } pets) return;
        foreach (var pet in pets)
        {
            // Looks for a part of the name, so a clone suffix does no harm.
            m_hasFullFireImmunity |= pet.Name.Contains("BabyFireDemon");
            hasBabySealPet |= pet.Name.Contains("BabySeal");
        }
    }

    // ---- what the catalogue says

    private void TakeValues(SharkStats sharks)
    {
        var stats = sharks.CurrentStats;
        boostTank.SetDrain(CalculateBoostDrainPerSecond());
        m_healthPowerMax = sharks.sharkHealth;
        // The maximum is set first, so the run starts with full health.
        healthPower = m_healthPowerMax;
        m_healthDrainPerSecond = sharks.sharkHealthDrainRate;
        m_healthDrainPerSecondGhoulRush = sharks.sharkHealthDrainRateGhoulRush;
        m_baseSpeed = sharks.sharkSpeed;
        m_sharkDamage = sharks.sharkDamage;
        m_bitePower = sharks.sharkBitePower;
        growthFactor = stats.progress.growth;
        // Reads m_growth back, so it must stay below the line that sets the growth.
        GameLogic.sessionStartGrowth = m_growth;
        // UpdateInstantGrowthChange works this out in the same way when the shark grows; change
        // both together.
        m_biteRadius = m_biteRadiusFraction * sharks.sharkSize;
        rush.TakeValues(sharks);
    }

    private void SetIdentity()
    {
        var type = m_sharkType;
        IsMegalodon = type == SharkType.megalodon;
        IsAlien = type == SharkType.alien;
        IsMosasaur = type == SharkType.mosasaur;
        IsXeno = type == SharkType.xeno;
        IsPyro = type == SharkType.pyro;
        IsMoby = type == SharkType.moby;
        IsGhostShark = type == SharkType.ghost;
        IsDino = type == SharkType.dino;
        IsRuroru = type == SharkType.ruroru;
        IsVizizader = type == SharkType.vizizader;
        IsVudivuzed = type == SharkType.vudivuzed;
        IsKraken = type == SharkType.kraken;
        IsZadirevo = type == SharkType.zadirevo;
        IsHammerheadEvolved = type == SharkType.hammerheadEvolved;
        IsRobo = m_isRobo = type == SharkType.robo;
        IsTigerEvolved = type == SharkType.tigerEvolved;
        IsMosasaurEvolved = type == SharkType.mosasaurEvolved;
        IsVizizaderEvolved = type == SharkType.vizizaderEvolved;
        IsXenoEvolved = type == SharkType.xenoEvolved;
        IsAbysvaderEdulved = type == SharkType.abysvaderEdulved;
        // False when there is no catalogue or no entry for this kind.
        IsMegaShark = App.sharkStats.OrNone()?.GetStats(type) is { isMega: true };
        // The portal charges by a rule of its own.
        HasSpecialAbility = ButtonPower.Of(type) is { Button: not UIHudAbility.EType.Portal };
        // Starting from false, the first current that carries the shark counts as a change, and
        // UpdateWaterEffects announces it.
        m_WaterCurrentFlipFlop = false;
        numItemsCollectedThisSession = 0;
        m_isFallingFromSky = true;
    }

    // ---- effects and special parts

    /// <summary>The robot shark's come later, from its own jets.</summary>
    private Emitter? StartBoostBubbles()
    {
        // Asks m_sharkType and not m_isRobo, which SetIdentity sets only later.
        if (m_sharkType == SharkType.robo) return null;
        var nozzle = m_jetPack.Alive() ? m_jetPack.Thing.FindBelow("BubblePoint") : null;
        // Made once with endless life and paused, ready for boosting. Without a nozzle the bubbles
        // leave from the shark itself.
        return Paused(ScaledToShark(
            ParticleManager.SpawnAttached(hasJetPack ? ID.bubbleSphereBoostBig : ID.bubbleSphereBoost, nozzle.OrNone() ?? Thing, float.PositiveInfinity),
            BubbleSize));
    }

    /// <summary>Larger bubbles would hide the food.</summary>
    private const float BubbleSize = 0.28f;

    /// <summary>Sizes an effect by the length of the body.</summary>
    private static Emitter? ScaledToShark(Emitter? emitter, float share = 0.4f)
    {
        // A body of 10 metres gives size 4 at the usual share of 0.4, and 2.8 at BubbleSize.
        // Without a catalogue the effect keeps its own size, and a missing emitter is passed on as
        // it is.
        if (emitter.Alive() && App.sharkStats.Alive()) emitter.Size = share * App.sharkStats.CurrentStats.actualModelSizeMetres;
        return emitter;
    }

    private static Emitter? Paused(Emitter? emitter)
    {
        if (emitter.Alive()) emitter.Pause();
        return emitter;
    }

    private void AddEffects()
    {
        // The shield needs its place before the next line may make it.
        shield.FindPlace();
        // Immunity to ice or electricity alone makes no bubble here.
        if (FireImmunity || ExplosionImmunity || ProjectileImmunity || RoboMineImmunity) InstantiateFireShield();
        if (AccessoryTrail is { } trail) InstantiateTrailFromAccessory(trail);
        if (boostTank.HasBonus) InstantiateBoostTrail();
    }

    private void AssembleRobot()
    {
        if (m_robosharkPropellor.Alive())
        {
            // It turns about its own middle, not about that of the model.
            var pivot = new Thing("PropellerPivot", m_robosharkPropellor.Parent, m_robosharkPropellor.LocalPosition);
            m_robosharkPropellor.Parent = pivot;
        }
        // Not scaled to the body, unlike the bubbles of other sharks.
        m_boostEmitter = Paused(ParticleManager.SpawnAttached(ID.bubbleSphereBoostMassive, Thing.FindBelow("BubblePoint") ?? Thing, float.PositiveInfinity));
        m_tapAction = TapAction.fire;
        launcher.Unload();
        // Only these named parts join the body views and so take the tint; one that is missing is
        // skipped.
        foreach (var part in (string[])["roboshark2", "roboshark-propeller", "roboshark-jet-left", "roboshark-jet-right"])
        {
            if (Thing.FindBelow(part)?.Get<View>() is { } view) m_modelRenderers.Add(view);
        }
    }

    private void FindPowers()
    {
        // The breath may sit below the shark and be inactive, while the parts after it are looked
        // for on the shark itself. What is not found stays empty, and the Alive tests of the power
        // methods rely on that.
        AtomicBreath = Thing.GetBelow<AtomicBreathAbility>(withInactive: true);
        m_heartBeatAbility = Get<HeartBeatAbility>();
        m_ghostSharkAbility = Get<GhostSharkAbility>();
        m_headShield = Get<HeadShield>();
        m_sonicScreamAbility = Get<SonicScreamAbility>();
        m_roarAbility = Get<FearRoar>();
        m_toxicCloudAbility = Get<ToxicCloud>();
        m_inferno = Get<Inferno>();
    }
}
