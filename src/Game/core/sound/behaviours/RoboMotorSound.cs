/// <summary>The motor of the robot shark: it runs under water only, and rises with the speed.</summary>
public sealed class RoboMotorSound : Component
{
    private const float FullSpeed = 12;
    private const float ChangePerSecond = 2;

    private SoundSource? m_audioSource;

    /// <summary>The speed as the motor follows it, 0 to 1.</summary>
    private float m_actualPoint;

    protected override void FirstFrame()
    {
        m_audioSource = Get<SoundSource>();
        StartMotor();
        m_audioSource.OrNone()?.Stop();
    }

    protected override void Frame()
    {
        var player = GameLogic.player;
        // What the pause holds is not playing either, and must not be started anew.
        if (!player.Alive() || !m_audioSource.Alive() || App.paused) return;
        if (player.Thing.Position.Y >= 0) { m_audioSource.Stop(); return; }
        if (!m_audioSource.IsPlaying) StartMotor();
        Follow(m_audioSource, player.velocity.Length());
    }

    private void StartMotor() =>
        App.soundPlayer.OrNone()?.PlaySoundEffectFromSource(Sfx.sfx_RoboMotor, m_audioSource);

    private void Follow(SoundSource source, float speed)
    {
        m_actualPoint = Maths.MoveTowards(m_actualPoint, Math.Clamp(speed / FullSpeed, 0, 1), ChangePerSecond * Clock.Delta);
        source.Pitch = 0.1f + 1.9f * m_actualPoint;
        source.Volume = 1 + m_actualPoint;
    }
}
