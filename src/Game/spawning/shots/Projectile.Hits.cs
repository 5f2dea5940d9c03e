/*
 * Decides what a shot does when it enters a trigger or touches something solid. Both callbacks
 * first let the shooter's friends off and ask whether the shark can be hit. Triggers then lead to
 * HitTarget, while a contact ends the flight and branches on m_reaction to ExplodeOn, HitTarget or
 * StickTo. HitTarget hands one KillAccumulator down through Kill and KillEdible and has it
 * processed at the end. StickTo calls Stop, which switches the collider off, before it hurts,
 * freezes, gilds or stuns.
 */
using ZELK;
using TypeID = TypeAttributes.TypeID;

/// <summary>What a shot does to what it meets.</summary>
public partial class Projectile
{
    /// <summary>A shark that eats torpedoes disarms those so near its mouth.</summary>
    private const float DisarmingReach = 4;

    private const float SpeedOffShield = 3;

    /// <summary>How far from the middle of its victim it may stick.</summary>
    private const float StickingDistance = 0.5f;

    /// <summary>
    /// Compares with the shark's own Thing, so a head or fin must first be led back to its body, as
    /// TriggerEntered does.
    /// </summary>
    private static Player? SharkOf(Thing other) => GameLogic.player is { } shark && shark.Thing == other ? shark : null;

    /// <summary>
    /// Only shots of the player's side have friends: the shark and whatever has BabyShark in its
    /// tag.
    /// </summary>
    private bool IsFriend(Thing other) =>
        m_spawnedByPlayer && (SharkOf(other) != null || other.Tag.Contains("BabyShark", StringComparison.Ordinal));

    private bool Is(TypeID type) => m_typeAttributes.Alive() && m_typeAttributes.ID == type;

    protected override void TriggerEntered(Collider other)
    {
        var owner = other.Body.OrNone()?.Thing ?? other.Thing;
        if (!Surroundings.IsInGame || IsFriend(owner) || !m_collideOnPlayer && SharkOf(owner) != null) return;
        // A solid collider is hit whoever owns it; a trigger only when its owner is something that
        // can be killed.
        if (!other.IsTrigger || IsSomebody(owner)) HitTarget(owner);
    }

    /// <summary>It flies through all other triggers: the fire of a blast, the reach of a baby shark, the edge of a place.</summary>
    private static bool IsSomebody(Thing owner) => owner.Has<Edible>() || owner.Has<AIMine>() || owner.Has<AIHelicopter>();

    protected override void ContactBegan(Contact contact)
    {
        var other = contact.Other;
        // IsHarmlessTo also acts: it may disarm the shot or throw it off the shield. It is asked
        // last, and only for the shark. Leaving here keeps m_isMoving as it was.
        if (!Surroundings.IsInGame || IsFriend(other) || SharkOf(other) is { } shark && IsHarmlessTo(shark)) return;
        // Tells AIAccurateProjectile that the flight is over, so its next step goes to Arrive.
        m_isMoving = false;
        if (Is(TypeID.robomissile) && other.Tag == "BreakableWall") BreakWall(other, contact.Points[0].Point);
        switch (m_reaction)
        {
            case Reaction.explode: ExplodeOn(other); break;
            case Reaction.killOnTouch: HitTarget(other); break;
            // Takes the reactions that stick, stun or do both; StickTo tells them apart.
            default: StickTo(other); break;
        }
    }

    // ---- the shark's defences

    private bool IsHarmlessTo(Player shark)
    {
        // Asked before m_collideOnPlayer, so even a torpedo that passes through the shark can be
        // disarmed. Out of reach of the mouth, the rules below still apply.
        if (shark.isTorpedoEater && Is(TypeID.torpedo) && Disarm(shark)) return true;
        if (!m_collideOnPlayer) return true;
        if (!shark.ProjectileImmunity) return false;
        shark.FlashFireShield();
        // Thrown off in a random direction at a speed of 3, still live.
        Thing.Rotation = Debris.AnyRotation();
        if (m_rigidbody.Alive()) m_rigidbody.Velocity = Thing.Forward * SpeedOffShield;
        return true;
    }

