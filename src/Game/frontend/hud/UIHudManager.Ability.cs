using EType = UIHudAbility.EType;

/// <summary>The button of the shark's power. For a shark without one, all of this does nothing.</summary>
public sealed partial class UIHudManager
{
    [Stored] public UIHudAbility? m_abilityPortal, m_abilityAtomicBreath, m_abilityVoidMouth, m_abilityWhipOfChaos, m_abilityHeartBeat;
    [Stored] public UIHudAbility? m_abilityGhostShark, m_abilitySonicScream, m_abilityRoar, m_abilityToxic;

    private UIHudAbility? m_currentHudAbility;

    /// <summary>How far the power is charged.</summary>
    public float AbilityAmount
    {
        get => m_currentHudAbility.Alive() ? m_currentHudAbility.AbilityAmount : 0;
        set { if (m_currentHudAbility.Alive()) m_currentHudAbility.AbilityAmount = value; }
    }

    public void HideAbilityButton(bool hide) { if (m_currentHudAbility.Alive()) m_currentHudAbility.HideAbilityButton(hide); }
    public bool IsAbilityAvailable() => m_currentHudAbility.Alive() && m_currentHudAbility.IsAbilityAvailable();
    public void SetAbilityEnabled(bool enabled) { if (m_currentHudAbility.Alive()) m_currentHudAbility.SetAbilityEnabled(enabled); }

    public UIHudAbility? GetCurrentAbility() => UIHudAbility.TypeOf(m_sharkType) switch
    {
        EType.Portal => m_abilityPortal,
        EType.AtomicBreath => m_abilityAtomicBreath,
        EType.VoidMouth => m_abilityVoidMouth,
        EType.WhipOfChaos => m_abilityWhipOfChaos,
        EType.HeartBeat => m_abilityHeartBeat,
        EType.GhostShark => m_abilityGhostShark,
        EType.SonicScream => m_abilitySonicScream,
        EType.Roar => m_abilityRoar,
        EType.Toxic => m_abilityToxic,
        _ => null,
    };
}
