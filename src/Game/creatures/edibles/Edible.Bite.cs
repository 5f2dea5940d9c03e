/*
 * Decides what happens when something edible is bitten, blasted or hit, and what the player earns
 * for it. A bite first marks the prey as dying, finds the cause of death and asks whether the
 * eater may have it; a refusal puts both back. An accepted one is paid and counted, and then
 * vanishes, bursts or goes into the mouth, according to the kill style. Payment has to come before
 * that, because it reads the prey's place and state and takes it off its parent. The dying flag,
 * the cause of death and the stun flags are shared by all these steps.
 */
using Area = AreaTransitionManager.Area;
using Effect = ParticleManager.ID;
using TypeID = TypeAttributes.TypeID;

public partial class Edible
{
    /// <summary>
    /// The least blood an eater has left to emit after a bloody bite, and the mouth size at which
    /// effects have their plain size.
    /// </summary>
    private const float LeastBlood = 6, UsualMouth = 2.2f;

    /// <summary>
    /// Something without a mind can be bitten unless its own state forbids it; a mind has the last
    /// word.
    /// </summary>
    public virtual bool CanBeBitten() =>
        !m_isDying && CauseOfDeath != DeathCause.Skewered && !IsForFiredTusksOnly && (!m_ai.Alive() || m_ai.CanBeBitten());

    private bool IsForFiredTusksOnly => m_theImpaleBehaviour == ImpaleBehaviour.firedImpaleOnly;

    /// <summary>What the baby sharks of the playing shark do with it.</summary>
    public BabySharkReaction GetBabySharkReaction()
    {
        // Eating is tested before stunning, so a shark that qualifies for both eats. A limit of
        // none switches its reaction off.
        var shark = Surroundings.PlayingShark;
        if (m_minBabySharkKill != SharkType.none && shark >= m_minBabySharkKill) return BabySharkReaction.eat;
        return m_minBabySharkStun != SharkType.none && shark >= m_minBabySharkStun
            ? BabySharkReaction.stun : BabySharkReaction.none;
    }

    private static KillAccumulator NewKills(Vector3 at) => new(at, 0, false);