    /// <summary>True when it is a dud now, which can be eaten.</summary>
    private bool Disarm(Player shark)
    {
        // Done once, so a second touch does not halve the speed again: 20 becomes 10 and stays so.
        // A dud remains one at any distance.
        if (!m_disarmed && Vector3.Distance(shark.mouthPoint.Position, Thing.Position) < DisarmingReach)
        {
            (Thing.Layer, m_disarmed) = (GameLayers.SolidEdible, true);
            if (m_rigidbody.Alive()) m_rigidbody.Velocity /= 2;
        }
        if (m_disarmed) Surroundings.Play(Sfx.sfx_DeadTorpedoHitRobo, Thing.Position);
        return m_disarmed;
    }

    // ---- exploding

    private static void BreakWall(Thing piece, Vector3 at)
    {
        if (piece.GetAbove<BreakWallController>() is not { } wall || GameLogic.player is not { } shark) return;
        // The kind of shark decides whether the wall gives way, not the strength of the shot.
        if (wall.CanBeDestroyed(shark.SharkType)) wall.DestroyWall(at);
    }

    private void ExplodeOn(Thing other)
    {
        if (m_isSpent) return;
        // A dud, or a shot that spares its surroundings and meets the Default layer, only clangs
        // and stays.
        if (m_disarmed || !m_collideOnEnvironment && other.Layer == GameLayers.Default)
        {
            Surroundings.Play(Sfx.sfx_CageImpactHard, Thing.Position);
            return;
        }
        if (!m_DontDestroyOnCollision) ExplodeForShooter();
        // Also runs for a shot that outlasts its collisions; an empty text is not said.
        if (m_showObjectStrings && Get<ObjectStrings>()?.StrSingleKill(false, false, false, -1) is { Length: > 0 } quip)
        {
            Surroundings.Say(quip, Thing.Position);
        }
    }

    // ---- killing

    private void HitTarget(Thing other)
    {
        var kills = new KillAccumulator(Thing.Position, 0, false);
        var hasKilled = Kill(other, kills);
        if (!hasKilled) Surroundings.Play(Sfx.sfx_CageImpactHard, Thing.Position);
        // Comes after the kill, when the accumulator has been handed to the victim, and also when
        // nothing died.
        kills.ProcessKills(m_showObjectStrings);
        if (hasKilled)
        {
            m_CurrentKillCount++;
            GameLogic.LiveEventSession?.AddGenericEvent(m_prefabName, 1);
        }
        // Does not depend on a kill: a shot with an effect goes off here even when it only
        // clanged.
        if (m_effectPrefab.Alive()) ExplodeForShooter();
    }

    private bool Kill(Thing other, KillAccumulator kills)
    {
        if (other.Get<AIMine>() is { } mine) mine.Explode(false, true);
        else if (other.Get<AIHelicopter>() is { } helicopter) helicopter.Kill(Surroundings.PlayersEater, kills, Edible.DeathCause.BlownUp);
        else return other.Get<Edible>() is { } edible && KillEdible(edible, kills);
        // Reached only for mines and helicopters. KillEdible does its own count, so one kill costs
        // one life.
        ReduceLifeCount();
        return true;
    }

    private bool KillEdible(Edible edible, KillAccumulator kills)
    {
        edible.On = true;
        edible.OnBitten(Surroundings.PlayersEater, Edible.KillStyle.instagibs, kills);
        if (GameLogic.player is { } shark) Bleed(shark);
        ReduceLifeCount();
        // Cages break without a text. For AIAccurateProjectile this call is what sets off
        // OnShowText.
        if (edible.TypeID is not (TypeID.sharkCageLarge or TypeID.sharkCageSmall)) ShowText(Thing.Position);
        return true;
    }

