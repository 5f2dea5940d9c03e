/*
 * Passes the charge and state of the current shark's power button between the rest of the game and
 * the UIHudAbility in m_currentHudAbility. FirstFrame fills that field from GetCurrentAbility;
 * until then, as for a shark without a power, reads give 0, false or hidden and writes are
 * dropped. The properties for single powers search m_abilities themselves and do not depend on it.
 */
using EType = UIHudAbility.EType;

/// <summary>The button of the shark's power. For a shark without one, all of this does nothing.</summary>
public sealed partial class UIHudManager
{
    /// <summary>One for each power, of which the shark's own shows.</summary>
    [Stored] public UIHudAbility[] m_abilities = [];

    private UIHudAbility? m_currentHudAbility;

    public UIHudAbility? m_abilityPortal => ButtonOf(EType.Portal);
    public UIHudAbility? m_abilityAtomicBreath => ButtonOf(EType.AtomicBreath);
    public UIHudAbility? m_abilityVoidMouth => ButtonOf(EType.VoidMouth);
    public UIHudAbility? m_abilityWhipOfChaos => ButtonOf(EType.WhipOfChaos);
    public UIHudAbility? m_abilityHeartBeat => ButtonOf(EType.HeartBeat);
    public UIHudAbility? m_abilityGhostShark => ButtonOf(EType.GhostShark);
    public UIHudAbility? m_abilitySonicScream => ButtonOf(EType.SonicScream);
    public UIHudAbility? m_abilityRoar => ButtonOf(EType.Roar);
    public UIHudAbility? m_abilityToxic => ButtonOf(EType.Toxic);

    /// <summary>How far the power is charged.</summary>
    public float AbilityAmount
    {
        get => m_currentHudAbility.Alive() ? m_currentHudAbility.AbilityAmount : 0;
        set { if (m_currentHudAbility.Alive()) m_currentHudAbility.AbilityAmount = value; }
    }

    public bool IsAbilityButtonHidden => !m_currentHudAbility.Alive() || m_currentHudAbility.IsHidden;
    public void HideAbilityButton(bool hide) { if (m_currentHudAbility.Alive()) m_currentHudAbility.HideAbilityButton(hide); }
    public bool IsAbilityAvailable() => m_currentHudAbility.Alive() && m_currentHudAbility.IsAbilityAvailable();
    public void SetAbilityEnabled(bool enabled) { if (m_currentHudAbility.Alive()) m_currentHudAbility.SetAbilityEnabled(enabled); }

    public UIHudAbility? GetCurrentAbility() => UIHudAbility.TypeOf(m_sharkType) is { } type ? ButtonOf(type) : null;

    /// <summary>
    /// Matches by type, so the order of the array is free; the first match wins, and none gives
    /// null. Entries must not be null, as each is asked for its type.
    /// </summary>
    private UIHudAbility? ButtonOf(EType type) => Array.Find(m_abilities, button => button.m_abilityType == type);
}
