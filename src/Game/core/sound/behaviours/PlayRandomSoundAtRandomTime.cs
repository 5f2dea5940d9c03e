/*
 * Runs one endless routine from the first frame on: it plays a random clip through the last of the
 * object's sound sources, then waits a fresh random pause plus the clip's length.
 */
using ZELK;

/// <summary>Lets its object be heard now and then.</summary>
public sealed class PlayRandomSoundAtRandomTime : Component
{
    [Stored] public Sfx[] audioClips = [];

    /// <summary>Seconds of silence between two sounds.</summary>
    [Stored] public float m_minTimeToPlay = 3, m_maxTimeToPlay = 8;
    private float m_nextTime;
    private SoundSource? m_audioSource;

    protected override void FirstFrame()
    {
        var sources = Thing.GetAll<SoundSource>();
        m_audioSource = sources.Count > 0 ? sources[^1] : null;
        StartRoutine(PlayForever());
    }

    private IEnumerator PlayForever()
    {
        while (true)
        {
            m_nextTime = Dice.Between(m_minTimeToPlay, m_maxTimeToPlay);
            if (m_audioSource.Alive() && audioClips.Length > 0)
            {
                App.soundPlayer.OrNone()?.PlaySoundEffectFromSource(ZELKUtilities.Rand(audioClips), m_audioSource);
                // Added so that the pause begins when the sound ends: a pause of 5 with a clip of
                // 2 seconds waits 7.
                m_nextTime += m_audioSource.Clip?.Length ?? 0;
            }
            yield return Wait.Seconds(m_nextTime);
        }
    }
}