    /// <summary>
    /// The one entry of every bite, blast and hit that kills. True when it was eaten; a refused one lives on as before.
    /// </summary>
    public virtual bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator) =>
        OnBittenZELK(eater, killStyle, killAccumulator, at => AllowsBloodAt(at, IsBite(eater, killStyle) ? eater.mouthPoint : null));

    /// <summary>Babies burst what they bite; for all others that is a blast or a blow.</summary>
    private static bool IsBite([NotNullWhen(true)] Eater? eater, KillStyle killStyle) =>
        eater.Alive() && (killStyle != KillStyle.instagibs || eater.isBaby);

    /// <summary>People burst into candy instead of blood.</summary>
    private bool AllowsBloodAt(Vector3 at, Thing? mouth)
    {
        // Asking this has an effect: for a person it emits the candy. So it is asked once per
        // death, and before the test for bloodless prey, which would otherwise suppress the candy.
        if (!IsHuman) return true;
        if (App.particleManager.Alive()) App.particleManager.EmitHumanEatParticle(at, mouth);
        return false;
    }

    private bool IsHuman
    {
        get
        {
            // What has no attributes does not count as a person.
            var attributes = TypeAttributes;
            return attributes.Alive() && attributes.OwnsToSpecie(TypeAttributes.Species.human);
        }
    }

    protected virtual bool OnBittenZELK(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator,
        QZM.BoolVector3 allowsBlood)
    {
        // A second bite on the dying reports success but pays nothing again.
        if (m_isDying || !m_transform.Alive()) return true;
        // Set before anything else is called, so that a bite arriving from within these steps ends
        // at the test above.
        m_isDying = true;
        // Kept because finding the cause overwrites it, and a refused bite must leave no trace of
        // it.
        var before = CauseOfDeath;
        FindCause(eater);
        if (m_isVoidMouth && Util.Rand01() < 0.05f)
        {
            Surroundings.Say(Localization.Get("IG_TEXTPULSE_VUDIVUZED_VOIDMOUTH"), position);
        }
        if (!IsAccepted(eater, killStyle))
        {
            m_isDying = false;
            CauseOfDeath = before;
            return false;
        }
        // This frees the prey from its parent, so it must run before the mouth becomes the new
        // one.
        AwardPointsForKill(eater, killAccumulator);
        CountGarbage();
        switch (killStyle)
        {
            case KillStyle.instakill: Vanish(eater, allowsBlood); break;
            case KillStyle.instagibs: Burst(eater, killAccumulator, allowsBlood); break;
            default: GoIntoMouth(eater, killAccumulator, allowsBlood); break;
        }
        return true;
    }

    private void FindCause(Eater? eater)
    {
        // Later causes win: a drilling player replaces the void mouth, and drilling goes before
        // the horn blade. For any other eater only the void mouth can be set here.
        if (m_vortexStunned && m_isVoidMouth) CauseOfDeath = DeathCause.VoidMouth;
        if (!Surroundings.IsPlayersEater(eater) || GameLogic.player is not { } shark) return;
        if (shark.IsDrilling) CauseOfDeath = DeathCause.Drilled;
        else if (shark.IsHornBladeActive) CauseOfDeath = DeathCause.HornBlade;
    }

    private bool IsAccepted(Eater? eater, KillStyle killStyle)
    {
        // Size matters only to the player's side. A blast without an eater and a bite by another
        // creature are accepted at once.
        if (!eater.Alive() || !eater.isPlayer) return true;
        // Blasts and blows pass whatever the size. Only a real refusal tells the mind of a failed
        // bite, and whether the tusk is no help either.
        if (killStyle != KillStyle.instagibs && IsTooLargeFor(eater))
        {
            if (m_ai.Alive()) m_ai.OnFailedBite(eater, !CanBeSkewered);
            return false;
        }
        // Enemy players take damage with each hit and are accepted only once dead. Until then the
        // hit counts as refused, and the caller restores their state.
        if (m_ai is not AIEnemyPlayers enemy || !enemy.Alive()) return true;
        enemy.TakeDamage();
        return enemy.IsDead;
    }

    /// <summary>What the narwhal cannot bite, its tusk may still get: it needs no bigger shark for that.</summary>
    private bool CanBeSkewered =>
        GameLogic.player is { SharkType: SharkType.narwhal, Ability: NarwhalAbility power } && power.TuskPrefab.CanImpale(this);

    /// <summary>
    /// A gold rush lifts the limit, and so does an eater that may eat this type in particular.
    /// </summary>
    private bool IsTooLargeFor(Eater eater) => m_useMinSharkType && IsTooSmall(m_minSharkType)
        && GameLogic.player is not { IsGoldRush: true } && !eater.CanEatThis(TypeID);

    private void CountGarbage()
    {
        var attributes = TypeAttributes;
        // The boss counts 15 and other garbage 1. The three types named below, when they are not
        // garbage, are reported with 0; everything else is not reported.
        var amount = 0;
        if (attributes.Alive() && attributes.OwnsToSpecie(TypeAttributes.Species.rezGarbage))
        {
            amount = m_typeID == TypeID.rez_trashBoss ? 15 : 1;
        }
        else if (m_typeID is not (TypeID.rez_jellyfish or TypeID.rez_toxicBarrel or TypeID.crabNormal)) return;
        var spawner = m_spawnedObject.Alive() ? m_spawnedObject.spawner : null;
        REZManager.Instance.OnGarbageCollected(spawner.Alive() ? spawner.Thing.Name : null, amount);
    }

    // ---- three ways to go

    private void Vanish(Eater? eater, QZM.BoolVector3 allowsBlood)
    {
        // An invader counts, a thief gives back and a crew misses its man, whatever killed him.
        if (m_diesUnbitten && m_ai.Alive()) m_ai.OnBitten(eater, null);
        // Captured while the object still exists; it is removed at the end of this method.
        if (UIHudManager.Instance is { EdibleVisualiser: { } visualiser }) visualiser.Capture(Thing);
        var at = position;
        if (eater.Alive() && eater.mouthPoint is { } mouth)
        {
            // Effects appear at most 1 away from the mouth: prey 3 away is drawn in to 1, prey 0.5
            // away stays where it is.
            var way = at - mouth.Position;
            at = way.Length() > 1 ? mouth.Position + way.Unit() : at;
        }
        // Stone crumbles and shows neither blood nor candy.
        if (m_medusaStunned) Crumble(at);
        else if (allowsBlood(at) && !m_noBloodOrGibs) Bleed(at);
        SpawnerManager.KillObject(Thing, false);
    }

    /// <summary>Where no blood is shown, the crumbs and bubbles of the bite are.</summary>
    private void Bleed(Vector3 at)
    {
        ParticleManager.EmitBatchedParticle(Effect.bloodCloud, at);
        // A large shark has a large mouth, however small the bite.
        var size = App.sharkStats.Alive() ? Math.Clamp(MathF.Sqrt(App.sharkStats.sharkSize / UsualMouth), 1, 2) : 1;
        // The size is the root of shark size over 2.2, kept between 1 and 2. A shark of 4.95 gives
        // 1.5, and from 8.8 on it stays 2.
        ParticleManager.EmitBatchedParticle(Effect.meshGibs, at, size);
        if (at.Y < 0)
        {
            // Prey that gives hardly any growth leaves plain bubbles; from 0.002 on it is a whole
            // burst.
            ParticleManager.EmitBatchedParticle(m_growthForKilling < 0.002f ? Effect.batchedBubble : Effect.bubbleExplosion, at, size);
        }
    }

    /// <summary>
    /// A growth of 0.01 gives size 1; the limits are reached at 0.005 and 0.015.
    /// </summary>
    private void Crumble(Vector3 at) =>
        ParticleManager.EmitBatchedParticle(Effect.rockCrumbling, at, Math.Clamp(m_growthForKilling * 100, 0.5f, 1.5f));

    private void GoIntoMouth(Eater? eater, KillAccumulator? killAccumulator, QZM.BoolVector3 allowsBlood)
    {
        m_attacker = eater;
        // Hung below the mouth, the prey follows the eater while it is swallowed. Without a mouth
        // it keeps the parent it has.
        if (!m_dontAttachToEater && eater.Alive() && eater.mouthPoint is { } mouth) m_transform.Parent = mouth;
        // Read after the change of parent, so it is measured from the mouth.
        m_dyingLocalPos = m_transform.LocalPosition;
        if (m_rotateToAttackerMouth != RotateToMouthType.no)
        {
            m_dyingLocalRot = m_transform.LocalRotation;
            m_rotateToMouth = true;
            m_dyingFixRot = RotationInMouth(m_dyingLocalRot);
        }
        // Body and colliders are switched off before the mind hears of the bite.
        ShutDownBody();
        if (m_ai.Alive()) m_ai.OnBitten(eater, killAccumulator);
        if (m_medusaStunned) Crumble(position);
        else
        {
            // Nothing is left of a person to swallow.
            if (!allowsBlood(position)) { SpawnerManager.KillObject(Thing, false); return; }
            if (!m_noBloodOrGibs) BleedInto(eater);
        }
        // Stone reaches this too, but a person does not, having been removed above.
        if (GameLogic.extraGore && !GameLogic.reasonableGore) SpawnGibs();
    }

    private void BleedInto(Eater? eater)
    {
        if (eater.Alive())
        {
            // Growth of 0.01 adds 10 litres to what is still to come. A tiny bite of 0.001 adds 1,
            // but the total is raised to at least 6.
            eater.LitresOfBloodToEmit = MathF.Max(eater.LitresOfBloodToEmit + m_growthForKilling * 1000, LeastBlood);
        }
        Bleed(position);
    }

    private Quaternion RotationInMouth(Quaternion now)
    {
        static Quaternion AboutUp(float degrees) => Maths.About(Vector3.UnitY, degrees);
        // Sideways takes the nearer of two sides: prey turned by 200 degrees is 110 away from 90,
        // so it goes to 270. Closest turns round only what is more than 90 degrees off; whatever
        // is left goes in unturned.
        return m_rotateToAttackerMouth switch
        {
            RotateToMouthType.swallowSideways => AboutUp(Maths.AngleBetween(now, AboutUp(90)) > 90 ? 270 : 90),
            RotateToMouthType.swallowHead => AboutUp(180),
            RotateToMouthType.swallowClosest when Maths.AngleBetween(now, Quaternion.Identity) > 90 => AboutUp(180),
            _ => Quaternion.Identity,
        };
    }

    /// <summary>The dead neither swim nor stand in anybody's way.</summary>
    private void ShutDownBody()
    {
        if (Get<Body>() is { } body) body.Kinematic = true;
        // Culling must not take over the body again once it has been shut down here.
        if (m_spawnedObject.Alive()) m_spawnedObject.physicsCull = false;
        ZELK.ZELKUtilities.DisableAllColliders(Thing);
        if (Get<AnimControl>() is { } clips) clips.PlayDie(false);
        if (Get<MovementControl>() is { } mover) mover.On = false;
    }

    private void Burst(Eater? eater, KillAccumulator? killAccumulator, QZM.BoolVector3 allowsBlood)
    {
        // A burst never enters the mouth: the prey stays where it is and is removed at the end.
        ShutDownBody();
        if (m_ai.Alive()) m_ai.OnBitten(eater, killAccumulator);
        var at = position;
        // Stone and the smoke of certain babies replace all the rest, so blood, gibs and a corpse
        // come only in the last case.
        if (m_medusaStunned) Crumble(at);
        else if (eater.Alive() && eater.isBaby && eater.Get<BabyShark>() is { m_smokeWhenKill: true })
        {
            ParticleManager.EmitBatchedParticle(Effect.batSmoke, at);
        }
        else
        {
            if (allowsBlood(at) && !m_noBloodOrGibs) Bleed(at);
            if (GameLogic.extraGore && !GameLogic.reasonableGore) SpawnGibs();
            // Before the removal, since the corpse takes over the place of this object.
            LeaveCorpse(isInMouth: false);
        }
        SpawnerManager.KillObject(Thing, false);
    }

    // ---- what it pays

    /// <summary>Only the player and his baby sharks are paid.</summary>
    public void AwardPointsForKill(Eater? eater, KillAccumulator? killAccumulator)
    {
        // Something killed without an eater pays nothing and is not marked as paid.
        if (!eater.Alive() || !eater.isPlayer) return;
        m_wasPaid = true;
        // Has to come before the points are worked out: the stun ends here, and only what is
        // remembered still doubles them.
        RememberHowItDied();
        if (!m_isGone && Thing.Parent.Alive()) m_transform.Parent = null;
        // What still burns round a dead shark earns nothing, so it is no catch either.
        if (GameLogic.player is { isDead: true }) return;
        var points = GetPointsForKillingInCurrentState();
        var shark = GameLogic.player;
        if (shark.Alive())
        {
            shark.AwardPointsHealthBoostCoinsGemsGrowth(points, m_healthForKilling, m_boostForKilling, m_cash, m_gems, m_growthForKilling);
        }
        // The flag tells bites of the shark itself from those of its babies.
        killAccumulator?.UpdateBiteKills(this, !eater.isBaby);
        AddTimeToArea();
        var at = position;
        if (m_cash > 0) CoinsDealer.Instance.InstantiateCoins(at, m_cash);
        if (m_gems > 0) CoinsDealer.Instance.InstantiateDiamonds(at, m_gems);
        GameLogic.IncrementNumEats(CauseOfDeath);
        if (GameLogic.LiveEventSession is { } session)
        {
            if (TypeAttributes.IsSpecialShark(m_typeID)) session.AddGenericEvent("SPECIAL_SHARK_EATEN", 1);
            session.EndEnemyMinTimeEvent(m_typeID);
        }
        if (m_alwaysMegaBreach) GameLogic.StartMegaBreach(2, true, true);
        SayMultiplier(at);
    }

    /// <summary>Its state is over, but still counts for the points.</summary>
    private void RememberHowItDied()
    {
        // Tested before the flags are cleared, or the laser's looks would stay on the dead.
        if (m_laserStunned) ClearCustomMaterial();
        // An earlier true is kept, so running this twice loses nothing.
        m_diedWhileLaserStunned |= m_laserStunned;
        m_diedWhileFrozenStunned |= m_frozenStunned;
        m_diedWhileIgnited |= m_ignited;
        m_laserStunned = m_frozenStunned = m_ignited = false;
    }

    private void AddTimeToArea()
    {
        // Time is added only in these three areas, and not for prey that has a destination area of
        // its own.
        if (m_areaTransitionDestination != Area.None
            || Surroundings.Area is not (Area.Arctic or Area.VolcanoIsland or Area.Titanic))
        {
            return;
        }
        // A stay without a limit does not get one.
        if (AreaTransitionManager.Instance is { TimeRestriction: > 0 } areas) areas.TimeRestriction += m_areaTransitionTimeBonus;
    }

    private void SayMultiplier(Vector3 at)
    {
        var multiplier = GetStatePointsMultiplier();
        var messages = GameLogic.Messages;
        // An ordinary kill says nothing. The text shows the factors, not the product: 50 points
        // doubled read 50 X2.
        if (multiplier < 2 || !messages.Alive()) return;
        var text = $"{m_pointsForKilling} X{multiplier}";
        Surroundings.Say(messages, text, at, messages.m_explodeColor, messages.m_explodeMaterial);
    }

    /// <summary>
    /// The plain points times the multiplier, so 50 points of frozen prey become 100.
    /// </summary>
    public virtual int GetPointsForKillingInCurrentState() => m_pointsForKilling * GetStatePointsMultiplier();

    /// <summary>What cannot defend itself pays double; what a hunter of the deep eats there, much more.</summary>
    public virtual int GetStatePointsMultiplier()
    {
        // Heights fall on the way down, so being below the depth means a smaller Y, and a depth of
        // 0 switches this off. The hunter's multiplier replaces the doubling and is not added to
        // it.
        if (GameLogic.player is { } shark && shark.m_nocturnHunterDepth != 0 && position.Y < shark.m_nocturnHunterDepth)
        {
            return shark.m_nocturnHunterMultiplier;
        }
        // Reasons do not add up: prey both frozen and burning still pays double. Burning does not
        // count if it despawned that way, but a stun beside it does.
        var isHelpless = m_laserStunned || m_diedWhileLaserStunned || m_frozenStunned || m_diedWhileFrozenStunned
            || (m_ignited || m_diedWhileIgnited) && !m_despawnedWhileIgnited || m_hitStunned;
        return isHelpless || DoublePoints || CauseOfDeath == DeathCause.AtomicBreath ? 2 : 1;
    }
}
