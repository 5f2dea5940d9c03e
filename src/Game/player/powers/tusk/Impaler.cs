using Behaviour = Edible.ImpaleBehaviour;

/// <summary>The tusk. On the head it skewers what the shark swims into; fired, it flies until it sticks in something.</summary>
public sealed partial class Impaler : Component
{
    private const float TwistDegrees = 720, SecondsOfFlight = 10, SecondsOfRest = 5, SecondsOfFading = 1, SecondsUntilKill = 0.5f;

    /// <summary>The look for a wall goes so far beyond another length.</summary>
    private const float Room = 0.2f;

    /// <summary>Victims hang below this one; it keeps its size while the tusk grows.</summary>
    [Stored] public Thing m_reparentTransform = null!;
    [Stored] public Thing m_impalerStartTransform = null!, m_impalerEndTransform = null!, m_growthTransform = null!;

    /// <summary>What is seen of it.</summary>
    [Stored] public Thing m_shape = null!;

    /// <summary>How fast a victim kicks, over its dying time from 0 to 1.</summary>
    [Stored] public Curve m_deathAnimationSpeedCurveA = null!;
    [Stored] public Collider m_solidCollider = null!, m_impaleCollider = null!;

    /// <summary>It skewers what this shark could eat.</summary>
    [Stored] public SharkType m_impaleGameplaySharkType = SharkType.megalodon;

    /// <summary>How straight the shark must swim at a victim: 1 is dead ahead.</summary>
    [Stored] public float m_impaleDifficulty = 0.5f;
    private Eater? m_eater;
    private Body? m_parentRigidbody, m_cachedRigidbody;
    private float m_impalerLength;
    private bool m_destroyed;

    /// <summary>The one nearest the base comes first.</summary>
    private readonly List<ImpalementData> m_impalementDatas = [];

    [NeverGone] public Body? CachedRigidbody => m_cachedRigidbody.OrNone();
    public Collider SolidCollider => m_solidCollider;

    public float Size
    {
        set
        {
            m_growthTransform.LocalScale = m_shape.LocalScale = new Vector3(value, 1, 1);
            m_growthTransform.LocalRotation = m_shape.LocalRotation = Maths.About(Vector3.UnitX, value * TwistDegrees);
        }
    }

    private bool IsFired => !m_cachedRigidbody.Alive() || !m_cachedRigidbody.Kinematic;

    protected override void Wake() => m_cachedRigidbody = Get<Body>();

    public void Init(Eater eater, Body parentRigidbody) => (m_eater, m_parentRigidbody) = (eater, parentRigidbody);

    // ---- firing

    public Vector3 GetFireDirection() => Thing.Right.XY0().Unit();

    public bool CanFire()
    {
        var way = GetFireDirection();
        // At a wall the tip is inside it, and from there nothing would be in the way.
        return !Physics.Ray(m_impalerStartTransform.Position, way, out _, 2 * m_impalerLength + Room, GameLogic.layerBitDefault, triggers: false);
    }

