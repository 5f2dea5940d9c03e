/*
 * Puts an edible into its various stuns and takes it out again. Laser, stone and frost each pass
 * their time to the AI and also note a deadline here; EndForgottenStuns, called from Frame, ends
 * those whose deadline has passed. A hit stun counts down by itself in UpdateHitStun, and a vortex
 * has no deadline but lasts until ResetVortexStun. Stone, frost and poison can end in death
 * through KillForPlayer, whose result tells the caller whether the creature still needs cleaning
 * up.
 */
using ZELK.MissionSystem;
using Effect = ParticleManager.ID;
using TypeID = TypeAttributes.TypeID;

public partial class Edible
{
    /// <summary>
    /// Half a second is added to each deadline so that an AI that ends the state itself gets there
    /// first: a stun of 3 seconds begun at 10 is ended from here only after 13.5.
    /// </summary>
    private const double Grace = 0.5;

    // ---- held and let go by a baby shark

    public void OnStun(Eater? eater) { if (m_ai.Alive()) m_ai.OnStun(eater); }
    public void OnStunEscape(Eater? eater) { if (m_ai.Alive()) m_ai.OnStunEscape(eater); }

    /// <summary>A lure pulls it, or lets go. Neither takes it out of a vortex or a mouth.</summary>
    public void OnLured(Thing? target, bool on) { if (m_ai.Alive() && !m_vortexStunned && !m_isDying) m_ai.OnLured(target, on); }

    // ---- hits

    /// <summary>Knocked out, with stars over the head; no time at all wakes it up.</summary>
    public void OnStunHitStars(float stunTime)
    {
        m_hitStunned = stunTime != 0;
        if (m_ai.Alive()) m_ai.OnStunByHit(stunTime);
        m_hitStunTime = stunTime;
    }

    public void UpdateHitStun()
    {
        // Frame makes the same check before calling; here it keeps a direct call from clearing the
        // flag of one that is not counting down.
        if (m_hitStunTime <= 0) return;
        m_hitStunTime -= Clock.Delta;
        if (m_hitStunTime > 0) return;
        m_hitStunTime = 0;
        m_hitStunned = false;
    }

    /// <summary>Stunned without a tint, but with an effect.</summary>
    public void OnHitStun(float stunTime, Effect fx)
    {
        BeginLaserStun(stunTime);
        // The cloud has no end of its own and is kept in m_poisonCloud so that FinishPoison can
        // switch it off.
        if (fx == Effect.poisonCloud) m_poisonCloud = ParticleManager.SpawnAttached(fx, Thing, float.PositiveInfinity);
        else if (fx != Effect.none) ParticleManager.EmitBatchedParticle(fx, position);
    }

    // ---- lasers and shocks

    private void BeginLaserStun(float stunTime)
    {
        m_laserStunned = true;
        m_laserStunEnds = Clock.Now + stunTime + Grace;
        if (m_ai.Alive()) m_ai.OnLaserStun(stunTime);
    }

    public void OnLaserStun(float stunTime, bool electricShark)
    {
        EndShocksOfHorrorShark();
        BeginLaserStun(stunTime);
        SetLaserMaterial();
        var effect = (electricShark, m_bigLaserStunParticle) switch
        {
            (true, true) => Effect.laserStunBlueLarge,
            (true, false) => Effect.laserStunBlue,
            (false, true) => Effect.laserStunLarge,
            _ => Effect.laserStunSmall,
        };
        // The effect stops a second before the stun, but lasts at least 0.1 seconds: 3 gives 2,
        // and 0.5 gives 0.1.
        ParticleManager.SpawnAttached(effect, Thing, MathF.Max(stunTime - 1, 0.1f));
        if (electricShark) MissionEventManager.Instance.FireShockEdibleEvent(this);
    }

    public void OnLaserStunTimeOut()
    {
        m_laserStunned = false;
        // A dying creature keeps its look, and a poisoned one its blinking tint, which
        // FinishPoison clears later.
        if (!m_isDying && !m_isPoisoned) ClearCustomMaterial();
    }

    /// <summary>Whatever stops the horror shark ends the shocks it gave.</summary>
    private void EndShocksOfHorrorShark()
    {
        if (m_typeID == TypeID.enemySharkHorror && GameLogic.player is { ShockStackingDamage: { } shocks } && shocks.Alive())
        {
            shocks.ClearAllAttacks();
        }
    }

    // ---- turned to stone

    public void OnMedusaStun(float stunTime, bool killOnMedusaStun)
    {
        m_killOnMedusaStun = killOnMedusaStun;
        m_medusaStunEnds = Clock.Now + stunTime + Grace;
        if (m_ai.Alive())
        {
            m_ai.OnMedusaStun(stunTime);
            // Only a creature with an AI counts as stunned. One without merely looks like stone
            // until the deadline, and killOnMedusaStun does not kill it.
            m_medusaStunned = true;
        }
        UseLook(ShaderManager.rockMaterial);
    }

