/*
 * Hands the robot's missiles, trigger and shots to one MissileLauncher, which holds the count and
 * the trigger state.
 */
namespace ZELK;

/// <summary>What the robot shark eats and fires.</summary>
public partial class Player
{
    private readonly MissileLauncher launcher;

    public bool RoboHasMines => launcher.IsLoaded;
    public int RoboMinesProjectilesStored { get => launcher.Missiles; set => launcher.Missiles = value; }
    public bool isFiring => launcher.IsTriggerHeld;

    /// <summary>
    /// For other sharks loading and spending do nothing, so callers need not ask the kind first.
    /// </summary>
    public void IncrementRoboMinesProjectilesStored() { if (m_isRobo) launcher.Load(); }
    public void DecrementRoboMineStored() { if (m_isRobo) launcher.Spend(); }
    public void ForceUpdateRoboMinesIndicators() => launcher.ShowClips();

    /// <summary>
    /// During a cinematic even a press counts as a release.
    /// </summary>
    public void SetFire(bool on) => launcher.IsTriggerHeld = on && !isInCinematic;
    public void StopFire() => launcher.IsTriggerHeld = false;
    public void AttemptFireRoboMissile() => launcher.TryFire();
    public void FireRoboMissile(Vector3 pointDir) => launcher.Fire(pointDir);
}
