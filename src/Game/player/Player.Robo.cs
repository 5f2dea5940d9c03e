using Sfx = SoundPlayer.SoundEffect;
using State = AnimControl.State;

namespace ZELK;

/// <summary>The robot shark turns each mine that it eats into a clip of missiles. Its lamps show how many clips it holds.</summary>
public partial class Player
{
    private const float SecondsBetweenMissiles = 0.33f;

    public bool RoboHasMines => m_roboMinesProjectilesStored > 0;

    public void IncrementRoboMinesProjectilesStored()
    {
        if (!m_isRobo) return;
        var most = m_roboMinesProjectilesPerMineEaten * m_roboMinesMaxCanEat;
        m_roboMinesProjectilesStored = Math.Min(m_roboMinesProjectilesStored + m_roboMinesProjectilesPerMineEaten, most);
        m_roboMinesProjectilesIncremented = m_roboMinesProjectilesChanged = true;
    }

    public void DecrementRoboMineStored()
    {
        if (!m_isRobo) return;
        m_roboMinesProjectilesStored = Math.Max(m_roboMinesProjectilesStored - 1, 0);
        m_roboMinesProjectilesChanged = true;
    }

    // ---- the lamps

    private void UpdateRoboMinesIndicators()
    {
        if (!m_isRobo || !m_roboMinesProjectilesChanged) return;
        if (m_roboMinesProjectilesIncremented)
        {
            // The mine is loaded when it has gone down.
            if (m_eater.Alive() && m_eater.isShaking) return;
            m_roboMinesProjectilesIncremented = false;
            PlayFromMouth(Sfx.sfx_RoboLoadMine);
        }
        ForceUpdateRoboMinesIndicators();
    }

    public void ForceUpdateRoboMinesIndicators()
    {
        m_roboMinesProjectilesChanged = false;
        var clips = (int)MathF.Ceiling(m_roboMinesProjectilesStored / (float)m_roboMinesProjectilesPerMineEaten);
        for (var i = 0; i < m_roboMinesIndicators.Length; i++)
        {
            m_roboMinesIndicators[i].Get<View>()!.Material = m_roboMinesIndicatorsMaterials[i < clips ? 1 : 0];
        }
    }

    // ---- firing

    private void UpdateFireRoboMissile()
    {
        m_timeSinceLastMissileFired += Clock.Delta;
        if (m_tapAction != TapAction.fire) return;
        m_hasJustFired = m_isFiring && !m_lastIsFiring;
        m_lastIsFiring = m_isFiring;
        var repeats = RoboHasMines && Deza._Instance.Alive() && PlatformUtils.Instance.IsConsole;
        if (repeats ? !m_isFiring || m_timeSinceLastMissileFired < SecondsBetweenMissiles : !m_hasJustFired) return;
        AttemptFireRoboMissile();
        m_isFiring = false;
    }

    public void AttemptFireRoboMissile()
    {
        if (m_animControl.OrNone() is not { state: State.swim or State.idle or State.attack or State.hitReact } clips) return;
        clips.PlayShoot();
        if (RoboHasMines) FireRoboMissile(Thing.Right.Unit());
        else PlayFromMouth(Sfx.sfx_RoboClickError);
    }

    public void FireRoboMissile(Vector3 pointDir)
    {
        m_timeSinceLastMissileFired = 0;
        var heading = Maths.About(Vector3.UnitZ, MathF.Atan2(pointDir.Y, pointDir.X) * Maths.ToDegrees);
        var missile = SpawnerManager.Spawn(m_roboMissilePrefab!, null, mouthPoint.Position.XY0(), heading, 1, -1);
        missile.Get<Projectile>()!.Init(pointDir * m_roboMissileSpeed + velocity, m_roboMissileDamage, spawnedByPlayer: true);
        DecrementRoboMineStored();
        PlayFromMouth(Sfx.sfx_RoboFireMine);
    }

    private void PlayFromMouth(Sfx sound) => App.soundPlayer.PlaySoundEffectFromSource(sound, m_audioSourceMouth);
}
