public sealed partial class SoundPlayer
{
    /// <summary>Pauses and resumes what plays together with the game; true while the game is paused.</summary>
    private bool HoldWhilePaused()
    {
        if (App.paused)
        {
            if (!m_allPaused && RunIsShown) PauseAll();
            return true;
        }
        if (m_allPaused) ResumeAll();
        return false;
    }

    private void PauseAll()
    {
        m_allPaused = true;
        foreach (var active in m_activeAudioSources)
        {
            if (active.m_audioSource.Alive() && InfoOf(active.m_id) is not { m_pauseProof: true }) active.m_audioSource.Pause();
        }
    }

    private void ResumeAll()
    {
        m_allPaused = false;
        foreach (var active in m_activeAudioSources) active.m_audioSource.OrNone()?.Resume();
    }

    private void DropFinishedSources()
    {
        for (var i = m_activeAudioSources.Count - 1; i >= 0; i--)
        {
            var source = m_activeAudioSources[i].m_audioSource;
            // Whoever switches the sound on much later shall not hear the end of an old bite.
            if (m_IsSoundMuted && source.Alive() && !source.Loops) source.Stop();
            if (!source.Alive() || !source.IsPlaying) m_activeAudioSources.RemoveAt(i);
        }
    }
}
