using State = AnimControl.State;
using TypeID = TypeAttributes.TypeID;

namespace ZELK;

/// <summary>
/// Eating takes two steps: the mouth opens for what will be in reach in a moment, and while it snaps, everything in it is eaten.
/// </summary>
public partial class Player
{
    private const int Obstructions = GameLogic.layerBitDefault | GameLogic.layerBitSolidEnemy;
    private const float InPlane = 2;

    /// <summary>Jaws do not glide from one movement to the next.</summary>
    private const float SnapTime = 0.07f;

    /// <summary>Units that the picture jumps when the jaws close, for the smallest bite and for each shake more.</summary>
    private const float KickOfBite = 0.03f, KickOfShake = 0.03f, HardestKick = 0.15f;

    /// <summary>Vortices also reach what is exactly beside the mouth.</summary>
    private bool BitesSideways => isVortexSuctionActive || App.sharkStats.OrNone()?.GetStats(m_sharkType) is { bitesSideways: true };

    private float BiteReach => isVortexSuctionActive ? m_biteRadius * m_biteRadiusVortexScaleModifier : m_biteRadius;
    private float BitePower => isVortexSuctionActive ? Maths.Clamp01(m_bitePower + m_bitePowerVortexAddModifier) : m_bitePower;

    private readonly List<Collider> inReach = [];
    private readonly SecondMouth secondMouth;

    // ---- the mouth opens

    /// <summary>Looks a moment ahead, and attacks the first thing that will be in reach then.</summary>
    public void CheckStartBiteAttempt()
    {
        if (isInCinematic || PortalController.IsTravelling) return;
        var reach = BiteReach;
        if (m_isBoosting || isJetPackBoosting) reach *= m_biteRadiusBoostModifier;
        var v = velocity;
        var mouth = (mouthPoint.Position + v * m_bitePredictTime).WithZ(position.Z);
        Physics.Overlap(mouth, reach + (v.Length() + m_bitePredictMaxEnemySpeed) * m_bitePredictTime, inReach,
            GameLogic.layerBitsEdible);
        foreach (var collider in inReach)
        {
            if (!collider.Alive()) continue;
            var body = collider.Thing.GetAbove<Body>();
            // Crates and the like have no body: they lie still.
            var victim = body.Alive() ? body.Thing : Util.GetRootPrefab(collider.Thing);
            if (!IsAhead(victim) || !WillReach(collider, body.Alive() ? body.Velocity : Vector3.Zero, mouth, reach)) continue;
            if (victim.Get<Edible>() is not { } edible || !edible.CanBeBitten() || !ClearPathToVictim(victim)) continue;
            Attack(edible);
            return;
        }
    }

    private bool IsAhead(Thing victim)
    {
        var ahead = Vector3.Dot(Thing.Right, victim.Position - position);
        return ahead > 0 || ahead == 0 && BitesSideways;
    }

    private bool WillReach(Collider victim, Vector3 itsVelocity, Vector3 mouth, float reach)
    {
        var box = victim.WorldBounds;
        var middle = box.Centre + itsVelocity * m_bitePredictTime;
        if (MathF.Abs(middle.Z) < InPlane) middle.Z = 0;
        reach += MathF.Max(box.Extents.X, box.Extents.Y);
        return Vector3.DistanceSquared(middle, mouth) < reach * reach;
    }

    private void Attack(Edible edible)
    {
        if (CanWalk && m_isBeached && !IsVizizader && !IsVizizaderEvolved) m_animControl!.PlayAttackOnEarth();
        else
        {
            m_animControl!.PlaySimpleOneShot(State.attack, AnimControl.AnimID.attack, blendTime: SnapTime);
            if (m_sharkVortex.Alive() && m_isBoosting) m_sharkVortex.RequestEnable();
            m_animControl.SetLocalRateScale(m_biteAnimationSpeed);
        }
        if (edible.m_activatesAlienMouth && m_specialAbility == SpecialAbility.alienMouth) RequestAlienMouthAttackAnim();
    }

    public void RequestAlienMouthAttackAnim() => secondMouth.Strike();

    // ---- the jaws close

