/// <summary>In a gold rush a shield stands before the head: the shark hits harder, and every wall gives way to it.</summary>
public sealed class HeadShield : Component
{
    private const float ChanceOfWords = 0.5f;

    [Stored] public Thing m_headShieldVFX = null!, m_headShieldHelmetVFX = null!, m_headShieldCollider = null!;
    [Stored] public SoundSource m_audioSource = null!;
    [Stored] public float m_damageMultiplier = 1;

    /// <summary>
    /// Empty until FirstFrame has run; walls that die later stay listed and are skipped.
    /// </summary>
    private List<BreakWallController> m_wallsController = [];
    private bool m_isHeadShieldActive;

    public float DamageMultiplier => m_damageMultiplier;
    public bool IsHeadShieldActive => m_isHeadShieldActive;

    protected override void FirstFrame()
    {
        // Runs before the walls are gathered, so this first hiding reaches the shield's objects
        // but no wall.
        Show(false);
        m_wallsController = World.FindAll<BreakWallController>();
    }

    public void StartHeadShield()
    {
        if (Dice.Chance(ChanceOfWords)) Powers.SayAt(Thing.Position, "IG_TEXTPULSE_SHARKNAME_HEADSHIELD", isDanger: true);
        Show(true);
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_hammer_head_evolved_head_shield, m_audioSource);
    }

    public void StopHeadShield()
    {
        App.soundPlayer.StopSoundEffect(m_audioSource);
        Show(false);
    }

    private void Show(bool on)
    {
        // One assignment keeps the collider, both effects and the flag in step. It has to come
        // before the loop, so that the walls are told only once the new state holds.
        m_headShieldCollider.On = m_headShieldVFX.On = m_headShieldHelmetVFX.On = m_isHeadShieldActive = on;
        foreach (var wall in m_wallsController) if (wall.Alive()) wall.FollowShark();
    }
}
