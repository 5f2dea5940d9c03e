/*
 * Turns what happens to the fish into changes of state, and chooses whom it flees, hunts and
 * bites. The handlers called from outside enter a state first and set the clip rate after it.
 * While the fish wanders, CheckEvadeOrAttack weighs the player first and looks at other fish only
 * if that left it wandering. A chase begun here is steered by UpdateChase, and its bite lands in
 * CheckInflictAttackDamage, called either by a clip event or at the end of the attack clip, as
 * m_damageOnAnimEvents decides. All of this rests on m_state and m_targetObject, which the other
 * methods of the class share.
 */
using Boss = ZELKAnalytics.Boss;
using TypeID = TypeAttributes.TypeID;

public partial class AIGenericFish
{
    /// <summary>
    /// Radius round the camera, measured without depth, within which fish take notice of each
    /// other.
    /// </summary>
    private const float ChainReach = 5;

    // ---- what happens to it

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        // From here on other fish pass it over, because LookRoundForOthers skips the dying.
        SetStateDie();
        if (Get<Edible>() is { } edible) ReportSpecialKill(edible.TypeID);
    }

    private static void ReportSpecialKill(TypeID type)
    {
        var (name, boss) = type switch
        {
            TypeID.enemySharkDino => ("Dino", Boss.Leo),
            TypeID.enemySharkVizizader => ("Vizizader", Boss.Vizizader),
            TypeID.enemySharkVudivuzed => ("Vudivuzed", Boss.Vudivuzed),
            TypeID.enemySharkKraken => ("Kraken", Boss.Kraken),
            TypeID.enemySharkZadirevo => ("Zadirevo", Boss.Zadirevo),
            TypeID.enemySharkRuroru => ("Ruroru", Boss.Ruroru),
            TypeID.enemySharkZombie => ("ZombieShark", Boss.Zombie),
            TypeID.enemySharkMegalodon => ("Meg", Boss.Megalodon),
            TypeID.enemySharkAlien => ("BigDaddy", Boss.BigDaddy),
            _ => ("", Boss.None),
        };
        // The baby seal has a report of its own and therefore no entry in the table; types found
        // in neither place are not reported.
        if (type == TypeID.babySeal) ZELKAnalytics.ReportBabyBossKilled(Boss.BabySeal);
        else if (name != "") ZELKAnalytics.ReportEnemyKilled(name, boss);
    }

    public override void OnFailedBite(Eater? eater, bool showNeedBiggerSharkHud)
    {
        var messages = GameLogic.Messages;
        if (!showNeedBiggerSharkHud || !messages.Alive()) return;
        messages.SayBeside(Thing, "IG_TEXTPULSE_PLAYER_FAILED_BITE");
    }

    private void SetClipRate(float rate) { if (m_animControl.Alive()) m_animControl.SetLocalRateScale(rate); }

    public override void OnStun(Eater? eater)
    {
        // The state comes before the rate, here and in the stuns below: on leaving another stun
        // Enter sets the rate to 1, and would wipe out a rate set earlier.
        SetStateStunned();
        SetClipRate(3);
    }

    public override void OnStunEscape(Eater? eater)
    {
        SetClipRate(1);
        // With no living player the target is null, and UpdateEvade goes over to wandering in the
        // next frame.
        SetStateEvade(GameLogic.player is { } shark && shark.Alive() ? shark.Thing : null, false);
    }

    public override void OnLaserStun(float stunTime)
    {
        SetStateLaserStunned(stunTime);
        SetClipRate(3);
    }

    public override void OnStunByHit(float stunTime) => SetStateHitStunned(stunTime);
    public override void OnVortexStun() => SetStateVortexStunned();

    public override void OnFreeze(float freezeTime)
    {
        if (m_isEnemyIceShark) return;
        SetStateFrozen(freezeTime);
        SetClipRate(0);
    }

    public override void OnMedusaStun(float stunTime)
    {
        SetStateMedusaStunned(stunTime);
        SetClipRate(0);
    }

    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator)
    {
        SetStateIgnited(igniteTime);
        SetClipRate(0);
    }

    public override void OnLured(Thing? target, bool on)
    {
        if (on) SetStateLure(target);
        else SetStateWander();
    }

    public override void OnCollReactBounce()
    {
        // Leaving through SetStateWander also starts the lock time, so the fish does not turn
        // straight back to what it bumped into while hunting or fleeing.
        if (m_state is State.evade or State.chase) SetStateWander();
        if (m_runningHome) return;
        m_runningHome = true;
        // Full weight for home; UpdateWander lets it fade once the fish has arrived.
        m_runningHomeBlend = 1;
    }

    /// <summary>
    /// In the middle of a lunge it cannot be bitten. The exact comparison works because TryAttack
    /// assigns this very field, and any state that sets another speed makes the fish vulnerable
    /// again.
    /// </summary>
    public override bool CanBeBitten() =>
        !(m_lungeAttack && m_movementControl.Alive() && m_movementControl.movementSpeed == m_lungeAttackSpeed)
            && base.CanBeBitten();

    public override bool IsEnemyAttacker() => m_playerReaction is PlayerReaction.attack or PlayerReaction.attackFromBehind;

    public void SaveEnemyData() => m_enemyOriginalData = new SAIData(m_playerReaction, m_seeVictimDistance, m_evadeLockTime);
    /// <summary>
    /// Puts back what the last SaveEnemyData stored, so that call has to come first.
    /// </summary>
    public void ResetEnemyData() => (m_playerReaction, m_seeVictimDistance, m_evadeLockTime) = m_enemyOriginalData;

    // ---- whom it hunts, and from whom it flees

    protected virtual void CheckEvadeOrAttack()
    {
        // Only a swimming or turning fish reacts, so a bite or a shake is not broken off. Without
        // an AnimControl ClipNow is none, and the fish reacts to nobody here.
        if (m_evadeDisableTimer > 0 || ClipNow is not (AnimControl.State.swim or AnimControl.State.turn)) return;
        var shark = GameLogic.player;
        if (shark.Alive())
        {
            // A cloaked player ends the whole check, the look round for other fish included.
            if (shark.IsCloaking) return;
            ReactTo(shark);
        }
        // ReactTo may just have begun a chase or a flight, and that goes before the food chain.
        if (m_state == State.wander && m_foodChainPosition != FoodChainPosition.ignore && IsNearCentre(Thing.Position))
        {
            LookRoundForOthers();
        }
    }

    private void ReactTo(ZELK.Player shark)
    {
        var distance = Vector3.DistanceSquared(shark.position, Thing.Position);
        // Nearness alone makes it flee. To attack, it must also be allowed to harm the player and
        // be facing it, unless it attacks backwards.
        if (m_playerReaction == PlayerReaction.avoid)
        {
            if (distance < m_seeAttackerDistance * m_seeAttackerDistance) SetStateEvade(shark.Thing, false);
        }
        else if (m_playerReaction == PlayerReaction.attack && distance < m_seeVictimDistance * m_seeVictimDistance
            && shark.CanBeAttacked()
            && (m_attackBackwards || ZELK.ZELKUtilities.isFacing(Thing, shark.Thing, m_minAttackDot)))
        {
            SetStateChase(shark.Thing, true);
        }
    }

    /// <summary>Fish hunt each other where the player looks, and nowhere else.</summary>
    private static bool IsNearCentre(Vector3 at) => (GameCamera.position - at).XY().LengthSquared() < ChainReach * ChainReach;

    /// <summary>
    /// One list for all fish, which spares a new one at each look. Its contents hold only until the
    /// next call of FishAround, so nobody may keep it.
    /// </summary>
    private static List<Collider> ms_around = [];

    private List<Collider> FishAround()
    {
        if (m_shoalObject is { evadeList: { } shared }) return shared;
        ms_around.Clear();
        // The larger of the two ranges, so that one query serves both predators and prey; the
        // caller then applies each range by itself.
        Physics.Overlap(Thing.Position, MathF.Max(m_seeAttackerDistance, m_seeVictimDistance), ms_around, GameLogic.layerBitFish);
        return ms_around;
    }

    private void LookRoundForOthers()
    {
        var own = Thing.Position;
        AIGenericFish? predator = null, prey = null;
        // Both limits begin at the range of sight and shrink to the nearest find. With a range of
        // 6 the limit is 36; a predator at 5 lowers it to 25, and only a closer one replaces it.
        var predatorDistance = m_seeAttackerDistance * m_seeAttackerDistance;
        var preyDistance = m_seeVictimDistance * m_seeVictimDistance;
        foreach (var collider in FishAround())
        {
            if (!collider.Alive() || !IsNearCentre(collider.Thing.Position) || OwnerOf(collider) is not { } other) continue;
            // Equal rank is passed over, which also rules out the fish itself when the query finds
            // its own collider.
            if (other.m_foodChainPosition == FoodChainPosition.ignore || other.m_foodChainPosition == m_foodChainPosition
                || other.m_state == State.die)
            {
                continue;
            }
            var distance = Vector3.DistanceSquared(other.Thing.Position, own);
            // The order of the FoodChainPosition values decides: the higher one eats the lower.
            if (other.m_foodChainPosition > m_foodChainPosition)
            {
                if (distance < predatorDistance) (predator, predatorDistance) = (other, distance);
            }
            else if (distance < preyDistance && IsAhead(other)) (prey, preyDistance) = (other, distance);
        }
        // Fleeing goes before hunting. The second argument says whether the predator is already
        // after this very fish, in which case it leaves its shoal to escape.
        if (predator.Alive()) SetStateEvade(predator.Thing, predator.m_state == State.chase && predator.m_targetObject == Thing);
        else if (prey.Alive()) SetStateChase(prey.Thing, false);
    }

    private static AIGenericFish? OwnerOf(Collider collider) =>
        (collider.Body.OrNone() is { } body ? body.Thing : collider.Thing.Root).Get<AIGenericFish>();

    /// <summary>
    /// Ahead means along its velocity, not its rotation; without a body it finds no prey.
    /// </summary>
    private bool IsAhead(AIGenericFish other) =>
        m_rigidbody.Alive() && Util.DotFacingPoint(Thing.Position, m_rigidbody.Velocity, other.Thing.Position) > m_minAttackDot;

    // ---- its bite

    public virtual void OnAnimEvent(AnimControl.AnimEventData data)
    {
        if (m_damageOnAnimEvents && data.animEvent == AnimControl.AnimEvent.damage) CheckInflictAttackDamage();
    }

    /// <summary>The jaws close: who is between them?</summary>
    protected void CheckInflictAttackDamage()
    {
        // Sent before any test, so listeners hear of every snap, even one that misses.
        Thing.Tell("BitTarget");
        // Asked again here because a clip event can arrive after the chase has ended.
        if (m_state != State.chase || !m_targetObject.Alive() || m_targetObject.Get<Collider>() is not { } body) return;
        var jaws = m_damagePoint.Alive() ? m_damagePoint.Position : Thing.Position;
        var shark = GameLogic.player;
        var isPlayer = shark.Alive() && m_targetObject == shark.Thing;
        // Ruroru is measured by the distance from its position to the jaws, any other target by
        // whether a box round the jaws meets its collider's bounds.
        var hits = isPlayer && shark!.IsRuroru
            ? Vector3.DistanceSquared(m_targetObject.Position, jaws) <= m_damagePointRadius * m_damagePointRadius
            : Bounds.Around(jaws, new Vector3(m_damagePointRadius)).Overlaps(body.WorldBounds);
        if (!hits) return;
        if (isPlayer) BitePlayer(shark!);
        else if (m_targetObject.Get<Edible>() is { } edible && edible.CanBeBitten()) BiteKillTarget(edible);
    }

    private void BitePlayer(ZELK.Player shark)
    {
        // The damage comes first, because OnDamagedPlayer reads the health that is left and sends
        // the fish away if there is none.
        shark.OnAttackDamage(m_playerAttackDamage, Thing, m_damageBlood, true);
        Surroundings.Play(Sfx.sfx_scuba_knife_attack, Thing.Position);
        JoltPlayer();
        OnDamagedPlayer();
    }

    protected void JoltPlayer()
    {
        if (m_damagePlayerJoltSpeed <= 0 || GameLogic.player is not { } shark || !shark.Alive()) return;
        shark.ApplyJolt((shark.position - Thing.Position).Unit() * m_damagePlayerJoltSpeed, 1);
    }

    protected virtual void OnDamagedPlayer() { if (GameLogic.player is { healthPower: <= 0 }) LeaveScreenAndDie(); }

    protected virtual void OnStartLungeAttack() { }

    /// <summary>Small prey is gone at once, tough prey is shaken.</summary>
    protected virtual void BiteKillTarget(Edible edible)
    {
        if (!m_eater.Alive())
        {
            edible.OnBitten(null, Edible.KillStyle.instakill, null);
            return;
        }
        // Read before the bite, which may change the prey. At 0 it dies at once; at 3 it is bitten
        // normally and shaken for three times GlobalTimePerShake; a negative number gives a normal
        // bite without shaking.
        var shakes = edible.m_playerShakesMinPower;
        edible.OnBitten(m_eater, shakes == 0 ? Edible.KillStyle.instakill : Edible.KillStyle.normal, null);
        if (shakes <= 0) return;
        m_eater.SetShakeTime(shakes * Eater.GlobalTimePerShake);
        if (m_animControl.Alive()) m_animControl.PlayShake();
    }
}
