/*
 * Gives a rival shark hit points and its own judgement of the player, on top of the generic fish.
 * TakeDamage lowers the health and raises OnDamageTaken, IsDead tells whether any is left, and
 * OnBitten and OnDamagedPlayer report defeat or victory to SharkInvadersManager.
 * CheckEvadeOrAttack chooses between flight and chase by facing, distance and a clear line of
 * sight. Health is filled in FirstFrame, so IsDead is true until that has run.
 */
using ZELK;

/// <summary>An invader: a rival shark with hit points, which sees nothing through rock and takes several bites.</summary>
public partial class AIEnemyPlayers : AIGenericFish
{
    private const float m_playerRangeDetection = 0.70710677f, LongestSight = 100;

    [Stored] public float m_maxHealthPoint;

    /// <summary>The shortest time between two bites that count.</summary>
    [Stored] public float m_attackedCooldown = 1;

    [Stored] private float m_damageReceivedMultiplier = 1;

    /// <summary>Set by the place that it comes from.</summary>
    public SharkInvaderSpawner? m_superSharkSpawner;

    public SharkType m_sharkType;

    private float m_currentHealthPoint, m_timeElapsed;

    public event Action? OnDamageTaken;

    public float DamageReceivedMultiplier { get => m_damageReceivedMultiplier; set => m_damageReceivedMultiplier = value; }
    public bool IsDead => m_currentHealthPoint <= 0;

    /// <summary>
    /// Null for an invader whose spawner is missing or gone; such a one fights as usual, but its
    /// wins and losses are not reported.
    /// </summary>
    private SharkInvadersManager.Invader? Invader =>
        m_superSharkSpawner.Alive() ? SharkInvadersManager.Instance.GetSuperShark(m_superSharkSpawner) : null;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        m_currentHealthPoint = m_maxHealthPoint;
    }

    protected override void Frame()
    {
        base.Frame();
        m_timeElapsed += Clock.Delta;
        // The test of the state keeps an invader that is already leaving from being sent off
        // again.
        if (m_state != State.goOutOftheScreen && GameLogic.player is { healthPower: <= 0 }) LeaveScreenAndDie();
    }

    // ---- hit points

    public void TakeDamage()
    {
        // The clock starts at zero with the invader, so bites in its first second do not count
        // either. A bite that is refused does not restart the wait.
        if (m_timeElapsed < m_attackedCooldown || GameLogic.player is not { } shark) return;
        m_timeElapsed = 0;
        // A SharkDamage of 20 with a multiplier of 0.5 takes off 10. Health may fall below zero,
        // which IsDead allows for.
        m_currentHealthPoint -= shark.SharkDamage * m_damageReceivedMultiplier;
        OnDamageTaken?.Invoke();
    }

    public void Kill()
    {
        // Goes past both the cooldown and the multiplier.
        m_currentHealthPoint = 0;
        OnDamageTaken?.Invoke();
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        base.OnBitten(eater, killAccumulator);
        if (Invader is not { } invader) return;
        SharkInvadersManager.Instance.OnGamePlay_SuperSharkLose(invader);
        UIHudManager.Instance?.ShowPlayerKillsInvader(invader);
    }

    protected override void OnDamagedPlayer()
    {
        base.OnDamagedPlayer();
        // Looked at after the base call, when the player's health shows whether this was the
        // deadly bite.
        if (GameLogic.player is { healthPower: <= 0 } && Invader is { } invader)
        {
            SharkInvadersManager.Instance.OnGamePlay_SuperSharkWins(invader);
        }
    }

    protected override void UpdateMedusaStunned()
    {
        if (m_stateTime > m_medusaStunTime && m_animControl.Alive()) m_animControl.PlaySwim(0);
        base.UpdateMedusaStunned();
    }

    // ---- what it makes of the player

    protected override void CheckEvadeOrAttack()
    {
        // Other clips, such as a bite under way, are left to finish before it makes up its mind
        // again.
        if (m_evadeDisableTimer > 0 || ClipNow is not (AnimControl.State.swim or AnimControl.State.turn)) return;
        if (!m_damagePoint.Alive() || GameLogic.player is not { IsCloaking: false } shark) return;
        var eye = m_damagePoint;
        var faces = ZELKUtilities.isFacing(eye, shark.Thing, m_minAttackDot);
        if (m_playerReaction == PlayerReaction.avoid)
        {
            if (faces && Sees(eye, shark, m_seeAttackerDistance)) SetStateEvade(shark.Thing, false);
        }
        else if (IsEnemyAttacker() && shark.CanBeAttacked() && Sees(eye, shark, m_seeVictimDistance)) Hunt(eye, shark, faces);
    }

    private void Hunt(Thing eye, Player shark, bool faces)
    {
        // An invader that attacks from behind holds back while the shark faces it: if it faces the
        // shark too, it flees, otherwise it does nothing. Only when the shark looks elsewhere does
        // it give chase.
        if (m_playerReaction == PlayerReaction.attackFromBehind && ZELKUtilities.isFacing(shark.Thing, eye, m_playerRangeDetection))
        {
            if (ZELKUtilities.isFacing(eye, shark.Thing, m_playerRangeDetection)) SetStateEvade(shark.Thing, true);
        }
        else if (faces) SetStateChase(shark.Thing, true);
    }

    private static bool Sees(Thing eye, Player shark, float reach)
    {
        var way = shark.position - eye.Position;
        if (way.Length() > reach) return false;
        // Land hides the shark only if it is nearer: with the shark 12 away, rock at 8 blocks the
        // view and rock at 15 does not. Triggers are ignored, and land beyond LongestSight is not
        // looked for.
        return !Physics.Ray(eye.Position, way.Unit(), out var land, LongestSight, GameLogic.layerBitDefault, triggers: false)
            || land.Distance >= way.Length();
    }
}