    public void OnMedusaStunTimeOut()
    {
        // Zero means that no stone is pending. It is cleared before the kill is tried, so that
        // EndForgottenStuns does not call this again in the next frame.
        m_medusaStunEnds = 0;
        if (m_medusaStunned && m_killOnMedusaStun && !m_isDying && KillForPlayer()) return;
        m_medusaStunned = false;
        if (!m_isDying) ClearCustomMaterial();
    }

    /// <summary>Poison, stone or frost ends it, in the shark's name.</summary>
    private bool KillForPlayer()
    {
        // The flag is up only while the bite runs, so that OnBitten can tell this death from a
        // real bite.
        m_diesUnbitten = true;
        var hasDied = OnBitten(Surroundings.PlayersEater, KillStyle.instakill, NewKills(position));
        m_diesUnbitten = false;
        return hasDied;
    }

    // ---- frozen

    public virtual void OnFreeze(float freezeTime, bool noSound = false, bool killOnFreeze = false)
    {
        EndShocksOfHorrorShark();
        // The pyro shark is never held in ice: cold kills it, whatever freezeTime and killOnFreeze
        // say.
        if (m_typeID == TypeID.enemySharkPyro) { DieOfCold(); return; }
        if (m_ignited || AIGenericFish is { m_isEnemyIceShark: true }) return;
        m_frozenStunned = true;
        m_freezeEnds = Clock.Now + freezeTime + Grace;
        if (m_ai.Alive()) m_ai.OnFreeze(freezeTime);
        // Freezing it again moves the deadline but makes no second cube, sound or mission event
        // while the first cube is there.
        if (!m_iceCubeChild.Alive() && MakeIce())
        {
            if (!noSound) Surroundings.Play(Sfx.sfx_IceFrozen, position);
            MissionEventManager.Instance.FireFreezeEdibleEvent(this);
        }
        m_killOnFreeze = killOnFreeze;
    }

    private bool MakeIce()
    {
        // Without a player or a prefab there is no cube, yet the creature stays frozen.
        if (GameLogic.player is not { m_iceCubePrefab: { } template } || !template.Alive()) return false;
        m_iceCubeChild = Templates.Make(template, position);
        if (m_iceCubeChild.Get<IceCubeScaler>() is { } scaler)
        {
            scaler.m_positionOffset = m_iceOffset;
            scaler.SetEncapsulatedObj(Thing);
        }
        return true;
    }

    private void DieOfCold()
    {
        if (m_isDying) return;
        // Set before the bite because the creature may be removed as a result, and Removed asks
        // WasKilledByAbility, which reads this flag.
        m_diedWhileFrozenStunned = true;
        var eater = Surroundings.PlayersEater;
        var kills = NewKills(eater.Alive() && eater.mouthPoint is { } mouth ? mouth.Position : position);
        OnBitten(eater, KillStyle.instagibs, kills);
        kills.ProcessKills(true);
        MissionEventManager.Instance.FireFreezeEdibleEvent(this);
    }

    public void OnFrozenTimeOut()
    {
        if (!m_frozenStunned) return;
        // Cleared before anything else, so that a call made during the kill below returns at once.
        m_frozenStunned = false;
        if (m_isDying) return;
        if (m_iceCubeChild.Alive() && m_iceCubeChild.Get<IceCube>() is { } ice) ice.Crack();
        m_iceCubeChild = null;
        if (m_killOnFreeze) KillForPlayer();
    }

    // ---- sucked in

    public void OnVortexStun(bool isVoidMouth)
    {
        EndShocksOfHorrorShark();
        if (m_ai.Alive()) m_ai.OnVortexStun();
        m_vortexStunned = true;
        m_isVoidMouth = isVoidMouth;
        // The colliders may sit on child objects with layers of their own, so changing only the
        // root would leave some of them as they were.
        foreach (var collider in Thing.GetAllBelow<Collider>()) collider.Thing.Layer = GameLayers.PassableEnemy;
    }

    public void ResetVortexStun() => m_vortexStunned = false;

    /// <summary>Not every creature has a mind that ends its states, and not every mind knows all of them.</summary>
    private void EndForgottenStuns()
    {
        // The && binds first: this returns when no timed stun is running, or when the creature is
        // dying.
        if (!m_laserStunned && !m_frozenStunned && m_medusaStunEnds == 0 || m_isDying) return;
        var now = Clock.Now;
        if (m_laserStunned && now > m_laserStunEnds) OnLaserStunTimeOut();
        if (m_frozenStunned && now > m_freezeEnds) OnFrozenTimeOut();
        if (m_medusaStunEnds > 0 && now > m_medusaStunEnds) OnMedusaStunTimeOut();
    }
}
