/*
 * Watches how near the shark is and sends it to another area once it has stayed long enough.
 * FirstFrame sets the look and starts WatchDistance, which calls LookForShark about three times a
 * second while entering is possible. Coming inside the radius leads through OnPlayerEnter and
 * BeginOpeningPortal to a delayed TryEnterPortal, and leaving cancels that call. EnterPortal then
 * hands the shark to AreaTransitionManager, whose transition under way keeps this and other
 * portals from taking it again. The reactivation time and the remote criteria are static, so all
 * portals share them.
 */
using Area = AreaTransitionManager.Area;

/// <summary>A whirl that carries a shark to another sea, if the player owns one that is good enough for it.</summary>
public partial class AreaTransitionPortal : Component, FloatTweenOutput.IFloatTweenOutputHelper
{
    private const float SecondsBeforeReentry = 5, SecondsBetweenLooks = 0.333f, SecondsToOpen = 5, OpenAlpha = 0.75f;
    private const string Ticket = "Titanic Ticket";

    /// <summary>
    /// An area listed here is judged by these criteria alone; m_minShark and m_minSharkLevel then
    /// do not decide.
    /// </summary>
    private static Dictionary<Area, ValueMap> mRemoteConfigs = new() { [Area.Titanic] = new() { ["MinSharkOwned"] = "mako" } };
    private static DateTime m_portalReactivationTime;
    /// <summary>
    /// 43200 seconds are 12 hours.
    /// </summary>
    private static int m_secondsUntilReactivation = 43200;

    [Stored] public Area m_areaTransitionDestination;

    /// <summary>Seconds between reaching the portal and being sucked in.</summary>
    [Stored] public float m_entranceDelay = 1;
    [Stored] public float m_playerTriggerRadius = 7.5f;
    [Stored] public Curve? m_suckRadiusCurve;

    /// <summary>The least shark that must be owned, and the level it needs if there is no better one.</summary>
    [Stored] public SharkType m_minShark = SharkType.reef;
    [Stored] public int m_minSharkLevel = 8;
    /// <summary>
    /// Key of a text that is formatted with the short name of m_minShark and floats at the portal
    /// when the shark may not enter.
    /// </summary>
    [Stored] public string m_unlockString = "IG_PORTAL_LOCKED";

    [Stored] public View[] m_cooldownIndicators = [];
    [Stored] public Material m_cooldownIndicatorOffMaterial = null!, m_cooldownIndicatorOnMaterial = null!;
    [Stored] public ParticleView m_bubbleParticles = null!;
    [Stored] public SpinTransform m_bubblesSpinner = null!;
    [Stored] public SpinTransform[] m_portalSpinners = [];
    [Stored] public View m_portalWormhole = null!;

    /// <summary>Drawn in this order; their picture tells whether a ticket would be spent.</summary>
    [Stored] public View[] m_renderersToOffset = [];
    [Stored] public Picture m_ticketPortalTexture = null!, m_originalPortalTexture = null!;
    [Stored] public TriggerBossCam triggerBossCam = null!;
    [Stored, Optional("where no ticket is taken")] public Thing? m_ticketPrefab;

    protected bool m_portalOpen;
    private float m_portalAnimationAmount, m_initialParticlesEmissionRate, m_waitingTimer;
    private Vector3 m_initialBubbleSpinAmount;
    private Vector3[] m_initialPortalSpinAmounts = [];
    private View?[] m_portalSpinnerRenderers = [];
    private Inventory.Item? m_itemTicket;
    private bool m_playTickedAnimation, isSharkInside;

    public bool IsOpen => m_portalOpen;

    /// <summary>Never further ahead than one pause, whatever the clock said when it was set.</summary>
    public static DateTime PortalReactivationTime
    {
        get => m_portalReactivationTime;
        set
        {
            // With a pause of 12 hours, a time 20 hours ahead becomes 12 hours ahead, and a past
            // one is kept. The limit is worked out only at this moment, so
            // SecondsUntilReactivation has to be set first.
            var latest = Clock.LocalNow + GetCooldownTimespan();
            m_portalReactivationTime = value < latest ? value : latest;
        }
    }

    public static int SecondsUntilReactivation { get => m_secondsUntilReactivation; set => m_secondsUntilReactivation = value; }
    public static TimeSpan GetCooldownTimespan() => TimeSpan.FromSeconds(m_secondsUntilReactivation);

    /// <summary>A server may have its own idea of who gets to the wreck.</summary>
    public static void LoadRemoteConfiguration(RemoteConfigManager settings)
    {
        // Without a server value of the right kind the built-in criteria stay in force.
        if (settings.GetVariableObject("GamePortals.Titanic.OpenPortal-Criteria", null) is ValueMap criteria)
        {
            mRemoteConfigs[Area.Titanic] = criteria;
        }
    }

    /// <summary>
    /// The full rates must be stored before Refresh in FirstFrame begins to scale them.
    /// </summary>
    protected override void Wake() => RememberOpenLook();

    protected override void FirstFrame()
    {
        // Looked up only once. It stays null for any destination but the Titanic, and UseTickets
        // and HasTickets are then false.
        m_itemTicket = GetItemProtalTicked();
        Refresh();
        StartRoutine(WatchDistance());
    }

    // ---- who may enter

    public bool IsPortalUnlockedForShark()
    {
        if (mRemoteConfigs.TryGetValue(m_areaTransitionDestination, out var criteria))
        {
            return GameProgress.MeetsCriteria(criteria, "[OpenPortal] " + m_areaTransitionDestination + ": ");
        }
        var best = App.sharkStats.GetHighestOwnedShark();
        // Sharks compare by their order in SharkType. With reef and level 8 as the least, a best
        // shark of reef at level 7 is refused and at level 8 let in, while any higher type passes
        // at every level.
        return best == m_minShark ? App.sharkStats.GetStats(best)!.progress.sizeLevel >= m_minSharkLevel : best > m_minShark;
    }

