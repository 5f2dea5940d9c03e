/*
 * Keeps a count of missiles, fires them from the mouth and shows the count on the shark's lamps.
 * Load and Spend change the count and mark the lamps as out of date, and UpdateLamps lights them
 * later; Unload does so at once. UpdateTrigger decides when a shot is due, TryFire checks that the
 * present animation allows one, and Fire launches the missile.
 */
using State = AnimControl.State;

namespace ZELK;

/// <summary>The robot shark turns each mine that it eats into a clip of missiles. Its lamps show how many clips it holds.</summary>
internal sealed class MissileLauncher(Player shark)
{
    private const float SecondsBetweenMissiles = 0.33f;

    /// <summary>One clock for all robot sharks.</summary>
    private static float m_timeSinceLastMissileFired;

    private int m_roboMinesProjectilesStored;
    private bool m_roboMinesProjectilesIncremented, m_roboMinesProjectilesChanged;
    private bool m_isFiring, m_lastIsFiring, m_hasJustFired;

    /// <summary>
    /// Setting the count leaves the lamps as they are until ShowClips is called.
    /// </summary>
    public int Missiles { get => m_roboMinesProjectilesStored; set => m_roboMinesProjectilesStored = value; }
    public bool IsLoaded => m_roboMinesProjectilesStored > 0;
    public bool IsTriggerHeld { get => m_isFiring; set => m_isFiring = value; }

    // ---- the clips

    public void Load()
    {
        var most = shark.m_roboMinesProjectilesPerMineEaten * shark.m_roboMinesMaxCanEat;
        m_roboMinesProjectilesStored = Math.Min(m_roboMinesProjectilesStored + shark.m_roboMinesProjectilesPerMineEaten, most);
        // The first flag makes UpdateLamps wait until the eater has stopped shaking, and play the
        // loading sound. Spend sets only the second, which asks for new lamps without a sound.
        m_roboMinesProjectilesIncremented = m_roboMinesProjectilesChanged = true;
    }

    public void Spend()
    {
        m_roboMinesProjectilesStored = Math.Max(m_roboMinesProjectilesStored - 1, 0);
        m_roboMinesProjectilesChanged = true;
    }

    public void Unload()
    {
        m_roboMinesProjectilesStored = 0;
        ShowClips();
    }

    /// <summary>Lights the lamps again after a change.</summary>
    public void UpdateLamps()
    {
        if (!m_roboMinesProjectilesChanged) return;
        if (m_roboMinesProjectilesIncremented)
        {
            // The mine is loaded when it has gone down.
            if (shark.eater is { isShaking: true }) return;
            m_roboMinesProjectilesIncremented = false;
            PlayFromMouth(Sfx.sfx_RoboLoadMine);
        }
        ShowClips();
    }

    public void ShowClips()
    {
        m_roboMinesProjectilesChanged = false;
        // A clip that is begun still counts: at 3 missiles per mine, 4 missiles light 2 lamps.
        var clips = (int)MathF.Ceiling(m_roboMinesProjectilesStored / (float)shark.m_roboMinesProjectilesPerMineEaten);
        for (var i = 0; i < shark.m_roboMinesIndicators.Length; i++)
        {
            shark.m_roboMinesIndicators[i].Get<View>()!.Material = shark.m_roboMinesIndicatorsMaterials[i < clips ? 1 : 0];
        }
    }

    // ---- firing

    public void UpdateTrigger()
    {
        m_timeSinceLastMissileFired += Clock.Delta;
        if (shark.m_tapAction != Player.TapAction.fire) return;
        m_hasJustFired = m_isFiring && !m_lastIsFiring;
        m_lastIsFiring = m_isFiring;
        var repeats = IsLoaded && Deza._Instance.Alive() && PlatformUtils.Instance.IsConsole;
        // Where shots repeat, a held trigger fires again once 0.33 s have passed. Elsewhere, or
        // with no missiles left, one press gives one try.
        if (repeats ? !m_isFiring || m_timeSinceLastMissileFired < SecondsBetweenMissiles : !m_hasJustFired) return;
        TryFire();
        // Cleared after each try, so the trigger has to be set again before the next shot.
        m_isFiring = false;
    }

    public void TryFire()
    {
        if (shark.animControl is not { state: State.swim or State.idle or State.attack or State.hitReact } clips) return;
        clips.PlayShoot();
        if (IsLoaded) Fire(shark.Thing.Right.Unit());
        else PlayFromMouth(Sfx.sfx_RoboClickError);
    }

    public void Fire(Vector3 pointDir)
    {
        m_timeSinceLastMissileFired = 0;
        var heading = Maths.About(Vector3.UnitZ, MathF.Atan2(pointDir.Y, pointDir.X) * Maths.ToDegrees);
        var missile = SpawnerManager.Spawn(shark.m_roboMissilePrefab!, null, shark.mouthPoint.Position.XY0(), heading, 1, -1);
        // The shark's own velocity is added, so the missile starts relative to the moving shark.
        // The speed also scales with the length of pointDir, which is why TryFire passes a unit
        // vector.
        missile.Get<Projectile>()!.Init(pointDir * shark.m_roboMissileSpeed + shark.velocity, shark.m_roboMissileDamage, spawnedByPlayer: true);
        shark.DecrementRoboMineStored();
        PlayFromMouth(Sfx.sfx_RoboFireMine);
    }

    private void PlayFromMouth(Sfx sound) => App.soundPlayer.PlaySoundEffectFromSource(sound, shark.audioSourceMouth);
}
