/// <summary>A small biter that clamps onto the shark and drains it, until its time is up or the shark has shaken it off.</summary>
public abstract class AIHangingBiter : AIGenericFish
{
    private const float SpeedOfClinging = 100;

    [Stored] public float m_hangOnTime = 3, m_totalDrainDamage = 20, m_struggleEscapeSpeedUpRate = 2;

    /// <summary>
    /// Set by a bite that takes hold, cleared by LetGo. While it is true the fish can't be bitten,
    /// laser stunned or frozen.
    /// </summary>
    private bool m_hanging;
    private Thing m_mouthPoint = null!;
    private float m_damageDrainRate = 1, m_hangOnTimer;
    private int m_bitesCount;

    protected abstract Sfx Cry { get; }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        m_mouthPoint = Thing.Child("MouthPoint") ?? Thing;
        // Damage for each second of holding on: 20 over 3 seconds is about 6.7. A shark that
        // struggles shortens the hold and so loses less in total.
        m_damageDrainRate = m_totalDrainDamage / m_hangOnTime;
    }

    protected override void Frame()
    {
        base.Frame();
        // Stone, fire or a blow took it off the shark.
        if (m_hanging && m_state is not (State.idle or State.chase or State.die)) LetGo();
    }

    public override bool CanBeBitten() => !m_hanging && base.CanBeBitten();
    public override bool CanBeLaserStunned() => !m_hanging && base.CanBeLaserStunned();
    public override bool CanBeFrozen() => !m_hanging && base.CanBeFrozen();

    protected override void OnStartLungeAttack() => Surroundings.Play(Cry, Thing.Position);

    protected override void OnDamagedPlayer()
    {
        base.OnDamagedPlayer();
        // A live donutFloat keeps the fish from taking hold. The bite itself still counts, and the
        // fish swims off when its clip ends.
        m_hanging = !GameLogic.player!.donutFloat.Alive();
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.bloodCloud, m_mouthPoint.Position);
    }

    protected override void UpdateAnimation()
    {
        // The && binds first. What stays for the code below is an idle clip in any state, and an
        // attack clip during a chase; the base animates the rest.
        if (ClipNow is not (AnimControl.State.idle or AnimControl.State.attack) || m_state != State.chase && ClipNow != AnimControl.State.idle)
        {
            base.UpdateAnimation();
            return;
        }
        if (m_movementControl.Alive()) m_movementControl.movementSpeedScaleModifier = 1;
        if (ClipNow != AnimControl.State.attack || !m_animControl!.isFinished) return;
        // This comes before m_hanging is read, so that a bite which lands only now can still lead
        // to clinging.
        if (!m_damageOnAnimEvents) CheckInflictAttackDamage();
        if (m_hanging && m_state == State.chase) { SetStateIdle(); return; }
        m_animControl.PlaySwim(0);
        if (m_state == State.chase) SetStateWander();
    }

    /// <summary>
    /// Idle is the state of clinging here: UpdateAnimation enters it after a bite that took hold,
    /// and UpdateIdle then follows the target and drains it.
    /// </summary>
    public override void SetStateIdle()
    {
        base.SetStateIdle();
        SetSpeed(SpeedOfClinging);
        if (m_animControl.Alive()) m_animControl.PlayIdle();
        m_hangOnTimer = m_hangOnTime;
    }

    protected override void UpdateIdle()
    {
        var struggles = GameLogic.player is { struggleFactor: >= 1 };
        // A struggling shark makes the time run 1 + 2 = 3 times as fast, so a hold of 3 seconds is
        // over after 1.
        m_hangOnTimer -= Clock.Delta * (struggles ? 1 + m_struggleEscapeSpeedUpRate : 1);
        if (m_hangOnTimer > 0 && m_targetObject.Alive()) { Cling(m_targetObject); return; }
        LetGo();
        m_evadeDisableTimer = m_evadeLockTime;
        SetStateWander();
    }

    private void Cling(Thing target)
    {
        var place = m_targetIsPlayer ? SkinOf(target) : target.Position;
        if (m_movementControl.Alive()) m_movementControl.MoveTowardsPoint(place, true, m_attackBackwards);
        // A target other than the player is followed but not drained. While the shark can't be
        // attacked the fish stays on it and its time runs on, so that share of the damage is lost.
        if (!m_targetIsPlayer || GameLogic.player is not { } shark || !shark.CanBeAttacked()) return;
        // The rate times the frame's length keeps the drain independent of the frame rate. The
        // last argument is true for the first drain of a hold only, since LetGo sets the count
        // back to 0.
        shark.OnAttackDamage(m_damageDrainRate * Clock.Delta, Thing, ZELK.Player.DamageBlood.none, m_bitesCount == 0);
        m_bitesCount++;
    }

    /// <summary>What the shark touches with is fatter than its head and tail, by this share of its length.</summary>
    private const float Slack = 0.17f;

    /// <summary>Where its mouth meets the shark's body, whichever side it came from: nearer, and the shark would hide it.</summary>
    private Vector3 SkinOf(Thing shark)
    {
        var centre = shark.Position;
        var inwards = (centre - Thing.Position).XY0().Unit();
        // The ray starts outside, one SizeOfShark from the centre on the fish's own side, and runs
        // inwards, so it meets the near side of the body.
        var from = centre - inwards * SizeOfShark;
        // If the ray misses, the skin is taken to lie m_attackClampDistance from the centre.
        var depth = Physics.Ray(from, inwards, out var hit, SizeOfShark, GameLogic.layerBitPlayer, triggers: false)
            ? hit.Distance : SizeOfShark - m_attackClampDistance;
        // This is a place for the fish's own position, so the distance to its mouth is taken off.
        // With a size of 2, a hit at 1.2 and a mouth 0.3 ahead, the depth is 1.2 + 0.34 - 0.3 =
        // 1.24, which is 0.76 from the centre.
        return from + inwards * (depth + SizeOfShark * Slack - Vector3.Distance(Thing.Position, m_mouthPoint.Position));
    }

    private void LetGo()
    {
        (m_hanging, m_bitesCount) = (false, 0);
        if (m_animControl.Alive()) m_animControl.PlaySwim(0);
    }
}
