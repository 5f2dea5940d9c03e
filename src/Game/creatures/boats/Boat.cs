/// <summary>
/// The hull of a boat: its engine hums, it makes room for itself, and the largest sharks smash it by touching it.
/// </summary>
public sealed class Boat : Component
{
    private const int FramesOfMakingRoom = 2;
    private const float EjectPause = 1, LoudShare = 0.5f;

    /// <summary>Upward speeds of a ram: that jolts, that throws people off, and that counts at most.</summary>
    [Stored] public float m_minJoltSpeed, m_minEjectSpeed = 5, m_maxJoltSpeed = 6;

    /// <summary>Jolted higher than this, it takes no further jolt for so long.</summary>
    [Stored] public float m_joltLockHeight = 1, m_joltLockTime = 1;

    [Stored] public SharkType m_minSharkTypeToEject = SharkType.tiger, m_minSharkToBreak = SharkType.megalodon;
    [Stored] public bool m_playImpactSounds;

    private bool m_ejectedChildren, m_joltLocked;
    private float m_joltSpeed, m_joltLockTimer, m_resetEjectTimer;
    private Body m_rigidbody = null!;
    private Spawner? m_spawner;
    private int m_numFrames;
    private SoundSource m_engineAudioSource = null!;
    private TriggerBossCam? m_triggerBossCam;

    protected override void Wake()
    {
        m_rigidbody = Get<Body>()!;
        m_triggerBossCam = Get<TriggerBossCam>();
        m_engineAudioSource = Steering.AddEngine(Thing);
    }

    protected override void FirstFrame() => m_spawner = Get<SpawnedObject>()?.spawner;
    protected override void SwitchedOn() => Surroundings.Play(Sfx.sfx_BoatEngine, m_engineAudioSource);
    protected override void SwitchedOff() { if (m_engineAudioSource.Alive()) m_engineAudioSource.Stop(); }

    protected override void Frame()
    {
        if (App.paused) return;
        m_numFrames++;
        UpdateJolt();
        if (m_triggerBossCam.Alive()) m_triggerBossCam.On = !(m_spawner.Alive() && m_spawner.allChildrenDead);
    }

    protected override void ContactBegan(Contact contact)
    {
        MakeRoom(contact.Other);
        if (contact.Other.Tag != "Player" || GameLogic.player is not { } shark) return;
        if (shark.SharkType < m_minSharkToBreak || Get<Edible>() is not { } edible) return;
        var kills = new KillAccumulator(Thing.Position, 0, false);
        edible.OnBitten(shark.eater, Edible.KillStyle.instagibs, kills);
        // A fishing boat has its words from its own mind.
        kills.ProcessKills(showObjectStrings: !Thing.Has<AIFishingBoat>());
        shark.velocity = shark.preCollisionVelocity;
    }

    protected override void ContactStays(Contact contact) => MakeRoom(contact.Other);

    /// <summary>Whoever swam where it appeared would be stuck in it.</summary>
    private void MakeRoom(Thing other)
    {
        if (m_numFrames > FramesOfMakingRoom || other.Layer != GameLayers.Fish || other.Parent.Alive()) return;
        if (other.Get<Edible>() is not { isDying: true }) SpawnerManager.KillObject(other, true);
    }

    // ---- rammed from below

    private void UpdateJolt()
    {
        m_joltLockTimer = MathF.Max(m_joltLockTimer - Clock.Delta, 0);
        if (m_joltLockTimer <= 0 && Thing.Position.Y < 0) m_joltLocked = false;
        if (m_joltSpeed > 0)
        {
            (m_rigidbody.Velocity, m_joltSpeed) = (Vector3.UnitY * m_joltSpeed, 0);
            if (Thing.Position.Y > m_joltLockHeight) (m_joltLocked, m_joltLockTimer) = (true, m_joltLockTime);
        }
        Steering.RunsOut(ref m_ejectedChildren, ref m_resetEjectTimer);
    }

    /// <summary>A shark that is too small to smash it heaves it up, and may throw the crew off.</summary>
    public void OnPlayerJolt(Contact collInfo)
    {
        if (GameLogic.player is not { } shark || shark.SharkType >= m_minSharkToBreak) return;
        var speed = shark.preCollisionVelocity.Y;
        if (collInfo.Normal.Y <= 0 || speed < m_minJoltSpeed) return;
        if (m_playImpactSounds && speed > LoudShare * shark.baseSpeed) Surroundings.Play(Steering.Clank, Thing.Position);
        if (m_joltLocked || shark.SharkType < m_minSharkTypeToEject) return;
        m_joltSpeed = MathF.Min(speed, m_maxJoltSpeed);
        if (speed >= m_minEjectSpeed && !m_ejectedChildren) EjectChildren();
    }

    public void EjectChildren()
    {
        (m_ejectedChildren, m_resetEjectTimer) = (true, EjectPause);
        foreach (var man in Thing.GetAllBelow<AIFisherman>()) if (man.CanEject()) man.Eject();
        foreach (var couple in Thing.GetAllBelow<AILovers>()) couple.Eject();
    }
}
