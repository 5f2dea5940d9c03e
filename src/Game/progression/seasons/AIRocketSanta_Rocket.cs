/// <summary>Santa's rocket: it drops bombs on a shark below it, and its flame burns.</summary>
public sealed class AIRocketSanta_Rocket : Component
{
    public enum rocketState { flying, exploding }

    [Stored] public float m_gravityScale = 1, m_buoyancy = 20, m_buoyancyMaxDepth = 20;

    /// <summary>Bombs fall while the shark is so near in x, one every so many seconds.</summary>
    [Stored] public float m_dropBombDistanceX = 5, m_dropBombFrequency = 1;

    [Stored] public Thing m_anchorBomb = null!, m_bombPrefab = null!, m_exploderPrefab = null!;
    [Stored] public float m_playerAttackDamage = 1;
    [Stored] public List<ParticleView> m_thrusters = [];

    private rocketState m_state;
    private bool m_doneFallSplash, m_doorsOpen;
    private float m_dropBombFreqTimer;
    private ClipPlayer m_animation = null!;
    private Thing? m_damageCollisionObj;
    private Body m_cachedRigidbody = null!;

    /// <summary>Exploding is its end.</summary>
    public rocketState state
    {
        get => m_state;
        set
        {
            // Whatever is set after exploding is ignored, so Explode runs once and the rocket
            // cannot fly again.
            if (m_state == rocketState.exploding) return;
            m_state = value;
            if (value == rocketState.exploding) Explode();
        }
    }

    protected override void FirstFrame()
    {
        m_cachedRigidbody = Get<Body>()!;
        m_animation = Thing.GetBelow<ClipPlayer>()!;
        m_damageCollisionObj = Thing.Child("Child/DamageCollision");
        (m_cachedRigidbody.OwnGravity, m_cachedRigidbody.Kinematic) = (false, true);
        Surroundings.Play(Sfx.sfx_JetPackLoop, Get<SoundSource>());
    }

    protected override void Frame() { if (!App.paused && m_state == rocketState.flying) DropBombs(); }

    public void DropBombs()
    {
        // Only the distance in x is compared, not the height. Without a player, or with one that
        // cannot be attacked, the doors close.
        var isOver = GameLogic.player is { } shark && MathF.Abs(shark.position.X - Thing.Position.X) < m_dropBombDistanceX
            && shark.CanBeAttacked();
        // The doors are moved on a change only, or their clip would be started in every frame.
        if (isOver != m_doorsOpen) MoveDoors(isOver);
        // The timer runs down only while the shark is in reach, because the first test cuts off
        // the second.
        if (!isOver || (m_dropBombFreqTimer -= Clock.Delta) > 0) return;
        m_dropBombFreqTimer = m_dropBombFrequency;
        // The bomb starts at z = 0, whatever the anchor's own z.
        Templates.Make(m_bombPrefab, m_anchorBomb.Position.XY0(), Quaternion.Identity);
        Surroundings.Play(Sfx.sfx_SantaBombDrop, Thing.Position);
    }

    private void MoveDoors(bool open)
    {
        m_doorsOpen = open;
        // A full wait starts as the doors open: at 1 second, a shark that passes through in half a
        // second meets no bomb.
        if (open) m_dropBombFreqTimer = m_dropBombFrequency;
        AIHelicopter.MoveDoors(m_animation, open, Thing.Position);
    }

    /// <summary>
    /// Shares the bomb's motion but keeps its own splash flag. It also makes the body movable by
    /// forces, which the first frame had switched off.
    /// </summary>
    public void UpdateFalling() =>
        AIRocketSanta_Bomb.FallAndFloat(m_cachedRigidbody, m_gravityScale, m_buoyancy, m_buoyancyMaxDepth, ref m_doneFallSplash);

    protected override void ContactBegan(Contact contact)
    {
        // Only a touch on the damage collider hurts, not one on the rest of the rocket, and
        // neither a mega shark nor one whose vortex is active is harmed.
        if (Steering.SharkIn(contact) is { IsMegaShark: false, isVortexSuctionActive: false } shark && contact.OwnCollider.Thing == m_damageCollisionObj)
            shark.OnAttackDamage(m_playerAttackDamage, Thing, ZELK.Player.DamageBlood.medium, true);
    }

    private void Explode()
    {
        foreach (var thruster in m_thrusters) thruster.Emits = false;
        Get<SoundSource>()?.Stop();
        // The explosion stands by itself in the scene, so it outlasts the rocket that is removed
        // next.
        Templates.Make(m_exploderPrefab, Thing.Position, Thing.Rotation);
        Thing.Remove();
    }
}
