/*
 * Lends the player the power of a bitten enemy shark for m_abilityDuration seconds. OnEnemyBitten
 * turns the enemy's type into a kind of ability, and SetAbility puts the old copy away, takes the
 * new one and sets what the player may do with it. Frame counts the time and drops the copy by
 * asking for Kind.none. ChangeSkin, on the same body, does the fading between skins.
 */
using AboveWater = MovementControl.AboveWaterMovement;
using Kind = ZELK.Player.SpecialAbility;
using TypeID = TypeAttributes.TypeID;

/// <summary>For a while the shark has the power and the skin of the enemy shark that it has eaten.</summary>
public sealed class ChangeAbility : Component
{
    [Record]
    public sealed class AbilityData
    {
        public Picture m_texture = null!;

        /// <summary>Holds the ability, and is off while that is not copied.</summary>
        public Thing m_abilityGameObject = null!;
        public Kind m_abilityType;

        /// <summary>Plays at the change.</summary>
        public ParticleView m_particle = null!;

        /// <summary>Shown as long as it lasts.</summary>
        public Thing m_particleSkill = null!;
        public Colour m_fresnelColor;
    }

    [Stored] public AbilityData[] m_abilities = [];
    [Stored] public Picture m_originalTexture = null!;
    [Stored] public float m_abilityDuration = 5;
    private float m_stateTime;
    [Stored] public View m_renderer = null!;
    [Stored] public float m_quipProbability = 0.33f;
    private Kind m_currentAbility;
    /// <summary>
    /// Not null while a copy is held. It keeps its value after a drop.
    /// </summary>
    private AbilityData? m_currentAbilityData;
    private ZELK.Player m_player = null!;
    private ChangeSkin m_changeSkin = null!;
    private ZELK.GhostSharkGlowing? m_glow;

    public bool IsCopying => m_currentAbility != Kind.none;

    /// <summary>
    /// During a fade this is still the skin being left, as ChangeSkin makes the new one the main
    /// texture only at the end.
    /// </summary>
    private Picture? PresentSkin => m_renderer.OwnMaterial.GetPicture("_MainTex");

    protected override void Wake()
    {
        m_player = Get<ZELK.Player>()!;
        m_changeSkin = Get<ChangeSkin>()!;
        m_glow = Get<ZELK.GhostSharkGlowing>();
        SetGlow(false);
    }

    protected override void Frame()
    {
        // The clock runs only while something is copied, as the first test cuts the second short.
        if (m_currentAbility == Kind.none || (m_stateTime += Clock.Delta) < m_abilityDuration) return;
        SetAbility(Kind.none);
        SetGlow(false);
    }

    public void OnEnemyBitten(TypeID type)
    {
        // Other types are ignored, and a copy that is held goes on.
        if (type == TypeID.enemySharkHorror) SetAbility(Kind.shock);
        else if (type == TypeID.enemySharkPyro) SetAbility(Kind.flamethrowerMouth);
        else if (type == TypeID.enemySharkIce) SetAbility(Kind.freeze);
    }

    /// <summary>Takes, renews or drops a copy.</summary>
    public void SetAbility(Kind ability)
    {
        // Set back before the check for the same kind, so that biting the same enemy again gives
        // the full time anew.
        m_stateTime = 0;
        if (ability == m_currentAbility) return;
        // Kind.none needs no entry of its own: the present one stands in, so that a drop gets past
        // the null check.
        var entry = Array.Find(m_abilities, data => data.m_abilityType == ability) ?? m_currentAbilityData;
        if (entry == null) return;
        if (m_currentAbility != Kind.none) PutAway(m_currentAbilityData!);
        // Take still needs the old m_currentAbility to choose how the skin changes, so that field
        // is set only afterwards.
        if (ability == Kind.none) Drop(); else Take(m_currentAbilityData = entry);
        m_player.m_specialAbility = m_currentAbility = ability;
        var burns = ability == Kind.flamethrowerMouth;
        // Only the flame lets the shark move freely above water and makes it immune to fire; any
        // other kind, or none, takes both back.
        m_player.MovementControl!.m_aboveWaterMovement = burns ? AboveWater.free : AboveWater.fall;
        m_player.SetFireImmune = burns;
    }

    private void PutAway(AbilityData entry)
    {
        // The ability is told to stop before its thing is switched off, so that it can end its own
        // effects.
        entry.m_abilityGameObject.Get<ZELK.AbilityControl>()!.SetAbility(false);
        entry.m_abilityGameObject.On = entry.m_particleSkill.On = false;
        // Without its flame nothing would close the mouth again.
        if (m_player.animControl is { state: AnimControl.State.shoot }) Powers.EndPose(m_player);
    }

    private void Take(AbilityData entry)
    {
        m_player.m_ability = entry.m_abilityGameObject.Get<ZELK.AbilityControl>();
        // From one copy to the next the skins blend. From the shark's own look the new skin is
        // there at once, and the body fades in from glass.
        if (m_currentAbility != Kind.none) m_changeSkin.StartMaterialInterpolation(PresentSkin, entry.m_texture);
        else
        {
            m_changeSkin.SetSkin(entry.m_texture);
            m_changeSkin.StartAlphaInterpolation(1, 0);
            ClearCloaking();
        }
        Announce(entry);
        entry.m_abilityGameObject.On = true;
    }

    private void Announce(AbilityData entry)
    {
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_AntidotePowerUp, Get<SoundSource>());
        if (Dice.Chance(m_quipProbability))
        {
            var key = Util.RandBool() ? "IG_TEXTPULSE_SK_SPECIAL_COPYCAT" : "IG_TEXTPULSE_SK_SPECIAL_SHARKSORBED";
            Powers.Say(ScreenMessage.EPresetStyle.BigInfo, key);
        }
        entry.m_particle.PlayAll();
        entry.m_particleSkill.On = true;
        m_changeSkin.SetColorToMaterial("_FresnelColor", entry.m_fresnelColor);
        SetGlow(true);
        ZELK.MissionSystem.MissionEventManager.Instance.FireMetamorfingEvent();
        GameLogic.LiveEventSession?.AddGenericEvent("CountMetamorfing", 1);
    }

    private void Drop()
    {
        m_player.m_ability = null;
        m_changeSkin.StartMaterialInterpolation(PresentSkin, m_originalTexture);
        ClearCloaking();
    }

    /// <summary>
    /// Does nothing if there is no cloaking ability below this thing.
    /// </summary>
    private void ClearCloaking() => Thing.GetBelow<CloakingAbility>()?.ClearCloaking();
    private void SetGlow(bool on) { if (m_glow.Alive()) m_glow.On = on; }
}
