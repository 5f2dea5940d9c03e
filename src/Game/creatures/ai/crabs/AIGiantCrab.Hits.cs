/*
 * Deals the giant crab's blows, takes hits on its weak point and carries out its death. Animation
 * events lead to claw hits, while contacts jolt the shark, wound it or lead to OnHitByPlayer. That
 * method and OnSelfDestruct pass damage to TakeHit, which lowers m_health and sets the flags that
 * UpdateVulnerable reads once the hit clip has ended. Health at zero therefore does not kill the
 * crab by itself: it first goes down into nearlyDead, and only another hit reaches SetStateDie,
 * which leaves the corpse, pays the shark and removes the crab.
 */
using Effect = ParticleManager.ID;

public partial class AIGiantCrab
{
    private const float JoltOfShell = 10, DangerousWindUp = 0.5f, DepthOfDust = -5, MostSpinOfPiece = 150;

    // ---- its blows

    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        // What userData means depends on the event: for damage and miscFX a 1 is the right claw,
        // for sound it is the number of the effect.
        switch (data.animEvent)
        {
            case AnimControl.AnimEvent.damage: CheckInflictAttackDamage(data.userData == 1); break;
            case AnimControl.AnimEvent.sound: Surroundings.Play((Sfx)(int)data.userData, Thing.Position); break;
            case AnimControl.AnimEvent.miscFX: SpawnDeathDust(data.userData == 1); break;
        }
    }

    private void CheckInflictAttackDamage(bool rightHand)
    {
        // The claw is moved to the crab's own depth first, so a swing in front of or behind that
        // plane can still hit.
        if (TouchesShark(ClawPosition(rightHand).WithZ(Thing.Position.Z))) HitPlayer(true);
    }

    private void SpawnDeathDust(bool rightHand)
    {
        var claw = ClawPosition(rightHand);
        var ground = GameLogic.GetGroundHeight(claw.WithZ(Thing.Position.Z), float.PositiveInfinity);
        // A height that is not finite means no ground was found, and then there is no dust.
        if (float.IsFinite(ground)) ParticleManager.EmitBatchedParticle(Effect.dustLarge, new Vector3(claw.X, ground, DepthOfDust));
    }

    /// <summary>
    /// Needs a player. The caller passes false for jolt when the shark has already been thrown back
    /// by the contact itself.
    /// </summary>
    private void HitPlayer(bool jolt)
    {
        var damage = m_attackDamage * (m_downToLastHit ? m_damageScaleOnLastHit : 1);
        GameLogic.player!.OnAttackDamage(damage, Thing, ZELK.Player.DamageBlood.small, true);
        if (jolt) JoltPlayerAway(m_damagePlayerJoltSpeed);
        // UpdateAttack reads this at the end of the series: one hit is enough to keep the weak
        // point closed.
        m_hitPlayer = true;
        Surroundings.Play(Sfx.sfx_GiantCrabAttackHit, Thing.Position);
    }

    private void JoltPlayerAway(float joltSpeed)
    {
        var shark = GameLogic.player!;
        // Diagonally away: to the side on which the shark is, and up from a floor or down from a
        // ceiling.
        shark.ApplyJolt(new Vector3(shark.position.X < Thing.Position.X ? -1 : 1, IsOnCeiling ? -1 : 1, 0).Unit() * joltSpeed, 1);
        // UpdateTimers puts the crab's own layer back when this runs out. Another jolt before then
        // starts the time again.
        m_tempDisablePlayerCollisionTime = m_disablePlayerCollisionTime;
        Thing.Layer = GameLayers.Fish;
    }

    // ---- hits on it

    protected override void ContactBegan(Contact contact)
    {
        if (GameLogic.player is not { } shark) return;
        var isShark = contact.Other == shark.Thing;
        if (!isShark && contact.Other.Tag != "Impaler") return;
        // Each touch by the shark throws it back, also one that hits the weak point.
        if (isShark) JoltPlayerAway(JoltOfShell);
        if (ShouldShowWeakPoint())
        {
            // The shark strikes with its mouth, an impaler at the middle of its contact points.
            // Depth is set to 0 on both sides, so only the distance in the plane of play counts.
            var at = isShark ? shark.mouthPoint.Position.WithZ(0) : MiddleOf(contact);
            var isOnTarget = Vector3.Distance(at, m_weakPointTransform.Position.WithZ(0)) < m_weakPointRadius + shark.biteRadius;
            // The shark must be boosting or be a robot to do harm here; an impaler needs only to
            // be on target.
            if (isOnTarget && (!isShark || shark.isBoosting || shark.isRobo)) OnHitByPlayer();
        }
        else
        {
            // Early in an attack clip the shell itself wounds. This also sets m_hitPlayer, so it
            // counts as a hit of the series.
            if (m_isPlayingAttackAnim && m_animControl.GetCurrentAnimTime(0) < DangerousWindUp) HitPlayer(false);
            if (isShark && shark.isBoosting) Withstand(shark.mouthPoint.Position);
        }
    }

    /// <summary>Whoever rams the shell in vain sees and hears it, and learns what to wait for.</summary>
    private static void Withstand(Vector3 at)
    {
        ParticleManager.EmitBatchedParticle(Effect.hammerShieldImpact, at);
        Surroundings.Play(Sfx.sfx_rocks_impact_1, at);
        if (GameLogic.Messages.OrNone() is { } messages)
            messages.Say(ScreenMessage.EPresetStyle.InfoBlink, "IG_TEXTPULSE_CRAB_SHELL", messages.m_defaultColor, messages.m_defaultMaterial);
    }

    /// <summary>
    /// The mean of the contact points: X of 2 and 4 gives 3. The contact must have at least one
    /// point.
    /// </summary>
    private static Vector3 MiddleOf(Contact contact)
    {
        var sum = Vector3.Zero;
        foreach (var point in contact.Points) sum += point.Point;
        return sum / contact.Count;
    }

    /// <summary>One hit, in whatever state; on a crab that is down it is the death blow.</summary>
    public void OnHitByPlayer()
    {
        // A ray may find it before it has stood up.
        if (m_bossState is BossState.none or BossState.die || GameLogic.player is not { } shark) return;
        if (m_bossState == BossState.nearlyDead) { SetStateDie(); return; }
        // A bite power of 0.5 gives 0.27 of full health with the default limits; powers outside 0
        // to 1 count as the nearer limit.
        var damage = Maths.Lerp(m_damageFromPlayerMin, m_damageFromPlayerMax, Maths.Clamp01(shark.bitePower));
        if (shark.HasCrabFork()) damage *= 2;
        // The first match wins, so the two factors never multiply each other, but either does
        // multiply the fork's: 0.34 * 2 * 4 is 2.72, more than full health.
        if (shark.IsMoby) damage *= m_mobyDamageMultipliers;
        else if (shark.IsMegaShark) damage *= m_megalodonDamageMultiplier;
        TakeHit(damage);
    }

    /// <summary>A blast has reached it.</summary>
    public void OnSelfDestruct(KillAccumulator? killAccumulator)
    {
        // Unlike OnHitByPlayer, a blast needs an open weak point. It then does the strongest basic
        // damage, without the shark's multipliers.
        if (!ShouldShowWeakPoint()) return;
        if (m_bossState == BossState.nearlyDead) SetStateDie(); else TakeHit(m_damageFromPlayerMax);
    }

    private void TakeHit(float damage)
    {
        m_damageFlashAlpha = 1;
        m_health = MathF.Max(m_health - damage, 0);
        // The spawner's data outlives this crab, and FindArena reads the health back from it when
        // the crab returns.
        if (m_spawnerData.Alive()) m_spawnerData.health = m_health;
        m_animControl.PlayHitReact(1);
        // Closes the weak point until the clip ends, and makes UpdateVulnerable wait for that end
        // before it chooses the next state.
        m_isPlayingHitReactAnim = true;
        m_isAboutToDie |= m_health <= 0;
        Surroundings.Play(Sfx.sfx_crabgiant_impact, Thing.Position);
        Announce("IG_TEXTPULSE_MASSIVE_DMG");
        // Compares the damage with the health that is left. With hits of 0.34, 1 falls to 0.66 and
        // the flag stays off; then to 0.32, and it goes on for good.
        m_downToLastHit |= !m_isAboutToDie && damage >= m_health;
    }

    // ---- the death blow

    private void SetStateDie()
    {
        // It is gone only at the end of the frame, and a second blow until then must not pay again.
        Enter(BossState.die);
        GameLogic.StartMegaBreach(2, true, false);
        SpawnCorpse();
        if (GameLogic.player is { } shark) Pay(shark);
        Surroundings.Play(Sfx.sfx_GiantCrabExplosion, Thing.Position);
        // A crab without a spawner has no type to record or report.
        if (m_spawnerData.Alive())
        {
            GiantCrabSpawnerData.ms_lastKilledType = m_spawnerData.m_crabType;
            ZELKAnalytics.ReportEnemyKilled("Crab" + m_spawnerData.m_crabType, ZELKAnalytics.Boss.GiantCrab);
        }
        SpawnerManager.KillObject(Thing, false);
    }

    private void Pay(ZELK.Player shark)
    {
        // Nothing is rolled when no gems are set. The result is kept so that the award and the
        // diamonds shown agree.
        var gems = m_gemsForKilling > 0 && Util.Rand01() <= m_chanceOfGems ? m_gemsForKilling : 0;
        shark.LockGoldRushPoints();
        // Has to stay between the lock and the unlock around it.
        shark.AwardPointsHealthBoostCoinsGemsGrowth(m_pointsForKilling, m_healthForKilling, 0, m_coinsForKilling, gems, m_growthForKilling);
        shark.UnlockGoldRushPoints();
        var kills = new KillAccumulator(shark.mouthPoint.Position, 0, false);
        kills.ProcessNonEdibleKill(Thing, m_pointsForKilling);
        kills.ProcessKills(true);
        if (m_coinsForKilling > 0) CoinsDealer.Instance.InstantiateCoins(Thing.Position, m_coinsForKilling);
        if (gems > 0) CoinsDealer.Instance.InstantiateDiamonds(Thing.Position, gems);
    }

    private void SpawnCorpse()
    {
        if (!m_corpsePrefab.Alive()) return;
        var corpse = SpawnerManager.Spawn(m_corpsePrefab, null, Thing.Position, Thing.Rotation, m_scale, -1);
        // One object for all pieces, handed to each piece's AutoDeleter.
        var life = new AutoDeleter.SharedData(2, 1);
        foreach (var piece in corpse.GetAllBelow<View>()) Fling(piece, life);
        // Only after the loop, in which Fling takes each piece off its parent; before it, the
        // pieces would go with the corpse.
        corpse.Remove();
    }

    private void Fling(View view, AutoDeleter.SharedData life)
    {
        var (piece, way) = (view.Thing, view.Bounds.Centre - Thing.Position);
        piece.Parent = null;
        var body = piece.GetOrAdd<Body>();
        body.OwnGravity = false;
        // Away from the crab's position but never down, and without depth: a piece 3 to the left
        // and 4 below flies along (-0.6, 0.8) at 5 to 15, times the crab's scale.
        body.Velocity = new Vector3(way.X, MathF.Abs(way.Y), 0).Unit() * Util.RandRange(5f, 15f) * m_scale;
        body.AngularVelocity = Dice.OnSphere() * Util.RandRange(-MostSpinOfPiece, MostSpinOfPiece) * Maths.ToRadians;
        piece.Add<AutoDeleter>().Initialize(life);
        ParticleManager.EmitBatchedParticle(Effect.bloodCloud, piece.Position);
        ParticleManager.SpawnAttached(Effect.bubbleStreamLite, piece, Emitter.InfiniteLife);
    }
}
