/// <summary>A cage of divers below a boat. Rams dent it and at last break it; the largest sharks eat it whole.</summary>
public partial class SharkCage : Component
{
    public enum SpawnType { none = -1, filmCrew, tourist, spearGunner }

    private static readonly Vector3 roomOfDiver = new(0.5f, 1.05f, 0.5f);

    private const float JoltIsFelt = 1, HeadOn = 0.5f, FastestSwing = 5;

    /// <summary>For breaking it by ramming.</summary>
    [Stored] public int m_pointsForKilling, m_healthForKilling;

    [Stored] public string m_ropeAttachPointName = "";

    /// <summary>Objects below it: its looks, the undamaged one first, and where its divers stay.</summary>
    [Stored] public string[] m_damageStateNames = [], m_manPointNames = [];

    [Stored] public Thing m_destroyedPrefab = null!, m_debrisSmallPrefab = null!, m_debrisLargePrefab = null!;
    [Stored] public Thing[] m_filmCrewPrefabs = [], m_touristPrefabs = [], m_spearManPrefabs = [];
    [Stored] public SpawnType[] m_spawnTypes = [];

    /// <summary>Speeds of a ram that frightens, that damages by the fraction below, and that takes a whole hit point.</summary>
    [Stored] public float m_minPanicJoltSpeed = 2, m_minJoltSpeed = 5, m_maxJoltSpeed = 10;

    [Stored] public float m_hitPointFractionAtMinJolt = 0.5f, m_minJoltRepeatTime = 1.5f;
    [Stored] public SharkType m_minSharkTypeToDamage = SharkType.reef;
    [Stored] public int m_hitPointsReef = 1, m_hitPointsMako = 1, m_hitPointsHammerhead = 1;
    [Stored] public int m_hitPointsTiger = 1, m_hitPointsGreatWhite = 1, m_hitPointsMegalodon = 1;

    /// <summary>Made so near to the shark, it breaks at once.</summary>
    [Stored] public float m_playerExplodeSpawnDistance = 1;

    public bool m_requestExplode, m_explodeDueToEating;

    private View? m_mainRenderer;
    private Body? m_rigidBody;
    private BoxCollider? m_limits;
    private Thing?[] m_damageStates = [];
    private readonly List<Thing> m_manPoints = [];
    private readonly List<AICageDiver> m_men = [];
    private int m_currentDamageState, m_maxHitPoints;
    private float m_scale = 1, m_hitPointsRemaining, m_joltRepeatTimer, m_recentlyJoltedTimer;
    private bool m_canBeDamaged = true, m_isOver;
    private SharkCageSpawnerData? m_spawnerData;

    /// <summary>For a second after the shark has rammed it.</summary>
    public bool recentlyJolted => m_recentlyJoltedTimer > 0;

    public int damageState => m_currentDamageState;
    public Thing? ropeAttachPoint { get; private set; }

    /// <summary>It breaks in its next frame. Eaten, it has paid already.</summary>
    public void RequestExplode(bool dueToEating) => (m_requestExplode, m_explodeDueToEating) = (true, dueToEating);

    public void OnSelfDestruct(KillAccumulator? killAccumulator) => RequestExplode(Get<Edible>() is { isDying: true });

    protected override void Frame()
    {
        m_joltRepeatTimer = MathF.Max(m_joltRepeatTimer - Clock.Delta, 0);
        m_recentlyJoltedTimer = MathF.Max(m_recentlyJoltedTimer - Clock.Delta, 0);
        KeepDiversInside();
        if (m_requestExplode) Explode();
    }

    /// <summary>The nearest place where neither head nor legs of a diver stick out between the bars.</summary>
    public Vector3 Inside(Vector3 place)
    {
        if (!m_limits.Alive()) return place;
        var room = m_limits.WorldBounds;
        var half = Vector3.Max(room.Extents - roomOfDiver * m_scale, Vector3.Zero);
        return Bounds.Around(room.Centre, half).Nearest(place);
    }

    private void KeepDiversInside()
    {
        if (!m_limits.Alive()) return;
        var room = m_limits.WorldBounds;
        foreach (var man in m_men)
        {
            if (!man.Alive() || !man.On || room.Contains(man.Thing.Position)) continue;
            man.Thing.Teleport(m_manPoints[Dice.Int(0, m_manPoints.Count - 1)].Position);
        }
    }

    /// <summary>A hard ram would swing it out of the water.</summary>
    protected override void AfterFrame()
    {
        if (m_rigidBody.Alive() && m_rigidBody.Velocity.Length() > FastestSwing)
        {
            m_rigidBody.Velocity = Vector3.UnitX * Util.RandMinus1To1();
        }
    }

    // ---- rammed

    protected override void ContactBegan(Contact contact)
    {
        if (m_joltRepeatTimer > 0 || Steering.SharkIn(contact) is not { } shark) return;
        var velocity = shark.preCollisionVelocity;
        if (velocity.Length() < m_minPanicJoltSpeed) return;
        foreach (var touch in contact.Points)
        {
            if (Vector3.Dot(touch.Normal, velocity.Unit()) <= HeadOn) continue;
            OnRammed(velocity.Length());
            return;
        }
    }

    /// <summary>The shark has hit it head on at this speed.</summary>
    public void OnRammed(float speed)
    {
        m_recentlyJoltedTimer = JoltIsFelt;
        if (speed <= m_minJoltSpeed) return;
        m_joltRepeatTimer = m_minJoltRepeatTime;
        if (m_canBeDamaged)
        {
            TakeDamage(Util.Remap(speed, m_minJoltSpeed, m_maxJoltSpeed, m_hitPointFractionAtMinJolt, 1));
            return;
        }
        Surroundings.Play(Sfx.sfx_CageImpactMedium, Thing.Position);
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.SayBeside(Thing, "IG_TEXTPULSE_PLAYER_FAILED_BITE");
    }

    private void TakeDamage(float damage)
    {
        var (whole, look) = ((int)m_hitPointsRemaining, m_currentDamageState);
        m_hitPointsRemaining = MathF.Max(m_hitPointsRemaining - damage, 0);
        if (m_hitPointsRemaining <= 0) { RequestExplode(false); return; }
        var isHard = (int)m_hitPointsRemaining < whole;
        if (isHard) SetDamageStateForCurrentHitPoints();
        if (m_currentDamageState != look) SpawnDebris(large: false);
        Surroundings.Play(isHard ? Sfx.sfx_CageImpactHard : Sfx.sfx_CageImpactMedium, Thing.Position);
    }

    private void SetDamageStateForCurrentHitPoints()
    {
        var (left, most) = ((int)m_hitPointsRemaining, m_maxHitPoints);
        SetDamageState(left >= most ? 0 : left <= Math.Max(most / 3, 1) ? 2 : left <= Math.Max(2 * most / 3, 1) ? 1 : 0);
    }

    private void SetDamageState(int state)
    {
        m_currentDamageState = state;
        for (var i = 0; i < m_damageStates.Length; i++) if (m_damageStates[i].OrNone() is { } look) look.On = i == state;
    }
}