    /// <summary>A shark that is on its way through a portal of its own cannot be taken by a second one.</summary>
    public bool CanEnterPortal() => !App.paused && GameLogic.player is { isDead: false } && Thing.Alive()
        && m_areaTransitionDestination != Area.None && AreaTransitionManager.Instance is { currentTransition: null }
        && m_waitingTimer == 0 && !PortalController.IsTravelling;

    public virtual void UpdatePortalState() => m_portalOpen = IsPortalUnlockedForShark();

    protected void Refresh()
    {
        // The state comes first, because the effects read m_portalOpen.
        UpdatePortalState();
        UpdatePortalFxState();
    }

    /// <summary>Whoever has just come out is not sucked in again at once, nor before he has been away.</summary>
    public void SetWaitingTime() => (m_waitingTimer, isSharkInside) = (SecondsBeforeReentry, true);

    // ---- tickets

    public Inventory.Item? GetItemProtalTicked() =>
        m_areaTransitionDestination == Area.Titanic ? App.inventoryManager.TheInventory.FindItemByName(Ticket) : null;

    /// <summary>
    /// Tells only whether the ticket item was found, even with a quantity of 0; HasTickets asks
    /// whether one is left.
    /// </summary>
    public bool UseTickets() => m_itemTicket != null;
    public bool HasTickets() => m_itemTicket is { quantity: > 0 };
    public virtual bool HasToUseATicket() => false;

    public void TicketUsed()
    {
        if (m_itemTicket == null) return;
        // The quantity is not tested here, so HasTickets should hold before the call.
        m_itemTicket.quantity--;
        // Only noted now; EnterPortal shows the ticket and clears this.
        m_playTickedAnimation = true;
        if (GameLogic.Messages.OrNone() is { } messages)
        {
            var text = string.Format(Localization.CurrentCultureInfo, Localization.Get("IG_PORTAL_TICKET_USED"), m_itemTicket.quantity);
            messages.ShowAtOnce(ScreenMessage.EPresetStyle.InfoBlink, text, messages.m_defaultColor, messages.m_defaultMaterial);
        }
        ZELKAnalytics.ReportConsumableUsed(Ticket);
    }

    // ---- coming near

    private IEnumerator WatchDistance()
    {
        while (true)
        {
            // Counts down in passes of the outer loop, since CanEnterPortal is false while time is
            // left. Each pass takes off the wait and one frame, so 5 seconds are over after about
            // 15 passes. The floor at exactly 0 matters because CanEnterPortal compares with 0.
            if (m_waitingTimer > 0) m_waitingTimer = MathF.Max(0, m_waitingTimer - Clock.Delta - SecondsBetweenLooks);
            // Asked again before each look, which also guarantees the player that LookForShark
            // uses without a check.
            while (CanEnterPortal())
            {
                LookForShark();
                yield return Wait.Seconds(SecondsBetweenLooks);
            }
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }

    private void LookForShark()
    {
        // Depth is ignored, and a shark at exactly the radius counts as outside.
        var isInside = Vector2.Distance(GameLogic.player!.position.XY(), Thing.Position.XY()) < m_playerTriggerRadius;
        // Only a change counts. After SetWaitingTime the shark is taken to be inside already, so
        // it must be seen outside once before it can enter again.
        if (isInside == isSharkInside) return;
        isSharkInside = isInside;
        if (isInside) OnPlayerEnter(); else OnPlayerExit();
    }

    public void OnPlayerEnter()
    {
        if (IsPortalUnlockedForShark()) BeginOpeningPortal();
        else Float(string.Format(Localization.CurrentCultureInfo, Localization.Get(m_unlockString), App.sharkStats.GetStats(m_minShark)!.LocalisedShortName));
    }

    /// <summary>
    /// A shark that leaves before m_entranceDelay is over is not taken.
    /// </summary>
    public void OnPlayerExit() => CancelCall(nameof(TryEnterPortal));

    protected void Float(string text)
    {
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, text, messages.m_defaultColor, messages.m_defaultMaterial,
            Vector3.UnitY * 0.001f, Thing.Position);
    }

    // ---- going through

    public virtual void BeginOpeningPortal() => CallLater(nameof(TryEnterPortal), m_entranceDelay);

    /// <summary>
    /// Checked again because the shark may have died, the game been paused or another journey begun
    /// during the delay.
    /// </summary>
    public void TryEnterPortal() { if (CanEnterPortal()) EnterPortal(); }

    public virtual void EnterPortal()
    {
        var areas = AreaTransitionManager.Instance!;
        // Throws if the manager lists no way to this destination, before anything is reported or
        // begun.
        var way = areas.GetAreaTransition(m_areaTransitionDestination);
        ZELKAnalytics.ReportAreaPortalEntered(m_areaTransitionDestination.ToString());
        if (m_playTickedAnimation && m_ticketPrefab.Alive()) Templates.Make(m_ticketPrefab, Thing.Position, Quaternion.Identity);
        // Cleared even if there is no prefab, so that one used ticket is never shown on a later
        // passage.
        m_playTickedAnimation = false;
        areas.CreateVortexAreaTransition(way, true, Thing.Position, m_suckRadiusCurve).Begin();
        Refresh();
        // The button comes back in Release, when the shark has grown again on the other side.
        if (UIHudManager.Instance is { } hud) hud.HideAbilityButton(true);
    }
}
