using ZELK;

/// <summary>One of several sounds when the object appears. A tuka voice gives its place back when the object goes.</summary>
public sealed class PlayRandomSoundAtStart : Component
{
    [Stored] public Sfx[] audioClips = [];
    private Sfx m_currentSoundEffect = Sfx.sfx_Illegal;

    protected override void FirstFrame()
    {
        if (audioClips.Length == 0 || !App.soundPlayer.Alive()) return;
        m_currentSoundEffect = App.soundPlayer.PlaySoundEffectFromSource(ZELKUtilities.Rand(audioClips), Get<SoundSource>());
    }

    protected override void Removed()
    {
        if (m_currentSoundEffect != Sfx.sfx_Illegal) App.soundPlayer.OrNone()?.RemoveVudizVoice(m_currentSoundEffect);
    }
}
