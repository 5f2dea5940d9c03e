public sealed partial class SoundPlayer
{
    /// <summary>
    /// Plays on the caller's own source, from <paramref name="time"/> seconds into the sound. The effect's own volume
    /// and pitch 1 hold unless <paramref name="overrideVals"/>. Gives back the effect that started, or sfx_Illegal.
    /// </summary>
    public SoundEffect PlaySoundEffectFromSource(SoundEffect sfx, SoundSource? source, bool overrideVals = false,
        float volume = 1, float pitch = 1, float time = 0) =>
        Play(sfx, source, overrideVals, volume, pitch, time, sourceIsFromPool: false);

    /// <summary>Plays the clip that the source has of its own. A pause holds it, and silence too, like every effect.</summary>
    public void PlayOwnClip(SoundSource source)
    {
        if (m_IsSoundMuted && !source.Loops) return;
        HoldInPauses(source, SoundEffect.sfx_Illegal);
        source.Play();
    }

    /// <summary>Plays on a pooled source, heard alike wherever it happens. Nothing plays when all 32 are busy.</summary>
    public void PlaySoundEffectAtPos(SoundEffect sfx, Vector3 position, bool overrideVals = false, float volume = 1, float pitch = 1)
    {
        if (InfoOf(sfx) != null) PlaySoundEffectAtPosZELK(sfx, position, overrideVals, volume, pitch);
    }

    /// <summary>Stops what the source plays; the current jingle fades out first.</summary>
    public void StopSoundEffect(SoundSource? source)
    {
        if (!source.Alive()) return;
        if (source == m_jingleSource) m_jingleDebounceTimout = m_jingleDebounceThreshold;
        else source.Stop();
    }

    private void PlaySoundEffectAtPosZELK(SoundEffect sfx, Vector3 position, bool overrideVals, float volume, float pitch)
    {
        if (IsSilenced(InfoOf(sfx))) return;
        if (float.IsNaN(position.X) || float.IsNaN(position.Y))
        {
            Log.Error("Audio played at not-legit position. Audiofile ID" + (int)sfx);
            return;
        }
        var slots = AudioSlots.Instance;
        if (slots.GetAudioSlot("") is not { } slot) return;
        var started = Play(sfx, slot.audio, overrideVals, volume, pitch, 0, sourceIsFromPool: true);
        if (started == SoundEffect.sfx_Illegal) slots.FreeAudioSlot(slot);
        else slots.FreeAudioSlotAfterSeconds(slot, (InfoOf(started)?.m_audioClip?.Length ?? 0) + 0.5f);
    }

    private SoundEffect Play(SoundEffect sfx, SoundSource? source, bool overrideVals, float volume, float pitch, float time, bool sourceIsFromPool)
    {
        if (!CheckVudizVoices(sfx)) return SoundEffect.sfx_Illegal;
        var started = Choose(sfx) is var chosen && InfoOf(chosen) is { } info && source.Alive()
            && MayStart(info, source, sourceIsFromPool) && (!info.m_isJingle || TakeOverJingle(chosen, source))
            ? chosen : SoundEffect.sfx_Illegal;
        if (started == SoundEffect.sfx_Illegal)
        {
            RemoveVudizVoice(sfx);
            return started;
        }
        Register(started, source!, sourceIsFromPool);
        SetUp(source!, InfoOf(started)!, overrideVals, volume, pitch);
        if (InfoOf(started)!.m_isChatter) m_chatterTimer = m_chatterTimout;
        Start(source!, InfoOf(started)!, Math.Max(0, time));
        return started;
    }

    private void Start(SoundSource source, SoundInfo info, float time)
    {
        var isLayer = info.StepSeconds > 0 && m_bgmSource.Alive() && m_bgmSource.IsPlaying;
        if (isLayer) source.PlayInStep(m_bgmSource!, info.StepSeconds, time); else source.Play(time);
    }

    /// <summary>The effect itself or a random variant; sfx_Illegal while sound is off.</summary>
    private SoundEffect Choose(SoundEffect sfx)
    {
        var info = InfoOf(sfx);
        if (IsSilenced(info)) return SoundEffect.sfx_Illegal;
        var variants = info?.m_randGroup ?? 0;
        return variants == 0 ? sfx : sfx + Dice.Int(0, Math.Max(2, variants));
    }

    private bool IsSilenced(SoundInfo? info) =>
        m_IsSoundMuted && info is not { m_loop: true } || info is { m_isJingle: true } or { m_isBGM: true } && ZELKNativeBinding.IsIPodMusicPlaying();

    private bool MayStart(SoundInfo info, SoundSource source, bool sourceIsFromPool)
    {
        if (!sourceIsFromPool && !info.m_retrigger && !info.m_isJingle && source.IsPlaying) return false;
        if (sourceIsFromPool && !info.m_retrigger && info.PlayingSourceIsPooledSource
            // A pooled source may have gone on to another sound since.
            && info.PlayingSource.Alive() && info.PlayingSource.Clip == info.m_audioClip)
        {
            info.PlayingSource.Stop();
        }
        return !info.m_isChatter || m_chatterTimer <= 0;
    }

    private void Register(SoundEffect sfx, SoundSource source, bool sourceIsFromPool)
    {
        var info = InfoOf(sfx)!;
        if (info.m_isBGM)
        {
            m_bgmSource = source;
            return;
        }
        if (info.m_pauseProof || !HoldInPauses(source, sfx)) return;
        info.PlayingSource = source;
        info.PlayingSourceIsPooledSource = sourceIsFromPool;
    }

    /// <summary>False when it is held already.</summary>
    private bool HoldInPauses(SoundSource source, SoundEffect sfx)
    {
        foreach (var active in m_activeAudioSources) if (active.m_audioSource == source) return false;
        m_activeAudioSources.Add(new ActiveAudioSource { m_audioSource = source, m_id = sfx });
        return true;
    }

    private static void SetUp(SoundSource source, SoundInfo info, bool overrideVals, float volume, float pitch)
    {
        source.Clip = info.m_audioClip;
        source.Loops = info.m_loop;
        source.Volume = overrideVals ? volume : info.m_volume;
        source.Pitch = overrideVals ? pitch : 1;
        source.MinDistance = CameraDepth;
        source.MaxDistance = source.MinDistance + 50;
        source.Priority = info.m_priority;
        source.Variation = info.Variation;
        source.Wetness = info.m_pauseProof || info.m_isJingle ? 0 : info.m_isBGM ? MusicWetness : 1;
    }
}
