public sealed partial class SoundPlayer
{
    /// <summary>How one effect is played.</summary>
    public sealed class SoundInfo
    {
        public SoundClip? m_audioClip;

        /// <summary>What kind of sound it is.</summary>
        public string Family = "";
        public bool m_loop;
        public float m_volume = 1;
        public float m_minDist = 10, m_maxDist = 20;
        public float m_doppler;
        public int m_priority = 128;

        /// <summary>May start again on a source that still plays it.</summary>
        public bool m_retrigger;

        /// <summary>How many entries, beginning with this one, are variants of each other.</summary>
        public int m_randGroup;

        public bool m_isBGM, m_isChatter, m_isJingle, m_isAmbient;

        /// <summary>Goes on while the game is paused.</summary>
        public bool m_pauseProof;

        /// <summary>How far each play may be off its pitch.</summary>
        public float Variation;

        /// <summary>
        /// Music that plays over the background music falls in with its beat, which repeats after so many seconds.
        /// </summary>
        public float StepSeconds;

        /// <summary>The source that last started this effect.</summary>
        public SoundSource? PlayingSource;
        public bool PlayingSourceIsPooledSource;
    }

    /// <summary>A source that plays and must be held when the game pauses.</summary>
    public struct ActiveAudioSource
    {
        public SoundSource? m_audioSource;
        public SoundEffect m_id;
    }
}
