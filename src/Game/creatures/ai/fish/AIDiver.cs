/// <summary>A scuba diver, who is heard breathing and loses his tanks when he is bitten.</summary>
public class AIDiver : AIGenericFish
{
    private const float m_soundTimeout = 5, m_sounddistanceTrigger = 10;

    [Stored] public string m_scubaTanksSubObjectName = "";
    [Stored] public Thing m_scubaTanksPrefab = null!;
    [Stored] public float m_scubaTanksDetachTime = 0.5f;

    private float m_detachTimer, m_soundTimer;
    private bool m_timerActive;

    /// <summary>
    /// Only starts the clock; Frame takes the tanks off once m_scubaTanksDetachTime has passed, so
    /// it has to keep running after the bite.
    /// </summary>
    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        (m_timerActive, m_detachTimer) = (true, m_scubaTanksDetachTime);
        base.OnBitten(eater, killAccumulator);
    }

    protected override void Frame()
    {
        if (App.paused) return;
        base.Frame();
        if (m_timerActive && (m_detachTimer -= Clock.Delta) <= 0) DetachTanks();
        Breathe();
    }

    private void Breathe()
    {
        m_soundTimer += Clock.Delta;
        if (m_soundTimer < m_soundTimeout || GameLogic.player is not { } shark) return;
        if (Vector3.Distance(shark.position, Thing.Position) >= m_sounddistanceTrigger) return;
        // Reset only when the sound is played. The timer runs on while the shark is away, so a
        // diver who has been silent for 5 seconds is heard as soon as it comes within 10.
        m_soundTimer = 0;
        Surroundings.Play(Sfx.sfx_scuba_diver, Get<SoundSource>());
    }

    private void DetachTanks()
    {
        // Cleared before the search, so that a model without tanks is looked through once and not
        // in each frame.
        m_timerActive = false;
        if (Thing.FindBelow(m_scubaTanksSubObjectName) is not { } tanks) return;
        var loose = SpawnerManager.Spawn(m_scubaTanksPrefab, null, Vector3.Zero, Quaternion.Identity, 1, -1);
        // The loose tanks start with the diver's own velocity, or at rest if his body is already
        // gone.
        loose.Get<ScubaTank>()!.AttachModelAndInit(tanks, m_rigidbody.Alive() ? m_rigidbody.Velocity : Vector3.Zero);
        Get<EdibleBase>()?.OnSubModelDetached();
    }
}
