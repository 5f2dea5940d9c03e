/// <summary>The music of the menus: it goes on for as long as they are shown, and is silent when the player wants silence.</summary>
public sealed class Menu_Main_Sound_Controller : Component
{
    [Stored] public SoundSource? m_audioSource;

    private bool m_isMuted;

    public static bool GetIsMuted() =>
        Deza._Instance.Alive() && Deza._Instance._SoundPlayer.Alive() && Deza._Instance._SoundPlayer.IsSoundMuted || ZELKNativeBinding.IsIPodMusicPlaying();

    protected override void FirstFrame()
    {
        if (!m_audioSource.Alive()) return;
        m_audioSource.Play();
        Mute(GetIsMuted());
    }

    private void Mute(bool isMuted)
    {
        m_isMuted = isMuted;
        m_audioSource!.Volume = isMuted ? 0 : 1;
    }

    protected override void Frame()
    {
        if (!m_audioSource.Alive()) return;
        if (GetIsMuted() is var isMuted && isMuted != m_isMuted) Mute(isMuted);
        if (!m_isMuted && !m_audioSource.IsPlaying) m_audioSource.Play();
    }
}
