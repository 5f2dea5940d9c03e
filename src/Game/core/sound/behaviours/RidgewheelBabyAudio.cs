/// <summary>The engine of the motorbike pet: one clip for cruising, one for racing.</summary>
public sealed class RidgewheelBabyAudio : Component
{
    private const float StopChance = 0.3f;

    [Stored] public SoundClip? m_engineFastClip, m_engineSlowClip;
    [Stored] public SoundSource? m_engineAudioSource;

    /// <summary>Its speed drives the engine.</summary>
    [Stored] public Body? m_rigid;

    protected override void Wake()
    {
        if (m_engineAudioSource.Alive()) m_engineAudioSource.Volume = 0.5f;
    }

    public void OnEnabled() => PlayClip(Sfx.sfx_ridgewheelBikeStart);

    public void PlayClip(Sfx effect) =>
        App.soundPlayer.OrNone()?.PlaySoundEffectAtPos(effect, Thing.Position, true, 0.5f, Dice.Between(0.98f, 1.02f));

    protected override void SwitchedOff() => m_engineAudioSource.OrNone()?.Stop();

    protected override void Frame()
    {
        if (!m_engineAudioSource.Alive()) return;
        if (App.paused)
        {
            // Returning here keeps Run from starting the engine again during the pause; the first
            // frame afterwards does that.
            m_engineAudioSource.Stop();
            return;
        }
        var player = GameLogic.player;
        if (!m_engineAudioSource.On || !player.Alive() || !m_rigid.Alive()) return;
        // Speed squared times frame time. At 60 frames a second, speed 7 gives 0.82 and the slow
        // clip, speed 10 gives 1.67 and the fast one.
        var drive = m_rigid.Velocity.LengthSquared() * Clock.Delta;
        // Slow pitch thus stays between 0.8 and 0.81, while the fast one climbs from 0.51 to 1.3,
        // reached at a drive of 80.
        var climb = Math.Clamp(0.01f * drive, 0, 0.8f);
        if (drive < 1) Run(m_engineAudioSource, m_engineSlowClip, 0.8f + climb, slowsDown: true);
        else Run(m_engineAudioSource, m_engineFastClip, 0.5f + climb, slowsDown: false);
        var apart = Thing.Position - player.Thing.Position;
        // Depth is left out. Up to 2.5 units the volume is 0.8, from 11.25 on it stays at 0.1.
        m_engineAudioSource.Volume = Math.Clamp(1 - 0.08f * new Vector2(apart.X, apart.Y).Length(), 0.1f, 0.8f);
    }

    private void Run(SoundSource engine, SoundClip? clip, float pitch, bool slowsDown)
    {
        engine.Pitch = pitch;
        if (engine.Clip == clip)
        {
            // A pause has stopped it.
            if (!engine.IsPlaying) engine.Play();
            return;
        }
        engine.Clip = clip;
        engine.Play();
        // Reached only when the clip changes, so steady cruising does not roll the dice each
        // frame.
        if (slowsDown && Dice.Value < StopChance) PlayClip(Sfx.sfx_ridgewheelBikeStop);
    }
}
