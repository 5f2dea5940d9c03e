/*
 * Sends a volley of homing projectiles out of the shark's mouth. FireGhostShark empties the charge
 * and hands over to a routine, so it returns while ghosts are still to come. Mouth and body are
 * read anew for each ghost, which lets the volley follow a shark that turns, whereas the speed is
 * fixed at the start.
 */
namespace ZELK;

/// <summary>A volley of homing ghosts leaves the mouth, one after the other.</summary>
public sealed class GhostSharkAbility : Component
{
    private const float ChanceOfWords = 0.9f, SecondsApart = 0.5f;

    [Stored] public Thing m_GhostSharkProjectile = null!;
    [Stored] public ParticleView m_GhostSharkReadyPS = null!, m_GhostSharkActivatePS = null!;

    /// <summary>Times the shark's greatest speed.</summary>
    [Stored] public float m_ProjectileSpeedModifier = 1;

    /// <summary>A ghost ends after these seconds, or after so many kills (-1: any number).</summary>
    [Stored] public float m_LifeSpan;
    [Stored] public int m_KillCount = -1, m_ProjectileCount;

    protected override void Wake()
    {
        // Stopped on waking, so that neither effect shows before its call.
        m_GhostSharkReadyPS.StopAll();
        m_GhostSharkActivatePS.StopAll();
    }

    public void PlayGhostSharkReady() => m_GhostSharkReadyPS.PlayAll();

    public void FireGhostShark(Thing spawnPos, Thing currentTransform, float maxSpeed)
    {
        Powers.EmptyCharge();
        if (Dice.Chance(ChanceOfWords)) Powers.SayAt(Thing.Position, "IG_TEXTPULSE_SHARKNAME_GHOSTSHARKS", isDanger: true);
        StartRoutine(Volley(spawnPos, currentTransform, maxSpeed * m_ProjectileSpeedModifier));
    }

    private IEnumerator Volley(Thing mouth, Thing body, float speed)
    {
        var shark = Get<Player>()!;
        // With a count of 3 the ghosts leave after about 0, 0.5 and 1 seconds.
        for (var i = 0; i < m_ProjectileCount; i++)
        {
            m_GhostSharkActivatePS.PlayAll();
            var ghost = SpawnerManager.Spawn(m_GhostSharkProjectile, null, mouth.Position, body.Rotation, 1, -1).Get<AIHommingProyectile>()!;
            ghost.SetKillCount(m_KillCount);
            ghost.SetLifeSpan(m_LifeSpan);
            ghost.Init(speed, shark.bitePower);
            // Replaces the rotation given at the spawn: the ghost has to look along the body's
            // right, which is where the shark is heading.
            ghost.Thing.Rotation = Maths.Look(body.Right);
            App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_RoboFireMine, shark.audioSourceMouth);
            yield return Wait.Seconds(SecondsApart);
        }
    }
}
