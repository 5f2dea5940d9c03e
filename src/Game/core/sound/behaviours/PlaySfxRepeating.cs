/*
 * Plays a random effect at the object's place in an endless routine, with a volume worked out anew
 * from the player's distance before each sound.
 */
using ZELK;

/// <summary>Sounds again and again, louder the nearer the shark is.</summary>
public sealed class PlaySfxRepeating : Component
{
    /// <summary>
    /// Full volume at distance 0, half at 10 units, silence from 20 on.
    /// </summary>
    private const float VolumeLossPerUnit = 0.05f;
    private const float VolumeWithoutShark = 0.8f;

    [Stored] public Sfx[] m_effects = [];

    /// <summary>From a random 0 to 1 to the seconds until the next sound.</summary>
    [Stored] public Curve m_waitTimeRand = Curve.Straight((0, 4), (1, 12));

    protected override void FirstFrame() => StartRoutine(PlayForever());

    private IEnumerator PlayForever()
    {
        yield return null;
        while (!App.soundPlayer.Alive()) yield return null;
        while (true)
        {
            var volume = VolumeNow();
            // Out of earshot nothing is played, but the wait below still runs, so the loop never
            // spins without a pause.
            if (volume > 0 && m_effects.Length > 0)
            {
                App.soundPlayer.OrNone()?.PlaySoundEffectAtPos(ZELKUtilities.Rand(m_effects), Thing.Position, true, volume,
                    Dice.Between(0.95f, 1.05f));
            }
            // With the stored default a roll of 0.5 waits 8 seconds.
            yield return Wait.Seconds(m_waitTimeRand.At(Dice.Value));
        }
    }

    private float VolumeNow()
    {
        var player = GameLogic.player;
        if (!player.Alive()) return VolumeWithoutShark;
        return Math.Clamp(1 - VolumeLossPerUnit * Vector3.Distance(Thing.Position, player.Thing.Position), 0, 1);
    }
}
