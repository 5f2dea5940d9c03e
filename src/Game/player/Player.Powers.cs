/*
 * Gives the display's button a query and a trigger for the powers, passed on to the ability parts
 * found when the shark was put together. Where a part is tested with Alive, a shark without it
 * answers false or does nothing. The void mouth and the whip are triggered without that test, so
 * their parts must be there.
 */
namespace ZELK;

/// <summary>The powers of large sharks, as the display's button asks for them.</summary>
public partial class Player
{
    public bool IsAtomichBreathFiring => AtomicBreath.Alive() && AtomicBreath.IsFiring;
    public bool IsVoidMouthEnabled => VoidMouthAbility.Alive() && VoidMouthAbility.IsVoidMouthActive();
    public bool IsWhipOfChaosEnabled => IsWhipping;
    public bool IsHeartBeatEnabled => m_heartBeatAbility.Alive() && m_heartBeatAbility.IsInUse;
    public bool IsSonicScreamEnabled => m_sonicScreamAbility.Alive() && m_sonicScreamAbility.IsInUse;

    /// <summary>A roar is over as soon as it is begun.</summary>
    public bool IsRoarEnabled => false;

    public bool IsToxicAbilityEnabled => m_toxicCloudAbility.Alive() && m_toxicCloudAbility.IsEnabled;

    public void OnFireAtomicBreath() { if (AtomicBreath.Alive()) AtomicBreath.OnFireAtomicBreath(); }
    public void OnActiveVoidMouth() => VoidMouthAbility!.AtivateVortex();

    public void OnActiveWhipOfChaos()
    {
        // SetSaw drops this state too when the saw starts.
        IsDrilling = false;
        WhipOfChaos!.OnActivateWhipOfChaos();
    }

    public void OnActivateHeartBeat() { if (m_heartBeatAbility.Alive()) m_heartBeatAbility.FireHeatBeat(); }

    public void OnActivateGhostShark()
    {
        if (m_ghostSharkAbility.Alive()) m_ghostSharkAbility.FireGhostShark(mouthPoint, Thing, GetMaxSpeedAvailable());
    }

    public void OnGhostSharkReady() { if (m_ghostSharkAbility.Alive()) m_ghostSharkAbility.PlayGhostSharkReady(); }
    public void OnActivateSonicScream() { if (m_sonicScreamAbility.Alive()) m_sonicScreamAbility.Activate(); }

    public void OnActivateRoar()
    {
        // Without a display there is no roar, whereas the toxic cloud starts without one and
        // merely has no charge to empty.
        if (!m_roarAbility.Alive() || Hud.OrNone() is not { } hud || !hud.IsAbilityAvailable()) return;
        // The whole charge goes, whatever it was; Feed fills it again.
        hud.AbilityAmount = 0;
        m_roarAbility.Roar(frontal: false);
    }

    public void OnActivateToxicCloud()
    {
        if (!m_toxicCloudAbility.Alive()) return;
        m_toxicCloudAbility.StartSharkInflate();
        if (Hud.OrNone() is { } hud) hud.AbilityAmount = 0;
    }
}
