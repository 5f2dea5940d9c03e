public sealed partial class SoundPlayer
{
    /// <summary>Music loses only a little of its brightness under water.</summary>
    private const float MusicWetness = 0.35f;

    /// <summary>A jingle sounds at this moment.</summary>
    public bool IsMusicPlaying => m_bgmSource.Alive() && m_bgmSource.IsPlaying;

    public bool IsJingling() => m_jingleSource.Alive() && m_jingleSource.IsPlaying;

    /// <summary>
    /// Makes room for a jingle: holds the music, ends the jingle before. False when that one may not be interrupted.
    /// </summary>
    private bool TakeOverJingle(SoundEffect sfx, SoundSource source)
    {
        var replaces = IsJingling();
        if (replaces)
        {
            if (sfx == m_currentJingleID)
            {
                m_jingleDebounceTimout = 0;
                return false;
            }
            if (IsProtected(m_currentJingleID, sfx)) return false;
            m_jingleSource!.Stop();
        }
        // While one jingle follows another the music is on hold already: what was true before the first one still counts.
        if (!replaces) preJingleBGMPlayingState = m_bgmSource.Alive() && m_bgmSource.IsPlaying;
        if (m_bgmSource.Alive()) m_bgmSource.Pause();
        m_jingleSource = source;
        m_currentJingleID = sfx;
        m_jingleDebounceTimout = 0;
        return true;
    }

    private static bool IsProtected(SoundEffect current, SoundEffect next) => current switch
    {
        SoundEffect.sfx_GoldRushMusic => next != SoundEffect.sfx_hyperspace_music,
        SoundEffect.sfx_ghoulRushMusic or SoundEffect.sfx_hyperspace_music => true,
        _ => false,
    };

    private void FadeMusicIn()
    {
        if (m_bgmFadeTime <= 0) return;
        m_bgmFadeTime = Math.Max(0, m_bgmFadeTime - Clock.Delta);
        if (m_bgmSource.Alive()) m_bgmSource.Volume = 1 - m_bgmFadeTime;
    }

    private void FadeJingleOut()
    {
        if (m_currentJingleID != SoundEffect.sfx_Illegal && !IsJingling())
        {
            // It came to its end, or its source was stopped or removed.
            EndJingle();
            return;
        }
        if (m_jingleDebounceTimout <= 0) return;
        if (m_jingleSource.Alive()) m_jingleSource.Volume = m_jingleDebounceTimout / m_jingleDebounceThreshold;
        m_jingleDebounceTimout -= Clock.Delta;
        if (m_jingleDebounceTimout <= 0) EndJingle();
    }

    private void EndJingle()
    {
        m_jingleDebounceTimout = 0;
        if (preJingleBGMPlayingState && m_bgmSource.Alive() && !m_bgmSource.IsPlaying)
        {
            m_bgmSource.Volume = 0;
            if (m_bgmSource.IsPaused) m_bgmSource.Resume(); else m_bgmSource.Play();
            m_bgmFadeTime = MusicFadeIn;
        }
        if (m_jingleSource.Alive()) m_jingleSource.Stop();
        m_currentJingleID = SoundEffect.sfx_Illegal;
        m_jingleSource = null;
        preJingleBGMPlayingState = false;
    }
}
