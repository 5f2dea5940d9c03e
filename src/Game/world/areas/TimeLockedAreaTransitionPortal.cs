/// <summary>A portal that closes for some hours after every use. Its lights come on one by one as the time passes.</summary>
public sealed class TimeLockedAreaTransitionPortal : AreaTransitionPortal
{
    private const float SecondsOfBlink = 0.5f;

    /// <summary>Counts only where the areas have no lock for this name yet.</summary>
    [Stored] public float m_hoursToOpenPortal = 12;

    private bool m_nextIndicatorIsOn = true, m_cooldownUpdating;
    private int m_lastLightOnIndex;

    public TimeLock TimeLock { get; private set; } = new();

    protected override void FirstFrame()
    {
        if (Thing.Name.Contains("VolcanoIsland"))
        {
            m_hoursToOpenPortal = (float)RemoteConfigManager.Instance.GetVariableDouble("Portals.VolcanoIsland.PortalTime", m_hoursToOpenPortal);
        }
        // Before the two calls below, because RefreshTexture asks this lock; until now TimeLock
        // was a blank one without a pause.
        TimeLock = AreaTransitionManager.GetTimeLockForPortal(Thing.Name, TimeSpan.FromHours(m_hoursToOpenPortal), false);
        base.FirstFrame();
        RefreshTexture();
    }

    /// <summary>Shows whether the next passage would cost a ticket.</summary>
    public void RefreshTexture()
    {
        var picture = HasToUseATicket() ? m_ticketPortalTexture : m_originalPortalTexture;
        foreach (var view in m_renderersToOffset) view.OwnMaterial.Set("_MainTex", picture);
    }

    public override bool HasToUseATicket() => HasTickets() && TimeLock.IsLocked();

    /// <summary>
    /// The counterpart of HasToUseATicket: both need a running lock, and the tickets decide between
    /// passing at a price and waiting.
    /// </summary>
    private bool IsResting => TimeLock.IsLocked() && !HasTickets();

    public override void BeginOpeningPortal()
    {
        if (!QZM.PVPUIManager.isPVP) BeginOpeningPortalZELK();
        else if (GameLogic.Messages.OrNone() is { } messages)
        {
            messages.ShowMessage(ScreenMessage.EPresetStyle.InfoMiddle, Localization.Get("QZM_PVP_IG_PORTAL_DISABLE"), Colour.White,
                messages.m_defaultMaterial);
        }
    }

    private void BeginOpeningPortalZELK()
    {
        if (!IsResting) base.BeginOpeningPortal();
        else Float(Util.TimespanToFriendlyString(TimeLock.GetTimeUntilUnlocked(), Localization.Get("IG_PORTAL_INACTIVE"),
            Localization.Get("IG_PORTAL_ALMOST_READY")));
    }

    public override void EnterPortal()
    {
        // This fails where there is no way, and then the ticket must still be there.
        AreaTransitionManager.Instance!.GetAreaTransition(m_areaTransitionDestination);
        // Asked before Lock, which starts the pause: the other way round, a visit to an open
        // portal would cost a ticket too.
        if (HasToUseATicket()) TicketUsed();
        base.EnterPortal();
        TimeLock.Lock();
        Refresh();
    }

    public override void UpdatePortalState()
    {
        base.UpdatePortalState();
        // The base class decides first, and a running pause can only close what it has opened.
        if (!m_portalOpen || !IsResting) return;
        m_portalOpen = false;
        // UpdatePortalState may run often during one pause; the flag keeps a second routine from
        // blinking the same lights.
        if (!m_cooldownUpdating) StartRoutine(ShowCooldown());
    }

    private IEnumerator ShowCooldown()
    {
        m_cooldownUpdating = true;
        yield return Wait.Seconds(SecondsOfBlink);
        m_lastLightOnIndex = 0;
        // Also ends if the portal opens before the pause is over, for instance because a ticket
        // has come in.
        while (!m_portalOpen)
        {
            yield return Wait.Seconds(SecondsOfBlink);
            if (!TimeLock.IsLocked())
            {
                Refresh();
                break;
            }
            // The share of the pause that has passed: with 9 of 12 hours left it is 0.25.
            ShowProgress(1 - Maths.Clamp01((float)(TimeLock.GetTimeUntilUnlocked().TotalSeconds / TimeLock.CooldownDuration.TotalSeconds)));
        }
        m_cooldownUpdating = false;
    }

    private void ShowProgress(float share)
    {
        // Rounded down: 0.25 of 8 lights gives 2, so lights 0 and 1 burn and light 2 blinks.
        var lit = (int)(share * m_cooldownIndicators.Length);
        // When a light has just been added, the next one starts dark; otherwise it changes at each
        // call, here every half second.
        m_nextIndicatorIsOn = lit <= m_lastLightOnIndex && !m_nextIndicatorIsOn;
        for (; m_lastLightOnIndex < lit; m_lastLightOnIndex++) Light(m_lastLightOnIndex, true);
        // Once the share is 1 there is no next light, and the index would be past the end.
        if (lit < m_cooldownIndicators.Length) Light(lit, m_nextIndicatorIsOn);
    }
}
