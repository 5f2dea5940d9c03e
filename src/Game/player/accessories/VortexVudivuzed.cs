/// <summary>A vortex without a charge, whose effect fades by an animator: the void mouth, and the vacuum that is always on.</summary>
public sealed class VortexVudivuzed : Vortex
{
    private const float NearlyPlayed = 0.9f;

    [Stored] public Vector3 m_vortexSize = new(1, 2.3f, 2.3f);

    /// <summary>It switches itself on whenever it is off.</summary>
    [Stored] public bool m_alwaysEnabled;

    private StateAnimator? m_animator;
    private Thing? m_effectInstance;

    /// <summary>It has no charge to spend.</summary>
    public override bool IsSpending => false;

    protected override void Wake() { if (Thing.Name.Contains("REZVacuum")) m_layerToCheck = GameLogic.layerBitGarbage; }

    /// <summary>An effect that has a parent is no template, but the thing itself.</summary>
    protected override void FirstFrame()
    {
        m_effectInstance = m_effectPrefab.Parent == null ? Powers.SpawnEffect(m_effectPrefab, Thing, m_vortexParent)
            : Powers.Hang(m_effectPrefab, Thing, m_vortexParent);
        m_animator = m_effectInstance.Get<StateAnimator>();
        TakeEffect(m_effectInstance);
        m_effectInstance.LocalScale = m_vortexSize;
        m_effectInstance.On = m_animator.Alive();
    }

    public void PlayerActiveVortex()
    {
        m_activated = true;
        m_ready |= m_alwaysEnabled;
        RequestEnable();
    }

    public void DisableVortex()
    {
        m_activated = false;
        RequestDisable();
    }

    public override void RequestEnable()
    {
        m_state = m_animator.Alive() ? State.fadingIn : State.on;
        Show(true);
    }

    public override void RequestDisable()
    {
        m_state = State.off;
        Show(false);
    }

    private void Show(bool on)
    {
        if (m_animator.Alive()) m_animator.Fire(on ? Powers.Restart : Powers.Finished);
        else if (m_effectInstance.Alive()) m_effectInstance.On = on;
    }

    public override void OnPlayerDead()
    {
        m_ready = m_activated = false;
        m_dead = true;
        RequestDisable();
    }

    protected override void Frame()
    {
        if (m_alwaysEnabled && !m_activated && GameLogic.player is { isDead: false }) PlayerActiveVortex();
        UpdateSuctionEffect();
    }

    protected override void AfterFrame()
    {
        if (m_animator.OrNone() is { IsInTransition: false, Played: >= NearlyPlayed })
        {
            m_state = m_state switch { State.fadingOut => State.off, State.fadingIn => State.on, _ => m_state };
        }
        UpdateEffectRotation();
    }
}
