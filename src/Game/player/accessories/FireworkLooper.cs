/// <summary>Sets off fireworks again and again during a gold rush.</summary>
public sealed class FireworkLooper : Component
{
    [Stored, Varies("after the rush it stays on, burnt out")] public Thing m_fireworkGO = null!;
    [Stored] public float m_coolDown = 4;

    private ZELK.Player? m_player;
    private float m_stateTime;
    private bool m_emitting;

    protected override void Wake() => m_player = AttachPointController.Wearer;

    protected override void FirstFrame() { if (!Surroundings.IsInGame) ToogleFireworksParticles(false); }

    public void ToogleFireworksParticles(bool enable)
    {
        m_emitting = enable;
        if (m_fireworkGO.On == enable) return;
        m_fireworkGO.On = enable;
        if (!enable) return;
        foreach (var sparks in m_fireworkGO.GetAllBelow<ParticleView>()) sparks.Play();
        Surroundings.Play(Dice.Pick(Firework.Crackles), Thing.Position);
    }

    protected override void Frame()
    {
        if (App.paused || m_player.OrNone() is not { IsGoldRush: true }) return;
        m_stateTime += Clock.Delta;
        if (m_stateTime < m_coolDown) return;
        // One that is on goes off for a frame, so that it begins anew.
        m_stateTime = m_emitting ? m_coolDown : m_stateTime - m_coolDown;
        ToogleFireworksParticles(!m_emitting);
    }
}
