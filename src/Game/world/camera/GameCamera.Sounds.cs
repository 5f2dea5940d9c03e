/*
 * Makes the camera's sound sources and mixes the voices of sea and air by height. StartSounds runs
 * from FirstFrame. After that UpdateSounds, which AfterFrame calls even while the game is paused,
 * stops or restarts both voices and sets their volumes.
 */
using static SoundPlayer.SoundEffect;

/// <summary>The voices of sea and air, the music, and the jingles all come from the camera.</summary>
public sealed partial class GameCamera
{
    /// <summary>So high above the sea its sound is gone.</summary>
    private const float SilentHeight = 20;

    private void StartSounds()
    {
        m_underWaterAudioSource = Thing.GetOrAdd<SoundSource>();
        m_aboveWaterAudioSource = Add<SoundSource>();
        m_aboveWaterAudioSource.Volume = 0;
        m_musicAudioSource = Add<SoundSource>();
        m_jingleAudioSource = Add<SoundSource>();
        m_tuneAudioSource = Add<SoundSource>();
        // The sources exist even without a sound player, so jingleSource and tuneSource can still
        // be handed out.
        if (!App.soundPlayer.Alive()) return;
        if (!ZELKNativeBinding.IsIPodMusicPlaying())
        {
            StartAmbience();
            // Both rest at first. UpdateSounds starts them once it finds the sea's source not
            // playing and nothing asks for silence.
            m_underWaterAudioSource.Pause();
            m_aboveWaterAudioSource.Pause();
        }
        App.soundPlayer.PlaySoundEffectFromSource(sfx_Music, m_musicAudioSource);
    }

    private void StartAmbience()
    {
        App.soundPlayer.PlaySoundEffectFromSource(sfx_UnderwaterAmbient, m_underWaterAudioSource);
        App.soundPlayer.PlaySoundEffectFromSource(sfx_AboveWaterAmbient, m_aboveWaterAudioSource);
    }

    private void UpdateSounds()
    {
        if (!m_underWaterAudioSource.Alive() || !m_aboveWaterAudioSource.Alive() || !App.soundPlayer.Alive()) return;
        var isSilent = App.paused || ZELKNativeBinding.IsIPodMusicPlaying();
        // The sea's source answers for both, as they are started and stopped together.
        if (m_underWaterAudioSource.IsPlaying && isSilent)
        {
            App.soundPlayer.StopSoundEffect(m_underWaterAudioSource);
            App.soundPlayer.StopSoundEffect(m_aboveWaterAudioSource);
        }
        else if (!m_underWaterAudioSource.IsPlaying && !isSilent) StartAmbience();
        // The effects come with volumes of their own, so these are set last.
        var under = MathF.Min(-positionY / m_underwaterSoundAttenuationDistance, 1);
        // Measured at the rig where there is one, so shaking does not make the volume flutter. At
        // a height of 10 it is 0.5.
        var nearness = Maths.Between(SilentHeight, 0, m_rigidBody.Alive() ? m_rigidBody.Thing.Position.Y : positionY);
        var share = IsSharkStarving ? 0.5f : 1;
        m_underWaterAudioSource.Volume = under * share;
        m_aboveWaterAudioSource.Volume = (1 - under) * nearness * share;
    }

    /// <summary>
    /// The threshold is a percentage: 25 with a healthPowerMax of 200 means starving below 50.
    /// </summary>
    private static bool IsSharkStarving => GameLogic.player is { } shark && App.sharkStats.Alive()
        && shark.healthPower < App.sharkStats.healthThresholdStarving * 0.01f * shark.healthPowerMax;
}
