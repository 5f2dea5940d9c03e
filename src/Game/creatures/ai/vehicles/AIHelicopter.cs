/// <summary>The machine round a pilot: rotors that cut, and a bomb bay. Its nose is its z axis.</summary>
public class AIHelicopter : Component
{
    public enum heliState { flying, exploding }

    private const string Doors = "doors open";
    private const float RotorSpeed = 1440, DoorSpeed = 0.5f;

    /// <summary>Bombs fall while the shark is so near in x, one every so many seconds.</summary>
    [Stored] public float m_dropBombDistanceX = 5, m_dropBombFrequency = 1;

    [Stored] public Thing m_anchorBomb = null!;
    [Stored, Optional("its bay is empty")] public Thing? m_bombPrefab;

    /// <summary>A rotor hurts at once, and again after so many seconds of touching.</summary>
    [Stored] public float m_playerAttackDamage = 1, m_playerAttackTimeOut = 0.5f;

    [Stored] public Thing m_exploderPrefab = null!, m_ColliderMainRotor = null!, m_ColliderTailRotor = null!;
    [Stored] public bool m_dropBombs = true, m_isRC;

    private Thing m_mainRotor = null!, m_tailRotor = null!;
    private heliState m_state;
    private ClipPlayer m_animation = null!;
    private float m_dropBombFreqTimer, m_damageTimer;
    private bool m_doorsOpen;

    /// <summary>Exploding is its end.</summary>
    public heliState state
    {
        get => m_state;
        set
        {
            if (m_state == heliState.exploding) return;
            m_state = value;
            if (value != heliState.exploding) return;
            Get<SoundSource>()?.Stop();
            Templates.Make(m_exploderPrefab, Thing.Position, Thing.Rotation);
            Thing.Remove();
        }
    }

    public bool CanBeLured() => false;

    protected override void FirstFrame()
    {
        var (body, engine) = (Get<Body>()!, Get<SoundSource>()!);
        body.OwnGravity = false;
        body.Kinematic = true;
        m_animation = Thing.GetBelow<ClipPlayer>()!;
        (m_mainRotor, m_tailRotor) = (Thing.FindBelow("helicopter-rotor")!, Thing.FindBelow("helicopter-tail-rotor")!);
        Surroundings.Play(Sfx.sfx_HelicopterBlades, engine);
        if (m_isRC) (engine.Pitch, engine.Volume) = (engine.Pitch * 3, engine.Volume / 4);
        if (Get<DealDamageOnCollision>() is { } hull) hull.DealtDamage += HandleDealDamage;
    }

    protected override void Frame()
    {
        if (App.paused || m_state == heliState.exploding) return;
        var turn = Util.FixAngleDegrees(Clock.Delta * RotorSpeed * (m_isRC ? 2 : 1));
        m_mainRotor.LocalRotation = Quaternion.Normalize(m_mainRotor.LocalRotation * Maths.About(Vector3.UnitZ, turn));
        m_tailRotor.LocalRotation = Quaternion.Normalize(m_tailRotor.LocalRotation * Maths.About(Vector3.UnitX, turn));
        if (m_dropBombs && GameLogic.player is { IsCloaking: true } shark) UpdateBombs(shark.position.X);
    }

    // ---- bombs

    private void UpdateBombs(float sharkX)
    {
        var isOver = MathF.Abs(Thing.Position.X - sharkX) < m_dropBombDistanceX;
        if (isOver != m_doorsOpen) MoveDoors(isOver);
        if (!isOver || (m_dropBombFreqTimer -= Clock.Delta) > 0) return;
        m_dropBombFreqTimer = m_dropBombFrequency;
        if (!m_bombPrefab.Alive()) return;
        Templates.Make(m_bombPrefab, m_anchorBomb.Position.XY0(), Quaternion.Identity).Get<Projectile>()?.Init(Vector3.Zero, 0, false);
        Surroundings.Play(Sfx.sfx_SantaBombDrop, Thing.Position);
    }

    private void MoveDoors(bool open)
    {
        m_doorsOpen = open;
        if (open) m_dropBombFreqTimer = m_dropBombFrequency;
        MoveDoors(m_animation, open, Thing.Position);
    }

    /// <summary>Of a bomb bay, whoever carries it.</summary>
    internal static void MoveDoors(ClipPlayer bay, bool open, Vector3 at)
    {
        bay.Play(Doors, fromStart: true);
        var clip = bay[Doors]!;
        (clip.NormalisedTime, clip.Speed) = open ? (0, DoorSpeed) : (1, -DoorSpeed);
        if (open) Surroundings.Play(Sfx.sfx_CraneRelease, at);
    }

    // ---- its end

    /// <summary>Kills the pilot, who blows it up.</summary>
    public void Kill(Eater? eater, KillAccumulator? killAccumulator, Edible.DeathCause deathCause)
    {
        if (Thing.GetAbove<Edible>() is not { } pilot) return;
        pilot.CauseOfDeath = deathCause;
        pilot.OnBitten(eater, Edible.KillStyle.instagibs, killAccumulator);
    }

    public void HandleDealDamage(int damage, Thing other)
    {
        if (Get<DealDamageOnCollision>() is { } hull) hull.DealtDamage -= HandleDealDamage;
        if (GameLogic.player is not { } shark) return;
        var kills = new KillAccumulator(shark.position, 0, false);
        Kill(shark.eater, kills, Edible.DeathCause.BlownUp);
        kills.ProcessKills(true);
    }

    // ---- rotors

    private bool Cuts(Contact contact, ZELK.Player shark) => !shark.IsMegaShark && !shark.isVortexSuctionActive
        && (contact.OwnCollider.Thing == m_ColliderMainRotor || contact.OwnCollider.Thing == m_ColliderTailRotor);

    protected override void ContactBegan(Contact contact)
    {
        if (Steering.SharkIn(contact) is not { } shark) return;
        if (shark is { isBoosting: true, Unstoppable: true }) HandleDealDamage(0, shark.Thing);
        else if (Cuts(contact, shark)) Chop(shark.Thing, shark);
    }

    protected override void ContactStays(Contact contact)
    {
        if (GameLogic.player is not { } shark || !Cuts(contact, shark)) return;
        if ((m_damageTimer += Clock.Delta) < m_playerAttackTimeOut) return;
        m_damageTimer = 0;
        Chop(contact.Other, shark);
    }

    private void Chop(Thing victim, ZELK.Player shark)
    {
        var isShark = victim == shark.Thing;
        if (isShark) shark.OnAttackDamage(m_playerAttackDamage, Thing, ZELK.Player.DamageBlood.medium, true);
        Surroundings.Play(Sfx.sfx_squelsh2, shark.position);
        if (!isShark && victim.Get<Edible>() is not { m_noBloodOrGibs: false }) return;
        var pieces = App.LowOrMediumDevice || GameLogic.reasonableGore ? 3 : 5;
        ParticleManager.SpawnGibs(GameLogic.extraGore ? 3 * pieces : pieces, victim.Position, GameLogic.extraGore ? 0.8f : 0.2f, 1, true);
    }
}
