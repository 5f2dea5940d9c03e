/// <summary>Hides a shark that has neither attacked nor been hurt for a while. Nobody attacks it then.</summary>
public sealed class CloakingDevice : Component
{
    public enum CloakState { Inactive, Active, none }

    private const float PitchOfOff = 0.8f;

    /// <summary>
    /// The wait in seconds without an attack or a wound. A bite at 4 of 5 seconds sets the count
    /// back to 0, so the cloak comes 5 seconds after that bite.
    /// </summary>
    [Stored] public float m_TimeToActivate = 5;
    [Stored] public Sfx m_sfxCloakOn = Sfx.sfx_spaceCloakOn, m_sfxCloakOff = Sfx.sfx_spaceCloakOn;
    [Stored] public SoundSource m_cloakAudioSource = null!;
    [Stored] public Material m_targetMaterial = null!;

    private readonly MaterialChanger m_materialChanger = new();
    /// <summary>
    /// It stays at none until FirstFrame has found a live wearer. Frame counts only while Inactive,
    /// so without a wearer the cloak never comes on by itself.
    /// </summary>
    private CloakState m_state = CloakState.none;
    private float m_stateTime;
    private ZELK.Player? wearer;

    public bool IsCloaking() => m_state == CloakState.Active;
    public bool CanBeAttacked() => m_state != CloakState.Active;

    protected override void FirstFrame()
    {
        wearer = AttachPointController.Wearer;
        if (!wearer.Alive()) return;
        wearer.AttackOther += HandleAttackOther;
        wearer.DamageDone += HandleDamageDone;
        wearer.CloakingDev = this;
        m_materialChanger.Init(wearer.Thing, [m_targetMaterial]);
        m_state = CloakState.Inactive;
    }

    protected override void Frame()
    {
        if (m_state != CloakState.Inactive) return;
        m_stateTime += Clock.Delta;
        if (m_stateTime >= m_TimeToActivate) EnableDevice();
    }

    public void EnableDevice()
    {
        // A second call while cloaked would raise the wearer's count twice, but Uncloak lowers it
        // only once.
        if (IsCloaking() || !wearer.Alive()) return;
        (m_state, m_stateTime) = (CloakState.Active, 0);
        Surroundings.Play(m_sfxCloakOn, m_cloakAudioSource);
        // A count and not a flag, so each raise here needs the one lowering in Uncloak.
        wearer.NotAttackableStack++;
        m_materialChanger.SetTargetMaterial();
    }

    /// <summary>Shows the shark, and begins the wait anew.</summary>
    public void DisableDevice()
    {
        // Set back before the test below, because an attack by a visible shark must also restart
        // the wait.
        m_stateTime = 0;
        if (!IsCloaking()) return;
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectFromSource(m_sfxCloakOff, m_cloakAudioSource, true, 1, PitchOfOff);
        Uncloak();
    }

    private void Uncloak()
    {
        if (wearer.Alive()) wearer.NotAttackableStack--;
        m_state = CloakState.Inactive;
        m_materialChanger.SetOriginalMaterial();
    }

    private void HandleAttackOther() => DisableDevice();
    private void HandleDamageDone() => DisableDevice();

    protected override void Removed()
    {
        if (!wearer.Alive()) return;
        // Uncloak is called directly, so the look and the count are restored without the sound. It
        // must come while the wearer is still there to be lowered.
        if (IsCloaking()) Uncloak();
        wearer.AttackOther -= HandleAttackOther;
        wearer.DamageDone -= HandleDamageDone;
        wearer.CloakingDev = null;
    }
}