    private void Bleed(Player shark)
    {
        // The cloud appears at the shark, even when the victim is something else.
        if (m_damageBlood != Player.DamageBlood.none) ParticleManager.EmitBatchedParticle(ParticleManager.ID.bloodCloud, shark.position);
    }

    // ---- sticking and stunning

    private void StickTo(Thing other)
    {
        // Head and body of the shark may both be touched in one step.
        if (Get<Collider>() is { On: false }) return;
        // Comes first, because the check above relies on the collider being off at the next touch.
        Stop(other);
        var edible = other.Get<Edible>();
        if (SharkOf(other) is { } shark) Hurt(shark);
        else if (m_spawnedByPlayer && m_coldTime > 0 && edible.Alive() && edible.CanBeFrozen()) edible.OnFreeze(m_coldTime, false, m_coldDamage > 0);
        if (m_convertIntoGold && edible.Alive() && edible.CanBeConvertedIntoGold()) edible.ConvertToGoldForced();
        if (m_reaction != Reaction.stick) Stun(edible);
        // Only the height is taken from StickPoint; without such a point the shot stays where Stop
        // left it.
        if (m_reaction != Reaction.stickAndStun || other.FindBelow("StickPoint") is not { } point) return;
        Thing.LocalPosition = Thing.LocalPosition.WithY(point.LocalPosition.Y);
        Thing.LocalRotation = Maths.About(Vector3.UnitZ, 270);
    }

    private void Stop(Thing other)
    {
        // Physics must no longer move it, or it would drift away from what it sticks to.
        if (m_rigidbody.Alive()) m_rigidbody.Kinematic = true;
        if (Get<Collider>() is { } collider) collider.On = false;
        Streak(false);
        // The middle of the land is far from where it was hit, so there it stays where it is.
        if (m_reaction == Reaction.Stun || other.Has<LandCollider>()) return;
        Thing.SetParent(other, keepWorldPose: true);
        // Pulled in along its own direction: a local place of (0, 2, 0) becomes (0, 0.5, 0), while
        // one nearer than 0.5 is kept.
        if (Thing.LocalPosition.Length() > StickingDistance) Thing.LocalPosition = Thing.LocalPosition.Unit() * StickingDistance;
    }

    /// <summary>What sticks flies no more: it would draw the way of its victim.</summary>
    private void Streak(bool on)
    {
        foreach (var trail in Thing.GetAllBelow<TrailView>())
        {
            trail.Clear();
            trail.Grows = on;
        }
    }

    private void Hurt(Player shark)
    {
        shark.OnAttackDamage(m_damage, Thing, m_damageBlood, true);
        Bleed(shark);
        if (m_coldDamage != 0) shark.OnIceTouch(m_coldDamage, m_coldTime, IceMineExplosion.Tint, null, m_FreezePlayer, "");
        // Pushes along the direction that the shot had at its start, not the one at impact.
        if (!shark.Unstoppable) shark.ApplyJolt(m_initialDirection * m_joltSpeed, 1);
        if (!m_DontDestroyOnCollision) EndBubbles();
    }

    private void Stun(Edible? edible)
    {
        // Fired before the checks, so it counts even when what was hit cannot be stunned or is no
        // Edible.
        ZELK.MissionSystem.MissionEventManager.Instance.FireStunEvent(1);
        if (!edible.Alive() || !edible.CanBeStunnedByHit()) return;
        edible.OnStunHitStars(m_stunTime);
        // The victim is stunned already; without an effect, or without StunStars on it, only the
        // stars are missing.
        if (!m_effectPrefab.Alive() || Templates.Make(m_effectPrefab).Get<StunStars>() is not { } stars) return;
        stars.Init(m_stunTime, edible.Thing);
        stars.Thing.Teleport(edible.Thing.Position);
    }
}