    public void Fire(float fireSpeed, Vector3 inheritVelocity)
    {
        Thing.Parent = null;
        if (!m_cachedRigidbody.Alive()) return;
        App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_fire_impaler, Thing.Position, true, 0.5f, Dice.Between(0.9f, 1.1f));
        GameLogic.gameCamera?.ApplyCameraShake(0.2f);
        var bubbles = Add<AttachedParticleEmitter>();
        bubbles.ParticlesToEmit = ParticleManager.ID.batchedBubble;
        bubbles.UnderwaterOnly = true;
        bubbles.EmissionRate = 1;
        if (Thing.GetBelow<TrailView>() is { } wake) wake.Grows = true;
        m_solidCollider.On = true;
        (m_cachedRigidbody.Kinematic, m_cachedRigidbody.FreezeRotation) = (false, Axes.XY | Axes.Z);
        Thing.Position = Thing.Position.XY0();
        m_cachedRigidbody.Velocity = inheritVelocity + GetFireDirection() * fireSpeed;
        StartRoutine(EndFlight());
    }

    private IEnumerator EndFlight()
    {
        yield return Wait.Seconds(SecondsOfFlight);
        Destroy(destroyRigidbody: false);
    }

    // ---- meeting somebody

    public bool CanImpale(Edible victim) => victim.m_minSharkType <= m_impaleGameplaySharkType;

    protected override void TriggerEntered(Collider other)
    {
        if (m_destroyed || !m_cachedRigidbody.Alive() || !IsFired && !IsAimedAt(other)) return;
        if (other.Thing.GetAbove<Edible>() is not { isDying: false, CauseOfDeath: not Edible.DeathCause.Skewered } victim) return;
        if (!CanImpale(victim)) return;
        if (IsFired) victim.DoublePoints = true;
        var mine = victim.Get<AIMine>();
        switch (victim.TheImpaleBehaviour)
        {
            case Behaviour.impale: Impale(victim, other); break;
            case Behaviour.kill: InstantKillEdible(victim, mine); break;
            case Behaviour.firedImpaleOnly when IsFired: StickAndKill(victim, mine); break;
        }
        if (!mine.Alive()) TryExplodeImpaledMine();
    }

    private bool IsAimedAt(Collider other)
    {
        if (!m_parentRigidbody.Alive()) return false;
        var lever = m_impaleCollider.Thing.Position - m_parentRigidbody.Thing.Position;
        var motion = m_parentRigidbody.Velocity + Vector3.Cross(m_parentRigidbody.AngularVelocity, lever);
        return Vector3.Dot(motion.Unit(), (other.Thing.Position - m_impalerStartTransform.Position).Unit()) >= m_impaleDifficulty;
    }

    private void StickAndKill(Edible victim, AIMine? mine)
    {
        StickToTransform(victim.Thing);
        Deza.Wait(SecondsUntilKill, () =>
        {
            if (this.Alive() && victim.Alive() && Surroundings.IsInGame) InstantKillEdible(victim, mine);
        });
    }

    // ---- sticking

    protected override void ContactBegan(Contact contact)
    {
        TryExplodeImpaledMine();
        AttemptStickToTransform(contact);
        CheckBreakWalls(contact);
    }

    protected override void ContactStays(Contact contact) => AttemptStickToTransform(contact);

    public void AttemptStickToTransform(Contact contact)
    {
        if (contact.Other.GetAbove<Edible>() is { TheImpaleBehaviour: Behaviour.impale or Behaviour.kill }) return;
        StickToTransform(contact.Other);
    }

    public void CheckBreakWalls(Contact contact)
    {
        if (contact.Other.Tag != "BreakableWall" || contact.Other.GetAbove<BreakWallController>() is not { } wall) return;
        if (!wall.CanBeDestroyed(App.sharkStats.currentShark)) return;
        // The pieces of a broken wall are switched off, and the tusk's load would never burst with them.
        Thing.Parent = null;
        wall.DestroyWall(contact.Point);
    }

    public void StickToTransform(Thing holder)
    {
        if (m_destroyed) return;
        Thing.Parent = holder;
        Destroy(destroyRigidbody: true);
    }

    /// <summary>Its work is over: the load bursts, and it fades away.</summary>
    public void Destroy(bool destroyRigidbody)
    {
        if (m_destroyed) return;
        m_destroyed = true;
        if (destroyRigidbody && m_cachedRigidbody.Alive())
        {
            m_cachedRigidbody.Kinematic = true;
            m_cachedRigidbody.Remove();
        }
        m_solidCollider.Remove();
        m_impaleCollider.Remove();
        ClearImpaler();
        Add<AutoDeleter>().Initialize(new AutoDeleter.SharedData(SecondsOfRest, SecondsOfFading));
    }
}
