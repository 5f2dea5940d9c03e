/// <summary>
/// The one way the game makes sound: effects on a source of the caller's or on a pooled one, music, and jingles that
/// hold the music while they last. After a pause it comes first, so that nobody starts anew what is about to go on.
/// </summary>
[FrameOrder(-95)]
public sealed partial class SoundPlayer : Component
{
    private const float MusicFadeIn = 1;

    private bool m_IsSoundMuted;
    /// <summary>How each effect is played, by its number; none for those that this edition leaves out.</summary>
    [Stored, Optional("an effect that is left out")] public SoundInfo?[] soundInfos = [];

    private readonly float m_chatterTimout = 5;
    private float m_chatterTimer;

    private SoundSource? m_bgmSource;

    private SoundSource? m_jingleSource;
    private SoundEffect m_currentJingleID = SoundEffect.sfx_Illegal;
    private float m_bgmFadeTime;
    private bool preJingleBGMPlayingState;
    private readonly float m_jingleDebounceThreshold = 2;
    private float m_jingleDebounceTimout;

    private const int m_maxVudizMaleVoices = 3, m_maxVudizFemaleVoices = 3;
    private int m_countVudizMaleVoices, m_countVudizFemaleVoices;

    private bool m_allPaused;
    private readonly List<ActiveAudioSource> m_activeAudioSources = [];

    /// <summary>The table, by effect; an effect that this edition leaves out has no entry.</summary>
    public IReadOnlyList<SoundInfo?> SoundInfos => soundInfos;

    /// <summary>All sound is off. Only loops start, held like everything else: they are heard when it comes back.</summary>
    public bool IsSoundMuted
    {
        get => m_IsSoundMuted;
        set
        {
            m_IsSoundMuted = value;
            Sounds.IsPaused = value;
            Sounds.Volume = value ? 0 : 1;
        }
    }

    protected override void Wake()
    {
        m_bgmFadeTime = 0;
    }

    protected override void Frame()
    {
        AudioSlots.Instance.FreeDueSlots();
        HearWater();
        if (HoldWhilePaused()) return;
        m_chatterTimer = Math.Max(0, m_chatterTimer - Clock.Delta);
        FadeMusicIn();
        DropFinishedSources();
        FadeJingleOut();
    }

    private SoundInfo? InfoOf(SoundEffect sfx) =>
        (uint)sfx < (uint)soundInfos.Length ? soundInfos[(int)sfx] : null;
}