    /// <summary>Eats whatever lies in the mouth, and shakes what is too large for one bite.</summary>
    public void BiteKill()
    {
        var mouth = mouthPoint.Position.WithZ(0);
        if (Physics.Overlap(mouth, BiteReach, inReach, GameLogic.layerBitsEdible) == 0) return;
        KillAccumulator? kills = null;
        var power = BitePower;
        var shakes = 0;
        var hasRefused = false;
        foreach (var collider in inReach)
        {
            if (!collider.Alive()) continue;
            var victim = Util.GetRootPrefab(collider.Thing);
            if (victim.Get<Edible>() is not { On: true } edible || !edible.CanBeBitten() || !ClearPathToVictim(victim)) continue;
            var type = edible.TypeID;
            var needed = (int)MathF.Ceiling(Maths.Lerp(edible.m_playerShakesMinPower, edible.m_playerShakesMaxPower, power));
            kills ??= new KillAccumulator(mouth, 0, true);
            if (edible.OnBitten(m_eater, victim.Has<Body>() ? Edible.KillStyle.normal : Edible.KillStyle.instakill, kills))
            {
                shakes = Math.Max(Math.Max(shakes, needed), 1);
                OnSwallowed(type);
            }
            else hasRefused = true;
        }
        if (shakes > 0) KickCamera(shakes);
        if (!hasRefused && !IsRuroru) ShakePrey(shakes, power);
        if (kills != null && kills.ProcessKills(true)) OnAttackOther();
    }

    /// <summary>What eating one of this kind does for the shark, be it bitten or only touched.</summary>
    public void OnSwallowed(TypeID type)
    {
        if (m_changeAbility.Alive()) m_changeAbility.OnEnemyBitten(type);
        if (IsWolf && type == TypeID.skyMoon)
        {
            ActivateMoonShield();
            PlayHere(Sfx.sfx_moon_shield);
            SayProudly(ScreenMessage.EPresetStyle.BigInfo, "IG_TEXTPULSE_WERESHARK_SHIELD");
        }
        if ((IsVudivuzed || IsAbysvaderEdulved) && type == TypeID.enemySharkVudivuzed)
        {
            Missions.EventFired(new MissionSystem.ScapeEncounterMissionEvent { Count = 1 });
        }
    }

    private static void KickCamera(int shakes)
    {
        if (GameLogic.gameCamera is not { } camera) return;
        camera.ApplyCameraShake(MathF.Min(KickOfBite + KickOfShake * shakes, HardestKick));
    }

    private void ShakePrey(int shakes, float power)
    {
        if (shakes < 1 || IsSteelScaleActive || m_animControl!.state is State.roar or State.saw || !m_eater.Alive()) return;
        // The pose of a power lasts as long as the power.
        if (m_animControl.state == State.shoot && !BitesWhileHurt) return;
        var patience = Maths.Lerp(m_shakeTimeScaleAtMinPower, m_shakeTimeScaleAtMaxPower, power);
        var seconds = shakes * Eater.GlobalTimePerShake * patience;
        if (seconds <= 0) return;
        m_eater.SetShakeTime(m_isBoosting ? seconds / 2 : seconds);
        m_animControl.PlaySimpleLoop(State.shake, AnimControl.AnimID.shake, blendTime: SnapTime);
        if (IsMoby || IsDino) m_animControl.SetLocalRateScale(2);
    }

    /// <summary>Nothing stands between the mouth and the prey. Some prey can be bitten through what it hides behind.</summary>
    public bool ClearPathToVictim(Thing victim)
    {
        if (victim.Get<MovementControl>() is { m_eatThroughObstructions: true }) return true;
        if (victim.Get<AI>() is { eatThroughObstructions: true }) return true;
        return !Physics.Segment(mouthPoint.Position, victim.Position, Obstructions, triggers: false);
    }

    public void AbortShake() { if (m_eater.Alive()) m_eater.StopShaking(); }

    // ---- kills from afar, and the roar

    /// <summary>Kills in the shark's name what a blast or a crushed boat has hit.</summary>
    public void RemoteKillGameObject(Thing target, KillAccumulator accumulator, bool doublePoints, Edible.DeathCause cause)
    {
        if (!target.Alive()) return;
        var edible = target.GetAbove<Edible>();
        var (isEdible, wasDying) = (edible.Alive(), edible is { isDying: true });
        if (edible.Alive() && !wasDying && !edible.m_projectileHitImmunity)
        {
            edible.DoublePoints = doublePoints;
            edible.CauseOfDeath = cause;
            var type = edible.TypeID;
            edible.OnBitten(m_eater, Edible.KillStyle.instagibs, accumulator);
            if (m_changeAbility.Alive()) m_changeAbility.OnEnemyBitten(type);
        }
        if (isEdible) ParticleManager.EmitBatchedParticle(ParticleManager.ID.bloodTrail, target.Position);
        if (wasDying) return;
        target.TellBelow("OnSelfDestruct", accumulator);
        target.TellAbove("OnSelfDestruct", accumulator);
    }

    /// <summary>From where the player listens, so that it is always heard in full.</summary>
    public void PlayRoar()
    {
        var ears = World.Find<SoundListener>()?.Thing.Position ?? position;
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_SharkRoar, ears);
    }
}
