using AnimID = AnimControl.AnimID;

/// <summary>A roar that stuns fish: all around at the press of the button, and ahead whenever the shark boosts.</summary>
public sealed class FearRoar : Component
{
    public enum EState { Roar = 0, Swim = 1 }

    private const float ChanceOfFrontalWords = 0.5f, ChanceOfWords = 0.6f, BlendTime = 0.2f;

    /// <summary>The radii grow with the shark. The small one is that of the roar ahead, which has its middle so far away.</summary>
    [Stored] public float m_fearRadius = 8, m_fearRadiusSmall = 4, m_fearSmallDistance = 5;
    [Stored] public float m_TimeToNextRoar = 4, m_stunTime = 2;
    [Stored, Optional("then no stars circle the stunned")] public Thing? m_effectPrefab;
    [Stored, Optional("then the roar is only heard")] public ParticleView? m_roarVfx, m_roarVfxSmall;

    private readonly List<Collider> near = [];
    private ZELK.Player m_player = null!;
    private AnimControl m_animControl = null!;
    private SoundSource m_audioSource = null!;
    private EState m_state = EState.Swim;
    private float m_currentTime;
    private bool m_isBoosting, m_isFrontal;

    public bool isEnabled => m_state == EState.Roar;

    /// <summary>It has stunned whom it could: from here on a bite may take the place of its clip.</summary>
    public bool IsHeard { get; private set; }

    protected override void Wake()
    {
        m_player = Get<ZELK.Player>()!;
        m_animControl = Get<AnimControl>()!;
        m_audioSource = Thing.GetAll<SoundSource>()[Powers.RoarVoice];
    }

    public void Roar(bool frontal)
    {
        m_isFrontal = frontal;
        IsHeard = false;
        m_state = EState.Roar;
        m_currentTime = 0;
        m_animControl.PlaySimpleOneShot(AnimControl.State.shoot, AnimID.custom0);
        // A roar that is still being played has had its event: without a new start this one would be mute.
        m_animControl.StartAnim(AnimID.custom0, AnimID.none, forceStart: true, BlendTime, 0, false);
        if (!Dice.Chance(frontal ? ChanceOfFrontalWords : ChanceOfWords)) return;
        Powers.Say(ScreenMessage.EPresetStyle.BigInfo, frontal ? "IG_TEXTPULSE_SHARKHAN_STUNROAR" : "IG_TEXTPULSE_SHARKHAN_STUNGROWL");
    }

    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        if (m_state != EState.Roar || data.animEvent != AnimControl.AnimEvent.shoot) return;
        (m_isFrontal ? m_roarVfxSmall : m_roarVfx).OrNone()?.PlayAll();
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_sharkhan_roar, m_audioSource);
        IsHeard = true;
        CheckPrey();
    }

    private void CheckPrey()
    {
        var middle = Thing.Position + Thing.Right * (m_isFrontal ? m_fearSmallDistance : 0);
        Physics.Overlap(middle, (m_isFrontal ? m_fearRadiusSmall : m_fearRadius) * Thing.LocalScale.X, near, GameLogic.layerBitFish);
        foreach (var collider in near)
        {
            if (collider.Get<Edible>() is not { } edible || !edible.CanBeBitten() || collider.Get<AIGenericFish>() is not { } fish) continue;
            fish.SetStateLaserStunned(m_stunTime);
            Powers.ShowStars(m_effectPrefab, edible, m_stunTime);
        }
    }

    protected override void Frame()
    {
        if (App.paused || m_player.isDead) return;
        if (m_state != EState.Roar || m_animControl.state != AnimControl.State.roar) RoarWhileBoosting();
        else if (m_animControl.isFinished)
        {
            m_animControl.PlaySwim(0);
            m_state = EState.Swim;
        }
    }

    private void RoarWhileBoosting()
    {
        var wasBoosting = m_isBoosting;
        m_isBoosting = m_player.isBoosting;
        if (!m_isBoosting) return;
        m_currentTime += Clock.Delta;
        if (!wasBoosting || m_currentTime >= m_TimeToNextRoar) Roar(frontal: true);
    }
}
