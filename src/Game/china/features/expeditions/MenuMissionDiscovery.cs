namespace QZM;

/// <summary>The chart with a card for each expedition.</summary>
public sealed class MenuMissionDiscovery : Menu
{
    private const float updateIntervalSeconds = 1;

    /// <summary>Before the best one; the next stays in view, to long for.</summary>
    private const int OpenInView = 2, InView = 4;

    [Stored] public Thing spinner = null!;
    [Stored] public ViewMissionDiscovery itemPrefab = null!;

    private readonly List<ViewMissionDiscovery> views = [];
    private CardStrip content = null!;
    private float offset;
    private double lastTimeSeconds = double.NegativeInfinity;
    private bool isOpen;

    /// <summary>What the player was last busy with: the chart opens there again, and keys go on there.</summary>
    public MissionData? latest;

    public IReadOnlyList<ViewMissionDiscovery> Views => views;

    private static BFOMissionDiscovery Model => QZMManager.Instance.missionDiscovery;

    protected override void Wake()
    {
        base.Wake();
        (content, offset) = (itemPrefab.Thing.Parent!.Get<CardStrip>()!, itemPrefab.Get<Area>()!.Width);
        itemPrefab.Thing.On = false;
    }

    protected override void FirstFrame()
    {
        foreach (var mission in Model.missions)
        {
            var card = Templates.Make(itemPrefab.Thing, under: content.Thing).Get<ViewMissionDiscovery>()!;
            card.setUp(mission, this);
            views.Add(card);
            card.Thing.On = true;
        }
        // All cards have buttons of the same names.
        ReturnsTo = null;
        StartRoutine(ShowBest());
    }

    protected override bool IsBusy => !isOpen;

    /// <summary>At a reward, or on the card of the last expedition, or else on the nearest that can be used, those that follow first.</summary>
    protected override Thing? NextButton
    {
        get
        {
            if (views.Find(static card => card.btnClaim.IsActive) is { } back) return back.btnClaim;
            var at = views.FindIndex(card => card.mission == latest);
            for (var away = 0; at >= 0 && away < views.Count; away++)
            {
                if (ButtonOf(at + away) is { } next) return next;
                if (ButtonOf(at - away) is { } before) return before;
            }
            return null;
        }
    }

    private Thing? ButtonOf(int card) => card >= 0 && card < views.Count ? views[card].MainButton : null;

    /// <summary>
    /// The chart opens at a shark that is back, or else at the best expeditions that are open: they lie further on. The one that the player
    /// has just chosen is always among those that he sees.
    /// </summary>
    private IEnumerator ShowBest()
    {
        // The strip has its length only when the cards have found their places.
        yield return null;
        yield return null;
        while (!ServerTimeManager.Instance.isReady) yield return null;
        var now = ServerTimeManager.Instance.Now;
        var back = views.FindIndex(card => card.mission.hasExplorer && card.mission.hasCompleted(now));
        var first = back >= 0 ? back : views.FindLastIndex(static card => !card.isLocked) - OpenInView;
        var chosen = views.FindIndex(card => card.mission == latest);
        first = Math.Clamp(first, 0, Math.Max(0, views.Count - InView));
        if (chosen >= 0 && (chosen < first || chosen >= first + InView)) first = chosen;
        content.Open(first, offset);
        latest ??= views[Math.Max(first, back)].mission;
        isOpen = true;
    }

    protected override void Frame()
    {
        base.Frame();
        if (PagedWay is not 0 and var way && !BFOAPI.isPopupShowing) content.Turn(way);
        spinner.On = !ServerTimeManager.Instance.isReady;
        if (!spinner.On && Clock.SinceStart - lastTimeSeconds >= updateIntervalSeconds) Update();
    }

    private void Update()
    {
        lastTimeSeconds = Clock.SinceStart;
        var now = ServerTimeManager.Instance.Now;
        var (reset, seat, hasNewReward) = (Model.checkReset(now), Model.hasSeatType, false);
        foreach (var card in views)
        {
            if (reset) card.refreshMain();
            var wasBack = card.btnClaim.IsActive;
            card.refresh(now, seat);
            hasNewReward |= card.btnClaim.IsActive && !wasBack;
        }
        // Of several it is the first, where the chart opens.
        if (hasNewReward) ButtonSelectedForJoystick = NextButton;
    }

    /// <summary>Draws all cards anew, at once: a button that has paid must not stay for another press.</summary>
    public void refreshAll()
    {
        foreach (var card in views) card.refreshMain();
        Update();
    }

    public override void OnBackButtonClicked() { if (!IsMenuTouchBlocked()) MenuManager.Instance.backMain(SharkType.none, false); }

    public void onLeft() { if (!IsMenuTouchBlocked()) content.Move(offset); }
    public void onRight() { if (!IsMenuTouchBlocked()) content.Move(-offset); }
}
