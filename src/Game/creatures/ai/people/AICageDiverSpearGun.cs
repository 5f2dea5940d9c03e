/// <summary>A caged diver who never panics: he keeps his aim on the shark and shoots spears.</summary>
public class AICageDiverSpearGun : AICageDiver
{
    /// <summary>He follows the shark for so long, and holds still for up to as long.</summary>
    private const float Tracking = 0.5f;

    [Stored] public Thing? m_spearPrefab;
    [Stored] public float m_spearSpeed = 10, m_spearDamage = 10, m_seePlayerRange = 15;

    /// <summary>Seconds between two shots.</summary>
    [Stored] public float m_noAttackTimeMin = 1, m_noAttackTimeMax = 3;

    /// <summary>
    /// Looked up by name in Wake; without it OnAnimEvent launches no spear.
    /// </summary>
    private Thing? m_muzzlePoint;
    private float m_lockCycleTimer, m_noAttackTimer;

    private bool IsAttacking => m_animControl.state == AnimControl.State.attack;

    protected override void Wake()
    {
        base.Wake();
        m_muzzlePoint = Thing.FindBelow("MuzzlePoint");
        // The first shot comes after 0 to 4.5 seconds by default, so that several gunners do not
        // shoot in step.
        m_noAttackTimer = Util.RandRange(0, 1.5f * m_noAttackTimeMax);
    }

    protected override void Frame()
    {
        if (App.paused) return;
        // Runs ahead of base.Frame, so that the movement there already has this frame's aim.
        UpdateLockOn();
        m_noAttackTimer = MathF.Max(m_noAttackTimer - Clock.Delta, 0);
        base.Frame();
    }

    private void UpdateLockOn()
    {
        var aims = IsAttacking;
        if (!aims && m_state == State.idle)
        {
            // Each round lasts 0.5 to 1 second, and he aims only in its last half second. A draw
            // of 0.8 holds the old aim for 0.3 seconds, then follows the shark for 0.5.
            if ((m_lockCycleTimer -= Clock.Delta) <= 0) m_lockCycleTimer = Util.RandRange(Tracking, 2 * Tracking);
            aims = m_lockCycleTimer < Tracking;
        }
        // The lock stays on while he holds still; only aimingDirection stops being renewed.
        m_movementControl.lockedOn = IsAttacking || m_state == State.idle;
        if (aims && Shark.OrNone() is { } shark) m_movementControl.aimingDirection = (shark.Position - Thing.Position).Unit();
    }

    /// <summary>
    /// Changes the pace alone and leaves m_rotateToMovementDirection untouched, since he turns by
    /// his aim.
    /// </summary>
    protected override void SetMovementControlForFacingForwards(bool on) => SetPace(on);

    protected override void UpdateIdle()
    {
        CheckShoot();
        base.UpdateIdle();
    }

    private void CheckShoot()
    {
        if (IsAttacking || m_noAttackTimer > 0 || GameLogic.player is not { } shark) return;
        if (Vector3.Distance(shark.position, Thing.Position) >= m_seePlayerRange || !shark.CanBeAttacked()) return;
        // This only starts the clip. The spear leaves later, when the clip sends its shoot event
        // to OnAnimEvent, while the pause to the next shot counts from now.
        m_animControl.PlayAttack();
        m_noAttackTimer = Util.RandRange(m_noAttackTimeMin, m_noAttackTimeMax);
    }

    /// <summary>Where others would panic, after a stun or a lure, he takes up his post again.</summary>
    protected override void SetStateEvade(Thing? target)
    {
        m_targetObject = null;
        // In idle nothing happens, so neither a jolt nor the loss of the cage drives him off;
        // without a cage he keeps to m_safePosition.
        if (m_state != State.idle) SetStateIdle();
    }

    protected override void UpdateEvade() { }

    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        if (data.animEvent != AnimControl.AnimEvent.shoot || !m_spearPrefab.Alive() || !m_muzzlePoint.Alive()) return;
        // With no target object held, the spear flies along Thing.Right, the way he has been
        // turned by aiming.
        var direction = m_targetObject.Alive() ? (m_targetObject.Position - Thing.Position).Unit() : Thing.Right;
        var rotation = Maths.About(Vector3.UnitZ, Util.ToAngleDegreesXY(direction));
        var spear = SpawnerManager.Spawn(m_spearPrefab, null, m_muzzlePoint.Position, rotation, 1, -1);
        spear.Get<Projectile>()?.Init(direction * m_spearSpeed, m_spearDamage, false);
        Surroundings.Play(Sfx.sfx_torpidolauch, Thing.Position);
    }
}
